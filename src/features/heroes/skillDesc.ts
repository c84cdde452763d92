import { GG } from "../../common/GameGlobal.ts";
import { DBC } from "../../config/DBC.ts";
import { StatType } from "../../config/StatType.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { heroOf } from "./heroes.ts";

/** Places that one description may have. */
const PLACES_MAX = 100;

/**
 * The description of a skill with its values filled in, as markup.
 *
 * A place in the template reads {row id,table,column,kind}. The kind says how the value is shown: "%", "atk", "cd", its
 * position in a list, or several of these joined by ":".
 */
export const getSkillDesc = (skillId: number, level: number, heroUid?: number): string | undefined =>
  fillPlaces(skillId, {
    level,
    hero: heroUid === undefined ? undefined : heroOf(heroUid),
    levelRow: skillId * 1000 + level,
  });

/** The same of an artifact's skill, which grows with its stars; with `nextStar` also what that star would add. */
export const getArtifactSkillDesc = (skillId: number, star: number, nextStar = 0, heroUid = 0): string | undefined =>
  fillPlaces(skillId, { level: star, next: nextStar, hero: heroOf(heroUid) });

interface State {
  level: number;
  next?: number;
  /** Turns shares of his attack into amounts. */
  hero?: Hero;
  /** Row of the skill-level table, whatever the text names. */
  levelRow?: number;
}

function fillPlaces(skillId: number, state: State): string | undefined {
  let text = DBC.skillClient.get(skillId)?.desc;
  if (!text) return undefined;
  for (let place = 0; place < PLACES_MAX; place++) {
    const open = text.indexOf("{");
    const close = text.indexOf("}");
    if (open < 0 || close < 0) return text;
    const body = text.slice(open + 1, close);
    const shown = body.includes(",") ? coloured(valueFor(body, state)) : " ";
    text = text.replace(`{${body}}`, () => shown);
  }
  return text;
}

const coloured = (value: string) => `<span color='${GG.Setting.COLOR_GREEN}'>${value}</span>`;

function valueFor(place: string, { level, next = 0, hero, levelRow }: State): string {
  const [id, tableName, column, kind = ""] = place.split(",");
  const table = Object.hasOwn(DBC, tableName) ? DBC[tableName as keyof typeof DBC] : undefined;
  const row: Record<string, any> | undefined = table?.get(
    tableName === "skillLevel" ? (levelRow ?? Number(id)) : Number(id),
  );
  if (!row) return " ";
  const value = row[column];
  if (column === "basePoint") {
    const at = (place: number): number => value[Math.min(Math.max(place, 0), value.length - 1)];
    const now = format(kind === "%" ? Math.abs(at(level)) : at(level), kind, hero);
    const gain = next > level ? at(next) - at(level) : 0;
    const isFixed = kind === "cd" || (kind === "atk" && hero);
    return gain && !isFixed ? `${now}(+${format(gain, kind, hero)})` : now;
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
