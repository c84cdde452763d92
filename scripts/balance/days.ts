import "../../src/engine/headless.ts";
import { LoneWorld } from "../../server/people/LoneWorld.ts";
import { buildFirstCabins } from "../../server/rules/firstCabins.ts";
import { gain } from "../../server/rules/gain.ts";
import { login, logout } from "../../server/rules/login.ts";
import { lootOf } from "../../server/rules/loot.ts";
import { pay } from "../../server/rules/pay.ts";
import { winStage } from "../../server/rules/winStage.ts";
import { loadSetting } from "../../src/common/loadSetting.ts";
import { ConfigJsonCtrl } from "../../src/config/ConfigJsonCtrl.ts";
import { DBC } from "../../src/config/DBC.ts";
import { DBCConfig } from "../../src/config/DBCConfig.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { LevelDifficulty, StageType } from "../../src/model/chapters/storyTypes.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { findFreePlace } from "../../src/model/home/freePlace.ts";
import { CabinType, harvestType } from "../../src/model/home/homeTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemUseType } from "../../src/model/item/ItemUseType.ts";
import { Player } from "../../src/model/player/Player.ts";
import { setGlobalPlayer } from "../../src/model/player/rootPlayer.ts";
import {
  getDayBeginTime,
  now,
  setTimeOffset,
  TIME_DAY,
  TIME_HOUR,
  TIME_MINUTE,
} from "../../src/model/util/TimeUtil.ts";

// Days on the home ship, beside the stages that the player's strength is enough for: what each of them brings. Stages are
// taken as won, since what counts here is what they pay.

const { Money, HeroExp } = CurrencyType;
/** The player looks in three times a day. */
const VISITS = [8, 13, 21];
const VISIT_MS = 40 * TIME_MINUTE;
/** Function of the ship opens when this stage is won. */
const LAST_STAGE = 211002;
/** This part of what a day brings goes into gear and skills. */
const FOR_GEAR = 0.6;

const COLUMNS = [6, 8, 8, 10, 10, 10, 9, 9, 9];
const row = (...cells: (string | number)[]) =>
  print(cells.map((cell, i) => String(cell).padStart(COLUMNS[i])).join(""));
const print = console.log;

interface Day {
  stages: number;
  /** Gold and experience, of the stages and of the ship. */
  gold: [stages: number, ship: number];
  exp: [stages: number, ship: number];
  /** Stamina that came out of the kitchens. */
  meals: number;
}

class Simulation {
  readonly player = new Player();
  private readonly world: LoneWorld;
  private day!: Day;

  constructor() {
    const { player } = this;
    setGlobalPlayer(player);
    player.pid = 1;
    this.world = new LoneWorld(player, () => {}, true);
    this.call("Player.createPlayer", "试炼", 8, HeroSexEnum.Male);
    for (const vocation of [9, 1]) player.hero.addHero(vocation, 1, HeroSexEnum.None);
    for (const hero of Object.values(player.hero.heros)) hero.level = 7;
    for (const id of DBC.storyInstanceEasyChapter.keys()) if (id <= LAST_STAGE) player.storyInstance.star[id] = 3;
    if (!player.home.cabins[1]) buildFirstCabins(player);
    player.item.items[Money] = 100_000;
  }

  private call(path: string, ...args: unknown[]): any {
    return this.world.call(path, args);
  }

  /** Answers nothing where the rules refuse. */
  private attempt(path: string, ...args: unknown[]): any {
    try {
      return this.call(path, ...args);
    } catch {
      return undefined;
    }
  }

  live(): Day {
    this.day = { stages: 0, gold: [0, 0], exp: [0, 0], meals: 0 };
    return this.day;
  }

  visit() {
    login(this.player);
    this.lookAfterShip();
    this.fight();
    this.eat();
    this.fight();
    this.grow();
    setTimeOffset(now() + VISIT_MS - Date.now());
    logout(this.player);
  }

  private count(specs: readonly ItemSpec[] | undefined, source: 0 | 1) {
    for (const { cid, count } of specs ?? []) {
      if (cid === Money) this.day.gold[source] += count;
      if (cid === HeroExp) this.day.exp[source] += count;
    }
  }

