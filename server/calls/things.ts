/*
 * Answers a player's calls on equipment and bag items: wearing, levelling, melting, combining,
 * selling and using them. A handler looks things up by uid, passes the model's check through
 * ensure, pays where there is a cost, and then changes the player. A piece lies either in bagDict
 * or in a hero's slot, and wear moves it between them as a clone. Using an item goes through the
 * uses table, which maps the useType of its row to an effect.
 */
import { DBC } from "../../src/config/DBC.ts";
import { AddType } from "../../src/model/equip/AddType.ts";
import { NoGem } from "../../src/model/equip/Equip.ts";
import { EquipPos } from "../../src/model/equip/EquipPos.ts";
import type { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Item } from "../../src/model/item/Item.ts";
import { PIECES } from "../../src/model/item/ItemComp.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import { ItemUseType } from "../../src/model/item/ItemUseType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { addTo } from "../../src/model/util/addTo.ts";
import { MAX_TIMES } from "../../src/model/util/mostTimes.ts";
import { checkRoom, expRoom, gain } from "../rules/gain.ts";
import { openBox } from "../rules/loot.ts";
import { makeGemHoles } from "../rules/makeGemHoles.ts";
import { pay } from "../rules/pay.ts";
import { countQuestEvent } from "../rules/quests.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import { heroOf } from "./heroes.ts";
import type { Service } from "./method.ts";
import { amount, ids, int, maybe, method, unwritten } from "./method.ts";

const inBag = ({ item }: Player, uid: number) => find(item.get(uid), "invalid_item");

/** Equipment from the bag or from a hero. */
const equipmentOf = ({ item }: Player, uid: number) => {
  const found = find(item.getEquipFromBagOrRole(uid), "invalid_item");
  return [found, find(found.equip, "invalid_item")] as const;
};

/**
 * Consulted last, for types whose position comes from neither config row. A type missing here too
 * is refused as "invalid_slot".
 */
const fixedPositions: Partial<Record<ItemType, EquipPos>> = {
  [ItemType.Wing]: EquipPos.Wing,
  [ItemType.Pet]: EquipPos.Pet,
};

/** The place on a hero that a thing is made for. */
const positionOf = (item: Item): EquipPos =>
  find(
    item.getEquipCfg()?.pos ?? item.getWingCoreCfg()?.pos ?? fixedPositions[item.getCfg()!.type as ItemType],
    "invalid_slot",
  );

/** Counts by the position and the level of the equipment. */
function record(player: Player, deed: GuideFinishType, item: Item, level: number) {
  const counts = player.guide.getRecordEquips(deed)!;
  const position = positionOf(item);
  counts[position] ??= {};
  addTo(counts[position], level);
  countQuestEvent(player, deed, position, 1, level);
}

/** Takes a thing out of the bag whole. */
function takeOut({ item }: Player, entry: Item) {
  const copy = entry.clone();
  item.bagDict.delete(entry.uid);
  return copy;
}

/** Whatever melts in it makes the ship's furnace luckier, better things more. */
function warmFurnace({ home }: Player, melted: readonly Item[]) {
  // The furnace is taken to be cabin 0, whichever cabin the caller of decompose names. Without
  // that cabin, or without a shop row for its type, melting goes on and no luck is added.
  const furnace = home.cabins[0];
  const most = furnace && DBC.homeBlacksmithShop.get(furnace.type);
  if (!most) return;
  // Qualities 2, 3 and 3 give 8 luck. Both meters get the full 8, each stopping at its own
  // maximum: with a maximum of 100, 95 becomes 100 and the other 3 are lost.
  const luck = melted.reduce((sum, item) => sum + item.getCfg()!.quality, 0);
  furnace.cumulativeLucky = Math.min(most.cumulativeLuckyMax, furnace.cumulativeLucky + luck);
  furnace.dailyLucky = Math.min(most.dailyLuckyMax, furnace.dailyLucky + luck);
}

/**
 * Writes straight to bagDict without asking for room, so the caller has to know there is a place
 * for it.
 */
const putIn = ({ item }: Player, thing: Item) => item.bagDict.set(thing.uid, thing.clone());

/** What the hero wore there comes back into the bag. */
export function wear(player: Player, heroUid: number, itemUid: number) {
  ensure(player.item.canPutOnEquip(heroUid, itemUid));
  const item = inBag(player, itemUid);
  const slot = heroOf(player, heroUid).equip.getSlot(positionOf(item), true);
  // Remembered before the slot is overwritten, or the old piece would be gone. No room check is
  // needed: one thing leaves the bag and at most one comes back.
  const worn = slot.equip;
  item.isNew = false;
  slot.equip = takeOut(player, item);
  if (worn) putIn(player, worn);
}

/** Uses pieces up. Their gems stay the player's. */
function useUp(player: Player, uids: readonly number[]) {
  const pieces = uids.map((uid) => inBag(player, uid));
  for (const { uid } of pieces) player.item.bagDict.delete(uid);
  gain(
    player,
    pieces.flatMap((piece) => piece.getGems()),
  );
}

