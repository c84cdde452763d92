/*
 * Draws the ball of water: three wave layers and eight bubbles inside a round mask, with a glass
 * rim and a shine on top. One looping timeline slides the waves sideways and another lets the
 * bubbles rise. The tables of layers and bubbles feed both the drawing and the timelines, so names
 * stay matched.
 */
import { move, scene, timeline } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { blink } from "../../../theme/motions.ts";
import { RoundMask } from "../../../theme/parts.tsx";

/**
 * Width and height of the ball, and also the distance a wave layer slides in one loop.
 */
const SIZE = 110;

/** Three layers of water behind each other, each a row of waves twice as wide as the ball. */
const LAYERS = [
  { name: "water_a", color: "#2f8fae", rise: -5 },
  { name: "water_m", color: "#45b3c9", rise: -2 },
  { name: "water_f", color: "#6fd6dd", rise: 2 },
];

/**
 * Builds the outline of one layer as a list of x,y pairs. y grows downward, so the rear layer with
 * rise -5 stands highest and shows above the ones in front.
 */
const wave = (rise: number) => {
  // 23 points, 10 apart, run from x 0 to 220. The sine repeats every 11 steps, which is 110 units
  // or one SIZE, so a slide by SIZE ends on the same picture and the loop shows no jump. Changing
  // one of 10, 11 or SIZE alone breaks that.
  const crest = times(
    23,
    (step) => `${step * 10},${Math.round((Math.sin((step * Math.PI * 2) / 11) * 3 + rise) * 10) / 10}`,
  );
  // Closes the shape through the lower right and lower left corners, 220,110 and 0,110.
  return `${crest.join(",")},${SIZE * 2},${SIZE},0,${SIZE}`;
};

/**
 * Multiplying by 37 and wrapping at 82 scatters the bubbles without chance: the first four stand
 * at x 14, 51, 88 and 43. Starts are 9 frames apart, so the last one begins at 63 and has faded by
 * 103, before the loop ends at 112.
 */
const BUBBLES = times(8, (index) => ({
  name: `bb${index + 1}`,
  x: 14 + ((index * 37) % 82),
  size: 4 + (index % 3) * 2,
  from: index * 9,
}));

// Code puts the water as far below the rim as the ball is empty.
export default scene(
  "View",
  { width: SIZE, height: SIZE, mouseEnabled: false },
  <image var="img_ball" width={SIZE} height={SIZE}>
    <RoundMask name="zhezhao" size={SIZE} />
    <sprite width={SIZE} height={SIZE}>
      <circle x={SIZE / 2} y={SIZE / 2} radius={SIZE / 2} fillColor={color.night} />
    </sprite>
    <image var="img_water" y={48} width={SIZE} height={SIZE}>
      <box name="water" width={SIZE} height={SIZE}>
        {LAYERS.map(({ name, color, rise }) => (
          <sprite name={name} width={SIZE * 2} height={SIZE} alpha={0.85}>
            <poly points={wave(rise)} fillColor={color} />
          </sprite>
        ))}
      </box>
      <box name="Bubble" width={SIZE} height={SIZE}>
        {BUBBLES.map(({ name, x, size }) => (
          <image name={name} {...skin("glow")} x={x} y={SIZE} width={size * 2} height={size * 2} />
        ))}
      </box>
    </image>
  </image>,
  <image name="glass" {...skin("ring")} x={-3} y={-3} width={SIZE + 6} height={SIZE + 6} />,
  <image name="guang" {...skin("glow")} x={18} y={10} width={44} height={34} alpha={0.5} />,
  timeline(
    "waves",
    { loop: true },
    LAYERS.map(({ name }, index) =>
      move(name, {
        x: [
          [0, index % 2 ? 0 : -SIZE],
          [96, index % 2 ? -SIZE : 0],
        ],
      }),
    ),
  ),
  timeline(
    "bubbles",
    { loop: true },
    BUBBLES.map(({ name, from }) =>
      move(name, {
        y: [
          [0, SIZE, "step"],
          [from, SIZE, "sineInOut"],
          [from + 40, 4],
          [112, 4],
        ],
        alpha: [
          [0, 0, "step"],
          [from, 0.9, "quadIn"],
          [from + 40, 0],
        ],
      }),
    ),
    blink("guang", 0.3, 112),
  ),
);
