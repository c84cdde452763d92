import { current } from "../current.ts";

/** What the root screen asks of the worlds. Their manager puts itself here. */
export interface Worlds {
  /** Whether the player is in the main city. */
  readonly isInCity: boolean;
  /** Whether the main hero walks by himself to where the player has sent him. */
  readonly isUnderWay: boolean;
  switchToMainCity(): void;
  /** Heroes by uid. */
  switchToRezirevaroChapter(chapter: number, difficulty: number, clearBattleData: boolean, heroes: number[]): void;
  /** A fight in the secret world, where another player has attacked. */
  switchToPk(heroes: number[], opponent: unknown, result: unknown): void;
  /** Ends the main hero's walk by himself. */
  stopNavigation(): void;
  /** The same for a hero who dashes, who must not walk on afterwards. */
  endNavigationOfDash(): void;
}

export const worlds: { inst?: Worlds } = {};

/**
 * Holds the world that runs now until the answer is called. The answer may be called more than once, and after the
 * world's end. Without a world there is nothing to hold.
 */
export const holdPause = (): (() => void) => current.world?.hold() ?? (() => {});
