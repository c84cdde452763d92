import type { LoadItem, LoadRequest } from "../engine/Loader.ts";
import { loader } from "../engine/Loader.ts";
import type { Listen } from "./EventHandler.ts";

/**
 * Loads a file, or several at once. The method is given the file, nothing if it can't be had, or for several whether all
 * are there. A file that is already held comes back inside the call.
 */
export function load<Owner extends object>(
  url: string | readonly LoadItem[],
  caller?: Owner,
  completeMethod?: Listen<Owner>,
  type?: string,
  progressMethod?: Listen<Owner>,
): LoadRequest {
  const options = { type, progress: progressMethod && ((share: number) => void progressMethod.call(caller!, share)) };
  const answer = (value: unknown) => void completeMethod?.call(caller!, value);
  return typeof url === "string" ? loader.load(url, answer, options) : loader.loadAll(url, answer, options);
}

/** The same for those who wait. It never fails: what can't be had is nothing. */
export const coLoad = <T = any>(url: string | readonly LoadItem[], type?: string): Promise<T | undefined> =>
  new Promise((resolve) => load(url, undefined, resolve, type));
