/** A new list with the highest score first. Each score is computed once; equal ones keep their order. */
export const sortByScore = <T>(list: readonly T[], scoreOf: (value: T) => number): T[] =>
  list
    .map((value) => ({ value, score: scoreOf(value) }))
    .sort((a, b) => b.score - a.score)
    .map(({ value }) => value);
