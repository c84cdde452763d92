/*
 * Draws what belongs to growing stronger: ranks, stars, empty equipment slots, quality strips and
 * cards, banners of success and the money tree. Much of it is numbered, with a function that turns
 * the number into a colour or a word by looking it up in a list. The first number differs from
 * group to group, and so does the amount taken from it before the lookup. The tree is painted once
 * as a constant and then placed in the map beside its two symbols.
 */
import type { EmblemName } from "../emblems/index.ts";
import { card, emblem, icon, inFolder, like, numbered, plain, strip, word } from "../make.ts";
import type { Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { fill, spot, thin } from "../paint/brush.ts";
import { solid } from "../paint/figure.ts";
import { box, oval, path } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import { banner, qualities } from "./shared.ts";

const { gold, red, cloud, violet } = palette;

/** Its fruits are coins, and some have fallen. */
const moneyTree = picture(360, 360, (pen) => {
  // The tree is built from back to front: the shadow on the ground, the trunk, the crown, then the
  // coins. Later strokes cover earlier ones, so the crown hides the top of the trunk.
  fill(pen, oval(180, 332, 130, 16), thin("#04141a", 0.45));
  solid(
    pen,
    path("M150 336C166 300 166 250 150 206L176 214L204 200C194 250 198 300 218 336C196 326 172 326 150 336Z"),
    "#9a6238",
  );
  // The darker balls at the sides and in the middle come first and the brightest, at the top,
  // comes last. They are a little flat: a radius of 66 gives a half height of 55.44.
  for (const [x, y, radius, color] of [
    [96, 168, 66, "#4f9a58"],
    [268, 164, 66, "#4f9a58"],
    [182, 190, 64, "#478f54"],
    [130, 104, 66, "#62b264"],
    [232, 100, 66, "#62b264"],
    [182, 74, 58, "#7cc873"],
  ] as const)
    solid(pen, oval(x, y, radius, radius * 0.84), color, { depth: 7 });
  // The first seven coins hang in the crown. The last two, at 328 and 330, lie on the shadow,
  // whose middle is at 332.
  for (const [x, y] of [
    [76, 190],
    [118, 122],
    [152, 196],
    [182, 84],
    [208, 148],
    [248, 106],
    [282, 184],
    [112, 328],
    [252, 330],
  ]) {
    // Glow, coin, hole: in another order the coin would cover its own square hole.
    spot(pen, x, y, 34, thin("#ffe08a", 0.7));
    solid(pen, oval(x, y, 18), gold, { depth: 3 });
    fill(pen, box(x - 5, y - 5, 10, 10, 2), "#a86d1f");
  }
});

/** Tells what belongs here. */
const emptySlot = (name: EmblemName) =>
  picture(96, 96, (pen) => {
    // This stays in force for the rest of the painting, so anything added after the emblem would
    // be faint too.
    pen.globalAlpha = 0.35;
    emblem(pen, name, "#8fa3a8", 48, 48, 64);
  });

/**
 * Lists and ranges must be changed together. artifact_star# starts at 0 and uses n as it is, the
 * qualities start at 1 and use n - 1, and img_getSkill# starts at 3 and uses n - 3, so 3 gives 被动
 * and 6 gives 连携. For the added stars, n = 2 makes addStar2_1 in red and addStar2_2 in dull grey.
 */
export const growth: Pictures = {
  ...inFolder(
    "res/arena",
    numbered("img_rank_#", 1, 3, (n) => icon("medal", [gold, "#c3d3da", "#d08a55"][n - 1], 64)),
  ),
  ...inFolder("res/artifacts", {
    addStar_icon: icon("star", gold, 44),
    artifacts_choose: like("cardOn", 120, 120),
    yindaoxian: plain(8, 64, thin(gold, 0.85)),
    ...numbered("artifact_star#", 0, 5, (n) => icon("star", ["#8fa3a8", gold, "#f08a3c", red, violet, cloud][n], 30)),
    ...Object.fromEntries(
      [0, 1, 2, 3, 4].flatMap((n) => [
        [`addStar${n}_1`, icon("star", [gold, "#f08a3c", red, violet, cloud][n], 40)],
        [`addStar${n}_2`, icon("star", "#4a6068", 40)],
      ]),
    ),
  }),
  ...inFolder("res/equip", {
    equip_1: emptySlot("wings"),
    equip_3: emptySlot("necklace"),
    equip_4: emptySlot("boots"),
    equip_5: emptySlot("cloth"),
    equip_8: emptySlot("ring"),
    equip_9: emptySlot("paw"),
    equip_10: emptySlot("helmet"),
    equip_11: emptySlot("armour"),
    equip_12: emptySlot("gloves"),
    equip_13: emptySlot("sword"),
    ...numbered("img_quality#", 1, 7, (n) => strip(160, 36, qualities[n - 1], 0.9)),
  }),
  ...inFolder(
    "res/blackshop",
    numbered("bg_s_quality_#", 1, 7, (n) => card(200, 250, qualities[n - 1])),
  ),
  ...inFolder(
    "res/skill",
    numbered("img_getSkill#", 3, 6, (n) => word(["被动", "觉醒", "奥义", "连携"][n - 3], 26)),
  ),
  ...inFolder("res/acquireHero", {
    sex_1: icon("shield", cloud, 44),
    sex_2: icon("heart", "#e8809a", 44),
  }),
  ...inFolder("res/tanchu_tongyong", {
    strength_success: banner("强化成功"),
    compose_success: banner("合成成功", "green"),
    starUp_success: banner("升星成功", "violet"),
  }),
  ...inFolder("res/bag", {
    win: banner("战斗胜利"),
    special: banner("挑战完成", "violet"),
    hangUp: banner("游历归来", "blue"),
  }),
  ...inFolder("res/tips", { t: plain(90, 2, thin(gold, 0.9)) }),
  ...inFolder("res/tree", { tree: moneyTree, money: icon("coins", gold, 120), runout: icon("bag", "#8fa3a8", 120) }),
};
