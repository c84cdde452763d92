/*
 * Warns that a leader appears: the stage dims, a band fades in and four signs drop onto it in
 * turn. SIGNS feeds both the images and their moves, so its keys are the names that ani1 looks
 * for, and the order of its entries sets both place and start.
 */
import { move, scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { fadeIn } from "../../../theme/motions.ts";
import { Sound } from "../../../theme/parts.tsx";

/** The signs of the warning, one after another over the band. */
const SIGNS = { s: "首", l: "领", c: "现", h: "身" };

/** Falls onto the band from the player's side, and fades with it. */
const appear = (sign: string, from: number) =>
  move(sign, {
    scaleX: [
      [from, 2.4, "quadIn"],
      [from + 6, 1],
    ],
    scaleY: [
      [from, 2.4, "quadIn"],
      [from + 6, 1],
    ],
    alpha: [
      [from, 0],
      [from + 4, 1],
      [42, 1, "quadOut"],
      [50, 0],
    ],
  });

/**
 * The signs are centred at -240, -80, 80 and 240 and start at 4, 8, 12 and 16. The last lands at
 * 22, well before the fade at 42. The -240 suits exactly four signs.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <Sound open="fight" />,
  <box id="dim" {...full}>
    <label {...full} bgColor="#3a0d12" alpha={0.45} />
  </box>,
  <image name="b" {...skin("strip")} left={0} right={0} centerY={-30} height={180} />,
  Object.entries(SIGNS).map(([name, sign], index) => (
    <image name={name} centerX={-240 + index * 160} centerY={-30} width={130} height={130} {...middle}>
      <label look="title" fontSize={104} color={color.red} strokeColor={color.ivory} width={130} y={0} align="center">
        {sign}
      </label>
    </image>
  )),
  timeline(
    "ani1",
    fadeIn("dim", 0, 6),
    move("b", {
      alpha: [
        [0, 0, "quadOut"],
        [6, 1],
        [44, 1, "quadOut"],
        [52, 0],
      ],
    }),
    Object.keys(SIGNS).map((name, index) => appear(name, 4 + index * 4)),
  ),
);
