/*
 * Gathers usage events into batches and posts them, signed, to the report server. The public send
 * methods build a message and pass it to report, which queues it; the message that fills the queue
 * to BATCH sends the whole queue. A repeated health check sets a flag, and while that flag is
 * down, new messages are dropped instead of queued. User clicks and payments read the player from
 * NetMgr, so they need a finished login, while the other two kinds can be sent before it.
 */
import { md5 } from "js-md5";
import { GG } from "../common/GameGlobal.ts";
import { clock } from "../engine/Clock.ts";
import { host } from "../engine/Host.ts";
import { NetMgr } from "./NetMgr.ts";

/** Kinds of reports. */
export enum LogReportType {
  /**
   * The kind only picks which blocks a message gets and what they hold. Its number isn't sent.
   */
  SysClick = 0,
  UserClick = 1,
  RolePay = 2,
  SysStart = 3,
}

/** Buttons of the main city whose use is reported: the screen and what was done. */
export enum UserClickEnum {
  /**
   * The comma is part of the format: sendClick splits there and drops a text that doesn't give
   * exactly two parts.
   */
  Click_Artifacts = "主界面,点击神器按钮",
  Click_Bag = "主界面,点击背包按钮",
  Click_Role = "主界面,点击人物按钮",
  Click_Exp = "主界面,点击经验池按钮",
  Click_Chapter = "主界面,点击启示录按钮",
  Click_Strength = "主界面,点击强化按钮",
  Click_Wing = "主界面,点击神翼按钮",
  Click_Guild = "主界面,点击兄弟会按钮",
}

const APP_ID = "nq_test";
const HEALTH_MS = 30_000;
const TIMEOUT_MS = 5000;
const BATCH = 5;
const MAN = 8;
/** Payments are told without their own number. */
const ANY_ORDER = "00000000-0000-0000-0000-000000000000";

/**
 * Rejects when the network fails, when TIMEOUT_MS runs out and when the answer isn't JSON, so each
 * caller needs a catch somewhere above it.
 */
async function request(url: string, body?: string): Promise<any> {
  const response = await fetch(url, {
    method: body === undefined ? "GET" : "POST",
    headers: { "Content-Type": "application/json;charset=UTF-8" },
    body,
    signal: AbortSignal.timeout(TIMEOUT_MS),
  });
  return response.json();
}

/**
 * Reports what players use, in signed batches. It stays off until the settings name a report server and the key that it
 * shares with the client.
 */
export class LogReportMgr {
  private static _inst?: LogReportMgr;

  static get inst(): LogReportMgr {
    return (LogReportMgr._inst ??= new LogReportMgr());
  }

  private _reportQueue: object[] = [];
  /**
   * Starts as true, so messages can queue before the first check has answered.
   */
  private _healthOK = true;
  private _healthChecking = false;

  private constructor() {
    clock.repeat(HEALTH_MS, this, this.checkHealth);
  }

  /** Address of the report server, or nothing while reports are off. */
  private get server(): string | undefined {
    // Read anew at each use, so reports start as soon as the settings hold both values.
    const { LOG_REPORT_URL, LOG_REPORT_KEY } = GG.Setting ?? {};
    return LOG_REPORT_KEY ? LOG_REPORT_URL || undefined : undefined;
  }

  unixTime(): number {
    return Math.floor(Date.now() / 1000);
  }

  async checkHealth() {
    if (this._healthChecking || !this.server) return;
    this._healthChecking = true;
    // A failed request becomes undefined and counts as unhealthy. Without this catch the busy flag
    // below would stay set and no further check would run.
    const answer = await request(`${this.server}/health`).catch(() => undefined);
    const ok = answer?.ok === true;
    if (!ok && answer) console.warn("health check failed", answer);
    // The two connection lines are logged only when the state changes, not at each round.
    if (ok && !this._healthOK) console.log("health result", true);
    if (!ok && this._healthOK) console.warn("connect healthUrl error");
    this._healthOK = ok;
    this._healthChecking = false;
  }

