import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import { ClassGachaResult } from "../item/ClassGachaResult.ts";
import { mergeItemSpecs } from "../item/ItemSetUtil.ts";
import { addTo } from "../util/addTo.ts";
import type { Check } from "../util/Check.ts";
import { now, TIME_SECOND } from "../util/TimeUtil.ts";
import { linkPiece, movePiece, unlinkPiece } from "./decorationChain.ts";
import {
  addFurniture,
  addRoom,
  canAddFurniture,
  canAddRoom,
  canChangeBackdrop,
  canDelFurniture,
  countFurniture,
  delFurniture,
  furnitureCfgs,
  roomCost,
} from "./dormitory.ts";
import { CabinType, CabinTypeRows, HomeRewardType, SetDecrateIndexType } from "./homeTypes.ts";
import {
  addOrder,
  canCookNum,
  changeOrder,
  checkOrder,
  checkOrderChange,
  chooseFoods,
  compareFoods,
  cookedNum,
  countOrdered,
  eraseOrder,
  refreshCooking,
  settleOrders,
  storeCooked,
} from "./kitchen.ts";
import type { cookFood } from "./kitchenRecords.ts";
import { autoCookConfig } from "./kitchenRecords.ts";
import { position } from "./layoutRecords.ts";
import type { decorateIndex } from "./roomRecords.ts";
import { HomeDormitoryRoom } from "./roomRecords.ts";

/** A cabin of any kind. Each kind uses its share of the fields. */
export class HomeCabin {
  type = CabinType.Empty;
  position = new position();
  /** Dormitory: vocation of the hero who owns it. */
  npcId = 0;
  level = 0;
  /** From here on the cabin's output counts. */
  time = 0;
  gachaResults: ClassGachaResult | null = new ClassGachaResult();
  /** Seconds of output that were harvested already, or below 0 those that were left over from the last harvest. */
  useTime = 0;
  /** Harvested so far, by place in the level's list of rewards. */
  rewarldTime: Record<number, number> = {};
  rewarldMoneyTime = 0;

  /** Kitchen: cooks by itself while there are no orders. */
  isAuto = true;
  autoCookConfig = new autoCookConfig();
  cookFoods: cookFood[] = [];
  /** Ordered units in the food bag; they take room that automatic cooking doesn't. */
  alreadyCookNum = 0;
  beginCookTime = 0;
  foodBag: Record<number, number> = {};
  foodUid = 0;

  /** Dormitory: the hero who lives there, or -1. */
  heroUid = -1;
  rooms = new HomeDormitoryRoom();

  /** Luck in taking equipment apart. */
  cumulativeLucky = 0;
  dailyLucky = 0;

  constructor(type = CabinType.Empty, level = 0) {
    this.type = type;
    this.level = level;
    this.time = now();
    this.beginCookTime = this.time;
  }

  getCfg() {
    return DBC.homeCabin.get(this.type);
  }

  getLevelCfg() {
    return DBC.homeCabinLevel.get(this.type * CabinTypeRows + this.level);
  }

  getBridgeLevelCfg() {
    return DBC.homeBridgeLevel.get(this.level);
  }

  getKitchenLevelCfg() {
    return DBC.homeKitchenLevel.get(this.level);
  }

  getDormitoryLevelCfg() {
    return DBC.homeDormisryLevel.get(this.level);
  }

  getFoodCfg(cid: number) {
    return DBC.homeFood.get(cid);
  }

  getDecrateCfg(id: number) {
    return DBC.homeDecrate.get(id);
  }

  getDormitoryAtt(): StatSpec[] {
    return this.getDormitoryLevelCfg()?.att ?? [];
  }

  /** Kind, level, owner and place; everything else begins anew. */
  clone(): HomeCabin {
    const { npcId, position: place } = this;
    return Object.assign(new HomeCabin(this.type, this.level), { npcId, position: { ...place } });
  }

  levelup() {
    this.level += 1;
  }

  getLevelupCost(): ItemSpec[] {
    return this.needLevelCfg().cost;
  }

