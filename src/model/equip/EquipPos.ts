/** Where on a hero a thing is worn. `Bone1` to `Bone6` hold wing cores. */
export enum EquipPos {
  First = 1,
  Last = 19,
  None = 0,
  Wing = First,
  Book = 2,
  Neck = 3,
  Feet = 4,
  Waist = 5,
  Accessory = 6,
  Finger = 7,
  Wrist = 8,
  Pet = 9,
  Head = 10,
  Chest = 11,
  Hands = 12,
  Weapon = 13,
  Bone1 = 14,
  Bone2 = 15,
  Bone3 = 16,
  Bone4 = 17,
  Bone5 = 18,
  Bone6 = Last,
}

export enum EquipType {
  None = 0,
  /** Ordinary equipment, as opposed to wings, pets and wing cores. */
  Equip = 1,
}

/** The positions of gear that every hero has from the start. */
export const gearPositions: readonly EquipPos[] = [
  EquipPos.Neck,
  EquipPos.Feet,
  EquipPos.Waist,
  EquipPos.Wrist,
  EquipPos.Head,
  EquipPos.Chest,
  EquipPos.Hands,
  EquipPos.Weapon,
];

/** Positions that composed equipment may be for. They have a ring in place of the wrist. */
const ordinary = [
  EquipPos.Weapon,
  EquipPos.Head,
  EquipPos.Chest,
  EquipPos.Feet,
  EquipPos.Neck,
  EquipPos.Finger,
  EquipPos.Hands,
  EquipPos.Waist,
];

export const equipPosToType = (pos: EquipPos): EquipType => (ordinary.includes(pos) ? EquipType.Equip : EquipType.None);

/** Place among the ordinary positions, from 1; 0 for all others. */
export const equipPosToTypeInnerPos = (pos: EquipPos): number => ordinary.indexOf(pos) + 1;
