/*
 * Shows a looping hint to tap: a finger bobs over the spot while rings spread from it and fade,
 * with a caption above.
 */
import { scene, timeline } from "#scene";
import { full, middle, times } from "../../../theme/arrange.tsx";
import { bob } from "../../../theme/motions.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Sets both how many rings are drawn and how many are animated, so ids and targets always match.
 */
const RINGS = 3;

/**
 * Each ring starts 8 frames after the one before and runs for 32: ring0 covers frames 0 to 32,
 * ring2 frames 16 to 48. All rings are laid out at alpha 0, which keeps them hidden before the
 * animation plays.
 */
export default scene(
  "View",
  full,
  <box centerX={0} centerY={0} width={240} height={240}>
    {times(RINGS, (index) => (
      <Skin of="ring" id={`ring${index}`} x={120} y={120} {...middle} alpha={0} />
    ))}
    <Skin of="shade" x={0} y={-74} width={240} height={52} />
    <label look="title" x={0} y={-64} width={240} align="center" text="点一下，打个招呼" />
    <Skin of="arrow" id="finger" x={120} y={20} width={72} height={72} {...middle} rotation={90} />
  </box>,
  timeline(
    "ani1",
    { loop: true },
    bob("finger", 40, 16, 24),
    times(RINGS, (index) => ({
      target: `ring${index}`,
      props: {
        scaleX: [
          [index * 8, 0.4, "quadOut"],
          [index * 8 + 32, 2.2],
        ],
        scaleY: [
          [index * 8, 0.4, "quadOut"],
          [index * 8 + 32, 2.2],
        ],
        alpha: [
          [index * 8, 0.9, "quadOut"],
          [index * 8 + 32, 0],
        ],
      },
    })),
  ),
);
