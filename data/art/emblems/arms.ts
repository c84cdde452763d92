/*
 * Paints weapons, clothing and jewellery as layered shapes about the origin, one function for each
 * name, each given a pen and a colour. Parts that lie behind are painted first, and long weapons
 * are written upright and then turned as a whole. Curved bands go through cord with a pair of
 * widths, while the repeated colours and small drawing helpers are imported. No state is kept
 * between calls.
 */
import { fill, inside, lighter, line, mix, spot, thin } from "../paint/brush.ts";
import { cord, INK, solid } from "../paint/figure.ts";
import { box, oval, path, place, polygon, star } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import type { Emblems } from "./shared.ts";
import { engrave, gloss, gold, ivory, leather, steel, tilted, wood } from "./shared.ts";

/**
 * The satisfies check at the end types the parameters without losing the exact names as keys.
 */
export const arms = {
  sword(pen, color) {
    tilted(pen, 45, () => {
      solid(pen, path("M-5 12V-22L0 -32L5 -22V12Z"), mix(steel, color, 0.5), { depth: 2.4 });
      engrave(pen, "M0 -27V10", 1.3, "#ffffff", 0.9);
      solid(pen, path("M-14 11Q0 6 14 11L12 17Q0 13 -12 17Z"), gold, { depth: 1.8 });
      solid(pen, box(-3, 16, 6, 11, 2), leather, { depth: 1.4 });
      solid(pen, oval(0, 29, 4), color, { depth: 1.4 });
    });
  },
  hammer(pen, color) {
    tilted(pen, 40, () => {
      solid(pen, box(-3.4, -12, 6.8, 42, 3), wood, { depth: 1.6 });
      // The steel is darkened first and only then mixed with the colour, so the head keeps a
      // metallic base under whichever colour is passed.
      solid(pen, path("M-23 -30H23L20 -20L23 -9H-23L-20 -20Z"), mix(mix(steel, "#4a6470", 0.4), color, 0.4), {
        depth: 3,
      });
      solid(pen, oval(0, -19.6, 6.6), gold, { depth: 1.6 });
      fill(pen, oval(0, -19.6, 3.6), color);
    });
  },
  staff(pen, color) {
    tilted(pen, 35, () => {
      solid(pen, box(-2.8, -14, 5.6, 44, 2.4), wood, { depth: 1.6 });
      // Passes the wider and the narrower width with a paint for the band. The difference of 3
      // leaves 1.5 on each side.
      cord(pen, path("M-3 -10C-18 -14 -16 -32 0 -31C14 -31 17 -17 8 -13"), [7, 4], [lighter(gold, 0.4), gold]);
      spot(pen, 0, -20, 14, thin(color, 0.7));
      solid(pen, oval(0, -20, 6.4), color, { depth: 2 });
      gloss(pen, -2, -22.6, 2);
    });
  },
  bow(pen, color) {
    tilted(pen, 40, () => {
      line(pen, path("M-12 -30L-12 30"), 1.6, ivory);
      cord(pen, path("M-13 -30C18 -22 18 22 -13 30"), [8, 5], [lighter(color, 0.25), color]);
      // The arrow's shaft follows both string and bow so that it crosses over them, and the head
      // then covers its end at 24.
      line(pen, path("M-20 0H24"), 3.2, wood);
      solid(pen, polygon([31, 0], [20, -6], [22, 0], [20, 6]), steel, { depth: 1.4 });
    });
  },
  dagger(pen, color) {
    tilted(pen, 45, () => {
      solid(pen, path("M-6 6C-8 -10 -4 -24 2 -31C8 -20 8 -6 6 6Z"), steel, { depth: 2.2 });
      // Spans y 5 to 11 and so covers the blade's foot at 6; the handle starts exactly at its
      // lower edge.
      solid(pen, box(-12, 5, 24, 6, 3), gold, { depth: 1.6 });
      solid(pen, box(-3.4, 11, 6.8, 14, 3), color, { depth: 1.4 });
    });
  },
  shield(pen, color) {
    const body = path("M0 -30L26 -21C27 4 18 22 0 31C-18 22 -27 4 -26 -21Z");
    solid(pen, body, gold, { depth: 3 });
    // Scales the body about the origin, so the rim is widest where the outline is furthest out: 26
    // shrinks to about 20.3 at the sides.
    const field = place(body, 0, 0, 0.78);
    solid(pen, field, color, { depth: 2.6, edge: 1 });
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
    // The far boot is painted first and darkened with ink, which sets it back behind the near one.
    solid(pen, place(boot, -8, -2, 0.82), mix(color, INK, 0.3), { depth: 2 });
    solid(pen, place(boot, 4, 3, 0.92), color, { depth: 3 });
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
    // The cuff ends at y = 29, 1 below the glove's own edge, and so hides it.
    solid(pen, box(-17, 18, 34, 11, 3), gold, { depth: 2 });
  },
  ring(pen, color) {
    cord(pen, oval(0, 8, 18), [11, 7.6], [lighter(gold, 0.5), gold, palette.brass]);
    // The glow lies over the band but under the stone, tinting the gold near it.
    spot(pen, 0, -16, 20, thin(color, 0.6));
    solid(pen, polygon([-11, -18], [-6, -27], [6, -27], [11, -18], [0, -5]), color, { depth: 2.4, light: 0.7 });
    gloss(pen, -4, -21, 3);
  },
  necklace(pen, color) {
    cord(pen, path("M-25 -26C-22 8 22 8 25 -26"), [6, 3.2], [lighter(gold, 0.5), gold]);
    spot(pen, 0, 12, 22, thin(color, 0.5));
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
    for (const x of [-10, 0, 10]) engrave(pen, `M${x * 0.4} -18Q${x} 2 ${x * 1.4} 25`, 1.6);
    solid(pen, oval(0, -23, 5), gold, { depth: 1.6 });
  },
} satisfies Emblems;
