/*
 * Runs a small dodging game on one screen: a frame loop scrolls the sky and counts down to the
 * next attack, while the pointer moves the ship. The figures load in the background, so frames and
 * input arrive before ship and beams exist. One Rect, moved along with the ship, is shared with
 * the lasers, which test it themselves and report a hit by a callback. What was hung on the stage
 * and the clock is taken off again when the view goes.
 */
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { random } from "../../../common/random.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { KeyNotice } from "../../../engine/keyboard.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { BarrageGamesUI } from "../../../ui/resui/Interface/uigames.ts";
import { SlowMotion } from "../../../world/camera/SlowMotion.ts";
import { Rect } from "../../../world/Rect.ts";
import { BarrageGamesLaser } from "./BarrageGamesLaser.ts";
import { stopShaking, vibrateScreen } from "./vibrateScreen.ts";

const SHIP = `${resPaths.RES_SKIN_PATH}7001/yingwuluohao.sk`;
const BOSS = `${resPaths.RES_SKIN_PATH}7001/anhei_BOSS.sk`;

const BEAMS = 4;
const PAUSE_SECONDS = 5;
/**
 * A longer frame counts as a thirtieth of a second: after a hitch of 200 ms the sky and the
 * countdown move on by 33 ms.
 */
const LONGEST_FRAME = 1 / 30;
const HIT_BOX = { width: 100, height: 50 };
/** A hit slows everything for half a second. */
const SLOW = { scale: 0.4, seconds: 0.5 };
const SHAKE_MS = 200;
const ESC = 27;

export class BarrageGamesView extends BarrageGamesUI {}

