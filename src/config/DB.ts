import { ConfigJsonCtrl } from "./ConfigJsonCtrl.ts";

/** The configuration tables: `DB.SkillJson.get(1001)?.cd`. */
export const DB = ConfigJsonCtrl.Interface;

export const Lang = ConfigJsonCtrl.lang;
