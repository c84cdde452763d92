/*
 * One line of the donation record in GuildHall; the plate is 4 shorter than the row, which adds to
 * the list's own spacing.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 700, height: 52 },
  <Skin of="insetDark" width={700} height={48} />,
  <label var="lab_time" look="smallLight" x={18} y={14} width={170} text="03-21 18:30" />,
  <html var="lab_msg" look="light" x={196} y={13} innerHTML="云上小旅人捐献了金币 1 次" />,
);
