/*
 * Builds one table that maps picture paths such as res/login/loading.jpg to pictures that are
 * drawn in code. Small makers like arrow, view, banner and qualityGround fix a size and colours
 * and hand a drawing callback to picture(), while the folder tables give the results their names
 * through inFolder and numbered. The tables are constants filled while the module loads, so a
 * maker or shared value has to stand above the first table that uses it. Some values serve several
 * tables: logo appears in login and common2, and qualities colours both growth and signsOverHeads.
 * screenPictures() merges the tables at the end and is the way out for callers.
 */
import type { EmblemName } from "./emblems.ts";
import {
  card,
  emblem,
  icon,
  inFolder,
  layers,
  light,
  like,
  medallion,
  numbered,
  plain,
  signs,
  strip,
  word,
} from "./make.ts";
import type { Picture, Pictures } from "./Picture.ts";
import { picture } from "./Picture.ts";
import { blurred, clear, fill, innerHalo, line, mix, spot, thin } from "./paint/brush.ts";
import { solid } from "./paint/figure.ts";
import { rim, shadow } from "./paint/materials.ts";
import { blob, box, oval, path, place } from "./paint/shapes.ts";
import { lettering, write } from "./paint/text.ts";
import { palette } from "./palette.ts";
import { bust, portrait, standing } from "./people.ts";
import { airship, clouds, lightAt, lights, skyView } from "./scenery.ts";

/**
 * These are names for shared palette entries; a colour written as a hex string further down is
 * local to its place and does not follow a change of the palette.
 */
const { gold, brass, red, leaf, cloud, teal, night, violet, parchment, mist, lagoon } = palette;

/** Colours of quality from plain to perfect. */
export const qualities = ["#8fa3a8", "#5fb86a", "#4a9fd8", "#f2c440", "#f08a3c", "#e0503f", "#b06ae0"];

/**
 * The turn is in degrees, with 0 pointing up and 180 pointing down, as rise and fall use it.
 */
const arrow = (width: number, height: number, color: string, turn: number): Picture =>
  picture(width, height, (pen) => {
    // The outline runs from -13 to 13 across and from -14 to 14 down, so its origin is its middle.
    // That lets the next step put it at the centre of the picture and turn it there without
    // shifting it.
    const sign = path("M0 -14L13 1H6V14H-6V1H-13Z");
    // The arrow is 28 units long but is scaled by the shorter side over 34, which leaves a margin
    // for depth and edge. At 46 by 46 the scale is about 1.35 and the arrow is about 38 pixels
    // long; at 26 by 30 the width decides and the scale is about 0.76.
    solid(pen, place(sign, width / 2, height / 2, Math.min(width, height) / 34, turn), color, { depth: 2 });
  });

/**
 * The hour is a share from 0 to 1 in the calls below, not an hour of the clock. Views with the
 * same size and seed differ only in their light, which is how the login backdrops keep one scene
 * through the day; other callers pass a seed of their own to get another sky.
 */
const view = (width: number, height: number, hour: number, seed = 1): Picture =>
  picture(width, height, (pen) => skyView(pen, width, height, lightAt(hour), seed));

/** A success: letters on a ribbon of light. */
const banner = (text: string, look: "gold" | "violet" | "green" | "blue" = "gold"): Picture =>
  picture(560, 170, (pen) => {
    // The squash below must end before the letters are written, or they would be flattened too.
    pen.save();
    // Squeezing the height to 0.3 turns the round spot into a wide ribbon. Its centre at 283 lands
    // at about 85, level with the text at 84, and its radius of 280 becomes 84 upright, so the
    // glow just fills the 560 by 170 picture.
    pen.scale(1, 0.3);
    // The glow takes the third colour of the chosen lettering, so a look used here needs at least
    // three colours.
    spot(pen, 280, 283, 280, thin(lettering[look].colors[2], 0.9));
    pen.restore();
    write(pen, text, 280, 84, 78, lettering[look]);
    // The stars move outwards with the number of characters, at 41 pixels each side per character
    // plus 34. Four characters give 198, so the stars sit at 82 and 478. Six would give 280 and
    // put the star centres on the picture's edges, so five is the longest text that fits between
    // them.
    for (const side of [-1, 1]) emblem(pen, "star", gold, 280 + side * (text.length * 41 + 34), 84, 44);
  });

/** A plate of the hub with room for a sign above and a word below. */
const hubPlate = picture(84, 84, (pen) => {
  // The plate reaches from 4 to 68 down the picture, which leaves 16 pixels beneath it for the
  // word.
  const plate = oval(42, 36, 32);
  // The shadow goes down first so that the fill hides the part of it under the plate.
  shadow(pen, plate, 2, 2, 0.5);
  fill(pen, plate, ["#3f8798", "#1d5363", "#0e3440"]);
  rim(pen, plate, 3.6);
});

/**
 * Clouds come first, then the ship, then the letters, so the name stays readable over the scenery.
 * The same picture is handed out under three names, so a change here shows in all of them.
 */
