/*
 * Tests the building of the tables in two ways. The real tables are built once into a temporary
 * folder and loaded through the game's own reader into DB, which the tests of the whole sample
 * game then use. The other tests hand small made-up sources to one checker each and compare the
 * full list of faults, wording and order included. The folder, DB and the global player are shared
 * state, set up before the tests or within them and cleared at the end.
 */
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { plans } from "../../data/maps/plans/index.ts";
import type { Source } from "../../data/tables/source.ts";
import { readData } from "../../src/common/readData.ts";
import { BuffEffectType } from "../../src/config/BuffEffectType.ts";
import { ConfigJsonCtrl } from "../../src/config/ConfigJsonCtrl.ts";
import { DB, Lang } from "../../src/config/DB.ts";
import { DBCConfig } from "../../src/config/DBCConfig.ts";
import { StageType } from "../../src/model/chapters/storyTypes.ts";
import { Player } from "../../src/model/player/Player.ts";
import { setGlobalPlayer } from "../../src/model/player/rootPlayer.ts";
import { GuideFinishType, GuideType } from "../../src/model/quest/questTypes.ts";
import { TriggerPlayTypeEnum } from "../../src/story/triggers/triggerTypes.ts";
import { checkGame } from "./tables/checkGame.ts";
import { checkReferences } from "./tables/checkReferences.ts";
import { checkScripts } from "./tables/checkScripts.ts";
import { checkTriggers } from "./tables/checkTriggers.ts";
import { toRawTable } from "./tables/toRawTable.ts";
import { buildTables } from "./tables.ts";

const { MapCoord, ActorGroupDead } = TriggerPlayTypeEnum;

const folder = mkdtempSync(join(tmpdir(), "tables-"));

// The steps build on each other: the file has to be written before it can be read and handed on.
// buildTables throws on any fault, so a fault in the real tables also keeps the tests with made-up
// rows from running.
beforeAll(async () => {
  await buildTables(folder);
  vi.spyOn(console, "log").mockImplementation(() => {});
  ConfigJsonCtrl.init(readData(readFileSync(join(folder, ConfigJsonCtrl._JsonPath), "utf8"), "zmjson"));
  DBCConfig.readTables();
});

// DB is an imported object that can't be replaced from here, so it is emptied key by key.
afterAll(() => {
  rmSync(folder, { recursive: true });
  vi.restoreAllMocks();
  setGlobalPlayer(undefined);
  for (const name in DB) delete DB[name as keyof typeof DB];
  DBCConfig.cbGet = DBCConfig.cbKeys = undefined;
});

// The second line shows that texts are loaded too and that Lang puts its further argument into
// them.
test("the sample game has every table", () => {
  expect(ConfigJsonCtrl.missing).toEqual([]);
  expect(Lang("notEnough", "金币")).toBe("金币不足");
});

// Each source holds just the tables that its case needs, since checkGame takes an absent table as
// empty. Exactly one fault may come out, so a new case must be sound in everything else. The stage
// for two heroes fails because no vocation is listed, which leaves a count of 1.
test.each<[string, Source, string]>([
  [
    "a price in something that nobody gives",
    { equipIdentify: [{ id: 1, cost: [[20060, 1]] }] },
    "equipIdentify 1 asks for item 20060, which nothing gives",
  ],
  [
    "a quest for a foe who comes nowhere",
    { guide: [{ id: 5, complete: [[[GuideFinishType.KillMonster, 0, 1, 77]]] }] },
    "guide 5 can't be finished: nothing brings about KillMonster 77",
  ],
  [
    "a quest for a deed that can't be done",
    { task: [{ id: 6, complete: [[[GuideFinishType.HeroChangeName, 0, 1]]] }] },
    "task 6 can't be finished: nothing brings about HeroChangeName",
  ],
  [
    "a quest that is handed in before its person hears of it",
    { guide: [{ id: 7, type: GuideType.StoryBranch, taskType: 1 }] },
    "guide 7: somebody takes it back, but fights hand in quests of the type StoryBranch",
  ],
  [
    "a stage behind a boss who isn't there",
    { storyInstanceEasyChapter: [{ id: 1, type: StageType.BOSS }] },
    "stage 1 can't be entered: no boss waits there",
  ],
  [
    "a stage for more heroes than there are",
    { storyInstanceEasyChapter: [{ id: 2, heroNum: 2 }] },
    "stage 2 can't be entered: there are only 1 heroes",
  ],
  [
    "a box that shows what isn't in it",
    { itemBox: [{ id: 1, lootIds: [3], lootShows: ["28;0;0;10"] }], loot: [{ id: 3, entry: [[4, 100]] }] },
    "itemBox 1 shows item 28, which it never gives",
  ],
])("%s stops the build", (_, source, fault) => {
  const faults: string[] = [];
  checkGame(source, faults);
  expect(faults).toEqual([fault]);
});

