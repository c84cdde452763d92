/*
 * Lists the world's bosses, keeps their times and states current while the screen is open, and
 * sends the player to the one he picks. Each opening starts with an empty list, asks for the rows
 * with fill and starts countDown, which runs each second and asks again when there may be news.
 * The rows are shared with the cells, so a time lowered here is seen there. Both the button of a
 * cell and that of the screen end in hunt, which asks for leave before it changes the scene.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { BossState } from "../../../model/chapters/bossTypes.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { getFightHigherHero } from "../../../model/hero/getFightHigherHero.ts";
import { WorldBossMgr } from "../../../modes/bosses/WorldBossMgr.ts";
import type { WorldBossRow } from "../../../net/answers.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { worldBossChoiceUI } from "../../../ui/resui/Interface/worldBoss.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldBossCellView } from "./WorldBossCellView.ts";

const { WorldBossChoiceCtrl: ID } = UI.UICtrlEnum;

const SECOND = 1000;

export class WorldBossChoiceView extends worldBossChoiceUI {}

/** The bosses whom all players hunt, and the way to them. */
@BaseUiCtrl.bindView(WorldBossChoiceView, ID)
export class WorldBossChoiceCtrl extends BaseUiCtrl<WorldBossChoiceView> {
  private worldBossListItem: WorldBossRow[] = [];
  private index = 0;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.LEFT;
    for (const scene of ["worldBossChoice", "worldBossCell"]) this.addUrl(`resui/Interface/worldBoss/${scene}.json`);
    this.addUrl("res/atlas/res/worldBoss.atlas");
  }

  override create() {
    super.create();
    const { list_bossUI: list, but_closeUI, beside, but_openSence } = this.view!;
    list.itemRender = WorldBossCellView;
    list.renderHandler = ({ control }: WorldBossCellView, i) => {
      control.onOpen = (boss) => void this.hunt(boss);
      control.refreshView(list.array[i]);
    };
    list.selectHandler = (i) => {
      // A cleared selection comes as a negative index; the last choice is kept.
      if (i < 0) return;
      this.index = i;
      this.showWay();
    };
    for (const way of [but_closeUI, beside]) way.on("click", () => this.playUIBackAni());
    but_openSence.on("click", () => void this.hunt(this.worldBossListItem[this.index]));
  }

  override onViewAdd() {
    super.onViewAdd();
    // The screen may be opened again, and the old rows must not be hunted or counted while the
    // answer is awaited.
    Object.assign(this, { worldBossListItem: [], index: 0 });
    void this.fill();
    clock.repeat(SECOND, this, this.countDown);
  }

  private async fill() {
    const asked = await ask(WorldBossMgr.ins.getList());
    // The player may have closed the screen in the meantime. After a failed request the old rows
    // stay.
    if (!asked || !this.view) return;
    // List and field hold the same array, on which countDown relies. The chosen index is kept, but
    // its boss may have changed his state, so the button is set again.
    this.worldBossListItem = this.view.list_bossUI.array = asked.answer;
    this.showWay();
  }

  /** There is none to a boss who rests. */
  private showWay() {
    const { but_openSence } = this.view!;
    // Without a row at the index the button stays usable, and hunt then returns at once.
    but_openSence.gray = this.worldBossListItem[this.index]?.state === BossState.relive;
    but_openSence.mouseEnabled = !but_openSence.gray;
  }

  /** The cells show how long each boss still rests. Of one who is there, or has rested enough, the server has news. */
  private countDown() {
    const resting = this.worldBossListItem.filter(({ state }) => state === BossState.relive);
    // A boss with 65000 ms left is counted down here for 65 seconds without a request, if all
    // others rest too.
    for (const boss of resting) boss.reliveTime -= SECOND;
    const isThere = resting.length < this.worldBossListItem.length;
    // One boss who is there is enough to ask each second, since his life changes by other players.
    // An empty list asks for nothing.
    if (isThere || resting.some(({ reliveTime }) => reliveTime <= 0)) void this.fill();
  }

  /** The three strongest go. */
  @oneAtATime
  private async hunt(boss?: WorldBossRow) {
    if (!boss) return;
    const asked = await ask(WorldBossMgr.ins.fight(boss.cid));
    if (!asked) return;
    const [isAllowed, reason] = asked.answer;
    // A refusal leaves the screen open, so another boss can be chosen.
    if (!isAllowed) return E.eventParam(Evt.TIP_NOTICE, this, `AAAA    不能挑战世界boss  ${Lang(reason)}`);
    RV.UI.close(ID);
    WorldMgr.inst.switchToWorldBosssScene(boss.cid, LevelDifficulty.Easy, false, getFightHigherHero());
  }

  override onViewRemove() {
    // Without this countDown would go on asking for rows after the screen is gone.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
