import "./CollegeCtrl.ts";
import "./IndexBottomBarCtrl.ts";
import "./IndexCtrl.ts";
import "./IndexLeftBarCtrl.ts";
import "./IndexRightBarCtrl.ts";
import "./IndexTopBarCtrl.ts";
import "./QuicklyCtrl.ts";
