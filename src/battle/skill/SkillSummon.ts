import { TICK_TIME } from "../battleTypes.ts";
import type { Timer } from "../Timer.ts";
import type { Unit } from "../unit/Unit.ts";

/** The units that one summoning brought. */
interface Summons {
  ids: number[];
  /** Milliseconds. */
  remaining: number;
  immortal: boolean;
}

const kinds = ["monster", "group"] as const;

/** What a unit has summoned, by skill. */
export class SkillSummon {
  /** The oldest first. Fallen units count until their time is up. */
  private readonly summons = new Map<number, Summons[]>();
  private readonly madeTick: number;
  /** The check runs only while something can expire, but always at the place it had from the beginning. */
  private readonly checkID: number;
  private check?: Timer;
  private previousTick = 0;

  constructor(private readonly owner: Unit) {
    this.madeTick = owner.bf.curTick;
    this.checkID = owner.bf.timer.takeID();
  }

  /**
   * @param aliveTime milliseconds; 0 or less is for ever
   * @param type 0 for a monster, 1 for a seed group
   * @param id below 0 for units that don't play their appearing action
   */
  onSummon(
    aliveTime: number,
    skillId: number,
    type: number,
    id: number,
    maxNum: number,
    attChange: readonly string[],
    targetX?: number,
    targetY?: number,
  ) {
    const summoner = this.owner.data;
    const kind = kinds[type];
    if (maxNum <= 0 || !summoner || summoner.dead || !kind) return;
    const units = this.owner.bf.host.summon({
      summoner,
      kind,
      id: Math.abs(id),
      x: targetX ?? summoner.x,
      y: targetY ?? summoner.y,
      showAppearAction: id > 0,
      attChange,
    });
    if (!units?.length) return;

    const sets = this.summons.get(skillId) ?? [];
    while (sets.length >= maxNum) this.kill(sets, 0);
    sets.push({ ids: units.map((unit) => unit.id), remaining: aliveTime, immortal: aliveTime <= 0 });
    this.summons.set(skillId, sets);
    if (aliveTime > 0) this.startCheck();
  }

  /** The summoned units live on. */
  clear() {
    this.summons.clear();
    this.stopCheck();
  }

  private startCheck() {
    if (this.check) return;
    const { bf } = this.owner;
    this.previousTick = Math.max(bf.curTick, this.madeTick + 1);
    this.check = bf.timer.repeat(1, () => this.expire(), this.checkID);
  }

  private stopCheck() {
    this.check?.cancel();
    this.check = undefined;
  }

  private expire() {
    const { curTick } = this.owner.bf;
    const elapsed = (curTick - this.previousTick) * TICK_TIME;
    this.previousTick = curTick;
    let isWaiting = false;
    for (const sets of this.summons.values()) {
      for (let i = sets.length - 1; i >= 0; i--) {
        const set = sets[i];
        // A death may have changed the list.
        if (!set || set.immortal) continue;
        // The deaths of this set may summon another one.
        isWaiting = true;
        if (set.remaining <= 0) this.kill(sets, i);
        else set.remaining -= elapsed;
      }
    }
    if (!isWaiting) this.stopCheck();
  }

  private kill(sets: Summons[], at: number) {
    const [{ ids }] = sets.splice(at, 1);
    for (const id of ids) {
      const unit = this.owner.bf.getUnit(id);
      if (!unit) continue;
      unit.data?.markExpired();
      unit.onDead(unit);
    }
  }
}
