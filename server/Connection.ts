import type { WebSocket } from "ws";
import type { Player } from "../src/model/player/Player.ts";
import type { Patch } from "../src/model/schema/applyPatch.ts";
import { now } from "../src/model/util/TimeUtil.ts";
import { target } from "../src/model/watch/watchObj.ts";
import type { Message } from "../src/net/messages.ts";
import { Session } from "../src/net/Session.ts";
import type { Caller } from "./calls/method.ts";
import { findMethod } from "./calls/services.ts";
import type { GameServer } from "./GameServer.ts";
import { gatherSpoils, watchBosses } from "./people/bosses.ts";
import { runErrand } from "./people/deeds.ts";
import { drawUpDefence } from "./people/duels.ts";
import type { Errand } from "./people/errands.ts";
import { takeErrands } from "./people/errands.ts";
import { expectNeighbours } from "./people/neighbourTalk.ts";
import { Outcome } from "./people/Outcome.ts";
import { payForArena } from "./people/seasons.ts";
import { bringVoyage, watchRuins } from "./people/secretWorlds.ts";
import type { Resident } from "./Resident.ts";
import { readFrame } from "./readFrame.ts";
import { changeDesk, deskOf } from "./rules/desk.ts";
import { gainWaiting } from "./rules/gain.ts";
import { login, logout, passTime } from "./rules/login.ts";
import { newsOfMail } from "./rules/mails.ts";
import { refreshProgress } from "./rules/progress.ts";
import { codeOf, Refusal, refuse } from "./rules/refusal.ts";
import { DamagedSave, NewerSave } from "./saves/openSave.ts";

/** Tells a closed client not to try again by itself. */
const LOGIN_ELSEWHERE = 4001;

const LOGIN_MS = 10_000;
const PING_MS = 30_000;
/** A phone that is locked answers none, and for half an hour its player finds his stage as he left it. */
const MOST_UNANSWERED_PINGS = 60;

/** Frames that are answered before others have their turn. */
const FRAMES_A_TURN = 5;
/** With so many waiting no more are taken from the line. */
const MOST_WAITING = 200;

/** Why a player can't enter. Only a damaged save is set aside; a fault of the server is no reason to begin anew. */
function wordFor(error: unknown): string {
  if (error instanceof DamagedSave) return "这个账号的存档已损坏，已另外保存。再次登录将重新开始";
  if (error instanceof NewerSave) return "这个账号的存档来自更新的游戏版本，请先更新游戏";
  return "服务器出错，暂时无法进入。存档完好，请稍后再试";
}

/** What every change of the state may bring about. */
function follow(player: Player, { push }: Pick<Caller, "push">) {
  if (!player.isCreated()) return;
  const come = gainWaiting(player);
  if (come.length > 0) push("WaitingItems", come);
  player.updatePlayerFightScore();
  refreshProgress(player);
}

/** The quests in progress that a change has touched. */
function questsIn(patch: Patch[], player: Player) {
  const { accepted } = target(player).guide;
  const ids = new Set(patch.map(({ path }) => /^guide\.accepted\.(\d+)/.exec(path)?.[1]));
  return Object.values(accepted).filter(({ guideId }) => ids.has(String(guideId)));
}

/** The server's end of one client's socket. */
export class Connection extends Session {
  resident?: Resident;
  private readonly waiting: unknown[] = [];
  private isClosed = false;
  private unansweredPings = 0;
  private readonly loginDeadline: NodeJS.Timeout;
  private readonly pings: NodeJS.Timeout;

  constructor(
    private readonly server: GameServer,
    private readonly socket: WebSocket,
  ) {
    super(socket);
    this.loginDeadline = setTimeout(() => socket.terminate(), LOGIN_MS);
    this.pings = setInterval(() => this.ping(), PING_MS);
    socket.on("pong", () => {
      this.unansweredPings = 0;
    });
  }

  private ping() {
    if (this.unansweredPings >= MOST_UNANSWERED_PINGS) return this.socket.terminate();
    this.unansweredPings += 1;
    this.socket.ping();
  }

  /** Whoever sends much at once shares the server with the others. */
  override onRecvMsg(text: unknown) {
    this.waiting.push(text);
    if (this.waiting.length >= MOST_WAITING) this.socket.pause();
    this.server.serve(this);
  }

  /** Answers a few frames. False when none is left. */
  takeTurn(): boolean {
    for (const text of this.waiting.splice(0, FRAMES_A_TURN)) {
      const frame = readFrame(text);
      try {
        if (frame?.type === "LoginRequest") this.onLoginRequest(frame);
        if (frame?.type === "RpcRequest") this.onRpcRequest(frame);
      } catch (error) {
        console.error("A frame can't be answered:", error);
      }
    }
    if (this.waiting.length > 0) return true;
    if (this.socket.isPaused) this.socket.resume();
    if (this.isClosed) this.leave();
    return false;
  }

