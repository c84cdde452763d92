import "./ShopMainCtrl.ts";
import "./ShopPopupCtrl.ts";
