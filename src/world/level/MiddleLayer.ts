import type { Node } from "../../engine/Node.ts";

/** A picture between the tiles and the far background. It follows the camera more slowly. */
export interface MiddleLayer extends Node {
  /** 1 moves with the world, smaller values lag behind. */
  __distanceScale: number;
  /** Width of one repetition of the picture, once it has loaded. */
  ttw?: number;
}
