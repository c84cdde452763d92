/*
 * Shows the ship's dormitories in a list and the rooms of the chosen one in a grid. `initView` has
 * missing dormitories and rooms created, reads the cabins anew and calls `show`, which gives every
 * room its state; later changes come back to `show` through `refresh` or `build`. `showTools`
 * decides which buttons fit the view, from afar, inside a room or while dressing it. Rooms are
 * numbered from 1 on the server's side but from 0 in the grid, so indexes are shifted wherever the
 * two meet.
 */
import { E } from "../../../common/E.ts";
import { Carrier } from "../../../common/names/Carrier.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import { loader } from "../../../engine/Loader.ts";
import type { Node } from "../../../engine/Node.ts";
import { CabinType, harvestType } from "../../../model/home/homeTypes.ts";
import type { decorateTask } from "../../../model/quest/questRecords.ts";
import { TaskType } from "../../../model/quest/questTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import type { Routine } from "../../../ui/Routines.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { CarrierHomeDormitoryListUI } from "../../../ui/resui/Interface/carrier.ts";
import { getHeroActorHeadIconUrl } from "../../heroes/resourcePaths.ts";
import { CarrierMgr } from "../CarrierMgr.ts";
import type { CabinPair } from "../records.ts";
import { askToPay } from "./askToPay.ts";
import { RoomState } from "./CarrierHomeDormitoryCtrl.ts";
import { RoomGrid } from "./RoomGrid.ts";
import type { RoomTask } from "./RoomTasks.ts";

const { UICtrlEnum } = UI;
const { Dormitory } = CabinType;

/**
 * The grid's rooms have the ids 1 to 9, and `show` gives each of them a state.
 */
const ROOMS = 9;
const FEWEST_CELLS = 5;

/** The ship around this screen, whose heroes walk in the room on view. */
interface Ship {
  changeHerosParent(box: Node): void;
}

export class CarrierHomeDormitoryListView extends CarrierHomeDormitoryListUI {}

/** The dormitories of the ship, and the rooms of the chosen one. */
@BaseUiCtrl.bindView(CarrierHomeDormitoryListView, UICtrlEnum.CarrierHomeDormitoryListCtrl)
export class CarrierHomeDormitoryListCtrl extends BaseUiCtrl<
  CarrierHomeDormitoryListView,
  "CarrierHomeDormitoryListCtrl"
