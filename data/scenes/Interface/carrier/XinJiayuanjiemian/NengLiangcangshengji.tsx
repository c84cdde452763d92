/*
 * Fills the shared level sheet with one unlock row, the energy pool's limit.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { LevelSheet } from "../../../../theme/shipSheets.tsx";

export default scene("View", full, <LevelSheet name="能量舱" unlocks={[["能量池上限：", "10000000"]]} />);
