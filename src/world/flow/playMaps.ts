/*
 * Works out which map a request to switch worlds leads to. Kinds that are joined from rooms keep
 * the request's instanceID; the others go through a table of functions that read the config rows
 * and, for the main city, the player's progress. A missing row fails an assert that names what was
 * sought.
 */
import { assert } from "../../common/assert.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { SwitchWorldEvent } from "../SwitchWorldEvent.ts";
import { WorldType } from "../WorldType.ts";

const { PlayTypeEm } = Rezirevaro;

const HOME_MAP = 150101;
const SHIP_MAP = 1112111121;

/** A fixed map by its row, or one that is joined from rooms after an outline. */
export interface SwitchMapEvent {
  readonly isRandom: boolean;
  readonly id: number;
}

function rowsOf(type: number): Row<"play">[] {
  const rows: Row<"play">[] = [];
  DB.PlayJson.foreach((row) => {
    if (row.type === type) rows.push(row);
    return true;
  });
  return rows;
}

/**
 * Either a star on the easy chapter or the trigger is enough. Before there is a player nothing is
 * unlocked, and cityRow falls back on the first city.
 */
function isUnlocked({ passChapterId, passTriggerId }: Row<"play">): boolean {
  const story = clientPlayer()?.storyInstance;
  return !!story && (story.getStar(LevelDifficulty.Easy, passChapterId) > 0 || !!story.trigger[passTriggerId]);
}

/** The city changes as the story goes on: the latest one that the player has unlocked, or else the first. */
function cityRow(type: number): Row<"play"> {
  // Highest sort first, so find meets the latest unlocked city and the last entry is the earliest.
  // With sorts 1, 2, 3 and the first two unlocked, the order 3, 2, 1 yields 2; with none unlocked
  // it yields 1. The array is rowsOf's own, so sorting leaves the table as it was.
  const rows = rowsOf(type).sort((a, b) => b.sort - a.sort);
  return assert(rows.find(isUnlocked) ?? rows.at(-1), `no city of kind ${type}`);
}

/** The chapter that the city is run as. */
export const getMainCityId = () => cityRow(PlayTypeEm.RezirevaroMainCity).chapterId;

const getMapIdByType = (type: number) => assert(rowsOf(type).at(-1), `no map for play kind ${type}`).mapId;

const story = ({ instanceID }: SwitchWorldEvent) =>
  assert(DB.StoryInstanceJson.get(instanceID), `no story map ${instanceID}`).mapId;

/**
 * Two steps: the training row names a play row, and that one holds the map. A miss at either step
 * fails with the same message.
 */
function trainingMap({ trainingMapID }: SwitchWorldEvent): number {
  const training = DB.TrainingMapJson.get(trainingMapID);
  return assert(training && DB.PlayJson.get(training.playId), `no training map ${trainingMapID}`).mapId;
}

/**
 * Functions rather than ids, so that rows and progress are read when a request comes and not when
 * the module loads.
 */
const fixedMaps: Partial<Record<WorldType, (request: SwitchWorldEvent) => number>> = {
  [WorldType.MainCity]: () => cityRow(PlayTypeEm.MainCity).mapId,
  [WorldType.Home]: () => HOME_MAP,
  [WorldType.Carrier]: () => SHIP_MAP,
  [WorldType.Rezirevaro]: story,
  [WorldType.RezirevaroMainCity]: story,
  [WorldType.Training]: trainingMap,
  [WorldType.Guild]: () => getMapIdByType(PlayTypeEm.Guild),
  [WorldType.PK]: () => getMapIdByType(PlayTypeEm.PK),
  [WorldType.SecretWorld]: () => getMapIdByType(PlayTypeEm.SecretWorld),
  [WorldType.LevelMap]: ({ chapterID }) => assert(DB.ChapterJson.get(chapterID), `no chapter ${chapterID}`).sceneID,
};

const ALWAYS_RANDOM = [WorldType.worldBoss, WorldType.bossLevel];

/** The map that a request leads to. */
export function makeSwitchMapEvent(request: SwitchWorldEvent): SwitchMapEvent {
  const { type, useRandomMap, instanceID } = request;
  const isStory = type === WorldType.Rezirevaro || type === WorldType.RezirevaroMainCity;
  // These kinds must leave before the table is asked: worldBoss and bossLevel have no entry there
  // and would fail the assert below. Story kinds have one and come here only with useRandomMap.
  if (ALWAYS_RANDOM.includes(type) || (isStory && useRandomMap)) return { isRandom: true, id: instanceID };
  return { isRandom: false, id: assert(fixedMaps[type], `no map for worlds of kind ${type}`)(request) };
}
