import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { Guide } from "../common/names/Guide.ts";
import { UI } from "../common/names/UI.ts";
import { UiIndex } from "../common/names/UiIndex.ts";
import { classNamed } from "../engine/ClassRegistry.ts";
import { host } from "../engine/Host.ts";
import type { Node } from "../engine/Node.ts";
import type { BaseUiCtrl, CtrlClass } from "./BaseUiCtrl.ts";
import type { Params } from "./ScreenParams.ts";

const { MainEm, UICtrlEnum } = UI;

/** A controller's class, or its screen id. */
export type ScreenTarget<C extends BaseUiCtrl = BaseUiCtrl> = (new () => C) | string;

/** Full screens that stay when all others are closed. */
const BASE_SCREENS: string[] = [
  UICtrlEnum.MainCtrl,
  UICtrlEnum.IndexCtrl,
  UICtrlEnum.LevelMapCtrl,
  UICtrlEnum.CombatCtrl,
  UICtrlEnum.GuildCityCtrl,
  UICtrlEnum.ArkMainCtrl,
  UICtrlEnum.ChangeChapterLoadingCtrl,
  UICtrlEnum.loadChapterCtrl,
];

/** Full screens over which the world counts as uncovered. */
const WORLD_SCREENS: string[] = [
  UICtrlEnum.MainCtrl,
  UICtrlEnum.IndexCtrl,
  UICtrlEnum.CombatCtrl,
  UICtrlEnum.GuildCityCtrl,
  UICtrlEnum.ArkMainCtrl,
];

/** Opens, finds and closes screens. Each controller exists once and is used again for every opening. */
export class UiCtrl {
  private static _ins?: UiCtrl;
  private static _mainCtrlName = "";

  static get ins(): UiCtrl {
    UiCtrl._ins ??= new UiCtrl();
    host.publish("uiCtrl", UiCtrl);
    return UiCtrl._ins;
  }

  /** Controllers by the name of their class. */
  private readonly _uiList = new Map<string, BaseUiCtrl>();
  /** Full screens in the order in which they were opened last, the closed ones among them. */
  private fullScreens: BaseUiCtrl[] = [];
  private _uiLoading = false;
  private _curLoadUi = "";

  private constructor() {
    E.on(Evt.UI_LOADING, this, this.onUiLoading);
    E.on(Evt.UI_IS_LOADING, this, () => this._uiLoading);
  }

  private onUiLoading(loading: boolean, viewClass?: { name: string }) {
    this._uiLoading = loading;
    this._curLoadUi = viewClass?.name ?? "";
  }

  get uiLoading(): boolean {
    return this._uiLoading;
  }
  get curLoadUi(): string {
    return this._curLoadUi;
  }
  get uiList(): ReadonlyMap<string, BaseUiCtrl> {
    return this._uiList;
  }
  /** Ids of the open full screens, in the order in which they opened. */
  get openFullViewList(): string[] {
    return this.fullScreens.filter(({ isOpen }) => isOpen).map(({ ctrlEnum }) => ctrlEnum);
  }
  isFullViewOpen(id: string): boolean {
    return this.fullScreens.some((screen) => screen.isOpen && screen.ctrlEnum === id);
  }

  private listFull(ctrl: BaseUiCtrl) {
    if (ctrl.uienum !== MainEm.FULL || ctrl.isOpen || ctrl.ctrlEnum === UICtrlEnum.NoviceGuideCtrl) return;
    this.fullScreens = [...this.fullScreens.filter((other) => other !== ctrl), ctrl];
  }

  static getClassByName(id: string): CtrlClass | undefined {
    return classNamed<BaseUiCtrl>(`paCTRL_${id}`);
  }

  private static classOf(target: ScreenTarget): CtrlClass | undefined {
    return typeof target === "string" ? UiCtrl.getClassByName(target) : target;
  }

  /** The controller, if it was ever made. */
  static get<C extends BaseUiCtrl = BaseUiCtrl>(target: ScreenTarget<C> | null | undefined): C | undefined {
    const ctrlClass = target ? UiCtrl.classOf(target) : undefined;
    return ctrlClass && (UiCtrl.ins._uiList.get(ctrlClass.name) as C | undefined);
  }

  /** The controller, made if need be, but not opened. */
  static load<C extends BaseUiCtrl = BaseUiCtrl>(target: ScreenTarget<C>): C {
    const made = UiCtrl.get<C>(target);
    if (made) return made;
    const ctrlClass = UiCtrl.classOf(target);
    if (!ctrlClass) throw new Error(`No screen is called "${target}"`);
    const ctrl = new ctrlClass();
    UiCtrl.ins._uiList.set(ctrlClass.name, ctrl);
    return ctrl as C;
  }

  /** `parent` takes the view in place of the screen's layer; the view may grow out of `clickObj`. */
  static open<Id extends string>(id: Id, parent?: Node | null, params?: Params<Id>, clickObj?: Node | null): BaseUiCtrl;
  static open<C extends BaseUiCtrl>(
    target: new () => C,
    parent?: Node | null,
    params?: C["params"],
    clickObj?: Node | null,
  ): C;
  static open(target: ScreenTarget, parent?: Node | null, params?: unknown[] | null, clickObj?: Node | null) {
    const ctrl = UiCtrl.load(target);
    const { ins } = UiCtrl;
    const id = ctrl.ctrlEnum;
    ctrl.finishClosing();
    ctrl.clickObj = clickObj ?? null;
    ctrl.params = params ?? null;
    ins.listFull(ctrl);
    ctrl.coOpen(parent);
    if (ctrl.uienum === MainEm.FULL && id !== UICtrlEnum.NoviceGuideCtrl) {
      E.event(UiIndex.Evt.STOP_NAVIGATION, ins);
      E.event(Guide.Evt.OPEN_OTHER_VIEW, ins, [id]);
    }
    E.event(Guide.Evt.OPEN_VIEW, ins, [id]);
    E.event(Guide.Evt.CLOSE_MAIN_HERO_NAVIGATIONCOMP_FASLE, ins);
    return ctrl;
  }

  static close(target: ScreenTarget) {
    const ctrl = UiCtrl.get(target);
    if (!ctrl) return;
    const { ins } = UiCtrl;
    const wasOpen = ins.isFullViewOpen(ctrl.ctrlEnum);
    ctrl.destroy();
    if (wasOpen) E.event(Guide.Evt.CLOSE_OTHER_VIEW, ins, [ctrl.ctrlEnum]);
  }

  /** Takes the screen's view off the display and keeps it. */
  static clear(target: ScreenTarget) {
    UiCtrl.get(target)?.clear();
  }

  /** Closes the full screens over the base ones, if there are any. */
  static closeAll() {
    const open = UiCtrl.ins.openFullViewList;
    if (open.length <= 2) return;
    for (const id of open) if (!BASE_SCREENS.includes(id)) UiCtrl.close(id);
  }

  /** Whether nothing but the world's own screens is open. */
  static judgeNOOtherFullUI(): boolean {
    const open = UiCtrl.ins.fullScreens.filter(({ isOpen }) => isOpen);
    return open.length > 0 && open.every(({ ctrlEnum }) => WORLD_SCREENS.includes(ctrlEnum));
  }

  /** The root screen, whose view holds the layers. */
  static getMain(): BaseUiCtrl | undefined {
    UiCtrl._mainCtrlName ||= UiCtrl.getClassByName(UICtrlEnum.MainCtrl)?.name ?? "";
    return UiCtrl.ins._uiList.get(UiCtrl._mainCtrlName);
  }
}
