/*
 * Makes the pictures of the hub: its buttons, labels and backgrounds, two flip-books of moving
 * light and the closing iris of the loading screen. Symbols are mostly used alone, and layers puts
 * two together where a second sign sits on the first, with the numbers after it as its offset. For
 * the flip-books, frames calls a painter once per frame with the share of the round that has
 * passed. That share starts at 0 and never reaches 1, so the last frame doesn't repeat the first.
 */
import { emblem, icon, inFolder, layers, like, medallion, signs, word } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { band, fill, line, spot, thin } from "../paint/brush.ts";
import { rim, shadow } from "../paint/materials.ts";
import { oval, path, place } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import { view } from "./shared.ts";

const { gold, red, cloud, night, violet, lagoon } = palette;

/** A plate of the hub with room for a sign above and a word below. */
const hubPlate = picture(84, 84, (pen) => {
  // The plate covers heights from 4 to 68 of 84, so the word has 16 left beneath it.
  const plate = oval(42, 36, 32);
  shadow(pen, plate, 2, 2, 0.5);
  fill(pen, plate, ["#3f8798", "#1d5363", "#0e3440"]);
  rim(pen, plate, 3.6);
});

/** Frames of a flip-book that goes round. */
const frames = (digits: number, count: number, make: (share: number) => Picture): Pictures =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [String(i + 1).padStart(digits, "0"), make(i / count)]));

/**
 * Frame names start at 1 and are filled up with zeros: frames(3, 13) gives 001 to 013, and
 * frames(2, 15) gives 01 to 15. Changing a count changes both the set of names and the step
 * between frames.
 */
export const hub: Pictures = {
  ...inFolder("res/index", {
    activity: medallion("gift", red, 90),
    recharge: medallion("diamond", cloud, 90),
    vip: icon("crown", gold, 40),
    power: icon("crossed", gold, 46),
    icon_black: layers(60, 60, [icon("bag", "#7a5ab8", 58)], [icon("moon", gold, 30), 15, 24]),
    icon_task: layers(60, 60, [icon("scroll", red, 60)], [icon("quest", red, 46), 20, 0]),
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
    img_guidePointBg: layers(310, 64, [like("card", 310, 64)], [medallion("star", gold, 60), 4, 2]),
    img_guidePointValue: signs("123456", 28, 36, "gold"),
    img_chatBg: like("shade", 330, 116),
    img_bagTip: like("tip", 150, 58),
    img_bagTipItem: icon("bag", "#b9743c", 40),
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
    // A light that runs along an edge, from left to right.
    frames(3, 13, (share) =>
      picture(310, 20, (pen) => {
        // The small addition keeps the light off the left edge at the start. It runs from 310 *
        // 0.04 = 12.4 to 310 * (12 / 13 + 0.04), about 298.6, and so stays within the width.
        const x = 310 * (share + 0.04);
        // The streak is 140 long and starts 70 before x, which keeps the bright spot at its
        // middle.
        band(pen, [x - 70, 9, 140, 2], gold, [0.5, 0.5]);
        spot(pen, x, 10, 10, "#ffe08a");
      }),
    ),
  ),
  ...inFolder(
    "res/index/leftBar/xuliezhe",
    frames(2, 15, (share) =>
      picture(120, 120, (pen) => {
        for (let i = 0; i < 3; i++) {
          // Three lights stand a third of a circle apart and move 360 / 15 = 24 degrees per frame.
          // They run clockwise, because y grows downwards on a canvas. After five frames each has
          // reached the place of the next.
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
    // Eight blades, 45 degrees apart, start from the middle and overlap. Each is filled and
    // outlined before the next is laid on it, and two shades take turns so that neighbours can be
    // told apart.
    for (let i = 0; i < 8; i++) {
      const blade = place(path("M0 0C60 -40 190 -120 330 -70C300 40 160 70 0 0Z"), 360, 360, 1, i * 45);
      fill(pen, blade, i % 2 ? ["#24596a", "#123a45"] : ["#2d6f7c", "#17434f"]);
      line(pen, blade, 3, thin(gold, 0.55));
    }
    // Drawn last, so that the lantern covers the point where the blades meet.
    emblem(pen, "lantern", "#ffb347", 360, 360, 150);
  }),
};
