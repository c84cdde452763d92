/*
 * Gathers the sample game's pictures into one record by path. The kit's pictures are built here
 * from its table of sizes, the others come from their own modules; on equal paths the later group
 * wins.
 */
import type { SkinName } from "../theme/kit.ts";
import { kit, skinPath } from "../theme/kit.ts";
import { kitDrawings } from "./kit.ts";
import type { Pictures } from "./Picture.ts";
import { moved } from "./paint/brush.ts";
import { screenPictures } from "./screens/index.ts";
import { tablePictures } from "./tablePictures.ts";

interface Skin {
  width: number;
  height: number;
  grid?: [number, number, number, number];
  states?: number;
}

function kitPictures(): Pictures {
  const pictures: Pictures = {};
  for (const [name, { width, height, grid, states = 1 }] of Object.entries(kit) as [SkinName, Skin][]) {
    pictures[skinPath(name)] = {
      width,
      height: height * states,
      grid,
      draw(pen) {
        // States are stacked downwards in one picture: three of height 40 start at 0, 40 and 80.
        for (let state = 0; state < states; state++) {
          moved(pen, 0, state * height, {}, () => kitDrawings[name](pen, width, height, state));
        }
      },
    };
  }
  return pictures;
}

/** All pictures of the sample game. */
export const allPictures = (): Pictures => ({ ...kitPictures(), ...tablePictures(), ...screenPictures() });
