/*
 * Fills the shared question sheet for building a dormitory, with its own answer caption.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { DrawnQuestion } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <DrawnQuestion title="功能舱建设" question="是否消耗以下道具将该空房间建设为宿舍" answer="建设" />,
);
