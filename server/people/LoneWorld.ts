import type { Player } from "../../src/model/player/Player.ts";
import type { Caller } from "../calls/method.ts";
import { findMethod } from "../calls/services.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import { newsOfMail } from "../rules/mails.ts";
import { codeOf } from "../rules/refusal.ts";
import { runErrand } from "./deeds.ts";
import type { World } from "./Outcome.ts";
import { Outcome } from "./Outcome.ts";
import { People } from "./People.ts";

/** Answers one player's calls by the server's rules, where there is no server. He has nobody but his neighbours. */
export class LoneWorld implements World {
  readonly people = new People();

  /** @param hear is told what the server pushes */
  constructor(
    private readonly player: Player,
    private readonly hear: (push: string, data?: unknown) => void,
    private readonly isDeveloper = false,
  ) {
    this.people.update(player);
  }

  isOnline = (pid: number) => pid === this.player.pid;
  tell() {}
  reach = (pid: number, work: (player: Player) => void) => this.isOnline(pid) && work(this.player);
  look = () => this.player;

  /** Fails like a call over the line, by a code. */
  call(path: string, args: readonly unknown[]): unknown {
    try {
      return this.run((caller) => findMethod(path)!(caller, args) ?? null);
    } catch (error) {
      throw codeOf(error, path);
    }
  }

  /** Neighbours do at once what they are about to do. */
  meetNeighbours() {
    const { errands } = deskOf(this.player);
    changeDesk(this.player, { errands: [] });
    for (const errand of errands) this.run((caller) => runErrand(caller, errand));
  }

  private run<T>(rule: (caller: Caller) => T): T {
    const outcome = new Outcome(this);
    const desk = deskOf(this.player);
    const store = { takeName: () => true } as never;
    const result = this.people.attempt(() => {
      const result = rule({ store, isDeveloper: this.isDeveloper, hasOpening: false, ...outcome.for(this.player) });
      this.people.update(this.player);
      return result;
    });
    for (const push of [...outcome.pushes, ...newsOfMail(this.player, desk)]) this.hear(...push);
    return result;
  }
}
