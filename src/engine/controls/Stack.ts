import { Node } from "../Node.ts";
import { Box } from "./Box.ts";

const SHARES: Record<string, number> = { center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/** Keeps its visible children in one line, in their order, whatever they do. */
export abstract class Stack extends Box {
  private gap = 0;
  private side = "";

  constructor() {
    super();
    this.on("childAdded", this.watch, this);
    this.on("childRemoved", this.unwatch, this);
  }

  /** Pixels between children. */
  get space(): number {
    return this.gap;
  }
  set space(gap: number) {
    this.gap = gap;
    this.refresh();
  }
  /** Where children stand across the line. Unset, they stay where they are. */
  get align(): string {
    return this.side;
  }
  set align(side: string) {
    this.side = side;
    this.refresh();
  }

  /** Arranges the children. */
  abstract refresh(): void;

  protected get share(): number {
    return SHARES[this.side] ?? 0;
  }

  private watch(child: unknown) {
    if (!(child instanceof Node)) return;
    child.on("resize", this.refresh, this);
    child.on("visibleChanged", this.refresh, this);
    this.refresh();
  }

  private unwatch(child: unknown) {
    if (!(child instanceof Node)) return;
    child.off("resize", this.refresh, this);
    child.off("visibleChanged", this.refresh, this);
    if (!this.destroyed) this.refresh();
  }
}
