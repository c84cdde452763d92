/*
 * Makes the clips of a rider by moving the trunk, head and far arm over a fixed seat. The legs
 * keep the seat's foot positions throughout, and changes in crouch lift and lower the hip above
 * them, so the knees take up the bounce. The foot heights are negative because the feet hang below
 * the level on which the figure would stand.
 */
import type { Clip } from "../Figure.ts";
import type { Carry } from "./clips.ts";
import { blink, wearing } from "./clips.ts";
import type { Stance } from "./moves.ts";
import { move } from "./moves.ts";

/** Astride: the hip is where the knees of somebody standing are. */
const seat: Partial<Stance> = {
  crouch: 31,
  nearX: 17,
  nearY: -13,
  nearToe: 14,
  farX: 22,
  farY: -12,
  farToe: 14,
  far: 44,
  farElbow: 40,
};

/** What a figure does on the back of a mount, under the names of the moves that the mount makes. */
export function ridingClips({ rest }: Carry): Clip[] {
  // The carry comes second, so its arm angles win over the seat's. Keys in a move win over both: a
  // channel named in any key follows its keys alone, and this value is then ignored.
  const from = { ...seat, ...rest };
  return [
    move(
      "riding_idle",
      2200,
      { 0: { lean: 0, nod: 0, crouch: 31 }, 1100: { lean: 2.5, nod: 4, crouch: 32 } },
      { loop: true, from, pictures: blink(2200) },
    ),
    move(
      "riding_run",
      460,
      { 0: { lean: 16, crouch: 31 }, 115: { crouch: 27, lean: 20 }, 345: { crouch: 33, lean: 13 } },
      { loop: true, from: { ...from, nod: -4 }, wind: 240, pictures: wearing("fierce") },
    ),
    move(
      "riding_dash",
      300,
      { 0: { lean: 16, crouch: 31 }, 90: { lean: 44, crouch: 27, nod: -18 }, 300: { lean: 42, crouch: 28, nod: -16 } },
      { from, wind: 480, pictures: wearing("fierce") },
    ),
    ...(["riding_jump_1", "riding_jump_2"] as const).map((name) =>
      move(
        name,
        420,
        { 0: { lean: 8, crouch: 34 }, 130: { lean: 26, crouch: 25, far: 66 }, 420: { lean: 16, crouch: 29, far: 50 } },
        { from, pictures: wearing("fierce") },
      ),
    ),
    move(
      "riding_fall",
      420,
      { 0: { lean: 10, crouch: 29, far: 60 }, 420: { lean: -8, crouch: 26, far: 92, nod: 6 } },
      { from },
    ),
  ];
}
