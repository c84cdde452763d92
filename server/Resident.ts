import type { Player } from "../src/model/player/Player.ts";
import { setGlobalPlayer } from "../src/model/player/rootPlayer.ts";
import type { Patch } from "../src/model/schema/applyPatch.ts";
import { applyPatch } from "../src/model/schema/applyPatch.ts";
import { checkAndInitModel } from "../src/model/schema/check.ts";
import { setMomentsRight } from "../src/model/schema/moments.ts";
import { PlayerModelInfo, PlayerType } from "../src/model/schema/PlayerModelInfo.ts";
import { now } from "../src/model/util/TimeUtil.ts";
import { target, watchObj } from "../src/model/watch/watchObj.ts";
import { toJson } from "../src/net/messages.ts";
import type { Desk } from "./rules/desk.ts";
import { changeDesk, deskOf, setDeskRight } from "./rules/desk.ts";
import type { Change, PlayerFile } from "./saves/openSave.ts";
import { steps } from "./saves/steps.ts";

/** One player on the server. All changes go through `change`, which makes them whole or not at all. */
export class Resident {
  /** A view that records what is written through it. */
  player!: Player;
  private recorded: Patch[] = [];
  /** Made outside a call. The next good answer brings them to the client. */
  private waiting: Patch[] = [];
  /** All as it was at some time, and what has changed since. */
  private base: string;
  private journal: Change[] = [];
  /** The clock at the last change. */
  private time = Infinity;

  /** @param keep hears of each change as soon as it is made */
  constructor(
    file: PlayerFile,
    private readonly keep: (change: Change) => void = () => {},
  ) {
    this.base = toJson(file);
    this.restore();
  }

  /** Runs a rule, which can ask whether it has changed anything yet. If it throws, all is as before. */
  change<T>(work: (player: Player, hasChanged: () => boolean) => T): { result: T; patch: Patch[] } {
    this.followClock();
    this.recorded = [];
    const desk = deskOf(this.player);
    setGlobalPlayer(this.player);
    try {
      const result = work(this.player, () => this.recorded.length > 0);
      this.book(desk);
      const patch = [...this.waiting, ...this.recorded];
      this.waiting = [];
      return { result, patch };
    } catch (error) {
      if (this.recorded.length || deskOf(this.player) !== desk) this.restore();
      throw error;
    } finally {
      setGlobalPlayer(undefined);
    }
  }

  /** Runs a rule that no call of the client asked for. */
  changeAside<T>(work: (player: Player, hasChanged: () => boolean) => T): T {
    const { result, patch } = this.change(work);
    this.waiting = patch;
    return result;
  }

  /** The state as the client gets it. */
  get state(): object {
    return target(this.player);
  }

  /** Hands the whole file over as JSON. If it can't be written, it stays due. */
  save(write: (json: string) => void) {
    const json = toJson({ version: steps.length, ...this.state, desk: deskOf(this.player) });
    write(json);
    this.base = json;
    this.journal = [];
  }

  /** Whether something has changed since the last `save`. */
  get isChanged(): boolean {
    return this.journal.length > 0;
  }

  /** After a clock that ran ahead, no day, rest or journey may last until it is there again. */
  private followClock() {
    const time = now();
    const isSetBack = time < this.time;
    this.time = time;
    if (!isSetBack) return;
    this.changeAside((player) => {
      setMomentsRight(player, PlayerType, time);
      setDeskRight(player, time);
    });
  }

  private book(before: Desk) {
    const desk = deskOf(this.player);
    if (!this.recorded.length && desk === before) return;
    const change: Change = { patch: this.recorded, desk: desk === before ? undefined : desk };
    this.journal.push(change);
    this.keep(change);
  }

  private restore() {
    const { desk, version: _, ...state } = JSON.parse(this.base) as PlayerFile;
    const player = checkAndInitModel(state, PlayerModelInfo);
    for (const { patch } of this.journal) for (const each of patch) applyPatch(player, structuredClone(each));
    const injected: { player?: Player } = {};
    this.player = watchObj(player, (path, action, value) => this.record(path, action, value), injected);
    injected.player = this.player;
    changeDesk(this.player, this.journal.findLast((change) => change.desk)?.desk ?? desk ?? {});
  }

  private record(path: string, action: Patch["action"], value: unknown) {
    if (typeof value === "number" && !Number.isFinite(value)) throw new Error(`${path} became ${value}`);
    // Copied now: the same object may change again, and that is told by a patch of its own.
    const json = toJson(value);
    this.recorded.push({ path, action, data: json === undefined ? undefined : JSON.parse(json) });
  }
}
