import type { Player } from "../src/model/player/Player.ts";
import { setGlobalPlayer } from "../src/model/player/rootPlayer.ts";
import type { Patch } from "../src/model/schema/applyPatch.ts";
import { applyPatch } from "../src/model/schema/applyPatch.ts";
import { checkAndInitModel } from "../src/model/schema/check.ts";
import { PlayerModelInfo } from "../src/model/schema/PlayerModelInfo.ts";
import { target, watchObj } from "../src/model/watch/watchObj.ts";
import { toJson } from "../src/net/messages.ts";

/** One player's state on the server. All changes go through `change`, which makes them whole or not at all. */
export class Resident {
  /** A view that records what is written through it. */
  player!: Player;
  private recorded: Patch[] = [];
  /** Made outside a call. The next good answer brings them to the client. */
  private waiting: Patch[] = [];
  /** The state at some time, and what has changed since. */
  private base: string;
  private journal: Patch[] = [];

  constructor(data: object) {
    this.base = toJson(data);
    this.restore();
  }

  /** Runs a rule, which can ask whether it has changed anything yet. If it throws, the state is as before. */
  change<T>(work: (player: Player, hasChanged: () => boolean) => T): { result: T; patch: Patch[] } {
    this.recorded = [];
    setGlobalPlayer(this.player);
    try {
      const result = work(this.player, () => this.recorded.length > 0);
      const patch = [...this.waiting, ...this.recorded];
      this.journal.push(...this.recorded);
      this.waiting = [];
      return { result, patch };
    } catch (error) {
      if (this.recorded.length) this.restore();
      throw error;
    } finally {
      setGlobalPlayer(undefined);
    }
  }

  /** Runs a rule that no call of the client asked for. */
  changeAside<T>(work: (player: Player) => T): T {
    const { result, patch } = this.change(work);
    this.waiting = patch;
    return result;
  }

  /** The whole state as JSON. */
  save(): string {
    this.base = toJson(target(this.player));
    this.journal = [];
    return this.base;
  }

  /** Whether something has changed since the last `save`. */
  get isChanged(): boolean {
    return this.journal.length > 0;
  }

  private restore() {
    const player = checkAndInitModel(JSON.parse(this.base), PlayerModelInfo);
    for (const patch of this.journal) applyPatch(player, structuredClone(patch));
    const injected: { player?: Player } = {};
    this.player = watchObj(player, (path, action, value) => this.record(path, action, value), injected);
    injected.player = this.player;
  }

  private record(path: string, action: Patch["action"], value: unknown) {
    // Copied now: the same object may change again, and that is told by a patch of its own.
    const json = toJson(value);
    this.recorded.push({ path, action, data: json === undefined ? undefined : JSON.parse(json) });
  }
}
