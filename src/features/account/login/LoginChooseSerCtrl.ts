/*
 * Lists servers with a coloured state and reports the one the player selects. The entries come
 * from a fixed list in this module. Each state number is turned into a name, colour and picture by
 * one lookup, used both for drawing the rows and for the event sent on selection.
 */
import { E } from "../../../common/E.ts";
import { Login } from "../../../common/names/Login.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Node } from "../../../engine/Node.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LoginChooseSerUI } from "../../../ui/resui/Interface/login.ts";

const { StateEm } = Login;

interface Server {
  serName: string;
  serState: number;
}

/**
 * Every state shown needs an entry here; the colour is for the label and the skin for the picture
 * beside it.
 */
const states: Record<number, { name: string; color: string; skin: string }> = {
  [StateEm.Hot]: { name: "火爆", color: "#e94665", skin: "res/login/ser_hot.png" },
  [StateEm.Normal]: { name: "流畅", color: "#46e978", skin: "res/login/ser_smooth.png" },
  [StateEm.Repair]: { name: "维护", color: "#ffffff", skin: "res/login/grey_ser.png" },
};

/**
 * An unknown state gives blank texts and a warning instead of undefined, so callers can take the
 * result apart without a check.
 */
function stateOf(state: number) {
  if (!states[state]) console.warn("A server has the unknown state", state);
  return states[state] ?? { name: "", color: "", skin: "" };
}

/** Until the login server names them, these show what the dialog can do. */
const samples: Server[] = [
  { serName: "星海服111", serState: StateEm.Hot },
  { serName: "星海服222", serState: StateEm.Normal },
  { serName: "星海服333", serState: StateEm.Repair },
];

export class LoginChooseSerView extends LoginChooseSerUI {}

/** Servers with their state. */
@BaseUiCtrl.bindView(LoginChooseSerView, UI.UICtrlEnum.LoginChooseSerCtrl)
export class LoginChooseSerCtrl extends BaseUiCtrl<LoginChooseSerView> {
  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/login/LoginChooseSer.json");
  }

  override onViewAdd() {
    super.onViewAdd();
    const { btn_close, btn_nearSer, btn_allSer, list_qv } = this.view!;
    btn_close.on("click", () => RV.UI.close(LoginChooseSerCtrl));
    btn_nearSer.on("click", () => this.showTab(true));
    btn_allSer.on("click", () => this.showTab(false));
    list_qv.selectEnable = true;
    list_qv.repeatY = samples.length;
    list_qv.renderHandler = (cell: Node, index) => this.showServer(cell, samples[index]);
    list_qv.selectHandler = (index) => this.onSelect(samples[index]);
    // Assigned after the handlers, so that the rows find their renderer when the list fills.
    list_qv.array = samples;
  }

  /**
   * The parts of a row are found by name, so the layout must keep these three names; a missing one
   * would throw here.
   */
  private showServer(cell: Node, { serName, serState }: Server) {
    const { name, color, skin } = stateOf(serState);
    cell.childByName<Label>("lab_serName")!.text = serName;
    const state = cell.childByName<Label>("lab_serState")!;
    state.text = name;
    state.color = color;
    cell.childByName<Image>("img_serState")!.skin = skin;
  }

  private onSelect(server?: Server) {
    // An index outside the list, such as -1, yields no server, and the dialog stays open.
    if (!server) return;
    // Listeners get the looked-up name, colour and skin first and the server's name second, not
    // the state number.
    E.event(Login.Evt.UPDATE_SERVER_INFO, this, [stateOf(server.serState), server.serName]);
    RV.UI.close(LoginChooseSerCtrl);
  }

  /**
   * Button and background of a tab change together, and the two tabs get opposite values, so
   * exactly one is marked after a press.
   */
  private showTab(isNear: boolean) {
    const { btn_nearSer, btn_allSer, img_tabBg1, img_tabBg2 } = this.view!;
    btn_nearSer.selected = img_tabBg1.visible = isNear;
    btn_allSer.selected = img_tabBg2.visible = !isNear;
  }
}
