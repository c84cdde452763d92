/*
 * Keeps the choice in a list of mounts or skins. refresh fetches them by event, and choose marks
 * one, tells the owner and has it shown by a second event. The choice is an index, so it stays at
 * its position when refresh brings other mounts.
 */
import { E } from "../../../common/E.ts";
import { Ride } from "../../../common/names/Ride.ts";
import type { List } from "../../../engine/controls/List.ts";
import { RideHeadView } from "./RideHeadView.ts";
import type { Mount } from "./RideMgr.ts";

/** The heads of all mounts, or of all skins, of which one is chosen. */
export class MountList {
  private mounts: Mount[] = [];
  private chosen = 0;

  constructor(
    private readonly list: List,
    private readonly isSkin: boolean,
    private readonly onChoice: (mount: Mount) => void,
  ) {
    list.itemRender = RideHeadView;
    list.renderHandler = ({ control }: RideHeadView, index) => {
      control.setData(this.mounts[index]);
      control.setSelect(index === this.chosen);
    };
    list.pointerHandler = (touch, index) => touch.type === "click" && this.choose(index);
  }

  /**
   * Undefined when the index lies outside the list, as with no mounts at all.
   */
  get current(): Mount | undefined {
    return this.mounts[this.chosen];
  }

  /** Reads anew what the player has. */
  refresh() {
    this.mounts = E.get(Ride.Evt.GET_ALL_RIDE_OR_SKIN, this, [[], this.isSkin]) ?? [];
    this.list.array = this.mounts;
  }

  choose(index: number) {
    this.chosen = index;
    // Redraws the heads, since each compares its index with the chosen one while rendering.
    this.list.refresh();
    const { current } = this;
    // choose(0) on an empty list ends here, with neither the owner nor the event told.
    if (!current) return;
    this.onChoice(current);
    E.event(Ride.Evt.SHOW_RIDE_BY_CID, this, [current.cid]);
  }
}
