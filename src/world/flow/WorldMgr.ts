import { initSkillAndBuffConfigs } from "../../battle/rows/initSkillAndBuffConfigs.ts";
import { SkillConfig } from "../../battle/rows/SkillConfig.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { FunOpen } from "../../common/names/FunOpen.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import { host } from "../../engine/Host.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { tellRefusal } from "../../ui/refusal.ts";
import { ActorType } from "../actor/ActorType.ts";
import { OtherHeroMgr } from "../actor/OtherHeroMgr.ts";
import { BrainSlot } from "../actor/slots.ts";
import { current, isInCity } from "../current.ts";
import type { HeroInitParams } from "../LevelDirectorComp.ts";
import { LevelDirectorComp } from "../LevelDirectorComp.ts";
import type { Level } from "../level/Level.ts";
import { modes } from "../registry.ts";
import type { EnterHomeType, PkType } from "../SwitchWorldEvent.ts";
import { SwitchWorldEvent } from "../SwitchWorldEvent.ts";
import { worldServices } from "../services.ts";
import { SmallTalk } from "../signs/SmallTalk.ts";
import { World } from "../World.ts";
import { WorldType } from "../WorldType.ts";
import { netMgrAntiAddiction, updateAntiAddiction } from "./antiAddiction.ts";
import { askToTryAgain } from "./askToTryAgain.ts";
import { dropCover, liftCover, playFilms, showChangeSceneLoading } from "./covers.ts";
import { createMap, createRandomMap } from "./createMap.ts";
import { worldScreens } from "./hud.ts";
import { endAhead, loadAhead } from "./loadAhead.ts";
import { ELSEWHERE, Patience, TOO_LATE } from "./Patience.ts";
import { getMainCityId, makeSwitchMapEvent } from "./playMaps.ts";
import "../signs/comps.ts";
import "./SafeWorldComp.ts";

/** The world takes no longer step than this, in seconds. */
const LONGEST_STEP = 1 / 30;
const TIME_CHECK_MS = 300_000;

/** The server may think this long about a wish. */
const ANSWER_MS = 10_000;
/** Slow lines and machines have their time. Then a player is back in the harbour. */
const SWITCH_MS = 30_000;
const SCREEN_MS = 10_000;
const GROUND_MS = 3_000;

/** Function of the home. */
const HOME = 45;
const FIRST_HERO = 1;
/** A hero's skeleton can't be had, so nobody would see him. */
const HERO_MISSING = "world_unavailable";

const CITY = WorldType.RezirevaroMainCity;
/** Played as maps of a chapter, which the server keeps count of. */
const CHAPTERS = [WorldType.Rezirevaro, CITY, WorldType.worldBoss, WorldType.bossLevel];
/** A player who can't go on from here goes home. */
const FIGHTS = [WorldType.Rezirevaro, WorldType.worldBoss, WorldType.bossLevel, WorldType.PK, WorldType.Training];

/** This monster has no will of its own if it is there when a world begins. */
const PUPPET = 15;

/** How near the camera is at first. */
const zooms = (): Partial<Record<WorldType, number>> => ({
  [WorldType.MainCity]: GG.Setting.CAMERA_MAINCITY_INIT_SCALE,
  [WorldType.Guild]: GG.Setting.CAMERA_MAINCITY_INIT_SCALE,
  [CITY]: GG.Setting.CAMERA_MAINCITY_INIT_SCALE,
  [WorldType.Rezirevaro]: GG.Setting.CAMERA_REZIREVARO_SCALE,
});

/** Owns the running world and leads from one to the next. */
export class WorldMgr {
  protected static _inst?: WorldMgr;
  /** Made at its first use, which needs the tables. */
  static get inst(): WorldMgr {
    WorldMgr._inst ??= new WorldMgr();
    return WorldMgr._inst;
  }

