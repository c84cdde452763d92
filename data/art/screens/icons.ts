/*
 * Provides the symbols and grounds that lie under dynamic/datas: quality cells, health bars,
 * items, tags, speech bubbles, medals and a light. Two painters do most of the repeated work, one
 * for bars and one for cells, and both derive their lighter and darker tones from a single colour.
 * Names are produced by number, by list or by combining rank and quality. The colours of the cells
 * come from qualities, which is shared with other screens.
 */
import { each, icon, inFolder, layers, light, like, numbered, plain, word } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { fill, innerHalo, inside, mix, spot, thin } from "../paint/brush.ts";
import { cord, solid } from "../paint/figure.ts";
import { box, path } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import { qualities, taskSigns } from "./shared.ts";

const { gold, red, cloud } = palette;

/**
 * The keys serve twice, as the colour to look up and as the name of the picture, so renaming one
 * also renames the bars made from it.
 */
const barColors = {
  red: "#e0503f",
  red02: "#c2352f",
  orange: "#f08a3c",
  yellow: "#f2c440",
  green: "#5fb86a",
  young: "#a8d95a",
  blue: "#4a9fd8",
  purple: "#b06ae0",
  white: "#e9f1f3",
  black: "#2b3a42",
};

/**
 * The type of name admits just the keys above, so a colour missing from the table is caught when
 * types are checked.
 */
const hpBar = (name: keyof typeof barColors, width: number, height: number): Picture =>
  picture(width, height, (pen) => {
    const color = barColors[name];
    fill(pen, box(0, 0, width, height, 3), [mix(color, "#ffffff", 0.5), color, mix(color, "#1b0e14", 0.35)]);
    // The shine grows with the bar: 4.4 high on a bar of 22 and 2.4 on one of 12. It keeps 2 away
    // from either end.
    fill(pen, box(2, 2, width - 4, height * 0.2, 1), thin("#ffffff", 0.5));
  });

/** The ground of an icon cell by its quality. */
const qualityGround = (color: string, size = 96): Picture =>
  picture(size, size, (pen) => {
    // The margin of 4 is fixed, while the corners follow the size: 11.52 for a cell of 96 and 13.2
    // for one of 110.
    const cell = box(4, 4, size - 8, size - 8, size * 0.12);
    const ground = mix(color, "#10303a", 0.5);
    fill(pen, cell, [mix(ground, "#081a21", 0.45), ground]);
    // The glow is centred on the lower edge and larger than the cell, so it has to be clipped.
    // Without inside it would spill into the margin.
    inside(pen, cell, () => spot(pen, size / 2, size, size * 0.85, thin(color, 0.85)));
    innerHalo(pen, cell, thin("#000000", 0.35), 4, 0, 2);
    // The border comes last and covers the edge where ground, glow and shade end.
    cord(pen, cell, [4.5, 2.8], [mix(color, "#ffffff", 0.55), color, mix(color, "#1b0e04", 0.4)], thin("#1b0e04", 0.7));
  });

const bubble = (tone: string): Picture =>
  picture(160, 90, (pen) => {
    // The body spans 8 to 152 by 6 to 70. The tail points down to 34, 86, near the left, which is
    // why the canvas is 90 high.
    const shape = path("M22 6H138Q152 6 152 20V56Q152 70 138 70H54L34 86L36 70H22Q8 70 8 56V20Q8 6 22 6Z");
    solid(pen, shape, tone, { depth: 3, edge: 1.6, shadow: 0.12 });
  });

/** For a single sign. */
const thought = picture(60, 62, (pen) => {
  // Two arcs of radius 25 about 30, 28 run down either side and meet the point at 30, 60. Neither
  // is as much as half a circle, so both use the small arc flag.
  solid(pen, path("M30 3A25 25 0 0 1 38 51.7L30 60L22 51.7A25 25 0 0 1 30 3Z"), "#fffaf0", {
    depth: 3,
    edge: 1.6,
    shadow: 0.12,
  });
});

/**
 * The artifact cells join three ranks with the qualities: artifacts_2_1 is rank 2 on the first
 * quality. The star measures 22 + rank * 3, so 25, 28 or 31, and is gold for rank 3 alone. The
 * four signs of the skill text count from 0 and need no shift.
 */
export const icons: Pictures = {
  ...inFolder("dynamic/datas/icon/bg", {
    ...numbered("item_quality#", 1, 7, (n) => qualityGround(qualities[n - 1])),
    ...numbered("artifacts_quality#", 1, 7, (n) => qualityGround(qualities[n - 1], 110)),
    ...Object.fromEntries(
      [1, 2, 3].flatMap((rank) =>
        qualities.map((color, i) => [
          `artifacts_${rank}_${i + 1}`,
          layers(
            110,
            110,
            [qualityGround(color, 110)],
            [icon("star", rank > 2 ? gold : "#c3d3da", 22 + rank * 3), 6, 6],
          ),
        ]),
      ),
    ),
  }),
  ...inFolder("dynamic/datas/icon/HPTopBarImage", {
    hero_hp: hpBar("green", 120, 12),
    hero_hp_yellow: hpBar("yellow", 120, 12),
    monster: hpBar("red02", 120, 12),
    hp_temp: plain(120, 12, "#fff3dc"),
    img_hpBg2: like("bar", 126, 16),
    ...each(["red02", "orange", "yellow", "green", "young", "blue", "purple", "white", "black"], (name) =>
      hpBar(name, 520, 22),
    ),
  }),
  ...inFolder(
    "dynamic/datas/icon/HPTopBarSamll",
    each(["red", "orange", "yellow", "green", "young", "blue", "purple", "white"], (name) => hpBar(name, 200, 12)),
  ),
  ...inFolder("dynamic/datas/icon/item", {
    gold: icon("coins", gold, 80),
    diamond: icon("diamond", "#4a9fd8", 80),
    stamina: icon("bolt", gold, 80),
    exp: icon("star", cloud, 80),
    lamp: icon("lantern", gold, 80),
  }),
  ...inFolder("dynamic/datas/icon/SexImage", {
    male: icon("shield", cloud, 40),
    boy: icon("shield", cloud, 40),
    female: icon("heart", "#e8809a", 40),
    girl: icon("heart", "#e8809a", 40),
  }),
  ...inFolder("dynamic/datas/icon/monstertag", {
    boss_tag_da: icon("skull", red, 48),
    elite_tag_da: icon("skull", gold, 40),
  }),
  ...inFolder("dynamic/datas/icon/dialog", { up_bule: bubble("#e4f4f6"), up_red: bubble("#f8dcd4") }),
  ...inFolder("dynamic/datas/effect/bubble", { round: thought }),
  ...inFolder("dynamic/datas/icon/task", taskSigns),
  ...inFolder(
    "dynamic/datas/number",
    numbered("#", 1, 3, (n) => icon("medal", [gold, "#c3d3da", "#d08a55"][n - 1], 64)),
  ),
  ...inFolder("dynamic/datas/skinPart", {
    emptySlot: plain(1, 1, "#00000000"),
    ...numbered("skill/jxzzhg_skill3_text_#", 0, 3, (n) => word("吉福旺喜"[n], 96, "gold")),
  }),
  ...inFolder("dynamic/datas/effect/scene", { player_light: light(640, 640, "#fff0cf") }),
};
