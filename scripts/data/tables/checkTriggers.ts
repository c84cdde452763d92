/*
 * Checks trigger rows against the story instances that list them and the maps those instances play
 * on. A trigger's animation text is parsed once per row, whereas places and groups are checked per
 * story instance, since a trigger gets its map only through the instance. Findings go into the
 * caller's array as sentences, and checking goes on after each.
 */
import type { MapSource, Thing } from "../../../data/maps/source.ts";
import type { Source, SourceRow } from "../../../data/tables/source.ts";
import { TriggerPlayTypeEnum } from "../../../src/story/triggers/triggerTypes.ts";

type Trigger = SourceRow<"trigger">;
type Stage = SourceRow<"storyInstance">;

/** What a trigger names on its map, by the type of the map object. */
const placesNamedBy = (row: Trigger): Record<string, (number | undefined)[]> => ({
  TriggerArea: row.type === TriggerPlayTypeEnum.MapCoord && row.seedType?.length === 1 ? row.seedType : [],
  Spawner: [...(row.triggerSeedID ?? []).map(([spawner]) => spawner), ...Object.keys(row.seedGroup ?? {}).map(Number)],
  Area: [row.battleAreaID, row.killAllMonster],
  IsolationArea: row.regionID ?? [],
  CreateLootPoint: (row.createLoot ?? []).map((entry) => Number.parseInt(entry, 10)),
  SavePoint: [row.savePoint],
  SFX: (row.showMapEff ?? []).map((entry) => Number.parseInt(entry, 10)),
  Altar: [row.altarVisible, row.altarInteractor, row.altarBlock, row.altarTrigger].flatMap((list = []) =>
    list.map(([altar]) => altar),
  ),
});

/** Numbers of the objects of one type. */
function idsOn({ plan, things, regions = [], places = [] }: MapSource, type: string): unknown[] {
  const isThing = (thing: Thing | string): thing is Thing => typeof thing !== "string";
  // A thing counts only if its sign occurs in the plan; one that is defined but never drawn is as
  // good as absent.
  const drawn = Object.entries(things).flatMap(([sign, thing]) => (plan.includes(sign) && isThing(thing) ? thing : []));
  return [...drawn, ...regions, ...places].filter((thing) => thing.type === type).map((thing) => thing.properties?.id);
}

/** Finds triggers that wait for what never happens, or act on what isn't there. */
export function checkTriggers(source: Source, maps: readonly MapSource[], faults: string[]) {
  // Rows are keyed by id, so of two rows with the same id only the later one is checked.
  const triggers = new Map((source.trigger ?? []).map((row) => [row.id, row]));
  for (const row of triggers.values()) checkStory(row, faults);
  for (const stage of source.storyInstance ?? []) {
    const rows = (stage.trigger ?? []).flatMap((id) => triggers.get(id) ?? []);
    const map = maps.find((each) => each.row.id === stage.mapId);
    // Without a matching map the places can't be judged, but the groups still are.
    if (map) for (const row of rows) checkPlaces(row, map, faults);
    checkGroups(stage, rows, faults);
  }
}

function checkStory({ id, animation }: Trigger, faults: string[]) {
  if (!animation) return;
  try {
    JSON.parse(animation);
  } catch {
    faults.push(`trigger ${id}: animation can't be read`);
  }
}

function checkPlaces(row: Trigger, map: MapSource, faults: string[]) {
  for (const [type, ids] of Object.entries(placesNamedBy(row))) {
    for (const id of ids) {
      // Zero, undefined and the NaN of an unparsable entry are falsy and count as naming nothing.
      // The comparison is strict, so placesNamedBy has to turn textual ids into numbers first.
      if (id && !idsOn(map, type).includes(id)) faults.push(`trigger ${row.id}: ${map.row.file} has no ${type} ${id}`);
    }
  }
}

/** Monsters that wait must be there, and groups that are to die must come. */
function checkGroups({ id, seedGroup = [] }: Stage, rows: readonly Trigger[], faults: string[]) {
  // Arrays compare by identity, so each pair becomes text: spawner 12 with group 3 is "12,3", the
  // form looked up below.
  const ofStage = seedGroup.map((pair) => pair.map(Number).join());
  // Groups may come from the stage itself or from a trigger listed on it.
  const coming = [...seedGroup.map(([, group]) => group), ...rows.flatMap((row) => Object.values(row.seedGroup ?? {}))];
  for (const row of rows) {
    for (const [spawner, group] of row.triggerSeedID ?? []) {
      if (!ofStage.includes(`${spawner},${group}`))
        faults.push(`trigger ${row.id}: group ${group} isn't at spawner ${spawner} of storyInstance ${id}`);
    }
    if (row.type !== TriggerPlayTypeEnum.ActorGroupDead) continue;
    for (const group of row.seedType ?? []) {
      if (!coming.map(Number).includes(group))
        faults.push(`trigger ${row.id}: group ${group} never comes to storyInstance ${id}`);
    }
  }
}
