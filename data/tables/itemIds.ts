/*
 * Gives item ids names, so that prices, rewards and loots can be written in words, and turns such
 * words into pairs of id and count. The currencies are spread in first and are named like the
 * other items. Since nothing here needs the item rows, loots.ts can use it and items.ts can use
 * loots.ts without a circle of imports.
 */
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";

/** What the sources call the items that they give and take. */
export const ItemId = {
  ...CurrencyType,
  StarSand: 27,
  GuildMoney: 30,
  Flower: 10600,
  StageStar: 10530,
  OldCoin: 10536,
  HotSoup: 10603,
  SoupKettle: 10604,
  ComboMark: 10605,
  Hourglass: 10606,
  BrassKey: 10607,
  Cogwheel: 20021,
  CloudCloth: 20022,
  FloatingWood: 20023,
  DeerReins: 20027,
  Magnifier: 20060,
  SignInTicket: 20061,
  ExpBottle: 20101,
  CoinBag: 20102,
  GingerTea: 20103,
  LampOil: 20104,
  NobleCard: 20105,
  DriftingBox: 20111,
  GiftBox: 20112,
  SignInBox: 20113,
  WisdomScroll: 20114,
  HotPie: 20115,
  FireGem: 20201,
  TideGem: 20202,
  GaleGem: 20203,
  Mushroom: 20301,
  DriedFish: 20302,
  MushroomSoup: 20311,
  FishPie: 20312,
  CloudFeast: 20313,
  HarbourSword: 21004,
  WindCutter: 21002,
  MorningStar: 21003,
  DockHammer: 21101,
  SteamHammer: 21102,
  Keel: 21103,
  GogglesCap: 22001,
  SilkCoat: 22002,
  LeatherGloves: 22003,
  ToolBelt: 22004,
  DeckBoots: 22005,
  CompassPendant: 22006,
  WatchChain: 22007,
  CogBracer: 22008,
  LanternImp: 1000001,
  CottonCloud: 1000002,
  WhaleCalf: 1000003,
  SpringFrog: 1000004,
  FirstWings: 2000001,
  DawnWings: 2000002,
} as const;

/**
 * "None" can't be the name of a price or a reward.
 */
type ItemName = Exclude<keyof typeof ItemId, "None">;

/**
 * Pairs keep the order of the keys: { Mushroom: 4, DriedFish: 2 } becomes [[20301, 4], [20302,
 * 2]].
 */
export type ItemCounts = { [K in ItemName]?: number };

/** A price or a reward: `items({ Money: 300, StarSand: 2 })`. */
export const items = (counts: ItemCounts) =>
  Object.entries(counts).map(([name, count]): [cid: number, count: number] => [ItemId[name as ItemName], count]);
