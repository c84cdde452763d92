import { DBC } from "../../config/DBC.ts";

/** A place in the ship's layout, in tiles. */
export class position {
  x = 0;
  y = 0;
  z = 0;
}

/** A decoration on the ship, outside the rooms. */
export class Decorate {
  id = 0;
  position = new position();

  getCfg() {
    return DBC.homeDecrate.get(this.id);
  }
}

/** One entry of a whole layout. `id` is a cabin's key or a decoration's id. */
export interface LayoutEntry {
  type: number;
  id: number;
  position: position;
}
