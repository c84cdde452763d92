import { random } from "../../../common/random.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import { ease } from "../../../engine/ease.ts";
import { stage } from "../../../engine/Stage.ts";
import { tween } from "../../../engine/Tween.ts";

const PICTURES = 13;
const PAUSE_MS = 3000;
const MOVE_MS = 600;
/** Where the pictures rest. */
const REST_Y = 20;

/** Heroes that roll through the slots of the title screen. No two slots show the same one. */
export class RollingPictures {
  /** Numbers of the pictures that aren't on show. */
  private readonly pool = Array.from({ length: PICTURES }, (_, i) => i + 1);
  private readonly shown = new Map<number, number>();
  private countdown = 0;

  constructor(private readonly slots: readonly Image[]) {}

  /** Changes all pictures every three seconds, the first time at once. */
  pass(ms: number) {
    this.countdown -= ms;
    if (this.countdown > 0) return;
    this.countdown = PAUSE_MS;
    // Even slots leave upwards, odd ones downwards.
    for (const slot of [0, 2, 4]) this.change(slot, 169, -stage.height);
    for (const slot of [1, 3, 5]) this.change(slot, -165, stage.height);
  }

  private change(slot: number, aside: number, away: number) {
    const image = this.slots[slot];
    const picture = this.draw(slot);
    const { x } = image;
    const comeBack = () => {
      image.skin = `res/login/loginBg/test${picture}.png`;
      tween(image, { x, y: REST_Y }, MOVE_MS, { ease: ease.circOut });
    };
    tween(image, { x: x + aside, y: away }, MOVE_MS, { ease: ease.circIn, done: comeBack });
  }

  private draw(slot: number): number {
    const [picture] = this.pool.splice(Math.floor(random() * this.pool.length), 1);
    const before = this.shown.get(slot);
    if (before !== undefined) this.pool.push(before);
    this.shown.set(slot, picture);
    return picture;
  }
}
