/*
 * Presents a found part over a dimmed screen: a ribbon on top, the part's picture on a disc with
 * rays behind it, and its name on a strip below.
 */
import { scene } from "#scene";
import { full } from "../../theme/arrange.tsx";
import { Dim, Skin } from "../../theme/parts.tsx";

/**
 * The name label follows the strip with the same centre, so it is drawn on top of it.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <Skin of="rays" var="img_light" centerX={0} centerY={-40} width={560} height={560} alpha={0.5} />,
  <Skin of="ribbon" name="get" centerX={0} centerY={-240} width={420}>
    <label look="title" y={11} width={420} align="center" text="飞船遗失的零件" />
  </Skin>,
  <Skin of="disc" name="new" centerX={0} centerY={-40} width={220} height={220}>
    <image name="weixiao" skin="dynamic/datas/icon/item/gear_gold.png" x={40} y={40} width={140} height={140} />
  </Skin>,
  <Skin of="divider" name="line_zuo" centerX={-220} centerY={130} />,
  <Skin of="divider" name="line_you" centerX={220} centerY={130} />,
  <Skin of="strip" name="namebottom" centerX={0} centerY={130} width={320} height={52} />,
  <label look="title" fontSize={30} centerX={0} centerY={130} text="零件一" />,
);
