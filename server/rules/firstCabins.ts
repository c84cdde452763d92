import { findFreePlace } from "../../src/model/home/freePlace.ts";
import { CabinType } from "../../src/model/home/homeTypes.ts";
import type { Player } from "../../src/model/player/Player.ts";

/** Every ship begins with a bridge and an energy cabin, which stores the heroes' experience. */
export function buildFirstCabins({ home }: Player) {
  if (home.getCabinNumByType(CabinType.Energy)) return;
  home.createCabin(CabinType.Energy, 0);
  home.putonCabin(home.uid - 1, findFreePlace(home, CabinType.Energy));
}
