import "./EmailCtrl.ts";
