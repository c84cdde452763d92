/*
 * A bare scroll sheet with the title of the relic overview.
 */
import { scene } from "#scene";
import { ScrollSheet } from "../../../theme/wings.tsx";

export default scene("View", { width: 460, height: 560 }, <ScrollSheet title="圣骸总览" />);
