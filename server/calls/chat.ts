/*
 * Takes what a player says to the world, his guild or one person, and gives out the history of the
 * world chat. Anything said first passes `speakerOf`, which refuses or yields the speaker's card,
 * and then goes to the fitting function of the talk module. World and guild talk also wakes a
 * neighbour afterwards.
 */
import { ChatMax } from "../../src/model/social/chat.ts";
import type { Card } from "../people/cards.ts";
import { wakeNeighbour } from "../people/neighbourTalk.ts";
import { guildmates, sayTo, sayToGuild, sayToWorld } from "../people/talk.ts";
import { find, refuse } from "../rules/refusal.ts";
import type { Caller, Service } from "./method.ts";
import { int, method, text } from "./method.ts";

/** Who speaks, if he may say this. */
function speakerOf({ player, people }: Caller, content: string): Card {
  const speaker = find(people.card(player.pid), "player_not_created");
  if (player.isForbidChat()) refuse("chat_forbidden");
  if (content === "") refuse("chat_content_not_null");
  // Spreading counts code points, not UTF-16 units, so a simple emoji counts as one character
  // where `length` would say two.
  if ([...content].length > ChatMax) refuse("chat_too_long");
  return speaker;
}

export const chat: Service<"chat"> = {
  /** Without those whom the player doesn't want to hear. */
  getWorldChatHistory: ({ player, people }) =>
    people.shared.worldTalk.filter(({ sender }) => !player.friend.blacks[sender.pid]),
  chatWorld: method([text], (caller, content) => {
    // The speaker is judged while the arguments are worked out, so a refusal comes before anything
    // is said.
    sayToWorld(caller, speakerOf(caller, content), content);
    wakeNeighbour(caller.player, "WorldChat", content);
  }),
  chatGuild: method([text], (caller, content) => {
    const speaker = speakerOf(caller, content);
    if (!speaker.guild) refuse("no_guild");
    sayToGuild(caller, speaker, content);
    wakeNeighbour(caller.player, "GuildChat", content, guildmates(caller.people, speaker));
  }),
  chatPrivate: method([int, text], (caller, pid, content) => {
    const speaker = speakerOf(caller, content);
    if (pid === speaker.pid) refuse("cant_chat_self");
    // The pid is taken from the card that was found, so a message to an unknown pid is refused.
    sayTo(caller, speaker, find(caller.people.card(pid), "nobody_there").pid, content);
  }),
};