  /** What all levels so far have cost. */
  servicingLevelReturn(): ItemSpec[] {
    const costs: ItemSpec[][] = [];
    for (let level = 1; level < this.level; level++) {
      costs.push(assert(DBC.homeCabinLevel.get(this.type * CabinTypeRows + level), "invalid_cfg").cost);
    }
    return mergeItemSpecs(costs);
  }

  /** How often the i-th reward waits to be harvested. */
  getTimes(i: number): number {
    return Math.floor(this.getRewardSeconds() / this.needLevelCfg().time[i]);
  }

  /** The same with what the furniture adds. */
  getRewardTimes(i: number): number {
    return this.withBonus(this.getTimes(i), HomeRewardType.reward);
  }

  getMoneyTimes(): number {
    return this.getQuickMoneyTimes(Math.min(this.needLevelCfg().maxRewardTime, this.getElapsed()));
  }

  /** Rewards of `quickTime` seconds at once. */
  getQuickTimes(i: number, quickTime: number): number {
    return this.withBonus(quickTime / this.needLevelCfg().time[i], HomeRewardType.reward);
  }

  /** Not every cabin gives money. */
  getQuickMoneyTimes(quickTime: number): number {
    const { moneyTime } = this.needLevelCfg();
    return moneyTime > 0 ? this.withBonus(quickTime / moneyTime, HomeRewardType.moneyReward) : 0;
  }

  /** Furniture that raises no rewards raises no money either. */
  getRewardPct(kind: HomeRewardType): number {
    let pct = 0;
    for (const { rewardPct, moneyRewardPct } of furnitureCfgs(this)) {
      if (rewardPct) pct += kind === HomeRewardType.reward ? rewardPct : moneyRewardPct;
    }
    return pct;
  }

  /** Loot that single pieces of furniture give, with parts of a time. */
  getSpecialReward(): Record<number, number> {
    const loot: Record<number, number> = {};
    for (const { specialLootId, maxRewardTime, time } of furnitureCfgs(this)) {
      if (!specialLootId) continue;
      addTo(loot, specialLootId, Math.min(this.getElapsed(), maxRewardTime) / time);
    }
    return loot;
  }

  /** Books a harvest of everything that waits, and starts the clock anew. Only a reward that has begun keeps its time. */
  setUseTimes() {
    const { rewardLootId, time } = this.needLevelCfg();
    for (const i of rewardLootId.keys()) addTo(this.rewarldTime, i, this.getRewardTimes(i));
    this.rewarldMoneyTime += this.getMoneyTimes();
    const waited = this.getRewardSeconds();
    const begun = rewardLootId.length ? Math.min(...rewardLootId.map((_, i) => waited % time[i])) : 0;
    this.time = now();
    this.useTime = 0 - begun;
  }

  getAllNeedFoodNum(): number {
    return countOrdered(this);
  }

  getCanCookNum(cid: number): [num: number, code: string] {
    return canCookNum(this, cid);
  }

  checkCanCookAdd(cid: number, num: number): Check {
    return checkOrder(this, cid, num);
  }

  checkCanCookChange(cid: number, num: number, pos: number): Check {
    return checkOrderChange(this, cid, num, pos);
  }

  cookAdd(cid: number, num: number) {
    addOrder(this, cid, num);
  }

  cookErase(pos: number): [cid: number, num: number] {
    return eraseOrder(this, pos);
  }

  cookChange(cid: number, num: number, pos: number) {
    changeOrder(this, cid, num, pos);
  }

  checkCookUid(pos: number, uid: number): boolean {
    return this.cookFoods[pos]?.uid === uid;
  }

  getCost(cid: number, num: number): ItemSpec[] {
    const { cost } = assert(this.getFoodCfg(cid), "invalid_foodCfg");
    return cost.map((spec) => ({ cid: spec.cid, count: spec.count * num }));
  }

  getCookNum(pos: number): number {
    return cookedNum(this, pos);
  }

  cookNeedRefresh(): boolean {
    return this.cookFoods.length > 0 && this.getCookNum(0) === this.cookFoods[0].num;
  }

  foodToBag(pos: number) {
    storeCooked(this, pos);
  }

  autoCookSort(a: ExtRow<"homeFood">, b: ExtRow<"homeFood">): number {
    return compareFoods(this, a, b);
  }

