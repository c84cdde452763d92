/*
 * Joins the parts of a story editor: it builds the map view, the stage, the forms and the
 * timeline, and passes clicks and events between them. The commands live in the shared data
 * object; forms produce them, the timeline gives them a frame, and the story plays them. Choosing
 * another story first empties the forms, actors and points, and the entered world then fills the
 * actor list again. Playback locks the timeline until the story reports a negative frame.
 */
import { E } from "../../common/E.ts";
import { EventHandler } from "../../common/EventHandler.ts";
import { Evt } from "../../common/Evt.ts";
import type { Button } from "../../engine/controls/Button.ts";
import { host } from "../../engine/Host.ts";
import { keyboard } from "../../engine/keyboard.ts";
import { stage } from "../../engine/Stage.ts";
import type { Touch } from "../../engine/Touch.ts";
import type { StoryCommand, StoryTimeline } from "../../story/timeline/commands.ts";
import { StoryCMDTypeEnum } from "../../story/timeline/commands.ts";
import type { EditAnimationUI } from "../../ui/resui/Interface/editGameStory.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { current } from "../../world/current.ts";
import { worldServices } from "../../world/services.ts";
import { offer, pick } from "./combo.ts";
import { CFGMode, EditStoryCFGHandlerView } from "./EditStoryCFGHandlerView.ts";
import { EditTempDataMgr } from "./EditTempDataMgr.ts";
import { CommandForms } from "./forms/CommandForms.ts";
import { listenToKeys } from "./keys.ts";
import { PopNotice } from "./PopNotice.ts";
import { commandsOf, readStory } from "./readStory.ts";
import { EditTimeLinePanelCtrl } from "./timeline/EditTimeLinePanelCtrl.ts";
import { UIMgr } from "./UIMgr.ts";
import { EditClickMapPoints } from "./world/EditClickMapPoints.ts";
import { EditStage } from "./world/EditStage.ts";
import type { EditStory } from "./world/EditStory.ts";
import { MapView } from "./world/MapView.ts";
import { openGame } from "./world/openGame.ts";
import { StoryChoice } from "./world/StoryChoice.ts";

const MAIN_HERO = 1;
const ALT = 18;
const CTRL = 17;

/** Holds the story editor together: the map, the timeline below it, the forms beside it. */
export class EditAnimationCtrl {
  readonly data = new EditTempDataMgr();
  readonly stage: EditStage;
  readonly timeline: EditTimeLinePanelCtrl;
  readonly forms: CommandForms;
  readonly points: EditClickMapPoints;
  /**
   * The target picked in the list; empty again whenever the list is offered anew.
   */
  selectActor?: Actor = undefined;

  private readonly map: MapView;
  private readonly story: EditStory;
  /** In the order of their list. */
  private actors: Actor[] = [];
  /**
   * Stays after Alt is released, but chosenPoint hands it out only while the key is down.
   */
  private _curChosMapPos?: readonly [x: number, y: number] = undefined;

  constructor(readonly view: EditAnimationUI) {
    host.publish("EditAni", this);
    const { data } = this;
    view.size(stage.width, stage.height);
    stage.addChild(view);

    this.map = new MapView(view);
    const { worlds, story } = openGame(this.map._mapContainer);
    this.story = story;
    this.stage = new EditStage(story, (tid) => data.getCMDByTid(tid) !== undefined);
    this.points = new EditClickMapPoints(view.panel_mapContainer, view.textInput_showEff_movePoints);
    this.forms = new CommandForms(view, this);
    this.timeline = new EditTimeLinePanelCtrl(view, data, this);

    this.map.onPan = () => {
      story._cameraMoveCMD = undefined;
    };
    // Keeps the timeline in step with the story while it plays.
    story.onFrame = (frame) => this.follow(frame);
    worlds.onWorld = () => this.enterWorld();
    worlds.onFailure = (reason) => {
      console.error(reason);
      PopNotice("地图加载失败");
    };
    new StoryChoice(view, worlds, {
      mayLeave: () => this.mayLeave(),
      leave: (storyId) => this.leaveWorld(storyId),
      load: (animation) => this.load(animation),
      tell: PopNotice,
    });
    this.listen();
    listenToKeys(this);
    const before = data.getStorageDate();
    // Tells of the stored draft only if it holds at least one command.
    if (before && commandsOf(before).length > 0) PopNotice("按Z可恢复上次编辑的剧情");
  }

