/*
 * Manages which cabins and decorations stand on the ship and which lie in store, and what the home
 * level allows. A cabin moves between `cabinsBag` and `cabins` as the same object under the same
 * key, while decorations are a count in the bag and single entries once placed. Methods named
 * `checkCan...` answer with a `Check`; their partners repeat few of those tests, so the check has
 * to run first. `levelup` and `createCabin` don't pay: the cost is only looked up and checked
 * here. Stats are left to the functions of `homeStats.ts`.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import { DayResetDictType } from "../days/dayResetTypes.ts";
import { mergeItemSpecs } from "../item/ItemSetUtil.ts";
import type { usageConsumption } from "../item/usageConsumption.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import { givesTasks } from "../quest/homeTasks.ts";
import type { StatHost } from "../stat/StatHost.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { sumOf } from "../util/Util.ts";
import { HomeCabin } from "./HomeCabin.ts";
import { addCount } from "./HomeDecorateComp.ts";
import {
  addDormitoryStats,
  addFurnitureStats,
  addNpcStats,
  addSuitStats,
  applyHomeStats,
  countSuitPieces,
  getArtifactsPct,
  getHomeFightScore,
} from "./homeStats.ts";
import { CabinLevelupConditionType, CabinType, CabinTypeRows, HomeGetType, HomeGoodsType } from "./homeTypes.ts";
import type { LayoutEntry, position } from "./layoutRecords.ts";
import { Decorate } from "./layoutRecords.ts";

/** The home ship: cabins in store and on the ship under one set of keys, and the decorations around them. */
export class HomeComp {
  /**
   * Level of the home as a whole, which picks the row of limits. It is kept apart from the `level`
   * of the bridge cabin below.
   */
  level = 1;
  /** Key of the next cabin. */
  uid = 0;
  /**
   * Cabins in store. A key is in use either here or in `cabins`, never in both, as lookups by uid
   * and the merge in `getCabinAndSoltByType` rely on it.
   */
  cabinsBag: Record<number, HomeCabin> = {};
  /**
   * The bridge holds key 0 from the start, so `createCabin` passes over that key.
   */
  cabins: Record<number, HomeCabin> = { 0: new HomeCabin(CabinType.Bridge, 1) };
  /**
   * Pieces in store by decoration id. A used-up id may stay with a count of 0, so tests look at
   * the count and not at the key.
   */
  decorateBag: Record<number, number> = {};
  /** Places of decorations that were taken off stay empty. */
  decorate: (Decorate | null)[] = [];
  vehicles: number[] = [];
  currentVehicle = 0;
  allCookNum = 0;
  quickRewardTimes: Record<number, number> = {};
  resetTime = 0;
  /** 1 for each suit of decorations that is open. */
  suitState: Record<number, number> = {};
  /** The furthest stage that the open suits have reached. */
  suitSchedule = 0;

  /**
   * A level of 0 counts as 1, so the lookup of limits still finds the first row.
   */
  getHomeLevel(): number {
    return this.level || 1;
  }

  getBridgeLevelCfg() {
    return DBC.homeBridgeLevel.get(this.getHomeLevel());
  }

  /** `key` is the kind of quick reward. */
  canQuickReward(key: usageConsumption): Check {
    // `key` serves twice: it finds today's count in the day's records and picks the cost within
    // the row. Rows start at 1, so after two uses the third is priced by row 3. An empty cost is
    // refused, not treated as free.
    const { vip, dayReset, item } = getRootPlayer(this);
    const { homeQuickTimes } = assert(vip.getCfg(), "invalid_vipCfg");
    const used = dayReset.getDictValue(DayResetDictType.UsageConsumption, key);
    if (used >= homeQuickTimes) return refused("times_max");
    const cost = assert(DBC.usageConsumption.get(used + 1), "invalid_costCfg").cost[key];
    return cost ? item.checkCost([cost]) : refused("incalid_cost");
  }

  dayReset() {
    for (const cabin of Object.values(this.cabins)) cabin.dailyLucky = 0;
  }

  cookRefresh() {
    for (const cabin of Object.values(this.cabins)) if (cabin.type === CabinType.Kitchen) cabin.cookRefresh();
  }

  getLevelupCost(): ItemSpec[] {
    return assert(this.getBridgeLevelCfg(), "invalid_cfg").cost;
  }

