/*
 * Turns requests for floating tips into pooled controllers and starts them in order. A request
 * enters the waiting list of its kind and owner, and starts at once if that list was empty. A
 * started tip stands in both maps: it leaves waiting when it lets the next one come, and showing
 * when it is removed. The tips report both moments by events, so init must have run before the
 * first request.
 */
import { ClassPoolCtrl } from "../../common/ClassPoolCtrl.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import type { Point } from "../../common/MathUtil.ts";
import { random } from "../../common/random.ts";
import { isString } from "../../common/StringUtil.ts";
import { host } from "../../engine/Host.ts";
import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import {
  TipBattleInfoAddBuffCtrl,
  TipBattleInfoBuffPeriodicCtrl,
  TipBattleInfoCriticalCtrl,
  TipBattleInfoDefCtrl,
  TipBattleInfoDodgeCtrl,
  TipBattleInfoHealCtrl,
  TipBattleInfoNormalCtrl,
  TipBattleInfoSkillCtrl,
} from "./battleTips.ts";
import type { FloatingTipCtrl } from "./FloatingTipCtrl.ts";
import { FontType } from "./FontType.ts";
import { LeftBottomTipCtrl, MiddleTipCtrl, TipEquipInfoCtrl, UnitTopTipCtrl } from "./stageTips.ts";
import { TipHeroBaseAttrCtrl } from "./TipHeroBaseAttrCtrl.ts";
import { TipPosType } from "./TipPosType.ts";

/**
 * The Record type makes the compiler ask for a class for each TipPosType. The class names are also
 * the names of the pools, see recover in FloatingTipCtrl and clearAllTip below.
 */
const KINDS: Record<TipPosType, new () => FloatingTipCtrl<any>> = {
  [TipPosType.Middle]: MiddleTipCtrl,
  [TipPosType.LeftBottom]: LeftBottomTipCtrl,
  [TipPosType.UnitTopInfo]: UnitTopTipCtrl,
  [TipPosType.TipBattleInfoNormal]: TipBattleInfoNormalCtrl,
  [TipPosType.TipBattleInfoSkill]: TipBattleInfoSkillCtrl,
  [TipPosType.TipBattleInfoBuffPeriodic]: TipBattleInfoBuffPeriodicCtrl,
  [TipPosType.TipBattleInfoCritical]: TipBattleInfoCriticalCtrl,
  [TipPosType.TipBattleInfoHeal]: TipBattleInfoHealCtrl,
  [TipPosType.TipBattleInfoDef]: TipBattleInfoDefCtrl,
  [TipPosType.TipBattleInfoDodge]: TipBattleInfoDodgeCtrl,
  [TipPosType.TipBattleInfoStateChange]: TipBattleInfoAddBuffCtrl,
  [TipPosType.HeroAttrInfo]: TipHeroBaseAttrCtrl,
  [TipPosType.TipEquipInfo]: TipEquipInfoCtrl,
};

/**
 * Partial on purpose: Normal and Num have no entry, and showUnitTopTip falls back to
 * TipBattleInfoNormal for them.
 */
const BATTLE_KINDS: Partial<Record<FontType, TipPosType>> = {
  [FontType.Skill]: TipPosType.TipBattleInfoSkill,
  [FontType.BuffPeriodic]: TipPosType.TipBattleInfoBuffPeriodic,
  [FontType.Critical]: TipPosType.TipBattleInfoCritical,
  [FontType.Heal]: TipPosType.TipBattleInfoHeal,
  [FontType.Dodge]: TipPosType.TipBattleInfoDodge,
  [FontType.Def]: TipPosType.TipBattleInfoDef,
  [FontType.AddBuff]: TipPosType.TipBattleInfoStateChange,
};

/**
 * "-12" and "+3.5" match and may be split. "", ".5" and words don't, and are shown as they are.
 */
const NUMBER = /^[+-]?\d+(\.\d+)?$/;

/** Tips by kind and, within it, by owner. */
type TipLists = Map<TipPosType, Map<string, FloatingTipCtrl[]>>;