  protected override onLoginRequest({ token }: Message & { type: "LoginRequest" }) {
    const { server } = this;
    const pid = server.tokens.get(token);
    if (this.resident || !pid) return this.sendMsgObj({ type: "LoginResponse", error: "登录已失效，请重试" });
    server.tokens.delete(token);
    server.online.get(pid)?.giveWay();
    try {
      this.resident = this.receive(pid);
    } catch (error) {
      console.error(`player ${pid} can't enter:`, error);
      this.sendMsgObj({ type: "LoginResponse", error: wordFor(error) });
      if (error instanceof DamagedSave) server.store.setPlayerAside(pid, error);
      return;
    }
    clearTimeout(this.loginDeadline);
    server.online.set(pid, this);
    this.sendMsgObj({ type: "LoginResponse", token, playerData: this.resident.state });
  }

  private receive(pid: number): Resident {
    const { store, people } = this.server;
    const resident = this.server.find(pid);
    resident.change((player) => {
      login(player);
      gatherSpoils(player);
      changeDesk(player, { account: store.accountOf(pid) });
      expectNeighbours(player);
      people.attempt(() => {
        people.update(player);
        bringVoyage({ people, player });
        payForArena(player, people);
      });
    });
    this.server.keep(resident);
    return resident;
  }

  protected override onRpcRequest({ id, path, data }: Message & { type: "RpcRequest" }) {
    const answer = { type: "RpcResponse", id, path } as const;
    const outcome = new Outcome(this.server);
    try {
      this.sendMsgObj({ ...answer, ...this.server.together(() => this.call(path, data, outcome)) });
      // The client looks at its state when it hears a push: the changes must be there.
      for (const push of outcome.pushes) this.hear(...push);
    } catch (error) {
      this.sendMsgObj({ ...answer, errMsg: codeOf(error, path) });
    }
  }

  private call(path: string, args: unknown, outcome: Outcome) {
    if (!this.resident) refuse("not_login");
    if (!Array.isArray(args)) refuse("invalid_param");
    const method = findMethod(path) ?? refuse("function_not_open");
    if (now() >= this.resident.player.guide.resetTime) this.passTime();
    const desk = deskOf(this.resident.player);
    const { result, patch } = this.resident.change(this.within(outcome, (caller) => method(caller, args)));
    outcome.carryOut();
    outcome.pushes.push(...newsOfMail(this.resident.player, desk));
    for (const quest of questsIn(patch, this.resident.player)) outcome.pushes.push(["UpdateGuide", quest]);
    return { patch, data: result ?? null };
  }

  /** A rule that may also concern others, with all that follows from it. */
  private within<T>(outcome: Outcome, rule: (caller: Caller) => T) {
    const { store, people, isDeveloper, hasOpening } = this.server;
    return (player: Player, hasChanged: () => boolean) =>
      people.attempt(() => {
        const caller = { store, isDeveloper, hasOpening, ...outcome.for(player) };
        const result = rule(caller);
        if (hasChanged()) follow(player, caller);
        people.update(player);
        return result;
      });
  }

  hear(path: string, data?: unknown) {
    this.sendMsgObj({ type: "PushNotify", path, data });
  }

  /** To be called about once a minute, and before anything happens on a new day. */
  passTime() {
    const { resident } = this;
    const { people } = this.server;
    if (!resident) return;
    const nextReset = resident.changeAside(passTime);
    if (nextReset !== undefined) this.hear("DayReset", nextReset);
    const desk = deskOf(resident.player);
    resident.changeAside((player) => people.attempt(() => payForArena(player, people)));
    for (const news of newsOfMail(resident.player, desk)) this.hear(...news);
  }

  /** To be called once a second: what happens around bosses, ruins and neighbours goes on by itself. */
  watchWorld() {
    const { people } = this.server;
    for (const watch of [watchBosses, watchRuins]) {
      for (const [path, data] of this.resident?.changeAside((player) => watch(player, people)) ?? [])
        this.hear(path, data);
    }
    for (const errand of this.resident?.changeAside((player) => takeErrands(player)) ?? []) this.meetNeighbour(errand);
  }

  private meetNeighbour(errand: Errand) {
    const outcome = new Outcome(this.server);
    try {
      this.server.together(() => {
        this.resident?.changeAside(this.within(outcome, (caller) => runErrand(caller, errand)));
        outcome.carryOut();
      });
      for (const push of outcome.pushes) this.hear(...push);
    } catch (error) {
      // By now the rules may refuse what he has come for.
      if (!(error instanceof Refusal)) console.error(`neighbour ${errand.neighbour}:`, error);
    }
  }

  /** The same account has logged in elsewhere. */
  giveWay() {
    this.leave();
    this.ws.close(LOGIN_ELSEWHERE, "login_elsewhere");
  }

  leave() {
    const { resident, server } = this;
    this.waiting.length = 0;
    if (!resident) return;
    const { pid } = resident.player;
    this.resident = undefined;
    server.online.delete(pid);
    try {
      resident.change((player) => {
        logout(player);
        server.people.attempt(() => {
          server.people.update(player, false);
          drawUpDefence(server.people, player);
        });
      });
    } catch (error) {
      console.error(`player ${pid} can't take his leave:`, error);
    }
    server.keep(resident);
  }

  save() {
    const { resident } = this;
    if (resident?.isChanged) this.server.keep(resident);
  }

  override onConnOpen() {}
  override onConnError(error: unknown) {
    console.error("client's socket failed", error);
  }
  /** What has come before the end is still done. */
  override onConnClosed() {
    clearTimeout(this.loginDeadline);
    clearInterval(this.pings);
    this.isClosed = true;
    if (this.waiting.length === 0) this.leave();
  }
}
