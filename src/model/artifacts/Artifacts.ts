/*
 * Models an owned artifact: its stats, the costs of raising it, and the rules for raising and
 * wearing it. Static data comes from tables, found through `cid`, `level` and `star`. The `can…`
 * methods change nothing and return a pair of success and refusal code. The methods that raise the
 * artifact check nothing and take nothing from the player. They change the numbers and record the
 * costs, so a caller has to ask, pay and use up the materials himself. Questions about wearer,
 * items or materials go through the root player, to whom the artifact must belong.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import type { Hero } from "../hero/Hero.ts";
import { mergeItemSpecs } from "../item/ItemSetUtil.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { SavedStats } from "../stat/StatHost.ts";
import { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs, getFightScoreByPropertys } from "../stat/StatUtil.ts";
import { addTo } from "../util/addTo.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { MAX_TIMES, mostTimes } from "../util/mostTimes.ts";
import { target } from "../watch/watchObj.ts";
import { ArtifactsSlot } from "./ArtifactsSlot.ts";
import type { HeroArtifactsSlot } from "./HeroArtifactsSlot.ts";

/** The row of an artifact's next order is this much further on. */
export const orderAdd = 1000000;

/** An artifact that the player owns, in the bag or worn by a hero. Some refusals end in a blank, as their texts' keys do. */
export class Artifacts {
  uid = 0;
  cid = 0;
  level = 1;
  star = 0;
  /** Everything spent on it, by item id. */
  consume: Record<number, number> = {};

  /**
   * `mod` is added to the `cid`, so `orderAdd` yields the row of the next order.
   */
  getCfg(mod = 0) {
    return DBC.artifacts.get(this.cid + mod);
  }

  getLevelCfg(mod = 0) {
    return DBC.artifactsLevelup.get(this.level + mod);
  }

  getStarCfg(mod = 0) {
    const cfg = this.getCfg();
    if (!cfg) return undefined;
    const common = cfg.vocation === 0;
    // Star 1 with `equalOrder` 2 reads row 201, or row 10201 if the artifact has no vocation.
    // `mod` moves along the stars.
    return DBC.artifactsAddStar.get(this.star + mod + 100 * cfg.equalOrder + (common ? 10000 : 0));
  }

  getBaseAtt(mod = 0): StatSpec[] {
    return this.levelCfg(mod).att;
  }

  getStarAtt(mod = 0): StatSpec[] {
    return this.getStarCfg(mod)?.att ?? [];
  }

  /** What the slot's level adds to the base stats, on a base of 10000. */
  getBaseAttPct(slotLevel = this.getEquipHeroSlot()?.level): number {
    // An artifact that isn't worn has no slot level and gets 0.
    return slotLevel === undefined ? 0 : DBC.artifactsInjectLevel.need(slotLevel).attPct;
  }

  /** What the slot's level gives to a wearer of this vocation. */
  getInjectAtt(mod = 0): StatSpec[] {
    const [hero, slot] = this.getEquipHeroAndSlot() ?? [];
    if (!hero || !slot) return [];
    const { att1, att2, att3, att4, att5, att6, att7, att8, att9 } = DBC.artifactsInjectLevel.need(slot.level + mod);
    // The nine columns belong to the heroes with `cid` 1 to 9: hero 3 gets `att3`. A `cid` beyond
    // them gets no stats.
    return [att1, att2, att3, att4, att5, att6, att7, att8, att9][hero.cid - 1] ?? [];
  }

  getSkillAtt(mod = 0): StatSpec[] {
    // Read from the row of the artifact itself. `mod` moves only the level from which `skillHp` is
    // taken.
    const { skill, skillAttType, skillAttFactor } = DBC.artifacts.need(this.cid);
    if (!skill.length) return [];
    const { skillHp } = this.levelCfg(mod);
    // Attack yields no entry here. A type other than attack and maximum health fails the
    // assertion, so that a new type in the table is noticed.
    if (skillAttType === StatType.ATK) return [];
    assert(skillAttType === StatType.HEALTH_MAX, `artifacts ${this.cid}: skillAttType ${skillAttType}`);
    // The factor is on a base of 10000: a `skillHp` of 500 with a factor of 3000 gives 150.
    // Fractions are cut off.
    return [{ type: skillAttType, mod: StatModType.BaseValue, value: Math.floor((skillHp * skillAttFactor) / 10000) }];
  }

