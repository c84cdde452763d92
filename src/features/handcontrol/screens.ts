import "../../ui/prop/HandRockBar.ts";
import "./layouts/HandControl85Ctrl.ts";
