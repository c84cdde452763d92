/** Stops on states that can't be and on rows that must be there. Hands the value on, so that look-ups can be wrapped. */
export function assert<T>(value: T, message?: string): NonNullable<T> {
  if (value) return value;
  throw new Error(message);
}
