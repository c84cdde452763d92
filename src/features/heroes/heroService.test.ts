/*
 * Exercises the hero features on small tables and hand-made worlds, with no server, screen or real
 * skeleton files. A test usually makes a player, puts a world into `heroServices` through
 * `enterWorld`, calls the feature and compares what it returns, what hangs on the actors or what
 * `hear` has noted in `heard`. Time is moved by hand: `turn` lets pending promises settle,
 * `endEffect` stops an effect, and `clock.run` advances the engine clock. The bus, the services
 * and the current world are shared by the whole module, so whatever a test puts there has to be
 * taken out again before the next one.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { Role } from "../../common/names/Role.ts";
import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { RV } from "../../common/RV.ts";
import { StatType } from "../../config/StatType.ts";
import { clock } from "../../engine/Clock.ts";
import { Node } from "../../engine/Node.ts";
import { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import { EquipPos } from "../../model/equip/EquipPos.ts";
import { getFightHigherHero } from "../../model/hero/getFightHigherHero.ts";
import type { Player } from "../../model/player/Player.ts";
import { base, heroTables, newPlayer, Ore, Sword } from "../../model/testing/heroTables.ts";
import { installTables } from "../../model/testing/tables.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { current } from "../../world/current.ts";
import { changeActorSkSlot } from "../../world/look/changeActorSkSlot.ts";
import { worldServices } from "../../world/services.ts";
import { WorldType } from "../../world/WorldType.ts";
import * as attributes from "./attributes.ts";
import * as advice from "./equipAdvice.ts";
import { HeroMgr } from "./HeroMgr.ts";
import { LevelUpEffects } from "./LevelUpEffects.ts";
import { NewHeroShow } from "./NewHeroShow.ts";
import { Resurgence } from "./Resurgence.ts";
import * as paths from "./resourcePaths.ts";
import { StatTips } from "./StatTips.ts";
import type { HeroActor, HeroUnit, HeroWorld } from "./services.ts";
import { heroServices } from "./services.ts";

const { LevelUp } = Role.LevelUpType;

/**
 * Listeners are registered under this one object, and `E.off` is given the same one to find them
 * again.
 */
const owner = {};
/** What the bus tells while a test runs. */
let heard: unknown[][];
/**
 * Keeps the very function given to `E.on`, because taking a listener off needs that function.
 * There is one entry per event, so a test should call `hear` once for an event; a second call
 * would replace the entry of the first.
 */
const listeners = new Map<string, (...args: unknown[]) => void>();
function hear(event: string) {
  // Notes the name of the event first and its arguments after it, so `[UI_FIGHT_TIP, 0, 10]` is
  // one event with two arguments.
  const listen = (...args: unknown[]) => void heard.push([event, ...args]);
  listeners.set(event, listen);
  E.on(event, owner, listen);
}

beforeEach(() => {
  heard = [];
  // Returned because Vitest waits for a promise and calls a returned function after the test. The
  // rows are uneven on purpose of the tests below: the second head has no `iconFemale`, the third
  // attribute isn't marked visible, and the attribute with the lowest id belongs to the later
  // group.
  return installTables({
    ...heroTables,
    heroVocation: [
      { ...heroTables.heroVocation[0], skin: 1, spine: "stand", pic: "hero_8", icon: "boy" },
      { ...heroTables.heroVocation[1], pic: "hero_2", icon: "bell" },
    ],
    skin: [{ id: 1, res: "3001", file: "A" }],
    head: [
      { id: 1, iconMale: "m", iconFemale: "f" },
      { id: 2, iconMale: "m" },
    ],
    equipGainWay: [{ id: 3, gainWayDesc: ["打怪", "商店"] }],
    attributeType: [
      { id: 1, attType: StatType.DEF, attMod: 1, fightType: 2, isVisible: true },
      { id: 2, attType: StatType.ATK, attMod: 1, fightType: 1, isVisible: true },
      { id: 3, attType: StatType.ATK, attMod: 3, fightType: 1 },
    ],
  });
});

