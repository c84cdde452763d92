import "./CombatCtrl.ts";
