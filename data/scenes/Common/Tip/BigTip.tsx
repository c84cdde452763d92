/*
 * Declares a bare 600 by 400 dialog with no children.
 */
import { scene } from "#scene";

export default scene("Dialog", { noview: true, width: 600, height: 400 });
