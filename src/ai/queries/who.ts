import type { Unit } from "../../battle/unit/Unit.ts";
import type { ActionType } from "../../world/actor/ActionType.ts";
import { ActorEvents } from "../../world/actor/ActorEvents.ts";
import type { ActorType } from "../../world/actor/ActorType.ts";
import type { MovingActor } from "../../world/actor/MovingActor.ts";
import { AnimationSlot, BattleUnitSlot, KinematicSlot, NavigationSlot } from "../../world/actor/slots.ts";
import type { MindHost } from "../MindHost.ts";
import type { Blackboard } from "../tree/Blackboard.ts";

export const unitOf = (actor: MovingActor | undefined): Unit | undefined => actor?.getComp(BattleUnitSlot)?.unit;

/** The unit of a mind's own actor. Only fighters have minds. */
export const ownUnit = (bb: Blackboard): Unit => unitOf(bb.host)!;

export const targetOf = (bb: Blackboard): Unit | undefined => ownUnit(bb).target;

/** Whether it takes part in the fight. */
export const isBattling = (actor: MovingActor | undefined): boolean => actor?.isCompEnable(BattleUnitSlot) ?? false;

/** What its body shows, an `ActionType`. */
export const actionOf = (actor: MovingActor): number | undefined => actor.getComp(AnimationSlot)?.action;

/** Whether he does this, or has just begun to cast. */
export const isActionTypeing = (actor: MovingActor, action: ActionType): boolean =>
  actor.hasEvent(ActorEvents.Cast) || actionOf(actor) === action;

export const isJumping = (actor: MovingActor): boolean => actor.getComp(KinematicSlot)?.jumping ?? false;
export const isDashing = (actor: MovingActor): boolean => actor.getComp(KinematicSlot)?.dashing ?? false;

export const stopNavigation = (actor: MovingActor) => actor.getComp(NavigationSlot)?.stop();

export const mainHeroOf = (bb: Blackboard): MindHost | undefined => bb.host.world?.getMainHeroActor();

/** Where companions go behind the leader, by their ids. */
const COMPANION_PLACES: Record<number, number> = { 80052: 2, 80053: 2, 80054: 1 };
export const getActorHeroCampIndex = ({ typeID }: MindHost): number => COMPANION_PLACES[typeID] ?? 0;

export const isOfType = (unit: Unit, type: ActorType): boolean => unit.data?.type === type;

/** From `min` up to but not including `max`, out of the fight's own chance: minds are part of what has to repeat. */
export const drawBetween = (bb: Blackboard, min: number, max: number): number =>
  ownUnit(bb).bf.chance.getRandomArbitrary(min, max);
