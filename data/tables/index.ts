/*
 * Merges the rows of the table modules into one object whose keys are table names. Modules are
 * mostly spread whole, so a new export of theirs becomes a table too. A later key replaces an
 * earlier one: monster and seedGroup come after the spreads and join two modules' rows, or the
 * trials' rows would be missing. Moves and boons aren't tables yet; skillTables and buffTables
 * make tables of them.
 */
import * as artifacts from "./artifacts.ts";
import * as chapters from "./chapters.ts";
import * as furniture from "./furniture.ts";
import * as gear from "./gear.ts";
import * as heroes from "./heroes.ts";
import { heroBoons, heroMoves, MotionComposite } from "./heroSkills.ts";
import * as home from "./home.ts";
import * as items from "./items.ts";
import { loot, lootGroup } from "./loots.ts";
import * as monsters from "./monsters.ts";
import { buffTables, skillTables } from "./moveTables.ts";
import * as pets from "./pets.ts";
import * as quests from "./quests.ts";
import * as shops from "./shops.ts";
import * as social from "./social.ts";
import type { Source } from "./source.ts";
import * as system from "./system.ts";
import { lang_cn } from "./texts/index.ts";
import { trap, trapMoves } from "./traps.ts";
import * as trials from "./trials.ts";
import * as world from "./world.ts";

/**
 * The gear list is raw material: items.ts turns it into item rows.
 */
const { gear: _, ...gearTables } = gear;
/**
 * Taken out since they join those of heroes, traps and trials below.
 */
const { monsterMoves, monsterBoons, ...monsterTables } = monsters;

/** All rows of the sample game. Tables that aren't named here have none. */
export const source: Source = {
  lang_cn,
  ...artifacts,
  ...chapters,
  ...furniture,
  ...gearTables,
  ...heroes,
  ...home,
  ...items,
  loot,
  lootGroup,
  ...monsterTables,
  ...pets,
  ...quests,
  ...shops,
  ...social,
  ...system,
  ...world,
  trap,
  monster: [...monsters.monster, ...trials.monster],
  seedGroup: [...monsters.seedGroup, ...trials.seedGroup],
  ...skillTables([...heroMoves, ...monsterMoves, ...trapMoves, ...trials.moves]),
  ...buffTables([...heroBoons, ...monsterBoons, ...trials.boons]),
  MotionComposite,
};
