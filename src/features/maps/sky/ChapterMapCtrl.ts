/*
 * Shows the chapters as a column that can be dragged, with a ship that points at the chosen one.
 * Each frame the ship is placed anew from the chapter's position on the stage, so it follows both
 * dragging and scrolling. When the chosen chapter is out of sight, a click on the ship scrolls the
 * column until the chapter is centred or the column reaches its limit. The frame callback starts
 * when the view is displayed and has to be removed with it.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { clamp } from "../../../common/MathUtil.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ChapterMapUI } from "../../../ui/resui/Interface/world.ts";

const { ChapterMapCtrl: ID, RoleMainCtrl, CarrierHomeMainCtrl } = UI.UICtrlEnum;

const BAG_TAB = 0;
const SKILL_TAB = 1;
/** The column hangs by its lower edge: this is as high as it goes. */
const HIGHEST = 720;
/** Pixels that it scrolls in a frame. */
const SPEED = 50;

export class ChapterMapView extends ChapterMapUI {}

/** The tower of the chapters, with the first at its foot. The ship beside it shows where the chosen one is. */
@BaseUiCtrl.bindView(ChapterMapView, ID)
export class ChapterMapCtrl extends BaseUiCtrl<ChapterMapView> {
  private chapters: Node[] = [];
  /**
   * An index into chapters, where 0 is the first chapter.
   */
  private chosen = 0;
  /** The column is on its way to the chosen chapter. */
  private isScrolling = false;
  /**
   * The height of the finger at its last event, or undefined while none holds the column.
   */
  private draggedFrom?: number;

  constructor() {
    super();
    this.addUrl("resui/Interface/world/ChapterMap.json");
    this.addUrl("resui/Interface/world/ChaptersProgress.json");
    this.addUrl("resui/Common/CurrencyBar.json");
    for (const atlas of ["world", "rezirevaro"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    view.box_currency.addChild(new CurrencyBarView(false));
    this.chapters = [view.btn_chapter1, view.btn_chapter2, view.btn_chapter3, view.btn_chapter4, view.btn_chapter5];
    for (const [i, button] of this.chapters.entries()) button.on("click", () => this.choose(i));
    for (const button of [view.btn_back, view.btn_home]) button.on("click", this.close, this);
    view.btn_player.on("click", () => openScreen(RoleMainCtrl, [SKILL_TAB], view.btn_player));
    view.btn_bag.on("click", () => openScreen(RoleMainCtrl, [BAG_TAB], view.btn_bag));
    view.btn_carrier.on("click", () => {
      openScreen(CarrierHomeMainCtrl);
      this.close();
    });
    view.img_ship.on("click", () => {
      // The left arrow is visible only while the chosen chapter is fully in view, and then there
      // is nothing to scroll to. A scroll that is under way isn't interrupted by another click.
      this.isScrolling ||= !view.img_left.visible;
    });
    view.box_chapters.on("down", ({ stageY }: Touch) => {
      this.draggedFrom = stageY;
    });
    view.box_chapters.on("move", this.drag, this);
    for (const end of ["up", "out"]) {
      view.box_chapters.on(end, () => {
        this.draggedFrom = undefined;
      });
    }
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.isScrolling = false;
    // Placed at once, so that the ship is right before the first frame callback.
    this.pointAtChosen();
    clock.everyFrame(this, this.update);
  }

  /**
   * Only the first chapter closes the screen. The others stay chosen, so the ship points at them,
   * but just bring up a notice.
   */
  private choose(chapter: number) {
    this.chosen = chapter;
    if (chapter === 0) this.close();
    else E.event(Evt.TIP_NOTICE, this, ["敬请期待..."]);
  }

  /**
   * Dragging and scrolling both go through here, so neither can leave the limits. With a content
   * height of 2000, a y of 500 becomes 720 and one of 2300 becomes 2000.
   */
  private moveTo(y: number) {
    const { box_content } = this.view!;
    box_content.y = clamp(y, HIGHEST, box_content.height);
  }

  private drag({ stageY }: Touch) {
    if (this.draggedFrom === undefined || this.isScrolling) return;
    this.moveTo(this.view!.box_content.y + stageY - this.draggedFrom);
    // Each move counts from the one before, so the start has to be carried along or the distance
    // would be added again and again.
    this.draggedFrom = stageY;
  }

  private update() {
    if (this.isScrolling) this.scrollToChosen();
    this.pointAtChosen();
  }

  private get chosenTop(): number {
    return this.chapters[this.chosen].toStage(0, 0).y;
  }

  private scrollToChosen() {
    const { box_content } = this.view!;
    // The distance that would centre the chapter. On a stage 720 high, a button of 120 belongs at
    // 300; if its top is at -400, the way is 700, or fourteen frames of 50 pixels.
    const way = (stage.height - this.chapters[this.chosen].height) / 2 - this.chosenTop;
    const before = box_content.y;
    this.moveTo(before + Math.sign(way) * Math.min(SPEED, Math.abs(way)));
    // The column stops as soon as a step doesn't move it. That is so when the chapter is centred
    // and also when the limit holds the column back, so a chapter at its end can't keep it
    // scrolling forever.
    this.isScrolling = box_content.y !== before;
  }

  /** The ship stands beside the chapter, or at the edge beyond which that lies. */
  private pointAtChosen() {
    const { box_ship, img_up, img_down, img_left } = this.view!;
    const top = this.chosenTop;
    const { height } = this.chapters[this.chosen];
    const half = box_ship.height / 2;
    // A chapter that is cut off even partly counts as out of view, and above wins over below. On a
    // stage 720 high, a button of 120 with its top at 650 ends at 770 and so lies below.
    const isAbove = top < 0;
    const isBelow = !isAbove && top + height > stage.height;
    img_up.visible = isAbove;
    img_down.visible = isBelow;
    img_left.visible = !isAbove && !isBelow;
    box_ship.y = isAbove ? half : isBelow ? stage.height - half : top + height / 2;
  }

  private close() {
    RV.UI.close(ID);
  }

  override onViewRemove() {
    // Otherwise update would go on running each frame for a view that has been removed.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
