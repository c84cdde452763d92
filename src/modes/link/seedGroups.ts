/*
 * Turns the id of a seed group into the config rows of the units it brings, either monsters or
 * robots. Both exported functions get their ids from one lookup, which asserts that the group
 * exists and is of the expected type. A monster id without a row is reported and dropped, while a
 * robot id without one fails an assertion.
 */
import { assert } from "../../common/assert.ts";
import type { Chance } from "../../common/Chance.ts";
import { Unit } from "../../common/names/Unit.ts";
import { tellOnce } from "../../common/tellOnce.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";

const { MONSTER, RobotHero } = Unit.Type;

/** Some of the ids, each taken once. */
function draw({ typeids, minNum, maxNum }: Row<"seedGroup">, chance: Chance): number[] {
  const left = [...typeids];
  const wanted = Math.round(chance.getRandomArbitrary(minNum, maxNum));
  const drawn: number[] = [];
  // With 3 ids and 5 wanted this ends after 3 draws, since drawn ids leave the pool.
  while (drawn.length < wanted && left.length > 0) {
    drawn.push(...left.splice(chance.getRandomInt(0, left.length - 1), 1));
  }
  return drawn;
}

function membersOf(groupID: number, type: Unit.Type, chance: Chance): number[] {
  const group = assert(DB.SeedGroupJson.get(groupID), `seed group ${groupID} has no row`);
  assert(group.type === type, `seed group ${groupID} is of another type`);
  // A fixed group hands out the row's own array, so callers must not change it.
  return group.random ? draw(group, chance) : group.typeids;
}

/** Who comes when a group of monsters appears. */
export const getMonsterConfigsFromSeedGroup = (groupID: number, chance: Chance): Row<"monster">[] =>
  membersOf(groupID, MONSTER, chance).flatMap((id) => {
    const row = DB.MonsterJson.get(id);
    if (!row) tellOnce(`monster ${id} of seed group ${groupID} has no row`);
    return row ?? [];
  });

export const getRobotConfigsFromSeedGroup = (groupID: number, chance: Chance): Row<"robot">[] =>
  membersOf(groupID, RobotHero, chance).map((id) => assert(DB.RobotJson.get(id), `robot ${id} has no row`));
