/*
 * Plays the server against ClientSession and NetMgr through a fake socket: receive feeds frames
 * in, and sent holds what the client wrote. The tests follow logins, calls, patches of the
 * player's state, pushes, closed or silent lines and the log. Before every test there is a new
 * socket and session and the console is muted. Tests about waiting use fake timers and restore the
 * real ones at the end, and those that log in through NetMgr clear the global player afterwards.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { E } from "../common/E.ts";
import { Chat } from "../common/names/Chat.ts";
import { seededRandom } from "../common/random.ts";
import { setGlobalPlayer } from "../model/player/rootPlayer.ts";
import { ClientSession } from "./ClientSession.ts";
import { NetMgr } from "./NetMgr.ts";
import type { Socket } from "./Session.ts";

/** A socket whose other end is the test. */
class TestSocket implements Socket {
  onopen: Socket["onopen"] = null;
  onmessage: Socket["onmessage"] = null;
  onclose: Socket["onclose"] = null;
  onerror = null;
  readonly sent: any[] = [];
  send(text: string) {
    this.sent.push(JSON.parse(text));
  }
  close() {}
  receive(frame: unknown) {
    // A string goes in as it is, so that a test can send broken JSON. Anything else is serialized,
    // which drops fields that are undefined.
    this.onmessage!({ data: typeof frame === "string" ? frame : JSON.stringify(frame) });
  }
}

/**
 * The spies also record their calls, which the last test searches.
 */
const silence = () => {
  for (const method of ["debug", "log", "warn", "error"] as const)
    vi.spyOn(console, method).mockImplementation(() => {});
};

let socket: TestSocket;
let session: ClientSession;

/**
 * The login has to be under way before the answer arrives, since receive delivers at once.
 * Awaiting it first would wait forever.
 */
async function login() {
  const entered = session.login("token");
  socket.receive({ type: "LoginResponse", token: "token", playerData: { pid: 7, fightScore: 10 } });
  await entered;
}

/**
 * Fits the first call after a login, which has id 1. What is passed in comes last and may replace
 * the path.
 */
const answer = (more: object) => socket.receive({ type: "RpcResponse", id: 1, path: "Hero.levelup", ...more });

beforeEach(() => {
  silence();
  socket = new TestSocket();
  session = new ClientSession(socket);
});

test("the state has changed by the time a call returns, patches in their order", async () => {
  await login();
  const call = session.callRpc("Hero.levelup", [1]);
  expect(socket.sent.at(-1)).toEqual({ type: "RpcRequest", id: 1, path: "Hero.levelup", data: [1] });
  // The second patch reaches into the hero that the first one creates, so it would find nothing if
  // the order were turned round.
  answer({
    patch: [
      { path: "hero.heros.1", action: 0, data: { uid: 1, level: 1 } },
      { path: "hero.heros.1.level", action: 0, data: 2 },
    ],
    data: "done",
  });
  expect(await call).toBe("done");
  // Plain JSON can't carry a function, so this proves that the patch data became a model object.
  expect(session.getPlayer().hero.main.getRank).toBeTypeOf("function");
  expect(session.getPlayer().hero.main.level).toBe(2);
});

describe("calls that fail", () => {
  // The refusal brings a patch that would be valid by itself. It must not be applied either, so
  // fightScore stays 10 and doesn't become 99.
  test.each<[string, object, unknown]>([
    ["a refusal", { errMsg: "exp_not_enough", patch: [{ path: "fightScore", action: 0, data: 99 }] }, "exp_not_enough"],
    ["a patch to nowhere", { patch: [{ path: "hero.nothing.1", action: 0, data: 1 }] }, "nothing"],
    ["a patch of the wrong kind", { patch: [{ path: "fightScore", action: 0, data: "much" }] }, "fightScore"],
    ["a patch to a prototype", { patch: [{ path: "__proto__.level", action: 0, data: 1 }] }, "__proto__"],
  ])("%s ends the call and leaves the state", async (_, more, reason) => {
    await login();
    const call = session.callRpc("Hero.levelup", [1]);
    answer(more);
    // A call may fail with an Error or with a bare value; both are turned into text before the
    // reason is sought in it.
    await expect(call.catch((error) => String(error?.message ?? error))).resolves.toContain(reason);
    expect(session.getPlayer().fightScore).toBe(10);
  });

  test("a closed socket ends the login and every call, also those that come later", async () => {
    const entering = session.login("token");
    // The close of the test socket does nothing, so the end of the line is reported by hand.
    socket.onclose!({ code: 1006, reason: "" });
    await expect(entering).rejects.toThrow("connection closed");

    session = new ClientSession(socket);
    await login();
    const calls = [session.callRpc("A.a", []), session.callRpc("B.b", [])];
    socket.onclose!({ code: 1006, reason: "" });
    for (const call of calls) await expect(call).rejects.toThrow("connection closed");
    // This call starts after the close, when no further event could end it, so it has to fail by
    // itself.
    await expect(session.callRpc("C.c", [])).rejects.toThrow("connection closed");
  });
});

