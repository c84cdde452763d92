import "./GetSkillCtrl.ts";
import "./SkillMainCtrl.ts";
import "./SkillTipCtrl.ts";
