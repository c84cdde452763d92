/*
 * Plays whole sessions against a real GameServer over HTTP and WebSocket, with small tables in
 * place of the game's own. Before a test a server starts on an empty folder, and both are put away
 * after it. Players come in by `enter`, and `stateOf` makes their states comparable across logins
 * and restarts. Tests that restart the server or move its folder assign to the shared `server` and
 * `folder`, so that the clearing up meets the latest ones.
 */
import {
  appendFileSync,
  cpSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { get } from "node:http";
import { connect } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { seededRandom } from "../src/common/random.ts";
import { SigninComp } from "../src/model/days/SigninComp.ts";
import { CurrencyType } from "../src/model/item/CurrencyType.ts";
import { GuideFinishType, GuideOpenType } from "../src/model/quest/questTypes.ts";
import { heroTables, Ore } from "../src/model/testing/heroTables.ts";
import { installTables } from "../src/model/testing/tables.ts";
import { ClientSession } from "../src/net/ClientSession.ts";
import { pathOf } from "../src/net/catalogue.ts";
import { askLoginServer, makeGoogleLoginUrl, makeLoginUrl } from "../src/net/loginServer.ts";
import type { RpcClient } from "../src/net/RpcClient.ts";
import { createRpcClient } from "../src/net/RpcClient.ts";
import { GameServer } from "./GameServer.ts";
import { changeDesk, deskOf } from "./rules/desk.ts";
import { refuse } from "./rules/refusal.ts";

const { Diamond, Money, HeroExp } = CurrencyType;

let folder: string;
let server: GameServer;
let removeTables: () => void;

/**
 * Port 0 lets the system choose a free one, so addresses must be made from `server.loginPort` and
 * `server.gamePort`. The folder is read at the call: starting again without changing it continues
 * with the same saves.
 */
const startServer = () => GameServer.start({ folder, loginPort: 0, gamePort: 0 });

/**
 * The whole way in: a token from the login server, a socket to the game port it names, then the
 * login. Entering again with an account that is still online ends its earlier session.
 */
async function enter(account: string): Promise<{ session: ClientSession; rpc: RpcClient }> {
  const { host, port, token } = await askLoginServer(makeLoginUrl("127.0.0.1", server.loginPort, account));
  const session = await ClientSession.connect(host, port, WebSocket);
  await session.login(token);
  return { session, rpc: createRpcClient(session) };
}

/** As the player's file would hold it, without what goes on with the time. */
function stateOf({ session }: { session: ClientSession }) {
  // The trip through JSON leaves plain data, without classes and methods. The four fields taken
  // out differ from one login to the next and would spoil any comparison.
  const { onLine, loginTime, logoutTime, antiAddiction, ...state } = JSON.parse(JSON.stringify(session.getPlayer()));
  return state;
}

beforeAll(() => {
  // Just enough for the tests below: quest 1 is accepted with the first role and done after one
  // chat, and function 50 opens on the server's second day.
  removeTables = installTables({
    ...heroTables,
    item: [...heroTables.item, { id: Diamond, stack: 0 }],
    vipLevel: [{ id: 0, physicalStrength: 100 }],
    serverParam: [{ id: 1 }],
    loot: [9001, 9002].map((id) => ({ id, entry: [{ group: 1, prob: 10000 }] })),
    lootGroup: [
      { id: 1, group: 1, cid: HeroExp, paramB: 300 },
      { id: 2, group: 1, cid: Money, paramB: 2000 },
    ],
    functionOpen: [{ id: 50, serverDay: 2, storyInstance: [] }],
    guide: [
      {
        id: 1,
        open: [{ condition: [[GuideOpenType.RoleNum, 1]] }],
        complete: [{ condition: [[GuideFinishType.Chat, 0, 1]] }],
      },
    ],
  });
});
afterAll(() => removeTables());
beforeEach(async () => {
  // Faults are provoked on purpose here, and the server logs them. The silence lasts until
  // `restoreAllMocks`.
  for (const method of ["debug", "log", "warn", "error"] as const)
    vi.spyOn(console, method).mockImplementation(() => {});
  folder = mkdtempSync(join(tmpdir(), "players-"));
  server = await startServer();
});
afterEach(async () => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  // The server is closed before its folder goes, and both are looked up only now, after the test
  // may have replaced them.
  await server.close();
  rmSync(folder, { recursive: true });
});

