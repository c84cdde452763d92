import { tellRefusal } from "./refusal.ts";

/** A routine that waits by handing out promises and is resumed with their results, or with what they failed by. */
export type Routine = Generator<PromiseLike<unknown>, void, any>;

/** Routines that end with their owner. A refusal that a routine doesn't catch ends it, and the player is told. */
export class Routines {
  private readonly running = new Set<Routine>();

  constructor(private readonly owner: () => string) {}

  run(routine: Routine) {
    this.running.add(routine);
    const step = (resume: () => IteratorResult<PromiseLike<unknown>, void>) => {
      if (!this.running.has(routine)) return void routine.return();
      try {
        const { value, done } = resume();
        if (done) this.running.delete(routine);
        else
          value.then(
            (result) => step(() => routine.next(result)),
            (reason) => step(() => routine.throw(reason)),
          );
      } catch (error) {
        this.running.delete(routine);
        if (typeof error === "string") tellRefusal(error);
        else console.error(`${this.owner()}:`, error);
      }
    };
    step(() => routine.next());
  }

  /** What waits now will not go on. */
  stop() {
    this.running.clear();
  }
}
