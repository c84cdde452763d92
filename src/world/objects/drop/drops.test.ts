/*
 * Plays loot through a real World on a small map drawn in text: it is dropped, falls, lies or
 * flies off, and a hero takes it. Before each test the hooks build a new world, table rows and a
 * random source with the same seed, and `translating` answers the events that turn rewards into
 * entries. The tests move time themselves, either with `run`, which steps the clock and `dropMgr`
 * together, or with `dropMgr.update` alone. Results are read from the manager's lists and from
 * events that listeners collect, and where the server has to answer, its `rpc` is replaced.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { gamesetting } from "../../../../data/settings/gamesetting.ts";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Listening } from "../../../common/Listening.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { DropCreateTriggerType } from "../../../common/names/Icon.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { RV } from "../../../common/RV.ts";
import { seededRandom, setRandomSource } from "../../../common/random.ts";
import { clock } from "../../../engine/Clock.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import type { Reward } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { Icon } from "../../../ui/icon/Icon.ts";
import { Actor } from "../../actor/Actor.ts";
import { ActorType } from "../../actor/ActorType.ts";
import { Level } from "../../level/Level.ts";
import { mapOf, worldOf } from "../../testing/ground.ts";
import { useRows } from "../../testing/rows.ts";
import { World } from "../../World.ts";
import { spreadBossDrop } from "./bossLoot.ts";

const { Item, Equip, RecorverItem } = SpecialGachaType;
const [Coin, Sword, Gear, Bottle] = [CurrencyType.Money, 21001, 20021, 10603];
const [Crab, Cloud] = [100, 101];

/** The ledge on the right is higher than the start of what is thrown. */
const PLAN = `
  ....................
  ....................
  ....................
  ................####
  ................####
  ####..##############`;
/**
 * The top of the ground row in PLAN. Five open rows lie above it, which makes a tile 60 high and
 * puts the top of the ledge, in the fourth row, at 180.
 */
const FLOOR = 300;

let world: World;
let clearRows: () => void;
/** Rewards of the server become entries of lists, on the floor above. */
let translating: Listening<World>;

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "warn").mockImplementation(() => {});
  Object.assign(RV, { UI: { getMain: () => undefined, getClassByName: () => undefined } });
  // Columns that the loot rows share. They are spread into each row before the columns that set it
  // apart.
  const lying = { icon: "", spine: "", scale: 1, size: [60, 60], lifeTime: 0, refreshTime: 0, url: "", useParam: 0 };
  clearRows = useRows({
    skin: [],
    heroVocation: [],
    trap: [],
    quality: [],
    monster: [
      { id: Crab, type: 5, dropOffset: [0, 60] },
      { id: Cloud, type: 4, eliteType: 1, dropOffset: [0, 60] },
    ],
    item: [
      { id: Coin },
      { id: Sword, quality: 3 },
      { id: Gear },
      { id: 10536, useType: ItemUseType.GoldItem, useParam: 500 },
    ],
    lootControl: [
      { id: Coin, type: Item, ...lying },
      { id: CurrencyType.HeroExp, type: Item, ...lying },
      { id: 10536, type: Item, ...lying },
      { id: Gear, type: Item, ...lying, isInitCreator: true },
      { id: Sword, type: Equip, ...lying },
      { id: Bottle, type: RecorverItem, ...lying, triggerType: DropCreateTriggerType.skillTrigger, triggerParams: 7 },
    ],
  });
  const level = new Level(worldOf(mapOf(PLAN)));
  // The settings must be in place before the world is made and anything drops, as launch speeds,
  // batches and the order of groups are read from GG.Setting.
  Object.assign(GG.Setting, gamesetting, { CAMERA_DEFAULT_SCALE: 1 });
  world = new World(level);
  // With a fixed seed the throws, whose speeds are drawn at random, come out alike in each run.
  setRandomSource(seededRandom(1));
  translating = new Listening(world)
    .on(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHARESULT, (reward) => Icon.formatData(reward))
    .on(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHAID, (cid) => [{ type: 0, cid, num: 25_000 }]);
});
// The listener goes before its world does, and the rows stay until the world has been destroyed.
afterEach(() => {
  translating.end();
  world.destroy();
  clearRows();
  setRandomSource();
  vi.restoreAllMocks();
});

