import { chanceFrom } from "../../common/Chance.ts";
import { GG } from "../../common/GameGlobal.ts";
import { random } from "../../common/random.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import type { Heuristic } from "../path/AStar.ts";

const { getRandomInt } = chanceFrom(random);

/** The mood in which a fighter enters. */
export enum Feel {
  Calm = 0,
  Angry = 1,
  Excited = 2,
  Sad = 3,
  Tired = 4,
  /** Thinks otherwise after every decision. */
  Chaos = 5,
  /** Number of moods. */
  Num = 6,
}

/** How much danger, gain and reason count for somebody who chooses where to go. */
export type Features = [danger: number, greed: number, reason: number];

const suited: Row<"feel">[] = [];

/** One of the moods that suit a vocation. */
export function selectFeel(vocation: number): Row<"feel"> | undefined {
  suited.length = 0;
  DB.FeelJson.foreach((row) => {
    if (row.vocations.length === 0 || row.vocations.includes(vocation)) suited.push(row);
    return true;
  });
  return suited[getRandomInt(0, suited.length - 1)];
}

export function featuresOf(vocation: number, feel?: Row<"feel">): Features {
  const [danger = 0, greed = 0, reason = 0] = DB.HeroVocationJson.get(vocation)?.features ?? [];
  if (!feel) return [danger, greed, reason];
  if (feel.type !== Feel.Chaos) return [danger + feel.danger, greed + feel.greedy, reason + feel.reason];
  const mood = () => getRandomInt(-20, 20);
  return [danger + mood(), greed + mood(), reason + mood()];
}

/** Routes are remembered by their heuristic, so all of one mood share theirs. */
const heuristics = new Map<string, Heuristic>();

export function createHeuristic(columns: number, rows: number): Heuristic {
  const key = `${columns} ${rows}`;
  let heuristic = heuristics.get(key);
  if (!heuristic) {
    heuristic = (a, b) => columns * Math.abs(b.x - a.x) + rows * Math.abs(b.y - a.y);
    heuristics.set(key, heuristic);
  }
  return heuristic;
}

export function heuristicOf(feel?: Row<"feel">): Heuristic | undefined {
  const { Setting } = GG;
  switch (feel?.type) {
    case Feel.Calm:
      return createHeuristic(Setting.HEURISTIC_CALM_A, Setting.HEURISTIC_CALM_B);
    case Feel.Angry:
      return createHeuristic(Setting.HEURISTIC_ANGRY_A, Setting.HEURISTIC_ANGRY_B);
    case Feel.Excited:
      return createHeuristic(Setting.HEURISTIC_EXCITED_A, Setting.HEURISTIC_EXCITED_B);
    case Feel.Sad:
      return createHeuristic(Setting.HEURISTIC_SAD_A, Setting.HEURISTIC_SAD_B);
    case Feel.Tired:
      return createHeuristic(Setting.HEURISTIC_TIRED_A, Setting.HEURISTIC_TIRED_B);
    case Feel.Chaos:
      return createHeuristic(Setting.HEURISTIC_CHAOS_A, Setting.HEURISTIC_CHAOS_B);
    default:
      return undefined;
  }
}