test("a script that waits for its buff's effects needs one of the kind DUMMY", () => {
  const faults: string[] = [];
  // 1000297 has its DUMMY effect and passes, 1000305 has none and is named. Buff 7 has none
  // either, but no waiting script bears its number, so it stays out of the list.
  const buff = [{ id: 1000297 }, { id: 1000305 }, { id: 7 }] as Source["buff"];
  checkScripts({ buff, buffEffect: [{ id: 1, buffID: 1000297, buffType: BuffEffectType.DUMMY }] }, faults);
  // Its class gets the hook from the one that it extends.
  expect(faults).toEqual(["buff 1000305: its script waits for an effect of the kind DUMMY"]);
});

test("a team of all vocations grows to the highest level", () => {
  const player = new Player();
  setGlobalPlayer(player);
  const uids = [8, 9, 1, 2].map((vocation) => player.hero.addHero(vocation, 1, vocation === 8 ? 1 : 0));
  // This relies on the level rows standing in rising order, so that the last key is the highest
  // level.
  const topLevel = DB.HeroLevelJson.keys().at(-1)!;
  for (const uid of uids) {
    const hero = player.hero.getHero(uid)!;
    // The score is read before the level changes, because the same hero object is altered in
    // place.
    const young = hero.getFightScore();
    hero.level = topLevel;
    expect(hero.getFightScore()).toBeGreaterThan(young);
    expect(Object.values(hero.skill.skills).every((skill) => DB.SkillJson.get(skill.cid))).toBe(true);
  }
});

test("cells that don't fit their column are named", () => {
  const faults: string[] = [];
  // Both rows have the id 7, which brings the last fault. The unknown column is reported before
  // the bad cell, although cd comes first in the row.
  toRawTable("skill", [{ id: 7, cd: "x", speed: 1 }, { id: 7 }], faults);
  expect(faults).toEqual([
    "skill 7: no column is called speed",
    'skill 7: cd is "x" and no whole number',
    "skill 7: the id stands twice",
  ]);
});

// The pet case needs an item 90 as well, because the id of a pet must name an item. Without that
// row a second fault would appear and the comparison would fail.
test.each([
  [
    "an item that doesn't exist",
    { task: [{ id: 1, cost: [[404, 2]] }] },
    "task 1: cost names item 404, which doesn't exist",
  ],
  ["a skill without effects", { skill: [{ id: 9 }] }, "skill 9: it has no effects and can't be cast"],
  ["a monster with a hero's id", { monster: [{ id: 5 }] }, "monster 5: ids up to 5 belong to the heroes"],
  [
    "a monster and a pet of one id",
    { monster: [{ id: 90 }], pet: [{ id: 90 }], item: [{ id: 90 }] },
    "pet 90: monster has a row of that id too",
  ],
  ["loot from nowhere", { loot: [{ id: 3, entry: [[8, 100]] }] }, "loot 3: no item is in its group 8"],
])("%s is found", (_, source, fault) => {
  const faults: string[] = [];
  checkReferences(source as never, faults);
  expect(faults).toEqual([fault]);
});

// Each trigger is laid over a stage with group 101 at spawner 1. The second case looks for group
// 102 there. The third names both 101 and 9, and only 9 is reported, since 101 does come to the
// stage.
test.each([
  ["an area that isn't drawn", { type: MapCoord, seedType: [4] }, "yard has no TriggerArea 4"],
  ["monsters who stand elsewhere", { triggerSeedID: [[1, 102, 1]] }, "group 102 isn't at spawner 1 of storyInstance 3"],
  [
    "the death of somebody who never comes",
    { type: ActorGroupDead, seedType: [101, 9] },
    "group 9 never comes to storyInstance 3",
  ],
  ["a story in no language", { animation: "once upon a time" }, "animation can't be read"],
])("a trigger with %s is found", (_, trigger, fault) => {
  const faults: string[] = [];
  const stage = { id: 3, mapId: 1103, seedGroup: [[1, 101]], trigger: [7] };
  checkTriggers({ trigger: [{ id: 7, ...trigger }], storyInstance: [stage] }, plans, faults);
  expect(faults).toEqual([`trigger 7: ${fault}`]);
});