test("a player creates a role, grows, and finds all as it was after a restart", async () => {
  const first = await enter("测试/一");
  await first.rpc.player.createPlayer("云客", 8, 1);
  await first.rpc.hero.levelup(1);
  await first.rpc.equip.putoff(1, 13);
  const player = first.session.getPlayer();
  expect(player.hero.main.level).toBe(2);
  expect(player.item.getCurrency(HeroExp)).toBe(250);
  expect(player.item.bagDict.size).toBe(1);
  const before = stateOf(first);

  // Same folder, new server: what the second login shows can only come from the disk.
  await server.close();
  server = await startServer();
  const again = stateOf(await enter("测试/一"));
  expect(again).toEqual(before);
  expect((await enter("别人")).session.getPlayer().isCreated()).toBe(false);
});

test.each([
  [true, "", 0],
  [false, "file_guide_end", 1],
])("where there is an opening (%s) a new player begins with it", async (hasOpening, file, stars) => {
  // The server from `beforeEach` was started without `hasOpening`, so another takes its place on
  // the same folder.
  await server.close();
  server = await GameServer.start({ folder, loginPort: 0, gamePort: 0, hasOpening });
  const { session, rpc } = await enter("a");
  await rpc.player.createPlayer("云客", 8, 1);
  const { guide, storyInstance } = session.getPlayer();
  expect([guide.file, storyInstance.getStar(0, 99901)]).toEqual([file, stars]);
});

test("names are given once, and may come back to their holder's account only", async () => {
  const [one, two] = [await enter("a"), await enter("b")];
  await one.rpc.player.createPlayer("云客", 8, 1);
  // The refusal must leave the second account without a role, or its next try, once the name is
  // free, would not be a creation any more.
  await expect(two.rpc.player.createPlayer("云客", 8, 1)).rejects.toBe("name_in_use");
  expect(two.session.getPlayer().isCreated()).toBe(false);
  await one.rpc.player.changeName("云游");
  await two.rpc.player.createPlayer("云客", 8, 1);
  // The name stands in two places, with the player and with his main hero, and both must agree.
  const { name, hero } = two.session.getPlayer();
  expect([name, hero.main.name]).toEqual(["云客", "云客"]);
  // As after a crash that has cost the player's last moments, but not the name.
  await two.rpc.player.changeName("云客");
});

test("without a role there is nobody to get heroes and gold for", async () => {
  const { session, rpc } = await enter("a");
  await expect(rpc.hero.createHero(2, 0)).rejects.toBe("player_not_created");
  await expect(rpc.moneyTree.shake()).rejects.toBe("player_not_created");
  // Reading the chat needs no role; it is answered with an empty list rather than refused.
  expect(await rpc.chat.getWorldChatHistory()).toEqual([]);
  await rpc.player.createPlayer("云客", 8, 1);
  expect(session.getPlayer().hero.main.cid).toBe(8);
});

test("a refused call changes nothing, whatever it had begun", async () => {
  const { session, rpc } = await enter("a");
  await rpc.player.createPlayer("云客", 8, 1);
  // Kept as text, since the client's state is changed in place and a reference would change along
  // with it.
  const before = JSON.stringify(session.getPlayer().item);
  // Selling pays first and fails at the second thing.
  const [uid] = Object.keys(session.getPlayer().item.bagDict._obj).map(Number);
  await expect(rpc.item.sell([uid, 999])).rejects.toBeTruthy();
  await expect(rpc.skill.levelup(1, 0)).rejects.toBe("hero_level_limit");
  expect(JSON.stringify(session.getPlayer().item)).toBe(before);
  const resident = server.find(session.getPlayer().pid);
  // Here the rule runs on the resident itself, without a socket: it lays an altar on the desk and
  // then refuses. `change` must pass the refusal on and take the altar back.
  const open = () =>
    resident.change((player) => {
      changeDesk(player, { altar: { lootId: 1, place: [1, 1], once: true } });
      refuse("too_late");
    });
  expect(open).toThrow("too_late");
  expect(deskOf(resident.player).altar).toBeUndefined();
  // A refusal is an answer like others and doesn't cost the player his connection.
  expect(server.online.size).toBe(1);
});

