/*
 * Wraps the shared icon cell at 96 and binds it to its runtime class.
 */
import { scene } from "#scene";
import { iconCell } from "../../../theme/iconCell.tsx";

export default scene(
  "View",
  { width: 96, height: 96, runtime: "game/interface/common/item/IconView.ts" },
  iconCell(96),
);
