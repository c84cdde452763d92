/*
 * Turns the objects of a level's maps into typed records, sorted into one collection per kind.
 * `add` wraps an object in an `ObjectReader`, which works out its world position and reads its
 * properties, and hands it to the reader for its type in the table at the end. Positions are taken
 * when an object is added, so the maps must already stand in their places and have chosen their
 * open passages; records do not follow a map that moves later.
 */
import { Rectangle } from "pixi.js";
import { assert } from "../../common/assert.ts";
import { Consts, Facing } from "../Consts.ts";
import type { Level } from "../level/Level.ts";
import type { MapMark } from "../level/mapObjects.ts";
import { makeGlobalID, propertyFlag, propertyIsTrue, propertyNumber, propertyText } from "../level/mapObjects.ts";
import type { Platform } from "../level/Platform.ts";
import { Rect } from "../Rect.ts";
import type { RecordType } from "./objectTypes.ts";
import { isRecordType } from "./objectTypes.ts";
import type * as records from "./records.ts";
import { Port, RelicAltarPoint, SpawnPoint, TrapPoint } from "./records.ts";

const { TileHeight } = Consts;

/** Everything that a level's maps place in the world, in the order of the map files. */
export class MapRecords {
  /**
   * Spawners under a closed passage are missing here.
   */
  readonly spawnPoints: SpawnPoint[] = [];
  readonly ports: Port[] = [];
  readonly otherHeroPorts: Port[] = [];
  /**
   * These keep the height they were drawn at, while the other two kinds of port are set on the
   * ground.
   */
  readonly shipPorts: Port[] = [];
  /**
   * Their ids are the plain `trapId`, not global; the map index goes along with them.
   */
  readonly trapPoints: TrapPoint[] = [];
  readonly dropPoints: records.DropPoint[] = [];
  readonly relicAltarPoints: RelicAltarPoint[] = [];
  readonly altarPoints: RelicAltarPoint[] = [];
  readonly lanternStrength: records.LanternStrengthPoint[] = [];
  readonly teleportAltarPoints: records.MapPoint[] = [];
  readonly addHPAltarPoints: records.AddHPAltarPoint[] = [];
  readonly backMainCityPoints: records.MapPoint[] = [];
  readonly lanternInteractionPoints: records.LanternInteractionPoint[] = [];
  /** Where the hero walks after gaining an artifact. */
  readonly artifactGetPoints: records.MapPoint[] = [];
  readonly forceMovePoints: records.ForceMovePoint[] = [];
  readonly rewardAltarPoints: records.RewardAltarPoint[] = [];
  /** Where a save-point trigger puts the heroes. */
  readonly heroPosSavePoints: records.MapPoint[] = [];
  /**
   * The id is that of the object itself, and the property "id" becomes `chapterId`. The polyline
   * stays relative to the object.
   */
  readonly chapterLines: records.ChapterLine[] = [];
  /** Where a trigger drops its loot. */
  readonly createLootPoints: records.MapPoint[] = [];
  /** Sites on the chapter map. Their ids are local. */
  readonly remainsPoints: records.MapPoint[] = [];
  readonly levelPoints: records.LevelPoint[] = [];
  readonly spawnMonsterAreas: records.SpawnMonsterArea[] = [];
  readonly specialbehaviorArea: records.SpecialbehaviorArea[] = [];
  readonly sceneSFXs: records.SceneSFXPoint[] = [];

  // By global id; of two with the same the later one stays.
  readonly areas = new Map<number, records.Area>();
  /**
   * Unlike in the other areas kept by id, `x` and `y` are in the world here.
   */
  readonly checkMonsterAreas = new Map<number, records.CheckMonsterAreaPoint>();
  readonly triggerEventAreas = new Map<number, records.Area>();
  readonly recordPointAreas = new Map<number, records.RecordPointArea>();
  readonly mapDoorArea = new Map<number, records.MapDoorArea>();

  /** Adds the record of a map object. False for one whose type makes none. */
  add(level: Level, object: MapMark): boolean {
    // The check also narrows the type, so the table below is sure to have a reader for it. A
    // spawner that is skipped as covered still counts as read, and the answer is true.
    if (!isRecordType(object.type)) return false;
    readers[object.type](this, new ObjectReader(level, object));
    return true;
  }
}

/** A map object with its place in the world and its properties. */
class ObjectReader {
  /**
   * In the world, whereas `object.x` and `object.y` count from the corner of the map. An x of 30
   * in a map four tiles of 60 to the right gives 270.
   */
  readonly x: number;
  readonly y: number;
  readonly mapIndex: number;

  constructor(
    readonly level: Level,
    readonly object: MapMark,
  ) {
    const { x, y } = level.getMapObjectWorldPos({ x: 0, y: 0 }, object);
    this.x = x;
    this.y = y;
    this.mapIndex = object.mapIndex;
  }

  number(name: string): number {
    return propertyNumber(this.object, name);
  }
  /**
   * `boxPositions` relies on a missing property giving an empty text.
   */
  text(name: string): string {
    return propertyText(this.object, name);
  }
  flag(name: string): boolean {
    return propertyFlag(this.object, name);
  }
  isTrue(name: string): boolean {
    return propertyIsTrue(this.object, name);
  }

