/*
 * Creates a player's role and keeps what belongs to the person: name, settings, texts stored for
 * the client, record points and rewards for time online. createPlayer works in a fixed order,
 * because later steps build on the hero it adds. The stored texts live in player.set.specialData,
 * where saveInfo and clearPlayerDate also write the record points, as a JSON list.
 */
import { ServerStorageKey } from "../../src/common/LocalStorageKey.ts";
import { DBC } from "../../src/config/DBC.ts";
import { DayResetDictType } from "../../src/model/days/dayResetTypes.ts";
import { MainHeroManVocation, MainHeroWoManVocation } from "../../src/model/hero/Hero.ts";
import { isGivenName } from "../../src/model/player/givenName.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import { buildFirstCabins } from "../rules/firstCabins.ts";
import { checkRoom, gain } from "../rules/gain.ts";
import { rollLoot } from "../rules/loot.ts";
import { isOpeningOver, LAST_OPENING } from "../rules/opening.ts";
import { plainName } from "../rules/plainName.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import { welcome } from "../rules/welcome.ts";
import { runCommand } from "./developer.ts";
import { checkSex } from "./heroes.ts";
import type { Caller, Service } from "./method.ts";
import { always, int, key, list, method, number, text, unwritten } from "./method.ts";

/** Sends a player straight into the harbour. */
const AFTER_OPENING = "file_guide_end";

/** The loot with which a new player begins. */
const FIRST_THINGS = 9001;
const FIRST_TITLE = 1;

/**
 * Characters in one entry; a text of exactly this length still passes.
 */
const MAX_FILE = 10_000;
/** Of all special data together: a player's whole file is written again and again while others wait. */
const MAX_FILES = 100_000;
const RECORD_POINTS = ServerStorageKey.RecordPointSaveId;

/** Clients may have stored anything under its key. */
function readList(text = "[]"): unknown[] {
  // A missing text reads as "[]". Broken JSON, or JSON that is no list, gives an empty list, so
  // that a bad entry can't stop the next record point from being saved.
  try {
    const list: unknown = JSON.parse(text);
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

/**
 * Validity and the store are judged by the plain form of the name, not by what was typed. The
 * store is asked last because it gives the name to this pid, and an invalid name must not get that
 * far.
 */
function takeName({ player, store }: Caller, typed: string) {
  const name = plainName(typed);
  if (!player.isValidPlayerName(name)) refuse("invalid_name");
  if (!store.takeName(name, player.pid)) refuse("name_in_use");
  player.name = name;
  // Until the player chooses a name, he goes by that of his hero.
  if (!isGivenName(name)) player.hero.main.name = name;
}

export const player: Service<"player"> = {
  createPlayer: method([text, int, int], (caller, name, vocation, sex) => {
    const { player, hasOpening } = caller;
    if (player.isCreated()) refuse("player_created");
    checkSex(sex);
    if (vocation !== MainHeroManVocation && vocation !== MainHeroWoManVocation) refuse("invalid_vocation");
    ensure(player.hero.canCreateHero(vocation));
    player.sex = sex;
    player.createTime = now();
    if (!hasOpening) {
      // Without the opening, the guide's file and the star of its last chapter are set by hand.
      player.guide.file = AFTER_OPENING;
      player.storyInstance.star[LAST_OPENING] = 1;
    }
    player.hero.addHero(vocation, 1, sex);
    // The day began without heroes, on whom its rewards depend.
    player.guide.setActiveCid();
    player.onLine.setCid();
    buildFirstCabins(player);
    gain(player, rollLoot(FIRST_THINGS));
    for (const head of DBC.head.keys()) player.set.addHeads(head);
    // Skipped if the tables have no such title.
    if (player.title.getCfg(FIRST_TITLE)) player.title.active(FIRST_TITLE);
    for (const skill of [ServerStorageKey.HandControlJumpState, ServerStorageKey.HandControlDushState]) {
      player.set.setSpecialData(skill, "1");
    }
    // Needs the hero added above, since takeName may write the name to player.hero.main as well.
    takeName(caller, name);
    welcome(player);
  }),
  changeName: method([text], takeName),
  getServerTime: () => now(),
  getServerOpenTime: ({ store }) => store.openTime,
  getNoticeList: always([]),
  getHorns: always([]),
  /** Begins the opening chapters anew. The role stays. */
  clearPlayerDate: ({ player }) => {
    const { storyInstance, set } = player;
    // Later it would bring back all coins and boxes that were taken once.
    if (isOpeningOver(player)) refuse("opening_over");
    for (const key of [ServerStorageKey.TriggerOnceTriggerIds, ServerStorageKey.RecordPointSaveId]) {
      set.setSpecialData(key, "[]");
    }
    storyInstance.clearTempData();
    storyInstance.trigger = {};
    storyInstance.instanceAltar = {};
    storyInstance.instanceCurrency = {};
    storyInstance.currencyCount = {};
    storyInstance.currencyCountHard = {};
    storyInstance.instanceTreasure = {};
    storyInstance.treasureCount = {};
    storyInstance.treasureCountHard = {};
  },
  set: method([int, list(number)], ({ player }, type, values) => {
    if (!values.length) refuse("invalid_param");
    ensure(player.set.checkCanSet(type, values));
    player.set.set(type, values);
  }),
  setSpecialData: method([key, text], ({ player }, id, data) => {
    // Measures the state as it would be after the write: the new text replaces the old one under
    // the same key, and keys count too. A new key of 10 characters with a text of 90 adds 100.
    const all = Object.entries({ ...player.set.specialData, [id]: data }).flat();
    if (data.length > MAX_FILE || all.join("").length > MAX_FILES) refuse("invalid_param");
    player.set.setSpecialData(id, data);
  }),
  execGMCmd: method([text], ({ player, isDeveloper }, command) => {
    if (!isDeveloper) refuse("invalid_permission");
    return runCommand(player, command);
  }),
  feedBack: method([text], ({ player }, message) =>
    console.log(`feedback of ${player.pid}: ${JSON.stringify(message)}`),
  ),
  /** A record point was reached: "map_point_name". */
  saveInfo: method([text], ({ player: { set } }, message) => {
    // What follows the second underscore is dropped: "12_3_gate" gives 12 and 3. Without an
    // underscore the point is undefined, and a word gives NaN; both fail the next check.
    const [map, point] = message.split("_", 2).map(Number);
    if (!int(map) || !int(point)) refuse("invalid_param");
    const reached = readList(set.specialData[RECORD_POINTS]);
    // Built anew from the numbers, so that "012_3" and "12_3" are the same point.
    const id = `${map}_${point}`;
    // A point reached again leaves the list as it is.
    if (!reached.includes(id)) set.setSpecialData(RECORD_POINTS, JSON.stringify([...reached, id]));
  }),
  changeHead: unwritten,
  changeHeadBorder: unwritten,
  receiveGift: always([false, "礼包码无效"] as const),
};

export const onLine: Service<"onLine"> = {
  recvOnlineReward: method([int], ({ player }, key) => {
    ensure(player.onLine.canRecvReward(key));
    // Keys count from 1, rewards from 0: key 1 takes reward[0]. A key beyond the list finds
    // nothing and is refused.
    const reward = find(player.onLine.getCfg()!.reward[key - 1], "invalid_key");
    // Checked before the reward is marked as taken, so a full bag doesn't cost the player his
    // reward.
    ensure(checkRoom(player, [reward]));
    player.dayReset.setDictValue(DayResetDictType.OnLineReward, key, 1);
    gain(player, [reward]);
    return reward;
  }),
};
