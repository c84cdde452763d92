/*
 * Frames the screen like a film: a black bar 90 high across the top and another across the bottom,
 * with a full-size container listed first so that the bars lie over it.
 */
import { scene } from "#scene";
import { full } from "../../theme/arrange.tsx";
import { TextButton } from "../../theme/parts.tsx";

/**
 * The speed button's right offset of 150 clears the skip button, which takes 30 + 110 = 140.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <sprite var="sp_container" {...full} />,
  <image var="img_topBg" left={0} right={0} top={0} height={90}>
    <label {...full} bgColor="#000000" />
  </image>,
  <image var="img_bottomBg" left={0} right={0} bottom={0} height={90}>
    <label {...full} bgColor="#000000" />
  </image>,
  <image var="img_tweenObj" width={1} height={1} alpha={0} />,
  <TextButton var="btn_speed" look="plain" right={150} top={20} width={96} label="X1" />,
  <TextButton var="btn_skip" look="plain" right={30} top={20} width={110} label="跳过" />,
);
