import { Rectangle, Texture } from "pixi.js";

const parts = new WeakMap<Texture, Map<string, Texture>>();

/**
 * A rectangle of a picture, counted in its uncut size. The same part is one texture for everybody, because each texture
 * that is made stays known to its picture.
 */
export function partOf(picture: Texture, x: number, y: number, width: number, height: number): Texture {
  let known = parts.get(picture);
  if (!known) parts.set(picture, (known = new Map()));
  const key = `${x},${y},${width},${height}`;
  let part = known.get(key);
  if (!part) known.set(key, (part = cutOut(picture, x, y, width, height)));
  return part;
}

function cutOut({ source, frame, trim }: Texture, x: number, y: number, width: number, height: number): Texture {
  const orig = new Rectangle(0, 0, width, height);
  if (!trim) return new Texture({ source, orig, frame: new Rectangle(frame.x + x, frame.y + y, width, height) });
  // The empty borders of the picture are not in its sheet.
  const left = Math.max(x, trim.x);
  const top = Math.max(y, trim.y);
  const right = Math.min(x + width, trim.x + trim.width);
  const bottom = Math.min(y + height, trim.y + trim.height);
  if (right <= left || bottom <= top) return Texture.EMPTY;
  return new Texture({
    source,
    orig,
    frame: new Rectangle(frame.x + left - trim.x, frame.y + top - trim.y, right - left, bottom - top),
    trim: new Rectangle(left - x, top - y, right - left, bottom - top),
  });
}
