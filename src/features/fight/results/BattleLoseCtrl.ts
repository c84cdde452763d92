/*
 * Shows the outcome of a lost fight and leads the player either out of it or back into it. The
 * display is filled from the running fight's stage row and from the parameters the screen was
 * opened with. Leaving closes the screen before the world is switched. Trying again first goes
 * through wayBack, which does the checks and hands back a function, and onClickContinue runs that
 * function once the screen is closed. While a server call is pending, isAsking blocks both
 * buttons.
 */
import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import { LevelDifficulty, StageType } from "../../../model/chapters/storyTypes.ts";
import { getFightHigherHero } from "../../../model/hero/getFightHigherHero.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { BossLevelMgr } from "../../../modes/bosses/BossLevelMgr.ts";
import { WorldBossMgr } from "../../../modes/bosses/WorldBossMgr.ts";
import { InstanceBattleDataMgr } from "../../../modes/chapter/InstanceBattleDataMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { BattleLoseItemUI, BattleLoseUI } from "../../../ui/resui/Interface/settlement.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { HoldingCtrl, noteLastStage, runningFight } from "../hud/HoldingCtrl.ts";
import { keptSpoils } from "./spoils.ts";
import { showSpoils } from "./spoilsList.ts";

const { Easy } = LevelDifficulty;
/** Chapters from here on have no picture of their number. */
const CHAPTERS_WITH_PICTURE = 9;
/** Step of the novice guide that explains the screen. */
const FIRST_DEFEAT = 12201;

export class BattleLoseItemCtrl extends CellCtrl<BattleLoseItemView> {
  private action?: () => void = undefined;

  constructor(view: BattleLoseItemView) {
    super(view);
    // The listener is bound once and looks up the action at each click, so a cell that is
    // refreshed for another entry runs the newest action without gathering listeners.
    view.box_main.on("click", () => this.action?.());
  }

  refresh(jumpId: number, action: () => void) {
    this.view!.lab_name.text = DB.FunctionJumpJson.get(jumpId)?.name ?? "";
    this.action = action;
  }
}

/** A way to become stronger. */
export class BattleLoseItemView extends BattleLoseItemUI {
  override control = new BattleLoseItemCtrl(this);
}

export class BattleLoseView extends BattleLoseUI {}

/**
 * The fight is lost: what the heroes keep, what would make them stronger, and another try. Opened with the server's
 * rewards and what was picked up, or with nothing.
 */
