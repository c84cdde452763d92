import { MonsterType } from "../../src/common/names/Unit.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { ExtRow } from "../../src/config/rows.ts";
import type { Player } from "../../src/model/player/Player.ts";
import type { RecordType } from "../../src/world/map/objectTypes.ts";
import type { TiledMap, TiledObject } from "../../src/world/map/tiled.ts";
import { getPropertyNumber } from "../../src/world/map/tiled.ts";
import { refuse } from "./refusal.ts";

/** A place on a map: the row of the stage's map and the number of the point there. */
export type Place = readonly [map: number, point: number];

/** Kinds of map objects, each with the property that names a row: of its altar, or of the loot that lies there. */
const kinds = {
  Drop: "drop_id",
  Altar: "altarId",
  RewardAltar: "rewardAltar_id",
} satisfies Partial<Record<RecordType, string>>;

type Kind = keyof typeof kinds;

type ReadMap = (path: string) => Pick<TiledMap, "layers">;

/** Gives a map's file by its path below the folder of the maps. */
let readMap: ReadMap = () => ({ layers: [] });
const known = new Map<number, readonly TiledObject[]>();

export function readMapsBy(reader: ReadMap) {
  readMap = reader;
  known.clear();
}

function objectsOf(mapId: number): readonly TiledObject[] {
  const { mapId: folder, file } = DBC.map.need(mapId);
  const objects =
    known.get(mapId) ??
    readMap(`${folder}/${file}.json`).layers.flatMap((layer) => (layer.type === "objectgroup" ? layer.objects : []));
  known.set(mapId, objects);
  return objects;
}

/** The maps that a run can come through: from gate to gate, or any of those that are joined anew each time. */
function mapsOfRun({ storyInstance }: Player): ExtRow<"storyInstance">[] {
  const { difficult, chapterId } = storyInstance.chapterInfo;
  const { stroyIds = [], randomMap = false } = storyInstance.getCfg(difficult, chapterId) ?? {};
  if (randomMap) return DBC.storyInstance.rows().filter(({ tags }) => tags.length > 0);
  const ids = new Set(stroyIds);
  // Those that join meanwhile have their turn, too.
  for (const id of ids)
    for (const gate of DBC.storyInstance.get(id)?.gate ?? []) ids.add(DBC.gate.need(gate).storyInstance);
  return [...ids].flatMap((id) => DBC.storyInstance.get(id) ?? []);
}

interface PlacedThing {
  place: Place;
  /** What it names. */
  row: number;
}

/** What the maps of the run have of one kind. */
export const thingsOfRun = (player: Player, kind: Kind): PlacedThing[] =>
  mapsOfRun(player).flatMap(({ id, mapId }) =>
    objectsOf(mapId)
      .filter(({ type }) => type === kind)
      .map(({ id: number, properties }) => ({
        // Reward altars are known by the number that the editor of the maps has given them.
        place: [id, kind === "RewardAltar" ? number : getPropertyNumber(properties, "id")],
        row: getPropertyNumber(properties, kinds[kind]),
      })),
  );

/** Ends a call about something that isn't there. */
export function needThing(player: Player, kind: Kind, at: Place, fits: (row: number) => boolean) {
  const isThere = ({ place, row }: PlacedThing) => place.join() === at.join() && fits(row);
  if (!thingsOfRun(player, kind).some(isThere)) refuse("invalid_pos");
}

/** The groups of monsters that spawners, triggers and altars of the run can call. */
function groupsOfRun(player: Player): Set<number> {
  const maps = mapsOfRun(player);
  const groups = new Set(maps.flatMap(({ seedGroup }) => seedGroup.map(([, group]) => group)));
  for (const { mapId } of maps) {
    for (const { type, properties } of objectsOf(mapId)) {
      if (type === "Spawner") groups.add(getPropertyNumber(properties, "seedGroupId"));
      if (type === "Altar")
        groups.add(Math.abs(DBC.altar.get(getPropertyNumber(properties, "altarId"))?.seedGroupId ?? 0));
    }
  }
  const triggers = new Set(maps.flatMap(({ trigger }) => trigger));
  for (const id of triggers) {
    const row = DBC.trigger.get(id);
    if (row?.triggerID) triggers.add(row.triggerID);
    for (const [, group] of row?.triggerSeedID ?? []) groups.add(group);
    for (const group of Object.values(row?.seedGroup ?? {})) groups.add(group);
  }
  const { chapterId } = player.storyInstance.chapterInfo;
  for (const boss of DBC.worldBoss.rows())
    if (boss.mapId === chapterId) for (const group of boss.seedGroup) groups.add(group);
  return groups;
}

/** Some groups come again in the same run, but none so often, and bosses with loot never. */
const MOST_TIMES = 50;
const isBoss = (monster: number) => DBC.monster.get(monster)?.type === MonsterType.Boss;

/** Whether the run has one more such foe. Those whom others call in the fight come in groups without loot. */
export function isFoeOfRun(player: Player, monster: number, group: number): boolean {
  const row = DBC.seedGroup.get(group);
  if (!row?.typeids.includes(monster)) return false;
  const fallen = player.storyInstance.diedMonster.filter(({ seedGroupId }) => seedGroupId === group).length;
  const most = row.dropids.length > 0 && row.typeids.some(isBoss) ? 1 : MOST_TIMES;
  const isLeft = fallen < most * row.typeids.length;
  return isLeft && (row.dropids.length === 0 || groupsOfRun(player).has(group));
}
