import "./SmallMapCtrl.ts";