afterEach(() => {
  for (const [event, listen] of listeners) E.off(event, owner, listen);
  listeners.clear();
  vi.restoreAllMocks();
  // Empties the object key by key instead of replacing it, since the features hold a reference to
  // this same object. Without it the world of one test would still be there in the next.
  for (const name of Object.keys(heroServices)) delete heroServices[name as keyof typeof heroServices];
});

/**
 * The least that can be played: one bone, no slots and a single animation. Each call builds a new
 * template.
 */
const template = () =>
  new SkeletonTemplate("effect.sk", {
    width: 1,
    height: 1,
    bones: [{ name: "root" }],
    slots: [],
    animations: [{ name: "play", duration: 100 }],
  });

/**
 * Has just the fields that these tests rely on, hence the cast. Each call makes a new
 * `skeletonBody`, so two actors with the same `typeID` don't share their effects.
 */
const actor = (typeID: number) =>
  ({
    type: ActorType.Hero,
    typeID,
    x: 5,
    y: 6,
    width: 10,
    height: 20,
    skeletonBody: new Node(),
  }) as unknown as HeroActor;

/** A chapter's world with these heroes in it. */
function enterWorld(actors: HeroActor[], more: Partial<HeroWorld> = {}) {
  // `more` is spread last and so replaces the defaults, for instance with a loader that fails. The
  // object is made once per call, so that `heroServices.world()` gives the same world each time it
  // is asked.
  const world = { isChapter: true, actors, textLayer: new Node(), loadSkeleton: async () => template(), ...more };
  heroServices.world = () => world;
}

const effectsOn = ({ skeletonBody }: HeroActor) => skeletonBody!.children.filter((child) => child instanceof Skeleton);
/**
 * A timer fires after the promise callbacks that are already queued, so a skeleton that loads at
 * once is in place when this resolves.
 */
const turn = () => new Promise((resolve) => setTimeout(resolve));
/**
 * Stands in for the end of the animation. The wait afterwards gives the next effect in the queue
 * time to load.
 */
async function endEffect(on: HeroActor) {
  effectsOn(on)[0].emit("stopped");
  await turn();
}

describe("answers of the server", () => {
  // Builds the raw text of an answer with one patch entry for each changed path. The entries carry
  // no values, so a test sets the new state on the player itself before it passes the answer on.
  const answer = (path: string, ...changed: string[]) =>
    JSON.stringify({ type: "RpcResponse", path, patch: changed.map((one) => ({ path: one })) });

  // The tips are made before the level changes, so that there is a gain to tell. It stands in the
  // first of four fields parted by bars, and the fields without a gain stay empty.
  test("show in a chapter what each hero has gained", () => {
    const player = newPlayer();
    const tips = new StatTips();
    enterWorld([actor(1)]);
    hear(Evt.TIP_SHOW_HERO_BASE_ATTR);
    player.hero.main.level = 2;
    tips.readAnswer(answer("Equip.puton", "fightScore"));
    expect(heard).toEqual([
      [
        Evt.TIP_SHOW_HERO_BASE_ATTR,
        "10|||",
        expect.any(Node),
        expect.objectContaining({ x: 5, y: 6, typeID: 1 }),
        10,
        20,
      ],
    ]);
  });

  test("add up for level-ups until their effect ends", () => {
    const player = newPlayer();
    const tips = new StatTips();
    enterWorld([actor(1)]);
    hear(Evt.TIP_SHOW_HERO_BASE_ATTR);
    for (const level of [2, 3]) {
      player.hero.main.level = level;
      tips.readAnswer(answer("Hero.levelup", "hero.heros.1.level", "fightScore"));
    }
    // Both answers have been read by now, yet nothing has been shown: gains from level-ups are
    // held back until `showLevelUpGains`.
    expect(heard).toEqual([]);
    tips.showLevelUpGains(actor(1));
    // The first call shows the sum of both levels, 20 and 3, and uses it up. The second therefore
    // has four empty fields.
    tips.showLevelUpGains(actor(1));
    // An entry starts with the name of the event, so the text is at index 1 and the level-up mark
    // at index 6.
    expect(heard.map(([, text, , , , , isLevelUp]) => [text, isLevelUp])).toEqual([
      ["20|3||", true],
      ["|||", true],
    ]);
  });

  test("refresh what shows items, once for each known one", () => {
    newPlayer();
    hear(Evt.REFRESH_ITEM);
    const tips = new StatTips();
    tips.readAnswer(answer("Shop.buy", "item.items.11", "item.items.29", "item.items.777", "item.bagDict._obj.4"));
    tips.readAnswer(answer("Player.createPlayer", "item.items.11"));
    // Counted over both answers, which together name item 11 twice, 29 and 777 once and one entry
    // of the bag.
    expect(heard).toHaveLength(2);
  });

  // The cases go from text that isn't JSON, through JSON of the wrong kind, to a `patch` that is
  // null or holds null. Reading must survive them all, as the text comes from outside.
  test.each(["{", "null", "[]", "5", '{"patch":null}', '{"patch":[null]}'])(
    "are passed over when they read %s",
    (text) => {
      newPlayer();
      expect(() => new StatTips().readAnswer(text)).not.toThrow();
    },
  );

  test("the popup of the fight score rolls from the last one shown", () => {
    const player = newPlayer();
    // One instance serves all four scores, because the score shown last is remembered in it. The
    // first 0 and the repeated 10 change nothing and bring no popup; 25 then rolls from 10.
    const tips = new StatTips();
    hear(Evt.UI_FIGHT_TIP);
    for (const score of [0, 10, 10, 25]) {
      player.fightScore = score;
      tips.updateHeroFightScore();
    }
    expect(heard).toEqual([
      [Evt.UI_FIGHT_TIP, 0, 10],
      [Evt.UI_FIGHT_TIP, 10, 25],
    ]);
  });
});