const logo = picture(420, 180, (pen) => {
  clouds(pen, { ...lights.noon, haze: "#ffffff" }, 12, 3, [60, 142, 260, 8], [130, 170]);
  airship(pen, 356, 40, 0.62, lights.noon, red);
  // The spread copies the shared gold look and replaces only its weight, so other gold lettering
  // is untouched.
  write(pen, "云", 132, 92, 118, { ...lettering.gold, weight: 0.15 });
  write(pen, "迹", 262, 96, 118, { ...lettering.gold, weight: 0.15 });
  write(pen, "CLOUDWAKE", 200, 166, 21, { ...lettering.white, weight: 0.26 });
});

/**
 * The edge is set to 0 to leave the petal without an outline.
 */
const petal = (color: string): Picture =>
  picture(60, 50, (pen) =>
    solid(
      pen,
      blob([
        [8, 26],
        [22, 9],
        [48, 12],
        [52, 28],
        [30, 40],
      ]),
      color,
      { depth: 3, edge: 0, light: 0.6 },
    ),
  );

const petals = picture(640, 400, (pen) => {
  // The scatter is worked out from i alone, with no random numbers, so the picture is the same at
  // each drawing. Petal 4, for example, lands at 788 % 640 = 148 and 452 % 400 = 52, has scale 0.6
  // and is turned by 188 % 180 = 8 degrees. Scales step through 0.6, 0.85, 1.1 and 1.35.
  for (let i = 0; i < 26; i++) {
    const leafShape = place(
      blob([
        [-9, 0],
        [0, -6],
        [10, 0],
        [0, 5],
      ]),
      (i * 197) % 640,
      (i * 113) % 400,
      0.6 + (i % 4) * 0.25,
      (i * 47) % 180,
    );
    // Each third petal, starting with the first, gets the paler cream colour; the others are pink.
    fill(pen, leafShape, thin(i % 3 ? "#ffd9c0" : "#fff3dc", 0.75));
  }
});

/** The chosen people of the title, in the order in which they change places. */
const cast = [
  "swordsman",
  "keeper",
  "hammerman",
  "swordswoman",
  "captain",
  "hammerwoman",
  "imp",
  "swordswoman",
  "cloudling",
  "hammerman",
  "keeper",
  "crab",
  "swordsman",
] as const;

/**
 * The loginBg folder is filled by two calls because the backdrops pass "jpg" and the figures do
 * not. numbered() includes both ends of its range: backdrops 0 to 12 get the shares 0 to 1, with 6
 * at 0.5. Figure n takes cast[n - 1], so cast needs thirteen names for the range 1 to 13, and
 * shortening one means shortening the other.
 */
const login: Pictures = {
  ...inFolder(
    "res/login/loginBg",
    numbered("login_bg#", 0, 12, (hour) => view(1280, 720, hour / 12)),
    "jpg",
  ),
  ...inFolder(
    "res/login/loginBg",
    numbered("test#", 1, 13, (n) => standing(cast[n - 1], 220, 680, 1.8, "victory")),
  ),
  ...inFolder("res/login", {
    logo,
    light: light(512, 512, "#fff0c0"),
    petals,
    petal1: petal("#ffc9b0"),
    petal2: petal("#ffe6c4"),
    gamelv_12: picture(72, 92, (pen) => {
      // The plate reaches from 3 to 69 across, so its middle is 36, the x that both texts below
      // use.
      const plate = box(3, 3, 66, 84, 9);
      fill(pen, plate, ["#8fdc7a", "#3f9d55"]);
      rim(pen, plate, 3);
      write(pen, "12+", 36, 34, 29, lettering.white);
      write(pen, "适龄提示", 36, 69, 13.5, { ...lettering.white, weight: 0.16 });
    }),
    icon_notice: icon("horn", red, 44),
    icon_qr: icon("scroll", cloud, 44),
    sign_mark: icon("feather", red, 34),
    state_hot: picture(24, 24, (pen) => solid(pen, oval(12, 12, 8), red, { depth: 2 })),
    ser_hot: picture(24, 24, (pen) => solid(pen, oval(12, 12, 8), red, { depth: 2 })),
    ser_smooth: picture(24, 24, (pen) => solid(pen, oval(12, 12, 8), leaf, { depth: 2 })),
    grey_ser: picture(24, 24, (pen) => solid(pen, oval(12, 12, 8), "#8fa3a8", { depth: 2 })),
  }),
  "res/login/loading.jpg": view(1440, 720, 0.02, 7),
};

/**
 * The four lightRed_Rect pictures share one width and grow by 64 pixels in height. Each box is
 * inset by 14 on all sides, so its height is the picture's less 28, such as 36 of 64 or 228 of
 * 256. The inset leaves room for half the 9 pixel line and for the blur, which would otherwise be
 * cut off at the edge. lightRed_full does the opposite and runs its line along the border itself,
 * so half of the line's width falls outside.
 */