test("the client hears of each quest that goes on, when its state already shows it", async () => {
  const { session, rpc } = await enter("a");
  const player = session.getPlayer();
  const heard: unknown[] = [];
  // The count is read at the moment of the push. If a push overtook the answer with its patch,
  // quest 1 would be missing at the first one, or the last would still show 0 instead of 1.
  session.pushNotifyHandler = (type) =>
    heard.push([type, player.guide.accepted[1].guideComplete[0].guideCompleteData[0].count]);
  await rpc.player.createPlayer("云客", 8, 1);
  await rpc.guide.updateProgress(1, 1, GuideFinishType.Chat);
  // Pushes are sent after the answer to their call, so `updateProgress` may be done before its
  // push has come. One more round trip on the same socket makes sure of it, and adds no push
  // itself.
  await rpc.player.getServerTime();
  expect(heard).toEqual([
    ["NewMail", 0],
    ["UpdateGuide", 0],
    ["UpdateGuide", 1],
  ]);
});

test("the first call of a new day meets the new day, in a world that is a day older", async () => {
  // Only the date is held still; timers keep running, as sockets and deadlines need them.
  // Beginning at the opening time puts the login on the server's first day.
  vi.useFakeTimers({ toFake: ["Date"], now: server.store.openTime });
  const { session, rpc } = await enter("a");
  await rpc.player.createPlayer("云客", 8, 1);
  const { guide, functionOpen } = session.getPlayer();
  const pushes: unknown[][] = [];
  session.pushNotifyHandler = (...push) => pushes.push(push);
  expect(functionOpen.isFunctionOpen(50)).toBe(false);
  // Exactly the reset time, not a moment later: the server compares with `>=`, so the new day has
  // to begin here.
  vi.setSystemTime(guide.resetTime);
  await rpc.player.getServerTime();
  // The state has moved on with the call, so this `resetTime` is already the next one, the same
  // that the push carries.
  expect(pushes).toEqual([["DayReset", guide.resetTime]]);
  expect(guide.resetTime).toBeGreaterThan(Date.now());
  expect(functionOpen.isFunctionOpen(50)).toBe(true);
});

test("a second login ends the first, which hears why", async () => {
  const first = await enter("a");
  // Listening starts before the second login, as the close comes while that login is being
  // answered.
  const closed = new Promise((resolve) => {
    first.session.onConnClosed = (code, reason) => resolve([code, String(reason)]);
  });
  await first.rpc.player.createPlayer("云客", 8, 1);
  const second = await enter("a");
  expect(await closed).toEqual([4001, "login_elsewhere"]);
  // The first session takes its leave and is kept before the account is received again, so the new
  // role is found at once.
  expect(second.session.getPlayer().name).toBe("云客");
});

test("whoever leaves while the disk takes nothing finds all that he had", async () => {
  const { session, rpc } = await enter("a");
  await rpc.player.createPlayer("云客", 8, 1);
  // Without its folder the server can write nothing. A new account then fails at the login server
  // already, while the player who is online goes on.
  rmSync(folder, { recursive: true });
  await expect(enter("b")).rejects.toThrow("连接登录服务器失败");
  session.close();
  // The player leaves the list of those online even though his save can't be written.
  await vi.waitFor(() => expect(server.online.size).toBe(0));
  mkdirSync(folder);
  // The first account has 1001. Getting 1002 shows that the failed attempt used up no number.
  expect((await enter("b")).session.getPlayer().pid).toBe(1002);
  // The folder was made anew and empty, so the name survived only because the server still held
  // it.
  expect((await enter("a")).session.getPlayer().name).toBe("云客");
});

