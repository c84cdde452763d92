import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { clamp } from "../../../common/MathUtil.ts";
import { Guide, NoviceTriggerType } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { clock } from "../../../engine/Clock.ts";
import { input } from "../../../engine/Input.ts";
import type { Node } from "../../../engine/Node.ts";
import { fillStage, stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { NoviceGuideUI } from "../../../ui/resui/Interface/guide.ts";
import { current } from "../../../world/current.ts";
import type { GuideStep, Place } from "./target.ts";

const MARGIN = 12;
/** The arrow points down by itself. By direction: up, down, left, right. */
const TURNS: Record<number, number> = { 1: 180, 2: 0, 3: 90, 4: 270 };
const MASK = "res/common/headline_bg.png";
/** Offsets of effects are meant for a screen of this size. */
const DRAWN_FOR = { width: 1280, height: 720 };

export class NoviceGuideView extends NoviceGuideUI {}

/** Points at what to press. In a forced step nothing else can be pressed, except for the way out. */
@BaseUiCtrl.bindView(NoviceGuideView, UI.UICtrlEnum.NoviceGuideCtrl)
export class NoviceGuideCtrl extends BaseUiCtrl<NoviceGuideView, "NoviceGuideCtrl"> {
  private row!: GuideStep;
  private target!: Place;
  /** Where the press that may count began. */
  private pressed?: { x: number; y: number } = undefined;
  /** The step is done, and it is told at the end of the frame. What the press opens may cover the target before. */
  isDone = false;

  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Interface/guide/NoviceGuide.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    fillStage(view);
    view.btn_skip.on("click", () => E.event(Guide.Evt.CLICK_SKIP_GUIDE, this));
    for (const strip of this.strips) strip.on("click", this.onBeside, this);
    view.in.on("complete", () => view.jiantou.play(0, true));
  }

  private get strips() {
    const { img_top, img_left, img_bottom, img_right } = this.view!;
    return [img_top, img_left, img_bottom, img_right];
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const [row, target] = this.params!;
    this.row = row;
    this.hear(Guide.Evt.CLOSE_NOVICE_GUIDE_VIEW, () => RV.UI.close(NoviceGuideCtrl));
    const view = this.view!;
    view.img_container.visible = view.btn_skip.visible = false;
    // A press on the target goes to the target itself.
    view.img_bg.visible = false;
    for (const strip of this.strips) {
      strip.visible = row.isForce;
      strip.skin = GG.Setting.ISSHOWMASK ? MASK : "";
    }
    view.rich_bTip.innerHTML = row.bigTipDesc;
    view.rich_sTip.innerHTML = row.smallTipDesc;
    this.place(target);
    view.in.play();
    view.guang.play(0, true);
    this.playHand();
    if (!row.isForce) return;
    stage.on("down", this.onDown, this);
    stage.on("move", this.onMove, this);
    stage.on("up", this.onUp, this);
  }

  /** Puts everything around the target. */
  place(target: Place) {
    this.target = target;
    const { x, y, width, height } = target;
    const { img_top, img_left, img_bottom, img_right, img_bigTip, img_smallTip, img_arrow } = this.view!;
    const right = x + width;
    const bottom = y + height;
    img_top.pos(0, 0).size(stage.width, Math.max(0, y));
    img_bottom.pos(0, bottom).size(stage.width, Math.max(0, stage.height - bottom));
    img_left.pos(0, y).size(Math.max(0, x), height);
    img_right.pos(right, y).size(Math.max(0, stage.width - right), height);
    const { bigTipOffset, smallTipOffset, arrowOffset, arrowDir } = this.row;
    const isTurned = this.hasNoRoom(bigTipOffset, smallTipOffset);
    this.putTip(img_bigTip, bigTipOffset, isTurned);
    this.putTip(img_smallTip, smallTipOffset, isTurned);
    const [arrowX, arrowY] = arrowOffset;
    img_arrow.visible = arrowX !== undefined;
    if (!img_arrow.visible) return;
    img_arrow.pos(this.middle.x + arrowX, this.middle.y + (isTurned ? -arrowY : arrowY));
    const turn = TURNS[arrowDir] ?? 0;
    img_arrow.angle = isTurned && turn % 180 === 0 ? 180 - turn : turn;
  }

  /** Tips that would lie above the screen go below the target, with the arrow. */
  private hasNoRoom(...offsets: (readonly number[])[]): boolean {
    return this.row.compName.length > 0 && offsets.some(([, y = 0]) => this.middle.y + y < MARGIN);
  }

  private get middle() {
    const { x, y, width, height } = this.target;
    return { x: x + width / 2, y: y + height / 2 };
  }

  /** Never beyond the edge of the screen. */
  private putTip(tip: Node, [x, y]: readonly number[], isTurned: boolean) {
    tip.visible = x !== undefined;
    if (!tip.visible) return;
    const { middle } = this;
    tip.pos(
      clamp(middle.x + x, MARGIN, stage.width - tip.width - MARGIN),
      clamp(middle.y + (isTurned ? -y - tip.height : y), MARGIN, stage.height - tip.height - MARGIN),
    );
  }

  private playHand() {
    const { aniName, aniPos, isLoop } = this.row;
    if (!aniName) return;
    const [x = 0, y = 0] = aniPos;
    const { middle } = this;
    this.playEffect(
      this.view!,
      `${resPaths.RES_UI_PATH}${aniName}.sk`,
      middle.x + (x * stage.width) / DRAWN_FOR.width,
      middle.y + (y * stage.height) / DRAWN_FOR.height,
      isLoop,
    );
  }

  // ---- the press that the step waits for

  private isInside({ stageX, stageY }: Touch): boolean {
    const { x, y, width, height } = this.target;
    return stageX >= x && stageX <= x + width && stageY >= y && stageY <= y + height;
  }

  /** A thumb that just misses a small target means it. Others who press there may want to be left alone. */
  private onBeside({ stageX, stageY, touchId }: Touch) {
    const { width, height } = this.target;
    const { x, y } = this.middle;
    const [reachX, reachY] = [width, height].map((size) => Math.max(size, input.finger) / 2);
    const isMeant = Math.abs(stageX - x) <= reachX && Math.abs(stageY - y) <= reachY;
    if (!isMeant) return void (this.view!.btn_skip.visible = true);
    input.down(x, y, touchId);
    input.up(x, y, touchId);
  }

  private onDown(touch: Touch) {
    if (!this.isInside(touch) || this.view!.btn_skip.contains(touch.target)) return;
    this.pressed = { x: touch.stageX, y: touch.stageY };
    if (this.row.triggerType === NoviceTriggerType.MouseDown) this.tell();
  }

  private onMove({ stageX, stageY }: Touch) {
    const { pressed } = this;
    if (pressed && Math.hypot(stageX - pressed.x, stageY - pressed.y) > input.slop) this.pressed = undefined;
  }

  private onUp(touch: Touch) {
    const isClick = this.pressed && this.isInside(touch);
    this.pressed = undefined;
    if (isClick && this.row.triggerType === NoviceTriggerType.Click) this.tell();
  }

  /** After the target has heard the press itself. */
  private tell() {
    this.isDone = true;
    clock.endOfFrame(this, () => {
      this.isDone = false;
      E.event(Guide.Evt.CLICK_GUIDE, this);
    });
  }

  override onViewRemove() {
    super.onViewRemove();
    stage.off("down", this.onDown, this);
    stage.off("move", this.onMove, this);
    stage.off("up", this.onUp, this);
    clock.clearAll(this);
    this.pressed = undefined;
    this.isDone = false;
    // Whoever began the guide in a fight has held the world for it.
    if (current.world) current.world.pause = false;
  }
}
