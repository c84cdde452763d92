import type { Button } from "../../../engine/controls/Button.ts";
import { ComboBox } from "../../../engine/controls/ComboBox.ts";
import type { TextInput } from "../../../engine/controls/TextInput.ts";
import type { StoryCommand } from "../../../story/timeline/commands.ts";
import { StoryCMDTypeEnum } from "../../../story/timeline/commands.ts";
import type { EditAnimationUI } from "../../../ui/resui/Interface/editGameStory.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { NavigationSlot } from "../../../world/actor/slots.ts";
import { offer, pick } from "../combo.ts";
import { PopNotice } from "../PopNotice.ts";
import type { Address, StoryStage } from "../StoryStage.ts";
import { addressOf } from "../StoryStage.ts";
import { forms, openUINotice } from "./forms.ts";
import { pickEffect, pickExpression } from "./skeletonFiles.ts";

const { None, Action, Move, ShowEff } = StoryCMDTypeEnum;

const CURVE_FIELDS = [
  "comboBox_move_isRotationByBezier",
  "textInput_move_bezierStartPos",
  "textInput_move_bezierControlPos",
  "textInput_move_bezierDura",
] as const;

/** What the forms ask of the rest of the editor. */
export interface FormsOwner {
  readonly stage: StoryStage;
  /** Whom a new command is about. */
  readonly selectActor?: Actor;
  /** The point of the map that was clicked last with Alt, while Alt is held. */
  readonly chosenPoint?: readonly [x: number, y: number];
  /** The ground below a point. */
  groundAt(x: number, y: number): number | undefined;
  newCommand(): Pick<StoryCommand, "Oid">;
  /** The way of an effect is edited on the map too. */
  readonly points: { beginEdit(): void; clear(): void; resetPointsByTextInput(): void; clearPointsData(): void };
}

/** The right side of the editor: a menu of the kinds of commands, or the form of one. */
export class CommandForms {
  private _curEditEnum = None;
  /** The command that is edited, unless it is a new one. */
  private _tempCMD?: StoryCommand = undefined;
  /** The way as it was before somebody typed. */
  private wayBefore = "";

  constructor(
    private readonly view: EditAnimationUI,
    private readonly owner: FormsOwner,
  ) {
    offer(view.comboBox_showUI_uiEnum, openUINotice);
    Object.assign(view.comboBox_playSoundAllSoundCid, { visibleNum: 25 });
    view.textInput_playSoundTimes.editable = false;
    view.comboBox_move_isUseBezier.selectHandler = () => this.showCurve();
    view.comboBox_actionList.selectHandler = () => this.playAction();
    this.offerPoints();
    this.offerFiles();
    this.showEditUI(None);
  }

  get curEditEnum(): StoryCMDTypeEnum {
    return this._curEditEnum;
  }
  get edited(): StoryCommand | undefined {
    return this._tempCMD;
  }

  private get actor(): Actor | undefined {
    const { _tempCMD, owner } = this;
    return _tempCMD ? owner.stage.actorOf(_tempCMD) : owner.selectActor;
  }

  /** Opens the form of a kind for a new command or a given one, or the menu. */
  showEditUI(kind: StoryCMDTypeEnum, command?: StoryCommand) {
    const { view, owner } = this;
    this._tempCMD = command;
    this._curEditEnum = kind;
    const isOpen = kind !== None;
    for (let i = 0; i < view.Container_cmdEdit.childCount; i++) {
      view.Container_cmdEdit.childAt(i)!.visible = i === kind;
    }
    for (const name of ["btn_saveCMD", "btn_locToEditActor", "btn_prePlay", "btn_backToMenu"] as const) {
      view[name].visible = isOpen;
    }
    view.img_btnContainer.visible = !isOpen;
    // A command stays with its actor.
    view.comboBox_worldActors.mouseEnabled = !command;
    if (isOpen) this.fill(kind, command);
    if (kind === ShowEff) owner.points.beginEdit();
    else owner.points.clear();
  }

  closeForm() {
    if (this._curEditEnum !== None) this.showEditUI(None);
  }

  private fill(kind: StoryCMDTypeEnum, command?: StoryCommand) {
    if (kind === Action) this.fillActions(command);
    for (const field of forms[kind]) field.fill(this.view, command);
    this.showCurve();
  }

