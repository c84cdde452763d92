import { PeriodTrigger } from "../../../common/PeriodTrigger.ts";
import { Consts } from "../../../world/Consts.ts";
import type { XY } from "../../../world/level/Ground.ts";
import type { TMXWorld } from "../../../world/map/TMXWorld.ts";
import { collideRectRect, inside, Rect } from "../../../world/Rect.ts";
import { EditableCabin } from "./EditableCabin.ts";
import type { CabinState, CabinStates } from "./layout.ts";

const { TileHeight } = Consts;
/** Seconds in which a cabin falls by a tile. */
const FALL_SECONDS = 0.1;

const lower = new Rect(0, 0, 0, 0);

/** The cabins that stand in the home. They are heavy: whatever nothing holds comes down. */
export class CabinYard {
  /** As they are drawn, from back to front. */
  readonly cabins: EditableCabin[] = [];
  /** Whether any cabin has moved down at the last look. */
  isFalling = false;
  private readonly fallTrigger = new PeriodTrigger(FALL_SECONDS);

  constructor(
    private readonly tmxWorld: TMXWorld,
    private readonly origin: XY,
    /** Where cabins may stand, seen from their origin. */
    readonly area: Rect,
  ) {}

  /** The cabin is there at once, and can be seen when its map has come. */
  add(state: CabinState): { cabin: EditableCabin; shown: Promise<void> } {
    const cabin = new EditableCabin(state, this.tmxWorld, this.origin);
    this.cabins.push(cabin);
    return { cabin, shown: cabin.createView() };
  }

  remove(cabin: EditableCabin) {
    this.cabins.splice(this.cabins.indexOf(cabin), 1);
    cabin.destroyView();
  }

  /** Puts up a whole layout in place of what stands there. */
  async load(states: CabinStates) {
    for (const cabin of [...this.cabins]) this.remove(cabin);
    const placed = [...states.values()].filter((state) => state.placed);
    const added = placed.map((state) => this.add(state));
    for (const { cabin } of added) cabin.moveToState();
    await Promise.all(added.map(({ shown }) => shown));
  }

  popup(cabin: EditableCabin) {
    this.cabins.push(...this.cabins.splice(this.cabins.indexOf(cabin), 1));
    cabin.popup();
  }

  canPlace(cabin: EditableCabin, rect = cabin.viewRect): boolean {
    const isTaken = (other: EditableCabin) => other !== cabin && collideRectRect(rect, other.viewRect);
    return inside(rect, this.area) && !this.cabins.some(isTaken);
  }

  /** The held cabin stays where it is, and carries others. */
  update(dt: number, held?: EditableCabin) {
    if (!this.fallTrigger.tick(dt).isTriggered) return;
    this.isFalling = false;
    // The lowest first, so that those above follow in the same step.
    const sorted = [...this.cabins].sort((a, b) => b.viewRect.maxY - a.viewRect.maxY);
    for (const cabin of sorted) {
      const { viewRect } = cabin;
      lower.setByRect(viewRect);
      lower.moveV(TileHeight);
      if (cabin === held || !this.canPlace(cabin, lower)) continue;
      cabin.moveViewTo(lower.minX, lower.minY);
      this.isFalling = true;
    }
  }
}
