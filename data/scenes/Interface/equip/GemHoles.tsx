/*
 * Lays out one gem row: a 48 square socket, then name and bonus at fixed x positions.
 */
import { scene } from "#scene";
import { Socket } from "../../../theme/smith.tsx";

export default scene(
  "View",
  { width: 320, height: 48 },
  <Socket size={48} />,
  <label var="lab_name" look="light" x={60} y={12} text="红宝石残片" />,
  <label var="lab_attr" look="gain" x={180} y={12} text="描述+1666" />,
);
