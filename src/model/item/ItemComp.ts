/*
 * Keeps a player's bag, warehouse and currency counts, and tells whether an action on them is
 * allowed. Stacked goods are entries in `bagDict` under a uid, while kinds with `stack` 0 are
 * plain numbers in `items`; `getItemNum` hides that split, and the cost checks build on it. The
 * `can...` methods spend and move nothing: they return `allowed` or a `refused` reason and stop at
 * the first condition that fails, so their order decides which reason the caller gets. They reach
 * heroes, pets and the VIP limit through `getRootPlayer(this)`.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { Equip } from "../equip/Equip.ts";
import { EquipIdentify } from "../equip/EquipIdentify.ts";
import { EquipPos, EquipType, equipPosToType } from "../equip/EquipPos.ts";
import { Wing } from "../equip/Wing.ts";
import { WingCore } from "../equip/WingCore.ts";
import type { Hero } from "../hero/Hero.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { now, TIME_HOUR } from "../util/TimeUtil.ts";
import { CurrencyType } from "./CurrencyType.ts";
import { Dict } from "./Dict.ts";
import { Item } from "./Item.ts";
import { ItemType } from "./ItemType.ts";
import { ItemUseType } from "./ItemUseType.ts";

/** In entries, each of which may be a stack. */
export const ItemBagCapacity = 300;
export const ItemWareHouseCapacity = 140;

/** So many pieces of gear make a better one. */
export const PIECES = 3;

/** Everything that the player holds apart from heroes, artifacts and wing gems. */
export class ItemComp {
  /** Counts of the kinds that never lie in the bag: currencies, and all others whose row has `stack` 0. */
  items: Record<number, number> = {};
  itemsUse: Record<number, number> = {};
  /**
   * Keyed by the item's uid, as is usual for lookups through `get`; several entries may share one
   * `cid`.
   */
  bagDict = new Dict<Item>();
  warehouseDict = new Dict<Item>();
  /**
   * Starts at 1, so `create` hands out no uid 0, which `canComposeWeapon` reads as "no weapon
   * given".
   */
  idNext = 1;

  /** A new item in the bag, whether or not there is room. */
  create(cid: number, num: number): Item {
    const { type, stack, timeLimit } = DBC.item.need(cid);
    // One call fills one entry. A kind with `stack` 0 fails here for any positive `num`, as it
    // belongs in `items`.
    assert(num <= stack, `item ${cid}: ${num} units in a stack of ${stack}`);
    const item = new Item();
    item.cid = cid;
    item.num = num;
    // `timeLimit` is in hours, and an `expiredTime` of 0 marks an item without a limit.
    item.expiredTime = timeLimit > 0 ? now() + timeLimit * TIME_HOUR : 0;
    if (type === ItemType.Wing) item.wing = new Wing();
    if (type === ItemType.Equip) {
      item.equip = new Equip();
      // The new `Equip` gets its `cid` before `create()` runs on it.
      item.equip.cid = cid;
      item.equip.create();
    }
    if (type === ItemType.Bone) {
      item.wingcore = new WingCore();
      item.wingcore.makeSpecRabdomAtt(DBC.wingCore.need(cid));
    }
    item.uid = this.idNext;
    this.idNext += 1;
    // Read back: a watched bag gives a watched item.
    return this.bagDict.set(item.uid, item).get(item.uid)!;
  }

  get(uid: number): Item | undefined {
    return this.bagDict.get(uid);
  }

  /**
   * Counts free entries, not units: with 298 entries `num` 2 passes and 3 doesn't. Since `create`
   * doesn't look at room, the bag can exceed its capacity, and then even 0 is refused.
   */
  checkBagSpace(num: number): boolean {
    assert(num >= 0, `bag space for ${num}`);
    return ItemBagCapacity - this.bagDict.size >= num;
  }

  checkWarehouseSpace(num: number): boolean {
    assert(num >= 0, `warehouse space for ${num}`);
    return ItemWareHouseCapacity - this.warehouseDict.size >= num;
  }

  getItemsWithCid(cid: number): Item[] {
    return this.bagDict.values().filter((item) => item.cid === cid);
  }

  /** Neither the warehouse nor what heroes wear counts. */
  getItemNum(cid: number): number {
    const { stack } = DBC.item.need(cid);
    // A kind that was never gained has no key here and counts as 0.
    if (stack === 0) return this.items[cid] ?? 0;
    // Adds up the stacks: entries of 60 and 40 units give 100.
    return this.getItemsWithCid(cid).reduce((sum, { num }) => sum + num, 0);
  }

  /**
   * A `CurrencyType` value is itself an item id, so it goes to `getItemNum` unchanged.
   */
  getCurrency(type: CurrencyType): number {
    return this.getItemNum(type);
  }

