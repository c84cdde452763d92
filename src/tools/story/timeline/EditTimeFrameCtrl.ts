import { clock } from "../../../engine/Clock.ts";
import { Label } from "../../../engine/controls/Label.ts";
import { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { StoryCommand } from "../../../story/timeline/commands.ts";
import { cmdTypeName } from "../cmdTypeName.ts";
import type { EditTimeLinePanelCtrl } from "./EditTimeLinePanelCtrl.ts";

const FILL = "#ffff00";
const LINE = "#000000";
/** A press that lasts so long takes the command along. */
const _triggerPushTime = 300;
const HELD_ALPHA = 0.6;
const HELD_Z = 1;

/** A command in a lane, as long as it lasts. A click opens its form, a long press lets it be moved to another frame. */
export class EditTimeFrameCtrl extends Node {
  private _flushTime = 0;
  private isFlashing = false;
  private isHeld = false;
  /** Where the hand holds it, in frames from its beginning. */
  private grabbed = 0;
  /** Where it was dragged to. */
  private _newFrameIndex?: number = undefined;

  /** @param room pixels until the next command, for its caption */
  constructor(
    private readonly panel: EditTimeLinePanelCtrl,
    readonly command: StoryCommand,
    width: number,
    room: number,
  ) {
    super();
    const { eachFrameH } = panel;
    this.size(width, eachFrameH);
    this.draw.rect(0, 2, width, eachFrameH - 4, FILL, LINE);
    const caption = this.addChild(new Label(cmdTypeName[command.CMDType]));
    Object.assign(caption, { fontSize: 10, x: 2, height: eachFrameH, valign: "middle", mouseEnabled: false });
    if (caption.width > room - 2) Object.assign(caption, { width: Math.max(0, room - 2), overflow: "hidden" });
    this.on("click", () => panel.owner.edit(command));
    this.on("down", this.press, this);
  }

  // ---- marked while its form is open

  flash(on: boolean) {
    this.isFlashing = on;
    this._flushTime = 0;
    this.alpha = 1;
    if (on) clock.everyFrame(this, this.showFlushEff);
    else clock.clear(this, this.showFlushEff);
  }

  private showFlushEff() {
    this._flushTime += clock.delta / 1000;
    const half = Math.abs(2 * (this._flushTime % 1) - 1);
    this.alpha = half / 2 + 0.1;
  }

  // ---- to another frame

  private press({ stageX }: Touch) {
    this.grabbed = Math.floor(this.fromStage(stageX, 0).x / this.panel.eachFrameDis);
    clock.once(_triggerPushTime, this, this.take);
    stage.on("up", this.letGo, this);
  }

  private take() {
    this.isHeld = true;
    if (!this.isFlashing) {
      this.panel.clearAllFrameFlushEff();
      this.alpha = HELD_ALPHA;
    }
    this.zIndex = HELD_Z;
    stage.on("move", this.carry, this);
    // The hand may have been faster.
    this.carry();
  }

  private carry() {
    const { eachFrameDis, data } = this.panel;
    const { x } = (this.parent as Node).fromStage(stage.mouseX, 0);
    const frame = Math.floor(x / eachFrameDis) - this.grabbed;
    if (frame < 0 || frame > data.maxFrame) return;
    this.x = frame * eachFrameDis;
    this._newFrameIndex = frame;
  }

  private letGo() {
    const { command, _newFrameIndex, isHeld, panel } = this;
    this.forget();
    if (!isHeld) return;
    if (!this.isFlashing) this.alpha = 1;
    // The change builds the whole timeline anew, and this with it.
    if (_newFrameIndex !== undefined && _newFrameIndex !== command.FrameIndex) {
      panel.data.moveCMD(command, _newFrameIndex);
    }
  }

  private forget() {
    this.isHeld = false;
    this._newFrameIndex = undefined;
    clock.clear(this, this.take);
    stage.off("up", this.letGo, this);
    stage.off("move", this.carry, this);
  }

  protected override onDisable() {
    this.forget();
  }
}