describe("who may come in", () => {
  test("a token works once", async () => {
    const { host, port, token } = await askLoginServer(makeLoginUrl("127.0.0.1", server.loginPort, "a"));
    // Both sockets are open before the token is used, so the second is refused for the token
    // alone. It is turned down before anyone would have to give way, and the first stays in.
    const [one, two] = [
      await ClientSession.connect(host, port, WebSocket),
      await ClientSession.connect(host, port, WebSocket),
    ];
    await one.login(token);
    await expect(two.login(token)).rejects.toContain("失效");
  });

  test("accounts of other services can't be checked here", async () => {
    const address = makeGoogleLoginUrl("127.0.0.1", server.loginPort, "a", "made-up", "", "", "", 0);
    await expect(askLoginServer(address)).rejects.toThrow("login failed 2");
  });

  test("pages from elsewhere are turned away", async () => {
    const address = makeLoginUrl("127.0.0.1", server.loginPort, "a");
    // Each header is sent alone, so each has to be enough for a 403.
    for (const headers of [
      { Origin: "https://example.com" },
      { "Sec-Fetch-Site": "cross-site" },
      { Host: "example.com" },
    ]) {
      const status = await new Promise((resolve) => get(address, { headers }, (answer) => resolve(answer.statusCode)));
      expect(status).toBe(403);
    }
    // The game port refuses during the handshake, and `ws` reports that as an error with the
    // status in its message. If the socket were let in, this promise would never settle and the
    // test would time out.
    const socket = new WebSocket(`ws://127.0.0.1:${server.gamePort}`, { origin: "https://example.com" });
    await expect(new Promise((_, reject) => socket.on("error", reject))).rejects.toThrow("401");
  });

  test("a broken address turns away one visitor, not all", async () => {
    // Written to a bare socket so that the path arrives as it stands. `//` begins an address with
    // a host, and as none follows, `URL` throws on it.
    const request = connect(server.loginPort, "127.0.0.1", () =>
      request.end("GET // HTTP/1.1\r\nHost: localhost\r\n\r\n"),
    );
    const answer = await new Promise((resolve) => request.on("data", (data) => resolve(String(data))));
    expect(answer).toContain("404");
    expect((await enter("b")).session.getPlayer().isCreated()).toBe(false);
  });

  test.each(["{", '{"pid":1002}', '{"pid":1001,"guide":null}', '{"pid":1001,"desk":{"mails":5}}'])(
    "a damaged save (%s) is set aside, and its player begins anew",
    async (save) => {
      // Asking for a token gives the account its number, 1001 in a new folder, without loading a
      // player. So the save written next is the first that the server reads for him.
      await askLoginServer(makeLoginUrl("127.0.0.1", server.loginPort, "a"));
      writeFileSync(join(folder, "player-1001.json"), save);
      await expect(enter("a")).rejects.toContain("另外保存");
      const kept = readdirSync(folder).filter((name) => name.includes("damaged"));
      // Exactly one copy, with the damaged text unchanged.
      expect(kept.map((name) => readFileSync(join(folder, name), "utf8"))).toEqual([save]);
      expect((await enter("a")).session.getPlayer().isCreated()).toBe(false);
    },
  );

  test.each([
    "[]",
    '{"cards":[]}',
    '{"worldTalk":null}',
    '{"said":null,"season":"x"}',
    '{"cards":{"1001":null,"1002":5},"guilds":{"1":null,"2":{}},"worldTalk":[null]}',
  ])("what all share (%s) may be damaged, too", async (shared) => {
    // What all share is put in place while no server runs, so that the next one meets it as it
    // starts.
    await server.close();
    writeFileSync(join(folder, "people.json"), shared);
    server = await startServer();
    const { player, chat, guild } = (await enter("a")).rpc;
    await player.createPlayer("云客", 8, 1);
    // Entries that are null or lack their content must not turn up as messages or guilds.
    expect([await chat.getWorldChatHistory(), await guild.getList()]).toEqual([[], []]);
    const kept = readdirSync(folder).filter((name) => name.startsWith("people.damaged"));
    expect(kept.map((name) => readFileSync(join(folder, name), "utf8"))).toEqual([shared]);
  });

  test("a fault of the server costs nobody his save", async () => {
    const { rpc, session } = await enter("a");
    await rpc.player.createPlayer("云客", 8, 1);
    session.close();
    await vi.waitFor(() => expect(server.online.size).toBe(0));
    // Fails a single time, so the login after it runs as usual. A plain `Error` is neither a
    // damaged nor a newer save: the player gets the word that his save is whole, and nothing is
    // set aside.
    vi.spyOn(SigninComp.prototype, "refreshSignInInfo").mockImplementationOnce(() => {
      throw new Error("a fault");
    });
    await expect(enter("a")).rejects.toContain("存档完好");
    expect((await enter("a")).session.getPlayer().name).toBe("云客");
  });

  test("developer commands need the flag", async () => {
    const { rpc } = await enter("a");
    await expect(rpc.player.execGMCmd("item 11 500")).rejects.toBe("invalid_permission");
  });
});

