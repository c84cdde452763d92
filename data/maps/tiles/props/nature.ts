/*
 * Paints trees, plants, stones and a shrine, again with the ground at y 0 and up negative. Leaves
 * are made by crown, which asks tufts for a bumpy outline, fills it and lays smaller, lighter
 * outlines of the same kind on top. Chance comes from seeded generators with a fixed seed at each
 * use. Their numbers are used up in order, so one more or one fewer call to next shifts everything
 * drawn after it from the same generator.
 */
import type { Pen } from "../../../art/paint/brush.ts";
import { darker, fill, halo, innerHalo, inside, lighter, line, mix, spot, thin } from "../../../art/paint/brush.ts";
import type { Shape } from "../../../art/paint/shapes.ts";
import { join, oval, path } from "../../../art/paint/shapes.ts";
import { seeded } from "../noise.ts";
import { prop } from "./Prop.ts";

/** Round tufts along an edge, like the ones that children draw. */
function tufts(x: number, y: number, radius: number, flatness: number, next: () => number, size: number): Shape {
  // Larger tufts need fewer to close the ring: radius 44 with size 20.32 gives 11. The floor of 7
  // matters for the small inner tiers of a bush, where the sum would give only 5 or 6.
  const count = Math.max(7, Math.round((radius * 5.2) / size));
  const turn = next();
  const balls = Array.from({ length: count }, (_, i) => {
    const angle = ((i + turn) / count) * Math.PI * 2;
    // The tufts sit inside the radius and bulge back over it. For numbers from 0 to 1 the edge
    // stays within about a fifth of size on either side of the radius, which is uneven but never
    // ragged.
    const reach = radius - size * (0.45 + next() * 0.25);
    const ball = size * (0.5 + next() * 0.16);
    return oval(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach * flatness, ball, ball * 0.92);
  });
  // The middle oval fills the hole in the ring. Joining it all into one shape lets halo and rim
  // follow the outer edge of the cloud, not the edge of each ball.
  return join(oval(x, y, radius - size * 0.4, (radius - size * 0.4) * flatness), ...balls).simplify();
}

/** A cloud of leaves in three tiers, each lit from the upper left. */
function crown(pen: Pen, x: number, y: number, radius: number, color: string, seed: number, flatness = 0.8) {
  const next = seeded(seed);
  // Tufts grow with the crown until the cap takes hold at a radius of about 93; beyond that, a
  // larger crown gets more tufts of the same size.
  const size = Math.min(34, 8 + radius * 0.28);
  const shape = tufts(x, y, radius, flatness, next, size);
  halo(pen, shape, thin("#12251f", 0.4), 5, 2, 4);
  fill(pen, shape, [lighter(color, 0.06), darker(color, 0.16), darker(color, 0.42)]);
  inside(pen, shape, () => {
    for (const [share, light] of [
      [0.78, 0.04],
      [0.5, 0.2],
    ]) {
      // The smaller the tier, the further it moves up and to the left. With radius 100, flatness
      // 0.8 and share 0.5 it shifts 21 left and about 31 up.
      const [left, top] = [x - radius * (1 - share) * 0.42, y - radius * flatness * (1 - share) * 0.78];
      const tier = tufts(left, top, radius * share, flatness, next, size * (0.5 + share * 0.4));
      // The last colour has no opacity, so the tier fades into the one below it and shows no hard
      // lower edge.
      fill(pen, tier, [lighter(color, light + 0.16), lighter(color, light * 0.5), thin(darker(color, 0.1), 0)]);
    }
    for (let i = 0; i < radius * 0.3; i++) {
      // The offsets 0.6 and 0.62 draw the loose leaves toward the lit side: across, they fall from
      // -0.78 to 0.52 of the radius. Strays beyond the outline are cut off.
      const [leafX, leafY] = [x + (next() - 0.6) * radius * 1.3, y + (next() - 0.62) * radius * flatness * 1.3];
      fill(pen, oval(leafX, leafY, 3.4, 1.7, -35 + next() * 30), thin(lighter(color, 0.45), 0.6));
    }
  });
  innerHalo(pen, shape, thin("#fffbe0", 0.4), 3, 2, 3);
}

