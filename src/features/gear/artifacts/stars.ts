import type { Image } from "../../../engine/controls/Image.ts";

/** Stars come in threes, each three with a picture of its own. */
const ROW = 3;
const LAST_ROW = 4;

function rowOf(star: number): { row: number; lit: number } {
  const row = Math.min(Math.floor(Math.max(0, star - 1) / ROW), LAST_ROW);
  return { row: row + 1, lit: star - row * ROW };
}

/** Shows as many of the three images as there are stars. */
export function showStars(images: readonly Image[], star: number) {
  const { row, lit } = rowOf(star);
  for (const [i, image] of images.entries()) {
    image.visible = i < lit;
    image.skin = `res/artifacts/artifact_star${row}.png`;
  }
}

/** Shows all three, dark ones in the place of stars that are still to be won. */
export function showStarsToWin(images: readonly Image[], star: number) {
  const { row, lit } = rowOf(star);
  for (const [i, image] of images.entries()) image.skin = `res/artifacts/addStar${row}_${i < lit ? 1 : 2}.png`;
}
