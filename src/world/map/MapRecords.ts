import { Rectangle } from "pixi.js";
import { assert } from "../../game/common/assert.ts";
import { Consts, Facing } from "../Consts.ts";
import type { Level } from "../level/Level.ts";
import type { MapObject } from "../level/mapObjects.ts";
import { makeGlobalID, propertyFlag, propertyIsTrue, propertyNumber, propertyText } from "../level/mapObjects.ts";
import type { Platform } from "../level/Platform.ts";
import type { MovePoint } from "./records.ts";
import * as records from "./records.ts";

const { TileHeight } = Consts;

/** Everything that a level's maps place in the world, in the order of the map files. */
export class MapRecords {
  readonly spawnPoints: records.SpawnPoint[] = [];
  readonly ports: records.Port[] = [];
  readonly otherHeroPorts: records.Port[] = [];
  readonly shipPorts: records.Port[] = [];
  readonly trapPoints: records.TrapPoint[] = [];
  readonly dropPoints: records.DropPoint[] = [];
  readonly relicAltarPoints: records.RelicAltarPoint[] = [];
  readonly altarPoints: records.RelicAltarPoint[] = [];
  readonly lanternStrength: records.LanternStrengthPoint[] = [];
  readonly teleportAltarPoints: records.TeleportAltarPoint[] = [];
  readonly addHPAltarPoints: records.AddHPAltarPoint[] = [];
  readonly backMainCityPoints: records.BackMainCityPoint[] = [];
  readonly lanternInteractionPoints: records.LanternInteractionPoint[] = [];
  readonly artifactGetPoints: records.ArtifactGetPoint[] = [];
  readonly forceMovePoints: records.ForceMovePoint[] = [];
  readonly rewardAltarPoints: records.RewardAltarPoint[] = [];
  readonly heroPosSavePoints: records.HeroPosSavePoint[] = [];
  readonly chapterLines: records.ChapterLine[] = [];
  readonly createLootPoints: records.CreateLootPoint[] = [];
  readonly remainsPoints: records.RemainsPoint[] = [];
  readonly levelPoints: records.LevelPoint[] = [];
  readonly spawnMonsterAreas: records.SpawnMonsterArea[] = [];
  readonly specialbehaviorArea: records.SpecialbehaviorArea[] = [];
  readonly sceneSFXs: records.SceneSFXPoint[] = [];

  // By global id; of two with the same the later one stays.
  readonly areas = new Map<number, records.Area>();
  readonly checkMonsterAreas = new Map<number, records.CheckMonsterAreaPoint>();
  readonly triggerEventAreas = new Map<number, records.Area>();
  readonly recordPointAreas = new Map<number, records.RecordPointArea>();
  readonly mapDoorArea = new Map<number, records.MapDoorArea>();

  /** Adds the record of a map object. False for one whose type makes none. */
  add(level: Level, object: MapObject): boolean {
    if (!Object.hasOwn(readers, object.type)) return false;
    readers[object.type](this, new ObjectReader(level, object));
    return true;
  }
}

type Edges = [id: number, left: number, right: number, top: number, bottom: number];

/** A map object with its place in the world and its properties. */
class ObjectReader {
  readonly x: number;
  readonly y: number;
  readonly mapIndex: number;

  constructor(
    readonly level: Level,
    readonly object: MapObject,
  ) {
    const { x, y } = level.getMapObjectWorldPos({ x: 0, y: 0 }, object);
    this.x = x;
    this.y = y;
    this.mapIndex = object.mapIndex;
  }

  number(name: string): number {
    return propertyNumber(this.object, name);
  }
  text(name: string): string {
    return propertyText(this.object, name);
  }
  flag(name: string): boolean {
    return propertyFlag(this.object, name);
  }
  isTrue(name: string): boolean {
    return propertyIsTrue(this.object, name);
  }

  global(localID: number): number {
    return makeGlobalID(this.mapIndex, localID);
  }

  get id(): number {
    return this.global(this.number("id"));
  }

