/*
 * Keeps decorations as fixed data and gives them pictures on demand. A room starts either with a
 * curtain or with a list of decorations, and each picture is added to a layer passed in by the
 * caller. Destroying views leaves the data intact, so a room can be handed on for furnishing
 * afterwards.
 */
import { Rectangle } from "pixi.js";
import { Image } from "../../engine/controls/Image.ts";
import type { Node } from "../../engine/Node.ts";
import type { DecoConfig } from "./decos.ts";
import { createDecoView, Layer } from "./decos.ts";

/** A decoration at rest. */
export class Deco {
  private view?: Image = undefined;

  constructor(
    readonly cfg: DecoConfig,
    readonly x: number,
    readonly y: number,
    readonly z: number,
  ) {}

  createView(layers: readonly Node[]) {
    // Calling this twice replaces the picture instead of leaving a second one in the layer.
    this.destroyView();
    this.view = createDecoView(this.cfg);
    this.view.pos(this.x, this.y);
    this.view.zIndex = this.z;
    layers[this.cfg.layer].addChild(this.view);
  }

  destroyView() {
    this.view?.destroy();
    this.view = undefined;
  }
}

/** A room at rest. Until somebody has been in it a curtain hangs there. */
export class DecoRoom {
  readonly rect: Rectangle;
  decos?: readonly Deco[] = undefined;
  private curtain?: Image = undefined;

  constructor(
    readonly slotID: number,
    { x, y, width, height }: Rectangle,
  ) {
    this.rect = new Rectangle(x, y, width, height);
  }

  createDecoViews(layers: readonly Node[], decos: readonly Deco[]) {
    this.destroyDecoViews();
    this.decos = [...decos];
    for (const deco of decos) deco.createView(layers);
  }

  createCurtainView(layers: readonly Node[], url: string) {
    this.destroyCurtainView();
    const { x, y, width, height } = this.rect;
    this.curtain = new Image();
    this.curtain.skin = url;
    this.curtain.pos(x + width / 2, y + height / 2);
    const ceiling = layers[Layer.Ceiling];
    ceiling.addChild(this.curtain);
    // Drawn on the layer itself, not on the curtain, so the frame remains when the curtain is
    // destroyed.
    ceiling.draw.rect(x, y, width, height, undefined, "#00FF00", 4);
  }

  destroyCurtainView() {
    this.curtain?.destroy();
    this.curtain = undefined;
  }

  destroyDecoViews() {
    // `decos` is undefined until `createDecoViews` has run, and stays set after this.
    for (const deco of this.decos ?? []) deco.destroyView();
  }

  destroyViews() {
    this.destroyCurtainView();
    this.destroyDecoViews();
  }
}
