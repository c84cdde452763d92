import { clientPlayer } from "../player/rootPlayer.ts";
import { sortByScore } from "../util/sortByScore.ts";

/** Uids of the three strongest heroes: the team that fights unless the player picks another. */
export const getFightHigherHero = (): number[] =>
  sortByScore(Object.values(clientPlayer()?.hero.heros ?? {}), (hero) => hero.getFightScore())
    .slice(0, 3)
    .map(({ uid }) => uid);
