import "./GainRewardCtrl.ts";
import "./GetPetCtrl.ts";
