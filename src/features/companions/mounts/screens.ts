import "./RideEffectCtrl.ts";
import "./RideInfoCtrl.ts";
import "./RideMainCtrl.ts";
import "./RideMasterCtrl.ts";
import "./RideSkinCtrl.ts";
import "./RideStarCtrl.ts";