> {
  /** Set by whoever opens the screen. */
  homeMainCtrl?: Ship;
  /** Stays chosen until the next visit. */
  private selectIndex = -1;
  /**
   * Filled anew by `initView`. `selectIndex` is an index into this list, not a cabin's `pos`.
   */
  private dormitories: CabinPair[] = [];
  private grid!: RoomGrid;
  /** Backdrops that are here, of those on their way. */
  private roomResNum = 0;
  /**
   * Both counts only go up; the notice is shown while they differ.
   */
  private roomResMax = 0;
  private selectedDecTask?: RoomTask;

  constructor() {
    super();
    this.addUrl("resui/Interface/carrier/CarrierHomeDormitoryList.json");
    this.addUrl("resui/Interface/carrier/CarrierHomeDormitoryListItem.json");
    this.addUrl("resui/Interface/carrier/CarrierHomeDormitory.json");
    this.addUrl("res/atlas/res/carrier.atlas");
  }

  /**
   * Undefined before the first choice, when the index is -1, and when the index lies beyond the
   * list.
   */
  private get dormitory(): CabinPair | undefined {
    return this.dormitories[this.selectIndex];
  }

  override create() {
    super.create();
    const view = this.view!;
    this.grid = new RoomGrid(
      view,
      (index) => this.onRoomClick(index),
      () => this.showTools(),
    );
    view.list_dormitory.renderHandler = (cell: Node, index) => this.onListRender(cell, index);
    // The list reports other pointer events too, and only a click may choose.
    view.list_dormitory.pointerHandler = (touch, index) => touch.type === "click" && this.clickList(index);
    view.img_liveInfo.on("click", () => this.openLodgers(this.dormitory));
    view.btn_lvUp.on("click", () => openScreen(UICtrlEnum.CarrierHomeRoomLvUpCtrl, [Dormitory, this.dormitory]));
    view.btn_harvest.on("click", this.onOneKeyGet, this);
    view.btn_dress.on("click", this.startDress, this);
    const { guide } = NetMgr.inst.rpc;
    // The two answers differ only in the call they make; `answerTask` supplies the type and the
    // key of the task that is open.
    view.btn_sure.on("click", () => this.answerTask((type, key) => guide.addDecrateTask(type, key)));
    view.btn_cancel.on("click", () => this.answerTask((type, key) => guide.delDecrateTask(type, key)));
    // Closes the question without sending anything, so the task stays unanswered.
    view.btn_wait.on("click", () => this.askForTask(undefined));
    for (const button of [view.btn_back, view.btn_home]) button.on("click", this.closeDormitoryList, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Carrier.Evt.ROOM_END_DRESS, this.showTools);
    this.hear(Carrier.Evt.ROOM_LEVELUP_REFRESH, () => this.co(this.initView()));
    this.hear(Carrier.Evt.ROOM_DECORATE_TASK, ([task]) => this.askForTask(task));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const task: decorateTask | undefined = this.params?.[1];
    // A task names its room from 1, so room 4 becomes index 3. Without a task both arguments are
    // undefined, which keeps the chosen dormitory and lets `room` fall back to the grid's current
    // one.
    this.co(this.initView(task?.cabinId, task && task.roomId - 1));
  }

  // ---- dormitories

  /** Builds what the ship's level allows, and shows it. */
  private *initView(pos?: number, room = this.grid.current): Routine {
    // Dormitories come before their rooms, and both before the cabins are read, so that the list
    // includes what has just been created.
    yield CarrierMgr.inst.checkCreateDormitory();
    yield CarrierMgr.inst.checkCreateRoom();
    const cabins = Object.entries(NetMgr.inst.player.home.getCabinAndSoltByType(this.params![0]));
    this.dormitories = cabins.map(([key, cabin]) => ({ pos: Number(key), cabin }));
    // Gives -1 when no dormitory was asked for or the one asked for isn't there; the earlier
    // choice then stands.
    const wanted = this.dormitories.findIndex((dormitory) => dormitory.pos === pos);
    if (wanted >= 0) this.selectIndex = wanted;
    // Falls back to the first one on the first visit, or when the old index no longer fits the
    // list.
    if (!this.dormitory) this.selectIndex = 0;
    this.show(room);
  }

  /**
   * An arrow function, so it keeps `this` when it is handed to the lodgers' screen as a callback.
   * It may run after this screen has closed, hence the check.
   */
  private readonly refresh = () => {
    if (this.view) this.show(this.grid.current);
  };

  private show(room: number) {
    const { dormitories, dormitory, grid, view } = this;
    const places = Math.max(FEWEST_CELLS, dormitories.length);
    // Pads the list to at least five cells: two dormitories give two entries and three undefined
    // ones, which are drawn as locked.
    view!.list_dormitory.array = Array.from({ length: places }, (_, i) => dormitories[i]);
    if (!dormitory) return;
    const { cabin } = dormitory;
    const built = cabin.getRoomNum();
    const allowed = cabin.getDormitoryLevelCfg()?.roomNum ?? 0;
    for (let roomId = 1; roomId <= ROOMS; roomId++) {
      // With 3 rooms built and 5 allowed, rooms 1 to 3 are open, 4 and 5 can be built, and 6 to 9
      // are locked. Rooms that aren't built get no dormitory.
      if (roomId <= built) grid.at(roomId).setData(dormitory, roomId, RoomState.OPEN, this);
      else grid.at(roomId).setData(undefined, roomId, roomId <= allowed ? RoomState.UNLOCK : RoomState.LOCK, this);
    }
    grid.select(room, 0);
    const lodger = NetMgr.inst.player.hero.getHero(cabin.heroUid);
    view!.lab_liveInfo.text = lodger ? `入住：${DBC.heroVocation.need(lodger.cid).name}` : "还没有人入住";
  }

  private onListRender(cell: Node, index: number) {
    const part = (name: string) => cell.childByName<Image>(name)!;
    const { [index]: dormitory } = this.dormitories;
    // A missing dormitory gives -1 just as an empty one does, so the plus sign below has to check
    // for the dormitory as well.
    const lodger = dormitory?.cabin.heroUid ?? -1;
    part("img_lock").visible = !dormitory;
    part("img_add").visible = !!dormitory && lodger === -1;
    part("img_hero").skin = lodger === -1 ? "" : getHeroActorHeadIconUrl(lodger);
    part("img_selectIcon").visible = index === this.selectIndex;
  }

  /** An empty one waits for somebody to move in. */
  private clickList(index: number) {
    const { [index]: dormitory } = this.dormitories;
    if (!dormitory) return;
    this.selectIndex = index;
    // Redraws before the lodgers' screen opens, so the mark and the rooms already belong to the
    // new choice.
    this.refresh();
    if (dormitory.cabin.heroUid === -1) this.openLodgers(dormitory);
  }

  private openLodgers(dormitory?: CabinPair) {
    if (dormitory) openScreen(UICtrlEnum.CarrierHomeDormitoryInfoCtrl, [dormitory, this.refresh]);
  }

  /** Collects what all dormitories have brought forth. */
  @oneAtATime
  private async onOneKeyGet() {
    const { player, rpc } = NetMgr.inst;
    // Keeps the dormitories whose count of harvests is neither missing nor 0.
    const canGetData = this.dormitories.filter(({ pos }) => player.home.cabins[pos]?.getMoneyTimes());
    if (canGetData.length === 0) return tellRefusal("not_done");
    // One request at a time, each reward shown as it comes. The first refusal ends the round, and
    // what was collected before it stays collected.
    for (const { pos } of canGetData) {
      const harvest = await ask(rpc.home.harvest(harvestType.cabin, pos));
      if (!harvest) return;
      E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [harvest.answer]);
    }
  }

  // ---- rooms

  private onRoomClick(index: number) {
    const { grid, dormitory } = this;
    // Clicks choose a room only from afar; inside a room they do nothing here.
    if (grid.isBigRoom || !dormitory) return;
    const { roomState } = grid.at(index + 1);
    if (roomState === RoomState.OPEN) grid.select(index);
    else if (roomState === RoomState.UNLOCK) this.offerRoom(dormitory);
  }

  /** Rooms are built in their order, whichever the player has chosen. */
  private offerRoom({ cabin, pos }: CabinPair) {
    // With 3 rooms built the next is room 4, and its cost is looked up with 3, the number already
    // there.
    const roomId = cabin.getRoomNum() + 1;
    askToPay("是否建设宿舍房间", "建设", cabin.getCreateRoomCost(roomId - 1), () => {
      // Checked when the player agrees and not when the question opens, as his means may have
      // changed in between.
      const [canBuild, code] = cabin.checkCanAddRoom(roomId);
      if (canBuild) void this.build(pos, roomId);
      else tellRefusal(code);
    });
  }

  @oneAtATime
  private async build(pos: number, roomId: number) {
    const asked = await ask(NetMgr.inst.rpc.home.addRoom(pos, roomId));
    // Goes to the new room: room 4 is index 3. If the screen was closed during the request,
    // nothing is drawn.
    if (asked && this.view) this.show(roomId - 1);
  }

  /** Tells how many pictures are still on their way. */
  loadPicture(url: string) {
    // Raised before the load starts, so that the count of arrivals can't run ahead even if the
    // loader answers at once.
    this.roomResMax += 1;
    this.showLoad();
    const arrived = () => {
      this.roomResNum += 1;
      this.showLoad();
    };
    loader.load(url, arrived, { group: this.resGroup });
  }

  private showLoad() {
    // A picture may arrive after the screen has closed; it is still counted but no longer shown.
    if (!this.view) return;
    const { img_load, lab_load } = this.view;
    img_load.visible = this.roomResNum < this.roomResMax;
    lab_load.text = `加载中...(${this.roomResNum}/${this.roomResMax})`;
  }

  // ---- dress mode

  private startDress() {
    // Only a built room has a draft to work on.
    if (this.grid.room.roomState !== RoomState.OPEN) return;
    this.grid.room.startDress();
    this.showTools();
  }

  /** From afar one sees the dormitories; in a room one can furnish it. */
  private showTools() {
    const { grid, view } = this;
    const isFar = !grid.isBigRoom;
    const isDressing = grid.room.isEditing;
    for (const part of ["list_dormitory", "img_liveInfo", "btn_lvUp", "btn_harvest"] as const)
      view![part].visible = isFar;
    view!.btn_dress.visible = !isFar && !isDressing;
    // These are there from afar and inside a room alike, and go only while the room is being
    // furnished.
    view!.box_direction.visible = view!.box_top.visible = !isDressing;
    // The walking heroes move to the room on view, but only if it is built; otherwise they stay
    // where they are.
    if (grid.room.roomState === RoomState.OPEN) this.homeMainCtrl?.changeHerosParent(grid.room.view!.box_land);
  }

  private closeDormitoryList() {
    E.event(Carrier.Evt.CLOSE_ROOM, this, [Dormitory]);
    this.destroy();
  }

  // ---- tasks

  /** Without one the question goes. */
  private askForTask(task?: RoomTask) {
    // Kept because `answerTask` reads it when the player presses a button; clearing it makes later
    // answers do nothing.
    this.selectedDecTask = task;
    const { box_taskConfirm, lab_task } = this.view!;
    box_taskConfirm.visible = !!task;
    if (!task) return;
    const { name, desc } = DBC.task.need(task.task.taskId);
    lab_task.text = `${name}\n${desc}`;
  }

  @oneAtATime
  private async answerTask(call: (type: TaskType, key: number) => Promise<unknown>) {
    if (!this.selectedDecTask) return;
    // Taken out before the request, so that the right room is redrawn even if another task is
    // chosen meanwhile.
    const { task, taskIndex } = this.selectedDecTask;
    // A `suitId` of 0 marks a task about a single decoration; any other value makes it a suit
    // task. The index serves as the key in both cases.
    const asked = await ask(call(task.suitId === 0 ? TaskType.Decorate : TaskType.Suit, taskIndex));
    // After a refusal the question stays open, so the player can answer again.
    if (!asked || !this.view) return;
    // Redraws the room from its saved state, which also works out its tasks again. Room ids fit
    // `at` directly, without a shift.
    this.grid.at(task.roomId).resetAllGuide();
    this.askForTask(undefined);
  }
}
