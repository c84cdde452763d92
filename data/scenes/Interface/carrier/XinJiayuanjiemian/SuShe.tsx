/*
 * Shows a dormitory with its resident's name on a strip at the top and four floor buttons.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { FloorButton, ShipRoom } from "../../../../theme/homeShip.tsx";
import { Skin } from "../../../../theme/parts.tsx";

/**
 * The offset of 1.5 belongs to four captions; a fifth would need 2 to stay centred.
 */
export default scene(
  "View",
  full,
  <ShipRoom sky={6} />,
  <Skin of="strip" centerX={0} top={120} width={300} height={52}>
    <label look="light" y={14} width={300} align="center" text="入住：小红帽" />
  </Skin>,
  ["升级", "装扮模式", "管家培养", "入住信息"].map((caption, index) => (
    <FloorButton centerX={(index - 1.5) * 200}>{caption}</FloorButton>
  )),
);
