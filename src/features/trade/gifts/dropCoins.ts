import { random } from "../../../common/random.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { ease } from "../../../engine/ease.ts";
import type { Node } from "../../../engine/Node.ts";
import { tween } from "../../../engine/Tween.ts";

const COIN = "dynamic/datas/icon/item/coin_gold.png";
const SIZE = 42;
/** How far they fall at most, and how far to the sides. */
const HEIGHT = 380;
const SPREAD = 230;
const ALL_MS = 700;
const FALL_MS = 520;
const REST_MS = 500;

const between = (least: number, most: number) => least + random() * (most - least);

/** Coins fall to the ground of a box, jump once and lie there for a moment. */
export function dropCoins(box: Node, count: number) {
  for (let i = 0; i < count; i++) {
    const coin = box.addChild(Object.assign(new Image(), { skin: COIN, anchorX: 0.5, anchorY: 0.5, alpha: 0 }));
    coin.size(SIZE, SIZE);
    const x = between(-SPREAD, SPREAD);
    coin.pos(x * 0.6, -between(HEIGHT / 2, HEIGHT));
    const delay = (i / count) * ALL_MS;
    tween(coin, { alpha: 1 }, 80, { delay });
    tween(coin, { x, angle: between(-360, 360) }, FALL_MS * 2, { delay, ease: ease.quadOut });
    const vanish = () => tween(coin, { alpha: 0 }, REST_MS, { delay: REST_MS, done: () => coin.destroy() });
    tween(coin, { y: between(0, 24) }, FALL_MS * 2, { delay, ease: ease.bounceOut, done: vanish });
  }
}
