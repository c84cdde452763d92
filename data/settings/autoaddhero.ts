import type { HeroPreset } from "../../src/common/GameGlobal.ts";

const fresh = (cid: number) => ({ cid, star: 0, level: 1 });

export const autoaddhero: HeroPreset[] = [
  { vocation: 8, artifacts: [1085001, 1004001, 1083002].map(fresh), equip: [] },
  { vocation: 9, artifacts: [1005002, 1003003].map(fresh), equip: [] },
  { vocation: 1, artifacts: [1015001, 1004001].map(fresh), equip: [] },
  { vocation: 2, artifacts: [1025001, 1003003].map(fresh), equip: [] },
];
