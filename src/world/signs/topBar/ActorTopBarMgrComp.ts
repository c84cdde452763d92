import type { Actor } from "../../actor/Actor.ts";
import { ActorType } from "../../actor/ActorType.ts";
import { BattleUnitSlot } from "../../actor/slots.ts";
import type { Part } from "../../Mode.ts";
import type { World } from "../../World.ts";
import { WorldLayerType } from "../../WorldType.ts";
import { ActorTopBarEntry } from "./ActorTopBarEntry.ts";
import { hasBar } from "./barLook.ts";

/** Teams, of whom one often stands before the other. */
const STANDING_TOGETHER = [ActorType.Hero, ActorType.OtherHero];

/** How far the numbers beside a hero's bar reach, and how high they are. */
const NUMBERS = { width: 170, height: 24 };

/** Whether another bar lies where this hero's numbers would. Of two in one place the later one shows his. */
function isCrowded(hero: Actor, others: readonly Actor[]): boolean {
  const own = others.indexOf(hero);
  return others.some(({ x, y }, i) => {
    const right = x - hero.x;
    const isBeside = right === 0 ? i > own : right > 0 && right < NUMBERS.width;
    return isBeside && Math.abs(y - hero.y) < NUMBERS.height;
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
      if (!isGone) entry?.update(dt, STANDING_TOGETHER.includes(actor.type) && isCrowded(actor, seen));
      else if (entry) {
        entry.destroy();
        this.entries.set(actor, undefined);
      }
      if (actor.isDestroyed) this.entries.delete(actor);
    }
  }
}
