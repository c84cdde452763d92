import type { Patch } from "../model/schema/applyPatch.ts";

/** What travels between client and game server, one JSON object in each frame. */
export type Message =
  | { type: "LoginRequest"; token: string; idfs: string; imei: string; device_id: string }
  /** The mere presence of `error` says that the login has failed. */
  | { type: "LoginResponse"; token?: string; error?: unknown; playerData?: object }
  | { type: "RpcRequest"; id: number; path: string; data: readonly unknown[] }
  | {
      type: "RpcResponse";
      id: number;
      path: string;
      patch?: Patch[];
      data?: unknown;
      errMsg?: string;
      errStack?: string;
    }
  | { type: "PushNotify"; path: string; data?: unknown };

/** Keys like "__ext_inited__" are marks of the program and stay at home. */
const isMark = (key: string) => key.length > 4 && key.startsWith("__") && key.endsWith("__");

export const toJson = (value: unknown): string =>
  JSON.stringify(value, (key, each) => (isMark(key) ? undefined : each));
