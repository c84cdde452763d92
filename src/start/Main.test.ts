/*
 * Starts the game under Node on a host that answers from a table of files in memory, and checks
 * what is logged, shown and restarted. `openGame` builds a fresh set of modules around such a
 * host, so a test may drop or spoil a file without touching the next test. Modules that a test
 * needs beyond those it returns have to be imported after that call, or they would belong to
 * another set. Some tests go through `start`, others call `GameInit` directly with a made-up
 * client. Console output lands in `logged`, which stands for the order of events.
 */
import { readFileSync } from "node:fs";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { gamesetting } from "../../data/settings/gamesetting.ts";

const read = (path: string) => readFileSync(`public/${path}`, "utf8");

/**
 * Left out of `FILES`, so a plain start has no tables. Tests that go beyond the login add them
 * under this path.
 */
const TABLES = "dynamic/datas/json/zmjson";

/**
 * The two layouts are the real ones from the disk, the rest is as small as the start allows. The
 * files under `dynamic/setting` are script rather than strict JSON: the server list has keys
 * without quotes.
 */
const FILES = {
  "version.json": "{}",
  "fileconfig.json": "{}",
  "resui/login.json": read("resui/login.json"),
  "resui/scenes.json": read("resui/scenes.json"),
  "dynamic/datas/json/res.meta": "{}",
  "dynamic/setting/gamesetting": `var value = ${JSON.stringify({ ...gamesetting, PRELOAD_RES: [], GameChannel: "" })};`,
  "dynamic/setting/autoaddhero": "[]",
  "dynamic/setting/serverinfo": '[{ name: "本机", ip: "127.0.0.1", port: 8180 }]',
};

/** Everything anew: services that have been woken once would listen for the next start too. */
async function openGame(files: Record<string, string> = FILES) {
  vi.resetModules();
  const { HeadlessHost } = await import("../engine/HeadlessHost.ts");
  const host = new HeadlessHost("nowhere");
  for (const [path, text] of Object.entries(files)) host.files.set(path, text);
  // The host is set before the stage and the services are imported, so that whatever reads it
  // while loading finds this one.
  (await import("../engine/Host.ts")).setHost(host);
  const { stage } = await import("../engine/Stage.ts");
  const { GG } = await import("../common/GameGlobal.ts");
  const { E } = await import("../common/E.ts");
  const { GameInit } = await import("./GameInit.ts");
  const { NetMgr } = await import("../net/NetMgr.ts");
  // The chat asks what has been said.
  const rpc = { chat: { getWorldChatHistory: async () => [] } };
  // `rpc` is a getter, hence the spy on "get": each read gives this same object and no connection
  // is needed.
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue(rpc as never);
  const { startGame } = await import("./Main.ts");
  // Opening the stage comes down to giving it its size. Nothing is drawn.
  const start = () => startGame(async (shape) => stage.size(shape().width, shape().height));
  return { host, stage, GG, E, GameInit, start };
}

/**
 * Also serves as the owner of listeners in the tests below. `beforeEach` puts a new array here,
 * and the spy on `console.log` writes to whichever is current.
 */
let logged: string[];

beforeEach(() => {
  logged = [];
  vi.spyOn(console, "log").mockImplementation((...values) => void logged.push(values.join(" ")));
  for (const level of ["warn", "error"] as const) vi.spyOn(console, level).mockReturnValue();
});
afterAll(() => {
  vi.restoreAllMocks();
  vi.resetModules();
});

test("the game starts in its order, up to the login", async () => {
  const { GG, start, stage } = await openGame();
  await start();
  // The filter keeps numbered steps, the version and the preload line. Other services may log in
  // between without breaking the order that is checked.
  expect(logged.filter((line) => /^(\d\.|Game Version|Preload)/.test(line))).toEqual([
    "1.Game Init",
    "2.Load Setting",
    `Game Version: ${gamesetting.Version}`,
    "3.Load ServerInfo",
    "Preload Res Loading",
    "4.Show Login",
  ]);
  expect(GG.ServerInfo).toEqual([{ name: "本机", ip: "127.0.0.1", port: 8180 }]);
  // `startGame` doesn't wait for what the login steps answer, so the screen may join the stage a
  // little later.
  await vi.waitFor(() => expect(stage.childCount).toBe(1));
});

test.each([
  "version.json",
  "fileconfig.json",
  "resui/login.json",
  "dynamic/setting/gamesetting",
  "dynamic/setting/serverinfo",
])("without %s the player is told so and can try again", async (missing) => {
  // The computed key takes the one file out and leaves the others in `files`. `FILES` itself stays
  // whole for the next case.
  const { [missing as keyof typeof FILES]: _, ...files } = FILES;
  const { host, stage, start } = await openGame(files);
  const { input } = await import("../engine/Input.ts");
  await start();
  expect(logged).not.toContain("4.Show Login");
  const notice = stage.childAt(0) as any;
  expect(notice.name).toBe("FailureNotice");
  // Children without a text give undefined, which `join` turns into nothing, so the file's name is
  // looked for in all texts at once.
  const texts = notice.children.map(({ text }: { text?: string }) => text).join();
  expect(texts).toContain(missing);
  const { x, y, width, height } = notice.retry;
  // Down and up both hit the middle of the button: with x 100 and width 60 that is 130. It goes
  // through the real input, so the notice has to be pressable, not just visible.
  input.down(x + width / 2, y + height / 2);
  input.up(x + width / 2, y + height / 2);
  expect(host.restarts).toBe(1);
});

