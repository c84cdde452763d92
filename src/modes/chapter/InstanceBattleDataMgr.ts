import { BattleCamp } from "../../battle/battleTypes.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { LocalStorageKey } from "../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../common/LocalStorageMgr.ts";
import type { Point } from "../../common/MathUtil.ts";
import { FunJump } from "../../common/names/FunJump.ts";
import { Gacha } from "../../common/names/Gacha.ts";
import { Guide } from "../../common/names/Guide.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { StatType } from "../../config/StatType.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { LevelDifficulty, StageType } from "../../model/chapters/storyTypes.ts";
import { mergeItemSpecs } from "../../model/item/ItemSetUtil.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { FightResult, Reward } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { Facing } from "../../world/Consts.ts";
import { current } from "../../world/current.ts";
import type { HeroInitParams } from "../../world/LevelDirectorComp.ts";
import { makeGlobalID } from "../../world/level/mapObjects.ts";
import { SpawnPoint } from "../../world/map/records.ts";
import { worldServices } from "../../world/services.ts";
import type { World } from "../../world/World.ts";
import { WorldType } from "../../world/WorldType.ts";

/** Worlds that leave the rewards of the run alone. */
const FIGHTS = [WorldType.Rezirevaro, WorldType.worldBoss, WorldType.bossLevel];

interface SkillCDTime {
  skillId: number;
  /** Milliseconds left. */
  time: number;
}

/** The stars that a chapter had when it was entered. */
interface StarMemory {
  cid: number;
  isEasy: boolean;
  star: boolean[];
}

/** A wish of a robot hero to cast a trigger skill. */
export interface RobotSkillWish {
  caster: Unit;
  skillID: number;
}

const chapterRow = (cid: number, isEasy: boolean) =>
  (isEasy ? DB.StoryInstanceEasyChapterJson : DB.StoryInstanceHardChapterJson).get(cid);

/** A chapter may be the way into another one, whose stars then count. */
function countingRow(cid: number, isEasy: boolean) {
  const row = chapterRow(cid, isEasy);
  return row?.VisibleId ? chapterRow(row.VisibleId, isEasy) : row;
}

/** Which of its three stars a stage has given. */
export const litStars = (cid: number, isEasy: boolean): boolean[] => {
  const story = clientPlayer()?.storyInstance;
  return (isEasy ? story?.starPos : story?.starHardPos)?.[cid] ?? [];
};

/** What one run through a chapter keeps while its maps come and go. */
export class InstanceBattleDataMgr {
  private static _inst?: InstanceBattleDataMgr;

  static get inst(): InstanceBattleDataMgr {
    InstanceBattleDataMgr._inst ??= new InstanceBattleDataMgr();
    return InstanceBattleDataMgr._inst;
  }

  /** Everything gained during the run. */
  static allClientRewards: Reward[] = [];
  /** The server's answer to the finished fight. */
  static serverFightRet: FightResult[] = [];
  /** Seconds. */
  static chapterUseTime = 0;
  static completeStarData?: { starNum: number; completeStar: number[] };
  static completeChapterCFG?: Row<"storyInstanceEasyChapter">;
  /** Step of the novice guide that follows the reward panel. */
  static noviceId = 0;

  /** By hero uid. */
  heroInitParamsMap = new Map<number, HeroInitParams>();
  /** Seconds left, 0 when nothing counts down. */
  battleCD = 0;
  readonly robotTgSkillInfos: (RobotSkillWish | undefined)[] = [undefined, undefined, undefined];
  /** Function to jump to once the reward panel has gone. */
  haveJumpId = 0;
  /** Those of the latest fight. */
  rules?: { isEnable: boolean } = undefined;

  private skillCDs = new Map<number, SkillCDTime[]>();
  private nextSpawnId = -1;
  private summons = new Map<number, number[]>();
  private areaUnits = new Map<number, Unit[]>();
  private spawnerUnits = new Map<number, Unit[]>();
  private comboCount = 0;
  private sinceCombo = 0;
  private stars?: StarMemory;

  private constructor() {
    worldServices.battleData = this;
    E.on(Evt.UI_WORLD_LOADED, this, this.onWorldLoaded);
  }

  // ---- the run

  private onWorldLoaded(type: WorldType) {
    if (!FIGHTS.includes(type)) this.clearBattleData();
    if (type === WorldType.Rezirevaro) this.sendStoryInstanceIdsToServ();
  }

  /** Tells the server which maps are played. */
  private sendStoryInstanceIdsToServ() {
    const own = current.request?.instanceID;
    const ids = new Set(current.world?.level.mapInstances.map(({ instanceCFG }) => instanceCFG?.id ?? own));
    ids.delete(undefined);
    void NetMgr.inst.rpc.storyInstance.storyInstances([...ids] as number[]).catch(() => {});
  }

