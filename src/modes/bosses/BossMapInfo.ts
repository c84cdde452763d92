import { DB } from "../../config/DB.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { RevivalState } from "./deadinfo.ts";
import { ALIVE, deadinfo } from "./deadinfo.ts";

/** More of them would hide the fight. */
const GUESTS = 3;
export const USUAL_SECONDS = 5;

/** What a player's fight with a boss keeps while he comes and goes. */
export class BossMapInfo {
  /** How often the heroes have fallen. */
  heroLiveNumber = 0;
  /** Other players who can be seen. */
  readonly showOtherPlayer: number[] = [];
  /** Uids of the heroes that other players have brought. */
  readonly team = new Map<number, readonly number[]>();
  private readonly infos = new Map<number, deadinfo>();

  constructor(readonly worldBossCid: number) {}

  /** Those who fall often wait longer. */
  get heroSeconds(): number {
    const row = DB.WorldBossJson.get(this.worldBossCid);
    const stage = row?.playerReliveStage.findIndex((falls) => falls > this.heroLiveNumber) ?? -1;
    return row?.playerReliveTime[stage] ?? USUAL_SECONDS;
  }

  setHeroLiveNumber() {
    this.heroLiveNumber++;
  }

  arm(id: number, seconds: number) {
    const known = this.infos.get(id);
    if (known) known.setPlayerLiveTime(seconds);
    else this.infos.set(id, new deadinfo(id, seconds));
  }
  stateOf(id: number): RevivalState {
    return this.infos.get(id)?.getPlayerHeroInfo() ?? ALIVE;
  }
  confirm(id: number) {
    this.infos.get(id)?.liveSucc();
  }

  /** Whether this player is shown now and wasn't before. */
  admit(pid: number): boolean {
    const { showOtherPlayer } = this;
    if (pid === clientPlayer()?.pid || showOtherPlayer.length >= GUESTS || showOtherPlayer.includes(pid)) return false;
    showOtherPlayer.push(pid);
    return true;
  }

  /** What was told first counts. */
  recordOtherPlayerTeam(pid: number, uids: readonly number[]) {
    if (!this.team.has(pid)) this.team.set(pid, uids);
  }

  /** The world in which they were seen is gone. Whoever comes back sees them anew. */
  dismissGuests() {
    this.showOtherPlayer.length = 0;
  }

  /** Nobody waits any more. */
  end() {
    for (const info of this.infos.values()) info.liveSucc();
  }
}
