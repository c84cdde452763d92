import { scene, timeline } from "#scene";
import { full, middle } from "../../theme/arrange.tsx";
import { skin, skinPath } from "../../theme/kit.ts";
import { fadeIn, fadeOut } from "../../theme/motions.ts";
import { Dim } from "../../theme/parts.tsx";

export default scene(
  "View",
  full,
  // The black backdrop is the first child.
  <Dim id="backdrop" alpha={0.85} />,
  <image
    id="rays"
    skin={skinPath("rays")}
    x={980}
    y={360}
    width={900}
    height={900}
    {...middle}
    blendMode="add"
    alpha={0.3}
  />,
  <sprite var="sp_bossContainer" x={980} y={620} />,
  <image id="band" {...skin("strip")} x={-100} y={420} width={1100} height={150} />,
  <sprite var="sp_nameBig" x={120} y={430}>
    <image var="img_firstName" width={300} height={110} />
  </sprite>,
  <sprite var="sp_nameSmall" x={440} y={470}>
    <image var="img_secondName" width={240} height={80} />
  </sprite>,
  timeline(
    "ani1",
    fadeIn("backdrop", 0, 6),
    {
      target: "rays",
      props: {
        rotation: [
          [0, 0],
          [72, 30],
        ],
      },
    },
    {
      target: "sp_bossContainer",
      props: {
        x: [
          [0, 1700, "quartOut"],
          [16, 980],
          [60, 940],
        ],
      },
    },
    {
      target: "band",
      props: {
        x: [
          [4, -1300, "quartOut"],
          [16, -100],
        ],
      },
    },
    {
      target: "sp_nameBig",
      props: {
        x: [
          [8, -500, "backOut"],
          [22, 120],
        ],
      },
    },
    {
      target: "sp_nameSmall",
      props: {
        x: [
          [12, -500, "backOut"],
          [26, 440],
        ],
      },
    },
    fadeOut(["band", "sp_nameBig", "sp_nameSmall"], 62, 10),
  ),
);
