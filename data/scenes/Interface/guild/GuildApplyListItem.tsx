/*
 * One row of the applicants table, 880 wide like the list on the guild information screen that
 * nests it. The cells take their places from APPLICANTS, which also feeds that table's head, so a
 * change there moves both.
 */
import { scene } from "#scene";
import { APPLICANTS, RowPlate, TableCells } from "../../../theme/guild.tsx";
import { TextButton } from "../../../theme/parts.tsx";

/**
 * The buttons end at 734 and 866, which leaves 12 between them and 14 to the right edge.
 */
export default scene(
  "View",
  { width: 880, height: 76 },
  <RowPlate name="img_bg" width={880} height={76} />,
  <TableCells columns={APPLICANTS} y={26} />,
  <TextButton
    var="btn_refuse"
    look="red"
    labelSize={22}
    x={614}
    y={9}
    width={120}
    height={58}
    click="page"
    label="拒绝"
  />,
  <TextButton var="btn_agree" look="gold" labelSize={22} x={746} y={9} width={120} height={58} label="同意" />,
);
