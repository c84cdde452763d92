import "./ChatCtrl.ts";
import "./ChatBlackCtrl.ts";
