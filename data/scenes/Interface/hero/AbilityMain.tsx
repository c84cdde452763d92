/*
 * Places two side tabs, for skills and talents, inside the shared pages frame, each with a red
 * dot.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { PagesFrame } from "../../../theme/heroPages.tsx";
import { RedDot } from "../../../theme/parts.tsx";

/**
 * Both dots carry the same name, sp_redPoint, so a lookup has to start from the tab that owns the
 * dot.
 */
export default scene(
  "View",
  full,
  <PagesFrame>
    <box var="box_right" right={12} top={104} width={160} height={140}>
      <button var="btn_artifacts" name="btn" look="sideTab" width={160}>
        技能
        <RedDot name="sp_redPoint" />
      </button>
      <button var="btn_equip" look="sideTab" y={72} width={160}>
        天赋
        <RedDot name="sp_redPoint" />
      </button>
    </box>
  </PagesFrame>,
);