  /** Its own stats. What it gives while worn is more, see the slot. */
  applyStat(stat: StatHost) {
    applyStatSpecs(stat, this.getBaseAtt());
    applyStatSpecs(stat, this.getStarAtt());
    applyStatSpecs(stat, this.getSkillAtt());
  }

  getPropertys(): SavedStats {
    // Worked out anew in a fresh host at each call, so a change of level or star shows at once.
    return this.stats().save();
  }

  getFightScore(): number {
    return Math.floor(getFightScoreByPropertys(this.stats().getAll()));
  }

  getEquipHeroAndSlot(): [hero: Hero, slot: HeroArtifactsSlot] | undefined {
    for (const hero of Object.values(getRootPlayer(this).hero.heros)) {
      // The artifact doesn't know its wearer, so the slots of all heroes are searched. The
      // comparison is by identity: another object with the same uid doesn't count as worn.
      for (const slot of Object.values(hero.artifacts.slots)) if (slot.artifacts === this) return [hero, slot];
    }
    return undefined;
  }

  getEquipHero(): Hero | undefined {
    return this.getEquipHeroAndSlot()?.[0];
  }

  getEquipHeroSlot(): HeroArtifactsSlot | undefined {
    return this.getEquipHeroAndSlot()?.[1];
  }

  canLevelup(times: number): Check {
    if (times < 1 || times > MAX_TIMES) return refused("invalid_param");
    const cfg = this.getCfg();
    if (!cfg) return refused("invalid_cfg");
    // `maxLevelup` is the highest level that may be reached: from level 1 with a maximum of 3, two
    // steps pass and three are refused.
    if (this.level + times > cfg.maxLevelup) return refused("maxLevelup");
    const hero = this.getEquipHero();
    if (!hero) return refused("not_equiped");
    if (this.star <= 0) return refused("not_star");
    // Tests the wearer against the row that each step starts from, and that the following row
    // exists. This has to precede the cost, because `getLevelupCost` counts on its rows being
    // there.
    for (let i = 0; i < times; i++) {
      const levelCfg = this.getLevelCfg(i);
      if (!levelCfg) return refused("invalid_cfg");
      if (hero.level < levelCfg.heroLevel) return refused("hero_level_limit");
      if (!this.getLevelCfg(i + 1)) return refused("invalid_cfg");
    }
    return getRootPlayer(this).item.checkCost(this.getLevelupCost(times));
  }

  calcMaxLevelupTimes(): number {
    // Tries numbers of steps against the full check, so the wearer's level and the player's items
    // limit the result too.
    return mostTimes((times) => this.canLevelup(times));
  }

  getLevelupCost(times: number): ItemSpec[] {
    const costs: ItemSpec[][] = [];
    // Two steps from level 1 add up rows 1 and 2, not the row of the level reached.
    for (let i = 0; i < times; i++) costs.push(this.levelCfg(i).cost);
    return mergeItemSpecs(costs);
  }

  levelup(times: number, costs: readonly ItemSpec[]) {
    // `costs` should be what was really paid for these steps, since `returnConsume` later gives
    // back exactly what is recorded here.
    this.level += times;
    this.addConsume(costs);
  }

  /** `uids` name the artifacts in the bag that are used up: first those of the same kind, then of the same vocation. */
  canAddStar(uids: readonly number[]): Check {
    const cfg = this.getCfg();
    if (!cfg) return refused("invalid_cfg");
    // Stars count from 0, so a `maxStar` of 2 allows a rise from 0 and from 1.
    if (this.star >= cfg.maxStar) return refused("level_max");
    return this.canRaise(cfg.vocation, uids);
  }

  getAddStarCost(): ItemSpec[] {
    // Read before `addStar`, as the row depends on the present star.
    return assert(this.getStarCfg(), `artifactsAddStar of ${this.cid}, star ${this.star}`).cost;
  }

