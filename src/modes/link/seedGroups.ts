import { assert } from "../../common/assert.ts";
import { Unit } from "../../common/names/Unit.ts";
import { random } from "../../common/random.ts";
import { tellOnce } from "../../common/tellOnce.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";

const { MONSTER, RobotHero } = Unit.Type;

/** Some of the ids, each taken once. */
function draw({ typeids, minNum, maxNum }: Row<"seedGroup">): number[] {
  const left = [...typeids];
  const wanted = Math.round(random() * (maxNum - minNum)) + minNum;
  const drawn: number[] = [];
  while (drawn.length < wanted && left.length > 0) {
    drawn.push(...left.splice(Math.floor(random() * left.length), 1));
  }
  return drawn;
}

function membersOf(groupID: number, type: Unit.Type): number[] {
  const group = assert(DB.SeedGroupJson.get(groupID), `seed group ${groupID} has no row`);
  assert(group.type === type, `seed group ${groupID} is of another type`);
  return group.random ? draw(group) : group.typeids;
}

/** Who comes when a group of monsters appears. */
export const getMonsterConfigsFromSeedGroup = (groupID: number): Row<"monster">[] =>
  membersOf(groupID, MONSTER).flatMap((id) => {
    const row = DB.MonsterJson.get(id);
    if (!row) tellOnce(`monster ${id} of seed group ${groupID} has no row`);
    return row ?? [];
  });

export const getRobotConfigsFromSeedGroup = (groupID: number): Row<"robot">[] =>
  membersOf(groupID, RobotHero).map((id) => assert(DB.RobotJson.get(id), `robot ${id} has no row`));
