import type { Actor } from "../../actor/Actor.ts";
import { BattleUnitSlot } from "../../actor/slots.ts";
import type { Part } from "../../Mode.ts";
import type { World } from "../../World.ts";
import { WorldLayerType } from "../../WorldType.ts";
import { ActorTopBarEntry } from "./ActorTopBarEntry.ts";
import { hasBar } from "./barLook.ts";

/** The place that the numbers under a bar take. */
const NUMBERS = { width: 80, height: 24 };

/** Whether another one's numbers would lie over these. Of all in one place only the rightmost shows his, or the latest. */
function isCrowded(actor: Actor, others: readonly Actor[]): boolean {
  const own = others.indexOf(actor);
  return others.some(({ x, y }, i) => {
    const right = x - actor.x;
    const isBeside = right === 0 ? i > own : right > 0 && right < NUMBERS.width;
    return isBeside && Math.abs(y - actor.y) < NUMBERS.height;
  });
}

/** The bars of all fighters in a world. */
export class ActorTopBarMgrComp implements Part {
  /** Nothing for those who show no bar. */
  private readonly entries = new Map<Actor, ActorTopBarEntry | undefined>();

  constructor(private readonly world: World) {}

  /** Gives somebody a bar, once. */
  show(actor: Actor) {
    if (this.entries.has(actor)) return;
    const unit = actor.getComp(BattleUnitSlot)?.unit;
    if (!unit) return;
    const entry = hasBar(actor) ? new ActorTopBarEntry(actor, unit) : undefined;
    this.entries.set(actor, entry);
    if (!entry) return;
    this.world.getRoot(WorldLayerType.Attribute).addChild(entry);
    if (actor.isNameHpVis) entry.setNameAndHpParam(actor.isNameHpVis[1], actor.isNameHpVis[0]);
  }

  isExistenceEntries(actor: Actor): ActorTopBarEntry | undefined {
    return this.entries.get(actor);
  }

  update(dt: number) {
    const seen = [...this.entries].flatMap(([actor, entry]) => (entry && actor.visible ? [actor] : []));
    for (const [actor, entry] of this.entries) {
      const { unit } = actor.getComp(BattleUnitSlot) ?? {};
      const isGone = actor.isDestroyed || (unit?.isDead() && !unit.isCanResurgence());
      if (!isGone) entry?.update(dt, isCrowded(actor, seen));
      else if (entry) {
        entry.destroy();
        this.entries.set(actor, undefined);
      }
      if (actor.isDestroyed) this.entries.delete(actor);
    }
  }
}
