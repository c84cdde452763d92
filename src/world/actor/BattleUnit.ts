import type { MovingActor } from "./MovingActor.ts";

/** A battle unit as its actor's components see it. */
export interface BattleUnit {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly camp: number;
  /** `UnitType` */
  readonly type: number;
  /** `BattleNeutral` */
  readonly neutral: number;
  /** False while its running cast holds it. */
  readonly canMove: boolean;
  /** Its actor. */
  readonly data?: MovingActor;
  readonly bf: {
    /** Milliseconds of the battle's clock. */
    readonly time: number;
    getUNneutralTargetUnits(camp: number): readonly BattleUnit[];
  };
  isDead(): boolean;
  readonly stat: { get(type: number): number };
  readonly state: { get(type: number): boolean; checkStateCantMove(): boolean };
  readonly skill: {
    isCastingSkill(): boolean;
    cancelCast(): void;
    castMotionSkill(skillID: number): unknown;
  };
  readonly buff: { removeBuffWithID(buffID: number): void };
  readonly motion: {
    modMotionSkill(type: number, skillID: number, add: boolean): void;
    getMotionSkills(type: number): readonly number[] | undefined;
    addMotionCast(type: number, cast: unknown): void;
    finishMotionCast(type: number): void;
  };
  /** Uses left by skill id. */
  getMotionSkill(type: number): ReadonlyMap<number, number> | undefined;
  setMotionSKill(type: number, skillID: number, count?: number): void;
  getBuffIDWhickEnableMotionSkill(skillID: number): number | undefined;
  regBuffIDWhichEnableMotionSkill(skillID: number, buffID?: number): void;
  playEffects_dash(): void;
}
