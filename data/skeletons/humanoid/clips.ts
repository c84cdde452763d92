/*
 * Builds the clips every humanoid has whatever its weapon: standing, running, jumping, being hit,
 * dying and the peaceful ones. A Carry supplies the weapon's stances, which are laid under or
 * mixed into poses keyed by milliseconds, and move() makes a Clip of the result. Walks and runs
 * first go through stride(), which turns one foot's path into keys for both feet. Several clips
 * are meant to follow each other, so the end pose of one is close to the start of the next and
 * both need changing together.
 */
import type { Clip } from "../Figure.ts";
import type { Keys, Stance } from "./moves.ts";
import { move, stand } from "./moves.ts";

/** How the weapon is carried, as changes to the usual stances. */
export interface Carry {
  /**
   * Also underlies landing, behit, dodge, frozen and slide, so a change here shows in all of them.
   */
  idle: Partial<Stance>;
  /**
   * Its near value is the middle of the arm's swing, not a fixed position.
   */
  run: Partial<Stance>;
  /**
   * Shared by both jumps, pre_fall, fall and the first moments of landing.
   */
  air: Partial<Stance>;
  /** Where it trails behind whoever darts forwards. */
  dash?: Partial<Stance>;
  /** At ease, for portraits. */
  rest: Partial<Stance>;
  /** Where nobody fights. */
  safe: Partial<Stance>;
}

/**
 * Time is a share of the cycle from 0 to 1, not milliseconds; y is the height above the ground.
 */
type Foot = [time: number, x: number, y: number, toe: number];

/** One foot's way through a step, as shares of the time; the other foot goes the same way half a cycle later. */
function stride(duration: number, way: Foot[], body: Keys): Keys {
  // Turns shares into milliseconds. Each key is copied, because the foot values merged in below
  // must not end up in the caller's object.
  const keys: Keys = Object.fromEntries(
    Object.entries(body).map(([share, key]) => [Number(share) * duration, { ...key }]),
  );
  const put = (share: number, key: Partial<Stance>) => {
    // Shares past 1 wrap to the start of the cycle: 0.78 for the near foot becomes 1.28 for the
    // far one, thus 0.28, or 134 ms in a run of 480.
    const time = Math.round((share % 1) * duration);
    // Merges instead of replacing, since body and both feet can meet at one time, as they do at 0
    // and at half the cycle.
    keys[time] = { ...keys[time], ...key };
  };
  for (const [share, x, y, toe] of way) {
    // The 3 units keep the feet apart where both would be at the same x. A run's first entry, x
    // 22, puts the near foot at 19 and, half a cycle later, the far one at 25.
    put(share, { nearX: x - 3, nearY: y, nearToe: toe });
    put(share + 0.5, { farX: x + 3, farY: y, farToe: toe });
  }
  return keys;
}

/**
 * The foot is on the ground from 0.1 to 0.26, moving back from 9 to -13, then swings up and
 * forwards. The other foot is down from 0.6 to 0.76, so between the two the runner is in the air.
 * The last entry leads back to the first through the loop.
 */
const RUN: Foot[] = [
  [0, 22, 1, 16],
  [0.1, 9, 0, 0],
  [0.26, -13, 0, 0],
  [0.37, -25, 4, -42],
  [0.57, -21, 18, -64],
  [0.78, 4, 16, -24],
  [0.92, 21, 8, 13],
];

/**
 * The foot stays down for almost half the cycle, 0 to 0.46, so there is hardly a moment without
 * support. Push uses the same path at a slower pace.
 */
const WALK: Foot[] = [
  [0, 12, 0, 8],
  [0.14, 8, 0, 0],
  [0.46, -10, 0, 0],
  [0.58, -13, 3, -22],
  [0.76, -2, 6, -14],
  [0.92, 11, 3, 8],
];