describe("level-up effects", () => {
  test("play one after another, three at most, and tell when a hero has had all of his", async () => {
    const [first, second] = [actor(1), actor(2)];
    enterWorld([first, second]);
    const ended: number[] = [];
    const effects = new LevelUpEffects(({ typeID }) => ended.push(typeID));
    // Four requests for hero 1 and one for hero 2, all made before the first skeleton has loaded.
    for (let i = 0; i < 4; i++) effects.add(LevelUp, 1);
    effects.add(LevelUp, 2);
    await turn();
    // Numbers of effects left on hero 1 after each ending: the second follows the first, the third
    // follows the second, and no fourth comes.
    for (const left of [1, 1, 0]) {
      // Checked before each ending, so the callback may come with the third ending and no sooner.
      expect(ended).toEqual([]);
      await endEffect(first);
      expect(effectsOn(first)).toHaveLength(left);
    }
    // Hero 1 is reported once, not once per effect, and the request for hero 2 has put nothing on
    // him.
    expect([ended, effectsOn(second).length]).toEqual([[1], 0]);
  });

  test("that can't be loaded make way for others", async () => {
    const [first, second] = [actor(1), actor(2)];
    enterWorld([first, second], { loadSkeleton: () => Promise.reject(new Error("gone")) });
    const effects = new LevelUpEffects(() => {});
    effects.add(LevelUp, 1);
    // The failed load has to settle while its own world is still in place; only then is the world
    // replaced by one that can load.
    await turn();
    enterWorld([first, second]);
    // Uses the same `effects` as before, which shows that a failure doesn't leave the queue
    // blocked.
    effects.add(LevelUp, 2);
    await turn();
    expect([effectsOn(first).length, effectsOn(second).length]).toEqual([0, 1]);
  });

  test("that arrive after their world has gone are thrown away", async () => {
    const hero = actor(1);
    enterWorld([hero]);
    const effects = new LevelUpEffects(() => {});
    effects.add(LevelUp, 1);
    // Comes in the same turn as `add`, so the skeleton is still on its way and arrives after the
    // clearing.
    effects.clear();
    await turn();
    expect(effectsOn(hero)).toEqual([]);
  });

  test("play in every world, though a hero has grown where he wasn't to be seen", async () => {
    const hero = actor(1);
    newPlayer();
    const grow = () => HeroMgr.ins.onPlayLevelUpSpine(LevelUp, 1);
    enterWorld([]);
    // Hero 1 has no actor in this world, so there is nobody to carry the effect. `HeroMgr.ins` is
    // shared and outlives the world, so this request must not hold up later ones.
    grow();
    enterWorld([hero]);
    // The new world is in place before it is announced, as it would be for listeners that look at
    // it.
    E.event(Evt.UI_WORLD_LOADED, null, [WorldType.Rezirevaro]);
    grow();
    await turn();
    expect(effectsOn(hero)).toHaveLength(1);
  });
});

