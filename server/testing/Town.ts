import { mkdtempSync, renameSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, vi } from "vitest";
import { WebSocket } from "ws";
import { gamesetting } from "../../data/settings/gamesetting.ts";
import { GG } from "../../src/common/GameGlobal.ts";
import { heroTables } from "../../src/model/testing/heroTables.ts";
import type { Fixture } from "../../src/model/testing/tables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { ClientSession } from "../../src/net/ClientSession.ts";
import { askLoginServer, makeLoginUrl } from "../../src/net/loginServer.ts";
import type { RpcClient } from "../../src/net/RpcClient.ts";
import { createRpcClient } from "../../src/net/RpcClient.ts";
import { GameServer } from "../GameServer.ts";

/** What a new player is given, where a test doesn't say. */
const firstThings = ({ loot = [] }: Fixture) =>
  [9001, 9002].filter((id) => loot.every((row) => row.id !== id)).map((id) => ({ id, entry: [] }));

/** Somebody who plays on the server of a test. */
export interface Townsman {
  session: ClientSession;
  rpc: RpcClient;
  pid: number;
  /** What has been pushed to him: [push, data]. */
  heard: [push: string, data: any][];
}

/** A server of its own for each test of a file, and people who log in there. */
export class Town {
  server!: GameServer;
  folder = "";

  constructor(tables: Fixture) {
    beforeEach(async () => {
      for (const method of ["debug", "log", "warn"] as const) vi.spyOn(console, method).mockImplementation(() => {});
      const loot = [...(tables.loot ?? []), ...firstThings(tables)];
      const known = { ...heroTables, vipLevel: [{ id: 0, physicalStrength: 100 }], serverParam: [{ id: 1 }] };
      const removeTables = installTables({ ...known, ...tables, loot });
      GG.Setting = gamesetting;
      this.folder = mkdtempSync(join(tmpdir(), "town-"));
      await this.start();
      return async () => {
        await this.server.close();
        rmSync(this.folder, { recursive: true });
        removeTables();
      };
    });
    afterEach(() => vi.restoreAllMocks());
  }

  private async start() {
    this.server = await GameServer.start({ folder: this.folder, loginPort: 0, gamePort: 0 });
  }

  /** Goes on with what lies there now, or with a copy of it from another time. */
  async restart(copy?: string) {
    await this.server.close();
    if (copy) {
      rmSync(this.folder, { recursive: true });
      renameSync(copy, this.folder);
    }
    await this.start();
  }

  /** The clock goes on by so much, and the server sees it. */
  pass(seconds: number) {
    vi.spyOn(Date, "now").mockReturnValue(Date.now() + seconds * 1000);
    this.server.passSecond();
  }

  /** Logs in. Whoever comes for the first time gets a role of this name. */
  async enter(name: string): Promise<Townsman> {
    const { host, port, token } = await askLoginServer(makeLoginUrl("127.0.0.1", this.server.loginPort, name));
    const session = await ClientSession.connect(host, port, WebSocket);
    const heard: Townsman["heard"] = [];
    session.pushNotifyHandler = (push, data) => heard.push([push, data]);
    await session.login(token);
    const rpc = createRpcClient(session);
    const player = session.getPlayer();
    if (!player.isCreated()) await rpc.player.createPlayer(name, 8, 1);
    return { session, rpc, pid: player.pid, heard };
  }

  /** Returns once he has left. */
  async leave({ session, pid }: Townsman) {
    session.close();
    await vi.waitFor(() => this.server.online.has(pid) && Promise.reject(new Error("still there")));
  }
}
