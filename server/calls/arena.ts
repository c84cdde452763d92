import { now, TIME_DAY } from "../../src/model/util/TimeUtil.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import { refuse } from "../rules/refusal.ts";
import type { Service } from "./method.ts";
import { always, flag, ids, int, list, method, needsOthers } from "./method.ts";

const TEAM_SIZE = 3;
const EMPTY_PLACE = -1;

const places = (uids: readonly number[]) => uids.map((uid) => ({ uid }));

/** A team stands ready, though nobody has come to fight it yet. */
export const arena: Service<"arena"> = {
  getInfo: ({ player }) => {
    const { attackTeam, defendTeam } = deskOf(player);
    return {
      winTimes: 0,
      fightTimes: 0,
      ranking: 0,
      point: 0,
      endTime: now() + TIME_DAY,
      attackTeam: places(attackTeam),
      defendTeam: places(defendTeam),
    };
  },
  setTeam: method([list(int), flag], ({ player }, uids, isAttack) => {
    const chosen = uids.filter((uid) => uid !== EMPTY_PLACE);
    if (uids.length > TEAM_SIZE || !ids(chosen)) refuse("invalid_param");
    if (!chosen.every((uid) => player.hero.getHero(uid))) refuse("invalid_hero");
    changeDesk(player, isAttack ? { attackTeam: uids } : { defendTeam: uids });
  }),
  getOtherArenaInfo: always(null),
  getOtherInfo: needsOthers,
  getRanking: always([]),
  getLastRanking: always(undefined),
  getMatchInfo: always([]),
  match: always({ matchPid: 0, errInfo: "nobody_there", win: false }),
};