  /**
   * Limits and conditions come from the row of the present level, before the step up. Conditions
   * must all hold, one of an unknown kind is passed over, and the cost is looked at last.
   */
  checkCanLevelup(): Check {
    const { hero, item } = getRootPlayer(this);
    const cfg = this.getBridgeLevelCfg();
    if (!cfg) return refused("invalid_bridgeLevelCfg");
    const maxLevel = cfg.level[CabinType.Bridge];
    if (!maxLevel) return refused("invalid_maxLevel");
    if (this.level >= maxLevel) return refused("level_max");
    for (const [type, a, b, c] of cfg.levelUpCondition) {
      if (type === CabinLevelupConditionType.RoleNumLevel && !hero.checkHeroNumLevel(a, b))
        return refused("hero_num_level_not_enough");
      // For this kind the three values are cabin type, number of cabins and the level each of them
      // must have. Stored cabins count too.
      if (type === CabinLevelupConditionType.CabinNumLevel && !this.checkCabinTypeNumLevel(a, b, c))
        return refused("cabin_type_num_level_enough");
    }
    return item.checkCost(cfg.cost);
  }

  levelup() {
    this.level += 1;
  }

  /** The ship rises as a whole: each cabin to its level, as far as that allows for its kind. */
  raiseCabins() {
    const { level: most } = assert(this.getBridgeLevelCfg(), "invalid_cfg");
    for (const cabin of this.getAllCabins()) {
      // The outer `max` keeps a cabin from sinking. At home level 5 with a limit of 3, a cabin of
      // level 2 rises to 3 and one of level 4 stays. A kind without a limit gets 0 here and so
      // keeps its level.
      cabin.level = Math.max(cabin.level, Math.min(this.getHomeLevel(), most[cabin.type] ?? 0));
    }
  }

  getAddDecorateCost(id: number): ItemSpec[] {
    return DBC.homeDecrate.need(id).cost;
  }

  checkCanAddDecorate(id: number, num = 1): Check {
    return getRootPlayer(this).item.checkCost(this.getAddDecorateCost(id), num);
  }

  addDecorate(id: number, num = 1) {
    addCount(this.decorateBag, id, num);
  }

  delDecorate(id: number, num = 1) {
    addCount(this.decorateBag, id, -num);
  }

  /**
   * Counts only what is on the ship. Emptied decoration places are null and add nothing.
   */
  getPopulationNum(): number {
    const cabins = Object.values(this.cabins).map(populationOf);
    const decorations = this.decorate.map((placed) => (placed ? DBC.homeDecrate.need(placed.id).population : 0));
    return sumOf(cabins) + sumOf(decorations);
  }

  /** Cabins may fill the ship to its limit, decorations must stay below. */
  checkCanSetHome(layout: LayoutEntry[]): Check {
    const cfg = this.getBridgeLevelCfg();
    if (!cfg) return refused("invalid_cfg");
    // Cabins of each kind met so far in the layout, whether they come from the ship or from the
    // store.
    const placed: Record<number, number> = {};
    // A copy that is counted down, so the check leaves the bag alone. With two pieces in it, a
    // third entry of the same id is refused.
    const decorations = { ...this.decorateBag };
    let population = 0;
    for (const { type, id } of layout) {
      if (type === HomeGoodsType.Cabin) {
        const cabin = this.cabins[id] ?? this.cabinsBag[id];
        if (!cabin) return refused("invalid_uid");
        const num = placed[cabin.type] ?? 0;
        placed[cabin.type] = num + 1;
        population += populationOf(cabin);
        // A cabin that is on the ship already adds to both counts but isn't refused for them; only
        // one from the store has to pass the limits.
        if (this.cabins[id]) continue;
        if (num >= (cfg.num[cabin.type] ?? 0)) return refused("already_max");
        if (population > cfg.allNum) return refused("population_max");
      } else if (type === HomeGoodsType.Decorate) {
        if (!decorations[id]) return refused("invalid_id");
        decorations[id] -= 1;
        population += DBC.homeDecrate.need(id).population;
        if (population >= cfg.allNum) return refused("population_max");
      } else return refused("invalid_type");
    }
    return allowed;
  }

  /**
   * Clears the ship and builds it up again from the layout. Cabins left out of the layout end up
   * in store.
   */
  setHome(layout: LayoutEntry[]) {
    // Runs before the list is replaced, as this is what returns the pieces to the bag. Empty
    // places are skipped because `putoffDecorate` can't read null.
    for (const index of this.decorate.keys()) if (this.decorate[index]) this.putoffDecorate(index);
    this.decorate = [];
    const before = Object.keys(this.cabins).map(Number);
    // Moves the cabins without `putoffCabin`, which would turn the inhabitants out even where the
    // cabin goes straight back on the ship.
    for (const uid of before) moveEntry(this.cabins, this.cabinsBag, uid);
    for (const { type, id, position } of layout) {
      if (type === HomeGoodsType.Cabin) this.putonCabin(id, position);
      if (type === HomeGoodsType.Decorate) this.putonDecorate(id, position);
    }
    // Only cabins that were on the ship and are now in store lose their inhabitant. The list of
    // keys was taken before the move for this.
    for (const uid of before) this.cabinsBag[uid]?.leave();
  }

