/*
 * Takes an account name and a server from the player and hands both on to connect. The name is
 * filled in beforehand from what is known, and the server chosen last time is restored from local
 * storage. Only the index of the server is kept, so the list is looked up anew whenever a server
 * is needed.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { host } from "../../../engine/Host.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { SDKMgr } from "../../../net/SDKMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LoginAccountUI } from "../../../ui/resui/Interface/login.ts";
import { enterServer } from "./enterServer.ts";
import { LoginServerBannerView } from "./LoginServerBannerCtrl.ts";

const { UICtrlEnum } = UI;

export class LoginAccountView extends LoginAccountUI {}

/** Login with an account name, on a server of the list. The local server asks for no password. */
@BaseUiCtrl.bindView(LoginAccountView, UICtrlEnum.LoginAccountCtrl)
export class LoginAccountCtrl extends BaseUiCtrl<LoginAccountView> {
  static _isOpenRealName = false;
  private _serverIdx = 0;

  /**
   * Empty as long as no server list is there, so lookups by index give undefined and callers have
   * to allow for that.
   */
  private get servers() {
    return GG.ServerInfo ?? [];
  }

  constructor() {
    super();
    this.addUrl("resui/Interface/login/LoginAccount.json");
    this.addUrl("resui/Interface/login/ServerBanner.json");
  }

  override onViewAdd() {
    super.onViewAdd();
    const view = this.view!;
    view.btn_help.on("click", () => RV.UI.open(UICtrlEnum.LoginHelpCtrl));
    view.btn_login.on("click", this.onLogin, this);
    for (const input of [view.input_account, view.input_password]) input.on("enter", this.onLogin, this);
    view.lab_jumpQQ.on("click", () => SDKMgr.onJumpToQQ());
    view.but_realName.on("click", this.onRealName, this);
    view.but_realName.visible = false;
    // A name in the query goes before the one remembered from the last login. Only null or
    // undefined falls through, so an empty string in the query would still win.
    view.input_account.text =
      host.query("user") ?? LocalStorageMgr.inst.getItem(LocalStorageKey.LastLoginAccount) ?? "";
    this.showServers();
    host.hideLoadPage();
    // Without any known account name the age rating is opened on top.
    if (!view.input_account.text) RV.UI.open(UICtrlEnum.GameLvTipCtrl, null, [true]);
  }

  private showServers() {
    const { box_select, btn_select, list_select } = this.view!;
    box_select.visible = false;
    btn_select.on("click", () => {
      box_select.visible = !box_select.visible;
      // Filled at each press, so a server list that came after the view was opened is still shown.
      list_select.array = this.servers;
    });
    list_select.itemRender = LoginServerBannerView;
    list_select.selectEnable = true;
    list_select.renderHandler = (cell: LoginServerBannerView, index) => cell.control.setData(this.servers[index]);
    list_select.selectHandler = (index) => {
      // An index without a server is neither chosen nor stored.
      if (!this.servers[index]) return;
      this.choose(index);
      LocalStorageMgr.inst.setJSON(LocalStorageKey.ServerIndex, index);
    };
    // With nothing stored the first server is taken. It goes through choose and not through the
    // handler above, so nothing is written back.
    this.choose(LocalStorageMgr.inst.getJSON<number>(LocalStorageKey.ServerIndex) || 0);
  }

  private choose(index: number) {
    this._serverIdx = index;
    const server = this.servers[index];
    // The index is kept even if no server is there yet; then the label stays as it is, and the
    // login looks the index up again.
    if (server) this.view!.lab_select.text = server.name;
  }

  override onViewDisplay() {
    super.onViewDisplay();
    SDKMgr.dismissSplash();
  }

  private onLogin() {
    const account = this.view!.input_account.text;
    if (!account) {
      E.event(Evt.TIP_NOTICE, this, ["请输入登陆账号"]);
      return;
    }
    // The address and the port come from enterServer through the callback, while the account is
    // the one read at the press, even if the field changes meanwhile.
    enterServer(this.servers[this._serverIdx], account, (address, port) =>
      NetMgr.inst.connectAndLogin(address, port, account),
    );
  }

  private onRealName() {
    LoginAccountCtrl._isOpenRealName = !LoginAccountCtrl._isOpenRealName;
    this.view!.lab_realName.text = `实名测试:${LoginAccountCtrl._isOpenRealName ? "yes" : "no"}`;
  }
}
