import type { ImageSource, WebGLRenderer } from "pixi.js";
import { renderer } from "./renderer.ts";

/** Points that go to the graphics card at a time. Meanwhile the game stands still: a phone needs some milliseconds. */
const PIECE = 512 * 1024;

/** Unknown to the renderer, which then only makes room for the picture. */
const LATER = "later";

/** Lets whatever waits have its turn first, the next frame among it. */
const nextTurn = () => new Promise((resolve) => setTimeout(resolve));

/** Gives a picture to the graphics card while nobody shows it yet, a large one piece by piece. */
export async function upload(source: ImageSource) {
  if (!renderer) return;
  const { texture, gl, context } = renderer as WebGLRenderer;
  const { pixelWidth: width, pixelHeight: height, uploadMethodId } = source;
  const rows = Math.ceil(PIECE / width);
  if (rows >= height || context.webGLVersion === 1) return texture.initSource(source);
  source.uploadMethodId = LATER;
  texture.initSource(source);
  source.uploadMethodId = uploadMethodId;
  /** The renderer knows what it has bound, so that stays. */
  const withSource = (change: () => void) => {
    const bound = gl.getParameter(gl.TEXTURE_BINDING_2D);
    gl.bindTexture(gl.TEXTURE_2D, texture.getGlSource(source).texture);
    change();
    gl.bindTexture(gl.TEXTURE_2D, bound);
  };
  for (let y = 0; y < height; y += rows) {
    await nextTurn();
    withSource(() => {
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, y);
      const count = Math.min(rows, height - y);
      gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, y, width, count, gl.RGBA, gl.UNSIGNED_BYTE, source.resource as ImageBitmap);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    });
  }
  withSource(() => gl.generateMipmap(gl.TEXTURE_2D));
}
