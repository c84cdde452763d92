/*
 * Lays a cover over the stage while something loads. A bus event switches it on or off, and the
 * last wish is remembered because the cover itself may still be loading when it is no longer
 * wanted. Once added it hides its children, and after a delay it shows the wheel and turns it by a
 * repeating timer until the view is removed.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { fillStage, stage } from "../../engine/Stage.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import { LoadWaittingUI } from "../resui/Common.ts";

/**
 * At 5 degrees every 20 ms a full round takes 72 steps, or 1440 ms.
 */
const TURN_MS = 20;
const TOP = 99999;

export class LoadWaittingView extends LoadWaittingUI {}

/** Covers everything while a screen loads, and shows a wheel if that takes long. The latest wish counts. */
@BaseUiCtrl.bindView(LoadWaittingView, UI.UICtrlEnum.LoadWaittingCtrl)
export class LoadWaittingCtrl extends BaseUiCtrl<LoadWaittingView> {
  /** Degrees for each turn of the wheel. */
  rotationSpeed = 5;
  private _isShow = false;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Common/LoadWaitting.json");
    E.on(Evt.UI_LOADWAITTING, this, this.show);
  }

  show(isShow = true) {
    console.debug("show Evt.UI_LOADWAITTING", isShow);
    this._isShow = isShow;
    // A wish to hide that comes before there is a view closes nothing here; onViewDisplay then
    // acts on the remembered flag.
    if (isShow && !this.view) RV.UI.open(LoadWaittingCtrl, stage);
    else if (!isShow && this.view) RV.UI.close(LoadWaittingCtrl);
  }

  override create() {
    super.create();
    const view = this.view!;
    fillStage(view);
    view.zIndex = TOP;
    // Takes the mouse even while nothing is seen, so that clicks do not reach the screens beneath.
    view.mouseEnabled = true;
  }

  override onViewAdd() {
    super.onViewAdd();
    const view = this.view!;
    // Hidden again at each showing, since a quick load should pass without a flicker.
    for (let i = 0; i < view.childCount; i++) view.childAt(i)!.visible = false;
    view.img_roll.angle = 0;
    clock.once(GG.Setting.LOADWAITTING_SHOWCIRCLE_DELAY, this, this.showCircle);
  }

  private showCircle() {
    this.view!.img_roll.visible = true;
    clock.repeat(TURN_MS, this, this.turn);
  }

  private turn() {
    this.view!.img_roll.angle += this.rotationSpeed;
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // The screen may have arrived while this one was still loading.
    if (!this._isShow) RV.UI.close(LoadWaittingCtrl);
  }

  override onViewRemove() {
    // Stops the delay as well as the turning. Both callbacks use the view without a check and
    // would fail once it is gone.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
