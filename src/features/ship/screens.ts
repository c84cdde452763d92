import "./CarrierCookConfirmCtrl.ts";
import "./CarrierCookCtrl.ts";
import "./CarrierHomeMainCtrl.ts";
import "./CarrierHomeRoomLvUpCtrl.ts";
