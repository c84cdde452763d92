import { seededRandom } from "../../src/common/random.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { now, TIME_HOUR, TIME_MINUTE, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import type {
  HistoricalRemainsInfo,
  SecretWorldInfo,
  SecretWorldPlayer,
  SecretWorldStay,
} from "../../src/net/answers.ts";
import { changeDesk, deskOf } from "./desk.ts";
import { gain } from "./gain.ts";
import { neighbourInfo } from "./neighbours.ts";
import { find, refuse } from "./refusal.ts";

type Push = [type: string, data: object];

interface Stop {
  /** Of the ruin. */
  readonly uid: number;
  readonly place: number;
  readonly since: number;
}

/** The player's ship in the secret worlds. It stays out there when he goes home. */
export interface Voyage {
  readonly world: number;
  /** What the ship has found since then is still aboard. */
  readonly since: number;
  readonly stop?: Stop;
  /** Gold from stops that are over. */
  readonly saved: number;
  readonly shield: SecretWorldStay["shield"];
  /** Ruins that the client knows. */
  readonly known: readonly number[];
}

const SHIELD_MS = 2 * TIME_HOUR;
const ashore: Voyage = {
  world: 0,
  since: 0,
  saved: 0,
  shield: { open: false, beginTime: 0, reserveTime: SHIELD_MS },
  known: [],
};

export const voyageOf = (player: Player): Voyage => deskOf(player).voyage ?? ashore;
const keep = (player: Player, changes: Partial<Voyage>) =>
  changeDesk(player, { voyage: { ...voyageOf(player), ...changes } });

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
function crewOf(world: number) {
  const chance = seededRandom(world);
  return DBC.neighbour
    .rows()
    .map((row) => ({ row, order: chance(), isShielded: chance() < 0.25 }))
    .sort((a, b) => a.order - b.order);
}

function infoOf(player: Player, world: number, uid: number): HistoricalRemainsInfo {
  const { id, stopNum, monsterNum } = kindOf(uid);
  const pos = posOf(uid);
  const stopInfo = Array.from({ length: stopNum }, () => ({ pid: 0, shieldOpen: false }));
  const holder = pos <= HOLDERS ? crewOf(world)[pos - 1] : undefined;
  if (holder) stopInfo[0] = { pid: holder.row.id, shieldOpen: holder.isShielded };
  const { stop, shield } = voyageOf(player);
  if (stop?.uid === uid) stopInfo[stop.place] = { pid: player.pid, shieldOpen: shield.open };
  return { uid, cid: id, pos, monsterNum: Math.ceil((monsterNum * (endOf(uid) - now())) / LIFE_MS), stopInfo };
}

const ruinInfos = (player: Player, world: number) => ({
  [GROUP]: Object.fromEntries(ruinsOf(world).map((uid) => [uid, infoOf(player, world, uid)])),
});

export function readRuin(player: Player, world: number, uid: number): HistoricalRemainsInfo {
  if (!ruinsOf(world).includes(uid)) refuse("remains_over");
  return infoOf(player, world, uid);
}

// ---- who is there

function sailors(player: Player, world: number): SecretWorldPlayer[] {
  const ruins = ruinsOf(world);
  const others = crewOf(world).map(({ row: { id, fightScore } }, i) => ({
    pid: id,
    playerInfo: { ...neighbourInfo(id), head: 1, fightScore, home: { level: 1 } },
    playerStopInfo: { historicalRemainsId: i < HOLDERS ? ruins[i] : 0, stopPos: 0 },
  }));
  const { name, hero, pet, head, fightScore, home } = player;
  const { stop } = voyageOf(player);
  const own: SecretWorldPlayer = {
    pid: player.pid,
    playerInfo: { name, hero, pet, head, fightScore, home: { level: home.level } },
    playerStopInfo: { historicalRemainsId: stop?.uid ?? 0, stopPos: stop?.place ?? 0 },
  };
  return [own, ...others];
}

export function enterWorld(player: Player, world: number): SecretWorldInfo {
  const known = ruinsOf(world);
  const isNew = voyageOf(player).world !== world;
  if (isNew) leaveRuin(player);
  keep(player, isNew ? { world, since: now(), known } : { known });
  const playersInfo = Object.fromEntries(sailors(player, world).map((each) => [each.pid, each]));
  return { cid: world, playersInfo, historicalRemainsInfos: ruinInfos(player, world) };
}

