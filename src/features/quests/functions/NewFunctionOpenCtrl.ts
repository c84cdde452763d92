/*
 * Shows one newly opened function, whose id comes as the first parameter of the screen. The row of
 * that id fills the view on display and is looked up again when the player confirms. Confirming
 * strikes the function off the list in `FunOpenMgr`, whose next look then finds another one or
 * none.
 */
import { E } from "../../../common/E.ts";
import { FunOpen } from "../../../common/names/FunOpen.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DB, Lang } from "../../../config/DB.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { NewFunctionOpenUI } from "../../../ui/resui/Interface.ts";
import { FunOpenMgr } from "./FunOpenMgr.ts";

/** Between the name and the lines beside it. */
const GAP = 28;

export class NewFunctionOpenView extends NewFunctionOpenUI {}

/** Announces a function that has just opened. */
@BaseUiCtrl.bindView(NewFunctionOpenView, UI.UICtrlEnum.NewFunctionOpenCtrl)
export class NewFunctionOpenCtrl extends BaseUiCtrl<NewFunctionOpenView, "NewFunctionOpenCtrl"> {
  constructor() {
    super();
    this.addUrl("resui/Interface/NewFunctionOpen.json");
  }

  override create() {
    super.create();
    this.view!.btn_ok.on("click", this.onOK, this);
  }

  /**
   * Undefined for an unknown id, so both users check it; such a screen still plays its animation
   * and can be closed.
   */
  private get row() {
    return DB.FunctionOpenJson.get(this.params![0]);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { row } = this;
    const view = this.view!;
    view.ani1.play();
    if (!row) return;
    view.img_icon.skin = `${resPaths.RES_FUNC_PATH}${row.icon}.png`;
    view.lab_funcName.text = row.name;
    view.lab_desc.text = row.description;
    const condition = E.get(FunOpen.Evt.FUNOPEN_GET_OPEN_CONDITION_LABEL, this, [row.id]);
    view.lab_openCondition.text = condition ? condition + Lang("open") : "";
    const aside = view.lab_funcName.textWidth / 2 + GAP;
    view.img_left.centerX = -aside - view.img_left.width / 2;
    view.img_right.centerX = aside + view.img_right.width / 2;
  }

  private onOK() {
    const { row } = this;
    // Must come before the closing event, which arms the next look: an id still on the list would
    // be announced again.
    if (row) FunOpenMgr.ins.announced(row.id);
    if (row?.noviceId) E.event(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, this, [row.noviceId]);
    RV.UI.close(NewFunctionOpenCtrl);
    if (row) E.event(FunOpen.Evt.FUNOPEN_CLOSE_VIEW, this);
  }
}