/** An unhurried walk, whatever the hands hold. */
export const stroll = (hold: Partial<Stance>): Clip =>
  move(
    "walk",
    760,
    stride(760, WALK, {
      0: { crouch: 2.4, lean: 3 },
      0.14: { crouch: 4 },
      0.34: { crouch: 1 },
      0.5: { crouch: 2.4 },
      0.64: { crouch: 4 },
      0.84: { crouch: 1 },
    }),
    { loop: true, from: hold, pictures: blink(760), wind: 60 },
  );

/**
 * Closes the eyes for 110 ms at 62% of the clip: for 2200 ms that is from 1364 to 1474. Clips
 * shorter than about 290 ms would end before the eyes open again.
 */
export const blink = (duration: number): Clip["pictures"] => ({
  face: [
    [0, "calm"],
    [duration * 0.62, "blink"],
    [duration * 0.62 + 110, "calm"],
  ],
});

/**
 * One face from the first moment on, with no later change.
 */
export const wearing = (face: string): Clip["pictures"] => ({ face: [[0, face]] });

/** Breathes; looks up at whatever flies by; takes the weapon into a better grip. */
export function atEase(name: string, hold: Partial<Stance>): Clip {
  // The usual stance fills in what hold leaves out, so the sums below always have a number to
  // start from, provided hold does not set a value to undefined.
  const { near, nearElbow, far, farElbow, grip, crouch, lean, nod, hipX } = { ...stand, ...hold };
  const out = { crouch, lean, near: near - 2, far, farElbow, nod, hipX, nearElbow, grip };
  // Breathing in, relative to out. The arm goes from 2 below its held position to 2 above: with
  // near at 10 it moves between 8 and 12.
  const breathed = { ...out, crouch: crouch + 1.4, lean: lean + 1.4, near: near + 2, far: far - 3, nod: nod + 3 };
  // One long loop: a breath, a look upwards from 2900 to 3900, another breath, then the new grip
  // around 6560 with a small overshoot at 6760. Keys are offsets from the held stance, so any
  // weapon works. After the last breath at 8300 the loop returns to the first pose. The feet are
  // not keyed and stay as hold has them.
  return move(
    name,
    9600,
    {
      0: out,
      1300: breathed,
      2500: out,
      2900: { nod: nod - 17, lean: lean - 4, far: far + 6, hipX: hipX - 1.5 },
      3900: { nod: nod - 14, lean: lean - 3, far: far + 4, hipX: hipX - 1.5 },
      4400: out,
      5600: breathed,
      6300: { ...out, nod: nod + 9 },
      6560: {
        crouch: crouch + 4,
        lean: lean + 4,
        near: near + 18,
        nearElbow: nearElbow + 26,
        grip: grip - 8,
        nod: nod + 12,
        hipX: hipX + 1.5,
      },
      6760: {
        crouch: crouch - 1,
        lean: lean - 1,
        near: near - 6,
        nearElbow: nearElbow - 8,
        grip: grip + 10,
        nod: nod + 4,
      },
      7100: { ...out, nod: nod + 2 },
      8300: breathed,
    },
    {
      loop: true,
      from: hold,
      pictures: {
        face: [
          [0, "calm"],
          [1700, "blink"],
          [1810, "calm"],
          [4150, "blink"],
          [4260, "calm"],
          [4400, "blink"],
          [4510, "calm"],
          [8000, "blink"],
          [8110, "calm"],
        ],
      },
    },
  );
}

