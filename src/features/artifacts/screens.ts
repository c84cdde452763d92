import "./ArtifactsAddStarPopCtrl.ts";
import "./ArtifactsInsteadBagCtrl.ts";
import "./ArtifactsInsteadBagItem.ts";
import "./ArtifactsLevelUpCtrl.ts";
import "./ArtifactsReplaceCtrl.ts";
import "./ArtifactsRingCtrl.ts";
import "./ArtifactsRingItem.ts";
import "./ArtifactsStarUpCtrl.ts";
