import { Rezirevaro } from "../../src/common/names/Rezirevaro.ts";
import { StatType } from "../../src/config/StatType.ts";
import { ChapterWinType, StageType } from "../../src/model/chapters/storyTypes.ts";
import { chancesOf } from "./loots.ts";
import type { SourceRow } from "./source.ts";

export type Stage = SourceRow<"storyInstanceEasyChapter">;

const { RoleGoDie, TimeUp } = Rezirevaro.ChapterLose;
/** How a stage is played. */
const FIGHT = 1;

export const stage = (row: Stage): Stage => ({
  chapterId: 1,
  type: StageType.trunk,
  storyType: FIGHT,
  storyWin: [ChapterWinType.KillAllMonster],
  storyLose: [RoleGoDie, TimeUp],
  storyTime: 300,
  storyStar: [1, 2, 8],
  starParams: ["", "", "20"],
  jumpLoading: 2,
  isChooseRole: true,
  ...row,
});

const MOST_SHOWN = 8;

/** What the first clear and each later one bring, with a look at what they may bring. */
export const rewards = (rewardFirst: number, reward: number): Partial<Stage> => ({
  rewardFirst,
  reward,
  starRewards: [1002, 1002, 1002, 1003],
  showRewards: chancesOf(reward)
    .slice(0, MOST_SHOWN)
    .map(([cid, count]) => `1_${cid}_${count}`),
});

/** What waits on the two maps that others have errands on, too. */
export const meadowWaves = {
  mapId: 1101,
  seedGroup: [
    [1, 101],
    [2, 102],
    [3, 103],
  ],
  trap: [501],
};
export const hillWaves = {
  mapId: 1102,
  seedGroup: [
    [1, 201],
    [2, 301],
    [3, 302],
  ],
  trap: [501],
  // Else two heroes are through before anybody has said a word
  attType: [StatType.HEALTH_MAX],
  attCoe: [1.8],
};
export const toMeadow = { ...meadowWaves, trigger: [10101, 10102, 10103, 10104] };
export const toHills = { ...hillWaves, trigger: [10201, 10202, 10203, 10204] };
