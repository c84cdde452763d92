/*
 * Builds the four attack clips of the lantern staff from poses keyed by milliseconds. The idle
 * stance is merged into a base pose, ready() turns that into the opening and closing keys, and
 * attack() adds the trail, the blow data and the step forwards. The clips are independent of each
 * other, but within one the poses and the blow's times describe the same moment and have to be
 * shifted together.
 */
import type { Clip } from "../../Figure.ts";
import type { Stance } from "../moves.ts";
import { attack } from "./attack.ts";

/** The staff swings by itself; whoever holds it only shows the light where to go. */
export function lanternAttacks(idle: Partial<Stance>): Clip[] {
  // Feet a little closer and a crouch of 3 unless the idle stance says otherwise, since its values
  // are spread last.
  const rest = { nearX: -10, farX: 11, crouch: 3, ...idle };
  // Overrides in key win over the zeros, and the zeros win over an idle stance that sets hipX, nod
  // or squash. Toes are not covered, which is why clips that tilt nearToe end with it set to 0.
  const ready = (key: Partial<Stance> = {}): Partial<Stance> => ({ ...rest, hipX: 0, nod: 0, squash: 0, ...key });
  // The second swing opens at lean 12 and near 40, partway to the first one's follow-through
  // instead of upright. In skill_1 the step begins at 370 and is over at 480, just after the hit
  // at 450. The two hits of skill_2 fall on the poses at 420 and 800, where the body rises out of
  // its crouch; each flash comes 20 ms earlier, and the first has faded by 570, long before the
  // second at 780.
  return [
    attack(
      "attack_1",
      500,
      rest,
      {
        0: ready(),
        95: { lean: -12, near: 128, nearElbow: 56, grip: -34, far: 110, farElbow: 50, crouch: 1, hipX: -5, nod: -8 },
        135: { lean: -14, near: 132, hipX: -6 },
        200: {
          lean: 26,
          near: 62,
          nearElbow: 8,
          grip: -50,
          far: -46,
          farElbow: 20,
          crouch: 11,
          hipX: 8,
          nod: 6,
          farX: 24,
          nearX: -17,
          nearToe: -16,
        },
        300: { lean: 24, near: 56, crouch: 11, hipX: 8 },
        500: ready({ nearToe: 0 }),
      },
      { launch: 140, hits: [190], backswing: 345, trail: "down", flashes: [165], area: [4, 0, 122, 126], carries: 12 },
    ),
    attack(
      "attack_2",
      540,
      rest,
      {
        0: ready({ lean: 12, near: 40, grip: -40 }),
        100: { lean: 20, near: -38, nearElbow: 30, grip: -96, far: 60, crouch: 12, hipX: -4, face: 1, sweep: 20 },
        140: { near: -42 },
        205: {
          lean: -6,
          near: 118,
          nearElbow: 6,
          grip: -36,
          far: -60,
          crouch: 1,
          hipX: 9,
          nod: -12,
          farX: 20,
          nearX: -17,
          nearToe: -26,
          squash: -0.05,
          sweep: -8,
        },
        320: { lean: -10, near: 138, nearElbow: 14, grip: -26, hipX: 7, squash: 0, sweep: -20 },
        540: ready({ nearToe: 0 }),
      },
      { launch: 140, hits: [190], backswing: 360, trail: "up", flashes: [165], area: [-16, 6, 124, 150], carries: 16 },
    ),
    // The lamp is held high, and then pointed at whom the light shall go for.
    attack(
      "skill_1",
      820,
      rest,
      {
        0: ready({ lift: 0 }),
        150: { lean: -6, near: 150, nearElbow: 14, grip: -80, far: 40, crouch: 0, nod: -18, squash: -0.04 },
        330: { lean: -10, near: 164, nearElbow: 6, grip: -94, far: 64, crouch: -1, nod: -22, hipX: -5 },
        440: {
          lean: 22,
          near: 88,
          nearElbow: 4,
          grip: -34,
          far: -66,
          farElbow: 12,
          crouch: 12,
          nod: 2,
          hipX: 12,
          farX: 28,
          nearX: -20,
          nearToe: -24,
          squash: 0.06,
        },
        620: { lean: 20, near: 84, crouch: 11, squash: 0, hipX: 11 },
        820: ready({ nearToe: 0 }),
      },
      {
        launch: 370,
        hits: [450],
        backswing: 640,
        trail: "lance",
        flashes: [430],
        area: [-40, 0, 170, 150],
        carries: 20,
      },
    ),
    // Planted in the ground, it shines twice.
    attack(
      "skill_2",
      1060,
      rest,
      {
        0: ready(),
        200: { lean: -4, near: 124, nearElbow: 30, grip: -72, far: 92, farElbow: 30, crouch: -1, nod: -12 },
        300: { lean: 8, near: 72, nearElbow: 26, grip: -4, far: 70, farElbow: 34, crouch: 12, nod: 10, squash: 0.08 },
        420: { crouch: 5, lean: 2, nod: -8, squash: -0.04, near: 84 },
        620: { crouch: 8, lean: 5, nod: 4, squash: 0.02, near: 78 },
        800: { crouch: 4, lean: 0, nod: -14, squash: -0.05, near: 88 },
        1060: ready(),
      },
      { launch: 300, hits: [420, 800], backswing: 900, trail: "round", flashes: [400, 780], area: [-120, 0, 124, 130] },
    ),
  ];
}
