/*
 * Shows the energy cabin with its title strip, a progress bar, the stored and maximum amounts, and
 * an upgrade button on the floor.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { FloorButton, ShipRoom } from "../../../../theme/homeShip.tsx";
import { Skin } from "../../../../theme/parts.tsx";

/**
 * The two amounts are separate labels centred 70 to either side of the middle, so each can have
 * its own look.
 */
export default scene(
  "View",
  full,
  <ShipRoom sky={4} cabin="energy" />,
  <Skin of="strip" centerX={0} top={120} width={320} height={60}>
    <image skin="res/carrier/flask.png" x={50} y={4} width={52} height={52} />
    <label look="title" x={120} y={14} text="能量舱" />
  </Skin>,
  <progress look="blue" value={0.6} centerX={0} top={200} width={420} />,
  <label look="number" centerX={-70} top={228} text="9000.8亿" />,
  <label look="over" centerX={70} top={232} text="/9000.8亿" />,
  <FloorButton look="gold" centerX={0}>
    升级
  </FloorButton>,
);
