import type { Run, TextLayout } from "./layoutText.ts";
import { layoutText } from "./layoutText.ts";

/** Font size below which letters are hard to read on this screen. */
let leastSize = 0;

/** Answers whether it was another before. */
export function setLeastSize(size: number): boolean {
  const isNew = size !== leastSize;
  leastSize = size;
  return isNew;
}

/** What a text may fill; a side that is left out gives way to it. */
export interface Room {
  width?: number;
  height?: number;
}

/** The last line may reach a little over the box: so much of it, as a share of its letters, is empty below them. */
const EMPTY_BELOW = 0.2;

/**
 * Lays out a text with its small letters enlarged until they can be read on a small screen, as far as the room allows.
 */
export function layoutLegibly(runs: readonly Run[], wraps: boolean, room: Room, leading: number): TextLayout {
  const breakAt = wraps ? room.width : undefined;
  const asMeant = layoutText(runs, breakAt, leading);
  const smallest = Math.min(...runs.map(({ style }) => style.size));
  const fits = ({ lines, width, height }: TextLayout, size: number) => {
    if (width > Math.max(asMeant.width, room.width ?? width)) return false;
    if (lines.length > asMeant.lines.length) return height <= (room.height ?? height);
    return height <= Math.max(asMeant.height, (room.height ?? height) + size * EMPTY_BELOW);
  };
  for (let size = leastSize; size > smallest; size--) {
    const larger = layoutText(runs.map(enlargeTo(size)), breakAt, leading);
    if (fits(larger, size)) return larger;
  }
  return asMeant;
}

const enlargeTo =
  (size: number) =>
  (run: Run): Run =>
    run.style.size < size ? { ...run, style: { ...run.style, size } } : run;
