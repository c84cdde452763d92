/*
 * Paints the light and dust that go with a blow, as one part with a picture for each kind of
 * movement. `trail` binds a colour to the painters, and whoever picks a picture by name decides
 * which of them runs. Coordinates count from the `effect` bone, not from the weapon, so the shapes
 * do not follow the hand.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { blurred, clear, mix, moved, spot, thin } from "../../art/paint/brush.ts";
import type { Part } from "../Figure.ts";

const REACH = 104;

const DEGREES = Math.PI / 180;

/** A crescent of light from one angle to another, brightest towards its end. 0 is forwards, 90 downwards. */
function crescent(pen: Pen, from: number, to: number, color: string, radius = 92, width = 34) {
  // `share` scales the thickness. All layers have the same outer edge, so thinner ones lie along
  // the rim of the wider ones.
  const layer = (share: number, tint: string, alpha: number) => {
    // A conic gradient runs clockwise from its start angle, so it has to start at the smaller
    // angle, whichever way the blow goes.
    const fade = pen.createConicGradient(Math.min(from, to) * DEGREES, 0, 0);
    const sweep = Math.abs(to - from) / 360;
    // For a blow that runs backwards the stops are swapped. `up` goes from 118 to -66, a sweep of
    // 184 / 360 = 0.51, so it is clear at 0.51 and bright at 0.
    const [tail, tip] = to > from ? [0, sweep] : [sweep, 0];
    fade.addColorStop(tail, clear(tint));
    fade.addColorStop(tail + (tip - tail) * 0.75, thin(tint, alpha));
    fade.addColorStop(tip, thin(tint, alpha));
    pen.fillStyle = fade;
    pen.beginPath();
    for (let i = 0; i <= 80; i++) {
      // Out along the edge of the blade and back along the inner side.
      const way = i <= 40 ? i / 40 : (80 - i) / 40;
      const angle = (from + (to - from) * way) * DEGREES;
      // Zero at both ends and thickest at about 73% of the way. Halfway, with a share of 0.8 and a
      // width of 34, it is about 19, so the inner side lies at 73 where the edge is at 92.
      const thickness = i <= 40 ? 0 : width * share * Math.sin(Math.PI * way ** 2.2) ** 0.8;
      pen.lineTo(Math.cos(angle) * (radius - thickness), Math.sin(angle) * (radius - thickness));
    }
    pen.fill();
  };
  blurred(pen, 4, () => layer(1.1, color, 0.8));
  layer(0.8, color, 0.75);
  layer(0.34, "#ffffff", 0.95);
}

/** Shock on the ground: dust and light that burst outwards. */
function burst(pen: Pen, color: string) {
  moved(pen, 62, 46, { scaleY: 0.34 }, () => spot(pen, 0, 0, 62, thin(color, 0.9), 0.1));
  for (let i = 0; i < 11; i++) {
    const angle = ((-176 + i * 17.2) * Math.PI) / 180;
    // Looks irregular but is the same on each drawing: 30, 44, 35, 49 and so on, below 53.
    const length = 30 + ((i * 37) % 23);
    pen.fillStyle = thin(i % 2 ? "#fff6d8" : color, 0.85);
    pen.beginPath();
    pen.moveTo(62 + Math.cos(angle - 0.09) * 14, 46 + Math.sin(angle - 0.09) * 10);
    pen.lineTo(62 + Math.cos(angle) * length * 1.25, 46 + Math.sin(angle) * length);
    pen.lineTo(62 + Math.cos(angle + 0.09) * 14, 46 + Math.sin(angle + 0.09) * 10);
    pen.fill();
  }
}

/** A lance of light straight ahead. */
function lance(pen: Pen, color: string) {
  for (const [height, alpha] of [
    [15, 0.35],
    [8, 0.6],
    [3.4, 1],
  ]) {
    pen.fillStyle = thin(height < 4 ? "#ffffff" : color, alpha);
    pen.beginPath();
    pen.moveTo(8, 14);
    // A curve reaches half of its control point's offset, so `height` is the full thickness in the
    // middle.
    pen.quadraticCurveTo(64, 14 - height, REACH, 14);
    pen.quadraticCurveTo(64, 14 + height, 8, 14);
    pen.fill();
  }
}

/** Sound that has just left whatever rang. */
function ring(pen: Pen, color: string) {
  for (const [radius, width, alpha] of [
    [18, 5, 0.95],
    [32, 4, 0.7],
    [46, 3, 0.4],
  ]) {
    pen.lineCap = "round";
    for (const [wide, tint] of [
      [width * 2.4, thin(color, alpha * 0.45)],
      [width, thin(mix(color, "#ffffff", 0.6), alpha)],
    ] as const) {
      // Each arc is stroked twice, first as a wide faint glow and then as a narrow, paler core.
      pen.lineWidth = wide;
      pen.strokeStyle = tint;
      pen.beginPath();
      pen.arc(40, 4, radius, -0.95, 0.95);
      pen.stroke();
    }
  }
}

/**
 * The box goes 20 further to the right for the burst, whose halo ends at 62 + 62 = 124. The empty
 * name is the picture that draws nothing.
 */
export const trail = (color: string): Part => ({
  name: "trail",
  bone: "effect",
  box: [-REACH, -REACH, REACH + 20, REACH],
  blendMode: "add",
  pictures: {
    "": () => {},
    down: (pen) => crescent(pen, -128, 42, color),
    up: (pen) => crescent(pen, 118, -66, color),
    // The widest sweep, 320 degrees. Its radius of 96 leaves 8 up to the box for the blur.
    round: (pen) => crescent(pen, -190, 130, color, 96, 40),
    lance: (pen) => lance(pen, color),
    ring: (pen) => ring(pen, color),
    burst: (pen) => burst(pen, color),
  },
});
