import type { Child, Key, SceneSource } from "#scene";
import { scene, timeline } from "#scene";
import { DIGITS } from "./digits.ts";

const FRAMES = 26;

/** One flight of a number: up and to the side, standing for a moment, then fading. The next one may start early. */
export function flight(name: string, target: string, side: number, grows = 1) {
  const x: Key[] = [
    [0, 0, "quadOut"],
    [8, side * 46, "sineInOut"],
    [FRAMES, side * 74],
  ];
  const y: Key[] = [
    [0, 0, "cubicOut"],
    [8, -70, "sineInOut"],
    [FRAMES, -104],
  ];
  const size: Key[] = [
    [0, 0.5 * grows, "backOut"],
    [6, 1.15 * grows, "quadOut"],
    [10, grows],
  ];
  return timeline(name, {
    target,
    props: {
      x,
      y,
      scaleX: size,
      scaleY: size,
      alpha: [
        [0, 1, "linearNone"],
        [4, 1, "step", "popNext"],
        [16, 1, "quadIn"],
        [FRAMES, 0],
      ],
    },
  });
}

/** A number over a unit, drawn with one of the digit sheets. */
export const numberTip = (color: string, ...timelines: unknown[]): SceneSource =>
  scene(
    "View",
    { width: 1, height: 1, mouseEnabled: false },
    <box id="number" width={1} height={1}>
      <clip
        var="fontClip_value"
        skin={`res/kit/digits${color}.png`}
        sheet={DIGITS}
        value="999"
        align="center"
        x={-100}
        y={-18}
        width={200}
      />
    </box>,
    ...timelines,
  );

/** A word or badge over a unit. */
export const badgeTip = (content: Child): SceneSource =>
  scene(
    "View",
    { width: 1, height: 1, mouseEnabled: false },
    <box id="badge" width={1} height={1}>
      {content}
    </box>,
    flight("ani1", "badge", 0),
  );
