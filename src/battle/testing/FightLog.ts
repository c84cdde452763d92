/*
 * Turns a battle into plain text that a test can compare. A FightLog makes itself the field's
 * notify, so the field's reports arrive as calls to its on... methods, and nearly all of them add
 * a line that begins with the field's time. The report of a new unit also gives that unit a stub
 * actor, so a fight runs without real actors. Lines pile up in order until take() empties them,
 * which lets a test drop the setup and look at one step.
 */
import { StatType } from "../../config/StatType.ts";
import type { BattleActor } from "../BattleActor.ts";
import { ActorKind } from "../BattleActor.ts";
import type { BattleField } from "../BattleField.ts";
import type { BattleFieldNotify } from "../BattleFieldNotify.ts";
import { BattleCamp } from "../battleTypes.ts";
import type { SkillCast } from "../skill/SkillCast.ts";
import { SkillCastResult } from "../skill/SkillCastResult.ts";
import { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import { PowerType } from "../unit/PowerType.ts";
import type { Unit } from "../unit/Unit.ts";

/**
 * Serves for each actor method whose result doesn't matter here.
 */
const nothing = () => undefined;

/** The least actor that a unit can fight with. */
export const stubActor = (cells: Partial<BattleActor> = {}) =>
  ({
    type: ActorKind.Monster,
    typeID: 0,
    x: 0,
    y: 0,
    facing: 1,
    visible: true,
    skeleton: {},
    isWood: false,
    // HatredHost.onGetValidTarget passes over units whose actor isn't battling, so a stub that
    // said false could not be picked there.
    isBattling: () => true,
    setLiveAndBrainState: nothing,
    resurgence: nothing,
    faceToPosition: nothing,
    setPositionForce: nothing,
    toNoneState: nothing,
    suck: nothing,
    dash: nothing,
    transform: nothing,
    setCanDash: nothing,
    setCanJump: nothing,
    changeBody: nothing,
    PlayHeroCellEffects: nothing,
    playEffect: nothing,
    markExpired: nothing,
    ...cells,
  }) as BattleActor;

/** Gives units their actors and writes down all that a battle tells, a line each. */
export class FightLog implements BattleFieldNotify {
  readonly lines: string[] = [];

  constructor(private readonly field: BattleField) {
    // Has to happen before units are added: one that came earlier would get no actor from here and
    // no line.
    field.notify = this;
  }

  /** The lines since the last call. */
  take(): string[] {
    // Empties the array in place and returns the removed lines as a new one, so later lines don't
    // show up in an earlier result.
    return this.lines.splice(0);
  }

  private write(text: string) {
    this.lines.push(`${this.field.time} ${text}`);
  }

  onUnitCreate(unit: Unit) {
    const type = unit.camp === BattleCamp.Hero ? ActorKind.Hero : ActorKind.Monster;
    // The type id is the unit's own id. A test that needs a certain monster row sets another actor
    // with that typeID afterwards.
    unit.setData(stubActor({ type, typeID: unit.id, x: unit.x, y: unit.y }));
    this.write(`#${unit.id} comes on side ${unit.camp}`);
  }
  onUnitDead(unit: Unit, murder?: Unit) {
    this.write(`#${unit.id} dies${murder ? ` by #${murder.id}` : ""}`);
  }
  onUnitDestroy(unit: Unit) {
    this.write(`#${unit.id} goes`);
  }

  onUnitStatSet(unit: Unit, type: StatType, value: number) {
    this.write(`#${unit.id} ${StatType[type]} is ${value}`);
  }
  onUnitPowerSet(unit: Unit, type: PowerType, value: number) {
    this.write(`#${unit.id} ${PowerType[type]} ${value}`);
  }
  /**
   * When a maximum drops below the present value, PowerHost sets the value first, so the line with
   * the lowered value stands before this one.
   */
  onUnitPowerSetMax(unit: Unit, type: PowerType, max: number) {
    this.write(`#${unit.id} ${PowerType[type]} up to ${max}`);
  }

  onUnitAddBuff(unit: Unit, id: number, buffID: number, duration: number, remaining: number, stack: number) {
    this.write(`#${unit.id} buff ${buffID} begins as ${id}, x${stack}, ${remaining} of ${duration} ms`);
  }
  onUnitDelBuff(unit: Unit, id: number) {
    this.write(`#${unit.id} buff ends, ${id}`);
  }
  onUnitUpdateBuff(unit: Unit, id: number, duration: number, remaining: number) {
    this.write(`#${unit.id} buff ${id} has ${remaining} of ${duration} ms`);
  }

  onSkillCast({ caster, castID, skillID }: SkillCast) {
    this.write(`#${caster.id} casts ${skillID} as ${castID}`);
  }
  onSkillCastFinished({ caster, castID }: SkillCast) {
    this.write(`#${caster.id} finishes ${castID}`);
  }
  onSkillLaunchBegin(caster: Unit, castID: number) {
    this.write(`#${caster.id} launches ${castID}`);
  }
  /**
   * Adds no line; a launch shows through onSkillLaunchBegin.
   */
  onSkillLaunch() {}
  onSkillHitEvent({ caster, castID }: SkillCast) {
    this.write(`#${caster.id} has hit with ${castID}`);
  }
  onSkillFailure(caster: Unit, castID: number, reason: SkillCastResult) {
    this.write(`#${caster.id} fails ${castID}: ${SkillCastResult[reason]}`);
  }
  onSkillCooldown(unit: Unit, skillID: number, time: number) {
    this.write(`#${unit.id} ${skillID} is ready in ${time} ms`);
  }

  onSkillOrBuffHit(
    index: number,
    casterID: number,
    _castID: number,
    skillOrBuffID: number,
    targetID: number,
    hitOutcome: SkillHitOutcome,
    damage?: number,
    heal?: number,
    suck?: number,
    reflect?: number,
    isKnockFly?: boolean,
    knockFacing?: number,
    xOffset?: number,
    yOffset?: number,
    knockTime?: number,
  ) {
    // Compares with undefined, so a hit for 0 damage still reads "hurts 0" and not as a heal.
    const amount = damage === undefined ? `heals ${heal}` : `hurts ${damage}`;
    // Each part is left out when its value is 0, false or undefined.
    const extras = [
      suck ? `, takes ${suck}` : "",
      reflect ? `, gets back ${reflect}` : "",
      isKnockFly ? `, knocks ${knockFacing} by ${xOffset}, ${yOffset} in ${knockTime} ms` : "",
    ];
    const outcome = SkillHitOutcome[hitOutcome];
    // Caster 1 hitting unit 2 with skill 5 for 30, index 0 and suck 3, ends in "hurts 30 #2 (0),
    // takes 3". The cast id is not written.
    this.write(`#${casterID} ${skillOrBuffID} ${outcome} ${amount} #${targetID} (${index})${extras.join("")}`);
  }
}
