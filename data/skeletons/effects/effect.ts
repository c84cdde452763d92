import type { BoneKeys } from "../clip.ts";
import { clip, fading, over } from "../clip.ts";
import type { Clip, Figure, Part } from "../Figure.ts";
import { part } from "../Figure.ts";
import type { LightName } from "./lights.ts";
import { lights } from "./lights.ts";

/** One light of an effect, from a beginning to an end. */
export interface Ray {
  light: LightName;
  color: string;
  /** Solid things are painted over what lies behind, light adds to it. */
  solid?: boolean;
  /** Share of the effect's time in which it shows; the whole by default. */
  during?: [number, number];
  /** First and last values, or values at equal steps. */
  x?: number[];
  y?: number[];
  /** 1 is a hundred pixels. */
  size?: number[];
  /** Height in relation to the width. */
  stretch?: number[];
  turn?: number[];
  alpha?: number[];
}

const BOX: Part["box"] = [-56, -56, 56, 56];

interface Play {
  name?: string;
  duration: number;
  loop?: boolean;
  rays: Ray[];
  labels?: Clip["labels"];
  /** Where its "hit" labels strike. */
  colliders?: Clip["colliders"];
}

type Point = [time: number, value: number];

/** Values spread over the time in which a light shows. */
function spread(values: number[], [from, to]: [number, number], duration: number): Point[] {
  return values.map((value, i) => [(from + ((to - from) * i) / Math.max(1, values.length - 1)) * duration, value]);
}

/** Heights that go with the widths, in as many steps as the finer of both lists has. */
function heights(size: number[], stretch: number[]): number[] {
  const steps = Math.max(size.length, stretch.length);
  const at = (values: number[], step: number) =>
    values[Math.round((step * (values.length - 1)) / Math.max(1, steps - 1))];
  return Array.from({ length: steps }, (_, step) => at(size, step) * at(stretch, step));
}

function keysOf(bone: string, ray: Ray, duration: number): BoneKeys {
  const { during = [0, 1], x = [0], y = [0], size = [1], stretch = [1], turn = [0] } = ray;
  const keys: BoneKeys = {};
  const values = { x, y, rotation: turn, scaleX: size, scaleY: heights(size, stretch) };
  for (const [value, numbers] of Object.entries(values)) {
    for (const [time, number] of spread(numbers, during, duration)) {
      keys[time] = { ...keys[time], [`${bone}.${value}`]: number };
    }
  }
  return keys;
}

/** Before and after its time a light can't be seen. */
function alphasOf({ during = [0, 1], alpha = [1, 0] }: Ray, duration: number): Point[] {
  const [from, to] = during;
  const before: Point[] = from > 0 ? [[from * duration - 1, 0]] : [];
  const after: Point[] = to < 1 ? [[to * duration + 1, 0]] : [];
  return [...before, ...spread(alpha, during, duration), ...after];
}

/** An effect of one or more animations, made of lights alone. */
export function effect(...plays: Play[]): Figure {
  const lamps = plays
    .flatMap((play) => play.rays.map((ray) => ({ play, ray })))
    .map((lamp, i) => ({ ...lamp, name: `light${i}` }));
  const hidden = fading(
    lamps.map(({ name }) => name),
    [0, 0],
  );
  return {
    width: 100,
    height: 100,
    bones: lamps.map(({ name }) => ({ name })),
    parts: lamps.map(({ name, ray: { light, color, solid } }) =>
      part(name, name, BOX, (pen) => lights[light](pen, color), {
        sharedAs: `${light}${color}`,
        ...(!solid && { blendMode: "add" }),
      }),
    ),
    clips: plays.map((play) => {
      const { name = "idle", duration, loop, labels, colliders } = play;
      const own = lamps.filter((lamp) => lamp.play === play);
      const keys = own.reduce<BoneKeys>((all, lamp) => over(all, keysOf(lamp.name, lamp.ray, duration)), {});
      const alphas = Object.fromEntries(own.map((lamp) => [lamp.name, alphasOf(lamp.ray, duration)]));
      return clip(name, duration, keys, {
        loop,
        alphas: { ...hidden, ...alphas },
        ...(labels && { labels }),
        ...(colliders && { colliders }),
      });
    }),
  };
}
