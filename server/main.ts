/*
 * Brings up the game server as one process. The command line is read first, then the folder of the
 * players is tried, and after that the tables, settings and maps are read synchronously, so the
 * ports open only once all the data is in memory. Paths are relative, so the process has to run
 * from the folder that holds "public".
 */
import { accessSync, constants, mkdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { parseArgs } from "node:util";
import { GG } from "../src/common/GameGlobal.ts";
import { readData } from "../src/common/readData.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DBCConfig } from "../src/config/DBCConfig.ts";
import { GameServer } from "./GameServer.ts";
import { readMapsBy } from "./rules/stageMaps.ts";

const { values: options } = parseArgs({
  options: {
    /** Where the players are kept. */
    folder: { type: "string", default: "server/players" },
    "login-port": { type: "string", default: "8180" },
    "game-port": { type: "string", default: "8181" },
    /** Lets clients run developer commands. */
    developer: { type: "boolean", default: false },
    /** New players begin in the harbour. Those of developers do so anyway. */
    "skip-opening": { type: "boolean", default: false },
  },
});

try {
  // With `recursive` a folder that is already there is no error. That says nothing of whether it
  // can be written, so the next line asks.
  mkdirSync(options.folder, { recursive: true });
  accessSync(options.folder, constants.W_OK);
} catch {
  console.error(`No player can be kept in ${options.folder}, which can't be written. Choose another folder: --folder`);
  process.exit(1);
}

const MAPS = "public/dynamic/datas/map";
const TABLES = "public/dynamic/datas/json/zmjson";
const SETTING = "public/dynamic/setting/gamesetting";

ConfigJsonCtrl.init(readData(readFileSync(TABLES, "utf8"), TABLES));
DBCConfig.readTables();
GG.Setting = readData(readFileSync(SETTING, "utf8"), SETTING);
readMapsBy((path) => JSON.parse(readFileSync(join(MAPS, path), "utf8")));

const server = await GameServer.start({
  folder: options.folder,
  loginPort: Number(options["login-port"]),
  gamePort: Number(options["game-port"]),
  isDeveloper: options.developer,
  hasOpening: !options.developer && !options["skip-opening"],
}).catch((error) => {
  // Only a taken port gets advice. Anything else is thrown on and ends the start with its own
  // error.
  if (error.code !== "EADDRINUSE") throw error;
  console.error(`Port ${error.port} is taken, perhaps by another game server. Choose others: --login-port --game-port`);
  process.exit(1);
});
// `send` exists only if another process has started this one with a channel for messages.
process.send?.({ loginPort: server.loginPort });
console.log(`Game server: login on port ${server.loginPort}, game on port ${server.gamePort}`);

process.on("uncaughtException", (error) => {
  console.error("The server ends for a fault of its own. The players are kept:", error);
  // `finally` ends the process with 1 even if closing fails.
  server.close().finally(() => process.exit(1));
});

// "disconnect" says that whoever started the server is gone. Its line to him would keep a closed server from ending.
for (const end of ["SIGINT", "SIGTERM", "disconnect"])
  process.once(end, () => server.close().then(() => process.exit()));
