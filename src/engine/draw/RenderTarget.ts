import type { Matrix } from "pixi.js";
import { RenderTexture } from "pixi.js";
import type { Node } from "../Node.ts";
import type { Paint } from "./paint.ts";
import { renderer } from "./renderer.ts";

/**
 * A picture that nodes are drawn into, to be shown like any other by its `texture`. It is empty again when the browser
 * has taken the graphics context away, so it is for what is drawn often.
 */
export class RenderTarget {
  readonly texture: RenderTexture;

  constructor(width: number, height: number, resolution = 1) {
    this.texture = RenderTexture.create({ width, height, resolution });
  }

  resize(width: number, height: number) {
    this.texture.resize(width, height);
  }

  /** Draws `node` with all in it, placed by `transform` in place of its own place. `clear` wipes with a colour first. */
  draw(node: Node, transform?: Matrix, clear?: Paint) {
    renderer?.render({
      container: node,
      target: this.texture,
      transform,
      clear: clear !== undefined,
      clearColor: clear,
    });
  }

  destroy() {
    this.texture.destroy(true);
  }
}
