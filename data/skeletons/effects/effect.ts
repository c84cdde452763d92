import type { BoneData } from "../../../src/engine/skeleton/SkeletonFile.ts";
import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure, Part } from "../Figure.ts";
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

/** Values spread over the time in which a light shows. */
function spread(values: number[], [from, to]: [number, number], duration: number): [number, number][] {
  return values.map((value, i) => [(from + ((to - from) * i) / Math.max(1, values.length - 1)) * duration, value]);
}

interface Play {
  name?: string;
  duration: number;
  loop?: boolean;
  rays: Ray[];
  labels?: Clip["labels"];
}

/** An effect of one or more animations, made of lights alone. */
export function effect(...plays: Play[]): Figure {
  const bones: BoneData[] = [];
  const parts: Part[] = [];
  const clips: Clip[] = [];
  const starts = plays.map((_, i) => plays.slice(0, i).reduce((sum, { rays }) => sum + rays.length, 0));
  for (const { rays } of plays) {
    for (const { light, color, solid } of rays) {
      const name = `light${bones.length}`;
      bones.push({ name });
      parts.push({
        name,
        bone: name,
        sharedAs: `${light}${color}`,
        box: BOX,
        ...(!solid && { blendMode: "add" as const }),
        pictures: { plain: (pen) => lights[light](pen, color) },
      });
    }
  }
  plays.forEach(({ name = "idle", duration, loop, rays, labels }, play) => {
    const keys: BoneKeys = {};
    const alphas: Clip["alphas"] = Object.fromEntries(parts.map((part) => [part.name, [[0, 0]]]));
    rays.forEach(({ during = [0, 1], x = [0], y = [0], size = [1], stretch = [1], turn = [0], alpha = [1, 0] }, i) => {
      const bone = `light${starts[play] + i}`;
      const put = (value: string, values: number[]) => {
        for (const [time, number] of spread(values, during, duration)) {
          keys[time] = { ...keys[time], [`${bone}.${value}`]: number } as BoneKeys[number];
        }
      };
      put("x", x);
      put("y", y);
      put("rotation", turn);
      put("scaleX", size);
      const steps = Math.max(size.length, stretch.length);
      const at = (values: number[], step: number) =>
        values[Math.min(values.length - 1, Math.round((step * (values.length - 1)) / Math.max(1, steps - 1)))];
      put(
        "scaleY",
        Array.from({ length: steps }, (_, step) => at(size, step) * at(stretch, step)),
      );
      const visible = spread(alpha, during, duration);
      alphas[bone] = [
        ...(during[0] > 0 ? [[during[0] * duration - 1, 0] as [number, number]] : []),
        ...visible,
        ...(during[1] < 1 ? [[during[1] * duration + 1, 0] as [number, number]] : []),
      ];
    });
    clips.push(clip(name, duration, keys, { loop, alphas, ...(labels && { labels }) }));
  });
  return { width: 100, height: 100, bones, parts, clips };
}
