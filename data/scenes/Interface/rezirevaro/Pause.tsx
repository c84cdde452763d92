/*
 * Shows the pause menu over a dimmed stage, with one of three groups of buttons in view. GROUPS
 * drives both the boxes and the timelines, so each box has a timeline of the same number that pops
 * it in.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { popIn } from "../../../theme/motions.ts";
import { Dim, Skin, Sound } from "../../../theme/parts.tsx";

interface Choice {
  /**
   * Becomes the button's var, so it differs even between buttons with the same caption.
   */
  is: string;
  picture: "continue" | "reset" | "exit";
  caption: string;
}

/**
 * Order matters: a group's position, counted from 1, numbers its box and its timeline, so a group
 * put in between renumbers those after it.
 */
const GROUPS: Choice[][] = [
  [
    { is: "btn_reset", picture: "reset", caption: "结束挑战" },
    { is: "btn_continue", picture: "continue", caption: "继续战斗" },
  ],
  [{ is: "btn_continue2", picture: "continue", caption: "继续战斗" }],
  [
    { is: "btn_exit3", picture: "exit", caption: "离开战斗" },
    { is: "btn_continue3", picture: "continue", caption: "继续战斗" },
  ],
];

/**
 * A lone button goes to x 320, the middle of the 640 wide box. Two go to 200 and 440, each 120
 * from that middle.
 */
export default scene(
  "View",
  full,
  <Dim alpha={0.7} />,
  <Skin of="strip" centerX={0} centerY={-24} left={0} right={0} height={250} />,
  <label look="title" fontSize={44} centerX={0} centerY={-90} text="战斗暂停" />,
  GROUPS.map((choices, group) => (
    <box
      var={`box_btnGroup${group + 1}`}
      centerX={0}
      centerY={20}
      width={640}
      height={110}
      {...middle}
      visible={group === 0}
      mouseThrough
    >
      <Skin of="arrowLeft" name="bg_l" y={23} alpha={0.5} />
      <Skin of="arrowRight" name="bg_r" x={592} y={23} alpha={0.5} />
      {choices.map(({ is, picture, caption }, index) => (
        <button
          var={is}
          skin={`res/rezirevaro/combat/${picture}.png`}
          x={choices.length === 1 ? 320 : 200 + index * 240}
          y={55}
          width={220}
          height={80}
          {...middle}
        >
          <label look="title" width={220} y={19} align="center" text={caption} />
          <Sound click="click" />
        </button>
      ))}
    </box>
  )),
  GROUPS.map((_, group) => timeline(`ani${group + 1}`, popIn(`box_btnGroup${group + 1}`))),
);
