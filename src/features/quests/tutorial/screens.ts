import "./NoviceGuideCtrl.ts";
import "./NoviceGuidePanelCtrl.ts";