  /** A record's global id, or another one, with its bounds in the world. */
  edges(id = this.id): Edges {
    const { x, y, object } = this;
    return [id, x, x + object.width, y, y + object.height];
  }

  /** The polyline in the world. */
  get movePoints(): MovePoint[] {
    return (this.object.polyline ?? []).map(({ x, y }) => ({ x: this.x + x, y: this.y + y }));
  }

  get ground(): Platform {
    const { type, id } = this.object;
    const url = this.level.mapOfIndex(this.mapIndex)?.res.url;
    return assert(this.level.getLandPlatform(this.x, this.y), `${url}: object ${id} (${type}) has no platform below`);
  }
}

type Read = (to: MapRecords, from: ObjectReader) => void;

const port = (to: records.Port[], from: ObjectReader) => to.push(new records.Port(from.id, from.x, from.ground.y));

function spawner(to: MapRecords, from: ObjectReader) {
  const { level, object, mapIndex, x, y } = from;
  if (level.isCovered(mapIndex, object.x, object.y)) return;
  const { width, height } = object;
  const bodyRect = width && height ? new Rectangle(x, y, width, height) : undefined;
  to.spawnPoints.push(
    new records.SpawnPoint(
      from.id,
      x,
      bodyRect ? y : Math.round(y / TileHeight) * TileHeight,
      level.getLandPlatform(x, y),
      from.global(from.number("move_area")),
      from.number("facing") || Facing.Right,
      mapIndex,
      from.number("seedGroupId"),
      from.number("scale"),
      bodyRect,
    ),
  );
}

const MOST_BOXES = 20;

/** "x,y" of each reward box, numbered from 1 without gaps. */
function boxPositions(from: ObjectReader): Map<number, string[]> {
  const positions = new Map<number, string[]>();
  for (let box = 1; box <= MOST_BOXES; box++) {
    const text = from.text(`rewardBoxPos${box}`);
    if (text === "") break;
    positions.set(box, text.split(","));
  }
  return positions;
}

function keep<T extends { id: number }>(to: Map<number, T>, record: T) {
  to.set(record.id, record);
}