  /**
   * Ids are unique only within one map, so the map index goes into the upper half: id 5 in map 1
   * becomes 65536 + 5 = 65541.
   */
  global(localID: number): number {
    return makeGlobalID(this.mapIndex, localID);
  }

  /**
   * Made from the property "id", which is not the object's own `id`. Readers that need the latter,
   * or a local id, pass it to `point` or `area` themselves.
   */
  get id(): number {
    return this.global(this.number("id"));
  }

  /** What every record of a point begins with. */
  point(id = this.id): records.MapPoint {
    return { id, x: this.x, y: this.y };
  }

  /** What every record of an area begins with, its place within the map. */
  area(id = this.id): records.MapArea {
    const { x, y, object } = this;
    const { width, height } = object;
    return { id, left: x, right: x + width, top: y, bottom: y + height, x: object.x, y: object.y };
  }

  /** The polyline in the world. */
  get movePoints(): records.MovePoint[] {
    // The points are drawn relative to the object: (5, 6) on an object at (250, 20) gives (255,
    // 26). Without a polyline the list is empty.
    return (this.object.polyline ?? []).map(({ x, y }) => ({ x: this.x + x, y: this.y + y }));
  }

  /**
   * Looked up only when a reader asks for it, so objects that may hang in the air never fail here.
   * For the others a missing platform stops the reading with an error that names file, object and
   * type.
   */
  get ground(): Platform {
    const { type, id } = this.object;
    const url = this.level.mapOfIndex(this.mapIndex)?.res.url;
    return assert(this.level.getLandPlatform(this.x, this.y), `${url}: object ${id} (${type}) has no platform below`);
  }
}

/**
 * The `void` lets a reader be a bare `push`, whose result is ignored.
 */
type Read = (to: MapRecords, from: ObjectReader) => void;

const standingPort = (from: ObjectReader) => new Port(from.id, from.x, from.ground.y);

