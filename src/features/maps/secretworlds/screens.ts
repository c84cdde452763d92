import "./BigWorldCtrl.ts";
import "./RemainsCtrl.ts";
