/*
 * Shows one entry of a debug list: a title and a line of information on a card, with a button to
 * select it. The texts are samples.
 */
import { scene } from "#scene";
import { color } from "../../theme/looks.ts";
import { Skin } from "../../theme/parts.tsx";

export default scene(
  "View",
  { width: 300, height: 48 },
  <Skin of="card" width={300} height={48} />,
  <text var="title" fontSize={18} color={color.ivory} x={14} y={4} text="小白菜" />,
  <text var="info" fontSize={14} color={color.mist} x={14} y={26} text="uid:10000" />,
  <button var="btn_select" look="plain" labelSize={16} x={216} y={6} width={72} height={36} label="选中" />,
);
