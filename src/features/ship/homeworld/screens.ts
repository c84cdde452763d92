import "./ArkEditCtrl.ts";
import "./ArkMainCtrl.ts";
