import { EventHandler } from "./EventHandler.ts";
import type { AnswerTo, Brought, Listener, Payload } from "./Payloads.ts";

/** What one listener answered, and who had raised the event. */
export type Answer = [answer: unknown, caller: unknown];

interface Listeners {
  /** In the order of registration. Replaced, never changed: a running dispatch keeps the list it began with. */
  records: readonly EventHandler[];
  /** Reused by every raise that isn't nested in one of the same key. */
  answers: Answer[];
  running: number;
}

/**
 * Calls listeners by key, inside the raising call and in the order they registered.
 *
 * Listeners may raise events, register and leave while a dispatch runs: it calls those that were there at its start
 * and haven't left since.
 */
export class EvtDispatcher {
  private readonly _evts = new Map<string, Listeners>();
  private depth = 0;
  /** Records that left during a dispatch. They must not serve again before it has ended. */
  private readonly left: EventHandler[] = [];
  /** Answers of the latest raise and those nested in it. Kept longer, they would keep whole worlds in memory. */
  private readonly given: Answer[][] = [];
  private givenCount = 0;

  on<K extends string, Owner extends object>(
    key: K,
    owner: Owner | undefined,
    listen: Listener<K, Owner>,
    once = false,
  ) {
    const record = EventHandler.create(owner, listen, once);
    const table = this._evts.get(key);
    if (table) table.records = [...table.records, record];
    else this._evts.set(key, { records: [record], answers: [], running: 0 });
  }

  once<K extends string, Owner extends object>(key: K, owner: Owner | undefined, listen: Listener<K, Owner>) {
    this.on(key, owner, listen, true);
  }

  off(key: string, owner: unknown, listen: unknown) {
    const table = this._evts.get(key);
    if (!table) return;
    for (const record of table.records) if (record.same(owner, listen)) this.remove(table, record);
  }

  /**
   * Gives one answer for each listener called, or nothing for a key that never had one.
   * The list is reused: read it before anything else is raised.
   */
  event<K extends string>(key: K, caller?: unknown, ...brought: Brought<K>): Answer[] | undefined;
  event(key: string, caller?: unknown, args?: unknown[]): Answer[] | undefined {
    const table = this._evts.get(key);
    if (!table) return undefined;
    if (this.depth === 0) this.forgetAnswers();
    const { records } = table;
    const answers = table.running > 0 ? [] : table.answers;
    let count = 0;
    table.running++;
    this.depth++;
    try {
      for (let i = 0; i < records.length; i++) {
        const record = records[i];
        const listen = record._listen;
        if (!listen) continue;
        const result = args ? listen.apply(record._owner, args) : listen.call(record._owner);
        if (record._isOnce) this.remove(table, record);
        if (count === answers.length) answers.push([undefined, undefined]);
        const answer = answers[count++];
        answer[0] = result;
        answer[1] = caller;
      }
    } finally {
      table.running--;
      this.depth--;
      if (this.depth === 0) for (; this.left.length > 0; this.left.pop()!.recover());
    }
    if (answers.length > count) answers.length = count;
    this.given[this.givenCount++] = answers;
    return answers;
  }

  eventParam<K extends string>(key: K, caller?: unknown, ...args: Payload<K>): Answer[] | undefined {
    return this.event<string>(key, caller, args);
  }

  /** Asks a question: all listeners are called, the first one's answer counts. */
  get<K extends string>(key: K, caller?: unknown, ...brought: Brought<K>): AnswerTo<K>;
  get(key: string, caller?: unknown, args?: unknown[]): unknown {
    return this.event<string>(key, caller, args)?.[0]?.[0];
  }

  private forgetAnswers() {
    while (this.givenCount > 0) {
      for (const answer of this.given[--this.givenCount]) answer[0] = answer[1] = undefined;
    }
  }

  private remove(table: Listeners, record: EventHandler) {
    table.records = table.records.filter((other) => other !== record);
    if (this.depth === 0) return record.recover();
    record.clean();
    this.left.push(record);
  }
}
