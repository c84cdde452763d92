import type { InstructionSet, Renderer, RenderPipe } from "pixi.js";
import { ExtensionType, extensions } from "pixi.js";
import type { TextView } from "./TextView.ts";
import { VISIBLE } from "./TextView.ts";

/** Hands texts to the renderer, in one batch with the pictures around them. */
class TextPipe implements RenderPipe<TextView> {
  static extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes, ExtensionType.CanvasPipes],
    name: "laidOutText",
  };

  constructor(private readonly renderer: Renderer) {}

  addRenderable(text: TextView, instructions: InstructionSet) {
    text.paint(this.renderer);
    this.renderer.renderPipes.batch.addToBatch(text.quadFor(this.renderer), instructions);
  }

  /** The text has moved. */
  updateRenderable(text: TextView) {
    const quad = text.quadFor(this.renderer);
    quad._batcher.updateElement(quad);
  }

  /** The text has changed. Answers whether the batch must be put together anew. */
  validateRenderable(text: TextView): boolean {
    if (text.globalDisplayStatus < VISIBLE) return false;
    text.paint(this.renderer);
    const quad = text.quadFor(this.renderer);
    return !quad._batcher?.checkAndUpdateTexture(quad, quad.texture);
  }

  destroy() {}
}

extensions.add(TextPipe);
