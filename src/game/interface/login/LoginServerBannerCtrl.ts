/*
 * Shows a server's name in a cell of the login panel's list.
 */
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ServerBannerUI } from "../../../ui/resui/Interface/login.ts";
import type { ServerRow } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";

export class LoginServerBannerView extends ServerBannerUI {
  /**
   * `declare` only narrows the type and creates no field, so the constructor alone sets the
   * controller.
   */
  declare control: LoginServerBannerCtrl;

  constructor() {
    super();
    this.control = new LoginServerBannerCtrl(this);
  }
}

/** A server in the list of the login panel. */
export class LoginServerBannerCtrl extends BaseUiCtrl {
  constructor(private readonly cell: LoginServerBannerView) {
    super();
    this.uienum = UI.MainEm.NONE;
  }

  setData(server?: ServerRow) {
    // Without a server the label keeps its text.
    if (server) this.cell.lab_serName.text = server.name;
  }
}
