import "./FormationMainCtrl.ts";
import "./PowerNotEnoughTipCtrl.ts";