  addStar(costs: readonly ItemSpec[]) {
    this.star += 1;
    this.addConsume(costs);
  }

  /** Raises the artifact to its next kind once it has all its stars. */
  canAddOrder(uids: readonly number[]): Check {
    const cfg = this.getCfg();
    if (!cfg) return refused("invalid_cfg");
    // Without a row for the next order this kind ends here. Asking first keeps `addOrder` from
    // leading to a `cid` that the table doesn't know.
    if (!this.getCfg(orderAdd)) return refused("invalid_addCfg");
    if (this.star < cfg.maxStar) return refused("star_not_max");
    return this.canRaise(cfg.vocation, uids);
  }

  getAddOrderCost(): ItemSpec[] {
    const { equalOrder } = assert(this.getCfg(), "invalid_cfg");
    // An `equalOrder` of 2 reads row 200000, apart from the rows of the stars.
    return assert(DBC.artifactsAddStar.get(100000 * equalOrder), "invalid_orderCfg").cost;
  }

  addOrder(costs: readonly ItemSpec[]) {
    // The artifact becomes another kind but keeps its uid, level and star. What was spent before
    // stays on the record.
    this.cid += orderAdd;
    this.addConsume(costs);
  }

  returnConsume(): ItemSpec[] {
    // Object keys are strings, hence the conversion back to a number. The record isn't emptied by
    // this.
    return Object.entries(this.consume).map(([cid, count]) => ({ cid: Number(cid), count }));
  }

  checkSameIDArtifactsCost(uids: readonly number[], costSameIdStar: number): Check {
    // Passes for an empty list. Whether there are enough uids is settled in `canRaise`.
    for (const uid of uids) {
      const material = getRootPlayer(this).artifacts.get(uid);
      if (!material) return refused("can_not_get_data");
      if (material.cid !== this.cid) return refused("same_id_not_enough ");
      if (material.star < costSameIdStar) return refused("same_id_star_not_enough ");
    }
    return allowed;
  }

  /** In each group `cid` is the lowest star and `count` how many artifacts must have it. */
  checkSameVocationArtifactsCost(uids: readonly number[], groups: readonly ItemSpec[], vocation: number): Check {
    // Spreads the groups into one star limit per place: one of star 3 and two of star 4 become [3,
    // 4, 4].
    const lowestStars = groups.flatMap(({ cid, count }) => Array<number>(count).fill(cid));
    // The uid at place `i` is measured by the limit at place `i`, so the caller's order matters.
    // Uids beyond the last limit are left out.
    for (const [i, uid] of uids.slice(0, lowestStars.length).entries()) {
      const material = getRootPlayer(this).artifacts.get(uid);
      if (!material) return refused("can_not_get_data");
      const cfg = material.getCfg();
      if (!cfg) return refused("invalid_cfg");
      if (cfg.vocation !== vocation) return refused("vocation_not_same");
      if (material.star < lowestStars[i]) return refused("same_id_star_not_enough ");
    }
    return allowed;
  }

  checkAnyTypeArtifactsCost(uids: readonly number[], costAnyTypeStar: number): Check {
    // Kind and vocation don't matter here, only the star.
    for (const uid of uids) {
      const material = getRootPlayer(this).artifacts.get(uid);
      if (!material) return refused("cost_any_type_not_enough");
      if (material.star < costAnyTypeStar) return refused("cost_any_type_star_not_enough");
    }
    return allowed;
  }

