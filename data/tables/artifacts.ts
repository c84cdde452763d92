import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { levels, plus } from "./stats.ts";

const old = (
  id: number,
  name: string,
  icon: string,
  vocation: number,
  Type: number,
  desc: string,
  more = {},
): SourceRow<"artifacts"> => ({
  id,
  name,
  icon,
  vocation,
  Type,
  desc,
  equalOrder: 1,
  quality: Math.floor(id / 1000) % 10,
  maxStar: 3,
  miniLevel: 1,
  maxLevel: 10,
  maxLevelup: 10,
  heroLevel: 1,
  skillAttType: 3,
  skillAttFactor: 10000,
  ...more,
});

/** Souls of old machines. An id holds the vocation in its second pair of digits and the quality in its fourth place. */
export const artifacts: SourceRow<"artifacts">[] = [
  old(1004001, "钟塔之心", "gear_gold", 0, 1, "停了一百年，握在手里仍有余温。", { skill: [6101], mainSkillID: [6101] }),
  old(1003003, "旧罗盘", "compass_blue", 0, 2, "四个方向都写着“回家”。", { skill: [6001], effSkilID: [6001] }),
  old(1005002, "不灭灯芯", "lantern_red", 0, 3, "风越大，烧得越旺。", { skill: [6002], effSkilID: [6002] }),
  old(1085001, "追风之羽", "feather_wind", 8, 4, "逐风者一族的信物。", { skill: [6002], effSkilID: [6002] }),
  old(1083002, "断剑残片", "dagger_white", 8, 5, "另一半在谁手里？", { skill: [6001], effSkilID: [6001] }),
  old(1015001, "第一盏灯", "flame_gold", 1, 4, "云港最早点亮的灯，火苗借自星星。", {
    skill: [6001],
    effSkilID: [6001],
  }),
  old(1025001, "老渔夫的浮标", "drop_blue", 2, 4, "它动了，可是没人相信。", { skill: [6002], effSkilID: [6002] }),
];

export const artifactsLevelup: SourceRow<"artifactsLevelup">[] = levels(1, 10, (level) => ({
  id: level,
  heroLevel: level * 2,
  quality: Math.min(7, 1 + Math.floor(level / 2)),
  skillAtk: level * 3,
  skillHp: level * 20,
  cost: items({ ArtifactPieces: 20 * level }),
  att: plus({ ATK: level * 4, DEF: level * 2, HEALTH_MAX: level * 30 }),
}));

const star = (id: number, stars: number): SourceRow<"artifactsAddStar"> => ({
  id,
  reqLevel: stars * 2 + 1,
  cost: items({ ArtifactPieces: 100 * (stars + 1) }),
  costSameIdNum: 1,
  costSameIdStar: 0,
  att: plus({ ATK: stars * 15, HEALTH_MAX: stars * 100 }),
});
export const artifactsAddStar: SourceRow<"artifactsAddStar">[] = [
  ...levels(0, 3, (stars) => star(100 + stars, stars)),
  ...levels(0, 3, (stars) => star(10100 + stars, stars)),
  { id: 100000, cost: items({ ArtifactPieces: 5000 }) },
];

export const artifactsInjectCost: SourceRow<"artifactsInjectCost">[] = [{ id: 1, item: ItemId.Cogwheel }];
export const artifactsInjectLevel: SourceRow<"artifactsInjectLevel">[] = levels(0, 5, (level) => ({
  id: level,
  exp: 100 * (level + 1),
  attPct: level * 200,
}));

/** Three parts belong to each vocation's weapon. */
const parts: [id: number, name: string][] = [
  [801, "剑柄"],
  [802, "剑格"],
  [803, "剑穗"],
  [901, "锤柄"],
  [902, "锤头"],
  [903, "炉芯"],
  [111, "灯杆"],
  [112, "灯罩"],
  [113, "灯芯"],
  [211, "竿身"],
  [212, "线轮"],
  [213, "鱼钩"],
];
export const artifactsParts: SourceRow<"artifactsParts">[] = parts.map(([id, name]) => ({
  id,
  name,
  icon: `part_${id}`,
  cost: items({ ArtifactPieces: 50 }),
  att: plus({ ATK: 5 }),
  specAtt: plus({ HEALTH_MAX: 50 }),
}));
export const artifactsPartsLevelup: SourceRow<"artifactsPartsLevelup">[] = levels(1, 10, (level) => ({
  id: level,
  heroLevel: level * 2,
  cost: items({ ArtifactPieces: 10 * level }),
  att: plus({ ATK: level * 2 }),
}));
export const artifactsPartsAddStar: SourceRow<"artifactsPartsAddStar">[] = levels(0, 3, (stars) => ({
  id: stars,
  reqLevel: stars * 3 + 1,
  cost: items({ ArtifactPieces: 80 * (stars + 1) }),
  att: plus({ HEALTH_MAX: stars * 60 }),
}));

export const heroArtifactsRank: SourceRow<"heroArtifactsRank">[] = levels(1, 2, (rank) => ({
  id: rank,
  cost: items({ ArtifactPieces: 300 * rank }),
}));
export const heroArtifactsLevelBonus: SourceRow<"heroArtifactsLevelBonus">[] = levels(1, 3, (grade) => ({
  id: grade,
  level: grade * 20,
  att: plus({ ATK: grade * 20 }),
}));
export const heroArtifactsStarBonus: SourceRow<"heroArtifactsStarBonus">[] = levels(1, 3, (grade) => ({
  id: grade,
  star: grade * 5,
  att: plus({ HEALTH_MAX: grade * 200 }),
}));
