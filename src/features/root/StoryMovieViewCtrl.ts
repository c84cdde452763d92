import { E } from "../../common/E.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { ease } from "../../engine/ease.ts";
import { tween } from "../../engine/Tween.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { StoryMovieViewUI } from "../../ui/resui/Common.ts";
import { current } from "../../world/current.ts";
import { worldServices } from "../../world/services.ts";
import type { World } from "../../world/World.ts";
import { WorldType } from "../../world/WorldType.ts";

const { UICtrlEnum, Evt } = UI;
const SLIDE_MS = 500;
const REST_MS = 300;
/** The names at people's feet stand clear of the lower bar. */
const LIFT = 40;
const NORMAL = 1;
const FAST = 1.5;

/** Who lets a film begin. */
export enum FilmOpener {
  Trigger = 1,
  Monster = 2,
}

export class StoryMovieView extends StoryMovieViewUI {}

/**
 * Makes a film of the world between two bars: nothing else is seen, and nobody is steered. `params`: who opens it,
 * whether it may run faster, and what to do once the bars are in. Whoever opens it ends it by `onClose`.
 */
@BaseUiCtrl.bindView(StoryMovieView, UICtrlEnum.StoryMovieViewCtrl)
export class StoryMovieViewCtrl extends BaseUiCtrl<StoryMovieView, "StoryMovieViewCtrl"> {
  /** What the player likes, from film to film. */
  static curTimeScale = NORMAL;
  /** It was to end before it could be seen. */
  private isOver = false;
  private world?: World = undefined;

  constructor() {
    super();
    this.addUrl("resui/Common/StoryMovieView.json");
  }

  override create() {
    super.create();
    this.view!.btn_skip.on("click", () => worldServices.triggers?.skipTale?.());
    this.view!.btn_speed.on("click", () => {
      StoryMovieViewCtrl.curTimeScale = StoryMovieViewCtrl.curTimeScale === NORMAL ? FAST : NORMAL;
      this.applySpeed();
    });
  }

  override onViewInit() {
    super.onViewInit();
    this.isOver = false;
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { btn_speed, btn_skip } = this.view!;
    const [, hasSpeed, onStart] = this.params!;
    const request = current.type === WorldType.Rezirevaro ? current.request : undefined;
    btn_speed.visible = hasSpeed;
    btn_skip.visible = !!request?.levelDirector.chapterCFG?.isTale && !!worldServices.triggers?.skipTale;
    this.applySpeed();
    if (worldServices.handCtrl) worldServices.handCtrl.isCanHandler = false;
    E.event(Evt.MAIN_UI_SET_VISIBLE, this, [false, NORMAL]);
    this.world = current.world;
    this.raiseWorld(LIFT);
    this.slide(true, () => onStart?.());
    if (this.isOver) this.end();
  }

  private applySpeed() {
    const speed = StoryMovieViewCtrl.curTimeScale;
    this.view!.btn_speed.label = `x${Math.ceil(speed)}`;
    clock.scale = speed;
  }

  private raiseWorld(lift: number) {
    if (this.world?.running) tween(this.world, { lift }, SLIDE_MS, { ease: ease.sineInOut, replace: true });
  }

  private slide(isIn: boolean, done: () => void, delay = 0) {
    const { img_topBg: above, img_bottomBg: below } = this.view!;
    const places = [-above.height, 0];
    const [from, to] = isIn ? places : places.toReversed();
    above.top = below.bottom = from;
    const options = { ease: ease.circIn, delay, replace: true };
    tween(above, { top: to }, SLIDE_MS, options);
    tween(below, { bottom: to }, SLIDE_MS, { ...options, done });
  }

  /** The film is over. */
  onClose() {
    this.isOver = true;
    if (!this.view?.displayed) return;
    if (this.params?.[0] === FilmOpener.Monster) this.slide(false, () => this.end(), REST_MS);
    else this.end();
  }

  private end() {
    RV.UI.close(UICtrlEnum.NpcChatCtrl);
    RV.UI.close(StoryMovieViewCtrl);
  }

  override onViewRemove() {
    super.onViewRemove();
    clock.scale = NORMAL;
    this.raiseWorld(0);
    this.world = undefined;
    E.event(Evt.MAIN_UI_SET_VISIBLE, this, [true, NORMAL]);
    if (worldServices.handCtrl) worldServices.handCtrl.isCanHandler = true;
  }
}
