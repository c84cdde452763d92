import type { HeroPreset } from "../../src/common/GameGlobal.ts";

const fresh = (cid: number) => ({ cid, star: 0, level: 1 });

/** What a new hero can wear at once. */
const equip = [22001, 21101];

/** The first two places take artifacts with a skill of their own. */
export const autoaddhero: HeroPreset[] = [
  { vocation: 8, artifacts: [1004001, 1085001, 1083002].map(fresh), equip },
  { vocation: 9, artifacts: [1004001, 1005002, 1003003].map(fresh), equip },
  { vocation: 1, artifacts: [1004001, 1015001].map(fresh), equip },
  { vocation: 3, artifacts: [1004001, 1035001].map(fresh), equip },
  { vocation: 2, artifacts: [1004001, 1025001, 1003003].map(fresh), equip },
];
