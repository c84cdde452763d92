/*
 * Draws one task row with points, rewards and a button that depends on the state of the task.
 */
import { scene } from "#scene";
import { Sound } from "../../../theme/parts.tsx";
import { Rewards, TaskRow } from "../../../theme/tasks.tsx";

/**
 * Three states of one button, all laid on the same spot, so code has to leave just one visible. At
 * first only the finished one is hidden, and the claim button, being last, covers the other.
 */
const BUTTONS = [
  { var: "button_finish", caption: "已领取", look: "plain", visible: false },
  { var: "button_goto", name: "button_leavefor", caption: "前往", look: "teal" },
  { var: "button_getReward", caption: "领取", look: "gold" },
] as const;

/**
 * The caption is taken out and becomes the button's text; the rest goes on as props.
 */
export default scene(
  "View",
  { width: 808, height: 116 },
  <TaskRow
    width={808}
    value="历练点"
    text="修好风车塔的主轴"
    rewards={
      <box var="box_icon" width={250} height={80} mouseThrough>
        <Rewards names={["icon_reward1", "icon_reward2", "icon_reward3"]} byName />
      </box>
    }
    buttons={BUTTONS.map(({ caption, ...button }) => (
      <button {...button} right={20} y={26} width={150} height={64}>
        {caption}
        <Sound click="tab" />
      </button>
    ))}
  />,
);
