/*
 * Builds a throwaway Player from a neighbour's row, adds the heroes listed there and updates the
 * fight score before the hero and pet parts are handed out. An id without a row is refused.
 */
import { DBC } from "../../src/config/DBC.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { Player } from "../../src/model/player/Player.ts";
import { clientPlayer, setGlobalPlayer } from "../../src/model/player/rootPlayer.ts";
import type { OtherPlayer } from "../../src/net/answers.ts";
import { find } from "./refusal.ts";

/** An invented player with his heroes, as others see him. */
export function neighbourInfo(id: number): OtherPlayer {
  const { name, heroes } = find(DBC.neighbour.get(id), "nobody_there");
  const asking = clientPlayer();
  const player = new Player();
  // The new player is the global one only while it is built; the finally block puts the former one
  // back even when a step throws.
  setGlobalPlayer(player);
  try {
    for (const [vocation, level] of heroes) {
      const { sex } = DBC.heroVocation.need(vocation);
      const uid = player.hero.addHero(vocation, level, sex ? HeroSexEnum.Male : HeroSexEnum.None);
      player.hero.heros[uid].name = name;
    }
    player.updatePlayerFightScore();
    return { name, hero: player.hero, pet: player.pet };
  } finally {
    setGlobalPlayer(asking);
  }
}
