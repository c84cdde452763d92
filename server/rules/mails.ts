import type { ItemSpec } from "../../src/config/schema.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import type { Mail } from "../../src/net/answers.ts";
import { MailState, MailType } from "../../src/net/answers.ts";
import { changeDesk, deskOf } from "./desk.ts";

/** A mail with things that wait until the player takes them. */
function sendMail(player: Player, type: MailType, content: string, items: readonly ItemSpec[]) {
  const { mails, lastMail } = deskOf(player);
  const uid = lastMail + 1;
  const mail: Mail = { uid, type, state: MailState.Normal, time: now(), content, items: [...items], itemsTemp: [] };
  changeDesk(player, { mails: [...mails, mail], lastMail: uid });
}

export const isWaitingForRoom = ({ type, state }: Mail) => type === MailType.BagFull && state !== MailState.Recved;

/** Keeps for the player what his bag has no room for. Until he looks, it all comes in one mail. */
export function mailRest(player: Player, items: readonly ItemSpec[]) {
  const { mails } = deskOf(player);
  const waiting = mails.find(({ type, state }) => type === MailType.BagFull && state === MailState.Normal);
  if (waiting) changeMail(player, waiting.uid, { items: mergeItemSpecs([waiting.items, items]) });
  else sendMail(player, MailType.BagFull, "背包已经装不下了，港口的信使替你收着这些东西。", items);
}

export function removeMail(player: Player, uid: number) {
  changeDesk(player, { mails: deskOf(player).mails.filter((mail) => mail.uid !== uid) });
}

export function changeMail(player: Player, uid: number, changes: Partial<Mail>) {
  const { mails } = deskOf(player);
  changeDesk(player, { mails: mails.map((mail) => (mail.uid === uid ? { ...mail, ...changes } : mail)) });
}
