/*
 * Shows the achievement tasks as a list, with a strip and a button below for claiming all rewards
 * at once.
 */
import { scene } from "#scene";
import { Skin, TextButton } from "../../../theme/parts.tsx";
import { page, TaskList } from "../../../theme/tasks.tsx";

/**
 * The list stops 84 above the bottom, clear of the strip, whose top is at 14 + 48 = 62.
 */
export default scene(
  "View",
  page,
  <TaskList cell="ExperiencedAchieves_Cell" bottom={84} />,
  <Skin of="strip" var="img_getAll" centerX={-60} bottom={14} width={520} height={48}>
    <label look="gain" width={520} y={11} align="center" text="当前有任务奖励可领取" />
  </Skin>,
  <TextButton var="btn_getAll" look="gold" right={20} bottom={8} width={190} click="tab" label="一键领取" />,
);
