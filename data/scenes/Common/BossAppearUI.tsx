/*
 * Announces a boss: a band shoots in from the left, two name plates follow, and rays turn behind
 * them. The timeline finds its targets by the id or var given in the tree, so the two must be
 * renamed together.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../theme/arrange.tsx";
import { skin, skinPath } from "../../theme/kit.ts";
import { fadeOut } from "../../theme/motions.ts";
import { Dim, Sound } from "../../theme/parts.tsx";

/**
 * The entries overlap: the band lands at frame 12, the large name at 16 and the small one at 20.
 * All then stand until 48, when the band and names begin to fade along with the rays, which are
 * gone at 58. The names use backOut, so they overshoot a little before they settle.
 */
export default scene(
  "View",
  full,
  // The black backdrop is the first child. Code fades it in before the rest is seen, and out at the end.
  <Dim alpha={1} />,
  <Sound open="fight" />,
  <image id="rays" skin={skinPath("rays")} x={980} y={360} width={900} height={900} {...middle} blendMode="add" />,
  <image id="band" {...skin("strip")} x={-100} y={330} width={1300} height={230} />,
  <sprite var="sp_bossContainer" />,
  <sprite var="sp_nameBig" x={130} y={330} scaleX={1.2} scaleY={1.2}>
    <image name="img_plate" {...skin("glow")} x={-80} y={-50} width={460} height={210} visible={false} />
    <image var="img_firstName" />
  </sprite>,
  <sprite var="sp_nameSmall" x={380} y={470} scaleX={1.2} scaleY={1.2}>
    <image name="img_plate" {...skin("glow")} x={-60} y={-40} width={360} height={160} visible={false} />
    <image var="img_secondName" />
  </sprite>,
  timeline(
    "ani1",
    {
      target: "rays",
      props: {
        rotation: [
          [0, 0],
          [58, 24],
        ],
        alpha: [
          [0, 0],
          [10, 0.7],
          [48, 0.7],
          [58, 0],
        ],
      },
    },
    {
      target: "band",
      props: {
        x: [
          [0, -1500, "quartOut"],
          [12, -100],
        ],
      },
    },
    {
      target: "sp_nameBig",
      props: {
        x: [
          [2, -500, "backOut"],
          [16, 130],
        ],
      },
    },
    {
      target: "sp_nameSmall",
      props: {
        x: [
          [6, -500, "backOut"],
          [20, 380],
        ],
      },
    },
    fadeOut(["band", "sp_nameBig", "sp_nameSmall"], 48, 10),
  ),
);
