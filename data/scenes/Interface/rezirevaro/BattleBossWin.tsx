/*
 * Gives a bare View pinned to all four edges, without children.
 */
import { scene } from "#scene";

export default scene("View", { left: 0, right: 0, top: 0, bottom: 0 });