/** A leap with the weapon held high, then a rest until the joy comes back. */
function cheer(rest: Partial<Stance>): Clip {
  const { near = -6, nearElbow = 22, grip = 0 } = rest;
  // Names lift and squash as well, so that each return to it also ends the leap.
  const calm = { crouch: 1, lean: -2, nod: -2, near, nearElbow, grip, lift: 0, squash: 0 };
  // Grip turns by 60 against its resting value as the arm goes up, which keeps the weapon's angle
  // tied to how it is carried.
  const high = { lean: -5, nod: -10, near: 158, nearElbow: 12, grip: grip - 60 };
  // Crouches at 150, is highest at 330 and lands at 520. The weapon stays up until 1900 and is
  // down at 2400; the remaining 3600 ms are the rest, with one slow breath at 4200.
  return move(
    "victory",
    6000,
    {
      0: calm,
      150: { ...calm, crouch: 9, lean: 9, nod: 4, near: near - 16, squash: 0.06 },
      330: { ...high, crouch: -1, lift: 20, squash: -0.06 },
      520: { ...high, crouch: 7, lift: 0, squash: 0.05 },
      700: { ...high, crouch: 1, squash: 0 },
      1900: { ...high, crouch: 2.4, nod: -6 },
      2400: calm,
      4200: { ...calm, crouch: 2.8, lean: 0, nod: 1 },
    },
    { loop: true, from: { far: -16, farElbow: 70, nearX: -10, farX: 12, ...rest }, pictures: blink(6000) },
  );
}

/**
 * Takes each stance apart by use: rest goes to the victory clip, safe to safe_idle and safe_run,
 * the others to movement and fighting. Dash may be missing, as spreading undefined adds nothing.
 * The plain walk is not in this list; stroll() makes it.
 */
