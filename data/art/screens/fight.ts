/*
 * Collects the pictures of a fight and of what surrounds it: health, cards, controls, task signs
 * and the marks of the small map. The result is one flat map, made by spreading several folders
 * next to entries that are written with their full path and ending. Since object spreads let a
 * later entry replace an earlier one of the same key, the order of the groups matters as soon as
 * two names meet. Most entries are ready symbols with a colour and a size, and a few small shapes
 * are painted on the spot.
 */
import { card, each, icon, inFolder, like, medallion, numbered, plain, word } from "../make.ts";
import type { Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { clear, thin } from "../paint/brush.ts";
import { solid } from "../paint/figure.ts";
import { oval, polygon } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import { portrait } from "../people.ts";
import { banner, taskSigns } from "./shared.ts";

const { gold, red, leaf, cloud, mist } = palette;

/** Lies below a portrait, of which it shows the edge. */
const health = (color: string) => picture(100, 100, (pen) => solid(pen, oval(50, 50, 47), color, { depth: 2 }));

/**
 * The numbered pictures count from 1 while a string counts from 0, hence n - 1: img_1 shows 一 and
 * img_10 shows 十. Range and string have to grow together, because an index past the end gives
 * undefined. The names cunmin and captain show the same person.
 */
export const fight: Pictures = {
  ...inFolder("res/rezirevaro/combat", {
    baoxiang: icon("chest", "#b06c3c", 56),
    battleStart: banner("战斗开始"),
    continue: like("gold", 200, 72),
    reset: like("teal", 200, 72),
    exit: like("red", 200, 72),
    hp_green: health(leaf),
    hp_yellow: health(gold),
    hp_red: health(red),
    img_tipItem: picture(14, 22, (pen) =>
      solid(pen, polygon([7, 4], [13, 11], [7, 18], [1, 11]), gold, { depth: 1.4 }),
    ),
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
    ...each(["sword", "hammer", "staff", "bow", "dagger"], (name) => icon(name, red, 96)),
  }),
  ...inFolder("res/jiaohutishianniu", {
    jiaotananniu: medallion("chat", cloud, 84),
    pohuaianniu: medallion("hammer", red, 84),
    renwuanniu: medallion("quest", gold, 84),
    shouzhanganniu: medallion("gloves", "#b9743c", 84),
  }),
  ...inFolder("res/npcTask", {
    ...taskSigns,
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
    // Takes the fog away where somebody has been.
    smallMap6: picture(256, 256, (pen) => {
      // Black is solid up to 40 from the middle and has gone at 128, which is half the side. The
      // fade therefore ends just where it meets the edges, and the corners are empty, so no square
      // outline can show. At a distance of 84 it is half way through.
      const hole = pen.createRadialGradient(128, 128, 40, 128, 128, 128);
      hole.addColorStop(0, "#000000");
      hole.addColorStop(1, clear("#000000"));
      pen.fillStyle = hole;
      // The whole canvas can be filled, since beyond the outer circle the gradient goes on with
      // its last, clear colour.
      pen.fillRect(0, 0, 256, 256);
    }),
  }),
  "res/main/mask.png": plain(16, 16, "#04141ac0"),
};
