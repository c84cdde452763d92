import { EventHandler } from "./EventHandler.ts";
import { EvtDispatcher } from "./EvtDispatcher.ts";

class Event extends EvtDispatcher {
  /** A new id on every reading, from the row that event handlers are numbered in. */
  get id(): number {
    return EventHandler.takeId();
  }
}

/**
 * The event bus of the whole game.
 *
 * `event` and `eventParam` tell something, `get` asks. Names of events: `Evt` and the `Evt` of each feature in names/.
 * What they bring and answer: Payloads.ts.
 */
export const E = new Event();