// The number says how far the server goes: 0 is silent from the start, 1 opens the connection, 2
// also answers the login.
test.each([
  ["to the connection", 0, "连接游戏服务器失败"],
  ["to the login", 1, "connection closed"],
  ["to the first call", 2, "connection closed"],
])("a server that doesn't answer %s keeps no player waiting", async (_, answers, failure) => {
  class SilentSocket extends TestSocket {
    constructor() {
      super();
      // Put off until the constructor is done, because the handlers can be set on the socket only
      // after it exists.
      if (answers > 0) queueMicrotask(() => this.onopen!({}));
    }
    override send(text: string) {
      super.send(text);
      if (answers > 1 && text.includes("LoginRequest")) this.receive({ type: "LoginResponse", playerData: { pid: 7 } });
    }
  }
  vi.useFakeTimers();
  const net = new NetMgr();
  net.socketClass = SilentSocket;
  // The expectation is attached before the timers run, so that the rejection already has a handler
  // when it comes. It is awaited further down.
  const failed = expect(net.connectAndLoginHelper("nowhere", 1, "token")).rejects.toThrow(failure);
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  await failed;
  setGlobalPlayer(undefined);
});

test("pushes that come before the game listens are heard when it does, and then at once", async () => {
  class ServerSocket extends TestSocket {
    constructor() {
      super();
      queueMicrotask(() => this.onopen!({}));
    }
    override send(text: string) {
      super.send(text);
      const { type, id, path } = JSON.parse(text);
      if (type === "RpcRequest") this.receive({ type: "RpcResponse", id, path, data: 1 });
      else this.receive({ type: "LoginResponse", playerData: { pid: 7 } });
      // Each request is followed by a push that carries the type of that request, which lets the
      // test read the order in which pushes were kept.
      this.receive({ type: "PushNotify", path: "PrivateChat", data: type });
    }
  }
  const net = new NetMgr();
  net.socketClass = ServerSocket;
  await net.connectAndLoginHelper("here", 1, "token");
  const heard: unknown[] = [];
  const hear = (push: unknown) => heard.push(push);
  net.stcMgr.registNotify();
  // Whoever keeps messages comes right behind.
  E.on(Chat.Evt.REVISE_CHAT_RECORD, heard, hear);
  // The kept pushes are handed out a moment after registNotify, so a listener added right behind
  // it still gets them.
  await Promise.resolve();
  expect(heard).toEqual(["LoginRequest", "RpcRequest", "RpcRequest"]);
  // By now there is no delay left: the push must be heard before the next line runs.
  net.handlePushNotify("PrivateChat", "now");
  expect(heard.at(-1)).toBe("now");
  E.off(Chat.Evt.REVISE_CHAT_RECORD, heard, hear);
  net._client!.close();
  setGlobalPlayer(undefined);
});

