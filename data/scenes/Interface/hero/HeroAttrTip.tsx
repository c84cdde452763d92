/*
 * Declares a one-line tip that fades in with ani1 and out with ani2.
 */
import { scene, timeline } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { fadeIn, fadeOut } from "../../../theme/motions.ts";

/**
 * The mouse is off so that the tip does not block touches beneath it. Background and label are
 * tied to both sides and follow the root's width.
 */
export default scene(
  "View",
  { width: 230, height: 50, mouseEnabled: false },
  <image var="img_bg" {...skin("tip")} left={0} right={0} height={50}>
    <label var="label_content" look="light" left={0} right={0} y={12} align="center" text="复活祭坛激活获得" />
  </image>,
  timeline("ani1", fadeIn("img_bg", 0, 4)),
  timeline("ani2", fadeOut("img_bg", 0, 4)),
);
