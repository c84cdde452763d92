import type { Chance } from "../common/Chance.ts";
import { chanceFrom } from "../common/Chance.ts";
import { seededRandom } from "../common/random.ts";
import { swapPop } from "../common/swapPop.ts";
import { DB } from "../config/DB.ts";
import { ActorKind } from "./BattleActor.ts";
import type { BattleFieldNotify } from "./BattleFieldNotify.ts";
import type { BattleHost } from "./BattleHost.ts";
import { BattleCamp, BattleNeutral, BattleResultType, TICK_TIME, UnitType } from "./battleTypes.ts";
import type { BuffEffectHandlerContext } from "./buff/BuffEffectHandlerContext.ts";
import { FunctionFrameCache } from "./FunctionFrameCache.ts";
import type { SkillCastTarget } from "./skill/SkillCastTarget.ts";
import type { TempObjectArrayAllocator } from "./TempObjectArrayAllocator.ts";
import type { Timer } from "./Timer.ts";
import { TimerHost } from "./TimerHost.ts";
import { Unit } from "./unit/Unit.ts";
import type { UnitInitData } from "./unit/UnitInitData.ts";

/** 500 seconds. */
const HEALTH_REGAIN_TICKS = 5000;

type CampUnits = Map<number, Unit[]>;

/** Runs with the milliseconds of each frame until it answers false. */
type FrameStep = (ms: number) => boolean;

const nobody: readonly Unit[] = [];

/**
 * One fight: its units and its clock.
 *
 * Whoever owns it sets `notify`, adds the units, copies the actors' positions into them and calls `update` every frame.
 * Dead and destroyed units stay valid objects; `isDead` and `isDestroyed` tell them apart.
 */
export class BattleField {
  notify?: BattleFieldNotify;
  /** Draws of this fight alone, so that it repeats whatever else is going on. */
  readonly chance: Chance;
  /** Number of ticks run so far. */
  curTick = 0;
  readonly timer = new TimerHost();
  /** Grows whenever a unit comes, goes, dies, revives or changes sides. */
  roster = 0;
  /** Classes of scripts that have failed here. */
  readonly brokenScripts = new Set<unknown>();

  // Records that serve again, one for each hit or buff that acts inside another. Kept elsewhere they would keep units of
  // battles that are long over.
  readonly hitLists: TempObjectArrayAllocator<SkillCastTarget>[] = [];
  readonly buffContexts: BuffEffectHandlerContext[] = [];

  /** In the order of creation, which is that of the ids. */
  private readonly idUnitMap = new Map<number, Unit>();
  private readonly campUnits: Record<BattleNeutral.UNneutral | BattleNeutral.Neutral, CampUnits> = [
    new Map(),
    new Map(),
  ];
  private unitIDNext = 1;
  private castIDNext = 1;
  private frameTime = 0;
  private readonly frameSteps = new Set<FrameStep>();
  private readonly tickCache = new FunctionFrameCache();
  private isCacheStale = false;

  constructor(readonly host: BattleHost) {
    this.chance = chanceFrom(seededRandom(host.seed));
    this.timer.repeat(HEALTH_REGAIN_TICKS, () => this.regainHealth());
  }

  // ---- clock

  /** Runs all ticks that are due at `time`, the milliseconds since the fight began. */
  update(time: number) {
    while ((this.curTick + 1) * TICK_TIME <= time) this.tick();
    for (const step of this.frameSteps) if (!step(time - this.frameTime)) this.frameSteps.delete(step);
    this.frameTime = time;
  }

  /** For movements that need asking for in each frame. They end with the fight. */
  everyFrame(step: FrameStep) {
    this.frameSteps.add(step);
  }

  tick() {
    this.curTick++;
    if (this.isCacheStale) {
      this.isCacheStale = false;
      this.tickCache.reset();
    }
    this.timer.schedule(this.curTick);
  }

  /** Milliseconds up to the latest tick. */
  get time(): number {
    return this.curTick * TICK_TIME;
  }

  timerDelay(ms: number, func: () => void): Timer {
    return this.timer.delay(Math.ceil(ms / TICK_TIME), func);
  }

  timerRepeat(ms: number, func: () => void): Timer {
    return this.timer.repeat(Math.ceil(ms / TICK_TIME), func);
  }

  // ---- units

  addUnit(data: UnitInitData): Unit {
    const isFighter = canBeFought(data);
    const unit = new Unit(this, this.unitIDNext++, data);
    this.idUnitMap.set(unit.id, unit);
    if (isFighter) {
      this.openCamp(data.neutral, data.camp).push(unit);
      this.isCacheStale = true;
    }
    this.roster++;
    this.notify?.onUnitCreate(unit);
    return unit;
  }

