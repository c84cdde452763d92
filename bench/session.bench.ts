/*
 * Starts a game server on a temporary folder, logs a client in over a real WebSocket and times a
 * row of remote calls. The tables are read first, then come login, session and player, since each
 * step needs the one before. Setting up and closing lie outside the measured time.
 */
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { WebSocket } from "ws";
import { GameServer } from "../server/GameServer.ts";
import { readData } from "../src/common/readData.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DBCConfig } from "../src/config/DBCConfig.ts";
import { ClientSession } from "../src/net/ClientSession.ts";
import { askLoginServer, makeLoginUrl } from "../src/net/loginServer.ts";
import { createRpcClient } from "../src/net/RpcClient.ts";

const CALLS = 1000;
const TABLES = "public/dynamic/datas/json/zmjson";

/** Remote calls one after the other, each with a change of the player's state, against a server in the same process. */
export default async function () {
  console.debug = () => {};
  ConfigJsonCtrl.init(readData(readFileSync(TABLES, "utf8"), TABLES));
  DBCConfig.readTables();
  const folder = mkdtempSync(join(tmpdir(), "players-"));
  // Port 0 lets the system choose a free one, which is why the login port is read back from the
  // server.
  const server = await GameServer.start({ folder, loginPort: 0, gamePort: 0 });
  const { host, port, token } = await askLoginServer(makeLoginUrl("127.0.0.1", server.loginPort, "bench"));
  const session = await ClientSession.connect(host, port, WebSocket);
  await session.login(token);
  const rpc = createRpcClient(session);
  await rpc.player.createPlayer("测速", 8, 1);
  const begin = performance.now();
  // Each call waits for the answer to the last, so this is the time of round trips, not of calls
  // sent in bulk.
  for (let i = 0; i < CALLS; i++) await rpc.player.setSpecialData("bench", `${i}`);
  const ms = performance.now() - begin;
  // The folder goes last, when session and server are closed and no longer use it.
  session.close();
  await server.close();
  rmSync(folder, { recursive: true });
  return [{ name: `${CALLS} calls over loopback`, value: ms, unit: "ms" }];
}
