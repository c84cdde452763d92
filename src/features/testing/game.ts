import { beforeAll, beforeEach, expect, vi } from "vitest";
import { LoneWorld } from "../../../server/people/LoneWorld.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { loadSetting } from "../../common/loadSetting.ts";
import { RV } from "../../common/RV.ts";
import { ConfigJsonCtrl } from "../../config/ConfigJsonCtrl.ts";
import { DBCConfig } from "../../config/DBCConfig.ts";
import { clock } from "../../engine/Clock.ts";
import { stage } from "../../engine/Stage.ts";
import { loadScenePack } from "../../engine/scene/scenePack.ts";
import type { Params } from "../../ui/ScreenParams.ts";
import "../../start/sceneScripts.ts";
import type { Player } from "../../model/player/Player.ts";
import { newPlayer } from "../../model/testing/heroTables.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { createRpcClient } from "../../net/RpcClient.ts";
import { STCMgr } from "../../net/STCMgr.ts";
import { RedHitsMgr } from "../../ui/red/RedHitsMgr.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import "../screens.ts";

const OWN_PID = 1001;

/**
 * The screens of the game under Node, with its own tables and scenes. Each test has a new player, whose calls the server's
 * rules answer.
 */
export class Game {
  player!: Player;
  /** The neighbours, and who else a test puts there. */
  world!: LoneWorld;
  /** Paths of the remote calls so far. */
  readonly calls: string[] = [];
  /** Hears each tip. */
  readonly told = vi.fn();

  constructor() {
    beforeAll(async () => {
      RV.UI = UiCtrl;
      RedHitsMgr.ins;
      vi.spyOn(UiCtrl, "getMain").mockReturnValue({ view: { node: () => stage } } as never);
      await loadScenePack();
      for (const kind of ["log", "debug", "warn", "error"] as const)
        vi.spyOn(console, kind).mockImplementation(() => {});
      await loadSetting();
      await ConfigJsonCtrl.asyncLoadJson();
      DBCConfig.readTables();
    });
    beforeEach(() => {
      this.begin();
      return () => this.end();
    });
  }

  private begin() {
    const player = newPlayer();
    this.player = player;
    player.pid = OWN_PID;
    player.name = "云客";
    // A push comes behind the answer of the call that it belongs to.
    this.world = new LoneWorld(player, (push, data) =>
      clock.once(1, {}, () => NetMgr.inst.handlePushNotify(push, data)),
    );
    const callRpc = async (path: string, args: readonly unknown[]) => {
      this.calls.push(path);
      return this.world.call(path, args);
    };
    NetMgr.inst._client = { getPlayer: () => player } as never;
    new STCMgr(NetMgr.inst).registNotify();
    vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue(createRpcClient({ callRpc }));
    E.on(Evt.TIP_NOTICE, this, this.told);
    this.calls.length = 0;
  }

  private end() {
    for (const id of [...UiCtrl.ins.openFullViewList]) UiCtrl.close(id);
    E.off(Evt.TIP_NOTICE, this, this.told);
    this.told.mockClear();
    NetMgr.inst._client = undefined;
  }

  view(id: string): any {
    return UiCtrl.get(id)?.view;
  }

  /** Screens come up when their pictures have been looked for, which takes a busy machine a while. */
  see(id: string): Promise<any> {
    const look = () => {
      clock.step(16);
      expect(this.view(id), id).toBeTruthy();
      return this.view(id);
    };
    return vi.waitFor(look);
  }

  open<Id extends string>(id: Id, params?: Params<Id>): Promise<any> {
    UiCtrl.open(id, stage, params);
    return this.see(id);
  }

  /** Gives the game time for answers and what follows them. */
  async settle() {
    for (let i = 0; i < 5; i++) await Promise.resolve();
    clock.run(50);
  }

  async press(id: string, member: string) {
    (await this.see(id))[member].emit("click", { stop() {} });
    await this.settle();
  }
}