const common: Pictures = inFolder("res/common", {
  onePixel: plain(1, 1, "#00000000"),
  redPoint: picture(24, 24, (pen) => {
    const dot = oval(12, 12, 8);
    // The glow reaches the picture's edge at radius 12, while the dot stops at 8; painted first,
    // it shows as a halo round the dot.
    spot(pen, 12, 12, 12, thin("#ff5a3c", 0.8));
    solid(pen, dot, "#f0402f", { depth: 2 });
    line(pen, dot, 1.6, "#fff3dc");
  }),
  image_lodingWait: picture(128, 128, (pen) => {
    // With the origin moved to the middle, each petal can be turned about 0, 0. The petals reach
    // 56 pixels out, which leaves 8 before the edge.
    pen.translate(64, 64);
    // Ten petals at 36 degrees close the full circle. The opacity divides by 9, not 10, so that it
    // runs from 0.12 for the first petal to exactly 1 for the last; the brightest then stands next
    // to the faintest and the ring shows a direction.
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
  lensFilter: plain(16, 16, "#ffffff"),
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
  lightRed_Rect: picture(256, 64, (pen) => blurred(pen, 7, () => line(pen, box(14, 14, 228, 36, 8), 9, "#ff4a3c"))),
  lightRed_Rect2: picture(256, 128, (pen) => blurred(pen, 7, () => line(pen, box(14, 14, 228, 100, 8), 9, "#ff4a3c"))),
  lightRed_Rect3: picture(256, 192, (pen) => blurred(pen, 7, () => line(pen, box(14, 14, 228, 164, 8), 9, "#ff4a3c"))),
  lightRed_Rect4: picture(256, 256, (pen) => blurred(pen, 7, () => line(pen, box(14, 14, 228, 228, 8), 9, "#ff4a3c"))),
  lightRed_full: picture(640, 320, (pen) =>
    blurred(pen, 24, () => line(pen, box(0, 0, 640, 320), 40, thin("#ff3a2c", 0.85))),
  ),
});

/**
 * bg_tiao_select lays the highlight over the same card at the same 420 by 96, so choosing a row
 * does not change its size. The last two hex digits of bg_black_t are its opacity: b0 is 176 of
 * 255, about 69 percent.
 */
const common2: Pictures = inFolder("res/common2", {
  "+2": like("plus", 44, 44),
  Button_side_1: like("sideTab", 150, 64, 1),
  Select: like("cardOn", 110, 110),
  bg2: like("panel", 480, 320),
  bg_black_t: plain(16, 16, "#04141ab0"),
  bg_icon_left: like("slot", 96, 96),
  bg_tiao: like("card", 420, 96),
  bg_tiao_select: layers(420, 96, [like("card", 420, 96)], [like("cardOn", 420, 96)]),
  bg_tiao_unlock: like("cardLight", 420, 96),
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

/** Frames of a flip-book that goes round. */
const frames = (digits: number, count: number, make: (share: number) => Picture): Pictures =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [String(i + 1).padStart(digits, "0"), make(i / count)]));

/**
 * The two flip-books at the end get their names from frames(): three digits and 13 frames give 001
 * to 013, two digits and 15 frames give 01 to 15. The share is i / count and stops one step short
 * of 1, so the last frame leads into the first without showing the same position twice.
 */
const index: Pictures = {
  ...inFolder("res/index", {
    activity: medallion("gift", red, 90),
    recharge: medallion("diamond", cloud, 90),
    vip: icon("crown", gold, 40),
    power: icon("crossed", gold, 46),
    icon_buff: icon("aura", gold, 48),
    icon_guild: icon("flag", red, 60),
    icon_chest: icon("chest", "#b06c3c", 68),
    icon_ship: icon("ship", red, 68),
    icon_daily: icon("calendar", red, 68),
    icon_explore: icon("compass", red, 68),
    btn_daily: icon("calendar", red, 68),
    daily_holder: icon("calendar", red, 68),
    artifacts_holder: icon("lantern", "#ffb347", 68),
    guild_holder: icon("flag", lagoon, 68),
    img_bagIcon: icon("bag", "#b9743c", 68),
    img_petIcon2: icon("paw", "#f0a35c", 68),
    img_roleIcon: icon("person", lagoon, 68),
    img_skillIcon: icon("strike", cloud, 68),
    img_secretWorld: medallion("gate", violet, 96),
    img_rightIconBg: hubPlate,
    img_guidePointBg: medallion("star", gold, 120),
    img_guidePointValue: signs("123456", 28, 36, "gold"),
    img_chatBg: like("shade", 330, 116),
    img_bagTip: like("tip", 150, 58),
    img_bagTipItem: like("slot", 40, 40),
    img_expBg: like("disc", 150, 150),
    energy_frame: like("ring", 150, 150),
    lab_bag: word("行囊", 18, "white", 68),
    lab_more: word("更多", 18, "white", 68),
    lab_shou: word("收起", 18, "white", 68),
    label_0001: word("公会", 18, "white", 68),
    label_0007: word("灯灵", 18, "white", 68),
    label_bg1: like("strip", 80, 26),
  }),
  ...inFolder("res/index/new", { bg_chat: like("shade", 330, 116), icon_more: icon("gear", gold, 68) }),
  ...inFolder("res/index/leftBar", { bg_main_task2: like("strip", 320, 64) }),
  ...inFolder(
    "res/index/leftBar/effect2",
    frames(3, 13, (share) =>
      picture(320, 84, (pen) => {
        // The box is centred on 160, 42, the point the two lights circle.
        const edge = box(10, 10, 300, 64, 12);
        // Here left is the sideways factor and right the upright one, both between -1 and 1.
        const [left, right] = [Math.sin(share * Math.PI * 2), Math.cos(share * Math.PI * 2)];
        line(pen, edge, 2, thin(gold, 0.6));
        // The two sides give opposite points of an ellipse whose radii, 150 and 32, are half the
        // box, so it touches the frame at the middle of each side. At share 0 the lights are at
        // 160, 74 and 160, 10; a quarter turn later they would be at 310, 42 and 10, 42.
        for (const side of [-1, 1])
          spot(pen, 160 + side * left * 150, 42 + side * right * 32, 34, thin("#ffe08a", 0.95));
      }),
    ),
  ),
  ...inFolder(
    "res/index/leftBar/xuliezhe",
    frames(2, 15, (share) =>
      picture(120, 120, (pen) => {
        for (let i = 0; i < 3; i++) {
          // The three lights stand a third of a turn apart and go round once in the 15 frames, 24
          // degrees a frame. After five frames each has moved 120 degrees to its neighbour's
          // place, so the pattern shows three times in one round.
          const angle = (share + i / 3) * Math.PI * 2;
          spot(pen, 60 + Math.cos(angle) * 46, 60 + Math.sin(angle) * 46, 16, "#ffe08a");
        }
      }),
    ),
  ),
  "res/index/map_bg.jpg": view(1440, 720, 0.3, 4),
  "res/loading/iris.png": picture(720, 720, (pen) => {
    fill(pen, oval(360, 360, 358), night);
    rim(pen, oval(360, 360, 346), 14);
    // The count and the 45 degree step belong together, as 8 times 45 closes the circle. An even
    // count also keeps the two alternating tones from meeting where the last blade joins the
    // first.
    for (let i = 0; i < 8; i++) {
      // The blade's path begins at its own origin, so place() pivots it about its inner tip at the
      // centre. Its far end is about 337 pixels out, just within the rim drawn at 346.
      const blade = place(path("M0 0C60 -40 190 -120 330 -70C300 40 160 70 0 0Z"), 360, 360, 1, i * 45);
      fill(pen, blade, i % 2 ? ["#24596a", "#123a45"] : ["#2d6f7c", "#17434f"]);
      line(pen, blade, 3, thin(gold, 0.55));
    }
    // Drawn last, the lantern covers the point where the blades meet.
    emblem(pen, "lantern", "#ffb347", 360, 360, 150);
  }),
};

/**
 * The five digit pictures in res/kit are all made from this string, so they hold the same signs in
 * the same order. A sign added or moved here changes the five together.
 */
const NUMBERS = "0123456789+-x.%/:万亿,";

/**
 * The res/kit names come from the look with its first letter raised, so "gold" becomes digitsGold.
 * In res/comp the heal and green sheets open with a plus and the other number sheets with a minus.
 * hit_text 1 to 6 picks its look by n - 1, from white for 1 to violet for 6.
 */
const digits: Pictures = {
  ...inFolder("res/kit", {
    ...Object.fromEntries(
      (["gold", "white", "red", "green", "blue"] as const).map((look) => [
        `digits${look[0].toUpperCase()}${look.slice(1)}`,
        signs(NUMBERS, 28, 36, look),
      ]),
    ),
    numerals: signs("一二三四五六七八九十", 40, 48, "gold"),
  }),
  ...inFolder("res/comp", {
    fontClip_hurt: signs("-0123456789", 30, 40, "white"),
    fontClip_cri: signs("-0123456789", 34, 46, "red"),
    fontClip_heal: signs("+0123456789", 30, 40, "green"),
    fontClip_whiteS: signs("-0123456789", 30, 40, "white"),
    fontClip_yellowS: signs("-0123456789", 30, 40, "gold"),
    fontClip_redS: signs("-0123456789", 30, 40, "red"),
    fontClip_redB: signs("-0123456789", 40, 54, "red"),
    fontClip_greenS: signs("+0123456789", 30, 40, "green"),
    fontClip_miss: signs("闪避！", 32, 44, "blue"),
    fontClip_block: signs("格挡！", 32, 44, "gold"),
    buff_bg: strip(160, 48, leaf),
    debuff_bg: strip(160, 48, red),
  }),
  ...inFolder(
    "res/rezirevaro/combat",
    numbered("hit_text#", 1, 6, (n) =>
      signs("0123456789", 44, 58, (["white", "green", "blue", "gold", "red", "violet"] as const)[n - 1]),
    ),
  ),
};

/**
 * The keys serve as more than colours: signsOverHeads uses them as picture names too, and hpBar
 * accepts no other name. Renaming a key therefore means changing those lists, and with them the
 * names of the pictures.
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

const hpBar = (name: keyof typeof barColors, width: number, height: number): Picture =>
  picture(width, height, (pen) => {
    const color = barColors[name];
    // The colour is lighter at the first stop and darker at the last, which gives the flat bar a
    // rounded look.
    fill(pen, box(0, 0, width, height, 3), [mix(color, "#ffffff", 0.5), color, mix(color, "#1b0e14", 0.35)]);
    // The gloss keeps 2 pixels from the top and sides and takes a fifth of the height: 516 by 4.4
    // on a 520 by 22 bar, 196 by 2.4 on one of 200 by 12.
    fill(pen, box(2, 2, width - 4, height * 0.2, 1), thin("#ffffff", 0.5));
  });

/**
 * The fixed size keeps the quest and question signs alike. Two folders, res/npcTask and
 * dynamic/datas/icon/task, list the same five signs separately, so a change of colour has to be
 * made in both, while a change of size belongs here.
 */
const taskSign = (name: "quest" | "question", color: string) => icon(name, color, 44);

/**
 * The img_ pictures 1 to 10 read their character from a string by n - 1. This works because each
 * of these numerals is a single UTF-16 unit; a sign that takes two units would be split. In
 * res/handCtrl the weapon names are both the emblem to draw and the picture's name.
 */
const fight: Pictures = {
  ...inFolder("res/rezirevaro/combat", {
    baoxiang: icon("chest", "#b06c3c", 56),
    battleStart: banner("战斗开始"),
    continue: like("gold", 200, 72),
    reset: like("teal", 200, 72),
    exit: like("red", 200, 72),
    hp_green: like("barGreen", 160, 14),
    hp_yellow: like("barGold", 160, 14),
    hp_red: like("barRed", 160, 14),
    img_tipItem: like("strip", 360, 56),
  }),
  "res/rezirevaro/combat/timeback/bottom_timeback.png": like("disc", 260, 260),
  "res/rezirevaro/combat/waring/icon_waring.png": icon("quest", red, 72),
  ...inFolder("res/rezirevaro", {
    ...numbered("img_#", 1, 10, (n) => word("一二三四五六七八九十"[n - 1], 64, "gold")),
    lianxian: plain(32, 6, thin(gold, 0.8)),
  }),
  ...inFolder("res/rezirevaro/legacy", {
    blue: card(220, 320, "#3a7fb8"),
    purple: card(220, 320, "#7c4fb0"),
    orange: card(220, 320, "#d97f36"),
    yellow: card(220, 320, "#d9a836"),
    red: card(220, 320, "#c2453a"),
  }),
  ...inFolder("res/HPTopBarImage", {
    black: like("bar", 200, 18),
    green: like("barGreen", 200, 14),
    bossHP: like("barRed", 520, 22),
    bossHP_bg: like("bar", 530, 30),
  }),
  ...inFolder("res/handCtrl", {
    jump: icon("wings", mist, 84),
    dash: icon("wind", cloud, 84),
    attack: icon("crossed", gold, 96),
    ...Object.fromEntries(
      (["sword", "hammer", "staff", "bow", "dagger"] as const).map((name) => [name, icon(name, red, 96)]),
    ),
  }),
  ...inFolder("res/jiaohutishianniu", {
    jiaotananniu: medallion("chat", cloud, 84),
    pohuaianniu: medallion("hammer", red, 84),
    renwuanniu: medallion("quest", gold, 84),
    shouzhanganniu: medallion("gloves", "#b9743c", 84),
  }),
  ...inFolder("res/npcTask", {
    tanhao_zhuxian: taskSign("quest", gold),
    tanhao_zhixian: taskSign("quest", cloud),
    wenhao_zhuxian: taskSign("question", gold),
    wenhao_zhixian: taskSign("question", cloud),
    wenhao_hui: taskSign("question", "#8fa3a8"),
    cunmin: portrait("captain"),
    captain: portrait("captain"),
    lanternKeeper: portrait("keeper"),
  }),
  ...inFolder("res/smallMap", {
    main_hero: icon("person", gold, 48),
    teammate: icon("person", leaf, 48),
    npc: icon("chat", cloud, 28),
    gate: icon("gate", cloud, 40),
    boss: icon("skull", red, 40),
    xiaoguai: picture(14, 14, (pen) => solid(pen, oval(7, 7, 4.6), red, { depth: 1.4 })),
    jinengdian: icon("star", gold, 32),
    smallMap6: picture(256, 256, (pen) => {
      // The mask is clear up to 40 pixels from the centre and darkens to full black at 128, so it
      // is about half dark at 84. A canvas gradient carries its last colour on past the outer
      // circle, so the corners, about 181 pixels out, are solid black.
      const hole = pen.createRadialGradient(128, 128, 40, 128, 128, 128);
      hole.addColorStop(0, clear("#000000"));
      hole.addColorStop(1, "#000000");
      pen.fillStyle = hole;
      pen.fillRect(0, 0, 256, 256);
    }),
  }),
  "res/main/mask.png": plain(16, 16, "#04141ac0"),
};

/**
 * Each colour list is indexed from the first number of its range: artifact_star starts at 0 and
 * uses n as it is, img_rank_ and the qualities use n - 1, and img_getSkill starts at 3 and uses n
 * - 3. The addStar list leaves out the grey, so addStar0_1 has the gold of artifact_star1. The
 * equip slots have gaps in their numbers and are therefore written as pairs, with a cast that
 * keeps number and emblem name apart for the type checker.
 */
const growth: Pictures = {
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
    ...Object.fromEntries(
      (
        [
          [3, "armour"],
          [4, "gloves"],
          [5, "helmet"],
          [8, "boots"],
          [10, "necklace"],
          [11, "ring"],
          [12, "cape"],
          [13, "sword"],
        ] as [number, EmblemName][]
      ).map(([slot, name]) => [
        `equip_${slot}`,
        picture(96, 96, (pen) => {
          // The opacity applies to what is drawn after it, so it has to be set before the emblem
          // for the slot's sign to look faint.
          pen.globalAlpha = 0.35;
          emblem(pen, name, "#8fa3a8", 48, 48, 64);
        }),
      ]),
    ),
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
    heroName_8: word("御风剑士", 52),
    heroName_9: word("锻灯匠", 52),
    heroVocation_8: icon("sword", cloud, 72),
    heroVocation_9: icon("hammer", "#ff8a3c", 72),
  }),
  ...inFolder("res/character/new", { swordsman: word("御风剑士", 52), hammersmith: word("锻灯匠", 52) }),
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
  ...inFolder("res/tree", { money: icon("coins", gold, 120), runout: icon("bag", "#8fa3a8", 120) }),
};