  checkCanPutonCabin(uid: number): Check {
    const cabin = this.cabinsBag[uid];
    // A cabin that isn't in store may be on the ship, and then `putonCabin` merely gives it a new
    // place. No limit applies, since nothing is added.
    if (!cabin) return this.checkCanPutoffCabin(uid);
    const cfg = this.getBridgeLevelCfg();
    if (!cfg) return refused("invalid_cfg");
    // Only placed cabins count against the limit here, while `checkCanCreateCabin` holds stored
    // and placed ones together against the same number.
    if (this.getCabinNumByType(cabin.type, true) >= (cfg.num[cabin.type] ?? 0)) return refused("already_max");
    return this.getPopulationNum() + populationOf(cabin) > cfg.allNum ? refused("population_max") : allowed;
  }

  /**
   * Takes a stored cabin or one already on the ship; any other uid fails when the position is set.
   * The place is copied, so later changes to the argument don't move the cabin.
   */
  putonCabin(uid: number, place: position) {
    if (this.cabinsBag[uid]) moveEntry(this.cabinsBag, this.cabins, uid);
    const cabin = this.cabins[uid];
    cabin.position = { ...place };
    const player = getRootPlayer(this);
    const { guide } = player;
    // Hands out the owner's task only if the guide has no entry for that owner yet, so putting the
    // cabin on again doesn't repeat it.
    if (!guide.npcTask[cabin.npcId] && givesTasks(player, cabin.npcId)) guide.pushNpcTask(cabin.npcId);
  }

  checkCanPutoffCabin(uid: number): Check {
    return this.cabins[uid] ? allowed : refused("invalid_uid");
  }

  checkCanMoveCabin(uid: number): Check {
    return this.checkCanPutoffCabin(uid);
  }

  /** The cabin keeps all that is in it, but nobody lives in a stored one. */
  putoffCabin(uid: number) {
    moveEntry(this.cabins, this.cabinsBag, uid);
    this.cabinsBag[uid].leave();
  }

  moveCabin(uid: number, place: position) {
    this.cabins[uid].position = { ...place };
  }

  checkCanPutonDecorate(id: number): Check {
    if (!this.decorateBag[id]) return refused("invalid_id");
    const cfg = this.getBridgeLevelCfg();
    if (!cfg) return refused("invalid_cfg");
    const population = this.getPopulationNum() + DBC.homeDecrate.need(id).population;
    return population >= cfg.allNum ? refused("population_max") : allowed;
  }

  /**
   * Needs a piece in the bag: without an entry the count would become NaN. The new piece goes to
   * the end of the list, so the indexes of the others hold.
   */
  putonDecorate(id: number, place: position) {
    this.decorateBag[id] -= 1;
    this.decorate.push(Object.assign(new Decorate(), { id, position: { ...place } }));
  }

  checkCanPutoffDecorate(index: number): Check {
    return this.decorate[index] ? allowed : refused("invalid_uid");
  }

  checkCanMoveDecorate(index: number): Check {
    return this.checkCanPutoffDecorate(index);
  }

  /**
   * The place must be filled. It is set to null rather than cut out, because the other pieces are
   * addressed by index.
   */
  putoffDecorate(index: number): [id: number, place: position] {
    const { id, position: place } = this.decorate[index]!;
    this.decorate[index] = null;
    this.addDecorate(id);
    return [id, { ...place }];
  }

  moveDecorate(index: number, place: position) {
    this.decorate[index]!.position = { ...place };
  }

  /** Price of the cabin that is built after `num` others of its kind. */
  getCreateCabinCost(type: CabinType, num: number): ItemSpec[] {
    // Rows of a kind count from 1: with two cabins standing, `num` is 2 and the third row gives
    // the price.
    const row = type * CabinTypeRows + num + 1;
    return DBC.homeCabinNum.need(row).cost;
  }

