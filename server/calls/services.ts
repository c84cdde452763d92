import { now, TIME_DAY } from "../../src/model/util/TimeUtil.ts";
import type { catalogue } from "../../src/net/catalogue.ts";
import { pathOf } from "../../src/net/catalogue.ts";
import { refuse } from "../rules/refusal.ts";
import { artifacts } from "./artifacts.ts";
import { horse, pet, title } from "./companions.ts";
import { hero, skill } from "./heroes.ts";
import type { Method, Service } from "./method.ts";
import { always, method, text } from "./method.ts";
import { onLine, player } from "./person.ts";
import { functionOpen, guide } from "./quests.ts";
import { storyInstance } from "./story.ts";
import { equip, item } from "./things.ts";
import { blackMarket, moneyTree, shop, signin, training } from "./trade.ts";

const nobody = always([]);
const noFights = { winTimes: 0, fightTimes: 0, ranking: 0, point: 0, attackTeam: [], defendTeam: [] };

/** What a lone player's world answers for features of many players, and of those that haven't been built. All else is closed. */
const quiet: { [S in keyof typeof catalogue]?: Partial<Service<S>> } = {
  antiAddiction: { isTimeout: always(0), minorsCanPlay: always(undefined) },
  arena: {
    getInfo: () => ({ ...noFights, endTime: now() + TIME_DAY }),
    getOtherArenaInfo: always(null),
    getRanking: nobody,
    getMatchInfo: nobody,
    match: always({ matchPid: 0, errInfo: "nobody_there", win: false }),
  },
  chat: {
    getWorldChatHistory: nobody,
    /** Everybody in the world hears it: the speaker. */
    chatWorld: method([text], ({ player: { pid, name, hero }, push }, content) =>
      push("WorldChat", { sender: { pid, name, level: hero.main.level }, content }),
    ),
  },
  friend: {
    getFriendsInfo: nobody,
    getBlacksInfo: nobody,
    getFriendsApplyInfo: nobody,
    addFriend: always([false, "nobody_there"] as const),
    searchPlayer: always(null),
    getRecommendFriendInfos: nobody,
  },
  guild: { getInfo: always(null), getBaseInfo: always(null), getList: nobody, getJoinList: always({}) },
  mail: { getInfo: nobody, recvAll: always(undefined) },
  /** Nobody here can check an identity. */
  realName: { auth: always(false) },
  secretWorld: {
    getPlayerInfo: always({ worldCid: 0, shield: { open: false, beginTime: 0, reserveTime: 0 } }),
    getOnHookTime: always(0),
    getSecretWorldReward: always(null),
    giveLoiteringReward: always(null),
  },
  storyBoss: { getList: nobody, getFightBoss: always(undefined) },
  worldBoss: { getList: nobody, getFightBoss: always(undefined) },
};

/** What heroes do, which needs some. */
const ofHeroes: { [S in keyof typeof catalogue]?: Partial<Service<S>> } = {
  artifacts,
  blackMarket,
  equip,
  functionOpen,
  guide,
  hero,
  horse,
  item,
  moneyTree,
  onLine,
  pet,
  shop,
  signin,
  skill,
  storyInstance,
  title,
  training,
};

const withRole =
  (method: Method): Method =>
  (caller, args) =>
    caller.player.isCreated() ? method(caller, args) : refuse("player_not_created");

const pathsOf = (services: Record<string, Record<string, Method>>): [path: string, method: Method][] =>
  Object.entries(services).flatMap(([service, methods]) =>
    Object.entries(methods).map(([name, method]): [string, Method] => [pathOf(service, name), method]),
  );

const methods = new Map([
  ...pathsOf({ ...quiet, player }),
  ...pathsOf(ofHeroes).map(([path, method]): [string, Method] => [path, withRole(method)]),
]);

export const findMethod = (path: string): Method | undefined => methods.get(path);
