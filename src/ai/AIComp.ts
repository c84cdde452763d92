import type { MindHost } from "./MindHost.ts";

/** Something that acts for an actor. */
export abstract class AIComp {
  /** What it is up to, for minds that have more than one way to fight. */
  state = 0;

  constructor(readonly actor: MindHost) {}

  /** `dt` is in seconds. */
  abstract tick(dt: number): void;
}
