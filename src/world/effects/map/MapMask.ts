/*
 * Lays a picture or a flat colour over the world's mask layer. A colour is drawn once into the
 * layer itself, in world coordinates. A picture is a child node that fades in to STRENGTH and has
 * to be fitted to the camera again whenever the view moves, so follow() belongs in each frame.
 */
import { resPaths } from "../../../common/resPaths.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { stopTweens, tween } from "../../../engine/Tween.ts";
import type { World } from "../../World.ts";
import { WorldLayerType } from "../../WorldType.ts";
import { FADE_MS, isColor } from "./values.ts";

const STRENGTH = 0.8;

/** A picture or a colour that lies over the ground, behind everybody. */
export class MapMask {
  private name = "";
  private picture?: Image = undefined;

  constructor(private readonly world: World) {}

  private get layer() {
    return this.world.getRoot(WorldLayerType.Mask);
  }

  change(value: string) {
    if (value === this.name) return;
    this.layer.draw.clear();
    if (value === "clear") this.fadeAway();
    else if (isColor(value)) {
      const { x, y, width, height } = this.world.camera.rect ?? this.world.level.rect;
      this.layer.draw.rect(x, y, width, height, value);
    } else this.show(value);
  }

  private fadeAway() {
    this.name = "";
    const { picture } = this;
    // Let go before the fade ends, so that follow() leaves the old picture alone and a show() in
    // the meantime makes a new one.
    this.picture = undefined;
    if (picture) tween(picture, { alpha: 0 }, FADE_MS, { replace: true, done: () => picture.destroy() });
  }

  private show(name: string) {
    this.name = name;
    this.picture ??= this.layer.addChild(Object.assign(new Image(), { alpha: 0 }));
    stopTweens(this.picture);
    this.picture.alpha = 0;
    this.picture.skin = resPaths.RES_MAP_IMAGE_PATH + name;
    this.follow();
    tween(this.picture, { alpha: STRENGTH }, FADE_MS);
  }

  /** Keeps the picture on the whole view. */
  follow() {
    const { camera } = this.world;
    if (!this.picture || !(camera.scale > 0)) return;
    const { stageWorldWidth: width, stageWorldHeight: height, x, y } = camera;
    // The camera's x and y are the middle of the view: at x 1000 with a width of 800 the left edge
    // is 600.
    this.picture.size(width, height).pos(x - width / 2, y - height / 2);
  }
}
