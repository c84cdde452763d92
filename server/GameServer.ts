import { randomUUID } from "node:crypto";
import type { IncomingMessage, Server, ServerResponse } from "node:http";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import type { WebSocket } from "ws";
import { WebSocketServer } from "ws";
import { DBC } from "../src/config/DBC.ts";
import type { Player } from "../src/model/player/Player.ts";
import { TIME_MINUTE } from "../src/model/util/TimeUtil.ts";
import { LoginRetCode } from "../src/net/loginServer.ts";
import { Connection } from "./Connection.ts";
import { openPlayer } from "./openPlayer.ts";
import { turnBosses } from "./people/bosses.ts";
import type { World } from "./people/Outcome.ts";
import { Outcome } from "./people/Outcome.ts";
import { People } from "./people/People.ts";
import { turnSeason } from "./people/seasons.ts";
import { Resident } from "./Resident.ts";
import { deskOf } from "./rules/desk.ts";
import { newsOfMail } from "./rules/mails.ts";
import { Store } from "./Store.ts";

export interface ServerOptions {
  /** Holds the players' files. */
  folder: string;
  loginPort: number;
  gamePort: number;
  /** Lets clients run developer commands and sign in with unchecked accounts of other services. */
  isDeveloper?: boolean;
  /** New players live through the opening before they come into the harbour. */
  hasOpening?: boolean;
}

/** The server serves this machine only. */
const HOST = "127.0.0.1";
const SECOND_MS = 1000;
const MAX_FRAME_BYTES = 1 << 20;
const MAX_ACCOUNT = 100;

const isLocal = (origin: string | undefined) =>
  !origin || ["localhost", "127.0.0.1", "[::1]"].includes(URL.parse(origin)?.hostname ?? "");

/**
 * Pages of this machine may use the server, pages from elsewhere in the same browser may not: neither by a picture's
 * address, which comes without an origin, nor by a name of their own for this machine.
 */
const isFromHere = ({ headers }: IncomingMessage) =>
  isLocal(headers.origin) &&
  isLocal(`http://${headers.host}`) &&
  (!!headers.origin || headers["sec-fetch-site"] !== "cross-site");

/** Login and game server of a world whose few players live among invented neighbours. */
export class GameServer implements World {
  readonly store: Store;
  readonly people: People;
  readonly isDeveloper: boolean;
  readonly hasOpening: boolean;
  /** Who may open the game, by a token that works once. */
  readonly tokens = new Map<string, number>();
  /** By player id. */
  readonly online = new Map<number, Connection>();
  private readonly login: Server;
  private readonly sockets: WebSocketServer;
  /** Players who couldn't be written when they came or went, by id. It is tried again every second. */
  private readonly unwritten = new Map<number, Resident>();
  /** Whose frames wait for an answer. */
  private readonly busy = new Set<Connection>();
  private readonly seconds: NodeJS.Timeout;
  private readonly minutes: NodeJS.Timeout;

  private constructor({ folder, loginPort, gamePort, isDeveloper = false, hasOpening = false }: ServerOptions) {
    this.store = new Store(folder);
    this.people = new People(this.store.readPeople(), (all, changes) => this.store.writePeople(all, changes));
    // Features open by the age of this world.
    const world = DBC.serverParam.get(1);
    if (world) world.openTime = this.store.openTime;
    this.isDeveloper = isDeveloper;
    this.hasOpening = hasOpening;
    this.login = createServer((request, response) => {
      try {
        this.onLogin(request, response);
      } catch (error) {
        console.error("A login failed:", error);
        response.writeHead(500).end();
      }
    }).listen(loginPort, HOST);
    this.sockets = new WebSocketServer({
      host: HOST,
      port: gamePort,
      maxPayload: MAX_FRAME_BYTES,
      verifyClient: ({ req }: { req: IncomingMessage }) => isFromHere(req),
    });
    this.sockets.on("connection", (socket: WebSocket) => new Connection(this, socket));
    this.seconds = setInterval(() => this.passSecond(), SECOND_MS);
    this.minutes = setInterval(() => this.passTime(), TIME_MINUTE);
  }

  /** Ready when both ports answer. */
  static async start(options: ServerOptions): Promise<GameServer> {
    const server = new GameServer(options);
    const listening = [server.login, server.sockets].map(
      (each) => new Promise<void>((resolve, reject) => each.once("listening", resolve).once("error", reject)),
    );
    try {
      await Promise.all(listening);
    } catch (error) {
      await server.close();
      throw error;
    }
    return server;
  }

  get loginPort(): number {
    return (this.login.address() as AddressInfo).port;
  }
  get gamePort(): number {
    return (this.sockets.address() as AddressInfo).port;
  }

