/** Milliseconds in which one look melts into the next. */
export const FADE_MS = 1000;

/** Looks are pictures by their names, or colours. */
export const isColor = (value: string) => value.includes("#");
