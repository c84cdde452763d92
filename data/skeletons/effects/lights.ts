/*
 * Paints the single lights from which effects are put together: a ray names one of them and
 * supplies the color. The entries share no state, so they can be drawn in any order, but the order
 * of strokes inside an entry matters. Many lay down a wide blurred shape in the color first and
 * then a narrow, nearly white one on top, which makes the shape seem to shine. The origin is the
 * middle and y grows downward, so negative y is up.
 */
import type { EmblemName } from "../../art/emblems/index.ts";
import { emblem } from "../../art/make.ts";
import type { Pen } from "../../art/paint/brush.ts";
import { blurred, clear, fill, inside, line, mix, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { blob, box, oval, path, place, polygon, star } from "../../art/paint/shapes.ts";
import { write } from "../../art/paint/text.ts";

/** The same sign as on buttons and items. */
const sign = (name: EmblemName) => (pen: Pen, color: string) => emblem(pen, name, color, 0, 0, 92);

/** Building stones of effects. Each is drawn about its middle, 100 wide or a little more. */
export const lights = {
  glow(pen: Pen, color: string) {
    // The colored spot fills the full radius of 50, and the white one of 22 must come after it to
    // read as the hot core.
    spot(pen, 0, 0, 50, thin(color, 0.85));
    spot(pen, 0, 0, 22, thin("#ffffff", 0.8));
  },
  ring(pen: Pen, color: string) {
    const ring = oval(0, 0, 42);
    // The blurred stroke of 9 sticks out on both sides of the sharp one of 3.4, and that margin is
    // the visible halo.
    blurred(pen, 4, () => line(pen, ring, 9, thin(color, 0.8)));
    line(pen, ring, 3.4, "#ffffff");
  },
  /** Lies on the ground. */
  circle(pen: Pen, color: string) {
    // Height is about 0.3 of the width, which makes the ring look flat on the ground. The inner
    // ring of 32 by 9.6 keeps the same ratio, so change both together.
    const ring = oval(0, 0, 46, 14);
    blurred(pen, 4, () => line(pen, ring, 7, thin(color, 0.9)));
    line(pen, ring, 2.4, mix(color, "#ffffff", 0.7));
    line(pen, oval(0, 0, 32, 9.6), 1.4, mix(color, "#ffffff", 0.5));
  },
  rays(pen: Pen, color: string) {
    // The rays stand 360 / 14, about 25.7 degrees, apart. The count has to stay even: long and
    // short ones take turns, and with an odd count two long ones would meet where the circle
    // closes.
    for (let i = 0; i < 14; i++) {
      const length = i % 2 ? 34 : 50;
      // The wedge is built pointing straight up with its base on the origin, so turning it about
      // the origin keeps its foot in the middle.
      const ray = place(polygon([-3.4, 0], [0, -length], [3.4, 0]), 0, 0, 1, (i * 360) / 14);
      fill(pen, ray, thin(mix(color, "#ffffff", i % 2 ? 0.2 : 0.6), 0.75));
    }
    spot(pen, 0, 0, 18, "#ffffff");
  },
  spark(pen: Pen, color: string) {
    spot(pen, 0, 0, 26, thin(color, 0.7));
    fill(pen, star(0, 0, 30, 3.4, 4), mix(color, "#ffffff", 0.75));
  },
  /** Rises from the ground, which is at the lower edge. */
  column(pen: Pen, color: string) {
    // Three beams lie inside each other, widest first, so that the thin bright one ends up on top.
    for (const [width, alpha] of [
      [30, 0.5],
      [16, 0.6],
      [5, 0.95],
    ]) {
      // Runs from the ground at 48 up to -48. The light is strongest 8 percent of the way, about y
      // = 40, and fades to nothing at both ends, so no hard edge shows.
      const light = pen.createLinearGradient(0, 48, 0, -48);
      light.addColorStop(0, clear(color));
      // Only the beam of width 5 falls below 10 and becomes white; the two wider ones keep the
      // color.
      light.addColorStop(0.08, thin(width < 10 ? "#ffffff" : color, alpha));
      light.addColorStop(1, clear(color));
      // Blur grows with the width: about 4.3 for the beam of 30 but 0.7 for that of 5, which would
      // dissolve under a stronger one.
      blurred(pen, width / 7, () => {
        pen.fillStyle = light;
        pen.fillRect(-width / 2, -48, width, 96);
      });
    }
  },
  chevron(pen: Pen, color: string) {
    // Points up, with its tip at -26. An effect that moves it upward therefore needs no turn.
    const sign = path("M-26 14L0 -12L26 14L26 2L0 -26L-26 2Z");
    blurred(pen, 4, () => fill(pen, sign, thin(color, 0.8)));
    fill(pen, sign, ["#ffffff", color]);
  },
  streak(pen: Pen, color: string) {
    // The tail on the left is clear and the head on the right white, so an unturned streak seems
    // to fly to the right.
    const light = pen.createLinearGradient(-50, 0, 50, 0);
    light.addColorStop(0, clear(color));
    light.addColorStop(0.8, thin(color, 0.9));
    light.addColorStop(1, "#ffffff");
    pen.fillStyle = light;
    pen.fill(path("M-50 0L44 -3.4Q50 0 44 3.4Z"));
  },
  flame(pen: Pen, color: string) {
    // One outline in three sizes. All its points are multiplied by the scale, so it shrinks toward
    // the origin and not toward its foot.
    const shape = (scale: number) =>
      blob(
        [
          [0, 40 * scale],
          [-24 * scale, 16 * scale],
          [-16 * scale, -14 * scale],
          [4 * scale, -48 * scale],
          [12 * scale, -16 * scale],
          [24 * scale, 12 * scale],
        ],
        0.9,
      );
    blurred(pen, 5, () => fill(pen, shape(1), thin(color, 0.8)));
    fill(pen, shape(0.86), [mix(color, "#ffffff", 0.5), color]);
    // Moved down by 8 so that the hot core sits low: its foot lies at 40 * 0.5 + 8 = 28, still
    // inside the middle layer, which ends at 34.4.
    fill(pen, place(shape(0.5), 0, 8), ["#ffffff", mix(color, "#ffffff", 0.6)]);
  },
  puff(pen: Pen, color: string) {
    const cloud = blob([
      [-34, 8],
      [-30, -12],
      [-12, -18],
      [4, -28],
      [22, -16],
      [36, -4],
      [30, 14],
      [6, 20],
      [-18, 19],
    ]);
    fill(pen, cloud, [mix(color, "#ffffff", 0.5), color]);
    fill(pen, oval(-8, -8, 15, 9), thin("#ffffff", 0.45));
  },
  swirl(pen: Pen, color: string) {
    for (let arm = 0; arm < 3; arm++) {
      // Each point lies 13 degrees further round and 1.8 further out than the last. The 22nd has
      // turned 273 degrees and is 42.8 from the middle, which keeps the arm within the 100 wide
      // square.
      const points = Array.from({ length: 22 }, (_, i) => {
        const angle = (arm * 120 + i * 13) * (Math.PI / 180);
        return `L${Math.cos(angle) * (5 + i * 1.8)} ${Math.sin(angle) * (5 + i * 1.8)}`;
      });
      const way = path(`M0 0${points.join("")}`);
      blurred(pen, 3, () => line(pen, way, 9, thin(color, 0.7)));
      line(pen, way, 3, thin("#ffffff", 0.9));
    }
  },
  coin(pen: Pen, color: string) {
    const coin = oval(0, 0, 40);
    solid(pen, coin, color, { depth: 6, edge: 3 });
    line(pen, oval(0, 0, 30), 3, mix(color, "#6b4315", 0.5));
    fill(
      pen,
      path("M-17 6C-22 -4 -12 -12 -6 -9C-4 -20 12 -20 14 -8C22 -9 25 4 17 8C8 11 -10 11 -17 6Z"),
      mix(color, "#6b4315", 0.55),
    );
  },
  orb(pen: Pen, color: string) {
    spot(pen, 0, 0, 50, thin(color, 0.8));
    fill(pen, oval(0, 0, 22), [mix(color, "#ffffff", 0.8), color]);
    fill(pen, oval(-7, -9, 7, 5, -30), "#ffffff");
  },
  /** Frame around an icon of 96 pixels. */
  frame(pen: Pen, color: string) {
    const frame = box(-45, -45, 90, 90, 13);
    blurred(pen, 4, () => line(pen, frame, 8, thin(color, 0.95)));
    line(pen, frame, 2.6, mix(color, "#ffffff", 0.65));
  },
  hand(pen: Pen, color: string) {
    const hand = path(
      "M-8 -44C-8 -52 6 -52 6 -44V-12C10 -16 18 -15 18 -9C22 -12 29 -10 28 -3C32 -4 37 -1 36 5C35 24 30 42 12 44C-6 45 -16 32 -26 14C-31 5 -22 -2 -15 4L-8 10Z",
    );
    solid(pen, hand, color, { depth: 5, edge: 2.4 });
  },
  /** A temple's bell, as tall as a person. */
  bell(pen: Pen, color: string) {
    // The handle comes before the body, which then covers its open ends at y = -42.
    line(pen, path("M-9 -42C-10 -56 10 -56 9 -42"), 5, mix(color, "#6b4315", 0.5));
    const body = path("M-12 -42C-26 -34 -22 2 -40 36Q0 48 40 36C22 2 26 -34 12 -42Q0 -47 -12 -42Z");
    solid(pen, body, color, { depth: 8, edge: 2.4, light: 0.6 });
    // Height and half width of the two bands. The half width follows the slope of the body, so a
    // band that is moved needs a new one.
    for (const [y, half] of [
      [-26, 20],
      [12, 26],
    ])
      line(pen, path(`M${-half} ${y}Q0 ${y + 7} ${half} ${y}`), 2.4, mix(color, "#6b4315", 0.5));
    // Comes last because it covers the lower edge of the body and sticks out by a little on both
    // sides.
    solid(pen, path("M-41 33Q0 46 41 33L43 41Q0 54 -43 41Z"), mix(color, "#8a4a34", 0.45), { depth: 3, edge: 2 });
  },
  /** A whale of cloud that swims to the right. */
  whale(pen: Pen, color: string) {
    const shade = mix(color, "#35568c", 0.5);
    // The tail goes first so that the body hides its root; the fin and the eye follow the body for
    // the opposite reason.
    solid(
      pen,
      path("M-34 -2C-46 -4 -54 -14 -56 -27C-47 -26 -42 -20 -38 -15C-36 -24 -30 -30 -22 -33C-21 -22 -22 -12 -28 -4Z"),
      shade,
    );
    const body = path("M-40 2C-34 -16 -14 -27 12 -27C36 -27 52 -14 53 0C53 14 38 23 16 24C-8 25 -32 18 -40 2Z");
    solid(pen, body, color, { depth: 5 });
    // The belly and its furrows run past the outline, to x = 56 where the body ends at 53, and are
    // held in by the body's shape.
    inside(pen, body, () => {
      fill(pen, path("M-42 8C-10 18 24 14 56 4V30H-42Z"), ["#ffffff", "#cfe0ee"]);
      for (const y of [13, 17, 21]) line(pen, path(`M2 ${y}Q30 ${y} 52 ${y - 8}`), 0.9, thin(shade, 0.7));
    });
    solid(pen, path("M6 14C2 26 -8 34 -18 35C-17 24 -12 15 -4 10Z"), shade, { depth: 2 });
    fill(pen, oval(33, -3, 3, 3.6), "#1c2440");
    fill(pen, oval(32, -4.4, 1), "#ffffff");
  },
  star: sign("star"),
  heart: sign("heart"),
  frost: sign("frost"),
  shield: sign("shield"),
  crossed: sign("crossed"),
  medal: sign("medal"),
  arrow(pen: Pen, color: string) {
    solid(pen, path("M0 -44L38 -4H18V14H-18V-4H-38Z"), color, { depth: 6, edge: 3, light: 0.7 });
    solid(pen, box(-18, 22, 36, 12, 4), color, { depth: 3, edge: 3 });
  },
  /** A stamp in red ink: done. */
  seal(pen: Pen, color: string) {
    solid(pen, box(-38, -38, 76, 76, 10), color, { depth: 4, edge: 2, shadow: 0.15, light: 0.2 });
    line(pen, box(-31, -31, 62, 62, 6), 3, "#fff4dc");
    write(pen, "成", 0, 0, 52, { colors: ["#fffaf0", "#fff0d0"], edge: "#8c2a1e", weight: 0.08 });
  },
  /** A film of air around somebody. */
  bubble(pen: Pen, color: string) {
    const film = oval(0, 0, 46);
    // Half of the stroke of 16 falls outside the film and is cut away, so the haze lies only on
    // the inner side.
    inside(pen, film, () => {
      blurred(pen, 5, () => line(pen, film, 16, thin(color, 0.55)));
      fill(pen, oval(-20, -22, 13, 7, -42), thin("#ffffff", 0.8));
      fill(pen, oval(24, 24, 7, 3.5, -42), thin("#ffffff", 0.5));
    });
    line(pen, film, 2.2, thin(mix(color, "#ffffff", 0.5), 0.9));
  },
  /** A paper lantern with its light. */
  lantern(pen: Pen, color: string) {
    spot(pen, 0, 0, 50, thin(color, 0.75));
    solid(pen, path("M-15 -22C-26 -12 -26 12 -15 22H15C26 12 26 -12 15 -22Z"), color, { depth: 4, light: 0.7 });
    fill(pen, oval(0, 3, 10, 14), ["#fffbe0", "#ffe9a8"]);
    // The caps reach from -26 to -20 and from 20 to 26, over the flat ends of the paper at -22 and
    // 22.
    for (const y of [-26, 20]) solid(pen, box(-13, y, 26, 6, 2), mix(color, "#6b2a15", 0.5), { depth: 1.5 });
  },
  /** A rift in the ground that glows from below. */
  rift(pen: Pen, color: string) {
    const rift = path("M-50 0L-34 -4L-22 2L-8 -5L6 3L20 -4L34 3L50 0L33 7L19 2L7 9L-8 2L-22 8L-34 2Z");
    blurred(pen, 4, () => line(pen, rift, 7, thin(color, 0.9)));
    fill(pen, rift, [mix(color, "#ffffff", 0.75), color]);
  },
  /** The front of a sound that goes to the right. */
  wave(pen: Pen, color: string) {
    // Position, half height and strength of three fronts. They grow and brighten to the right, so
    // the foremost looks newest and the others seem to trail.
    for (const [x, size, alpha] of [
      [-24, 18, 0.5],
      [-12, 30, 0.75],
      [0, 42, 1],
    ]) {
      // The curve reaches only half as far as its control point: the front at 0 with size 42
      // bulges to 16.8, not to 33.6.
      const front = path(`M${x} ${-size}Q${x + size * 0.8} 0 ${x} ${size}`);
      blurred(pen, 4, () => line(pen, front, 9, thin(color, 0.7 * alpha)));
      line(pen, front, 3.4, thin("#ffffff", alpha));
    }
  },
} satisfies Record<string, (pen: Pen, color: string) => void>;

/**
 * The exact names survive because the object uses "satisfies". Declared as a Record with string
 * keys instead, this type would be plain string and a misspelt light would compile.
 */
export type LightName = keyof typeof lights;
