import "./OnLinesCtrl.ts";
import "./SignCtrl.ts";
import "./TrainRewardCtrl.ts";
import "./TreeCtrl.ts";
import "./WinEffectCtrl.ts";
