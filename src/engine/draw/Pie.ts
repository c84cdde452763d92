import { Mesh, MeshGeometry } from "pixi.js";
import type { Paint } from "./paint.ts";
import { setPaint } from "./paint.ts";

const STEPS = 48;
const fan = new Uint32Array(Array.from({ length: STEPS }, (_, i) => [0, i + 1, i + 2]).flat());

/** Writes `steps` + 1 points of an arc in degrees, 0 to the right, going round clockwise if `end` is the larger. */
export function arcPoints(
  out: Float32Array | number[],
  radius: number,
  start: number,
  end: number,
  steps = STEPS,
  at = 0,
) {
  const sweep = Math.max(-360, Math.min(360, end - start));
  for (let i = 0; i <= steps; i++) {
    const angle = ((start + (sweep * i) / steps) * Math.PI) / 180;
    out[at + i * 2] = Math.cos(angle) * radius;
    out[at + i * 2 + 1] = Math.sin(angle) * radius;
  }
}

/** A slice of a disc that may change every frame: its points are moved, nothing is built again. */
export class Pie extends Mesh<MeshGeometry> {
  constructor() {
    // Texture points must not be shared with a mesh that writes them.
    super({ geometry: new MeshGeometry({ positions: new Float32Array((STEPS + 2) * 2), indices: fan }) });
  }

  /** Degrees, 0 to the right and clockwise. It sweeps from `start` to `end`, whichever is larger. */
  set(radius: number, start: number, end: number, paint: Paint) {
    const points = this.geometry.getBuffer("aPosition");
    arcPoints(points.data as Float32Array, radius, start, end, STEPS, 2);
    points.update();
    setPaint(this, paint);
  }

  override destroy(options?: Parameters<Mesh["destroy"]>[0]) {
    const { geometry } = this;
    super.destroy(options);
    geometry?.destroy(true);
  }
}