test("a new hero walks to his weapon alone, and then everybody is there again", () => {
  // Calls `arrived` at once, so the hero reaches any goal without walking.
  const walked = vi.fn((_platform: unknown, _x: number, arrived: () => void) => arrived());
  const inputs = { getInput: () => ({ Navigation: walked }) };
  const records = { artifactGetPoints: [{ id: 1, x: 700, y: 300 }] };
  const world = { records, level: { getLandPlatform: () => "ground" }, actors: [] as object[] };
  // The actors point to the world and the world to the actors, which is why the list starts empty
  // and is filled on the next line.
  const [old, young] = [1, 2].map((uid) => ({ ...actor(uid), visible: true, world, inputs, enableComp() {} }));
  world.actors.push(old, young);
  current.world = world as never;
  const handCtrlSwitches = vi.fn();
  worldServices.handCtrl = { handCtrlSwitches };
  RV.UI = { open: vi.fn() } as never;
  const show = new NewHeroShow();
  show.newHeroCreated(2);
  // Lets the delays before and after the walk pass on the engine clock, without real waiting.
  clock.run(1100);
  // Only the platform and the goal are compared: hero 2 is sent to x 700, the place of the
  // artifact point, while hero 1 is hidden.
  expect([old.visible, young.visible, walked.mock.calls[0].slice(0, 2)]).toEqual([false, true, ["ground", 700]]);
  expect(RV.UI.open).toHaveBeenCalledWith(UI.UICtrlEnum.ArtifactsGetCtrl);
  E.event(Rezirevaro.Evt.DROP_SWITCH_MAIN_WEAPON);
  clock.run(2200);
  // The order of the calls matters: the controls are switched off first and on again at the end.
  expect([old.visible, handCtrlSwitches.mock.calls]).toEqual([true, [[false], [true]]]);
  // `afterEach` clears `heroServices` but neither of these two, so they are reset here.
  current.world = worldServices.handCtrl = undefined;
});

test("a revival wakes the fallen after the count-down and gives the controls back", async () => {
  // One list for all that happens, so that the order across heroes, controls and fight can be
  // compared.
  const done: unknown[] = [];
  const unit = (data: HeroActor, dead: boolean) =>
    ({ data, isDead: () => dead, resurgenceUnit: () => done.push(data.typeID) }) as unknown as HeroUnit;
  const [first, second, third] = [actor(1), actor(2), actor(3)];
  const heroes = [unit(first, true), unit(second, false), unit(third, true)];
  // Heroes 1 and 3 are fallen and hero 2, who has the focus, is alive. Hence 1 and 3 are woken,
  // and control goes to 2.
  enterWorld([first, second, third], { fight: { heroUids: [1, 2, 3], focusHero: second, heroes } });
  heroServices.controlHero = (uid) => done.push(`control ${uid}`);
  heroServices.resumeFight = () => done.push("fight");
  hear(Rezirevaro.Evt.SHOW_COUNT_DOWN);

  new Resurgence().begin();
  // The count-down has been asked for, but nobody is woken before it is over.
  expect([heard.length, done]).toEqual([1, []]);
  E.event(Rezirevaro.Evt.TIME_COUNT_COMPLETE);
  // The second signal must change nothing, or the list below would hold the same steps twice.
  E.event(Rezirevaro.Evt.TIME_COUNT_COMPLETE);
  await turn();
  expect(done).toEqual([1, 3, "control 2", "fight"]);
});

