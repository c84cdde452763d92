import "./MainCtrl.ts";
import "./WorldBossTipCtrl.ts";
