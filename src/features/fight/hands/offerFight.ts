/*
 * Connects the hero feature to the running fight by writing functions onto the shared
 * `heroServices` object, so code that uses it needs no import from here. Each function looks up
 * its manager or world when it is called, not when it is installed. A caller who asks for `world`
 * after a map change therefore gets the new map, built afresh from `current.world`.
 */
import type { SkeletonTemplate } from "../../../engine/skeleton/SkeletonTemplate.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { InstanceBattleTypeMgr } from "../../../modes/chapter/InstanceBattleTypeMgr.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { OtherHeroMgr } from "../../../world/actor/OtherHeroMgr.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { worldServices } from "../../../world/services.ts";
import type { World } from "../../../world/World.ts";
import { WorldLayerType, WorldType } from "../../../world/WorldType.ts";
import type { HeroUnit, HeroWorld } from "../../heroes/services.ts";
import { heroServices } from "../../heroes/services.ts";
import { HandCtrlMgr } from "./HandCtrlMgr.ts";

/**
 * An actor that is no hero, or a hero without a unit, yields an empty array, which `flatMap` drops
 * from the list.
 */
const heroesOf = ({ actors }: World) =>
  actors.flatMap((actor) => (actor.type === ActorType.Hero && actor.getComp(BattleUnitSlot)?.unit) || []) as HeroUnit[];

const chapterWorld = (world: World): HeroWorld => {
  // `actors` is handed on as the world's own array, while `fight.heroes` is a list made at this
  // call. A mode without `battleShared` leaves `fight` undefined.
  const { actors, templetCache, mode } = world;
  const link = mode?.battleShared;
  return {
    isChapter: current.type === WorldType.Rezirevaro,
    actors,
    textLayer: world.getRoot(WorldLayerType.Text),
    async loadSkeleton(path): Promise<SkeletonTemplate> {
      const template = await templetCache.load(path);
      // The return type promises a template, so a load that yields nothing rejects with the path
      // instead of handing on an empty value.
      if (!template) throw new Error(`no ${path}`);
      return template;
    },
    fight: link && { heroUids: link.battleHeroUids, focusHero: link.focusHero, heroes: heroesOf(world) },
  };
};

/** Lets the hero service see the heroes of the running world, and bring them back into the fight. */
export function offerFight() {
  Object.assign(heroServices, {
    otherHero: (uid) => OtherHeroMgr.inst.getOtherHeroByUID(uid),
    robot: (uid) => OtherHeroMgr.inst.getRobotByUID(uid),
    world: () => current.world && chapterWorld(current.world),
    enterChapter: (id, heroes) => {
      // Triggers take them on to other chapters.
      if (worldServices.triggers) worldServices.triggers.battleHeroData = heroes;
      WorldMgr.inst.switchToRezirevaroChapter(id, LevelDifficulty.Easy, true, heroes);
    },
    controlHero: (uid) => HandCtrlMgr.inst.setHandlerHeroIndex(uid, true),
    resumeFight: () => InstanceBattleTypeMgr.inst?.onResurgenceCB(true),
  } satisfies Partial<typeof heroServices>);
}
