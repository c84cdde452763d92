import { assert } from "../../common/assert.ts";
import { chance } from "../../common/Chance.ts";
import { GridTypes } from "./GridTypes.ts";
import type { Topologic } from "./TMXMapResource.ts";

/** The exit in use on each side, 0 to 2. A side without one is closed. */
export interface ExitParams {
  left?: number;
  right?: number;
  bottom?: number;
  top?: number;
}

const RANDOM_GROUPS = 14;

const firstExit: Record<keyof ExitParams, GridTypes> = {
  left: GridTypes.ExitLeft1,
  right: GridTypes.ExitRight1,
  top: GridTypes.ExitTop1,
  bottom: GridTypes.ExitBottom1,
};

const bitOfGroup = (group: number) => 1 << (GridTypes.RandomBegin + group);

/** Whether cells of this mask code are open in a map with this set of open codes. Code 0 is never a passage. */
export const isOpen = (mask: number, code: number) => code === 0 || (code < 32 && (mask & (1 << code)) !== 0);

/** Opens the exits in use and a random choice of the inner passages. Bit c stands for mask code c. */
export function calcMask(exits: ExitParams | undefined, topologic: Topologic | undefined): number {
  let mask = 0;
  for (const side of Object.keys(firstExit) as (keyof ExitParams)[]) {
    const exit = exits?.[side];
    if (exit !== undefined) mask |= 1 << (firstExit[side] + exit);
  }
  const chances = chance.getRandomInt(0, 2 ** RANDOM_GROUPS - 1) << GridTypes.RandomBegin;
  if (!topologic) return mask | chances;
  for (const group of topologic.leafs) mask |= chances & bitOfGroup(group);
  return mask | dig(topologic);
}

/** Opens one way into every area that can be reached from area 0. */
function dig({ areas }: Topologic): number {
  const reached = new Set<number>();
  let bits = 0;
  const walk = (area: number) => {
    reached.add(area);
    const pairs = areas[area];
    assert(pairs.length % 2 === 0, `topologic: area ${area} lists an odd number of values`);
    const order = chance.shuffle(Array.from({ length: pairs.length / 2 }, (_, i) => i));
    for (const i of order) {
      if (reached.size >= areas.length) return;
      const [group, neighbour] = [pairs[2 * i], pairs[2 * i + 1]];
      if (reached.has(neighbour)) continue;
      bits |= bitOfGroup(group);
      walk(neighbour);
    }
  };
  walk(0);
  return bits;
}
