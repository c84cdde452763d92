import { FieldType } from "./FieldType.ts";

type Class<T = object> = new () => T;

export interface TypeInfo {
  type: FieldType;
  /** Of the elements of an array or the values of a map. */
  subType?: TypeInfo;
  /** Of a class. */
  subModel?: ModelInfo;
  nullable?: boolean;
  /** Of a moment: how far it may lie ahead of the clock. */
  mostAhead?: number;
}

export interface FieldInfo {
  name: string;
  type: TypeInfo;
  /** A new initial value on every call. */
  init: () => unknown;
}

/** Tells how a record of received JSON becomes an instance of `class`. */
export interface ModelInfo<T = object> {
  class: Class<T>;
  name: string;
  fields: FieldInfo[];
  /** Values that no log may show. */
  isSecret: boolean;
}

interface Field<T> {
  type: TypeInfo;
  init: () => T;
}

type Same<A, B> = (<X>() => X extends A ? 1 : 2) extends <X>() => X extends B ? 1 : 2 ? true : false;

/** Names of what an instance stores: neither methods nor getters. */
type StoredKey<T> = {
  [K in keyof T]-?: T[K] extends (...args: any[]) => any
    ? never
    : Same<{ [P in K]: T[P] }, { -readonly [P in K]: T[P] }> extends true
      ? K
      : never;
}[keyof T];

/** The fields of a class, all of them and no others, each of its own kind. */
type FieldsOf<T> = { [K in StoredKey<T>]: Field<T[K]> };

export const num = (value = 0): Field<number> => ({ type: { type: FieldType.Number }, init: () => value });
/**
 * A moment that is kept. One that lies further ahead of the clock than this was kept while the clock itself ran ahead, and
 * counts as now: see `setMomentsRight`.
 */
export const moment = (mostAhead = 0): Field<number> => ({
  type: { type: FieldType.Number, mostAhead },
  init: () => 0,
});
export const text = (): Field<string> => ({ type: { type: FieldType.String }, init: () => "" });
export const flag = (value = false): Field<boolean> => ({ type: { type: FieldType.Boolean }, init: () => value });

export const list = <T>(of: Field<T>): Field<T[]> => ({
  type: { type: FieldType.Array, subType: of.type },
  init: () => [],
});

export const map = <T>(of: Field<T>, init = (): Record<string, T> => ({})): Field<Record<string, T>> => ({
  type: { type: FieldType.Map, subType: of.type },
  init,
});

export const record = <T extends object, I = T>(
  model: ModelInfo<T>,
  init = () => new model.class() as unknown as I,
): Field<I> => ({ type: { type: FieldType.Class, subModel: model }, init });

/** A record that may be missing, as in a slot where nothing lies. */
export const nullable = <T extends object>(model: ModelInfo<T>, init = (): T | null => null): Field<T | null> => ({
  type: { type: FieldType.Class, subModel: model, nullable: true },
  init,
});

export const declare = <T extends object>(
  type: Class<T>,
  fields: FieldsOf<T>,
  { name = type.name, isSecret = false } = {},
): ModelInfo<T> => ({
  class: type,
  name,
  fields: Object.entries<Field<unknown>>(fields).map(([name, field]) => ({ name, ...field })),
  isSecret,
});
