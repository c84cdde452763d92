/*
 * Paints small pictures with code instead of image files: a table maps each name to a function
 * that takes a pen and a colour and lays shapes about the point (0, 0). Nothing is returned or
 * remembered between calls, so a picture is simply the order of its paint calls, with later shapes
 * covering earlier ones. The functions never move the origin, which leaves placing and sizing to
 * the caller through the pen's transform. The short helpers ahead of the table cover what recurs:
 * highlights, thin inner lines, tilting and a filled vessel. The table's keys also become a type,
 * so the names a caller may use follow from the entries themselves.
 */
import type { Pen } from "./paint/brush.ts";
import { fill, inside, lighter, line, mix, spot, thin } from "./paint/brush.ts";
import { solid } from "./paint/figure.ts";
import { blob, box, oval, path, place, polygon, star } from "./paint/shapes.ts";
import { palette } from "./palette.ts";

// Signs for items, skills and functions. Each fills a square of 64 about its middle and takes the colour of what makes
// it special; wood, brass and steel stay what they are.

const { gold, ivory, leather, steel, stone, wood } = {
  gold: palette.gold,
  ivory: palette.paper,
  leather: "#8a5530",
  steel: "#c3d3da",
  stone: "#8fa3ad",
  wood: "#a86d3f",
};
/**
 * Serves as the dark under-stroke of open lines, as the default colour of engraved lines, and as
 * the second colour in mixes that darken a part.
 */
const INK = "#2b1a20";

/**
 * The height is 0.55 of the width, so size 6 gives an oval of 6 by 3.3. White at 0.85 lets a
 * little of the base through, so call it after the surface it lies on.
 */
const gloss = (pen: Pen, x: number, y: number, size: number, turn = -30) =>
  fill(pen, oval(x, y, size, size * 0.55, turn), thin("#ffffff", 0.85));

/**
 * Takes path text, not a finished shape. The default alpha of 0.55 lets the surface show through,
 * so one dark ink suits differently coloured bodies; callers that want an opaque band, such as the
 * gold trim on the armour, pass 1.
 */
const engrave = (pen: Pen, outline: string, width = 1.8, color = INK, alpha = 0.55) =>
  line(pen, path(outline), width, thin(color, alpha));

/**
 * Lets a long object be written upright and turned as a whole. The turn is about the pen's current
 * origin: at 45 degrees a tip at (0, -32) lands near (22.6, -22.6). The save and restore keep the
 * turn from reaching whatever is painted after draw returns.
 */
function tilted(pen: Pen, degrees: number, draw: () => void) {
  pen.save();
  pen.rotate((degrees * Math.PI) / 180);
  draw();
  pen.restore();
}

/**
 * Shared by potion and flask, which differ in their body outline. The order runs glass, liquid,
 * collar, stopper, gloss, so each part hides the raw edge of the one before. neck holds half the
 * collar's width and the y of its top edge.
 */
const bottle = (pen: Pen, color: string, body: string, neck: [number, number]) => {
  const glass = path(body);
  solid(pen, glass, "#d5eef2", { depth: 3, light: 0.8 });
  // The liquid is a plain box from -30 to 30, wider than either vessel, and relies on this call to
  // be held to the glass outline.
  inside(pen, glass, () => {
    fill(pen, box(-30, -2, 60, 40), [lighter(color, 0.35), color]);
    // Centred on y = -2, the top edge of the liquid box, so the flat edge reads as a round surface
    // seen slightly from above. Move both together to change the level.
    fill(pen, oval(0, -2, 26, 3.4), lighter(color, 0.5));
    for (const [x, y, size] of [
      [-6, 12, 2.6],
      [6, 7, 1.8],
      [2, 18, 1.6],
    ])
      fill(pen, oval(x, y, size), thin("#ffffff", 0.6));
  });
  solid(pen, box(-neck[0], neck[1], neck[0] * 2, 6, 2.4), gold, { depth: 1.6 });
  // With a neck of [9, -21] the collar spans y -21 to -15 and this stopper -29 to -20. The overlap
  // of 1 keeps a gap from opening between them.
  solid(pen, box(-neck[0] * 0.7, neck[1] - 8, neck[0] * 1.4, 9, 2.4), wood, { depth: 1.6 });
  gloss(pen, -11, 4, 5, -70);
};

/**
 * The valleys lie at 0.78 of the outer radius, so a size of 30 gives tips at 30 and valleys at
 * 23.4.
 */
const gear = (size: number, teeth = 8) => star(0, 0, size, size * 0.78, teeth, 12);

/**
 * The check at the closing brace gives pen and color their types in each method while keeping the
 * exact keys. A new entry therefore needs no annotation and widens EmblemName by itself.
 */
