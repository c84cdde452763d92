import { Node } from "../../../engine/Node.ts";
import { tween } from "../../../engine/Tween.ts";

const [WIDTH, HEIGHT, EDGE] = [92, 10, 2];

/** How far the work at an altar has come. */
export class ProgressBar extends Node {
  private readonly fill = this.addChild(new Node());

  constructor() {
    super();
    this.size(WIDTH, HEIGHT);
    this.anchorX = 0.5;
    this.draw.rect(0, 0, WIDTH, HEIGHT, "#10303a");
    this.fill.pos(EDGE, EDGE).draw.rect(0, 0, WIDTH - 2 * EDGE, HEIGHT - 2 * EDGE, "#e9b44c");
    this.fill.scaleX = 0;
  }

  /** Fills up to a share within `ms`. */
  moveTo(share: number, ms: number) {
    tween(this.fill, { scaleX: share }, ms, { replace: true });
  }
}
