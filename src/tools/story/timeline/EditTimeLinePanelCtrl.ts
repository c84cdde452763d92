import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { StoryCommand } from "../../../story/timeline/commands.ts";
import type { EditAnimationUI } from "../../../ui/resui/Interface/editGameStory.ts";
import type { EditTempDataMgr } from "../EditTempDataMgr.ts";
import type { StoryStage } from "../StoryStage.ts";
import { EditTimeFrameCtrl } from "./EditTimeFrameCtrl.ts";
import { EditTimeLineTitleView } from "./EditTimeLineTitleView.ts";
import { FramePointer } from "./FramePointer.ts";
import type { ActorRow } from "./layOut.ts";
import { layOut, rowsOf } from "./layOut.ts";
import { drawRuler } from "./ruler.ts";

const ROW_WIDTH = 10;
const ROW_HEIGHT = 18;
const GAP = 3;
const LEAST_ROWS = 7;
const PIXELS_PER_WHEEL_UNIT = 7;

const ACTOR_COLORS = ["#1c3042", "#4b4969"];
const LANE_COLORS = ["#0083fd", "#2a7118"];
const MARK_COLOR = "#42bbf4";

/** What the timeline asks of the rest of the editor. */
export interface TimelineOwner {
  readonly stage: StoryStage;
  readonly isPlaying: boolean;
  /** Opens the form of a command. */
  edit(command: StoryCommand): void;
  closeForm(): void;
}

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/**
 * The story over time: a row for each actor, with a mark wherever he has something to do, and below it, once unfolded,
 * his commands as long as they last. It is laid out anew at each change, but only what is near the view is built.
 */
export class EditTimeLinePanelCtrl {
  /** Width of a frame, height of a row. */
  eachFrameDis = ROW_WIDTH;
  eachFrameH = ROW_HEIGHT;
  readonly pointer: FramePointer;

  private readonly titles: Node;
  private readonly frames: Node;
  private readonly ruler: Node;
  /** Actors that are unfolded, by their `Tid`. */
  private readonly openFrameIndexArr: number[] = [];
  private rows: ActorRow[] = [];
  /** What is built: frame area's pixels from left to right, from top to bottom. */
  private built = { left: 0, right: -1, top: 0, bottom: -1 };
  private flashing?: StoryCommand = undefined;
  private pan?: { touchId: number; x: number; y: number } = undefined;

  constructor(
    readonly view: EditAnimationUI,
    readonly data: EditTempDataMgr,
    readonly owner: TimelineOwner,
  ) {
    this.titles = view.panel_timeLineTitle.childByName("img_frameObjContainer")!;
    this.frames = view.panel_timeLineFrame.childByName("img_frameKeyContainer")!;
    this.ruler = view.panel_timeLineFrameKey.childByName("img_timeLineFrameKeyCon")!;
    this.pointer = new FramePointer(this, view.img_frameLinePoint);
    data.refreshTimeLinePanel = () => this.initTimePanel();

    const { panel_timeLineFrame, panel_timeLineFrameKey, panel_timeLineTitle } = view;
    panel_timeLineFrame.on("rightDown", this.startPan, this);
    for (const panel of [panel_timeLineFrame, panel_timeLineTitle]) panel.on("wheel", this.roll, this);
    panel_timeLineFrameKey.on("click", ({ stageX }: Touch) => this.pointer.snap(stageX));
    for (const [slider, zoom] of [
      [view.hSlider_scaleFramePanelH, (value: number) => this.zoom({ eachFrameDis: ROW_WIDTH * value })],
      [view.vSlider_scaleFramePanelV, (value: number) => this.zoom({ eachFrameH: ROW_HEIGHT * value })],
    ] as const) {
      Object.assign(slider, { tick: 0.5, changeHandler: zoom });
      for (const [notice, showLabel] of Object.entries({ down: true, release: false })) {
        slider.on(notice, () => Object.assign(slider, { showLabel }));
      }
    }
    this.initTimePanel();
  }

