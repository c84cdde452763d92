/*
 * Plays an opening cartoon on black: eight pictures with a line of text each, one after the other,
 * on the timeline ani1. Four small flames blink on ani2, and two skip buttons share one place, the
 * second of them hidden at first.
 */
import type { Key, Motion } from "#scene";
import { scene, timeline } from "#scene";
import { middle, times } from "../theme/arrange.tsx";
import { color } from "../theme/looks.ts";
import { blink } from "../theme/motions.ts";
import { Sound } from "../theme/parts.tsx";

const PICTURES = 8;
/** Frames that one picture of the cartoon stands. */
const HOLD = 96;

/**
 * Paired with the pictures by index, so there must be as many lines as PICTURES.
 */
const LINES = [
  "很久以前，大地沉入云海，只有高处的岛屿还亮着灯。",
  "乘风的船队沿着云迹，把灯火从一座岛带到另一座岛。",
  "直到有一夜，灯塔一盏接着一盏熄灭。",
  "灯灵迷失在雾里，旧时代的机关重新转动。",
  "一艘无名的小船，载着最后的火种出发了。",
  "船上的人不多，却谁也不肯回头。",
  "他们要去找回熄灭的灯，也要找回彼此。",
  "云迹所至，便是归途。",
];

/**
 * Fades one target in over 16 frames and out over the last 12 of its turn. Index 2 starts at 192,
 * is full from 208 to 276 and gone at 288, when the next one starts.
 */
const shown = (target: string, index: number): Motion => {
  const start = index * HOLD;
  const keys: Key[] = [
    [start, 0, "quadOut"],
    [start + 16, 1],
    [start + HOLD - 12, 1, "quadIn"],
    [start + HOLD, 0],
  ];
  // A later target needs a key at frame 0 that keeps it hidden until its turn. The first already
  // has one there.
  return { target, props: { alpha: start > 0 ? [[0, 0, "step"], ...keys] : keys } };
};

export default scene(
  "View",
  { width: 1440, height: 720, ...middle },
  <Sound open="开场动画用" />,
  <label var="lab_bg" width={1440} height={720} bgColor="#000000" mouseEnabled />,
  times(PICTURES, (index) => (
    <sprite name={`tupian${index + 1}`} x={240} y={40} width={960} height={540} alpha={0}>
      <image skin={`cartoon/picture${index + 1}.jpg`} width={960} height={540} />
    </sprite>
  )),
  times(4, (index) => (
    <sprite name={`huomiao${index + 1}`} x={624 + index * 64} y={684} width={0} height={0}>
      <image skin="res/login/light.png" x={-24} y={-24} width={48} height={48} />
      <circle radius={4} fillColor={color.gold} />
    </sprite>
  )),
  LINES.map((line, index) => (
    <sprite name={`zimu0${index + 1}`} y={620} width={1440} height={40} alpha={0}>
      <label look="light" fontSize={26} width={1440} align="center" text={line} />
    </sprite>
  )),
  <button var="btn_skip" look="plain" x={1270} y={24} width={140} height={60} label="跳过" />,
  <button var="btn_skip_1" x={1270} y={24} width={140} height={60} visible={false} />,
  timeline(
    "ani1",
    times(PICTURES, (index) => shown(`tupian${index + 1}`, index)),
    LINES.map((_, index) => shown(`zimu0${index + 1}`, index)),
  ),
  timeline("ani2", blink(["huomiao1", "huomiao2", "huomiao3", "huomiao4"], 0.5, 36)),
);
