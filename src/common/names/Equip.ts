export enum Evt {
  /** The equipment. */
  EQUIP_EQUIPBAG_VIEW = "EQUIP_EQUIPBAG_VIEW",
  /** The equipment. */
  EQUIP_STRENGTH_VIEW = "EQUIP_STRENGTH_VIEW",
  /** The equipment. */
  EQUIP_PUTOFF_REQUEST = "EQUIP_PUTOFF_UI_HANDLER",
  /** Slot, hero uid. */
  EQUIP_PUTON_S2C_REQUEST = "EQUIP_PUTON_S2C_REQUEST",
  /** Slot, hero uid. */
  EQUIP_PUTOFF_S2C_REQUEST = "EQUIP_PUTOFF_S2C_REQUEST",
  /** Query: where to put panels. */
  GET_MAINVIEWTIPCONTAINER = "EQUIP_GET_MAINVIEWTIPCONTAINER",
  /** Query: view of the strengthening screen while it is open. */
  GET_EQUIP_LEVEL_UP_VIEW = "EQUIP_GET_EQUIP_LEVEL_UP_VIEW",
  /** Slot. */
  SHOW_GEM_BAG = "EQUIP_SHOW_GEM_BAG",
  /** Slot. */
  UPDATE_GEM_HOLES_INFO = "EQUIP_UPDATE_GEM_HOLES_INFO",
}

/** Filters of the decomposition screen, by quality. */
export enum DecomposeType {
  ALL = 0,
  WHITE = 1,
  BLUE = 2,
  PURPLE = 3,
  YELLOW = 4,
  ORANGE = 5,
}

/** Mode of a gem slot. */
export enum GemMosaicType {
  Preview = 1,
  PutOn = 2,
}

export * as Equip from "./Equip.ts";
