/** Talks that the player has heard to their end in this stage, by the id of their first line. */
export const chattedIds: number[] = [];

/** Talks among the people of a map come with a negative id. */
export function recordChattedId(id?: number) {
  const talk = Math.abs(id ?? 0);
  if (talk && !chattedIds.includes(talk)) chattedIds.push(talk);
}

export function clearChattedIds() {
  chattedIds.length = 0;
}
