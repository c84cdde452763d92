import { scene } from "#scene";

export default scene(
  "View",
  { width: 310, height: 300, mouseThrough: true },
  <panel var="panel_npchead" width={310} height={300} scroll="y" />,
);
