import { curve } from "../curve.ts";
import type { Changes, Clip } from "../Figure.ts";
import { HIP, SHIN, THIGH } from "./rig.ts";

/** How a person stands. Lengths in pixels, angles in degrees; forwards is where the face looks. */
export interface Stance {
  /** The hip from its place over the feet: forwards, and how much lower. */
  hipX: number;
  crouch: number;
  /** Trunk and head, forwards. */
  lean: number;
  nod: number;
  /** Arms from hanging down, forwards, and how far the elbow is bent. */
  near: number;
  nearElbow: number;
  far: number;
  farElbow: number;
  /** The weapon in the hand, upwards. */
  grip: number;
  /** Feet: forwards from the middle, height above the ground, toes upwards. */
  nearX: number;
  nearY: number;
  nearToe: number;
  farX: number;
  farY: number;
  farToe: number;
  /** The whole figure: upwards, tipped over its feet, rolled about its middle, pressed flat (0.1 is a tenth). */
  lift: number;
  tip: number;
  roll: number;
  squash: number;
  /** 1 looks forwards, -1 backwards. */
  face: number;
  /** The trace of light that a blow leaves, turned downwards. */
  sweep: number;
}

export const stand: Stance = {
  hipX: 0,
  crouch: 0,
  lean: 2,
  nod: 0,
  near: -6,
  nearElbow: 22,
  far: 12,
  farElbow: 24,
  grip: 0,
  nearX: -13,
  nearY: 0,
  nearToe: 0,
  farX: 14,
  farY: 0,
  farToe: 0,
  lift: 0,
  tip: 0,
  roll: 0,
  squash: 0,
  face: 1,
  sweep: 0,
};

/** Hands and head follow the trunk a moment later. */
const LAG_MS: Partial<Record<keyof Stance, number>> = { nod: 40, nearElbow: 35, farElbow: 35, grip: 25 };
const ANKLE = 4.4;
/** Height about which a body rolls in the air. */
const MIDDLE = 55;
const DEGREES = 180 / Math.PI;

/** Angles of thigh and shin that bring the ankle to a place, seen from the hip joint, with the knee forwards. */
function bendLeg(x: number, y: number): [thigh: number, shin: number] {
  const reach = Math.min(THIGH + SHIN - 0.05, Math.max(8, Math.hypot(x, y)));
  const angle = (a: number, b: number, c: number) => Math.acos((a * a + b * b - c * c) / (2 * a * b)) * DEGREES;
  const front = angle(THIGH, reach, SHIN);
  return [Math.atan2(-x, y) * DEGREES - front, 180 - angle(THIGH, SHIN, reach)];
}

function leg(changes: Changes, side: "Near" | "Far", joint: number, stance: Stance, x: number, y: number, toe: number) {
  const [thigh, shin] = bendLeg(x - joint - stance.hipX, HIP - 2 - stance.crouch - ANKLE - y);
  changes[`leg${side}`] = { rotation: thigh };
  changes[`shin${side}`] = { rotation: shin };
  changes[`foot${side}`] = { rotation: -thigh - shin - toe };
}

/** Turns a stance into changes of the bones. */
export function bonesOf(stance: Stance): Changes {
  const { squash, roll, lift } = stance;
  const sin = Math.sin(roll / DEGREES);
  const cos = Math.cos(roll / DEGREES);
  const changes: Changes = {
    root: {
      x: -MIDDLE * sin,
      y: MIDDLE * (cos - 1) - lift,
      rotation: stance.tip + roll,
      scaleX: (1 + squash * 0.8) * stance.face,
      scaleY: 1 - squash,
    },
    hip: { x: stance.hipX, y: stance.crouch },
    trunk: { rotation: stance.lean },
    head: { rotation: stance.nod - stance.lean * 0.6 },
    armNear: { rotation: -stance.near },
    foreNear: { rotation: -stance.nearElbow },
    armFar: { rotation: -stance.far },
    foreFar: { rotation: -stance.farElbow },
    weapon: { rotation: -stance.grip },
    effect: { rotation: stance.sweep },
  };
  leg(changes, "Near", -4, stance, stance.nearX, stance.nearY, stance.nearToe);
  leg(changes, "Far", 5, stance, stance.farX, stance.farY, stance.farToe);
  return changes;
}

/** Key stances by time. Each names only what changes there; everything else glides past. */
export type Keys = Record<number, Partial<Stance>>;

type Options = Omit<Clip, "name" | "duration" | "pose"> & {
  /** What the keys leave out. */
  from?: Partial<Stance>;
};

export function move(name: string, duration: number, keys: Keys, { from, ...options }: Options = {}): Clip {
  const period = options.loop ? duration : undefined;
  const base: Stance = { ...stand, ...from };
  const channels = (Object.keys(stand) as (keyof Stance)[]).map((channel) => {
    const points = Object.entries(keys)
      .filter(([, stance]) => stance[channel] !== undefined)
      .map(([time, stance]): [number, number] => [Number(time), stance[channel]!]);
    const value = points.length > 0 ? curve(points, period) : () => base[channel];
    const lag = LAG_MS[channel] ?? 0;
    return { channel, at: (time: number) => value(period ? (time - lag + period) % period : time - lag) };
  });
  return {
    name,
    duration,
    pose(time) {
      const stance = { ...base };
      for (const { channel, at } of channels) stance[channel] = at(time);
      return bonesOf(stance);
    },
    ...options,
  };
}
