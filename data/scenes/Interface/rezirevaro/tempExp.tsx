/*
 * Shows a level, an experience bar and two amounts. The slash is part of the text of lab_maxExp,
 * so whoever sets that label has to write it too.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { noview: true, width: 320, height: 40 },
  <Skin of="strip" var="img_tempExpBg" width={320} height={40} />,
  <label var="lab_lv" look="over" x={10} y={8} text="2级" />,
  <Skin of="barGold" var="img_exp" x={70} y={10} width={130} />,
  <label var="lab_cuExp" look="over" fontSize={16} x={206} y={10} text="9999" />,
  <label var="lab_maxExp" look="over" fontSize={16} x={242} y={10} text="/ 999999" />,
);