test("a server that is killed has lost nothing that it had answered, and gives nothing again", async () => {
  const { session, rpc } = await enter("a");
  await rpc.player.createPlayer("云客", 8, 1);
  await rpc.player.changeName("云游");
  await rpc.hero.levelup(1);
  await rpc.mail.recvAll();
  const before = stateOf({ session });
  // What lies on the disk at this moment, with a line that a full disk has cut off, and one that was being written.
  const copy = mkdtempSync(join(tmpdir(), "players-"));
  // Copied while the server still runs, so nothing that closing might write is in it. The copy is
  // made in one synchronous step, and no call can change the folder halfway.
  cpSync(folder, copy, { recursive: true });
  // Neither line can be parsed: in the first a whole record, `{"patch":[]}`, is stuck to a broken
  // one, and the second stops without a line break. The changes recorded before them must still
  // count.
  appendFileSync(join(copy, "player-1001.journal"), '{"patch":[{"pa{"patch":[]}\n{"patch":[{"pa');
  for (const list of ["accounts", "names"]) rmSync(join(copy, `${list}.json`));
  writeFileSync(join(copy, "openTime.json"), "");
  await server.close();
  rmSync(folder, { recursive: true });
  folder = copy;
  server = await startServer();

  // The lists are made anew from the players' files.
  const other = await enter("b");
  // With the accounts list gone, 1001 must still be known as taken, or the newcomer would get
  // another player's save.
  expect(other.session.getPlayer().pid).toBe(1002);
  await expect(other.rpc.player.createPlayer("云游", 8, 1)).rejects.toBe("name_in_use");
  const again = await enter("a");
  // The mails were emptied before the copy was made. If the server had forgotten that, this second
  // call would pay again and the states would differ.
  await again.rpc.mail.recvAll();
  expect(stateOf(again)).toEqual(before);
});

test("frames that no client sends end neither the server nor the line; many calls at once let others through", async () => {
  const [one, two] = [await enter("a"), await enter("b")];
  const deep = "[".repeat(20_000) + "]".repeat(20_000);
  // Valid JSON, but nested 20,000 deep, in the id, the path and the data in turn. An answer
  // carries id and path back, so even sending a refusal might fail on them.
  for (const frame of [`"id":${deep},"path":"A.a"`, `"id":0,"path":${deep}`, `"id":0,"path":"A.a","data":${deep}`])
    one.session.ws.send(`{"type":"RpcRequest",${frame}}`);
  let answered = 0;
  // Sent without waiting for any answer. The server takes five frames a turn and pauses the socket
  // at 200 waiting, so the flood stays in line for many turns.
  const flood = Array.from({ length: 3000 }, () => one.rpc.player.getServerTime().then(() => answered++));
  await new Promise((resolve) => setTimeout(resolve, 20));
  await two.rpc.player.getServerTime();
  // The other player was answered while part of the flood still waited. That all 3000 are answered
  // in the end shows that pausing loses none.
  expect(answered).toBeLessThan(3000);
  await Promise.all(flood);
});

test("whatever a client sends, each call is answered and both states stay the same", async () => {
  // A fixed seed: each run makes the same choices, so a failure can be repeated.
  const random = seededRandom(7);
  const next = (limit: number) => Math.floor(random() * limit);
  const { session, rpc } = await enter("a");
  await rpc.player.createPlayer("云客", 8, 1);
  const values = [
    0,
    1,
    2,
    13,
    -1,
    1.5,
    1e300,
    "1",
    "__proto__",
    "constructor",
    "a.b",
    null,
    [],
    [1],
    [1, 1],
    {},
    true,
    Ore,
  ];
  const services = Object.entries(rpc).flatMap(([service, methods]) =>
    Object.keys(methods).map((method) => pathOf(service, method)),
  );
  const junk = ["{", "null", "[]", "{}", '{"type":"Odd"}', '{"type":"RpcRequest"}', '{"type":"LoginRequest"}'];
  for (let i = 0; i < 1500; i++) {
    // Every tenth round a frame outside any call goes first, 150 in all; the call after it must be
    // answered nonetheless.
    if (i % 10 === 0) session.ws.send(junk[next(junk.length)]);
    // From none to four arguments, as `next(5)` gives 0 to 4. About one path in twenty names no
    // service at all.
    const args = Array.from({ length: next(5) }, () => values[next(values.length)]);
    const path = next(20) === 0 ? "Nobody.knows" : services[next(services.length)];
    // An answer of either kind; without one the test would run out of time.
    await session.callRpc(path, args).catch((code) => expect(code).toEqual(expect.stringMatching(/./)));
  }
  // The client has built this state from the patches it was sent, the other is read from the disk
  // after a restart. A change that was saved but not sent, or sent but not saved, makes them
  // differ.
  const client = stateOf({ session });
  await server.close();
  server = await startServer();
  const kept = stateOf(await enter("a"));
  expect(kept).toEqual(client);
  expect(session.getPlayer().item.getCurrency(Money)).toBeGreaterThanOrEqual(0);
}, 30_000);