/**
 * Both halves have the same size and colour, and only the top one carries a glow and an emblem.
 * The keys top and bottom become part of the picture names in places.
 */
const dayCard = (name: EmblemName, color: string): Pictures => ({
  top: picture(260, 210, (pen) => {
    // The card's own draw function is run on this pen, so the card becomes the bottom layer of the
    // new picture. It is called apart from its object, so it must not depend on this.
    const { draw } = card(260, 210, color);
    draw(pen, 260, 210);
    spot(pen, 130, 105, 100, thin("#fff3c8", 0.55));
    emblem(pen, name, gold, 130, 105, 120);
  }),
  bottom: card(260, 210, color),
});
/**
 * Each key here is the first half of a picture name, and places joins it to the card's half.
 */
const dayCards = Object.entries({
  boss: dayCard("skull", "#8c3a34"),
  collection: dayCard("leaf", "#3f7d55"),
  exp: dayCard("book", "#3a6fa0"),
  gold: dayCard("coins", "#a8702a"),
});

/**
 * The day cards are flattened into eight entries named kind_half, such as boss_top and
 * boss_bottom. The six room backdrops choose their hour by n - 1 and take seeds 21 to 26, so room
 * 3 has hour 0 and seed 23; a seventh room would need a seventh hour in the list.
 */
