import "./BoxSelectItemCtrl.ts";
import "./QuickUsePopCtrl.ts";
import "./UseItemPopUpCtrl.ts";
import "./BagCtrl.ts";
import "./HeroInfosCtrl.ts";
