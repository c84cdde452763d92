/*
 * Keeps the state of one stack or piece of gear and works out its stats, its worth and the price
 * of improving it from the config rows that `cid` selects. Stats are gathered by source in `atts`,
 * which feeds both `applyStat` and `getFightScore`. The checks for strengthening and refining
 * spend and change nothing: they test the item itself first and then ask the root player's item
 * store about the cost, so the item must belong to a player by then.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import { AddType } from "../equip/AddType.ts";
import type { Equip } from "../equip/Equip.ts";
import { EquipIdentify } from "../equip/EquipIdentify.ts";
import type { Wing } from "../equip/Wing.ts";
import type { WingCore } from "../equip/WingCore.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs, calcStatSpecsFromRange, getFightScoreByAtt, mergeStatSpecs } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";
import { mostTimes } from "../util/mostTimes.ts";
import { now } from "../util/TimeUtil.ts";
import { CurrencyType } from "./CurrencyType.ts";
import { mergeItemSpecs } from "./ItemSetUtil.ts";
import { ItemType } from "./ItemType.ts";
import { ItemUseType } from "./ItemUseType.ts";

const batchUses = [ItemUseType.BoxRandomOne, ItemUseType.Exp, ItemUseType.GoldItem, ItemUseType.PetFood];

/**
 * The `refineValue` at which a wing's stats stand at the top of their ranges. At 0 they stand at
 * the bottom.
 */
const FullyRefined = 10000;

/** One entry of the bag or the warehouse, or one thing that a hero wears. */
export class Item {
  uid = 0;
  cid = 0;
  /** Units in this stack. */
  num = 0;
  /** 0 for never. */
  expiredTime = 0;
  /**
   * Null for what isn't equipment. Strengthening, stars and `atts` go by this record, not by the
   * item's type.
   */
  equip: Equip | null = null;
  wing: Wing | null = null;
  wingcore: WingCore | null = null;
  /** Strengthening of equipment. */
  level = 0;
  star = 0;
  /** Until the player has looked at it. */
  isNew = true;

  getCfg() {
    return DBC.item.get(this.cid);
  }

  getEquipCfg() {
    return DBC.equip.get(this.cid);
  }

  getWingCfg() {
    return DBC.wing.get(this.cid);
  }

  getWingCoreCfg() {
    return DBC.wingCore.get(this.cid);
  }

  getPetCfg() {
    return DBC.pet.get(this.cid);
  }

  /**
   * `mod` is an offset in levels: at level 2, a `mod` of 1 reads the row of level 3.
   */
  getLevelupCfg(level: number, mod = 0) {
    return this.equip ? DBC.heroEquipLevel.get(level + mod) : undefined;
  }

  getAddStarCfg(mod = 0) {
    return this.equip ? DBC.heroEquipAddStar.get(this.star + mod) : undefined;
  }

  getCfgByType(type: AddType, level: number, mod: number) {
    if (type === AddType.equipLevelup) return this.getLevelupCfg(level, mod);
    if (type === AddType.equipAddStar) return this.getAddStarCfg(mod);
    return undefined;
  }

  /**
   * Reads the one row of the level and doesn't sum the lower ones, so each row must hold the full
   * stats of its level.
   */
  getLevelupAtt(type: AddType, mod = 0): StatSpec[] {
    return this.improvement(type, this.level, mod).att;
  }

  isExpired(): boolean {
    return this.expiredTime > 0 && now() >= this.expiredTime;
  }

  canSell(): boolean {
    return true;
  }

  getSellPrice(): number {
    return this.cfg().sellPrice * this.num;
  }

  canSmelt(): boolean {
    return this.cfg().type === ItemType.Equip;
  }

  getSmeltPoint(): number {
    return DBC.equip.need(this.cid).smeltPoint * this.num;
  }

  /** The gems that are set into it. They outlast it. */
  getGems(): ItemSpec[] {
    // A slot with 0 holds no gem. Equal gems stay separate entries of one each.
    return Object.values(this.equip?.gemstone ?? {}).flatMap((cid) => (cid > 0 ? { cid, count: 1 } : []));
  }

  /** What a furnace gives back: the metal, the gems, and all that was spent on its levels. */
  getSmeltReturn(): ItemSpec[] {
    const metal = { cid: CurrencyType.Smelt, count: this.getSmeltPoint() };
    // The 1 has no effect here, since `isDecompose` makes the item's own level the number of
    // steps. At level 0 nothing is added.
    return [metal, ...this.getGems(), ...this.getLevelupCost(AddType.equipLevelup, 1, true)];
  }

  canUse(): boolean {
    return this.cfg().useType > ItemUseType.None;
  }

  canUseBatch(): boolean {
    return batchUses.includes(this.cfg().useType);
  }

  getEquipBaseAtt(): StatSpec[] {
    switch (this.cfg().type) {
      case ItemType.Wing:
        return calcStatSpecsFromRange(this.getWingCfg()?.att ?? [], this.wing?.refineValue ?? 0);
      case ItemType.Equip: {
        const ranges = this.getEquipCfg()?.baseAtt;
        if (!ranges) return [];
        const rolled = this.equip?.baseAtt;
        // Only the numbers are stored, and they belong to the config's stats by position. With a
        // different count, values would be missing or land on the wrong stat. Having no rolled
        // values at all ends here too.
        if (rolled?.length !== ranges.length)
          throw new Error(`item ${this.uid}: base values don't fit equip ${this.cid}`);
        return ranges.map(({ type, mod }, i) => ({ type, mod, value: rolled[i] }));
      }
      case ItemType.Bone:
        return this.getWingCoreCfg()?.baseAtt ?? [];
      default:
        return [];
    }
  }

