import type { BuffEffectRow } from "../rows/BuffEffectConfig.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import { AuraType } from "./AuraType.ts";

/** Whom a buff reaches, in the order of meeting them, with the bits of the effects that reach them. */
export function calcBuffTargets(owner: Unit, effects: readonly BuffEffectRow[]): Map<Unit, number> {
  const targets = new Map<Unit, number>();
  for (const { auraType, index } of effects) {
    const reach = (unit: Unit) => targets.set(unit, Util.bitSet(targets.get(unit) ?? 0, index, true));
    if (auraType === AuraType.None) reach(owner);
    else if (!owner.isDead()) {
      const isAlly = auraType === AuraType.AuraAlly;
      owner.bf.foreachUnit((unit) => {
        if (!unit.isDead() && !unit.isDestroyed() && (unit.camp === owner.camp) === isAlly) reach(unit);
      });
    }
  }
  return targets;
}
