import type { Check } from "../../src/model/util/Check.ts";

/** The rules don't allow what a call asks for. Its message is the code that the player reads the text of. */
export class Refusal extends Error {}

/** Ends the call, which then changes nothing. */
export function refuse(code: string): never {
  throw new Refusal(code);
}

/** Ends a call that the rules refuse. */
export function ensure([isOk, code]: Check) {
  if (!isOk) refuse(code);
}

/** What a call names by its id, which may be anything. */
export const find = <T>(value: T | undefined | null, code: string): T => value ?? refuse(code);

/** What the client is told. The rules of the model throw mere codes too; anything else is a fault of the server. */
export function codeOf(error: unknown, path: string): string {
  const { message } = error as Error;
  if (error instanceof Refusal || /^[\w-]+ ?$/.test(message)) return message;
  console.error(`${path} failed`, error);
  return "server_error";
}
