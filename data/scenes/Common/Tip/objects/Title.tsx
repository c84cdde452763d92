import { scene } from "#scene";
import { Skin } from "../../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 328, height: 36 },
  <Skin of="heading" width={328} />,
  <html var="rich_text" fontSize={20} bold color="#f3c65f" x={36} y={5} width={280} innerHTML="htmlText" />,
);
