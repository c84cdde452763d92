import "./SuccessCommonEffCtrl.ts";
