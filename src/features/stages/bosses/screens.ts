import "./WorldBossChoiceCtrl.ts";
