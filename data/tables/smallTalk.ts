import type { SourceRow } from "./source.ts";

/** What people say to each other in bubbles. Each line names its speaker by his role, see `chatterId` of who lives there. */
export const smallTalk = (first: number, ...lines: [role: number, desc: string][]): SourceRow<"npcChat">[] =>
  lines.map(([actorIndex, desc], i) => ({ id: first + i, type: 3, group: -first, sort: i + 1, actorIndex, desc }));