const places: Pictures = {
  ...inFolder("res/DailyAction", {
    ...Object.fromEntries(
      dayCards.flatMap(([kind, halves]) => Object.entries(halves).map(([half, own]) => [`${kind}_${half}`, own])),
    ),
    no_open_l: like("shade", 130, 210),
    no_open_r: like("shade", 130, 210),
    no_select_l: like("shade", 130, 210),
    no_select_r: like("shade", 130, 210),
  }),
  ...inFolder(
    "res/EnterMap",
    numbered("btn_#", 1, 4, (n) => medallion((["gate", "ship", "map", "compass"] as const)[n - 1], cloud, 110)),
  ),
  ...inFolder("res/carrier", {
    carrier_1: picture(64, 128, (pen) => {
      fill(pen, box(0, 0, 64, 128), ["#3f5a66", "#2a4450"]);
      // The two rails are 6 pixels wide and centred on 8 and 56, so they cover 5 to 11 and 53 to
      // 59 and lie evenly about the middle at 32.
      for (const x of [8, 56]) fill(pen, box(x - 3, 0, 6, 128), ["#f0c05c", "#a8702a"]);
    }),
    carrier_2: picture(32, 128, (pen) => fill(pen, box(0, 0, 32, 128), ["#a86d3f", "#7a4a2a"])),
    carrier_3: picture(128, 24, (pen) => {
      fill(pen, box(0, 0, 128, 24), ["#c08a56", "#7a4a2a"]);
      // The gold strip is painted over the top 4 of the beam's 24 pixels, so it has to follow the
      // fill.
      fill(pen, box(0, 0, 128, 4), gold);
    }),
    carrier_4: picture(256, 160, (pen) => fill(pen, box(0, 0, 256, 160), ["#20343f", "#16262f"])),
    decoration0_0: like("slot", 136, 176),
    exp: icon("flask", cloud, 56),
    ...numbered("roomBg_#", 1, 6, (n) => view(1440, 720, [0.25, 0.5, 0, 0.3, 0.75, 0.55][n - 1], n + 20)),
    ...numbered("title_#", 1, 8, (n) =>
      word(["船长室", "能源舱", "厨房", "船员舱", "工坊", "仓库", "训练舱", "花圃"][n - 1], 26, "white", 130),
    ),
    D010002: picture(256, 64, (pen) => fill(pen, box(0, 0, 256, 64), ["#b9835a", "#8a5c3c"])),
    D100002: picture(256, 256, (pen) => fill(pen, box(0, 0, 256, 256), [parchment, "#d9c396"])),
  }),
  ...inFolder("res/guild", {
    image8: icon("flag", red, 64),
    logo_bg_1: card(96, 96, teal),
    logo_frame_1: like("portrait", 96, 96),
    logo_icon_1: icon("ship", red, 80),
    renwubeijing: like("card", 420, 96),
    renwubeijingxuanzhong: layers(420, 96, [like("card", 420, 96)], [like("cardOn", 420, 96)]),
    tubiaobeijing: like("slot", 96, 96),
    xuanzhong: like("cardOn", 108, 108),
  }),
  ...inFolder("res/guide", {
    btn_0000: like("gold", 168, 64),
    btn_0002: like("teal", 168, 64),
    txt_0000: word("领取", 26, "white"),
    txt_0006: word("前往", 26, "white"),
  }),
  ...inFolder("res/guide/open", {
    bag: medallion("bag", "#b9743c", 160),
    skill: medallion("strike", cloud, 160),
    ship: medallion("ship", red, 160),
  }),
  ...inFolder("res/uiGames", {
    bg: view(1440, 720, 0.72, 15),
    cloud_1: picture(420, 190, (pen) => clouds(pen, lights.midnight, 3, 1, [120, 160, 160, 1], [300, 360])),
    cloud_2: picture(300, 140, (pen) => clouds(pen, lights.midnight, 8, 1, [90, 115, 100, 1], [200, 240], 0.4)),
  }),
  "res/worldBoss/reward_double.png": word("双倍", 34, "red"),
};

