/**
 * Grows one shared index array on demand and hands out views of its start, kept by tile count.
 * Views cut before a growth stay usable, since a tile's numbers are the same in every array.
 */
const slices = new Map<number, Uint32Array>();
let indices = new Uint32Array();

/** Corner numbers of tiles: two triangles each. All meshes share them. */
export const IndexCache = {
  getSlice(tileNum: number): Uint32Array {
    let slice = slices.get(tileNum);
    if (!slice) {
      IndexCache.reserve(tileNum);
      slice = indices.subarray(0, tileNum * 6);
      slices.set(tileNum, slice);
    }
    return slice;
  },

  reserve(tileNum: number) {
    if (indices.length >= tileNum * 6) return;
    // Twice the need: 3 tiles get 36 numbers, enough for 6.
    indices = new Uint32Array(tileNum * 12);
    for (let i = 0, corner = 0; i < indices.length; corner += 4) {
      indices[i++] = corner;
      indices[i++] = corner + 1;
      indices[i++] = corner + 2;
      indices[i++] = corner;
      indices[i++] = corner + 2;
      indices[i++] = corner + 3;
    }
  },
};
