import "./BlackShopCtrl.ts";
