/*
 * Sets a weapon icon on a disc beside two bars, health above and rage below, with a badge at the
 * end of the rage bar and a glow that starts hidden.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The bars begin at 52 while the disc is 56 wide, so the disc, which comes later, overlaps their
 * start by 4. The rage bar ends at 150 to leave room for the badge, which runs from 152 to 174.
 */
export default scene(
  "View",
  { width: 240, height: 56 },
  <sprite var="sp_barContainer" x={52} y={10} width={180} height={40}>
    <image var="img_barBg" skin="res/HPTopBarImage/black.png" width={180} height={18} />
    <image var="hpbar" skin="res/HPTopBarImage/green.png" y={2} width={180} height={14} />
    <Skin of="barBlue" var="rageBar" y={20} width={150} />
    <Skin of="badge" var="img_ragePoint" x={152} y={18} width={22} height={22} />
    <Skin of="glow" var="img_rageFull" x={-10} y={10} width={190} height={40} blendMode="add" visible={false} />
  </sprite>,
  <Skin of="disc" var="img_weaponBg" width={56} height={56} />,
  <image var="img_weaponIcon" skin="res/handCtrl/sword.png" x={8} y={8} width={40} height={40} />,
);
