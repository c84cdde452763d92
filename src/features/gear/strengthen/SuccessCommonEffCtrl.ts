import { E } from "../../../common/E.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { stage } from "../../../engine/Stage.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { SuccessCommonEffUI } from "../../../ui/resui/Interface/hero.ts";

const { SuccessCommonEffType } = Role;

const PICTURES: Record<number, string> = {
  [SuccessCommonEffType.Strength]: "strength_success",
  [SuccessCommonEffType.Compose]: "compose_success",
  [SuccessCommonEffType.StarUp]: "starUp_success",
};

/** Over the popups where things grow. */
const PLACE = [-110, -7] as const;
const ABOVE_PANELS = 20;

export class SuccessCommonEffView extends SuccessCommonEffUI {}

/** Something has worked. Opened with the kind and a place, counted from the middle of the screen; leaves by itself. */
@BaseUiCtrl.bindView(SuccessCommonEffView, UI.UICtrlEnum.SuccessCommonEffCtrl)
export class SuccessCommonEffCtrl extends BaseUiCtrl<SuccessCommonEffView, "SuccessCommonEffCtrl"> {
  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/hero/SuccessCommonEff.json");
  }

  override onViewReady() {
    super.onViewReady();
    const view = this.view!;
    const [kind, x, y] = this.params!;
    view.size(stage.width, stage.height);
    view.zIndex = ABOVE_PANELS;
    view.box.pos(stage.width / 2 + x, stage.height / 2 + y);
    for (const image of [view.img_replace1, view.img_replace2]) {
      image.skin = PICTURES[kind] ? `res/tanchu_tongyong/${PICTURES[kind]}.png` : "";
    }
    view.ani1.once("complete", () => RV.UI.close(SuccessCommonEffCtrl));
    view.ani1.play();
  }
}

/** Flashes over the role screen. While one flash is seen there is no other. */
export function celebrate(kind: Role.SuccessCommonEffType) {
  if (RV.UI.get(SuccessCommonEffCtrl)?.isOpen) return;
  const container = E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, celebrate);
  RV.UI.open(SuccessCommonEffCtrl, container, [kind, ...PLACE]);
}
