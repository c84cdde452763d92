import type { Actor } from "./Actor.ts";
import { ActorInputType } from "./ActorInput.ts";
import { BattleUnitSlot, KinematicSlot } from "./slots.ts";

/** Sends the hero in the middle of the view along the way that begins where he stands. */
export function takeForcedPath(actor: Actor) {
  const { world, x, y, fixWidth, fixHeight } = actor;
  if (world.focusActor?.typeID !== actor.typeID || actor.getComp(KinematicSlot)?.forceMoveing) return;
  for (const point of world.records.forceMovePoints) {
    if (Math.abs(point.x - x) > fixWidth / 2 || point.y > y || point.y < y - fixHeight) continue;
    actor.inputs.getInput(ActorInputType.ForceMove).ForceMove(point.movePoints, point.speed);
    return;
  }
  const unit = actor.getComp(BattleUnitSlot)?.unit;
  if (unit?.target && unit.hatred.count === 0) unit.setTarget(undefined);
}