  /**
   * `times` multiplies the price: a count of 20 taken 3 times needs 60 units.
   */
  isItemSpecEnough({ cid, count }: ItemSpec, times = 1): boolean {
    return this.getItemNum(cid) >= count * times;
  }

  /** Each spec on its own: merge lists that may name an item twice. */
  isItemSpecsEnough(specs: readonly ItemSpec[], times = 1): boolean {
    // An empty list is enough, so an action without a cost passes.
    return specs.every((spec) => this.isItemSpecEnough(spec, times));
  }

  checkCost(cost: readonly ItemSpec[], times = 1): Check {
    return this.isItemSpecsEnough(cost, times) ? allowed : refused("cost_not_enough");
  }

  setNewFalse(uids: readonly number[]) {
    for (const uid of uids) assert(this.get(uid), `invalid_uid${uid}`).isNew = false;
  }

  /**
   * May give undefined for an item without a recipe; the `can...` checks turn that into
   * `invalid_cfg`. The cost and output getters below take the row for granted, so use them for a
   * `cid` known to have one.
   */
  getItemComposeCfg(cid: number) {
    return DBC.itemCompose.get(cid);
  }

  getEquipComposeCfg(cid: number) {
    return DBC.equipCompose.get(cid);
  }

  getWeaponComposeCfg(cid: number) {
    return DBC.weaponCompose.get(cid);
  }

  getBoxCfg(cid: number) {
    return DBC.itemBox.get(cid);
  }

  getItemComposeCost(cid: number): ItemSpec[] {
    return DBC.itemCompose.need(cid).cost;
  }

  getItemComposeOutput(cid: number): ItemSpec[] {
    return DBC.itemCompose.need(cid).output;
  }

  getEquipComposeCost(cid: number): ItemSpec[] {
    return DBC.equipCompose.need(cid).cost;
  }

  getWeaponComposeCost(cid: number): ItemSpec[] {
    return DBC.weaponCompose.need(cid).cost;
  }

  isValidEquipSlot(slot: EquipPos): boolean {
    return slot >= EquipPos.First && slot <= EquipPos.Last;
  }

  /** Equipment from the bag, or anything that a hero wears. */
  getEquipFromBagOrRole(uid: number): Item | undefined {
    const carried = this.get(uid);
    // An item in the bag that isn't equipment doesn't end the search; the worn slots are still
    // looked through.
    if (carried?.equip) return carried;
    for (const { equip } of Object.values(getRootPlayer(this).hero.heros)) {
      for (let slot = EquipPos.First; slot <= EquipPos.Last; slot++) {
        const worn = equip.getSlot(slot).equip;
        if (worn?.uid === uid) return worn;
      }
    }
    return undefined;
  }

  canComposeItem(cid: number, times: number): Check {
    // Must come before the cost check, where 0 times would make the price 0 and let the request
    // pass.
    if (times <= 0) return refused("invalid_times");
    const cfg = this.getItemComposeCfg(cid);
    return cfg ? this.checkCost(cfg.cost, times) : refused("invalid_cfg");
  }

  /** Three pieces of the previous equipment make one new piece. */
  canComposeEquip(cid: number, uids: readonly number[]): Check {
    const cfg = this.getEquipComposeCfg(cid);
    const made = DBC.equip.get(cid);
    if (!cfg || !made) return refused("invalid_cfg");
    if (equipPosToType(made.pos) !== EquipType.Equip) return refused("invalid_equip_type");
    for (const [i, uid] of uids.entries()) {
      const piece = this.get(uid);
      if (!piece) return refused("invalid_item_uid");
      // `indexOf` finds the first place of a uid, so a repeat sits behind it: in [7, 9, 7] the
      // last 7 has index 2 but is found at 0. Without this, one piece could be counted three
      // times.
      if (uids.indexOf(uid) < i) return refused("invalid_item_duplicate");
      if (piece.cid !== cfg.prevEquip) return refused("invalid_item_cid");
    }
    assert(cfg.prevEquip, `cfg.prevEquip${cid}`);
    if (uids.length % PIECES !== 0) return refused("invalid_item_num");
    // The cost is paid once for each new piece: 6 uids make 2, so a count of 50 needs 100.
    return this.checkCost(cfg.cost, uids.length / PIECES);
  }