/** The middle of the waters that the neighbours sail, and how far they go from there, in pixels of the map. */
const WATERS = { x: 1900, y: 620, width: 1500, height: 330 };
const ROUND_MS = 4 * TIME_MINUTE;

/** Where the neighbours' ships are now. */
export function positionsOf(world: number): Record<number, { x: number; y: number }> {
  const places = crewOf(world).map(({ row, order }) => {
    const angle = 2 * Math.PI * (order + now() / ROUND_MS);
    const x = Math.round(WATERS.x + WATERS.width * Math.cos(angle));
    return [row.id, { x, y: Math.round(WATERS.y + WATERS.height * Math.sin(3 * angle)) }];
  });
  return Object.fromEntries(places);
}

/** What has sunk or come up since the client last heard of it. */
export function watchRuins(player: Player): Push[] {
  const { world, known } = voyageOf(player);
  if (known.length === 0) return [];
  const there = ruinsOf(world);
  const gone = known.filter((uid) => !there.includes(uid));
  if (gone.length === 0) return [];
  keep(player, { known: there });
  return [
    ...gone.map((uid): Push => ["HistoricalRemainsOver", { historicalRemainsId: uid, worldId: world }]),
    ["HistoricalRemainsRefresh", { historicalRemainsInfos: ruinInfos(player, world) }],
  ];
}

// ---- stops

/** Takes a stop, from its holder if need be. Answers whether the player has it now. */
export function occupy(player: Player, world: number, uid: number, place: number): boolean {
  if (!world || voyageOf(player).world !== world) refuse("invalid_param");
  const { pid, shieldOpen } = find(readRuin(player, world, uid).stopInfo[place], "invalid_param");
  if (pid === player.pid) return true;
  if (shieldOpen) refuse("shield_opening");
  if (pid && DBC.neighbour.need(pid).fightScore > player.fightScore) return false;
  leaveRuin(player);
  keep(player, { stop: { uid, place, since: now() } });
  return true;
}

/** Better ruins hold more. */
const GOLD_PER_HOUR = 3000;

function goldFrom({ uid, since }: Stop): number {
  const hours = Math.max(0, Math.min(now(), endOf(uid)) - since) / TIME_HOUR;
  return Math.floor(hours * GOLD_PER_HOUR * kindOf(uid).quality);
}

/** What the ruin has given so far stays the player's. */
export function leaveRuin(player: Player) {
  const { stop, saved } = voyageOf(player);
  if (stop) keep(player, { stop: undefined, saved: saved + goldFrom(stop) });
}

/** Hands over what the player's stops have brought. */
export function takeRuinReward(player: Player) {
  const { stop, saved } = voyageOf(player);
  const count = saved + (stop ? goldFrom(stop) : 0);
  if (count === 0) return null;
  keep(player, { saved: 0, stop: stop && { ...stop, since: now() } });
  return gain(player, [{ cid: CurrencyType.Money, count }]);
}

// ---- what the ship finds by itself

/** Milliseconds for which it has been out. It holds no more than the player's rank allows. */
export function timeAtSea(player: Player): number {
  const { world, since } = voyageOf(player);
  const most = (player.vip.getCfg()?.hangUpTime ?? 0) * TIME_SECOND;
  return world ? Math.min(most, now() - since) : 0;
}

/** Shows what is aboard, or hands it over. */
export function unload(player: Player, isTaken: boolean) {
  const { world } = voyageOf(player);
  const hours = timeAtSea(player) / TIME_HOUR;
  const finds: ItemSpec[] = [
    { cid: CurrencyType.Money, count: Math.floor(hours * (1200 + 300 * world)) },
    { cid: CurrencyType.HeroExp, count: Math.floor(hours * (500 + 150 * world)) },
  ].filter(({ count }) => count > 0);
  if (finds.length === 0) return null;
  if (!isTaken) return new ClassGachaResult(finds, []);
  keep(player, { since: now() });
  return gain(player, finds);
}

/** Nobody attacks a ship behind its shield. Its time is counted only while it is up. */
export function raiseShield(player: Player, open: boolean) {
  const { shield } = voyageOf(player);
  const used = shield.open ? now() - shield.beginTime : 0;
  const reserveTime = Math.max(0, shield.reserveTime - used);
  if (open && reserveTime === 0) refuse("shield_time_not_enough");
  keep(player, { shield: { open, beginTime: open ? now() : 0, reserveTime } });
}
