/*
 * Makes up a player's state from the schema, as large as about a million characters of JSON, and
 * times checking and typing it against the schema. Parsing the same text is the baseline, since
 * received data has to be parsed anyway.
 */
import { checkAndInitModel } from "../src/model/schema/check.ts";
import type { ModelInfo, TypeInfo } from "../src/model/schema/declare.ts";
import { FieldType } from "../src/model/schema/FieldType.ts";
import { PlayerModelInfo } from "../src/model/schema/PlayerModelInfo.ts";
import { medianTime } from "./measure.ts";

const ROUNDS = 20;

/** A value with `size` entries in each map and list, fewer the deeper it lies. */
function sample(type: TypeInfo, size: number): unknown {
  // A size of 20 becomes 3 and then 1, and stays at 1. So the schema itself must end somewhere: a
  // model that contained itself would recurse forever.
  const inner = (value: TypeInfo) => sample(value, Math.ceil(size / 8));
  switch (type.type) {
    case FieldType.Number:
      return 1700000;
    case FieldType.String:
      return "云迹";
    case FieldType.Boolean:
      return true;
    case FieldType.Array:
      return Array.from({ length: Math.ceil(size / 8) }, () => inner(type.subType!));
    case FieldType.Map:
      return Object.fromEntries(Array.from({ length: size }, (_, i) => [i + 1, inner(type.subType!)]));
    case FieldType.Class:
      return sampleRecord(type.subModel!, size);
  }
}

const sampleRecord = (model: ModelInfo, size: number): object =>
  Object.fromEntries(model.fields.map(({ name, type }) => [name, sample(type, size)]));

export default async function typing() {
  let size = 1;
  let text = "";
  while (text.length < 1_000_000) text = JSON.stringify(sampleRecord(PlayerModelInfo, size++));

  // One parsed copy for each round, so that no round gets a value which an earlier one has already
  // typed. medianTime must not call its function more often than ROUNDS, or pop would give
  // undefined.
  const received = Array.from({ length: ROUNDS }, () => JSON.parse(text));
  const value = medianTime(ROUNDS, () => void checkAndInitModel(received.pop(), PlayerModelInfo));
  const baseline = medianTime(ROUNDS, () => void JSON.parse(text));
  return [{ name: "typing a player's state of 1 MB (baseline: JSON.parse)", value, unit: "ms", baseline }];
}
