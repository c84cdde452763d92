import "../../ui/prop/HandRockBar.ts";
import "./layouts/HandControl85Ctrl.ts";
import "./layouts/HandControl1Ctrl.ts";
import "./layouts/HandControlTestPlan17_2Ctrl.ts";
