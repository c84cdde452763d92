/*
 * Finds ids that point to rows which don't exist. Most links are described by data: item lists are
 * recognised from the schema, other columns from the map of references, and one loop sends both
 * through the same lookup. Links packed inside pairs, objects or texts can't be described that way
 * and are unpacked by hand afterwards. Last come the rows that a fight needs and the ids that
 * actors of different kinds share. All faults go into the caller's list, so the build can report
 * them together.
 */
import type { Source, SourceRow } from "../../../data/tables/source.ts";
import { checkRows } from "../../../src/battle/checkRows.ts";
import type { TableKey } from "../../../src/config/rows.ts";
import type { AnyColumn } from "../../../src/config/schema.ts";
import { isRun } from "../../../src/config/schema.ts";
import { tables } from "../../../src/config/tables/index.ts";

/**
 * Columns are looked up by names known only at run time, which the exact row types wouldn't allow.
 */
type Row = Record<string, any>;

/** Columns that name rows of another table, one or a list of them. 0 and -1 name none. */
const references: { [K in TableKey]?: { [C in keyof SourceRow<K>]?: TableKey } } = {
  altar: {
    lootId: "loot",
    seedGroupId: "seedGroup",
    triggerId: "trigger",
    productId: "altar",
    interactorItemId: "item",
  },
  artifacts: { vocation: "heroVocation", skill: "skill", mainSkillID: "skill", effSkilID: "skill" },
  artifactsInjectCost: { item: "item" },
  blackMarketGoods: { market: "blackMarket" },
  buffEffect: { buffID: "buff" },
  chapter: { sceneID: "map", openCondition: "storyInstanceEasyChapter" },
  equip: { id: "item", vocation: "heroVocation", entryCompId: "equipEntryComp", equip_skills: "skill" },
  equipCompose: { id: "equip", prevEquip: "equip" },
  equipEntry: { skill: "skill" },
  equipEntryComp: { entryIds: "equipEntry" },
  expression: { bubbleID: "bubble" },
  feel: { vocations: "heroVocation", expressionID: "expression" },
  functionJump: { funOpenId: "functionOpen" },
  functionOpen: { completeTask: "guide", noviceId: "noviceGuide" },
  gate: { storyInstance: "storyInstance", gateId: "gate" },
  gemstone: { id: "item" },
  guide: {
    npcId: "monster",
    gotoNpcId: "monster",
    overNpcId: "monster",
    jumpId: "functionJump",
    reward: "loot",
    preNoviceId: "noviceGuide",
    afNoviceId: "noviceGuide",
    firstChatId: "npcChat",
    finishChatId: "npcChat",
    storyInstanceId: "storyInstanceEasyChapter",
  },
  heroVocation: {
    btId: "behaviorTree",
    skin: "skin",
    skills: "skill",
    weaponId: "weapon",
    weaponIdTest: "equip",
    expressions: "expression",
  },
  horse: { skill: "skill", quality: "quality" },
  horseTalent: { vocation: "heroVocation" },
  historicalRemains: { groupId: "seedGroup" },
  homeBridgeLevel: { shipID: "ship" },
  homeCabin: { cabinmapId: "map" },
  homeCabinLevel: { rewardLootId: "loot" },
  homeDecrate: { suitId: "homeDecrateSuit", homeDecrateTask: "task", suitDailyTaskId: "task" },
  homeDecrateSuit: { decrate: "homeDecrate", attId: "homeDecrateAttribute" },
  homeFood: { id: "item" },
  homeKitchenLevel: { foodid: "homeFood" },
  homeRoomDeafultDecrate: { groundId: "homeDecrate", wallId: "homeDecrate", topId: "homeDecrate" },
  image: { skinId: "skin" },
  item: { quality: "quality", access: "functionJump", vocation: "heroVocation" },
  itemBox: { lootIds: "loot" },
  legacy: { skill: "skill", vocation: "heroVocation" },
  legacyLibrary: { legacies: "legacy" },
  lootControl: { id: "item", lootSound: "sound", groundSound: "sound", pickSound: "sound", jumpId: "functionJump" },
  lootGroup: { cid: "item" },
  map: { bgm: "sound" },
  mapItemAltar: { replaceAltar: "mapItemAltar" },
  monster: {
    attribute: "attribute",
    natkSkillID: "skill",
    skills: "skill",
    skin: "skin",
    btId: "behaviorTree",
    behitSound: "sound",
    wakeupSound: "sound",
    chatId: "npcChat",
    funcJumpIds: "functionJump",
    interfaceEject: "functionJump",
  },
  noviceGuide: { nextStep: "noviceGuide" },
  npcChat: { next: "npcChat", jumpId: "functionJump", noviceId: "noviceGuide", npcVoice: "sound" },
  npcTask: { cid: "heroVocation", taskIds: "task" },
  pet: { id: "item", skin: "skin", natkSkillID: "skill", skills: "skill", btId: "behaviorTree" },
  play: { mapId: "map", chapterId: "storyInstanceEasyChapter" },
  robot: { voc: "heroVocation", weaponId: "weapon", equips: "equip", skin: "skin", btId: "behaviorTree" },
  seedGroup: { dropids: "loot" },
  ship: { btId: "behaviorTree", attribute: "attribute", skinId: "skin" },
  signin: { cumulativeId: "item" },
  skill: { projectile: "projectile" },
  skillClient: {
    id: "skill",
    castSoundId: "sound",
    effectSoundId: "sound",
    behitSoundId: "sound",
    hitEventSound: "sound",
    VFXStartSound: "sound",
    shockScreenId: "shockScreen",
    actShockId: "shockScreen",
    launchShockId: "shockScreen",
    hitShockId: "shockScreen",
  },
  skilleffect: { skillID: "skill" },
  storyInstance: { mapId: "map", gate: "gate", trap: "trap", trigger: "trigger" },
  storyInstanceEasyChapter: {
    chapterId: "chapter",
    VisibleId: "storyInstanceEasyChapter",
    prevID: "storyInstanceEasyChapter",
    gateId: "gate",
    stroyIds: "storyInstance",
    legacyLibrary: "legacyLibrary",
    rewardFirst: "loot",
    starRewards: "loot",
    reward: "loot",
    monsterIds: "monster",
    guideIds: "guide",
  },
  storyInstanceHardChapter: {
    chapterId: "chapter",
    prevID: "storyInstanceHardChapter",
    gateId: "gate",
    stroyIds: "storyInstance",
    rewardFirst: "loot",
    reward: "loot",
    monsterIds: "monster",
  },
  task: { npcId: "monster", jumpId: "functionJump", reward: "loot" },
  trainingMap: { playId: "play", seedGroup: "seedGroup" },
  trap: { natkSkillID: "skill", attribute: "attribute", skin: "skin" },
  trigger: {
    changeChapter: "storyInstanceEasyChapter",
    npcChat: "npcChat",
    noviceId: "noviceGuide",
    guideIds: "guide",
    triggerID: "trigger",
    interfaceEject: "functionJump",
    enableRewardAltar: "mapItemAltar",
    changeBgm: "sound",
    enterBigWorld: "chapter",
  },
  wing: { id: "item" },
  wingCore: { id: "item" },
  wingGem: { id: "item" },
  weapon: { ArtifactParts: "artifactsParts" },
  worldBoss: { monsterId: "monster", mapId: "storyInstanceEasyChapter" },
};