@BaseUiCtrl.bindView(BattleLoseView, UI.UICtrlEnum.BattleLoseCtrl)
export class BattleLoseCtrl extends HoldingCtrl<BattleLoseView, "BattleLoseCtrl"> {
  /** An answer of the server is awaited. */
  private isAsking = false;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    for (const scene of ["BattleLose", "BattleLoseItem"]) this.addUrl(`resui/Interface/settlement/${scene}.json`);
    this.addUrl("res/atlas/res/settlement.atlas");
  }

  override create() {
    super.create();
    const { btn_exit, btn_continue, list_strength } = this.view!;
    btn_exit.on("click", this.onClickExit, this);
    btn_continue.on("click", this.onClickContinue, this);
    list_strength.itemRender = BattleLoseItemView;
    // The entry is read from the list's array when a cell is rendered, so the handler can be set
    // here, before onViewDisplay supplies the array.
    list_strength.renderHandler = ({ control }: BattleLoseItemView, i) => {
      const jump = list_strength.array[i];
      control.refresh(jump, () => {
        InstanceBattleDataMgr.inst.haveJumpId = jump;
        this.onClickExit();
      });
    };
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const view = this.view!;
    noteLastStage();
    // The clock would shine through the verdict
    E.eventParam(Rezirevaro.Evt.SHOW_COMBAT_AND_SMALLMAP, this, false);
    // Opened with nothing, both are undefined; keptSpoils then gives an empty list and lab_none is
    // shown.
    const [given, finds] = this.params ?? [];
    this.refreshShow();
    view.ani1.play();
    const spoils = keptSpoils(given, finds);
    view.lab_none.visible = spoils.length === 0;
    showSpoils(view.list_reward, spoils);
    view.list_strength.array = GG.Setting.BATTLE_LOSE_FUNCTION_JUMP;
    E.eventParam(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, this, FIRST_DEFEAT);
  }

  /** What another try takes. Whoever has paid may try until he wins. */
  private get cost(): ItemSpec | undefined {
    // Undefined stands for a free try: no fight is running, the player's story is not there, or
    // needCost says that nothing is due. Of several costs the first one counts.
    const stage = runningFight()?.levelDirector;
    const story = clientPlayer()?.storyInstance;
    if (!stage || !story?.needCost(stage.difficulty, stage.chapterID)) return undefined;
    return story.getCost(stage.difficulty, stage.chapterID)[0];
  }

  private refreshShow() {
    const { box_chapterNum, fontClip_chapterNum, lab_name, btn_exit, btn_continue, img_cost, lab_cost } = this.view!;
    const row = runningFight()?.chapterCFG;
    // The || is deliberate: a chapterID of 0 has to fall through to the stage's own row, which ??
    // would not do. Without a row the chapter is 0.
    const chapter = WorldMgr.inst.event.chapterID || (row?.chapterId ?? 0);
    // World bosses and daily stages belong to no chapter.
    box_chapterNum.visible = row?.type === StageType.trunk || row?.type === StageType.branch;
    // Chapter 9 gives "9", while chapter 10 gives "0".
    fontClip_chapterNum.value = String(chapter <= CHAPTERS_WITH_PICTURE ? chapter : 0);
    lab_name.text = row?.name ?? "";
    // A branch stage can't be tried again from here: its retry button is hidden, the exit button
    // moves to the middle and no cost is looked up.
    const canRetry = row?.type !== StageType.branch;
    btn_continue.visible = canRetry;
    if (!canRetry) btn_exit.centerX = 0;
    const cost = canRetry ? this.cost : undefined;
    const item = cost && DBC.item.get(cost.cid);
    // Icon and amount appear together or not at all. They are hidden when the try is free and also
    // when the cost's item has no row in the table.
    img_cost.visible = lab_cost.visible = !!item;
    if (!item) return;
    img_cost.skin = ResourceMgr.getIconUrl("item", item.icon);
    lab_cost.text = String(cost.count);
  }

  private onClickExit() {
    if (this.isAsking) return;
    // Fetched before the screen closes, because the chapter, the difficulty and the heroes are
    // needed for the switch afterwards.
    const fight = runningFight();
    const { NOVICE_GUIDE_CHAPTERID: novice } = GG.Setting;
    const isNovice = fight?.levelDirector.difficulty === Easy && fight.levelDirector.chapterID === novice;
    RV.UI.close(BattleLoseCtrl);
    // A player who loses the novice chapter on Easy is put straight back into it with the same
    // heroes, until ClearanceGuide is found in local storage. Every other exit leads to the main
    // city.
    if (fight && isNovice && !LocalStorageMgr.inst.getJSON(LocalStorageKey.ClearanceGuide)) {
      WorldMgr.inst.switchToRezirevaroChapter(novice, Easy, true, [...fight.battleShared.battleHeroUids]);
      E.event(Rezirevaro.Evt.REFRESH_COMBAT_VIEW, this);
    } else WorldMgr.inst.switchToMainCity();
    RV.UI.closeAll();
  }

  private async onClickContinue() {
    const fight = runningFight();
    if (!fight || this.isAsking) return;
    this.isAsking = true;
    // The uids are copied before the wait, so the next try gets the heroes as they were at the
    // click, even if the fight's own list changes meanwhile.
    const go = await this.wayBack(fight.bossCid, [...fight.battleShared.battleHeroUids]);
    this.isAsking = false;
    // The view may have been removed while the answer was on its way. Then nothing is switched,
    // even if the server agreed, so the player isn't pulled out of wherever he is by now.
    if (!go || !this.view?.displayed) return;
    RV.UI.close(BattleLoseCtrl);
    E.event(Rezirevaro.Evt.REFRESH_COMBAT_VIEW, this);
    go();
  }

  /** Leads into the same fight again. Nowhere if the player can't have it, which he is told. */
  private async wayBack(bossCid: number, heroes: number[]): Promise<(() => void) | undefined> {
    const { inst } = WorldMgr;
    // World bosses and boss levels need the server's consent, while a chapter is checked here
    // against the bag. A world boss is met with the heroes from getFightHigherHero, the other two
    // with those of the lost fight.
    if (current.type === WorldType.worldBoss) {
      const isOpen = await this.isAdmitted(WorldBossMgr.ins.fight(bossCid));
      return isOpen ? () => inst.switchToWorldBosssScene(bossCid, Easy, false, getFightHigherHero()) : undefined;
    }
    if (current.type === WorldType.bossLevel) {
      BossLevelMgr.ins.setStoryBossDead(bossCid);
      const isOpen = await this.isAdmitted(BossLevelMgr.ins.fight(bossCid));
      return isOpen ? () => inst.switchToBosssLevelScene(bossCid, Easy, false, heroes) : undefined;
    }
    const { cost } = this;
    // Owning exactly the cost is enough: for a cost of 5, a bag with 5 goes on and one with 4 is
    // refused. Nothing is taken from the bag at this point.
    if (cost && clientPlayer()!.item.getItemNum(cost.cid) < cost.count) {
      tellRefusal("cost_not_enough");
      return undefined;
    }
    // Read now and kept by the returned function, which clears the battle data before it switches.
    const { chapterID, difficulty } = runningFight()!.levelDirector;
    return () => {
      InstanceBattleDataMgr.inst.clearBattleData();
      inst.switchToRezirevaroChapter(chapterID, difficulty, true, heroes);
    };
  }

  private async isAdmitted(call: Promise<readonly [boolean, string]>): Promise<boolean> {
    // No answer at all counts as not admitted, and no message is given here for it. An answer of
    // false brings a code, which is told to the player.
    const asked = await ask(call);
    if (asked && !asked.answer[0]) tellRefusal(asked.answer[1]);
    return !!asked?.answer[0];
  }

  override onViewRemove() {
    // A flag left standing would keep both buttons dead if the screen were shown again. A call
    // still on its way finds the view gone and switches nothing.
    this.isAsking = false;
    super.onViewRemove();
  }
}
