/*
 * Plays a success banner with its sound: the picture pops in, a bright copy flares out of it, then
 * the box with both fades.
 */
import { scene, timeline } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { fadeOut, popIn } from "../../../theme/motions.ts";
import { Sound } from "../../../theme/parts.tsx";

/**
 * Both pictures share this, so the copy starts exactly over the first. The anchor in the middle,
 * at 280, 85, lets it grow evenly to all sides.
 */
const banner = {
  skin: "res/tanchu_tongyong/strength_success.png",
  x: 280,
  y: 85,
  width: 560,
  height: 170,
  anchorX: 0.5,
  anchorY: 0.5,
} as const;

/**
 * The copy is lit from frame 6 to 20, brightest at 10, while it grows to 1.25.
 */
export default scene(
  "View",
  { width: 560, height: 170, mouseEnabled: false },
  <Sound open="upgrade" />,
  <box var="box" width={560} height={170} {...middle}>
    <image var="img_replace1" {...banner} />
    <image var="img_replace2" {...banner} blendMode="add" alpha={0} />
  </box>,
  timeline(
    "ani1",
    popIn("img_replace1"),
    {
      target: "img_replace2",
      props: {
        alpha: [
          [6, 0, "quadOut"],
          [10, 0.9, "quadOut"],
          [20, 0],
        ],
        scaleX: [
          [6, 1, "quadOut"],
          [20, 1.25],
        ],
        scaleY: [
          [6, 1, "quadOut"],
          [20, 1.25],
        ],
      },
    },
    fadeOut("box", 32, 8),
  ),
);
