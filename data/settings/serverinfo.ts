/*
 * Holds the server list, with a single local entry.
 */
import type { ServerRow } from "../../src/common/GameGlobal.ts";

export const serverinfo: ServerRow[] = [{ name: "本地", ip: "127.0.0.1", port: 8180 }];
