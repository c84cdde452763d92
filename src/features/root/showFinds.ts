import { E } from "../../common/E.ts";
import { Gacha } from "../../common/names/Gacha.ts";
import { Guide } from "../../common/names/Guide.ts";
import { mergeItemSpecs } from "../../model/item/ItemSetUtil.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { current } from "../../world/current.ts";
import { worldServices } from "../../world/services.ts";
import { WorldType } from "../../world/WorldType.ts";

/** In the harbour the player sees what he has brought from a run that he left, and his share of a fallen boss. */
export async function showFinds() {
  if (current.type !== WorldType.RezirevaroMainCity) return;
  const found = await NetMgr.inst.rpc.storyInstance.tempGachaResults().catch(() => []);
  const items = mergeItemSpecs((found ?? []).map(({ gachaResults }) => gachaResults?.items ?? []));
  // With a panel the player goes on when he has closed it.
  if (items.length === 0) return worldServices.battleData?.checkHaveJumpId();
  E.eventParam(Gacha.Evt.GACHA_POP_REWARD_PANEL, showFinds, { items }, Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, 0);
}