/**
 * The rims are shifted only sideways, pale and then dark, which suits upright wood and makes it
 * look round.
 */
function trunk(pen: Pen, outline: string, light: string, dark: string) {
  const shape = path(outline);
  halo(pen, shape, thin("#0c0907", 0.35), 4, 2, 1);
  fill(pen, shape, [light, dark]);
  innerHalo(pen, shape, thin("#ffe2b0", 0.4), 2, 2, 0);
  innerHalo(pen, shape, thin("#1a0f0a", 0.5), 4, -3, 0);
}

/** A pine bent by the wind, its needles in flat clouds. */
export const pine = prop("nature/pine", 5, 5, (pen) => {
  trunk(
    pen,
    "M-17 2Q-8 -30 -14 -70Q-22 -120 4 -150Q22 -175 12 -215L22 -216Q36 -170 16 -142Q-2 -110 6 -72Q10 -30 20 2Q0 -5 -17 2Z",
    "#9a6a48",
    "#4f3225",
  );
  line(pen, path("M-8 -105Q-50 -125 -80 -128M14 -150Q50 -160 74 -168"), 6, "#5f3e2b");
  const green = "#3f8a68";
  // The crowns come after trunk and branches to hide their ends. A flatness of 0.42 makes them
  // wide shelves, and each has its own seed so that no two share an outline.
  crown(pen, -84, -138, 44, green, 3, 0.42);
  crown(pen, 76, -178, 48, mix(green, "#5aa877", 0.4), 5, 0.42);
  crown(pen, -22, -196, 50, mix(green, "#2f7a66", 0.5), 7, 0.42);
  crown(pen, 16, -242, 56, mix(green, "#6bbb82", 0.3), 9, 0.48);
});

/**
 * Both trees share every shape and seed and differ only in colour. The name is used as given, so
 * it has to carry its folder, unlike the one for publicHouse.
 */
const blossomTree = (name: string, color: string) =>
  prop(name, 6, 5, (pen) => {
    trunk(
      pen,
      "M-20 2Q-8 -25 -11 -60Q-13 -100 -52 -130L-45 -137Q-10 -118 -2 -100Q6 -130 40 -158L48 -152Q14 -115 12 -70Q10 -28 24 2Q0 -6 -20 2Z",
      "#8d6a5b",
      "#493038",
    );
    crown(pen, -94, -148, 52, darker(color, 0.12), 13);
    crown(pen, 92, -166, 54, darker(color, 0.08), 17);
    crown(pen, -42, -204, 62, color, 19);
    crown(pen, 42, -214, 64, lighter(color, 0.08), 23);
    crown(pen, 0, -162, 56, lighter(color, 0.04), 29);
    // A generator of its own for the loose petals, so that changes to the crowns leave them where
    // they are.
    const next = seeded(31);
    for (let i = 0; i < 14; i++) {
      fill(pen, oval((next() - 0.5) * 250, -next() * 110, 3.4, 2, next() * 180), thin(lighter(color, 0.25), 0.85));
    }
  });

export const blossom = blossomTree("nature/blossom", "#f0a6b6");
export const maple = blossomTree("nature/maple", "#e08a4a");

export const bush = prop("nature/bush", 2, 1, (pen) => {
  crown(pen, -28, -16, 22, "#4e9a5e", 37);
  crown(pen, 26, -14, 20, "#5ba862", 41);
  crown(pen, 0, -24, 25, "#68b468", 43);
  const next = seeded(47);
  for (let i = 0; i < 8; i++) {
    const [x, y] = [(next() - 0.5) * 80, -8 - next() * 34];
    fill(pen, oval(x, y, 2.8), "#fff4d8");
    fill(pen, oval(x, y, 1.2), "#e9a33a");
  }
});

