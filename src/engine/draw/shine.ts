import type { Sprite } from "pixi.js";
import { generateTextureBatchBitGl } from "pixi.js";

/** Stands where a picture says whether it is rounded to whole pixels (1). */
const SHINES = 2;

/** Lets the renderer draw pictures that add their light, and those that cover what is behind them, in one go. */
export function teachShining(picturesInBatch: number) {
  generateTextureBatchBitGl(picturesInBatch).vertex!.end += `if (aTextureIdAndRound.x == ${SHINES}.) vColor.a = 0.;`;
}

/** Adds the picture's light to what is behind it, like the blend mode "add". To be called before it is first drawn. */
export function shine(picture: Sprite) {
  (picture as any)._roundPixels = SHINES;
}
