/*
 * Draws a one-line heading whose gold text is HTML, starting at 36 and ending at 316 within the
 * width of 328.
 */
import { scene } from "#scene";
import { color } from "../../../../theme/looks.ts";
import { Skin } from "../../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 328, height: 36 },
  <Skin of="heading" width={328} />,
  <html var="rich_text" fontSize={20} bold color={color.gold} x={36} y={5} width={280} innerHTML="htmlText" />,
);