/**
 * Gives the stored array itself and creates it if need be, so a push or shift on the result
 * changes the map. popType and parentOid must be set before.
 */
function listOf(lists: TipLists, { popType, parentOid }: FloatingTipCtrl): FloatingTipCtrl[] {
  let owners = lists.get(popType);
  if (!owners) lists.set(popType, (owners = new Map()));
  let tips = owners.get(parentOid);
  if (!tips) owners.set(parentOid, (tips = []));
  return tips;
}

/** Waiting tips. The first of each list is on its way and lets the next one come. */
const waiting: TipLists = new Map();
/**
 * Tips from just before they open until they are removed. One owner may have several here at a
 * time, since a tip can let the next one come long before it goes.
 */
const showing: TipLists = new Map();

/** Shows floating tips, one after another for each kind and owner. Everybody asks by events. */
export class TipMgr {
  static init() {
    host.publish("TipMgr", TipMgr);
    E.on(Evt.TIP_SHOW_NORMAL, TipMgr, TipMgr.showNormalTip);
    E.on(Evt.TIP_SHOW_UNIT_ATTR_CHNG, TipMgr, TipMgr.showUnitTopTip);
    E.on(Evt.TIP_SHOW_HERO_BASE_ATTR, TipMgr, TipMgr.showHeroBaseAttr);
    E.on(Evt.TIP_SHOW_EQUIP_DROP_INFO, TipMgr, TipMgr.showEquipInfo);
    E.on(Evt.TIP_NOTICE, TipMgr, TipMgr.showMiddleRickTextTip);
    E.on(Evt.TIP_SHOW_NEXT, TipMgr, TipMgr.setPopTipList);
    E.on(Evt.TIP_CLEAR_ALL, TipMgr, TipMgr.clearAllTip);
    E.on(Evt.TIP_CLEAR_BYTYPE, TipMgr, TipMgr.clearTipByType);
    E.on(Evt.TIP_REMOVE_ONE, TipMgr, TipMgr.removeOneTipToShowingTipDic);
  }

  static showNormalTip(content: string, type: TipPosType, parent?: Node, param?: any[], oid?: string | number) {
    if (!parent) return;
    const kind = KINDS[type];
    if (!kind) {
      console.error(`undefined TipPosType:${type}，please add`);
      return;
    }
    const tip = ClassPoolCtrl.ins.getClz(kind);
    // A controller from the pool may still hold the values of its last showing, so all of them are
    // set anew, and before listOf reads two of them. An oid of 0 counts as an owner; only null or
    // undefined falls back to the parent's uid.
    Object.assign(tip, { popType: type, content, parent, param, startY: 0, parentOid: String(oid ?? parent.uid) });
    const tips = listOf(waiting, tip);
    tips.push(tip);
    // A length of 1 means that nobody is ahead. Otherwise setPopTipList starts this tip when its
    // turn comes.
    if (tips.length === 1) TipMgr.popOneTip(tip);
  }

  private static popOneTip(tip: FloatingTipCtrl) {
    // Entered before it opens: a tip whose parent has gone is removed as soon as its view is
    // ready, and the removal must find it here.
    listOf(showing, tip).push(tip);
    tip.delayOpen();
  }

  /** A tip lets the next one of its kind and owner come. */
  static setPopTipList(tip: FloatingTipCtrl) {
    const tips = listOf(waiting, tip);
    // Takes off the head without comparing it with the tip, so a second call in one showing would
    // drop one that still waits. From A, B, C the call of A leaves B, C and starts B, which stays
    // at the head so that newcomers queue behind it.
    tips.shift();
    if (tips.length > 0) TipMgr.popOneTip(tips[0]);
  }

  /** One that goes with its parent lets the next one come as well. */
  static removeOneTipToShowingTipDic(tip: FloatingTipCtrl) {
    const tips = listOf(showing, tip);
    const at = tips.indexOf(tip);
    // After clearTipByType the tip is no longer listed, and splice with -1 would take out the last
    // of the others.
    if (at >= 0) tips.splice(at, 1);
    // Still at the head means that it went before it had let the next one come. Without this step
    // its queue would stand still.
    if (waiting.get(tip.popType)?.get(tip.parentOid)?.[0] === tip) TipMgr.setPopTipList(tip);
  }

