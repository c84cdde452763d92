/*
 * Covers the screen with a picture, a vignette, a progress bar that starts at 0 and a logo that
 * bobs in a looping timeline. The bob is given 150, the logo's own y, so the two have to change
 * together.
 */
import { scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { bob } from "../../../theme/motions.ts";

export default scene(
  "View",
  { name: "Loading", ...full },
  <image var="img_bg" skin="res/login/loading.jpg" {...full} covers mouseEnabled />,
  <image skin="res/kit/vignette.png" {...full} />,
  <image var="img_logo" skin="res/login/logo.png" centerX={0} y={150} width={420} height={180} />,
  <progress var="progress" look="gold" centerX={0} bottom={92} width={860} height={22} value={0} />,
  <label look="over" centerX={0} bottom={48} align="center" text="当前资源还未压缩优化，加载时间较长，请耐心等待！" />,
  timeline("drift", { loop: true }, bob("img_logo", 150, 8, 96)),
);
