import type { LevelDirectorComp } from "./LevelDirectorComp.ts";
import { WorldType } from "./WorldType.ts";

/** Where the home ship was entered from. */
export enum EnterHomeType {
  None = 0,
  MainCity = 1,
  Rezirevaro = 2,
}

/** What a duel is about. */
export enum PkType {
  BigWorld = 1,
  WorldBoss = 2,
  Arena = 3,
}

/**
 * The world that is asked for. There is one record for the whole run: the last request wins, and after the switch it
 * still tells what the running world was made from. A request writes only the fields of its kind.
 */
export class SwitchWorldEvent {
  type = WorldType.None;
  /** Waits to be taken. */
  isTriggered = false;
  levelDirector: LevelDirectorComp;
  /** First map of the chapter, or the outline of a generated one. */
  instanceID = 0;
  /** Id of the port where the heroes come in. */
  portIndex = 0;
  useRandomMap = false;
  heroUids: number[] = [];
  bossCid = 0;
  pkType = PkType.BigWorld;
  /** The other player of a duel. */
  otherPlayerInfo: any = undefined;
  /** The server has decided a duel before it is shown. */
  isWin = false;
  params: readonly any[] = [];
  chapterID = 0;
  levelID = 0;
  trainingMapID = 0;
  enterHomeType = EnterHomeType.None;

  private ask(type: WorldType, fields: Partial<SwitchWorldEvent> = {}) {
    Object.assign(this, fields, { type, isTriggered: true });
  }

  MainCity() {
    this.ask(WorldType.MainCity);
  }
  Home() {
    this.ask(WorldType.Home);
  }
  Carrier(enterHomeType: EnterHomeType) {
    this.ask(WorldType.Carrier, { enterHomeType });
  }
  Guild() {
    this.ask(WorldType.Guild);
  }
  Training(trainingMapID: number, heroUids: number[]) {
    this.ask(WorldType.Training, { trainingMapID, heroUids });
  }
  LevelMap(chapterID: number, levelID: number) {
    this.ask(WorldType.LevelMap, { chapterID, levelID });
  }
  SecretWorld(chapterID: number, levelID: number) {
    this.ask(WorldType.SecretWorld, { chapterID, levelID });
  }
  Pk(pkType: PkType, heroUids: number[], otherPlayerInfo: unknown, isWin: boolean, params: readonly unknown[]) {
    this.ask(WorldType.PK, { pkType, heroUids, otherPlayerInfo, isWin, params });
  }
  Rezirevaro(
    levelDirector: LevelDirectorComp,
    instanceID: number,
    portIndex: number,
    useRandomMap: boolean,
    heroUids: number[],
  ) {
    this.ask(WorldType.Rezirevaro, { levelDirector, instanceID, portIndex, useRandomMap, heroUids });
  }
  RezirevaroMainCity(
    levelDirector: LevelDirectorComp,
    instanceID: number,
    portIndex: number,
    useRandomMap: boolean,
    heroUids: number[],
  ) {
    this.ask(WorldType.RezirevaroMainCity, { levelDirector, instanceID, portIndex, useRandomMap, heroUids });
  }
  worldBossScene(
    bossCid: number,
    levelDirector: LevelDirectorComp,
    instanceID: number,
    portIndex: number,
    useRandomMap: boolean,
    heroUids: number[],
  ) {
    this.ask(WorldType.worldBoss, { bossCid, levelDirector, instanceID, portIndex, useRandomMap, heroUids });
  }
  bossLevelScene(
    bossCid: number,
    levelDirector: LevelDirectorComp,
    instanceID: number,
    portIndex: number,
    useRandomMap: boolean,
    heroUids: number[],
  ) {
    this.ask(WorldType.bossLevel, { bossCid, levelDirector, instanceID, portIndex, useRandomMap, heroUids });
  }

  clear() {
    this.isTriggered = false;
  }
}
