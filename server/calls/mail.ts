/*
 * Lets a player list, open, empty and delete the mails on his desk. Goods are handed over only
 * after the bag was found to have room, and a mail that still holds some can't be deleted.
 */
import type { Player } from "../../src/model/player/Player.ts";
import type { Mail } from "../../src/net/answers.ts";
import { MailState } from "../../src/net/answers.ts";
import { hasReward } from "../../src/net/mails.ts";
import { deskOf } from "../rules/desk.ts";
import { checkRoom, gain } from "../rules/gain.ts";
import { changeMail, removeMail } from "../rules/mails.ts";
import { find, refuse } from "../rules/refusal.ts";
import type { Service } from "./method.ts";
import { int, method } from "./method.ts";

const mailOf = (player: Player, uid: number) =>
  find(
    deskOf(player).mails.find((mail) => mail.uid === uid),
    "invalid_uid",
  );

/**
 * Doesn't look at the bag itself: callers check the room first.
 */
function takeReward(player: Player, { uid, items }: Mail) {
  gain(player, items);
  changeMail(player, uid, { state: MailState.Recved });
}

export const mail: Service<"mail"> = {
  // A copy, so the answer doesn't share the desk's own array.
  getInfo: ({ player }) => [...deskOf(player).mails],
  open: method([int], ({ player }, uid) => {
    // A mail already emptied must keep its state.
    if (mailOf(player, uid).state === MailState.Normal) changeMail(player, uid, { state: MailState.Opened });
  }),
  recv: method([int], ({ player }, uid) => {
    const mail = mailOf(player, uid);
    if (!hasReward(mail)) refuse("already_recved");
    if (!checkRoom(player, mail.items)[0]) refuse("bag_space_limit");
    takeReward(player, mail);
  }),
  /** As many as the bag takes, the oldest first. */
  recvAll: ({ player }) => {
    const waiting = deskOf(player).mails.filter(hasReward);
    const fitting = waiting.filter((mail) => {
      // Measured anew for each mail, after the goods of those before it. A small mail may still
      // fit after a large one didn't.
      const fits = checkRoom(player, mail.items)[0];
      if (fits) takeReward(player, mail);
      return fits;
    });
    // Having no mail to empty is not an error.
    if (waiting.length > 0 && fitting.length === 0) refuse("bag_space_limit");
  },
  del: method([int], ({ player }, uid) => {
    if (hasReward(mailOf(player, uid))) refuse("reward_waiting");
    removeMail(player, uid);
  }),
};
