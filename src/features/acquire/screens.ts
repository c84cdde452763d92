import "./AcquireHeroCtrl.ts";
import "./AcquireHeroHandCtrl.ts";
import "./AcquireItemTipCtrl.ts";
import "./ArtifactsGetCtrl.ts";
import "./ArtifactsSoulGetCtrl.ts";
import "./GetRoleCtrl.ts";
