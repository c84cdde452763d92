/*
 * Puts a heading above a wrapping rich-text description that is 310 pixels wide.
 */
import { scene } from "#scene";
import { TIP_WIDTH, TipHeading } from "../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: TIP_WIDTH, height: 120 },
  <TipHeading>描述</TipHeading>,
  <html var="rich_desc" fontSize={16} color="#f7f2ea" leading={4} wordWrap x={9} y={44} width={310}>
    装着一缕晨风的小瓶。打开它，云会为你让路。
  </html>,
);
