/** Signs that no line begins with, and signs that no line ends with. */
const CLOSING = new Set("，。、；：！？…）】》」』”’%,.;:!?)]}>");
const OPENING = new Set("（【《「『“‘([{<");

/** Everything from here on may be broken at every sign. */
const isWide = (sign: string) => sign >= "\u2e80";

/** Whether no line may end between two neighbouring signs. */
export const isTied = (before: string, sign: string) =>
  CLOSING.has(sign) || OPENING.has(before) || (before !== " " && sign !== " " && !isWide(sign) && !isWide(before));

/** Cuts a text into the smallest parts that stay together on a line: a Chinese sign, a Latin word, a number. */
export function splitWords(text: string): string[] {
  const words: string[] = [];
  let word = "";
  let last = "";
  for (const sign of text) {
    if (word && !isTied(last, sign)) {
      words.push(word);
      word = "";
    }
    word += sign;
    last = sign;
  }
  if (word) words.push(word);
  return words;
}