  /** Turns a weapon, worn or not, into a new one; `uid` 0 where the recipe needs none. */
  canComposeWeapon(cid: number, uid: number): Check {
    const cfg = this.getWeaponComposeCfg(cid);
    const made = DBC.equip.get(cid);
    if (!cfg || !made) return refused("invalid_cfg");
    if (equipPosToType(made.pos) !== EquipType.Equip) return refused("invalid_equip_type");
    // With a previous weapon in the recipe, `uid` must name one of exactly that kind, in the bag
    // or on a hero. Without one, a uid other than 0 is refused instead of being ignored.
    if (cfg.prevWeapon) {
      const weapon = this.getEquipFromBagOrRole(uid);
      if (!weapon) return refused("invalid_item_uid");
      if (weapon.cid !== cfg.prevWeapon) return refused("invalid_item_cid");
    } else if (uid !== 0) return refused("invalid_item_uid");
    return this.checkCost(cfg.cost);
  }

  /** What the slot holds now doesn't matter. */
  canPutOnEquip(heroUID: number, itemUID: number): Check {
    const hero = getRootPlayer(this).hero.getHero(heroUID);
    if (!hero) return refused("invalid_hero");
    // Looks in the bag alone, so what a hero already wears is refused as `invalid_item`.
    const item = this.get(itemUID);
    if (!item) return refused("invalid_item");
    // Items without an `equip` part have nothing to identify and pass this step.
    if (item.equip?.identify === EquipIdentify.HaveNot) return refused("equip_identify_have_not");
    const itemCfg = item.getCfg();
    if (!itemCfg) return refused("invalid_itemCfg");
    // Vocation is tested on the item's row here and, for equipment, again on its own row below;
    // both must fit.
    if (!fitsVocation(itemCfg, hero)) return refused("vocation_limit");
    switch (itemCfg.type) {
      case ItemType.Equip: {
        const cfg = item.getEquipCfg();
        if (!cfg) return refused("invalid_cfg");
        if (hero.level < cfg.heroLevel) return refused("hero_level_limit");
        if (!fitsVocation(cfg, hero)) return refused("vocation_limit");
        return this.checkSlot(cfg.pos);
      }
      case ItemType.Bone: {
        const cfg = item.getWingCoreCfg();
        return cfg ? this.checkSlot(cfg.pos) : refused("invalid_winCoreCfg");
      }
      // Neither kind has a position to check, so the tests above are enough.
      case ItemType.Wing:
      case ItemType.Pet:
        return allowed;
      default:
        return refused("item_cant_equip");
    }
  }

  /** `param` is the uid of the hero or pet that some items are used on. */
  canUseItem(uid: number, num: number, param: number): Check {
    const item = this.get(uid);
    if (!item) return refused("invalid_item");
    if (!item.canUse()) return refused("item_cant_use");
    if (item.isExpired()) return refused("item_expired");
    if (num <= 0) return refused("invalid_num");
    if (item.num < num) return refused("item_num_not_enough");
    if (num > 1 && !item.canUseBatch()) return refused("item_cant_use_batch");

    const { hero, vip, pet } = getRootPlayer(this);
    const { useType, useParam } = item.getCfg()!;
    switch (useType) {
      case ItemUseType.BoxSelectOne:
      case ItemUseType.BoxRandomOne:
        // A box needs a row with at least one loot id; a missing row and an empty list are refused
        // alike.
        return this.getBoxCfg(useParam)?.lootIds.length ? allowed : refused("invalid_cfg_box");
      case ItemUseType.HeroLevelup: {
        const target = hero.getHero(param);
        if (!target) return refused("invalid_param");
        // A `Check` carries its verdict in element 0. The hero's own reason is dropped for one
        // general reason.
        return target.canLevelup()[0] ? allowed : refused("hero_cant_levelup");
      }
      case ItemUseType.Exp:
      case ItemUseType.VIPExp:
      case ItemUseType.GoldItem:
        return useParam >= 0 ? allowed : refused("invalid_use_param");
      case ItemUseType.PhysicalStrength: {
        if (useParam < 0) return refused("invalid_use_param");
        const { physicalStrengthMax } = assert(vip.getCfg(), "vipCfg");
        const held = this.items[CurrencyType.physicalStrength] ?? 0;
        // The gain must fit whole: with 90 held and a maximum of 100, a `useParam` of 10 passes
        // and 20 is refused.
        return held + useParam <= physicalStrengthMax ? allowed : refused("physicalStrength_max");
      }
      case ItemUseType.PetFood:
        return pet.pets[param] ? allowed : refused("not_have_pet");
      default:
        return refused("invalid_use_type");
    }
  }

  private checkSlot(slot: EquipPos): Check {
    return this.isValidEquipSlot(slot) ? allowed : refused("invalid_slot");
  }
}

/**
 * Takes an item row or an equipment row. Vocation 0 fits every hero; any other value must equal
 * the hero's `cid`.
 */
const fitsVocation = ({ vocation }: { vocation: number }, hero: Hero): boolean =>
  vocation === 0 || vocation === hero.cid;
