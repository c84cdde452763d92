/** Places on a deck, and decks. */
export const rowCount = 7;
export const colCount = 7;

const MIDDLE = Math.floor(rowCount / 2);

/** A deck fills from its middle outwards, by turns to both sides; every other deck begins on the right. */
function placeOf(slot: number): number {
  const deck = Math.floor(slot / rowCount);
  const nth = slot % rowCount;
  const isLeft = (nth + deck) % 2 === 1;
  const away = Math.ceil(nth / 2);
  return deck * rowCount + MIDDLE + (isLeft ? -away : away);
}

/** The slot at each place of the ship's map. */
export const slotsByPlace: readonly number[] = Array.from({ length: rowCount * colCount }, (_, slot) => slot).sort(
  (a, b) => placeOf(a) - placeOf(b),
);
