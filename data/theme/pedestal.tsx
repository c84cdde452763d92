import { color } from "./looks.ts";

/** The round ground that a figure stands on, seen from the side. Its place is its middle. */
export const Pedestal = ({ x, y, radius }: { x: number; y: number; radius: number }) => (
  <box x={x} y={y} scaleY={0.22}>
    <circle radius={radius} fillColor={color.night} lineColor="#8a5a1e" lineWidth={18} />
    <circle radius={radius - 3} fillColor="#123f4a" lineColor={color.gold} lineWidth={9} />
    <circle y={14} radius={radius * 0.78} fillColor="#1b5561" />
  </box>
);
