import { UI } from "../../common/names/UI.ts";

/** What the player has gained, as the server tells it. */
export interface RewardPayload {
  items?: Reward[];
  itemsTemp?: Reward[];
}

interface Reward {
  cid: number;
  count: number;
  uid?: number;
}

export interface IconEntry {
  type: number;
  cid: number;
  num: number;
  uid?: number;
}

export class Icon {
  /** The cells of a reward list. */
  static formatData(data?: RewardPayload | null): IconEntry[] {
    return [...(data?.items ?? []), ...(data?.itemsTemp ?? [])]
      .filter(({ count }) => count > 0)
      .map(({ cid, count, uid }) => ({ type: UI.Icon.Em.Item, cid, num: count, ...(uid && { uid }) }));
  }
}
