export enum Evt {
  UPDATE_ROLE_BAG = "BAG_UPDATE_ROLE_BAG",
  /** Item, count. */
  GET_CHOOSE_ITEM_NUM = "BAG_GET_CHOOSE_ITEM_NUM",
  /** Item, count, chosen index. */
  GET_BOX_SELECT_ITEM_INDEX = "BAG_GET_BOX_SELECT_ITEM_INDEX",
  /** Query: the sorted items of the bag. */
  GET_BAG_LIST_DATA = "BAG_GET_BAG_LIST_DATA",
  /** Query with one list holding `useParam` of a box: what it can contain. */
  GET_BOX_USE_GACHARESULT = "BAG_GET_BOX_USE_GACHARESULT",
  /** Query with one list, item and whether for all heroes: whether and on whom it fits. */
  GET_IS_CAN_QUICK_PUTON = "BAG_GET_IS_CAN_QUICK_PUTON",
  /** Query with one list, item and whether for all heroes: whether and where it replaces another. */
  GET_IS_CAN_REPLACE = "BAG_GET_IS_CAN_REPLACE",
  /** Query: the items of the warehouse. */
  GET_WAREHOUSE_LIST_DATA = "BAG_GET_WAREHOUSE_LIST_DATA",
  /** Query: points that smelting gives. */
  GET_SMELT_POINT = "BAG_GET_SMELT_POINT",
  /** Query: items that can be smelted, by uid. */
  GET_CAN_SMELT_UID_DICT = "BAG_GET_CAN_SMELT_UID_DICT",
  /** Query: whether an item can be put on. */
  GET_IS_CAN_PUTON = "BAG_GET_IS_CAN_PUTON",
  /** Query: where to put panels. */
  GET_MAINVIEWTIPCONTAINER = "BAG_GET_MAINVIEWTIPCONTAINER",
  GET_SELECT_HERO_UID = "BAG_GET_SELECT_HERO_UID",
  JUMP_WING_GEM_VIEW = "BAG_JUMP_WING_GEM_VIEW",
}

/** Events of the buttons on an item panel. Each carries the item. */
export enum TipBtnEm {
  USE = "BAG_ITEM_USE",
  COMPOSE = "BAG_ITEM_COMPOSE",
  PUTON = "BAG_EQUIP_PUTON",
  REPLACE = "BAG_EQUIP_REPLACE",
  SHOW = "BAG_ITEM_SHOW",
  SELL = "BAG_ITEM_SELL",
  RENEW = "BAG_ITEM_RENEW",
  IDENTIFY = "BAG_EQUIP_IDENTIFY",
  MOSAIC = "BAG_EQUIP_MOSAIC",
  PUTIN_WAREHOUSE = "BAG_ITEM_PUTIN_WAREHOUSE",
  PUTOUT_WAREHOUSE = "BAG_ITEM_PUTOUT_WAREHOUSE",
}

export * as Bag from "./Bag.ts";
