/*
 * Looks for dead ends in the game that the tables describe: items asked for but not given, stages
 * that can't be entered, quests that can't be finished and previews that promise too much. Each
 * check gathers what the tables offer into sets and then holds every demand against them. Faults
 * are added to the caller's list and nothing is thrown, so one run finds them all. Absent tables
 * count as empty.
 */
import type { Source, SourceRow } from "../../../data/tables/source.ts";
import { Source as Progress, progressSources } from "../../../server/rules/questMeasures.ts";
import type { TableKey } from "../../../src/config/rows.ts";
import type { AnyColumn } from "../../../src/config/schema.ts";
import { isRun } from "../../../src/config/schema.ts";
import { tables } from "../../../src/config/tables/index.ts";
import { StageType } from "../../../src/model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../src/model/item/CurrencyType.ts";
import { ExperienceRewardType, GuideFinishType, GuideType } from "../../../src/model/quest/questTypes.ts";

type Row = Record<string, any>;
type Stage = SourceRow<"storyInstanceEasyChapter">;

/** Item lists that give. All others ask. */
const givingColumns = ["reward", "output", "decomposeReturn", "sessionReward"];

/** What these tables ask for is earned with other players, or in ways that no table tells. */
const forMany = /^(guild|arena)/;
const earnedOtherwise: number[] = [CurrencyType.RMB, CurrencyType.Smelt, CurrencyType.Arena, CurrencyType.Honor];

/** Nobody has to come for these. */
const handedInByFights: number[] = [
  GuideType.StoryTrunk,
  GuideType.StoryBranch,
  GuideType.StoryLoopFirst,
  GuideType.StoryLoop,
];

/** Finds what keeps a lone player from going on: the tables can be sound, each by itself, and make no game. */
export function checkGame(source: Source, faults: string[]) {
  const rowsOf = <K extends TableKey>(key: K) => (source[key] ?? []) as SourceRow<K>[];
  checkItems(source, faults);
  // This has to come before the quests, since those that ask for a stage are measured against the
  // stages found open here.
  const open = enterableStages(rowsOf("storyInstanceEasyChapter"), source, faults);
  checkQuests(source, open, faults);
  checkPreviews(source, faults);
}

/**
 * Loot leads to items in two steps: its entries name groups, and the rows of a group name items.
 * If loot 3 has the entry [4, 100] and group 4 has rows for the items 28 and 29, the function
 * returned gives [28, 29] for 3. An unknown loot or group gives an empty list. Both maps are built
 * once and serve every later call.
 */
const itemsOfLoot = (source: Source) => {
  const contents = new Map<number, number[]>();
  for (const { group = 0, cid = 0 } of source.lootGroup ?? []) {
    contents.set(group, [...(contents.get(group) ?? []), cid]);
  }
  const entries = new Map((source.loot ?? []).map(({ id, entry = [] }) => [id, entry]));
  return (id: number) => (entries.get(id) ?? []).flatMap(([group]) => contents.get(group) ?? []);
};

/**
 * The schema decides which columns are item lists, so a new column of the kind ItemSpec is checked
 * without a change here. A cost of [[20060, 1]] comes out as ["cost", [20060]]. Columns that the
 * schema doesn't know are passed over.
 */
function itemLists(key: TableKey, row: Row): [column: string, cids: number[]][] {
  const columns: Record<string, AnyColumn> = tables[key];
  return Object.keys(row).flatMap((name): [string, number[]][] => {
    const column = columns[name];
    return column && isRun(column) && column.spec === "ItemSpec"
      ? [[name, (row[name] as number[][]).map(([cid]) => cid)]]
      : [];
  });
}

/**
 * All tables are gone through before anything is compared, because the giver of an item may stand
 * in a later table than the one who asks. For each item only the last asker is kept, so an item
 * brings one fault however many rows want it.
 */
