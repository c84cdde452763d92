/*
 * Keeps a companion near the player's hero, or sends an actor to a point on the blackboard. These
 * leaves are meant to be called again and again: each call measures afresh and orders a new move
 * where one is needed, and they answer Running rather than Success. Failure means that something
 * to follow, or a platform to do it on, is absent.
 */
import { ActorType, HabitType } from "../../world/actor/ActorType.ts";
import { AreaLimitSlot, KinematicSlot } from "../../world/actor/slots.ts";
import { Facing } from "../../world/Consts.ts";
import { MoveState } from "../../world/kinematics/states.ts";
import { getTotargetDistance } from "../queries/distances.ts";
import { ifJumbStage } from "../queries/jumpStages.ts";
import { moveCloseToAirPosition, moveCloseToPosition } from "../queries/moves.ts";
import { getHerNatureType, NatureType } from "../queries/natures.ts";
import { Sign, showLoneSign } from "../queries/signs.ts";
import { mainHeroOf, ownUnit, unitOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus } from "../tree/BTStatus.ts";

const { Failure, Running } = BTStatus;

/** Whoever stands this close to an idle leader steps back. */
const TOO_CLOSE = 20;
/**
 * Measured from the leader, not from where the follower stands.
 */
const STEP_BACK = 200;

/**
 * Given to bb.action, so that a hero who has made room shows the sign on arrival.
 */
const relax =
  ({ host }: Blackboard) =>
  () =>
    showLoneSign(host, Sign.Relaxed);

/** Stays within `a` pixels of the player's hero, behind his back. */
export function castFindingWay(a: number, bb: Blackboard) {
  const { host } = bb;
  const leader = mainHeroOf(bb);
  const leaderUnit = unitOf(leader);
  const distance = a || 100;
  if (!leader || !leaderUnit || !host.platform) return Failure;
  const own = ownUnit(bb);
  if (own.skill.isCastingSkill()) return Running;
  // Comes before the leader's platform is tested, so the companion keeps looking at a leader who
  // has none at the moment.
  host.faceToPosition(leader.x);
  const { platform, facing } = leader;
  if (!platform) return Running;
  const gap = getTotargetDistance(own, leaderUnit);
  if (platform !== host.platform || gap > distance) {
    // With a distance of 100, a leader at 500 whose facing is 1 is followed at 400. If his
    // platform begins at 450, that place is off it and no move is ordered.
    const x = leader.x - distance * facing;
    if (x >= platform.left && x <= platform.right) moveCloseToPosition(host, platform, x);
  } else if (gap < TOO_CLOSE && leader.getComp(KinematicSlot)?.moveState === MoveState.None) {
    const isHero = host.type === ActorType.Hero;
    // Anything but a hero makes room; heroes do so only if their standPosType nature is 1.
    const makesRoom = !isHero || getHerNatureType(own.vocation, NatureType.standPosType) === 1;
    const x = leader.x - STEP_BACK * facing;
    if (makesRoom) moveCloseToPosition(host, platform, x, isHero ? bb.action(relax) : undefined);
  }
  return Running;
}

/** Flies so far behind and above the player's hero. */
export function castFollowLead(petDis_maxX: number, petDis_maxY: number, bb: Blackboard) {
  const { host } = bb;
  if (ifJumbStage(bb)) return Running;
  const leader = mainHeroOf(bb);
  if (!leader) return Failure;
  const behind = leader.facing === Facing.Right ? -1 : 1;
  // Y grows downwards, so subtracting goes up. For a leader at (500, 300) who faces right, offsets
  // of 80 and 120 give (420, 180).
  moveCloseToAirPosition(host, leader.x + petDis_maxX * behind, leader.y - petDis_maxY);
  const { target, skill } = ownUnit(bb);
  // With a target or during a cast the facing belongs to the fight, and is left alone.
  if (!target && !skill.isCastingSkill()) host.faceToPosition(leader.x);
  return Running;
}

/** Goes to the point that the blackboard holds under this key. */
export function castFollow(target: string, bb: Blackboard) {
  const { host } = bb;
  if (ifJumbStage(bb)) return Running;
  const point = bb.get(target);
  if (!point) return Failure;
  // Walkers go only to places on their spawn platform and use just the x of the point; without
  // that platform the leaf fails. Flyers need no platform.
  const home = host.getComp(AreaLimitSlot)?.spawnPlatform;
  if (host.habit === HabitType.Flying) moveCloseToAirPosition(host, point.x, point.y);
  else if (host.habit === HabitType.Land) {
    if (!home) return Failure;
    moveCloseToPosition(host, home, point.x);
  }
  return Running;
}
