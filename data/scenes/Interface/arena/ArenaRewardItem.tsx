/*
 * Lays out one reward row: rank at the left, grade picture in the middle, reward icon at the
 * right.
 */
import { scene } from "#scene";
import { GRADE } from "../../../theme/arena.tsx";
import { Icon, Skin } from "../../../theme/parts.tsx";

/**
 * The hidden rank picture and the rank text share the centre x 99: 67 + 64 / 2 and 14 + 170 / 2.
 */
export default scene(
  "View",
  { width: 560, height: 104 },
  <Skin of="card" width={560} height={104} />,
  <label var="lab_rank" look="number" fontSize={26} x={14} y={36} width={170} align="center" text="101~1000" />,
  <image var="img_rank" skin="res/arena/img_rank_1.png" x={67} y={20} width={64} height={64} visible={false} />,
  <image var="img_rankIcon" skin={GRADE} x={224} y={8} width={88} height={88} />,
  <Icon var="view_reward" x={420} y={4} />,
);
