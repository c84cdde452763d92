import type { Sign } from "../../common/names/Sign.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import type { Item } from "../../model/item/Item.ts";
import type { GuideDatas } from "../../model/quest/questRecords.ts";

/** A daily map, as its row says. */
export interface DailyMap {
  prevID: number;
  /** "kind:total" */
  subType: string;
}

/**
 * What the rules of the red dots ask of other features. Their services put themselves here; until then the dots that need
 * them stay off.
 */
export const redSources: {
  /** The bag's equipment for a hero, best quality first. */
  equipment?: (hero: Hero) => readonly Item[];
  /** The bag's things that can be used. */
  usables?: (hero: Hero) => readonly Item[];
  bag?: () => readonly Item[];
  /** States of the days from the first on, and of the boxes for signed days. */
  signDays?: () => readonly Sign.SignState[];
  signBoxes?: () => readonly Sign.BoxState[];
  dailyTasks?: () => Promise<readonly GuideDatas[]>;
  achievements?: () => Promise<readonly GuideDatas[]>;
  /** Errands of the novices' stage, and the stage itself. */
  novices?: () => readonly GuideDatas[];
  heroTasks?: () => readonly GuideDatas[];
  /** Quests for points, and whether these bring a gift that waits. */
  adventures?: () => readonly GuideDatas[];
  hasGift?: () => boolean;
  /** The maps of a daily kind, the weakest first. */
  dailyMaps?: (kind: number) => readonly DailyMap[];
} = {};
