/*
 * Level-up effect in two parts, each with its own timeline: ani1 plays the word with its arrows,
 * ani2 the lines of gained attributes.
 */
import { scene, timeline } from "#scene";
import { skinPath } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { popIn, slideIn } from "../../../theme/motions.ts";

/**
 * The order sets the names: 攻击 is in box_1, 防御 in box_2, 生命 in box_3.
 */
const LINES = ["攻击", "防御", "生命"];

/**
 * The 96 given to slideIn repeats the y of the arrows, so change both together. In ani1 the whole
 * box stays opaque until 22 and is gone at 30. In ani2 the text rises from 40 to 0 by 10, rests
 * until 28, then moves on to -30 while fading out by 38.
 */
export default scene(
  "View",
  { width: 240, height: 150, mouseEnabled: false },
  <box var="box_levelup" width={240} height={150}>
    <label id="word" look="number" fontSize={34} x={0} y={40} width={240} align="center" text="升级！" />
    {[1, 2, 3].map((arrow) => (
      <image name={`up${arrow}`} skin={skinPath("arrowUp")} x={50 + arrow * 28} y={96} width={28} height={20} />
    ))}
  </box>,
  <box var="box_text" width={240} height={110}>
    {LINES.map((name, index) => (
      <box var={`box_${index + 1}`} centerX={0} y={index * 27.5} width={150} height={26}>
        <label name="lab_name" look="over" text={name} />
        <label name="lab_value" fontSize={19} bold color={color.green} stroke={3} strokeColor={color.night} x={56}>
          +10
        </label>
      </box>
    ))}
  </box>,
  timeline(
    "ani1",
    popIn("word"),
    [1, 2, 3].map((arrow) => slideIn(`up${arrow}`, "y", 96, 40, 4 + arrow * 2)),
    {
      target: "box_levelup",
      props: {
        alpha: [
          [0, 1],
          [22, 1, "quadIn"],
          [30, 0],
        ],
      },
    },
  ),
  timeline("ani2", {
    target: "box_text",
    props: {
      y: [
        [0, 40, "quadOut"],
        [10, 0],
        [28, 0, "quadIn"],
        [38, -30],
      ],
      alpha: [
        [0, 0],
        [6, 1],
        [28, 1, "quadIn"],
        [38, 0],
      ],
    },
  }),
);
