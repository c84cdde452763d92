/*
 * Plays one game from failed logins to the root screen, with the real server in a child process
 * and small local servers for the failures. All tests share the one `game` that `beforeAll` opens,
 * and they build on each other: the login test brings the player into the harbour, and later ones
 * begin where the last has left him, so their order matters. Time passes by stepping the clock by
 * hand, while answers come over real sockets. Helpers therefore step frames and look again until
 * something is true. The last group replaces the switching of worlds with a recorder, which is why
 * it stands at the end.
 */
import type { ChildProcess } from "node:child_process";
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import type { Server } from "node:http";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { MockInstance } from "vitest";
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from "vitest";
import { WebSocket, WebSocketServer } from "ws";

// The whole client under Node, from its first frame on, against the real server or one that fails at some step.

const folder = mkdtempSync(join(tmpdir(), "road-"));
/**
 * Started by `beforeAll` and ended by `afterAll`, which also removes the folder it writes to.
 */
let server: ChildProcess;
let realPort: number;

/**
 * Opened once for the whole run. Modules that tests import later come from the same set, because
 * nothing resets the modules before `afterAll`.
 */
let game: Awaited<ReturnType<typeof openGame>>;

/**
 * Port 0 lets the system choose free ports, so runs side by side don't collide. Which one the
 * login got is read from what the server prints.
 */
