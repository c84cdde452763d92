/*
 * Fills one table of effect figures from a handful of small recipes. A recipe takes a colour and a
 * few measures, turns them into rays and hands these to `effect`, while `portalRays` and
 * `idleGlow` stop a step earlier, so that their rays can go into plays with other names and times.
 * The table is built once, when the module loads, so the recipes have to stand above it, and
 * whoever looks up a name gets the same figure each time. In the lists y grows downwards, so light
 * that rises has negative values.
 */
import { palette } from "../../art/palette.ts";
import type { Clip, Figure } from "../Figure.ts";
import type { Ray } from "./effect.ts";
import { effect } from "./effect.ts";
import { scatter } from "./scatter.ts";

/**
 * `glow` is a colour here. The light of the same name is written as the string "glow", and the two
 * can be combined freely, as `burst` does when it paints that light in whatever colour it gets.
 */
const { glow, cloud, mist, red, leaf, violet, sand } = palette;
/** Added to what lies behind, brass turns pale; this stays gold. */
const gold = "#ffa62b";

/**
 * Three puffs go left, right and a little left, and `back` pulls them all to one side. Without it,
 * a width of 48 sends them to -48, 48 and -19.2. With width 20 and back 34 they end at -54, -14
 * and -42, so the whole cloud stays behind somebody who moves to the right. The start is shifted
 * by only 0.3 of `back`, which makes the puffs drift instead of merely standing further off.
 */
const dust = (duration: number, width: number, back = 0): Figure =>
  effect({
    duration,
    rays: [-1, 1, -0.4].map((side, i) => ({
      light: "puff",
      color: sand,
      solid: true,
      x: [side * 5 - back * 0.3, side * width - back],
      y: [-4, -9 - i * 3],
      size: [0.12, 0.3 + i * 0.05, 0.4],
      turn: [0, side * 50],
      alpha: [0.75, 0.5, 0],
    })),
  });

/** For levels and ranks. */
const upwards: Ray = { light: "arrow", color: gold, solid: true };

/** Something good has happened to whoever stands in the middle. */
const blessing = (color: string, duration = 1100, sign?: Ray): Figure =>
  effect({
    duration,
    rays: [
      { light: "circle", color, size: [0.4, 1.5, 1.6], alpha: [1, 0.9, 0], y: [0] },
      { light: "column", color, y: [-70], size: [0.6, 1.5, 0.7], stretch: [1.4, 1.2, 2], alpha: [0, 1, 0.7, 0] },
      {
        light: "chevron",
        color,
        y: [10, -120],
        size: [0.5, 0.8, 0.6],
        during: [0.12, 0.85],
        alpha: [0, 1, 1, 0],
        ...sign,
      },
      ...Array.from(
        { length: 7 },
        (_, i): Ray => ({
          light: "spark",
          color,
          x: [(i - 3) * 15, (i - 3) * 18],
          y: [-5, -70 - ((i * 37) % 60)],
          size: [0.15, 0.42, 0.1],
          during: [0.05 + ((i * 3) % 5) * 0.09, 0.7 + ((i * 2) % 4) * 0.09],
          alpha: [0, 1, 0],
        }),
      ),
    ],
  });

/** What has succeeded springs up out of the light, and fades when it has been seen. */
const thing = (light: Ray["light"], color: string, size: number): Ray => ({
  light,
  color,
  solid: true,
  y: [26 * size, -10 * size, 0, 0, 0, 0, -14 * size],
  size: [size * 0.2, size * 1.15, size * 0.94, size, size, size, size * 0.9],
  alpha: [0, 1, 1, 1, 1, 1, 0],
});

/** A seal comes down on what is done. */
const stamped: Ray = {
  light: "seal",
  color: "#c9402f",
  solid: true,
  size: [2.2, 0.84, 0.94, 0.9, 0.9, 0.9, 0.9, 0.9],
  turn: [-30, -10, -10],
  alpha: [0, 1, 1, 1, 1, 1, 1, 0],
};

