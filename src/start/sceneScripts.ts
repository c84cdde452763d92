import { registerClass } from "../engine/ClassRegistry.ts";
import { CtrlList } from "../ui/list/CtrlList.ts";
import { DropDownList } from "../ui/list/DropDownList.ts";

// Scenes name these classes by text, so they must be known before the first scene is built.
import "../engine/controls/kinds.ts";
import "../ui/hero/HeroSelect.ts";
import "../ui/hero/HeroSelectListCtrl.ts";
import "../ui/icon/IconBigView.ts";
import "../ui/icon/IconFuncBtnView.ts";
import "../ui/icon/IconView.ts";
import "../ui/list/SelectListView.ts";
import "../ui/prop/CloseScript.ts";
import "../ui/prop/SoundScript.ts";
import "../ui/red/RedHits.ts";

registerClass("prop.CtrlList", CtrlList);
registerClass("prop.DropDownList", DropDownList);
