/*
 * Builds two maps of named pictures, one under res/common and one under res/common2. Many entries
 * ask make.ts for a ready style, symbol or plain colour at a given size, while the screen light,
 * the red dot, the waiting wheel and the red frames are painted stroke by stroke. The painted ones
 * hand a drawing function to picture, and that function receives a pen for a canvas of the stated
 * size. Both maps are made while the module loads, so the helpers above them must already be
 * defined.
 */
import { icon, inFolder, layers, light, like, plain } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { blurred, fill, line, spot, thin } from "../paint/brush.ts";
import { solid } from "../paint/figure.ts";
import { blob, box, oval, place } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import { portrait } from "../people.ts";
import { arrow, logo } from "./shared.ts";

const { gold, red, leaf, cloud, violet } = palette;

/** Around something that has run out or is in danger. */
const redLight = (height: number) =>
  picture(256, height, (pen) => blurred(pen, 7, () => line(pen, box(14, 14, 228, height - 28, 8), 9, "#ff4a3c")));

/** Light from the edges of the whole screen. It takes any colour. */
const lens: Picture = {
  ...picture(360, 180, (pen) => {
    // The gradient is measured in the units set up below, not in pixels, because a canvas applies
    // the transform that holds at the time of filling. It stays clear up to 0.5 from the middle.
    // At the middle of a side, distance 1, it has gone (1 - 0.5) / (1.3 - 0.5) = 0.625 of the way,
    // an opacity of about 0.56. The corners, at about 1.41, get the full 0.9.
    const edge = pen.createRadialGradient(0, 0, 0.5, 0, 0, 1.3);
    edge.addColorStop(0, thin("#ffffff", 0));
    edge.addColorStop(1, thin("#ffffff", 0.9));
    // Moving before scaling puts the origin in the middle and makes one unit half the width or
    // half the height, so the square from -1 to 1 covers 360 by 180 and the round light becomes an
    // ellipse.
    pen.translate(180, 90);
    pen.scale(180, 90);
    pen.fillStyle = edge;
    pen.fillRect(-1, -1, 2, 2);
  }),
  soft: true,
  single: true,
};

export const common: Pictures = inFolder("res/common", {
  onePixel: plain(1, 1, "#00000000"),
  redPoint: picture(24, 24, (pen) => {
    // One outline serves both the body and its pale edge, so that they can't drift apart. The glow
    // goes first and reaches 4 beyond the dot.
    const dot = oval(12, 12, 8);
    spot(pen, 12, 12, 12, thin("#ff5a3c", 0.8));
    solid(pen, dot, "#f0402f", { depth: 2 });
    line(pen, dot, 1.6, "#fff3dc");
  }),
  image_lodingWait: picture(128, 128, (pen) => {
    pen.translate(64, 64);
    // Ten petals stand 36 degrees apart. Dividing by 9 lets the last one reach full opacity: the
    // first has 0.12, the fourth 0.12 + 3 / 9 * 0.88, about 0.41, and the tenth 1.
    for (let i = 0; i < 10; i++)
      fill(
        pen,
        place(
          blob([
            [0, -26],
            [8, -42],
            [0, -56],
            [-8, -42],
          ]),
          0,
          0,
          1,
          i * 36,
        ),
        thin("#ffe6a3", 0.12 + (i / 9) * 0.88),
      );
  }),
  lensFilter: lens,
  spark: light(24, 24),
  img_blackMask: plain(16, 16, "#000000"),
  img_redMask: plain(16, 16, "#d0302a"),
  headline_bg: plain(16, 16, "#04141a"),
  bg_hero: like("slot", 96, 96),
  itemBg: like("slot", 96, 96),
  head: portrait("swordsman"),
  select_box: like("cardOn", 108, 108),
  select_box2: like("cardOn", 108, 108),
  mosaicHole: like("disc", 32, 32),
  identify: icon("book", leaf, 40),
  noIdentify: icon("question", gold, 44),
  rise: arrow(46, 46, leaf, 0),
  fall: arrow(46, 46, red, 180),
  arrow_green: arrow(30, 26, leaf, 90),
  downArrow: arrow(26, 30, red, 180),
  lantiaodi: like("bar", 140, 20),
  jingyan: like("barBlue", 130, 12),
  lightRed_Rect: redLight(64),
  lightRed_Rect2: redLight(128),
  lightRed_Rect3: redLight(192),
  lightRed_Rect4: redLight(256),
  lightRed_full: picture(640, 320, (pen) =>
    blurred(pen, 24, () => line(pen, box(0, 0, 640, 320), 40, thin("#ff3a2c", 0.85))),
  ),
});

/**
 * The selected bg_tiao is the same card with a second style of equal size laid on it, so changing
 * between the two moves nothing. Both chapter logos are one shared Picture object.
 */
export const common2: Pictures = inFolder("res/common2", {
  "+2": like("plus", 44, 44),
  Button_side_1: like("sideTab", 150, 64, 1),
  Select: like("cardOn", 110, 110),
  bg2: like("panel", 480, 320),
  bg_black_t: plain(16, 16, "#04141ab0"),
  bg_icon_left: like("slot", 96, 96),
  bg_tiao: like("card", 420, 96),
  bg_tiao_select: layers(420, 96, [like("card", 420, 96)], [like("cardOn", 420, 96)]),
  bg_tiao_unlock: like("card", 420, 96),
  btn_bluelast: like("teal", 168, 64),
  btn_last: like("gold", 168, 64),
  fightScore: icon("crossed", gold, 48),
  identify_blue: icon("book", cloud, 40),
  identify_orange: icon("book", "#f08a3c", 40),
  img_changeChapterLogo: logo,
  img_changeChapterLogo_b: logo,
  img_headIconTop: like("portrait", 96, 96),
  img_popBg: like("tip", 300, 90),
  img_smallMapBg: like("panelDark", 220, 140),
  img_smallMapBgBig: like("panelDark", 460, 300),
  item_19: icon("ticket", violet, 64),
  kuang_skill1: like("ring", 96, 96),
  kuang_skill2: like("portrait", 96, 96),
  kuang_skill4: like("disc", 96, 96),
  skip_1: like("arrowRight", 48, 64),
  skip_2: like("arrowRight", 48, 64),
  jiantou: arrow(40, 40, gold, 90),
  upArrow: arrow(26, 30, leaf, 0),
});
