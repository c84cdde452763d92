import type { ComboBox } from "../../engine/controls/ComboBox.ts";

/** What boxes say while nothing is chosen, as their scene has it. */
const prompts = new WeakMap<ComboBox, string>();

/** Chooses an entry without telling the box's handler. */
export function pick(combo: ComboBox, index: number) {
  const { selectHandler } = combo;
  if (!prompts.has(combo)) prompts.set(combo, combo.label);
  combo.selectHandler = undefined;
  combo.selectedIndex = index;
  combo.selectHandler = selectHandler;
  if (index < 0) combo.label = prompts.get(combo)!;
}

/** Gives a box new choices, of which none or the given one is chosen. */
export function offer(combo: ComboBox, entries: readonly string[], index = -1) {
  // Even the same place as before is then a new choice.
  pick(combo, -1);
  // A comma would cut an entry in two.
  combo.labels = entries.map((entry) => entry.replaceAll(",", "，")).join();
  pick(combo, index);
}
