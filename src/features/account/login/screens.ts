// The screens that the login opens by their ids.
import "./CertifyTipCtrl.ts";
import "./GameLvTipCtrl.ts";
import "./LoadingCtrl.ts";
import "./LoginAccountCtrl.ts";
import "./LoginChooseSerCtrl.ts";
import "./LoginEnterCtrl.ts";
import "./LoginGoogleCtrl.ts";
import "./LoginHelpCtrl.ts";
import "./LoginNoticeCtrl.ts";
import "./RealNameCertifyCtrl.ts";

export { LoginMainCtrl } from "./LoginMainCtrl.ts";