/**
 * Puts an actor 60 wide and 120 high on the floor and marks its platform, since no frame of the
 * actor itself is run that could let it land.
 */
const stand = (type: ActorType, id: number, x: number) => {
  const actor = new Actor(world, type, id, 60, 120);
  actor.setPosition(x, FLOOR);
  actor.markLandPlatform();
  return actor;
};

const reward = (...items: [cid: number, count: number][]): Reward => ({
  items: items.map(([cid, count]) => ({ cid, count })),
  itemsTemp: [],
});

/** Pictures that can't be had are told of on a later turn. */
async function run(seconds: number) {
  // Real timer turns let pending promises settle before the first frame, so `run(0)` does this and
  // nothing more.
  for (let i = 0; i < 5; i++) await new Promise((resolve) => setTimeout(resolve));
  for (let frame = 0; frame < seconds * 60; frame++) {
    // The clock counts in milliseconds, the manager in seconds. Both move by the same sixtieth of
    // a second.
    clock.step(1000 / 60);
    world.dropMgr.update(1 / 60);
  }
}

const lying = () => world.dropMgr.dropArray.map(({ dropItemData }) => dropItemData.cid);

test("the loot of a monster comes to lie or flies off, all of it reaches the hero, and is told once", async () => {
  const told: number[][] = [];
  const hear = (entries: { cid: number; num: number }[]) => told.push(...entries.map(({ cid, num }) => [cid, num]));
  // `told` is both the list and the owner of the listener, so `off` needs the same pair again.
  E.on(Rezirevaro.Evt.GET_DROP_REWARD, told, hear);
  const monster = stand(ActorType.Monster, Cloud, 600);
  world.setFocusActor(stand(ActorType.Hero, 1, 60));
  world.dropMgr.dropItemsByResult(monster, reward([Coin, 1200], [CurrencyType.HeroExp, 15], [Gear, 2], [Sword, 1]));
  // Experience is split into three pieces, but the list of what was told has 15 just once: one
  // piece carries the number and the others carry zero.
  expect(lying().filter((cid) => cid === CurrencyType.HeroExp)).toHaveLength(3);
  await run(3);
  // Three seconds are enough for coins and experience to be gone, while Gear and Sword still lie.
  // Five more bring those to the hero as well.
  expect(lying().sort()).toEqual([Gear, Sword]);
  for (const { y } of world.dropMgr.dropArray) expect(y).toBe(FLOOR);
  await run(5);
  E.off(Rezirevaro.Evt.GET_DROP_REWARD, told, hear);
  expect(lying()).toEqual([]);
  expect(told.filter(([, num]) => num > 0).sort()).toEqual(
    [
      [Coin, 1200],
      [CurrencyType.HeroExp, 15],
      [Gear, 2],
      [Sword, 1],
    ].sort(),
  );
});

test("nothing is lost in a wall, in a gap or on a ledge, however slow the pictures are", async () => {
  // With tiles of 60 the gap spans 240 to 360, so 270 and 330 are above it. The ledge starts at
  // 960: 930 and 955 are just before its wall, and 1190 at floor height is inside it.
  for (const x of [3, 270, 330, 930, 955, 1190]) {
    for (let i = 0; i < 10; i++) world.dropMgr.dropReward(reward([Gear, 1], [Coin, 1]), x, FLOOR);
  }
  await run(0);
  for (let i = 0; i < 60; i++) world.dropMgr.update(1 / 30);
  clock.step(1);
  const { dropArray } = world.dropMgr;
  // Six places, ten rounds and two kinds make 120. No actor is there to take any.
  expect(dropArray).toHaveLength(120);
  expect(dropArray.filter(({ isCollectable }) => !isCollectable)).toEqual([]);
  // What fell into the gap is below the floor and is left out here, though it too had to be
  // collectable. The rest must be at the height of the floor or the ledge, or ten pixels above.
  const grounds = new Set(dropArray.map(({ y }) => y).filter((y) => y <= FLOOR));
  for (const y of grounds) expect([FLOOR, FLOOR - 10, 180, 170]).toContain(y);
});

