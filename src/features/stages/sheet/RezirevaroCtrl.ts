/*
 * Lets the player choose a chapter and a difficulty, and ties the gates of the map to the stages
 * of that chapter. A choice isn't applied to the map here: it goes out as a PLAY_ENTER event one
 * frame later, and whoever listens can set chapterData and call refreshGates. A press on a gate
 * opens the fight tip, which gets a callback leading back to the fight function set from outside.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Play } from "../../../common/names/Play.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { BattleViewUI } from "../../../ui/resui/Interface/rezirevaro.ts";

const { Easy, Hard } = Play.Rezirevaro.DifficultyEm;
const { UICtrlEnum } = UI;

/** What is told when the player leaves the gates, and when others have to be shown. */
const LEFT = 1001;
const CHANGED = 1002;
/**
 * Stands for a gate that has no stage in the chosen chapter, or for a chapter without a row.
 */
const NO_STAGE = -1;

/** A gate on the map. */
interface Gate {
  clickHandler: (unitId: number) => void;
  enable(): void;
  unenable(): void;
}

interface ChapterData {
  difficulty: number;
  chapterId?: number;
}

export class RezirevaroView extends BattleViewUI {}

/** Six gates on a map lead to the stages of a chapter, which is chosen here. */
@BaseUiCtrl.bindView(RezirevaroView, UICtrlEnum.RezirevaroCtrl)
export class RezirevaroCtrl extends BaseUiCtrl<RezirevaroView> {
  diffculty: number = Easy;
  selectChapterId?: number = undefined;
  /** The stage that was asked about last. */
  rezirevaroId = 0;
  readonly chapterMapId = 0;
  /** Begins the fight that the player has agreed to, if whoever opens the gates wants one. */
  fight?: (chapter: number, difficulty: number) => void = undefined;

  constructor() {
    super();
    this.uienum = UI.MainEm.BATTLE;
    this.addUrl("resui/Interface/rezirevaro/BattleView.json");
    this.addUrl("res/atlas/res/rezirevaro.atlas");
  }

  private get table() {
    return this.diffculty === Hard ? DBC.storyInstanceHardChapter : DBC.storyInstanceEasyChapter;
  }

  private canFight(stage: number): boolean {
    return NetMgr.inst.player.storyInstance.canFight(this.diffculty, stage)[0];
  }

  set chapterData({ difficulty, chapterId }: ChapterData) {
    // The difficulty must be set first, since both table and canFight read it.
    this.diffculty = difficulty;
    const firstOpen = () => this.table.rows().find(({ stroyIds }) => stroyIds.some((id) => this.canFight(id)));
    // A chapter that is already chosen stays. Otherwise the given one counts, then the first
    // chapter with a stage that can be fought, and 0 if there is none. The search runs only when
    // it is needed.
    this.selectChapterId ??= chapterId ?? firstOpen()?.id ?? 0;
  }

  override create() {
    super.create();
    const { btn_back, btn_select, chapter } = this.view!;
    btn_back.on("click", () => E.event(Evt.PLAY_ENTER, this, [LEFT]));
    btn_select.on("click", this.changeDifficulty, this);
    chapter.selectHandler = (index) => {
      // The index fits the rows because onViewReady joins the labels in the same order.
      this.selectChapterId = this.table.rows()[index]?.id;
      this.tellChange();
    };
  }

  override onViewReady() {
    super.onViewReady();
    const rows = this.table.rows();
    const chosen = rows.findIndex(({ id }) => id === this.selectChapterId);
    // A chapter that isn't in the table, such as 0, leaves the labels and the title as they are.
    if (chosen < 0) return;
    const { chapter, text_title } = this.view!;
    chapter.labels = rows.map(({ name }) => name).join(",");
    chapter.selectedIndex = chosen;
    text_title.text = rows[chosen].name;
  }

  private changeDifficulty() {
    this.diffculty = this.diffculty === Easy ? Hard : Easy;
    this.view!.btn_select.label = Lang(this.diffculty === Easy ? "easy" : "hard");
    // The two difficulties have tables of their own. If the old id stayed, the setter of
    // chapterData would keep it instead of looking for a chapter in the new table.
    this.selectChapterId = undefined;
    this.tellChange();
  }

  private tellChange() {
    // The event waits a frame and reads the difficulty only then. It is registered under this
    // screen, so clearAll in onViewRemove can drop it.
    clock.onceFrames(1, this, () => E.event(Evt.PLAY_ENTER, this, [CHANGED, { difficulty: this.diffculty }]));
  }

  // ---- gates

  private stageOf(unitId: number): number {
    // The place of a gate in the setting is the place of its stage in the chapter: the third gate
    // has index 2 and leads to stroyIds[2]. An unknown unit gives index -1, finds nothing and ends
    // as NO_STAGE.
    const gate = GG.Setting.RezirevaroPortGates.indexOf(unitId);
    return this.table.get(this.selectChapterId ?? 0)?.stroyIds[gate] ?? NO_STAGE;
  }

  /** Opens the gates of the stages that can be fought. */
  refreshGates() {
    for (const id of GG.Setting.RezirevaroPortGates) {
      const gate: Gate | undefined = E.get(Evt.MAP_GET_UNIT, this, [id]);
      // Gates that the map doesn't hand out are passed over.
      if (!gate) continue;
      // The stage is worked out at the press, from the chapter chosen at that time.
      gate.clickHandler = (unitId) => this.askAbout(unitId);
      if (this.canFight(this.stageOf(id))) gate.enable();
      else gate.unenable();
    }
  }

  private askAbout(unitId: number) {
    this.rezirevaroId = this.stageOf(unitId);
    const { id, name } = this.table.need(this.selectChapterId!);
    // The chapter is fixed when the tip opens, but the fight function and the difficulty are read
    // when the player agrees.
    const fight = () => this.fight?.(id, this.diffculty);
    const asked = { chapterName: name, stroyId: this.rezirevaroId, fight };
    RV.UI.open(UICtrlEnum.RezirevaroFightTipCtrl, null, [asked]);
  }

  override onViewRemove() {
    clock.clearAll(this);
    super.onViewRemove();
  }
}
