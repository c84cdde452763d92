/*
 * Checks a friend request against the player's own data, sends it if that passes, and shows a
 * notice or the refusal.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";

/** Asks somebody for his friendship, and tells the player how that went. */
export async function askFriendship(pid: number, sent: string): Promise<boolean> {
  const { player, rpc } = NetMgr.inst;
  const own = player.friend.canAddFriend(pid);
  // A refusal found here is wrapped like a server's answer, so both are told the same way.
  const asked = own[0] ? await ask(rpc.friend.addFriend(pid)) : { answer: own };
  if (!asked) return false;
  const [isSent, code] = asked.answer;
  if (isSent) E.event(Evt.TIP_NOTICE, askFriendship, [sent]);
  else tellRefusal(code);
  return isSent;
}
