import { scene } from "#scene";
import { color } from "../../../../theme/looks.ts";
import { Skin } from "../../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 328, height: 160 },
  <Skin of="heading" var="titleImg" width={328} height={34} />,
  <html var="label_title" fontSize={20} bold color={color.gold} x={36} y={5} width={280} />,
  <panel var="panel_con" x={4} y={40} width={320} height={110} />,
  <Skin of="divider" var="img_line" x={4} y={154} width={320} />,
);
