const told = new Set<string>();

/** For faults of the data that come up again and again: each is told once, and whoever met it does without. */
export function tellOnce(fault: string) {
  if (told.has(fault)) return;
  told.add(fault);
  console.error(fault);
}
