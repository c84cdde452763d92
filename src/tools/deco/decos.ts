import { Image } from "../../engine/controls/Image.ts";

export enum Layer {
  Floor = 0,
  Wall = 1,
  Ceiling = 2,
  Hint = 3,
}

export interface DecoConfig {
  layer: Layer;
  url: string;
}

/** The point of a picture that a decoration's place means, as shares of its size. */
const kDecoRoomLayerConfigs = {
  [Layer.Floor]: { anchorX: 0, anchorY: 1 },
  [Layer.Wall]: { anchorX: 0, anchorY: 0 },
  [Layer.Ceiling]: { anchorX: 0, anchorY: 0 },
  [Layer.Hint]: { anchorX: 0, anchorY: 0 },
};

const three = (layer: Layer, name: string): DecoConfig[] =>
  [1, 2, 3].map((number) => ({ layer, url: `dynamic/datas/deco/${name}${number}.png` }));

/** What the keys 1 to 9 stand for. */
export const cfgs = [...three(Layer.Floor, "floor"), ...three(Layer.Wall, "wall"), ...three(Layer.Ceiling, "ceil")];

export function createDecoView({ layer, url }: DecoConfig): Image {
  const image = new Image();
  image.skin = url;
  return Object.assign(image, kDecoRoomLayerConfigs[layer]);
}
