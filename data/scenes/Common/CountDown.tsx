import type { Motion } from "#scene";
import { scene, timeline } from "#scene";

const digits = { skin: "res/kit/digitsGold.png", sheet: "0123456789+-x.%/:万亿," } as const;

/** Falls in large, stands for a moment and fades; one after another. */
const beat = (target: string, from: number): Motion => ({
  target,
  props: {
    scaleX: [
      [from, 8, "quartOut"],
      [from + 8, 4],
    ],
    scaleY: [
      [from, 8, "quartOut"],
      [from + 8, 4],
    ],
    alpha: [
      [0, 0, "step"],
      [from, 0],
      [from + 5, 1],
      [from + 16, 1],
      [from + 22, 0],
    ],
  },
});

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <box var="box_timeBack" left={0} right={0} top={0} bottom={0}>
    <label left={0} right={0} top={0} bottom={0} bgColor="#06141a" alpha={0.5} />
  </box>,
  ["3", "2", "1"].map((count) => (
    <box name={count} centerX={0} centerY={-40} width={28} height={36} anchorX={0.5} anchorY={0.5} alpha={0}>
      <clip {...digits} value={count} />
    </box>
  )),
  <box name="start" centerX={0} centerY={-40} width={110} height={40} anchorX={0.5} anchorY={0.5} alpha={0}>
    <label look="title" fontSize={30} width={110} align="center">
      出发！
    </label>
  </box>,
  timeline("ani_countDown", beat("3", 0), beat("2", 24), beat("1", 48), beat("start", 72)),
);
