/*
 * Sets two equally wide buttons side by side.
 */
import { scene } from "#scene";
import { TIP_WIDTH } from "../../../../theme/tipBlocks.tsx";

/**
 * Takes off the 12-pixel gap before halving, so the pair fills TIP_WIDTH exactly.
 */
const WIDTH = (TIP_WIDTH - 12) / 2;

export default scene(
  "View",
  { noview: true, width: TIP_WIDTH, height: 64 },
  <button var="btn_off" look="teal" width={WIDTH} label="卸 下" />,
  <button var="btn_replace" look="gold" x={WIDTH + 12} width={WIDTH} label="替 换" />,
);
