/*
 * Builds the sword and hammer attack clips from hand-set poses. Each set first merges the
 * carrier's idle stance into a base pose, then lists clips whose poses are keyed by milliseconds.
 * Every clip goes through attack(), which joins the body movement from move(), the light trail and
 * the blow data from blow() into one Clip. Nothing is shared between calls, so a clip can be
 * retimed alone, but its poses, launch, hits and flashes must then be moved together. Lantern and
 * rod use the attack() in attacks/attack.ts, so a change to the helper here does not reach them.
 */
import type { Blow } from "../blow.ts";
import { blow } from "../blow.ts";
import type { Clip } from "../Figure.ts";
import { wearing } from "./clips.ts";
import type { Keys, Stance } from "./moves.ts";
import { move } from "./moves.ts";

/**
 * Adds the light trail and the forward step to what Blow already carries. Launch and flashes are
 * milliseconds from the start of the clip, on the same scale as the pose keys.
 */
interface Attack extends Blow {
  /**
   * Name of the picture put into the trail slot at each flash. One name serves the whole clip, so
   * two flashes show the same shape twice.
   */
  trail: string;
  /** When the trace of light flashes up. */
  flashes: number[];
  /** How far the blow carries the figure forwards. */
  carries?: number;
}

/**
 * Life of one flash, from appearing to fully faded. Flashes in a clip should be at least this far
 * apart, or the fade of one runs into the start of the next.
 */
const FLASH_MS = 170;

/**
 * Each flash starts at half strength, peaks 40 ms later and is gone after FLASH_MS: a flash at 140
 * peaks at 180 and ends at 310. The list needs at least one entry, in rising order, because its
 * last one decides when the trail picture is taken away. The result of blow() is spread after the
 * pictures and alphas, so a key of the same name in it would win.
 */
function attack(name: string, duration: number, from: Partial<Stance>, keys: Keys, own: Attack): Clip {
  // Launch also times the step: the figure stays put until then, covers the whole distance in 110
  // ms and keeps it to the end. Root motion counts in seconds, hence the division by 1000. Without
  // carries no root motion is added.
  const { launch, trail, flashes, carries } = own;
  return move(name, duration, keys, {
    from,
    pictures: {
      ...wearing("fierce"),
      trail: [[0, ""], ...flashes.map((at): [number, string] => [at, trail]), [flashes.at(-1)! + FLASH_MS, ""]],
    },
    alphas: {
      trail: flashes.flatMap((at): [number, number][] => [
        [at, 0.5],
        [at + 40, 1],
        [at + FLASH_MS, 0],
      ]),
    },
    ...blow(name, own),
    ...(carries && {
      rootMotion: [
        { time: 0, x: 0, y: 0 },
        { time: launch / 1000, x: 0, y: 0 },
        { time: (launch + 110) / 1000, x: carries, y: 0 },
        { time: duration / 1000, x: carries, y: 0 },
      ],
    }),
  });
}

