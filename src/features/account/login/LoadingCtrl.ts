/*
 * Moves a progress bar along a fixed timetable while polling whether loading goes on. Once it has
 * rested long enough, the bar is filled quickly, the handler runs and the view closes. The bar
 * therefore never measures real progress.
 */
import type { EventHandler } from "../../../common/EventHandler.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { loader } from "../../../engine/Loader.ts";
import { stopTweens, tween } from "../../../engine/Tween.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LoadingUI } from "../../../ui/resui/Interface/login.ts";

/** The bar's way, whatever the loading does: to a value within a time. */
const STAGES: [value: number, ms: number][] = [
  [0.25, 1000],
  [0.5, 2000],
  [0.75, 5000],
  [1, 10000],
];
const CHECK_MS = 20;
/** Loading has ended when it has rested for so long. */
const REST_MS = 200;
const FILL_MS = 200;

export class LoadingView extends LoadingUI {}

/** Covers the game while it loads, for as long as the loader works or as somebody says. */
@BaseUiCtrl.bindView(LoadingView, UI.UICtrlEnum.LoadingCtrl)
export class LoadingCtrl extends BaseUiCtrl<LoadingView> {
  /**
   * Undefined leaves the decision to the loader, while true or false overrules it. It isn't reset
   * when the view goes, so whoever sets it must clear it.
   */
  private customLoadingState?: boolean;
  private loadFinishTime?: number;
  private loadOKHandler?: EventHandler;

  constructor() {
    super();
    this.addUrl("resui/Interface/login/Loading.json");
  }

  setCustomLoadingState(isLoading: boolean) {
    this.customLoadingState = isLoading;
  }
  clearCustomLoadingState() {
    this.customLoadingState = undefined;
  }
  setLoadOKHandler(handler: EventHandler) {
    this.loadOKHandler = handler;
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.view!.progress.value = 0;
    this.advance(0);
    clock.repeat(CHECK_MS, this, this.check);
  }

  /**
   * Each stage starts the next when done, 18 seconds in all. After the last one the bar rests at
   * 1.
   */
  private advance(stage: number) {
    if (!STAGES[stage]) return;
    const [value, ms] = STAGES[stage];
    tween(this.view!.progress, { value }, ms, { done: () => this.advance(stage + 1) });
  }

  private check() {
    const isLoading = this.customLoadingState ?? loader.isBusy;
    const time = clock.time;
    // Each busy check moves the end on. Last seen busy at 1000, loading counts as ended at 1200,
    // unless a check before then finds it busy again. The first check also sets it, so the view
    // stays for at least that rest.
    if (isLoading || this.loadFinishTime === undefined) this.loadFinishTime = time + REST_MS;
    if (time < this.loadFinishTime) return;
    console.log("all load complete");
    const { progress } = this.view!;
    clock.clear(this, this.check);
    // Breaks the chain of stages, which would otherwise pull at the bar together with the last
    // tween.
    stopTweens(progress);
    if (progress.value === 1) this.finish();
    else tween(progress, { value: 1 }, FILL_MS, { done: () => this.finish() });
  }

  private finish() {
    // The handler has to run before closing, because onViewRemove forgets it.
    this.loadOKHandler?.run();
    RV.UI.close(LoadingCtrl);
  }

  override onViewRemove() {
    clock.clearAll(this);
    this.loadFinishTime = this.loadOKHandler = undefined;
    super.onViewRemove();
  }
}