  /** `subtype` is the hero who is to own a dormitory, if anybody. */
  checkCanCreateCabin(type: CabinType, subtype: number): Check {
    if (type < CabinType.Energy || type > CabinType.Banquet) return refused("invalid_type");
    const isOwned = (cabin: HomeCabin) => cabin.npcId === subtype;
    // A `subtype` of 0 means no owner, so there may be several such dormitories. An owner with a
    // dormitory in store is taken as well.
    const isTaken = type === CabinType.Dormitory && subtype > 0 && this.getCabinByType(type).some(isOwned);
    if (isTaken) return refused("have_this_npc");
    const cfg = this.getBridgeLevelCfg();
    if (!cfg) return refused("invalid_cfg");
    const num = this.getCabinNumByType(type);
    if (num >= (cfg.num[type] ?? 0)) return refused("already_max");
    return getRootPlayer(this).item.checkCost(this.getCreateCabinCost(type, num));
  }

  createCabin(type: CabinType, subtype: number): HomeCabin {
    // `exchangeCabin` can move a cabin to a key that the counter has yet to reach, so used keys
    // are skipped. On a new home the counter goes from 0 past the bridge, the cabin gets 1 and the
    // counter ends at 2.
    while (this.cabins[this.uid] || this.cabinsBag[this.uid]) this.uid += 1;
    const uid = this.uid;
    const npcId = type === CabinType.Dormitory ? subtype : 0;
    this.cabinsBag[uid] = Object.assign(new HomeCabin(type, 1), { npcId });
    this.uid += 1;
    return this.cabinsBag[uid];
  }

  checkCanEmptyCabin(uid: number): Check {
    return this.cabinsBag[uid] ? allowed : refused("invalid_cid");
  }

  /** Pulls a stored cabin down and gives what its levels cost and what the last cabin of its kind cost. */
  emptyCabin(uid: number): ItemSpec[] {
    const cabin = this.cabinsBag[uid];
    if (!cabin) return [];
    // Counted while the cabin is still in store. With three of its kind, `num - 1` is 2, which
    // gives the price paid for the third; counting after the delete would give the second.
    const num = this.getCabinNumByType(cabin.type);
    const refund = mergeItemSpecs([cabin.servicingLevelReturn(), this.getCreateCabinCost(cabin.type, num - 1)]);
    delete this.cabinsBag[uid];
    return refund;
  }

  /** Swaps the keys of stored cabins. One of them may be free. */
  exchangeCabin(uid1: number, uid2: number) {
    // Both are read and removed before either is written, so a swap with a free key leaves the old
    // key without an entry. Keys of cabins on the ship are refused, as they share the same
    // numbering.
    const { [uid1]: first, [uid2]: second } = this.cabinsBag;
    assert((first || second) && !this.cabins[uid1] && !this.cabins[uid2], "invalid_exchange");
    delete this.cabinsBag[uid1];
    delete this.cabinsBag[uid2];
    if (first) this.cabinsBag[uid2] = first;
    if (second) this.cabinsBag[uid1] = second;
  }

  /** Those in store come first. */
  getCabinByType(type: CabinType): HomeCabin[] {
    return this.getAllCabins().filter((cabin) => cabin.type === type);
  }

  /**
   * Keeps the keys, unlike `getCabinByType`. The record is new, but the cabins in it are the live
   * ones.
   */
  getCabinAndSoltByType(type: CabinType, getType = HomeGetType.All): Record<number, HomeCabin> {
    const stored = getType === HomeGetType.PutOn ? {} : this.cabinsBag;
    const placed = getType === HomeGetType.Bag ? {} : this.cabins;
    return Object.fromEntries(Object.entries({ ...stored, ...placed }).filter(([, cabin]) => cabin.type === type));
  }

  getCabinNumByType(type: CabinType, needPuton = false): number {
    const cabins = needPuton ? Object.values(this.cabins) : this.getAllCabins();
    return cabins.filter((cabin) => cabin.type === type).length;
  }

  getCabinNum(needPuton = false): number {
    return (needPuton ? Object.values(this.cabins) : this.getAllCabins()).length;
  }

  getCabinAllLevelByType(type: CabinType): number {
    return sumOf(this.getCabinByType(type).map(({ level }) => level));
  }

  checkCabinTypeNumLevel(type: CabinType, num: number, level: number): boolean {
    return this.getCabinByType(type).filter((cabin) => cabin.level >= level).length >= num;
  }

  /**
   * The row for the next cabin of this kind, the one `checkCanCreateCabin` prices. Stored cabins
   * count.
   */
  getNumCfg(type: CabinType) {
    return DBC.homeCabinNum.get(type * CabinTypeRows + this.getCabinNumByType(type) + 1);
  }