  /** The request that waits, or the last one. */
  readonly event = new SwitchWorldEvent();
  /** Seconds that the heroes' lantern still burns. It goes with them from map to map. */
  templanternTime = 0;
  private isSwitching = false;
  private screen?: string;
  private chapterBefore = 0;

  constructor() {
    SkillConfig.regBuiltinTags();
    initSkillAndBuffConfigs();
    host.publish("WorldMgr", this);
    host.publish("chapterJump", (chapter: number) =>
      this.switchToRezirevaroChapter(chapter, LevelDifficulty.Easy, true, [FIRST_HERO]),
    );
    clock.everyFrame(this, this.update);
    clock.repeat(TIME_CHECK_MS, this, netMgrAntiAddiction);
  }

  get curWorld(): World | undefined {
    return current.world;
  }
  get worldType(): WorldType {
    return current.type;
  }

  update() {
    current.world?.update(Math.min(clock.delta / 1000, LONGEST_STEP));
    if (this.event.isTriggered && !this.isSwitching) void this.takeRequest();
    updateAntiAddiction();
  }

  // ---- requests. Each is carried out from the next frame on; of several the last one wins.

  switchToMainCity() {
    const chapter = getMainCityId();
    worldServices.battleData?.clearData();
    this.enterChapter(chapter, LevelDifficulty.Easy, worldServices.battleData?.heroInitParamsMap, (...where) =>
      this.event.RezirevaroMainCity(...where, [clientPlayer()!.hero.main!.uid]),
    );
  }

  /** @param heroInitParams how the heroes come into a side chapter */
  switchToRezirevaroChapter(
    chapterID: number,
    difficulty: LevelDifficulty,
    clearBattleData: boolean,
    heroUids: number[],
    heroInitParams?: Map<number, HeroInitParams>,
  ) {
    const row = chapterRow(chapterID, difficulty);
    // A city is for living in.
    if (row?.storyType === Rezirevaro.ChapterPlayType.MainCity) return this.switchToMainCity();
    const stars = row?.VisibleId ? clientPlayer()?.storyInstance.getStar(difficulty, row.VisibleId) : 0;
    const chapter = stars ? row!.VisibleId : chapterID;
    const isSide = chapterRow(chapter, difficulty)?.type === Rezirevaro.ChapterType.BranchLine;
    if (clearBattleData) worldServices.battleData?.clearData();
    this.enterChapter(chapter, difficulty, isSide ? heroInitParams : undefined, (...where) =>
      this.event.Rezirevaro(...where, heroUids),
    );
  }

  /** The next map of the running chapter. */
  switchToRezirevaro(director: LevelDirectorComp, instanceID: number, portIndex: number, heroUids: number[]) {
    this.event.Rezirevaro(director, instanceID, portIndex, false, heroUids);
  }

  switchToWorldBosssScene(cid: number, difficulty: LevelDifficulty, clearBattleData: boolean, heroUids: number[]) {
    this.enterBoss(cid, difficulty, clearBattleData, (...where) => this.event.worldBossScene(cid, ...where, heroUids));
  }
  switchToBosssLevelScene(cid: number, difficulty: LevelDifficulty, clearBattleData: boolean, heroUids: number[]) {
    this.enterBoss(cid, difficulty, clearBattleData, (...where) => this.event.bossLevelScene(cid, ...where, heroUids));
  }

  switchToTraining(trainingMapID: number, heroUids: number[]) {
    this.event.Training(trainingMapID, heroUids);
  }
  switchToPk(type: PkType, heroUids: number[], opponent: unknown, isWin: boolean, params: readonly unknown[]) {
    this.event.Pk(type, heroUids, opponent, isWin, params);
  }
  switchToLevelMap(chapterID: number, levelID: number) {
    this.event.LevelMap(chapterID, levelID);
  }
  switchToSecretWorld(chapterID: number, levelID: number) {
    this.event.SecretWorld(chapterID, levelID);
  }
  switchToGuildCity() {
    this.event.Guild();
  }
  switchToHome() {
    if (clientPlayer()?.functionOpen.isFunctionOpen(HOME)) this.event.Home();
    else tellRefusal("function_not_open");
  }
  switchToCarrier(type: EnterHomeType) {
    this.event.Carrier(type);
  }

