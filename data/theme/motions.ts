import type { Key, Motion } from "#scene";
import { move } from "#scene";

/** Ready movements for timelines. Frames are 24ths of a second. */

const each = (targets: string | string[], make: (target: string, index: number) => Motion): Motion[] =>
  [targets].flat().map(make);

/** Grows into place with a little swing. */
export const popIn = (targets: string | string[], from = 0, scale = 1) =>
  each(targets, (target) =>
    move(target, {
      scaleX: [
        [from, scale * 0.4, "backOut"],
        [from + 8, scale],
      ],
      scaleY: [
        [from, scale * 0.4, "backOut"],
        [from + 8, scale],
      ],
      alpha: [
        [from, 0],
        [from + 4, 1],
      ],
    }),
  );

export const fadeIn = (targets: string | string[], from = 0, frames = 8) =>
  each(targets, (target) =>
    move(target, {
      alpha: [
        [from, 0, "quadOut"],
        [from + frames, 1],
      ],
    }),
  );

export const fadeOut = (targets: string | string[], from = 0, frames = 8) =>
  each(targets, (target) =>
    move(target, {
      alpha: [
        [from, 1, "quadOut"],
        [from + frames, 0],
      ],
    }),
  );

/** Comes from `distance` away along `axis` to its place at `to`. */
export const slideIn = (
  target: string,
  axis: "x" | "y" | "left" | "right" | "top" | "bottom",
  to: number,
  distance: number,
  from = 0,
) =>
  move(target, {
    [axis]: [
      [from, to + distance, "quartOut"],
      [from + 12, to],
    ],
    alpha: [
      [from, 0],
      [from + 6, 1],
    ],
  });

/** Fades in and out for ever, or once in a longer timeline. */
export const blink = (targets: string | string[], low = 0.3, frames = 24, from = 0, high = 1) =>
  each(targets, (target) =>
    move(target, {
      alpha: [
        [from, low, "sineInOut"],
        [from + frames / 2, high, "sineInOut"],
        [from + frames, low],
      ],
    }),
  );

export const spin = (targets: string | string[], frames = 96, turns = 1) =>
  each(targets, (target) =>
    move(target, {
      rotation: [
        [0, 0],
        [frames, 360 * turns],
      ],
    }),
  );

/** Floats up and down around its place. */
export const bob = (target: string, y: number, height = 6, frames = 48) =>
  move(target, {
    y: [
      [0, y, "sineInOut"],
      [frames / 2, y - height, "sineInOut"],
      [frames, y],
    ],
  });

/** Shows one picture after another, each for `hold` frames. */
export const flipbook = (targets: string[], hold = 2, from = 0) =>
  each(targets, (target, index) => {
    const start = from + index * hold;
    const keys: Key[] = [
      [start, 1, "step"],
      [start + hold, 0, "step"],
    ];
    return move(target, { alpha: start > 0 ? [[0, 0, "step"], ...keys] : keys });
  });

/** The way back of `popIn`. */
export const popOut = (targets: string | string[], from = 0, scale = 1) =>
  each(targets, (target) =>
    move(target, {
      scaleX: [
        [from, scale, "backIn"],
        [from + 7, scale * 0.4],
      ],
      scaleY: [
        [from, scale, "backIn"],
        [from + 7, scale * 0.4],
      ],
      alpha: [
        [from + 3, 1],
        [from + 7, 0],
      ],
    }),
  );

/** Swells for a moment and comes back. */
export const pulse = (targets: string | string[], scale = 1.35, from = 0) =>
  each(targets, (target) =>
    move(target, {
      scaleX: [
        [from, 1, "quadOut"],
        [from + 4, scale, "quadInOut"],
        [from + 10, 1],
      ],
      scaleY: [
        [from, 1, "quadOut"],
        [from + 4, scale, "quadInOut"],
        [from + 10, 1],
      ],
    }),
  );
