/*
 * Answers the ship screens' questions about cabins and decorations and runs the requests that
 * build them. Cabin data is read from the player's home model on each call; what the shared
 * instance keeps itself are tables, the decoration index and the bridge's highest level, both of
 * these worked out in the constructor. Slots number the cabins in the model, places number the
 * spots on the map, and the slot table translates between them. Building goes from
 * checkCreateDormitory through a slot search to createRoom, which sends the requests and announces
 * the new rooms.
 */
import { E } from "../../common/E.ts";
import { Carrier } from "../../common/names/Carrier.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { findFreePlace } from "../../model/home/freePlace.ts";
import type { HomeCabin } from "../../model/home/HomeCabin.ts";
import { CabinType, CabinTypeRows, HomeGetType } from "../../model/home/homeTypes.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import type { IconEntry } from "../../ui/icon/Icon.ts";
import { Icon } from "../../ui/icon/Icon.ts";
import { ask, tellRefusal } from "../../ui/refusal.ts";
import { dropsOf } from "../rewards/gains.ts";
import { cook } from "./cook.ts";
import type { DecorationsByKind } from "./decorationTables.ts";
import { readDecorations } from "./decorationTables.ts";
import type { CarrierRoomData } from "./records.ts";
import { colCount, rowCount, slotsByPlace } from "./slots.ts";

/**
 * A function and not a constant, so that each use sees the player that NetMgr holds at that
 * moment.
 */
const home = () => NetMgr.inst.player.home;
const rpc = () => NetMgr.inst.rpc.home;

const icons = (items: ItemSpec[]): IconEntry[] => Icon.formatData({ items });

/** The lowest level from 1 on whose row satisfies, if there is one before the rows end. */
function firstLevel<R>(rowOf: (level: number) => R | undefined, isEnough: (row: R) => boolean): number | undefined {
  // Stops at the first missing level, so the rows must run from 1 without a gap. If the rows allow
  // 1, 1 and 2 cabins, asking for 2 gives level 3. It does not rely on the values growing.
  for (let level = 1; ; level++) {
    const row = rowOf(level);
    if (!row) return undefined;
    if (isEnough(row)) return level;
  }
}

/** What the screens of the home ship ask about its cabins, and how they build and cook. */
export class CarrierMgr {
  private static _inst?: CarrierMgr;

  /**
   * Made on first use. The constructor reads the config tables, so they must be loaded before
   * anyone asks for the instance.
   */
  static get inst(): CarrierMgr {
    this._inst ??= new CarrierMgr();
    return this._inst;
  }

  readonly rowCount = rowCount;
  readonly colCount = colCount;
  readonly lvCfgTimes = CabinTypeRows;
  /** The slot at each place of the ship's map. */
  readonly _roomRealPos = slotsByPlace;
  _decorationJson!: Map<number, DecorationsByKind>;
  /**
   * Counted once, up to the first missing row; it stays 0 when level 1 has no row.
   */
  readonly _bridgeMaxLevel: number;

  constructor() {
    this.initDecorationJson();
    let level = 0;
    while (DB.HomeBridgeLevelJson.get(level + 1)) level++;
    this._bridgeMaxLevel = level;
  }

  // ---- rooms

  getCarrierRoomInfoFromeServer(): Record<number, HomeCabin> {
    return home().cabins;
  }

  /**
   * Looks at cabins on the ship, not at those in the bag. Slots are integer keys and come in
   * ascending order, so the first result is the one in the lowest slot.
   */
  getRoomByType(type: CabinType): HomeCabin[] {
    return Object.values(home().cabins).filter((cabin) => cabin.type === type);
  }

  /**
   * Compares by identity: a copy of a cabin is not found and gives -1, as does a cabin in the bag.
   */
  getRoomSlotByCabin(cabin: HomeCabin): number {
    const found = Object.entries(home().cabins).find(([, each]) => each === cabin);
    return found ? Number(found[0]) : -1;
  }

  getCabinDataByPos(slot: number): HomeCabin | undefined {
    return home().cabins[slot];
  }

  /**
   * Undefined means that the slot has no place on the map. A free slot with a place still gives a
   * record, with its cabins left undefined.
   */
  getOneRoomDataByDataIndex(slot: number): CarrierRoomData | undefined {
    const mapPos = this._roomRealPos.indexOf(slot);
    return mapPos < 0 ? undefined : { mapPos, dataIndex: slot, cabins: home().cabins[slot] };
  }

  /**
   * A place outside the map yields an undefined slot, which is not found in turn, so the result is
   * undefined as well.
   */
  getOneRoomDataByMapPos(mapPos: number): CarrierRoomData | undefined {
    return this.getOneRoomDataByDataIndex(this._roomRealPos[mapPos]);
  }

  /** Every room up to the last one that is built or that the bridge allows, by slot. */
  getRoomInfoArr(): CarrierRoomData[] {
    const allowed = home().getCabinByType(CabinType.Bridge)[0]?.getBridgeLevelCfg()?.allNum ?? 1;
    // The 0 keeps the maximum finite when no cabin stands. If the bridge allows 6 and the last
    // cabin is in slot 8, this is 9 and the list covers slots 0 to 8.
    const built = Math.max(0, ...Object.keys(home().cabins).map(Number)) + 1;
    const slots = Array.from({ length: Math.max(allowed, built) }, (_, slot) => slot);
    return slots.flatMap((slot) => this.getOneRoomDataByDataIndex(slot) ?? []);
  }