export function commonClips({ idle, run, air, dash, rest, safe }: Carry): Clip[] {
  // Middle of the arm's swing in safe_run, which goes 4 to either side of it.
  const { near: held = 0 } = safe;
  // Gives two keys, breathed out at 0 and in at 1100. In the looping idle clip of 2200 ms the
  // second half is the way back. With the defaults and a depth of 2.6, crouch goes from 4 to 6.6
  // and near from -6 to -1.
  const breathe = (from: Partial<Stance>, depth: number): Keys => {
    const { crouch = 2, lean = 2, near = -6, far = 12, nod = 0, nearElbow = 22 } = from;
    return {
      0: { crouch, lean, near, far, nod, nearElbow },
      1100: {
        crouch: crouch + depth,
        lean: lean + 2.4,
        near: near + 5,
        far: far - 4,
        nod: nod + 3,
        nearElbow: nearElbow + 4,
      },
    };
  };
  // The run drops near from its base stance because the keys swing it themselves, from -1 to -19
  // if run sets none. The last pose of pre_fall is the first of fall, and jump_1 ends close to
  // where pre_fall starts. In jump_2 roll overshoots to 364 and settles at 360. Landing never lets
  // grip go below 0 on impact, then hands over to idle's own near and grip. Die does not loop and
  // ends lying at tip -88. Frozen has one empty key, so its whole pose comes from the base stance.
  return [
    move("idle", 2200, breathe({ crouch: 4, ...idle }, 2.6), {
      loop: true,
      from: { nearX: -11, farX: 12, ...idle },
      pictures: blink(2200),
    }),
    move(
      "run",
      480,
      stride(480, RUN, {
        0: { crouch: 4, lean: 17, far: -38, near: (run.near ?? -10) + 9 },
        0.12: { crouch: 8 },
        0.32: { crouch: 0 },
        0.5: { crouch: 4, lean: 15, far: 48, near: (run.near ?? -10) - 9 },
        0.62: { crouch: 8 },
        0.82: { crouch: 0 },
      }),
      { loop: true, from: { farElbow: 78, nod: 2, ...run, near: undefined }, wind: 210, pictures: wearing("fierce") },
    ),
    move(
      "jump_1",
      420,
      {
        0: { squash: 0.14, crouch: 12, lean: 14, near: -40, far: -46, nearX: -8, farX: 8, nearY: 0, farY: 0 },
        70: {
          squash: -0.12,
          crouch: -1,
          lean: 4,
          near: air.near,
          far: 95,
          nearY: -1,
          nearToe: -46,
          farY: 4,
          farToe: -40,
        },
        240: { squash: -0.04, nearX: -14, nearY: 7, farX: 9, farY: 18, farToe: -20, far: 70, nearToe: -50 },
        420: { squash: 0, lean: 6, nearX: -12, nearY: 9, farX: 11, farY: 21, farToe: -12, far: 58 },
      },
      { from: air, wind: -30, pictures: wearing("fierce") },
    ),
    move(
      "jump_2",
      480,
      {
        0: { roll: 0, crouch: 4, nearY: 12, farY: 18, nearX: -6, farX: 8, lean: 16, far: 60, nod: 0 },
        110: { roll: 70, crouch: 8, nearY: 26, farY: 28, nearX: 2, farX: 12, lean: 42, far: 40, nod: 24 },
        330: { roll: 330, crouch: 8, nearY: 26, farY: 26, lean: 38, nod: 18 },
        430: { roll: 364, crouch: 2, nearY: 9, farY: 18, nearX: -12, farX: 11, lean: 8, far: 80, nod: 0 },
        480: { roll: 360 },
      },
      { from: { ...air, farElbow: 60 }, pictures: wearing("fierce") },
    ),
    move(
      "pre_fall",
      180,
      {
        0: { lean: 6, far: 62, nearX: -12, nearY: 9, farX: 11, farY: 20, crouch: 0 },
        180: { lean: 10, far: 104, nearX: -11, nearY: 14, farX: 9, farY: 10, crouch: 2 },
      },
      { from: air },
    ),
    move(
      "fall",
      420,
      {
        0: { lean: 10, far: 104, nearX: -11, nearY: 14, farX: 9, farY: 10, farElbow: 30 },
        210: { lean: 12, far: 116, nearX: -10, nearY: 11, farX: 10, farY: 14, farElbow: 42 },
      },
      { loop: true, from: { ...air, crouch: 2, nearToe: -24, farToe: -12 }, wind: 0 },
    ),
    move(
      "landing",
      280,
      {
        0: { squash: 0.05, crouch: 8, lean: 14, far: 70, near: air.near },
        60: { squash: 0.17, crouch: 20, lean: 32, far: -20, nod: 12, grip: Math.max(idle.grip ?? 0, 0) },
        170: { squash: -0.03, crouch: 8, lean: 12, far: 6, nod: 0 },
        280: { squash: 0, crouch: 4, lean: 4, far: 12, near: idle.near ?? -6, grip: idle.grip ?? 0 },
      },
      { from: { ...idle, nearX: -13, farX: 14 } },
    ),
    move(
      "dash",
      300,
      {
        0: { lean: 46, crouch: 13 },
        150: { lean: 48, crouch: 14.5 },
      },
      {
        loop: true,
        from: {
          near: -62,
          nearElbow: 8,
          far: -74,
          farElbow: 6,
          nod: -18,
          nearX: -26,
          nearY: 9,
          nearToe: -64,
          farX: 14,
          farY: 5,
          farToe: 12,
          grip: -84,
          squash: -0.05,
          ...dash,
        },
        wind: 520,
        pictures: wearing("fierce"),
      },
    ),
    move(
      "die",
      1000,
      {
        0: { tip: 0, lean: -8, near: 40, far: 60, crouch: 2, lift: 0, nod: -16, grip: -40 },
        130: { tip: -14, lean: -24, near: 96, far: 108, crouch: 6, lift: 8, nod: -26, farX: 12, farY: 4 },
        420: { tip: -74, lean: -16, crouch: 4, lift: 22, far: 118, near: 84, farX: 12, farY: 14, nearX: -4 },
        540: { tip: -88, lean: -4, lift: 20, nod: -2, far: 70, near: 20, farY: 4, grip: -100 },
        640: { tip: -83, lean: 2, lift: 25, nod: 6, near: 34 },
        740: { tip: -88, lean: 0, lift: 20, nod: 4, far: 30, near: 4, farX: 8, farY: 0, grip: -106 },
        1000: { tip: -88, lift: 20, near: 2, far: 24 },
      },
      { from: { nearElbow: 14, farElbow: 14 }, gravity: 0.1, pictures: wearing("hurt") },
    ),
    move(
      "behit",
      320,
      {
        0: { lean: -6, nod: -6, hipX: 0, near: 12, far: 20, crouch: 4 },
        60: { lean: -25, nod: -22, hipX: -7, near: 58, far: 66, crouch: 7 },
        190: { lean: -14, nod: 6, hipX: -5, near: 20, far: 30, crouch: 7 },
        320: { lean: 2, nod: 0, hipX: 0, near: idle.near ?? -6, far: 14, crouch: 4 },
      },
      { from: { ...idle, nearX: -14, farX: 10 }, pictures: wearing("hurt") },
    ),
    move(
      "dodge",
      420,
      {
        0: { lean: 0, hipX: 0, crouch: 4, nearX: -10, farX: 10, farY: 0 },
        90: { lean: -32, hipX: -13, crouch: 14, nearX: -20, farX: 14, farY: 5, far: 70 },
        260: { lean: -30, hipX: -14, crouch: 15, far: 66 },
        420: { lean: 2, hipX: 0, crouch: 4, nearX: -10, farX: 10, farY: 0, far: 12 },
      },
      { from: idle, pictures: wearing("fierce") },
    ),
    move(
      "stun",
      1200,
      {
        0: { lean: 14, nod: 20, hipX: -3, near: 4, far: 10 },
        300: { lean: 22, nod: 30, hipX: 2, near: 12, far: 18 },
        600: { lean: 16, nod: 8, hipX: 5, near: 6, far: 12 },
        900: { lean: 8, nod: 6, hipX: 0, near: -4, far: 0 },
      },
      {
        loop: true,
        from: { crouch: 9, nearElbow: 6, farElbow: 8, nearX: -12, farX: 12, grip: -8 },
        pictures: wearing("hurt"),
      },
    ),
    move(
      "frozen",
      1000,
      { 0: {} },
      { loop: true, from: { ...idle, lean: -6, near: 30, far: 52, nod: -8 }, pictures: wearing("hurt") },
    ),
    move(
      "slide",
      520,
      {
        0: { lean: 8, crouch: 10, farX: 18, nearX: -12, lift: 0 },
        110: { lean: -34, crouch: 25, farX: 34, farToe: 24, nearX: -4, far: -30, hipX: -8 },
        400: { lean: -30, crouch: 25, farX: 34, farToe: 20, far: -36 },
        520: { lean: 6, crouch: 6, farX: 12, farToe: 0, nearX: -11, far: 12, hipX: 0 },
      },
      { from: { ...idle, nod: 6 }, wind: 260, pictures: wearing("fierce") },
    ),
    move(
      "push",
      900,
      stride(900, WALK, {
        0: { crouch: 9, hipX: -6 },
        0.25: { crouch: 7 },
        0.5: { crouch: 9, hipX: -5 },
        0.75: { crouch: 7 },
      }),
      {
        loop: true,
        from: { lean: 26, near: 84, nearElbow: 18, far: 78, farElbow: 16, nod: 2, grip: -90 },
        pictures: wearing("fierce"),
      },
    ),
    atEase("safe_idle", safe),
    cheer(rest),
    move(
      "safe_run",
      640,
      stride(
        640,
        RUN.map(([at, x, y, toe]): Foot => [at, x * 0.82, y * 0.8, toe * 0.8]),
        {
          0: { crouch: 3, lean: 10, far: -34, near: held + 4 },
          0.12: { crouch: 6.5 },
          0.32: { crouch: 0.5 },
          0.5: { crouch: 3, far: 44, near: held - 4 },
          0.62: { crouch: 6.5 },
          0.82: { crouch: 0.5 },
        },
      ),
      { loop: true, from: { farElbow: 66, ...safe }, wind: 150 },
    ),
  ];
}
