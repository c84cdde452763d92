import type { StoryCommand } from "../../../story/timeline/commands.ts";
import { isNumber } from "../../../story/timeline/commands.ts";
import type { EditAnimationUI } from "../../../ui/resui/Interface/editGameStory.ts";
import { pick } from "../combo.ts";
import { PopNotice } from "../PopNotice.ts";

type Input = Extract<keyof EditAnimationUI, `textInput_${string}`>;
type Choice = Extract<keyof EditAnimationUI, `comboBox_${string}`>;
/** Those that can hold such a value. */
type Names<T> = { [K in keyof StoryCommand]-?: [T] extends [StoryCommand[K]] ? K : never }[keyof StoryCommand];

/** A part of a form: shows what a command says, or what a new one begins with, and reads it again. */
export interface Field {
  fill(view: EditAnimationUI, command?: StoryCommand): void;
  read(view: EditAnimationUI): Partial<StoryCommand>;
}

/** Nothing means 0. Words mean no number at all, and their writer learns of it. */
export function readNumber(text: string): number | null {
  const value = Number(text);
  if (Number.isFinite(value)) return value;
  PopNotice(`“${text}”不是数字，按空值处理`);
  return null;
}

interface Rules {
  low?: number;
  high?: number;
  /** Shown for a command that has none. */
  missing?: number;
  /** Takes the place of 0. */
  zero?: number;
}

/** A number. A new command begins with `fresh`. */
export function number(name: Names<number | null>, control: Input, fresh: number | "", rules: Rules = {}): Field {
  const { low = Number.NEGATIVE_INFINITY, high = Number.POSITIVE_INFINITY, missing = "", zero = 0 } = rules;
  const hold = (value: number) => Math.max(low, Math.min(value || zero, high));
  return {
    fill(view, command) {
      const value = command?.[name];
      view[control].text = !command ? fresh : isNumber(value) ? hold(value) : missing;
    },
    read(view) {
      const value = readNumber(view[control].text);
      return { [name]: value === null ? null : hold(value) };
    },
  };
}

export function text(name: Names<string>, control: Input, fresh = ""): Field {
  return {
    fill(view, command) {
      view[control].text = command ? (command[name] ?? "") : fresh;
    },
    read: (view) => ({ [name]: view[control].text }),
  };
}

/**
 * One of a few values, in the order of the choices. A new command begins with the first.
 *
 * @param other place of the choice for a command that has none of them
 */
export function choice<T>(name: Names<T>, control: Choice, values: readonly T[], other = -1): Field {
  return {
    fill(view, command) {
      const place = command ? values.indexOf(command[name] as T) : 0;
      pick(view[control], place < 0 ? other : place);
    },
    read(view) {
      const { selectedIndex } = view[control];
      return selectedIndex < 0 ? {} : { [name]: values[selectedIndex] };
    },
  };
}

/** Choices "是,否". */
export const yesNo = (name: Names<boolean>, control: Choice) => choice(name, control, [true, false], 1);
/** Choices "否,是". */
export const noYes = (name: Names<boolean>, control: Choice) => choice(name, control, [false, true], 0);

/** A point of the map, "x,y". */
export function point(x: Names<number | null>, y: Names<number | null>, control: Input): Field {
  return {
    fill(view, command) {
      const [left, top] = [command?.[x], command?.[y]];
      view[control].text = isNumber(left) && isNumber(top) ? `${left},${top}` : "";
    },
    read(view) {
      const [left, top] = view[control].text.split(",").map((part) => (part.trim() ? readNumber(part) : null));
      return { [x]: left ?? null, [y]: top ?? null };
    },
  };
}
