/*
 * One suggestion in the strength list: an icon, a line of text and a button to go there.
 */
import { scene } from "#scene";
import { Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The icon is centred in height: 13 + 84 + 13 = 110.
 */
export default scene(
  "View",
  { width: 900, height: 110 },
  <Skin of="card" name="img_expCellBg" width={900} height={110} />,
  <image var="img_icon" skin="dynamic/datas/icon/func/gem.png" x={18} y={13} width={84} height={84} />,
  <text look="light" fontSize={24} x={126} y={38} text="获得强力神器" />,
  <TextButton look="gold" x={712} y={23} label="前往" />,
);
