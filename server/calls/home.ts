/*
 * Answers the calls about the ship: its cabins and their layout, the kitchens' orders, harvests
 * and the furnishing of rooms. The small predicates at the top test the shape of arguments; then
 * the call looks up its cabin, aboard or also in store, and the model or a rule decides. Layout
 * changes are made on player.home from here, while building, cooking and harvesting are handed to
 * the rules. Where this code pays, it does so after the checks and before the change.
 */
import { DBC } from "../../src/config/DBC.ts";
import type { Dressing } from "../../src/model/home/dressRoom.ts";
import { dressRoom } from "../../src/model/home/dressRoom.ts";
import type { HomeCabin } from "../../src/model/home/HomeCabin.ts";
import { CabinType, firstCabinKeys, HomeGoodsType, harvestType } from "../../src/model/home/homeTypes.ts";
import type { LayoutEntry, position } from "../../src/model/home/layoutRecords.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { allowed } from "../../src/model/util/Check.ts";
import { buildCabin, harvestCabin, sellOutput } from "../rules/cabins.ts";
import { cancelOrder, changeOrder, cookByItself, harvestKitchen, orderDish } from "../rules/kitchens.ts";
import { pay } from "../rules/pay.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import type { Service } from "./method.ts";
import { amount, int, list, method, number } from "./method.ts";

const count = (value: unknown): value is number => int(value) && value >= 0;

/** A place on the grid. */
const place = (value: unknown): value is position => {
  // Null or nothing becomes an empty object, so a missing place fails the check below instead of
  // throwing here.
  const { x, y, z } = (value ?? {}) as Partial<position>;
  return [x, y, z].every(int);
};

const layoutEntry = (value: unknown): value is LayoutEntry => {
  const { type, id, position } = (value ?? {}) as Partial<LayoutEntry>;
  return (type === HomeGoodsType.Cabin || type === HomeGoodsType.Decorate) && count(id) && place(position);
};

const isKey = ({ suitId, index }: { suitId?: unknown; index?: unknown }) => count(suitId) && count(index);
/**
 * Only the pair of -1 and -1 means "no key". A single -1 beside a real number is neither this nor
 * a key and gets refused.
 */
const isNone = ({ suitId, index }: { suitId?: unknown; index?: unknown }) => suitId === -1 && index === -1;
const isFacing = (scaleX: unknown) => scaleX === 1 || scaleX === -1;

/** One kind of change to a room's furniture. */
const entries =
  <K extends keyof Dressing>(isOne: (entry: any) => boolean) =>
  (value: unknown): value is Dressing[K] =>
    list((entry): entry is Dressing[K][number] => !!entry && isOne(entry))(value);

const isPlaced = ({ x, y, scaleX, previous }: Partial<Dressing["move"][number]>) =>
  number(x) && number(y) && isFacing(scaleX) && !!previous && (isKey(previous) || isNone(previous));

/**
 * Each of the four lists may be empty but not left out, and holds at most 1000 entries, the limit
 * set in list. A null entry is turned away before its fields are read.
 */
const removals = entries<"remove">(isKey);
const additions = entries<"add">((entry) => count(entry.index) && int(entry.id) && isPlaced(entry));
const moves = entries<"move">((entry) => isKey(entry) && isPlaced(entry));
const changes = entries<"change">((entry) => isKey(entry) && int(entry.id) && isFacing(entry.scaleX));

/** A cabin of the ship, not of the store. */
const cabinAt = ({ home }: Player, pos: number): HomeCabin => find(home.cabins[pos], "invalid_pos");

/**
 * An empty position and a cabin of another kind get the same refusal.
 */
function cabinOf(player: Player, pos: number, type: CabinType): HomeCabin {
  const cabin = cabinAt(player, pos);
  return cabin.type === type ? cabin : refuse("invalid_pos");
}

/**
 * Orders in a kitchen are named by uid; the list position that clients send along is not used.
 */
const kitchenAt = (player: Player, pos: number) => cabinOf(player, pos, CabinType.Kitchen);
const dormitoryAt = (player: Player, pos: number) => cabinOf(player, pos, CabinType.Dormitory);

/** Rooms can be built and furnished in store, too. */
function roomsAt({ home }: Player, pos: number): HomeCabin {
  // The store is asked only where the ship has no cabin under this key.
  const cabin = find(home.cabins[pos] ?? home.cabinsBag[pos], "invalid_pos");
  return cabin.type === CabinType.Dormitory ? cabin : refuse("invalid_pos");
}

/**
 * Keys of the first cabins. setCabin refuses a layout without them, and putoffCabin refuses to
 * store them.
 */
const neverStored = Object.values(firstCabinKeys);

