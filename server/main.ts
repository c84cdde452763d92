import { readFileSync } from "node:fs";
import { parseArgs } from "node:util";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DBCConfig } from "../src/config/DBCConfig.ts";
import { readData } from "../src/game/common/readData.ts";
import { GameServer } from "./GameServer.ts";

const { values: options } = parseArgs({
  options: {
    /** Where the players are kept. */
    folder: { type: "string", default: "server/players" },
    "login-port": { type: "string", default: "8180" },
    "game-port": { type: "string", default: "8181" },
    /** Lets clients run developer commands. */
    developer: { type: "boolean", default: false },
  },
});

const TABLES = "public/dynamic/datas/json/zmjson";

ConfigJsonCtrl.init(readData(readFileSync(TABLES, "utf8"), TABLES));
DBCConfig.readTables();

const server = await GameServer.start({
  folder: options.folder,
  loginPort: Number(options["login-port"]),
  gamePort: Number(options["game-port"]),
  isDeveloper: options.developer,
});
console.log(`Game server: login on port ${server.loginPort}, game on port ${server.gamePort}`);

for (const signal of ["SIGINT", "SIGTERM"] as const) process.once(signal, () => server.close());
