/*
 * Walks a tree of nodes from the top down, keeps labels with text and buttons, and turns each into
 * a rectangle in stage coordinates. Those rectangles are tested against the edges of the stage and
 * against each other. A finding is told twice: as an outline drawn on a node that hangs on the
 * stage, and as a line in the returned list.
 */
import { Button } from "../src/engine/controls/Button.ts";
import { Label } from "../src/engine/controls/Label.ts";
import { ScrollBox } from "../src/engine/controls/ScrollBox.ts";
import { Node } from "../src/engine/Node.ts";
import { stage } from "../src/engine/Stage.ts";

interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Smaller overlaps don't show. */
const TOLERANCE = 3;

/**
 * A hidden or fully transparent node ends the walk there, so its children don't count either. The
 * flag concerns what lies inside: a clipping ScrollBox passes true to its children but comes out
 * with the flag of its own parents.
 */
function* shownIn(node: Node, clipped = false): Generator<[node: Node, clipped: boolean]> {
  if (!node.visible || node.alpha === 0) return;
  yield [node, clipped];
  const clips = clipped || (node instanceof ScrollBox && node.clips);
  for (let i = 0; i < node.childCount; i++) yield* shownIn(node.childAt(i)!, clips);
}

function areaOf(node: Node): Area {
  // A label counts by its text, not its box: 80 of text in a label 200 wide gives 80. Longer text
  // is cut to the box below.
  const { width, height } = node instanceof Label ? { width: node.textWidth, height: node.textHeight } : node;
  const [a, b] = [node.toStage(0, 0), node.toStage(Math.min(width, node.width), Math.min(height, node.height))];
  // Scaling by a negative number can swap the corners, hence the minimum and maximum.
  return { left: Math.min(a.x, b.x), top: Math.min(a.y, b.y), right: Math.max(a.x, b.x), bottom: Math.max(a.y, b.y) };
}

/**
 * Both axes must overlap by more than 3: a right edge at 100 meets a left edge at 96, but not one
 * at 97.
 */
const meet = (a: Area, b: Area) =>
  a.left + TOLERANCE < b.right &&
  b.left + TOLERANCE < a.right &&
  a.top + TOLERANCE < b.bottom &&
  b.top + TOLERANCE < a.bottom;

const leaves = (area: Area) => area.left < 0 || area.top < 0 || area.right > stage.width || area.bottom > stage.height;

/** Outlines texts and buttons that lie on others of their kind (orange) or leave the screen (red), and names them. */
export function markTrouble(view: Node): string[] {
  const marks = stage.addChild(new Node());
  const told: string[] = [];
  const nodes = [...shownIn(view)].filter(([node]) =>
    node instanceof Label ? node.text !== "" && !(node.parent instanceof Button) : node instanceof Button,
  );
  const areas = nodes.map(([node]) => areaOf(node));
  const outline = ({ left, top, right, bottom }: Area, color: string, node: Node, what: string) => {
    marks.draw.rect(left, top, right - left, bottom - top, undefined, color);
    told.push(`${what}: ${node.name || (node instanceof Label ? node.text : node.constructor.name)}`);
  };
  for (const [i, [node, clipped]] of nodes.entries()) {
    // What a scroll box clips may lie outside the stage, but is still tested for overlaps.
    if (!clipped && leaves(areas[i])) outline(areas[i], "#ff3030", node, "leaves the screen");
    // Looks only at later nodes, so a pair is told once, under the earlier one, and a node gets at
    // most one such line. Constructors must be identical: a subclass of Button isn't compared with
    // a plain Button.
    const other = nodes.findIndex(
      ([another], j) => j > i && another.constructor === node.constructor && meet(areas[i], areas[j]),
    );
    if (other >= 0) outline(areas[i], "#ff9a1f", node, "lies on another");
  }
  return told;
}
