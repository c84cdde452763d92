/** The sides of a hero's nature, by which one tree serves heroes of several vocations. */
export enum NatureType {
  standPosType = 0,
  targetType = 1,
  skillType = 2,
  Dtype = 3,
  Etype = 4,
}

/** By vocation. */
const natures: Record<number, { [K in NatureType]?: number }> = {
  1: { [NatureType.skillType]: 1 },
  2: { [NatureType.standPosType]: 1 },
  8: { [NatureType.targetType]: 1 },
  9: { [NatureType.targetType]: 1 },
};

export const getHerNatureType = (cid: number, type: NatureType): number => natures[cid]?.[type] ?? 0;

/** Only vocations that have a nature change it. */
export function setHerNatureType(cid: number, type: NatureType, value: number) {
  if (natures[cid]) natures[cid][type] = value;
}