/** A short burst of light in the middle of a screen or cell. */
const burst = (color: string, size = 1, duration = 700, ...more: Ray[]): Figure =>
  effect({
    duration,
    rays: [
      { light: "glow", color, size: [size * 0.5, size * 1.9, size * 2.2], alpha: [1, 0.7, 0] },
      { light: "rays", color, size: [size * 0.4, size * 1.8, size * 2], turn: [0, 40], alpha: [0.6, 1, 0] },
      { light: "ring", color, size: [size * 0.3, size * 1.6, size * 2], alpha: [1, 0.6, 0] },
      ...scatter(8, 92 * size, { light: "spark", color, size: [0.5 * size, 0.36 * size, 0.06], alpha: [1, 1, 0] }),
      ...more,
    ],
  });

/** Light that runs around an icon again and again. `wide` is for cells of 110 pixels. */
const quality = (color: string, wide = false): Figure => {
  // One factor scales the frame, the sparks and their path together, so that the sparks keep to
  // the same place on the frame in both widths.
  const size = wide ? 1.32 : 1.18;
  // Half the side of the square on which the sparks run: 44 * 1.18 gives 51.92, and 58.08 for the
  // wide cells.
  const corner = 44 * size;
  // Five corners make four sides of 500 ms each, and the fifth repeats the first, so that the loop
  // closes without a jump. The second spark starts at the opposite corner and runs the same way
  // round, which keeps the two half a lap apart; only their own turning is opposed. A change to
  // one path has to be made in the other as well.
  return effect({
    duration: 2000,
    loop: true,
    rays: [
      { light: "frame", color, size: [size], alpha: [0.5, 0.95, 0.5] },
      {
        light: "spark",
        color,
        size: [0.4 * size],
        x: [-corner, corner, corner, -corner, -corner],
        y: [-corner, -corner, corner, corner, -corner],
        turn: [0, 360],
        alpha: [1, 1],
      },
      {
        light: "spark",
        color,
        size: [0.3 * size],
        x: [corner, -corner, -corner, corner, corner],
        y: [corner, corner, -corner, -corner, corner],
        turn: [0, -360],
        alpha: [0.9, 0.9],
      },
    ],
  });
};

/**
 * Gives back rays and not a figure, so that each caller sets its own name, duration and loop.
 * `bright` multiplies the alphas: at 0.45 the circle moves between 0.45 and 0.315, which is how a
 * sleeping gate differs from an open one. The three sparks start a third of the time apart and
 * last 0.34 each, so the next one sets out just before the last one is gone, and `Math.min` keeps
 * the third from running past the end of the clip.
 */
const portalRays = (color: string, bright: number): Ray[] => [
  { light: "circle", color, size: [1.5, 1.6, 1.5], alpha: [bright, bright * 0.7, bright], y: [0] },
  { light: "swirl", color, y: [-74], size: [1.15, 1.2, 1.15], stretch: [1.3], turn: [0, 120], alpha: [bright, bright] },
  { light: "glow", color, y: [-74], size: [1.7, 1.9, 1.7], alpha: [bright * 0.6, bright * 0.8, bright * 0.6] },
  ...[0, 0.33, 0.66].map(
    (start, i): Ray => ({
      light: "spark",
      color,
      x: [(i - 1) * 44, (i - 1) * 20],
      y: [-10, -150],
      size: [0.34, 0.1],
      during: [start, Math.min(1, start + 0.34)],
      alpha: [0, bright, 0],
    }),
  ),
];

/**
 * The coin seems to spin because its width shrinks while its height stays. Height is size times
 * stretch, so 0.34 * 1 gives 0.34 and 0.06 * 5.6 gives 0.336. Both lists need the same number of
 * values, or `heights` pairs a narrow width with the wrong stretch. The orb has no edge to show
 * and only swells from 0.5 to 0.58. The first and last values agree in every list here, which
 * closes the loop.
 */
