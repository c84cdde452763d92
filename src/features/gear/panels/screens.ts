// The hosts of the information panels, and all kinds of panels.
import "./artifactPanel.ts";
import "./equipPanel.ts";
import "./itemPanel.ts";
import "./moreArtifactPanels.ts";
import "./samplePanel.ts";
import "./smallPanels.ts";
import "./wingGemPanel.ts";

export { NewTipCtrl } from "./NewTipCtrl.ts";
export { SmallTipCtrl } from "./SmallTipCtrl.ts";
export { TipCtrl } from "./TipCtrl.ts";
