import "./LessonCtrl.ts";
import "./NoviceGuideCtrl.ts";
import "./NoviceGuidePanelCtrl.ts";
