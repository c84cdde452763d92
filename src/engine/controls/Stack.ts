import { clock } from "../Clock.ts";
import { Box } from "./Box.ts";

/** Keeps its children in one line, in their order. */
export abstract class Stack extends Box {
  private gap = 0;
  private side = "";

  constructor() {
    super();
    this.on("childAdded", this.arrangeLater, this);
    this.on("childRemoved", this.arrangeLater, this);
  }

  /** Pixels between children. */
  get space(): number {
    return this.gap;
  }
  set space(gap: number) {
    this.gap = gap;
    this.arrangeLater();
  }
  /** Where children stand across the line. */
  get align(): string {
    return this.side;
  }
  set align(side: string) {
    this.side = side;
    this.arrangeLater();
  }

  private arrangeLater() {
    if (!this.destroyed) clock.endOfFrame(this, this.refresh);
  }

  /** Arranges the children now. */
  abstract refresh(): void;

  protected share(): number {
    return { center: 0.5, middle: 0.5, right: 1, bottom: 1 }[this.side] ?? 0;
  }
}
