import { GG } from "../../common/GameGlobal.ts";

/** What moves cost, by tile where they go up or down. */
export interface MoveCosts {
  horizontal: number;
  up: number;
  down: number;
  /** Along a drawn link. */
  tiltUp: number;
  tiltDown: number;
}

export function moveCosts(): MoveCosts {
  const { Setting } = GG;
  return {
    horizontal: Setting.MOVECOST_HORIZONTAL,
    up: Setting.MOVECOST_UP,
    down: Setting.MOVECOST_DOWN,
    tiltUp: Setting.MOVECOST_TILTUP,
    tiltDown: Setting.MOVECOST_TILTDOWN,
  };
}
