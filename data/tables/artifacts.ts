/*
 * Works out the artifact tables from a few formulas. old reads the vocation and quality of a soul
 * from its id, and growth turns the quality into limits for stars and levels. The other tables
 * mostly count up a level, star, rank or grade, use it in the row's id, and derive costs and
 * attributes from it, so a changed factor moves a whole table at once.
 */
import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { levels, plus } from "./stats.ts";

/** How far the souls of a quality go. Only what has a star can grow. */
const growth = (quality: number) =>
  quality >= 5
    ? { initStar: 3, maxStar: 5, miniLevel: 1, maxLevelup: 20 }
    : { initStar: quality - 2, maxStar: quality - 1, miniLevel: 1, maxLevelup: 5 * quality - 5 };

/**
 * more is spread last and wins over every value set here, growth included. The compass 1003003
 * needs that: quality 3 gives initStar 1 and maxStar 2, which its own 3 and 3 replace, while
 * maxLevelup stays at 5 x 3 - 5 = 10.
 */
const old = (
  id: number,
  name: string,
  icon: string,
  Type: number,
  desc: string,
  more: Omit<SourceRow<"artifacts">, "id">,
): SourceRow<"artifacts"> => {
  // 1085003 is cut to 1085, whose last digit gives quality 5; cut to 108 further down, it gives
  // vocation 8. Souls for everybody, such as 1004001, come out with vocation 0.
  const quality = Math.floor(id / 1000) % 10;
  return {
    id,
    name,
    icon,
    vocation: Math.floor(id / 10000) % 100,
    Type,
    desc,
    equalOrder: 1,
    quality,
    ...growth(quality),
    heroLevel: 1,
    skillAttType: 3,
    skillAttFactor: 10000,
    ...more,
  };
};

/** Gives its wearer a skill to cast. Two of them fit. */
const active = (skill: number) => ({ skill: [skill], mainSkillID: [skill] });
/** Works by itself. */
const passive = (skill: number, suitId = 0) => ({ skill: [skill], effSkilID: [skill], suitId });

/** Souls of old machines. An id holds the vocation in its second pair of digits and the quality in its fourth place. */
export const artifacts: SourceRow<"artifacts">[] = [
  // For everybody
  old(1004001, "钟塔之心", "gear_gold", 91, "停过一回，握在手里仍有余温。", active(6101)),
  old(1003003, "旧罗盘", "compass_blue", 92, "四个方向都写着“回家”。", { ...passive(6001), initStar: 3, maxStar: 3 }),
  old(1005002, "不灭灯芯", "lantern_red", 93, "风越大，烧得越旺。", passive(6002)),

  old(1085003, "船匠的哨子", "horn_gold", 1, "吹响它，远处就有人开始敲钉子。", active(9030)),
  old(1086004, "会走路的烛台", "flame_fire", 2, "不用的时候它会自己散步。", active(6101)),
  old(1085001, "追风之羽", "feather_wind", 4, "逐风者一族的信物。", passive(6002, 8)),
  old(1086005, "无名者的披风", "cape_wind", 6, "领口绣着一个被风磨掉的名字。", passive(6001, 8)),
  old(1083002, "断剑残片", "dagger_white", 5, "另一半在谁手里？", passive(6001)),

  old(1095003, "逐风者的绳结", "whirl_wind", 1, "解不开，但拉一下就会转。", active(8020)),
  old(1096004, "锅炉里的萤火", "flame_gold", 2, "怎么也浇不灭，干脆养着。", active(6101)),
  old(1094001, "齿轮心", "gear_red", 4, "每分钟跳六十下，从不迟到。", passive(6002)),
  old(1096002, "龙骨碎片", "anchor_gold", 5, "第一艘飞船留下的骨头。", passive(6001, 9)),
  old(1095005, "铆钉项圈", "ring_steel", 6, "戴上它，说话都有回音。", passive(6002, 9)),

  old(1015003, "渔夫的旧网", "cloud_blue", 1, "捞过云，也捞过月亮。", active(2030)),
  old(1016004, "第二盏灯", "lantern_star", 2, "第一盏灯的影子。", active(6101)),
  old(1015001, "第一盏灯", "flame_gold", 4, "云港最早点亮的灯，火苗借自星星。", passive(6001, 1)),
  old(1016002, "守夜人的钟", "bell_gold", 5, "只在没人听的时候响。", passive(6002, 1)),

  old(1025003, "借来的萤火虫", "flame_wind", 1, "说好天亮就还。", active(1020)),
  old(1026004, "瓶中灯塔", "lantern_blue", 2, "瓶子里也有海。", active(6101)),
  old(1025001, "老渔夫的浮标", "drop_blue", 4, "它动了，可是没人相信。", passive(6002, 2)),
  old(1026002, "云鲸的耳语", "shield_blue", 5, "贴在耳边，能听见很远的雨。", passive(6001, 2)),

  old(1035003, "没有指针的表", "hourglass_gold", 1, "它从不出错，因为它从不回答。", active(1020)),
  old(1036004, "钟楼的猫", "lantern_gold", 2, "整点准时伸懒腰。", active(6101)),
  old(1035001, "第十三下", "bell_wind", 4, "只有睡不着的人听见过。", passive(6002, 3)),
  old(1036002, "磨亮的钟锤", "hammer_gold", 5, "三代人的手，磨出同一个凹痕。", passive(6001, 3)),
];

