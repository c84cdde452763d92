import type { Matrix } from "pixi.js";
import { Sprite, Texture } from "pixi.js";

/** Shows a slot's picture where the pose has put it. */
export class SlotSprite extends Sprite {
  constructor(private readonly matrix: Matrix) {
    super(Texture.EMPTY);
    this.anchor.set(0.5);
  }

  /** To be called when the matrix has changed. */
  moved() {
    (this as any)._onUpdate();
  }

  override updateLocalTransform() {
    this.localTransform.copyFrom(this.matrix);
  }
}
