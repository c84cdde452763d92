import { DBC } from "../../src/config/DBC.ts";
import { LevelDifficulty, StageType } from "../../src/model/chapters/storyTypes.ts";
import { findFreePlace } from "../../src/model/home/freePlace.ts";
import { CabinType, harvestType } from "../../src/model/home/homeTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemUseType } from "../../src/model/item/ItemUseType.ts";
import { ShopType } from "../../src/model/shop/shopTypes.ts";
import { sumOf } from "../../src/model/util/Util.ts";
import { NetMgr } from "../../src/net/NetMgr.ts";
import type { Day } from "./Day.ts";
import { claim, grow, openBoxes, saveUp, team } from "./grow.ts";

const rpc = () => NetMgr.inst.rpc;
const { Easy } = LevelDifficulty;

/** Lets minutes pass, and tells whether the player still has time. */
type Spend = (minutes: number) => boolean;

export interface Habits {
  name: string;
  /** When he comes, and for how long. */
  hours: number[];
  minutes: number;
  /** What he buys each week. */
  diamonds: number;
  visit: (day: Day, spend: Spend) => Promise<void>;
}

/** Functions that open on the way. */
const SHIP = 45;
const DAILY = 51;

/** With the ways there and back, in minutes. */
const FIGHT = 2;
const DUEL = 0.7;
const A_LOOK = 0.5;

const times = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

/** Whatever waits behind a red dot. */
async function takeGifts(day: Day) {
  const { signin, mail, onLine, functionOpen } = rpc();
  const today = day.player.signin.getDaysCanSign();
  await day.book("sign-in", () => signin.signin(today));
  for (const id of DBC.signin.keys()) await day.book("sign-in", () => signin.getRewardBox(id));
  await day.book("arena", () => mail.recvAll());
  for (const key of times(5)) await day.book("online", () => onLine.recvOnlineReward(key));
  for (const id of DBC.functionOpen.keys()) await day.book("quests", () => functionOpen.recvReward(id));
  await day.book("quests", claim);
  await day.book("boxes", openBoxes);
}

/** Once for nothing, and for the price of a cup of tea as often as it may be. */
async function shakeTree(day: Day) {
  while (await day.book("tree", () => rpc().moneyTree.shake()));
}

async function workForGuild(day: Day) {
  const { guild } = rpc();
  if (!(await guild.getInfo())) {
    const [open] = await guild.getList();
    await guild.applyJoin(open.uid);
  }
  await day.book("guild", () => guild.donate(1));
  for (const index of [2, 1, 0]) {
    await day.book("guild", () => guild.completeTask(index));
  }
  if (day.player.guild.canRefreshTask()) await day.book("guild", () => guild.refreshTask(true));
  for (const index of [0, 1, 2]) await day.book("guild", () => guild.acceptTask(index));
  for (const { uid } of team())
    for (const skill of DBC.guildTech.keys()) while (await day.book("guild", () => guild.techLevelup(uid, skill)));
}

/** Bills buy nothing elsewhere. */
async function visitBlackMarkets(day: Day) {
  const { blackMarket } = day.player;
  for (const market of DBC.blackMarket.keys())
    for (const [place, { cid }] of blackMarket.getMarketGoods(market).entries())
      if (blackMarket.getGoodsCost(cid)[0].cid === CurrencyType.Bill)
        await day.book("boxes", () => rpc().blackMarket.buy(market, place));
}

async function lookAfterShip(day: Day) {
  const { home } = day.player;
  const calls = rpc().home;
  for (const [key, cabin] of Object.entries(home.cabins)) {
    // Dormitories have no floor for coins.
    if (cabin.type === CabinType.Dormitory) continue;
    await day.book("ship", () => calls.harvest(harvestType.cabin, Number(key)));
    if (cabin.type === CabinType.Kitchen) await cook(day, Number(key));
  }
  await day.book("ship", () => calls.levelupCabin());
  await day.book("ship", async () => {
    const kitchen = await calls.createCabin(CabinType.Kitchen);
    await calls.putonCabin(kitchen, findFreePlace(home, CabinType.Kitchen)!);
  });
}

/** Whatever gives the most strength. */
async function cook(day: Day, key: number) {
  const kitchen = day.player.home.cabins[key];
  const strengthOf = (cid: number) => {
    const { useType, useParam } = DBC.item.need(cid);
    return useType === ItemUseType.PhysicalStrength ? useParam : 0;
  };
  const dishes = (kitchen.getKitchenLevelCfg()?.foodid ?? []).filter((cid) => strengthOf(cid) > 0);
  for (const cid of dishes.toSorted((a, b) => strengthOf(b) - strengthOf(a))) {
    const [most] = kitchen.getCanCookNum(cid);
    if (most > 0) await day.book("ship", () => rpc().home.cookAdd(key, cid, most));
  }
  await day.book("ship", () => rpc().home.harvest(harvestType.kitchen, key));
}

