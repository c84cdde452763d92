/** Adds to the sum of one key. What was never counted stands at 0. */
export function addTo(sums: Record<number, number>, key: number, amount = 1) {
  sums[key] = (sums[key] ?? 0) + amount;
}
