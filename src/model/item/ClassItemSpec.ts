import type { ItemSpec } from "../../config/schema.ts";

/** An `ItemSpec` as the player's state keeps it. */
export class ClassItemSpec implements ItemSpec {
  cid = 0;
  count = 0;
}
