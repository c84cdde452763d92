import { GG } from "../../common/GameGlobal.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { RedRefreshMgr } from "../../ui/red/RedRefreshMgr.ts";
import { tellRefusal } from "../../ui/refusal.ts";

/** Many commands in a row light the red dots once. */
export const refreshRedDots = () => clock.endOfFrame(RedRefreshMgr.inst, RedRefreshMgr.inst.init);

/** Sends the server a line such as "item 11 500". */
export async function runGmCmd(command: string) {
  await NetMgr.inst.rpc.player.execGMCmd(command);
  refreshRedDots();
}

/** Side by side. Whatever is refused harms no other, and the first reason is told. */
export async function runAll(commands: readonly string[]) {
  const answers = await Promise.allSettled(commands.map(runGmCmd));
  const refused = answers.find(({ status }) => status === "rejected");
  if (refused) tellRefusal((refused as PromiseRejectedResult).reason);
}

const items = (ids: readonly number[], count = 1) =>
  ids.filter((id) => DBC.item.get(id)).map((id) => `item ${id} ${count}`);

const MAGNIFIERS = [16, 20060];
const FEED = [20023];

/** What the buttons give that fill the bag at one press. */
export const grants = {
  equipment: () => items(DBC.equip.rows().map(({ id }) => id)),
  artifacts: () =>
    GG.Setting.DEBUG_ARTIFACTS_ID.flatMap((id) => {
      const row = DBC.artifacts.get(id);
      return row ? `artifacts ${id} ${row.initStar} ${row.miniLevel}` : [];
    }),
  companions() {
    const { DEBUG_PET_ID, DEBUG_WING_ID, DEBUG_HORSE_ID } = GG.Setting;
    return [...items([...DEBUG_PET_ID, ...DEBUG_WING_ID, ...DEBUG_HORSE_ID]), ...items(FEED, 900)];
  },
  wingGems: () => [...DBC.wingGem.rows().map(({ id }) => `wingem ${id} 1`), ...items(MAGNIFIERS, 999)],
};

/** Sells the bag, breaks up all artifacts and empties the mailbox. What the server wouldn't take stays. */
export async function clearBags() {
  const { rpc, player } = NetMgr.inst;
  const uidsOf = (things: { uid: number }[]) => things.map(({ uid }) => uid);
  await rpc.item.sell(uidsOf(player.item.bagDict.values().filter((item) => item.canSell())));
  await rpc.artifacts.decompose(uidsOf(player.artifacts.bagDict.values()));
  await Promise.allSettled(uidsOf(await rpc.mail.getInfo()).map((uid) => rpc.mail.del(uid)));
  refreshRedDots();
}
