import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { unitOf } from "./who.ts";

/** A jump that the mind times itself: under way, when it began or ended, and its direction. */
export type JumpStage = readonly [isJumping: boolean, time: number, facing?: number];

export const jumbStage = "jumbStage";

/** While such a jump is under way, all other leaves leave the movement to it. */
export const ifJumbStage = (bb: Blackboard): boolean => (bb.get(jumbStage) as JumpStage | undefined)?.[0] ?? false;

/** Whether a jump has been ordered, and whether it has been given its speed or come to its end. */
type OrderedJump = readonly [isOrdered: boolean, phase: 0 | 1];

export const isMoveJumb = "isMoveJumb";
export const ordered: OrderedJump = [true, 0];
export const boosted: OrderedJump = [true, 1];
export const landed: OrderedJump = [false, 1];

export const isInOrderedJump = (bb: Blackboard): boolean =>
  (bb.get(isMoveJumb) as OrderedJump | undefined)?.[0] ?? false;

/** Lets the actor run so much faster than usual, 0 for not at all. */
export function setSpeedBoost(bb: Blackboard, speed: number) {
  const before = bb.get("speedBoost") ?? 0;
  if (speed === before) return;
  unitOf(bb.host)?.stat.mod(StatType.MOVE_SPEED, StatModType.CreateValue, speed - before);
  bb.set("speedBoost", speed);
}
