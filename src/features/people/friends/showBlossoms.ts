/*
 * Drops a number of image nodes from above a view to below it, each with a random size, place and
 * speed, and destroys each at its end.
 */
import { random } from "../../../common/random.ts";
import { Image } from "../../../engine/controls/Image.ts";
import type { Node } from "../../../engine/Node.ts";
import { tween } from "../../../engine/Tween.ts";

const BLOSSOM = "dynamic/datas/icon/item/blossom_pink.png";
const SIZE = 30;
const FALL_MS = 2600;
const DRIFT = 160;

/** Blossoms rain over a view, the more the longer. */
export function showBlossoms(view: Node, count: number) {
  for (let i = 0; i < count; i++) {
    const blossom = view.addChild(new Image());
    const size = SIZE * (1 + random());
    const x = random() * view.width;
    blossom.skin = BLOSSOM;
    Object.assign(blossom, { width: size, height: size, anchorX: 0.5, anchorY: 0.5, x, y: -size, alpha: 0.9 });
    // With random() between 0 and 1, the sideways drift lies between -48 and 112, so most blossoms
    // lean to the right.
    const to = { x: x + DRIFT * (random() - 0.3), y: view.height + size, rotation: 6 * (random() - 0.5) };
    // Starts are 40 ms apart: the eleventh waits 400 ms.
    tween(blossom, to, FALL_MS * (1 + random()), { delay: i * 40, done: () => blossom.destroy() });
  }
}
