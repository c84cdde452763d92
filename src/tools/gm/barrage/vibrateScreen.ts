import { random } from "../../../common/random.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import { stopTweens, tween } from "../../../engine/Tween.ts";

const STEP_MS = 10;
const REACH = 5;

/** What shakes, and how it stood before. */
let shaking: { view: Node; rest: { x: number; y: number; angle: number } } | undefined;

export function stopShaking() {
  clock.clearAll(vibrateScreen);
  if (shaking && !shaking.view.destroyed) {
    stopTweens(shaking.view);
    Object.assign(shaking.view, shaking.rest);
  }
  shaking = undefined;
}

/** Shakes a part of the picture for so long, and puts it back. One at a time. */
export function vibrateScreen(view: Node, ms = 500) {
  stopShaking();
  const { x, y, angle } = view;
  shaking = { view, rest: { x, y, angle } };
  let steps = 0;
  const shake = () => {
    if (++steps > ms / STEP_MS || view.destroyed) return stopShaking();
    const way = random() < 0.5 ? -REACH : REACH;
    tween(view, { x: x + random() * way, y: y - random() * way, angle: angle + random() * way }, STEP_MS, {
      replace: true,
    });
  };
  clock.repeat(STEP_MS, vibrateScreen, shake);
}
