/*
 * Draws the part of the story's timeline that lies near the view: row backgrounds and frame marks
 * painted straight onto the frames node, a cell for each command in an unfolded actor's lanes, the
 * actors' titles, and the ruler. The panel calls `build` at each scroll and after each new layout.
 * `build` first settles the rectangle to be covered, and the private methods then read it to
 * decide which rows and frames are worth making. The marked command is remembered here, so its
 * mark outlives a rebuild.
 */
import type { Node } from "../../../engine/Node.ts";
import type { StoryCommand } from "../../../story/timeline/commands.ts";
import { EditTimeFrameCtrl } from "./EditTimeFrameCtrl.ts";
import type { EditTimeLinePanelCtrl } from "./EditTimeLinePanelCtrl.ts";
import { EditTimeLineTitleView } from "./EditTimeLineTitleView.ts";
import type { ActorRow, Span } from "./layOut.ts";
import { drawRuler } from "./ruler.ts";

const ACTOR_COLORS = ["#1c3042", "#4b4969"];
const LANE_COLORS = ["#0083fd", "#2a7118"];
const MARK_COLOR = "#42bbf4";

/** The rows of the timeline, their titles and the ruler above them. Only what is near the view is built. */
export class FrameArea {
  /** In pixels of the area. */
  private built = { left: 0, right: -1, top: 0, bottom: -1 };
  private readonly cells = new Set<EditTimeFrameCtrl>();
  /**
   * Kept apart from the cells, which are destroyed at each rebuild, so that `buildLane` can mark
   * the new cell of the same command.
   */
  private flashing?: StoryCommand = undefined;

  constructor(
    private readonly panel: EditTimeLinePanelCtrl,
    private readonly frames: Node,
    private readonly titles: Node,
    private readonly ruler: Node,
  ) {}

  /** Builds what is in view and half as much on every side, unless it stands there already. */
  build(rows: readonly ActorRow[], width: number, height: number, isChanged = false) {
    const { built, frames, titles } = this;
    const [left, top] = [-frames.x, -frames.y];
    // Built at `frames.x` -900 with a width of 600, the stretch runs from 600 to 1800, so 300
    // pixels of scrolling either way cost nothing. At first `right` and `bottom` are -1, which no
    // view fits into.
    const isThere =
      built.left <= left && left + width <= built.right && built.top <= top && top + height <= built.bottom;
    if (isThere && !isChanged) return;
    const [aside, above] = [width / 2, height / 2];
    this.built = { left: left - aside, right: left + width + aside, top: top - above, bottom: top + height + above };
    titles.destroyChildren();
    frames.destroyChildren();
    frames.draw.clear();
    this.cells.clear();
    for (const actor of rows) this.buildActor(actor);
    const { eachFrameDis, data } = this.panel;
    // The margin may reach left of frame 0 or past the end of the story, where no ticks belong.
    drawRuler(this.ruler, eachFrameDis, Math.max(0, this.firstFrame), Math.min(data.maxFrame, this.lastFrame));
  }

  private get firstFrame(): number {
    // Rounded outwards, like `lastFrame`: at 10 pixels a frame, 605 gives 60 and a right edge of
    // 1805 gives 181, so frames cut by an edge still count.
    return Math.floor(this.built.left / this.panel.eachFrameDis);
  }
  private get lastFrame(): number {
    return Math.ceil(this.built.right / this.panel.eachFrameDis);
  }

  private buildActor({ tid, row, commands, lanes }: ActorRow) {
    const { frames, panel, firstFrame, lastFrame } = this;
    const { pitch, eachFrameDis, eachFrameH } = panel;
    if (this.drawRow(row, ACTOR_COLORS[row % 2])) {
      this.titles.addChild(new EditTimeLineTitleView(panel, tid, commands[0])).pos(0, row * pitch);
      // Commands that start at the same frame share one mark.
      for (const frame of new Set(commands.map(({ FrameIndex }) => FrameIndex))) {
        if (frame < firstFrame || frame > lastFrame) continue;
        frames.draw.rect(frame * eachFrameDis, row * pitch + 2, eachFrameDis / 2, eachFrameH - 4, MARK_COLOR);
      }
    }
    // Each lane is tested by itself, since the actor's own row may be scrolled away while his
    // lanes are still in view.
    lanes.forEach((lane, i) => {
      if (this.drawRow(row + 1 + i, LANE_COLORS[i % 2])) this.buildLane(lane, (row + 1 + i) * pitch);
    });
  }

  /** Answers whether the row is built at all. */
  private drawRow(row: number, color: string): boolean {
    const { built, frames, panel } = this;
    const y = row * panel.pitch;
    if (y + panel.pitch < built.top || y > built.bottom) return false;
    const left = Math.max(0, built.left);
    frames.draw.rect(left, y, Math.min(frames.width, built.right) - left, panel.eachFrameH, color);
    return true;
  }

  private buildLane(lane: readonly Span[], y: number) {
    const { panel, firstFrame, lastFrame } = this;
    const { eachFrameDis, data } = panel;
    lane.forEach(({ command, frames }, place) => {
      const { FrameIndex } = command;
      if (FrameIndex > lastFrame || FrameIndex + frames < firstFrame) return;
      // Lanes are sorted by frame, so the next span bounds this one; the last has room up to the
      // end of the story.
      const room = (lane[place + 1]?.command.FrameIndex ?? data.maxFrame) - FrameIndex;
      // Some never end.
      const length = Math.max(1, Math.min(frames, data.maxFrame - FrameIndex));
      const cell = new EditTimeFrameCtrl(panel, command, length * eachFrameDis, room * eachFrameDis);
      this.frames.addChild(cell).pos(FrameIndex * eachFrameDis, y);
      this.cells.add(cell);
      if (command === this.flashing) cell.flash(true);
    });
  }

  /** Marks a command, and no other. */
  flash(command?: StoryCommand) {
    this.flashing = command;
    for (const cell of this.cells) cell.flash(cell.command === command);
  }
}