test("a line counts as cut when a call waits and nothing at all comes, not when one answer is late", async () => {
  vi.useFakeTimers();
  await login();
  const closed = vi.fn();
  // The handler passes the close on to failAll, which is what ends the calls still waiting.
  session.onConnClosed = (code, reason) => {
    closed();
    session.failAll(new Error(`${code}${reason}`));
  };
  // A minute of silence with no call waiting must not count as a cut line.
  vi.advanceTimersByTime(60_000);
  const late = session.callRpc("A.a", []);
  // The call waits for a minute in all, but a push every 10 s shows that the line is alive.
  for (let i = 0; i < 6; i++) {
    vi.advanceTimersByTime(10_000);
    socket.receive({ type: "PushNotify", path: "WorldChat" });
  }
  socket.receive({ type: "RpcResponse", id: 1, path: "A.a", data: "a" });
  expect(await late).toBe("a");
  vi.advanceTimersByTime(60_000);
  expect(closed).not.toHaveBeenCalled();

  const lost = expect(session.callRpc("B.b", [])).rejects.toThrow();
  // Now a call waits and nothing arrives, so 20 s are enough to close the line.
  vi.advanceTimersByTime(20_000);
  await lost;
  expect(closed).toHaveBeenCalledOnce();
  // A timer left behind would go on after the session has ended.
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});

test("a refused login may be tried again", async () => {
  const entering = session.login("old");
  // The error is null, yet its presence makes this a refusal, and the login fails with that very
  // null.
  socket.receive({ type: "LoginResponse", error: null });
  await expect(entering).rejects.toBeNull();
  await login();
  expect(session.getPlayer().pid).toBe(7);
});

test("answers may come out of order, and a second one to the same call changes nothing", async () => {
  await login();
  const [first, second] = [session.callRpc("A.a", []), session.callRpc("B.b", [])];
  socket.receive({ type: "RpcResponse", id: 2, path: "B.b", data: "b" });
  socket.receive({ type: "RpcResponse", id: 1, path: "A.a", data: "a" });
  // Call 1 is already answered, so the patch in this second answer must be dropped and fightScore
  // stays 10.
  socket.receive({
    type: "RpcResponse",
    id: 1,
    path: "A.a",
    patch: [{ path: "fightScore", action: 0, data: 99 }],
  });
  expect(await Promise.all([first, second])).toEqual(["a", "b"]);
  expect(session.getPlayer().fightScore).toBe(10);
});

test("whatever a server sends, the session goes on", async () => {
  await login();
  // A fixed seed makes the 3000 frames the same in each run, so a failure can be repeated.
  const random = seededRandom(11);
  const pick = <T>(values: T[]): T => values[Math.floor(random() * values.length)];
  const values = [undefined, null, 0, -1, 1, "", "x", [], {}, [null], { a: 1 }, true];
  for (let i = 0; i < 3000; i++) {
    const type = pick(["LoginResponse", "RpcResponse", "RpcRequest", "PushNotify", "Odd", null]);
    const patch = { path: pick([undefined, "", ".", "hero", "hero.heros", "item.items.1", "guide.file"]) };
    const frame = {
      type,
      id: pick(values),
      path: pick(values),
      data: pick(values),
      errMsg: pick([undefined, "no"]),
      patch: pick<unknown>([undefined, null, 5, [{ ...patch, action: pick([0, 1, 2, 6, 9]), data: pick(values) }]]),
    };
    const text = JSON.stringify(frame);
    // Three picks in eight are the whole frame. The others are a frame cut short, an empty text,
    // or valid JSON that isn't a frame.
    socket.receive(pick([text, text, text, text.slice(0, -3), "", "null", "[]", "7"]));
  }
  const call = session.callRpc("Player.getServerTime", []);
  // The id is read from the request that was really sent, so that the answer fits whatever number
  // the session has reached.
  socket.receive({ type: "RpcResponse", id: socket.sent.at(-1).id, path: "Player.getServerTime", data: 5 });
  expect(await call).toBe(5);
});

test("names and identity numbers never reach the log", async () => {
  await login();
  const call = session.callRpc("RealName.auth", ["王小明", "110101201001011234"]);
  // The secret value travels both ways, in the request and in the patch, so logging either of them
  // would be noticed.
  answer({ path: "RealName.auth", patch: [{ path: "realName.uid", action: 0, data: "110101201001011234" }] });
  // Whether the call succeeds doesn't matter here, and a failure that gets logged is searched as
  // well.
  await call.catch(() => {});
  const logged = [console.debug, console.log, console.warn, console.error].flatMap(
    (method) => vi.mocked(method).mock.calls,
  );
  expect(JSON.stringify(logged)).not.toMatch(/110101201001011234|王小明/);
});
