/*
 * Shows one short chat message as rich text in a small strip that lets the mouse through.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";

export default scene(
  "View",
  { width: 300, height: 24, mouseThrough: true },
  <html var="rich_content" fontSize={17} color={color.ivory} width={296} height={20} wordWrap>
    你好啊你好啊你好啊你好啊
  </html>,
);
