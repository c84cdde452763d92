import "./LevelMapCtrl.ts";