  /**
   * The dormitory has to be on the ship. A hero who lives in one already is refused, even if it is
   * this one.
   */
  checkCanIntoDormitory(heroUid: number, uid: number): Check {
    if (!getRootPlayer(this).hero.getHero(heroUid)) return refused("invalid_uid");
    if (this.cabins[uid]?.type !== CabinType.Dormitory) return refused("not_dormitory");
    const isHome = this.getCabinByType(CabinType.Dormitory).some((cabin) => cabin.heroUid === heroUid);
    return isHome ? refused("this_hero_in_dormitory") : allowed;
  }

  intoDormitory(heroUid: number, uid: number) {
    const cabin = assert(this.cabins[uid], "invalid_pos");
    // Has to come before `into`: if the hero lives in this very cabin, the loop would otherwise
    // turn him out again. Whoever else lived here is simply replaced.
    for (const other of Object.values(this.cabins)) if (other.heroUid === heroUid) other.leave();
    cabin.into(heroUid);
  }

  leaveDormitory(uid: number) {
    assert(this.cabins[uid], "invalid_pos").leave();
  }

  /** The dormitory of each hero, or -1. */
  getHeroDormitoryInfo(): Record<number, number> {
    const info: Record<number, number> = {};
    // Each hero starts at -1, and the loop below overwrites those who have a dormitory.
    for (const heroUid of getRootPlayer(this).hero.getHerosUids()) info[heroUid] = -1;
    for (const [uid, { heroUid }] of Object.entries(this.getCabinAndSoltByType(CabinType.Dormitory))) {
      // An empty dormitory has `heroUid` -1 and would otherwise add an entry under that key.
      if (heroUid > 0) info[heroUid] = Number(uid);
    }
    return info;
  }

  applyStat(stat: StatHost, heroUid: number) {
    applyHomeStats(this, stat, heroUid);
  }

  npcApplyStat(cabin: HomeCabin, att: StatSpec[]) {
    addNpcStats(cabin, att);
  }

  dormitoryApplyStat(cabin: HomeCabin, att: StatSpec[], percentage: number) {
    addDormitoryStats(cabin, att, percentage);
  }

  decrateApplyStat(cabin: HomeCabin, att: StatSpec[], vocation: number) {
    addFurnitureStats(cabin, att, vocation);
  }

  getDormitorySuits(cabin: HomeCabin): Record<number, Record<number, number>> {
    return countSuitPieces(cabin);
  }

  suitApplyStat(cabin: HomeCabin, att: StatSpec[], vocation: number) {
    addSuitStats(cabin, att, vocation);
  }

  getBaseAttPct(heroUid: number, vocation: number): Record<number, number> {
    return getArtifactsPct(this, heroUid, vocation);
  }

  getFightScore(heroUid: number): number {
    return getHomeFightScore(this, heroUid);
  }

  /**
   * Suits open stage by stage: with `suitSchedule` at 2, a suit of stage 3 or lower may open and
   * one of stage 4 may not. All its conditions must hold, and a kind other than 1 or 2 is passed
   * over.
   */
  checkCanOpenSuit(suitId: number): Check {
    if (this.suitState[suitId]) return refused("already_open");
    const { guide, storyInstance } = getRootPlayer(this);
    const cfg = suitCfg(suitId);
    if (cfg.schedule > this.suitSchedule + 1) return refused("schedule_not_enough");
    for (const condition of cfg.openCondition) {
      assert(condition.length === 2, "invalid_openCondition");
      const [kind, value] = condition;
      if (kind === 1 && guide.getCurExperPointLv() < value) return refused("point_not_enough");
      if (kind === 2 && !storyInstance.star[value]) return refused("story_not_enough");
    }
    return allowed;
  }

  openSuit(suitId: number) {
    const { schedule } = suitCfg(suitId);
    this.suitState[suitId] = 1;
    // The maximum keeps progress when a suit of an earlier stage is opened late.
    this.suitSchedule = Math.max(this.suitSchedule, schedule);
  }

  private getAllCabins(): HomeCabin[] {
    return [...Object.values(this.cabinsBag), ...Object.values(this.cabins)];
  }
}

const suitCfg = (suitId: number): ExtRow<"homeDecrateSuit"> =>
  assert(DBC.homeDecrateSuit.get(suitId), `invalid_suitId${suitId}`);

/**
 * Depends on the kind of cabin alone, so raising its level takes no more room.
 */
const populationOf = (cabin: HomeCabin): number => DBC.homeCabin.need(cabin.type).population;

/**
 * The uid must be in `from`; otherwise `to` gets a key with `undefined` in it. Whatever the target
 * held under that key is overwritten.
 */
function moveEntry(from: Record<number, HomeCabin>, to: Record<number, HomeCabin>, uid: number) {
  const cabin = from[uid];
  delete from[uid];
  to[uid] = cabin;
}
