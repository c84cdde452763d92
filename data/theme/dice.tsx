import { color } from "./looks.ts";

const PIPS = [
  [-9, -9],
  [9, -9],
  [0, 0],
  [-9, 9],
  [9, 9],
];

/** Stands for a name drawn by chance. Its place is its middle. */
export const Dice = ({ x, y }: { x: number; y: number }) => (
  <box x={x} y={y} rotation={12}>
    <rect x={-17} y={-17} width={34} height={34} fillColor={color.ivory} lineColor={color.night} lineWidth={2} />
    {PIPS.map(([pipX, pipY]) => (
      <circle x={pipX} y={pipY} radius={3.6} fillColor={color.red} />
    ))}
  </box>
);