async function startServer(): Promise<number> {
  const options = ["--folder", folder, "--login-port", "0", "--game-port", "0", "--skip-opening"];
  const stdio = ["pipe", "pipe", "pipe", "ipc"] as const;
  server = spawn(process.execPath, ["--import", "tsx", "server/main.ts", ...options], { stdio: [...stdio] });
  return new Promise((resolve, reject) => {
    // Matters until the port is known. Once the promise is settled, a later exit changes nothing
    // in it.
    server.on("exit", () => reject(new Error("The server doesn't start")));
    server.stdout!.on("data", (said) => {
      // Output without the phrase is passed over. "login on port 40123" gives 40123.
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
  const { E } = await import("../common/E.ts");
  const { Evt } = await import("../common/Evt.ts");
  const { GG } = await import("../common/GameGlobal.ts");
  const { NetMgr } = await import("../net/NetMgr.ts");
  const { UiCtrl } = await import("../ui/UiCtrl.ts");
  const { startGame } = await import("./Main.ts");
  // Takes the place of the browser's socket, and has to be set before the first login opens one.
  NetMgr.inst.socketClass = WebSocket;
  const tips: string[] = [];
  // Listens before the start, so that a tip from the start itself would be noticed too.
  E.on(Evt.TIP_NOTICE, tips, (text) => void tips.push(text));
  await startGame(async (shape) => stage.size(shape().width, shape().height));
  const node = (screen: string, member: string) => (UiCtrl.get(screen)?.view as any)?.[member];
  // Waits for a member of a screen to be on the stage and gives it back. Each look is preceded by
  // one frame of 16 ms, since screens may need frames to open. The failing `expect` is what makes
  // `waitFor` look again, and its message names the member if time runs out.
  const see = (screen: string, member: string) =>
    vi.waitFor(
      () => {
        clock.step(16);
        const found = node(screen, member);
        expect(found?.displayed, `${screen}.${member}`).toBe(true);
        return found;
      },
      { interval: 5 },
    );
  return { E, GG, host, NetMgr, UiCtrl, clock, node, see, stage, tips };
}

/** What a login server may say that is none. */
const nonsense = { page: "<html>502 Bad Gateway</html>", nothing: "null", nowhere: '{"code":0,"data":{}}' };

/**
 * The keys of `nonsense` spoil the login server's answer, "account" makes it refuse, and the rest
 * let the game server fail at that point.
 */
type Step = keyof typeof nonsense | "account" | "connect" | "login" | "refused" | "call";

/** A login server whose game server can't be had from some step on. */
async function failingServer(step?: Step): Promise<{ port: number; close: () => void }> {
  // The game server comes first, because the login server's answer has to name its port.
  const sockets = new WebSocketServer({ port: 0, host: "127.0.0.1" });
  sockets.on("connection", (socket) => {
    if (step === "connect") return socket.terminate();
    socket.on("message", (text) => {
      const { type } = JSON.parse(String(text));
      // This also covers "call": the login is answered as usual, and the first message that is no
      // LoginRequest ends the connection.
      if (type !== "LoginRequest" || step === "login") return socket.terminate();
      const answer = step === "refused" ? { error: null } : { playerData: { pid: 5 } };
      socket.send(JSON.stringify({ type: "LoginResponse", ...answer }));
    });
  });
  // The address can be read only once the server listens.
  await new Promise((resolve) => sockets.once("listening", resolve));
  const { port } = sockets.address() as AddressInfo;
  // Without a step the port is given up again at once, so the login names a game server that
  // nobody answers for.
  if (!step) sockets.close();
  const code = step === "account" ? 1 : 0;
  const answer = JSON.stringify({ code, data: { host: "127.0.0.1", port, token: "t", new: false } });
  // The three kinds of nonsense replace the whole answer. For other steps, and for none, the
  // lookup gives undefined and the proper answer goes out.
  const said = (nonsense as Partial<Record<Step, string>>)[step!] ?? answer;
  // Whatever is asked, the same text comes back with status 200. Even the "502" page looks like a
  // success to the client, which has to find out from the content.
  const login: Server = createServer((_, response) => response.end(said)).listen(0, "127.0.0.1");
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
  // The server comes up before the console is silenced and before the game opens. Both take their
  // time, hence the long limit.
  realPort = await startServer();
  for (const method of ["debug", "log", "warn", "error"] as const)
    vi.spyOn(console, method).mockImplementation(() => {});
  game = await openGame();
}, 60_000);

afterAll(async () => {
  // `game` is still undefined if the server or the opening failed. The cleaning up has to work
  // then as well.
  game?.NetMgr.inst._client?.close();
  // It writes the player's file once more before it goes.
  const gone = once(server.removeAllListeners("exit"), "exit");
  // The wait for the exit is set up before this, so the event can't be missed.
  server.kill();
  await gone;
  // Comes after the exit, or the server's last write would meet a folder that is gone.
  rmSync(folder, { recursive: true, force: true });
  vi.restoreAllMocks();
  vi.resetModules();
});

beforeEach(() => {
  // Emptied in place: the listener in `openGame` holds this very array, and a new one would stay
  // empty for ever.
  game.tips.length = 0;
});

/**
 * Points the login at the given port on this machine, fills in the account and clicks. It doesn't
 * wait for the outcome.
 */
async function press(account: string, port: number) {
  game.GG.ServerInfo = [{ name: "本地", ip: "127.0.0.1", port }];
  (await game.see("LoginAccountCtrl", "input_account")).text = account;
  game.node("LoginAccountCtrl", "btn_login").emit("click");
}

// The third column chooses the server: "real" is the child process, "no login server" a port
// without one, and a step a failing pair. Undefined is a pair too, one whose game server has
// already closed.
test.each<[fault: string, account: string, server: Step | "real" | "no login server" | undefined, tip: string]>([
  ["no account", "", "real", "请输入登陆账号"],
  ["an account that the server refuses", "a", "account", "login failed 1"],
  ["a dead login server", "a", "no login server", "连接登录服务器失败"],
  ["a login server that is only a page", "a", "page", "连接登录服务器失败"],
  ["a login server that says nothing", "a", "nothing", "连接登录服务器失败"],
  ["a login server that names no game server", "a", "nowhere", "连接游戏服务器失败"],
  ["a dead game server", "a", undefined, "连接游戏服务器失败"],
  ["a socket that closes at once", "a", "connect", "与服务器的连接已断开，请重试"],
  ["a socket that closes at the login", "a", "login", "与服务器的连接已断开，请重试"],
  ["a token that the game server refuses", "a", "refused", "Login Error"],
  ["a socket that closes at the first call", "a", "call", "与服务器的连接已断开，请重试"],
])("%s is told, and the player can try again", async (_, account, fault, tip) => {
  const isReal = fault === "real" || fault === "no login server";
  const failing = isReal ? undefined : await failingServer(fault);
  // Port 1 stands for a login server that isn't there.
  await press(account, fault === "real" ? realPort : (failing?.port ?? 1));
  // The whole list is compared, so a second tip for the same fault fails the test.
  await vi.waitFor(() => expect(game.tips).toEqual([tip]));
  expect(game.node("LoginAccountCtrl", "btn_login").displayed).toBe(true);
  failing?.close();
});

test("two presses log in once; a name that is taken keeps the player at the door once; then he enters", async () => {
  const logins = vi.spyOn(game.NetMgr.inst, "connectAndLogin");
  await press("小云", realPort);
  // The second press comes while the first login is still under way. The spy lets calls through,
  // so it counts without changing the login.
  game.node("LoginAccountCtrl", "btn_login").emit("click");
  const enter = await game.see("LoginEnterCtrl", "btn_enterGame");
  expect(logins).toHaveBeenCalledOnce();
  // This server spares him the opening, but says so only once he has a hero.
  game.NetMgr.inst.player.guide.file = "file_guide_end";
  (await import("./GameInit.ts")).GameInit.fetchFirstWorld();
  // He reads what the login says. What the screens behind the harbour show comes last.
  const { loader } = await import("../engine/Loader.ts");
  // All that is fetched ahead has to be in before the next line starts counting. Otherwise its
  // tail would look like pictures fetched too late.
  await until(() => loader.get("res/atlas/dynamic/datas/icon/item.atlas") && !loader.isBusy);
  // Counts from here on. The harbour test below reads what has gathered.
  fetches = vi.spyOn(game.host, "fetchPicture");

  const client = game.NetMgr.inst._client!;
  // Just the next call is refused. Later ones go through to the real server.
  const refusal = vi.spyOn(client, "callRpc").mockRejectedValueOnce("name_in_use");
  enter.emit("click");
  await vi.waitFor(() => expect(game.tips).toHaveLength(1));
  // The refusal must not leave the loading screen lying over the door.
  expect(game.UiCtrl.get("LoadingCtrl")?.view ?? null).toBeNull();

  enter.emit("click");
  await game.see("MainCtrl", "fullscreen");
  // Both attempts are looked up by their path, and the name is the first argument. With pid 5 they
  // are "God5" and then "G1_5": the second try must not send the refused name again.
  expect(refusal.mock.calls.filter(([path]) => path === "Player.createPlayer").map(([, [name]]) => name)).toEqual([
    `God${game.NetMgr.inst.player.pid}`,
    `G1_${game.NetMgr.inst.player.pid}`,
  ]);
  expect(game.UiCtrl.ins.openFullViewList).toEqual(["MainCtrl"]);
});

/** Of pictures, from the press that leads into the game. */
let fetches: MockInstance<(path: string) => Promise<unknown>>;

/**
 * Each look runs ten frames, 160 ms of the game, so game time passes faster than real time while
 * loading gets its turns in between.
 */
const until = (isTrue: () => unknown) =>
  vi.waitFor(
    () => {
      for (let i = 0; i < 10; i++) game.clock.step(16);
      expect(isTrue()).toBeTruthy();
    },
    { interval: 5 },
  );

test("he stands in the harbour among its people, and walks to where he is sent", async () => {
  const { current } = await import("../world/current.ts");
  const { WorldType } = await import("../world/WorldType.ts");
  const { ActorType } = await import("../world/actor/ActorType.ts");
  // A world exists before it is ready. It counts as entered when its pause has ended.
  await until(() => current.world && !current.world.pause);
  const world = current.world!;
  expect(current.type).toBe(WorldType.RezirevaroMainCity);
  const hero = world.getMainHeroActor()!;
  const people = world.actors.filter(({ type }) => type === ActorType.NPC);
  // The login's own sky moves on until there is something else to see.
  const late = fetches.mock.calls.flat().filter((path) => !path.includes("/res/login/"));
  // `fetches` has been counting since the login test, so this one can't run without it.
  expect(late, "pictures that could have come while he was at the login").toEqual([]);
  expect(hero.typeID).toBe(1);
  expect(people.length).toBeGreaterThan(3);
  await until(() => game.UiCtrl.get("loadChapterCtrl")?.isOpen === false);
  const x = hero.x + 500;
  world.clickEvent.MapClick(hero.platform, x, hero.y);
  // The goal is 500 away, so this means that he has gone 100 and is well on his way when the push
  // arrives.
  await until(() => hero.x > x - 400);
  // Nothing that somebody else does stops him: he may be on his way to a talk.
  game.NetMgr.inst.handlePushNotify("WorldBossBorn", { cid: 1, type: 2 });
  // He needn't stop on the exact spot: within 60 of the goal counts as arrived.
  await until(() => Math.abs(hero.x - x) < 60);
});

test("a tap on the harbour's ground sends him there, and a swipe over it makes him jump", async () => {
  const { input } = await import("../engine/Input.ts");
  const { current } = await import("../world/current.ts");
  const world = current.world!;
  const hero = world.getMainHeroActor()!;
  // Closed so that it can't catch the finger meant for the ground.
  game.UiCtrl.close("GameLvTipCtrl");
  /** Where a finger that comes down beside him, and slides up as far as that, has brought him. */
  const way = (up: number, ms: number) => {
    const before = { x: hero.x, y: hero.y };
    // The place is 150 to the right of his feet and 10 above them on the map, turned into stage
    // coordinates for the input.
    const { x, y } = world.root.toStage(hero.x + 150, hero.y - 10);
    // Makes sure that the finger meets the world's own layer and no screen above it. Otherwise the
    // numbers below would say nothing about walking.
    expect(input.nodeAt(x, y) === world.clickLayer).toBe(true);
    input.down(x, y);
    input.move(x, y - up);
    input.up(x, y - up);
    game.clock.run(ms);
    // Since y grows downwards, the old height minus the new one gives how far he has risen.
    return { right: hero.x - before.x, up: before.y - hero.y };
  };
  // A slide of 5 still counts as a tap, one of 80 as a swipe. The two seconds also let the walk
  // end: a rest of it would show in the jump's `right`, which has to be 0.
  const walk = way(5, 2000);
  expect(walk.right).toBeGreaterThan(90);
  expect(walk.up).toBe(0);
  const jump = way(80, 300);
  expect(jump.right).toBe(0);
  expect(jump.up).toBeGreaterThan(90);
});

test("a stage that he leaves in the middle of a story gives everything back", async () => {
  const { current } = await import("../world/current.ts");
  const { worldServices } = await import("../world/services.ts");
  const { WorldType } = await import("../world/WorldType.ts");
  const { WorldMgr } = await import("../world/flow/WorldMgr.ts");
  const { clock, E, UiCtrl } = game;
  const arrive = (type: number) => until(() => current.type === type && current.world && !current.world.pause);
  // What a story or a world could leave changed behind it: whether the player may act, the speed
  // of the clock, the open screens and the number of listeners.
  const state = () => ({
    hands: worldServices.handCtrl!.isCanHandler,
    speed: clock.scale,
    screens: [...UiCtrl.ins.openFullViewList],
    listeners: [...(E as any)._evts.values()].reduce((sum, { records }) => sum + records.length, 0),
  });
  const visit = async () => {
    WorldMgr.inst.switchToRezirevaroChapter(1, 0, true, [1]);
    await arrive(WorldType.Rezirevaro);
    // At 24 frames a second, frame 500 comes after almost 21 seconds. The story is therefore still
    // running when he leaves.
    const wait = { FrameIndex: 500, CMDType: 9, Tid: 1, ActorType: 0 };
    worldServices.story!.setStoryDataByStr!(JSON.stringify({ FrameRate: 24, Datas: { 1: [wait] } }), 0);
    current.world!.camera.setTimeScale(0.5, 5);
    clock.step(16);
    // Proves that there is something to give back: the world is paused, the hands are bound and
    // the clock runs at half speed.
    expect([current.world!.pause, state()]).toMatchObject([true, { hands: false, speed: 0.5 }]);
    WorldMgr.inst.switchToMainCity();
    await arrive(WorldType.RezirevaroMainCity);
    return state();
  };
  const first = await visit();
  expect(first).toMatchObject({ hands: true, speed: 1 });
  // The first visit may wake services that go on listening, so its end sets the measure. A
  // listener that each visit leaves behind would make the second count higher.
  expect(await visit()).toEqual(first);
});

test("in a secret world the others are there as soon as one's own ship is", async () => {
  const { current } = await import("../world/current.ts");
  const { ActorType } = await import("../world/actor/ActorType.ts");
  const { WorldMgr } = await import("../world/flow/WorldMgr.ts");
  const { WorldType } = await import("../world/WorldType.ts");
  const { secretWorld } = game.NetMgr.inst.rpc;
  // Newcomers may not go there yet.
  const other = { pid: 7, playerInfo: { fightScore: 1, home: { level: 1 } } };
  // One other player, 7, whose place the second spy gives. The two answers have to agree on that
  // pid.
  const info = { cid: 1, playersInfo: { 7: other }, historicalRemainsInfos: {} };
  const spies = [
    vi.spyOn(secretWorld, "intoWorld").mockResolvedValue(info as never),
    vi.spyOn(secretWorld, "position").mockResolvedValue({ 7: { x: 900, y: 500 } } as never),
  ];
  const isThere = (kind: number) => current.world?.actors.some(({ type }) => type === kind);
  WorldMgr.inst.switchToSecretWorld(1, 0);
  await until(() => isThere(ActorType.Ship));
  // Taken when his own ship appears, so the time for loading the world isn't counted.
  const since = current.world!.time;
  await until(() => isThere(ActorType.OtherShip));
  // Places are asked for again every five seconds.
  expect(current.world!.time - since).toBeLessThan(4);
  // Later tests talk to the real server again.
  for (const spy of spies) spy.mockRestore();
  WorldMgr.inst.switchToMainCity();
  // The next test sets out from the harbour, so this one doesn't end before he is back.
  await until(() => current.type === WorldType.RezirevaroMainCity && current.world && !current.world.pause);
});

test("who attacks his ship is shown to him out there, and tears him from nothing else", async () => {
  const { current } = await import("../world/current.ts");
  const { WorldMgr } = await import("../world/flow/WorldMgr.ts");
  const { WorldType } = await import("../world/WorldType.ts");
  const { NetMgr } = game;
  const arrive = (type: number) => until(() => current.type === type && current.world && !current.world.pause);
  // The attacker is the player himself, which saves making up a second one with all his data.
  const attack = () => NetMgr.inst.handlePushNotify("SecretWorldPk", { playerInfo: NetMgr.inst.player, result: false });
  // Counts and lets the duel go on, so the change of world that follows is a real one.
  const duels = vi.spyOn(WorldMgr.inst, "switchToPk");
  WorldMgr.inst.switchToSecretWorld(1, 0);
  await arrive(WorldType.SecretWorld);
  attack();
  await arrive(WorldType.PK);
  WorldMgr.inst.switchToMainCity();
  await arrive(WorldType.RezirevaroMainCity);
  attack();
  // The push in the harbour is the second attack. The count stays at the one from the secret
  // world.
  expect(duels).toHaveBeenCalledOnce();
});

test("pet and mount are with him as soon as he has chosen them", async () => {
  const { current } = await import("../world/current.ts");
  const { ActorType } = await import("../world/actor/ActorType.ts");
  const { RidingSlot } = await import("../world/look/slots.ts");
  const { EquipPos } = await import("../model/equip/EquipPos.ts");
  const { Equip } = await import("../common/names/Equip.ts");
  const { Ride } = await import("../common/names/Ride.ts");
  const { E, NetMgr } = game;
  const { pet } = NetMgr.inst.player;
  // Chooses a pet, reports it as equipment put on, and counts the pets in the world. No frame
  // passes in between, so the change has to take effect at once.
  const followers = (uid: number) => {
    pet.setPet(uid);
    E.event(Equip.Evt.EQUIP_PUTON_S2C_REQUEST, null, [EquipPos.Pet, 1]);
    return current.world!.actors.filter(({ type }) => type === ActorType.Pet).length;
  };
  const isRiding = (horse?: number) => {
    E.event(Ride.Evt.UPDATE_RIDE_EXPLICIT, null, [horse]);
    return current.world!.getMainHeroActor()!.getComp(RidingSlot)?.IsRiding;
  };
  pet.addPet(1000001);
  // Choosing the same pet twice must not bring a second one, and 0 sends it away.
  expect([1, 1, 0].map(followers)).toEqual([1, 1, 0]);
  // An event that names no mount takes him down again.
  expect([isRiding(1), isRiding()]).toEqual([true, false]);
});

test("whoever changes his mount sits on the new one, and that stands on the ground", async () => {
  const { Ride } = await import("../common/names/Ride.ts");
  const { current } = await import("../world/current.ts");
  const { BodyZOrder } = await import("../world/look/BodyZOrder.ts");
  const hero = current.world!.getMainHeroActor()!;
  // Where the parts of the mount stand within the body, the one behind the rider and the one
  // before him.
  const heights = () =>
    hero.look.body.children
      .filter(({ zIndex }) => zIndex === BodyZOrder.BackHorse || zIndex === BodyZOrder.FrontHorse)
      .map(({ y }) => y);
  for (const mount of [1, 2]) {
    game.E.event(Ride.Evt.UPDATE_RIDE_EXPLICIT, null, [mount]);
    // Both parts have to be there and the rider lifted, which is a negative y. Before that the
    // heights would say nothing.
    await until(() => heights().length === 2 && hero.skeleton!.y < 0);
    // Zero is the ground for both parts. Lifting the rider must not lift the mount along with him.
    expect(heights()).toEqual([0, 0]);
  }
  // Takes him off the mount, so that the next test finds him on foot.
  game.E.event(Ride.Evt.UPDATE_RIDE_EXPLICIT);
});

test("the harbour is a stage without a fight: its triggers fire, but it has no blows, health bars or lessons", async () => {
  const { DB } = await import("../config/DB.ts");
  const { keyboard } = await import("../engine/keyboard.ts");
  const { updateStatHost } = await import("../features/heroes/heroes.ts");
  const { BattleUnitSlot } = await import("../world/actor/slots.ts");
  const { current } = await import("../world/current.ts");
  const { WorldMgr } = await import("../world/flow/WorldMgr.ts");
  const { player } = game.NetMgr.inst;
  const [HARBOUR, ON_ARRIVAL, STRIKE] = [101, 901, 74];
  // Changes the loaded table itself, so the harbour keeps this trigger for the tests that follow.
  Object.assign(DB.StoryInstanceJson.get(HARBOUR)!, { trigger: [ON_ARRIVAL] });
  WorldMgr.inst.switchToMainCity();
  // Waits for the trigger to be entered with the player as well as for the world. A harbour that
  // ignored its triggers would run out of time here.
  await until(() => player.storyInstance.trigger[ON_ARRIVAL] && !current.world!.pause);

  const hero = current.world!.getMainHeroActor()!;
  const { unit } = hero.getComp(BattleUnitSlot)!;
  const key = { code: STRIKE, repeated: false, shift: false, ctrl: false, alt: false };
  keyboard.press(key);
  // The key is held for five frames, enough for a blow to begin if the harbour allowed one.
  for (let i = 0; i < 5; i++) game.clock.step(16);
  keyboard.release(key);
  // The controls are open, so the key had somewhere to go. It is the fighter that has no skill
  // under way.
  expect([game.UiCtrl.get("HandControl85Ctrl")!.isOpen, unit.skill.getCastingSkill()]).toEqual([true, undefined]);

  // Ten levels more and a fresh reckoning of his values are a moment at which a health bar could
  // turn up. The name must be seen and the bar's background not.
  player.hero.main!.level += 10;
  updateStatHost(hero.typeID);
  for (let i = 0; i < 10; i++) game.clock.step(16);
  const bar = current.world!.actorTopBarMgr.isExistenceEntries(hero)!;
  expect([bar.lab_name.text, bar.img_name.isSeen, bar.img_barBg.isSeen]).toEqual([player.hero.main!.name, true, false]);
  const { Rezirevaro } = await import("../common/names/Rezirevaro.ts");
  player.name = "云客";
  game.E.event(Rezirevaro.Evt.SET_PLAYER_NAME, null);
  // Read without a frame in between: the bar takes the new name from the event itself.
  expect(bar.lab_name.text).toBe("云客");

  game.UiCtrl.open("LessonCtrl");
  // The screen has to close by itself, since nothing here closes it.
  await until(() => !game.UiCtrl.get("LessonCtrl")!.isOpen);
});

describe("in the root screen", () => {
  // The changes of world and the resets, in the order in which they were asked for. `enter`
  // empties it in place because the recorders hold this array.
  const went: unknown[] = [];
  const main = () => game.UiCtrl.get("MainCtrl")!.view as any;

  // Opens the root screen as if the player had come as far as `file`. It is closed first, because
  // the way onward is chosen when it opens. `stars` are those of chapter 99901.
  async function enter(file: string, isNew = false, stars = 0) {
    const { player } = game.NetMgr.inst;
    player.guide.file = file;
    player.storyInstance.star[99901] = stars;
    game.UiCtrl.close("MainCtrl");
    went.length = 0;
    game.UiCtrl.open("MainCtrl", game.stage, isNew ? [true] : null);
    await game.see("MainCtrl", "fullscreen");
  }

  beforeAll(async () => {
    const { worlds } = await import("../world/flow/worlds.ts");
    worlds.inst = {
      isInCity: true,
      isUnderWay: false,
      switchToMainCity: () => went.push("city"),
      // The arguments are put in one by one, so a call shows up as 888, 0, false, [1] right behind
      // "reset".
      switchToRezirevaroChapter: (...where) => went.push(...where),
      stopNavigation() {},
      endNavigationOfDash() {},
      switchToPk() {},
    };
    // The server knows that this player has skipped the opening, and would refuse.
    vi.spyOn(game.NetMgr.inst.rpc.player, "clearPlayerDate").mockImplementation(async () => {
      went.push("reset");
    });
  });

  // With "file_name" a single star in 99901 is enough for the city. With "file_guide_start" it
  // isn't: he is sent into that chapter all the same.
  test.each<[file: string, isNew: boolean, stars: number, way: unknown[]]>([
    ["", true, 0, ["reset", 888, 0, false, [1]]],
    ["file_name", false, 0, ["reset", 888, 0, false, [1]]],
    ["file_name", false, 1, ["city"]],
    ["file_end01", false, 0, ["reset", 99901, 0, false, [1]]],
    ["file_guide_start", true, 1, ["reset", 99901, 0, false, [1]]],
    ["file_guide_end", true, 0, ["city"]],
  ])("who has come to %j (new: %s, stars: %d) goes on to %j", async (file, isNew, stars, way) => {
    await enter(file, isNew, stars);
    // The whole list has to match, so a chapter entered before the reset, or a second change of
    // world, would fail.
    await vi.waitFor(() => expect(went).toEqual(way));
  });

  test("a failed reset can be tried again", async () => {
    let question: any[] = [];
    game.E.once("UI_CONFIRM", question, (...said: any[]) => {
      question = said;
    });
    // Holds for one call. The retry meets the recorder from `beforeAll` again and succeeds.
    vi.mocked(game.NetMgr.inst.rpc.player.clearPlayerDate).mockRejectedValueOnce("no");
    await enter("");
    await vi.waitFor(() => expect(question[0]).toBe("进入世界失败，请重试"));
    // As long as the reset has failed, no chapter may be entered.
    expect(went).toEqual([]);
    question[1].run();
    await vi.waitFor(() => expect(went).toContain(888));
  });

  // For a birth, type 2 or none means a return, 4 an opening, and 1 gives no news, nor does the
  // unknown cid 77. For a player who joins, type 2 is told and 1 isn't.
  test.each<[event: string, push: object, news: string]>([
    ["WORLD_BOSS_BORN", { cid: 1, type: 2 }, "吞云鲸复活"],
    ["WORLD_BOSS_BORN", { cid: 1 }, "吞云鲸复活"],
    ["WORLD_BOSS_BORN", { cid: 1, type: 4 }, "吞云鲸开启"],
    ["WORLD_BOSS_BORN", { cid: 1, type: 1 }, ""],
    ["WORLD_BOSS_BORN", { cid: 77, type: 2 }, ""],
    ["WORLD_BOSS_DEAD", { cid: 1, win: true }, "吞云鲸死亡"],
    ["WORLD_BOSS_PLAYER", { cid: 1, type: 2, name: "阿舟" }, "阿舟玩家加入吞云鲸"],
    ["WORLD_BOSS_PLAYER", { cid: 1, type: 1, name: "阿舟" }, ""],
  ])("the news of %s %j run through once: %j", (event, push, news) => {
    const { lab_broadcast, img_liveBroadcast } = main();
    game.E.event(event, null, [push]);
    expect(lab_broadcast.text).toBe(news);
    expect(img_liveBroadcast.visible).toBe(news !== "");
    if (!news) return;
    // Twenty for each character and 400 on top: the five characters of "吞云鲸复活" make 500.
    expect(lab_broadcast.width).toBe(news.length * 20 + 400);
    game.clock.run(500);
    const { x } = lab_broadcast;
    expect(x).toBeLessThan(200);
    game.E.event(event, null, [push]);
    // The same news arriving while it runs must not send the text back to its beginning.
    expect(lab_broadcast.x).toBe(x);
    game.clock.run(5000);
    // After five and a half seconds in all the line is empty and hidden. The repeated push hasn't
    // earned a second run.
    expect([lab_broadcast.text, img_liveBroadcast.visible]).toEqual(["", false]);
  });

  // Nothing in here opens the tip: it comes from what happened before, so this test can't run
  // alone.
  test("the return of a world boss is told in the city, and any press closes the tip", async () => {
    const tip = await game.see("WorldBossTipCtrl", "lab_text02");
    expect(tip.text).toBe("吞云鲸");
    game.node("WorldBossTipCtrl", "view_UI").emit("click");
    game.clock.run(1000);
    expect(game.UiCtrl.get("WorldBossTipCtrl")!.isOpen).toBe(false);
  });

  test("hidden layers fade in again, and only then the game changes its speed", () => {
    const { img_allLayerCon: layers } = main();
    // Whether the screen takes the mouse, whether its layers are shown and how strongly, and the
    // speed of the clock.
    const state = () => [main().mouseEnabled, layers.visible, layers.alpha, game.clock.scale];
    const show = (...how: [isVisible: boolean, speed?: number]) => game.E.event("UI_MAIN_UI_SET_VISIBLE", null, how);
    show(false);
    expect(state()).toEqual([false, false, 0.01, 1]);
    show(true, 2);
    game.clock.run(400);
    // After 400 ms the fade is still going on, so the speed asked for has to wait.
    expect([layers.visible, layers.alpha < 1, game.clock.scale]).toEqual([true, true, 1]);
    // Hiding in the middle of the fade has to call off the rest of it, the speed included. 600 ms
    // later the layers are still hidden and the clock still runs at 1.
    show(false);
    game.clock.run(600);
    expect(state()).toEqual([false, false, 0.01, 1]);
    show(true, 2);
    game.clock.run(600);
    expect(state()).toEqual([true, true, 1, 2]);
  });
});
