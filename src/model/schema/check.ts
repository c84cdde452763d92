import { isUnsafeKey } from "../util/unsafeKey.ts";
import type { FieldInfo, ModelInfo, TypeInfo } from "./declare.ts";
import { FieldType } from "./FieldType.ts";

type Data = Record<string, unknown>;

/** An object as JSON gives it, of this page or another one. Typed records aren't plain any more. */
function isPlain(value: unknown): boolean {
  if (typeof value !== "object" || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null || Object.getPrototypeOf(prototype) === null;
}

const accepts: Record<FieldType, (value: unknown) => boolean> = {
  [FieldType.Number]: (value) => typeof value === "number",
  [FieldType.String]: (value) => typeof value === "string",
  [FieldType.Boolean]: (value) => typeof value === "boolean",
  [FieldType.Array]: Array.isArray,
  [FieldType.Map]: isPlain,
  [FieldType.Class]: isPlain,
};

export function checkType(value: unknown, type: FieldType) {
  if (!accepts[type]?.(value)) throw new Error(`not of kind ${FieldType[type]}`);
}

/** Checks a value with all that is in it, and types its records. */
export function checkAndInitField(value: unknown, type: TypeInfo) {
  if (value === null && type.nullable) return;
  checkType(value, type.type);
  if (type.type === FieldType.Array)
    for (const element of value as unknown[]) checkAndInitField(element, type.subType!);
  if (type.type === FieldType.Map) checkMap(value as Data, type.subType!);
  if (type.type === FieldType.Class) checkAndInitModel(value as Data, type.subModel!);
}

function checkMap(values: Data, type: TypeInfo) {
  const isNumber = type.type === FieldType.Number;
  for (const key in values) {
    if (isUnsafeKey(key)) dropKey(values, key);
    else if (!isNumber || typeof values[key] !== "number") checkAndInitField(values[key], type);
  }
}

/**
 * Makes received JSON an instance of the declared class, whose constructor doesn't run.
 *
 * Missing fields get their initial values. Values of the wrong kind are logged and stay as they came.
 */
export function checkAndInitModel<T extends object>(record: object, model: ModelInfo<T>): T {
  const data = record as Data;
  if (Object.hasOwn(data, "__proto__")) dropKey(data, "__proto__");
  for (const field of model.fields) {
    const value = data[field.name];
    if (value === undefined) {
      data[field.name] = field.init();
      continue;
    }
    try {
      checkAndInitField(value, field.type);
    } catch (error) {
      logMismatch(model, field, value, error as Error);
    }
  }
  return Object.setPrototypeOf(data, model.class.prototype);
}

/** The names and types of what lies in a value of this type. */
export const partsOf = (value: unknown, { subModel, subType }: TypeInfo): Pick<FieldInfo, "name" | "type">[] =>
  subModel?.fields ?? (subType ? Object.keys(value as object).map((name) => ({ name, type: subType })) : []);

/** Where JSON isn't what is declared, if anywhere. Missing fields fit, and so does what JSON makes of a number like NaN. */
export function findMisfit(value: unknown, type: TypeInfo, path = ""): string | undefined {
  if (value === undefined || (value === null && (type.nullable || type.type === FieldType.Number))) return undefined;
  if (!accepts[type.type](value)) return `${path} is not of kind ${FieldType[type.type]}`;
  for (const part of partsOf(value, type)) {
    const misfit = findMisfit((value as Data)[part.name], part.type, path ? `${path}.${part.name}` : part.name);
    if (misfit) return misfit;
  }
  return undefined;
}

function dropKey(data: Data, key: string) {
  console.warn(`player state: dropped the key ${key}`);
  delete data[key];
}

function logMismatch(model: ModelInfo, { name, type }: FieldInfo, value: unknown, error: Error) {
  const isSecret = model.isSecret || type.subModel?.isSecret;
  console.error(error.message);
  console.log(`${model.name} --> ${name} --> ${isSecret ? "***" : value}`);
}

/** The type of what lies under a key of a value of this type. */
export function getSubType(type: TypeInfo, key: string): TypeInfo {
  if (type.type === FieldType.Map) return type.subType!;
  if (type.type === FieldType.Array && /^\d+$/.test(key)) return type.subType!;
  const field = type.subModel?.fields.find(({ name }) => name === key);
  if (!field) throw new Error(`no ${key || "empty key"} in a ${type.subModel?.name ?? FieldType[type.type]}`);
  return field.type;
}

/** The declared type at the end of a path. Uses up the list of keys. */
export function getPathType(type: TypeInfo, path: string[]): TypeInfo {
  while (path.length) type = getSubType(type, path.shift()!);
  return type;
}

export function getModelPathType(model: ModelInfo, path: string[]): TypeInfo {
  if (!path.length) throw new Error(`no path into a ${model.name}`);
  return getPathType({ type: FieldType.Class, subModel: model }, path);
}
