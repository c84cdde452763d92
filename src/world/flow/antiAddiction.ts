import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { MinorsForbitPlayReason } from "../../model/player/AntiAddictionComp.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { NetMgr } from "../../net/NetMgr.ts";

let isTold = false;

const tell = (reason: MinorsForbitPlayReason) =>
  RV.UI.open(UI.UICtrlEnum.CertifyTipCtrl, undefined, ["NetMgr", reason]);

/** Ends the game of a minor whose time is up by this machine's clock. Once is enough. */
export function updateAntiAddiction() {
  if (!GG.IsOpenReal || isTold) return;
  const player = clientPlayer();
  if (!player?.realName.certified || !player.realName.isMinors()) return;
  const reason = player.antiAddiction.checkMinorsForbitPlay();
  if (reason === MinorsForbitPlayReason.None) return;
  isTold = true;
  tell(reason);
}

/** The same by the server's clock. */
export async function netMgrAntiAddiction() {
  if (!GG.IsOpenReal || isTold || !clientPlayer()?.realName.certified) return;
  const reason = await NetMgr.inst.rpc.antiAddiction.isTimeout().catch(() => MinorsForbitPlayReason.None);
  if (reason !== MinorsForbitPlayReason.None) tell(reason);
}
