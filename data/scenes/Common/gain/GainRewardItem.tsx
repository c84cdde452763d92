/*
 * Shows one reward as a big icon with its name on a strip.
 */
import { scene } from "#scene";
import { IconBig, Skin } from "../../../theme/parts.tsx";

/**
 * The strip overhangs by 6 on both sides; its 142 equals 130 plus the reward list's gap of 12.
 */
export default scene(
  "View",
  { width: 130, height: 156 },
  <IconBig var="iconView" x={10} />,
  <Skin of="strip" x={-6} y={120} width={142} height={30} />,
  <label
    var="lab_name"
    look="over"
    fontSize={17}
    x={-4}
    y={124}
    width={138}
    align="center"
    overflow="shrink"
    text="风铃草"
  />,
);
