/*
 * Feeds a world's light root with its ambient colour, the light of the leading hero and the lights
 * placed on the map. Colours come as text and go through one parser, which gives undefined for
 * empty text so that each caller can fall back on its own default.
 */
import type { Color3f } from "../effects/light/LightSprite.ts";
import type { MapMark } from "../level/mapObjects.ts";
import { propertyNumber, propertyText } from "../level/mapObjects.ts";
import type { World } from "../World.ts";

const EFFECTS = "dynamic/datas/effect/";
/** Of maps that don't tell their own. */
const DUSK: Color3f = [0.5, 0.5, 0.5];

/** "#RRGGBB" or "#AARRGGBB" as red, green, blue and alpha from 0 to 1. */
export function parseTiledColor(text = ""): [number, number, number, number] | undefined {
  if (!text) return undefined;
  if (text.length !== 7 && text.length !== 9) throw new Error(`unknow tiled color length ${text.length}`);
  // Text without alpha gets "ff" in front, so both lengths split into four pairs with alpha first.
  // "#80ff0000" gives 128, 255, 0, 0, each divided by 255, and returns as [1, 0, 0, 0.502].
  const [alpha, red, green, blue] = (text.length === 7 ? `#ff${text.slice(1)}` : text)
    .slice(1)
    .match(/../g)!
    .map((pair) => Number.parseInt(pair, 16) / 255);
  return [red, green, blue, alpha];
}

/** The colour of what no light reaches. */
export function loadAmbient({ lightRoot }: World, text?: string) {
  const color = parseTiledColor(text);
  // Alpha is dropped here, since the ambient light has three parts only.
  lightRoot.ambient = color ? [color[0], color[1], color[2]] : DUSK;
}

/** The hero in the player's hand carries a light, wherever it is dark. */
export function addPlayerLight(world: World) {
  // Looked up at each reading of x or y, so the light follows whichever actor is the light actor
  // by then. With none, or a destroyed one, both are NaN.
  const carrier = () => (world.lightActor?.isDestroyed ? undefined : world.lightActor);
  world.lightRoot.pushLight({
    url: `${EFFECTS}scene/player_light.png`,
    get x() {
      return carrier()?.x ?? Number.NaN;
    },
    get y() {
      const actor = carrier();
      // Half the height is taken off: y 600 and height 200 put the light at 500.
      return actor ? actor.y - actor.height / 2 : Number.NaN;
    },
    scaleX: 1,
    scaleY: 1,
    rotation: 0,
    speed: 1,
    alpha: 1,
  });
}

export function addLight({ lightRoot }: World, object: MapMark, x: number, y: number) {
  const url = propertyText(object, "url");
  if (!url.trim()) return;
  const color = parseTiledColor(propertyText(object, "color"));
  // A scale or speed of 0 counts as 1. The colour's own alpha wins even when it is 0; the "alpha"
  // property is used only without a colour.
  lightRoot.pushLight({
    url: EFFECTS + url,
    x,
    y,
    scaleX: propertyNumber(object, "scaleX") || 1,
    scaleY: propertyNumber(object, "scaleY") || 1,
    rotation: object.rotation ?? 0,
    speed: propertyNumber(object, "speed") || 1,
    color3f: color && [color[0], color[1], color[2]],
    alpha: color?.[3] ?? (propertyNumber(object, "alpha") || 1),
  });
}
