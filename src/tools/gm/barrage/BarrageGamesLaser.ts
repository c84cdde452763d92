/*
 * Plays a beam's animation once and tests the ship at the moment the animation reaches its label
 * "hit", so touching the beam before or after that costs nothing.
 */
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import { collideRectRect, Rect } from "../../../world/Rect.ts";

const LENGTH = 1920;
const HEIGHT = 40;

/** A beam across the whole sky. */
export class BarrageGamesLaser {
  /** @param ship moves with the ship */
  constructor(
    private readonly skeleton: Skeleton,
    private readonly ship: Rect,
    private readonly onHit: () => void,
  ) {
    skeleton.on("label", ({ name }: { name: string }) => name === "hit" && this.test());
  }

  onPlay() {
    this.skeleton.play(0, false);
  }

  private test() {
    const { x, y } = this.skeleton;
    // The skeleton's y is the middle of the beam: at 90 it covers 70 to 110.
    if (collideRectRect(new Rect(x, y - HEIGHT / 2, x + LENGTH, y + HEIGHT / 2), this.ship)) this.onHit();
  }
}