/**
 * Matches the highest maxLevelup that growth gives, so the two should change together.
 */
const TOP_LEVEL = 20;

/**
 * quality gains one every three levels: level 2 has 1, level 3 has 2, level 18 has 7. The cap
 * first matters at level 21, where the sum would be 8.
 */
export const artifactsLevelup: SourceRow<"artifactsLevelup">[] = levels(1, TOP_LEVEL, (level) => ({
  id: level,
  heroLevel: level,
  quality: Math.min(7, 1 + Math.floor(level / 3)),
  skillAtk: level * 3,
  skillHp: level * 20,
  cost: items({ ArtifactPieces: 10 * level }),
  att: plus({ ATK: level * 4, DEF: level * 2, HEALTH_MAX: level * 30 }),
}));

/** From the third star on another soul of the same kind has to go, later also one of any kind. */
const star = (id: number, stars: number): SourceRow<"artifactsAddStar"> => ({
  id,
  reqLevel: stars * 2 + 1,
  cost: items({ ArtifactPieces: 60 * (stars + 1) }),
  ...(stars >= 3 && { costSameIdNum: 1, costSameIdStar: 3 }),
  ...(stars >= 4 && { costAnyTypeNum: 1, costAnyTypeStar: 3 }),
  att: plus({ ATK: stars * 15, HEALTH_MAX: stars * 100 }),
});
/**
 * The same steps stand here twice, under ids from 100 and from 10100, so a change in star reaches
 * both. Three stars make row 103 with reqLevel 7, 240 pieces and ATK 45. Row 100000 is outside the
 * count and has only a cost.
 */
export const artifactsAddStar: SourceRow<"artifactsAddStar">[] = [
  ...levels(0, 5, (stars) => star(100 + stars, stars)),
  ...levels(0, 5, (stars) => star(10100 + stars, stars)),
  { id: 100000, cost: items({ ArtifactPieces: 5000 }) },
];

export const artifactsInjectCost: SourceRow<"artifactsInjectCost">[] = [{ id: 1, item: ItemId.Cogwheel }];
/**
 * The + 1 gives level 0 an exp of 100, while its attPct is 0. Level 3 has 400 and 600.
 */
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
  [311, "钟钮"],
  [312, "钟身"],
  [313, "钟舌"],
];
/**
 * The id also makes the icon, 801 becoming part_801, so a renumbered part asks for another
 * picture.
 */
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
/**
 * Counting starts at 0 stars, and the + 1 keeps that step from being free: it costs 80 pieces and
 * adds nothing to HEALTH_MAX.
 */
export const artifactsPartsAddStar: SourceRow<"artifactsPartsAddStar">[] = levels(0, 3, (stars) => ({
  id: stars,
  reqLevel: stars * 3 + 1,
  cost: items({ ArtifactPieces: 80 * (stars + 1) }),
  att: plus({ HEALTH_MAX: stars * 60 }),
}));

export const heroArtifactsRank: SourceRow<"heroArtifactsRank">[] = levels(1, 14, (rank) => ({
  id: rank,
  cost: items({ ArtifactPieces: 100 * rank }),
}));
/**
 * A grade covers twenty levels: grade 2 stands at level 40 and gives ATK 40.
 */
export const heroArtifactsLevelBonus: SourceRow<"heroArtifactsLevelBonus">[] = levels(1, 3, (grade) => ({
  id: grade,
  level: grade * 20,
  att: plus({ ATK: grade * 20 }),
}));
/**
 * A grade covers five stars: grade 3 stands at 15 and gives HEALTH_MAX 600.
 */
export const heroArtifactsStarBonus: SourceRow<"heroArtifactsStarBonus">[] = levels(1, 3, (grade) => ({
  id: grade,
  star: grade * 5,
  att: plus({ HEALTH_MAX: grade * 200 }),
}));
