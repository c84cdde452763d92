import type { Script } from "../../battle/callHook.ts";
import { attempt } from "../../battle/callHook.ts";
import type { Timer } from "../../battle/Timer.ts";
import { Listening } from "../../common/Listening.ts";
import type { Payload } from "../../common/Payloads.ts";
import { clock } from "../../engine/Clock.ts";
import type { Part } from "../../world/Mode.ts";
import { fightOf } from "./fightOf.ts";

/** The errands of one fight. None outlives it. */
export class Errands implements Part {
  private readonly open = new Set<Errand>();

  add(errand: Errand) {
    this.open.add(errand);
  }
  delete(errand: Errand) {
    this.open.delete(errand);
  }

  destroy() {
    for (const errand of this.open) errand.end(false);
  }
}

/**
 * What a script goes on with after it was called: it listens and waits. An errand ends when its script says so or has
 * failed, and in any case with its fight.
 */
export class Errand {
  private readonly fight = fightOf(this.script);
  private readonly listening = new Listening<Errand>(this);
  private readonly timers: Timer[] = [];
  private isOver = false;

  /** @param whenOver puts back what the script has changed; where the fight is over there is nothing left to put back */
  constructor(
    private readonly script: Script,
    private readonly whenOver = () => {},
  ) {
    this.fight?.errands.add(this);
  }

  /** Hears an event of the game. */
  on<K extends string>(event: K, listen: (...brought: Payload<K>) => void): this {
    if (this.fight) this.listening.on(event, (...brought) => void this.run(event, () => listen(...brought)));
    return this;
  }

  /** Waits by the game's clock, which goes on while the fight is held. */
  after(ms: number, act: () => void): this {
    if (this.fight) clock.once(ms, this, () => this.run(`what comes after ${ms} ms`, act));
    return this;
  }

  every(ms: number, act: () => void): this {
    if (this.fight) clock.repeat(ms, this, () => this.run(`what comes every ${ms} ms`, act));
    return this;
  }

  /** Waits by the fight's own clock, in whole ticks. */
  afterTicks(ms: number, act: () => void): this {
    this.timers.push(this.script.bf.timerDelay(ms, () => this.run(`what comes after ${ms} ms`, act)));
    return this;
  }
  everyTicks(ms: number, act: () => void): this {
    this.timers.push(this.script.bf.timerRepeat(ms, () => this.run(`what comes every ${ms} ms`, act)));
    return this;
  }

  /** With the milliseconds of each frame of the fight, until the errand ends. */
  everyFrame(act: (ms: number) => void): this {
    this.script.bf.everyFrame((ms) => {
      if (!this.isOver) this.run("a frame", () => act(ms));
      return !this.isOver;
    });
    return this;
  }

  private run(moment: string, act: () => void) {
    const { bf, constructor: scriptClass } = this.script;
    attempt(bf, scriptClass, moment, act);
    if (bf.brokenScripts.has(scriptClass)) this.end();
  }

  end(goesOn = true) {
    if (this.isOver) return;
    this.isOver = true;
    this.fight?.errands.delete(this);
    for (const timer of this.timers) timer.cancel();
    this.listening.end();
    clock.clearAll(this);
    if (goesOn) this.whenOver();
  }
}
