import type { Texture } from "pixi.js";
import { resPaths } from "../../common/resPaths.ts";
import type { Row } from "../../config/rows.ts";
import { loader } from "../../engine/Loader.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import type { TMXWorld } from "../map/TMXWorld.ts";
import { Level } from "./Level.ts";
import type { MiddleLayer } from "./MiddleLayer.ts";

enum Layout {
  /** A band of the picture side by side with itself. */
  Band = 1,
  /** The whole picture as large as the map allows. */
  Whole = 2,
}

const HALF = 0.5;

/** Holds the picture as long as the node that shows it. */
function load(node: Node, name: string, draw: (picture: Texture) => void) {
  const show = (picture?: Texture) => picture && !node.destroyed && draw(picture);
  const request = loader.load<Texture>(resPaths.RES_MAP_IMAGE_PATH + name, show, { untilCancelled: true });
  node.once("destroyed", () => request.cancel());
}

/** The picture behind everything. It stands still in the middle of the screen, and covers it whatever its shape. */
export function makeBackgroundSprite(name: string, scale: number): Node | undefined {
  if (!name) return undefined;
  const sprite = new Node();
  load(sprite, name, (picture) => {
    sprite.draw.texture(picture, -picture.width / 2, -picture.height / 2);
    const cover = () => {
      sprite.scale.set(Math.max(scale, stage.width / picture.width, stage.height / picture.height));
      sprite.pos(stage.width / 2, stage.height / 2);
    };
    cover();
    stage.on("resize", cover);
    sprite.once("destroyed", () => stage.off("resize", cover));
  });
  return sprite;
}

/** A parallax layer as large as the placed maps. `fixedRatio` is the share of their height that a band fills. */
export function makeMiddle(
  { width, height }: TMXWorld,
  name: string,
  distanceScale = HALF,
  layout = Layout.Band,
  fixedRatio = 1,
  maskColor?: string,
): MiddleLayer {
  const layer = Object.assign(new Node().size(width, height), { __distanceScale: distanceScale }) as MiddleLayer;
  if (!name) return layer;
  load(layer, name, (picture) => {
    const aspect = picture.width / picture.height;
    if (layout === Layout.Band) {
      const bandHeight = height * fixedRatio;
      const tile = bandHeight * aspect;
      const top = (height - bandHeight) / 2;
      const count = Math.ceil(width / tile + 2) + 1;
      layer.ttw = tile;
      for (let i = 0; i < count; i++) layer.draw.texture(picture, (i - 1) * tile, top, tile, bandHeight);
      if (maskColor) layer.draw.rect(-tile, top, count * tile, bandHeight, maskColor);
    } else if (layout === Layout.Whole) {
      const drawnWidth = Math.min(width, height * aspect);
      const drawnHeight = drawnWidth / aspect;
      const [left, top] = [(width - drawnWidth) / 2, (height - drawnHeight) / 2];
      layer.ttw = drawnWidth;
      layer.draw.texture(picture, left, top, drawnWidth, drawnHeight);
      if (maskColor) layer.draw.rect(left, top, drawnWidth, drawnHeight, maskColor);
    }
  });
  return layer;
}

/** One layer for each picture, the farthest first. What a list leaves out takes its usual value. */
export const refreshMiddleSp = (
  world: TMXWorld,
  middles: readonly string[],
  scales: readonly number[],
  fixedRatios: readonly number[],
  layouts: readonly number[],
  maskColors: readonly string[] = [],
): MiddleLayer[] =>
  middles.map((name, i) =>
    makeMiddle(
      world,
      name,
      scales[i] || undefined,
      layouts[i] || undefined,
      fixedRatios[i] || undefined,
      maskColors[i] || undefined,
    ),
  );

/** A level on the placed maps, with the pictures that a row of the map table puts behind it. */
export function makeLevel(world: TMXWorld, row: Row<"map">): Level {
  const middles = refreshMiddleSp(world, row.middle, row.middleScale, row.middleFixedRatio, row.middleType);
  return new Level(world, makeBackgroundSprite(row.bg, row.bgScale), middles, row.middleSpeed);
}
