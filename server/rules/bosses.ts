import { seededRandom } from "../../src/common/random.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { ExtRow } from "../../src/config/rows.ts";
import { BossState, BossType } from "../../src/model/chapters/bossTypes.ts";
import { LevelDifficulty, StoryInstanceResultType } from "../../src/model/chapters/storyTypes.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import type { Check } from "../../src/model/util/Check.ts";
import { allowed, refused } from "../../src/model/util/Check.ts";
import { now, TIME_MINUTE, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import type { BossFighter, BossRanking, WorldBossRow } from "../../src/net/answers.ts";
import { changeDesk, deskOf } from "./desk.ts";
import { gather } from "./finds.ts";
import { countQuestEvent } from "./quests.ts";
import { find } from "./refusal.ts";
import type { Spoils } from "./winStage.ts";
import { winStage } from "./winStage.ts";

type BossRow = ExtRow<"worldBoss">;
type Push = [type: string, data: object];

/** How a boss fares against the player and his neighbours. His health at any time follows from it. */
export interface BossLife {
  /** Each life brings other neighbours. */
  readonly seed: number;
  /** When the player first came. Nobody strikes before. */
  readonly since?: number;
  /** What the player has taken until `at`, and takes each second after it. */
  readonly taken: number;
  readonly at: number;
  readonly perSecond: number;
  /** His whole team has fallen, and strikes nobody until it is back. */
  readonly isDown?: boolean;
  /** Neighbours who have been seen to come. */
  readonly seen: number;
  /** Waves of helpers that the player has beaten. */
  readonly waves: number;
  /** When he was beaten, or got away. */
  readonly end?: number;
  /** The player has a reward to come. */
  readonly isOwed?: boolean;
}

/** After so long a boss gets away. */
const FIGHT_MS = 5 * TIME_MINUTE;
/** Then he is gone for a while. */
const REST_MS = 15 * TIME_MINUTE;
/** Screens that tell of a boss have to load first. */
const SETTLE_MS = 20 * TIME_SECOND;

/** Health that a team takes each second for each point of its strength. */
const DAMAGE_PER_POINT = 1;
/** Neighbours leave the larger part to the player: without him the boss mostly gets away. */
const RIVAL_DAMAGE_PER_POINT = 0.85;
/** A beaten wave leaves the boss open to so many seconds' worth of blows. */
const WAVE_SECONDS = 30;

const GUESTS: Partial<Record<BossType, number>> = { [BossType.World]: 6, [BossType.Story]: 3 };
/** Seconds between neighbours who come. */
const LATER = 7;

const bossesOf = (type: BossType) => DBC.worldBoss.groupGet("type", type) ?? [];

// ---- health and ranking

interface Rival {
  pid: number;
  name: string;
  /** In seconds after the player. */
  comesAt: number;
  perSecond: number;
  /** Where in his rhythm he begins: nobody strikes evenly. */
  phase: number;
}

function rivalsOf({ seed }: BossLife, type: BossType): Rival[] {
  const chance = seededRandom(seed);
  return DBC.neighbour
    .rows()
    .map((row) => ({ row, place: chance() }))
    .sort((a, b) => a.place - b.place)
    .slice(0, GUESTS[type] ?? 0)
    .map(({ row: { id, name, fightScore } }, i) => ({
      pid: id,
      name,
      comesAt: (i + chance()) * LATER,
      perSecond: fightScore * RIVAL_DAMAGE_PER_POINT * (0.8 + 0.4 * chance()),
      phase: 2 * Math.PI * chance(),
    }));
}

function damageOf({ comesAt, perSecond, phase }: Rival, seconds: number): number {
  const spent = seconds - comesAt;
  return spent <= 0 ? 0 : perSecond * (spent + 4 * (Math.sin(spent / 6 + phase) - Math.sin(phase)));
}

const takenAt = ({ taken, at, perSecond, isDown }: BossLife, time: number) =>
  isDown ? taken : taken + (perSecond * Math.max(0, time - at)) / TIME_SECOND;

/** Who has taken how much from the boss, and what is left of him. */
function standingAt(player: Player, boss: BossRow, life: BossLife, time: number): Required<BossRanking> {
  const seconds = life.since === undefined ? 0 : (time - life.since) / TIME_SECOND;
  const fighters = rivalsOf(life, boss.type)
    .filter(({ comesAt }) => comesAt < seconds)
    .map((rival) => ({ pid: rival.pid, name: rival.name, killBossHp: Math.floor(damageOf(rival, seconds)) }));
  if (life.since !== undefined) {
    fighters.push({ pid: player.pid, name: player.name, killBossHp: Math.floor(takenAt(life, time)) });
  }
  const playerInfo: BossFighter[] = fighters
    .sort((a, b) => b.killBossHp - a.killBossHp)
    .map((fighter, rank) => ({ ...fighter, rank }));
  const taken = fighters.reduce((sum, { killBossHp }) => sum + killBossHp, 0);
  const left = Math.max(0, FIGHT_MS / TIME_SECOND - seconds);
  return { bossInfo: { cid: boss.id, hp: Math.max(0, boss.monsterHp - taken) }, playerInfo, left };
}

// ---- his life

const isOver = ({ end }: BossLife) => end !== undefined && now() < end + REST_MS;

/** The present life, or a new one when he has rested. */
function lifeOf(player: Player, { id }: BossRow): BossLife {
  const life = deskOf(player).bosses[id];
  if (life && (life.end === undefined || isOver(life))) return life;
  return { seed: now(), taken: 0, at: now(), perSecond: 0, seen: 0, waves: 0 };
}

function keep(player: Player, { id }: BossRow, life: BossLife) {
  changeDesk(player, { bosses: { ...deskOf(player).bosses, [id]: life } });
}

/** Whether the player may go to him. */
function admission(player: Player, boss: BossRow): Check {
  const life = lifeOf(player, boss);
  if (isOver(life)) return refused("boss_resting");
  const stage = player.storyInstance.canFight(LevelDifficulty.Easy, boss.mapId);
  const isPaid = life.since !== undefined || boss.type !== BossType.World;
  return stage[0] && !isPaid ? player.boss.canFight(boss.id) : stage;
}

export function listBosses(player: Player, type: BossType): WorldBossRow[] {
  return bossesOf(type).map((boss) => {
    const life = lifeOf(player, boss);
    const { cid, hp } = standingAt(player, boss, life, now()).bossInfo;
    if (isOver(life)) return { cid, hp: 0, state: BossState.relive, reliveTime: life.end! + REST_MS - now() };
    return { cid, hp, state: life.since === undefined ? BossState.Born : BossState.fight, reliveTime: 0 };
  });
}

/** The player goes to a boss with his strongest heroes. He may leave and come back as long as the boss lives. */
export function joinBoss(player: Player, type: BossType, cid: number): Check {
  const boss = find(DBC.worldBoss.get(cid), "invalid_cfg");
  if (boss.type !== type) return refused("invalid_cfg");
  const admitted = admission(player, boss);
  if (!admitted[0]) return admitted;
  leaveBosses(player);
  const life = lifeOf(player, boss);
  if (life.since === undefined) player.boss.consumeBossTimes(boss.type);
  const scores = Object.values(player.hero.heros).map((hero) => hero.getFightScore());
  const strength = scores.sort((a, b) => b - a).slice(0, 3);
  keep(player, boss, {
    ...life,
    since: life.since ?? now(),
    at: now(),
    isDown: false,
    perSecond: strength.reduce((sum, score) => sum + score, 0) * DAMAGE_PER_POINT,
  });
  return allowed;
}

/** His neighbours go on without him. */
export function leaveBosses(player: Player) {
  for (const boss of DBC.worldBoss.rows()) {
    const life = deskOf(player).bosses[boss.id];
    if (life?.perSecond) keep(player, boss, { ...life, taken: takenAt(life, now()), at: now(), perSecond: 0 });
  }
}

/** The player's team has fallen. It fights again once he has joined anew. */
export function fallBefore(player: Player, cid: number) {
  const boss = DBC.worldBoss.get(cid);
  const life = deskOf(player).bosses[cid];
  if (boss && life?.perSecond) keep(player, boss, { ...life, taken: takenAt(life, now()), at: now(), isDown: true });
}

/** Those who stand there, and all who can come after them: see `WorldBossMapInfo`. */
const wavesOf = ({ seedGroupNum }: BossRow) => 1 + Math.max(0, Math.ceil((seedGroupNum - 2) / 3));

/** The boss's helpers are down. */
export function beatWave(player: Player, cid: number) {
  const boss = DBC.worldBoss.get(cid);
  const life = deskOf(player).bosses[cid];
  if (!boss || !life?.perSecond || life.waves >= wavesOf(boss)) return;
  keep(player, boss, { ...life, taken: life.taken + life.perSecond * WAVE_SECONDS, waves: life.waves + 1 });
}

/** Ends his life when it is over. Answers whether it ended now. */
function settle(player: Player, boss: BossRow): { win: boolean } | undefined {
  const life = deskOf(player).bosses[boss.id];
  if (life?.since === undefined || life.end !== undefined) return undefined;
  const limit = life.since + FIGHT_MS;
  const last = Math.min(now(), limit);
  const win = standingAt(player, boss, life, last).bossInfo.hp === 0;
  if (!win && last < limit) return undefined;
  keep(player, boss, { ...life, taken: takenAt(life, last), at: last, perSecond: 0, end: last, isOwed: win });
  return { win };
}

/** What happens around the bosses from one second to the next, as the client is told. */
export function watchBosses(player: Player): Push[] {
  if (!player.isCreated()) return [];
  return DBC.worldBoss.rows().flatMap((boss): Push[] => {
    const { id: cid, type } = boss;
    const known = deskOf(player).bosses[cid];
    const life = lifeOf(player, boss);
    if (life !== known) {
      if (now() < player.loginTime + SETTLE_MS || !admission(player, boss)[0]) return [];
      keep(player, boss, life);
      return [["WorldBossBorn", { cid, type }]];
    }
    const ended = settle(player, boss);
    const ranking = standingAt(player, boss, life, now());
    if (ended)
      return [
        ["WorldBossRanking", ranking],
        ["WorldBossDead", { cid, type, ...ended }],
      ];
    if (!life.perSecond) return [];
    const rivals = rivalsOf(life, type).filter(({ pid }) => ranking.playerInfo.some((fighter) => fighter.pid === pid));
    if (rivals.length > life.seen) keep(player, boss, { ...life, seen: rivals.length });
    const news = rivals.slice(life.seen).map(({ pid, name }): Push => ["WorldBossPlayer", { cid, type, pid, name }]);
    return [...news, ["WorldBossRanking", ranking]];
  });
}

// ---- rewards

/** What the bosses of a kind still owe the player. It is due once, and twice as much to whoever did most. */
export function takeSpoils(player: Player, type: BossType): Spoils {
  return bossesOf(type).flatMap((boss) => {
    const life = deskOf(player).bosses[boss.id];
    if (!life?.isOwed) return [];
    keep(player, boss, { ...life, isOwed: false });
    const isBest = standingAt(player, boss, life, life.end!).playerInfo[0].pid === player.pid;
    const spoils = winStage(player, LevelDifficulty.Easy, boss.mapId, []);
    countQuestEvent(player, GuideFinishType.Chapter, boss.mapId);
    const { storyInstance } = player;
    if (storyInstance.chapterInfo.chapterId === boss.mapId) storyInstance.clearTempData();
    return spoils.map(([kind, specs]): Spoils[number] =>
      kind === StoryInstanceResultType.Reward
        ? [StoryInstanceResultType.BOSS, isBest ? mergeItemSpecs([specs, specs]) : specs]
        : [kind, specs],
    );
  });
}

/** Whoever wasn't there when a boss fell finds his share in the harbour. */
export function gatherSpoils(player: Player) {
  for (const type of [BossType.World, BossType.Story]) {
    for (const [, specs] of takeSpoils(player, type)) gather(player, specs);
  }
}

/** Ends what was due while nobody watched. */
export function settleBosses(player: Player) {
  for (const boss of DBC.worldBoss.rows()) settle(player, boss);
  gatherSpoils(player);
}
