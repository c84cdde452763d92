import type { SkillRow } from "../rows/SkillConfig.ts";
import type { Unit } from "../unit/Unit.ts";

/** Left, right, top, bottom. */
export type Rect = [number, number, number, number];

const range: Rect = [0, 0, 0, 0];
const mirrored: Rect = [0, 0, 0, 0];
const box: Rect = [0, 0, 0, 0];

function setRect(rect: Rect, left: number, right: number, top: number, bottom: number) {
  rect[0] = left;
  rect[1] = right;
  rect[2] = top;
  rect[3] = bottom;
}

/** Rectangles that only touch don't overlap. */
export const collide = (a: Rect, b: Rect) => a[1] > b[0] && a[0] < b[1] && a[3] > b[2] && a[2] < b[3];

/** Takes out of the list whom the skill can't reach from where the caster stands, on either side of him. */
export function filterBySkillDistance(targets: Unit[], caster: Unit, { targetRangeMax }: SkillRow): Unit[] {
  if (targetRangeMax?.length !== 4) return targets;
  const [x1, x2, y1, y2] = targetRangeMax;
  const { x, y } = caster;
  setRect(range, x + x1, x + x2, y + y1, y + y2);
  setRect(mirrored, x - x2, x - x1, y + y1, y + y2);
  let end = targets.length;
  for (let i = end - 1; i >= 0; i--) {
    const unit = targets[i];
    setRect(box, unit.x - unit.width / 2, unit.x + unit.width / 2, unit.y - unit.height, unit.y);
    if (collide(box, range) || collide(box, mirrored)) continue;
    end--;
    targets[i] = targets[end];
    targets[end] = unit;
  }
  targets.length = end;
  return targets;
}
