/*
 * Shows a strip saying that no better equipment can be worn, with a trophy that pops in.
 */
import { scene, timeline } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { popIn } from "../../../theme/motions.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The timeline finds the trophy by its name "victory", so both must change together.
 */
export default scene(
  "View",
  { width: 640, height: 160 },
  <Skin of="strip" width={640} height={160} />,
  <image
    name="victory"
    skin="dynamic/datas/icon/item/trophy_gold.png"
    x={320}
    y={56}
    width={96}
    height={96}
    {...middle}
  />,
  <label look="light" fontSize={22} y={114} width={640} align="center" text="没有更好的装备可穿戴了" />,
  timeline("in", popIn("victory")),
);
