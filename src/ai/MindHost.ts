import type { BattleActor } from "../battle/BattleActor.ts";
import type { Unit } from "../battle/unit/Unit.ts";
import type { ActorType } from "../world/actor/ActorType.ts";
import type { MonsterGroupPoint } from "../world/map/MonsterGroupPoint.ts";
import type { SpawnPoint, TrapPoint } from "../world/map/records.ts";

/** An actor as its mind sees it. */
export interface MindHost extends BattleActor {
  readonly world?: MindWorld;
  /** `ActorSpawnType` */
  spawnType: number;
  /** `ActorStageType` */
  actorStageType: number;
  /** It is brought back when it falls too far behind the player's hero. */
  isFollowLead: boolean;
  readonly scale?: number;
}

/** A world as minds see it. They do without whatever it doesn't have. */
export interface MindWorld {
  readonly pause: boolean;
  readonly actors: readonly MindHost[];
  /** Followed by the camera. */
  readonly focusActor?: MindHost;
  readonly records: { readonly spawnPoints: readonly SpawnPoint[]; readonly trapPoints: readonly TrapPoint[] };
  readonly mode?: MindMode;
  getMainHeroActor(): MindHost | undefined;
  /** By hero uid or table id. */
  getActor(typeID: number): MindHost | undefined;
  getActorToType(type: ActorType): MindHost | undefined;
  getWorldBossActor?(): MindHost | undefined;

  /** Signs above the heads. */
  expressionMgr?: {
    readonly entries: { readonly length: number };
    show(id: number, pos: { readonly x: number; readonly y: number }, height: number): void;
  };
  /** Warnings of skills that are on their way. */
  skillNoticeMgr?: { showNormalSkillNotice(caster: BattleActor, skillID: number): void };
  /** Loot on the ground. */
  dropMgr?: { readonly dropArray: readonly Drop[] };
  /** The living parts of a boss that consists of several actors. */
  blackboardComp?: {
    addBossBlackboards(actor: BattleActor): void;
    randomBossBlackboard(): readonly (BattleActor | undefined)[];
    randomBossBlackboard01(): readonly (BattleActor | undefined)[];
  };
}

/** What a world is for. */
interface MindMode {
  readonly battleShared?: MindFight;
  /** Only secret worlds have ruins. */
  readonly remainsMgr?: Ruins;
  /** Whether a stage has somebody to protect, and whether this monster is one of them. */
  checkingActorBelongToGuard?(monsterID: number): [hasGuards: boolean, isGuard: boolean];
}

/** The link of a fight to its world. */
export interface MindFight {
  readonly battleHeroUids: readonly number[];
  getMonsterGroupPoint?(spawnPointID: number, seedGroupID: number): MonsterGroupPoint | undefined;
  findMonsterGroupPointBySpawnPointID?(spawnPointID: number): MonsterGroupPoint | undefined;
}

export interface Drop {
  /** `SpecialGachaType` */
  readonly dropType: number;
  readonly startX: number;
  readonly startY: number;
}

export interface Ruin {
  readonly remainsInfo: { readonly uid: number; readonly cid: number };
  readonly remainsPoint: { readonly x: number; readonly y: number };
}

/** Where ships can stop, in the secret world. */
export interface Ruins {
  readonly remainsDatas: readonly Ruin[];
  /** Of the ruin that the player holds. */
  readonly remainsId?: number;
  readonly selectRemains?: Ruin;
  /** Whether all stops are taken, else the index of a free one. */
  remainsIsFull(ruin: Ruin): readonly [full: boolean, free?: number];
  occupyRemains(ruin: Ruin, slot: number): void;
}

/** The actor of a unit, which every unit in a world has. */
export const actorOf = (unit: Unit): MindHost => unit.data as MindHost;
