import type { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { HeroWorld } from "./services.ts";

const ABOVE_THE_HERO = 999;

/**
 * Plays an effect once over a hero's figure and takes it away again. Gives nothing when the file can't be had, or when
 * the figure is gone by the time it is there.
 */
export async function playOverHero(world: HeroWorld, body: Node, path: string): Promise<Skeleton | undefined> {
  // The loader reports what it can't load.
  const template = await world.loadSkeleton(path).catch(() => undefined);
  if (!template || body.destroyed) return undefined;
  const effect = body.addChild(template.build());
  effect.zIndex = ABOVE_THE_HERO;
  effect.play(0);
  effect.once("stopped", () => effect.destroy());
  return effect;
}