  /** From the top of one row to that of the next. */
  get pitch(): number {
    return this.eachFrameH + GAP;
  }

  // ---- what it shows

  /** Lays everything out anew. */
  initTimePanel() {
    const { data, owner } = this;
    this.rows = layOut(data.storyDatas, this.openFrameIndexArr, (command) => owner.stage.lengthOf(command));
    const count = this.rows.reduce((sum, actor) => sum + rowsOf(actor), 0);
    this.frames.size(data.maxFrame * this.eachFrameDis, this.pitch * Math.max(count, LEAST_ROWS));
    this.built.right = this.built.left - 1;
    this.setFrameEditPos(this.frames.x, this.frames.y);
  }

  private zoom(sizes: Partial<Pick<this, "eachFrameDis" | "eachFrameH">>) {
    if (this.owner.isPlaying) return;
    Object.assign(this, sizes);
    this.initTimePanel();
    this.pointer.place();
  }

  isUnfolded(tid: number): boolean {
    return this.openFrameIndexArr.includes(tid);
  }

  fold(tid: number) {
    const { openFrameIndexArr } = this;
    const at = openFrameIndexArr.indexOf(tid);
    if (at < 0) openFrameIndexArr.push(tid);
    else openFrameIndexArr.splice(at, 1);
    this.initTimePanel();
  }

  /** Marks the command whose form is open. */
  flash(command?: StoryCommand) {
    this.flashing = command;
    for (const cell of this.cells) cell.flash(cell.command === command);
  }

  clearAllFrameFlushEff() {
    this.flash();
  }

  private get cells(): EditTimeFrameCtrl[] {
    const nodes = Array.from({ length: this.frames.childCount }, (_, i) => this.frames.childAt(i));
    return nodes.filter((node) => node instanceof EditTimeFrameCtrl);
  }

  private get width(): number {
    return this.view.panel_timeLineFrame.width;
  }
  private get height(): number {
    return this.view.panel_timeLineFrame.height;
  }

  /** Builds what is in view and half as much on every side, unless it stands there already. */
  private build() {
    const { width, height, built, frames } = this;
    const [left, top] = [-frames.x, -frames.y];
    const isThere =
      built.left <= left && left + width <= built.right && built.top <= top && top + height <= built.bottom;
    if (isThere) return;
    const [aside, above] = [width / 2, height / 2];
    this.built = { left: left - aside, right: left + width + aside, top: top - above, bottom: top + height + above };
    this.titles.destroyChildren();
    frames.destroyChildren();
    frames.draw.clear();
    for (const actor of this.rows) this.buildActor(actor);
    drawRuler(
      this.ruler,
      this.eachFrameDis,
      Math.max(0, this.firstFrame),
      Math.min(this.data.maxFrame, this.lastFrame),
    );
  }

  private get firstFrame(): number {
    return Math.floor(this.built.left / this.eachFrameDis);
  }
  private get lastFrame(): number {
    return Math.ceil(this.built.right / this.eachFrameDis);
  }

  private isBuilt(row: number): boolean {
    const y = row * this.pitch;
    return y + this.pitch > this.built.top && y < this.built.bottom;
  }

  private buildActor(actor: ActorRow) {
    const { frames, pitch, eachFrameDis, eachFrameH } = this;
    const { row, commands, lanes } = actor;
    if (this.isBuilt(row)) {
      this.titles.addChild(new EditTimeLineTitleView(this, actor.tid, commands[0])).pos(0, row * pitch);
      frames.draw.rect(0, row * pitch, frames.width, eachFrameH, ACTOR_COLORS[row % 2]);
      for (const frame of new Set(commands.map(({ FrameIndex }) => FrameIndex))) {
        if (frame < this.firstFrame || frame > this.lastFrame) continue;
        frames.draw.rect(frame * eachFrameDis, row * pitch + 2, eachFrameDis / 2, eachFrameH - 4, MARK_COLOR);
      }
    }
    lanes.forEach((lane, i) => {
      const laneRow = row + 1 + i;
      if (!this.isBuilt(laneRow)) return;
      frames.draw.rect(0, laneRow * pitch, frames.width, eachFrameH, LANE_COLORS[i % 2]);
      lane.forEach((span, place) => {
        const { FrameIndex } = span.command;
        if (FrameIndex > this.lastFrame || FrameIndex + span.frames < this.firstFrame) return;
        const next = lane[place + 1]?.command.FrameIndex ?? this.data.maxFrame;
        const cell = new EditTimeFrameCtrl(this, span, (next - FrameIndex) * eachFrameDis);
        frames.addChild(cell).pos(FrameIndex * eachFrameDis, laneRow * pitch);
        if (span.command === this.flashing) cell.flash(true);
      });
    });
  }

