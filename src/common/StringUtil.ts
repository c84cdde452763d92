import { host } from "../engine/Host.ts";

/** Fills "{0}", "{1}" and so on, the first of each. A value that is a list gives its elements. */
export function replace(template: unknown, ...values: unknown[]): string {
  let text = String(template);
  const flat = values.flat();
  // Through a function, because a text would have its "$&" read as a pattern.
  for (let i = 0; i < flat.length; i++) text = text.replace(`{${i}}`, () => String(flat[i]));
  return text;
}

/** Estimated width in pixels: Chinese characters are as wide as the font's size, others half of it. */
export function getLabWidth(text: string, fontSize: number): number {
  let units = 0;
  for (let i = 0; i < text.length; i++) units += text.charCodeAt(i) > 255 ? 2 : 1;
  return (units * fontSize) / 2;
}

export const isNum = (value: unknown): value is number => typeof value === "number" && !Number.isNaN(value);

/** A text of at least one character. */
export const isString = (value: unknown): value is string => typeof value === "string" && value !== "";

/** A list of at least one element. Table cells hold either such a list or 0. */
export const isArray = (value: unknown): value is any[] => Array.isArray(value) && value.length > 0;

export const getNum = (value: unknown, otherwise = 0): number => (isNum(value) ? value : otherwise);

export const deepCopyArray = <T>(list: readonly T[]): T[] => [...list];

/** For plain data: what JSON can't hold is lost. Nothing stays nothing. */
export const deepCopy = <T>(value: T): T => (value === undefined ? value : JSON.parse(JSON.stringify(value)));

/** Counts as players read them: 12345 is "1.2万". */
export function numFormat(count: number): string {
  if (count >= 1e8) return `${Math.round(count / 1e7) / 10}亿`;
  if (count >= 1e4) return `${Math.round(count / 1e3) / 10}万`;
  // Stamina grows by fractions.
  return `${Math.floor(count)}`;
}

export function keepTwoDecimal(value: number): number {
  if (Number.isNaN(Number(value))) {
    host.alert("传入参数错误");
    return value;
  }
  return String(value).includes(".") ? Math.round(value * 100) / 100 : value;
}

/** Two digits. */
export const format = (value: number): string => (value >= 0 && value < 10 ? `0${value}` : `${value}`);

/** Whole seconds of a time that is left. What has run out stands at zero. */
const secondsOf = (ms: number) => Math.max(0, Math.floor(ms / 1000));

/** 01:23:45, with hours beyond a day. */
export function formatMillisecond(ms: number): string {
  const seconds = secondsOf(ms);
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(format).join(":");
}

/** 1天01小时01分 */
export function formatMillisecond2(ms: number): string {
  const minutes = Math.floor(secondsOf(ms) / 60);
  return `${Math.floor(minutes / 1440)}天${format(Math.floor(minutes / 60) % 24)}小时${format(minutes % 60)}分`;
}

/** 2023-11-05 06:03 of a time stamp, on the device's clock; nothing for 0. */
export function formatMillisecond3(stamp: number | undefined, showSeconds = false): string | undefined {
  if (!stamp) return undefined;
  const date = new Date(stamp);
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(format).join("-");
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].slice(0, showSeconds ? 3 : 2);
  return `${day} ${time.map(format).join(":")}`;
}

/** Whether `run` stands in `list` from the first place that holds its first element. */
export function isArrayExistInArray(list: unknown, run: unknown): boolean {
  if (!isArray(list) || !isArray(run)) return false;
  const start = list.indexOf(run[0]);
  return start >= 0 && run.every((value, i) => start + i < list.length && list[start + i] === value);
}

export const Log = (...values: unknown[]) => console.log(...values);
