import "./CarrierHomeDormitoryListCtrl.ts";
import "./CarrierHomeDormitoryInfoCtrl.ts";
