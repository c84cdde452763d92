import type { Motion } from "#scene";
import { middle } from "./arrange.tsx";
import { digits } from "./digits.ts";

/** "3", "2", "1" and the word that starts the fight, each on its own in the middle of the screen. */
export const CountIn = ({ start = "出发！" }: { start?: string }) => [
  ...["3", "2", "1"].map((count) => (
    <box name={count} centerX={0} centerY={-40} width={28} height={36} {...middle} alpha={0}>
      <clip {...digits} value={count} />
    </box>
  )),
  <box name="start" centerX={0} centerY={-40} width={110} height={40} {...middle} alpha={0}>
    <label look="title" fontSize={30} width={110} align="center" text={start} />
  </box>,
];

/** Falls in large, stands for a moment and fades. */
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

/** The signs one after another, a second each. */
export const countInBeats = () => ["3", "2", "1", "start"].map((sign, index) => beat(sign, index * 24));
