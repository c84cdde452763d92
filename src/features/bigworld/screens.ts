import "./BigWorldCtrl.ts";