  /** Whether the slot is open is asked elsewhere. What it holds now would make room. */
  canEquipOnHeroSlot(hero: Hero, slot: ArtifactsSlot): Check {
    const cfg = this.getCfg();
    if (!cfg) return refused("invalid_cfg");
    // Covers all heroes and this one's other slots, so a worn artifact has to be taken off before
    // it can move.
    if (this.getEquipHero()) return refused("already_equiped");
    if (hero.level < cfg.heroLevel) return refused("hero_level_limit");
    // Vocation 0 fits every hero.
    if (cfg.vocation > 0 && cfg.vocation !== hero.cid) return refused("hero_vocation_limit");
    // Gathers what the hero would wear afterwards, starting with this artifact. The two limits
    // below are counted on this list.
    const together = [cfg];
    for (const [key, { artifacts }] of Object.entries(hero.artifacts.slots)) {
      // The content of the target slot is skipped because it would be replaced. So an artifact of
      // the same type may follow it, and it doesn't count towards the limits.
      if (Number(key) === slot || !artifacts) continue;
      const other = artifacts.getCfg();
      if (!other) return refused(`invalid_cfg${key}`);
      if (other.Type === cfg.Type) return refused("already_equiped_same_type");
      together.push(other);
    }
    // Slots up to `Slot_2` are for artifacts with a main skill, the later ones for those without.
    const hasMainSkill = cfg.mainSkillID.length > 0;
    if (hasMainSkill && slot > ArtifactsSlot.Slot_2) return refused("cannot_equip_this_slot_1");
    if (!hasMainSkill && slot <= ArtifactsSlot.Slot_2) return refused("cannot_equip_this_slot_2");
    if (together.filter(({ mainSkillID }) => mainSkillID.length > 0).length > 2) return refused("main_skill_num_limit");
    // Counts this artifact too: beside four others with a vocation a fifth is refused, while one
    // without a vocation is not counted.
    if (together.filter(({ vocation }) => vocation > 0).length > 4) return refused("spec_equip_num_limit");
    return allowed;
  }

  /** Shares the record of what was spent. */
  clone(): Artifacts {
    // The copy is shallow and keeps the uid. `consume` is the same object in both, so a cost
    // recorded on one appears on the other.
    return Object.assign(new Artifacts(), target(this));
  }

  private levelCfg(mod: number) {
    // For places that count on the row being there, whereas `getLevelCfg` leaves the caller to
    // deal with a missing one.
    return DBC.artifactsLevelup.need(this.level + mod);
  }

  private stats(): StatHost {
    const stat = new StatHost();
    this.applyStat(stat);
    return stat;
  }

  private canRaise(vocation: number, uids: readonly number[]): Check {
    // Artifacts without a vocation can't be raised, whatever materials are offered.
    if (vocation === 0) return refused("isCurrency");
    const starCfg = this.getStarCfg();
    if (!starCfg) return refused("invalid_cfg");
    if (this.level < starCfg.reqLevel) return refused("level_limit");
    const paid = getRootPlayer(this).item.checkCost(starCfg.cost);
    // A refused payment is passed on as it is, so the caller learns what the item check found.
    if (!paid[0]) return paid;
    // The raised artifact can't be its own material.
    if (new Set([this.uid, ...uids]).size <= uids.length) return refused("artifacts_repeat");

    const { costSameIdNum, costSameIdStar, costSameVocationStar, costAnyTypeNum, costAnyTypeStar } = starCfg;
    // The place where the materials of the same vocation end. With one of the same kind and groups
    // of 0 and 1 it is 1 + 0 + 1 = 2, so place 0 is for the kind, place 1 for the vocation and the
    // rest for any type.
    const vocationEnd = costSameVocationStar.reduce((sum, { count }) => sum + count, costSameIdNum);
    // The number must match exactly. The checks below rely on it, because they look at the uids
    // they are given and don't miss absent ones.
    if (uids.length !== vocationEnd + costAnyTypeNum) return refused("cost_artifacts_not_enough");
    const sameId = this.checkSameIDArtifactsCost(uids.slice(0, costSameIdNum), costSameIdStar);
    if (!sameId[0]) return sameId;
    const sameVocation = this.checkSameVocationArtifactsCost(
      uids.slice(costSameIdNum, vocationEnd),
      costSameVocationStar,
      vocation,
    );
    if (!sameVocation[0]) return sameVocation;
    return this.checkAnyTypeArtifactsCost(uids.slice(vocationEnd), costAnyTypeStar);
  }

  private addConsume(costs: readonly ItemSpec[]) {
    // Adds to the sum for each item id, so repeated costs of one item end up in one entry.
    for (const { cid, count } of costs) addTo(this.consume, cid, count);
  }
}