/** Quick cuts that flow into each other. */
export function swordAttacks(idle: Partial<Stance>): Clip[] {
  // The idle stance comes last and so beats these defaults, which only fill in feet and crouch
  // where the weapon's idle leaves them out.
  const rest = { nearX: -11, farX: 12, crouch: 4, ...idle };
  // Base pose for the first and last key, so a clip starts and ends near the idle stance. It
  // resets hipX and nod, plus whatever rest names. Other values a clip has moved, such as nearToe,
  // sweep or roll, have to be put back by the clip itself.
  const ready = (key: Partial<Stance> = {}): Partial<Stance> => ({ ...rest, hipX: 0, nod: 0, ...key });
  // In each clip launch comes before the first hit and backswing after the last, and each flash
  // leads its hit by 20 to 40 ms. The first cut launches at 120, so its 16 units of travel are
  // done by 230, with the hit at 165 on the way. The second opens leaning forwards with the arm
  // low, close to where the first is at 300. The spin in skill_1 ends at roll 360, which looks the
  // same as 0, and its flashes at 330 and 500 lie exactly one FLASH_MS apart.
  return [
    attack(
      "attack_1",
      460,
      rest,
      {
        0: ready(),
        90: { lean: -13, near: 158, nearElbow: 42, grip: -52, far: 62, crouch: 3, hipX: -4, nod: -4, sweep: -18 },
        125: { lean: -10, near: 150, hipX: -2 },
        195: {
          lean: 27,
          near: 34,
          nearElbow: 6,
          grip: -30,
          far: -34,
          crouch: 12,
          hipX: 7,
          nod: 8,
          farX: 25,
          nearX: -18,
          nearToe: -10,
          sweep: 14,
        },
        300: { lean: 30, near: 22, nearElbow: 8, grip: -22, far: -42, crouch: 13, hipX: 8, sweep: 22 },
        460: ready({ nearToe: 0 }),
      },
      {
        launch: 120,
        hits: [165],
        backswing: 310,
        trail: "down",
        flashes: [140],
        area: [-10, 4, 104, 132],
        carries: 16,
      },
    ),
    attack(
      "attack_2",
      460,
      rest,
      {
        0: ready({ lean: 20, near: 20, grip: -66, farX: 20 }),
        90: { lean: 26, near: -52, nearElbow: 22, grip: -120, far: 44, crouch: 14, hipX: 3, nod: 6, sweep: 20 },
        120: { near: -50 },
        190: {
          lean: -4,
          near: 128,
          nearElbow: 8,
          grip: -46,
          far: -40,
          crouch: 0,
          hipX: 8,
          nod: -12,
          farX: 22,
          nearX: -16,
          nearToe: -24,
          squash: -0.05,
          sweep: -8,
        },
        290: { lean: -8, near: 142, nearElbow: 14, hipX: 7, sweep: -18, squash: 0 },
        460: ready({ nearToe: 0 }),
      },
      { launch: 110, hits: [160], backswing: 300, trail: "up", flashes: [135], area: [-10, 4, 108, 140], carries: 14 },
    ),
    attack(
      "attack_3",
      620,
      rest,
      {
        0: ready(),
        140: { lean: -16, near: -66, nearElbow: 118, grip: -56, far: 84, farElbow: 10, crouch: 13, hipX: -12, nod: 8 },
        200: { lean: -18, hipX: -13, crouch: 14 },
        222: { nearElbow: 24 },
        260: {
          lean: 34,
          near: 92,
          nearElbow: 2,
          grip: -60,
          far: -78,
          crouch: 17,
          hipX: 18,
          nod: -20,
          farX: 40,
          nearX: -24,
          nearToe: -36,
        },
        400: { lean: 32, hipX: 17, crouch: 16, farX: 40, nearX: -24 },
        620: ready({ nearToe: 0, farElbow: rest.farElbow }),
      },
      { launch: 205, hits: [245], backswing: 430, trail: "lance", flashes: [225], area: [0, 20, 146, 84], carries: 46 },
    ),
    attack(
      "skill_1",
      900,
      rest,
      {
        0: ready({ lift: 0, roll: 0, squash: 0 }),
        150: { crouch: 21, lean: 30, near: -40, grip: -110, far: -30, squash: 0.08, lift: 0, nearY: 0, farY: 0 },
        300: {
          crouch: 2,
          lean: 6,
          near: 120,
          nearElbow: 30,
          grip: -60,
          far: 90,
          lift: 62,
          roll: 20,
          nearY: 14,
          farY: 24,
          squash: -0.08,
          sweep: -60,
        },
        470: { lift: 66, roll: 330, lean: 24, crouch: 8, near: 150, nearY: 24, farY: 26, squash: 0, sweep: 250 },
        560: {
          lift: 0,
          roll: 360,
          lean: 36,
          near: 24,
          nearElbow: 4,
          grip: -14,
          far: -60,
          crouch: 21,
          nearY: 0,
          farY: 0,
          farX: 26,
          nearX: -20,
          squash: 0.1,
          sweep: 340,
        },
        700: { lean: 32, crouch: 18, squash: 0, near: 16 },
        900: ready({ roll: 360, lift: 0, sweep: 360 }),
      },
      {
        launch: 300,
        hits: [370, 540],
        backswing: 700,
        trail: "round",
        flashes: [330, 500],
        area: [-60, 0, 112, 170],
        carries: 30,
      },
    ),
    attack(
      "skill_2",
      1000,
      rest,
      {
        0: ready({ squash: 0 }),
        200: { crouch: 16, lean: 20, near: 10, nearElbow: 70, grip: -40, far: 30, nod: 14, squash: 0.05 },
        420: {
          crouch: -1,
          lean: -8,
          near: 172,
          nearElbow: 4,
          grip: -94,
          far: -24,
          farElbow: 12,
          nod: -18,
          squash: -0.06,
        },
        760: { crouch: 0, lean: -6, near: 170, grip: -94, far: -28, nod: -16, squash: 0 },
        1000: ready(),
      },
      { launch: 430, hits: [470], backswing: 780, trail: "round", flashes: [430], area: [-130, 0, 130, 170] },
    ),
  ];
}

