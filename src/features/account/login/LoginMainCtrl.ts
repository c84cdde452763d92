/*
 * Keeps the title art moving behind the login and decides which login screen stands in front of
 * it. On display it opens the panel of the current channel; after that the other screens report
 * steps by event, and `onStep` opens and closes screens in answer. The art runs apart from this,
 * on a frame callback that lives from `onViewAdd` to `onViewRemove`.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { Login } from "../../../common/names/Login.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { stage } from "../../../engine/Stage.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LoginMainUI } from "../../../ui/resui/Interface/login.ts";
import type { Params } from "../../../ui/ScreenParams.ts";
import { RollingPictures } from "./RollingPictures.ts";

const { UICtrlEnum } = UI;

/** Width of the title art, in its own pixels. */
const ART_WIDTH = 1280;

/** The login panel of each channel. */
const panels: Record<string, string | undefined> = {
  test: UICtrlEnum.LoginAccountCtrl,
  google: UICtrlEnum.LoginGoogleCtrl,
  facebook: UICtrlEnum.LoginAccountCtrl,
};

export class LoginMainView extends LoginMainUI {}

/** The title screen. The screens of the login come and go in its container, by the steps of `UPDATE_SHOW_VIEW`. */
@BaseUiCtrl.bindView(LoginMainView, UICtrlEnum.LoginMainCtrl)
export class LoginMainCtrl extends BaseUiCtrl<LoginMainView> {
  private pictures?: RollingPictures;

  constructor() {
    super();
    this.addUrl("resui/Interface/login/LoginMain.json");
    this.addUrl("res/atlas/res/login.atlas");
  }

  /**
   * Undefined for a channel that has no entry in `panels`; then nothing is loaded ahead and no
   * panel is opened.
   */
  private get panel() {
    return panels[GG.Setting.GameChannel];
  }

  override onViewInit() {
    super.onViewInit();
    if (this.panel) RV.UI.load(this.panel).prefetch();
  }

  override onViewAdd() {
    super.onViewAdd();
    const view = this.view!;
    this.hear(Login.Evt.UPDATE_SHOW_VIEW, this.onStep);
    view.btn_gameLvTip.on("click", () => RV.UI.open(UICtrlEnum.GameLvTipCtrl, null, [true]));
    this.fitArt();
    view.on("resize", this.fitArt, this);
    const { img_headImg0, img_headImg1, img_headImg2, img_headImg3, img_headImg4, img_headImg5 } = view;
    this.pictures = new RollingPictures([
      img_headImg0,
      img_headImg1,
      img_headImg2,
      img_headImg3,
      img_headImg4,
      img_headImg5,
    ]);
    // Registered under `this`, the same key by which `onViewRemove` clears it.
    clock.everyFrame(this, this.roll);
  }

  private fitArt() {
    const view = this.view!;
    // The art is scaled to the full stage width, and the panel's height is divided by the scale to
    // undo its effect. On a stage of 1920 by 1080 the scale is 1.5 and the height 720, which is
    // drawn as 1080.
    const scale = stage.width / ART_WIDTH;
    view.panel_bgRoll.scale.set(scale);
    view.panel_bgRoll.height = stage.height / scale;
    view.img_bgMask.size(view.width, view.height);
  }

  private roll() {
    // Whoever enters waits for other pictures.
    if (!RV.UI.get(UICtrlEnum.LoadingCtrl)?.isOpen) this.pictures!.pass(clock.delta);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    if (this.panel) this.show(this.panel);
  }

  private show<Id extends string>(id: Id, params?: Params<Id>) {
    RV.UI.open(id, this.view!.box_uiContainer, params);
  }

  /**
   * A step of `AgeCheck` ends in one of two branches: a minor gets the tip with his limits, and
   * whoever isn't one goes on as if the step were `EnterGame`. The order of the conditions
   * matters, since the third would take minors too.
   */
  private onStep(step: Login.StepEm) {
    const { RealName, AgeCheck, EnterGame } = Login.StepEm;
    if (step === RealName) {
      RV.UI.close(UICtrlEnum.LoginAccountCtrl);
      this.show(UICtrlEnum.RealNameCertifyCtrl);
    } else if (step === AgeCheck && NetMgr.inst.player.realName.isMinors()) {
      RV.UI.close(UICtrlEnum.RealNameCertifyCtrl);
      RV.UI.close(UICtrlEnum.LoginAccountCtrl);
      this.show(UICtrlEnum.CertifyTipCtrl, ["login", 0]);
    } else if (step === AgeCheck || step === EnterGame) {
      // The player can arrive here from different panels, so the whole set is closed without
      // asking which one was open.
      this.show(UICtrlEnum.LoginEnterCtrl);
      const { LoginAccountCtrl, RealNameCertifyCtrl, CertifyTipCtrl, LoginGoogleCtrl } = UICtrlEnum;
      for (const id of [LoginAccountCtrl, RealNameCertifyCtrl, CertifyTipCtrl, LoginGoogleCtrl]) RV.UI.close(id);
    } else {
      // The steps not named above end here, such as `Done`, which the enter screen sends once the
      // main screen is ready. This screen closes itself along with the rest.
      const { LoginEnterCtrl, LoginMainCtrl, RealNameCertifyCtrl } = UICtrlEnum;
      for (const id of [LoginEnterCtrl, LoginMainCtrl, RealNameCertifyCtrl]) RV.UI.close(id);
    }
  }

  override onViewRemove() {
    // Otherwise `roll` would go on each frame and change pictures of a screen that is gone.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
