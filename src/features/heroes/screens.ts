import "./HeroAttrTipCtrl.ts";
import "./HeroDetailCtrl.ts";
import "./RoleMainCtrl.ts";
import "./AcquireHeroCtrl.ts";
import "./AcquireHeroHandCtrl.ts";
import "./GetRoleCtrl.ts";