/** Slow to lift, and nothing stops them. */
export function hammerAttacks(idle: Partial<Stance>): Clip[] {
  // Used twice: as the stance behind the whole clip and, through ready(), as its first and last
  // pose.
  const rest = { nearX: -12, farX: 13, crouch: 4, ...idle };
  // Squash is reset here too, because most of these blows flatten the body on impact and it must
  // be back at its normal height by the end.
  const ready = (key: Partial<Stance> = {}): Partial<Stance> => ({ ...rest, hipX: 0, nod: 0, squash: 0, ...key });
  // The long wind-up sits before launch. In skill_1 the body is at lift 100 at 560, launches at
  // 570 and is down at 660, exactly on the hit; the 60 units of travel end at 680. In skill_2 the
  // face value is repeated before each change of sign, which confines each turn to 50 ms: 1 at
  // 400, -1 from 450 to 570, 1 again at 620. A second turn follows from 740. With no carries, that
  // clip spins on the spot.
  return [
    attack(
      "attack_1",
      680,
      rest,
      {
        0: ready(),
        170: {
          lean: -20,
          near: 150,
          nearElbow: 60,
          grip: -84,
          far: 120,
          farElbow: 40,
          crouch: 2,
          hipX: -8,
          nod: -10,
          squash: -0.04,
        },
        255: { lean: -24, near: 156, hipX: -9 },
        330: {
          lean: 40,
          near: 42,
          nearElbow: 4,
          grip: -4,
          far: 24,
          crouch: 19,
          hipX: 9,
          nod: 12,
          farX: 24,
          nearX: -18,
          squash: 0.09,
        },
        390: { lean: 36, near: 50, crouch: 16, squash: -0.01 },
        500: { lean: 36, near: 44, grip: -2, crouch: 18, squash: 0 },
        680: ready(),
      },
      { launch: 260, hits: [330], backswing: 500, trail: "burst", flashes: [318], area: [8, 0, 118, 116], carries: 14 },
    ),
    attack(
      "attack_2",
      640,
      rest,
      {
        0: ready({ lean: 30, near: 40, grip: -70 }),
        160: { lean: 10, near: -72, nearElbow: 10, grip: -96, far: -20, crouch: 15, hipX: -6, nod: 4, sweep: 26 },
        220: { near: -76, hipX: -8 },
        310: {
          lean: 2,
          near: 112,
          nearElbow: 4,
          grip: -52,
          far: -52,
          crouch: 4,
          hipX: 11,
          nod: -12,
          farX: 24,
          nearX: -20,
          nearToe: -30,
          squash: -0.05,
          sweep: -6,
        },
        440: { lean: -12, near: 146, nearElbow: 20, hipX: 9, crouch: 5, squash: 0, sweep: -22 },
        640: ready({ nearToe: 0 }),
      },
      { launch: 220, hits: [285], backswing: 460, trail: "up", flashes: [250], area: [-20, 6, 122, 150], carries: 18 },
    ),
    attack(
      "skill_1",
      1080,
      rest,
      {
        0: ready({ lift: 0 }),
        200: { crouch: 24, lean: 34, near: -30, grip: -60, far: -44, squash: 0.1, lift: 0, nearY: 0, farY: 0 },
        430: {
          crouch: 0,
          lean: -22,
          near: 168,
          nearElbow: 40,
          grip: -92,
          far: 140,
          lift: 96,
          nearY: 20,
          farY: 26,
          nod: -14,
          squash: -0.1,
        },
        560: { lean: -26, lift: 100, near: 172 },
        660: {
          lean: 44,
          near: 40,
          nearElbow: 2,
          grip: 2,
          far: 16,
          lift: 0,
          crouch: 25,
          nearY: 0,
          farY: 0,
          farX: 26,
          nearX: -20,
          nod: 14,
          squash: 0.16,
        },
        740: { squash: -0.02, crouch: 20 },
        860: { lean: 38, squash: 0, crouch: 22, near: 44, grip: 4 },
        1080: ready({ lift: 0 }),
      },
      {
        launch: 570,
        hits: [660],
        backswing: 860,
        trail: "burst",
        flashes: [648],
        area: [-40, 0, 170, 140],
        carries: 60,
      },
    ),
    attack(
      "skill_2",
      1100,
      rest,
      {
        0: ready({ face: 1 }),
        260: { lean: 8, near: -70, nearElbow: 8, grip: -110, far: -40, crouch: 18, hipX: -8, face: 1 },
        400: { lean: 4, near: 88, nearElbow: 4, grip: -84, far: 70, crouch: 10, hipX: 6, face: 1 },
        450: { face: -1 },
        570: { face: -1 },
        620: { face: 1, near: 84, lean: 8, crouch: 13 },
        740: { face: 1, crouch: 10 },
        790: { face: -1 },
        880: { face: -1 },
        930: { face: 1, lean: 16, near: 92, grip: -70, hipX: 10, crouch: 14 },
        1100: ready({ face: 1 }),
      },
      { launch: 300, hits: [420, 800], backswing: 920, trail: "round", flashes: [380, 720], area: [-110, 6, 124, 120] },
    ),
  ];
}
