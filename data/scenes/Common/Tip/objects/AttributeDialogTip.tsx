/*
 * Stacks a title strip, an open panel and a closing divider. The panel ends at 44 + 110 = 154,
 * just where the divider starts, so a taller panel needs the divider moved.
 */
import { scene } from "#scene";
import { color } from "../../../../theme/looks.ts";
import { Skin } from "../../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 540, height: 160 },
  <Skin of="insetDark" var="titleImg" width={540} height={34} />,
  <html var="label_title" fontSize={20} bold color={color.gold} x={20} y={5} width={510} />,
  <panel var="panel_con" x={36} y={44} width={470} height={110} />,
  <Skin of="divider" var="img_line" x={4} y={154} width={532} />,
);
