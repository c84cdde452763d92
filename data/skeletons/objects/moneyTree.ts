/*
 * Builds a tree hung with coins, which sways at rest and lets coins fall when shaken. The two
 * tables measure from the foot of the trunk; the bones subtract `FORK` from y, because leaves and
 * coins hang from the crown's joint. Names of bones, parts and clip keys come from an entry's
 * index, so a change in the order of the coins also changes which ones "shake" drops. `shaking`
 * lays the swings of the tree and the falls of the coins over one another in one clip.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { box, oval, path } from "../../art/paint/shapes.ts";
import type { BoneKeys } from "../clip.ts";
import { clip, fading, over } from "../clip.ts";
import type { Figure } from "../Figure.ts";
import { part } from "../Figure.ts";

/** Where the trunk ends and the crown begins to sway. */
const FORK = -92;

/** From back to front: middle, radius and colour. */
const LEAVES: [x: number, y: number, radius: number, color: string][] = [
  [-60, -118, 47, "#4a9354"],
  [62, -120, 47, "#4a9354"],
  [0, -104, 46, "#418a50"],
  [-36, -162, 48, "#5cac60"],
  [37, -165, 48, "#5cac60"],
  [0, -188, 42, "#78c571"],
];
const leaf = (i: number) => `leaves${i}`;

/**
 * Measured from the ground, which `shaking` relies on: -y is the height from which a coin falls.
 */
const COINS: [x: number, y: number][] = [
  [-74, -104],
  [-44, -150],
  [-20, -98],
  [1, -184],
  [22, -134],
  [48, -164],
  [72, -108],
];
/**
 * These stand in the same order as `COINS`, and `shaking` finds a coin's place through that shared
 * index.
 */
const coins = COINS.map((_, i) => `coin${i}`);

function drawTrunk(pen: Pen) {
  // Both tips of the fork, at -112 and -116, reach above the joint of the crown and are hidden by
  // the leaves painted later.
  const trunk = path("M-24 2C-12 -26 -10 -66 -22 -112L-2 -100L20 -116C12 -66 12 -28 26 2Q0 -7 -24 2Z");
  solid(pen, trunk, "#94603a", { depth: 5 });
  inside(pen, trunk, () => {
    for (const x of [-7, 3, 11])
      line(pen, path(`M${x} 0C${x - 5} -30 ${x + 3} -60 ${x - 2} -98`), 2, thin("#3b1f10", 0.35));
  });
  // A red ribbon, for luck
  solid(pen, path("M-15 -58Q0 -50 14 -58L14 -47Q0 -39 -15 -47Z"), "#d9573f", { depth: 2 });
  solid(pen, path("M4 -46L16 -18L8 -21L3 -14L-1 -44Z"), "#d9573f", { depth: 2 });
}

/**
 * The ball is flatter than it is wide: a radius of 48 gives a height of about 40 on either side of
 * the middle.
 */
const drawLeaves = (radius: number, color: string) => (pen: Pen) => {
  const ball = oval(0, 0, radius, radius * 0.84);
  solid(pen, ball, color, { depth: 7 });
  inside(pen, ball, () => {
    for (const [x, y] of [
      [-0.45, -0.3],
      [0.1, -0.5],
      [0.4, 0],
      [-0.15, 0.25],
    ]) {
      // The marks are shares of the radius, so they spread with the ball: -0.45 of 48 is -21.6.
      // The strokes themselves stay 16 wide on every ball.
      const [left, top] = [x * radius, y * radius];
      line(pen, path(`M${left - 8} ${top}Q${left} ${top - 7} ${left + 8} ${top}`), 2.2, thin("#dff5b8", 0.35));
    }
  });
};

/**
 * The halo goes first, to lie behind the metal, and the square hole last.
 */
function drawCoin(pen: Pen) {
  spot(pen, 0, 0, 24, thin("#ffe08a", 0.6));
  solid(pen, oval(0, 0, 13), "#f2b63c", { depth: 3 });
  fill(pen, box(-3.6, -3.6, 7.2, 7.2, 1.5), "#99611a");
}

/**
 * It is the first part, so its light lies behind trunk and leaves; how strong it is depends on the
 * alpha in each clip.
 */
const drawGlow = (pen: Pen) => spot(pen, 0, 0, 150, thin("#ffd76a", 0.9));

