/*
 * Frames the wing pages: backdrop, an empty container, the hero strip on the left, four side tabs
 * on the right and a top bar. The container comes before the strips and the tabs, so whatever is
 * put into it lies beneath them.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { HeroStrip, RedDot, ScreenHome, SideTabs, Skin } from "../../../theme/parts.tsx";

/**
 * The four title signs, img_title1 to img_title4, follow the order of the four tabs and share one
 * position after the common first sign. Only the first is visible at the start, so a change of tab
 * has to hide one and show another. box_tipContainer comes last to lie above everything, the top
 * bar included.
 */
export default scene(
  "View",
  full,
  <Backdrop var="bg" />,
  <image name="dian" skin="res/main/mask.png" {...full} alpha={0.25} />,
  <box var="box_main" {...full} mouseThrough>
    <box var="box_uiContainer" {...full} mouseThrough />
    <box var="box_left" left={14} centerY={36} width={104} height={560} mouseThrough>
      <HeroStrip />
      <sprite name="sp_redContainer">
        <RedDot />
      </sprite>
    </box>
    <box var="box_right" right={10} top={96} width={176} height={300} mouseThrough>
      {times(3, (index) => (
        <Skin of="shade" var={`bg_little${index + 1}_`} visible={false} />
      ))}
      <SideTabs
        width={176}
        items={[
          { caption: "神 翼", red: "byCode" },
          { caption: "神 格" },
          { caption: "圣 骸" },
          { caption: "圣骸融合" },
        ]}
      >
        <sprite name="flag" />
      </SideTabs>
    </box>
  </box>,
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" left={0} right={0} />
    <label name="title" look="title" left={40} top={17} text="神" />
    {["翼", "格", "骸", "合"].map((sign, index) => (
      <box var={`img_title${index + 1}`} left={72} top={17} width={60} height={40} visible={index === 0}>
        <label look="title" text={sign} />
      </box>
    ))}
    <ScreenHome var="btn_home" />
  </box>,
  <box var="box_tipContainer" {...full} mouseThrough />,
);
