import type { Texture } from "pixi.js";

/** Widths of the borders that keep their size. */
export type Borders = readonly [top: number, right: number, bottom: number, left: number];

/** Cuts a side into pieces: start and length in the drawing, start and length in the picture. */
function cuts(size: number, picture: number, first: number, last: number): number[][] {
  const middle = picture - first - last;
  const pieces = [[0, first, 0, first]];
  for (let at = first; middle > 0 && at < size - last; at += middle) {
    const length = Math.min(middle, size - last - at);
    pieces.push([at, length, first, length]);
  }
  pieces.push([Math.max(first, size - last), last, picture - last, last]);
  return pieces.filter(([, length]) => length > 0);
}

/** Triangles of a picture whose borders keep their size and whose middle is repeated. */
export function tile(texture: Texture, [top, right, bottom, left]: Borders, width: number, height: number) {
  const points: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  for (const [y, h, v, vh] of cuts(height, texture.height, top, bottom)) {
    for (const [x, w, u, uw] of cuts(width, texture.width, left, right)) {
      const first = points.length / 2;
      points.push(x, y, x + w, y, x + w, y + h, x, y + h);
      const [u0, u1, v0, v1] = [
        u / texture.width,
        (u + uw) / texture.width,
        v / texture.height,
        (v + vh) / texture.height,
      ];
      uvs.push(u0, v0, u1, v0, u1, v1, u0, v1);
      indices.push(first, first + 1, first + 2, first, first + 2, first + 3);
    }
  }
  return { points, uvs, indices };
}
