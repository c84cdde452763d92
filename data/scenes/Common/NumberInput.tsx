/*
 * Builds a number pad with a display above, digits 1 to 9, and a last row of delete, 0 and OK.
 */
import { scene } from "#scene";
import { Grid, times } from "../../theme/arrange.tsx";
import { skin } from "../../theme/kit.ts";
import { color } from "../../theme/looks.ts";

/**
 * Three keys of 76 and two gaps of 10 make 248, the width of the display, so a new key width must
 * keep that sum.
 */
const key = {
  ...skin("plain"),
  width: 76,
  height: 58,
  labelSize: 26,
  labelBold: true,
  labelColors: color.ink,
} as const;

export default scene(
  "Dialog",
  { width: 284, height: 356 },
  <image var="bg" {...skin("panelDark")} width={284} height={356} mouseEnabled />,
  <image var="txtBg" {...skin("input")} x={18} y={18} width={248} height={54} />,
  <label var="label_num" fontSize={28} bold color={color.ink} x={30} y={26} width={224} align="right" />,
  <Grid columns={3} gap={10} x={18} y={82}>
    {times(9, (index) => (
      <button var={`btn${index + 1}`} {...key} label={String(index + 1)} />
    ))}
    <button var="btnDelete" {...key} label="←" />
    <button var="btn0" {...key} label="0" />
    <button var="btnOk" {...key} {...skin("gold")} label="OK" />
  </Grid>,
);
