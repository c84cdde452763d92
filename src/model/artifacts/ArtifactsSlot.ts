/**
 * Numbers the ten artifact slots and three weapon parts from 1.
 */
export enum ArtifactsSlot {
  Slot_1 = 1,
  Slot_2 = 2,
  Slot_3 = 3,
  Slot_4 = 4,
  Slot_5 = 5,
  Slot_6 = 6,
  Slot_7 = 7,
  Slot_8 = 8,
  Slot_9 = 9,
  Slot_10 = 10,
}

export enum ArtifactsPartsSlot {
  Parts_1 = 1,
  Parts_2 = 2,
  Parts_3 = 3,
}