  getWinCoreSpecAtt(): StatSpec[] {
    return this.cfg().type === ItemType.Bone ? (this.getWingCoreCfg()?.specAtt ?? []) : [];
  }

  /**
   * `specRandomAtt` holds positions in `randomAtt`, not ids: [1] picks the second candidate.
   * Reordering that config list would therefore change the stats of cores already drawn.
   */
  getWingCoreRandomSpecAtt(): StatSpec[] {
    const drawn = this.wingcore?.specRandomAtt ?? [];
    const candidates = this.cfg().type === ItemType.Bone ? this.getWingCoreCfg()?.randomAtt : undefined;
    return candidates?.filter((_, i) => drawn.includes(i)) ?? [];
  }

  /** Only equipment adds stats here. */
  applyStat(stat: StatHost) {
    for (const atts of this.atts()) applyStatSpecs(stat, atts);
  }

  /**
   * Zero for everything but equipment, so wings and cores score nothing here although
   * `getEquipBaseAtt` gives them stats.
   */
  getFightScore(): number {
    const atts = this.atts();
    if (this.cfg().type !== ItemType.Equip || !this.equip) return 0;
    return getFightScoreByAtt(mergeStatSpecs(atts)) + this.equip.getEquipEntrysScore();
  }

  /** What the next `times` steps cost, or with `isDecompose`, all steps so far. */
  getLevelupCost(type: AddType, times = 1, isDecompose = false): ItemSpec[] {
    // A row holds the price of leaving its level. At level 3, the next two steps read rows 3 and
    // 4, while taking apart reads rows 0, 1 and 2.
    const [start, count] = isDecompose ? [0, this.level] : [this.level, times];
    const costs: ItemSpec[][] = [];
    for (let i = 0; i < count; i++) costs.push(this.improvement(type, start, i).cost);
    return mergeItemSpecs(costs);
  }

  /**
   * The first obstacle decides the code. The hero's level must satisfy the row of every step on
   * the way, not just the first.
   */
  canLevelup(type: AddType, heroLevel: number, times = 1): Check {
    if (!this.equip) return refused("slot_not_equip");
    if (this.equip.identify === EquipIdentify.HaveNot) return refused("equip_identify_have_not");
    for (let i = 0; i < times; i++) {
      const cfg = this.getLevelupCfg(this.level, i);
      if (!cfg) return refused("invalid_cfg");
      if (heroLevel < cfg.heroLevel) return refused("hero_level_limit");
      // A hero whose gear stood at a level without a row would have no stats at all.
      if (!this.getLevelupCfg(this.level, i + 1)) return refused("level_max");
    }
    // The loop has found a row for each step by now, without which `getLevelupCost` would throw.
    // All steps are paid for together, since checked one by one the same units could cover several
    // of them.
    return getRootPlayer(this).item.checkCost(this.getLevelupCost(type, times));
  }

  /**
   * Each try covers a whole run of steps from the current level, so their costs add up.
   */
  calcMaxLevelupTimes(type: AddType, level: number): number {
    return mostTimes((times) => this.canLevelup(type, level, times));
  }

  /** Refining brings a wing's stats from the lowest to the highest of their ranges. */
  canWingLevelup(): Check {
    if (this.cfg().type !== ItemType.Wing || !this.wing) return refused("item_not_wing");
    if (this.wing.refineValue >= FullyRefined) return refused("wing_refine_value_max");
    const wingCfg = this.getWingCfg();
    if (!wingCfg) return refused("invalid_cfg");
    return getRootPlayer(this).item.checkCost(wingCfg.refineCost);
  }

  /** Turning a fully refined wing into the next one. */
  canWingCompose(): Check {
    if (this.cfg().type !== ItemType.Wing || !this.wing) return refused("item_not_wing");
    // The exact opposite of the test in `canWingLevelup`: a wing at 9999 can only be refined, and
    // one at 10000 can only be turned into the next.
    if (this.wing.refineValue < FullyRefined) return refused("wing_refine_value_not_max");
    const wingCfg = this.getWingCfg();
    if (!wingCfg) return refused("invalid_cfg");
    const next = wingCfg.compose;
    // The next wing needs both an item row of the wing type and a wing row. The last of a line has
    // no such successor.
    if (DBC.item.get(next)?.type !== ItemType.Wing || !DBC.wing.get(next)) return refused("wing_cant_compose");
    return getRootPlayer(this).item.checkCost(wingCfg.composeCost);
  }

  clone(): Item {
    // The assignment copies plain fields, `uid` included, so the copy answers to the same uid. The
    // three records are cloned because both items would otherwise share them, and a change to one
    // would show in the other.
    return Object.assign(new Item(), this, {
      equip: this.equip?.clone() ?? null,
      wing: this.wing?.clone() ?? null,
      wingcore: this.wingcore?.clone() ?? null,
    });
  }

  private cfg() {
    return DBC.item.need(this.cid);
  }

  /**
   * For callers that can't go on without a row. It throws where `getCfgByType` finds none, which
   * includes every type but the two it knows.
   */
  private improvement(type: AddType, level: number, mod: number) {
    return assert(this.getCfgByType(type, level, mod), `item ${this.uid}: no row for level ${level + mod}`);
  }

  /** The stats of equipment by their source, in the order in which they add up. */
  private atts(): StatSpec[][] {
    if (!this.equip) return [];
    const atts = [this.getEquipBaseAtt(), this.equip.getEquipEntrysAtt(), this.equip.getGemstonesAtt()];
    // Strengthening counts only for the equipment type. Anything else with an equip record keeps
    // its base, entry and gem stats.
    if (this.cfg().type === ItemType.Equip) atts.push(this.getLevelupAtt(AddType.equipLevelup));
    return atts;
  }
}
