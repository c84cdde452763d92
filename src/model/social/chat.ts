/** Signs of the longest message. */
export const ChatMax = 200;
