import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { StoryCommand } from "../../../story/timeline/commands.ts";
import type { EditAnimationUI } from "../../../ui/resui/Interface/editGameStory.ts";
import type { EditTempDataMgr } from "../EditTempDataMgr.ts";
import type { StoryStage } from "../StoryStage.ts";
import { FrameArea } from "./FrameArea.ts";
import { FramePointer } from "./FramePointer.ts";
import type { ActorRow } from "./layOut.ts";
import { layOut, rowsOf } from "./layOut.ts";

const ROW_WIDTH = 10;
const ROW_HEIGHT = 18;
const GAP = 3;
const LEAST_ROWS = 7;
const PIXELS_PER_WHEEL_UNIT = 7;

/** What the timeline asks of the rest of the editor. */
export interface TimelineOwner {
  readonly stage: StoryStage;
  readonly isPlaying: boolean;
  /** Opens the form of a command. */
  edit(command: StoryCommand): void;
  /** Shows whom a command is about, and lets new ones be about him. */
  locate(command: StoryCommand): void;
  closeForm(): void;
  /** Plays from the present frame. */
  playOn(): void;
}

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/**
 * The story over time: a row for each actor, with a mark wherever he has something to do, and below it, once unfolded,
 * his commands as long as they last. All of it is laid out anew at each change.
 */
export class EditTimeLinePanelCtrl {
  /** Width of a frame, height of a row. */
  eachFrameDis = ROW_WIDTH;
  eachFrameH = ROW_HEIGHT;
  readonly pointer: FramePointer;

  private readonly titles: Node;
  private readonly frames: Node;
  private readonly ruler: Node;
  private readonly area: FrameArea;
  /** Actors that are unfolded, by their `Tid`. */
  private readonly openFrameIndexArr: number[] = [];
  private rows: ActorRow[] = [];
  private pan?: { touchId: number; x: number; y: number } = undefined;

  constructor(
    readonly view: EditAnimationUI,
    readonly data: EditTempDataMgr,
    readonly owner: TimelineOwner,
  ) {
    this.titles = view.panel_timeLineTitle.childByName("img_frameObjContainer")!;
    this.frames = view.panel_timeLineFrame.childByName("img_frameKeyContainer")!;
    this.ruler = view.panel_timeLineFrameKey.childByName("img_timeLineFrameKeyCon")!;
    this.area = new FrameArea(this, this.frames, this.titles, this.ruler);
    this.pointer = new FramePointer(this, view.img_frameLinePoint);
    data.refreshTimeLinePanel = () => this.initTimePanel();

    const { panel_timeLineFrame, panel_timeLineFrameKey, panel_timeLineTitle } = view;
    panel_timeLineFrame.on("rightDown", this.startPan, this);
    for (const panel of [panel_timeLineFrame, panel_timeLineTitle]) panel.on("wheel", this.roll, this);
    panel_timeLineFrameKey.on("click", ({ stageX }: Touch) => {
      this.pointer.snap(stageX);
      this.pointer.tap();
    });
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
    this.setFrameEditPos(this.frames.x, this.frames.y, true);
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
  flash(command: StoryCommand) {
    this.area.flash(command);
  }
  clearAllFrameFlushEff() {
    this.area.flash();
  }

  private get width(): number {
    return this.view.panel_timeLineFrame.width;
  }
  private get height(): number {
    return this.view.panel_timeLineFrame.height;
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
  private setFrameEditPos(x: number, y: number, isChanged = false) {
    const { frames, width, height } = this;
    const top = clamp(y, Math.min(0, height - frames.height), 0);
    frames.y = this.titles.y = top;
    this.scrollX(clamp(x, Math.min(0, width - frames.width), 0), isChanged);
  }

  scrollX(x: number, isChanged = false) {
    this.frames.x = this.ruler.x = this.pointer.layer.x = x;
    this.area.build(this.rows, this.width, this.height, isChanged);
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
