/*
 * Builds the table that leads from a call's path to the method answering it. Services in `open` go
 * in as they are, while those in `ofHeroes` are wrapped by `withRole`, which turns away a player
 * without a role before the method runs. The table is filled once, when the module loads, and
 * `findMethod` gives undefined for a path it lacks.
 */
import { catalogue, pathOf } from "../../src/net/catalogue.ts";
import { refuse } from "../rules/refusal.ts";
import { arena, buyFightTimes } from "./arena.ts";
import { artifacts } from "./artifacts.ts";
import { storyBoss, worldBoss } from "./bosses.ts";
import { chat } from "./chat.ts";
import { horse, pet, title } from "./companions.ts";
import { friend } from "./friends.ts";
import { guild } from "./guild.ts";
import { hero, skill } from "./heroes.ts";
import { home } from "./home.ts";
import { mail } from "./mail.ts";
import type { Method, Service } from "./method.ts";
import { always, unwritten } from "./method.ts";
import { onLine, player } from "./person.ts";
import { collect, functionOpen, guide } from "./quests.ts";
import { secretWorld } from "./secretWorld.ts";
import { storyInstance } from "./story.ts";
import { equip, item } from "./things.ts";
import { blackMarket, moneyTree, shop, signin, training } from "./trade.ts";
import { wingGem } from "./wings.ts";

type Services = { [S in keyof typeof catalogue]: Service<S> };

/** A service of which only some methods are here. The others all answer alike. */
function part<S extends keyof Services>(name: S, others: Method<never>, own: Partial<Service<S>> = {}): Service<S> {
  // `own` is spread last, so a method written here wins over the common answer. Of `realName`,
  // `auth` says false and the rest are `unwritten`.
  const rest = Object.fromEntries(Object.keys(catalogue[name]).map((method) => [method, others]));
  return { ...rest, ...own } as Service<S>;
}

/**
 * `satisfies` keeps the exact keys of this object. The type of `ofHeroes` leaves out just these,
 * so a catalogued service missing from both lists fails the type check.
 */
const open = {
  player,
  antiAddiction: { isTimeout: always(0), minorsCanPlay: always(undefined) },
  chat,
  mail,
  questionnaire: part("questionnaire", unwritten),
  /** Nobody here can check an identity. */
  realName: part("realName", unwritten, { auth: always(false) }),
  secretWorld,
} satisfies Partial<Services>;

/** What heroes do, which needs some. */
const ofHeroes = {
  achievement: part("achievement", unwritten),
  arena,
  artifacts,
  blackMarket,
  boss: {},
  collect,
  cooking: part("cooking", unwritten),
  dailyTask: {},
  equip,
  friend,
  functionOpen,
  guide,
  guild,
  hero,
  home,
  horse,
  instance: part("instance", unwritten, { buyFightTimes }),
  item,
  moneyTree,
  onLine,
  pay: part("pay", unwritten),
  pet,
  privilege: part("privilege", unwritten),
  shop,
  signin,
  skill,
  storyBoss,
  storyInstance,
  title,
  training,
  wingGem,
  worldBoss,
} satisfies Omit<Services, keyof typeof open>;

/**
 * The role is looked up at the time of the call, not when the table is built, so a player who has
 * just created one gets through with his next call.
 */
const withRole =
  (method: Method): Method =>
  (caller, args) =>
    caller.player.isCreated() ? method(caller, args) : refuse("player_not_created");

/**
 * Flattens services to pairs such as "StoryInstance.loot" and its method. An empty service like
 * `boss` adds no path.
 */
const pathsOf = (services: Record<string, Record<string, Method>>): [path: string, method: Method][] =>
  Object.entries(services).flatMap(([service, methods]) =>
    Object.entries(methods).map(([name, method]): [string, Method] => [pathOf(service, name), method]),
  );

const methods = new Map([
  ...pathsOf(open),
  ...pathsOf(ofHeroes).map(([path, method]): [string, Method] => [path, withRole(method)]),
]);

export const findMethod = (path: string): Method | undefined => methods.get(path);