/** Eats and drinks for strength, at last for diamonds. */
async function refresh(day: Day): Promise<boolean> {
  const { item } = day.player;
  for (const food of item.bagDict.values())
    if (food.getCfg()?.useType === ItemUseType.PhysicalStrength && !food.isExpired()) {
      const source = DBC.homeFood.get(food.cid) ? "ship" : "boxes";
      return day.book(source, () => rpc().item.useItem(food.uid, 1, null));
    }
  if (await saveUp()) return false;
  const [tea] = DBC.shopSpecial.keys();
  return day.book("boxes", () => rpc().shop.buy(ShopType.Special, tea, 1));
}

type Stage = ReturnType<typeof stages>[number];
const stages = () => DBC.storyInstanceEasyChapter.rows();

/** Goes on with the story if the team is strong enough, else where most can be won. */
function choose({ player }: Day): Stage | undefined {
  const { star } = player.storyInstance;
  const strength = sumOf(team().map((hero) => hero.getFightScore()));
  const open = stages().filter(
    ({ id, type, cost, totalCombatEffectiveness }) =>
      cost.length > 0 &&
      totalCombatEffectiveness <= strength &&
      (type === StageType.trunk || type === StageType.daily) &&
      player.storyInstance.canFight(Easy, id)[0],
  );
  const isDaily = ({ type }: Stage) => type === StageType.daily && player.functionOpen.isFunctionOpen(DAILY);
  return (
    open.find(({ id, type }) => type === StageType.trunk && !star[id]) ??
    // The hardest that he can win pays most, and what the first of them pays is had elsewhere, too.
    open
      .filter(isDaily)
      .sort((a, b) => a.totalCombatEffectiveness - b.totalCombatEffectiveness)
      .at(-1) ??
    open.findLast(({ type }) => type === StageType.trunk)
  );
}

/** What a hunt for coins brings whoever strikes on. */
const COINS = 60_000;

/** Fights are taken as won: what counts here is what they pay. */
async function win(stage: Stage) {
  const { storyInstance } = rpc();
  const [first, ...others] = stage.stroyIds;
  await storyInstance.enterStoryInstance(Easy, stage.id, first);
  for (const map of [first, ...others]) {
    if (map !== first) await storyInstance.changeInstance(map, first);
    for (const [, group] of DBC.storyInstance.need(map).seedGroup)
      for (const monster of DBC.seedGroup.get(group)?.typeids ?? []) await storyInstance.monsterDie(monster, group);
  }
  await storyInstance.fight(Easy, stage.id, 3, stage.storyStar, COINS, []);
}

/** Fights for as long as there is time and strength, and grows between fights. */
async function fight(day: Day, spend: Spend, growUp: () => Promise<unknown>) {
  for (;;) {
    await growUp();
    const stage = choose(day);
    if (!stage) {
      if (await refresh(day)) continue;
      return;
    }
    const source = stage.type === StageType.daily ? "daily" : "stages";
    if (!(await day.book(source, () => win(stage)))) return;
    day.stages += 1;
    await takeGifts(day);
    if (!spend(FIGHT)) return;
  }
}

async function duel(day: Day, spend: Spend, most = Infinity) {
  const { arena } = rpc();
  const uids = team().map(({ uid }) => uid);
  for (const isAttack of [true, false]) await arena.setTeam(uids, isAttack);
  for (let isFought = true; isFought && most > 0; most--) {
    await day.book("arena", async () => {
      isFought = (await arena.match()).matchPid > 0;
    });
    if (isFought && !spend(DUEL)) return;
  }
}

/** Does all that a day has to offer. */
async function careful(day: Day, spend: Spend) {
  await takeGifts(day);
  await shakeTree(day);
  await day.book("training", () => rpc().training.recvDrop());
  spend(A_LOOK);
  if (day.player.functionOpen.isFunctionOpen(SHIP)) {
    await lookAfterShip(day);
    spend(2 * A_LOOK);
  }
  if (day.player.storyInstance.star[1]) {
    await workForGuild(day);
    spend(A_LOOK);
  }
  await visitBlackMarkets(day);
  await duel(day, spend, A_FEW);
  await fight(day, spend, grow);
  await duel(day, spend);
  await saveUp();
}

/** Duels before the day's fights: the season pays in diamonds. */
const A_FEW = 3;

export const players: Habits[] = [
  {
    name: "Lazy",
    hours: [20],
    minutes: 10,
    diamonds: 0,
    // What a red dot, an errand or a lack leads him to, and never more.
    visit: async (day, spend) => {
      await takeGifts(day);
      await shakeTree(day);
      await visitBlackMarkets(day);
      await fight(day, spend, grow);
    },
  },
  { name: "Pays nothing", hours: [20], minutes: 20, diamonds: 0, visit: careful },
  { name: "Sensible", hours: [8, 13, 21], minutes: 20, diamonds: 300, visit: careful },
  // As often there as the last one: whoever pays is to be days ahead of him, not weeks.
  { name: "Sensible, pays nothing", hours: [8, 13, 21], minutes: 20, diamonds: 0, visit: careful },
];