test("a notice can be read at the login, before the screens of the game are there", async () => {
  const { E, stage, start } = await openGame({ ...FILES, "resui/scenes.json": "" });
  await start();
  const { Evt } = await import("../common/Evt.ts");
  E.event(Evt.TIP_NOTICE, logged, ["请输入登陆账号"]);
  // Other children of the stage have no `html_rich` and give undefined, which does no harm to the
  // search.
  const notices = () => (stage.children as any[]).map(({ html_rich }) => html_rich?.innerHTML);
  await vi.waitFor(() => expect(notices()).toContain("请输入登陆账号"));
});

test("after login the tables load, and whoever enters the game hears of them before the last services", async () => {
  const { E, GameInit, start } = await openGame({ ...FILES, [TABLES]: read(TABLES) });
  await start();
  // Has to listen before `GameInit.start`, which sets off the loading that ends in this event.
  E.once("DATA_JSON_READY", logged, () => void logged.push("enter the game"));
  await GameInit.start();
  // The last two lines are compared as a pair: the listener's entry must come directly before the
  // closing one.
  await vi.waitFor(() => expect(logged.slice(-2)).toEqual(["enter the game", "Json Res laded"]));
});

test.each([
  ["no tables", FILES],
  ["no scenes", { ...FILES, [TABLES]: read(TABLES), "resui/scenes.json": "" }],
  ["a missing table", { ...FILES, [TABLES]: read(TABLES).replace('"skill":', '"skull":') }],
])("%s: the player is told, and no loading screen stays for ever", async (_, files) => {
  const { GameInit, stage, start } = await openGame(files);
  await start();
  // Must resolve even when the tables can't be used. A rejection would end the test here, before
  // the notice is looked for.
  await GameInit.start();
  await vi.waitFor(() => expect(stage.childByName("FailureNotice")).toBeDefined());
});

test("a lost connection leads to a question whose every answer starts the game anew", async () => {
  const { E, GameInit, host } = await openGame();
  const { NetMgr } = await import("../net/NetMgr.ts");
  const { RV } = await import("../common/RV.ts");
  // `startGame` sets this otherwise, but this test doesn't run it.
  RV.UI = (await import("../ui/UiCtrl.ts")).UiCtrl;
  const done: string[] = [];
  // Plays the client: closing its socket reports back through `onConnClosed`, as a real one would.
  // The empty `onmessage` is there to be replaced by `initClientRefreshMessage`.
  const session = {
    ws: { onmessage: (_frame: { data: string }) => {}, close: () => session.onConnClosed(1000, "over") },
    async onRecvMsg(text: string) {
      await Promise.resolve();
      if (text === "bad") throw new Error("bad frame");
      done.push(text);
    },
    onConnClosed(_code: number, _reason: string) {},
    failAll: (error: Error) => done.push(error.message),
    getPlayer: () => ({ set: { music: 0.5, soundEffect: 1 } }),
  };
  NetMgr.inst._client = session as any;
  GameInit.initClientRefreshMessage();
  // The three frames come without a pause while `onRecvMsg` answers later. "b" must still follow
  // "a", and the error of "bad" must not stop it.
  for (const data of ["a", "bad", "b"]) session.ws.onmessage({ data });
  await vi.waitFor(() => expect(done).toEqual(["a", "b"]));

  let asked: any[] = [];
  E.on("UI_CONFIRM", asked, (...args: any[]) => {
    asked = args;
  });
  GameInit.gameOver();
  expect(done.at(-1)).toBe("connection closed");
  expect(asked[2]).toBe("失去同步");
  // Entries 1 and 4 are the handlers of the two answers. Each restarts once, which makes two.
  asked[1].run();
  asked[4].run();
  expect(host.restarts).toBe(2);

  // Emptied so that the first question can't pass for the second. Offline there is no restart, the
  // count stays at 2 and the player is asked again.
  asked = [];
  host.isOnline = false;
  GameInit.reLoadGame();
  expect([host.restarts, asked[2]]).toEqual([2, "失去同步"]);
});

test("a player who only waits hears of what the server changes by itself", async () => {
  const { GameInit } = await openGame();
  const { NetMgr } = await import("../net/NetMgr.ts");
  const { clock } = await import("../engine/Clock.ts");
  const getServerTime = vi.fn(async () => 0);
  NetMgr.inst._client = { ws: {}, getPlayer: () => ({ set: {} }) } as any;
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ player: { getServerTime } } as any);
  GameInit.initClientRefreshMessage();
  // Two minutes and a second pass without real waiting. Two calls fit one a minute, at 60 and at
  // 120 seconds.
  clock.run(121_000, 100);
  expect(getServerTime).toHaveBeenCalledTimes(2);
});

test("without the code that talks to the server the player is told, and loads the page anew", async () => {
  const { stage, start } = await openGame();
  await start();
  const { NetMgr } = await import("../net/NetMgr.ts");
  NetMgr.inst.onCodeFailure(new SyntaxError("Unexpected end of input"));
  // Looked for without waiting: the notice has to stand as soon as the failure is reported.
  expect(stage.childByName("FailureNotice")).toBeDefined();
});

test("a tool that the address asks for takes the place of the login", async () => {
  const { GG, host, start } = await openGame();
  host.parameters.tool = "sk";
  await start();
  expect(logged).not.toContain("4.Show Login");
  // `run` returns once a tool has taken over, before it hands the server list to `GG`.
  expect(GG.ServerInfo).toBeUndefined();
});