function checkItems(source: Source, faults: string[]) {
  const given = new Set([...earnedOtherwise, ...(source.lootGroup ?? []).map(({ cid }) => cid)]);
  const asked = new Map<number, string>();
  for (const key of Object.keys(source) as TableKey[]) {
    for (const row of (source[key] ?? []) as Row[]) {
      for (const [column, cids] of itemLists(key, row)) {
        for (const cid of cids) {
          if (givingColumns.includes(column)) given.add(cid);
          else if (!forMany.test(key) && column !== "costSameVocationStar") asked.set(cid, `${key} ${row.id}`);
        }
      }
      if (key.startsWith("shop")) given.add(row.deliveryParam);
    }
  }
  for (const { cumulativeId } of source.signin ?? []) given.add(cumulativeId);
  // Quests that want an item spent or gained ask for it just as a price does.
  for (const [kind, , , cid, from] of conditionsOf(source)) {
    if (kind === GuideFinishType.CostItem || kind === GuideFinishType.GetItem) asked.set(cid, from);
  }
  for (const [cid, from] of asked) {
    if (cid && !given.has(cid)) faults.push(`${from} asks for item ${cid}, which nothing gives`);
  }
}

/** Conditions of all quests and tasks, each with the row that it stands in. */
const conditionsOf = (source: Source): [...condition: [number, number, number, number], from: string][] =>
  (["guide", "task"] as const).flatMap((key) =>
    (source[key] ?? []).flatMap(({ id, complete = [] }) =>
      complete
        .flat()
        .map(([kind, least, count, target = 0]): [number, number, number, number, string] => [
          kind,
          least,
          count,
          target,
          `${key} ${id}`,
        ]),
    ),
  );

/** Stages that can be reached one after the other, by a player who gets all heroes and levels that there are. */
function enterableStages(stages: Stage[], source: Source, faults: string[]): Set<number> {
  // One hero is counted on top of the vocations that can be created, so the number is never below
  // 1.
  const heroes = (source.heroVocation ?? []).filter(({ canCreate }) => canCreate).length + 1;
  const topLevel = Math.max(0, ...(source.heroLevel ?? []).map(({ id }) => id));
  // Only the first row counts, so a daily stage must be open to a player at the lowest listed
  // vipLevel row.
  const daily = source.vipLevel?.[0]?.dailyStageTimes ?? [];
  const bossStages = new Set((source.worldBoss ?? []).map(({ mapId }) => mapId));
  const open = new Set<number>();
  // Gives the first reason that keeps a stage shut, or undefined if it can be entered now. The
  // stage before it is asked for last, so that a lack of the stage's own is named first. For a
  // daily stage, the number before the colon in subType counts from 1: "3:1" looks at daily[2],
  // and a 0 there shuts the stage.
  const reasonAgainst = ({ id, type, subType = "", prevID = 0, heroNum = 0, heroLevel = 0 }: Stage) => {
    if (type === StageType.BOSS && !bossStages.has(id)) return "no boss waits there";
    if (type === StageType.daily && !daily[Number(subType.split(":")[0]) - 1]) return "its kind has no times a day";
    if (heroNum > heroes) return `there are only ${heroes} heroes`;
    if (heroLevel > topLevel) return `heroes only reach level ${topLevel}`;
    return prevID > 0 && !open.has(prevID) ? `stage ${prevID} comes first` : undefined;
  };
  let before: number;
  // A stage may be listed before the one it depends on, so the passes go on until one opens
  // nothing new. With 3 after 2 after 1, listed in the order 3, 2, 1, the passes open 1, then 2,
  // then 3, and a fourth ends the loop. Stages that wait for each other in a ring stay shut.
  do {
    before = open.size;
    for (const stage of stages) if (!reasonAgainst(stage)) open.add(stage.id);
  } while (open.size > before);
  // Reasons are only reported now, since "comes first" may be untrue of a stage while passes are
  // still running.
  for (const stage of stages) {
    if (!open.has(stage.id)) faults.push(`stage ${stage.id} can't be entered: ${reasonAgainst(stage)}`);
  }
  return open;
}

