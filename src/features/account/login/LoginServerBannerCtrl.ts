/*
 * List cell that writes a server's name into its label; the view builds its own controller, and a
 * call without a server leaves the old text standing.
 */
import type { ServerRow } from "../../../common/GameGlobal.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ServerBannerUI } from "../../../ui/resui/Interface/login.ts";

export class LoginServerBannerView extends ServerBannerUI {
  override control = new LoginServerBannerCtrl(this);
}

/** A server in the list of the login panel. */
export class LoginServerBannerCtrl extends CellCtrl<ServerBannerUI> {
  setData(server?: ServerRow) {
    if (server) this.view!.lab_serName.text = server.name;
  }
}
