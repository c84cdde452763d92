import { E } from "../common/E.ts";
import { EventHandler } from "../common/EventHandler.ts";
import { Evt } from "../common/Evt.ts";
import { Guide } from "../common/names/Guide.ts";
import { UI } from "../common/names/UI.ts";
import type { Listener } from "../common/Payloads.ts";
import { RV } from "../common/RV.ts";
import { registerClass } from "../engine/ClassRegistry.ts";
import { Dialog } from "../engine/controls/Dialog.ts";
import type { View } from "../engine/controls/View.ts";
import type { Ease } from "../engine/ease.ts";
import type { LoadItem, LoadRequest } from "../engine/Loader.ts";
import { loader } from "../engine/Loader.ts";
import type { Node } from "../engine/Node.ts";
import { fillStage, stage } from "../engine/Stage.ts";
import type { SceneFile } from "../engine/scene/SceneFile.ts";
import type { Routine } from "./Routines.ts";
import { Routines } from "./Routines.ts";
import type { Params, ScreenParams } from "./ScreenParams.ts";
import { screenEffect } from "./screenEffect.ts";
import { dropIn, UITweenEffect } from "./UITweenEffect.ts";
import { ViewCtrl } from "./ViewCtrl.ts";

const { MainEm, OpenAniEm } = UI;

type ViewClass = new () => View;
type CtrlClass = new () => BaseUiCtrl;

/** Screens above everything but the loading blocker. */
const TIP_Z = 1111;

/** Screens that tell the guide themselves when they are ready. */
const GUIDE_LATER: string[] = [UI.UICtrlEnum.HeroInfosCtrl, UI.UICtrlEnum.GainRewardCtrl];
/** Screens whose end changes nothing for the quest givers. */
const NO_NPC_UPDATE: string[] = [UI.UICtrlEnum.NpcTaskChatCtrl, UI.UICtrlEnum.NoviceGuideCtrl];

let groups = 0;

/** What a scene shows, so that it comes up complete. */
function* picturesOf(scenePath: string): Generator<string> {
  for (const file of loader.get<SceneFile>(scenePath)?.loadList ?? []) {
    if (file.endsWith(".scene")) yield* picturesOf(file.replace(/scene$/, "json"));
    else yield file;
  }
}

/** The controller of a screen. If ScreenParams.ts knows the screen, it must name the same id. */
type Bound<Id extends string> = BaseUiCtrl<any> &
  (`${Id}` extends keyof ScreenParams ? { params: Params<Id> } : unknown);

/**
 * Behind every screen, popup, tip and cell.
 *
 * A screen names its files in its constructor (`addUrl`). When it opens they load, its view is built, put into its layer
 * and grown in; when it closes the view is destroyed and the files are let go. Override the hooks and call the base.
 * Wire buttons in `create`, which runs once for each view; subscribe in `onViewAdd`, with `hear`. `params` and
 * `clickObj` are gone by the time of `onViewRemove`. A screen that ScreenParams.ts knows names its id:
 * `BaseUiCtrl<BagView, "BagCtrl">`.
 */
export class BaseUiCtrl<V extends View = View, Id extends string = string> extends ViewCtrl<V> {
  private static _viewClz?: ViewClass;
  private static _ctrlEnum = "";

  /**
   * Binds a controller to its view and screen id: `@BaseUiCtrl.bindView(ConfirmView, UI.UICtrlEnum.ConfirmCtrl)`.
   * Each controller has an id of its own.
   */
  static bindView<Id extends string>(viewClass: ViewClass, id: Id) {
    return (ctrlClass: abstract new () => Bound<Id>) => {
      registerClass(`paCTRL_${id}`, ctrlClass as CtrlClass);
      Object.assign(ctrlClass, { _viewClz: viewClass, _ctrlEnum: id });
    };
  }

  /** The layer. */
  uienum: string = MainEm.FULL;
  /** How the view grows in; unset for not at all. */
  UIOpenAniEm?: number;
  /** What `open` was given. */
  params: Params<Id> = null;
  clickObj: Node | null = null;
  parent: Node | null = null;
  /** Whether a tween of `showTween` runs. */
  isAni = false;
  /** For popups: whether others close, and whether it grows in. */
  closeOther?: boolean;
  showEffect?: boolean;
  /** Whether the renderer keeps a list of its own for the view. What comes and goes by the dozen shares its layer's. */
  protected readonly isDrawnApart: boolean = true;
  /** Parts of the screen that drop in, each with how far it comes from. */
  protected _tweenComp: [Node, number][] = [];

