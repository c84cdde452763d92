/*
 * One row of the member list, 670 wide like that list, with cells placed by MEMBERS.
 */
import { scene } from "#scene";
import { MEMBERS, RowPlate, SexMarks, TableCells } from "../../../theme/guild.tsx";

export default scene(
  "View",
  { width: 670, height: 64 },
  <RowPlate name="img_bg" width={670} height={64} />,
  <TableCells columns={MEMBERS} y={21} />,
  <SexMarks x={4} y={18} />,
);
