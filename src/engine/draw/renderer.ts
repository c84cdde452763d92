import type { Renderer } from "pixi.js";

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

export function setRenderer(next: Renderer) {
  renderer = next;
  if (!("gl" in next)) return;
  const contextChange = () => addMaskBlend(next.state, next.gl);
  next.runners.contextChange.add({ contextChange });
  contextChange();
}
