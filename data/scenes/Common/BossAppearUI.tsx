import { scene, timeline } from "#scene";
import { full, middle } from "../../theme/arrange.tsx";
import { skin, skinPath } from "../../theme/kit.ts";
import { fadeIn, fadeOut } from "../../theme/motions.ts";
import { Dim, Sound } from "../../theme/parts.tsx";

export default scene(
  "View",
  full,
  // The black backdrop is the first child.
  <Dim id="backdrop" alpha={0.85} />,
  <Sound open="fight" />,
  <image
    id="rays"
    skin={skinPath("rays")}
    x={980}
    y={360}
    width={900}
    height={900}
    {...middle}
    blendMode="add"
    alpha={0.5}
  />,
  <image id="band" {...skin("strip")} x={-100} y={330} width={1300} height={230} />,
  <sprite var="sp_bossContainer" x={980} y={620} />,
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
          [4, -1500, "quartOut"],
          [16, -100],
        ],
      },
    },
    {
      target: "sp_nameBig",
      props: {
        x: [
          [8, -500, "backOut"],
          [22, 130],
        ],
      },
    },
    {
      target: "sp_nameSmall",
      props: {
        x: [
          [12, -500, "backOut"],
          [26, 380],
        ],
      },
    },
    fadeOut(["band", "sp_nameBig", "sp_nameSmall"], 62, 10),
  ),
);