describe("advice on gear", () => {
  const sword = (player: Player, value: number) => {
    const item = player.item.create(Sword, 1);
    // Sets the strength directly, so that swords of the same `cid` differ in this one value.
    item.equip!.baseAtt = [value];
    return item;
  };

  test("a sword is better for whoever has a weaker one or none", () => {
    const player = newPlayer();
    player.hero.addHero(2, 1, 2);
    // One above, one equal to and one below the 30 of the swords already worn. An equal sword
    // doesn't count as better.
    const [strong, equal, weak] = [31, 30, 29].map((value) => sword(player, value));
    const better = (item: typeof weak) => advice.getEquipIsBetterForAnyHero(EquipPos.Weapon, item);
    expect([better(strong), better(equal), better(weak)]).toEqual([true, false, false]);
    expect(advice.getEquipIsBetterForAnyHero(EquipPos.Finger, strong)).toBe(false);
    // With `false` only the heroes of the running fight are considered. No world has been entered,
    // so there are none and the answer is no.
    expect(advice.getEquipIsBetterForAnyHero(EquipPos.Weapon, strong, false)).toBe(false);
    expect(advice.getCurSlotEquipCanReplaceHeroUids(strong)).toEqual([1, 2]);
    expect(advice.getCurSlotNotEquipHeroUids(Sword)).toEqual([]);
    // With hero 2 unarmed even the sword of 29 is better for somebody, and he alone has the slot
    // free.
    player.hero.heros[2].equip.slots[EquipPos.Weapon].equip = null;
    expect([better(weak), advice.getCurSlotNotEquipHeroUids(Sword)]).toEqual([true, [2]]);
  });

  test("the best sword is the strongest, and the worn one among equals", () => {
    const player = newPlayer();
    const worn = player.hero.main.equip.slots[EquipPos.Weapon].equip!;
    sword(player, 30);
    // Both swords have 30. `getBestEquipByPos` puts the worn one first in its list, and it must
    // keep that place among equals, or heroes would be told to swap for nothing.
    expect(advice.getBestEquipByPos(1, EquipPos.Weapon, worn)).toBe(worn);
    const best = sword(player, 40);
    expect(advice.getBestEquipByPos(1, EquipPos.Weapon, worn)).toBe(best);
    // The list starts with position 1, so a position is found at its number less one.
    expect(advice.getCurrentBestEquipList(1)[EquipPos.Weapon - 1]).toBe(best);
  });

  test("a worn thing is found by its uid, one in the bag is not", () => {
    const player = newPlayer();
    const hero = player.hero.main;
    const { uid } = hero.equip.slots[EquipPos.Weapon].equip!;
    expect(advice.getHeroIsHaveEquip(uid)).toEqual([true, hero, EquipPos.Weapon]);
    expect(advice.getHeroIsHaveEquip(sword(player, 1).uid)).toEqual([false]);
    player.item.create(Ore, 1);
    // The ore is in the bag too, but it doesn't fit the position. Without a position everything
    // counts, which makes two.
    expect(advice.getEquipBagDatas(EquipPos.Weapon, 1)).toHaveLength(1);
    expect(advice.getEquipBagDatas()).toHaveLength(2);
  });

  test("ways to gear stand on a line each", () => {
    // The last line ends with a break as well, and a way without a row gives `undefined`, not an
    // empty text.
    expect([advice.getGainDesc(3), advice.getGainDesc(4)]).toEqual(["打怪\n商店\n", undefined]);
  });
});

test("a weapon's picture that comes late doesn't join the next weapon", () => {
  const arrive: ((picture: string) => void)[] = [];
  // Keeps the callbacks instead of loading, so that the test decides which picture arrives first.
  vi.spyOn(ResourceMgr, "load").mockImplementation((_url, _owner, done) => arrive.push(done as never) as never);
  const slots = new Map<string, unknown>([["A_wuqi_hammer", "old"]]);
  const skeleton = {
    slotNames: [...slots.keys()],
    // Writes into the map, which thus shows what each slot holds at the end.
    setSlotPicture: (slot: string, picture: unknown) => slots.set(slot, picture),
  } as unknown as Skeleton;
  changeActorSkSlot(skeleton, "equip/13/", ["A_wuqi_hammer"], ["hammer"], [], []);
  changeActorSkSlot(skeleton, "equip/13/", ["C_wuqi_sword"], ["sword"], [], []);
  // The newer weapon's picture arrives first. The late hammer must then be dropped, so its slot
  // stays null.
  arrive[1]("sword");
  arrive[0]("hammer");
  expect([...slots]).toEqual([
    ["A_wuqi_hammer", null],
    ["C_wuqi_sword", "sword"],
  ]);
});

