/*
 * Keeps tables in the schema with as few columns as possible: `id`, and for four of them stats or
 * costs too.
 */
import { int, items, stats, table } from "../schema.ts";

// Tables that the data file must hold though no rule or screen reads them.
export const box = table({ id: int });
export const cartoon = table({ id: int });
export const dailyTask = table({ id: int });
export const drop = table({ id: int });
export const effect = table({ id: int });
export const equipDecompose = table({ id: int });
export const fashion = table({ id: int });
export const guildResearch = table({ id: int });
export const heroEquipBonus = table({ id: int, att: stats(3) });
/**
 * This table and the two after it have the same columns as `heroEquipAddStar` in items.ts.
 */
export const heroEquipLevel1 = table({ id: int, cost: items(3), att: stats(3) });
export const heroEquipLevel2 = table({ id: int, cost: items(3), att: stats(3) });
export const heroEquipLevel3 = table({ id: int, cost: items(3), att: stats(3) });
/**
 * The export name is the table's key, so its exact spelling counts.
 */
export const physicalStength = table({ id: int });
export const reward = table({ id: int });
export const shopGuild = table({ id: int });
export const storyAnimation = table({ id: int });
export const taskStory = table({ id: int });
