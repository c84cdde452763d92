import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import type { ServerRow } from "../../../common/GameGlobal.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { Login } from "../../../common/names/Login.ts";
import { RV } from "../../../common/RV.ts";
import { host } from "../../../engine/Host.ts";
import { NetMgr } from "../../../net/NetMgr.ts";

/** What the player reads. Most failures say it themselves; servers answer a mere text. */
function failureText(error: unknown): string {
  const message = typeof error === "string" ? error : ((error as Error | null)?.message ?? "");
  return message.startsWith("connection closed") ? "与服务器的连接已断开，请重试" : message || "Login Error";
}

/** One login at a time. */
let isLogin = false;
export const isLoggingIn = () => isLogin;

/** Logs in on a server of the list and goes on to the enter screen. A failure is shown, and the player can try again. */
export async function enterServer(
  server: ServerRow | undefined,
  account: string,
  login: (host: string, port: number) => Promise<void>,
) {
  if (isLogin) return;
  isLogin = true;
  try {
    if (!server) throw new Error("请选择服务器");
    const address = host.query("host") === "local" ? "127.0.0.1" : server.ip;
    await login(address, server.port);
    RV.Init.initClientRefreshMessage();
  } catch (error) {
    E.event(Evt.TIP_NOTICE, NetMgr, [failureText(error)]);
    return;
  } finally {
    isLogin = false;
  }
  LocalStorageMgr.inst.setItem(LocalStorageKey.LastLoginAccount, account);
  LocalStorageMgr.inst.storageRootKey = `${NetMgr.inst.player.pid}${account}`;
  GG.IsOpenReal = false;
  E.event(Login.Evt.UPDATE_SHOW_VIEW, NetMgr, [Login.StepEm.EnterGame]);
}
