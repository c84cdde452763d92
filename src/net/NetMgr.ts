import { EventEmitter } from "pixi.js";
import { DBC } from "../config/DBC.ts";
import { DBCConfig } from "../config/DBCConfig.ts";
import { host as surroundings } from "../engine/Host.ts";
import type { Player } from "../model/player/Player.ts";
import { setGlobalPlayer } from "../model/player/rootPlayer.ts";
import { setTimeOffset } from "../model/util/TimeUtil.ts";
import type { ClientSession } from "./ClientSession.ts";
import type { LoginAnswer, OSEnum } from "./loginServer.ts";
import { askLoginServer, makeGoogleLoginUrl, makeLoginUrl, makeQJLoginUrl } from "./loginServer.ts";
import type { RpcClient } from "./RpcClient.ts";
import { createRpcClient } from "./RpcClient.ts";
import { SDKAdjustEventKey, SDKMgr } from "./SDKMgr.ts";
import type { Socket } from "./Session.ts";
import { STCMgr } from "./STCMgr.ts";

/** A login server on this machine says so, whatever name the client knows it by. */
const THIS_MACHINE = "127.0.0.1";

/** For the whole login. A large player takes his time on a slow line, but a silent server must not lock the panel. */
const LOGIN_MS = 30_000;

/** How the phone's app tells one device from another. */
type DeviceIds = [idfs?: string, imei?: string, device_id?: string];

/** The client's way to the servers: logs in, holds the player's state, the remote calls and the pushes. */
export class NetMgr {
  private static _inst?: NetMgr;

  static get inst(): NetMgr {
    if (!NetMgr._inst) {
      NetMgr._inst = new NetMgr();
      surroundings.publish("net", NetMgr._inst);
      surroundings.publish("dbc", DBC);
    }
    return NetMgr._inst;
  }

  /** Kind of socket to open; under Node another than the browser's. */
  socketClass: new (url: string) => Socket = globalThis.WebSocket;

  /** Hears that code of the game can't be had. Browsers remember that until the page loads anew. */
  onCodeFailure: (error: unknown) => void = console.error;

  _client?: ClientSession;
  private _rpc?: RpcClient;
  private _stcMgr?: STCMgr;
  private _serverOpenTime?: number;
  private readonly pushes = new EventEmitter();
  /** What came before the game listened. */
  private earlyPushes?: [type: string, data: unknown][];

  get player(): Player {
    if (!this._client) throw new Error("not login");
    return this._client.getPlayer();
  }
  get rpc(): RpcClient {
    return this._rpc!;
  }
  get stcMgr(): STCMgr {
    return this._stcMgr!;
  }

  // ---- login

  connectAndLogin(host: string, port: number, account: string, ...device: DeviceIds) {
    return this.loginAt(host, makeLoginUrl(host, port, account), device);
  }

  connectAndLoginGoogle(
    host: string,
    port: number,
    account: string,
    googleToken: string,
    displayName: string,
    photoUrl: string,
    email: string,
    os: OSEnum,
    ...device: DeviceIds
  ) {
    const address = makeGoogleLoginUrl(host, port, account, googleToken, displayName, photoUrl, email, os);
    return this.loginAt(host, address, device, (answer) => {
      if (answer.new) SDKMgr.sendInfoToAdjust(SDKAdjustEventKey.register);
    });
  }

  connectAndLoginQJ(
    host: string,
    port: number,
    account: string,
    qjUserId: string,
    qjToken: string,
    os: OSEnum,
    ...device: DeviceIds
  ) {
    return this.loginAt(host, makeQJLoginUrl(host, port, account, qjUserId, qjToken, os), device);
  }

  private async loginAt(host: string, address: string, device: DeviceIds, answered?: (answer: LoginAnswer) => void) {
    this.setDBCConfig();
    const [answer] = await Promise.all([askLoginServer(address), this.loadSession()]);
    answered?.(answer);
    const gameHost = answer.host === THIS_MACHINE ? host : answer.host;
    await this.connectAndLoginHelper(gameHost, answer.port, answer.token, ...device);
  }

  /** Brings the player's state with all its rules, which the title screen can do without. */
  private loadSession() {
    return import("./ClientSession.ts").catch((error) => {
      this.onCodeFailure(error);
      throw error;
    });
  }

  async connectAndLoginHelper(host: string, port: number, token: string, ...device: DeviceIds) {
    const { ClientSession } = await this.loadSession();
    const client = await ClientSession.connect(host, port, this.socketClass);
    this._client?.close();
    this._client = client;
    this.earlyPushes = [];
    const patience = setTimeout(() => client.close(), LOGIN_MS);
    try {
      client.pushNotifyHandler = (type, data) => this.handlePushNotify(type, data);
      await client.login(token, ...device);
      setGlobalPlayer(client.getPlayer());
      this._rpc = createRpcClient(client);
      this._stcMgr = new STCMgr(this);
      setTimeOffset(await this.calcTimeOffset());
      this._serverOpenTime = await this.rpc.player.getServerOpenTime();
      console.log(`serverOpenTime=${this._serverOpenTime}`);
    } catch (error) {
      // A half-open connection would go on feeding pushes to the game.
      client.close();
      throw error;
    } finally {
      clearTimeout(patience);
    }
  }

  /** How far the server's clock is ahead, in milliseconds. */
  async calcTimeOffset(): Promise<number> {
    const sent = Date.now();
    const serverTime = await this.rpc.player.getServerTime();
    if (!Number.isFinite(serverTime)) throw new Error("The server doesn't know the time");
    const halfRoundTime = Math.floor((Date.now() - sent) * 0.5);
    const offset = serverTime + halfRoundTime - Date.now();
    console.log(`serverTime=${serverTime}, halfRoundTime=${halfRoundTime}, offset=${offset}`);
    return offset;
  }

  /** Lets the rules shared with the server read the client's tables, and the server's first day with them. */
  setDBCConfig() {
    DBCConfig.readTables();
    const { cbGet } = DBCConfig;
    DBCConfig.cbGet = (name, id) => {
      const row = cbGet?.(name, id);
      if (row && name === "serverParam") row.openTime = this._serverOpenTime;
      return row;
    };
  }

  // ---- pushes

  getPushNotifyEvent(type: string): string {
    return `PushNotify_${type}`;
  }
  handlePushNotify(type: string, data: unknown) {
    if (this.earlyPushes) this.earlyPushes.push([type, data]);
    else this.pushes.emit(this.getPushNotifyEvent(type), data);
  }
  /** In a moment: whoever comes with the root screen hears them too. */
  handOverPushes() {
    queueMicrotask(() => {
      const early = this.earlyPushes ?? [];
      this.earlyPushes = undefined;
      for (const push of early) this.handlePushNotify(...push);
    });
  }
  onPushNotify(type: string, callback: (data: any) => void) {
    this.pushes.on(this.getPushNotifyEvent(type), callback);
  }
  /** Also drops what others subscribed for this type. */
  offPushNotify(type: string) {
    this.pushes.removeAllListeners(this.getPushNotifyEvent(type));
  }
}
