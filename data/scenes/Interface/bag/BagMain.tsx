/*
 * Frames the bag screen: a backdrop, an empty container for pages, side tabs, a title bar, and a
 * full-size tip container on top.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { SideTabs, Sound } from "../../../theme/parts.tsx";
import { ScreenTop } from "../../../theme/screenTop.tsx";

/**
 * The page container stops 190 pixels from the right, which clears the tabs' 10 + 176 = 186.
 */
export default scene(
  "View",
  full,
  <Sound open="page" />,
  <Backdrop var="bg" />,
  <image var="box_main" {...full}>
    <box var="box_uiContainer" left={0} right={190} top={72} bottom={0} mouseThrough />
    <image var="box_right" right={10} top={96} width={176} height={220}>
      <SideTabs
        width={176}
        click="equip"
        items={["道具", "器魂", "圣骸背包"].map((caption) => ({ caption, red: "byCode" }))}
      />
    </image>
  </image>,
  <ScreenTop title="背包" />,
  <box var="box_tipContainer" {...full} mouseThrough />,
);
