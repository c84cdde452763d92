/*
 * Shows the chapters on a wheel and sends the ship to the one picked. When the view is ready, the
 * chapters are matched to the slots by index, and the last visited one is turned into place with
 * the ship on it. A click on a slot selects it and may open the confirmation, from which the
 * player sets off. Dragging only changes the angle of the wheel, not the selection. Slots,
 * chapters and turning angles share one index, so their order must stay the same.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import { ChapterUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";

const { ChapterCtrl: ID } = UI.UICtrlEnum;

const FIRST_CHAPTER = 1;
/** How far the wheel is turned, in degrees, when each of its chapters is in place. */
const TURNS = [20, -15, -50, -100, 200, 150, 110, 60];
const SHORT_NAME = 3;

/** The same angle between -180 and 180 degrees. */
const shortWay = (angle: number) => ((((angle + 180) % 360) + 360) % 360) - 180;

/**
 * The pictures of one place on the wheel: lit is shown when the chapter is reached, and frame when
 * it is selected.
 */
interface Slot {
  dark: Image;
  lit: Image;
  frame: Image;
}

export class ChapterView extends ChapterUI {}

/** The wheel of the chapters: the player picks the sky that his ship sails to. */
@BaseUiCtrl.bindView(ChapterView, ID)
export class ChapterCtrl extends BaseUiCtrl<ChapterView> {
  private slots: Slot[] = [];
  /** Ids, one for each slot. */
  private chapters: readonly number[] = [];
  /**
   * An index into slots and chapters, not a chapter id.
   */
  private selected = 0;
  /** Where the finger that turns the wheel was last, in degrees about its middle. */
  private grip?: number;

