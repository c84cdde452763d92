import { Label } from "../../../engine/controls/Label.ts";
import type { TextInput } from "../../../engine/controls/TextInput.ts";
import { Node } from "../../../engine/Node.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { current } from "../../../world/current.ts";
import type { XY } from "../../../world/level/Ground.ts";

const _pointRadius = 6;
const FIRST = "#ff0000";
const OTHERS = "#00ff00";

const textOf = (points: readonly XY[]) => points.map(({ x, y }) => `${x},${y}`).join(":");

/** Marks the map where it is clicked with the right button. While an effect is edited, these are the points of its way. */
export class EditClickMapPoints {
  private isInEdit = false;
  private _clickPoints: XY[] = [];
  /** The way, and above it the marks. Both go with their world. */
  private way = new Node();
  private marks = new Node();

  constructor(
    panel: Node,
    private readonly field: TextInput,
  ) {
    panel.on("rightClick", this.onMapRightClickHandler, this);
  }

  /** To be called for each new world, which takes them along when it goes. */
  enter(root: Node) {
    this.way = root.addChild(new Node());
    this.way.mouseEnabled = false;
    this.marks = this.way.addChild(new Node());
    this._clickPoints = [];
  }

  beginEdit() {
    this.isInEdit = true;
    this.resetPointsByTextInput();
  }

  clear() {
    this.isInEdit = false;
    this._clickPoints = [];
    this.way.draw.clear();
  }

  clearPosInfo() {
    this.marks.destroyChildren();
    this.marks.draw.clear();
  }

  clearPointsData() {
    this._clickPoints = [];
    this.way.draw.clear();
    this.field.text = "";
  }

  /** Reads the way that stands in the field, and writes it back as the others are written. */
  resetPointsByTextInput() {
    const numbers = this.field.text.split(/[:,]/).map(Number);
    const isEmpty = this.field.text.trim() === "";
    this._clickPoints = [];
    for (let i = 0; !isEmpty && i + 1 < numbers.length; i += 2) {
      this._clickPoints.push({ x: numbers[i], y: numbers[i + 1] });
    }
    this.drawPointLines();
  }

  private onMapRightClickHandler({ stageX, stageY }: Touch) {
    const { world } = current;
    if (!world) return;
    const at = world.root.fromStage(stageX, stageY);
    const point = { x: Math.round(at.x), y: Math.round(at.y) };
    if (this.isInEdit) {
      this._clickPoints.push(point);
      this.drawPointLines();
    }
    this.drawPosPoint(point);
  }

  private drawPointLines() {
    const { draw } = this.way;
    draw.clear();
    this._clickPoints.forEach(({ x, y }, i, points) => {
      draw.circle(x, y, _pointRadius, i === 0 ? FIRST : OTHERS);
      if (i > 0) draw.line(points[i - 1].x, points[i - 1].y, x, y, OTHERS, 3);
    });
    this.field.text = textOf(this._clickPoints);
  }

  private drawPosPoint(point: XY) {
    const { x, y } = point;
    this.marks.draw.circle(x, y, _pointRadius, FIRST);
    const label = this.marks.addChild(new Label(textOf([point])));
    Object.assign(label, { fontSize: 16, color: FIRST });
    label.pos(x - label.width / 2, y - 1.2 * label.height);
  }
}