/** The crown follows the trunk, and each ball of leaves comes a little later. */
const swaying = (at: number, degrees: number): BoneKeys => ({
  [at]: { "root.rotation": degrees / 3, "crown.rotation": degrees },
  ...Object.fromEntries(LEAVES.map((_, i) => [at + 30 + i * 9, { [`${leaf(i)}.rotation`]: -degrees * 1.6 }])),
});

/** To and fro, ever less, and coins come down one after the other. */
function shaking(name: string, strength: number, falling: readonly string[]) {
  // The swings are 110 ms apart, and the last, with share 0, brings the crown to rest at 750. With
  // strength 6 the first turns the root by -2 degrees, the crown by -6 and the leaves by 9.6 the
  // other way.
  const swings = [-1, 1, -0.8, 0.7, -0.45, 0.25, 0].map((share, i) => swaying(90 + i * 110, share * strength));
  const drops = falling.map((coin, i): BoneKeys => {
    // Each name in `falling` has to be in `coins`; for another, `indexOf` gives -1 and taking the
    // entry apart throws.
    const [, y] = COINS[coins.indexOf(coin)];
    // First in line, coin0 starts at 160 ms, has fallen 36.4 after 200 ms and 94 after 360 ms, so
    // it quickens and stops 10 above the ground. With all seven coins the last lands at 940 and
    // has faded at 1030, within the 1300 of the clip.
    const start = 160 + i * 70;
    return {
      [start]: { [`${coin}.y`]: 0, [`${coin}.rotation`]: 0 },
      [start + 200]: { [`${coin}.y`]: -y * 0.35 },
      [start + 360]: { [`${coin}.y`]: -y - 10, [`${coin}.rotation`]: 200 },
    };
  });
  const alphas = Object.fromEntries(
    falling.map((coin, i): [string, [number, number][]] => {
      // The same time as the last key of the fall above. Change both together, or the coin fades
      // in the air.
      const landed = 160 + i * 70 + 360;
      return [
        coin,
        [
          [0, 1],
          [landed, 1],
          [landed + 90, 0],
        ],
      ];
    }),
  );
  // Strength 11 of "rich" passes the limit and lights the crown; "shake", with 6, keeps the glow
  // at 0.
  const glow: [number, number][] =
    strength > 8
      ? [
          [0, 0],
          [240, 1],
          [900, 0.7],
          [1300, 0],
        ]
      : [[0, 0]];
  // Keys can meet at one time, as at 230 ms, where leaves0 swings and the second coin starts.
  // `over` joins them, where a plain spread would drop one.
  return clip(name, 1300, [...swings, ...drops].reduce(over, {}), { alphas: { ...alphas, glow } });
}

/** A tree whose fruits are coins. It can be shaken, and now and then it is generous. */
export const moneyTree: Figure = {
  width: 200,
  height: 236,
  bones: [
    { name: "root" },
    { name: "crown", parent: "root", y: FORK },
    ...LEAVES.map(([x, y], i) => ({ name: leaf(i), parent: "crown", x, y: y - FORK })),
    ...COINS.map(([x, y], i) => ({ name: coins[i], parent: "crown", x, y: y - FORK })),
  ],
  parts: [
    part("glow", "crown", [-150, -150, 150, 150], drawGlow, { blendMode: "add" }),
    part("trunk", "root", [-32, -122, 32, 8], drawTrunk),
    ...LEAVES.map(([, , radius, color], i) =>
      part(leaf(i), leaf(i), [-radius - 4, -radius - 4, radius + 4, radius + 4], drawLeaves(radius, color)),
    ),
    ...coins.map((coin) => part(coin, coin, [-24, -24, 24, 24], drawCoin, { sharedAs: "coin" })),
  ],
  clips: [
    clip(
      "idle",
      3200,
      over(
        { 0: { "crown.rotation": -1.4 }, 1600: { "crown.rotation": 1.4 } },
        coins
          .map(
            (coin, i): BoneKeys => ({ 0: { [`${coin}.y`]: i % 2 ? 2 : -2 }, 1600: { [`${coin}.y`]: i % 2 ? -2 : 2 } }),
          )
          .reduce(over, {}),
      ),
      { loop: true, alphas: fading(["glow"], [0, 0.25], [1600, 0.4], [3200, 0.25]) },
    ),
    shaking("shake", 6, ["coin0", "coin4", "coin6"]),
    shaking("rich", 11, coins),
  ],
};
