/*
 * Fills a window with the rows of the function table and lets a press on a row fetch its gift. The
 * state of a row is worked out anew from the player's record whenever it is needed, for the order,
 * the colour and the press alike. A fetched gift raises FUNOPEN_SORT_LIST, which the window hears
 * to build its list again, so that the taken row sinks towards the end.
 */
import { E } from "../../../../common/E.ts";
import { Evt } from "../../../../common/Evt.ts";
import { GG } from "../../../../common/GameGlobal.ts";
import { FunOpen } from "../../../../common/names/FunOpen.ts";
import { Gacha } from "../../../../common/names/Gacha.ts";
import { UI } from "../../../../common/names/UI.ts";
import { resPaths } from "../../../../common/resPaths.ts";
import { DB, Lang } from "../../../../config/DB.ts";
import { DBC } from "../../../../config/DBC.ts";
import { clientPlayer } from "../../../../model/player/rootPlayer.ts";
import { NetMgr } from "../../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { CellCtrl } from "../../../../ui/CellCtrl.ts";
import { oneAtATime } from "../../../../ui/oneAtATime.ts";
import { ask } from "../../../../ui/refusal.ts";
import { FunctionOpenItemUI, FunctionOpenUI } from "../../../../ui/resui/Interface/guide.ts";

/** What waits comes first, then what is to come, then what is over. */
enum FunctionState {
  /**
   * The numbers are sort keys: listedFunctions subtracts them, so the order of the members here is
   * the order on the screen.
   */
  Waiting,
  Locked,
  Taken,
}

/**
 * Openness is asked first, so a function that isn't open counts as locked whatever the record says
 * of its reward. The player must be loaded by then.
 */
function stateOf(id: number): FunctionState {
  const { functionOpen } = clientPlayer()!;
  if (!functionOpen.isFunctionOpen(id)) return FunctionState.Locked;
  return functionOpen.isRewardRecved(id) ? FunctionState.Taken : FunctionState.Waiting;
}

/** The functions of the game in the order of the window. */
export const listedFunctions = (): number[] =>
  DBC.functionOpen
    .rows()
    .filter(({ id, sort }) => id && sort)
    .sort((a, b) => stateOf(a.id) - stateOf(b.id) || a.sort - b.sort)
    .map(({ id }) => id);

/** A function of the game: what opens it, and a gift for the day when it does. */
class FunctionOpenItemCtrl extends CellCtrl<FunctionOpenItemView> {
  private id = 0;

  constructor(view: FunctionOpenItemView) {
    super(view);
    view.img_bg.on("click", this.press, this);
  }

  private get condition(): string {
    return E.get(FunOpen.Evt.FUNOPEN_GET_OPEN_CONDITION_LABEL, this, [this.id]) ?? "";
  }

  setData(id: number) {
    this.id = id;
    const { img_icon, lab_name, lab_desc, lab_openCondition, iconView } = this.view!;
    const { name, icon, description, reward } = DBC.functionOpen.need(id);
    img_icon.skin = `${resPaths.RES_FUNC_PATH}${icon}.png`;
    lab_name.text = name;
    lab_desc.text = description;
    lab_openCondition.text = this.condition;
    lab_openCondition.color = stateOf(id) === FunctionState.Locked ? GG.Setting.COLOR_RED : GG.Setting.COLOR_GREEN;
    // Set both ways, so that a cell which has shown a gift can serve a row without one. Of several
    // rewards only the first is drawn.
    iconView.visible = reward.length > 0;
    if (!reward[0]) return;
    iconView.control.setData(UI.Icon.Em.Item, reward[0].cid, reward[0].count);
    iconView.control.setName("");
    iconView.control.setIconEnable(false);
  }

  @oneAtATime
  private async press() {
    // Copied before the wait, since setData may give this cell another function while the request
    // runs. The drop shown afterwards still belongs to the reward that was asked for.
    const { id } = this;
    const state = stateOf(id);
    if (state === FunctionState.Locked) E.event(Evt.TIP_NOTICE, this, [this.condition + Lang("open")]);
    // A locked row has shown its condition by now and a taken one does nothing. A refused request
    // ends here too, so the events below follow a reward that was really given.
    if (state !== FunctionState.Waiting || !(await ask(NetMgr.inst.rpc.functionOpen.recvReward(id)))) return;
    E.event(Gacha.Evt.GACHA_POP_REWARDUI_BY_REWARD_DROP, this, [DB.FunctionOpenJson.get(id)!]);
    E.event(FunOpen.Evt.FUNOPEN_SORT_LIST, this);
    E.event(FunOpen.Evt.FUNOPEN_UPDATE_MAIN_SHOW, this);
  }
}
export class FunctionOpenItemView extends FunctionOpenItemUI {
  override control = new FunctionOpenItemCtrl(this);
}

export class FunctionOpenView extends FunctionOpenUI {}

@BaseUiCtrl.bindView(FunctionOpenView, UI.UICtrlEnum.FunctionOpenCtrl)
export class FunctionOpenCtrl extends BaseUiCtrl<FunctionOpenView> {
  constructor() {
    super();
    for (const scene of ["FunctionOpen", "FunctionOpenItem"]) this.addUrl(`resui/Interface/guide/${scene}.json`);
  }

  override create() {
    super.create();
    const { list_funcOpen: list } = this.view!;
    list.itemRender = FunctionOpenItemView;
    list.renderHandler = (row: FunctionOpenItemView, i) => row.control.setData(list.array[i]);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.hear(FunOpen.Evt.FUNOPEN_SORT_LIST, this.refresh);
    this.refresh();
  }

  private refresh() {
    this.view!.list_funcOpen.array = listedFunctions();
  }
}