  private listen() {
    const { view } = this;
    const on = (button: Button, press: () => void) => button.on("click", press);
    for (let kind = 0; kind < StoryCMDTypeEnum.Max; kind++) {
      // The view must have a node for every kind below Max, as a missing one would throw here.
      on(view.node<Button>(`cmd_${kind}`)!, () => this.onEditBtnClickHandler(kind));
    }
    on(view.btn_backToMenu, () => this.closeForm());
    on(view.btn_saveCMD, () => this.onSaveCMDClickHandler());
    on(view.btn_locToEditActor, () => this.onLocToActorClickHandler());
    on(view.btn_prePlay, () => this.onPrePlayClickHandler());
    on(view.btn_timeLinePlay, () => this.onTimeLinePlayClickHandler());
    on(view.btn_timeLineInit, () => this.initMapClickHandler());
    on(view.btn_importCFG, () => this.openCFG(CFGMode.Import));
    on(view.btn_exportCFG, () => this.openCFG(CFGMode.Export));
    offer(view.comboBox_worldActors, []);
    view.comboBox_worldActors.selectHandler = (index) => this.onChangeActorHandler(index);
    view.img_comboBoxActorCon.on("click", () => {
      // A recorded command keeps its actor, so the user learns why the list does not help now.
      if (this.forms.edited) PopNotice("操作原始数据中，无法修改目标！");
    });
    view.panel_mapContainer.on("click", this.onMapClickHandler, this);
  }

  // ---- the map

  private enterWorld() {
    // Comes first, as the actors offered below are those of the stage in this world.
    this.stage.enterWorld();
    this.points.enter(current.world!.root);
    this.offerActors(this.stage.actors);
    // What is laid out by its length may have had nobody to measure.
    this.data.refreshTimeLinePanel();
  }

  private offerActors(actors: [actor: Actor, name: string][]) {
    this.selectActor = undefined;
    // Same order as the names in the box, so that the index it reports finds the right actor.
    this.actors = actors.map(([actor]) => actor);
    offer(
      this.view.comboBox_worldActors,
      actors.map(([, name]) => name),
    );
  }

  /** The map is about to change. */
  private leaveWorld(storyId: number) {
    // Fetched before the data is cleared for the new story, and offered once that is done.
    const draft = this.data.draftOf(storyId);
    // The form and the actors belong to the map that is going, so they are emptied before the next
    // world fills them.
    this.closeForm();
    this.offerActors([]);
    this.points.clear();
    this.points.clearPosInfo();
    this.data.clear(storyId);
    if (draft) void this.offerDraft(draft);
  }

  private async offerDraft(draft: StoryTimeline) {
    // The draft becomes the edited story only after a yes; the offer is not awaited, so leaving
    // goes on meanwhile.
    if (await this.ask("上次编辑的剧情还没有导出，要继续编辑吗？", "继续")) this.data.storyDatas = draft;
    else this.data.settle();
  }

  /** Only what can be had nowhere else is asked about. */
  private async mayLeave(): Promise<boolean> {
    // An untouched story may be left without a question.
    return !this.data.isTouched || this.ask("当前剧情还没有导出，要放弃它吗？", "放弃");
  }

  private ask(question: string, yes: string): Promise<boolean> {
    // Stays pending until one of the two answers is given, so whoever awaits it does nothing
    // before that.
    return new Promise((resolve) => {
      const answer = (isYes: boolean) => EventHandler.create(this, () => resolve(isYes), true);
      E.event(Evt.UI_CONFIRM, this, [question, answer(true), "提示", yes, answer(false)]);
    });
  }

  private load(animation: string) {
    try {
      // If reading throws, the data is never reached and the story held so far stays, along with
      // its open form.
      this.data.load(readStory(animation));
      this.closeForm();
    } catch (error) {
      PopNotice(`剧情数据有误：${(error as Error).message}`);
    }
  }

  /** Places are taken from the map with Alt, and the hero goes there with Ctrl. */
  private onMapClickHandler({ stageX, stageY }: Touch) {
    const at = this.map.getMapPosByStagePos(stageX, stageY);
    // A click that hits no place on the map is ignored.
    if (!at) return;
    // Whole pixels, so 120.7 becomes 120. With both keys held the place is kept and the hero moves
    // too.
    if (keyboard.isDown(ALT)) this._curChosMapPos = [Math.floor(at.x), Math.floor(at.y)];
    if (keyboard.isDown(CTRL)) this.stage.hero?.setPositionForce(at.x, at.y);
  }

  /** Whoever follows the mouse goes to what was clicked. */
  testNavi({ stageX, stageY }: Touch) {
    const at = this.map.getMapPosByStagePos(stageX, stageY);
    // Needs an entered world.
    if (at) current.world!.clickEvent.MapClick(this.story.getPlatformByPos(at), at.x, at.y);
  }

  get chosenPoint(): readonly [x: number, y: number] | undefined {
    return keyboard.isDown(ALT) ? this._curChosMapPos : undefined;
  }

  groundAt(x: number, y: number): number | undefined {
    // The height of the platform found for the place, or undefined if there is none.
    return this.story.getPlatformByPos({ x, y })?.y;
  }

  // ---- the actors

