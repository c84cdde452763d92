/*
 * One ranking row, sized like the fixed row in ArenaRank.
 */
import { scene } from "#scene";
import { Ranked, ROW } from "../../../theme/arena.tsx";

export default scene("View", { width: ROW, height: 92 }, <Ranked rank="4" />);
