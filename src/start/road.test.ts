import type { ChildProcess } from "node:child_process";
import { spawn } from "node:child_process";
import { mkdtempSync, rmSync } from "node:fs";
import type { Server } from "node:http";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { WebSocket, WebSocketServer } from "ws";

// The whole client under Node, from its first frame on, against the real server or one that fails at some step.

const folder = mkdtempSync(join(tmpdir(), "road-"));
let server: ChildProcess;
let realPort: number;

let game: Awaited<ReturnType<typeof openGame>>;

async function startServer(): Promise<number> {
  const options = ["--folder", folder, "--login-port", "0", "--game-port", "0"];
  server = spawn(process.execPath, ["--import", "tsx", "server/main.ts", ...options]);
  return new Promise((resolve, reject) => {
    server.on("exit", () => reject(new Error("The server doesn't start")));
    server.stdout!.on("data", (said) => {
      const port = /login on port (\d+)/.exec(String(said))?.[1];
      if (port) resolve(Number(port));
    });
  });
}

async function openGame() {
  vi.resetModules();
  const { HeadlessHost } = await import("../engine/HeadlessHost.ts");
  const host = new HeadlessHost();
  (await import("../engine/Host.ts")).setHost(host);
  const { stage } = await import("../engine/Stage.ts");
  const { clock } = await import("../engine/Clock.ts");
  const { E } = await import("../game/common/E.ts");
  const { Evt } = await import("../game/common/Evt.ts");
  const { GG } = await import("../game/common/GameGlobal.ts");
  const { NetMgr } = await import("../net/NetMgr.ts");
  const { UiCtrl } = await import("../ui/UiCtrl.ts");
  const { startGame } = await import("./Main.ts");
  NetMgr.inst.socketClass = WebSocket as never;
  const tips: string[] = [];
  E.on(Evt.TIP_NOTICE, tips, (text: string) => void tips.push(text));
  await startGame(async ({ width, height }) => stage.size(width, height));
  const node = (screen: string, member: string) => (UiCtrl.get(screen)?.view as any)?.[member];
  const see = (screen: string, member: string) =>
    vi.waitFor(
      () => {
        clock.step(16);
        const found = node(screen, member);
        expect(found?.displayed, `${screen}.${member}`).toBe(true);
        return found;
      },
      { timeout: 5000, interval: 5 },
    );
  return { host, GG, NetMgr, UiCtrl, tips, node, see };
}

type Step = "nonsense" | "account" | "connect" | "login" | "refused" | "call";

/** A login server whose game server can't be had from some step on. */
async function failingServer(step?: Step): Promise<{ port: number; close: () => void }> {
  const sockets = new WebSocketServer({ port: 0, host: "127.0.0.1" });
  sockets.on("connection", (socket) => {
    if (step === "connect") return socket.terminate();
    socket.on("message", (text) => {
      const { type } = JSON.parse(String(text));
      if (type !== "LoginRequest" || step === "login") return socket.terminate();
      const answer = step === "refused" ? { error: null } : { playerData: { pid: 5 } };
      socket.send(JSON.stringify({ type: "LoginResponse", ...answer }));
    });
  });
  await new Promise((resolve) => sockets.once("listening", resolve));
  const { port } = sockets.address() as AddressInfo;
  if (!step) sockets.close();
  const code = step === "account" ? 1 : 0;
  const login: Server = createServer((_, response) =>
    response.end(
      step === "nonsense"
        ? "<html>502 Bad Gateway</html>"
        : JSON.stringify({ code, data: { host: "127.0.0.1", port, token: "t", new: false } }),
    ),
  ).listen(0, "127.0.0.1");
  await new Promise((resolve) => login.once("listening", resolve));
  return {
    port: (login.address() as AddressInfo).port,
    close: () => {
      sockets.close();
      login.close();
    },
  };
}

beforeAll(async () => {
  realPort = await startServer();
  for (const method of ["debug", "log", "warn", "error"] as const)
    vi.spyOn(console, method).mockImplementation(() => {});
  game = await openGame();
}, 30_000);

afterAll(() => {
  game?.NetMgr.inst._client?.close();
  server.removeAllListeners("exit").kill();
  rmSync(folder, { recursive: true, force: true });
  vi.restoreAllMocks();
  vi.resetModules();
});

beforeEach(() => {
  game.tips.length = 0;
});

async function press(account: string, port: number) {
  game.GG.ServerInfo = [{ name: "本地", ip: "127.0.0.1", port }];
  (await game.see("LoginAccountCtrl", "input_account")).text = account;
  game.node("LoginAccountCtrl", "btn_login").emit("click");
}

test.each<[fault: string, account: string, server: Step | "real" | "no login server" | undefined, tip: string]>([
  ["no account", "", "real", "请输入登陆账号"],
  ["an account that the server refuses", "a", "account", "login failed 1"],
  ["a dead login server", "a", "no login server", "连接登录服务器失败"],
  ["a login server that talks nonsense", "a", "nonsense", "连接登录服务器失败"],
  ["a dead game server", "a", undefined, "连接游戏服务器失败"],
  ["a socket that closes at once", "a", "connect", "与服务器的连接已断开，请重试"],
  ["a socket that closes at the login", "a", "login", "与服务器的连接已断开，请重试"],
  ["a token that the game server refuses", "a", "refused", "Login Error"],
  ["a socket that closes at the first call", "a", "call", "与服务器的连接已断开，请重试"],
])("%s is told, and the player can try again", async (_, account, fault, tip) => {
  const isReal = fault === "real" || fault === "no login server";
  const failing = isReal ? undefined : await failingServer(fault);
  await press(account, fault === "real" ? realPort : (failing?.port ?? 1));
  await vi.waitFor(() => expect(game.tips).toEqual([tip]));
  expect(game.node("LoginAccountCtrl", "btn_login").displayed).toBe(true);
  failing?.close();
});

test("two presses log in once; a name that is taken keeps the player at the door once; then he enters", async () => {
  const logins = vi.spyOn(game.NetMgr.inst, "connectAndLogin");
  await press("小云", realPort);
  game.node("LoginAccountCtrl", "btn_login").emit("click");
  const enter = await game.see("LoginEnterCtrl", "btn_enterGame");
  expect(logins).toHaveBeenCalledOnce();

  const client = game.NetMgr.inst._client!;
  const refusal = vi.spyOn(client, "callRpc").mockRejectedValueOnce("name_in_use");
  enter.emit("click");
  await vi.waitFor(() => expect(game.tips).toHaveLength(1));
  expect(game.UiCtrl.get("LoadingCtrl")?.view ?? null).toBeNull();

  enter.emit("click");
  await game.see("MainCtrl", "fullscreen");
  expect(refusal.mock.calls.filter(([path]) => path === "Player.createPlayer").map(([, [name]]) => name)).toEqual([
    `God${game.NetMgr.inst.player.pid}`,
    `G1_${game.NetMgr.inst.player.pid}`,
  ]);
  expect(game.UiCtrl.ins.openFullViewList).toEqual(["MainCtrl"]);
});
