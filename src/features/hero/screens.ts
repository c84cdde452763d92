import "./HeroAttrTipCtrl.ts";
import "./HeroDetailCtrl.ts";
import "./HeroInfosCtrl.ts";
import "./RoleMainCtrl.ts";
