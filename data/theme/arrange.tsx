import type { Draft } from "#scene/jsx-runtime";
import { drafts } from "#scene/jsx-runtime";

/** Where a group stands. Like a node's own place, but the group leaves no node behind: its children take it over. */
interface GroupPlace {
  x?: number;
  right?: number;
  centerX?: number;
  y?: number;
  bottom?: number;
  centerY?: number;
  gap?: number;
  children?: unknown;
}

const number = (value: unknown): number | undefined => (typeof value === "number" ? value : undefined);

/** A text's width without measuring: a Chinese sign is as wide as its font size, all others about half. */
export function textWidth(text: string, fontSize: number): number {
  let units = 0;
  for (const sign of text.replace(/<[^>]+>/g, "")) units += sign > "\u2e80" ? 1 : 0.58;
  return Math.ceil(units * fontSize);
}

const textOf = ({ props }: Draft) => String(props.text ?? props.innerHTML ?? props.label ?? "");
const fontSizeOf = ({ props }: Draft) => number(props.fontSize) ?? number(props.labelSize) ?? 20;

export const widthOf = (draft: Draft): number =>
  number(draft.props.width) ?? textWidth(textOf(draft), fontSizeOf(draft));
export const heightOf = (draft: Draft): number => number(draft.props.height) ?? Math.ceil(fontSizeOf(draft) * 1.3);

type Axis = "x" | "y";

/** Sets one coordinate of a child of a group: `offset` from the group's start, `size` of the whole group. */
function put(child: Draft, axis: Axis, offset: number, own: number, size: number, place: GroupPlace) {
  const [far, center] = axis === "x" ? (["right", "centerX"] as const) : (["bottom", "centerY"] as const);
  const anchor = number(child.props[axis === "x" ? "anchorX" : "anchorY"]) ?? 0;
  if (place[far] !== undefined) child.props[far] = place[far] + size - offset - own;
  else if (place[center] !== undefined) child.props[center] = place[center] + offset + own / 2 - size / 2;
  else child.props[axis] = (place[axis] ?? 0) + offset + anchor * own;
}

function line(place: GroupPlace, along: Axis): Draft[] {
  const children = drafts(place.children);
  const [length, breadth] = along === "x" ? [widthOf, heightOf] : [heightOf, widthOf];
  const gap = place.gap ?? 8;
  const total = children.reduce((sum, child) => sum + length(child), gap * (children.length - 1));
  const across = Math.max(...children.map(breadth));
  let offset = 0;
  for (const child of children) {
    put(child, along, offset, length(child), total, place);
    put(child, along === "x" ? "y" : "x", (across - breadth(child)) / 2, breadth(child), across, place);
    offset += length(child) + gap;
  }
  return children;
}

/** Children side by side, centred on one line. */
export const Row = (place: GroupPlace) => line(place, "x");

/** Children below each other, centred on one line; `align="left"` puts them at the left edge. */
export function Column({ align = "center", ...place }: GroupPlace & { align?: "left" | "center" }): Draft[] {
  if (align === "center") return line(place, "y");
  const children = line({ ...place, x: 0, right: undefined, centerX: undefined }, "y");
  for (const child of children) child.props.x = place.x ?? 0;
  return children;
}

/** Children of equal size in rows of `columns`. */
export function Grid({
  columns,
  gap = 8,
  rowGap = gap,
  ...place
}: GroupPlace & { columns: number; rowGap?: number }): Draft[] {
  const children = drafts(place.children);
  const width = Math.max(...children.map(widthOf));
  const height = Math.max(...children.map(heightOf));
  const rows = Math.ceil(children.length / columns);
  children.forEach((child, index) => {
    const column = index % columns;
    const row = Math.floor(index / columns);
    put(child, "x", column * (width + gap), widthOf(child), columns * (width + gap) - gap, place);
    put(child, "y", row * (height + rowGap), heightOf(child), rows * (height + rowGap) - rowGap, place);
  });
  return children;
}

/** A node as large as its parent. */
export const full = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** Stands, grows and turns about its middle. */
export const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** `times(5, (i) => <image name={`star${i + 1}`} />)` */
export const times = <T,>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));
