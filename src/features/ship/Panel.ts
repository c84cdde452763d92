import type { Node } from "../../engine/Node.ts";
import { tween } from "../../engine/Tween.ts";

const SLIDE_MS = 250;

/** A panel that slides in from the left, and the handle on it. */
export class Panel {
  private isMoving = false;

  /** @param hidden how far to the left it is when it's shut */
  constructor(
    private readonly panel: Node,
    private readonly handle: Node,
    private readonly hidden: number,
    private readonly shown: number,
    public isOpen: boolean,
    private readonly changed: (isOpen: boolean) => void = () => {},
  ) {
    handle.on("click", this.slide, this);
  }

  slide() {
    if (this.isMoving) return;
    this.isMoving = true;
    const isOpen = !this.isOpen;
    if (isOpen) this.changed(true);
    tween(this.handle, { right: isOpen ? -88 : -115 }, SLIDE_MS, { replace: true });
    tween(this.panel, { left: isOpen ? this.shown : this.hidden }, SLIDE_MS, {
      replace: true,
      done: () => {
        this.isMoving = false;
        this.isOpen = isOpen;
        if (!isOpen) this.changed(false);
      },
    });
  }

  open() {
    if (!this.isOpen) this.slide();
  }

  close() {
    if (this.isOpen) this.slide();
  }
}
