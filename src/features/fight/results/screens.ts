import "./BattleLoseCtrl.ts";
import "./BattleResurgenceCtrl.ts";
import "./BattleWinCtrl.ts";