  /** A notice. It takes markup: escape what players have typed. */
  static showMiddleRickTextTip(content: string, parent?: Node | null) {
    // Notices without a parent share the stage as their owner and so wait in one queue.
    if (isString(content)) TipMgr.showNormalTip(content, TipPosType.Middle, parent ?? stage);
  }

  /** A number, word or badge over a unit. Numbers may be split into `cutNum` parts. */
  static showUnitTopTip(
    changeValue: string,
    valueType: FontType,
    parent: Node | undefined,
    pos: Point,
    facing: number,
    offset: [number, number],
    unitTid: number,
    isPositive = true,
    cutNum = 0,
  ) {
    if (!parent) return;
    const kind = BATTLE_KINDS[valueType] ?? TipPosType.TipBattleInfoNormal;
    const param = [pos, facing, offset, isPositive];
    // Parts of 0 are dropped, so "0" shows nothing at all, and 2 in three parts comes as 1 and 1.
    // A leading plus is lost on the way through Number.
    const texts = NUMBER.test(changeValue)
      ? TipMgr.getAllHurtValue(Number(changeValue), cutNum > 0 ? cutNum : GG.Setting.Tip_HurtCutNum)
          .filter((part) => part !== 0)
          .map(String)
      : [changeValue];
    // The owner is the negated unitTid, not the parent, so tips of one kind for one unit queue
    // together under whatever parent they appear.
    for (const text of texts) TipMgr.showNormalTip(text, kind, parent, param, -unitTid);
  }

  /** Splits a number into whole parts of about equal size. */
  static getAllHurtValue(total: number, count: number): number[] {
    // For 100 in 3 parts the average is 33 and the spread 11, so the first two lie between 22 and
    // 44. With 25 and 40 the last is 35: it takes up what rounding and chance leave, which keeps
    // the sum exact. A count of 1 gives the total alone.
    const average = Math.round(total / count);
    const spread = Math.round(average / count);
    const parts = Array.from({ length: count - 1 }, () => Math.round(random() * 2 * spread + (average - spread)));
    return [...parts, total - parts.reduce((sum, part) => sum + part, 0)];
  }

  static showHeroBaseAttr(
    content: string,
    parent: Node | undefined,
    point: Point,
    width: number,
    height: number,
    isLevelUp = false,
  ) {
    // The point is handed on as it is, not copied, because the tip reads it in each frame.
    // TipHeroBaseAttrCtrl picks its values by their place in this array.
    TipMgr.showNormalTip(content, TipPosType.HeroAttrInfo, parent, [point, width, height, isLevelUp]);
  }

  static showEquipInfo(content: string, parent: Node | undefined, imgUrl: string, color: string) {
    TipMgr.showNormalTip(content, TipPosType.TipEquipInfo, parent ?? stage, [imgUrl, color]);
  }

  static clearTipByType(type: TipPosType) {
    const owners = showing.get(type);
    if (!owners) return;
    // Both maps forget the kind before its tips are cleared. A removal that still found its queue
    // in waiting would start the next tip in the middle of the clearing.
    showing.delete(type);
    waiting.delete(type);
    // Also those that are still loading.
    for (const tips of owners.values()) for (const tip of [...tips]) tip.clear();
  }

  static clearAllTip() {
    // Tips on show are cleared first, so that those which return to their pools by it are caught
    // by the loop below. The keys are copied because clearTipByType deletes from the map.
    for (const type of [...showing.keys()]) TipMgr.clearTipByType(type);
    for (const { name } of Object.values(KINDS)) {
      for (const tip of ClassPoolCtrl.ins.getPool(name)) (tip as FloatingTipCtrl).view?.destroy();
      ClassPoolCtrl.ins.clearPool(name);
    }
  }
}
