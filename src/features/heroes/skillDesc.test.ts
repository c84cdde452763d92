/*
 * Checks how the places in a skill's text are filled, using small tables installed before each
 * test and putting the game setting back afterwards. The tests write a template into one shared
 * skill row and compare the markup that comes out, first for plain skills and then for artifacts.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { GG } from "../../common/GameGlobal.ts";
import { DBC } from "../../config/DBC.ts";
import type { GameSetting } from "../../config/Setting.ts";
import { heroTables, newPlayer } from "../../model/testing/heroTables.ts";
import { installTables } from "../../model/testing/tables.ts";
import { getArtifactSkillDesc, getSkillDesc } from "./skillDesc.ts";

const { Setting } = GG;
beforeEach(() => {
  GG.Setting = { COLOR_GREEN: "green" } as GameSetting;
  return installTables({
    ...heroTables,
    skillClient: [{ id: 1001 }],
    buffEffect: [{ id: 5, param1: -1500, basePoint: [-1500, 2500, 1500] }],
    equipEntryComp: [{ id: 6, entryIds: [7, 8] }],
    buff: [{ id: 7, tags: ["1:300", "5:1200"] }],
  });
});
afterEach(() => {
  GG.Setting = Setting;
});

/**
 * Overwrites the text of row 1001 and returns it filled. The row keeps the template, which the
 * artifact test relies on.
 */
function filled(desc: string, level = 1, heroUid?: number) {
  DBC.skillClient.get(1001)!.desc = desc;
  return getSkillDesc(1001, level, heroUid);
}

// A basePoint list is read at the level, held within its ends: level 9 takes the last of three
// entries, 1500, which "cd" divides by 1000 to give 1.5.
test.each([
  ["{5,buffEffect,basePoint}", 0, "-1500"],
  ["{5,buffEffect,basePoint,%}", 0, "15%"],
  ["{5,buffEffect,param1,%}", 0, "-15%"],
  ["{5,buffEffect,basePoint,atk}", 1, "25%"],
  ["{5,buffEffect,basePoint,cd}", 9, "1.5"],
  ["{6,equipEntryComp,entryIds,0}", 1, "7"],
  ["{7,buff,tags,1}", 1, "1200"],
  ["{7,buff,tags,2:%}", 1, "12%"],
  ["{0,skillLevel,skillHp}", 2, "60"],
  ["{99,buff,tags}", 1, " "],
  ["{1,constructor,tags}", 1, " "],
])("%s at level %i shows %j", (place, level, value) => {
  expect(filled(`前${place}后`, level)).toBe(`前<span color='green'>${value}</span>后`);
});

test("attack shows as an amount for a hero", () => {
  newPlayer();
  expect(filled("{5,buffEffect,basePoint,atk}", 1, 1)).toContain(">35<");
});

test("texts without values stay as they are, and brackets that close first end the filling", () => {
  expect([filled("无变化"), filled("一{备注}二"), filled("}{5,buffEffect,param1}"), filled("")]).toEqual([
    "无变化",
    "一 二",
    "}{5,buffEffect,param1}",
    undefined,
  ]);
});

// The gain is the next star's entry less the present one: 2500 - (-1500) = 4000. Stars 2 and 3
// both read the last entry, so nothing is added.
test.each([
  [0, 1, "-1500(+4000)"],
  [1, 2, "2500(+-1000)"],
  [2, 3, "1500"],
  [1, 0, "2500"],
])("an artifact with %i stars tells what star %i would change", (star, next, value) => {
  filled("{5,buffEffect,basePoint}");
  expect(getArtifactSkillDesc(1001, star, next)).toBe(`<span color='green'>${value}</span>`);
});