export const equip: Service<"equip"> = {
  puton: method([int, int], ({ player }, heroUid, itemUid) => wear(player, heroUid, itemUid)),
  putoff: method([int, int], ({ player }, heroUid, position) => {
    const slot = heroOf(player, heroUid).equip.getSlot(position);
    const worn = find(slot.equip, "slot_not_equip");
    // putIn does not check, so room for one thing is asked for while the slot is still full.
    if (!player.item.checkBagSpace(1)) refuse("bag_not_enough");
    slot.equip = null;
    putIn(player, worn);
  }),
  levelup: method([int, amount], ({ player }, uid, times) => {
    if (times > MAX_TIMES) refuse("invalid_times");
    const [item] = equipmentOf(player, uid);
    // Compares by identity, so the item found must be the very object in the hero's slot. For a
    // thing in the bag there is no wearer, and player.hero.getMaxLevel is passed on in place of a
    // hero's level.
    const wearer = Object.values(player.hero.heros).find(({ equip }) => equip.getSlot(positionOf(item)).equip === item);
    ensure(item.canLevelup(AddType.equipLevelup, wearer?.level ?? player.hero.getMaxLevel, times));
    // Paid once for all the levels, while item.level is still the old one.
    pay(player, item.getLevelupCost(AddType.equipLevelup, times));
    // Each level is a deed of its own: from level 5 with times 3, the levels 6, 7 and 8 are
    // recorded, not just 8.
    for (let i = 0; i < times; i++) {
      item.level += 1;
      record(player, GuideFinishType.LevelUpEquip, item, item.level);
    }
  }),
  identify: method([int], ({ player }, uid) => {
    const [item, equip] = equipmentOf(player, uid);
    ensure(equip.checkCanMakeEntrys());
    const { entryCompId, heroLevel } = equip.getEquipCfg()!;
    pay(player, equip.getIdentifyCost());
    equip.makeEntrys(entryCompId);
    record(player, GuideFinishType.EquipIdentify, item, heroLevel);
  }),
  decompose: method([int, ids], ({ player }, _cabin, uids) => {
    const items = uids.map((uid) => inBag(player, uid));
    if (!items.every((item) => item.canSmelt())) refuse("invalid_equip_type");
    const returned = items.flatMap((item) => item.getSmeltReturn());
    warmFurnace(player, items);
    for (const item of items) {
      record(player, GuideFinishType.EquipDecompose, item, item.getEquipCfg()!.heroLevel);
      countQuestEvent(player, GuideFinishType.SmeltEquip, item.cid);
      player.item.bagDict.delete(item.uid);
    }
    // Asked after the melted things have left the bag, so the places they held count as free.
    ensure(checkRoom(player, returned));
    return gain(player, returned);
  }),
  setGemstone: method([int, int, int], ({ player }, uid, gem, hole) => {
    const [, equip] = equipmentOf(player, uid);
    ensure(equip.checkCanSetGemstone(gem, hole));
    pay(player, [{ cid: gem, count: 1 }]);
    equip.gemstone[hole] = gem;
    player.guide.equipGemstoneTimes += 1;
    countQuestEvent(player, GuideFinishType.EquipGemstone, gem);
    countQuestEvent(player, GuideFinishType.EquipSetGemstone, gem);
  }),
  removeGemstone: method([int, int], ({ player }, uid, hole) => {
    const [, equip] = equipmentOf(player, uid);
    ensure(equip.checkCanRemoveGemstone(hole));
    const gem = equip.gemstone[hole] ?? 0;
    if (gem <= 0) refuse("not_have_stone");
    equip.gemstone[hole] = NoGem;
    gain(player, [{ cid: gem, count: 1 }]);
  }),
  compose: method([int, ids], ({ player }, cid, uids) => {
    ensure(player.item.canComposeEquip(cid, uids));
    // Every PIECES pieces make one: if PIECES were 3, six uids would give 2. Nothing rounds here,
    // so the list must be a multiple of PIECES long.
    const count = uids.length / PIECES;
    pay(player, player.item.getEquipComposeCfg(cid)!.cost, count);
    useUp(player, uids);
    gain(player, [{ cid, count }]);
  }),
  weaponCompose: method([int, int], ({ player }, cid, uid) => {
    ensure(player.item.canComposeWeapon(cid, uid));
    pay(player, player.item.getWeaponComposeCfg(cid)!.cost);
    const made = player.item.create(cid, 1);
    makeGemHoles(made.equip!);
    const heroes = Object.values(player.hero.heros);
    const wearer = heroes.find(({ equip }) => equip.getSlot(EquipPos.Weapon).equip?.uid === uid);
    // Whoever wears the old one goes on with the new one.
    if (wearer) wear(player, wearer.uid, made.uid);
    // Has to come after wear, which puts the old weapon back into the bag, the one place where
    // useUp looks. With a uid of 0 there is no old weapon to use up.
    if (uid) useUp(player, [uid]);
  }),
  wingCompose: method([int], ({ player }, heroUid) => {
    const wing = find(heroOf(player, heroUid).equip.getSlot(EquipPos.Wing).equip, "slot_not_equip");
    ensure(wing.canWingCompose());
    const { compose, composeCost } = wing.getWingCfg()!;
    pay(player, composeCost);
    // The wing is changed in place and stays in the hero's slot. Its next cid and the cost were
    // read from the old row before this.
    wing.cid = compose;
    wing.wing!.refineValue = 0;
  }),
  addstar: unwritten,
  wingLevelup: unwritten,
};

