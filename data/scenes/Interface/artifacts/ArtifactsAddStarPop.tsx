/*
 * Lays out the dialog for choosing star-up materials: five columns of cells, a count against the
 * count needed, and a confirm button.
 */
import { scene } from "#scene";
import { ArtifactList } from "../../../theme/artifacts.tsx";
import { Popup, RedDot, TextButton } from "../../../theme/parts.tsx";

/** The panel of the artifact that is to grow stands at the right of it. */
const BESIDE = 240;

/**
 * The dialog is 940 wide and the popup's centre lies 120 left of the middle, so the popup spans 0
 * to 700 and leaves 240 free.
 */
export default scene(
  "Dialog",
  { width: 700 + BESIDE, height: 500, mouseThrough: true },
  <Popup dark size={[700, 500]} centerX={-BESIDE / 2} title="请选择升星材料" titleVar="lab_name" close>
    <ArtifactList x={46} y={58} width={608} height={336} repeatX={5} />
    <label var="lab_count" look="number" fontSize={26} x={46} y={422} width={80} align="right" text="3" />
    <label var="lab_needCount" look="light" fontSize={22} x={128} y={425} text="/10" />
    <TextButton var="btn_sure" look="gold" x={260} y={408} width={180} label="确 定">
      <RedDot name="sp_redPoint" />
    </TextButton>
  </Popup>,
);
