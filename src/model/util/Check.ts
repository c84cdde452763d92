/** Whether the rules allow something and, when they don't, the code that says why. The language table has its text. */
export type Check = readonly [ok: boolean, code: string];

export const allowed: Check = [true, ""];

export const refused = (code: string): Check => [false, code];