  /** One count for all units, so that an id names a cast. */
  genCastID(): number {
    return this.castIDNext++;
  }

  getUnit(id: number): Unit | undefined {
    const unit = this.idUnitMap.get(id);
    return unit?.isDestroyed() ? undefined : unit;
  }

  delUnit(id: number) {
    this.idUnitMap.delete(id);
    this.roster++;
  }

  getAllUnits(): Unit[] {
    return [...this.idUnitMap.values()];
  }

  foreachUnit(visit: (unit: Unit) => void) {
    for (const unit of this.idUnitMap.values()) visit(unit);
  }

  onUnitDead(unit: Unit, murder?: Unit) {
    this.notify?.onUnitDead(unit, murder);
  }

  onUnitDestroy(unit: Unit) {
    this.delUnit(unit.id);
    // A unit that changed sides is still filed under the first one.
    const units = this.campUnits[unit.neutral as BattleNeutral.UNneutral].get(unit.camp);
    if (units?.includes(unit)) swapPop(units, unit);
    this.isCacheStale = true;
    this.notify?.onUnitDestroy(unit);
  }

  // ---- camps

  /** The units filed there. Whoever joins a camp needs it to be known, or nobody could hit him. */
  openCamp(neutral: BattleNeutral, camp: number): Unit[] {
    const camps = this.campUnits[neutral as BattleNeutral.UNneutral];
    let units = camps.get(camp);
    if (!units) camps.set(camp, (units = []));
    return units;
  }

  getMapByNeutral(neutral: BattleNeutral.UNneutral | BattleNeutral.Neutral): ReadonlyMap<number, readonly Unit[]> {
    return this.campUnits[neutral];
  }

  getMapByNeutralAndCamp(neutral: BattleNeutral.UNneutral | BattleNeutral.Neutral, camp: number): readonly Unit[] {
    return this.campUnits[neutral].get(camp) ?? nobody;
  }

  getUNneutralCampUnits(camp: number): readonly Unit[] {
    return this.getMapByNeutralAndCamp(BattleNeutral.UNneutral, camp);
  }

  getNeutralCampUnits(camp: number): readonly Unit[] {
    return this.getMapByNeutralAndCamp(BattleNeutral.Neutral, camp);
  }

  /** The enemies of a camp. The list stays as it is for the rest of the tick and may hold units that died since. */
  getUNneutralTargetUnits(camp: number): readonly Unit[] {
    const known = this.tickCache.peek<readonly Unit[]>("getUNneutralTargetUnits", camp);
    if (known) return known;
    const enemies = this.getTargetCamps(camp).flatMap((other) => this.getUNneutralCampUnits(other));
    this.tickCache.set("getUNneutralTargetUnits", camp, enemies);
    return enemies;
  }

  /** The other camps that anybody ever fought for, in ascending order. */
  getTargetCamps(camp: number): number[] {
    const camps = [...this.campUnits[BattleNeutral.UNneutral].keys()];
    return camps.filter((other) => other !== camp).sort((a, b) => a - b);
  }

  /** Whether units of `other` are enemies of `camp`. */
  isTargetCamp(camp: number, other: number): boolean {
    return other !== camp && this.campUnits[BattleNeutral.UNneutral].has(other);
  }

  // ---- the player's side

  getAllHero(): Unit[] {
    return this.getUNneutralCampUnits(BattleCamp.Hero).filter(({ data }) => data?.type === ActorKind.Hero);
  }

  getMainUnit(): Unit | undefined {
    const cid = this.host.mainHeroCid();
    return this.getUNneutralCampUnits(BattleCamp.Hero).find(({ vocation }) => vocation === cid);
  }

  /** Lost without a living hero, else won, whatever the enemies do. */
  checkWinGroup(): BattleResultType {
    return this.getAllHero().some((hero) => !hero.isDead()) ? BattleResultType.Win : BattleResultType.Lose;
  }

  private regainHealth() {
    for (const unit of this.idUnitMap.values()) {
      if (unit.isAlive) unit.regainHealth();
    }
  }
}

function canBeFought({ type, cid = 0 }: UnitInitData): boolean {
  if (type === UnitType.Creature) return true;
  const trap = DB.TrapJson.get(cid);
  if (!trap) throw new Error(`trap ${cid} has no row`);
  return trap.canBeAttacked;
}
