/*
 * Shows one reward as an icon with its name on a strip above it.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Icon, Skin } from "../../../theme/parts.tsx";

/**
 * The hidden shade has the icon's place, 7,14, and is drawn after it, so it covers the icon once
 * the reward is received.
 */
export default scene(
  "View",
  { width: 110, height: 148 },
  <Icon var="iconView" x={7} y={14} />,
  <Skin of="shade" var="img_received" x={7} y={14} width={96} height={96} visible={false}>
    <label look="over" bold color={color.green} width={96} y={36} align="center" text="已获得" />
  </Skin>,
  <Skin of="strip" var="img_nameBg" x={0} y={0} width={110} height={28}>
    <label var="label_name" look="over" fontSize={24} width={110} y={-2} align="center" text="1星奖励" />
  </Skin>,
);