  private readonly _urls: LoadItem[] = [];
  private _resGroup: string;
  private _uiReady = false;
  private readonly loads = new Set<LoadRequest>();
  private readonly routines = new Routines(() => this.ctrlEnum || this.constructor.name);
  private readonly dropPlaces: [number, number][] = [];
  private readonly heard: [event: string, listen: unknown][] = [];
  private closing = false;
  private shrinking = false;
  private readonly popClosed = () => this.onPopClosed();

  constructor() {
    super();
    this._resGroup = `${this.viewClass?.name ?? this.constructor.name}#${++groups}`;
  }

  get ctrlEnum(): string {
    return (this.constructor as typeof BaseUiCtrl)._ctrlEnum;
  }
  get viewClass(): ViewClass | undefined {
    return (this.constructor as typeof BaseUiCtrl)._viewClz;
  }
  /** True from the end of loading until the screen closes. */
  get uiReady(): boolean {
    return this._uiReady;
  }
  /** From its opening until it closes, also while it loads. */
  get isOpen(): boolean {
    return !this.closing && (this.loads.size > 0 || !!this.view?.parent);
  }
  /** Files of one group are let go together. */
  get resGroup(): string {
    return this._resGroup;
  }
  set resGroup(group: string) {
    this._resGroup = group;
  }

  /** Names a file that must be there before the view is built. */
  addUrl(url: string, type?: string) {
    if (!this._urls.some((known) => known.url === url)) this._urls.push({ url, type, group: this._resGroup });
  }

  // ---- opening

  /** Opens the screen for the screen manager, which has set `params` and `clickObj`. */
  coOpen(parent?: Node | null) {
    this.block(true);
    if (parent) this.parent = parent;
    this.attempt(() => {
      this.onViewInit();
      this._uiReady = false;
      this.tellLoading(true);
      this.whenLoaded(() => {
        this.onViewResLoaded();
        this.block(false);
      });
    });
  }

  /** Opens a screen that the screen manager doesn't know: units in pools, floating tips. */
  open(parent?: Node | null) {
    if (parent) this.parent = parent;
    this.load();
  }

  load() {
    this.attempt(() => {
      this.onViewInit();
      if (this._urls.length > 0) {
        this._uiReady = false;
        this.tellLoading(true);
      }
      this.whenLoaded(() => this.onViewResLoaded());
    });
  }

  /** What fails in a screen is told with its name. It never leaves the game covered, nor keeps others from going on. */
  private attempt(step: () => void) {
    try {
      step();
    } catch (error) {
      console.error(`${this.ctrlEnum || this.constructor.name}:`, error);
      this.tellLoading(false);
      this.block(false);
    }
  }

  /** Runs `next` at once without files to load. A screen that closes meanwhile stays closed. */
  private whenLoaded(next: () => void) {
    if (this._urls.length === 0) return next();
    const request = this.loadFiles(() => {
      this.loads.delete(request);
      this.attempt(next);
    });
    this.loads.add(request);
  }

  private loadFiles(done?: () => void): LoadRequest {
    const pictures = this._urls.flatMap(({ url }) => [...picturesOf(url)]);
    return loader.loadAll([...this._urls, ...pictures.map((url) => ({ url, group: this._resGroup }))], done);
  }

  /** Fetches the files ahead, so that the screen comes up in the frame that opens it. */
  prefetch() {
    this.loadFiles();
  }

  private cancelLoads() {
    if (this.loads.size === 0) return;
    for (const request of this.loads) request.cancel();
    this.loads.clear();
    this.block(false);
  }

  /** Covers the game while a full screen is on its way. */
  private block(blocked: boolean) {
    if (this.uienum !== MainEm.FULL) return;
    console.debug(`UI_LOADWAITTING${this._resGroup}`, blocked);
    E.event(Evt.UI_LOADWAITTING, this, [blocked]);
  }

  private tellLoading(loading: boolean) {
    if (this.uienum !== MainEm.NONE) E.event(Evt.UI_LOADING, this, [loading, this.viewClass]);
  }

  /** First step of every opening. */
  onViewInit() {}

  /** The files are there. */
  onViewResLoaded() {
    this.onViewReady();
  }

  /** Shows the view. Runs again, with the same view, when the screen is opened once more while it is open. */
  onViewReady() {
    this._uiReady = true;
    this.tellLoading(false);
    this.onLoadComplete();
    this.playUIOpenAni();
  }