  report(message: object) {
    // The message is built before this test, so a payment or user click without a player throws
    // even while reports are off.
    if (!this._healthOK || !this.server) return;
    this._reportQueue.push(message);
    if (this._reportQueue.length < BATCH) return;
    const batch = this._reportQueue;
    // The queue is replaced before the request starts, so messages that come meanwhile go to the
    // next batch. A batch that fails isn't put back.
    this._reportQueue = [];
    this.send(batch).catch((error) => console.warn("A report is lost", error));
  }

  private async send(jsonStrs: object[]) {
    const time = String(this.unixTime());
    // The same time string goes into the sign and the body, since the server can only recompute
    // the sign from what it is sent.
    const sign = md5(GG.Setting.LOG_REPORT_KEY + APP_ID + time);
    await request(`${this.server}/selka/game/common/`, JSON.stringify({ gid: APP_ID, time, sign, jsonStrs }));
  }

  sendUserClickLogMsg(info: string) {
    this.sendClick(LogReportType.UserClick, info);
  }
  sendAppClickLogMsg(info: string) {
    this.sendClick(LogReportType.SysClick, info);
  }
  sendAppStartLogMsg() {
    this.report(this.message(LogReportType.SysStart, ["booting_0"]));
  }
  sendPayLogMsg() {
    this.report(this.message(LogReportType.RolePay, ["sdk_pay_3_d", "IN_GAME", ANY_ORDER, "VALID", "10"]));
  }

  private sendClick(kind: LogReportType, info: string) {
    // "主界面,点击背包按钮" becomes ["track_2", "主界面", "点击背包按钮"]. A null text counts as empty and gives one
    // part, so nothing is reported.
    const parts = (info ?? "").split(",");
    if (parts.length === 2) this.report(this.message(kind, ["track_2", ...parts]));
  }

  private message(kind: LogReportType, event_s: string[]): object {
    const isRole = kind === LogReportType.RolePay;
    // Spreading false adds no key, so a block that doesn't belong to the kind is absent, not null.
    return {
      param_data: this.getDataParam(kind),
      param_environment: this.getEnviParam(kind),
      ...((kind === LogReportType.UserClick || isRole) && { param_user: this.getUserParam() }),
      ...(isRole && { param_role: this.getRoleParam() }),
      param_event: { event_s },
    };
  }

  getDataParam(kind: LogReportType) {
    return {
      app_id_s: APP_ID,
      app_version_code_s: "10000",
      app_version_name_s: "1.0.0.0",
      category_s: "event_user",
      channel_s: "1",
      data_unix: this.unixTime(),
      platform_s: "H5",
      ...(kind === LogReportType.RolePay && { region_s: "1", server_s: "1" }),
    };
  }

  getEnviParam(kind: LogReportType) {
    const device = { device_id_s: "1234567890" };
    switch (kind) {
      case LogReportType.RolePay:
        return { ...device, ip_s: "127.0.0.1" };
      case LogReportType.SysStart:
        return {
          ...device,
          ...(host.device === "ios" && { idfa_s: "idfa_s" }),
          ...(host.device === "android" && { imei_s: "imei_s" }),
        };
      default:
        return {
          ...device,
          network_s: "WIFI",
          dpi_s: `${GG.screenWidth}*${GG.screenHeight}`,
          os_version_s: "1",
          operator_s: "中国移动",
          brand_s: "Nokia X6",
          brand_type_s: "Nokia",
        };
    }
  }

  getUserParam() {
    const pid = String(NetMgr.inst.player.pid);
    return { user_id_s: pid, account_id_s: pid };
  }

  getRoleParam() {
    const { pid, name, hero, fightScore } = NetMgr.inst.player;
    const { cid, level } = hero.main;
    // Numbers travel as strings here, except vip_level_i. A main hero with cid 8 is told as "M",
    // one with any other cid as "W".
    return {
      role_id_s: String(pid),
      role_name_s: name,
      role_class_s: String(cid),
      level_i: String(level),
      rebirth_level_i: "1",
      transfer_level_i: "1",
      fighting_l: String(fightScore),
      map_s: "mapId",
      sex_s: cid === MAN ? "M" : "W",
      vip_level_i: 1,
    };
  }
}
