import { CabinType } from "../../src/model/home/homeTypes.ts";
import type { Player } from "../../src/model/player/Player.ts";

/** Every ship begins with a bridge and an energy cabin, which stores the heroes' experience. */
export function buildFirstCabins({ home }: Player) {
  if (home.getCabinNumByType(CabinType.Energy)) return;
  home.createCabin(CabinType.Energy, 0);
  home.putonCabin(home.uid - 1, { x: 0, y: 0, z: 0 });
}
