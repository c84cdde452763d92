/*
 * Puts a straggler on the leader's spot and makes him drop his target. While the leader is on a
 * forced move or the straggler casts, he stays where he is but still forgets whom he fights.
 */
import { getAngleOfTwoPoints } from "../../common/MathUtil.ts";
import { GameTools } from "../kinematics/GameTools.ts";
import type { Actor } from "./Actor.ts";
import { BattleUnitSlot, BrainSlot, KinematicSlot, NavigationSlot, SpecialbehaviorSlot } from "./slots.ts";

const FAR_BESIDE = 1260;
const FAR_ABOVE = 800;

/** Brings a hero who follows the leader back to him when he has fallen too far behind. */
export function catchUp(actor: Actor) {
  const leader = actor.world.getMainHeroActor();
  if (!leader || leader.typeID === actor.typeID || GameTools.isTargetNOMoveing(leader)) return;
  // Measured from the leader's edge: with a width of 60, bodies 1290 apart give 1260 and he stays,
  // 1291 fetches him.
  const gap = Math.abs(actor.body.x - leader.body.x) - leader.width / 2;
  if (gap <= FAR_BESIDE && Math.abs(actor.y - leader.y) <= FAR_ABOVE) return;

  actor.getComp(NavigationSlot)?.stop();
  const unit = actor.getComp(BattleUnitSlot)?.unit;
  if (!leader.getComp(KinematicSlot)?.forceMoveing && !unit?.skill.isCastingSkill()) {
    // Taken before the move, after which both points would be the same.
    const angle = (getAngleOfTwoPoints(leader.x, leader.y, actor.x, actor.y) + 450) % 360;
    actor.setPositionForce(leader.x, leader.y);
    actor.PlayHeroCellEffects(angle);
    actor.getComp(SpecialbehaviorSlot)?.handleSpecialbehavior(false);
    actor.enableComp(BrainSlot, true);
  }
  if (!unit?.target) return;
  unit.setTarget(undefined);
  unit.hatred.clear();
}
