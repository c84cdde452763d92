/** Longest message, in UTF-16 units. */
export const ChatMax = 200;
