/*
 * Turns the objects of a level into actors, screens, lights and platforms. Each object is first
 * offered to the world's records; what they don't take and is of a made type goes to its maker
 * with its place in the world. The marks of forced ways come last, out of the records, and load on
 * their own without holding up the caller.
 */
import { assert } from "../../common/assert.ts";
import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { SmallMap } from "../../common/names/SmallMap.ts";
import { UI } from "../../common/names/UI.ts";
import { Unit } from "../../common/names/Unit.ts";
import { RV } from "../../common/RV.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import { Node } from "../../engine/Node.ts";
import { ActorFactory } from "../actor/ActorFactory.ts";
import { ActorType } from "../actor/ActorType.ts";
import type { MapMark } from "../level/mapObjects.ts";
import { propertyFlag, propertyNumber, propertyText } from "../level/mapObjects.ts";
import type { MadeType } from "../map/objectTypes.ts";
import { isMadeType } from "../map/objectTypes.ts";
import type { World } from "../World.ts";
import { WorldLayerType } from "../WorldType.ts";
import { addLight } from "./light.ts";

const { NPC, Building } = Unit.MonsterType;

const MARK_Z = 2;

const monsterRow = (id: number) => assert(DB.MonsterJson.get(id), `no monster ${id}`);

/** A townsman. @param visibleId row of the rules by which he is there, 0 for always */
export function spawnNPCByIDAndPos(world: World, npcID: number, x: number, y: number, visibleId: number) {
  const { type, width, height, skin } = monsterRow(npcID);
  // An id whose row is of another type makes no actor and raises no error, whereas an id without a
  // row fails in monsterRow.
  if (type !== NPC) return;
  const { actor } = new ActorFactory(world, ActorType.NPC, npcID, width, height).npcDefault().chatter().funcSign();
  actor.setPosition(x, y);
  actor.land();
  actor.init();
  actor.loadSkin(skin);
  actor.npcVisibleId = visibleId;
  world.npcVisibleMgr.registNpc(actor);
  // The place is read back from the actor after landing, not taken from the arguments, so
  // listeners get where the townsman really stands.
  E.eventParam(SmallMap.Evt.GET_NPC_BORN, world, actor.x, actor.y);
}

function createBuildByIDAndPos(world: World, buildingID: number, x: number, y: number) {
  const { type, width, height, skin } = monsterRow(buildingID);
  if (type !== Building) return;
  const { actor } = new ActorFactory(world, ActorType.Building, buildingID, width, height).buildingDefault();
  actor.setPosition(x, y);
  actor.land();
  actor.init();
  actor.loadSkin(skin);
}

/** Something for a screen to stand on in the world. */
function addUI(world: World, name: string, x: number, y: number) {
  // The anchor is added under the SceneUI root at the object's place, whatever the name; only
  // NewsCtrl opens a screen on it, and only if its class is registered.
  const anchor = world.getRoot(WorldLayerType.SceneUI).addChild(new Node()).pos(x, y);
  const { NewsCtrl } = UI.UICtrlEnum;
  if (name === NewsCtrl && RV.UI.getClassByName(NewsCtrl)) RV.UI.open(NewsCtrl, anchor);
}

/** What objects of a map become that are more than a record. `x` and `y` lie in the world. */
const makers: Record<MadeType, (world: World, object: MapMark, x: number, y: number) => void> = {
  NPC: (world, object, x, y) =>
    spawnNPCByIDAndPos(world, propertyNumber(object, "id"), x, y, propertyNumber(object, "visibleId")),
  Building: (world, object, x, y) => createBuildByIDAndPos(world, propertyNumber(object, "id"), x, y),
  UI: (world, object, x, y) => addUI(world, propertyText(object, "name"), x, y),
  Light: addLight,
  DynamicPlatform: ({ level }, object, x, y) =>
    void level.addDynamicPlatform(propertyFlag(object, "block"), x, y, object.width, object.height),
};

/** Somebody floats where the leading hero is carried along. */
async function markWay({ topSFXSKPool }: World, x: number, y: number) {
  // Without a skin row both names are undefined, and the function ends before anything is asked of
  // the pool.
  const { res, file } = DB.SkinJson.get(GG.Setting.FORCE_MOVE_SKINID) ?? {};
  const mark = res && (await topSFXSKPool.alloc(`${resPaths.RES_SKIN_PATH}${res}/${file}.sk`));
  if (!mark) return;
  mark.zIndex = MARK_Z;
  mark.pos(x, y).play(0, true);
}

/** Fills a new world with everything that its maps tell of. */
export function spawnMapObjects(world: World) {
  const { level, records } = world;
  // One scratch point is lent to each getMapObjectWorldPos call. The makers get plain numbers
  // taken out of the result, so its reuse for the next object can't move an earlier one.
  const at = { x: 0, y: 0 };
  for (const object of level.mapObjects) {
    // The order matters: records.add runs for every object, also for those of made types, and a
    // true answer means that the object needs no maker.
    if (records.add(level, object) || !isMadeType(object.type)) continue;
    const { x, y } = level.getMapObjectWorldPos(at, object);
    makers[object.type](world, object, x, y);
  }
  // Read only after the loop, when the records have been offered every object. Nothing waits for
  // the marks, so they may appear after this function has returned.
  for (const { x, y } of records.forceMovePoints) void markWay(world, x, y);
}