  /**
   * Searches slots 0 to 99 without regard to what the bridge allows; checkCreateDormitory does
   * that check itself.
   */
  findPosCanCreateRoom(): number | undefined {
    return Array.from({ length: 100 }, (_, slot) => slot).find((slot) => !home().cabins[slot]);
  }

  /** The free slots that the bridge allows. */
  getCanCreateCabin(): Map<number, undefined> {
    // Without a bridge nothing is allowed here, whereas getRoomInfoArr then still counts one slot.
    const { allNum = 0 } = this.getRoomByType(CabinType.Bridge)[0]?.getBridgeLevelCfg() ?? {};
    // With 4 allowed and slots 0 and 2 taken, slots 1 and 3 remain.
    const slots = Array.from({ length: allNum }, (_, slot) => slot).filter((slot) => !home().cabins[slot]);
    return new Map(slots.map((slot) => [slot, undefined]));
  }

  getCanCreateCabinNum(): number {
    return this.getCanCreateCabin().size;
  }

  // ---- counts

  getAllArkCabinNumByType(type: CabinType): number {
    return home().getCabinNumByType(type);
  }

  getBagArkCabinNumByType(type: CabinType): number {
    return Object.keys(home().getCabinAndSoltByType(type, HomeGetType.Bag)).length;
  }

  getPutOnArkCabinNumByType(type: CabinType): number {
    return home().getCabinNumByType(type, true);
  }

  /**
   * This is the bridge's limit for the kind, not what remains after the cabins already built.
   */
  getArkCabinCanCreateNum(type: CabinType): number {
    return home().getBridgeLevelCfg()?.num[type] ?? 0;
  }

  /** How many cabins of a kind of room stand on the ship, and how many may. */
  getRoomNumDetailByType(roomType: Carrier.RoomType): [placed: number, allowed: number] {
    // Kinds outside this list are not counted, even if their row has the wanted room type. Two
    // matching kinds with 1 of 2 and 3 of 4 placed add up to 4 of 6.
    const types = [CabinType.Energy, CabinType.Kitchen, CabinType.Dormitory, CabinType.NavalGun, CabinType.Synthetic];
    const sum = [0, 0] as [number, number];
    for (const type of types) {
      if (DB.HomeCabinJson.get(type)?.type !== roomType) continue;
      sum[0] += this.getPutOnArkCabinNumByType(type);
      sum[1] += this.getArkCabinCanCreateNum(type);
    }
    return sum;
  }

  getArkCabinsFromBag(): { uid: number; cabin: HomeCabin }[] {
    return Object.entries(home().cabinsBag).map(([uid, cabin]) => ({ uid: Number(uid), cabin }));
  }

  getCanPutOnCabinByType(type: CabinType): { uid: number; cabin: HomeCabin } | undefined {
    return this.getArkCabinsFromBag().find(({ cabin }) => cabin.type === type);
  }

  // ---- levels at which something opens

  getBridgeMaxLevelCfg() {
    return DB.HomeBridgeLevelJson.get(this._bridgeMaxLevel);
  }

  /**
   * Takes the kind first and the number second, the reverse of getArkCabinUnlockLevel. Both are
   * numbers, so a swap may pass the type check.
   */
  getUnlockLevelByNum(type: CabinType, num: number): number | undefined {
    return this.getRoomByType(CabinType.Bridge).length ? this.getArkCabinUnlockLevel(num, type) : undefined;
  }

  getArkCabinUnlockLevel(num: number, type: CabinType): number | undefined {
    return firstLevel(
      (level) => DB.HomeBridgeLevelJson.get(level),
      (row) => row.num[type] >= num,
    );
  }

  /** Of the dormitory. */
  getRoomUnlockLevelByNum(num: number): number | undefined {
    // Without a dormitory on the ship there is no answer, even though the table could give one.
    if (!this.getRoomByType(CabinType.Dormitory).length) return undefined;
    return firstLevel(
      (level) => DB.HomeDormisryLevelJson.get(level),
      (row) => row.roomNum >= num,
    );
  }

  // ---- costs and rewards

  getBuildCostItems(_index: number, type: CabinType): IconEntry[] {
    return icons(home().getNumCfg(type)?.cost ?? []);
  }

  /**
   * A room without a cabin has nothing to level up, so its cost list is empty.
   */
  getlvUpCostItems({ cabins }: CarrierRoomData): IconEntry[] {
    return cabins ? this.getlvUpCostItemsByCabin(cabins) : [];
  }

  getlvUpCostItemsByCabin(cabin: HomeCabin): IconEntry[] {
    return icons(cabin.getLevelCfg()?.cost ?? []);
  }

