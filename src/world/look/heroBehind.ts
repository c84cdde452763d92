import type { Hero } from "../../model/hero/Hero.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { ActorType } from "../actor/ActorType.ts";
import { OtherHeroMgr } from "../actor/OtherHeroMgr.ts";

/** The hero whom an actor shows: the player's own, another player's or one of the game's. */
export function heroBehind(type: ActorType, uid: number): Hero | undefined {
  if (type === ActorType.Hero) return clientPlayer()?.hero.getHero(uid);
  if (type === ActorType.OtherHero) return OtherHeroMgr.inst.getOtherHeroByUID(uid);
  if (type === ActorType.RobotHero) return OtherHeroMgr.inst.getRobotByUID(uid);
  return undefined;
}