function spawner({ spawnPoints }: MapRecords, from: ObjectReader) {
  const { level, object, mapIndex, x, y } = from;
  // `isCovered` counts in the map's own pixels, hence the object's position and not `x` and `y`,
  // which would point at another cell in any map away from the origin.
  if (level.isCovered(mapIndex, object.x, object.y)) return;
  const { width, height } = object;
  // Drawn as a point, a spawner has no size. One side of 0 is enough to be treated so.
  const bodyRect = width && height ? new Rectangle(x, y, width, height) : undefined;
  // Without a rectangle the height snaps to the nearest tile edge: with tiles of 60, 89 becomes 60
  // and 90 becomes 120. The platform is searched from the height as drawn, and unlike for a port,
  // finding none is no error. `move_area` is made global, the same form as the keys of `areas`. A
  // facing of 0 falls back to right.
  spawnPoints.push(
    new SpawnPoint(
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

/**
 * An upper limit only; the first box without a position ends the loop earlier.
 */
const MOST_BOXES = 20;

/** "x,y" of each reward box, numbered from 1 without gaps. */
function boxPositions(from: ObjectReader): Map<number, string[]> {
  const positions = new Map<number, string[]>();
  for (let box = 1; box <= MOST_BOXES; box++) {
    const text = from.text(`rewardBoxPos${box}`);
    if (text === "") break;
    // The parts stay texts: "1,2" gives ["1", "2"].
    positions.set(box, text.split(","));
  }
  return positions;
}

/**
 * Takes the key from the record, so its id has to be final by now.
 */
function keep<T extends { id: number }>(to: Map<number, T>, record: T) {
  to.set(record.id, record);
}

/** By object type. */
const readers: Record<RecordType, Read> = {
  Spawner: spawner,
  Port: ({ ports }, from) => ports.push(standingPort(from)),
  OtherHeroPort: ({ otherHeroPorts }, from) => otherHeroPorts.push(standingPort(from)),
  ShipPort: ({ shipPorts }, from) => shipPorts.push(new Port(from.id, from.x, from.y)),
  Trap: ({ trapPoints }, from) =>
    trapPoints.push(new TrapPoint(from.number("trapId"), from.x, from.y, from.movePoints, from.mapIndex)),
  ForceMove: ({ forceMovePoints }, from) =>
    forceMovePoints.push({
      ...from.point(from.number("forceMoveId")),
      movePoints: from.movePoints,
      speed: from.number("speed"),
    }),
  Drop: ({ dropPoints }, from) =>
    dropPoints.push({ ...from.point(), dropId: from.number("drop_id"), mapIndex: from.mapIndex }),
  RelicAltar: ({ relicAltarPoints }, from) =>
    relicAltarPoints.push(
      new RelicAltarPoint(from.id, from.number("relicAltar_id"), from.x, from.y, from.mapIndex, false),
    ),
  // The same kind of record as for a relic altar, but in its own list, with another property for
  // the altar's number and a mirror flag that relic altars always have off.
  Altar: ({ altarPoints }, from) =>
    altarPoints.push(
      new RelicAltarPoint(from.id, from.number("altarId"), from.x, from.y, from.mapIndex, from.flag("isMirror")),
    ),
  LanternStrength: ({ lanternStrength }, from) =>
    lanternStrength.push({
      ...from.point(),
      lanternStrengthID: from.number("LanternStrength_id"),
      mapIndex: from.mapIndex,
    }),
  TeleportAltar: ({ teleportAltarPoints }, from) => teleportAltarPoints.push(from.point()),
  AddHPAltar: ({ addHPAltarPoints }, from) =>
    addHPAltarPoints.push({ ...from.point(), addHPAltarId: from.number("addHPAltar_id") }),
  BackMainCity: ({ backMainCityPoints }, from) => backMainCityPoints.push(from.point()),
  LanternInteraction: ({ lanternInteractionPoints }, from) =>
    lanternInteractionPoints.push({
      ...from.point(),
      lanternId: from.number("lanternId"),
      time: from.number("time"),
    }),
  ArtifactGet: ({ artifactGetPoints }, from) => artifactGetPoints.push(from.point()),
  // The id comes from the object itself, made global; the property "id" is not read.
  RewardAltar: ({ rewardAltarPoints }, from) =>
    rewardAltarPoints.push({
      ...from.point(from.global(from.object.id)),
      rewardAltarCid: from.number("rewardAltar_id"),
      createPoints: boxPositions(from),
      mapIndex: from.mapIndex,
    }),
  SavePoint: ({ heroPosSavePoints }, from) => heroPosSavePoints.push(from.point()),
  CreateLootPoint: ({ createLootPoints }, from) => createLootPoints.push(from.point()),
  Remains: ({ remainsPoints }, from) => remainsPoints.push(from.point(from.number("id"))),
  LevelPoint: ({ levelPoints }, from) =>
    levelPoints.push({ ...from.point(from.number("id")), scale: from.number("scale") }),
  // The polyline is passed on as drawn and may be undefined, unlike `movePoints`, which are moved
  // into the world.
  ChapterLine: ({ chapterLines }, from) =>
    chapterLines.push({
      ...from.point(from.object.id),
      chapterId: from.number("id"),
      polyline: from.object.polyline,
    }),
  SFX: ({ sceneSFXs }, from) =>
    sceneSFXs.push({
      ...from.point(),
      isInit: from.isTrue("isInit"),
      isMirror: from.isTrue("isMirror"),
      mapEffectCid: from.number("mapEffectCid"),
      perFarBgX: from.number("perFarBgX"),
      perFarBgY: from.number("perFarBgY"),
      rotation: from.number("rotation"),
      scale: from.number("scale"),
      mapIndex: from.mapIndex,
    }),

  Area: ({ areas }, from) =>
    keep(areas, {
      ...from.area(),
      isLockCamera: from.isTrue("lockCamera"),
      scaleCamera: from.number("scaleCamera"),
      offsetXCamera: from.number("offsetXCamera"),
      offsetYCamera: from.number("offsetYCamera"),
    }),
  TriggerArea: ({ triggerEventAreas }, from) => keep(triggerEventAreas, from.area()),
  IsolationArea: ({ mapDoorArea }, from) =>
    keep(mapDoorArea, {
      ...from.area(),
      entityOff: from.isTrue("entityOff"),
      focusHero: from.isTrue("focusHero"),
    }),
  // The order of the two spreads matters: `point` comes second, so its world `x` and `y` replace
  // the local ones from `area`. The id is the same in both. The monster ids are split into
  // numbers, "21,22" into [21, 22].
  CheckMonsterArea: ({ checkMonsterAreas }, from) =>
    keep(checkMonsterAreas, {
      ...from.area(),
      ...from.point(),
      monsterIds: from.text("monsterIds").split(",").map(Number),
      num: from.number("needNum"),
      triggerId: from.number("triggerId"),
    }),
  // A list and not a map, so areas with the same id all stay.
  SpawnMonsterArea: ({ spawnMonsterAreas }, from) =>
    spawnMonsterAreas.push({ ...from.area(), monsterNum: from.number("num") }),
  SpecialbehaviorArea: ({ specialbehaviorArea }, from) => {
    // Kept local and passed to both `area` and `point`, which would otherwise make it global.
    const id = from.number("id");
    const area = from.area(id);
    // As above, `x` and `y` end up in the world. Any `req_facing` but left is stored as right, a
    // missing one included.
    specialbehaviorArea.push({
      ...area,
      ...from.point(id),
      area: new Rect(area.left, area.top, area.right, area.bottom),
      is_jump: from.isTrue("is_jump"),
      is_dash: from.isTrue("is_dash"),
      is_wait: from.isTrue("is_wait"),
      req_facing: from.number("req_facing") === Facing.Left ? Facing.Left : Facing.Right,
      jump_speed: from.number("jump_speed"),
    });
  },
  // Keyed by the object's own id, made global, so such a point needs no "id" property.
  RecordPoint: ({ recordPointAreas }, from) =>
    keep(recordPointAreas, {
      ...from.area(from.global(from.object.id)),
      dec: from.text("dec"),
      mapIndex: from.mapIndex,
    }),
};
