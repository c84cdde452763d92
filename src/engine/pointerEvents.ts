/** What the pointer can tell a node. All of them but *over* and *out* bubble up to the stage. */
export const POINTER_EVENTS = [
  "down",
  "move",
  "up",
  "click",
  "doubleClick",
  "over",
  "out",
  "rightDown",
  "rightUp",
  "rightClick",
  "wheel",
  "pinch",
] as const;

export type PointerEventName = (typeof POINTER_EVENTS)[number];

const names = new Set<string>(POINTER_EVENTS);

export const isPointerEvent = (name: string): name is PointerEventName => names.has(name);
