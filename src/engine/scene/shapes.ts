/*
 * Draws simple shapes straight into the parent's `Drawing`, so such a record gets no node of its
 * own and nothing can be built below it. `buildChildren` picks the entry by the record's type.
 */
import type { Drawing } from "../draw/Drawing.ts";

/**
 * "0,0,10,5" becomes [0, 0, 10, 5]. A missing list becomes [NaN], not an empty one.
 */
const points = (list: unknown): number[] => String(list).split(",").map(Number);

/** Node kinds that are drawn into their parent. */
export const SHAPES: Record<string, (draw: Drawing, props: Record<string, any>) => void> = {
  Rect: (draw, { x = 0, y = 0, width, height, fillColor, lineColor, lineWidth }) =>
    draw.rect(x, y, width, height, fillColor, lineColor, lineWidth),
  Circle: (draw, { x = 0, y = 0, radius, fillColor, lineColor, lineWidth }) =>
    draw.circle(x, y, radius, fillColor, lineColor, lineWidth),
  Pie: (draw, { x = 0, y = 0, radius, startAngle, endAngle, fillColor, lineColor, lineWidth }) =>
    draw.pie(x, y, radius, startAngle, endAngle, fillColor, lineColor, lineWidth),
  // Only a missing colour turns black; null is passed on.
  Lines: (draw, { x = 0, y = 0, points: list, lineColor = "#000000", lineWidth }) =>
    draw.lines(x, y, points(list), lineColor, lineWidth),
  Poly: (draw, { x = 0, y = 0, points: list, fillColor, lineColor, lineWidth }) =>
    draw.polygon(x, y, points(list), fillColor, lineColor, lineWidth),
};
