/*
 * Fills the shared question sheet with the prompt for turning a room into an empty cabin.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { DrawnQuestion } from "../../../../theme/shipSheets.tsx";

export default scene("View", full, <DrawnQuestion title="整备" question="是否消耗以下道具将该房间整备为空置船舱" />);
