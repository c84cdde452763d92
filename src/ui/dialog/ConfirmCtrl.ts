/*
 * Asks a question with two buttons, and can list items with it. The request comes over the bus and
 * is kept in fields, then the screen is opened and fills itself from them when its view is ready.
 * A click takes the matching handler out of its field, runs it and closes the screen, unless that
 * handler has asked anew. A counter of the questions tells the two cases apart. Handlers that were
 * not used are given back when the screen is cleaned.
 */
import { E } from "../../common/E.ts";
import type { EventHandler } from "../../common/EventHandler.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { fillStage } from "../../engine/Stage.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import { IconBigView } from "../icon/IconBigView.ts";
import { ConfirmUI } from "../resui/Common.ts";
import { styleDescription } from "./styleDescription.ts";

/** Something that a question is about: what it costs or brings. */
export interface ConfirmItem {
  type: number;
  cid: number;
  count: number;
}

/** Also before the covers between worlds: what is behind one may wait for the answer. */
const TOP_Z = 10_000;
const CELL_WIDTH = 110;
const LIST_MAX = 500;

export class ConfirmView extends ConfirmUI {}

/** Asks the player something. Exactly one of the handlers runs, and none when the screen is closed from outside. */
@BaseUiCtrl.bindView(ConfirmView, UI.UICtrlEnum.ConfirmCtrl)
export class ConfirmCtrl extends BaseUiCtrl<ConfirmView> {
  private _desc?: string;
  private _title?: string;
  private _okTitle?: string;
  private _onOKHandler?: EventHandler;
  private _onCancelHandler?: EventHandler;
  private _datas: readonly ConfirmItem[] = [];
  private _isShowHasItemCount = false;
  /** Tells a question that a handler has just asked from the one it answered. */
  private asked = 0;
  /** Texts of the scene, for questions without their own. */
  private plain = { title: "", ok: "", desc: "" };

  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Common/Confirm.json");
    // Heard from construction on, so an instance has to exist before the first question is asked.
    E.on(Evt.UI_CONFIRM, this, this.onConfirm);
  }

  onConfirm(
    desc?: string,
    okHandler?: EventHandler,
    title?: string,
    okTitle?: string,
    cancelHandler?: EventHandler,
    datas?: readonly ConfirmItem[],
    isShowHasItemCount = false,
  ) {
    // Raised for each question, also one asked from within a handler. That is how answer learns
    // that the screen is needed again.
    this.asked++;
    this._desc = desc;
    this._title = title;
    this._okTitle = okTitle;
    this._onOKHandler = okHandler;
    this._onCancelHandler = cancelHandler;
    this._datas = datas ?? [];
    this._isShowHasItemCount = isShowHasItemCount;
    for (const handler of [okHandler, cancelHandler]) if (handler) handler.once = true;
    RV.UI.open(ConfirmCtrl);
  }

  override create() {
    super.create();
    const view = this.view!;
    fillStage(view);
    view.btn_close.on("click", this.onClose, this);
    view.btn_ok.on("click", this.onAgree, this);
    styleDescription(view.rich_desc, view.desc_layout.width);
    // Read before onViewReady writes to the labels for the first time. Later the scene's own texts
    // would be lost, and a question without a title would show the one before it.
    this.plain = { title: view.label_title.text, ok: view.label_ok.text, desc: view.rich_desc.innerHTML };
  }

  override onViewReady() {
    super.onViewReady();
    const view = this.view!;
    view.zIndex = TOP_Z;
    // An empty string falls back to the scene's text as well, not just a missing one.
    view.label_title.text = this._title || this.plain.title;
    view.rich_desc.innerHTML = this._desc || this.plain.desc;
    view.label_ok.text = this._okTitle || this.plain.ok;
    this.showItems();
    this.placeText();
  }

  /** In the middle of what the items leave free. What is longer scrolls. */
  private placeText() {
    const { rich_desc, desc_layout, list_item } = this.view!;
    // With the list at y 300 and the text area at 100, 200 are free. A text 120 high then starts
    // at 40; one 260 high is cut to 200 and starts at 0.
    const room = list_item.visible ? list_item.y - desc_layout.y : desc_layout.height;
    rich_desc.height = Math.min(room, rich_desc.contentHeight);
    rich_desc.y = (room - rich_desc.height) / 2;
  }

  private showItems() {
    const list = this.view!.list_item;
    const { length } = this._datas;
    // Three cells with gaps of 10 make 350. Without items the count of gaps would be -1, hence the
    // lower bound.
    const width = length * CELL_WIDTH + Math.max(0, length - 1) * list.spaceX;
    list.visible = length > 0;
    list.itemRender = IconBigView;
    list.renderHandler = (cell: IconBigView, index) => this.renderItem(cell, this._datas[index]);
    // Five cells with gaps of 10 would need 590, so the list stays at 500 and scrolls sideways.
    list.scroll = width >= LIST_MAX ? "x" : "none";
    list.width = Math.min(width, LIST_MAX);
    list.array = this._datas;
  }

  private renderItem(cell: IconBigView, item?: ConfirmItem) {
    // A cell without an item is left as it is.
    if (!item) return;
    const { type, cid, count } = item;
    cell.control.setData(type, cid, count);
    if (type === UI.Icon.Em.WingGem) cell.control.setLv("1");
    if (this._isShowHasItemCount) {
      const owned = clientPlayer()!.item.getItemNum(cid);
      const { COLOR_GREEN, COLOR_RED } = GG.Setting;
      // Owning 3 of 5 shows 3/5 in red; from 5 on it turns green.
      cell.control.setCount(`${owned}/${count}`, owned >= count ? COLOR_GREEN : COLOR_RED);
    } else if (count <= 1) cell.control.setCount("");
  }

  private onAgree() {
    this.answer("_onOKHandler");
  }

  private onClose() {
    this.answer("_onCancelHandler");
  }

  /** Closes, unless the handler has asked the next question. */
  private answer(which: "_onOKHandler" | "_onCancelHandler") {
    // Taken out of its field before it runs. A second click then finds nothing, clean does not
    // give back a handler in use, and a handler set by the next question is not wiped.
    const handler = this[which];
    const { asked } = this;
    this[which] = undefined;
    try {
      handler?.run();
    } finally {
      // If question 1 asks another, the counter stands at 2 and the screen stays. It sits in
      // finally so that a handler that throws still closes the screen.
      if (asked === this.asked) RV.UI.close(ConfirmCtrl);
    }
  }

  override clean() {
    // An answered handler has already left its field, so this reaches those that were not run.
    this._onOKHandler?.recover();
    this._onCancelHandler?.recover();
    this._onOKHandler = this._onCancelHandler = undefined;
    super.clean();
  }
}
