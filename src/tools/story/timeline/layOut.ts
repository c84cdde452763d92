import type { StoryCommand, StoryTimeline } from "../../../story/timeline/commands.ts";

/** A command's place in a lane, in frames. */
export interface Span {
  readonly command: StoryCommand;
  readonly frames: number;
}

/** An actor's place on the timeline. Rows count from the top. */
export interface ActorRow {
  readonly tid: number;
  readonly commands: readonly StoryCommand[];
  readonly row: number;
  /** One below the other, and nothing in them meets. Only those of unfolded actors are laid out. */
  readonly lanes: readonly (readonly Span[])[];
}

export const rowsOf = ({ lanes }: ActorRow) => 1 + lanes.length;

/** Puts each command into the first lane that is free at its frame. */
export function layLanes(commands: readonly StoryCommand[], lengthOf: (command: StoryCommand) => number): Span[][] {
  const lanes: Span[][] = [];
  const ends: number[] = [];
  for (const command of commands.toSorted((a, b) => a.FrameIndex - b.FrameIndex)) {
    const frames = Math.max(1, lengthOf(command) || 1);
    const free = ends.findIndex((end) => end <= command.FrameIndex);
    const lane = free < 0 ? lanes.length : free;
    lanes[lane] ??= [];
    lanes[lane].push({ command, frames });
    ends[lane] = command.FrameIndex + frames;
  }
  return lanes;
}

/** Gives each actor of a story his rows. */
export function layOut(
  { Datas }: StoryTimeline,
  unfolded: readonly number[],
  lengthOf: (command: StoryCommand) => number,
): ActorRow[] {
  let row = 0;
  // Whole numbers as keys come in their order.
  return Object.entries(Datas).flatMap(([key, list]) => {
    const commands = list?.filter((command) => command !== null) ?? [];
    if (commands.length === 0) return [];
    const tid = Number(key);
    const actor = { tid, commands, row, lanes: unfolded.includes(tid) ? layLanes(commands, lengthOf) : [] };
    row += rowsOf(actor);
    return [actor];
  });
}
