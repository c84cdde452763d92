import { UnitType } from "../battleTypes.ts";
import { SkillTarget } from "../skill/SkillTarget.ts";
import { HatredModType } from "./HatredModType.ts";
import { StateType } from "./StateType.ts";
import type { Unit } from "./Unit.ts";

/** The enemies that a unit is engaged with, in the order it met them, and how much it hates each. */
export class HatredHost {
  /** Value by unit id. Hatred does not fade. */
  readonly hatredMap = new Map<number, number>();

  /**
   * @param initHatred what others begin with when they first hate the owner
   * @param hatredFix factor of all hatred that the owner comes to feel
   */
  constructor(
    private readonly owner: Unit,
    readonly initHatred = 0,
    private hatredFix = 1,
  ) {}

  get bf() {
    return this.owner.bf;
  }

  get count(): number {
    return this.hatredMap.size;
  }

  get hatredTargets(): number[] {
    return [...this.hatredMap.keys()];
  }

  add(target: Unit) {
    const isNobody = target.type === UnitType.Trap || target.state.get(StateType.CANT_BE_TARGET) || target.data?.isWood;
    if (!isNobody && !this.hatredMap.has(target.id)) this.hatredMap.set(target.id, target.hatred.initHatred);
  }

  remove(id: number) {
    this.hatredMap.delete(id);
  }

  clear() {
    this.hatredMap.clear();
  }

  isHate(target: Unit): boolean {
    return this.hatredMap.has(target.id);
  }

  jumbHasHatredMap(id: number): boolean {
    return this.hatredMap.has(id);
  }

  mod(id: number, type: HatredModType, amount: number) {
    const hatred = amount * this.hatredFix;
    if (type === HatredModType.Target) this.modOne(id, hatred);
    else if (type === HatredModType.AllEnemy) {
      for (const enemy of this.bf.getUNneutralTargetUnits(this.owner.camp)) this.modOne(enemy.id, hatred);
    }
  }

  modHatredFix(delta: number) {
    this.hatredFix += delta;
  }

  /** Appends all that share the highest value. Below 0 nobody does. */
  getMostHateTargetIDs(out: number[]) {
    let most = 0;
    for (const hatred of this.hatredMap.values()) most = Math.max(most, hatred);
    for (const [id, hatred] of this.hatredMap) if (hatred === most) out.push(id);
  }

  getMostToTargetIDs(out: number[]) {
    for (const id of this.hatredMap.keys()) out.push(id);
  }

  onGetHatredTarget(id: number): Unit | undefined {
    return this.bf.getUnit(id);
  }

  /** The first of these that can be fought now. */
  onGetValidTarget(ids: readonly number[]): Unit | undefined {
    for (const id of ids) {
      const unit = this.bf.getUnit(id);
      if (SkillTarget.isTargetValid(unit) && unit.data?.isBattling()) return unit;
    }
    return undefined;
  }

  private modOne(id: number, amount: number) {
    if (!this.hatredMap.has(id)) {
      const unit = this.bf.getUnit(id);
      if (unit) this.add(unit);
    }
    const hatred = this.hatredMap.get(id);
    if (hatred !== undefined) this.hatredMap.set(id, hatred + amount);
  }
}
