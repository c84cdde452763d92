/*
 * Turns the direction of a swipe into a jump, a fall or a dash of the hero. The vector picks one
 * of sixteen sectors and a table gives the move for it. Then swipe() checks the hero's state, the
 * ground and what he may do at present before it passes an order to HandCtrlMgr. The length of the
 * swipe plays no part.
 */
import { StatType } from "../../../../config/StatType.ts";
import { BattleUnitSlot, KinematicSlot } from "../../../../world/actor/slots.ts";
import { Consts } from "../../../../world/Consts.ts";
import { GridTypes } from "../../../../world/map/GridTypes.ts";
import { HandControlFuncKeyEm, HandCtrlMgr, KeyBoardEnum } from "../HandCtrlMgr.ts";

const { HandControlJumpState, HandControlDushState } = HandControlFuncKeyEm;
const SECTORS = 16;
const SECTOR = 360 / SECTORS;
const DEGREE = 180 / Math.PI;

/** What a swipe means: a jump, a dash, a fall, or on a plank a dash down through it. */
interface Move {
  kind: "jump" | "fall" | "dash" | "dive";
  /** Of a dash, clockwise from straight up. */
  angle: number;
}

/** Sixteen directions, clockwise from straight up. */
const moves: readonly Move[] = [
  { kind: "jump", angle: 0 },
  { kind: "jump", angle: 0 },
  { kind: "jump", angle: 0 },
  { kind: "dash", angle: 90 },
  { kind: "dash", angle: 90 },
  { kind: "dive", angle: 135 },
  { kind: "dive", angle: 135 },
  { kind: "fall", angle: 180 },
  { kind: "fall", angle: 180 },
  { kind: "dive", angle: 225 },
  { kind: "dive", angle: 225 },
  { kind: "dash", angle: 270 },
  { kind: "dash", angle: 270 },
  { kind: "dash", angle: 270 },
  { kind: "jump", angle: 0 },
  { kind: "jump", angle: 0 },
];

/** The number of its direction. */
export function sectorOfSwipe(dx: number, dy: number): number {
  // The swapped arguments and the negated y put 0 degrees straight up and let angles grow
  // clockwise; adding 360 lifts negative ones, so (-10, 0) goes from -90 to 270.
  const bearing = (Math.atan2(dx, -dy) * DEGREE + 360) % 360;
  // Half a sector of shift centres the first one on straight up: 354.3 degrees becomes 365.5 /
  // 22.5 = 16.2, and the remainder brings 16 back to 0.
  return Math.floor((bearing + SECTOR / 2) / SECTOR) % SECTORS;
}

export const moveOfSwipe = (dx: number, dy: number): Move => moves[sectorOfSwipe(dx, dy)];

/** A dash goes where the finger went. */
export function swipe(dx: number, dy: number) {
  const hand = HandCtrlMgr.inst;
  const hero = hand.handlerActor;
  const unit = hero?.getComp(BattleUnitSlot)?.unit;
  const kinematic = hero?.getComp(KinematicSlot);
  if (!hero || !hand.isCanHandler || unit?.state.checkStateCantMove() || !kinematic || kinematic.dashing) return;
  const move = moveOfSwipe(dx, dy);
  const ground = hero.level.getGridCollisionType(hero.x, Math.ceil(hero.y));
  if (move.kind === "jump") {
    if (hand.getHandFuncStateByEm(HandControlJumpState)) hand.onKeyDown(KeyBoardEnum.Jump);
    return;
  }
  // A fall asks for neither the jump nor the dash permission. A dive becomes a fall over Block,
  // does nothing over None, and elsewhere goes on as a dash.
  if (move.kind === "fall" || (move.kind === "dive" && ground === GridTypes.Block)) {
    hand.onKeyDown(KeyBoardEnum.Fall);
    return;
  }
  if (move.kind === "dive" && ground === GridTypes.None) return;
  if (!hand.getHandFuncStateByEm(HandControlDushState)) return;
  const seconds = (unit?.stat.get(StatType.DASH_TIME) ?? 0) / 1000;
  // Distance over time: 150 in 200 ms gives 750. A missing unit, or a time or distance of 0, falls
  // back to Consts.DashSpeed.
  const speed = (seconds && unit!.stat.get(StatType.DASH_DISTANCE) / seconds) || Consts.DashSpeed;
  const rad = move.angle / DEGREE;
  // The target is a point one unit away that carries the direction: 90 degrees gives (x + 1, y).
  hand.setKeyState(KeyBoardEnum.Dash, [hero.facing, hero.x + Math.sin(rad), hero.y - Math.cos(rad), speed]);
}
