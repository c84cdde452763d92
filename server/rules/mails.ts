import type { ItemSpec } from "../../src/config/schema.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { now, TIME_DAY } from "../../src/model/util/TimeUtil.ts";
import type { Mail } from "../../src/net/answers.ts";
import { MailState, MailType } from "../../src/net/answers.ts";
import { hasReward } from "../../src/net/mails.ts";
import type { Desk } from "./desk.ts";
import { changeDesk, deskOf } from "./desk.ts";

/** What has nothing left to take is thrown away after so long. */
const KEEP_MS = 30 * TIME_DAY;

export interface Letter {
  /** Any but `None` says that things lie in it. */
  type: MailType;
  /** Without one the letter is named by its type. */
  title?: string;
  /** With markup. */
  content: string;
  items?: readonly ItemSpec[];
}

/** What lies in a letter waits until the player takes it. */
export function sendMail(player: Player, { type, title, content, items = [] }: Letter) {
  const { mails, lastMail } = deskOf(player);
  const uid = lastMail + 1;
  const state = MailState.Normal;
  const mail: Mail = { uid, type, state, time: now(), title, content, items: [...items], itemsTemp: [] };
  changeDesk(player, { mails: [...mails, mail], lastMail: uid });
}

/** Until the player reads it, there is one letter with this content, and it bears the latest title. */
export function renewMail(player: Player, letter: Letter) {
  const isSame = ({ content, state }: Mail) => content === letter.content && state === MailState.Normal;
  const unread = deskOf(player).mails.find(isSame);
  if (unread) changeMail(player, unread.uid, { title: letter.title, time: now() });
  else sendMail(player, letter);
}

/** What the player hasn't taken stays, however old it is. */
export function dropOldMails(player: Player) {
  const { mails } = deskOf(player);
  const kept = mails.filter((mail) => hasReward(mail) || now() - mail.time < KEEP_MS);
  if (kept.length < mails.length) changeDesk(player, { mails: kept });
}

export const isWaitingForRoom = ({ type, state }: Mail) => type === MailType.BagFull && state !== MailState.Recved;

/** Keeps for the player what his bag has no room for. Until he looks, it all comes in one mail. */
export function mailRest(player: Player, items: readonly ItemSpec[]) {
  const { mails } = deskOf(player);
  const waiting = mails.find(({ type, state }) => type === MailType.BagFull && state === MailState.Normal);
  if (waiting) changeMail(player, waiting.uid, { items: mergeItemSpecs([waiting.items, items]) });
  else {
    const content = "背包已经装不下了，港口的信使替你收着这些东西。";
    sendMail(player, { type: MailType.BagFull, content, items });
  }
}

const waitingItems = (mails: readonly Mail[]) =>
  mergeItemSpecs(mails.filter(isWaitingForRoom).map(({ items }) => items));

/** What the player is told at once when letters have come or were renewed, or things that his bag had no room for. */
export function newsOfMail(player: Player, before: Desk): [push: string, data?: unknown][] {
  const { mails } = deskOf(player);
  const isNews = ({ uid, time }: Mail) => (before.mails.find((old) => old.uid === uid)?.time ?? 0) < time;
  const known = waitingItems(before.mails).map(({ cid, count }) => ({ cid, count: -count }));
  const stored = mergeItemSpecs([waitingItems(mails), known]).filter(({ count }) => count > 0);
  const news: [push: string, data?: unknown][] = [];
  if (mails.some(isNews)) news.push(["NewMail"]);
  if (stored.length > 0) news.push(["MailedItems", stored]);
  return news;
}

export function removeMail(player: Player, uid: number) {
  changeDesk(player, { mails: deskOf(player).mails.filter((mail) => mail.uid !== uid) });
}

export function changeMail(player: Player, uid: number, changes: Partial<Mail>) {
  const { mails } = deskOf(player);
  changeDesk(player, { mails: mails.map((mail) => (mail.uid === uid ? { ...mail, ...changes } : mail)) });
}
