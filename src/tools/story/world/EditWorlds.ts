import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { current } from "../../../world/current.ts";
import { Patience } from "../../../world/flow/Patience.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { LevelDirectorComp } from "../../../world/LevelDirectorComp.ts";
import type { Level } from "../../../world/level/Level.ts";
import type { SwitchWorldEvent } from "../../../world/SwitchWorldEvent.ts";
import { World } from "../../../world/World.ts";

const BUILD_MS = 30_000;
const MAIN_HERO = 1;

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

  /** Players see the city of their time, but here each is itself. */
  enter(chapter: Row<"storyInstanceEasyChapter">) {
    const { id, storyType, stroyIds, gateId } = chapter;
    const isCity = storyType === Rezirevaro.ChapterPlayType.MainCity;
    if (!isCity) return this.switchToRezirevaroChapter(id, LevelDifficulty.Easy, true, [MAIN_HERO]);
    const port = DB.GateJson.get(gateId)?.tiledMapId ?? 0;
    const director = new LevelDirectorComp(id, LevelDifficulty.Easy);
    this.event.RezirevaroMainCity(director, stroyIds[0], port, false, [MAIN_HERO]);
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