test("what is placed on the map lies still, is claimed, and some of it waits for its skill", async () => {
  // It has to return a promise, because `claim` puts a `catch` on the result. `pickupTemp` can be
  // left out: Gear has no item type in its row and is neither Honor nor Diamond, so `takeItem`
  // returns before that call.
  const claimed = vi.fn(async () => undefined);
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ storyInstance: { pickupSpecial: claimed } } as never);
  const { dropMgr } = world;
  const point = (id: number, dropId: number) => ({ id, dropId, x: 120, y: FLOOR, mapIndex: 0 });
  dropMgr.dropItemsByGachaId(point(5, Gear), 120, FLOOR);
  dropMgr.dropItemsByGachaId(point(6, Bottle), 300, FLOOR);
  expect(dropMgr.perfabDrop.map(({ x }) => x)).toEqual([120, 120]);
  // The trigger goes out twice, yet only one Bottle is on the list afterwards.
  for (let i = 0; i < 2; i++) E.event(Rezirevaro.Evt.CREATE_DROP, world, [DropCreateTriggerType.skillTrigger, 7]);
  expect(lying()).toEqual([Gear, Gear, Bottle]);
  await run(8);
  // Eight seconds with no hero change nothing. Once one stands nearby, six frames are enough, as
  // `takeItem` doesn't wait for the claim.
  expect(dropMgr.perfabDrop).toHaveLength(3);
  world.setFocusActor(stand(ActorType.Hero, 1, 100));
  await run(0.1);
  expect([claimed.mock.calls, lying()]).toEqual([
    [
      [Gear, 5],
      [Gear, 5],
    ],
    [Bottle],
  ]);
});

// Three pieces with a `useParam` of 500 are told as 1500, while money is told as its own number.
// What is counted stays `num` in both cases, so 3 and not 1500 in the first.
test.each([
  [10536, 3, "1500金币"],
  [CurrencyType.Money, 20000, "20000金币"],
])("a box pours gold for two seconds, tells its worth, and counts it once: %i", (cid, num, worth) => {
  const told = vi.fn();
  E.on(Evt.TIP_NOTICE, told, told);
  world.dropMgr.rewardBoxDropShow(reward([cid, num]), 400, FLOOR);
  // 130 frames are a little over two seconds, enough for the whole fountain.
  for (let i = 0; i < 130; i++) world.dropMgr.update(1 / 60);
  E.off(Evt.TIP_NOTICE, told, told);
  expect(told.mock.calls).toEqual([[worth]]);
  const counts = world.dropMgr.dropArray.map(({ dropItemData }) => dropItemData.num);
  expect(counts.length).toBeGreaterThan(150);
  expect(counts.filter((count) => count > 0)).toEqual([num]);
});

test("an altar is empty once everything from its boxes is picked up", async () => {
  const storyInstance = { rewardBoxFirstDrop: async () => reward([Coin, 40]) };
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ storyInstance } as never);
  const remove = useRows({ mapItemAltar: [{ id: 8, replaceAltar: 9 }, { id: 9 }] });
  const { rewardBoxMgr } = world;
  // Altar 9 is the one that the box names, and the row of 8 gives 9 as its replacement, so both
  // turn empty together. Altar 10 has no row and no box, and stays false.
  const isEmpty = () => [8, 9, 10].map((id) => rewardBoxMgr.isPickedUp(id));
  const point = { id: 4, x: 400, y: FLOOR, rewardAltarCid: 9, createPoints: new Map(), mapIndex: 0 };
  await rewardBoxMgr.openOneRewardBox(1, 1, point);
  await run(3);
  expect(isEmpty()).toEqual([false, false, false]);
  world.setFocusActor(stand(ActorType.Hero, 1, 60));
  await run(3);
  expect([lying(), isEmpty()]).toEqual([[], [true, true, false]]);
  remove();
});