  private enterBoss(cid: number, difficulty: LevelDifficulty, clearBattleData: boolean, ask: Ask) {
    if (clearBattleData) worldServices.battleData?.clearData();
    this.enterChapter(
      DB.WorldBossJson.get(cid)?.mapId ?? 0,
      difficulty,
      worldServices.battleData?.heroInitParamsMap,
      ask,
    );
  }

  /** Asks for the first map of a chapter. */
  private enterChapter(
    id: number,
    difficulty: LevelDifficulty,
    heroes: Map<number, HeroInitParams> | undefined,
    ask: Ask,
  ) {
    const row = chapterRow(id, difficulty);
    const gate = row && DB.GateJson.get(row.gateId);
    if (!gate) {
      console.error(`Chapter ${id} has no row or no gate`);
      tellRefusal("invalid_cfg");
      return;
    }
    const director = new LevelDirectorComp(id, difficulty);
    if (heroes) director.heroInitData = heroes;
    ask(director, row.stroyIds[0], gate.tiledMapId, !!row.randomMap);
  }

  // ---- the way from one world to the next

  private async takeRequest() {
    const request = Object.assign(new SwitchWorldEvent(), this.event);
    this.event.clear();
    if (current.world && !modes[request.type]) return tellRefusal("function_not_open");
    this.isSwitching = true;
    const { world, request: before } = current;
    try {
      await this.switchWorld(request);
    } catch (reason) {
      const isLeft = !world || current.world !== world;
      if (!isLeft) current.request = before;
      if (reason !== ELSEWHERE) this.giveUp(reason, request, !isLeft && !FIGHTS.includes(current.type));
      // What was half built shall not be taken for a world to stay in.
      else if (isLeft) this.endWorld();
    }
    this.isSwitching = false;
  }

  /** Whoever can't get where he wanted learns why. He stays where he is, or else finds himself in the harbour. */
  private giveUp(reason: unknown, { type }: SwitchWorldEvent, canStay: boolean) {
    console.error(`No way into a world of kind ${type}:`, reason);
    if (canStay || type === CITY) dropCover();
    if (canStay) void this.switchUI(current.type);
    if (canStay || type !== CITY) tellRefusal(reason instanceof Error ? "world_unavailable" : reason);
    if (canStay || this.event.isTriggered) return;
    const home = () => this.switchToMainCity();
    if (type !== CITY) home();
    else askToTryAgain(home);
  }

  protected async switchWorld(request: SwitchWorldEvent) {
    const { type } = request;
    if (!modes[type]) throw "function_not_open";
    const leave = CHAPTERS.includes(type) ? this.askServer(request) : undefined;
    if (type !== CITY) await leave;
    E.event(FunOpen.Evt.FUNOPEN_CLOSE_VIEW, this);
    E.event(Evt.UI_CUTSCENES, this, [true]);
    loadAhead(request);
    if (type === WorldType.Rezirevaro) {
      const { chapterID } = request.levelDirector;
      await playFilms(this.chapterBefore, chapterID);
      this.chapterBefore = chapterID;
    }
    // Meanwhile the player may ask for another world.
    const patience = new Patience(SWITCH_MS, () => this.event.isTriggered);
    await patience.wait(showChangeSceneLoading(request));
    RV.UI.closeAll();
    await this.switchUI(type);
    current.request = request;
    const ground = this.layGround(request, leave);
    const level = await patience.wait(ground).catch((reason) => {
      ground.then((late) => late.destroy()).catch(() => {});
      throw reason;
    });
    this.endWorld();
    await this.beginWorld(request, level, patience);
  }

