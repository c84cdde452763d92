import "./ExpCtrl.ts";
import "./UseLiquidMedicineCtrl.ts";
import "./UsePetsCtrl.ts";
