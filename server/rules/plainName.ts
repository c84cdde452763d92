/** A name as it was meant: in one line, with nothing in it that can't be seen, and no blanks around it. */
export const plainName = (typed: string): string =>
  typed
    .replace(/[\p{Cc}\p{Zl}\p{Zp}\p{Default_Ignorable_Code_Point}]/gu, "")
    // Texts of the game write a line break so.
    .replace(/\\+n/g, "")
    .trim();