export const emblems = {
  // Arms
  sword(pen, color) {
    // The sword is 65 long, from -32 to 33, which would overrun the square if upright. Turned by
    // 45 degrees its far end lies only about 23 from the middle on each axis.
    tilted(pen, 45, () => {
      solid(pen, path("M-5 12V-22L0 -32L5 -22V12Z"), mix(steel, color, 0.5), { depth: 2.4 });
      engrave(pen, "M0 -27V10", 1.3, "#ffffff", 0.9);
      // Laid over the foot of the blade, which runs down to 12, so the join is hidden. The grip
      // and pommel then follow downwards, each covering the end of the part before.
      solid(pen, path("M-14 11Q0 6 14 11L12 17Q0 13 -12 17Z"), gold, { depth: 1.8 });
      solid(pen, box(-3, 16, 6, 11, 2), leather, { depth: 1.4 });
      solid(pen, oval(0, 29, 4), color, { depth: 1.4 });
    });
  },
  hammer(pen, color) {
    tilted(pen, 40, () => {
      solid(pen, box(-3.4, -12, 6.8, 42, 3), wood, { depth: 1.6 });
      solid(pen, path("M-23 -30H23L20 -20L23 -9H-23L-20 -20Z"), mix(mix(steel, "#4a6470", 0.4), color, 0.4), {
        depth: 3,
      });
      solid(pen, oval(0, -19.6, 6.6), gold, { depth: 1.6 });
      // A radius of 3.6 on a gold disc of 6.6 leaves a gold ring 3 wide around the coloured
      // centre.
      fill(pen, oval(0, -19.6, 3.6), color);
    });
  },
  staff(pen, color) {
    tilted(pen, 35, () => {
      solid(pen, box(-2.8, -14, 5.6, 44, 2.4), wood, { depth: 1.6 });
      // The same curve is stroked twice: 7 wide in ink, then 4 wide in gold, which leaves an
      // outline of 1.5 on either side. The two path texts must stay identical or the outline
      // slips.
      line(pen, path("M-3 -10C-18 -14 -16 -32 0 -31C14 -31 17 -17 8 -13"), 7, INK);
      line(pen, path("M-3 -10C-18 -14 -16 -32 0 -31C14 -31 17 -17 8 -13"), 4, [lighter(gold, 0.4), gold]);
      // The glow comes before the orb, and at 14 against 6.4 it shows as a halo around it. Painted
      // afterwards it would tint the orb and its outline.
      spot(pen, 0, -20, 14, thin(color, 0.7));
      solid(pen, oval(0, -20, 6.4), color, { depth: 2 });
      gloss(pen, -2, -22.6, 2);
    });
  },
  bow(pen, color) {
    tilted(pen, 40, () => {
      // The string goes first so that the thick ends of the bow, at almost the same points, cover
      // its bare ends.
      line(pen, path("M-12 -30L-12 30"), 1.6, ivory);
      line(pen, path("M-13 -30C18 -22 18 22 -13 30"), 8, INK);
      line(pen, path("M-13 -30C18 -22 18 22 -13 30"), 5, [lighter(color, 0.25), color]);
      line(pen, path("M-20 0H24"), 3.2, wood);
      // The notch at (22, 0) lies 2 short of the shaft's end at 24, so the head overlaps the shaft
      // and no gap shows.
      solid(pen, polygon([31, 0], [20, -6], [22, 0], [20, 6]), steel, { depth: 1.4 });
    });
  },
  dagger(pen, color) {
    tilted(pen, 45, () => {
      solid(pen, path("M-6 6C-8 -10 -4 -24 2 -31C8 -20 8 -6 6 6Z"), steel, { depth: 2.2 });
      solid(pen, box(-12, 5, 24, 6, 3), gold, { depth: 1.6 });
      solid(pen, box(-3.4, 11, 6.8, 14, 3), color, { depth: 1.4 });
    });
  },
  shield(pen, color) {
    const body = path("M0 -30L26 -21C27 4 18 22 0 31C-18 22 -27 4 -26 -21Z");
    solid(pen, body, gold, { depth: 3 });
    // The inner field is the body scaled to 0.78, so the two outlines stay parallel in shape. At
    // the widest points 26 becomes about 20.3, leaving a gold rim of roughly 5.7.
    const field = place(body, 0, 0, 0.78);
    solid(pen, field, color, { depth: 2.6, edge: 1 });
    // Starts at x = 0, so only the right half is darkened, as if the shield had a ridge down its
    // middle. The box overshoots on the other sides and is held to the field.
    inside(pen, field, () => fill(pen, box(0, -40, 40, 80), thin("#000000", 0.14)));
    fill(pen, star(0, -2, 11, 5), ivory);
  },
  armour(pen, color) {
    solid(pen, path("M-26 -20L-12 -28Q0 -20 12 -28L26 -20L22 -2L16 -6L17 26Q0 32 -17 26L-16 -6L-22 -2Z"), color, {
      depth: 3,
    });
    solid(pen, path("M-10 -15Q0 -8 10 -15L9 5L0 12L-9 5Z"), steel, { depth: 2 });
    engrave(pen, "M-16 16Q0 21 16 16", 3, gold, 1);
  },
  helmet(pen, color) {
    solid(pen, path("M-24 20C-30 -14 -14 -28 2 -28C20 -28 28 -12 24 20L12 26L9 6H-8L-11 26Z"), steel, { depth: 3.4 });
    solid(pen, path("M-4 -27C2 -40 22 -34 26 -18C18 -26 8 -27 -4 -27Z"), color, { depth: 2 });
    engrave(pen, "M-24 -2H24", 3, gold, 1);
  },
  boots(pen, color) {
    const boot = path("M-10 -28H12L10 6C18 8 28 12 27 24H-12C-14 8 -11 -8 -10 -28Z");
    // One outline serves both boots. The far one is smaller, mixed with ink and painted first, so
    // the near one overlaps it.
    solid(pen, place(boot, -8, -2, 0.82), mix(color, INK, 0.3), { depth: 2 });
    solid(pen, place(boot, 4, 3, 0.92), color, { depth: 3 });
    // Fitted by hand to the near boot: its outline runs from -12 to 27, which at 0.92 and moved by
    // 4 becomes about -7 to 28.8, just the span of this sole. Changing that placement means moving
    // the sole and the gold band too.
    fill(pen, box(-7, 21, 36, 5, 2), INK);
    engrave(pen, "M-5 -16H15", 4, gold, 1);
  },
  gloves(pen, color) {
    solid(
      pen,
      path(
        "M-14 28L-17 2C-26 -6 -24 -16 -17 -13L-11 -6L-12 -24C-11 -30 -4 -30 -3 -24L-1 -10L0 -27C1 -32 8 -32 8 -26L8 -9L11 -22C13 -27 19 -25 18 -20L15 6L14 28Z",
      ),
      color,
      { depth: 3 },
    );
    solid(pen, box(-17, 18, 34, 11, 3), gold, { depth: 2 });
  },
  ring(pen, color) {
    // A radius of 18 plus half the width of 11 reaches 23.5 from the centre at y = 8, so the ring
    // ends at 31.5, just inside the square.
    line(pen, oval(0, 8, 18), 11, INK);
    line(pen, oval(0, 8, 18), 7.6, [lighter(gold, 0.5), gold, palette.brass]);
    spot(pen, 0, -16, 20, thin(color, 0.6));
    // The point at y = -5 reaches below the top of the band, whose centre line is at -10, so the
    // stone looks set into the ring.
    solid(pen, polygon([-11, -18], [-6, -27], [6, -27], [11, -18], [0, -5]), color, { depth: 2.4, light: 0.7 });
    gloss(pen, -4, -21, 3);
  },
  necklace(pen, color) {
    line(pen, path("M-25 -26C-22 8 22 8 25 -26"), 6, INK);
    line(pen, path("M-25 -26C-22 8 22 8 25 -26"), 3.2, [lighter(gold, 0.5), gold]);
    spot(pen, 0, 12, 22, thin(color, 0.5));
    // The chain's lowest point is at y = -0.5, and the drop begins at -6, so painting it last
    // hides the chain where the two meet.
    solid(pen, path("M0 -6C8 4 13 10 13 17A13 13 0 0 1 -13 17C-13 10 -8 4 0 -6Z"), color, { depth: 3, light: 0.6 });
    gloss(pen, -5, 13, 4, -60);
  },
  cape(pen, color) {
    solid(
      pen,
      path("M-12 -27Q0 -20 12 -27C20 -4 24 14 27 27C18 24 12 30 2 25C-8 31 -16 24 -27 27C-24 14 -20 -4 -12 -27Z"),
      color,
      { depth: 4 },
    );
    // Spreads the folds from a narrow top to a wide hem. For x = 10 the line runs from (4, -18)
    // past (10, 2) to (14, 25); for x = 0 it hangs straight.
    for (const x of [-10, 0, 10]) engrave(pen, `M${x * 0.4} -18Q${x} 2 ${x * 1.4} 25`, 1.6);
    solid(pen, oval(0, -23, 5), gold, { depth: 1.6 });
  },
  // Things to carry
  potion: (pen, color) => bottle(pen, color, "M-7 -16V-8C-26 0 -27 28 -8 29H8C27 28 26 0 7 -8V-16Z", [9, -21]),
  // Both bodies open at y = -16, which is why they can share the same neck: the collar's lower
  // edge at -15 covers the rim by 1.
  flask: (pen, color) => bottle(pen, color, "M-8 -16L-14 -10V25Q-14 29 -10 29H10Q14 29 14 25V-10L8 -16Z", [9, -21]),
  coin(pen, color) {
    const coin = oval(0, 0, 27);
    solid(pen, coin, color, { depth: 4 });
    // Translucent bronze darkens the face instead of replacing it, so the inner ring and the mark
    // still follow the chosen colour.
    line(pen, oval(0, 0, 20.5), 2.2, thin(palette.bronze, 0.6));
    fill(
      pen,
      path("M-12 5C-16 -2 -9 -8 -5 -6C-3 -14 8 -14 10 -6C16 -6 18 3 12 6C6 8 -8 8 -12 5Z"),
      thin(palette.bronze, 0.6),
    );
    gloss(pen, -13, -14, 6, -45);
  },
  coins(pen, color) {
    // Listed roughly from the bottom of the heap to the top. Each coin overlaps those already
    // painted, so reordering the list would put low coins in front of high ones.
    for (const [x, y] of [
      [-12, 20],
      [13, 20],
      [0, 12],
      [-13, 8],
      [12, 6],
      [-1, -2],
    ]) {
      // Each coin is two equal ovals: a brassier one at y and the face 4 higher. The strip left
      // visible below the face is the coin's thickness.
      solid(pen, oval(x, y, 14, 7.4), mix(color, palette.brass, 0.3), { depth: 1.6 });
      solid(pen, oval(x, y - 4, 14, 7.4), color, { depth: 2 });
    }
    fill(pen, star(-3, -16, 10, 1.6, 4), "#ffffff");
  },
  diamond(pen, color) {
    const cut = polygon([-14, -22], [14, -22], [28, -7], [0, 28], [-28, -7]);
    spot(pen, 0, 0, 34, thin(color, 0.4));
    solid(pen, cut, color, { depth: 3, light: 0.6 });
    // This facet and the next reuse corners of the cut and meet at (0, -7). Their different
    // strengths of white make the planes, and the engraved lines trace the same corners, so the
    // numbers have to change together.
    fill(pen, polygon([-14, -22], [0, -7], [-28, -7]), thin("#ffffff", 0.55));
    fill(pen, polygon([0, -7], [14, -22], [28, -7], [0, 28]), thin("#ffffff", 0.22));
    engrave(pen, "M-28 -7H28M-14 -22L0 -7L14 -22M0 -7V28", 1.4, "#ffffff", 0.8);
  },
  gem(pen, color) {
    const cut = polygon([0, -28], [22, -14], [22, 13], [0, 28], [-22, 13], [-22, -14]);
    spot(pen, 0, 0, 34, thin(color, 0.4));
    solid(pen, cut, color, { depth: 3 });
    solid(pen, place(cut, 0, 0, 0.58), lighter(color, 0.25), { depth: 2, edge: 0.6 });
    gloss(pen, -9, -13, 6, -40);
  },
  crystals(pen, color) {
    const spike = polygon([0, -29], [9, -14], [7, 26], [-7, 26], [-9, -14]);
    // The full-sized shard comes last and so stands in front of the two leaning ones.
    for (const [x, size, turn] of [
      [-13, 0.72, -22],
      [14, 0.66, 24],
      [0, 1, 0],
    ]) {
      // Smaller shards are lowered by 8 because scaling shrinks them towards the origin: a foot at
      // 26 becomes 18.7 at 0.72, and 26.7 once lowered, level with the middle one before the turn
      // is counted.
      const shard = place(spike, x, size < 1 ? 8 : 0, size, turn);
      solid(pen, shard, color, { depth: 2.4, light: 0.7 });
      // Must receive the same placement values as the shard, or the pale facet would slide off it.
      fill(
        pen,
        place(polygon([0, -29], [2, -10], [-1, 26], [-7, 26], [-9, -14]), x, size < 1 ? 8 : 0, size, turn),
        thin("#ffffff", 0.32),
      );
    }
  },
  ore(pen, color) {
    solid(
      pen,
      blob(
        [
          [-26, 10],
          [-20, -12],
          [-4, -22],
          [15, -17],
          [27, 4],
          [18, 22],
          [-12, 24],
        ],
        0.4,
      ),
      stone,
      { depth: 4 },
    );
    // Each crystal is a diamond cut a little short on the left and below. For (8, -6) at size 9 it
    // reaches y = -15 above but 1.2 below, and x = 17 on the right but -0.1 on the left.
    for (const [x, y, size] of [
      [-11, 2, 8],
      [8, -6, 9],
      [10, 12, 6],
    ])
      solid(pen, polygon([x, y - size], [x + size, y], [x, y + size * 0.8], [x - size * 0.9, y]), color, {
        depth: 1.8,
        edge: 1,
        light: 0.7,
      });
  },
  // Takes no colour, which the table's type allows because a function may ignore trailing
  // arguments. Inside, wood means the colour constant, since a method's own name is not a variable
  // in its body.
  wood(pen) {
    for (const [x, y] of [
      [-4, 15],
      [8, 2],
      [-6, -9],
    ]) {
      solid(pen, box(x - 22, y - 7, 40, 15, 7), wood, { depth: 2.4 });
      // The sawn end is centred at x + 17, while the log's box stops at x + 18, so it covers the
      // rounded right end. The y offset of 0.5 is the middle of a box running from y - 7 to y + 8.
      solid(pen, oval(x + 17, y + 0.5, 6, 7.4), "#e2b987", { depth: 1.4 });
      line(pen, oval(x + 17, y + 0.5, 2.8, 3.6), 1.2, thin(INK, 0.4));
    }
  },
  cloth(pen, color) {
    solid(pen, path("M-26 -8C-18 -20 10 -24 25 -14V14C10 4 -14 8 -26 20Z"), color, { depth: 4 });
    solid(pen, oval(-24, 6, 6, 14), lighter(color, 0.2), { depth: 2 });
    line(pen, oval(-24, 6, 2.4, 7), 1.4, thin(INK, 0.4));
    engrave(pen, "M-14 -10C0 -14 14 -14 25 -8", 2.6, gold, 0.9);
  },
  feather(pen, color) {
    tilted(pen, 38, () => {
      solid(pen, path("M0 28C-17 12 -16 -16 0 -31C16 -16 17 10 3 26Z"), color, { depth: 3 });
      // Quill and barbs share one path and so one stroke, which keeps the places where they meet
      // from turning whiter than the rest.
      engrave(pen, "M0 30V-24M0 12L-10 3M0 2L-11 -8M0 12L10 2M0 2L10 -9", 1.6, "#ffffff", 0.75);
    });
  },
  leaf(pen, color) {
    tilted(pen, 35, () => {
      solid(pen, path("M0 29C-24 14 -22 -14 0 -31C22 -14 24 14 0 29Z"), color, { depth: 4 });
      engrave(pen, "M0 30V-22M0 14L-11 4M0 4L-11 -7M0 14L11 4M0 4L11 -7", 1.7, "#ffffff", 0.6);
    });
  },
  fruit(pen, color) {
    solid(
      pen,
      blob([
        [0, -14],
        [17, -19],
        [26, -1],
        [17, 22],
        [0, 26],
        [-17, 22],
        [-26, -1],
        [-17, -19],
      ]),
      color,
      { depth: 4 },
    );
    line(pen, path("M0 -13C0 -22 4 -27 9 -30"), 4, wood);
    solid(pen, path("M4 -20C12 -30 24 -28 27 -23C20 -14 10 -14 4 -20Z"), palette.leaf, { depth: 1.8 });
    gloss(pen, -12, -5, 7, -55);
  },
  meat(pen, color) {
    // The negative angle lifts the right side, so the bone, written along the positive x axis,
    // ends up at the upper right.
    tilted(pen, -40, () => {
      solid(pen, box(8, -4, 22, 8, 4), ivory, { depth: 1.6 });
      for (const y of [-5, 5]) solid(pen, oval(29, y, 4.6), ivory, { depth: 1.4 });
      // Painted after the bone because the flesh reaches x = 14 and has to hide the shaft's start
      // at 8.
      solid(
        pen,
        blob([
          [14, 0],
          [4, -17],
          [-16, -18],
          [-29, -2],
          [-18, 17],
          [3, 16],
        ]),
        color,
        { depth: 4 },
      );
      gloss(pen, -13, -9, 7, -10);
    });
  },
  scroll(pen, color) {
    solid(pen, path("M-18 -22H18V22H-18Z"), ivory, { depth: 2.6 });
    // The last line stops at x = 4 instead of 11 to leave room for the seal, whose left edge is at
    // 5.
    for (const y of [-11, -3, 5]) engrave(pen, `M-11 ${y}H${y === 5 ? 4 : 11}`, 2.2, palette.bronze, 0.5);
    for (const y of [-23, 23]) solid(pen, box(-25, y - 5, 50, 10, 5), "#e0c48c", { depth: 2 });
    solid(pen, oval(12, 14, 7), color, { depth: 1.8 });
  },
  book(pen, color) {
    // The pages have the cover's size but sit 3 further right and 3 lower. Painted first, they
    // show only as a strip along those two sides.
    solid(pen, box(-21, -26, 44, 54, 5), ivory, { depth: 2 });
    solid(pen, box(-24, -29, 44, 54, 5), color, { depth: 4 });
    solid(pen, box(-24, -29, 9, 54, 4), mix(color, INK, 0.3), { depth: 1.6 });
    line(pen, box(-10, -22, 24, 40, 3), 1.8, gold);
    fill(pen, star(2, -3, 8.5, 3.6), gold);
  },
  letter(pen, color) {
    solid(pen, box(-28, -19, 56, 39, 4), ivory, { depth: 2.6 });
    engrave(pen, "M-27 18L-6 0M27 18L6 0", 2, palette.bronze, 0.45);
    // The flap follows the creases so that it covers their inner ends, and the seal then goes over
    // its tip.
    solid(pen, path("M-28 -17Q-26 -20 -23 -20H23Q26 -20 28 -17L3 5Q0 7 -3 5Z"), "#f3e2bb", { depth: 2 });
    solid(pen, oval(0, 5, 7.4), color, { depth: 2 });
  },
  key(pen, color) {
    tilted(pen, 45, () => {
      line(pen, oval(0, -17, 10.5), 9, INK);
      line(pen, oval(0, -17, 10.5), 5.8, [lighter(color, 0.5), color]);
      solid(pen, path("M-3 -6H3V16H12V22H3V30H-3Z"), color, { depth: 1.8 });
    });
  },
  bag(pen, color) {
    solid(pen, path("M-17 -12C-30 2 -30 27 -15 28H15C30 27 30 2 17 -12Z"), color, { depth: 4 });
    solid(pen, path("M-17 -12C-22 -24 -12 -28 0 -24C12 -28 22 -24 17 -12Q0 -8 -17 -12Z"), mix(color, "#f3d9a8", 0.3), {
      depth: 2,
    });
    // The cord runs along y = -12, where the body and the gathered top meet, and hides that seam.
    line(pen, path("M-18 -12Q0 -6 18 -12"), 4.6, gold);
    solid(pen, oval(0, 8, 8), gold, { depth: 2 });
    fill(pen, star(0, 8, 4.6, 2), palette.bronze);
  },
  chest(pen, color) {
    solid(pen, box(-27, -4, 54, 29, 3), color, { depth: 3 });
    solid(pen, path("M-29 0V-6C-29 -19 -20 -24 0 -24C20 -24 29 -19 29 -6V0Z"), lighter(color, 0.12), { depth: 3 });
    for (const x of [-19, 19]) solid(pen, box(x - 3.4, -23, 6.8, 48, 2), gold, { depth: 1.6 });
    // The lid's lower edge is at y = 0 and the lock spans -7 to 8, so it bridges lid and body. The
    // straps likewise cross both, which is why they come after the two large shapes.
    solid(pen, box(-7, -7, 14, 15, 3), gold, { depth: 1.8 });
    fill(pen, oval(0, -1, 2.4), INK);
  },
  gift(pen, color) {
    solid(pen, box(-23, -4, 46, 31, 3), color, { depth: 3 });
    solid(pen, box(-27, -13, 54, 12, 3), lighter(color, 0.14), { depth: 2 });
    solid(pen, box(-5, -13, 10, 40), gold, { depth: 1.6 });
    // A side of -1 in place of the size mirrors the loop to the left, while the final 1 keeps its
    // height upright. Both loops start from the knot at (0, -13).
    for (const side of [-1, 1])
      solid(pen, place(path("M0 0C4 -18 24 -20 22 -8C20 0 8 1 0 0Z"), 0, -13, side, 0, 1), gold, { depth: 2 });
  },
  ticket(pen, color) {
    tilted(pen, -16, () => {
      // The two arcs of radius 5 bend inwards and bite to x = 24 and -24. The inner frame ends at
      // 19, so it stays clear of the notches.
      solid(pen, path("M-29 -15H29V-5A5 5 0 0 0 29 5V15H-29V5A5 5 0 0 0 -29 -5Z"), color, { depth: 3 });
      line(pen, box(-19, -10, 38, 20, 2), 1.5, thin(ivory, 0.8));
      fill(pen, star(0, 0, 8, 3.6), ivory);
    });
  },
  // Places, machines and weather
  ship(pen, color) {
    solid(
      pen,
      blob(
        [
          [-28, -12],
          [-14, -27],
          [12, -27],
          [29, -13],
          [13, -2],
          [-14, -2],
        ],
        0.9,
      ),
      color,
      { depth: 4 },
    );
    for (const x of [-10, 2, 14]) engrave(pen, `M${x} -26Q${x + 4} -14 ${x} -3`, 1.5);
    // The ropes end at y = 10 and the hull begins at 9, so the hull has to come after them to
    // cover the ends.
    line(pen, path("M-14 -2L-10 10M14 -2L10 10"), 1.8, INK);
    solid(pen, path("M-20 9H22L16 23H-12Z"), wood, { depth: 2.6 });
    solid(pen, path("M22 9L31 4L29 17L19 17Z"), gold, { depth: 1.6 });
  },
  anchor(pen, color) {
    // The whole anchor is stroked in ink and then again in colour. Finishing ring and shaft one at
    // a time would draw the second part's ink across the first part's colour. The const assertion
    // keeps width a number and paint a string when the pairs are unpacked.
    for (const [width, paint] of [
      [10, INK],
      [6, color],
    ] as const) {
      line(pen, oval(0, -22, 6), width * 0.8, paint);
      line(pen, path("M0 -15V25M-12 -8H12M-24 7C-22 21 -10 26 0 26C10 26 22 21 24 7"), width, paint);
    }
    gloss(pen, -2, -2, 2, 90);
  },
  compass(pen, color) {
    solid(pen, oval(0, 0, 28), gold, { depth: 4 });
    solid(pen, oval(0, 0, 21), ivory, { depth: 2, edge: 1 });
    // Only the needle is turned; the pivot comes after the pen is restored and covers the line
    // where the two halves meet.
    tilted(pen, 30, () => {
      solid(pen, polygon([0, -18], [5, 0], [-5, 0]), color, { depth: 1.2, edge: 1 });
      solid(pen, polygon([0, 18], [5, 0], [-5, 0]), steel, { depth: 1.2, edge: 1 });
    });
    fill(pen, oval(0, 0, 2.6), INK);
  },
  map(pen, color) {
    solid(pen, path("M-28 -18L-9 -25L9 -18L28 -25V18L9 25L-9 18L-28 25Z"), ivory, { depth: 3 });
    engrave(pen, "M-9 -24V18M9 -18V25", 1.6, palette.bronze, 0.5);
    // The route ends at (17, -8), almost exactly where the two strokes of the cross meet, so both
    // have to move together.
    line(pen, path("M-20 13C-12 0 -4 12 4 2S14 -6 17 -8"), 2.4, thin(color, 0.9));
    engrave(pen, "M13 -13L22 -4M22 -13L13 -4", 3, color, 1);
  },
  gear(pen, color) {
    // This calls the helper near the top, not the method itself, for a method's name is not in
    // scope within its own body.
    solid(pen, gear(30), color, { depth: 4 });
    solid(pen, oval(0, 0, 13), mix(color, INK, 0.35), { depth: 2 });
    fill(pen, oval(0, 0, 7), INK);
  },
  lantern(pen, color) {
    spot(pen, 0, 4, 34, thin(color, 0.6));
    line(pen, path("M-9 -20C-9 -33 9 -33 9 -20"), 3.4, INK);
    solid(pen, path("M-15 -14C-25 -4 -25 12 -15 20H15C25 12 25 -4 15 -14Z"), color, { depth: 4, light: 0.6 });
    fill(
      pen,
      blob([
        [0, 14],
        [-7, 7],
        [-3, -4],
        [2, -10],
        [7, 6],
      ]),
      ["#ffffff", "#fff0a8"],
    );
    // The caps cover the glass at both ends, -14 and 20, and the upper one also hides the feet of
    // the handle, so they go last.
    for (const y of [-21, 18]) solid(pen, box(-16, y, 32, 8, 3), gold, { depth: 1.8 });
  },
  home(pen, color) {
    solid(pen, path("M-20 -2H20V27H-20Z"), ivory, { depth: 3 });
    solid(pen, path("M-30 2L0 -28L30 2L24 7L0 -16L-24 7Z"), color, { depth: 3 });
    solid(pen, path("M-7 27V10Q0 2 7 10V27Z"), wood, { depth: 1.8 });
  },
  gate(pen, color) {
    solid(
      pen,
      path(
        "M-26 28V-8C-26 -22 -14 -30 0 -30C14 -30 26 -22 26 -8V28H15V-7C15 -15 8 -19 0 -19C-8 -19 -15 -15 -15 -7V28Z",
      ),
      stone,
      { depth: 3 },
    );
    // Retraces the inner edge of the stone arch, which is a single open-footed outline and not a
    // shape with a hole. The two sets of points must agree or a gap appears.
    const hole = path("M-15 28V-7C-15 -15 -8 -19 0 -19C8 -19 15 -15 15 -7V28Z");
    fill(pen, hole, [lighter(color, 0.5), color]);
    engrave(pen, "M-6 14C-12 2 2 -10 7 0C9 6 1 10 -1 5", 2.4, "#ffffff", 0.9);
  },
  cloud(pen, color) {
    solid(
      pen,
      blob([
        [-27, 11],
        [-26, -3],
        [-14, -9],
        [-6, -20],
        [10, -19],
        [17, -8],
        [28, -1],
        [26, 14],
        [0, 18],
      ]),
      color,
      { depth: 4, light: 0.8, shadow: 0.2 },
    );
    engrave(pen, "M-12 8C-20 2 -8 -8 -4 0C-3 4 -8 5 -9 2M8 10C2 2 16 -4 18 4", 2, "#6a86b4", 0.6);
  },
  wind(pen, color) {
    // Ink for all three gusts goes down before any colour, as in the anchor, so no outline cuts
    // across a finished gust.
    for (const [width, paint] of [
      [8.5, INK],
      [5, color],
    ] as const) {
      line(
        pen,
        path("M-28 -8H8C20 -8 20 -26 8 -24C3 -23 2 -18 5 -16M-22 4H18C30 4 30 20 19 19M-28 15H2C12 16 10 29 2 27"),
        width,
        paint,
      );
    }
  },
  flame(pen, color) {
    const shape = path(
      "M0 30C-24 28 -27 6 -14 -9C-12 -3 -9 -1 -6 -1C-12 -15 -3 -25 5 -32C4 -20 16 -14 21 0C27 16 18 29 0 30Z",
    );
    spot(pen, 0, 4, 36, thin(color, 0.5));
    solid(pen, shape, color, { depth: 3.4 });
    // The inner flame is the same outline at 0.56, lowered by 12: its base lands at 28.8, just
    // above the outer one at 30, and its tip near -5.9.
    fill(pen, place(shape, 1, 12, 0.56), ["#ffffff", "#ffe58d"]);
  },
  bolt(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    solid(pen, polygon([6, -31], [-19, 5], [-3, 5], [-8, 31], [19, -8], [3, -8]), color, { depth: 3, light: 0.7 });
  },
  frost(pen, color) {
    spot(pen, 0, 0, 34, thin(color, 0.5));
    for (const [width, paint] of [
      [8, INK],
      [4.6, color],
    ] as const) {
      // Each bar crosses the centre and has a fork at both ends, so three turns of 60 degrees make
      // six arms. All of them get their ink before the colour pass begins.
      for (const turn of [0, 60, 120])
        line(pen, place(path("M0 -28V28M-8 -24L0 -16L8 -24M-8 24L0 16L8 24"), 0, 0, 1, turn), width, paint);
    }
    fill(pen, oval(0, 0, 4), "#ffffff");
  },
  drop(pen, color) {
    // The lower arc joins points 44 apart with a radius of 22, so it is exactly half an ellipse,
    // reaching down to 9 + 21 = 30.
    solid(pen, path("M0 -31C12 -14 22 -2 22 9A22 21 0 0 1 -22 9C-22 -2 -12 -14 0 -31Z"), color, {
      depth: 4,
      light: 0.6,
    });
    gloss(pen, -9, 9, 7, -70);
  },
  sun(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    solid(pen, star(0, 0, 30, 20, 12), mix(color, palette.red, 0.25), { depth: 2 });
    solid(pen, oval(0, 0, 17), color, { depth: 3 });
  },
  moon(pen, color) {
    spot(pen, 0, 0, 34, thin(color, 0.4));
    // The outer edge takes the long way round at radius 29 and returns by a shorter arc bent the
    // same side, leaving a crescent. The two sparkles sit in its hollow.
    solid(pen, path("M8 -29A29 29 0 1 0 27 14A23 23 0 0 1 8 -29Z"), color, { depth: 3.4 });
    for (const [x, y] of [
      [16, -12],
      [24, 0],
    ])
      fill(pen, star(x, y, 6, 1.6, 4), "#ffffff");
  },
  // Signs of life and honour
  heart(pen, color) {
    solid(pen, path("M0 28C-30 8 -31 -8 -25 -18C-18 -28 -5 -25 0 -13C5 -25 18 -28 25 -18C31 -8 30 8 0 28Z"), color, {
      depth: 4,
    });
    gloss(pen, -15, -10, 6, -50);
  },
  star(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    // Here star is the imported shape function, not this method.
    solid(pen, star(0, 2, 31, 15), color, { depth: 3.4 });
    fill(pen, polygon([0, -26], [6, -8], [0, 3], [-6, -8]), thin("#ffffff", 0.45));
  },
  crown(pen, color) {
    solid(pen, path("M-26 20L-29 -14L-13 0L0 -25L13 0L29 -14L26 20Z"), color, { depth: 3.4 });
    for (const [x, y] of [
      [-29, -16],
      [0, -27],
      [29, -16],
    ])
      solid(pen, oval(x * 0.96, y, 4.6), palette.red, { depth: 1.6 });
    solid(pen, box(-27, 16, 54, 10, 4), mix(color, palette.brass, 0.4), { depth: 2 });
    for (const x of [-14, 0, 14]) fill(pen, oval(x, 21, 3), palette.cloud);
  },
  trophy(pen, color) {
    for (const side of [-1, 1]) {
      line(pen, place(path("M14 -20C32 -22 30 2 10 4"), 0, 0, side, 0, 1), 7, INK);
      line(pen, place(path("M14 -20C32 -22 30 2 10 4"), 0, 0, side, 0, 1), 3.8, color);
    }
    solid(pen, path("M-18 -27H18C18 -4 12 8 4 11V18H-4V11C-12 8 -18 -4 -18 -27Z"), color, { depth: 3.4 });
    solid(pen, box(-15, 18, 30, 10, 3), wood, { depth: 2 });
    fill(pen, star(0, -12, 8, 3.6), ivory);
  },
  medal(pen, color) {
    solid(pen, path("M-16 -30H-3L4 -6L-6 0Z"), palette.red, { depth: 2 });
    solid(pen, path("M16 -30H3L-4 -6L6 0Z"), palette.lagoon, { depth: 2 });
    // Painted over the ribbons to hide their lower ends, which cross between y = -6 and 0 while
    // the disc's points start at -9.
    solid(pen, star(0, 11, 20, 16.5, 12), color, { depth: 3 });
    fill(pen, star(0, 11, 10, 4.4), ivory);
  },
  flag(pen, color) {
    solid(pen, box(-23, -30, 6, 60, 3), wood, { depth: 1.6 });
    solid(pen, path("M-17 -27C-4 -34 8 -18 27 -25V5C8 12 -4 -4 -17 3Z"), color, { depth: 4 });
    fill(pen, star(3, -11, 8, 3.6), ivory);
  },
  skull(pen, color) {
    solid(pen, path("M-13 14C-28 10 -30 -10 -20 -20C-10 -30 10 -30 20 -20C30 -10 28 10 13 14V25H-13Z"), color, {
      depth: 4,
    });
    for (const x of [-10, 10]) fill(pen, oval(x, -2, 7, 8), INK);
    fill(pen, polygon([0, 5], [3.6, 12], [-3.6, 12]), INK);
    engrave(pen, "M-5 17V25M5 17V25", 2, INK, 0.8);
  },
  paw(pen, color) {
    for (const [x, y] of [
      [-19, -6],
      [-8, -20],
      [8, -20],
      [19, -6],
    ])
      solid(pen, oval(x, y, 7.4, 9), color, { depth: 2.2 });
    solid(
      pen,
      blob([
        [0, -3],
        [15, 7],
        [19, 21],
        [7, 25],
        [-7, 25],
        [-19, 21],
        [-15, 7],
      ]),
      color,
      { depth: 3.4 },
    );
  },
  egg(pen, color) {
    solid(pen, path("M0 -30C14 -30 24 -4 24 8A24 22 0 0 1 -24 8C-24 -4 -14 -30 0 -30Z"), ivory, { depth: 4 });
    // Repeats the shell's outline to hold the pattern in, since the zigzag runs from -28 to 32
    // while the shell is only 24 wide on either side. Change both texts together.
    inside(pen, path("M0 -30C14 -30 24 -4 24 8A24 22 0 0 1 -24 8C-24 -4 -14 -30 0 -30Z"), () => {
      line(pen, path("M-28 4L-18 -5L-8 4L2 -5L12 4L22 -5L32 4"), 6, color);
      for (const [x, y] of [
        [-8, 18],
        [9, 17],
        [0, -16],
      ])
        fill(pen, oval(x, y, 4), color);
    });
    gloss(pen, -10, -10, 5, -60);
  },
  wings(pen, color) {
    for (const side of [-1, 1]) {
      const wing = place(
        path(
          "M2 16C2 -8 10 -26 30 -29C29 -22 27 -18 24 -15C27 -14 27 -12 26 -9C23 -6 21 -4 18 -3C20 0 18 3 15 5C15 9 9 14 2 16Z",
        ),
        0,
        0,
        side,
        0,
        1,
      );
      solid(pen, wing, color, { depth: 3, light: 0.6 });
    }
    solid(pen, polygon([0, -8], [6, 4], [0, 20], [-6, 4]), gold, { depth: 1.8 });
  },
  saddle(pen, color) {
    solid(pen, path("M-27 -16C-18 -8 10 -8 22 -22L28 -16C26 0 18 8 16 24H-14C-14 8 -26 2 -27 -16Z"), color, {
      depth: 4,
    });
    engrave(pen, "M-24 -8C-12 0 12 -2 24 -12", 3, gold, 1);
    line(pen, path("M0 4V15"), 3, INK);
    line(pen, oval(0, 21, 6), 3.2, steel);
  },
  // Functions
  people(pen, color) {
    // The two at the back are smaller, darker and painted first. Heads scale with their bodies: at
    // 0.76 the centre is 8.4 above y and the radius is 7.3.
    for (const [x, y, size, paint] of [
      [-14, -2, 0.76, mix(color, INK, 0.25)],
      [14, -2, 0.76, mix(color, INK, 0.25)],
      [0, 3, 1, color],
    ] as const) {
      solid(pen, place(path("M-17 23C-18 4 -9 -1 0 -1C9 -1 18 4 17 23Z"), x, y, size), paint, { depth: 3 });
      solid(pen, oval(x, y - 11 * size, 9.6 * size), "#fcd9bd", { depth: 2 });
    }
  },
  person(pen, color) {
    solid(pen, path("M-25 28C-25 6 -13 0 0 0C13 0 25 6 25 28Z"), color, { depth: 4 });
    solid(pen, oval(0, -13, 14.5), "#fcd9bd", { depth: 3 });
    solid(pen, path("M-15 -13C-17 -32 17 -32 15 -13C8 -19 -4 -21 -8 -17Z"), "#5a4a78", { depth: 2 });
  },
  chat(pen, color) {
    solid(
      pen,
      path("M-28 -4C-28 -18 -16 -25 0 -25C16 -25 28 -18 28 -4C28 9 16 16 2 16L-14 28L-12 14C-22 11 -28 5 -28 -4Z"),
      color,
      { depth: 3.4 },
    );
    for (const x of [-11, 0, 11]) fill(pen, oval(x, -4, 3.4), ivory);
  },
  quest(pen, color) {
    solid(pen, path("M-6 -28H7L4 8H-3Z"), color, { depth: 2.4 });
    solid(pen, oval(0.5, 20, 7), color, { depth: 2.2 });
  },
  question(pen, color) {
    for (const [width, paint] of [
      [14, INK],
      [9.6, color],
    ] as const)
      line(pen, path("M-13 -12C-13 -30 14 -29 13 -12C12 -3 0 -3 0 8"), width, paint);
    solid(pen, oval(0, 22, 6), color, { depth: 2 });
  },
  calendar(pen, color) {
    solid(pen, box(-25, -22, 50, 48, 5), ivory, { depth: 3 });
    solid(pen, path("M-25 -17Q-25 -22 -20 -22H20Q25 -22 25 -17V-7H-25Z"), color, { depth: 2 });
    for (const x of [-12, 12]) solid(pen, box(x - 3, -29, 6, 12, 3), steel, { depth: 1.2 });
    // The second row has a single box, which leaves the space to its right for the tick.
    for (const [x, y] of [
      [-14, 3],
      [0, 3],
      [14, 3],
      [-14, 15],
    ])
      fill(pen, box(x - 4, y - 4, 8, 8, 2), thin(palette.brass, 0.45));
    line(pen, path("M-5 15L1 20L15 9"), 4.4, palette.moss);
  },
  hourglass(pen, color) {
    const glass = path("M-15 -22H15C15 -8 5 -4 4 0C5 4 15 8 15 22H-15C-15 8 -5 4 -4 0C-5 -4 -15 -8 -15 -22Z");
    solid(pen, glass, "#d5eef2", { depth: 2.4 });
    inside(pen, glass, () => {
      fill(pen, polygon([-12, -12], [12, -12], [0, 0]), color);
      // The heap is wider and lower than the glass and is trimmed by its outline. The peak at y =
      // 9 stays clear of the neck at 0.
      fill(pen, polygon([-16, 23], [16, 23], [0, 9]), color);
    });
    for (const y of [-29, 21]) solid(pen, box(-20, y, 40, 8, 3), wood, { depth: 1.8 });
  },
  bell(pen, color) {
    solid(pen, oval(0, 23, 6), mix(color, INK, 0.3), { depth: 1.6 });
    solid(pen, path("M-24 20C-17 12 -19 -4 -15 -13C-12 -24 12 -24 15 -13C19 -4 17 12 24 20Z"), color, { depth: 4 });
    solid(pen, oval(0, -24, 5), color, { depth: 1.4 });
    engrave(pen, "M-19 12H19", 2.6, palette.bronze, 0.6);
  },
  horn(pen, color) {
    solid(pen, path("M-26 -7H-12L14 -24V22L-12 7H-26Z"), color, { depth: 3.4 });
    line(pen, path("M21 -10C26 -4 26 4 21 10M25 -18C34 -8 34 8 25 18"), 3.6, ivory);
    solid(pen, path("M-18 8L-14 25H-5L-9 8Z"), mix(color, INK, 0.3), { depth: 1.6 });
  },
  cart(pen, color) {
    line(pen, path("M-30 -20H-21L-12 10H18"), 7, INK);
    line(pen, path("M-30 -20H-21L-12 10H18"), 3.8, steel);
    solid(pen, path("M-20 -14H28L21 5H-14Z"), color, { depth: 3 });
    for (const x of [-7, 15]) solid(pen, oval(x, 20, 6), gold, { depth: 1.8 });
  },
  podium(pen, color) {
    for (const [x, height, paint] of [
      [-19, 20, steel],
      [19, 13, "#d08a55"],
      [0, 31, color],
    ] as const)
      solid(pen, box(x - 10, 26 - height, 20, height, 2), paint, { depth: 2.6 });
    solid(pen, star(0, -18, 12, 5.4), gold, { depth: 2 });
  },
  crossed(pen, color) {
    for (const side of [-1, 1]) {
      // This pair undoes the mirroring, since the restore within tilted only goes back to the
      // mirrored state. Scaling before the tilt makes the same sword lean the other way.
      pen.save();
      pen.scale(side, 1);
      tilted(pen, 42, () => {
        solid(pen, path("M-4 14V-24L0 -33L4 -24V14Z"), steel, { depth: 2 });
        solid(pen, box(-10, 13, 20, 5, 2.4), gold, { depth: 1.4 });
        solid(pen, box(-2.6, 18, 5.2, 12, 2), color, { depth: 1.2 });
      });
      pen.restore();
    }
  },
  strike(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    solid(pen, path("M-28 20C-18 -16 8 -30 30 -27C10 -18 0 -4 -4 24C-6 12 -14 12 -28 20Z"), color, {
      depth: 3,
      light: 0.7,
    });
    fill(pen, path("M-20 12C-10 -12 8 -22 22 -24C6 -15 -4 -4 -8 12C-11 8 -15 9 -20 12Z"), thin("#ffffff", 0.7));
  },
  whirl(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    // The turns are 0, 120 and 240 degrees, evenly spaced about the origin, with each later blade
    // lying over the one before.
    for (let i = 0; i < 3; i++)
      solid(pen, place(path("M0 -6C10 -30 30 -20 27 -2C20 -14 10 -12 4 2Z"), 0, 0, 1, i * 120), color, {
        depth: 2.6,
        light: 0.7,
      });
  },
  aura(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.7));
    line(pen, oval(0, 12, 26, 9), 5, INK);
    line(pen, oval(0, 12, 26, 9), 2.8, lighter(color, 0.4));
    solid(pen, path("M-16 4L0 -28L16 4L6 2V15H-6V2Z"), color, { depth: 3, light: 0.7 });
  },
} satisfies Record<string, (pen: Pen, color: string) => void>;

/**
 * Stays a union of the literal names because the table is checked with satisfies; annotating it as
 * a Record of string keys would reduce this to plain string.
 */
export type EmblemName = keyof typeof emblems;
