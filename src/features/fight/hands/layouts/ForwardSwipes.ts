import { clock } from "../../../../engine/Clock.ts";
import { KinematicSlot } from "../../../../world/actor/slots.ts";
import type { KinematicComp } from "../../../../world/kinematics/KinematicComp.ts";
import { GridTypes } from "../../../../world/map/GridTypes.ts";
import { HandCtrlMgr, KeyBoardEnum } from "../HandCtrlMgr.ts";
import { sectorOfSwipe } from "./swipes.ts";

/** What a swipe means, in sixteen directions clockwise from straight up. */
const MOVES = [
  ...(["jump", "jump", "side", "side", "side", "dive", "dive", "fall"] as const),
  ...(["fall", "dive", "dive", "side", "side", "side", "side", "jump"] as const),
];

type Key = KeyBoardEnum.Jump | KeyBoardEnum.Fall | KeyBoardEnum.Dash;

/** Swipes of those layouts whose dash goes where the hero looks, whether or not he has learnt it. */
export class ForwardSwipes {
  private isLocked = false;

  constructor(
    /** After a dash no swipe counts for so long. */
    private readonly lockMs: number,
    private readonly canDashInAir: (kinematic: KinematicComp) => boolean,
  ) {}

  /** Answers what the hero does. */
  swipe(dx: number, dy: number, isJumpOnly = false): Key | undefined {
    const hand = HandCtrlMgr.inst;
    const hero = hand.handlerActor;
    const kinematic = hero?.getComp(KinematicSlot);
    if (!hero || !kinematic || kinematic.dashing || this.isLocked || hand.handlerUnit?.state.checkStateCantMove())
      return undefined;
    const ground = hero.level.getGridCollisionType(hero.x, Math.ceil(hero.y));
    const key = this.keyOf(MOVES[sectorOfSwipe(dx, dy)], ground, kinematic);
    if (!key || (isJumpOnly && key !== KeyBoardEnum.Jump)) return undefined;
    hand.onKeyDown(key);
    if (key === KeyBoardEnum.Dash) {
      this.isLocked = true;
      clock.once(this.lockMs, this, this.unlock);
    }
    return key;
  }

  private keyOf(move: (typeof MOVES)[number], ground: GridTypes, kinematic: KinematicComp): Key | undefined {
    if (move === "jump") return KeyBoardEnum.Jump;
    if (move === "fall" || (move === "dive" && ground === GridTypes.Block)) return KeyBoardEnum.Fall;
    const canDash = ground !== GridTypes.None || (move === "side" && this.canDashInAir(kinematic));
    return canDash ? KeyBoardEnum.Dash : undefined;
  }

  unlock() {
    clock.clearAll(this);
    this.isLocked = false;
  }
}
