export enum Evt {
  UPDATE_QUICKUSE_VIEW = "QUICKUSE_UPDATE_QUICKUSE_VIEW",
  /** Item, count. */
  GET_CHOOSE_ITEM_NUM = "QUICKUSE_GET_CHOOSE_ITEM_NUM",
  /** Item, count, chosen index. */
  GET_BOX_SELECT_ITEM_INDEX = "QUICKUSE_GET_BOX_SELECT_ITEM_INDEX",
  MAINCITY_OPEN_QUICKUSE = "QUICKUSE_MAINCITY_OPEN_QUICKUSE",
  /** Offer made during a fight. */
  BATTLE_OPEN_QUICKUSE = "QUICKUSE_BATTLE_OPEN_QUICKUSE",
  /** Item id. */
  CLOSE_QUICKUSE = "QUICKUSE_CLOSE_QUICKUSE",
  /** Query with one list holding the ids not to offer: the items to offer. */
  GET_USE_ITEM_LIST = "QUICKUSE_GET_USE_ITEM_LIST",
  /** Query: item ids not to offer again. */
  GET_NOT_USE_ITEM_CIDS = "QUICKUSE_GET_NOT_USE_ITEM_CIDS",
  /** Query with one list holding an item: the items of the same id. */
  GET_SAME_CID_ITEM_LIST = "QUICK_GET_SAME_CID_ITEM_LIST",
  /** Query: artifacts that can be put on at once. */
  GET_ARTIFACTS_LIST = "QUICKUSE_GET_ARTIFACTS_LIST",
  /** Kind, item uid. */
  GET_EQUIP_OR_ARTIFACT = "QUICKUSE_GET_EQUIP_OR_ARTIFACT",
  GET_NOT_USE_ARTIFACTS_CIDS = "QUICKUSE_GET_NOT_USE_ARTIFACTS_CIDS",
}

/** Who opened the use popup, and so whose events it answers with. */
export enum UseType {
  BAG = 1,
  QUICK_USE = 2,
}

/** Where the offer shows. */
export enum Type {
  MainCity = 1,
  Battle = 2,
}

export * as QuickUse from "./QuickUse.ts";
