/**
 * What clicks and screens sound like. Built scenes know a sound by its place in this list; the first is 1. A word with a 2
 * is the same sound at a second place.
 */
export const buttonSounds = (
  "click page coin close open error forge notice map confirm equip tab reward wear drop close2 mail chat gem star " +
  "sell page2 victory sail open2 upgrade tick tab2 feed pet ride buy wing home cook build reveal"
).split(" ");

/** Further ones, which begin at a place of their own. */
export const FIRST_OF_MOMENTS = 40;
export const momentSounds = "quest gate fight cancel scroll".split(" ");
