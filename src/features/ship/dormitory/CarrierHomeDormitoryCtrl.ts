import { DecorationAreaType } from "../../../common/names/Carrier.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Box } from "../../../engine/controls/Box.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import { CabinType } from "../../../model/home/homeTypes.ts";
import type { Room } from "../../../model/home/roomRecords.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ask } from "../../../ui/refusal.ts";
import { CarrierHomeDormitoryUI } from "../../../ui/resui/Interface/carrier.ts";
import { tellStrength } from "../../gear/strengthen/tellStrength.ts";
import { CarrierMgr } from "../CarrierMgr.ts";
import type { CabinPair } from "../records.ts";
import { DressMode } from "./DressMode.ts";
import { FurnitureNode, roomPicture } from "./FurnitureNode.ts";
import type { Decoration } from "./RoomDraft.ts";
import { RoomDraft } from "./RoomDraft.ts";
import { RoomTasks, solveRoomTask } from "./RoomTasks.ts";

const { Ground, Wall, Top } = DecorationAreaType;

export enum RoomState {
  /** It is built. */
  OPEN = 0,
  /** The dormitory's level allows it. */
  UNLOCK = 1,
  LOCK = 2,
}

/** Tells the player while pictures are on their way. */
interface Loads {
  loadPicture(url: string): void;
}

/** One room of a dormitory, as it was saved or as the player is arranging it. */
export class CarrierHomeDormitoryCtrl extends CellCtrl<CarrierHomeDormitoryView> {
  roomState = RoomState.LOCK;
  draft?: RoomDraft;
  readonly furniture = new Map<Decoration, FurnitureNode>();
  private dormitory?: CabinPair;
  private roomId = 0;
  private listCtrl?: Loads;
  private readonly tasks: RoomTasks;
  private readonly dress: DressMode;

  constructor(view: CarrierHomeDormitoryView) {
    super(view);
    this.dress = new DressMode(this, view);
    this.tasks = new RoomTasks(view.box_hero, () => this.isEditing);
  }

  get isEditing(): boolean {
    return this.dress.isOn;
  }
  /** What the player's state holds of it. */
  get room(): Room | undefined {
    return this.dormitory?.cabin.rooms.room[this.roomId];
  }

  setData(dormitory: CabinPair | undefined, roomId: number, state: RoomState, listCtrl: Loads) {
    this.dormitory = dormitory;
    this.roomId = roomId;
    this.roomState = state;
    this.listCtrl = listCtrl;
    const { box_unLock, img_lock, lab_unlock } = this.view!;
    box_unLock.visible = state !== RoomState.OPEN;
    img_lock.visible = state === RoomState.LOCK;
    if (state === RoomState.OPEN) this.resetAllGuide();
    else lab_unlock.text = state === RoomState.LOCK ? unlockText(roomId) : "待建造";
  }

  /** Marks the current room. */
  setSelect(isSelected: boolean) {
    this.view!.img_light.visible = isSelected;
  }

  /** Draws the room anew as it was saved, with all that its decorations want of the player. */
  resetAllGuide() {
    const { room, dormitory } = this;
    if (!room || !dormitory) return;
    const { homeDecorate, guide } = NetMgr.inst.player;
    for (const node of this.furniture.values()) node.destroy();
    this.furniture.clear();
    this.draft = new RoomDraft(room, homeDecorate.bag);
    for (const piece of this.draft.pieces) this.addFurniture(piece);
    for (const backdrop of this.draft.backdrops) this.showBackdrop(backdrop);
    this.tasks.show(guide, solveRoomTask(guide, dormitory.pos, this.roomId), this.furniture.values());
  }

  // ---- decorations

  boxOf(area: DecorationAreaType): Box {
    const { box_groundDecoration, box_wallDecoration, box_topDecoration } = this.view!;
    return { [Ground]: box_groundDecoration, [Wall]: box_wallDecoration, [Top]: box_topDecoration }[area];
  }

  addFurniture(piece: Decoration): FurnitureNode {
    const node = new FurnitureNode(piece);
    this.furniture.set(piece, node);
    return this.boxOf(node.area).addChild(node);
  }

  removeFurniture(piece: Decoration) {
    this.furniture.get(piece)?.destroy();
    this.furniture.delete(piece);
  }

  /** What comes later in the draft lies in front. */
  sortFurniture() {
    for (const [z, piece] of this.draft!.pieces.entries()) this.furniture.get(piece)!.zIndex = z;
  }

  showBackdrop({ id }: Decoration) {
    const { img_groundBg, img_wallBg, img_upBg } = this.view!;
    const { type, activeIcon } = DBC.homeDecrate.need(id);
    const areas: Record<number, Image> = { [Ground]: img_groundBg, [Wall]: img_wallBg, [Top]: img_upBg };
    const url = roomPicture(activeIcon);
    this.listCtrl?.loadPicture(url);
    areas[type].skin = url;
  }

  // ---- dress mode

  get level(): number {
    return this.dormitory?.cabin.level ?? 0;
  }
  /** Room for furniture. */
  get most(): number {
    return this.dormitory?.cabin.getDormitoryLevelCfg()?.decorateNum ?? 0;
  }

  /** Whether it differs from what was saved. */
  get isChanged(): boolean {
    return Object.values(this.draft!.changesTo(this.room!)).some((list) => list.length > 0);
  }

  /**
   * True when the room is as the player has arranged it. What the server refuses stays in his hands, and so does what he
   * has changed since he asked.
   */
  async save(): Promise<boolean> {
    if (!this.isChanged) return true;
    const { remove, add, move, change } = this.draft!.changesTo(this.room!);
    const { home } = NetMgr.inst.rpc;
    const asked = await ask(home.setRoomDecorate(this.dormitory!.pos, this.roomId, remove, add, move, change));
    if (asked) tellStrength();
    return !!asked && !!this.view && !this.isChanged;
  }

  startDress() {
    this.dress.start();
  }
}

function unlockText(roomId: number): string {
  const level = CarrierMgr.inst.getRoomUnlockLevelByNum(roomId);
  return level ? `${DBC.homeCabin.need(CabinType.Dormitory).name}Lv.${level}解锁` : Lang("unOpen");
}

export class CarrierHomeDormitoryView extends CarrierHomeDormitoryUI {
  override control = new CarrierHomeDormitoryCtrl(this);

  getControl(): CarrierHomeDormitoryCtrl {
    return this.control;
  }
}