export const bamboo = prop("nature/bamboo", 2, 5, (pen) => {
  const next = seeded(53);
  for (const [x, height, lean] of [
    [-30, 230, -10],
    [-8, 284, 8],
    [14, 250, -4],
    [36, 205, 14],
  ]) {
    // Builds the stalk in pieces of 34 and moves each along the lean. The last piece is not cut:
    // height 284 has its ninth joint at 272, so the stalk ends a little above 300.
    for (let y = 0; y < height; y += 34) {
      const at = x + (lean * y) / height;
      const piece = path(`M${at - 4} ${-y + 2}h8l${lean * 0.1} -33h-8Z`);
      fill(pen, piece, ["#b6d778", "#6ea04f"]);
      line(pen, path(`M${at - 4.6} ${-y}h9.2`), 2, "#4d7a3d");
    }
    for (let i = 0; i < 16; i++) {
      // Leaves grow only on the upper part, from 0.45 of the height to the tip. The next line
      // repeats the lean of the stalk with the sign of y turned, so each leaf starts on the stalk.
      const y = -height * (0.45 + next() * 0.55);
      const at = x + (lean * -y) / height;
      const [way, drop] = [(next() - 0.5) * 46, 6 + next() * 14];
      fill(
        pen,
        path(`M${at} ${y}q${way * 0.5} -5 ${way} ${drop}q${-way * 0.5} ${-drop * 0.3} ${-way} ${-drop}Z`),
        mix("#5d9c4c", "#a8d470", next()),
      );
    }
  }
});

export const boulders = prop("nature/boulders", 2, 1, (pen) => {
  // The small stone comes last to lie in front. Without "as const", each value would have the type
  // string or number, and the sums below would not pass the type check.
  for (const [x, width, height, color] of [
    [-26, 30, 30, "#7c8b8c"],
    [22, 36, 42, "#8a9692"],
    [0, 16, 16, "#6c7b7e"],
  ] as const) {
    const stone = path(
      `M${x - width} 2Q${x - width} ${-height * 0.7} ${x - width * 0.3} ${-height}Q${x + width * 0.6} ${-height * 1.02} ${x + width * 0.9} ${-height * 0.35}L${x + width} 2Z`,
    );
    halo(pen, stone, thin("#10191b", 0.4), 4, 2, 2);
    fill(pen, stone, [lighter(color, 0.25), color, darker(color, 0.35)]);
    innerHalo(pen, stone, thin("#f5fbea", 0.5), 3, 2, 3);
    fill(pen, oval(x - width * 0.1, -height + 4, width * 0.5, 4), thin("#8fc062", 0.7));
  }
});

/** An old tree under which people leave their wishes. */
export const wishTree = prop("nature/wishTree", 11, 9, (pen) => {
  trunk(
    pen,
    "M-96 4Q-52 -14 -46 -70Q-44 -150 -112 -232L-96 -244Q-34 -196 -14 -180Q-12 -250 -38 -318L-16 -324Q12 -262 18 -196Q60 -230 118 -258L130 -242Q64 -186 56 -120Q52 -40 104 4Q60 -8 40 2Q10 -14 -20 4Q-54 -6 -96 4Z",
    "#94725a",
    "#45303a",
  );
  const green = "#5f9f57";
  // Ordered from back to front, with the lower outer crowns darkest. The last two are drawn over
  // the top one to fill the middle, and share is how far the green is darkened.
  for (const [x, y, size, share, seed] of [
    [-212, -262, 92, 0.3, 61],
    [214, -276, 96, 0.25, 67],
    [-128, -356, 108, 0.12, 71],
    [126, -372, 112, 0.08, 73],
    [0, -420, 116, 0, 79],
    [-50, -300, 92, 0.2, 83],
    [76, -296, 88, 0.16, 89],
  ]) {
    crown(pen, x, y, size, darker(green, share), seed, 0.72);
  }
  const next = seeded(97);
  for (let i = 0; i < 17; i++) {
    const [x, length] = [-250 + i * 31, 34 + next() * 42];
    const y = -238 - next() * 26;
    // Both long edges bend to the same side, so the ribbon sways but stays 7 wide from top to
    // bottom.
    const ribbon = path(`M${x - 3} ${y}q8 ${length / 2} 0 ${length}h7q8 ${-length / 2} 0 ${-length}Z`);
    fill(pen, ribbon, i % 3 ? ["#e8603c", "#b53a2e"] : ["#ffe39a", "#e0a33c"]);
  }
});

