import type { Texture } from "pixi.js";
import { Mesh, MeshGeometry } from "pixi.js";

const geometryFor = (numbers: number, indices: number) =>
  new MeshGeometry({
    positions: new Float32Array(numbers),
    uvs: new Float32Array(numbers),
    indices: new Uint32Array(indices),
  });

/** Textured triangles. The arrays are copied, so the caller may go on using them. */
export class Triangles extends Mesh<MeshGeometry> {
  /** With room for this many rectangles; more is made when it is needed. */
  constructor(rectangles = 1) {
    super({ geometry: geometryFor(rectangles * 8, rectangles * 6) });
  }

  /** `uvs` run from 0 to 1 over the whole picture. */
  set(texture: Texture, points: ArrayLike<number>, uvs: ArrayLike<number>, indices: ArrayLike<number>) {
    if (this.geometry.positions.length < points.length || this.geometry.indices.length < indices.length) {
      const old = this.geometry;
      this.geometry = geometryFor(points.length, indices.length);
      old.destroy(true);
    }
    const { geometry } = this;
    geometry.positions.set(points);
    geometry.uvs.set(uvs);
    geometry.indices.set(indices);
    // Room left over from a longer list holds triangles without area, which must not widen the bounds.
    geometry.positions.fill(0, points.length);
    geometry.indices.fill(0, indices.length);
    geometry.getBuffer("aPosition").update();
    geometry.getBuffer("aUV").update();
    geometry.indexBuffer.update();
    this.texture = texture;
  }

  override destroy(options?: Parameters<Mesh["destroy"]>[0]) {
    const { geometry } = this;
    super.destroy(options);
    geometry?.destroy(true);
  }
}
