import { ease } from "../ease.ts";
import { Node } from "../Node.ts";
import { stage } from "../Stage.ts";
import { tween } from "../Tween.ts";
import { View } from "./View.ts";

const OPEN_MS = 300;
const CLOSE_MS = 200;

/** The layer of popups and the dark ground behind the topmost one. */
class Dialogs extends Node {
  private color = "#2b313d";
  private opacity = 0.3;
  private readonly backdrop = new Node();
  readonly open: Dialog[] = [];

  constructor() {
    super();
    this.name = "dialogs";
    this.zIndex = 1000;
    this.mouseThrough = true;
    this.backdrop.mouseEnabled = true;
    this.backdrop.on("click", () => this.open.at(-1)?.close());
  }

  /** Colour and opacity of the ground behind a popup. */
  setBackdrop(color: string, opacity: number) {
    this.color = color;
    this.opacity = opacity;
    this.refresh();
  }

  refresh() {
    const top = this.open.at(-1);
    if (!top) {
      this.backdrop.removeFromParent();
      this.removeFromParent();
      return;
    }
    if (this.parent !== stage) stage.addChild(this);
    this.size(stage.width, stage.height);
    this.backdrop.size(stage.width, stage.height);
    this.backdrop.alpha = this.opacity;
    this.backdrop.draw.clear().rect(0, 0, stage.width, stage.height, this.color);
    this.addChild(this.backdrop);
    this.addChild(top);
  }

  closeAll() {
    for (const dialog of [...this.open]) dialog.close();
  }
}

/** A popup: centred, above the screens, alone in reach of the pointer until it closes. */
export class Dialog extends View {
  /** Runs once, after the dialog has left the stage. */
  closeHandler?: () => void;
  private closing = false;

  /** Other popups stay open and the opening is animated, unless told otherwise. */
  popup(closeOther = false, showEffect = true) {
    if (closeOther) dialogs.closeAll();
    if (!dialogs.open.includes(this)) dialogs.open.push(this);
    this.closing = false;
    this.anchorX = this.anchorY = 0.5;
    this.pos(stage.width / 2, stage.height / 2);
    dialogs.refresh();
    if (!showEffect || this.destroyed || !this.displayed) return;
    this.scale.set(0.6);
    tween(this as Dialog, { scaleX: 1, scaleY: 1 }, OPEN_MS, { ease: ease.backOut, replace: true });
  }

  get isPopup(): boolean {
    return dialogs.open.includes(this);
  }

  close(showEffect = true) {
    if (this.closing || !this.isPopup) return;
    this.closing = true;
    this.mouseEnabled = false;
    if (!showEffect) return this.leaveStage();
    tween(this as Dialog, { scaleX: 0.6, scaleY: 0.6, alpha: 0 }, CLOSE_MS, {
      ease: ease.strongIn,
      replace: true,
      done: () => this.leaveStage(),
    });
  }

  private leaveStage() {
    const at = dialogs.open.indexOf(this);
    if (at < 0) return;
    dialogs.open.splice(at, 1);
    this.removeFromParent();
    if (!this.destroyed) {
      this.alpha = 1;
      this.scale.set(1);
      this.mouseEnabled = undefined;
    }
    dialogs.refresh();
    const { closeHandler } = this;
    this.closeHandler = undefined;
    closeHandler?.();
  }

  protected override onDestroy() {
    super.onDestroy();
    this.leaveStage();
  }
}

export const dialogs = new Dialogs();