  private lookAfterShip() {
    const { home } = this.player;
    for (const [key, cabin] of Object.entries(home.cabins)) {
      // Dormitories have no floor for coins.
      if (cabin.type === CabinType.Dormitory) continue;
      this.count(this.attempt("Home.harvest", harvestType.cabin, Number(key))?.items, 1);
      if (cabin.type === CabinType.Kitchen) this.cook(Number(key));
    }
    this.attempt("Home.levelupCabin");
    const kitchen = this.attempt("Home.createCabin", CabinType.Kitchen);
    if (kitchen) this.call("Home.putonCabin", kitchen, findFreePlace(home, CabinType.Kitchen));
  }

  /** Whatever gives the most strength. */
  private cook(key: number) {
    const kitchen = this.player.home.cabins[key];
    const dishes = kitchen.getKitchenLevelCfg()?.foodid ?? [];
    const strengthOf = (cid: number) => {
      const { useType, useParam } = DBC.item.need(cid);
      return useType === ItemUseType.PhysicalStrength ? useParam : 0;
    };
    for (const cid of dishes.toSorted((a, b) => strengthOf(b) - strengthOf(a))) {
      const [most] = kitchen.getCanCookNum(cid);
      if (most > 0 && strengthOf(cid) > 0) this.attempt("Home.cookAdd", key, cid, most);
    }
    this.attempt("Home.harvest", harvestType.kitchen, key);
  }

  private eat() {
    const { item } = this.player;
    for (const dish of item.bagDict.values()) {
      const cfg = dish.getCfg();
      if (!cfg || !DBC.homeFood.get(dish.cid)) continue;
      for (let left = dish.num; left > 0; left--) {
        const eaten = this.attempt("Item.useItem", dish.uid, 1, null);
        if (cfg.useType === ItemUseType.PhysicalStrength && eaten) this.day.meals += cfg.useParam;
        this.count(eaten?.items, 1);
      }
    }
  }

  /** The last stage of the story that he may enter, for as long as his strength lasts. */
  private fight() {
    const { player } = this;
    const { storyInstance } = player;
    const stages = DBC.storyInstanceEasyChapter
      .rows()
      .filter(({ type, cost }) => type === StageType.trunk && cost.length);
    for (;;) {
      const stage = stages.findLast(
        ({ id }) => storyInstance.star[id] && storyInstance.canFight(LevelDifficulty.Easy, id)[0],
      );
      if (!stage) return;
      pay(player, stage.cost);
      const spoils = winStage(player, LevelDifficulty.Easy, stage.id, []).flatMap(([, specs]) => specs);
      const groups = stage.stroyIds.flatMap((id) => DBC.storyInstance.get(id)?.seedGroup ?? []);
      const finds = groups.flatMap(([, group]) => {
        const { typeids = [], dropids = [] } = DBC.seedGroup.get(group) ?? {};
        return typeids.flatMap(() => lootOf(dropids));
      });
      this.count(gain(player, [...spoils, ...finds]).items, 0);
      this.day.stages += 1;
    }
  }

  private grow() {
    const { hero, item } = this.player;
    for (;;) {
      const next = Object.values(hero.heros)
        .filter((each) => each.canLevelupFromExp()[0])
        .sort((a, b) => a.level - b.level)[0];
      if (!next) break;
      this.call("Hero.levelup", next.uid);
    }
    // Who stands before an advancement has passed it by the next visit.
    for (const each of Object.values(hero.heros)) if (each.canLevelupFromExp()[1] === "rank_not_equal") each.level += 1;
    item.items[Money] = Math.floor(item.getItemNum(Money) * (1 - FOR_GEAR / VISITS.length));
  }
}

export async function playDays(days: number) {
  for (const method of ["log", "debug", "warn"] as const) console[method] = () => {};
  await loadSetting();
  await ConfigJsonCtrl.asyncLoadJson();
  DBCConfig.readTables();
  const simulation = new Simulation();
  const first = getDayBeginTime(Date.now()) + TIME_DAY;
  row("day", "level", "stages", "gold", "ship", "share", "exp", "ship", "meals");
  for (let day = 0; day < days; day++) {
    const today = simulation.live();
    for (const hour of VISITS) {
      setTimeOffset(first + day * TIME_DAY + hour * TIME_HOUR - Date.now());
      simulation.visit();
    }
    const { stages, gold, exp, meals } = today;
    const { home, hero } = simulation.player;
    const levels = `${home.level}/${hero.getMaxLevel}`;
    const share = `${Math.round((100 * gold[1]) / (gold[0] + gold[1]))}%`;
    row(day + 1, levels, stages, gold[0], gold[1], share, exp[0], exp[1], meals);
  }
}
