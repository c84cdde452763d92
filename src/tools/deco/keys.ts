import { keyboard } from "../../engine/keyboard.ts";
import { PressKey } from "../../world/PressKey.ts";

interface EditKey {
  edge: PressKey;
  codes: readonly number[];
}
/** Keys by their slots. */
export type EditKeys = EditKey[];

/** Some browsers know a key by another number. */
export function createEditKeys(...slots: readonly (readonly [slot: number, ...codes: number[]])[]): EditKeys {
  const keys: EditKeys = [];
  for (const [slot, ...codes] of slots) keys[slot] = { edge: new PressKey(), codes };
  return keys;
}

/** To be called once a frame. */
export function sampleKeys(keys: EditKeys) {
  for (const { edge, codes } of keys) edge.tick(codes.find((code) => keyboard.isDown(code)) ?? codes[0]);
}

export const isPressed = (keys: EditKeys, slot: number): boolean => keys[slot]?.edge.isPress ?? false;

/** Of `count` slots from `first` on, the place of the first whose key has gone down, or -1. */
export const indexFirstKeyPress = (keys: EditKeys, first: number, count: number): number =>
  Array.from({ length: count }, (_, i) => isPressed(keys, first + i)).indexOf(true);