test("the three strongest heroes fight, the older among equals", () => {
  const { hero } = newPlayer();
  // `addHero` returns the key of the new hero in `heros`. With the 90 of the first hero the scores
  // are 90, 120, 120 and 30, so heroes 2 and 3 lead in the order of their arrival, 1 follows and 4
  // stays out.
  for (const score of [120, 120, 30]) Object.assign(hero.heros[hero.addHero(2, 1, 0)], { getFightScore: () => score });
  Object.assign(hero.main, { getFightScore: () => 90 });
  expect(getFightHigherHero()).toEqual([2, 3, 1]);
});

test("stats are listed in the order of their map or their group", () => {
  newPlayer();
  const values = { 1: 10, 2: 20, 3: 30 };
  // The order of the keys has no effect, but a key named twice gives two lines: 3, 1, 3 becomes 1,
  // 3, 3.
  expect(attributes.getAttrDatas(values, [3, 1, 3]).map(({ type }) => type)).toEqual([1, 3, 3]);
  expect(attributes.getHeroAttrByFightType(1, false, 1)).toEqual([base(StatType.ATK, 140)]);
  // Group 1 comes before group 2 although the row of group 2 has the lowest id. The 0 belongs to
  // the row that isn't marked visible, which the call above leaves out.
  expect(attributes.getHeroAllAttr(1).map(({ value }) => value)).toEqual([140, 0, 5]);
});

test("pictures and skeletons depend on the hero's sex", () => {
  const player = newPlayer();
  player.hero.addHero(2, 1, 0);
  player.sex = 2;
  // Results are compared by position with the list below, so a new call needs its path at the same
  // place there. The second head shows the fallback: it has no female icon and gives `m`.
  expect([
    paths.getHeroSkinSpineUrlByUid(1),
    paths.getHeroSkinSpineUrlBySkinId(1, 0),
    paths.getHeroLiHuiSpineUrlByCid(8, 2),
    paths.getHeroActorHeadIconUrl(1),
    paths.getHeroActorHeadIconUrl(2, true),
    paths.getHeroHalfIconUrl(1),
    paths.getHeroHalfIconUrl(2),
    paths.getPlayerHeadIconUrl(1),
    paths.getPlayerHeadIconUrl(2),
    paths.getHeadBoxIcon(1),
  ]).toEqual([
    "dynamic/datas/skin/3001/A_1.sk",
    "dynamic/datas/skin/3001/A.sk",
    "dynamic/datas/skin/3001/stand_2.sk",
    "dynamic/datas/icon/head/boy_1.png",
    "dynamic/datas/heroPic/hero_2.png",
    "dynamic/datas/heroPic/half_hero_boy.png",
    "dynamic/datas/heroPic/half_hero_2.png",
    "dynamic/datas/icon/head/f.png",
    "dynamic/datas/icon/head/m.png",
    "",
  ]);
});

// A `male` folder is put in for hero 1 under `hero/F`. Common and monster effects keep their path,
// and so do those of hero 2.
test.each([
  ["hero/F/X.Y", 1, "hero/F/male/X_1.Y"],
  ["hero/common/X.Y", 1, "hero/common/X.Y"],
  ["monster/X.Y", 1, "monster/X.Y"],
  ["hero/F/X.Y", 2, "hero/F/X.Y"],
])("the effect %s of hero %i is %s", (path, uid, shown) => {
  newPlayer().hero.addHero(2, 1, 0);
  expect(paths.getHeroSkillEffUrl(actor(uid), path)).toBe(shown);
});
