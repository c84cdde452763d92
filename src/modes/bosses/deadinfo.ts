import { clock } from "../../engine/Clock.ts";

const STEP_SECONDS = 0.5;

/** `needLive` from the fall until somebody has seen to the revival, `isDead` while the time still runs. */
export type RevivalState = readonly [isDead: boolean, seconds: number, needLive: boolean];

/** Nobody waits. */
export const ALIVE: RevivalState = [false, 0, false];

export const isDue = ([isDead, , needLive]: RevivalState) => needLive && !isDead;

/** Counts the seconds until somebody who fell may stand up again, whatever world the player is in meanwhile. */
export class deadinfo {
  isDead = false;
  time = 0;
  needLive = false;

  /** @param id of the hero, or the kind of a whole group */
  constructor(
    readonly id: number,
    seconds: number,
  ) {
    this.setPlayerLiveTime(seconds);
  }

  /** Begins anew, whatever is still to run. */
  setPlayerLiveTime(seconds: number) {
    this.time = seconds;
    this.isDead = this.needLive = true;
    clock.repeat(STEP_SECONDS * 1000, this, this.update, STEP_SECONDS);
  }

  update(step: number) {
    this.time -= step;
    if (this.time > 0) return;
    this.time = 0;
    this.isDead = false;
    clock.clearAll(this);
  }

  getPlayerHeroInfo(): RevivalState {
    return [this.isDead, this.time, this.needLive];
  }

  /** He stands again, or need not. */
  liveSucc() {
    this.isDead = this.needLive = false;
    this.time = 0;
    clock.clearAll(this);
  }
}
