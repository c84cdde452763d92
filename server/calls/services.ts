import type { catalogue } from "../../src/net/catalogue.ts";
import { horse, pet, title } from "./companions.ts";
import { hero, skill } from "./heroes.ts";
import type { Method, Service } from "./method.ts";
import { always } from "./method.ts";
import { onLine, player } from "./person.ts";
import { functionOpen, guide } from "./quests.ts";
import { storyInstance } from "./story.ts";
import { artifacts, equip, item } from "./things.ts";
import { blackMarket, moneyTree, shop, signin } from "./trade.ts";

/** What a lone player's world answers for features of many players, and of those that haven't been built. All else is closed. */
const quiet: { [S in keyof typeof catalogue]?: Partial<Service<S>> } = {
  antiAddiction: { isTimeout: always(0), minorsCanPlay: always(true) },
  arena: { getRanking: always([]), getLastRanking: always([]), getMatchInfo: always([]) },
  chat: { getWorldChatHistory: always([]) },
  friend: {
    getFriendsInfo: always([]),
    getBlacksInfo: always([]),
    getFriendsApplyInfo: always([]),
    searchPlayer: always([]),
    getRecommendFriendInfos: always([]),
  },
  guild: { getInfo: always(null), getBaseInfo: always(null), getList: always([]), getJoinList: always([]) },
  mail: { getInfo: always([]), recvAll: always([]) },
  secretWorld: { getPlayerInfo: always([]), getOnHookTime: always(0) },
  storyBoss: { getList: always([]), getFightBoss: always(null) },
  worldBoss: { getList: always([]), getFightBoss: always(null) },
};

const services: { [S in keyof typeof catalogue]?: Partial<Service<S>> } = {
  ...quiet,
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
  player,
  shop,
  signin,
  skill,
  storyInstance,
  title,
};

const methods = new Map<string, Method>(
  Object.entries(services).flatMap(([service, methods]) =>
    Object.entries(methods).map(([name, method]) => [`${service[0].toUpperCase()}${service.slice(1)}.${name}`, method]),
  ),
);

export const findMethod = (path: string): Method | undefined => methods.get(path);
