import { Listening } from "../../../common/Listening.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import type { Part } from "../../../world/Mode.ts";
import type { World } from "../../../world/World.ts";
import { Trap } from "./Trap.ts";

/** All traps of a world. Each begins to act once its figure has loaded, which it does when the view comes near. */
export class Traps implements Part {
  private readonly traps = new Map<Actor, Trap | undefined>();
  private readonly listening = new Listening(this);

  constructor(private readonly world: World) {
    const { ACTOR_CREATE, ACTOR_CREATED } = Rezirevaro.Evt;
    this.listening.on(ACTOR_CREATE, (actor) => {
      if (this.isOurs(actor)) this.traps.set(actor, undefined);
    });
    this.listening.on(ACTOR_CREATED, (actor) => {
      if (this.isOurs(actor)) this.addTrap(actor);
    });
  }

  private isOurs({ type, world }: Actor): boolean {
    return type === ActorType.Trap && world === this.world;
  }

  addTrap(actor: Actor): Trap {
    const trap = new Trap(actor);
    actor.data = trap;
    this.traps.set(actor, trap);
    return trap;
  }

  update(dt: number) {
    for (const [actor, trap] of this.traps) {
      trap?.update(dt);
      // One that has never been near has nothing to show of its end.
      if (!trap && actor.isRequestDestroy) actor.comfirmDestroy();
      if (!actor.canDestroy) continue;
      trap?.destroy();
      this.traps.delete(actor);
    }
  }

  destroy() {
    this.listening.end();
    for (const trap of this.traps.values()) trap?.destroy();
    this.traps.clear();
  }
}
