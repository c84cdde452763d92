/*
 * Merges the text tables into one object and turns each of its entries into a row of `lang_cn`.
 */
import type { SourceRow } from "../source.ts";
import { adventure } from "./adventure.ts";
import { artifacts } from "./artifacts.ts";
import { common } from "./common.ts";
import { equipment } from "./equipment.ts";
import { heroes } from "./heroes.ts";
import { refusals } from "./refusals.ts";
import { social } from "./social.ts";

/**
 * Later tables win: a key in both `common` and `refusals` keeps the text from `refusals`.
 */
const texts = { ...common, ...heroes, ...equipment, ...artifacts, ...adventure, ...social, ...refusals };

export const lang_cn: SourceRow<"lang_cn">[] = Object.entries(texts).map(([key, content]) => ({ key, content }));
