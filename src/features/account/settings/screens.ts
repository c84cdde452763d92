import "./ChangeNameCtrl.ts";
import "./SettingMainCtrl.ts";
