/*
 * Describes actors in a few lines of text and keeps one label over each of them. An update first
 * removes the labels of actors who have left the world, or all labels when switched off, then
 * makes missing ones and rewrites every text. Changing isOn therefore shows only at the next
 * update.
 */
import { looks } from "../data/theme/looks.ts";
import { Label } from "../src/engine/controls/Label.ts";
import { ActionType } from "../src/world/actor/ActionType.ts";
import type { Actor } from "../src/world/actor/Actor.ts";
import { ActorComps } from "../src/world/actor/ActorComps.ts";
import { ActorType } from "../src/world/actor/ActorType.ts";
import { AnimationSlot, BattleUnitSlot, KinematicSlot } from "../src/world/actor/slots.ts";
import { MoveState } from "../src/world/kinematics/states.ts";
import type { World } from "../src/world/World.ts";
import { WorldLayerType } from "../src/world/WorldType.ts";
import { put } from "./parts.ts";

/** What an actor is and does, and which of its components are on. */
function stateOf(actor: Actor): string {
  const { type, typeID, dead, spawnType, platform } = actor;
  const animation = actor.getComp(AnimationSlot);
  const kinematic = actor.getComp(KinematicSlot);
  const unit = actor.getComp(BattleUnitSlot)?.unit;
  const comps: string[] = [];
  // The type is a static number on the component's class, which the enum turns back into a name.
  actor.forEachComp((comp) => comps.push(ActorComps[(comp.constructor as unknown as { type: number }).type]));
  return [
    `${ActorType[type]} ${typeID}${dead ? " dead" : ""}${spawnType ? " spawning" : ""}`,
    animation && `${ActionType[animation.action]}: ${animation.animName}`,
    kinematic && `${MoveState[kinematic.moveState]}${kinematic.jumping ? " in the air" : ""}`,
    platform && `on platform ${platform.id}`,
    unit && `camp ${unit.camp}, target ${unit.target?.id ?? "none"}, hates ${unit.hatred.count}`,
    ...comps.map((_, i) => (i % 5 === 0 ? comps.slice(i, i + 5).join(" ") : undefined)),
  ]
    .filter(Boolean)
    .join("\n");
}

/** Writes over everybody in a world how he is. */
export class States {
  isOn = false;
  private readonly labels = new Map<Actor, Label>();

  update(world: World) {
    // A Map allows deleting the current entry while it is walked.
    for (const [actor, label] of this.labels) {
      if (this.isOn && world.actors.includes(actor)) continue;
      // The label may already have been destroyed elsewhere.
      if (!label.destroyed) label.destroy();
      this.labels.delete(actor);
    }
    if (!this.isOn) return;
    for (const actor of world.actors) {
      let label = this.labels.get(actor);
      if (!label) {
        label = put(world.getRoot(WorldLayerType.Debug), Label, { ...looks.label.light, fontSize: 15, stroke: 3 });
        this.labels.set(actor, label);
      }
      label.text = stateOf(actor);
      // Comes after the text, whose size it needs. With the actor at y 600 and 100 high, a label
      // 80 high starts at 390 and ends 30 above his head.
      label.pos(actor.x - label.width / 2, actor.y - actor.height - label.height - 30);
    }
  }
}
