import "./AcquireItemTipCtrl.ts";
import "./GainRewardCtrl.ts";
