import type { Actor } from "../../../world/actor/Actor.ts";
import { current } from "../../../world/current.ts";
import { Patience } from "../../../world/flow/Patience.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import type { Level } from "../../../world/level/Level.ts";
import type { SwitchWorldEvent } from "../../../world/SwitchWorldEvent.ts";
import { World } from "../../../world/World.ts";

const BUILD_MS = 30_000;

/** Whoever is being edited has the focus, but the hero stays the hero. */
class EditWorld extends World {
  override getMainHeroActor(): Actor | undefined {
    return this.mode?.battleShared?.bf.getMainUnit()?.data as Actor | undefined;
  }
}

/** Leads from map to map without a server, films or screens. */
export class EditWorlds extends WorldMgr {
  /** Hears of each new world, or why there is none. */
  onWorld = (_world: World) => {};
  onFailure = (_reason: unknown) => {};

  /** Takes the game's manager's place. */
  static open(): EditWorlds {
    const worlds = new EditWorlds();
    WorldMgr._inst = worlds;
    return worlds;
  }

  protected override async switchWorld(request: SwitchWorldEvent) {
    current.request = request;
    try {
      const level = await this.createLevel(request);
      this.endWorld();
      await this.beginWorld(request, level, new Patience(BUILD_MS));
      this.onWorld(current.world!);
    } catch (reason) {
      // Whoever called would lead a player home.
      this.onFailure(reason);
    }
  }

  protected override makeWorld(level: Level): World {
    const world = new EditWorld(level);
    // For good: nobody thinks or fights here.
    world.hold();
    level.tmxWorld.getViewRC = (rc) => rc.copyFrom(level.tmxWorld.rect);
    return world;
  }
}
