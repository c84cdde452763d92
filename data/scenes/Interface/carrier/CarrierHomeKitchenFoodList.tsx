/*
 * Lays out the popup of products a kitchen can make, with six tier tabs beside a scrolling list in
 * two columns. The list defines no cell here.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { CabinPopup } from "../../../theme/homeShip.tsx";
import { Dim, SideTabs } from "../../../theme/parts.tsx";

/**
 * SideTabs takes objects, so each tier name is wrapped as a caption.
 */
export default scene(
  "View",
  full,
  <image var="img_dark" {...full} mouseEnabled>
    <Dim mouseEnabled={false} />
  </image>,
  <CabinPopup title="可制造的产品" width={980} height={540}>
    <SideTabs
      var="tab_lv"
      x={24}
      y={56}
      items={["一阶", "二阶", "三阶", "四阶", "五阶", "六阶"].map((caption) => ({ caption }))}
    />
    <list var="list_food" x={204} y={56} width={746} height={450} repeatX={2} spaceX={12} spaceY={12} scroll="y" />
  </CabinPopup>,
);
