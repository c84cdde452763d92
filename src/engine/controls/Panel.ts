import { clock } from "../Clock.ts";
import { ScrollBox } from "./ScrollBox.ts";

/** A window onto children that may reach beyond it. */
export class Panel extends ScrollBox {
  constructor() {
    super();
    this.clips = true;
    this.on("childRemoved", this.refreshLater, this);
  }

  /** To be called when children have moved or become smaller: content that was scrolled out of reach comes back. */
  refresh() {
    this.stayInside();
  }

  private refreshLater() {
    if (!this.destroyed) clock.endOfFrame(this, this.refresh);
  }

  protected override get contentWidth(): number {
    return super.measureWidth();
  }
  protected override get contentHeight(): number {
    return super.measureHeight();
  }
}
