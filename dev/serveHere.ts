import { LoneWorld } from "../server/people/LoneWorld.ts";
import { openFunctions } from "../server/rules/functions.ts";
import { MainHeroManVocation } from "../src/model/hero/Hero.ts";
import { HeroSexEnum } from "../src/model/hero/HeroSexEnum.ts";
import { Player } from "../src/model/player/Player.ts";
import { setGlobalPlayer } from "../src/model/player/rootPlayer.ts";
import { NetMgr } from "../src/net/NetMgr.ts";
import { createRpcClient } from "../src/net/RpcClient.ts";
import { STCMgr } from "../src/net/STCMgr.ts";

const OWN_PID = 1001;
const NEIGHBOURS_MS = 2000;

/** A new player, whose calls the server's rules answer in the page. `give` takes what developers may type. */
export async function serveHere() {
  const player = new Player();
  player.pid = OWN_PID;
  setGlobalPlayer(player);
  // Pushes come behind the answer of the call that they belong to.
  const world = new LoneWorld(player, (push, data) => setTimeout(() => NetMgr.inst.handlePushNotify(push, data)), true);
  setInterval(() => world.meetNeighbours(), NEIGHBOURS_MS);
  const callRpc = async (path: string, args: readonly unknown[]) => {
    const answer = world.call(path, args);
    openFunctions(player);
    return answer;
  };
  const rpc = createRpcClient({ callRpc });
  NetMgr.inst._client = { getPlayer: () => player } as never;
  Object.defineProperty(NetMgr.inst, "rpc", { value: rpc });
  new STCMgr(NetMgr.inst).registNotify();
  await rpc.player.createPlayer("阿远", MainHeroManVocation, HeroSexEnum.Male);
  return { player, rpc, give: (command: string) => rpc.player.execGMCmd(command) };
}
