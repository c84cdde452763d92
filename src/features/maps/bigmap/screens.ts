import "./BigMapCtrl.ts";
