/*
 * Draws one system message as a red tag followed by rich text.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The text starts at 68, clear of the 60 wide tag, and ends at 688.
 */
export default scene(
  "View",
  { width: 700, height: 36 },
  <Skin of="red" y={2} width={60} height={32}>
    <label look="over" fontSize={16} width={60} y={5} align="center" text="系统" />
  </Skin>,
  <html var="rich_sysContent" fontSize={20} color={color.ivory} x={68} y={5} width={620}>
    玩家xxx将xxx给xxx
  </html>,
);
