import "./RoleMainCtrl.ts";
