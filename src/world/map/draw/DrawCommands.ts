import type { Drawing } from "../../../engine/draw/Drawing.ts";
import { FramePool } from "./FramePool.ts";
import { IndexCache } from "./IndexCache.ts";
import { TMXMesh } from "./TMXMesh.ts";

export enum Pass {
  /** Finds out which meshes there are and how many tiles each gets. */
  Count,
  /** Fills them. Walks the same cells in the same order. */
  Write,
}

/**
 * The meshes of one frame. Layers share a mesh as long as they use one picture between them; after a layer with several
 * pictures new meshes begin, so that no tile gets below one of an earlier layer.
 */
export class DrawCommands {
  private readonly pool = new FramePool(
    () => new TMXMesh(),
    (mesh) => mesh.reset(),
  );
  private readonly usedMeshes: TMXMesh[] = [];
  /** Meshes that later tiles may join. */
  private readonly lastMeshes: TMXMesh[] = [];
  private written = 0;

  getTargetMesh(arrayIndex: number, pass: Pass): TMXMesh {
    for (const mesh of this.lastMeshes) if (mesh.arrayIndex === arrayIndex) return mesh;
    let mesh: TMXMesh;
    if (pass === Pass.Count) {
      mesh = this.pool.alloc();
      mesh.setup(arrayIndex);
      this.usedMeshes.push(mesh);
    } else mesh = this.usedMeshes[this.written++];
    this.lastMeshes.push(mesh);
    return mesh;
  }

  endLayer() {
    if (this.lastMeshes.length > 1) this.breakCache();
  }

  /** No later tile joins a mesh that is there now. */
  breakCache() {
    this.lastMeshes.length = 0;
  }

  /** Makes room for what was counted. */
  prepareBuffers() {
    for (const mesh of this.usedMeshes) mesh.alloc();
    this.breakCache();
  }

  commit(graphics: Drawing) {
    graphics.clear();
    for (const { texture, vertices, uvs, writeTileNum } of this.usedMeshes) {
      graphics.triangles(texture!, 0, 0, vertices, uvs, IndexCache.getSlice(writeTileNum));
    }
    this.pool.reset();
    this.breakCache();
    this.usedMeshes.length = 0;
    this.written = 0;
  }
}