  /**
   * Forgets the run, before another begins or when this one is decided. Its world is still there for a while, but nobody
   * wins or loses in it any more.
   */
  clearData() {
    if (this.rules) this.rules.isEnable = false;
    this.heroInitParamsMap = new Map();
    this.battleCD = 0;
    this.forgetMap();
  }

  /** Forgets what has ids of one map, which mean something else on the next. */
  forgetMap() {
    this.skillCDs = new Map();
    this.summons = new Map();
    this.areaUnits = new Map();
    this.spawnerUnits = new Map();
    this.nextSpawnId = -1;
  }

  clearBattleData() {
    InstanceBattleDataMgr.allClientRewards = [];
    InstanceBattleDataMgr.chapterUseTime = 0;
    InstanceBattleDataMgr.completeStarData = undefined;
    InstanceBattleDataMgr.completeChapterCFG = undefined;
  }

  /** Each frame of a running fight. */
  update(dt: number) {
    if (this.areaUnits.size > 0) this.wakeAreas();
    for (const skills of this.skillCDs.values()) {
      for (let i = skills.length - 1; i >= 0; i--) {
        skills[i].time -= dt * 1000;
        if (skills[i].time <= 0) skills.splice(i, 1);
      }
    }
    if (this.comboCount === 0) return;
    this.sinceCombo += dt;
    if (this.sinceCombo >= GameGlobal.Setting.CLEAR_COMBO_TIME) this.setCombo(0);
  }

  updateBattleCD(seconds: number) {
    this.battleCD = seconds;
  }

  // ---- what heroes carry from map to map

  getOrCreateHeroInitParams(heroID: number, hp: number, mp: number, legacies: number[]): HeroInitParams {
    const known = this.heroInitParamsMap.get(heroID);
    if (known) return known;
    const params = { hp, mp, legacies };
    this.heroInitParamsMap.set(heroID, params);
    return params;
  }
  updateHeroHp(heroID: number, hp: number) {
    this.heroInitParamsMap.get(heroID)!.hp = hp;
  }
  updateHeroMp(heroID: number, mp: number) {
    this.heroInitParamsMap.get(heroID)!.mp = mp;
  }
  getHeroLegacy(heroID: number): readonly number[] {
    return this.heroInitParamsMap.get(heroID)?.legacies ?? [];
  }

  // ---- combo

  addComboCount(num = 1) {
    this.setCombo(this.comboCount + num);
  }

  private setCombo(count: number) {
    this.comboCount = count;
    this.sinceCombo = 0;
    E.eventParam(Rezirevaro.Evt.UPDATE_COMBO_COUNT, this, count);
  }

  // ---- cooldowns of the skill buttons

  /** @param id of the caster's unit */
  addArtifactSkillCD(id: number, skillID: number, cd: number) {
    if (!skillID) return;
    const skills = this.skillCDs.get(id) ?? [];
    this.skillCDs.set(id, skills);
    const known = skills.find(({ skillId }) => skillId === skillID);
    if (known) known.time = cd;
    else skills.push({ skillId: skillID, time: cd });
  }

  /** The share of the cooldown that is still to run, 0 for a skill that is ready. */
  judgeArtifactSkillCDSucc(id: number, skillID: number): number {
    const left = this.skillCDs.get(id)?.find(({ skillId }) => skillId === skillID)?.time ?? 0;
    const unit = left > 0 ? current.world?.mode?.battleShared?.bf.getUnit(id) : undefined;
    if (!unit) return 0;
    const reduction = Math.max(0, unit.stat.get(StatType.SKILL_CD_REDUCE));
    const cd = Math.floor((DB.SkillJson.get(skillID)?.cd ?? 0) / ((10000 + reduction) * 0.0001));
    return cd > 0 ? left / cd : 0;
  }

  // ---- units by where they came from

  storeGroupInfos(summonerTid: number, tid: number) {
    addToList(this.summons, summonerTid, tid);
  }
  getStoreGroupInfos(summonerTid: number): readonly number[] | undefined {
    return this.summons.get(summonerTid);
  }
  clearStoreGroupInfo(summonerTid: number, tid: number): boolean {
    return removeFromList(this.summons, summonerTid, tid);
  }

  /** Monsters of a closed area sleep until it is entered. */
  addFixRectAffectUnit(areaId: number, unit: Unit) {
    addToList(this.areaUnits, areaId, unit);
  }
  setFixRectAffectUnit(areaId: number, on = true) {
    for (const unit of this.areaUnits.get(areaId) ?? []) unit.setFixRectAffectUnitSightAndCollision(on);
  }

