/*
 * Rolls and keeps what makes one piece of equipment differ from others of its row: base values,
 * hidden entries and gem holes. `create` decides whether there is something to identify,
 * `makeEntrys` later draws the entries, and only then do they give stats. Entries are kept as two
 * parallel lists, the id and its place in the `equipEntryComp` row, through which ratio and force
 * are looked up afterwards. The `check` methods change nothing and answer with a `Check`; paying
 * and moving gems is left to the caller.
 */
import { assert } from "../../common/assert.ts";
import { BuffEffectType } from "../../config/BuffEffectType.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import { SkillEffectType } from "../../config/SkillEffectType.ts";
import { StatModType } from "../../config/StatModType.ts";
import type { ItemSpec, StatRangeSpec, StatSpec } from "../../config/schema.ts";
import { ItemQuality } from "../item/ItemQuality.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { choiceIndex, getRandomInt, sumOf } from "../util/Util.ts";
import { EquipIdentify } from "./EquipIdentify.ts";

/** Special stats by quality. */
export const EquipSpecAttNum: Record<number, number> = {
  [ItemQuality.White]: 0,
  [ItemQuality.Blue]: 0,
  [ItemQuality.Purple]: 1,
  [ItemQuality.Yellow]: 2,
  [ItemQuality.Orange]: 3,
  [ItemQuality.Red]: 4,
  [ItemQuality.Colorful]: 5,
};

/** Buff effects that change a stat, and the modifier that each changes. */
const statMods: Partial<Record<BuffEffectType, StatModType>> = {
  [BuffEffectType.STAT_MOD_BASE_VALUE]: StatModType.BaseValue,
  [BuffEffectType.STAT_MOD_BASE_PCT_EXCLUDE_CREATE]: StatModType.BasePctExcludeCreate,
  [BuffEffectType.STAT_MOD_BASE_PCT]: StatModType.BasePct,
  [BuffEffectType.STAT_MOD_TOTAL_VALUE]: StatModType.TotalValue,
  [BuffEffectType.STAT_MOD_TOTAL_PCT]: StatModType.TotalPct,
};

/** Stands in a hole of `gemstone` that is empty. */
export const NoGem = -1;

/** What a piece of equipment has beside its item fields. */
export class Equip {
  /**
   * Must be set before `create`, which takes the ranges and the chance from this row.
   */
  cid = 0;
  /** Rolled values, one for each range in the row's `baseAtt`. */
  baseAtt: number[] = [];
  /**
   * Moves from `HaveNot` to `Complete` in `makeEntrys`, which doesn't look at the old state
   * itself; `checkCanMakeEntrys` has to be asked first.
   */
  identify = EquipIdentify.CanNot;
  /** Ids of the entries that identifying drew. */
  entrys: number[] = [];
  /** For each entry its place in the lists of its `equipEntryComp` row. */
  entryRatios: number[] = [];
  holesCount = 0;
  /** The gem in each hole, numbered from 1; -1 for none. */
  gemstone: Record<number, number> = {};

  getEquipCfg() {
    return DBC.equip.get(this.cid);
  }

  /**
   * Throws when `cid` has no row. Holes are not made here; they need a call of `makeHoles`.
   */
  create() {
    const { baseAtt, entryProb } = this.equipCfg();
    this.makeSpecAtt(baseAtt);
    this.makeIdentify(entryProb);
  }

  makeSpecAtt(atts: readonly StatRangeSpec[]) {
    this.baseAtt = atts.map(({ valueMin, valueMax }) => getRandomInt(valueMin, valueMax));
  }

  /**
   * The chance counts in ten-thousandths: 2500 leaves about one piece in four to be identified.
   */
  makeIdentify(entryProb: number) {
    this.identify = getRandomInt(0, 10000) < entryProb ? EquipIdentify.HaveNot : EquipIdentify.CanNot;
  }

