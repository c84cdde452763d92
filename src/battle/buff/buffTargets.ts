import type { BuffEffectRow } from "../rows/BuffEffectConfig.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import { AuraType } from "./AuraType.ts";

type Targets = Map<Unit, number>;

/** Whom a buff reaches, in the order of meeting them, with the bits of the effects that reach them. */
export function calcBuffTargets(owner: Unit, effects: readonly BuffEffectRow[]): Targets {
  const targets: Targets = new Map();
  for (const { auraType, index } of effects) {
    if (auraType === AuraType.None) reach(targets, owner, index);
    else if (!owner.isDead()) reachSide(targets, owner, auraType === AuraType.AuraAlly, index);
  }
  return targets;
}

function reach(targets: Targets, unit: Unit, index: number) {
  targets.set(unit, Util.bitSet(targets.get(unit) ?? 0, index, true));
}

function reachSide(targets: Targets, owner: Unit, isOwn: boolean, index: number) {
  owner.bf.foreachUnit((unit) => {
    if (unit.isAlive && (unit.camp === owner.camp) === isOwn) reach(targets, unit, index);
  });
  // While he is being made the field doesn't know him yet, but may give him his buffs already.
  if (isOwn) reach(targets, owner, index);
}
