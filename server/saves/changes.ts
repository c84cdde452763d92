import { isRecord } from "./json.ts";

type Fields = Readonly<Record<string, unknown>>;

const differences = (before: object, after: object) =>
  Object.entries(after).filter(([key, value]) => value !== (before as Fields)[key]);

/**
 * What of a state is other than before, which takes one that is replaced and never written into. Of records it tells the
 * entries alone, and null for those that are gone.
 */
export const changesOf = (before: object, after: object): Fields =>
  Object.fromEntries(
    differences(before, after).map(([key, value]) => {
      const known = (before as Fields)[key];
      if (!isRecord(known) || !isRecord(value)) return [key, value];
      const gone = Object.keys(known).filter((entry) => !(entry in value));
      return [key, Object.fromEntries([...differences(known, value), ...gone.map((entry) => [entry, null])])];
    }),
  );

/** Makes the later state out of the earlier one. */
export function applyChanges(state: Record<string, unknown>, changes: Fields) {
  for (const [key, value] of Object.entries(changes)) {
    const known = state[key];
    if (!isRecord(known) || !isRecord(value)) state[key] = value;
    else {
      for (const [entry, each] of Object.entries(value)) {
        if (each === null) delete known[entry];
        else known[entry] = each;
      }
    }
  }
}
