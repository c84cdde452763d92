/*
 * Measures how fast the game draws by letting a label count its own renders. Twice a second a
 * timer turns the count into a rate, writes it into that label and starts counting anew. Label and
 * timer live from construction on, and destroy() has to release both.
 */
import { clock } from "../../engine/Clock.ts";
import { Label } from "../../engine/controls/Label.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { now } from "../../model/util/TimeUtil.ts";

const EVERY_MS = 500;

const countNodes = (node: Node): number =>
  node.children.reduce((sum, child) => sum + (child instanceof Node ? countNodes(child) : 0), 1);

/** Pictures a second and nodes on the stage, in its corner. */
export class Statistics {
  private readonly label = new Label();
  private pictures = 0;
  private since = now();

  constructor() {
    Object.assign(this.label, {
      fontSize: 16,
      color: "#7dff9b",
      bgColor: "#000000a0",
      padding: "4,8,4,8",
      zIndex: 1e6,
    });
    this.label.onRender = () => void this.pictures++;
    stage.addChild(this.label);
    clock.repeat(EVERY_MS, this, this.show);
  }

  private show() {
    // Divides by the time that really passed, since the timer may fire late: 27 pictures in 540 ms
    // give 50, not 54.
    const seconds = (now() - this.since) / 1000;
    this.label.text = `${Math.round(this.pictures / seconds)} FPS  ${countNodes(stage)} nodes`;
    this.pictures = 0;
    this.since = now();
  }

  get visible(): boolean {
    return this.label.visible;
  }
  set visible(visible: boolean) {
    this.label.visible = visible;
  }

  destroy() {
    clock.clearAll(this);
    this.label.destroy();
  }
}