  private onChangeActorHandler(index: number) {
    const actor = this.actors[index];
    // An index without an actor, such as -1 for no choice, leaves the former target.
    if (!actor) return;
    this.selectActor = actor;
    // The action form is shown anew for the new actor; forms of other kinds stay as they are.
    if (this.forms.curEditEnum === StoryCMDTypeEnum.Action) this.forms.showEditUI(StoryCMDTypeEnum.Action);
    this.stage.choose(actor);
  }

  locate(command: StoryCommand) {
    const actor = this.stage.actorOf(command);
    if (!actor) return;
    this.stage.choose(actor);
    // The form of a recorded command keeps its actor.
    if (this.forms.edited) return;
    this.selectActor = actor;
    // Brings the box in line with the target, so the list shows the actor that was located.
    pick(this.view.comboBox_worldActors, this.actors.indexOf(actor));
  }

  private onLocToActorClickHandler() {
    const { edited } = this.forms;
    // The command being edited decides over the list, whose choice may be another actor.
    const actor = edited ? this.stage.actorOf(edited) : this.selectActor;
    if (actor) this.stage.choose(actor);
  }

  // ---- the forms

  newCommand() {
    return this.data.getNewStoryDataCMD();
  }

  private onEditBtnClickHandler(kind: StoryCMDTypeEnum) {
    // Without a world there is nobody to give a command to.
    if (!current.world) return;
    if (this.view.comboBox_worldActors.selectedIndex < 0) PopNotice("请选中操作目标");
    else this.forms.showEditUI(kind);
  }

  edit(command: StoryCommand) {
    // Goes before locate, which leaves the target and the list alone as long as the forms have a
    // recorded command open.
    this.forms.closeForm();
    this.locate(command);
    this.forms.showEditUI(command.CMDType, command);
    this.timeline.flash(command);
  }

  closeForm() {
    this.forms.closeForm();
    // The marks on the timeline point to the edited command, so they go together with its form.
    this.timeline.clearAllFrameFlushEff();
  }

  private onSaveCMDClickHandler() {
    const { data, forms, timeline } = this;
    const command = forms.getEditIUData();
    // With no command from the form nothing is stored, and the form stays open.
    if (!command) return;
    const { edited } = forms;
    // A changed command keeps its own frame wherever the pointer is: recorded at 40 and saved with
    // the pointer at 12, it stays at 40.
    if (edited) data.changeCMD(edited, { ...command, FrameIndex: edited.FrameIndex });
    else {
      // Takes the row that the data finds for this command, else the Tid it came with. A row of 0
      // counts as found.
      const Tid = data.rowOf(command) ?? command.Tid;
      data.saveNewCMD({ ...command, Tid, FrameIndex: timeline.pointer.curFramePointIndex });
    }
    this.closeForm();
  }

  private onPrePlayClickHandler() {
    const command = this.forms.getEditIUData();
    if (!command) return;
    try {
      // Runs the command without storing it. One that fails is reported and the form stays open
      // for correction.
      this.stage.run(command);
    } catch (error) {
      console.error(error);
      PopNotice("这条指令无法预览");
    }
  }

  private openCFG(mode: CFGMode) {
    // The dialog gets the means to close the form, as the form may show a command of the story it
    // replaces.
    UIMgr.openUI(EditStoryCFGHandlerView, this.data, mode, () => this.closeForm());
  }

  // ---- played

  get isPlaying(): boolean {
    return this.story.isPlay;
  }

  private onTimeLinePlayClickHandler() {
    const { story, timeline, data } = this;
    if (!current.world) return;
    this.closeForm();
    worldServices.handCtrl?.setHandlerHeroIndex?.(MAIN_HERO, true);
    // The former run is ended before the story is given its data again from frame 0.
    story.destroy();
    story.setStoryData(data.storyDatas, 0);
    // Locked during playback; follow unlocks it when the story reports a negative frame.
    timeline.setPanelTimeLineConEnable(false);
    timeline.pointer.setFramePointPosByIndex(0);
    timeline.setFramePointPosAndFrameKeyCon(0);
  }

  /** Everybody is then where the scene has brought him. */
  playOn() {
    // Read first, because starting playback puts the pointer back to 0. With the pointer at 30,
    // the story starts at 0 and then skips to 30.
    const frame = this.timeline.pointer.curFramePointIndex;
    this.setToLastState();
    this.onTimeLinePlayClickHandler();
    this.story.skipTo(frame);
  }

  private follow(frame: number) {
    // A negative frame means that nothing is playing any more, so the timeline can be used again.
    if (frame >= 0) this.timeline.setFramePointPosAndFrameKeyCon(frame);
    else this.timeline.setPanelTimeLineConEnable(true);
  }

  private initMapClickHandler() {
    // Closed before the actors are moved, so no form stays open over a scene that has changed.
    this.closeForm();
    this.setToLastState();
  }

  setToLastState() {
    // Does nothing before a world is entered, as there are no actors to put in place.
    if (current.world) this.stage.setToLastState(this.data.storyDatas);
  }
}
