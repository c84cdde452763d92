/*
 * Ties units and battle fields to what this core keeps about them, without adding fields to
 * either. `hostsOf` makes a unit's skill and buff hosts on first use and then returns the same
 * pair; `observe` attaches a listener to a field, and `observerOf` finds it through a unit.
 * `hostMaker.make` has to be replaced before the first call of `hostsOf`, which throws until then.
 */
import type { BattleField } from "../BattleField.ts";
import type { SkillCastResult } from "../skill/SkillCastResult.ts";
import type { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import type { Unit } from "../unit/Unit.ts";
import type { BuffHost } from "./BuffHost.ts";
import type { SkillHost } from "./SkillHost.ts";

export interface Hosts {
  readonly skill: SkillHost;
  readonly buff: BuffHost;
}

/** Filled by the door of this folder. */
export const hostMaker: { make(unit: Unit): Hosts } = {
  make() {
    throw new Error("Nobody has opened the old core");
  },
};

/**
 * Weak keys let a unit that is gone be collected together with its hosts.
 */
const known = new WeakMap<Unit, Hosts>();

/** The skills and buffs of a unit by these rules. Everything else it shares with the live core. */
export function hostsOf(unit: Unit): Hosts {
  let hosts = known.get(unit);
  // The pair is stored only after `make` returns, so making it must not ask `hostsOf` for the same
  // unit.
  if (!hosts) known.set(unit, (hosts = hostMaker.make(unit)));
  return hosts;
}

/** Hears what happens. Times are in milliseconds. */
export interface Observer {
  onSkillCast?(caster: Unit, castID: number, skillID: number, targetID: number, castTime: number): void;
  onSkillLaunch?(
    caster: Unit,
    castID: number,
    skillID: number,
    hitTargets: Unit[],
    missTargets: Unit[],
    hitTime: number,
  ): void;
  onSkillFailure?(caster: Unit, castID: number, reason: SkillCastResult): void;
  onSkillHit?(
    caster: Unit | undefined,
    castID: number,
    skillID: number,
    targetID: number,
    hitOutcome: SkillHitOutcome,
    damage: number,
    heal: number,
    suck: number,
    reflect: number,
    isKnockBack: boolean,
    isKnockFly: boolean,
    isKnockFloat: boolean,
  ): void;
  onUnitAddBuff?(unit: Unit, id: number, skillID: number, duration: number, remaining: number, stack: number): void;
  onUnitDelBuff?(unit: Unit, id: number): void;
  onUnitUpdateBuff?(unit: Unit, id: number, duration: number, remaining: number): void;
}

const observers = new WeakMap<BattleField, Observer>();

/**
 * A field has one observer; a second call replaces the first.
 */
export const observe = (bf: BattleField, observer: Observer) => void observers.set(bf, observer);
export const observerOf = ({ bf }: Unit): Observer | undefined => observers.get(bf);