  // ---- where it is scrolled to

  private startPan({ touchId, stageX, stageY }: Touch) {
    if (this.pan) return;
    this.pan = { touchId, x: stageX, y: stageY };
    stage.on("move", this.movePan, this);
    for (const end of ["rightUp", "out"]) stage.on(end, this.endPan, this);
  }

  private movePan({ touchId, stageX, stageY }: Touch) {
    const { pan, frames } = this;
    if (!pan || touchId !== pan.touchId) return;
    this.setFrameEditPos(frames.x + stageX - pan.x, frames.y + stageY - pan.y);
    this.pan = { touchId, x: stageX, y: stageY };
  }

  private endPan() {
    this.pan = undefined;
    stage.off("move", this.movePan, this);
    for (const end of ["rightUp", "out"]) stage.off(end, this.endPan, this);
  }

  private roll({ delta }: Touch) {
    this.setFrameEditPos(this.frames.x, this.frames.y - delta * PIXELS_PER_WHEEL_UNIT);
  }

  /** Nothing left of the first frame or above the first row is ever shown. */
  private setFrameEditPos(x: number, y: number) {
    const { frames, width, height } = this;
    const top = clamp(y, Math.min(0, height - frames.height), 0);
    frames.y = this.titles.y = top;
    this.scrollX(clamp(x, Math.min(0, width - frames.width), 0));
  }

  scrollX(x: number) {
    this.frames.x = this.ruler.x = this.pointer.layer.x = x;
    this.build();
  }

  /** Follows what is being played, and keeps the pointer in sight. */
  setFramePointPosAndFrameKeyCon(frame: number) {
    const half = this.view.panel_timeLineCon.width / 2;
    const before = this.pointer.x;
    const x = this.pointer.getFramePointFinalX(frame);
    this.scrollX(before <= half ? 0 : half - x);
    this.pointer.x = before <= half ? x : Math.abs(half - x) + Math.ceil(half);
  }

  setPanelTimeLineConEnable(on: boolean) {
    this.view.panel_timeLineCon.mouseEnabled = on;
  }

  // ---- what lies under the mouse

  private get mouse() {
    const { panel_timeLineFrame } = this.view;
    const { mouseX, mouseY } = stage;
    const { x, y } = panel_timeLineFrame.fromStage(mouseX, mouseY);
    if (x < 0 || y < 0 || x >= this.width || y >= this.height) return undefined;
    const at = this.frames.fromStage(mouseX, mouseY);
    return { frame: at.x / this.eachFrameDis, row: Math.floor(at.y / this.pitch) };
  }

  getOneCMDFrameByMousePos(): StoryCommand | undefined {
    const { mouse } = this;
    if (!mouse) return undefined;
    for (const { row, lanes } of this.rows) {
      const span = lanes[mouse.row - row - 1]?.find(
        ({ command, frames }) => command.FrameIndex <= mouse.frame && mouse.frame < command.FrameIndex + frames,
      );
      if (span) return span.command;
    }
    return undefined;
  }

  /** The actor and the frame, for a paste. */
  getTidAndFrameIndexByMousePos(): [tid: number, frame: number] | undefined {
    const { mouse } = this;
    const actor = mouse && this.rows.find((each) => each.row <= mouse.row && mouse.row < each.row + rowsOf(each));
    return actor && [actor.tid, Math.floor(mouse.frame)];
  }
}
