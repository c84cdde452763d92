import type { ItemSpec } from "../../src/config/schema.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import type { Mail } from "../../src/net/answers.ts";
import { MailState, MailType } from "../../src/net/answers.ts";
import { changeDesk, deskOf } from "./desk.ts";

/** Keeps for the player what his bag has no room for. Until he looks, it all comes in one mail. */
export function mailRest(player: Player, items: readonly ItemSpec[]) {
  const { mails, lastMail } = deskOf(player);
  const waiting = mails.find(({ type, state }) => type === MailType.BagFull && state === MailState.Normal);
  if (waiting) return changeMail(player, waiting.uid, { items: mergeItemSpecs([waiting.items, items]) });
  const mail: Mail = {
    uid: lastMail + 1,
    type: MailType.BagFull,
    state: MailState.Normal,
    time: now(),
    content: "背包已经装不下了，港口的信使替你收着这些东西。",
    items: [...items],
    itemsTemp: [],
  };
  changeDesk(player, { mails: [...mails, mail], lastMail: mail.uid });
}

export function changeMail(player: Player, uid: number, changes: Partial<Mail>) {
  const { mails } = deskOf(player);
  changeDesk(player, { mails: mails.map((mail) => (mail.uid === uid ? { ...mail, ...changes } : mail)) });
}
