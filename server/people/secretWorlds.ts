import { seededRandom } from "../../src/common/random.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { playerName } from "../../src/model/player/playerName.ts";
import { now, TIME_HOUR, TIME_MINUTE, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import type { HistoricalRemainsInfo, SecretWorldInfo, SecretWorldPlayer } from "../../src/net/answers.ts";
import { MailType } from "../../src/net/answers.ts";
import type { Caller } from "../calls/method.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import { gain } from "../rules/gain.ts";
import { sendMail } from "../rules/mails.ts";
import { find, refuse } from "../rules/refusal.ts";
import type { Card, Stop, Voyage } from "./cards.ts";
import { isHere, isNeighbour } from "./cards.ts";
import type { People } from "./People.ts";

type Push = [type: string, data: object];

/** As it was kept while everybody sailed alone. */
export type OldVoyage = Pick<Voyage, "world" | "since" | "saved" | "shield"> & {
  readonly stop?: Pick<Stop, "uid" | "since">;
};

const nowhere: Stop = { uid: 0, place: 0, at: 0, since: 0 };

const ownCard = ({ player, people }: Caller): Card => find(people.card(player.pid), "player_not_created");
export const voyageOf = (caller: Caller): Voyage => ownCard(caller).voyage;

function changeVoyage(people: People, pid: number, changes: Partial<Voyage>) {
  const card = people.card(pid);
  if (card) people.changeCard(pid, { voyage: { ...card.voyage, ...changes } });
}

/** Those whose ships are in a world. */
const fleetOf = (people: People, world: number): Card[] =>
  Object.values(people.shared.cards).filter(({ voyage }) => voyage.world === world);

/** Tells all others whose ships are there. */
function announce({ player, people, tell }: Caller, ...news: Push[]) {
  for (const { pid } of fleetOf(people, people.card(player.pid)!.voyage.world)) {
    if (pid !== player.pid) for (const each of news) tell(pid, ...each);
  }
}

/**
 * Voyages lay on their players' desks before players met out there. What an old one has brought comes along. Its stop
 * doesn't: somebody else may hold that by now. A server that was killed on the way has left the desk as it was.
 */
export function bringVoyage({ people, player }: Pick<Caller, "people" | "player">) {
  const { voyage } = deskOf(player);
  if (!voyage) return;
  changeDesk(player, { voyage: undefined });
  const { world, since, shield, saved, stop } = voyage;
  if (people.card(player.pid)?.voyage.world) return;
  const brought = saved + (stop ? goldFrom(stop) : 0);
  changeVoyage(people, player.pid, { world, since, shield, saved: brought, level: player.home.level });
}

// ---- ruins come up, sink and come up elsewhere

const LIFE_MS = 40 * TIME_MINUTE;
/** Points of the map where ruins can stand. */
const POINTS = 5;
/** All ruins of a world belong together. */
const GROUP = 1;
/** Neighbours who hold a stop. The others sail about. */
const HOLDERS = 4;

/** The number of a ruin tells all about it: which of the many that have stood at its point it is, its world, its point. */
const uidAt = (world: number, pos: number) => (Math.floor((now() + shiftOf(pos)) / LIFE_MS) * 100 + world) * 10 + pos;
const posOf = (uid: number) => uid % 10;
/** They sink one after the other. */
const shiftOf = (pos: number) => (pos * LIFE_MS) / POINTS;
const endOf = (uid: number) => (Math.floor(uid / 1000) + 1) * LIFE_MS - shiftOf(posOf(uid));

const ruinsOf = (world: number) => Array.from({ length: POINTS }, (_, i) => uidAt(world, i + 1));

function kindOf(uid: number) {
  const kinds = DBC.historicalRemains.rows();
  return kinds[Math.floor(seededRandom(uid)() * kinds.length)];
}

/** The neighbours of a world, those with a stop first. */
function neighboursIn(world: number) {
  const chance = seededRandom(world);
  return DBC.neighbour
    .rows()
    .map((row) => ({ row, order: chance(), isShielded: chance() < 0.25 }))
    .sort((a, b) => a.order - b.order);
}

const isShielded = ({ shield: { open, beginTime, reserveTime } }: Voyage) => open && now() - beginTime < reserveTime;

function infoOf(people: People, world: number, uid: number): HistoricalRemainsInfo {
  const { id, stopNum, monsterNum } = kindOf(uid);
  const pos = posOf(uid);
  const stopInfo = Array.from({ length: stopNum }, () => ({ pid: 0, shieldOpen: false }));
  const neighbour = pos <= HOLDERS ? neighboursIn(world)[pos - 1] : undefined;
  if (neighbour) stopInfo[0] = { pid: neighbour.row.id, shieldOpen: neighbour.isShielded };
  for (const { pid, voyage } of fleetOf(people, world)) {
    if (voyage.stop.uid === uid) stopInfo[voyage.stop.place] = { pid, shieldOpen: isShielded(voyage) };
  }
  return { uid, cid: id, pos, monsterNum: Math.ceil((monsterNum * (endOf(uid) - now())) / LIFE_MS), stopInfo };
}

const ruinInfos = (people: People, world: number) => ({
  [GROUP]: Object.fromEntries(ruinsOf(world).map((uid) => [uid, infoOf(people, world, uid)])),
});

export function readRuin({ people }: Caller, world: number, uid: number): HistoricalRemainsInfo {
  if (!ruinsOf(world).includes(uid)) refuse("remains_over");
  return infoOf(people, world, uid);
}

// ---- who is there

const tellSailor = ({ look }: Caller, { pid, name, head, fightScore, voyage }: Card): SecretWorldPlayer => ({
  pid,
  playerInfo: { ...look(pid), name, head, fightScore, home: { level: voyage.level } },
  playerStopInfo: { historicalRemainsId: voyage.stop.uid, stopPos: voyage.stop.place },
});

/** Players whose ships can be seen: who is here, and who holds a stop. */
const playersIn = (people: People, world: number): Card[] =>
  fleetOf(people, world).filter((card) => isHere(card) || ruinsOf(world).includes(card.voyage.stop.uid));

function sailors(caller: Caller, world: number): SecretWorldPlayer[] {
  const ruins = ruinsOf(world);
  const neighbours = neighboursIn(world).flatMap(({ row: { id } }, i) => {
    const card = caller.people.card(id);
    const playerStopInfo = { historicalRemainsId: i < HOLDERS ? ruins[i] : 0, stopPos: 0 };
    return card ? [{ ...tellSailor(caller, card), playerStopInfo }] : [];
  });
  return [...neighbours, ...playersIn(caller.people, world).map((card) => tellSailor(caller, card))];
}

export function enterWorld(caller: Caller, world: number): SecretWorldInfo {
  const { player, people } = caller;
  if (voyageOf(caller).world !== world) {
    leaveRuin(caller);
    changeVoyage(people, player.pid, { world, since: now() });
  }
  changeVoyage(people, player.pid, { level: player.home.level });
  changeDesk(player, { knownRuins: ruinsOf(world) });
  announce(caller, ["SecretWorldPlayer", tellSailor(caller, ownCard(caller))]);
  const playersInfo = Object.fromEntries(sailors(caller, world).map((each) => [each.pid, each]));
  return { cid: world, playersInfo, historicalRemainsInfos: ruinInfos(people, world) };
}

/** The middle of the waters that ships sail by themselves, and how far they go from there, in pixels of the map. */
const WATERS = { x: 1900, y: 620, width: 1500, height: 330 };
const ROUND_MS = 4 * TIME_MINUTE;

interface Place {
  readonly x: number;
  readonly y: number;
}

/** Where ships were last seen, by their owners, and when. Of whom nothing is known sails about like a neighbour. */
const sightings = new WeakMap<People, Map<number, Place & { readonly at: number }>>();
const seenOf = (people: People) => sightings.get(people) ?? sightings.set(people, new Map()).get(people)!;
/** Players who are out there themselves say so every five seconds, on slow devices less often. */
const LATELY_MS = 30 * TIME_SECOND;

function placeOnRound(order: number): Place {
  const angle = 2 * Math.PI * (order + now() / ROUND_MS);
  const x = Math.round(WATERS.x + WATERS.width * Math.cos(angle));
  return { x, y: Math.round(WATERS.y + WATERS.height * Math.sin(3 * angle)) };
}

/** Takes down where the player's ship is, and tells where the others are. */
export function meetShips(caller: Caller, { x, y }: Place): Record<number, Place> {
  const { player, people } = caller;
  const { world } = voyageOf(caller);
  const seen = seenOf(people).set(player.pid, { x, y, at: now() });
  const neighbours = neighboursIn(world).map(({ row, order }) => [row.id, placeOnRound(order)]);
  const players = playersIn(people, world).map(({ pid }) => {
    const { x, y } = seen.get(pid) ?? placeOnRound(seededRandom(pid)());
    return [pid, { x, y }];
  });
  return Object.fromEntries([...neighbours, ...players]);
}

/** What has sunk or come up since the client last heard of it. */
export function watchRuins(player: Player, people: People): Push[] {
  const { knownRuins: known = [] } = deskOf(player);
  const { world = 0 } = people.card(player.pid)?.voyage ?? {};
  if (known.length === 0) return [];
  const there = ruinsOf(world);
  const gone = known.filter((uid) => !there.includes(uid));
  if (gone.length === 0) return [];
  changeDesk(player, { knownRuins: there });
  return [
    ...gone.map((uid): Push => ["HistoricalRemainsOver", { historicalRemainsId: uid, worldId: world }]),
    ["HistoricalRemainsRefresh", { historicalRemainsInfos: ruinInfos(people, world) }],
  ];
}

// ---- stops

/** Whoever found a stop free isn't to fight for it because somebody else was faster by a moment. */
const ARRIVAL_MS = 3 * TIME_SECOND;

/** Takes a stop, from its holder if need be. Answers whether the player has it now. */
export function occupy(caller: Caller, world: number, uid: number, place: number): boolean {
  const { player, people } = caller;
  if (!world || voyageOf(caller).world !== world) refuse("invalid_param");
  const { pid, shieldOpen } = find(readRuin(caller, world, uid).stopInfo[place], "invalid_param");
  if (pid === player.pid) return true;
  if (shieldOpen) refuse("shield_opening");
  const holder = people.card(pid);
  if (holder) {
    if (now() - holder.voyage.stop.at < ARRIVAL_MS) refuse("stop_just_taken");
    if (holder.fightScore > player.fightScore) return false;
    if (!isNeighbour(pid)) driveOut(caller, holder);
  }
  endStop(people, player.pid);
  changeVoyage(people, player.pid, { stop: { uid, place, at: now(), since: now() } });
  announce(
    caller,
    ["OccupyHistoricalRemains", { occupyPid: player.pid, group: GROUP, historicalRemainsId: uid }],
    ["HistoricalRemainsRefresh", { historicalRemainsInfos: ruinInfos(people, world) }],
  );
  return true;
}

/** The holder reads who it was. If he is out there himself, he sees the fight. */
function driveOut(caller: Caller, { pid, voyage }: Card) {
  const { player, people, tell, reach, look } = caller;
  endStop(people, pid);
  announce(caller, ["LeaveHistoricalRemains", { occupyPid: pid }]);
  const { name } = kindOf(voyage.stop.uid);
  reach(pid, (holder) =>
    sendMail(holder, {
      type: MailType.None,
      title: `${playerName(player)}占了你的泊位`,
      content: `你的船被请出了${name}。在那儿攒下的金币一枚没少，到任何一处遗迹都能领。下次记得开护罩。`,
    }),
  );
  const { at = 0 } = seenOf(people).get(pid) ?? {};
  if (Math.abs(now() - at) > LATELY_MS) return;
  tell(pid, "SecretWorldPk", { playerInfo: look(player.pid), result: false });
}

/** Better ruins hold more. */
const GOLD_PER_HOUR = 3000;

/** While the ruin stands: a clock that ran ahead may have led to one that is still to come up. */
function goldFrom({ uid, since }: Pick<Stop, "uid" | "since">): number {
  const end = endOf(uid);
  const time = Math.max(0, Math.min(now(), end) - Math.max(since, end - LIFE_MS));
  return Math.floor((time * GOLD_PER_HOUR * kindOf(uid).quality) / TIME_HOUR);
}

/** What the ruin has given so far stays with whoever held the stop. */
function endStop(people: People, pid: number) {
  const { stop, saved } = people.card(pid)!.voyage;
  if (stop.uid) changeVoyage(people, pid, { stop: nowhere, saved: saved + goldFrom(stop) });
}

export function leaveRuin(caller: Caller) {
  const { player, people } = caller;
  const { stop, world } = voyageOf(caller);
  if (!stop.uid) return;
  endStop(people, player.pid);
  announce(
    caller,
    ["LeaveHistoricalRemains", { occupyPid: player.pid }],
    ["HistoricalRemainsRefresh", { historicalRemainsInfos: ruinInfos(people, world) }],
  );
}

/** Hands over what the player's stops have brought. */
export function takeRuinReward(caller: Caller) {
  const { player, people } = caller;
  const { stop, saved } = voyageOf(caller);
  const count = saved + (stop.uid ? goldFrom(stop) : 0);
  if (count === 0) return null;
  changeVoyage(people, player.pid, { saved: 0, stop: stop.uid ? { ...stop, since: now() } : stop });
  return gain(player, [{ cid: CurrencyType.Money, count }]);
}

// ---- what the ship finds by itself

/** Milliseconds for which it has been out. It holds no more than the player's rank allows. */
export function timeAtSea(caller: Caller): number {
  const { world, since } = voyageOf(caller);
  const most = (caller.player.vip.getCfg()?.hangUpTime ?? 0) * TIME_SECOND;
  return world ? Math.min(most, now() - since) : 0;
}

/** Shows what is aboard, or hands it over. */
export function unload(caller: Caller, isTaken: boolean) {
  const { player, people } = caller;
  const { world } = voyageOf(caller);
  const hours = timeAtSea(caller) / TIME_HOUR;
  const finds: ItemSpec[] = [
    { cid: CurrencyType.Money, count: Math.floor(hours * (1200 + 300 * world)) },
    { cid: CurrencyType.HeroExp, count: Math.floor(hours * (500 + 150 * world)) },
  ].filter(({ count }) => count > 0);
  if (finds.length === 0) return null;
  if (!isTaken) return new ClassGachaResult(finds, []);
  changeVoyage(people, player.pid, { since: now() });
  return gain(player, finds);
}

/** Nobody attacks a ship behind its shield. Its time is counted only while it is up. */
export function raiseShield(caller: Caller, open: boolean) {
  const { player, people } = caller;
  const { shield } = voyageOf(caller);
  const used = shield.open ? now() - shield.beginTime : 0;
  const reserveTime = Math.max(0, shield.reserveTime - used);
  if (open && reserveTime === 0) refuse("shield_time_not_enough");
  changeVoyage(people, player.pid, { shield: { open, beginTime: open ? now() : 0, reserveTime } });
}
