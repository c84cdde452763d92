/*
 * Shows a waiting sign that takes the mouse over the full view: a turning picture with three dots
 * beneath.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../theme/arrange.tsx";
import { skin } from "../../theme/kit.ts";
import { blink, spin } from "../../theme/motions.ts";
import { Skin } from "../../theme/parts.tsx";

/**
 * The dots stand 22 apart around the centre. Their blinks have the same length but are offset by
 * 0, 6 and 12 frames, so the light runs from left to right.
 */
export default scene(
  "View",
  { ...full, mouseEnabled: true },
  <image var="img_bg" {...skin("shade")} centerX={0} centerY={0} width={190} height={130} />,
  <image
    var="img_roll"
    skin="res/common/image_lodingWait.png"
    centerX={0}
    centerY={-10}
    width={64}
    height={64}
    {...middle}
  />,
  ["a", "b", "c"].map((name, index) => (
    <Skin of="badge" name={name} centerX={(index - 1) * 22} centerY={44} width={12} height={12} />
  )),
  timeline("ani3", { loop: true }, blink("a", 0.2, 24), blink("b", 0.2, 24, 6), blink("c", 0.2, 24, 12)),
  timeline("ani4", spin("img_roll", 48)),
);