/**
 * The five channel tags are written as name, text and colour, and the name becomes the picture's
 * name in res/chat. A further channel needs only another row, as long as its text fits a plate 54
 * pixels wide.
 */
const talk: Pictures = {
  ...inFolder("res/chat", {
    biansexuanzhong: like("gold", 150, 52),
    siliaomingzi: like("plain", 150, 52),
    ...Object.fromEntries(
      (
        [
          ["xitong", "系统", red],
          ["shijie", "世界", lagoon],
          ["gonghui", "公会", brass],
          ["duiwu", "队伍", "#3f7d55"],
          ["siliao", "私聊", "#7c4fb0"],
        ] as const
      ).map(([name, text, color]) => [
        name,
        picture(56, 28, (pen) => {
          fill(pen, box(1, 1, 54, 26, 8), color);
          write(pen, text, 28, 14, 16, { ...lettering.white, weight: 0.12 });
        }),
      ]),
    ),
  }),
  ...inFolder("res/mail", {
    bg_noOpen: like("cardLight", 420, 92),
    bg_open: like("inset", 420, 92),
    img_del: like("red", 168, 64),
    img_recive: like("gold", 168, 64),
    img_select: like("cardOn", 430, 102),
    letter_bg: icon("letter", red, 72),
    letter_open_bg: icon("scroll", red, 72),
    xinfengdi: like("panel", 520, 480),
  }),
  ...inFolder("res/setting", {
    img_operate1: card(300, 170, teal),
    img_operate3: card(300, 170, lagoon),
    img_rightSelect: like("sideTab", 170, 64, 1),
    img_rightUnselect: like("sideTab", 170, 64, 0),
  }),
};

