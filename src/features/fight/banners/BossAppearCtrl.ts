import { E } from "../../../common/E.ts";
import type { EventHandler } from "../../../common/EventHandler.ts";
import { UI } from "../../../common/names/UI.ts";
import { resPaths } from "../../../common/resPaths.ts";
import type { Row } from "../../../config/rows.ts";
import { setPaint } from "../../../engine/draw/paint.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { BossAppearUIUI } from "../../../ui/resui/Common.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { CameraType } from "../../../world/CameraType.ts";

const POSTER_SCALE = 2.2;
/** Room above the place where it stands. */
const TALLEST = 590;
const CAMERA_SPEED = 3;

export class BossAppearView extends BossAppearUIUI {}

/** Presents a boss by his name before the fight, while the camera closes in on him. */
@BaseUiCtrl.bindView(BossAppearView, UI.UICtrlEnum.BossAppearCtrl)
export class BossAppearCtrl extends BaseUiCtrl<BossAppearView, "BossAppearCtrl"> {
  private boss?: Actor = undefined;
  private done?: EventHandler = undefined;
  private cameraBefore = CameraType.HeroFocus;

  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Common/BossAppearUI.json");
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const [boss, row, done] = this.params!;
    this.boss = boss;
    this.done = done;
    E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [false]);
    this.closeIn(boss, row);
    const { img_firstName, img_secondName, sp_nameBig, sp_nameSmall, sp_bossContainer, ani1 } = this.view!;
    [img_firstName, img_secondName].forEach((image, i) => {
      const name = row.posterName[i];
      if (name) image.skin = `${resPaths.RES_MONSTER_APPEAR_PATH}${name}.png`;
    });
    [sp_nameBig, sp_nameSmall].forEach((box, i) => {
      const color = row.posterNameBgColor[i];
      const plate = box.childByName("img_plate")!;
      plate.visible = !!color;
      if (color) setPaint(plate, color);
    });
    const figure = boss.skeleton?.template.build();
    if (figure) {
      figure.play("idle", true);
      const size = Math.min(POSTER_SCALE * boss.scale, TALLEST / (boss.skinCFG?.tops || 1));
      figure.scale.set(-size, size);
      sp_bossContainer.addChild(figure);
    }
    ani1.once("complete", () => this.removeSelf());
    ani1.play();
  }

  private closeIn({ world, x, y }: Actor, { posterCameraOffset, posterCameraScale }: Row<"monsterAppear">) {
    const [offsetX = 0, offsetY = 0] = posterCameraOffset;
    this.cameraBefore = world.camera.cameraType;
    world.cameraMgr.setNoFocusData(x + offsetX, y + offsetY, CAMERA_SPEED, posterCameraScale || world.scale);
    world.camera.cameraType = CameraType.NoFocus;
  }

  override onViewRemove() {
    const { world } = this.boss ?? {};
    if (world?.running) world.camera.cameraType = this.cameraBefore;
    E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [true]);
    this.boss = undefined;
    super.onViewRemove();
    this.done?.run();
    this.done = undefined;
  }
}