  /** What a cabin brings forth, each with its seconds. */
  getlvUpRewardItemsByCabin(cabin: HomeCabin): [seconds: number, entry: IconEntry][] {
    const cfg = cabin.getLevelCfg();
    if (!cfg) return [];
    const { rewardLootId, time, moneyTime, moneyRewardNum } = cfg;
    // The loot ids and times run in parallel. A loot with several drops gives one entry for each,
    // all with that loot's seconds.
    const rewards = rewardLootId.flatMap((loot, i) =>
      icons(dropsOf(loot)).map((entry): [number, IconEntry] => [time[i], entry]),
    );
    // A money time of 0 also makes the count 0, whatever the reward number says.
    const money = icons([{ cid: CurrencyType.Money, count: moneyTime && moneyRewardNum }]);
    return [...rewards, ...money.map((entry): [number, IconEntry] => [moneyTime, entry])];
  }

  /**
   * Looks at the first loot alone, without times or money; a missing or zero id gives an empty
   * list.
   */
  getCabinLevelRewards(cabin: HomeCabin): IconEntry[] {
    const lootId = cabin.getLevelCfg()?.rewardLootId[0];
    return lootId ? icons(dropsOf(lootId)) : [];
  }

  // ---- decorations

  initDecorationJson() {
    this._decorationJson = readDecorations();
  }

  /** Without a kind, the whole area. */
  getDecorationByType(area: number, subType: 0 | undefined): DecorationsByKind | undefined;
  getDecorationByType(area: number, subType: number): Row<"homeDecrate">[] | undefined;
  getDecorationByType(area: number, subType?: number) {
    const kinds = this._decorationJson.get(area);
    // A kind of 0 counts as none and returns the map of all kinds in the area, so 0 cannot serve
    // as a key for rows.
    return subType ? kinds?.get(subType) : kinds;
  }

  getDecorateCfg(id: number) {
    return DB.HomeDecrateJson.get(id);
  }

  getDecorateNum(id: number): number {
    return NetMgr.inst.player.homeDecorate.bag[id] ?? 0;
  }

  /** The first free index of a room outside every suit. */
  getCanAddDecIndex(cabin: HomeCabin, roomId: number): number | undefined {
    const taken = cabin.rooms.room[roomId]?.decorate;
    const most = cabin.getDormitoryLevelCfg()?.decorateNum;
    if (!taken || !most) return undefined;
    // Index 0 of the taken decorations holds those outside a suit. With room for 3 and indexes 0
    // and 2 in use, this finds 1.
    const free = Array.from({ length: most }, (_, index) => index).find((index) => !taken[0]?.[index]);
    // When all are taken the result is the limit itself, one past the last index, and not
    // undefined.
    return free ?? most;
  }

  // ---- building and cooking

  /** Builds the dormitories that the bridge allows. One that lies in store is not built again. */
  async checkCreateDormitory() {
    const allowed = this.getRoomByType(CabinType.Bridge)[0]?.getBridgeLevelCfg()?.num[CabinType.Dormitory] ?? 0;
    // Runs one build at a time, because the slot search reads the cabins on the ship and must see
    // the one just placed. With 3 allowed and 1 built it runs twice; the first failure ends it.
    for (let built = this.getAllArkCabinNumByType(CabinType.Dormitory); built < allowed; built++) {
      const slot = this.findPosCanCreateRoom();
      if (!slot || !(await this.createRoom(slot, CabinType.Dormitory))) return;
    }
  }

  /** Gives every dormitory its first room. */
  async checkCreateRoom() {
    for (const [slot, cabin] of Object.entries(home().getCabinAndSoltByType(CabinType.Dormitory, HomeGetType.PutOn))) {
      if (cabin.rooms.room[1]) continue;
      // A refusal is told and the loop goes on to the next dormitory, unlike in
      // checkCreateDormitory.
      const [isAllowed, code] = cabin.checkCanAddRoom(1);
      if (isAllowed) await ask(rpc().addRoom(Number(slot), 1));
      else tellRefusal(code);
    }
  }

  /** Builds a cabin and puts it onto the ship. */
  async createRoom(slot: number, type: CabinType): Promise<boolean> {
    const [isAllowed, code] = home().checkCanCreateCabin(type, 0);
    if (!isAllowed) {
      tellRefusal(code);
      return false;
    }
    // Noted before the requests, so that the rooms that appear can be told from those already
    // there.
    const before = this.getRoomInfoArr().filter(({ cabins }) => cabins);
    const built = await ask(rpc().createCabin(type));
    // Creating and placing are two requests, and the second needs the first one's answer. If
    // placing fails the result is false although the cabin has been created. The place comes from
    // findFreePlace; the slot passed in goes only into the event.
    if (!built || !(await ask(rpc().putonCabin(built.answer, findFreePlace(home(), type))))) return false;
    const known = new Set(before.map(({ dataIndex }) => dataIndex));
    // Relies on the home model holding the new cabin by now. With slots 0 and 1 before and 0, 1
    // and 4 after, this holds slot 4.
    const added = this.getRoomInfoArr().filter(({ cabins, dataIndex }) => cabins && !known.has(dataIndex));
    E.event(Carrier.Evt.CHANGE_ONEROOM_REFRESH, this, [slot, type, added]);
    return true;
  }

  readonly cook = cook;
}