  /** Builds the view if there is none and puts it into its place. */
  onLoadComplete() {
    if (!this.view) this.create();
    const view = this.view;
    if (!view) return;
    if (this.parent) this.parent.addChild(view);
    else if (this.uienum === MainEm.NONE) stage.addChild(view);
    else if (view instanceof Dialog && this.uienum === MainEm.POP) view.popup(this.closeOther, this.showEffect);
    else if (this.uienum === MainEm.TIP) {
      view.zIndex = TIP_Z;
      stage.addChild(view);
    } else {
      const layer = RV.UI.getMain()?.view?.node<Node>(this.uienum);
      if (!layer) throw new Error(`${this.ctrlEnum}: the root screen has no layer "${this.uienum}" yet`);
      layer.addChild(view);
    }
  }

  /** Builds the view. */
  create() {
    const viewClass = this.viewClass;
    if (!viewClass) return;
    if (this.view) this.clear();
    const view = new viewClass() as V;
    this.view = view;
    view.on("added", () => this.attempt(() => this.onViewAdd()));
    view.on("display", () => this.attempt(() => this.displayed()));
    view.on("undisplay", () => this.attempt(() => this.onViewUnDisplay()));
    view.on("removed", () => this.attempt(() => this.onViewRemove()));
    // Also when it goes with the parent that it was put into.
    view.on("destroyed", () => {
      if (this.view === view) this.view = null;
    });
    view.pos(this.x, this.y);
    view.control = this;
    view.isRenderGroup = this.isDrawnApart;
    if (this.uienum === MainEm.FULL) fillStage(view);
  }

  private displayed() {
    this.onViewDisplay();
    if (!GUIDE_LATER.includes(this.ctrlEnum)) this.sendNoviceGuideMsg();
  }

  /** Tells the guide that the screen stands, while a guide step waits for that. */
  sendNoviceGuideMsg() {
    if (this.UIOpenAniEm !== undefined && this.UIOpenAniEm !== OpenAniEm.LEFT) return;
    if (E.get(Guide.Evt.GET_GUIDE_STATE, this)) E.event(Guide.Evt.VIEW_LOADED, this, [this]);
  }

  /** Listens to the bus until the view leaves its parent. */
  protected hear<K extends string>(event: K, listen: Listener<K, this>) {
    this.heard.push([event, listen]);
    E.on(event, this, listen);
  }

  /** The view has a parent. */
  onViewAdd() {}
  /** The view has come onto the stage. */
  onViewDisplay() {}
  onViewUnDisplay() {}

  // ---- closing

  /** The view has lost its parent. */
  onViewRemove() {
    for (const [event, listen] of this.heard.splice(0)) E.off(event, this, listen);
    E.event(Evt.MAIN_REMOVE_POPUI_EFFECT, this, [this]);
    this.cancelLoads();
    if (this.uienum === MainEm.POP) this.destroy();
    this.stopCo();
  }

  /** Takes the view off the display and keeps it for the next opening. */
  clear(_force?: boolean) {
    this.attempt(() => this.clean());
    this.cancelLoads();
    this.view?.removeFromParent();
    this.attempt(() => this.onViewClose());
  }

  clean() {
    this._uiReady = false;
  }

  onViewClose() {
    this._uiReady = false;
  }

  /** Closes the screen: the view is destroyed and its files are let go. */
  destroy(destroyChild = true) {
    if (this.closing) return;
    this.closing = true;
    try {
      this.cancelLoads();
      this.stopCo();
      this.parent = this.params = this.clickObj = null;
      this.clearRect();
      const view = this.view;
      if (this.uienum === MainEm.POP && view instanceof Dialog && view.isPopup) {
        // It asks once more when it leaves.
        if (view.closeHandler === this.popClosed) return;
        view.closeHandler = this.popClosed;
        view.close();
      } else {
        this.clear();
        this.release(destroyChild);
        if (!view) return;
      }
    } finally {
      this.closing = false;
    }
    if (RV.UI.judgeNOOtherFullUI() && !NO_NPC_UPDATE.includes(this.ctrlEnum)) {
      E.event(Guide.Evt.CLOSE_OTHER_VIEW_UPDATE_NPC_GUIDE, this);
    }
  }

  /** What is on its way out goes at once, so that the next opening begins anew. */
  finishClosing() {
    if (this.shrinking) this.destroy();
    if (this.view instanceof Dialog && this.view.isClosing) this.view.close(false);
  }

