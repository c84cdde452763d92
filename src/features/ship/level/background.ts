/*
 * Draws what lies behind the rooms: a wide sky, then floors and decks of pillars, lifts and empty
 * rooms. The sky and a blank node are added at once, and the decks are drawn into that node when
 * all pictures have loaded. The pictures belong to one loader group, which is released when the
 * node is destroyed.
 */
import type { Texture } from "pixi.js";
import { resPaths } from "../../../common/resPaths.ts";
import { Image } from "../../../engine/controls/Image.ts";
import type { Drawing } from "../../../engine/draw/Drawing.ts";
import { loader } from "../../../engine/Loader.ts";
import { Node } from "../../../engine/Node.ts";
import { Consts } from "../../../world/Consts.ts";
import type { World } from "../../../world/World.ts";
import { WorldLayerType } from "../../../world/WorldType.ts";

const { CarrierRoomWidth, CarrierRoomHeight } = Consts;

const SKY = `${resPaths.RES_MAP_IMAGE_PATH}sky_harbour.webp`;
/** How far the sky reaches beyond the ship. */
const OVERHANG = 1000;
/**
 * The order fixes the file numbers in `urlOf`: "elevator" is picture 1 and "empty" picture 4.
 */
const PICTURES = ["elevator", "pillar", "floor", "empty"] as const;
const GROUP = "carrierLevel";
/** Rooms of a deck behind which a lift runs. */
const LIFTS = [2, 5];

type Textures = Record<(typeof PICTURES)[number], Texture>;

const urlOf = (i: number) => `res/carrier/carrier_${i + 1}.png`;

function drawFloors(pen: Drawing, { floor }: Textures, width: number, height: number) {
  // `<=` lets a floor close the ship at its lower edge when the decks fit its height exactly.
  for (let y = 0; y <= height; y += floor.height + CarrierRoomHeight)
    for (let x = 0; x < width; x += floor.width)
      pen.texture(floor, x, y, Math.min(floor.width, width - x), floor.height);
}

/** Rooms stand between pillars. */
function drawDeck(pen: Drawing, { elevator, pillar, empty }: Textures, y: number, width: number) {
  // Returns where the next picture begins, even if this one starts past the edge and isn't drawn.
  const stand = (picture: Texture, x: number, room = picture.width) => {
    if (x < width) pen.texture(picture, x, y, room, CarrierRoomHeight);
    return x + room;
  };
  for (let x = 0, n = 0; x < width; n++) {
    x = stand(pillar, x);
    // `n` counts the rooms already standing, so a lift comes after two and after five rooms, with
    // a pillar on both sides.
    if (LIFTS.includes(n)) x = stand(pillar, stand(elevator, x));
    // The last pillar ends the deck.
    if (x + CarrierRoomWidth > width) return;
    x = stand(empty, x, CarrierRoomWidth);
  }
}

/** The sky, and the decks of a ship that is cut open. */
export function createCarrierBG(world: World) {
  const { width, height } = world.level;
  const root = world.getRoot(WorldLayerType.SceneUI);
  const sky = root.addChild(new Image());
  sky.skin = SKY;
  // Starts 1000 before the ship and ends 1000 after it: a ship 3000 wide gets a sky of 5000.
  sky.size(width + 2 * OVERHANG, height + 2 * OVERHANG).pos(-OVERHANG, -OVERHANG);
  const decks = root.addChild(new Node()).size(width, height);
  const urls = PICTURES.map((_, i) => urlOf(i));
  const request = loader.loadAll(
    urls,
    (hasAll) => {
      // If one picture is missing, no deck is drawn at all and the sky stands alone.
      if (!hasAll) return;
      const textures = Object.fromEntries(PICTURES.map((name, i) => [name, loader.get<Texture>(urls[i])!])) as Textures;
      const pen = decks.draw;
      drawFloors(pen, textures, width, height);
      const step = textures.floor.height + CarrierRoomHeight;
      // Each deck starts under its floor. With floors 20 high and rooms 300 high, floors lie at 0
      // and 320, decks at 20 and 340.
      for (let y = textures.floor.height; y < height; y += step) drawDeck(pen, textures, y, width);
    },
    { group: GROUP },
  );
  decks.once("destroyed", () => {
    // Loading may still be under way, and its callback would draw into a destroyed node.
    request.cancel();
    loader.releaseGroup(GROUP);
  });
}