const pickup = (light: "coin" | "orb", color: string): Figure =>
  effect({
    duration: 900,
    loop: true,
    rays: [
      { light: "glow", color, y: [-20], size: [0.7, 0.85, 0.7], alpha: [0.5, 0.7, 0.5] },
      {
        light,
        color,
        solid: true,
        size: light === "coin" ? [0.34, 0.06, 0.34, 0.06, 0.34] : [0.5, 0.58, 0.5],
        stretch: light === "coin" ? [1, 5.6, 1, 5.6, 1] : [1],
        y: [-20, -24, -20],
        alpha: [1, 1],
      },
    ],
  });

/** The light of good equipment that lies on the ground, in the colour of its quality. */
const pillar = (color: string): Figure =>
  effect({
    duration: 1800,
    loop: true,
    rays: [
      { light: "column", color, y: [-95], size: [0.5, 0.62, 0.5], stretch: [3.6], alpha: [0.7, 1, 0.7] },
      { light: "circle", color, size: [0.8, 0.9, 0.8], alpha: [0.8, 1, 0.8] },
      ...[-18, 4, 20].map(
        (x, i): Ray => ({
          light: "spark",
          color,
          x: [x, x * 0.6],
          y: [-10, -150],
          size: [0.1, 0.3, 0.05],
          during: [i * 0.25, 0.5 + i * 0.25],
          alpha: [0, 1, 0],
        }),
      ),
    ],
  });
/**
 * Neither ray has an x or y, so both lie at the origin, where the thing itself lies. Size and
 * alpha rise until the middle of the 3000 ms and come back to their first value, so neither jumps
 * when the loop starts again. Alpha stays at 0.6 or below, fainter than the pillar, whose column
 * and circle reach 1.
 */
const halo = (color: string): Figure =>
  effect({
    duration: 3000,
    loop: true,
    rays: [
      { light: "ring", color, size: [0.62, 0.7, 0.62], alpha: [0.35, 0.6, 0.35] },
      { light: "rays", color, size: [0.85, 0.95, 0.85], turn: [0, 51.4], alpha: [0.3, 0.45, 0.3] },
    ],
  });
/**
 * The keys become part of the names in the table: 2 yields "drop/pillar_2" and "drop/halo_2". A
 * new key therefore adds both figures at once, and a key that is taken out removes both. Where the
 * table reads these entries, `quality` is the key as a string and hides the function of that name.
 */
const qualityColors = { 2: "#1f7fd6", 3: "#8a2be2", 4: gold, 5: "#ff5a14", 6: "#e0201c", 7: "#f0409a" };

/** Signs that go up, or turned about down, one after another. */
const trend = (color: string, turn: 0 | 180): Figure =>
  effect({
    duration: 1200,
    loop: true,
    rays: [0, 0.3, 0.6].map(
      (start): Ray => ({
        light: "chevron",
        color,
        y: turn ? [-34, 26] : [26, -34],
        turn: [turn],
        size: [0.7],
        during: [start, start + 0.4],
        alpha: [0, 1, 0],
      }),
    ),
  });

/**
 * One play for `effect`, not a finished figure, so that several can share a figure under different
 * names. The altar does this: "unactive" at 0.45, then "active" with its own shorter play, then
 * "idle" at full strength. The default name is the one `effect` itself would give.
 */
const idleGlow = (color: string, name = "idle", bright = 1) => ({
  name,
  duration: 1600,
  loop: true,
  rays: portalRays(color, bright),
});

/** Light gathers over somebody's head until a sign stands there. The game hangs its picture into the slot. */
const DRAWN_AFTER = 3300;
/**
 * Built in three steps: the lights come from `effect` as usual, then the alphas are extended by
 * those of the sign, then a bone and a mark for it are added. The function runs at once, so the
 * table gets a finished figure and the helper values stay in here.
 */
