/*
 * Darkens the screen around a boss, moves his skeleton from the world into this view, and shows
 * his names while the camera goes to him. Display starts the camera move, the following on each
 * frame and the fade; the end of the fade starts the animation, whose end returns the camera,
 * fades back and closes the view. Removal puts the skeleton back and shows the main UI again.
 * Closing runs the handler of whoever opened it.
 */
import { E } from "../../../common/E.ts";
import type { EventHandler } from "../../../common/EventHandler.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { resPaths } from "../../../common/resPaths.ts";
import type { Row } from "../../../config/rows.ts";
import { clock } from "../../../engine/Clock.ts";
import { setPaint } from "../../../engine/draw/paint.ts";
import type { Node } from "../../../engine/Node.ts";
import { tween } from "../../../engine/Tween.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { BossAppearUIUI } from "../../../ui/resui/Common.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { CameraType } from "../../../world/CameraType.ts";

const FADE_MS = 1500;
const CAMERA_SPEED = 3;

export class BossAppearView extends BossAppearUIUI {}

/**
 * Presents a boss by his name before the fight. All but him sinks into the dark while the camera closes in on him, and
 * comes back with it.
 */
@BaseUiCtrl.bindView(BossAppearView, UI.UICtrlEnum.BossAppearCtrl)
export class BossAppearCtrl extends BaseUiCtrl<BossAppearView, "BossAppearCtrl"> {
  /**
   * Set on display and dropped on removal; follow needs it in between.
   */
  private boss?: Actor = undefined;
  private done?: EventHandler = undefined;
  /**
   * Present only while the camera is borrowed. Calling it also clears it, so the camera is given
   * back once, whether the animation ends or the view is removed early.
   */
  private giveCameraBack?: () => void = undefined;

  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Common/BossAppearUI.json");
  }

  override onViewInit() {
    super.onViewInit();
    // Taken at init and not on display, so that onViewClose can run it even if the boss is never
    // shown.
    this.done = this.params![2];
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const [boss, row] = this.params!;
    this.boss = boss;
    E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [false]);
    this.write(row);
    this.closeIn(boss, row);
    clock.everyFrame(this, this.follow);
    // Called once by hand so that he is in front of the dark right away, without waiting for the
    // next frame.
    this.follow();
    this.dark.alpha = 0;
    this.fade(1, () => this.present());
  }

  private write({ posterName, posterNameBgColor }: Row<"monsterAppear">) {
    const { img_firstName, img_secondName, sp_nameBig, sp_nameSmall } = this.view!;
    [img_firstName, img_secondName].forEach((image, i) => {
      const name = posterName[i];
      // Names are matched to the images by position; without a name the image keeps the skin it
      // has.
      if (name) image.skin = `${resPaths.RES_MONSTER_APPEAR_PATH}${name}.png`;
    });
    [sp_nameBig, sp_nameSmall].forEach((box, i) => {
      const color = posterNameBgColor[i];
      const plate = box.childByName("img_plate")!;
      plate.visible = !!color;
      if (color) setPaint(plate, color);
    });
  }

  /**
   * Relies on the dark being the first child of the view; showNames skips that child for the same
   * reason.
   */
  private get dark(): Node {
    return this.view!.childAt(0)!;
  }

  /** Nothing but him is seen on the dark meanwhile. */
  private fade(alpha: number, next: () => void) {
    this.showNames(false);
    tween(this.dark, { alpha }, FADE_MS, { done: next });
  }

  private showNames(isShown: boolean) {
    const view = this.view!;
    for (const child of view.children.slice(1)) child.visible = isShown || child === view.sp_bossContainer;
  }

  private present() {
    this.showNames(true);
    const { ani1 } = this.view!;
    // The camera starts back before the dark fades, so both return together, and the view closes
    // only when the fade is done.
    ani1.once("complete", () => {
      this.giveCameraBack?.();
      this.fade(0, () => RV.UI.close(BossAppearCtrl));
    });
    ani1.play();
  }

  private closeIn({ world, x, y }: Actor, { posterCameraOffset, posterCameraScale }: Row<"monsterAppear">) {
    const [offsetX = 0, offsetY = 0] = posterCameraOffset;
    const { camera, cameraMgr, scale } = world;
    const { cameraType } = camera;
    // Read before the camera is sent to the boss, as these are the values to be restored.
    const { targetX, targetY, specialFollowSpeed, specialScale } = cameraMgr;
    this.giveCameraBack = () => {
      this.giveCameraBack = undefined;
      // A world that has stopped meanwhile is left as it is.
      if (!world.running) return;
      cameraMgr.setNoFocusData(targetX, targetY, specialFollowSpeed, specialScale);
      camera.cameraType = cameraType;
    };
    // A boss at x 100 with an offset of 20 puts the target at 120. Missing offsets count as 0, and
    // a poster scale of 0 falls back to that of the world.
    cameraMgr.setNoFocusData(x + offsetX, y + offsetY, CAMERA_SPEED, posterCameraScale || scale);
    camera.cameraType = CameraType.NoFocus;
  }

  /** He stands before the dark where he stands in the world. */
  private follow() {
    const { look, world } = this.boss!;
    const { body, skeleton } = look;
    const { sp_bossContainer } = this.view!;
    // The body can be destroyed with its world while this still runs on each frame.
    if (body.destroyed) return;
    // He may change his skin meanwhile.
    if (skeleton && skeleton.parent !== sp_bossContainer) sp_bossContainer.addChild(skeleton);
    const { x, y } = body.toStage(0, 0);
    const { scale } = world.camera;
    sp_bossContainer.pos(x, y);
    // Outside the world the camera no longer scales him, so its scale is multiplied in: a body of
    // 1.5 under a camera of 2 gets 3.
    sp_bossContainer.scale.set(body.scale.x * scale, body.scale.y * scale);
  }

  override onViewRemove() {
    // Comes first, since follow would otherwise take the skeleton away again and needs the boss
    // that is dropped below.
    clock.clearAll(this);
    this.giveCameraBack?.();
    const { body, skeleton } = this.boss!.look;
    // Has to happen while the view still stands, or the skeleton would stay among its children.
    if (skeleton) body.addChild(skeleton);
    E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [true]);
    this.boss = undefined;
    super.onViewRemove();
  }

  /** Also if he was never shown, since somebody waits. */
  override onViewClose() {
    super.onViewClose();
    // Forgotten after it has run, so a second close doesn't run it again.
    this.done?.run();
    this.done = undefined;
  }
}
