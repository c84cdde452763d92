/** Half a Chinese sign is one. */
const MOST_UNITS = 70;

/** The longest beginning of a text that a message takes. */
export function fitMessage(text: string): string {
  let units = 0;
  for (let i = 0; i < text.length; i++) {
    units += text.charCodeAt(i) > 255 ? 2 : 1;
    // A sign of two parts stays whole or goes.
    if (units > MOST_UNITS) return text.slice(0, i).replace(/[\ud800-\udbff]$/, "");
  }
  return text;
}
