import "../../ui/prop/HandRockBar.ts";
import "./layouts/HandControl85Ctrl.ts";
import "./layouts/HandControl1Ctrl.ts";
import "./layouts/HandControlTestPlan17_2Ctrl.ts";
import "./layouts/HandControl5Ctrl.ts";
import "./widgets/HandSkillAndJumpBtns.ts";
import "./widgets/HandMoveArea.ts";
import "./widgets/SlideHandLeftRightBtn.ts";
