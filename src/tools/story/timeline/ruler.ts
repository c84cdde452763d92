import { Label } from "../../../engine/controls/Label.ts";
import type { Node } from "../../../engine/Node.ts";

const WHITE = "#ffffff";
const BOTTOM = 24;
const NUMBERED = 5;
/** Font size at the usual width of a frame, and how far it goes along with it. */
const [LEAST, MOST] = [6, 12];

/** Draws a tick for each frame, and the number of each fifth. */
export function drawRuler(ruler: Node, frameWidth: number, first: number, last: number) {
  ruler.destroyChildren();
  ruler.draw.clear();
  const fontSize = Math.max(LEAST, Math.min((MOST * frameWidth) / 10, MOST));
  for (let frame = first; frame <= last; frame++) {
    const isNumbered = frame % NUMBERED === 0;
    const height = isNumbered ? 9 : 5;
    ruler.draw.rect(frame * frameWidth + 2, BOTTOM - height, 1, height, WHITE);
    if (!isNumbered) continue;
    const number = ruler.addChild(new Label(`${frame}`));
    Object.assign(number, { fontSize, color: WHITE, x: frame * frameWidth });
  }
}