  constructor() {
    super();
    this.addUrl("resui/Interface/rezirevaro/Chapter.json");
    this.addUrl("resui/Common/CurrencyBar.json");
    for (const atlas of ["rezirevaro", "bigWorld"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    view.box_currency.addChild(new CurrencyBarView(false));
    this.slots = TURNS.map((_, i) => ({
      dark: view.node<Image>(`img_an${i + 1}`)!,
      lit: view.node<Image>(`img_liang${i + 1}`)!,
      frame: view.node<Image>(`img_select${i + 1}`)!,
    }));
    // Both faces listen, since lit is hidden for a chapter that isn't reached and the click then
    // falls on dark.
    for (const [i, { dark, lit }] of this.slots.entries()) {
      for (const face of [dark, lit]) face.on("click", (touch: Touch) => this.select(i, touch));
    }
    for (const button of [view.btn_back, view.btn_home]) button.on("click", this.close, this);
    for (const button of [view.btn_left, view.btn_right]) button.on("click", this.showSelected, this);
    view.btn_go.on("click", this.go, this);
    // Without the stop, a click inside the confirmation would go on to the view, whose handler
    // hides it.
    view.img_confirm.on("click", (touch: Touch) => touch.stop());
    view.on("click", () => {
      view.img_confirm.visible = false;
    });
    const wheel = view.img_turntable;
    wheel.on("down", (touch: Touch) => {
      this.grip = this.angleOf(touch);
    });
    wheel.on("move", this.turn, this);
    for (const end of ["up", "out"]) {
      wheel.on(end, () => {
        this.grip = undefined;
      });
    }
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Rezirevaro.Evt.CLOSE_CHAPTER_VIEW, this.close);
  }

  override onViewReady() {
    super.onViewReady();
    // There are eight slots, so later rows are left out. With fewer rows the remaining slots have
    // no chapter, and they stay dark.
    this.chapters = DBC.chapter
      .rows()
      .map(({ id }) => id)
      .slice(0, TURNS.length);
    for (const [i, { lit }] of this.slots.entries()) lit.visible = this.isReached(this.chapters[i]);
    // A chapter id of 0 means none and falls back to the first. An id that isn't on the wheel
    // gives index -1, which is raised to slot 0.
    const last = WorldMgr.inst.event.chapterID || FIRST_CHAPTER;
    this.selected = Math.max(0, this.chapters.indexOf(last));
    this.placeShip(this.selected);
    this.view!.img_confirm.visible = false;
    this.showSelected();
  }

  /**
   * A chapter without a row is never reached, and one without a condition always is. Otherwise the
   * condition names a stage that needs at least one star on easy.
   */
  private isReached(chapter?: number): boolean {
    const row = chapter && DBC.chapter.get(chapter);
    if (!row) return false;
    return !row.openCondition || NetMgr.inst.player.storyInstance.getStar(LevelDifficulty.Easy, row.openCondition) > 0;
  }

  /** The sky that the player is in. From anywhere else he may go to each. */
  private get here(): number | undefined {
    return current.type === WorldType.LevelMap ? current.request?.chapterID : undefined;
  }

  /** Turns the chapter into its place, with the ship upright above it. */
  private placeShip(slot: number) {
    const { box_ship, img_turntable } = this.view!;
    const { dark } = this.slots[slot];
    // The ship goes to the middle of the slot's picture. Its angle is the opposite of the wheel's:
    // for slot 1 the wheel stands at -15 degrees and the ship at 15, which cancel out.
    box_ship.pos(dark.x + dark.width / 2, dark.y + dark.height / 2);
    box_ship.visible = true;
    img_turntable.angle = TURNS[slot];
    box_ship.angle = -TURNS[slot];
  }

  private select(slot: number, touch: Touch) {
    // The view hides the confirmation on any click that reaches it, so this one must end here or
    // the box would vanish at once.
    touch.stop();
    this.selected = slot;
    this.showSelected();
    const chapter = this.chapters[slot];
    // There is nothing to confirm for an empty slot or for the sky where the ship already is.
    this.view!.img_confirm.visible = chapter !== undefined && chapter !== this.here;
  }

  private showSelected() {
    const { box_chapterInfo, img_confirm, lab_chapterName, lab_chapterName2 } = this.view!;
    for (const [i, { frame }] of this.slots.entries()) frame.visible = i === this.selected;
    const row = DBC.chapter.get(this.chapters[this.selected]);
    box_chapterInfo.visible = row !== undefined;
    if (!row) img_confirm.visible = false;
    lab_chapterName.text = row?.name ?? "";
    lab_chapterName2.text = row?.name.slice(0, SHORT_NAME) ?? "";
  }

  /**
   * The order of the checks decides the outcome: an empty slot does nothing, the current sky just
   * closes the screen, and a locked chapter gives a notice and leaves the screen open. Only then
   * does the ship move and the world change.
   */
  private go() {
    const chapter = this.chapters[this.selected];
    if (chapter === undefined) return;
    if (chapter === this.here) return this.close();
    if (!this.isReached(chapter)) return E.event(Evt.TIP_NOTICE, this, ["此章节未开启"]);
    this.placeShip(this.selected);
    WorldMgr.inst.switchToLevelMap(chapter, 0);
    this.close();
  }

  // ---- turning

  private angleOf({ stageX, stageY }: Touch): number {
    const wheel = this.view!.img_turntable;
    // The middle is taken in stage coordinates because the touch is given in them too.
    const middle = wheel.toStage(wheel.width / 2, wheel.height / 2);
    return (Math.atan2(stageY - middle.y, stageX - middle.x) * 180) / Math.PI;
  }

  private turn(touch: Touch) {
    if (this.grip === undefined) return;
    const angle = this.angleOf(touch);
    // The short way matters where the angle jumps from 180 to -180. A finger going from 170 to
    // -170 degrees gives a difference of -340, which becomes a turn of 20 instead of almost a full
    // circle back.
    this.view!.img_turntable.angle += shortWay(angle - this.grip);
    this.grip = angle;
  }

  /**
   * The two events are sent on every way out of this class, be it a button, the outside event or
   * setting off.
   */
  private close() {
    RV.UI.close(ID);
    E.event(Evt.UI_TIP_SHOW, this);
    E.event(Evt.UI_NEW_TIP_SHOW, this);
  }
}
