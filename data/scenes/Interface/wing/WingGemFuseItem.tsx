/*
 * One recipe row for the fusing lists: a centred name on a card, with a lock at the right that
 * starts hidden.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 320, height: 64 },
  <image var="img_bg" {...skin("card")} width={320} height={64} />,
  <label var="lab_name" look="light" fontSize={22} y={18} width={320} align="center" text="斜眼双眸" />,
  <Skin of="lock" var="img_lock" x={268} y={10} visible={false} />,
);
