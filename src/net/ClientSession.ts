import type { Player } from "../model/player/Player.ts";
import type { Patch } from "../model/schema/applyPatch.ts";
import { applyPatch } from "../model/schema/applyPatch.ts";
import { checkAndInitModel } from "../model/schema/check.ts";
import { PlayerModelInfo } from "../model/schema/PlayerModelInfo.ts";
import { LostLine } from "./LostLine.ts";
import type { Message } from "./messages.ts";
import type { Socket } from "./Session.ts";
import { Session } from "./Session.ts";

/** Somebody who waits for an answer. */
interface Waiting<T = any> {
  path: string;
  resolve: (value: T) => void;
  reject: (error: unknown) => void;
}

const HIDDEN = "(hidden)";

/** A server that is silent for so long counts as gone. */
const PATIENCE_MS = 10_000;

/** While calls wait, the line is looked at so often. It counts as cut when nothing at all has come for so many looks. */
const LOOK_MS = 5000;
const MOST_SILENT_LOOKS = 3;

/** The player's legal name and identity number never stand in a log. */
const isSecret = (call: string, patches?: unknown) =>
  call.startsWith("RealName.") ||
  (Array.isArray(patches) && patches.some((patch) => String(patch?.path).startsWith("realName")));

/** The client's end: logs in, calls the server and keeps the player's state as the server says. */
export class ClientSession extends Session {
  player?: Player;
  /** Hears pushes. They carry no changes. */
  pushNotifyHandler?: (type: string, data: unknown) => void;

  private rpcNextId = 1;
  private readonly rpcWait = new Map<number, Waiting>();
  private loginWait?: Waiting<void>;
  private closed = false;
  private watch?: ReturnType<typeof setInterval>;
  private silentLooks = 0;

  /** Opens a socket of the given kind and delivers the session once it stands. */
  static connect(host: string, port: number, socketClass: new (url: string) => Socket): Promise<ClientSession> {
    const opened = new Promise<ClientSession>((resolve, reject) => {
      // Throws at an address that can't be one.
      const socket = new socketClass(`ws://${host}:${port}`);
      const patience = setTimeout(() => {
        reject(new Error("no answer"));
        socket.close();
      }, PATIENCE_MS);
      socket.onerror = (event) => {
        clearTimeout(patience);
        reject(event);
      };
      socket.onopen = () => {
        clearTimeout(patience);
        resolve(new ClientSession(socket));
      };
    });
    return opened.catch((cause) => {
      throw new Error("连接游戏服务器失败", { cause });
    });
  }

  login(token: string, idfs = "", imei = "", device_id = ""): Promise<void> {
    console.debug("login");
    if (this.player) return Promise.reject(new Error("already login"));
    if (this.loginWait) return Promise.reject(new Error("pending login"));
    return new Promise((resolve, reject) => {
      this.loginWait = { path: "", resolve, reject };
      this.sendMsgObj({ type: "LoginRequest", token, idfs, imei, device_id });
    });
  }

  protected override onLoginResponse(message: Message & { type: "LoginResponse" }) {
    const { error, playerData } = message;
    console.debug("onLoginResponse", "error" in message ? error : "ok");
    const waiting = this.loginWait;
    if (!waiting) return;
    this.loginWait = undefined;
    if ("error" in message) return waiting.reject(error);
    if (!playerData) return waiting.reject(new Error("The game server sent no player"));
    try {
      this.player = checkAndInitModel(playerData, PlayerModelInfo);
      waiting.resolve();
    } catch (fault) {
      waiting.reject(fault);
    }
  }

  /** The state after the login. */
  getPlayer(): Player {
    if (!this.player) throw new Error("not login");
    return this.player;
  }

  callRpc(path: string, data: readonly unknown[]): Promise<any> {
    if (!this.player) return Promise.reject(new Error("not login"));
    if (this.closed) return Promise.reject(new LostLine());
    const id = this.rpcNextId++;
    console.debug("$callRpc", path, id, isSecret(path) ? HIDDEN : data);
    return new Promise((resolve, reject) => {
      this.rpcWait.set(id, { path, resolve, reject });
      this.watch ??= setInterval(() => this.lookAtLine(), LOOK_MS);
      this.sendMsgObj({ type: "RpcRequest", id, path, data });
    });
  }

  override onRecvMsg(text: unknown) {
    this.silentLooks = 0;
    return super.onRecvMsg(text);
  }

  /** A single late answer is waited for: it brings changes of the state. Looks are counted, since a page may sleep. */
  private lookAtLine() {
    if (this.rpcWait.size === 0) return this.stopWatching();
    this.silentLooks += 1;
    if (this.silentLooks < MOST_SILENT_LOOKS) return;
    // A dead line may take minutes to tell its end.
    this.ws.onclose = null;
    this.ws.close();
    this.onConnClosed(0, "");
  }

  private stopWatching() {
    clearInterval(this.watch);
    this.watch = undefined;
    this.silentLooks = 0;
  }

  protected override onRpcResponse(message: Message & { type: "RpcResponse" }) {
    const { id, patch, data, errMsg, errStack } = message;
    const waiting = this.rpcWait.get(id);
    if (!waiting) {
      console.warn("rpc no wait entry", id);
      return;
    }
    const { path } = waiting;
    if (errMsg) console.warn("$onRpcResponseError", path, id, errMsg);
    else console.debug("$onRpcResponse", path, id, isSecret(path, patch) ? HIDDEN : { patch, data });
    this.rpcWait.delete(id);
    if (errMsg || errStack) {
      if (errStack) console.error("rpc server error stack", errStack);
      return waiting.reject(errMsg);
    }
    try {
      for (const each of patch ?? []) this.applyPatch(each);
      waiting.resolve(data);
    } catch (fault) {
      // The state is out of step with the server's until the next login.
      console.error(`${path} changes what the client doesn't have`, fault);
      waiting.reject(fault);
    }
  }

  applyPatch(patch: Patch) {
    applyPatch(this.getPlayer(), patch);
  }

  protected override onPushNotify(path: string, data: unknown) {
    this.pushNotifyHandler?.(path, data);
  }

  override onConnClosed(code: number, reason: string) {
    console.log("onConnClosed", code, reason);
    this.failAll(new Error(`connection closed, code: ${code} reason: ${reason}`));
  }

  /** Nobody waits for a connection that is gone. */
  failAll(error: Error) {
    this.closed = true;
    this.stopWatching();
    this.loginWait?.reject(error);
    this.loginWait = undefined;
    for (const { reject } of this.rpcWait.values()) reject(error);
    this.rpcWait.clear();
  }

  close() {
    this.ws.close();
    this.failAll(new LostLine());
  }
}
