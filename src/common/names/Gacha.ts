export enum Evt {
  /** Reward of the server; an event to raise when the panel closes, and its value. */
  GACHA_POP_REWARD_PANEL = "GACHA_POP_REWARD_PANEL",
  /** Reward of the server. */
  GACHA_POP_REWARD_TEXT = "GACHA_POP_REWARD_TEXT",
  /** Query with one list, loot id and whether to show drops by chance: entries of the loot. */
  GACHA_GET_DROPDATA_BY_GACHAID = "GACHA_GET_DROPDATA_BY_GACHAID",
  /** Query with one list, table row and column prefix such as "cost": entries of those columns. */
  GACHA_GET_DROPDATA_BY_OTHER_CONFIG = "GACHA_GET_DROPDATA_BY_OTHER_CONFIG",
  /** Query with one list, reward of the server and a flag: its entries. */
  GACHA_GET_DROPDATA_BY_GACHARESULT = "GACHA_GET_DROPDATA_BY_GACHARESULT",
  /** Table row. */
  GACHA_POP_REWARDUI_BY_REWARD_DROP = "GACHA_POP_REWARDUI_BY_REWARD_DROP",
  /** Loot id. */
  GACHA_POP_REWARDUI_BY_GACHAJSON_DROP = "GACHA_POP_REWARDUI_BY_GACHAJSON_DROP",
  /** Loot id. */
  GACHA_POP_NOTICETIP_BY_GACHAJSON_DROP = "GACHA_POP_NOTICETIP_BY_GACHAJSON_DROP",
  /** Table row. */
  GACHA_POP_NOTICETIP_BY_REWARD_DROP = "GACHA_POP_NOTICETIP_BY_REWARD_DROP",
  /** The item specs. */
  GACHA_GAIN_ITEM_CURRENCY = "GACHA_GAIN_ITEM_CURRENCY",
  GACHA_GAIN_ITEM_CURRENCY_MONEY = "GACHA_GAIN_ITEM_CURRENCY_MONEY",
  GACHA_GAIN_ITEM_CURRENCY_DIAMOND = "GACHA_GAIN_ITEM_CURRENCY_DIAMOND",
  GACHA_GAIN_ITEM_CURRENCY_HEROEXP = "GACHA_GAIN_ITEM_CURRENCY_HEROEXP",
  GACHA_GAIN_ITEM = "GACHA_GAIN_ITEM",
  /** The item specs. */
  GACHA_GAIN_ITEM_MATERIAL = "GACHA_GAIN_ITEM_MATERIAL",
  /** The item specs. */
  GACHA_GAIN_ITEM_EQUIP = "GACHA_GAIN_ITEM_EQUIP",
  /** The item specs. */
  GACHA_GAIN_ITEM_WING = "GACHA_GAIN_ITEM_WING",
  /** The item specs. */
  GACHA_GAIN_ITEM_PET = "GACHA_GAIN_ITEM_PET",
  /** The item specs. */
  GACHA_GAIN_ITEM_EXPPILL = "GACHA_GAIN_ITEM_EXPPILL",
  GACHA_GAIN_ARTIFACTS = "GACHA_GAIN_ARTIFACTS",
}

export enum GachaType {
  None = 0,
  Item = 1,
  Artifacts = 2,
  WingGem = 3,
}

export * as Gacha from "./Gacha.ts";
