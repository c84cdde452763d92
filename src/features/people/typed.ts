/**
 * What a player has typed, for a place with one line: nothing in it can begin another line or turn round what follows it.
 */
export const oneLine = (text: string): string =>
  text
    .replace(/[\p{Cc}\p{Zl}\p{Zp}]+/gu, " ")
    .replace(/[\u202a-\u202e\u2066-\u2069]/g, "")
    // Texts of the game write a line break so.
    .replaceAll("\\n", "\\\u2060n");
