import { E } from "../../common/E.ts";
import { Guide } from "../../common/names/Guide.ts";
import { clock } from "../../engine/Clock.ts";
import { AnimComp } from "../look/AnimComp.ts";
import type { World } from "../World.ts";

const LOOK_MS = 200;

/** Opens a step of the novice guide over a world that stands still until the player is through with it. */
export function holdForGuide(world: World, step: number) {
  const animations = world.actors.flatMap((actor) => actor.getComp(AnimComp) ?? []);
  const release = world.hold();
  world.sfxMgr.pauseSFX();
  for (const animation of animations) animation.pause();
  E.eventParam(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, world, step);
  const holder = {
    goOn() {
      if (world.running && E.get(Guide.Evt.GET_GUIDE_STATE)) return;
      clock.clearAll(holder);
      release();
      world.sfxMgr.resumeSFX();
      for (const animation of animations) animation.resume();
    },
  };
  clock.repeat(LOOK_MS, holder, holder.goOn);
}