  /** The command as the form has it now, without a frame of its own. Nothing if it can't be read. */
  getEditIUData(): StoryCommand | undefined {
    const { _curEditEnum: CMDType, _tempCMD, owner, view } = this;
    if (CMDType === None) return undefined;
    const address = this.address();
    if (!address) return undefined;
    try {
      const read = forms[CMDType].map((field) => field.read(view));
      const action = CMDType === Action && { Action: view.comboBox_actionList.selectedLabel };
      const command = Object.assign({ ...owner.newCommand(), FrameIndex: 1, CMDType, ...action, ...address }, ...read);
      if (CMDType === Move) this.tellWhoCannotWalk(command);
      return command;
    } catch {
      // The field that can't be read has told why.
      return undefined;
    }
  }

  /** Townsfolk find no way by themselves. They glide along a curve, however flat. */
  private tellWhoCannotWalk({ BoolParam, BoolParam2 }: StoryCommand) {
    const isWalk = !BoolParam && !BoolParam2;
    if (isWalk && this.actor && !this.actor.getComp(NavigationSlot))
      PopNotice("此人不会自己走路，请改用跳跃曲线或瞬移");
  }

  /** Somebody who isn't on the map is still named as before. */
  private address(): Address | undefined {
    const { actor, _tempCMD, owner } = this;
    if (_tempCMD) return addressOf(_tempCMD);
    return actor && owner.stage.address(actor);
  }

  // ---- fields that need the actor or the map

  private get animations() {
    return this.actor?.skeleton?.template.animations ?? [];
  }

  /** Each figure has animations of its own. */
  private fillActions(command?: StoryCommand) {
    const { view, animations } = this;
    const names = animations.map(({ name }) => name);
    // Whoever isn't there keeps what he did.
    if (names.length === 0 && command?.Action) names.push(command.Action);
    offer(view.comboBox_actionList, names, Math.max(0, names.indexOf(command?.Action ?? "")));
    this.showDuration();
  }

  private showDuration() {
    const { view, animations } = this;
    const animation = animations[view.comboBox_actionList.selectedIndex];
    view.lab_actionDura.text = animation ? `${Math.ceil(animation.duration)}毫秒` : "";
  }

  private playAction() {
    this.actor?.skeleton?.play(this.view.comboBox_actionList.selectedLabel, false);
    this.showDuration();
  }

  /** Only curves have a beginning, a top and a time of their own. */
  private showCurve() {
    const { view } = this;
    const isCurve = view.comboBox_move_isUseBezier.selectedIndex === 1;
    for (const name of CURVE_FIELDS) {
      const field = view[name];
      field.visible = isCurve;
      view.cmd_move.childByName(`${name}_caption`)!.visible = isCurve;
      if (isCurve) continue;
      if (field instanceof ComboBox) pick(field, 0);
      else field.text = "";
    }
  }

  /** With Alt held, fields for places take the point that was clicked with it. */
  private offerPoints() {
    const { view, owner } = this;
    const take = (input: TextInput, isOnGround = false) =>
      input.on("focus", () => {
        if (!owner.chosenPoint) return;
        const [x, y] = owner.chosenPoint;
        const at = isOnGround ? owner.groundAt(x, y) : y;
        if (at === undefined) PopNotice("无效起始点，请重新选取平台上下区域");
        else input.text = `${x},${at}`;
      });
    take(view.textInput_move_actorMoveTarget);
    take(view.textInput_camera_moveTargetPos);
    take(view.textInput_move_bezierStartPos);
    take(view.textInput_move_bezierControlPos);
    take(view.textInput_move_actorMoveFrameStartPos, true);

    const way = view.textInput_showEff_movePoints;
    way.on("focus", () => {
      this.wayBefore = way.text;
    });
    way.on("blur", () => this.effMovePointsEditEnd());
    view.btn_showEff_clearMovePoints.on("click", () => owner.points.clearPointsData());
  }

  private effMovePointsEditEnd() {
    const way = this.view.textInput_showEff_movePoints;
    if (way.text === this.wayBefore) return;
    const isRight = /^[\d,:]+$/.test(way.text) && way.text.split(/[:,]/).length % 2 === 0;
    if (!isRight) {
      PopNotice("路径点配置格式不对，已还原");
      way.text = this.wayBefore;
    }
    this.owner.points.resetPointsByTextInput();
  }

  private offerFiles() {
    const { view } = this;
    const pickInto = (button: Button, input: TextInput, pickFile: () => Promise<string | undefined>) =>
      button.on("click", async () => {
        const path = await pickFile();
        if (path) input.text = path;
      });
    pickInto(view.btn_showEff_openFolder, view.textInput_showEff_effUrl, pickEffect);
    pickInto(view.btn_popoChatter_openFolder, view.textInput_popoExpUrl, pickExpression);
    const url = view.textInput_showEff_effUrl;
    url.on("input", () => {
      url.text = url.text.replaceAll("\\", "/");
    });
  }
}