/** The player's home, to which quests lead as if it were a stage. */
const HOME = 150101;

/** Item lists whose first number is no item. */
const otherTuples = ["artifactsAddStar.costSameVocationStar"];

/** Actors are looked up by these ids across all kinds, and heroes have 1 to 5. */
const actors: TableKey[] = ["monster", "pet", "trap"];
const LAST_HERO = 5;

/** Finds rows that name others which don't exist, and rows that a fight can't do without. */
export function checkReferences(source: Source, faults: string[]) {
  const rowsOf = (key: TableKey) => (source[key] ?? []) as Row[];
  const ids = new Map<TableKey, Set<unknown>>();
  // The set of ids of a table is made when it is first asked for and then kept, so source must not
  // change during the check. An absent table has an empty set, so every link into it is a fault.
  const has = (key: TableKey, id: unknown) => {
    if (!ids.has(key)) ids.set(key, new Set(rowsOf(key).map((row) => row.id)));
    return ids.get(key)!.has(id);
  };
  // Takes a single id, a list of ids or nothing at all, as flat makes a list of each. Nothing, 0
  // and -1 pass, and HOME passes for every target table, not just for stages. A cost of item 404
  // in task 1 becomes "task 1: cost names item 404, which doesn't exist".
  const need = (from: string, column: string, key: TableKey, named: unknown) => {
    for (const id of [named].flat())
      if (id && id !== -1 && id !== HOME && !has(key, id))
        faults.push(`${from}: ${column} names ${key} ${id}, which doesn't exist`);
  };

  for (const key of Object.keys(source) as TableKey[]) {
    const columns: Record<string, AnyColumn> = tables[key];
    // The item lists of a table are worked out once from its schema and then used for all of its
    // rows. Names in otherTuples have the same shape but start with another number, which would be
    // looked up as an item by mistake.
    const itemLists = Object.keys(columns).filter((name) => {
      const column = columns[name];
      return isRun(column) && column.spec === "ItemSpec" && !otherTuples.includes(`${key}.${name}`);
    });
    // In an item list only the first number of each entry is an id: [[404, 2]] looks up 404 and
    // leaves the 2 alone. Columns from the references are handed over whole, and a row without
    // such a column raises no fault.
    for (const row of rowsOf(key)) {
      const from = `${key} ${row.id}`;
      for (const name of itemLists) for (const [cid] of row[name] ?? []) need(from, name, "item", cid);
      for (const [name, target] of Object.entries(references[key] ?? {})) need(from, name, target, row[name]);
    }
  }

  // Loot entries name the group column of lootGroup, not its ids, so the lookup by id can't serve
  // here. Loot 3 with the entry [8, 100] is a fault if no lootGroup row has the group 8.
  const groups = new Set(rowsOf("lootGroup").map((row) => row.group));
  for (const { id, entry } of rowsOf("loot"))
    for (const [group] of entry) if (!groups.has(group)) faults.push(`loot ${id}: no item is in its group ${group}`);
  // Each pair holds a spawner and then a group, and only the group names a row. The pair [1, 101]
  // looks up seedGroup 101.
  for (const { id, seedGroup = [] } of rowsOf("storyInstance"))
    for (const [, group] of seedGroup) need(`storyInstance ${id}`, "seedGroup", "seedGroup", group);
  // Three columns of a trigger pack their ids differently. In seedGroup they are the values of an
  // object, in createLoot they follow a colon in a text, and in triggerSeedID they are the second
  // and third number of each entry.
  for (const { id, triggerSeedID = [], seedGroup = {}, createLoot = [] } of rowsOf("trigger")) {
    need(`trigger ${id}`, "seedGroup", "seedGroup", Object.values(seedGroup));
    // The text "1:30" names loot 30. The part after the colon has to become a number, because the
    // set of ids holds numbers and would not find the text.
    for (const entry of createLoot) need(`trigger ${id}`, "createLoot", "loot", Number(entry.split(":")[1]));
    for (const [, group, appearance] of triggerSeedID) {
      need(`trigger ${id}`, "triggerSeedID", "seedGroup", group);
      need(`trigger ${id}`, "triggerSeedID", "monsterAppear", appearance);
    }
  }
  // The same column points into two tables: groups of type 7 hold robots, all others monsters.
  // This is why typeids can't stand among the references, which allow one target for a column.
  for (const { id, type, typeids } of rowsOf("seedGroup"))
    need(`seedGroup ${id}`, "typeids", type === 7 ? "robot" : "monster", typeids);

  // Only the first number of comboSkill is a skill id, so the rest of the list isn't looked up.
  for (const { id, comboSkill = [] } of rowsOf("skill")) need(`skill ${id}`, "comboSkill", "skill", comboSkill[0]);
  // checkRows returns its faults as a list, unlike the checks here, which add to the one they are
  // given.
  faults.push(...checkRows(source));

  // One map serves all the actor tables, so an id may appear only once among them. The order of
  // actors decides who is blamed: with a monster 90 and a pet 90, the monster is entered first and
  // the pet is reported. A repeated id within one table is caught too.
  const taken = new Map<number, TableKey>();
  for (const key of actors)
    for (const { id } of rowsOf(key)) {
      if (id <= LAST_HERO) faults.push(`${key} ${id}: ids up to ${LAST_HERO} belong to the heroes`);
      // The lookup must come before the id is entered below, or each row would clash with itself.
      if (taken.has(id)) faults.push(`${key} ${id}: ${taken.get(id)} has a row of that id too`);
      taken.set(id, key);
    }
}
