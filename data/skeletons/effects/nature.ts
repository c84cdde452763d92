/*
 * Builds looping figures whose movement is calculated once, when the module loads, and stored as
 * keys by time. Petals get one flight each, spread over the loop, while gulls circle without a
 * break. Bones, parts and keys are tied together by names such as "petal3" or "wing1", so these
 * have to agree everywhere.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { line } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { oval, path } from "../../art/paint/shapes.ts";
import type { BoneKeys } from "../clip.ts";
import { clip, over } from "../clip.ts";
import type { Clip, Figure, Part } from "../Figure.ts";
import { part } from "../Figure.ts";

// What moves about a map by itself.

const drawPetal = (pen: Pen) =>
  solid(pen, path("M-6 0C-4 -6 4 -6 7 -1C4 5 -3 5 -6 0Z"), "#f7b6c8", { depth: 1, edge: 0.5 });

/** Petals that sail off a tree and sink to the ground, `width` pixels to the right. */
function petals(count: number, width: number, height: number, duration: number): Figure {
  const names = Array.from({ length: count }, (_, i) => `petal${i}`);
  const alphas: NonNullable<Clip["alphas"]> = {};
  const keys = names.reduce<BoneKeys>((all, name, i) => {
    // Starts lie below 0.55 of the loop and a flight takes 0.45, so every petal lands before the
    // loop ends. Petal 2 of a 9000 loop starts at 0.19, which is 1710, and lands at 5760.
    const from = ((i * 0.37) % 0.55) * duration;
    const to = from + duration * 0.45;
    const start = -40 + ((i * 53) % 110);
    const own: BoneKeys = {};
    // Five keys per flight. Odd steps push the petal sideways and flatten it to 0.3, so it seems
    // to flutter. The offset in height shrinks to zero by step 4, so all petals end at y = 0.
    for (const step of [0, 1, 2, 3, 4]) {
      own[from + ((to - from) * step) / 4] = {
        [`${name}.x`]: start + (width * step) / 4 + (step % 2 ? 22 : -12),
        [`${name}.y`]: -height + (height * step) / 4 + ((i * 17) % 30) * (1 - step / 4),
        [`${name}.rotation`]: step * (i % 2 ? 130 : -110),
        [`${name}.scaleY`]: step % 2 ? 0.3 : 1,
      };
    }
    // Hidden outside its own flight, so the jump back to the start is never seen. The two fades of
    // 300 need a flight longer than 600.
    alphas[name] = [
      [from, 0],
      [from + 300, 1],
      [to - 300, 1],
      [to, 0],
    ];
    return over(all, own);
  }, {});
  return {
    width,
    height,
    bones: names.map((name) => ({ name })),
    parts: names.map((name) => part(name, name, [-9, -8, 10, 8], drawPetal, { sharedAs: "petal" })),
    clips: [clip("idle", duration, keys, { loop: true, alphas })],
  };
}

const drawGull = (pen: Pen) => {
  solid(pen, path("M-15 1C-8 -5 6 -6 13 -2L19 0L12 3C4 6 -8 5 -15 1Z"), "#fbfdff", { depth: 1.6, edge: 1 });
  line(pen, path("M16 0L21 1"), 2, "#e9a23c");
  line(pen, oval(11, -1.4, 0.7, 0.7), 1, "#2b2233");
};
/**
 * The wing's root lies near the origin, where its bone turns, so a plain rotation makes it beat.
 */
const drawGullWing = (pen: Pen) =>
  solid(pen, path("M5 1C3 -9 -6 -19 -20 -24C-16 -14 -12 -5 -5 2Z"), "#dbe6ee", { depth: 1.4, edge: 1 });

/** A gull on its rounds over the quay. */
const gulls: Figure = (() => {
  const duration = 16_000;
  const birds = [0, 1, 2];
  const keys: BoneKeys = {};
  for (const bird of birds) {
    const steps = 16;
    for (let step = 0; step < steps; step++) {
      // Birds are 0.31 of a lap apart; the remainder keeps the angle within one turn.
      const angle = ((step / steps + bird * 0.31) % 1) * Math.PI * 2;
      const time = (step * duration) / steps;
      // All birds have keys at the same times, so what is already there must be spread in first,
      // or only the last bird would move.
      keys[time] = {
        ...keys[time],
        [`bird${bird}.x`]: Math.cos(angle) * (420 - bird * 90),
        [`bird${bird}.y`]: -130 - bird * 50 + Math.sin(angle * 2 + bird) * 34,
        // It looks where it flies.
        [`bird${bird}.scaleX`]: Math.sin(angle) < 0 ? 1 : -1,
      };
    }
    // A beat every 250 makes 64 keys per loop. That number is even, so the loop ends on a down
    // stroke and begins again with an up stroke.
    for (let time = 0, up = true; time < duration; time += 250, up = !up) {
      keys[time] = { ...keys[time], [`wing${bird}.rotation`]: up ? -20 : 46 };
    }
  }
  return {
    width: 900,
    height: 300,
    bones: birds.flatMap((bird) => [
      { name: `bird${bird}`, scaleY: 1 },
      { name: `wing${bird}`, parent: `bird${bird}`, x: 0, y: -1 },
    ]),
    parts: birds.flatMap((bird): Part[] => [
      part(`body${bird}`, `bird${bird}`, [-18, -9, 24, 9], drawGull, { sharedAs: "gull" }),
      part(`wing${bird}`, `wing${bird}`, [-24, -28, 9, 6], drawGullWing, { sharedAs: "gullWing" }),
    ]),
    clips: [clip("idle", duration, keys, { loop: true })],
  };
})();

export const nature: Record<string, Figure> = {
  "scene/petals": petals(9, 260, 150, 9000),
  "scene/gulls": gulls,
};
