import type { Texture } from "pixi.js";

/** Widths of the borders that keep their size. */
export type Borders = readonly [top: number, right: number, bottom: number, left: number];

type Piece = [start: number, length: number, pictureStart: number, pictureLength: number];

/** Cuts a side into its two borders, drawn at `scale`, and what lies between. */
function cuts(size: number, picture: number, first: number, last: number, scale: number, repeats: boolean): Piece[] {
  const start = first * scale;
  const end = size - last * scale;
  const middle = picture - first - last;
  const pieces: Piece[] = [[0, start, 0, first]];
  if (repeats && middle > 0) {
    for (let at = start; at < end; at += middle) {
      const length = Math.min(middle, end - at);
      pieces.push([at, length, first, length]);
    }
  } else {
    // Squeezed pictures are drawn from blurred copies, which let their neighbours in the sheet shine through.
    const length = Math.min(middle, end - start);
    pieces.push([start, end - start, first + (middle - length) / 2, length]);
  }
  pieces.push([end, size - end, picture - last, last]);
  return pieces.filter(([, length]) => length > 0);
}

/** Of a trimmed picture only what was kept can be drawn: beside it the sheet holds other pictures. */
function kept(pieces: Piece[], from?: number, size = 0): Piece[] {
  if (from === undefined) return pieces;
  return pieces.flatMap(([start, length, pictureStart, pictureLength]): Piece[] => {
    const first = Math.max(pictureStart, from);
    const last = Math.min(pictureStart + pictureLength, from + size);
    const scale = length / pictureLength;
    return last > first ? [[start + (first - pictureStart) * scale, (last - first) * scale, first, last - first]] : [];
  });
}

/** Triangles of a picture whose borders keep their size and whose middle is repeated or stretched. */
export function tile(
  texture: Texture,
  [top, right, bottom, left]: Borders,
  width: number,
  height: number,
  repeats = true,
) {
  const points: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  // Where there is no room for the borders they become smaller, and stay in shape.
  const scale = Math.min(1, width / (left + right || 1), height / (top + bottom || 1));
  const { trim } = texture;
  const columns = kept(cuts(width, texture.width, left, right, scale, repeats), trim?.x, trim?.width);
  const rows = kept(cuts(height, texture.height, top, bottom, scale, repeats), trim?.y, trim?.height);
  for (const [y, h, v, vh] of rows) {
    for (const [x, w, u, uw] of columns) {
      const first = points.length / 2;
      points.push(x, y, x + w, y, x + w, y + h, x, y + h);
      const u0 = u / texture.width;
      const u1 = (u + uw) / texture.width;
      const v0 = v / texture.height;
      const v1 = (v + vh) / texture.height;
      uvs.push(u0, v0, u1, v0, u1, v1, u0, v1);
      indices.push(first, first + 1, first + 2, first, first + 2, first + 3);
    }
  }
  return { points, uvs, indices };
}
