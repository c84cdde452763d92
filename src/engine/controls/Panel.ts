import { clock } from "../Clock.ts";
import { ScrollBox } from "./ScrollBox.ts";

/** A window onto children that may reach beyond it. */
export class Panel extends ScrollBox {
  constructor() {
    super();
    this.clips = true;
    this.on("childAdded", this.measureLater, this);
    this.on("childRemoved", this.measureLater, this);
  }

  /** Measures the content again, after children have moved or changed their size. */
  refresh() {
    this.contentWidth = super.measureWidth();
    this.contentHeight = super.measureHeight();
    if (this.scrollX > 0 || this.scrollY > 0) this.scrollTo(this.scrollX, this.scrollY);
  }

  private measureLater() {
    if (!this.destroyed) clock.endOfFrame(this, this.refresh);
  }

  override get scrollMax(): number {
    this.contentWidth = super.measureWidth();
    this.contentHeight = super.measureHeight();
    return super.scrollMax;
  }
}
