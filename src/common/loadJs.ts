import { host } from "../engine/Host.ts";
import { readData } from "./readData.ts";

/** The value of a setting file at its address. Fetched anew each time; a failure names the file. */
export async function loadJs<T = any>(path: string): Promise<T> {
  return readData(await host.fetchText(path), path);
}
