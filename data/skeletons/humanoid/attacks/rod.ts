/*
 * Builds the five attack clips of the fishing rod, from short flicks to a pull with the line and a
 * wide throw. As with the other weapons, a base pose made from the idle stance opens and closes
 * each clip, and attack() combines the poses with trail, blow data and forward step. Pose keys,
 * launch, hits, backswing and flashes all count milliseconds from the start of the clip, so
 * stretching a clip means changing every one of them.
 */
import type { Clip } from "../../Figure.ts";
import type { Stance } from "../moves.ts";
import { attack } from "./attack.ts";

/** Flicks from the wrist, quick and from further away than any blade. */
export function rodAttacks(idle: Partial<Stance>): Clip[] {
  // Defaults for feet and crouch; anything the idle stance sets replaces them. The merged stance
  // is also what each clip is laid over.
  const rest = { nearX: -11, farX: 12, crouch: 4, ...idle };
  // Returns a fresh object each time, so the overrides of one key never leak into another. Lift,
  // face and nearToe are outside its reach and are named in the keys that need them.
  const ready = (key: Partial<Stance> = {}): Partial<Stance> => ({ ...rest, hipX: 0, nod: 0, squash: 0, ...key });
  // In attack_3 the face value turns to -1 by 150, holds until 210 and is back at 1 by 225, so the
  // turn is finished before the hit at 250. In skill_1 the first hit at 370 comes while the line
  // is out and has no flash; the single flash at 510 belongs to the second hit at 540, after the
  // body has hauled back to lean -34 at 450. Its small step of 8 runs from 300 to 410, before that
  // pull is complete. The throw in skill_2 leaves carries out, so the figure stays where it
  // stands.
  return [
    attack(
      "attack_1",
      440,
      rest,
      {
        0: ready(),
        95: { lean: -14, near: 134, nearElbow: 62, grip: -18, far: 50, crouch: 2, hipX: -5, nod: -6 },
        125: { lean: -14, near: 138 },
        185: {
          lean: 20,
          near: 78,
          nearElbow: 6,
          grip: -52,
          far: -30,
          crouch: 9,
          hipX: 6,
          nod: 6,
          farX: 22,
          nearX: -16,
          nearToe: -10,
        },
        290: { lean: 20, near: 72, grip: -48, crouch: 9 },
        440: ready({ nearToe: 0 }),
      },
      { launch: 120, hits: [165], backswing: 300, trail: "down", flashes: [140], area: [0, 4, 132, 130], carries: 10 },
    ),
    attack(
      "attack_2",
      440,
      rest,
      {
        0: ready({ lean: 16, near: 50, grip: -40 }),
        95: { lean: 18, near: -20, nearElbow: 40, grip: -70, far: 40, crouch: 9, nod: 4, sweep: 16 },
        185: {
          lean: -4,
          near: 112,
          nearElbow: 4,
          grip: -38,
          far: -44,
          crouch: 1,
          hipX: 7,
          nod: -10,
          farX: 20,
          nearX: -15,
          nearToe: -20,
          sweep: -8,
        },
        290: { lean: -8, near: 126, nearElbow: 12, sweep: -16 },
        440: ready({ nearToe: 0 }),
      },
      { launch: 115, hits: [165], backswing: 300, trail: "up", flashes: [140], area: [0, 6, 132, 140], carries: 10 },
    ),
    // Once around, and the whole length of the rod comes down.
    attack(
      "attack_3",
      640,
      rest,
      {
        0: ready({ face: 1 }),
        120: { face: 1, lean: 10, near: -60, nearElbow: 20, grip: -70, crouch: 12, hipX: -6 },
        150: { face: -1 },
        210: { face: -1, near: 60 },
        225: { face: 1, near: 150, nearElbow: 10, grip: -20, lean: -10, crouch: 0, lift: 16 },
        275: {
          lean: 32,
          near: 74,
          nearElbow: 2,
          grip: -40,
          far: -70,
          crouch: 18,
          hipX: 14,
          lift: 0,
          farX: 32,
          nearX: -22,
          nearToe: -30,
          squash: 0.07,
        },
        420: { lean: 30, crouch: 16, hipX: 13, squash: 0 },
        640: ready({ nearToe: 0, lift: 0 }),
      },
      { launch: 210, hits: [250], backswing: 430, trail: "lance", flashes: [235], area: [0, 0, 168, 110], carries: 24 },
    ),
    // Out goes the line, a pull with the whole body, and whatever hangs on it is beaten.
    attack(
      "skill_1",
      900,
      rest,
      {
        0: ready({ lift: 0 }),
        140: { lean: -22, near: 146, nearElbow: 60, grip: -10, far: 70, crouch: 6, hipX: -8, nod: -10 },
        230: { lean: 26, near: 92, nearElbow: 2, grip: -50, far: -30, crouch: 10, hipX: 10, farX: 26, nearX: -18 },
        350: { lean: 22, near: 86, far: 60, farElbow: 20 },
        450: { lean: -34, near: 132, nearElbow: 60, grip: -20, far: 96, farElbow: 60, crouch: 18, hipX: -16, nod: -8 },
        545: { lean: 30, near: 66, nearElbow: 4, grip: -44, far: -50, farElbow: 20, crouch: 15, hipX: 8, squash: 0.06 },
        700: { lean: 28, crouch: 14, squash: 0, near: 60 },
        900: ready({ lift: 0 }),
      },
      {
        launch: 300,
        hits: [370, 540],
        backswing: 700,
        trail: "down",
        flashes: [510],
        area: [-60, 0, 132, 150],
        carries: 8,
      },
    ),
    // A wide throw over the head.
    attack(
      "skill_2",
      1000,
      rest,
      {
        0: ready(),
        200: { crouch: 15, lean: 26, near: -50, nearElbow: 20, grip: -70, far: -20, nod: 10, hipX: -6, squash: 0.06 },
        400: {
          crouch: -1,
          lean: -12,
          near: 168,
          nearElbow: 10,
          grip: 0,
          far: 120,
          farElbow: 12,
          nod: -18,
          squash: -0.06,
        },
        480: {
          lean: 24,
          near: 96,
          nearElbow: 4,
          grip: -40,
          far: -40,
          crouch: 10,
          hipX: 8,
          farX: 24,
          nearX: -18,
          nod: 4,
        },
        760: { lean: 18, near: 90, crouch: 8, squash: 0 },
        1000: ready(),
      },
      { launch: 430, hits: [470], backswing: 780, trail: "round", flashes: [430], area: [-130, 0, 150, 170] },
    ),
  ];
}
