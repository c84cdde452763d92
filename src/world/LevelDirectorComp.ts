import { DB } from "../config/DB.ts";
import type { LevelDifficulty } from "../model/chapters/storyTypes.ts";

/** What heroes bring along when they enter a map. */
export interface HeroInitParams {
  hp: number;
  mp: number;
  legacies: number[];
}

/** One run through a chapter: it goes from map to map with the heroes. */
export class LevelDirectorComp {
  /** By hero uid. */
  heroInitData = new Map<number, HeroInitParams>();

  constructor(
    public chapterID: number,
    public difficulty: LevelDifficulty,
  ) {}

  get chapterCFG() {
    const table = this.difficulty === 0 ? DB.StoryInstanceEasyChapterJson : DB.StoryInstanceHardChapterJson;
    return table.get(this.chapterID);
  }
}
