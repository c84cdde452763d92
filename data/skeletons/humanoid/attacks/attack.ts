import type { Area, Blow } from "../../blow.ts";
import { blow, hitting } from "../../blow.ts";
import type { Clip } from "../../Figure.ts";
import { wearing } from "../clips.ts";
import type { Keys, Stance } from "../moves.ts";
import { move } from "../moves.ts";

interface Attack extends Blow {
  trail: string;
  /** When the trace of light flashes up. */
  flashes: number[];
  /** How far the blow carries the figure forwards. */
  carries?: number;
}

const FLASH_MS = 170;

export function attack(name: string, duration: number, from: Partial<Stance>, keys: Keys, own: Attack): Clip {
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

/** The same movement for a great skill, which reaches far over the screen. */
export const great = (clip: Clip, area: Area): Clip => ({ ...clip, name: "great", ...hitting("great", area) });
