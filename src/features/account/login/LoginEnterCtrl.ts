import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Login } from "../../../common/names/Login.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { stage } from "../../../engine/Stage.ts";
import { givenName } from "../../../model/player/givenName.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { SDKMgr } from "../../../net/SDKMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LoginEnterUI } from "../../../ui/resui/Interface/login.ts";
import { firstHero } from "../firstHero.ts";
import type { LoadingCtrl } from "./LoadingCtrl.ts";
import { newestNotice } from "./notices.ts";

const { UICtrlEnum } = UI;

export class LoginEnterView extends LoginEnterUI {}

/** The last step before the game: makes a new player's role and goes in. */
@BaseUiCtrl.bindView(LoginEnterView, UICtrlEnum.LoginEnterCtrl)
export class LoginEnterCtrl extends BaseUiCtrl<LoginEnterView> {
  private isEntering = false;
  /** Names that the server has refused. */
  private refused = 0;

  constructor() {
    super();
    this.addUrl("resui/Interface/login/LoginEnter.json");
  }

  override onViewInit() {
    super.onViewInit();
    RV.UI.load(UICtrlEnum.LoadingCtrl).prefetch();
    RV.Init.fetchFirstWorld();
  }

  override onViewAdd() {
    super.onViewAdd();
    const { btn_notice, btn_enterGame } = this.view!;
    btn_notice.on("click", () => RV.UI.open(UICtrlEnum.LoginNoticeCtrl));
    btn_enterGame.on("click", this.onEnter, this);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.isEntering = false;
    this.checkNotices().catch((error) => console.warn("No notices:", error));
  }

  /** Shows the opening cartoon, which leads into the game. */
  async playBeginAnimation() {
    this.setVisible(false);
    // Its module brings the views of the whole game along.
    const { BeginAnimationView } = await import("./BeginAnimationView.ts");
    const cartoon = new BeginAnimationView();
    cartoon.onEnd = () => {
      this.onEnter();
      cartoon.destroy();
    };
    stage.addChild(cartoon);
  }

  async playBeginVideo() {
    const { offerOpeningVideo } = await import("./openingVideo.ts");
    offerOpeningVideo(this.view!, this.view!.btn_enterGame);
  }

  private async checkNotices() {
    const { isInForce } = await newestNotice();
    if (isInForce && this.view) RV.UI.open(UICtrlEnum.LoginNoticeCtrl);
  }

  private async onEnter() {
    if (this.isEntering) return;
    this.isEntering = true;
    const isNew = !NetMgr.inst.player.isCreated();
    if (isNew && !(await this.createPlayer())) {
      this.isEntering = false;
      return;
    }
    const loading = RV.UI.open(UICtrlEnum.LoadingCtrl, stage) as LoadingCtrl;
    loading.setCustomLoadingState(true);
    const leave = () => {
      RV.UI.close(LoginEnterCtrl);
      E.event(Login.Evt.UPDATE_SHOW_VIEW, this, [Login.StepEm.Done]);
    };
    // Before `start` listens for the same event: the root screen must stand when the last services come.
    E.once(Evt.DATA_JSON_READY, LoginEnterCtrl, () => {
      if (RV.DB.missing.length > 0) return;
      const main = RV.UI.open(UICtrlEnum.MainCtrl, stage, isNew ? [true] : null);
      loading.clearCustomLoadingState();
      // Until then the player would look at an empty stage.
      clock.everyFrame(leave, () => {
        if (!main.uiReady) return;
        clock.clearAll(leave);
        leave();
      });
    });
    RV.Init.start();
  }

  /** The player names himself later. False keeps him here; the next press tries another name. */
  private async createPlayer(): Promise<boolean> {
    const { player, rpc } = NetMgr.inst;
    const name = givenName(player.pid, this.refused);
    try {
      await rpc.player.createPlayer(name, firstHero.vocation, firstHero.sex);
    } catch (error) {
      if (error === "name_in_use") this.refused += 1;
      console.warn("createPlayer failed:", error);
      if (!player.isCreated()) {
        E.event(Evt.TIP_NOTICE, this, ["创建角色失败，请再试一次"]);
        return false;
      }
    }
    SDKMgr.onHeroLvUpSendAdjustEvent(1, 1);
    return true;
  }
}