/** By object type. */
const readers: Record<string, Read> = {
  Spawner: spawner,
  Port: (to, from) => port(to.ports, from),
  OtherHeroPort: (to, from) => port(to.otherHeroPorts, from),
  ShipPort: (to, from) => to.shipPorts.push(new records.Port(from.id, from.x, from.y)),
  Trap: (to, from) =>
    to.trapPoints.push(new records.TrapPoint(from.number("trapId"), from.x, from.y, from.movePoints, from.mapIndex)),
  ForceMove: (to, from) =>
    to.forceMovePoints.push(
      new records.ForceMovePoint(from.number("forceMoveId"), from.x, from.y, from.movePoints, from.number("speed")),
    ),
  Drop: (to, from) =>
    to.dropPoints.push(new records.DropPoint(from.id, from.number("drop_id"), from.x, from.y, from.mapIndex)),
  RelicAltar: (to, from) =>
    to.relicAltarPoints.push(
      new records.RelicAltarPoint(from.id, from.number("relicAltar_id"), from.x, from.y, from.mapIndex, false),
    ),
  Altar: (to, from) =>
    to.altarPoints.push(
      new records.RelicAltarPoint(
        from.id,
        from.number("altarId"),
        from.x,
        from.y,
        from.mapIndex,
        from.flag("isMirror"),
      ),
    ),
  LanternStrength: (to, from) =>
    to.lanternStrength.push(
      new records.LanternStrengthPoint(from.id, from.number("LanternStrength_id"), from.x, from.y, from.mapIndex),
    ),
  TeleportAltar: (to, from) => to.teleportAltarPoints.push(new records.TeleportAltarPoint(from.id, from.x, from.y)),
  AddHPAltar: (to, from) =>
    to.addHPAltarPoints.push(new records.AddHPAltarPoint(from.id, from.number("addHPAltar_id"), from.x, from.y)),
  BackMainCity: (to, from) => to.backMainCityPoints.push(new records.BackMainCityPoint(from.id, from.x, from.y)),
  LanternInteraction: (to, from) =>
    to.lanternInteractionPoints.push(
      new records.LanternInteractionPoint(from.id, from.x, from.y, from.number("lanternId"), from.number("time")),
    ),
  ArtifactGet: (to, from) => to.artifactGetPoints.push(new records.ArtifactGetPoint(from.id, from.x, from.y)),
  RewardAltar: (to, from) =>
    to.rewardAltarPoints.push(
      new records.RewardAltarPoint(
        from.global(from.object.id),
        from.x,
        from.y,
        from.number("rewardAltar_id"),
        boxPositions(from),
        from.mapIndex,
      ),
    ),
  SavePoint: (to, from) => to.heroPosSavePoints.push(new records.HeroPosSavePoint(from.id, from.x, from.y)),
  CreateLootPoint: (to, from) => to.createLootPoints.push(new records.CreateLootPoint(from.id, from.x, from.y)),
  Remains: (to, from) => to.remainsPoints.push(new records.RemainsPoint(from.number("id"), from.x, from.y)),
  LevelPoint: (to, from) =>
    to.levelPoints.push(new records.LevelPoint(from.number("id"), from.x, from.y, from.number("scale"))),
  ChapterLine: (to, from) =>
    to.chapterLines.push(
      new records.ChapterLine(from.object.id, from.x, from.y, from.number("id"), from.object.polyline),
    ),
  SFX: (to, from) =>
    to.sceneSFXs.push(
      new records.SceneSFXPoint(
        from.id,
        from.x,
        from.y,
        from.isTrue("isInit"),
        from.isTrue("isMirror"),
        from.number("mapEffectCid"),
        from.number("perFarBgX"),
        from.number("perFarBgY"),
        from.number("rotation"),
        from.number("scale"),
        from.mapIndex,
      ),
    ),

  Area: (to, from) =>
    keep(
      to.areas,
      new records.Area(
        ...from.edges(),
        from.object.x,
        from.object.y,
        from.isTrue("lockCamera"),
        from.number("scaleCamera"),
        from.number("offsetXCamera"),
        from.number("offsetYCamera"),
      ),
    ),
  TriggerArea: (to, from) =>
    keep(to.triggerEventAreas, new records.Area(...from.edges(), from.object.x, from.object.y)),
  IsolationArea: (to, from) =>
    keep(
      to.mapDoorArea,
      new records.MapDoorArea(
        ...from.edges(),
        from.object.x,
        from.object.y,
        from.isTrue("entityOff"),
        from.isTrue("focusHero"),
      ),
    ),
  CheckMonsterArea: (to, from) =>
    keep(
      to.checkMonsterAreas,
      new records.CheckMonsterAreaPoint(
        ...from.edges(),
        from.x,
        from.y,
        from.text("monsterIds").split(",").map(Number),
        from.number("needNum"),
        from.number("triggerId"),
      ),
    ),
  SpawnMonsterArea: (to, from) =>
    to.spawnMonsterAreas.push(
      new records.SpawnMonsterArea(...from.edges(), from.object.x, from.object.y, from.number("num")),
    ),
  SpecialbehaviorArea: (to, from) =>
    to.specialbehaviorArea.push(
      new records.SpecialbehaviorArea(
        ...from.edges(from.number("id")),
        from.x,
        from.y,
        from.isTrue("is_jump"),
        from.isTrue("is_dash"),
        from.isTrue("is_wait"),
        from.number("req_facing") === Facing.Left ? Facing.Left : Facing.Right,
        from.number("jump_speed"),
      ),
    ),
  RecordPoint: (to, from) =>
    keep(
      to.recordPointAreas,
      new records.RecordPointArea(
        ...from.edges(from.global(from.object.id)),
        from.object.x,
        from.object.y,
        from.text("dec"),
        from.mapIndex,
      ),
    ),
};
