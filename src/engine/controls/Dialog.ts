import type { Container } from "pixi.js";
import { ease } from "../ease.ts";
import { Node } from "../Node.ts";
import { stage } from "../Stage.ts";
import { stopTweens, tween } from "../Tween.ts";
import { View } from "./View.ts";

const OPEN_MS = 300;
const CLOSE_MS = 200;
const SMALL = 0.6;
const LAYER_Z = 1000;

/** Lies above the screens and holds the popups, with the backdrop below the topmost one. */
class DialogLayer extends Node {
  private readonly backdrop = new Node();

  constructor() {
    super();
    this.name = "dialogs";
    this.zIndex = LAYER_Z;
    this.mouseThrough = true;
    this.backdrop.on("click", () => dialogs.open.at(-1)?.close());
  }

  show(top: Dialog, color: string, alpha: number) {
    this.size(stage.width, stage.height);
    this.backdrop.size(stage.width, stage.height);
    this.backdrop.alpha = alpha;
    this.backdrop.draw.clear().rect(0, 0, stage.width, stage.height, color);
    this.addChild(this.backdrop);
    this.addChild(top);
  }

  /** Everything that takes a dialog away passes here, so its handler runs after all that hear of the removal. */
  override removeChild<U extends Container[]>(...children: U): U[0] {
    super.removeChild(...children);
    for (const child of children) if (child instanceof Dialog) dialogs.forget(child);
    return children[0];
  }
}

/** The open popups. */
class Dialogs {
  /** The topmost one comes last. */
  readonly open: Dialog[] = [];
  private color = "#2b313d";
  private alpha = 0.3;
  private layer?: DialogLayer;

  /** Colour and opacity of what covers the screens behind a popup. */
  setBackdrop(color: string, alpha: number) {
    this.color = color;
    this.alpha = alpha;
    this.refresh();
  }

  closeAll(showEffect = true) {
    for (const dialog of [...this.open]) dialog.close(showEffect);
  }

  /** Puts a dialog on top. */
  show(dialog: Dialog) {
    const at = this.open.indexOf(dialog);
    if (at >= 0) this.open.splice(at, 1);
    this.open.push(dialog);
    this.refresh();
  }

  /** The dialog has left the layer. */
  forget(dialog: Dialog) {
    const at = this.open.indexOf(dialog);
    if (at < 0) return;
    this.open.splice(at, 1);
    this.refresh();
    dialog.closed();
  }

  private refresh() {
    const top = this.open.at(-1);
    if (!top) {
      this.layer?.destroy();
      this.layer = undefined;
      return;
    }
    if (!this.layer || this.layer.destroyed) this.layer = new DialogLayer();
    if (this.layer.parent !== stage) stage.addChild(this.layer);
    this.layer.show(top, this.color, this.alpha);
  }
}

export const dialogs = new Dialogs();

/** A popup: centred above the screens, and alone in reach of the pointer until it closes. */
export class Dialog extends View {
  /** Runs once, after the dialog has left the stage. */
  closeHandler?: () => void;
  private closing = false;

  /** Others stay open below it and it grows in, unless told otherwise. It may be moved as soon as it is displayed. */
  popup(closeOther = false, showEffect = true) {
    if (this.destroyed) return;
    if (closeOther) for (const other of [...dialogs.open]) if (other !== this) other.close();
    if (this.closing) this.stand();
    this.pos(stage.width / 2 - this.width / 2 + this.pivot.x, stage.height / 2 - this.height / 2 + this.pivot.y);
    dialogs.show(this);
    if (!showEffect || !this.displayed) return;
    const { x, y } = this;
    this.setScaleAroundMiddle(SMALL);
    const look = { ease: ease.backOut, replace: true, settles: true };
    tween(this as Dialog, { x, y, scaleX: 1, scaleY: 1 }, OPEN_MS, look);
  }

  get isPopup(): boolean {
    return dialogs.open.includes(this);
  }

  /** Whether the closing effect plays. */
  get isClosing(): boolean {
    return this.closing;
  }

  /** A second press on a button that has closed it would count again. */
  override isOpenAt(): boolean {
    return !this.closing;
  }

  /** Without the effect it is gone at once, also when the effect plays already. */
  close(showEffect = true) {
    if (!this.isPopup || (this.closing && showEffect)) return;
    this.closing = true;
    if (!showEffect || !this.displayed) {
      this.removeFromParent();
      return;
    }
    const { x, y } = this.placeAt(SMALL);
    tween(this as Dialog, { x, y, scaleX: SMALL, scaleY: SMALL, alpha: 0 }, CLOSE_MS, {
      ease: ease.quadIn,
      replace: true,
      settles: true,
      done: () => this.removeFromParent(),
    });
  }

  /** For the layer: the dialog is gone. */
  closed() {
    this.stand();
    const { closeHandler } = this;
    this.closeHandler = undefined;
    closeHandler?.();
  }

  /** As if no effect had ever played. */
  private stand() {
    this.closing = false;
    stopTweens(this);
    this.alpha = 1;
    this.scale.set(1);
  }

  private setScaleAroundMiddle(scale: number) {
    const { x, y } = this.placeAt(scale);
    this.pos(x, y);
    this.scale.set(scale);
  }

  /** Where the dialog stands when it is scaled around its middle. */
  private placeAt(scale: number): { x: number; y: number } {
    const change = this.scale.x - scale;
    return {
      x: this.x + (this.width / 2 - this.pivot.x) * change,
      y: this.y + (this.height / 2 - this.pivot.y) * change,
    };
  }
}
