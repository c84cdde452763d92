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
    for (const quad of text.quadsFor(this.renderer)) this.renderer.renderPipes.batch.addToBatch(quad, instructions);
  }

  /** The text has moved. */
  updateRenderable(text: TextView) {
    for (const quad of text.quadsFor(this.renderer)) quad._batcher.updateElement(quad);
  }

  /** The text has changed. Answers whether the batch must be put together anew. */
  validateRenderable(text: TextView): boolean {
    if (text.globalDisplayStatus < VISIBLE) return false;
    const quads = text.quadsFor(this.renderer);
    const { length } = quads;
    text.paint(this.renderer);
    return quads.length !== length || quads.some((quad) => !quad._batcher?.checkAndUpdateTexture(quad, quad.texture));
  }

  destroy() {}
}

extensions.add(TextPipe);
