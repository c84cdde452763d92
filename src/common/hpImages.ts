/**
 * Turns a kind of health bar into the path of its picture, from one table for large bars and one
 * for small. Both look-ups end in `picture`, which adds the file ending or reports a kind without
 * an entry. The hero's bar first picks a kind by the share of health, then takes the large
 * picture.
 */
const LARGE = "dynamic/datas/icon/HPTopBarImage/";
const SMALL = "dynamic/datas/icon/HPTopBarSamll/";

export enum HpImageColourType {
  red02 = 0,
  orange = 1,
  yellow = 2,
  green = 3,
  young = 4,
  blue = 5,
  purple = 6,
  white = 7,
  black = 8,
  mainHP = 9,
  heroHP = 10,
  bossHP_bg = 11,
  monsterHp = 12,
  heroHP_50 = 13,
  hp_temp = 14,
}

const Kind = HpImageColourType;

/**
 * Names only, since the folder is put in front at look-up. `Record` makes the compiler demand an
 * entry for every kind.
 */
const large: Record<HpImageColourType, string> = {
  [Kind.red02]: "red02",
  [Kind.orange]: "orange",
  [Kind.yellow]: "yellow",
  [Kind.green]: "green",
  [Kind.young]: "young",
  [Kind.blue]: "blue",
  [Kind.purple]: "purple",
  [Kind.white]: "white",
  [Kind.black]: "black",
  [Kind.mainHP]: "hero_hp",
  [Kind.heroHP]: "hero_hp",
  [Kind.bossHP_bg]: "bossHP_bg",
  [Kind.monsterHp]: "monster",
  [Kind.heroHP_50]: "hero_hp_yellow",
  [Kind.hp_temp]: "hp_temp",
};

/**
 * Whole paths, because black borrows its picture from the large folder. Kinds left out, such as
 * `mainHP`, give an error in the log and an empty path.
 */
const small: Partial<Record<HpImageColourType, string>> = {
  [Kind.orange]: `${SMALL}orange`,
  [Kind.yellow]: `${SMALL}yellow`,
  [Kind.green]: `${SMALL}green`,
  [Kind.young]: `${SMALL}young`,
  [Kind.blue]: `${SMALL}blue`,
  [Kind.purple]: `${SMALL}purple`,
  [Kind.white]: `${SMALL}white`,
  [Kind.black]: `${LARGE}img_hpBg2`,
  [Kind.monsterHp]: `${SMALL}red`,
};

/**
 * Tests the path and not the kind, since `red02` is 0 and would count as nothing.
 */
function picture(path: string | undefined, kind: HpImageColourType): string {
  if (path) return `${path}.png`;
  console.error("测试：  警告   血条类型 ", kind, "没有编写path");
  return "";
}

/** Picture of a large health bar. */
export const onGetHPImageResource = (kind: HpImageColourType): string =>
  picture(large[kind] && LARGE + large[kind], kind);

/** Picture of a small health bar. */
export const onGetHPImageResource_small = (kind: HpImageColourType): string => picture(small[kind], kind);

/** Health bar of a hero by the share of health that is left: green, yellow from a half, red from a fifth. */
export function getHeroHpSkinPath(share: number): string {
  // The limits belong to the lower colour: exactly 0.5 is already yellow and exactly 0.2 already
  // takes the `monsterHp` picture.
  if (share > 0.5) return onGetHPImageResource(Kind.mainHP);
  return onGetHPImageResource(share > 0.2 ? Kind.heroHP_50 : Kind.monsterHp);
}
