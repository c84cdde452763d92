/*
 * Lets the player type a number and hands it to a handler. Each request passes its place, starting
 * number and handler as parameters of the opening, and onViewReady takes them over. The digits are
 * edited as text in the label, which is the one place where the typed number lives. Confirming
 * runs the handler and closes the pad, unless the handler has asked for another number meanwhile.
 */
import { E } from "../../common/E.ts";
import type { EventHandler } from "../../common/EventHandler.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import { NumberInputUI } from "../resui/Common.ts";

const MOST_DIGITS = 9;

export class NumberInputView extends NumberInputUI {}

/** A number pad beside what is to be counted. */
@BaseUiCtrl.bindView(NumberInputView, UI.UICtrlEnum.NumberInputCtrl)
export class NumberInputCtrl extends BaseUiCtrl<NumberInputView, "NumberInputCtrl"> {
  private _onOKHandler?: EventHandler;
  private _defaultNum = 1;
  /** Tells a number that a handler has just asked for from the one it was given. */
  private asked = 0;

  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.showEffect = false;
    this.addUrl("resui/Common/NumberInput.json");
    E.on(Evt.UI_NUMBERINPUT, this, this.show);
  }

  /** `okHandler` is given the number. The pad opens at a point of `sp`. */
  show(sp: Node, defaultNum = 1, okHandler?: EventHandler, offX = 0, offY = 0) {
    this.asked++;
    if (okHandler) okHandler.once = true;
    RV.UI.open(NumberInputCtrl, null, [sp.toStage(offX, offY), defaultNum, okHandler]);
  }

  override create() {
    super.create();
    const view = this.view!;
    for (let digit = 0; digit <= 9; digit++) view.node<Node>(`btn${digit}`)!.on("click", () => this.type(digit));
    view.btnDelete.on("click", () => {
      // Deleting from an empty label leaves it empty.
      view.label_num.text = view.label_num.text.slice(0, -1);
    });
    view.btnOk.on("click", this.onOK, this);
  }

  override onViewReady() {
    super.onViewReady();
    const view = this.view!;
    const [place, defaultNum, okHandler] = this.params!;
    this._defaultNum = defaultNum;
    this._onOKHandler = okHandler;
    // The number is there to be continued, not replaced: after 1, pressing 2 gives 12.
    view.label_num.text = String(defaultNum);
    // With no anchor and a zero pivot, the position means the upper left corner, as the limits
    // below assume. A pad 300 wide asked for at 700 on a stage of 750 is moved to 450.
    view.anchorX = view.anchorY = undefined;
    view.pivot.set(0);
    // Beside what it belongs to, but never beyond the edge.
    view.pos(Math.min(place.x, stage.width - view.width), Math.min(place.y, stage.height - view.height));
  }

  private type(digit: number) {
    const label = this.view!.label_num;
    // Further digits are ignored once the label holds nine.
    if (label.text.length < MOST_DIGITS) label.text += digit;
  }

  private onOK() {
    const { text } = this.view!.label_num;
    const handler = this._onOKHandler;
    const { asked } = this;
    // Cleared before the handler runs, because that may open the pad again and bring a new
    // handler, which must not be lost.
    this._onOKHandler = undefined;
    try {
      // An emptied label answers with the starting number. Leading zeros vanish, so 007 gives 7.
      handler?.runWith(this, [text ? Number.parseInt(text, 10) : this._defaultNum]);
    } finally {
      // Closes even if the handler throws, but not if it has asked for the next number, since the
      // counter has then moved on.
      if (asked === this.asked) RV.UI.close(NumberInputCtrl);
    }
  }

  override clean() {
    // Reached with a handler when the pad closes without an answer.
    this._onOKHandler?.recover();
    this._onOKHandler = undefined;
    super.clean();
  }
}