const drawnSign: Figure = (() => {
  // Shared by the three lights and the bone of the sign, so that the sign stands in the middle of
  // its light. Negative is up, 130 above the origin.
  const y = -130;
  // The moment as a share of the whole, because `during` counts in shares: 3300 / 4800 is 0.6875.
  // The 4800 has to agree with the duration below and with the last alpha key of the sign.
  const drawing = DRAWN_AFTER / 4800;
  // The swirl ends at 3300 ms with alpha 1, and `alphasOf` puts a 0 at 3301, so it is gone at once
  // instead of fading. The ring takes over in the same moment and covers the cut; its 0.14 of the
  // time lasts 672 ms, until 3972. The rays start with the ring and run to the end.
  const lights = effect({
    duration: 4800,
    rays: [
      {
        light: "swirl",
        color: violet,
        y: [y],
        size: [0.2, 1.1, 0.9],
        turn: [0, 540],
        during: [0, drawing],
        alpha: [0, 1],
      },
      { light: "ring", color: violet, y: [y], size: [0.5, 1.8], during: [drawing, drawing + 0.14], alpha: [1, 0] },
      {
        light: "rays",
        color: gold,
        y: [y],
        size: [1.2, 1.5],
        turn: [0, 50],
        during: [drawing, 1],
        alpha: [0.9, 0.7, 0],
      },
    ],
  });
  // `effect` makes one clip for each play, and it was given one, so the first clip is the only
  // one.
  const [play] = lights.clips;
  // The key is the name of the mark below and turns into the string "5". The sign goes from 1 to 0
  // in the last 400 ms and reaches 0 at 4800, together with the rays behind it. The alphas of the
  // lights are spread in first and keep their own names, "light0" to "light2", so nothing is
  // overwritten.
  const alphas: Clip["alphas"] = {
    ...play.alphas,
    5: [
      [4400, 1],
      [4800, 0],
    ],
  };
  // What stands after `...lights` replaces its bones and clips, so both have to carry the old
  // content along: the bones of the lights are still needed by their parts, and the clip keeps its
  // keys and duration. Nothing that `effect` returned is changed in place. Mark and bone are tied
  // together by the name "sign".
  return {
    ...lights,
    bones: [...lights.bones, { name: "sign", y }],
    marks: [{ name: "5", bone: "sign" }],
    clips: [{ ...play, alphas }],
  };
})();