/**
 * useParam comes from the item's row, and num is how many are used. param is the caller's extra
 * number, read differently by each use: a choice for a box, a hero's uid for a level, null when
 * none was sent.
 */
type Use = (player: Player, useParam: number, num: number, param: number | null) => ClassGachaResult | undefined;

const gainCurrency =
  (cid: CurrencyType): Use =>
  (player, useParam, num) =>
    gain(player, [{ cid, count: useParam * num }]);

const opened: Use = (player, box, num, choice) => {
  const content = Array.from({ length: num }, () => openBox(box, choice ?? undefined)).flat();
  ensure(checkRoom(player, content));
  return gain(player, content);
};

/** What using a thing does, with the measure of its row. */
const uses: Partial<Record<number, Use>> = {
  [ItemUseType.BoxSelectOne]: (player, box, num, choice) => opened(player, box, num, find(choice, "invalid_param")),
  // The caller's param is dropped here, so it cannot steer what a random box gives.
  [ItemUseType.BoxRandomOne]: (player, box, num) => opened(player, box, num, null),
  // One thing gives one level, whatever useParam says. canLevelup is asked again before each,
  // since the level before may have reached the limit.
  [ItemUseType.HeroLevelup]: (player, _, num, uid) => {
    const hero = heroOf(player, uid ?? 0);
    for (let i = 0; i < num; i++) {
      ensure(hero.canLevelup());
      hero.level += 1;
      countQuestEvent(player, GuideFinishType.LevelUp, hero.uid);
    }
  },
  // With useParam 100 and num 3, a room of 200 or less is refused. A room of 201 passes, though 99
  // of the 300 find no place.
  [ItemUseType.Exp]: (player, useParam, num) => {
    // What is left of the last one may be lost, but no whole one.
    if (expRoom(player) <= useParam * (num - 1)) refuse("exp_full");
    return gain(player, [{ cid: CurrencyType.HeroExp, count: useParam * num }]);
  },
  [ItemUseType.VIPExp]: ({ vip }, useParam, num) => void vip.addExp(useParam * num),
  [ItemUseType.GoldItem]: gainCurrency(CurrencyType.Money),
  [ItemUseType.PhysicalStrength]: gainCurrency(CurrencyType.physicalStrength),
  [ItemUseType.PetFood]: ({ pet }, useParam, num, uid) => void pet.addExp(uid ?? 0, useParam * num),
};

export const item: Service<"item"> = {
  useItem: method([int, amount, maybe(int)], ({ player }, uid, num, param) => {
    ensure(player.item.canUseItem(uid, num, param ?? 0));
    const used = inBag(player, uid);
    const { useType, useParam } = used.getCfg()!;
    // Using 2 of 5 leaves 3; using all 5 deletes the entry, so none stays behind with a num of 0.
    if (used.num > num) used.num -= num;
    else player.item.bagDict.delete(uid);
    countQuestEvent(player, GuideFinishType.UseItem, used.cid, num);
    // Runs after the thing has left the bag, so a used-up box makes room for its own content. A
    // new useType needs an entry in uses, as the lookup is taken to succeed.
    return uses[useType]!(player, useParam, num, param);
  }),
  sell: method([ids], ({ player }, uids) => {
    const items = uids.map((uid) => inBag(player, uid));
    if (!items.every((item) => item.canSell())) refuse("item_cant_sell");
    const price = items.reduce((sum, item) => sum + item.getSellPrice(), 0);
    const returned = [{ cid: CurrencyType.Money, count: price }, ...items.flatMap((item) => item.getGems())];
    for (const { uid } of items) player.item.bagDict.delete(uid);
    ensure(checkRoom(player, returned));
    return gain(player, returned);
  }),
  setNewFalse: method([ids], ({ player }, uids) => {
    for (const uid of uids) inBag(player, uid);
    player.item.setNewFalse(uids);
  }),
  compose: method([int, amount], ({ player }, cid, times) => {
    ensure(player.item.canComposeItem(cid, times));
    // Copies each spec, so the multiplied count does not touch the model's own output: 2 at a
    // time, made 3 times, gives 6.
    const made = player.item.getItemComposeOutput(cid).map((spec) => ({ ...spec, count: spec.count * times }));
    pay(player, player.item.getItemComposeCost(cid), times);
    ensure(checkRoom(player, made));
    return gain(player, made);
  }),
  sellItem: unwritten,
  smelt: unwritten,
  warehouse: unwritten,
  useCurrency: unwritten,
};