/** The ground of an icon cell by its quality. */
const qualityGround = (color: string, size = 96): Picture =>
  picture(size, size, (pen) => {
    // The corner radius follows the size, about 11.5 at 96 and 13.2 at 110, while the margin stays
    // at 4.
    const cell = box(4, 4, size - 8, size - 8, size * 0.12);
    const ground = mix(color, "#10303a", 0.5);
    fill(pen, cell, [mix(ground, "#081a21", 0.45), ground]);
    pen.save();
    // The glow is centred on the picture's lower edge and is wider than the cell, with a radius of
    // 81.6 at size 96, so without the clip it would spill into the margin.
    pen.clip(cell);
    spot(pen, size / 2, size, size * 0.85, thin(color, 0.85));
    // The clip has to end before the outlines, because a line runs half outside its shape and that
    // half would be cut away.
    pen.restore();
    innerHalo(pen, cell, thin("#000000", 0.35), 4, 0, 2);
    line(pen, cell, 4.5, thin("#1b0e04", 0.7));
    // This line is narrower than the dark one under it, 2.8 against 4.5, so about 0.85 of dark
    // stays visible on both sides and sets the coloured frame off from any ground.
    line(pen, cell, 2.8, [mix(color, "#ffffff", 0.55), color, mix(color, "#1b0e04", 0.4)]);
  });

