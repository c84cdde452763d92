/*
 * Fills the shared question sheet with the dismantling prompt, which promises the building costs
 * back.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { DrawnQuestion } from "../../../../theme/shipSheets.tsx";

export default scene("View", full, <DrawnQuestion title="拆除" question="确认拆除后将返还所有建设消耗" />);
