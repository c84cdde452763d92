import * as artifacts from "./artifacts.ts";
import * as battle from "./battle.ts";
import * as chapters from "./chapters.ts";
import * as companions from "./companions.ts";
import * as hero from "./hero.ts";
import * as home from "./home.ts";
import * as items from "./items.ts";
import * as quests from "./quests.ts";
import * as shops from "./shops.ts";
import * as social from "./social.ts";
import * as system from "./system.ts";
import * as unused from "./unused.ts";
import * as world from "./world.ts";

/** Every table of the data file by its key. */
export const tables = {
  ...artifacts,
  ...battle,
  ...chapters,
  ...companions,
  ...hero,
  ...home,
  ...items,
  ...quests,
  ...shops,
  ...social,
  ...system,
  ...unused,
  ...world,
};
