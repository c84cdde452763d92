/*
 * Turns an action into the name, speed and looping of an animation. The default name comes from
 * the action and the place where the actor is, and then either a transformation or the weapon may
 * replace it. Casts skip both, since the actor already carries the name of their animation. The
 * answer is written into one shared object, so a caller who needs it longer has to copy it.
 */
import { MotionType } from "../../battle/unit/MotionType.ts";
import { Unit } from "../../common/names/Unit.ts";
import { DB } from "../../config/DB.ts";
import { StatType } from "../../config/StatType.ts";
import { ActionType } from "../actor/ActionType.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorSpawnType } from "../actor/ActorSpawnType.ts";
import { ActorType } from "../actor/ActorType.ts";
import { BattleUnitSlot, KinematicSlot } from "../actor/slots.ts";
import { current } from "../current.ts";
import { WorldType } from "../WorldType.ts";

const { cast, dash, fall, fall_fast, idle, jump_1, jump_2, landing, landing_fast, push, run, show_dormancy, victory } =
  ActionType;

/** Go on until something else is shown. */
const looping: ReadonlySet<ActionType> = new Set([run, fall, fall_fast, idle, dash, show_dormancy, push, victory]);

/** What buffs and transformations can replace. */
const motions: { readonly [K in ActionType]?: MotionType } = {
  [run]: MotionType.Run,
  [dash]: MotionType.Dash,
  [fall_fast]: MotionType.FallFast,
  [jump_1]: MotionType.JumpUpFirst,
  [jump_2]: MotionType.JumpUpSecond,
  [landing]: MotionType.Land,
  [landing_fast]: MotionType.FastLand,
};

const FASTEST_BLOWS = 2;

/**
 * Undefined for actions that have no motion, such as idle; those keep their default animation even
 * when transformed.
 */
export const actionTypeToMotionType = (action: ActionType): MotionType | undefined => motions[action];

/** A monster that runs away. */
export const isEscaping = ({ type, typeID }: Actor): boolean =>
  type === ActorType.Monster && DB.MonsterJson.get(typeID)?.subType === Unit.subType.ESCAPE_MONSTER;

/** The animation of an action, before weapons and transformations have their say. */
export function getActionDefaultAnimName(action: ActionType, actor: Actor): string {
  const { isShowNoWeaponIdle } = actor.look;
  switch (action) {
    case fall_fast:
      return "fall";
    case landing_fast:
      return "landing";
    case run:
      return isShowNoWeaponIdle ? "safe_run" : "run";
    case idle: {
      // Comes before the question of ease, so a monster that runs away doesn't get safe_idle, even
      // in a city.
      if (isEscaping(actor)) return actor.spawnType === ActorSpawnType.Spawning ? "idle" : "idle_inBattle";
      const isAtEase = isShowNoWeaponIdle || [WorldType.RezirevaroMainCity, WorldType.Guild].includes(current.type);
      // Not each skeleton has safe_idle. Without it, or before the skeleton is there, the plain
      // idle is used.
      return isAtEase && actor.skeleton?.template.hasAnimation("safe_idle") ? "safe_idle" : "idle";
    }
    default:
      // The enum gives back the name of its member, so jump_1 plays "jump_1". Renaming a member
      // therefore changes the animation that is asked for.
      return ActionType[action];
  }
}

export interface AnimationInfo {
  name: string;
  /** 1 is normal. */
  speed: number;
  animLoop: boolean;
}

/**
 * Each call has to set the three fields anew, or values of the actor before would remain.
 */
const info: AnimationInfo = { name: "", speed: 1, animLoop: false };

/** How an actor shows an action. The answer is good until the next call. */
export function getAnimationInfo(action: ActionType, actor: Actor): Readonly<AnimationInfo> {
  const fighter = actor.getComp(BattleUnitSlot);
  info.speed = 1;
  info.animLoop = looping.has(action);
  if (action === cast) {
    info.name = actor.lastCastAnim;
    const speed = actor.isLastCastNAtk ? fighter?.unit?.stat.get(StatType.NATK_SPEED) : 0;
    // 1000 is normal speed: 1500 gives 1.5, and 3000 would give 3 but is held at 2. A missing
    // value or 0 leaves the speed at 1.
    if (speed) info.speed = Math.min(speed / 1000, FASTEST_BLOWS);
    return info;
  }
  info.name = getActionDefaultAnimName(action, actor);
  // A transformed actor doesn't look at his weapon, even when the transformation has no animation
  // for this motion.
  if (actor.getComp(KinematicSlot)?.transformed) {
    const motion = actionTypeToMotionType(action);
    const changed = motion === undefined ? undefined : fighter?.unit?.motion.getAnimationInfo(motion);
    // Writes over the defaults, so whatever the motion brings along wins over the name, speed and
    // looping set above.
    if (changed) Object.assign(info, changed);
  } else if (fighter?.weaponType) {
    const row = DB.WeaponActionJson.get(fighter.weaponType) as Record<string, unknown> | undefined;
    // The columns are named after default animations: fall_fast has become "fall" by now and looks
    // in that column. An empty cell keeps the default.
    if (row?.[info.name]) info.name = String(row[info.name]);
  }
  return info;
}
