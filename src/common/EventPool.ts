import { Pool } from "./Pool.ts";

/** Idle event handlers. Handing one back twice is harmless, since a one-shot returns by itself. */
export class EventPool extends Pool {
  static readonly ins = new EventPool();

  protected override warnTwice() {}
}