  autoCook(isCook = true): ItemSpec[] {
    return chooseFoods(this, isCook);
  }

  autoCookToBag(foods: ItemSpec[]) {
    for (const { cid, count } of foods) addTo(this.foodBag, cid, count);
  }

  settleOrders() {
    settleOrders(this);
  }

  /** What was cooked without an order has yet to be paid. */
  cookRefresh(): ItemSpec[] {
    return refreshCooking(this);
  }

  harvest(): ItemSpec[] {
    const foods = Object.entries(this.foodBag).map(([cid, count]) => ({ cid: Number(cid), count }));
    this.foodBag = {};
    this.alreadyCookNum = 0;
    return foods;
  }

  getRoomNum(): number {
    return Object.keys(this.rooms.room).length;
  }

  getDecorateNum(roomId: number): number {
    return countFurniture(this.rooms.room[roomId]);
  }

  getCreateRoomCost(rooms: number): ItemSpec[] {
    return roomCost(rooms);
  }

  checkCanAddRoom(roomId: number): Check {
    return canAddRoom(this, roomId);
  }

  addRoom(cabinId: number, roomId: number) {
    addRoom(this, cabinId, roomId);
  }

  checkCanAddDecorate(roomId: number, index: number, id: number): Check {
    return canAddFurniture(this, roomId, index, id);
  }

  addDecrate(
    cabinId: number,
    roomId: number,
    index: number,
    id: number,
    x: number,
    y: number,
    previous: decorateIndex,
    scaleX: number,
  ): Check {
    return addFurniture(this, cabinId, roomId, index, { id, x, y, scaleX }, previous);
  }

  setDecrateIndex(roomId: number, suitId: number, index: number, previous: decorateIndex, kind: SetDecrateIndexType) {
    const room = assert(this.rooms.room[roomId], "invalid_roomid");
    const key = { suitId, index };
    if (kind === SetDecrateIndexType.Add) linkPiece(room, key, previous);
    if (kind === SetDecrateIndexType.Del) unlinkPiece(room, key);
    if (kind === SetDecrateIndexType.Move) movePiece(room, key, previous);
  }

  checkCanDelDecorate(roomId: number, suitId: number, index: number): Check {
    return canDelFurniture(this, roomId, suitId, index);
  }

  delDecrate(roomId: number, suitId: number, index: number): number {
    return delFurniture(this, roomId, suitId, index);
  }

  moveDecrate(
    roomId: number,
    suitId: number,
    index: number,
    x: number,
    y: number,
    previous: decorateIndex,
    scaleX: number,
  ) {
    const room = assert(this.rooms.room[roomId], "invalid_roomid");
    const group = assert(room.decorate[suitId], "invalid_suitId");
    const piece = assert(group[index], "invalid_index");
    movePiece(room, { suitId, index }, previous);
    Object.assign(piece, { x, y, scaleX });
  }

  checkCanChangeDecorate(roomId: number, suitId: number, index: number, id: number): Check {
    return canChangeBackdrop(this, roomId, suitId, index, id);
  }

  /** The id of what was there. */
  changeDecrate(roomId: number, suitId: number, index: number, id: number, scaleX: number): number {
    const backdrop = this.rooms.room[roomId].backdropDecorate[suitId][index];
    const old = backdrop.id;
    Object.assign(backdrop, { id, scaleX });
    return old;
  }

  into(heroUid: number) {
    this.heroUid = heroUid;
  }

  leave() {
    this.heroUid = -1;
  }

  /** Seconds since output began to count. */
  private getElapsed(): number {
    return Math.max(0, now() - this.time) / TIME_SECOND;
  }

  /** Seconds that count towards rewards. */
  private getRewardSeconds(): number {
    return Math.min(this.needLevelCfg().maxRewardTime, this.getElapsed() - this.useTime);
  }

  private withBonus(times: number, kind: HomeRewardType): number {
    return Math.floor((times * (10000 + this.getRewardPct(kind))) / 10000);
  }

  private needLevelCfg(): ExtRow<"homeCabinLevel"> {
    return assert(this.getLevelCfg(), "invalid_cfg");
  }
}
