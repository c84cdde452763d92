/*
 * Draws the team's health bar as three layers, with the green bar over the gold one, so gold shows
 * only where green is shorter.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Shared by all three layers, so that their ends line up.
 */
const bar = { x: 46, width: 230 } as const;

export default scene(
  "View",
  { width: 286, height: 36, mouseThrough: true },
  <Skin of="strip" width={286} height={36} />,
  <label look="over" x={4} y={7} text="队伍" />,
  <sprite var="sp_barContainer" width={286} height={36}>
    <image var="img_barBg" skin="res/HPTopBarImage/black.png" {...bar} y={9} height={18} />
    <image var="bufferhpbar" {...skin("barGold")} {...bar} y={11} height={14} />
    <image var="hpbar" skin="res/HPTopBarImage/green.png" {...bar} y={11} height={14} />
  </sprite>,
);
