import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Source } from "../../../data/tables/source.ts";
import { BuffEffectType } from "../../../src/config/BuffEffectType.ts";
import { ROOT } from "../../stamp.ts";

export const BUFF_SCRIPTS = "src/modes/scripts/buffs";

/** A class, what it extends and what is in it. */
const CLASSES = /^(?:export |abstract )*class (\w+) extends (\w+) \{\n(.*?)^\}/gms;

/**
 * Buffs whose scripts wait for their effects. They are read as text, since they would bring the whole fight into the build
 * of the tables.
 */
function findWaitingBuffs(code: string): number[] {
  const classes = new Map([...code.matchAll(CLASSES)].map(([, name, base, body]) => [name, { base, body }]));
  const isWaiting = (name: string): boolean => {
    const script = classes.get(name);
    return !!script && (/^ {2}override onEffect/m.test(script.body) || isWaiting(script.base));
  };
  return [...classes.keys()].filter(isWaiting).flatMap((name) => Number(/^Buff_(\d+)$/.exec(name)?.[1]) || []);
}

/** A script hears of its buff's effects through an effect of the kind `DUMMY`. Without one it would never be called. */
export function checkScripts({ buff = [], buffEffect = [] }: Source, faults: string[]) {
  const folder = join(ROOT, BUFF_SCRIPTS);
  const code = readdirSync(folder).map((file) => readFileSync(join(folder, file), "utf8"));
  const known = new Set(buff.map(({ id }) => id));
  const heard = new Set(buffEffect.flatMap((row) => (row.buffType === BuffEffectType.DUMMY ? row.buffID : [])));
  for (const id of findWaitingBuffs(code.join("\n"))) {
    if (known.has(id) && !heard.has(id)) faults.push(`buff ${id}: its script waits for an effect of the kind DUMMY`);
  }
}
