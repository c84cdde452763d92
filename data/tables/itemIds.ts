import { CurrencyType } from "../../src/model/item/CurrencyType.ts";

/** What the sources call the items that they give and take. */
export const ItemId = {
  ...CurrencyType,
  GuildMoney: 30,
  Flower: 10600,
  StarSand: 20020,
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
  FireGem: 20201,
  TideGem: 20202,
  Mushroom: 20301,
  DriedFish: 20302,
  MushroomSoup: 20311,
  DockHammer: 21101,
  GogglesCap: 22001,
  CogBracer: 22008,
} as const;

type ItemName = Exclude<keyof typeof ItemId, "None">;

/** A price or a reward: `items({ Money: 300, StarSand: 2 })`. */
export const items = (counts: { [K in ItemName]?: number }) =>
  Object.entries(counts).map(([name, count]): [cid: number, count: number] => [ItemId[name as ItemName], count]);
