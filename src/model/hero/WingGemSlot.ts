/**
 * Numbers the slots 1 to 7, with `FIRST` and `LAST` as bounds.
 */
export enum WingGemSlot {
  FIRST = 1,
  LAST = 7,
  Slot_1 = FIRST,
  Slot_2 = 2,
  Slot_3 = 3,
  Slot_4 = 4,
  Slot_5 = 5,
  Slot_6 = 6,
  Slot_7 = LAST,
}
