import { DBC } from "../../src/config/DBC.ts";
import { BossState, BossType } from "../../src/model/chapters/bossTypes.ts";
import { LevelDifficulty, StoryInstanceResultType } from "../../src/model/chapters/storyTypes.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { playerName } from "../../src/model/player/playerName.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import type { Check } from "../../src/model/util/Check.ts";
import { allowed, refused } from "../../src/model/util/Check.ts";
import { now, TIME_MINUTE, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import type { WorldBossRow } from "../../src/net/answers.ts";
import type { Caller } from "../calls/method.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import { gainQuietly } from "../rules/finds.ts";
import { countQuestEvent } from "../rules/quests.ts";
import { find } from "../rules/refusal.ts";
import type { Spoils } from "../rules/winStage.ts";
import { winStage } from "../rules/winStage.ts";
import type { BossLife, BossRow, Hunter } from "./hunt.ts";
import { guestsAt, limitOf, newHunter, newLife, standingAt, takenAt } from "./hunt.ts";
import type { World } from "./Outcome.ts";
import type { People } from "./People.ts";

type Push = [type: string, data: object];

/** A boss who was beaten, or got away, is gone for a while. */
const REST_MS = 15 * TIME_MINUTE;
/** Screens that tell of a boss have to load first. */
const SETTLE_MS = 20 * TIME_SECOND;

/** Health that a team takes each second for each point of its strength. */
const DAMAGE_PER_POINT = 1;
/** A beaten wave leaves the boss open to so many seconds' worth of blows. */
const WAVE_SECONDS = 30;

const bossesOf = (type: BossType) => DBC.worldBoss.groupGet("type", type) ?? [];

// ---- his life

const lifeOf = ({ shared }: People, { id }: BossRow): BossLife => shared.bosses[id] ?? newLife(now());

const isOver = ({ end }: BossLife) => end !== undefined;
const hasRested = ({ end = Infinity }: BossLife) => now() >= end + REST_MS;

const keep = (people: People, { id }: BossRow, life: BossLife) =>
  people.change({ bosses: { ...people.shared.bosses, [id]: life } });

/** What happens to the bosses from one second to the next, whoever is there. */
export function turnBosses(world: World) {
  const { people } = world;
  for (const boss of DBC.worldBoss.rows()) {
    const life = people.shared.bosses[boss.id];
    // Everybody hears of his end first, even if the clock has jumped over his rest.
    if (!life || hasRested(life)) keep(people, boss, newLife(now()));
    else if (!isOver(life) && Object.keys(life.hunters).length > 0) fightOn(world, boss, life);
  }
}

function fightOn(world: World, boss: BossRow, life: BossLife) {
  const { people } = world;
  const { id: cid, type } = boss;
  const pids = Object.keys(life.hunters).map(Number);
  const limit = limitOf(life);
  const time = Math.min(now(), limit);
  const { bossInfo, playerInfo } = standingAt(people, boss, life, time);
  const isBeaten = bossInfo.hp === 0;
  if (isBeaten || time === limit) {
    keep(people, boss, { ...life, end: time, isBeaten });
    // Twice as much is due to whoever did most.
    const sharesOf = (pid: number) => (playerInfo[0].pid === pid ? 2 : 1);
    if (isBeaten) for (const pid of pids) world.reach(pid, (player) => owe(player, cid, sharesOf(pid)));
    return;
  }
  const guests = guestsAt(life, type, time);
  if (guests.length > life.seen) keep(people, boss, { ...life, seen: guests.length });
  for (const { pid, name } of guests.slice(life.seen)) tellHunters(world, boss, { pid, name });
  // Nobody strikes on who has gone without a word.
  for (const pid of pids) if (!world.isOnline(pid)) leaveBosses(people, pid);
}

/** Somebody joins those who strike the boss. */
function tellHunters(
  { people, tell }: Pick<World, "people" | "tell">,
  boss: BossRow,
  who: { pid: number; name: string },
) {
  const { id: cid, type } = boss;
  for (const [pid, { perSecond }] of Object.entries(lifeOf(people, boss).hunters))
    if (perSecond > 0 && Number(pid) !== who.pid) tell(Number(pid), "WorldBossPlayer", { cid, type, ...who });
}

/** What the player hears of the bosses from one second to the next. */
export function watchBosses(player: Player, people: People): Push[] {
  if (!player.isCreated()) return [];
  return DBC.worldBoss.rows().flatMap((boss): Push[] => {
    const { id: cid, type } = boss;
    const life = lifeOf(people, boss);
    const isKnown = deskOf(player).knownBosses[cid] === life.seed;
    if (!isKnown) {
      if (now() < player.loginTime + SETTLE_MS || !admission(player, people, boss)[0]) return [];
      hearOf(player, cid, life);
      return [["WorldBossBorn", { cid, type }]];
    }
    const ranking = (): Push => ["WorldBossRanking", standingAt(people, boss, life, life.end ?? now())];
    if (!isOver(life)) return life.hunters[player.pid]?.perSecond ? [ranking()] : [];
    hearOf(player, cid);
    return [ranking(), ["WorldBossDead", { cid, type, win: !!life.isBeaten }]];
  });
}

/** From now on the player knows of this life of a boss, or of none. */
const hearOf = (player: Player, cid: number, life?: BossLife) =>
  changeDesk(player, { knownBosses: { ...deskOf(player).knownBosses, [cid]: life?.seed ?? 0 } });

// ---- hunters

/** Whether the player may go to him. */
function admission(player: Player, people: People, boss: BossRow): Check {
  const life = lifeOf(people, boss);
  if (isOver(life)) return refused("boss_resting");
  const stage = player.storyInstance.canFight(LevelDifficulty.Easy, boss.mapId);
  const isPaid = !!life.hunters[player.pid] || boss.type !== BossType.World;
  return stage[0] && !isPaid ? player.boss.canFight(boss.id) : stage;
}

/** As far as the server has been told. */
const isAt = ({ storyInstance }: Player, { mapId }: BossRow) => storyInstance.chapterInfo.chapterId === mapId;

export function listBosses(people: People, type: BossType): WorldBossRow[] {
  return bossesOf(type).map((boss) => {
    const life = lifeOf(people, boss);
    if (isOver(life)) {
      return { cid: boss.id, hp: 0, state: BossState.relive, reliveTime: Math.max(0, life.end! + REST_MS - now()) };
    }
    const state = Object.keys(life.hunters).length > 0 ? BossState.fight : BossState.Born;
    return { ...standingAt(people, boss, life, now()).bossInfo, state, reliveTime: 0 };
  });
}

/**
 * The player goes to a boss with his strongest heroes, who strike once they are there. He may leave and come back as
 * long as the boss lives.
 */
export function joinBoss(caller: Pick<Caller, "player" | "people" | "tell">, type: BossType, cid: number): Check {
  const { player, people } = caller;
  const { pid } = player;
  const boss = find(DBC.worldBoss.get(cid), "invalid_cfg");
  if (boss.type !== type) return refused("invalid_cfg");
  const admitted = admission(player, people, boss);
  if (!admitted[0]) return admitted;
  leaveBosses(people, pid);
  const life = lifeOf(people, boss);
  const known = life.hunters[pid];
  const scores = Object.values(player.hero.heros).map((hero) => hero.getFightScore());
  const strength = scores.sort((a, b) => b - a).slice(0, 3);
  const perSecond = strength.reduce((sum, score) => sum + score, 0) * DAMAGE_PER_POINT;
  const isDown = !isAt(player, boss);
  const hunter: Hunter = { ...(known ?? { ...newHunter, since: now() }), at: now(), isDown, perSecond };
  keep(people, boss, { ...life, hunters: { ...life.hunters, [pid]: hunter } });
  if (known) return allowed;
  player.boss.consumeBossTimes(boss.type);
  hearOf(player, cid, life);
  tellHunters(caller, boss, { pid, name: playerName(player) });
  return allowed;
}

/** Takes down what somebody who strikes a boss has done so far, and how he goes on. */
function changeHunter(people: People, boss: BossRow, pid: number, changes: (hunter: Hunter) => Partial<Hunter>) {
  const life = lifeOf(people, boss);
  const hunter = life.hunters[pid];
  if (!hunter?.perSecond || isOver(life)) return;
  const soFar = { ...hunter, taken: takenAt(hunter, now()), at: now() };
  keep(people, boss, { ...life, hunters: { ...life.hunters, [pid]: { ...soFar, ...changes(soFar) } } });
}

/** The others go on without him. */
export function leaveBosses(people: People, pid: number) {
  for (const boss of DBC.worldBoss.rows()) changeHunter(people, boss, pid, () => ({ perSecond: 0 }));
}

/** The player has come into a stage, or into the harbour. He strikes the boss who lives there, and no other. */
export function arriveAt(people: People, pid: number, mapId: number) {
  for (const boss of DBC.worldBoss.rows())
    changeHunter(people, boss, pid, () => (boss.mapId === mapId ? { isDown: false } : { perSecond: 0 }));
}

/** The player's team has fallen. It fights again once he has joined anew. */
export function fallBefore(people: People, pid: number, cid: number) {
  const boss = DBC.worldBoss.get(cid);
  if (boss) changeHunter(people, boss, pid, () => ({ isDown: true }));
}

/** Those who stand there, and all who can come after them: see `WorldBossMapInfo`. */
const wavesOf = ({ seedGroupNum }: BossRow) => 1 + Math.max(0, Math.ceil((seedGroupNum - 2) / 3));

/** The boss's helpers are down. */
export function beatWave(people: People, player: Player, cid: number) {
  const boss = DBC.worldBoss.get(cid);
  if (!boss || !isAt(player, boss)) return;
  changeHunter(people, boss, player.pid, ({ waves, taken, perSecond }) =>
    waves < wavesOf(boss) ? { waves: waves + 1, taken: taken + perSecond * WAVE_SECONDS } : {},
  );
}

// ---- rewards

function owe(player: Player, cid: number, shares: number) {
  const { spoils } = deskOf(player);
  changeDesk(player, { spoils: { ...spoils, [cid]: (spoils[cid] ?? 0) + shares } });
}

/** What the bosses of a kind still owe the player. It is due once. */
export function takeSpoils(player: Player, type: BossType): Spoils {
  return bossesOf(type).flatMap(({ id, mapId }) => {
    const { [id]: shares = 0, ...spoils } = deskOf(player).spoils;
    if (shares === 0) return [];
    changeDesk(player, { spoils });
    const won = winStage(player, LevelDifficulty.Easy, mapId, []);
    countQuestEvent(player, GuideFinishType.Chapter, mapId);
    const { storyInstance } = player;
    if (storyInstance.chapterInfo.chapterId === mapId) storyInstance.clearTempData();
    return won.map(([kind, specs]): Spoils[number] =>
      kind === StoryInstanceResultType.Reward
        ? [StoryInstanceResultType.BOSS, mergeItemSpecs(Array(shares).fill(specs))]
        : [kind, specs],
    );
  });
}

/** Whoever wasn't there when a boss fell finds his share in the harbour. */
export function gatherSpoils(player: Player) {
  for (const type of [BossType.World, BossType.Story]) {
    for (const [, specs] of takeSpoils(player, type)) gainQuietly(player, specs);
  }
}
