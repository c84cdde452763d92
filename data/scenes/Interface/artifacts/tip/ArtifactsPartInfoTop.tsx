/*
 * Sets a large icon beside three rich-text lines for name, level and description, which share the
 * left edge at x 122 and the width of 200, so a longer text has to fit that column.
 */
import { scene } from "#scene";
import { color } from "../../../../theme/looks.ts";
import { IconBig } from "../../../../theme/parts.tsx";
import { TIP_WIDTH } from "../../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: TIP_WIDTH, height: 122 },
  <IconBig var="icon" x={2} y={6} />,
  <html var="rich_name" fontSize={21} bold color={color.ivory} x={122} y={12} width={200} innerHTML="星盘外环" />,
  <html var="rich_level" fontSize={18} color={color.green} x={122} y={46} width={200} innerHTML="12级" />,
  <html var="rich_desc" fontSize={16} color={color.mist} x={122} y={76} width={200}>
    轻轻一拨，就知道风向。
  </html>,
);
