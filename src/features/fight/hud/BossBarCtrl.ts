/*
 * Draws a boss's health as stacked bars and plays each loss as a short chain of steps. On display
 * the whole is measured and divided into bars; after that `change` turns each new value into
 * targets, `trail` glides to the first, and `trailed` swaps bars and goes on to the next. Where
 * the boss is fought by many, values come from the ranking event instead of local hits. The two
 * exported controllers differ in scene, pictures and the colour of the last bar.
 */
import { UnitProperty } from "../../../battle/battleTypes.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import { Evt } from "../../../common/Evt.ts";
import { HpImageColourType, onGetHPImageResource, onGetHPImageResource_small } from "../../../common/hpImages.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import { ease } from "../../../engine/ease.ts";
import { stopTweens, tween } from "../../../engine/Tween.ts";
import { BossLevelMgr } from "../../../modes/bosses/BossLevelMgr.ts";
import { WorldBossMgr } from "../../../modes/bosses/WorldBossMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { BossHpTopUI_smallUI, BossHpTopUIUI, BossLowerCellUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";
import { current } from "../../../world/current.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { runningFight } from "./HoldingCtrl.ts";

const { red02, orange, yellow, green, young, blue, purple, white, black, monsterHp } = HpImageColourType;
const TRAIL_MS = 500;
/**
 * Arms are lined up leftwards from `ARMS_RIGHT`: the first stands at 312, the second at 269.
 */
const ARM_STEP = 43;
const ARMS_RIGHT = 355;

/**
 * Undefined if there is no actor or it has no battle unit, so callers fall back with `?.` and
 * `??`.
 */
const unitOf = (actor?: Actor) => actor?.getComp(BattleUnitSlot)?.unit;

export class BossLowerCellCtrl extends CellCtrl<BossLowerCellView> {
  private arm?: Actor = undefined;

  setData(arm: Actor) {
    this.arm = arm;
    this.updataHpValue(arm, unitOf(arm)?.power.get(PowerType.HEALTH) ?? 0);
  }

  updataHpValue(actor: Actor, value: number) {
    const most = unitOf(this.arm)?.power.max(PowerType.HEALTH);
    // Cells are told of other actors' health too, so each one picks out its own arm. Without a
    // known maximum the bar stays as it is.
    if (actor === this.arm && most) this.view!.img_hp02.scaleX = value / most;
  }
}

/** One of the arms that a boss has called. */
export class BossLowerCellView extends BossLowerCellUI {
  override control = new BossLowerCellCtrl(this);
}

type BarView = BossHpTopUIUI | BossHpTopUI_smallUI;

/**
 * A boss's health as a pile of bars, one colour over the other. What a blow takes trails behind in white. Opened with
 * the boss.
 */
abstract class BossBarCtrl<V extends BarView> extends BaseUiCtrl<V, "BossHpTopUICtrl"> {
  /** From the last bar up. */
  protected abstract readonly colours: readonly HpImageColourType[];
  protected abstract picture(colour: HpImageColourType): string;
  private boss?: Actor = undefined;
  /**
   * Last health that was taken in. The bars may still be on their way to it.
   */
  private health = 0;
  /**
   * Kept above 0, since bar size and percentage both depend on dividing by it.
   */
  private most = 1;
  /** Health of one bar. */
  private layer = 1;
  /** Fills that the white trail has still to reach. */
  private targets: number[] = [];
  private arms: BossLowerCellView[] = [];

