/**
 * Numbers states and difficulties; `Rezirevaro` offers the same difficulty enum under two keys.
 */
export enum StateEm {
  NONE = 0,
  LOGIN = 1,
  PLAYING = 2,
  END = 3,
}

export enum DifficultyEm {
  Easy = 0,
  Hard = 1,
}

export const Rezirevaro = { DifficultyEm, DiffcultyEm: DifficultyEm };

export * as Play from "./Play.ts";
