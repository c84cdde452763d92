/*
 * Counts anew in each update which living units of the camp overlap the area, so the wanted
 * monsters have to be there at the same moment. Once enough are, it marks itself as destroyed and
 * fires its trigger.
 */
import { ActorType } from "../../actor/ActorType.ts";
import { BattleUnitSlot } from "../../actor/slots.ts";
import { createColliderBox } from "../../collision/createColliderBox.ts";
import type { CheckMonsterAreaPoint } from "../../map/records.ts";
import { worldServices } from "../../services.ts";
import type { World } from "../../World.ts";

/** That of monsters and traps. */
const CAMP = 666;

/** Fires a trigger once, when enough monsters of certain kinds stand in it together. */
export class CheckMonsterArea {
  readonly collision;
  /** It has fired. */
  destroyed = false;

  constructor(
    private readonly world: World,
    readonly point: CheckMonsterAreaPoint,
  ) {
    const { x, y, left, right, top, bottom } = point;
    // Only the differences of the edges count: left 100 and right 340 give a width of 240, laid
    // out from x and y.
    this.collision = createColliderBox(x, y, right - left, bottom - top, 0, 0);
  }

  update() {
    const { monsterIds, num, triggerId } = this.point;
    let isEmpty = true;
    let count = 0;
    for (const actor of this.world.actors) {
      if (actor.dead || actor.getComp(BattleUnitSlot)?.unit?.camp !== CAMP) continue;
      if (!this.collision.collides(actor.body)) continue;
      isEmpty = false;
      if (actor.type === ActorType.Monster && monsterIds.includes(actor.typeID)) count++;
    }
    // With num 0 any unit of the camp inside is enough, but an empty area never fires.
    if (isEmpty || count < num) return;
    // update does not check this flag itself, so its caller must stop calling it from here on.
    this.destroyed = true;
    worldServices.triggers?.triggerEventFromOutSide?.(String(triggerId));
  }

  destroy() {
    this.destroyed = true;
  }
}