  /** Keeps all players' states first. */
  async close() {
    clearInterval(this.seconds);
    clearInterval(this.minutes);
    for (const connection of this.online.values()) connection.leave();
    for (const resident of this.unwritten.values()) this.keep(resident);
    for (const socket of this.sockets.clients) socket.terminate();
    this.login.closeAllConnections();
    await Promise.all([this.login, this.sockets].map((each) => new Promise((resolve) => each.close(resolve))));
  }

  isOnline(pid: number): boolean {
    return this.online.has(pid);
  }

  tell(pid: number, push: string, data: unknown) {
    this.online.get(pid)?.hear(push, data);
  }

  reach(pid: number, work: (player: Player) => void) {
    const connection = this.online.get(pid);
    const resident = this.find(pid);
    const desk = deskOf(resident.player);
    this.people.attempt(() =>
      resident.changeAside((player) => {
        work(player);
        this.people.update(player, this.isOnline(pid));
      }),
    );
    for (const push of newsOfMail(resident.player, desk)) connection?.hear(...push);
  }

  /** Of somebody whose file can't be read nothing is seen, which is no reason to refuse those who look. */
  look(pid: number): Player {
    try {
      return this.find(pid).player;
    } catch (error) {
      console.error(`player ${pid} can't be seen:`, error);
      return new Resident({ pid }).player;
    }
  }

  /** Whatever the work changes, and for whomever: a server that is killed has kept all of it or nothing. */
  together<T>(work: () => T): T {
    const { store, people } = this;
    store.gather();
    people.hold();
    try {
      return work();
    } finally {
      people.release(store.isForSeveral);
      store.release();
    }
  }

  /** A player as he is now, whether he is here or not. */
  find(pid: number): Resident {
    return this.online.get(pid)?.resident ?? this.unwritten.get(pid) ?? openPlayer(this.store, pid);
  }

  /** Writes a player's file. A full disk costs nobody anything as long as the server runs. */
  keep(resident: Resident) {
    const { pid } = resident.player;
    try {
      resident.save((json) => this.store.writePlayer(pid, json));
      this.unwritten.delete(pid);
    } catch (error) {
      if (!this.unwritten.has(pid)) console.error(`player ${pid} isn't saved yet:`, error);
      this.unwritten.set(pid, resident);
    }
  }

  /** Answers this client's frames when it is its turn. */
  serve(connection: Connection) {
    if (this.busy.size === 0) setImmediate(() => this.takeTurns());
    this.busy.add(connection);
  }

  private takeTurns() {
    for (const connection of this.busy) if (!connection.takeTurn()) this.busy.delete(connection);
    if (this.busy.size > 0) setImmediate(() => this.takeTurns());
  }

  /** What goes on by itself from one second to the next. */
  passSecond() {
    const outcome = new Outcome(this);
    this.together(() => {
      this.people.attempt(() => turnBosses(outcome.later));
      outcome.carryOut();
    });
    this.forAll((connection) => {
      connection.watchWorld();
      connection.save();
    });
    for (const resident of this.unwritten.values()) this.keep(resident);
  }

  private passTime() {
    this.people.attempt(() => turnSeason(this.people));
    this.forAll((connection) => connection.passTime());
  }

  /** One player's trouble is not the others'. */
  private forAll(action: (connection: Connection) => void) {
    for (const [pid, connection] of this.online) {
      try {
        action(connection);
      } catch (error) {
        console.error(`player ${pid}:`, error);
      }
    }
  }

  private onLogin(request: IncomingMessage, response: ServerResponse) {
    if (!isFromHere(request)) return response.writeHead(403).end();
    const { origin } = request.headers;
    const address = URL.parse(request.url!, `http://${HOST}`);
    const answer = address && this.openAccount(address.pathname, address.searchParams.get("account") ?? "");
    if (!answer) return response.writeHead(404).end();
    response.writeHead(200, { "Content-Type": "application/json", "Access-Control-Allow-Origin": origin ?? "*" });
    response.end(JSON.stringify(answer));
  }

  private openAccount(path: string, account: string) {
    if (!["/login", "/googlelogin", "/qjlogin"].includes(path)) return undefined;
    // Tokens of other services can't be checked here.
    if (path !== "/login" && !this.isDeveloper) return { code: LoginRetCode.AuthFailed };
    if (!account || account.length > MAX_ACCOUNT) return { code: LoginRetCode.ParamInvalid };
    const { pid, isNew } = this.store.open(account);
    const token = randomUUID();
    this.tokens.set(token, pid);
    return { code: LoginRetCode.OK, data: { host: HOST, port: this.gamePort, token, new: isNew } };
  }
}
