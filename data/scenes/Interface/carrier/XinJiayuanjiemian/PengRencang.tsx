/*
 * Shows the kitchen cabin with a production panel in the middle: the dish, its progress and time,
 * and controls for the amount to cook.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { FloorButton, ShipRoom } from "../../../../theme/homeShip.tsx";
import { IconButton, Skin } from "../../../../theme/parts.tsx";
import { DrawnItem } from "../../../../theme/shipSheets.tsx";

/**
 * Positions inside the panel count from its own corner. The start button ends at 590, which leaves
 * the same 30 on the right as the efficiency text has on the left. The upgrade button stays
 * outside the panel.
 */
export default scene(
  "View",
  full,
  <ShipRoom sky={3} cabin="kitchen" />,
  <Skin of="panelDark" centerX={0} centerY={0} width={620} height={320}>
    <label look="light" x={30} y={26} text="生产效率：38%" />
    <DrawnItem x={40} y={76} />
    <label look="headingLight" x={160} y={80} text="食物名称" />
    <progress look="green" value={0.4} x={160} y={122} width={420} />
    <label look="light" x={160} y={148} text="00:00:00" />
    <IconButton of="minus" x={160} y={240} />
    <label look="number" x={190} y={226} width={80} align="center" text="11" />
    <IconButton of="plus" x={300} y={240} />
    <button look="plain" x={350} y={210} width={96} height={60} label="最多" />
    <button look="gold" x={460} y={208} width={130} label="开始" />
  </Skin>,
  <FloorButton look="gold" centerX={0}>
    升级
  </FloorButton>,
);
