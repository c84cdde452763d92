import type { Mail } from "./answers.ts";
import { MailState, MailType } from "./answers.ts";

/** Nothing is left to do with it: a notice was read, or what lay in the letter was taken. */
export const isHandled = ({ type, state }: Mail) =>
  state === (type === MailType.None ? MailState.Opened : MailState.Recved);

/** Whether something still lies in it. */
export const hasReward = ({ type, state }: Mail) => type !== MailType.None && state !== MailState.Recved;