/** By their file below "dynamic/datas/effect". */
export const effects: Record<string, Figure> = {
  // On the ground
  "scene/yanchen1": dust(460, 20, 34),
  "scene/tx_yanchen_paobu": dust(420, 10, 14),
  "scene/luodiyan": dust(560, 48),
  "scene/tiao": effect({
    duration: 420,
    rays: [
      { light: "circle", color: mist, size: [0.3, 1.1, 1.3], alpha: [1, 0.6, 0] },
      ...scatter(
        5,
        40,
        { light: "puff", color: "#ffffff", solid: true, size: [0.16, 0.22, 0.1], alpha: [0.8, 0.5, 0] },
        [10, 170],
      ),
    ],
  }),
  "scene/suduxian_a1": effect({
    duration: 380,
    loop: true,
    rays: [0, 1, 2, 3].map(
      (i): Ray => ({
        light: "streak",
        color: mist,
        x: [30, -70 - i * 8],
        y: [-24 - i * 27],
        size: [0.8 + (i % 2) * 0.5],
        stretch: [0.8],
        during: [(i * 0.19) % 0.6, Math.min(1, ((i * 0.19) % 0.6) + 0.4)],
        alpha: [0, 0.8, 0],
      }),
    ),
  }),
  // In the fight
  "skill/xg_xiaoshi": effect({
    duration: 900,
    rays: [
      { light: "glow", color: cloud, y: [-40, -70], size: [0.8, 1.4, 0.5], alpha: [0, 0.9, 0] },
      ...scatter(9, 70, { light: "spark", color: cloud, size: [0.4, 0.3, 0.05], alpha: [1, 0.9, 0] }, [190, 350]),
      { light: "puff", color: "#dbe9f2", solid: true, y: [-30, -60], size: [0.5, 1, 1.2], alpha: [0.7, 0.4, 0] },
    ],
  }),
  "skill/qiehuanjuese": blessing(cloud, 700),
  "skill/dash_ready": burst(mist, 0.5, 500),
  "skill/equip/jianding/jiandingchenggong": burst(gold, 1.6, 1100, thing("crossed", gold, 1)),
  "skill/tx_jxzzhg_skill_3": drawnSign,
  "skill/monster/B_dahuilang/tx_boss_dahuilang_skill_3_zhaohuan": blessing(violet),
  "skill/monster/B_dahuilang/tx_boss_dahuilang_ren_die": burst(red, 1.2),
  "skill/monster/B_anheiqishi/tx_anhei_BOSS_skill_3_hit": effect({
    duration: 900,
    labels: [{ name: "hit", time: 300 }],
    rays: [
      {
        light: "column",
        color: red,
        x: [3200],
        turn: [90],
        size: [1, 7, 1],
        stretch: [66, 9.4, 66],
        during: [0.2, 0.8],
        alpha: [0.6, 1, 0],
      },
      { light: "glow", color: red, size: [0.4, 1.3, 0.4], alpha: [0.3, 1, 0] },
    ],
  }),
  // Gates and altars
  "gate/chuansongmen": effect(
    { name: "chuansongmen_h", duration: 2000, loop: true, rays: portalRays("#7c8fa0", 0.45) },
    {
      name: "chuansongmen_hzl",
      duration: 1000,
      rays: [...portalRays(cloud, 1), { light: "rays", color: cloud, y: [-74], size: [0.4, 2, 2.2], alpha: [0, 1, 0] }],
    },
    { name: "chuansongmen_l", duration: 1600, loop: true, rays: portalRays(cloud, 1) },
  ),
  "ui/chuansongjitan": effect(
    idleGlow("#7c8fa0", "unactive", 0.45),
    { name: "active", duration: 900, rays: portalRays(gold, 1) },
    idleGlow(gold),
  ),
  "ui/huixue": effect(idleGlow(leaf)),
  // Lying on the ground to be picked up
  "drop/jinbi1": pickup("coin", gold),
  "drop/jinbi2": pickup("coin", gold),
  "drop/jingyanqiu": pickup("orb", cloud),
  "drop/wupindiaoluo_guang1": effect({
    duration: 1500,
    loop: true,
    rays: [
      { light: "column", color: glow, y: [-60], size: [0.8, 1, 0.8], stretch: [1.6], alpha: [0.6, 0.95, 0.6] },
      { light: "circle", color: glow, size: [0.6, 0.7, 0.6], alpha: [0.7, 1, 0.7] },
    ],
  }),
  ...Object.fromEntries(
    Object.entries(qualityColors).flatMap(([quality, color]) => [
      [`drop/pillar_${quality}`, pillar(color)],
      [`drop/halo_${quality}`, halo(color)],
    ]),
  ),
  "drop/wupindiaoluo_guang2": burst(glow, 0.8, 600),
  "ui/tx_baidian_xx": burst("#ffffff", 0.7, 600),
  // On screens
  "ui/UI_shengji_1": burst(gold, 1.1, 1000, thing("crossed", gold, 0.9)),
  "ui/UI_shengji_2": blessing(gold, 1100, upwards),
  "ui/UI_jinengshengji": burst(cloud, 1, 900, thing("arrow", gold, 0.7)),
  "ui/UI_zhanlitisheng": trend(gold, 0),
  "ui/UI_zhanlixiajiang": trend(red, 180),
  "ui/UI_tideng": effect(
    {
      name: "burning",
      duration: 1400,
      loop: true,
      rays: [
        { light: "glow", color: "#ffb04a", size: [2.2, 2.6, 2.2], alpha: [0.7, 1, 0.7] },
        { light: "flame", color: "#ff9a3c", solid: true, size: [0.9, 1, 0.9], stretch: [1, 1.16, 1], alpha: [1, 1] },
      ],
    },
    {
      name: "out",
      duration: 1000,
      loop: true,
      rays: [{ light: "puff", color: "#8fa3ad", solid: true, y: [0, -60], size: [0.2, 0.5], alpha: [0.5, 0] }],
    },
  ),
  "ui/renwu_shengji": blessing(gold, 1300, upwards),
  "ui/renwu_jinjie": blessing(violet, 1500, { ...upwards, light: "medal" }),
  "ui/shengji": burst(gold, 0.8, 900, thing("arrow", "#6fcf5a", 0.7)),
  "ui/renwuwancheng": burst(gold, 0.9, 1100, stamped),
  "ui/shengliyanhua": effect({
    duration: 2400,
    loop: true,
    rays: [
      { at: [-180, -60], color: gold, from: 0 },
      { at: [150, -120], color: red, from: 0.25 },
      { at: [-20, -170], color: cloud, from: 0.5 },
    ].flatMap(({ at: [x, y], color, from }) =>
      scatter(9, 96, {
        light: "spark",
        color,
        size: [0.55, 0.45, 0.05],
        during: [from, from + 0.45],
        alpha: [1, 1, 0],
      }).map((ray) => ({
        ...ray,
        x: ray.x!.map((value) => value + x),
        y: ray.y!.map((value, i) => value + y + i * i * 9),
      })),
    ),
  }),
  "ui/shizhongjian": burst(violet, 2, 1000),
  "ui/jinengtiao": effect({
    duration: 900,
    loop: true,
    rays: [
      { light: "streak", color: gold, x: [-40, 40], size: [0.7], alpha: [0, 1, 0] },
      { light: "glow", color: gold, size: [0.5, 0.7, 0.5], alpha: [0.4, 0.7, 0.4] },
    ],
  }),
  "ui/shenqi": effect({
    duration: 1300,
    loop: true,
    rays: [
      { light: "glow", color: "#ff9a3c", size: [2, 2.3, 2], alpha: [0.6, 0.9, 0.6] },
      ...[-30, 0, 30].map(
        (x, i): Ray => ({
          light: "flame",
          color: "#ff9a3c",
          x: [x],
          y: [6, 0, 6],
          size: [0.7 + (i % 2) * 0.3],
          stretch: i % 2 ? [1.1, 0.9, 1.1] : [0.9, 1.15, 0.9],
          alpha: [0.8, 0.8],
        }),
      ),
    ],
  }),
  "ui/shenqi_zhuangbei": burst("#ffb04a", 0.9, 900, thing("lantern", "#f59a3c", 0.8)),
  "ui/tx_UI_zhuangbei": burst(mist, 0.8),
  "ui/zhujue_1": effect({ duration: 1800, loop: true, rays: portalRays(gold, 0.8) }),
  "ui/anniu_jineng": burst(mist, 0.8, 600),
  "ui/anniu_dazhao": effect(
    {
      name: "a",
      duration: 700,
      rays: [
        { light: "rays", color: gold, size: [0.5, 1.9, 2.1], alpha: [1, 1, 0], turn: [0, 50] },
        { light: "ring", color: gold, size: [0.5, 1.3, 1.5], alpha: [1, 0.8, 0] },
      ],
    },
    {
      name: "b",
      duration: 1500,
      loop: true,
      rays: [
        { light: "ring", color: gold, size: [1.15, 1.22, 1.15], alpha: [0.7, 1, 0.7] },
        { light: "spark", color: gold, size: [0.4], x: [0, 48, 0, -48, 0], y: [-48, 0, 48, 0, -48], alpha: [1, 1] },
      ],
    },
  ),
  "ui/yindao_dianji": effect({
    duration: 1000,
    loop: true,
    rays: [
      { light: "ring", color: gold, x: [0], size: [0.3, 0.9, 1.1], during: [0.35, 1], alpha: [1, 0.6, 0] },
      {
        light: "hand",
        color: "#fff4dc",
        solid: true,
        x: [24, 8, 24],
        y: [52, 40, 52],
        size: [0.62, 0.56, 0.62],
        turn: [-14],
        alpha: [1, 1],
      },
    ],
  }),
  // Around icons by quality
  "quality/biankuang_hunag": quality("#ffd04a"),
  "quality/biankuang_cheng": quality("#ff9a3c"),
  "quality/biankuang_hong": quality("#ff5a4a"),
  "quality/biankuang_cai": quality("#c58bff"),
  "quality/biankuang_hunag_y": quality("#ffd04a", true),
  "quality/biankuang_cheng_y": quality("#ff9a3c", true),
  "quality/biankuang_hong_y": quality("#ff5a4a", true),
  "quality/biankuang_cai_y": quality("#c58bff", true),
};
