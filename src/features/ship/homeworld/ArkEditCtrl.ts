/*
 * Runs the screen on which the player builds cabins and furniture and arranges the cabins of his
 * home. Two modes share one list: in Create a click shows the price in the BuildPanel, in Edit it
 * hands a cabin to the HomelandComp of the current world. Mode and tab together decide what the
 * list holds, so a change of either fills it again. The layout itself lives in the HomelandComp;
 * update asks it in each frame what is selected and allowed, and sets the buttons accordingly. A
 * cabin just built leads straight into Edit to be placed.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Carrier } from "../../../common/names/Carrier.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { CabinType } from "../../../model/home/homeTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { ArkEditUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { tellLack } from "../../gear/strengthen/tellLack.ts";
import { CarrierMgr } from "../CarrierMgr.ts";
import { partOf } from "../partOf.ts";
import { BuildPanel, ROOM_PICTURES } from "./BuildPanel.ts";
import { HomelandComp } from "./HomelandComp.ts";

const { ArkMainCtrl, ArkEditCtrl: ID } = UI.UICtrlEnum;
const { Bridge, UAV, Collection, Banquet } = CabinType;
const { Room, Product, Decorate } = Carrier.RoomType;

enum EditState {
  Create = 1,
  Edit = 2,
}

/**
 * Kinds that the list of things to build leaves out, though the table has them.
 */
const NOT_BUILT: number[] = [Bridge, UAV, Collection, Banquet];
/**
 * Scale of the button whose mode is not active.
 */
const SMALL = 0.8;
/** Of the buttons from what they are about. */
const GAP = 10;

export class ArkEditView extends ArkEditUI {}

