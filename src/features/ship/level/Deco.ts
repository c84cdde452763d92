import { Image } from "../../../engine/controls/Image.ts";
import type { CarrierLayers } from "./shipPlan.ts";
import { CarrierRoomLayer } from "./shipPlan.ts";

/** A piece of furniture before it has its place. */
export interface DecoConfig {
  /** Path of its picture. */
  view: string;
  layer: CarrierRoomLayer;
}

/** What stands on the floor is placed by its foot. */
export function createDecoView({ view, layer }: DecoConfig): Image {
  const image = new Image();
  image.skin = view;
  image.anchorX = 0;
  image.anchorY = layer === CarrierRoomLayer.Floor ? 1 : 0;
  return image;
}

/** A piece of furniture in its place. */
export class Deco {
  private image?: Image = undefined;

  constructor(
    readonly cfg: DecoConfig,
    readonly x: number,
    readonly y: number,
    /** Order within its layer. */
    readonly z: number,
  ) {}

  createView(layers: CarrierLayers) {
    this.image = layers[this.cfg.layer].addChild(createDecoView(this.cfg));
    this.image.zIndex = this.z;
    this.image.pos(this.x, this.y);
  }

  destroyView() {
    this.image?.destroy();
    this.image = undefined;
  }
}