/** A ship that is dragged through the gaps between the beams of a boss. Esc closes it. */
@BaseUiCtrl.bindView(BarrageGamesView, UI.UICtrlEnum.BarrageGamesCtrl)
export class BarrageGamesCtrl extends BaseUiCtrl<BarrageGamesView> {
  /** Follows the ship. There once it flies. */
  shipRect?: Rect = undefined;
  private bossSk?: Skeleton = undefined;
  private lasers: BarrageGamesLaser[] = [];
  /** Seconds until the next attack, or 0 before the first beams are there. */
  private timer = 0;
  /** Where the pointer dragged the ship last. */
  private held?: { x: number; y: number } = undefined;
  private readonly slowMotion = new SlowMotion();

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.LEFT;
    this.addUrl("resui/Interface/uigames/BarrageGames.json");
  }

  override onViewAdd() {
    super.onViewAdd();
    const { img_slideArea } = this.view!;
    // The same controller can get a new view, so the beams, countdown and ship of the last one are
    // forgotten first.
    this.lasers = [];
    this.timer = 0;
    this.shipRect = undefined;
    // Not awaited. Until it gets that far, drag() finds no shipRect and update() finds the timer
    // at 0, and both leave the game alone.
    this.initUI().catch(console.error);
    // A drag begins on the slide area, but moving and letting go are heard on the stage, so it
    // goes on when the pointer leaves that area.
    img_slideArea.on("down", ({ stageX: x, stageY: y }: Touch) => void (this.held = { x, y }));
    stage.on("move", this.drag, this);
    stage.on("up", this.letGo, this);
    stage.on("keydown", this.onKey, this);
    clock.everyFrame(this, this.update);
  }

  private onKey({ code }: KeyNotice) {
    if (code === ESC) this.closeGame();
  }
  closeGame() {
    RV.UI.close(BarrageGamesCtrl);
  }

  // ---- who is there

  /** Ends where the screen was closed meanwhile, or a file can't be had. */
  private async initUI() {
    const view = this.view!;
    const { imp_hero, img_boss, img_skill } = view;
    const load = async (holder: Image, file: string, x: number, y: number, scale: number, animation: string) => {
      const template = await ResourceMgr.loadSpine(file);
      // The screen may have been closed while the file was loading, and then there is no holder
      // left to put a skeleton into.
      if (view.destroyed) return undefined;
      const skeleton = holder.addChild(template.build());
      skeleton.pos(x, y);
      skeleton.scale.set(scale);
      skeleton.play(animation, true);
      return skeleton;
    };
    if (!(await load(imp_hero, SHIP, 0, 75, 0.1, "idle"))) return;
    this.bossSk = await load(img_boss, BOSS, 30, 400, 1, "fly_idle");
    if (!this.bossSk) return;
    const ship = new Rect(0, 0, HIT_BOX.width, HIT_BOX.height);
    ship.moveTo(imp_hero.x, imp_hero.y);
    // The lasers keep this very object. It has to be moved in place, as a new Rect here would
    // leave them testing the old spot.
    this.shipRect = ship;
    const beam = await ResourceMgr.loadSpine(resPaths.RES_BARRAGE_BOSS_SKILL1);
    if (view.destroyed) return;
    for (let i = 0; i < BEAMS; i++) {
      const skeleton = img_skill.addChild(beam.build());
      // The four beams lie at heights 90, 270, 450 and 630, and their hit tests read the position
      // set here.
      skeleton.pos(img_skill.x, 90 + 180 * i);
      skeleton.scale.set(0.3);
      this.lasers.push(new BarrageGamesLaser(skeleton, ship, () => this.hitCallback()));
    }
    // Starts the countdown last, so that the first attack finds all four beams.
    this.timer = PAUSE_SECONDS;
  }

  private hitCallback() {
    this.slowMotion.begin(SLOW.scale, SLOW.seconds);
    vibrateScreen(this.view!.imp_hero, SHAKE_MS);
  }

  // ---- a frame

  private update() {
    const dt = Math.min(clock.delta / 1000, LONGEST_FRAME);
    const view = this.view!;
    const { img_bg_1, img_bg_2, img_far_cloud_1, img_far_cloud_2, img_near_cloud_1, img_near_cloud_2 } = view;
    scroll([img_bg_1, img_bg_2], 100 * dt);
    scroll([img_far_cloud_1, img_far_cloud_2], 200 * dt);
    scroll([img_near_cloud_1, img_near_cloud_2], 400 * dt);
    // Nothing counts down before the beams are there. Later attack() sets the timer back to 5 in
    // the frame in which it runs out, so this line no longer stops it.
    if (this.timer <= 0) return;
    this.timer -= dt;
    if (this.timer <= 0) this.attack();
  }

  /** One beam stays off: there is the way through. */
  private attack() {
    this.timer = PAUSE_SECONDS;
    this.bossSk?.play("fly_attack", false);
    // With four beams a random 0.6 gives 2, so beams 0, 1 and 3 fire and the third is the gap.
    const gap = Math.floor(random() * BEAMS);
    for (const [i, laser] of this.lasers.entries()) if (i !== gap) laser.onPlay();
  }

  // ---- the ship

  private letGo() {
    this.held = undefined;
  }

  private drag({ stageX, stageY }: Touch) {
    const { held, shipRect } = this;
    if (!held || !shipRect) return;
    const { imp_hero } = this.view!;
    const right = stage.width - imp_hero.width * imp_hero.scaleX;
    // Keeps the ship in the right half. On a stage 1280 wide, a ship 100 wide after scaling has
    // its x between 640 and 1180.
    const x = Math.min(Math.max(imp_hero.x + stageX - held.x, stage.width / 2), right);
    const y = Math.min(Math.max(imp_hero.y + stageY - held.y, 100), stage.height);
    // The next move counts from here even if the ship was held at an edge, so it turns back as
    // soon as the pointer does.
    this.held = { x: stageX, y: stageY };
    imp_hero.pos(x, y);
    shipRect.moveTo(x, y);
  }

  override onViewRemove() {
    // Stage and clock outlive the view, and their handlers would go on reading a view that is
    // gone. The shaking stops before the view is taken down, while the ship can still be put back
    // in its place.
    this.letGo();
    stage.off("move", this.drag, this);
    stage.off("up", this.letGo, this);
    stage.off("keydown", this.onKey, this);
    clock.clearAll(this);
    this.slowMotion.end();
    stopShaking();
    super.onViewRemove();
  }
}

/** The pictures of a layer follow each other without end. */
function scroll(images: readonly Image[], way: number) {
  for (const image of images) {
    image.x -= way;
    // Images run to the left, and one that has left the screen goes behind the others. Of two
    // images 1280 wide, one at -1285 moves to 1275, where the other, at -5, ends. That fits
    // without a seam if they are equally wide.
    if (image.x < -image.width) image.x += image.width * images.length;
  }
}