/** Here players build cabins and furniture, and arrange their home. */
@BaseUiCtrl.bindView(ArkEditView, ID)
export class ArkEditCtrl extends BaseUiCtrl<ArkEditView> {
  /**
   * Undefined until the screen is displayed, so that the first choice of a mode counts as a
   * change.
   */
  private mode?: EditState = undefined;
  private tab: Carrier.RoomType = Room;
  /** The kind of cabin, or the furniture. */
  private chosen?: number = undefined;
  private panel!: BuildPanel;

  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Interface/rezirevaro/ArkEdit.json");
    this.addUrl("res/atlas/res/ark.atlas");
  }

  /**
   * Undefined while the world has another mode or there is none. Callers therefore use ?. or a
   * default, and the screen still works without a homeland.
   */
  private get homeland(): HomelandComp | undefined {
    const mode = current.world?.mode;
    return mode instanceof HomelandComp ? mode : undefined;
  }

  override create() {
    super.create();
    const view = this.view!;
    this.panel = new BuildPanel(view);
    view.img_create.on("click", () => this.changeEditType(EditState.Create));
    view.img_edit.on("click", () => this.changeEditType(EditState.Edit));
    view.btn_guestD.on("click", () => this.onSelectRoomTypeClick(Room));
    view.btn_productionD.on("click", () => this.onSelectRoomTypeClick(Product));
    view.btn_carryD.on("click", () => this.onSelectRoomTypeClick(Decorate));
    view.btn_create.on("click", this.onCreateClick, this);
    view.btn_sure.on("click", () => this.homeland?.placeSelection());
    view.btn_cancel.on("click", () => this.homeland?.recycleSelection());
    view.btn_save.on("click", this.onSaveClick, this);
    view.btn_reset.on("click", this.onClearEditClick, this);
    view.img_preview.on("click", this.onPreviewClick, this);
    view.btn_back.on("click", this.onCloseClick, this);
    view.btn_home.on("click", () => WorldMgr.inst.switchToMainCity());
    const { list_decoration: list } = view;
    // Reads the array at the time of the call, so the handlers stay right when resetList puts in
    // another one.
    list.renderHandler = (cell: Node, i) => this.onListRender(cell, list.array[i]);
    list.pointerHandler = ({ type }, i) => type === "click" && this.onListClick(list.array[i]);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // Quests and people lead here too.
    RV.UI.close(ArkMainCtrl);
    // Forgets the mode of the last visit. Otherwise changeEditType would return at once if that
    // was Create, and the scales would not be set.
    this.mode = undefined;
    this.onSelectRoomTypeClick(Room);
    this.changeEditType(EditState.Create);
    this.initView();
    clock.everyFrame(this, this.update);
  }

  private initView() {
    const { lab_roomNum, lab_productionNum, lab_peopleNum, lab_decorateNum } = this.view!;
    const [rooms, roomsMax] = CarrierMgr.inst.getRoomNumDetailByType(Room);
    const [products, productsMax] = CarrierMgr.inst.getRoomNumDetailByType(Product);
    // Without a level of the bridge the number allowed falls back to 0.
    const { allNum = 0 } = NetMgr.inst.player.home.getBridgeLevelCfg() ?? {};
    lab_roomNum.text = `${rooms}/${roomsMax}`;
    lab_productionNum.text = `${products}/${productsMax}`;
    lab_peopleNum.text = `${rooms + products}/${allNum}`;
    lab_decorateNum.text = "0/0";
    this.resetList();
  }

  // ---- list

  private resetList() {
    // The open details belong to an entry of the old list, so they go before the new one is shown.
    this.panel.hide();
    this.view!.list_decoration.array = this.listed();
  }

  /** Kinds of cabins, or furniture. */
  private listed(): number[] {
    const isEdit = this.mode === EditState.Edit;
    // Furniture is only made here, not arranged, so its tab is empty in Edit.
    if (this.tab === Decorate) return isEdit ? [] : DB.HomeDecrateJson.keys();
    if (isEdit) return this.homeland?.collectTypeIDs(false) ?? [];
    const isOfTab = (id: number) => !NOT_BUILT.includes(id) && DB.HomeCabinJson.get(id)!.type === this.tab;
    return DB.HomeCabinJson.keys().filter(isOfTab);
  }

  private onListRender(cell: Node, id: number) {
    const isCabin = this.tab !== Decorate;
    const icon = isCabin ? DB.HomeCabinJson.get(id)!.icon : DB.HomeDecrateJson.get(id)!.unActiveIcon;
    partOf<Image>(cell, "img_icon").skin = ROOM_PICTURES + icon;
    partOf(cell, "lab_name").text = this.nameOf(id);
    // Only cabins show a number; for furniture the label is emptied, as a cell may still hold the
    // text of another entry.
    partOf(cell, "lab_num").text = isCabin ? `数量：${this.countOf(id)}` : "";
  }

  private nameOf(id: number): string {
    return (this.tab === Decorate ? DB.HomeDecrateJson : DB.HomeCabinJson).get(id)!.name;
  }

  /**
   * In Edit one number, as counted by the homeland. In Create what exists and what may exist, so
   * two cabins of five read "2/5".
   */
  private countOf(type: CabinType): string {
    if (this.mode === EditState.Edit) return `${this.homeland?.statisticCabinNum(type, false) ?? 0}`;
    return `${CarrierMgr.inst.getAllArkCabinNumByType(type)}/${CarrierMgr.inst.getArkCabinCanCreateNum(type)}`;
  }

  /**
   * Remembers the choice for onCreateClick. In Edit the click already brings a cabin into the
   * layout, in Create it only opens the panel.
   */
  private onListClick(id: number) {
    this.chosen = id;
    if (this.mode === EditState.Edit) {
      this.onShowTipMsg(id);
      this.homeland?.newCabin(id);
    } else if (this.tab === Decorate) this.panel.showDecoration(id);
    else this.panel.showCabin(id);
  }

  private onShowTipMsg(id: number) {
    const { img_tipMsg, lab_tipName, lab_tipMsg } = this.view!;
    img_tipMsg.visible = true;
    lab_tipName.text = this.nameOf(id);
    lab_tipMsg.text = "拖到空处，再点“确定”";
  }

  private onSelectRoomTypeClick(tab: Carrier.RoomType) {
    this.tab = tab;
    const { btn_guestL, btn_productionL, btn_carryL } = this.view!;
    // Each tab has two pictures: the one ending in D takes the click, the one ending in L is shown
    // while its tab is active.
    btn_guestL.visible = tab === Room;
    btn_productionL.visible = tab === Product;
    btn_carryL.visible = tab === Decorate;
    this.resetList();
  }

  // ---- modes

  private changeEditType(mode: EditState) {
    // A second click on the active mode must not begin the edit again and lose what is selected in
    // the list.
    if (mode === this.mode) return;
    const { img_create, img_edit } = this.view!;
    img_create.scale.set(mode === EditState.Create ? 1 : SMALL);
    img_edit.scale.set(mode === EditState.Edit ? 1 : SMALL);
    // Asks for the old mode, so it has to come before the assignment. The list is filled last,
    // because its content depends on the new mode.
    if (this.mode === EditState.Edit) this.homeland?.endEdit();
    this.mode = mode;
    if (mode === EditState.Edit) this.homeland?.beginEdit();
    this.resetList();
  }

  @oneAtATime
  private async onCreateClick(touch: Touch) {
    // Holds on to kind and tab, since the player can click on other things while the server is
    // asked.
    const { chosen, tab } = this;
    if (!chosen) return;
    const { home } = NetMgr.inst.player;
    const { home: rpc } = NetMgr.inst.rpc;
    const isCabin = tab !== Decorate;
    // Checks with the player's own model first, so a lack is told at the button without a call to
    // the server.
    const [isAllowed, code] = isCabin
      ? home.checkCanCreateCabin(chosen, DB.HomeCabinJson.get(chosen)!.subtype)
      : home.checkCanAddDecorate(chosen);
    if (!isAllowed) return tellLack(touch, code, this.panel.costs);
    // Taken before the wait, because nameOf looks at the current tab to choose its table.
    const name = this.nameOf(chosen);
    const built = await ask<unknown>(isCabin ? rpc.createCabin(chosen) : rpc.addDecorate(chosen, 1));
    // Stops if nothing came back, or if the screen was removed during the wait.
    if (!built || !this.view) return;
    const next = isCabin ? "给它找个地方" : "去船员舱里摆上吧";
    E.event(Evt.TIP_NOTICE, this, [`${name}做好了，${next}`]);
    this.initView();
    if (!isCabin) return;
    // The order matters: beginEdit has to run before the click, and only in Edit does the click
    // pass the new cabin to the homeland.
    this.changeEditType(EditState.Edit);
    this.onListClick(chosen);
  }

  // ---- layout

  private onSaveClick() {
    this.initView();
    // The numbers are renewed once more when the save is through, unless the screen has gone by
    // then. Without a homeland the whole chain is skipped.
    void this.homeland?.save().then(() => this.view && this.initView());
  }

  private onClearEditClick() {
    this.initView();
    this.homeland?.reset();
  }

  private onPreviewClick() {
    if (this.homeland?.isPreviewing) this.homeland.endPreview();
    else this.homeland?.beginPreview();
  }

  private onCloseClick() {
    // Going back to Create ends an edit that is under way; if Create is active already, it does
    // nothing.
    this.changeEditType(EditState.Create);
    this.homeland?.endPreview();
    RV.UI.close(ID);
    RV.UI.open(ArkMainCtrl);
  }

  /**
   * Runs in each frame, because the selection moves with the finger and the homeland is polled
   * rather than listened to.
   */
  private update() {
    const { homeland } = this;
    if (!homeland) return;
    const { img_conform, img_tipMsg, btn_sure, btn_save, btn_reset, box_decoration } = this.view!;
    const selected = homeland.getSelectionRectOnStage();
    img_conform.visible = !!selected;
    // Can only hide the tip, never show it. onShowTipMsg shows it, and it goes when nothing is
    // selected any more.
    img_tipMsg.visible &&= !!selected;
    if (selected) {
      // The buttons stand 10 to the right of the selection, but stay 10 inside the right edge.
      // With a view of 750 and buttons of 200 they go no further than 540.
      const beside = selected.x + selected.width + GAP;
      img_conform.pos(Math.min(beside, this.view!.width - img_conform.width - GAP), selected.y);
    }
    btn_sure.gray = !homeland.canPlaceSelection();
    btn_save.visible = btn_reset.visible = homeland.canSave;
    // Shows what it would cover.
    box_decoration.visible = !homeland.isPreviewing;
    // The homeland reports that the cabins to be listed have changed, so list and counts are built
    // anew.
    if (homeland.popRefreshEvent()) this.resetList();
  }

  override onViewRemove() {
    // Ends the calls of update, which reads the view and must not run after it is removed.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
