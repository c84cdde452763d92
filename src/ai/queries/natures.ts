/** The sides of a hero's nature, by which one tree serves heroes of several vocations. */
export enum NatureType {
  standPosType = 0,
  targetType = 1,
  skillType = 2,
  Dtype = 3,
  Etype = 4,
}

type Nature = { readonly [K in NatureType]?: number };

const assassin: Nature = { [NatureType.skillType]: 1 };
const shooter: Nature = { [NatureType.standPosType]: 1 };
const swordsman: Nature = { [NatureType.targetType]: 1 };

/** By vocation. */
const natures: Readonly<Record<number, Nature>> = { 1: assassin, 2: shooter, 8: swordsman, 9: swordsman };

export const getHerNatureType = (cid: number, type: NatureType): number => natures[cid]?.[type] ?? 0;