  /** The popup layer has taken the view away. */
  onPopClosed() {
    this.clear();
    this.release(true);
  }

  private release(withChildren: boolean) {
    const view = this.view;
    this.view = null;
    this.shrinking = false;
    view?.destroy(withChildren);
    loader.releaseGroup(this._resGroup);
    this.tellLoading(false);
  }

  // ---- routines and effects

  /** Runs a routine for as long as the screen lives. */
  co(routine: Routine) {
    this.routines.run(routine);
  }

  /** What waits now will not go on. */
  stopCo() {
    this.routines.stop();
  }

  /** Plays an effect in a container of the view, at a place of its own. `callFunc` runs at the end. */
  playEffect(
    container: Node,
    url: string,
    uiX = 0,
    uiY = 0,
    loop = false,
    dir = 1,
    scale = 1,
    call?: object,
    callFunc?: () => void,
  ) {
    const look = { animation: 0, x: uiX, y: uiY, loop, dir, scale };
    this.co(screenEffect(this, container, url, look, () => call && callFunc?.call(call)));
  }

  /** Like `playEffect`, for wings: they play "idle". */
  playEffect_wing(
    container: Node,
    url: string,
    uiX = 0,
    uiY = 0,
    loop = false,
    dir = 1,
    call?: object,
    callFunc?: () => void,
  ) {
    const look = { animation: "idle", x: uiX, y: uiY, loop, dir, scale: 1 };
    this.co(screenEffect(this, container, url, look, () => call && callFunc?.call(call)));
  }

  /** Gives back the callback that the field of this name holds. */
  clearHandler(field: string) {
    const handler: unknown = Reflect.get(this, field);
    if (!(handler instanceof EventHandler)) return;
    handler.recover();
    Reflect.set(this, field, undefined);
  }

  // ---- tweens

  /** Whether the screen grows out of what was clicked. */
  isHasPivot(): boolean {
    return this.UIOpenAniEm === OpenAniEm.SCALEBYPIVOT && !!this.clickObj;
  }

  playUIOpenAni() {
    if (this.isHasPivot()) UITweenEffect.ins.showPivotEffect(this.view, this.clickObj);
    else if (this.UIOpenAniEm === OpenAniEm.LEFT || this.UIOpenAniEm === OpenAniEm.SCALEBYPIVOT) {
      UITweenEffect.ins.showCenterEffect(this.view);
    }
  }

  /** Shrinks the screen and closes it. */
  playUIBackAni() {
    // A popup has an effect of its own.
    if (this.view instanceof Dialog && this.view.isPopup) return this.destroy();
    this.shrinking = this.view !== null;
    // Whoever has left it means what lies behind.
    if (this.view) this.view.mouseEnabled = false;
    UITweenEffect.ins.clearPivotEffect(this.view, () => this.destroy());
  }

  /** Like `playUIBackAni`, but leaves anything but full screens open that didn't grow out of a click. */
  playUICloseAni() {
    if (this.isHasPivot() || this.uienum === MainEm.FULL) this.playUIBackAni();
  }

  /** Moves something and tells the guide at the end. */
  showTween(
    target: Node,
    props: Record<string, number>,
    duration: number,
    caller?: object,
    callBack?: () => void,
    ease?: Ease,
    delay = 0,
    coverBefore = false,
  ) {
    this.isAni = true;
    return UITweenEffect.ins.move(target, props, duration, ease, delay, coverBefore, () => {
      this.isAni = false;
      callBack?.call(caller);
      E.event(Guide.Evt.OPEN_VIEW_END_TWEEN, this, [this]);
    });
  }

  /** Lets the listed parts drop into their places. */
  compentTweenHandler() {
    this._tweenComp.forEach(([component, factor], index) => {
      if (!component) return;
      this.dropPlaces[index] ??= [component.x, component.y];
      dropIn(component, factor, this.dropPlaces[index]);
    });
  }

  // ---- layers

  /** Empties layers of the root screen. */
  closeAll(...layers: string[]) {
    for (const layer of layers) {
      const box = RV.UI.getMain()?.view?.node<Node>(layer);
      while (box && box.childCount > 0) {
        const child = box.childAt(0)!;
        if (child.control instanceof BaseUiCtrl) child.control.clear();
        else child.destroy();
      }
    }
  }
}

export type { CtrlClass };
