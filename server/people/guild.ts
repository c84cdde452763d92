import type { OwnGuild } from "../../src/net/answers.ts";

/** A guild as the server keeps it. */
export interface SharedGuild extends OwnGuild {
  /** Who waits to be taken in. */
  readonly applicants: readonly number[];
}