const bubble = (tone: string): Picture =>
  picture(160, 90, (pen) => {
    // The outline is written for a picture of 160 by 90 and does not scale with it. The body ends
    // at 70, and the tail's tip reaches 86 at x 34, left of the middle.
    const shape = path("M22 6H138Q152 6 152 20V56Q152 70 138 70H54L34 86L36 70H22Q8 70 8 56V20Q8 6 22 6Z");
    solid(pen, shape, tone, { depth: 3, edge: 1.6, shadow: 0.12 });
  });

/**
 * The artifacts_ names join rank and quality, three times seven or 21 pictures. artifacts_2_5, for
 * example, is the fifth quality's ground with a silver star of 22 + 2 * 3 = 28 at 6, 6; only rank
 * 3 gets a gold star. The two bar folders offer different colours: the wide set has red02 and
 * black but no red, the small set has red but neither of those.
 */
const signsOverHeads: Pictures = {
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
    hero_hp: like("barGreen", 120, 12),
    hero_hp_yellow: like("barGold", 120, 12),
    monster: like("barRed", 120, 12),
    hp_temp: plain(120, 12, "#fff3dc"),
    img_hpBg2: like("bar", 126, 16),
    ...Object.fromEntries(
      (["red02", "orange", "yellow", "green", "young", "blue", "purple", "white", "black"] as const).map((name) => [
        name,
        hpBar(name, 520, 22),
      ]),
    ),
  }),
  ...inFolder(
    "dynamic/datas/icon/HPTopBarSamll",
    Object.fromEntries(
      (["red", "orange", "yellow", "green", "young", "blue", "purple", "white"] as const).map((name) => [
        name,
        hpBar(name, 200, 12),
      ]),
    ),
  ),
  ...inFolder("dynamic/datas/icon/item", {
    gold: icon("coins", gold, 80),
    diamond: icon("diamond", "#4a9fd8", 80),
    stamina: icon("bolt", gold, 80),
    exp: icon("star", cloud, 80),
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
  ...inFolder("dynamic/datas/icon/dialog", { up_bule: bubble("#e4f4f6") }),
  ...inFolder("dynamic/datas/effect/bubble", { round: bubble("#fffaf0") }),
  ...inFolder("dynamic/datas/icon/task", {
    tanhao_zhuxian: taskSign("quest", gold),
    tanhao_zhixian: taskSign("quest", cloud),
    wenhao_zhuxian: taskSign("question", gold),
    wenhao_zhixian: taskSign("question", cloud),
    wenhao_hui: taskSign("question", "#8fa3a8"),
  }),
  ...inFolder(
    "dynamic/datas/number",
    numbered("#", 1, 3, (n) => icon("medal", [gold, "#c3d3da", "#d08a55"][n - 1], 64)),
  ),
  ...inFolder("dynamic/datas/skinPart", { emptySlot: plain(1, 1, "#00000000") }),
  ...inFolder("dynamic/datas/effect/scene", { player_light: light(640, 640, "#fff0cf") }),
};

/** People whom code asks for by a name of its own. */
const people: Pictures = {
  ...inFolder("dynamic/datas/heroPic", {
    hero_boy: standing("swordsman", 420, 560, 3.4, "victory"),
    hero_girl: standing("swordswoman", 420, 560, 3.4, "victory"),
    half_hero_boy: bust("swordsman", 400, 440),
    half_hero_girl: bust("swordswoman", 400, 440),
    exp_hero_9: standing("hammerman", 300, 380, 2.4, "victory"),
    npc_7: bust("hammerman", 400, 440),
  }),
  ...inFolder("dynamic/datas/skin/1000", {
    renwu1: standing("swordsman", 420, 330, 2.5, "attack_1", 200),
    renwu2: standing("swordswoman", 420, 330, 2.5, "attack_1", 200),
    renwu4: standing("hammerman", 420, 330, 2.5, "attack_1", 200),
  }),
  ...inFolder("dynamic/datas/show", { bg_translucent: plain(16, 16, "#04141aa0") }),
};

/**
 * Each call returns a new object, but the pictures in it are the same shared ones. If two tables
 * held the same path, the later spread would silently replace the earlier, so a path should be
 * given in one table only.
 */
export const screenPictures = (): Pictures => ({
  ...login,
  ...common,
  ...common2,
  ...index,
  ...digits,
  ...fight,
  ...growth,
  ...places,
  ...talk,
  ...signsOverHeads,
  ...people,
});
