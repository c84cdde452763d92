/*
 * Shows the tip sheets over a full-size touch area. That area comes first, so it catches only
 * touches that pass through the gaps in the box above it.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { IconButton } from "../../../theme/parts.tsx";
import { TipSheets } from "../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: 1440, height: 720, mouseThrough: true },
  <box var="hitarea" {...full} mouseEnabled />,
  <box var="box_main" {...full} mouseThrough>
    <TipSheets />
    <IconButton var="btn_close" of="close" x={880} y={0} visible={false} />
  </box>,
);
