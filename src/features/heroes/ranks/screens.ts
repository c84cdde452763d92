import "./RankMainCtrl.ts";
import "./RankSuccessCtrl.ts";
import "./VocationSelectCtrl.ts";