export const home: Service<"home"> = {
  createCabin: method([int], ({ player }, type) => buildCabin(player, type)),
  /** Furniture goes into the rooms' bag; tasks and suits count what was ever bought. */
  addDecorate: method([int, amount], ({ player }, id, num) => {
    const { suitId } = find(DBC.homeDecrate.get(id), "invalid_id");
    ensure(player.home.checkCanAddDecorate(id, num));
    pay(player, player.home.getAddDecorateCost(id), num);
    player.homeDecorate.add(id, num);
    player.home.addDecorate(id, num);
    player.collect.addDecrate(suitId, id, num);
  }),
  levelupCabin: method([], ({ player }) => {
    const check = player.home.checkCanLevelup();
    // A failed check goes back as the answer, for instance [false, "cost_not_enough"], and isn't
    // thrown as a refusal.
    if (!check[0]) return check;
    pay(player, player.home.getLevelupCost());
    player.home.levelup();
    // Comes after levelup because the ship's new level decides how far its cabins may rise.
    player.home.raiseCabins();
    return allowed;
  }),
  setCabin: method([list(layoutEntry)], ({ player: { home } }, layout) => {
    // Decorations are dropped, since their ids are no cabin keys: cabins 0 and 1 with decoration 1
    // give [0, 1].
    const cabins = layout.flatMap(({ type, id }) => (type === HomeGoodsType.Cabin ? id : []));
    // A set drops duplicates, so it is smaller than the list if a cabin was named twice.
    if (new Set(cabins).size < cabins.length) refuse("invalid_id");
    if (!neverStored.every((key) => cabins.includes(key))) refuse("cabin_must_stay");
    ensure(home.checkCanSetHome(layout));
    home.setHome(layout);
  }),
  putonCabin: method([int, place], ({ player: { home } }, uid, position) => {
    ensure(home.checkCanPutonCabin(uid));
    home.putonCabin(uid, position);
  }),
  putoffCabin: method([int], ({ player: { home } }, uid) => {
    ensure(home.checkCanPutoffCabin(uid));
    if (neverStored.includes(uid)) refuse("cabin_must_stay");
    home.putoffCabin(uid);
  }),
  moveCabin: method([int, place], ({ player: { home } }, uid, position) => {
    ensure(home.checkCanMoveCabin(uid));
    home.moveCabin(uid, position);
  }),
  exchangeCabin: method([count, count], ({ player: { home } }, pos1, pos2) => {
    // At least one of the two must be a stored cabin, and neither may be aboard. So 0 and 5 are
    // refused while cabin 0 is in the ship.
    const isStored = home.cabinsBag[pos1] ?? home.cabinsBag[pos2];
    if (!isStored || home.cabins[pos1] || home.cabins[pos2]) refuse("invalid_exchange");
    home.exchangeCabin(pos1, pos2);
  }),
  putonDecorate: method([int, place], ({ player: { home } }, id, position) => {
    ensure(home.checkCanPutonDecorate(id));
    home.putonDecorate(id, position);
  }),
  putoffDecorate: method([count], ({ player: { home } }, index) => {
    ensure(home.checkCanPutoffDecorate(index));
    home.putoffDecorate(index);
  }),
  moveDecorate: method([count, place], ({ player: { home } }, index, position) => {
    ensure(home.checkCanMoveDecorate(index));
    home.moveDecorate(index, position);
  }),

  cookAdd: method([int, int, amount], ({ player }, pos, cid, num) =>
    orderDish(player, kitchenAt(player, pos), cid, num),
  ),
  cookErase: method([int, int, number], ({ player }, pos, _listPos, uid) =>
    cancelOrder(player, kitchenAt(player, pos), uid),
  ),
  /** The idle time stays on the clock: ingredients for the order that may come next are not used up. */
  cookRefresh: method([int], ({ player }, pos) => kitchenAt(player, pos).settleOrders()),
  cookChange: method([int, int, int, int, number], ({ player }, pos, cid, num, _listPos, uid) =>
    changeOrder(player, kitchenAt(player, pos), uid, cid, num),
  ),
  setAutoCookConfig: method([int, int, int, int, int], ({ player }, pos, isAuto, foodLevel, foodVip, foodQuality) => {
    const kitchen = kitchenAt(player, pos);
    // Runs before the settings change, so that the time up to now is still cooked by the old ones.
    cookByItself(player, kitchen);
    // Switches travel as whole numbers: 0 is off, anything else is on.
    kitchen.isAuto = isAuto !== 0;
    // Filled in place, so other fields of the config keep their values.
    Object.assign(kitchen.autoCookConfig, {
      foodLevel: foodLevel !== 0,
      foodVip: foodVip !== 0,
      foodQuality: foodQuality !== 0,
    });
  }),
  harvest: method([int, int], ({ player }, type, pos) => {
    // The type decides what pos must be: any cabin aboard, or a kitchen. Other types,
    // harvestType.all among them, are refused.
    if (type === harvestType.cabin) return harvestCabin(player, cabinAt(player, pos));
    if (type === harvestType.kitchen) return harvestKitchen(player, kitchenAt(player, pos));
    return refuse("invalid_type");
  }),
  homeQuickReward: method([int], ({ player }, kind) => sellOutput(player, kind)),

  intoDormitory: method([int, int], ({ player: { home } }, heroUid, pos) => {
    ensure(home.checkCanIntoDormitory(heroUid, pos));
    home.intoDormitory(heroUid, pos);
  }),
  leaveDormitory: method([int], ({ player }, pos) => dormitoryAt(player, pos).leave()),
  addRoom: method([int, int], ({ player }, pos, roomId) => {
    const dormitory = roomsAt(player, pos);
    find(DBC.homeRoomDeafultDecrate.get(roomId), "invalid_roomid");
    ensure(dormitory.checkCanAddRoom(roomId));
    // The price depends on how many rooms there are already, so it is read and paid before the new
    // one is added.
    pay(player, dormitory.getCreateRoomCost(dormitory.getRoomNum()));
    dormitory.addRoom(pos, roomId);
  }),
  setRoomDecorate: method(
    [int, int, removals, additions, moves, changes],
    ({ player }, pos, roomId, remove, add, move, change) =>
      ensure(dressRoom(roomsAt(player, pos), pos, roomId, { remove, add, move, change })),
  ),
};
