export const kindOf = (value: unknown): string =>
  Array.isArray(value) ? "list" : value === null ? "nothing" : typeof value;

export const isRecord = (value: unknown): value is Record<string, unknown> => kindOf(value) === "object";

/** Whether JSON has all the parts of an example, each of its kind. Null is also what JSON makes of a number like NaN. */
export function fits(value: unknown, example: unknown): boolean {
  if (value === null && typeof example === "number") return true;
  if (kindOf(value) !== kindOf(example)) return false;
  return !isRecord(value) || Object.entries(example as object).every(([key, part]) => fits(value[key], part));
}

/** Lists that a damaged file has gaps in close up. */
export const withoutGaps = <T>(json: T): T =>
  JSON.parse(JSON.stringify(json), (_, value) =>
    Array.isArray(value) ? value.filter((each) => each !== null) : value,
  );
