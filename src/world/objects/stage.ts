import type { Row } from "../../config/rows.ts";
import type { LevelDirectorComp } from "../LevelDirectorComp.ts";
import type { SpawnPoint } from "../map/records.ts";
import type { World } from "../World.ts";

/** The fight for a map of a chapter, as things on the map see it. */
export interface Stage {
  /** Until it is won or lost. */
  readonly Fighting: boolean;
  readonly levelDirector: LevelDirectorComp;
  readonly instanceCFG: Row<"storyInstance">;
  readonly rules: {
    readonly stars: { addItem(cid: number, num: number): void; addOpenedBox(): void };
    isClickBackMainCityBtn: boolean;
    setGameOverTriggerTiem(seconds: number): void;
  };
  readonly battleShared: {
    readonly battleHeroUids: readonly number[];
    spawnMonsters(spawner: SpawnPoint, seedGroupID: number): unknown;
    renewSkills(heroUid: number): void;
  };
  readonly legacies: { beginChooseLegacy(): boolean; beginOpenPhysicalstrengthUI(): boolean };
}

/** Nothing in worlds that aren't maps of a chapter. */
export const stageOf = ({ mode }: World): Stage | undefined =>
  mode && "levelDirector" in mode ? (mode as unknown as Stage) : undefined;

/** Row of the map with this index, and the number that a thing on it has there: how the server knows places. */
export function placeOf(
  world: World,
  { id, mapIndex }: { id: number; mapIndex: number },
): [map: number, point: number] {
  const row = world.level.mapOfIndex(mapIndex)?.instanceCFG ?? stageOf(world)?.instanceCFG;
  return [row?.id ?? 0, id ^ (mapIndex << 16)];
}
