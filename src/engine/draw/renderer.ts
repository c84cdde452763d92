import type { Renderer } from "pixi.js";
import { teachShining } from "./shine.ts";

/** Draws the page. Tests and tools under Node have none, so what needs it does nothing there. */
export let renderer: Renderer | undefined;

/** Screen pixels of a stage unit. */
export let sharpness = 1;

export function setSharpness(pixels: number) {
  sharpness = pixels;
}

/** Adds the blend mode "mask": the alpha of what is drawn decides how much of the picture below stays. */
function addMaskBlend(state: any, gl: WebGLRenderingContext) {
  state.blendModesMap.mask = [gl.ZERO, gl.SRC_ALPHA];
}

/**
 * A picture that is made on the way ends where it began. PixiJS goes back to the last target that was pushed, which
 * passes over the texture of a filter: masked parts of a gray node would land on the screen.
 */
function returnToTarget({ renderTarget: targets }: Renderer) {
  const before: (ReturnType<typeof targets.getBindState> | undefined)[] = [];
  const { push, pop, renderStart } = targets;
  targets.renderStart = (options) => {
    before.length = 0;
    renderStart.call(targets, options);
  };
  targets.push = (...options: any[]) => {
    before.push(targets.renderSurface ? targets.getBindState() : undefined);
    return push.apply(targets, options as [any]);
  };
  targets.pop = () => {
    const last = pop.call(targets);
    const begun = before.pop();
    return begun && begun.target !== targets.renderSurface ? targets.bind(begun) : last;
  };
}

export function setRenderer(next: Renderer) {
  renderer = next;
  returnToTarget(next);
  if (!("gl" in next)) return;
  teachShining(next.limits.maxBatchableTextures);
  const contextChange = () => addMaskBlend(next.state, next.gl);
  next.runners.contextChange.add({ contextChange });
  contextChange();
}
