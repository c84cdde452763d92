/*
 * Turns swipes into a jump, a fall or a dash of the steered hero, sent on as key presses. swipe
 * picks the move from the direction and from the ground under the hero; go presses the key, plays
 * the matching animation and, after a dash, shuts out further swipes until a timer calls
 * unlockDash. Taps strike, lock or no lock.
 */
import { UI } from "../../../common/names/UI.ts";
import { clock } from "../../../engine/Clock.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { HandControl5UI } from "../../../ui/resui/Interface/handcontrol.ts";
import { KinematicSlot } from "../../../world/actor/slots.ts";
import { GridTypes } from "../../../world/map/GridTypes.ts";
import { HandCtrlMgr, KeyBoardEnum } from "../HandCtrlMgr.ts";
import { sectorOfSwipe } from "./swipes.ts";
import { TouchLayout } from "./TouchLayout.ts";

/** After a dash no swipe counts for so long. */
const DASH_LOCK_MS = 500;

/** What a swipe means, in sixteen directions clockwise from straight up. */
const MOVES = [
  ...(["jump", "jump", "side", "side", "side", "dive", "dive", "fall"] as const),
  ...(["fall", "dive", "dive", "side", "side", "side", "side", "jump"] as const),
];

export class HandControl5View extends HandControl5UI {}

/** The touch layout of the guild's town: anybody may jump and dash there, and a dash goes where the hero looks. */
@BaseUiCtrl.bindView(HandControl5View, UI.UICtrlEnum.HandControl5Ctrl)
export class HandControl5Ctrl extends TouchLayout<HandControl5View> {
  private isLocked = false;

  constructor() {
    super("HandControl5");
  }

  override create() {
    super.create();
    this.pad.listen(this.view!.img_slideArea);
  }

  protected override get skillButtons() {
    const { btn_skill0, btn_skill1, btn_skill2 } = this.view!;
    return [btn_skill0, btn_skill1, btn_skill2];
  }

  /**
   * The ground decides what a direction comes to. A dive falls through a Block, turns into a dash
   * on other ground, and does nothing over a None cell. A sideways swipe dashes on any ground, and
   * over None as long as jumpCount is below 1. Sector 4, a quarter turn from up, is a side; sector
   * 6 is a dive.
   */
  override swipe(dx: number, dy: number) {
    const hand = HandCtrlMgr.inst;
    const hero = hand.handlerActor;
    const kinematic = hero?.getComp(KinematicSlot);
    if (!hero || !kinematic || kinematic.dashing || this.isLocked || hand.handlerUnit?.state.checkStateCantMove())
      return;
    const ground = hero.level.getGridCollisionType(hero.x, Math.ceil(hero.y));
    const move = MOVES[sectorOfSwipe(dx, dy)];
    if (move === "jump") this.go(KeyBoardEnum.Jump);
    else if (move === "fall" || (move === "dive" && ground === GridTypes.Block)) this.go(KeyBoardEnum.Fall);
    else if (ground !== GridTypes.None || (move === "side" && kinematic.jumpCount < 1)) this.go(KeyBoardEnum.Dash);
  }

  private go(key: KeyBoardEnum.Jump | KeyBoardEnum.Fall | KeyBoardEnum.Dash) {
    const { jump, fall, dash } = this.view!;
    HandCtrlMgr.inst.onKeyDown(key);
    // Jump and fall end here, so that the dash alone sets the lock.
    if (key !== KeyBoardEnum.Dash) return (key === KeyBoardEnum.Jump ? jump : fall).play(0, false);
    dash.play(0, false);
    this.isLocked = true;
    clock.once(DASH_LOCK_MS, this, this.unlockDash);
  }

  private unlockDash() {
    this.isLocked = false;
  }

  /** Strikes where the hero looks. */
  override tap() {
    this.strike();
  }

  /**
   * A layout taken away within the lock time must not come back deaf to swipes.
   */
  override onViewRemove() {
    this.isLocked = false;
    super.onViewRemove();
  }
}
