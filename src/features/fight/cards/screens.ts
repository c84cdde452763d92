import "./BuffTipInfoCtrl.ts";
import "./LegacyCtrl.ts";
import "./PhysicalStrengthCtrl.ts";
