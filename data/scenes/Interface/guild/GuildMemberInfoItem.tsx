/*
 * One row of the member details, as wide as its list, with cells placed by MEMBER_INFOS.
 */
import { scene } from "#scene";
import { MEMBER_INFOS, RowPlate, SexMarks, TableCells } from "../../../theme/guild.tsx";

export default scene(
  "View",
  { width: 1180, height: 68 },
  <RowPlate var="img_bg" width={1180} height={68} />,
  <TableCells columns={MEMBER_INFOS} y={23} />,
  <SexMarks x={10} y={20} />,
);
