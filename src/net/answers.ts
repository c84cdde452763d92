import type { ItemSpec } from "../config/schema.ts";
import type { BossState } from "../model/chapters/bossTypes.ts";
import type { StoryInstanceResultType } from "../model/chapters/storyTypes.ts";
import type { Player } from "../model/player/Player.ts";
import type { Guild, GuildApplyType, GuildMember } from "../model/social/guildTypes.ts";

// What the game server tells that is no part of the player's own state. Times are in the server's milliseconds.

/** What somebody gains. */
export interface Reward {
  items: ItemSpec[];
  /** Things that last for one run of an instance. */
  itemsTemp: ItemSpec[];
}

export interface FightResult {
  type: StoryInstanceResultType;
  gachaResults: Reward;
}

/** Another player, as far as a fight needs him. */
export type OtherPlayer = Pick<Player, "name" | "hero" | "pet">;

export interface ChatMessage {
  sender: { pid: number; name: string; level: number; sex?: number };
  content: string;
  /** When it was said on a channel. */
  time?: number;
}

export interface FriendRecord {
  pid: number;
  name: string;
  level: number;
  head: number;
  headBorder: number;
  sex: number;
  fightScore: number;
  loginTime: number;
  /** Before `loginTime` while the player is there. */
  logoutTime: number;
}

export enum MailState {
  Normal = 0,
  Opened = 1,
  Recved = 2,
}

export enum MailType {
  None = 0,
  ArenaReward = 1,
  ArenaDayReward = 2,
  BagFull = 3,
  SecretWorld = 4,
  WorldBoss = 5,
  StoryBoss = 6,
  GM = 7,
  Gitf = 8,
}

export interface Mail extends Reward {
  uid: number;
  type: MailType;
  state: MailState;
  time: number;
  /** Without one the mail is named by its type. */
  title?: string;
  /** With markup. */
  content: string;
}

export interface Notice {
  msg: string;
  startTime: number;
  endTime: number;
}

// ---- arena

export interface TeamPlace {
  /** 0 or less for an empty place. */
  uid: number;
  cid: number;
  sex: number;
}

export interface ArenaRecord {
  winTimes: number;
  fightTimes: number;
  ranking: number;
  point: number;
  /** Of the present season. */
  endTime: number;
  attackTeam: TeamPlace[];
  defendTeam: TeamPlace[];
}

export interface ArenaRank {
  ranking: number;
  pid: number;
  name: string;
  level: number;
  point: number;
  attackTeam: TeamPlace[];
}

export interface ArenaMatch {
  /** 0 if nobody was found. */
  matchPid: number;
  /** Why nobody was found. */
  errInfo: string;
  win: boolean;
}

export interface ArenaFight {
  time: number;
  isAttack: boolean;
  attackWin: boolean;
  attackPid: number;
  defendPid: number;
  attackName: string;
  defendName: string;
  attackLevel: number;
  defendLevel: number;
  attackTeam: TeamPlace[];
  defendTeam: TeamPlace[];
}

// ---- guild

export interface GuildOutcome {
  result: boolean;
  /** Why not, as a key of the language table. */
  infomation: string;
}

export interface GuildRow {
  uid: number;
  name: string;
  level: number;
  owner: string;
  memberNum: number;
  joinFightScore: number;
}

interface Person {
  pid: number;
  name: string;
  level: number;
  sex: number;
  fightScore: number;
  loginTime: number;
  logoutTime: number;
}

export type GuildPerson = GuildMember &
  Person & {
    contribution: number;
    /** Of his latest donation, 0 if there is none. */
    donateTime: number;
    donateDayTimes: number;
  };

export interface OwnGuild extends Omit<Guild, "members"> {
  uid: number;
  name: string;
  /** Places of background, frame and icon in the settings. */
  head: number[];
  notice: string;
  applyType: GuildApplyType;
  applyFightScore: number;
  members: Record<number, GuildPerson>;
}

export interface GuildApplicant {
  pid: number;
  name: string;
  level: number;
  fight: number;
  /** When he asked to be taken in. */
  time: number;
}
export type GuildApplicants = Record<number, GuildApplicant>;

// ---- bosses and the secret world

export interface StoryBossRow {
  cid: number;
  hp: number;
}

export interface WorldBossRow extends StoryBossRow {
  state: BossState;
  reliveTime: number;
}

/** Somebody who fights a boss. */
export interface BossFighter {
  pid: number;
  /** From 0. */
  rank: number;
  name: string;
  killBossHp: number;
}

/** What the server tells of all who fight a boss. */
export interface BossRanking {
  bossInfo?: StoryBossRow;
  /** Seconds until he gets away. */
  left: number;
  playerInfo: BossFighter[];
}

/** A stopping place at a ruin. */
export interface StopInfo {
  /** Who holds it, 0 for nobody. */
  pid: number;
  shieldOpen: boolean;
}

/** A ruin of the secret worlds. */
export interface HistoricalRemainsInfo {
  uid: number;
  cid: number;
  /** Id of the map's point where it stands. */
  pos: number;
  /** Monsters left. */
  monsterNum: number;
  stopInfo: StopInfo[];
}

/** Somebody who sails a secret world. */
export interface SecretWorldPlayer {
  pid: number;
  playerInfo: OtherPlayer & { head: number; fightScore: number; home: { level: number } };
  /** Where he has stopped, 0 for nowhere. */
  playerStopInfo: { historicalRemainsId: number; stopPos: number };
}

/** A secret world as it is when somebody enters. */
export interface SecretWorldInfo {
  cid: number;
  playersInfo: Record<number, SecretWorldPlayer>;
  /** By group, then by uid. */
  historicalRemainsInfos: Record<number, Record<number, HistoricalRemainsInfo>>;
}

/** Where the player's ship stays when he isn't there himself. */
export interface SecretWorldStay {
  /** 0 for none. */
  worldCid: number;
  shield: { open: boolean; beginTime: number; reserveTime: number };
}