  constructor(scene: string) {
    super();
    this.uienum = UI.MainEm.TIP;
    for (const each of [scene, "BossLowerCell"]) this.addUrl(`resui/Interface/rezirevaro/${each}.json`);
    for (const atlas of ["HPTopBarImage", "common"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const view = this.view!;
    const boss = this.params?.[0];
    const row = boss && DB.MonsterJson.get(boss.typeID);
    // Without a boss or its row the view stays hidden and no events are heard.
    view.visible = !!row;
    if (!row) return;
    this.boss = boss;
    this.measure(boss);
    // 1000 health in 5 bars makes 200 each. A quantity of 0 counts as one bar.
    this.layer = this.most / Math.max(1, row.hpQuantity);
    view.lab_bossname.text = row.name;
    view.img_bosshead.skin = `${ResourceMgr.RES_HEAD_PATH}${row.bossIcon}.png`;
    view.bufferhpbar.skin = this.picture(white);
    // A top bar that is just full has the remainder 0 and must be drawn whole.
    this.fill(this.topFill || 1);
    this.showLayers();
    this.showPercent();
    this.showArms();

    // In a shared fight local hits would disagree with the server's count, so they are not heard.
    if (!this.isShared) this.hear(Rezirevaro.Evt.UPDATE_TOPBAR_ATTR_SHOW, this.onPower);
    this.hear(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, (actor) => actor === this.boss && this.close());
    this.hear(Rezirevaro.Evt.LOWER_SUCCESS_ACTOR_BOSSHPUI, this.showArms);
    this.hear(Evt.UI_WORLD_LOADED, this.close);
    this.hear(Evt.WORLD_BOSS_PLAYER_RANK, ({ bossInfo }: { bossInfo?: { cid: number; hp: number } }) => {
      // The ranking may concern another boss than the one being fought.
      if (bossInfo && bossInfo.cid === runningFight()?.bossCid) this.change(bossInfo.hp);
    });
  }

  private close() {
    // Two controllers share this class, so the one to close is named by its own enum.
    RV.UI.close(this.ctrlEnum);
  }

  /** Others strike this boss, too: what is left of him the server tells. */
  private get isShared(): boolean {
    return current.type === WorldType.worldBoss || current.type === WorldType.bossLevel;
  }

  /**
   * Local power is read first and serves as the fallback. For a shared boss the configured maximum
   * and the server's value go over it; if the server has told nothing yet, the boss counts as
   * full.
   */
  private measure(boss: Actor) {
    const power = unitOf(boss)?.power;
    this.most = power?.max(PowerType.HEALTH) || 1;
    this.health = power?.get(PowerType.HEALTH) ?? this.most;
    if (!this.isShared) return;
    const cid = runningFight()?.bossCid ?? 0;
    const isWorldBoss = current.type === WorldType.worldBoss;
    const told = isWorldBoss ? WorldBossMgr.ins.getWorldBossItem(cid) : BossLevelMgr.ins.getStoryBossItem(cid);
    this.most = DB.WorldBossJson.get(cid)?.monsterHp || this.most;
    this.health = told?.hp ?? this.most;
  }

  private onPower(actor: Actor, property: UnitProperty, value: number) {
    if (property !== UnitProperty.Health) return;
    if (actor === this.boss) this.change(value);
    else for (const { control } of this.arms) control.updataHpValue(actor, value);
  }

  // ---- the pile

  /** How much of the top bar is left, 0 if it is just full. */
  private get topFill(): number {
    // With 200 to a bar, 450 health is 2.25 bars, so the top one is a quarter full.
    return (this.health / this.layer) % 1;
  }

  private change(value: number) {
    const { bufferhpbar, hpbar } = this.view!;
    // A new value can come in the middle of a glide. The old one is stopped and the front bar is
    // put where it would have ended, so the next loss starts from a settled state.
    stopTweens(bufferhpbar);
    const last = this.targets.at(-1);
    if (last !== undefined) hpbar.scaleX = last;
    this.showLayers();
    // The old values are kept here because the next line overwrites `health`, and `topFill` with
    // it.
    const { health, layer, topFill } = this;
    this.health = Math.max(0, value);
    this.targets = [];
    if (value > health) {
      this.showPercent();
      hpbar.scaleX = Math.floor(this.percent / 10) / 10;
      this.showLayers();
      return;
    }
    // Bars of 200: from 450 to 430 gives 0.25 - 0.1 = 0.15, a single step. From 450 to 350 gives
    // -0.25, so the top bar empties and the next goes to 0.75. From 450 to 400 it just empties,
    // and no second step is needed.
    const left = topFill - (health - value) / layer;
    // Of the bars that one blow passes only the top one is seen to empty.
    this.targets = left > 0 ? [left] : [0, this.topFill].slice(0, this.topFill > 0 ? 2 : 1);
    this.trail();
  }

  /**
   * Plays the first target and is called again by `trailed` until none is left.
   */
  private trail() {
    const [next] = this.targets;
    if (next === undefined) return;
    const { bufferhpbar, hpbar } = this.view!;
    this.showPercent();
    // The front bar jumps at once; only the white one takes its time.
    hpbar.scaleX = next;
    tween(bufferhpbar, { scaleX: next }, TRAIL_MS, { ease: ease.circInOut, done: () => this.trailed() });
  }

  private trailed() {
    if (this.view!.hpbar.scaleX <= 0) {
      // The emptied bar becomes the next one down, full and in its own colour, before the
      // following target shortens it. At 0 health it stays empty.
      if (this.health > 0) this.fill(1);
      this.showLayers();
    }
    // Removed only when its glide is over, so `change` can still find the last target of an
    // interrupted chain.
    this.targets.shift();
    this.trail();
  }

  private fill(share: number) {
    this.view!.hpbar.scaleX = this.view!.bufferhpbar.scaleX = share;
  }

  private get percent(): number {
    // Rounded up, so a living boss never shows 0%: 1 of 1000 reads 1%.
    return Math.ceil((this.health / this.most) * 100);
  }
  private showPercent() {
    this.view!.lab_hpVal.text = `${this.percent}%`;
  }

  private showLayers() {
    const { clip_layer, img_barBg, hpbar } = this.view!;
    const { colours } = this;
    // Full bars under the top one. 450 health in bars of 200 gives 2; exactly 400 gives 1, since
    // the full bar itself is the top.
    const beneath = Math.max(0, Math.ceil(this.health / this.layer) - 1);
    // Below the last bar there is only black. With more bars than colours the list starts over, so
    // with seven colours bar 7 looks like bar 0.
    const colourAt = (bar: number) => (bar < 0 ? black : colours[bar % colours.length]);
    clip_layer.value = `x${beneath}`;
    img_barBg.skin = this.picture(colourAt(beneath - 1));
    hpbar.skin = this.picture(colourAt(beneath));
  }

  private showArms() {
    const { panel_bossLowers: panel } = this.view!;
    // This runs again whenever arms are called, so the earlier cells must go first or they would
    // lie under the new ones.
    for (const cell of this.arms) cell.destroy();
    // Empty places in the list are dropped, which also closes the gaps in the row.
    const arms = (current.world?.blackboardComp.getBossActorLowerData() ?? []).flatMap((arm) => arm ?? []);
    panel.visible = arms.length > 0;
    this.arms = arms.map((arm, i) => {
      const cell = new BossLowerCellView();
      cell.x = ARMS_RIGHT - ARM_STEP * (i + 1);
      cell.control.setData(arm);
      return panel.addChild(cell);
    });
  }

  override onViewRemove() {
    // Stopped before the rest is cleared, as the end of the glide would still reach for the view.
    stopTweens(this.view!.bufferhpbar as Image);
    this.boss = undefined;
    this.targets = [];
    this.arms = [];
    super.onViewRemove();
  }
}

export class BossHpTopUIView extends BossHpTopUIUI {}

@BaseUiCtrl.bindView(BossHpTopUIView, UI.UICtrlEnum.BossHpTopUICtrl)
export class BossHpTopUICtrl extends BossBarCtrl<BossHpTopUIView> {
  /**
   * Set only after the base constructor has run, so that constructor must not read it.
   */
  protected readonly colours = [red02, orange, yellow, green, young, blue, purple];
  protected readonly picture = onGetHPImageResource;

  constructor() {
    super("BossHpTopUI");
  }
}

export class BossHpTopSmallUIView extends BossHpTopUI_smallUI {}

/** For lesser ones. */
@BaseUiCtrl.bindView(BossHpTopSmallUIView, UI.UICtrlEnum.BossHpTopSmallUICtrl)
export class BossHpTopSmallUICtrl extends BossBarCtrl<BossHpTopSmallUIView> {
  /**
   * The first entry is the last bar to be emptied, and here it has a colour of its own.
   */
  protected readonly colours = [monsterHp, orange, yellow, green, young, blue, purple];
  protected readonly picture = onGetHPImageResource_small;

  constructor() {
    super("BossHpTopUI_small");
  }
}