  /** Possible numbers of holes with a weight for each. */
  makeHoles(holesCount: readonly number[], holesCountChance: readonly number[]) {
    // When the draw finds nothing, the place is negative, the lookup gives undefined and the piece
    // gets no holes.
    this.holesCount = holesCount[choiceIndex(holesCountChance, sumOf(holesCountChance))] ?? 0;
    // Each hole needs its own key: `checkCanSetGemstone` takes a missing key for a hole that
    // doesn't exist.
    for (let hole = 1; hole <= this.holesCount; hole++) this.gemstone[hole] = NoGem;
  }

  getIdentifyCost(): ItemSpec[] {
    const { heroLevel, quality } = this.equipCfg();
    if (!heroLevel || !quality) throw new Error("invalid_equip_cfg");
    // Hero level 30 and quality 4 give row 30004. A level or quality of 0 was refused above, as it
    // can't form a proper id.
    const id = heroLevel * 1000 + quality;
    return assert(DBC.equipIdentify.get(id), `invalid_equipIdentify_cfg${id}`).cost;
  }

  /**
   * The state is tested before the cost because `getIdentifyCost` throws when there is no cost
   * row, which a piece with nothing to identify need not have.
   */
  checkCanMakeEntrys(): Check {
    if (this.identify === EquipIdentify.CanNot) return refused("can_not_identify");
    if (this.identify === EquipIdentify.Complete) return refused("complete_identify");
    return getRootPlayer(this).item.checkCost(this.getIdentifyCost());
  }

  /** Identifies the piece: draws its entries, of which at most one is high. */
  makeEntrys(entryCompId: number): number[] {
    // Called only for its throw: a piece without a row stops here, before anything is drawn.
    this.equipCfg();
    const { entryCount, entryCountChance, entryIds, entryIdsChance, entryRatio, entryForce } = entryComp(entryCompId);
    // One place is used in all three lists, so a shorter one would later give an undefined ratio
    // or force.
    if (entryRatio.length !== entryIds.length) throw new Error(`entryIds_entryRatio_length${entryCompId}`);
    if (entryForce.length !== entryIds.length) throw new Error(`entryIds_entryForce_length${entryCompId}`);

    const entrys: number[] = [];
    const entryRatios: number[] = [];
    let weights = entryIdsChance;
    const count = entryCount[choiceIndex(entryCountChance, sumOf(entryCountChance))] ?? 0;
    for (let draw = 0; draw < count; draw++) {
      const index = choiceIndex(weights, sumOf(weights));
      // No weight is left, as when the row has only high entries and one was drawn. The piece then
      // ends up with fewer entries than `count`.
      if (index < 0) break;
      const id = entryIds[index];
      const { isHigh } = assert(DBC.equipEntry.get(id), `invalid_equipEntry_cfg${id}`);
      // Weights of high entries become 0 but stay in the list, so that places still match
      // `entryIds`: [90, 90, 1] turns into [0, 0, 1]. `map` makes a new list, which keeps the
      // table row unchanged. Other entries keep their weight and can be drawn again.
      if (isHigh) weights = weights.map((weight, i) => (DBC.equipEntry.get(entryIds[i])?.isHigh ? 0 : weight));
      entrys.push(id);
      // The place, not the ratio itself, since the score needs the same place for `entryForce`.
      entryRatios.push(index);
    }
    // The fields are set only after the last draw, so an error in the tables leaves the piece as
    // it was.
    this.entrys = entrys;
    this.entryRatios = entryRatios;
    this.identify = EquipIdentify.Complete;
    return entrys;
  }

  getEquipEntrysAtt(): StatSpec[] {
    const cfg = this.getEquipCfg();
    // Entries of a piece that isn't identified yet give nothing, even if the lists are filled.
    if (!cfg || this.identify !== EquipIdentify.Complete) return [];
    const comp = entryComp(cfg.entryCompId);
    const atts: StatSpec[] = [];
    for (const i of this.entrys.keys()) this.getOneEquipEntrysAtt(i, atts, comp);
    return atts;
  }