test("pieces that lie one by one are counted one by one", () => {
  world.dropMgr.dropReward(reward([Sword, 3]), 400, FLOOR);
  // Equipment is split into pieces of one, unlike the two of Gear in the first test, which are
  // told as a single entry of 2.
  expect(world.dropMgr.dropArray.map(({ dropItemData }) => dropItemData.num)).toEqual([1, 1, 1]);
});

test("the purse of a boss bursts into coins that count once", async () => {
  world.dropMgr.dropItemsByResult(stand(ActorType.Monster, Crab, 400), reward([Coin, 40_000], [Gear, 1]));
  // 40,000 at 4,000 a coin gives ten coins, the first with the full number and nine with zero.
  // With Gear that is eleven pieces which fall one by one, and a second and a half lets the last
  // one down.
  for (let i = 0; i < 90; i++) world.dropMgr.update(1 / 60);
  const coins = world.dropMgr.dropArray.filter(({ dropItemData }) => dropItemData.cid === Coin);
  expect(coins.map(({ dropItemData }) => dropItemData.num).sort()).toEqual([...Array(9).fill(0), 40_000]);
});

test("much loot of a boss comes in batches", () => {
  const entries = (length: number) => Array.from({ length }, (_, cid) => ({ type: 0, cid, num: 1 }));
  // Tenths of a second, rounded, since the sums of intervals are fractions.
  const times = (length: number) => spreadBossDrop(entries(length)).map(([, seconds]) => Math.round(seconds * 10));
  expect(times(15)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14]);
  // Seventeen pieces make two batches of at most nine. The tenth piece starts the second batch at
  // 0.5 seconds, while the first is still falling until 0.8, so the times are not in ascending
  // order.
  expect(times(17)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 5, 6, 7, 8, 9, 10, 11, 12]);
  expect(Math.max(...times(60))).toBe(29);
});

test("a world that is gone drops nothing", () => {
  const monster = stand(ActorType.Monster, Crab, 600);
  const { dropMgr } = world;
  // This loot is dropped before the world goes, and the calls below come after. The last update is
  // a whole second long, so that anything still waiting would show up.
  dropMgr.dropItemsByResult(monster, reward([Gear, 1]));
  dropMgr.destroy();
  dropMgr.dropItemsByResult(monster, reward([Coin, 1]));
  dropMgr.dropReward(reward([Coin, 1]), 0, 0);
  dropMgr.rewardBoxDropShow(reward([Coin, 1]), 0, 0);
  dropMgr.dropItemsByPos([{ cid: Coin, num: 1 }], 0, 0, true);
  dropMgr.update(1);
  expect([dropMgr.dropArray, dropMgr.perfabDrop]).toEqual([[], []]);
});

test("in the first stage a find can lead to a screen, and doesn't stop the fight for good", async () => {
  const remove = useRows({ lootControl: [{ id: Gear, type: Item, size: [60, 60], scale: 1, jumpId: 7 }] });
  const levelDirector = { chapterID: GG.Setting.NOVICE_GUIDE_CHAPTERID };
  Object.assign(world, { mode: { levelDirector, rules: { stars: { addItem() {} } } } });
  const jump = vi.fn();
  E.on(FunJump.Evt.FUNCTION_JUMP, jump, jump);
  world.setFocusActor(stand(ActorType.Hero, 1, 400));
  world.dropMgr.dropReward(reward([Gear, 1]), 400, FLOOR);
  await run(8);
  E.off(FunJump.Evt.FUNCTION_JUMP, jump, jump);
  remove();
  // One call with `[7]` as its argument, and the world is not left paused.
  expect([jump.mock.calls, world.pause]).toEqual([[[[7]]], false]);
});
