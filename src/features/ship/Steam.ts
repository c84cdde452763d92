/*
 * Lets puffs of steam rise from a node while it is switched on. `show` starts or stops a repeating
 * clock call, and each call of `puff` adds one image that destroys itself when its tween ends.
 * Switching off stops new puffs only; those in the air finish their rise.
 */
import { randomBetween } from "../../common/MathUtil.ts";
import { clock } from "../../engine/Clock.ts";
import { Image } from "../../engine/controls/Image.ts";
import type { Node } from "../../engine/Node.ts";
import { tween } from "../../engine/Tween.ts";

const PUFF_MS = 450;
const RISE_MS = 2200;
const SIZE = 90;

/** Rises from a pot for as long as something simmers in it. */
export class Steam {
  private isRising = false;

  constructor(private readonly pot: Node) {}

  show(isRising: boolean) {
    // Callers may pass the same state again and again, since only a change reaches the clock.
    if (isRising === this.isRising) return;
    this.isRising = isRising;
    if (isRising) clock.repeat(PUFF_MS, this, this.puff);
    else clock.clear(this, this.puff);
  }

  private puff() {
    const puff = new Image();
    puff.skin = "res/carrier/steam.png";
    puff.mouseEnabled = false;
    // With the pivot in the middle, the puff grows evenly about its centre.
    puff.pivot.set(SIZE / 2, SIZE / 2);
    puff.pos(randomBetween(-24, 24), 0);
    puff.scale.set(0.35);
    this.pot.addChild(puff);
    tween(puff, { x: puff.x + randomBetween(-10, 50), y: -170, scaleX: 1.2, scaleY: 1.2, alpha: 0 }, RISE_MS, {
      done: () => puff.destroy(),
    });
  }
}
