/*
 * Lays the tip sheets out on a 1440 by 720 view that lets touches through, with an arrow that
 * starts hidden among them.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Skin } from "../../../theme/parts.tsx";
import { TipSheets } from "../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: 1440, height: 720, mouseThrough: true },
  <box var="box_main" {...full} mouseThrough>
    <TipSheets />
    <Skin of="arrow" var="img_change" x={356} y={40} visible={false} />
  </box>,
);