  /** Adds the stats of one entry to the list. An entry without any gives the wearer a skill instead. */
  getOneEquipEntrysAtt(i: number, entrysAtts: StatSpec[], { entryRatio }: ExtRow<"equipEntryComp">) {
    const { skill: skillId } = DBC.equipEntry.need(this.entrys[i]);
    if (!DBC.skill.need(skillId).isPassive) return;
    // The first effect of a skill has the id of the skill times 10000, as 80000 for skill 8. Only
    // this one is looked at.
    const effect = DBC.skilleffect.need(skillId * 10000);
    if (effect.type !== SkillEffectType.APPLY_AURA) return;
    const buff = DBC.buff.need(effect.param1);
    // Effects of a buff are numbered without gaps, 400000, 400001 and so on for buff 40. The first
    // missing id is the only end of the loop, so a gap hides all effects behind it.
    for (let id = buff.id * 10000; ; id++) {
      const buffEffect = DBC.buffEffect.get(id);
      if (!buffEffect) return;
      const mod = statMods[buffEffect.buffType as BuffEffectType];
      // An effect that changes no stat is skipped without ending the walk. The test is for
      // undefined, so that a modifier with the number 0 would still count.
      if (mod === undefined) continue;
      const ratio = assert(entryRatio[this.entryRatios[i]], `equipEntry ${this.entrys[i]}: no ratio`);
      // Only the first base point is used, and the product isn't rounded: 201 at ratio 1.5 gives
      // 301.5.
      entrysAtts.push({ type: buffEffect.param1, mod, value: buffEffect.basePoint[0] * ratio });
    }
  }

  /** What the entries add to the fight score. */
  getEquipEntrysScore(): number {
    const { entryCompId } = this.equipCfg();
    if (!entryCompId) return 0;
    const { entryForce } = entryComp(entryCompId);
    // Places [2, 0] with forces [10, 20, 30] add up to 30 + 10 = 40. `identify` isn't asked here,
    // unlike for the stats.
    return sumOf(this.entryRatios.map((index) => entryForce[index]));
  }

  checkCanSetGemstone(cid: number, slot: number): Check {
    // Refuses a filled hole and a number without a hole alike, since neither holds -1.
    if (this.gemstone[slot] !== NoGem) return refused("invalide_slot");
    const gemstoneCfg = DBC.gemstone.get(cid);
    if (!gemstoneCfg) return refused("invalide_gemstoneCfg");
    const cfg = this.getEquipCfg();
    if (!cfg) return refused("invalide_equipCfg");
    // An equal level is enough: a gem for 30 fits a piece of 30.
    if (gemstoneCfg.equipLevel > cfg.heroLevel) return refused("equip_level_not_enough");
    const held = getRootPlayer(this).item.isItemSpecEnough({ cid, count: 1 });
    return held ? allowed : refused("not_have_stone");
  }

  /** Only asks whether the bag has room for the gem. */
  checkCanRemoveGemstone(_slot: number): Check {
    return getRootPlayer(this).item.checkBagSpace(1) ? allowed : refused("bag_not_enough");
  }

  getGemstonesAtt(): StatSpec[] {
    // Empty holes hold -1 and fall out here; a gem without a row adds nothing instead of throwing.
    return Object.values(this.gemstone).flatMap((gem) => (gem > 0 ? (DBC.gemstone.get(gem)?.att ?? []) : []));
  }

  clone(): Equip {
    // `Object.assign` copies only references, so each list and record is copied again by hand. A
    // new field of that kind must be added here, or copy and original would share it.
    return Object.assign(new Equip(), this, {
      baseAtt: [...this.baseAtt],
      entrys: [...this.entrys],
      entryRatios: [...this.entryRatios],
      gemstone: { ...this.gemstone },
    });
  }

  /**
   * For methods that can't go on without the row. Those that can answer with a refusal or an empty
   * list use `getEquipCfg`.
   */
  private equipCfg() {
    return assert(this.getEquipCfg(), `invalid_equip_cfg${this.cid}`);
  }
}

/**
 * May stand below the class because it is first used when a method runs, after the module has
 * loaded.
 */
const entryComp = (id: number) => assert(DBC.equipEntryComp.get(id), `invalid_equipEntryComp_cfg${id}`);
