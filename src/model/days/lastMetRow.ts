import type { HeroComp } from "../hero/HeroComp.ts";

interface HeroReqTable {
  get(id: number): { heroNum: number; heroLevel: number } | undefined;
}

/** Goes on from row `id`, one by one, while there is a next row whose demands on the heroes are met. */
export function lastMetRow(table: HeroReqTable, id: number, hero: HeroComp): number {
  const next = table.get(id + 1);
  return next && hero.checkHeroNumLevel(next.heroNum, next.heroLevel) ? lastMetRow(table, id + 1, hero) : id;
}
