import { RV } from "../../../common/RV.ts";
import type { GuildOutcome, OwnGuild } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";

/** He has been turned out, or his guild is no more. */
const NOT_IN_GUILD = "not_in_guild";

/** Asks for the player's guild. Whoever has none any more learns it, and stands in the harbour again. */
export async function fetchGuild(): Promise<OwnGuild | undefined> {
  const asked = await ask(NetMgr.inst.rpc.guild.getInfo());
  if (!asked) return undefined;
  if (!asked.answer) {
    tellRefusal(NOT_IN_GUILD);
    leaveGuildTown();
  }
  return asked.answer ?? undefined;
}

/** Closes what only members see. */
function leaveGuildTown() {
  RV.UI.closeAll();
  if (current.type === WorldType.Guild) WorldMgr.inst.switchToMainCity();
}

/** Waits for something that only members may do. Gives nothing if it was refused, and the player has learnt why. */
export async function askAsMember<T>(call: Promise<T>): Promise<{ answer: T } | undefined> {
  try {
    return { answer: await call };
  } catch (reason) {
    tellRefusal(reason);
    if (reason === NOT_IN_GUILD) leaveGuildTown();
  }
}

/** Whether a change of the guild was made. If not, the player learns why. */
export function isMade({ result, infomation }: GuildOutcome): boolean {
  if (!result) tellRefusal(infomation);
  if (infomation === NOT_IN_GUILD) leaveGuildTown();
  return result;
}

export async function askGuild(call: Promise<GuildOutcome>): Promise<boolean> {
  const asked = await ask(call);
  return !!asked && isMade(asked.answer);
}
