import type { Player } from "../../src/model/player/Player.ts";
import { MailType } from "../../src/net/answers.ts";
import { rollLoot } from "./loot.ts";
import { sendMail } from "./mails.ts";

/** The loot in the neighbours' parcel. */
const FIRST_GIFT = 9002;

/** What a new player finds in his mail. */
export function welcome(player: Player) {
  sendMail(player, {
    type: MailType.None,
    title: "港口信使的第一封信",
    content: `旅人，你好：<br/>从今天起，寄给你的信都由我来送。背包装不下的东西、远方的奖励，我也会替你收着，一件都不会少。<br/>没有东西可取的旧信，一个月后我会收走。`,
  });
  sendMail(player, {
    type: MailType.Gitf,
    title: "邻居们的见面礼",
    content: "听说码头来了新面孔，大家凑了一点心意。茶要趁热喝，路要慢慢走。<br/>——港口的邻居们",
    items: rollLoot(FIRST_GIFT),
  });
}
