/*
 * An empty view of 200 by 40 that holds no nodes itself.
 */
import { scene } from "#scene";

export default scene("View", { width: 200, height: 40 });
