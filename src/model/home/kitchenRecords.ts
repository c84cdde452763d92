/** One order of a kitchen. */
export class cookFood {
  cid = 0;
  /** Units that are not cooked yet. */
  num = 0;
  /** Tells orders apart when the queue has moved on. */
  uid = 0;
}

/** How a kitchen ranks the foods when it chooses by itself. True puts high values first. */
export class autoCookConfig {
  foodLevel = true;
  foodVip = true;
  foodQuality = true;
}
