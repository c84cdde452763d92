import { GG } from "../../common/GameGlobal.ts";
import { DBC } from "../../config/DBC.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { StatType } from "../../model/stat/StatType.ts";
import { heroOf } from "./heroes.ts";

/** Places that one description may have. */
const PLACES_MAX = 100;

/**
 * The description of a skill with its values filled in, as markup.
 *
 * A place in the template reads {row id,table,column,kind}. The kind says how the value is shown: "%", "atk", "cd", its
 * position in a list, or several of these joined by ":".
 */
export function getSkillDesc(skillId: number, level: number, heroUid?: number): string | undefined {
  let text = DBC.skillClient.get(skillId)?.desc;
  if (!text) return undefined;
  const hero = heroUid === undefined ? undefined : heroOf(heroUid);
  for (let place = 0; place < PLACES_MAX; place++) {
    const open = text.indexOf("{");
    const close = text.indexOf("}");
    if (open < 0 || close < 0) return text;
    const body = text.slice(open + 1, close);
    const shown = body.includes(",") ? coloured(valueFor(body, skillId, level, hero)) : " ";
    text = text.replace(`{${body}}`, () => shown);
  }
  return text;
}

const coloured = (value: string) => `<span color='${GG.Setting.COLOR_GREEN}'>${value}</span>`;

function valueFor(place: string, skillId: number, level: number, hero: Hero | undefined): string {
  const [id, tableName, column, kind = ""] = place.split(",");
  const table = Object.hasOwn(DBC, tableName) ? DBC[tableName as keyof typeof DBC] : undefined;
  const row: Record<string, any> | undefined = table?.get(
    tableName === "skillLevel" ? skillId * 1000 + level : Number(id),
  );
  if (!row) return " ";
  const value = row[column];
  if (column === "basePoint") {
    const atLevel = value[Math.min(Math.max(level, 0), value.length - 1)];
    return format(kind === "%" ? Math.abs(atLevel) : atLevel, kind, hero);
  }
  const kinds = kind.split(":");
  return kinds.length > 1 ? follow(value, kinds, hero) : format(value, kind, hero);
}

/** A single position counts from 0. */
function format(value: any, kind: string, hero: Hero | undefined): string {
  if (kind === "%" || (kind === "atk" && !hero)) return `${value / 100}%`;
  if (kind === "atk") return `${Math.floor(hero!.getPropertys()[StatType.ATK] * (value / 10000))}`;
  if (kind === "cd") return `${value / 1000}`;
  return Array.isArray(value) && kind ? afterColon(`${value[Number(kind)]}`) : `${value}`;
}

/** Goes into a nested list, where positions count from 1. */
function follow(value: any, kinds: readonly string[], hero: Hero | undefined): string {
  for (const kind of kinds) {
    if (!value) break;
    if (typeof value === "string") value = afterColon(value);
    if (["%", "atk", "cd"].includes(kind)) return format(value, kind, hero);
    if (Array.isArray(value)) value = value[Number(kind) - 1];
  }
  return `${value}`;
}

/** Cells hold pairs such as "1:1200", of which the second part is meant. */
const afterColon = (text: string): string => (text.includes(":") ? text.split(":")[1] : text);