function checkQuests(source: Source, stages: Set<number>, faults: string[]) {
  const quests = new Set((source.guide ?? []).map(({ id }) => id));
  const people = new Set((source.monster ?? []).map(({ id }) => id));
  const lines = new Set((source.npcChat ?? []).map(({ id }) => id));
  // Whoever gives a quest of the main line also says what it is about.
  const ofQuests = (source.guide ?? [])
    .filter(({ type, npcId }) => type === GuideType.Main && people.has(npcId ?? 0))
    .flatMap(({ complete = [] }) => complete.flat())
    .flatMap(([kind, , , target]) => (kind === GuideFinishType.Chat && lines.has(target) ? target : []));
  // A line can be heard if a monster row lists it, or if a quest of the main line with an existing
  // giver has it as its chat target.
  const chats = new Set([...(source.monster ?? []).flatMap(({ chatId = [] }) => chatId), ...ofQuests]);
  const jumps = new Set((source.functionJump ?? []).map(({ id }) => id));
  const spawned = new Set((source.storyInstance ?? []).flatMap(({ seedGroup = [] }) => seedGroup.map(([, id]) => id)));
  // A monster counts only if some storyInstance places its group. A group that merely has a row in
  // seedGroup makes nobody killable.
  const monsters = new Set(
    (source.seedGroup ?? []).flatMap(({ id, typeids = [] }) => (spawned.has(id) ? typeids : [])),
  );
  // Kinds that are missing here have no check on their target. A new kind whose target names a row
  // needs an entry.
  const targets: Partial<Record<GuideFinishType, Set<unknown>>> = {
    [GuideFinishType.Chat]: chats,
    [GuideFinishType.KillMonster]: monsters,
    [GuideFinishType.KillSeedGroup]: spawned,
    [GuideFinishType.Chapter]: stages,
    [GuideFinishType.FinishStory]: stages,
    [GuideFinishType.DailyStage]: stages,
    [GuideFinishType.FinishTask]: quests,
    [GuideFinishType.NpcTaskChat]: quests,
    [GuideFinishType.OpenUI]: jumps,
  };
  for (const [kind, , , target, from] of conditionsOf(source)) {
    // A target of 0 asks for nothing in particular and passes. KillMonster 77 fails when 77 is in
    // no placed group. A kind whose progress comes from nowhere fails whatever its target is.
    const isKnown = target === 0 || (targets[kind as GuideFinishType]?.has(target) ?? true);
    if (progressSources[kind as GuideFinishType] === Progress.Nowhere || !isKnown) {
      faults.push(`${from} can't be finished: nothing brings about ${GuideFinishType[kind]} ${target || ""}`.trim());
    }
  }

  for (const { id, type = 0, taskType = 0 } of source.guide ?? []) {
    if (taskType > 0 && handedInByFights.includes(type))
      faults.push(`guide ${id}: somebody takes it back, but fights hand in quests of the type ${GuideType[type]}`);
  }

  // Daily quests are left out of the sum, as their points depend on how long somebody plays. If
  // the others give 10 and 20, a row that needs 40 is a fault and one that needs 30 is not.
  const lasting = (source.guide ?? []).filter(({ type }) => type !== GuideType.EveryDay);
  const points = lasting.reduce((sum, { rewardPoint = 0 }) => sum + rewardPoint, 0);
  for (const { id, type, experiencePoint = 0 } of source.experiencePoints ?? []) {
    // Gifts may wait for what every day brings, companions not.
    if (type !== ExperienceRewardType.GachaReward && experiencePoint > points)
      faults.push(`experiencePoints ${id}: all quests together give only ${points} points`);
  }
}

function checkPreviews(source: Source, faults: string[]) {
  const itemsOf = itemsOfLoot(source);
  const compare = (from: string, shown: (number | undefined)[], loots: (number | undefined)[]) => {
    // Loot ids that are 0 or absent hold nothing and are skipped.
    const held = new Set(loots.flatMap((id) => (id ? itemsOf(id) : [])));
    for (const cid of shown) if (!held.has(cid!)) faults.push(`${from} shows item ${cid}, which it never gives`);
  };
  // The item id is the part before the first semicolon: "28;0;0;10" shows item 28.
  for (const { id, lootIds = [], lootShows = [] } of source.itemBox ?? []) {
    compare(
      `itemBox ${id}`,
      lootShows.map((text) => Number(text.split(";")[0])),
      lootIds,
    );
  }
  for (const { id, rewardFirst, reward, starRewards = [], showRewards = [] } of source.storyInstanceEasyChapter ?? []) {
    // Parts are split at underscores, and only entries that start with 1 are compared as items:
    // "1_28" shows item 28, while "2_28" is passed over.
    const shown = showRewards.map((text) => text.split("_").map(Number)).filter(([kind]) => kind === 1);
    compare(
      `stage ${id}`,
      shown.map(([, cid]) => cid),
      [rewardFirst, reward, ...starRewards],
    );
  }
}
