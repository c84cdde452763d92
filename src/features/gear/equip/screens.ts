import "./EquipBagCtrl.ts";
import "./EquipDecomposeCtrl.ts";
import "./EquipIdentifyCtrl.ts";
import "./EquipStrengthenLevelUpCtrl.ts";
import "./GemMosaicCtrl.ts";