/** High grass with flowers that nod in the wind. */
export const meadowFlowers = prop("nature/meadowFlowers", 2, 1, (pen) => {
  const next = seeded(101);
  for (let i = 0; i < 26; i++) {
    const [x, height, lean] = [(next() - 0.5) * 100, 18 + next() * 30, (next() - 0.3) * 14];
    line(pen, path(`M${x} 2Q${x} ${-height * 0.6} ${x + lean} ${-height}`), 2.2, ["#a8d06a", "#4f8f52"]);
    // Only even blades bear a flower. No number is drawn after this line, so skipping leaves the
    // other blades in place, and i / 2 below is a whole index: blade 8 gives 4 % 4 = 0, the first
    // colour again.
    if (i % 2) continue;
    const color = ["#fff6e0", "#ffd25e", "#f08fa8", "#a78be0"][(i / 2) % 4];
    for (let petal = 0; petal < 5; petal++) {
      const angle = (petal / 5) * Math.PI * 2;
      fill(pen, oval(x + lean + Math.cos(angle) * 3.4, -height + Math.sin(angle) * 3.4, 2.8), color);
    }
    fill(pen, oval(x + lean, -height, 2), "#e08f2c");
  }
});

/** Mushrooms that give the caves their light. */
export const glowcaps = prop("nature/glowcaps", 2, 1, (pen) => {
  for (const [x, height, size] of [
    [-30, 26, 13],
    [-6, 44, 19],
    [24, 32, 15],
    [40, 16, 8],
  ]) {
    spot(pen, x, -height, size * 2.6, thin("#7ff0e0", 0.5));
    line(pen, path(`M${x - 2} 2Q${x + 3} ${-height / 2} ${x} ${-height}`), size * 0.38, ["#f4fff4", "#8fb8a8"]);
    // The rim lies at -height, where the stem ends, and dips slightly at the middle to cover that
    // end. The top is one size above it.
    const cap = path(
      `M${x - size} ${-height}Q${x - size * 0.8} ${-height - size} ${x} ${-height - size}Q${x + size * 0.8} ${-height - size} ${x + size} ${-height}Q${x} ${-height + size * 0.35} ${x - size} ${-height}Z`,
    );
    fill(pen, cap, ["#d6fff2", "#5fd6c8", "#267f8a"]);
    for (const at of [-0.45, 0.1, 0.5]) fill(pen, oval(x + size * at, -height - size * 0.45, size * 0.13), "#f4fff8");
  }
});

/** A shrine on the way, with a wind wheel on its roof. */
export const shrine = prop("nature/shrine", 2, 3, (pen) => {
  // Stacked from the ground up, each part reaching 2 into the one below: the pillar ends at -74 +
  // 60 = -14 and the base begins at -16.
  for (const [x, y, width, height, color] of [
    [-36, -16, 72, 18, "#7d8a88"],
    [-12, -74, 24, 60, "#8d9a96"],
    [-26, -112, 52, 40, "#98a5a0"],
  ] as const) {
    const part = path(`M${x} ${y}h${width}v${height}h${-width}Z`);
    halo(pen, part, thin("#10191b", 0.35), 3, 1, 2);
    fill(pen, part, [lighter(color, 0.2), darker(color, 0.25)]);
  }
  spot(pen, 0, -92, 28, thin("#ffd88a", 0.8));
  fill(pen, path("M-11 -104h22v24h-22Z"), ["#fff0bd", "#f0a64c"]);
  fill(pen, path("M-46 -108Q-24 -114 -12 -136H12Q24 -114 46 -108L38 -102H-38Z"), ["#a9b6ae", "#5f7472"]);
  fill(pen, oval(-14, -130, 16, 4), "#8fc062");
  fill(pen, oval(0, -142, 7), ["#ffe9a8", "#b57b2a"]);
});
