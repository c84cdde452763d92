/*
 * Gathers two records from path to picture: `talk` for the chat, mail and settings screens, and
 * `people` for figures under fixed names. Most of `talk` borrows common shapes through `like` and
 * `icon`; the channel labels and the swipe sign are put together here. `people` shows its sitters
 * standing, as busts or in the middle of a strike, and the sitter's name is independent of the
 * file name.
 */
import { card, icon, inFolder, layers, like, plain } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { fill } from "../paint/brush.ts";
import { box } from "../paint/shapes.ts";
import { lettering, write } from "../paint/text.ts";
import { palette } from "../palette.ts";
import { bust, standing, striking } from "../people.ts";
import { arrow } from "./shared.ts";

const { brass, gold, red, teal, lagoon } = palette;

/**
 * In `swipes` the offsets are upper left corners. The disc, 52 wide at 44, and an arrow, 40 wide
 * at 50, both have their middle at 70, that of the 140 square. Sine and cosine push the arrows out
 * by 50: a turn of 90 gives x = 50 + 50 = 100 and y = 50, so the arrow ends exactly at the right
 * border. Rounding removes the tiny remainders that floating point leaves at right angles.
 */
export const talk: Pictures = {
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
          // Stays one pixel inside the 56 by 28 picture, so the rounded edge isn't cut off.
          fill(pen, box(1, 1, 54, 26, 8), color);
          // The weight is set on a copy, because other pictures share `lettering.white`.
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
    swipes: layers(
      140,
      140,
      [like("disc", 52, 52), 44, 44],
      ...([0, 90, 180, 270] as const).map((turn): [Picture, number, number] => [
        arrow(40, 40, gold, turn),
        50 + Math.round(Math.sin((turn / 180) * Math.PI)) * 50,
        50 - Math.round(Math.cos((turn / 180) * Math.PI)) * 50,
      ]),
    ),
    img_rightSelect: like("sideTab", 170, 64, 1),
    img_rightUnselect: like("sideTab", 170, 64, 0),
  }),
};

/** People whom code asks for by a name of its own. */
export const people: Pictures = {
  ...inFolder("dynamic/datas/heroPic", {
    hero_boy: standing("swordsman", 420, 560, 3.4),
    hero_girl: standing("swordswoman", 420, 560, 3.4),
    half_hero_boy: bust("swordsman", 400, 440),
    half_hero_girl: bust("swordswoman", 400, 440),
    exp_hero_1: standing("keeper", 300, 380, 2.4),
    exp_hero_2: standing("swordswoman", 300, 380, 2.4),
    exp_hero_9: standing("hammerman", 300, 380, 2.4),
    exp_gift: layers(280, 308, [icon("gift", red, 200), 40, 70]),
    npc_7: bust("hammerman", 400, 440),
  }),
  ...inFolder("dynamic/datas/skin/1000", {
    renwu1: striking("swordsman", "attack_1", 120),
    renwu2: striking("swordswoman", "attack_1", 120),
    renwu3: striking("cloudFisher", "skill_2", 560),
    renwu4: striking("lamplighter", "skill_2", 560),
    renwu6: striking("bellListener", "attack_1", 190),
    renwu7: striking("hammerman", "attack_2", 300),
  }),
  ...inFolder("dynamic/datas/show", { bg_translucent: plain(16, 16, "#04141aa0") }),
};
