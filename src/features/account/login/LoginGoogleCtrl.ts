/*
 * Starts the phone app's sign-in and turns its answer into a login on a game server. A press only
 * asks the app to begin; the account and its tokens come back later through `SDKMgr.onSignIn`,
 * which the constructor points at `doLogin`. From there `enterServer` picks the address, calls
 * back to connect, and sends the step that moves the title screen on.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { host } from "../../../engine/Host.ts";
import { OSEnum } from "../../../net/loginServer.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { GoogleSignIn } from "../../../net/SDKMgr.ts";
import { SDKJumpUrlEm, SDKMgr } from "../../../net/SDKMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LoginGoogleUI } from "../../../ui/resui/Interface/login.ts";
import { enterServer, isLoggingIn } from "./enterServer.ts";

export class LoginGoogleView extends LoginGoogleUI {}

/** Login through the phone app's sign-in, always on the first server. */
@BaseUiCtrl.bindView(LoginGoogleView, UI.UICtrlEnum.LoginGoogleCtrl)
export class LoginGoogleCtrl extends BaseUiCtrl<LoginGoogleView> {
  constructor() {
    super();
    this.addUrl("resui/Interface/login/LoginGoogle.json");
    this.addUrl("res/atlas/res/login.atlas");
    // `doLogin` is an arrow function in a field, so it keeps its `this` when `SDKMgr` calls it
    // bare. Fields are set right after `super()`, so it exists by now.
    SDKMgr.onSignIn = this.doLogin;
  }

  override onViewAdd() {
    super.onViewAdd();
    const view = this.view!;
    // While `enterServer` is at work the `||` stops here, and a second press starts no new
    // sign-in.
    view.btn_login.on("click", () => isLoggingIn() || SDKMgr.loginGoogleSDK());
    for (const button of [view.btn_portocol, view.btn_portocol1])
      button.on("click", () => SDKMgr.sendInfoOpenBrowser(SDKJumpUrlEm.TermsOfService));
    for (const button of [view.btn_privacy, view.btn_privacy1])
      button.on("click", () => SDKMgr.sendInfoOpenBrowser(SDKJumpUrlEm.PrivacyAgreement));
    view.btn_notice.on("click", () => RV.UI.open(UI.UICtrlEnum.LoginNoticeCtrl));
    view.checkBox.on("click", () =>
      LocalStorageMgr.inst.setJSON(LocalStorageKey.AcceptLoginGoogle, view.checkBox.selected),
    );
  }

  override onViewDisplay() {
    super.onViewDisplay();
    SDKMgr.dismissSplash();
    host.hideLoadPage();
    const view = this.view!;
    // `!!` makes a plain boolean of the stored value, so a falsy one leaves the box unticked.
    view.checkBox.selected = !!LocalStorageMgr.inst.getJSON(LocalStorageKey.AcceptLoginGoogle);
    // Only the button itself is offered.
    for (let i = 1; i < view.childCount; i++) view.childAt(i)!.visible = false;
  }

  /**
   * Without a server list the first argument is undefined; `enterServer` then tells the player so,
   * and the connect callback never runs.
   */
  private readonly doLogin = (account: string, signIn: GoogleSignIn) => {
    const [token, displayName, photoUrl, email] = signIn;
    enterServer(GG.ServerInfo?.[0], account, (address, port) =>
      NetMgr.inst.connectAndLoginGoogle(address, port, account, token, displayName, photoUrl, email, OSEnum.Android),
    );
  };
}
