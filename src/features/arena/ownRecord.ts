import { E } from "../../common/E.ts";
import { Arena } from "../../common/names/Arena.ts";
import type { ArenaRecord } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { ask } from "../../ui/refusal.ts";

/** The player's own, which the arena has at hand while it is open. */
export const fetchOwnRecord = async (): Promise<ArenaRecord | undefined> =>
  E.get(Arena.Evt.GET_SELF_ARENA_INFO) ?? (await ask(NetMgr.inst.rpc.arena.getInfo()))?.answer;
