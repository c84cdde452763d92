/*
 * Lays out the popup for choosing which cabin to build: one sideways-scrolling row of selectable
 * cells.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { CabinPopup } from "../../../theme/homeShip.tsx";
import { Cell, Dim, Nested } from "../../../theme/parts.tsx";

/**
 * Each cell nests the CarrierHomeCreateRoomItem scene, so the cell's look is changed there.
 */
export default scene(
  "View",
  full,
  <image var="img_dark" {...full} mouseEnabled>
    <Dim mouseEnabled={false} />
  </image>,
  <CabinPopup title="选择建设舱室" width={900} height={380}>
    <list var="list_createType" x={40} y={64} width={820} height={260} repeatY={1} spaceX={20} scroll="x" selectEnable>
      <Cell>
        <Nested scene="CarrierHomeCreateRoomItem" in="Interface/carrier" />
      </Cell>
    </list>
  </CabinPopup>,
);