  /** An area wakes when a hero walks in, and when nobody else is left to fight. */
  private wakeAreas() {
    const { world } = current;
    const hero = world?.getMainHeroActor();
    const isAwake = ({ state, data }: Unit) => !state.get(StateType.CANT_BE_TARGET) && data?.type === ActorType.Monster;
    const bf = world?.mode?.battleShared?.bf;
    if (!world || !bf || !hero) return;
    const isQuiet = !bf.getUNneutralTargetUnits(BattleCamp.Hero).some(isAwake);
    for (const id of this.areaUnits.keys()) {
      const area = world.getArea(id);
      const isInside = area && area.left < hero.x && hero.x < area.right && area.top < hero.y && hero.y <= area.bottom;
      if (!isInside && !isQuiet) continue;
      this.setFixRectAffectUnit(id);
      this.areaUnits.delete(id);
    }
  }

  addSpawnerUnits(spawnId: number, unit: Unit) {
    addToList(this.spawnerUnits, spawnId, unit);
  }
  deleteSpawnerUnits(spawnId: number, unit: Unit) {
    removeFromList(this.spawnerUnits, spawnId, unit);
  }
  getSpawnerUnits(spawnId: number): readonly Unit[] {
    return this.spawnerUnits.get(spawnId) ?? [];
  }

  clearRobotTgSkillInfo(info: RobotSkillWish) {
    const at = this.robotTgSkillInfos.indexOf(info);
    if (at >= 0) this.robotTgSkillInfos.splice(at, 1);
  }

  /** The player has gained something in the fight. */
  addReward(reward: Reward) {
    worldServices.items?.newItemHandler(reward);
    InstanceBattleDataMgr.allClientRewards.push(reward);
  }

  /** A spawn point on the ground below, for whoever is called while the map is played. */
  getNewSpawnData({ level }: World, { x, y }: Point, showAppearAction = false): SpawnPoint | undefined {
    const platform = level.getLandPlatform(x, y);
    if (!platform) return undefined;
    const mapIndex = level.getMapInstance(x, y)?.index ?? 0;
    const id = makeGlobalID(mapIndex, this.nextSpawnId--);
    return new SpawnPoint(id, x, y, platform, 0, Facing.Right, mapIndex, 0, 0, undefined, showAppearAction);
  }

  // ---- stars and rewards, back in the city

  isBattleChapterIdPassed(cid: number, difficulty: LevelDifficulty): boolean {
    const id = chapterRow(cid, difficulty === LevelDifficulty.Easy)?.VisibleId || cid;
    return (clientPlayer()?.storyInstance.getStar(difficulty, id) ?? 0) > 0;
  }

  saveEnterLevelStarInfo(cid: number, isEasy: boolean) {
    const row = countingRow(cid, isEasy);
    if (row) this.stars = { cid, isEasy, star: [...litStars(row.id, isEasy)] };
  }

  get enterLevelStarMemory(): Readonly<StarMemory> | undefined {
    return this.stars;
  }

  /** Numbers of the stars that have been won since the chapter was entered. */
  checkEnterLevelStar(): number[] {
    const { stars } = this;
    const row = stars && countingRow(stars.cid, stars.isEasy);
    if (row?.type !== StageType.trunk) return [];
    const lit = litStars(row.id, stars!.isEasy);
    return [0, 1, 2].filter((i) => lit[i] && !stars!.star[i]);
  }

  clearEnterLevelStarInfo() {
    this.stars = undefined;
  }

  /** Shows what the finished run has brought. */
  checkShowLevelReward() {
    const ofFight = InstanceBattleDataMgr.serverFightRet.map(({ gachaResults }) => gachaResults?.items ?? []);
    const ofGuide = LocalStorageMgr.inst.getJSON<Reward[]>(LocalStorageKey.SaveGuideDropInBattle) ?? [];
    const items: ItemSpec[] = [...mergeItemSpecs(ofFight), ...ofGuide.flatMap((reward) => reward.items)];
    LocalStorageMgr.inst.removeItem(LocalStorageKey.SaveGuideDropInBattle);
    const { noviceId } = InstanceBattleDataMgr;
    InstanceBattleDataMgr.serverFightRet = [];
    InstanceBattleDataMgr.noviceId = 0;
    if (items.length > 0) {
      const follow = Guide.Evt.OPEN_NOVICE_GUIDE_VIEW;
      E.eventParam(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, { items }, follow, noviceId);
      return;
    }
    // Without a panel nobody would raise what follows it.
    if (noviceId) E.eventParam(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, this, noviceId);
    this.checkHaveJumpId();
  }

  checkHaveJumpId() {
    const id = this.haveJumpId;
    this.haveJumpId = 0;
    if (id) E.event(FunJump.Evt.FUNCTION_JUMP, this, [[id]]);
  }
}

function addToList<K, V>(lists: Map<K, V[]>, key: K, value: V) {
  const list = lists.get(key);
  if (list) list.push(value);
  else lists.set(key, [value]);
}

function removeFromList<K, V>(lists: Map<K, V[]>, key: K, value: V): boolean {
  const list = lists.get(key);
  const at = list?.indexOf(value) ?? -1;
  if (at >= 0) list!.splice(at, 1);
  return at >= 0;
}
