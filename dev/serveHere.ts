import { findMethod } from "../server/calls/services.ts";
import { openFunctions } from "../server/rules/functions.ts";
import { MainHeroManVocation } from "../src/model/hero/Hero.ts";
import { HeroSexEnum } from "../src/model/hero/HeroSexEnum.ts";
import { Player } from "../src/model/player/Player.ts";
import { setGlobalPlayer } from "../src/model/player/rootPlayer.ts";
import { NetMgr } from "../src/net/NetMgr.ts";
import { createRpcClient } from "../src/net/RpcClient.ts";

/** A new player, whose calls the server's rules answer in the page. `give` takes what developers may type. */
export async function serveHere() {
  const player = new Player();
  setGlobalPlayer(player);
  const caller = { player, store: { takeName: () => true }, push() {}, isDeveloper: true };
  const callRpc = async (path: string, args: readonly unknown[]) => {
    const answer = findMethod(path)!(caller as never, args) ?? null;
    openFunctions(player);
    return answer;
  };
  const rpc = createRpcClient({ callRpc });
  NetMgr.inst._client = { getPlayer: () => player } as never;
  Object.defineProperty(NetMgr.inst, "rpc", { value: rpc });
  await rpc.player.createPlayer("阿远", MainHeroManVocation, HeroSexEnum.Male);
  return { player, rpc, give: (command: string) => rpc.player.execGMCmd(command) };
}