  /** Nobody shall see his hero stand on nothing; but for want of a picture nobody stays away. */
  private async layGround(request: SwitchWorldEvent, leave?: Promise<void>): Promise<Level> {
    const level = await this.createLevel(request);
    const hasGround = () => level.mapInstances.every(({ res }) => res.load());
    await new Patience(GROUND_MS).until(hasGround).catch(() => {});
    await leave;
    return level;
  }

  /** The server may refuse. In the harbour a player may stand without its leave. */
  private async askServer({ type, levelDirector, instanceID }: SwitchWorldEvent) {
    const { difficulty, chapterID } = levelDirector;
    const asked = NetMgr.inst.rpc.storyInstance.enterStoryInstance(difficulty, chapterID, instanceID);
    try {
      await new Patience(ANSWER_MS).wait(asked);
    } catch (reason) {
      if (type !== CITY) throw reason;
      console.error("The harbour opens by itself:", reason);
    }
  }

  /** Each kind of world has a screen of its own. One that is built nowhere is left out. */
  protected async switchUI(type: WorldType) {
    const screen = worldScreens[type];
    if (screen === this.screen && type === current.type) return;
    if (this.screen) RV.UI.close(this.screen);
    this.screen = screen && RV.UI.getClassByName(screen) ? screen : undefined;
    void netMgrAntiAddiction();
    if (!this.screen) return;
    const opened = RV.UI.open(this.screen);
    await new Patience(SCREEN_MS)
      .until(() => opened.uiReady)
      .catch(() => console.error(`The world begins without its screen ${this.screen}`));
  }

  protected createLevel(request: SwitchWorldEvent): Promise<Level> {
    const { isRandom, id } = makeSwitchMapEvent(request);
    console.log(isRandom ? `开始加载随机地图id=${id}` : `开始直接加载地图id=${id}`);
    return isRandom ? createRandomMap(id) : createMap(id);
  }

  protected endWorld() {
    current.world?.destroy();
    OtherHeroMgr.inst.destroy();
    current.world = undefined;
    current.type = WorldType.None;
  }

  protected makeWorld(level: Level): World {
    return new World(level);
  }

  /** Builds a world and waits until its heroes stand in it. Nobody fights before the player sees them. */
  protected async beginWorld(request: SwitchWorldEvent, level: Level, patience: Patience) {
    const { type } = request;
    const world = this.makeWorld(level);
    current.world = world;
    current.type = type;
    world.scale = zooms()[type] ?? world.scale;
    if (isInCity() || type === WorldType.Guild) world.part(new SmallTalk(world));
    const release = world.hold();
    let isSeen = false;
    E.once(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, world, () => {
      isSeen = true;
    });
    E.event(Rezirevaro.Evt.SERVER_INFO_CALL_END, world);
    world.mode = modes[type]!(world, request);
    world.mode.begin?.();
    E.event(Evt.UI_WORLD_LOADED, this, [type]);
    for (const actor of world.actors)
      if (actor.type === ActorType.Monster && actor.typeID === PUPPET) actor.enableComp(BrainSlot, false);
    const isLost = () => world.actors.some((actor) => actor.type === ActorType.Hero && actor.look.hasFailed);
    await patience
      .until(() => isSeen || isLost())
      .catch((reason) => (type === CITY && reason === TOO_LATE) || Promise.reject(reason));
    if (!isSeen && type !== CITY) throw HERO_MISSING;
    // Whatever is missing, the player shall not be kept out of the harbour.
    if (!isSeen) liftCover();
    endAhead();
    release();
  }
}

type Ask = (director: LevelDirectorComp, instanceID: number, portID: number, isRandom: boolean) => void;

const chapterRow = (id: number, difficulty: LevelDifficulty) =>
  (difficulty === LevelDifficulty.Easy ? DB.StoryInstanceEasyChapterJson : DB.StoryInstanceHardChapterJson).get(id);
