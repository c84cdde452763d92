import type { MindHost } from "../MindHost.ts";
import type { Blackboard } from "../tree/Blackboard.ts";

/** Rows of the expression table. */
export const Sign = { Worried: 11, Relaxed: 12, FoundTarget: 21 };

/** Shows a sign above the actor's head. */
export function showSign(host: MindHost, id: number) {
  host.world?.expressionMgr?.show(id, host, (host.skinCFG?.tops ?? 0) * (host.scale ?? 1));
}

/** The same, unless the world shows one already. */
export function showLoneSign(host: MindHost, id: number) {
  if (host.world?.expressionMgr?.entries.length === 0) showSign(host, id);
}

/** An actor is surprised by the first target of its life. */
export function showSurprise(bb: Blackboard) {
  if (bb.get("PlayExpression")) return;
  bb.set("PlayExpression", 1);
  showSign(bb.host, Sign.FoundTarget);
}
