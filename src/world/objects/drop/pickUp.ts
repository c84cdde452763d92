import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { randomBetween } from "../../../common/MathUtil.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { SmallMap } from "../../../common/names/SmallMap.ts";
import { UI } from "../../../common/names/UI.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { Actor } from "../../actor/Actor.ts";
import { ActorType } from "../../actor/ActorType.ts";
import { BattleUnitSlot } from "../../actor/slots.ts";
import { worldServices } from "../../services.ts";
import { placeOf, stageOf } from "../stage.ts";
import type { Drop } from "./Drop.ts";

/** After a call that the server hasn't answered the thing may be touched again. */
const AGAIN_MS = 1000;

/** What happens by kind. The pick-up goes on when the answer has come. */
type Act = (drop: Drop) => unknown;

const notice = (text: string) => E.event(Evt.TIP_NOTICE, undefined, [text]);
const warn = (reason: unknown) => console.warn("The server doesn't know of a drop that was taken:", reason);

/** Tells the server that something placed on the map is taken. */
function claim({ dropItemData, origin: { point } }: Drop): Promise<unknown> | undefined {
  return point && NetMgr.inst.rpc.storyInstance.pickupSpecial(dropItemData.cid, point.id).catch(warn);
}

function takeItem(drop: Drop): unknown {
  const { cid, num } = drop.dropItemData;
  const { point } = drop.origin;
  void claim(drop);
  const isForRun = DB.ItemJson.get(cid)?.type === ItemType.Temp;
  const isCounted = point && (cid === CurrencyType.Honor || cid === CurrencyType.Diamond);
  if (!isForRun && !isCounted) return undefined;
  const place = isForRun ? [] : placeOf(drop.world, point!);
  return NetMgr.inst.rpc.storyInstance.pickupTemp({ cid, count: num }, place);
}

function takeEquip(drop: Drop) {
  const { cid, uid } = drop.dropItemData;
  if (drop.isFixedDrop) void claim(drop);
  else if (uid) E.eventParam(QuickUse.Evt.GET_EQUIP_OR_ARTIFACT, drop, SpecialGachaType.Equip, uid);
  const row = DB.ItemJson.get(cid);
  if (!row || row.quality < GG.Setting.DROP_BOSS_EQUIP_QUALITY) return;
  const picture = `${resPaths.RES_ICON_PATH}${UI.Icon.PathEm.Item}/${row.icon}.png`;
  const color = DB.QualityJson.get(row.quality)?.fontColor ?? "";
  E.eventParam(Evt.TIP_SHOW_EQUIP_DROP_INFO, drop, row.name, undefined, picture, color);
}

async function raiseCombo(drop: Drop) {
  const count = drop.row?.useParam ?? 0;
  await claim(drop);
  worldServices.battleData?.addComboCount(count);
  notice(`连击数+${count}`);
}

async function winTime(drop: Drop) {
  const seconds = drop.row?.useParam ?? 0;
  await claim(drop);
  stageOf(drop.world)?.rules.setGameOverTriggerTiem(seconds);
  notice(`关卡通关时间减${seconds}`);
}

/** The hero who stands on it casts its skill, which strikes at once. */
export function useSkill(drop: Drop) {
  const { world, row } = drop;
  const hero = world.actors.find((actor) => actor.type === ActorType.Hero && !actor.dead && drop.isOn(actor));
  const unit = hero?.getComp(BattleUnitSlot)?.unit;
  if (!unit || !row) return;
  const cast = unit.castSkill(row.useParam, true, false);
  // Some skills are over at once, and then the hero is still busy with his own.
  if (cast && unit.skill.getCastingSkill() === cast) unit.skill.borrowCastObject()!.onHit(true, []);
  if (row.isShowLiHui) E.event(Rezirevaro.Evt.SHOW_TRIGGER_SKILL_SPINE, drop);
}

function useBall(drop: Drop) {
  useSkill(drop);
  E.eventParam(SmallMap.Evt.REMOVE_DROP, drop, drop.dropItemData);
}

const acts = new Map<number, Act>([
  [SpecialGachaType.ScoreItem, (drop) => drop.flyToScore()],
  [SpecialGachaType.RecorverItem, useSkill],
  [SpecialGachaType.Item, takeItem],
  [SpecialGachaType.Decorate, takeItem],
  [SpecialGachaType.Temp, takeItem],
  [SpecialGachaType.SkillBall, useBall],
  [SpecialGachaType.Equip, takeEquip],
  [SpecialGachaType.DoubleHit, raiseCombo],
  [SpecialGachaType.timeCD, winTime],
]);

/** An actor takes the drop. */
export async function pickUp(drop: Drop, actor: Actor) {
  drop.isInCollision = true;
  const act = acts.get(drop.dropType);
  if (!act) console.error("警告：  掉落物掉了不在掉落类型的物品  ", drop.dropItemData);
  try {
    // What needs no answer is taken within the frame.
    const answer = act?.(drop);
    if (answer instanceof Promise) await answer;
  } catch (reason) {
    warn(reason);
    clock.once(AGAIN_MS, drop, letTryAgain);
    return;
  }
  if (!drop.destroyed) finish(drop, actor);
}

function letTryAgain(this: Drop) {
  this.isInCollision = false;
}

function finish(drop: Drop, actor: Actor) {
  const { world, row, dropItemData, dropType } = drop;
  const stage = stageOf(world);
  if (dropItemData.type === UI.Icon.Em.Item) stage?.rules.stars.addItem(dropItemData.cid, dropItemData.num);
  // A screen for which the world has to wait holds it itself.
  if (row?.jumpId && stage?.levelDirector.chapterID === GG.Setting.NOVICE_GUIDE_CHAPTERID)
    E.event(FunJump.Evt.FUNCTION_JUMP, drop, [[row.jumpId]]);
  drop.playSound(row?.pickSound);
  if (dropType !== SpecialGachaType.RecorverItem) world.dropMgr.pickUpObjectToUIShow(drop);
  drop.removeLights();
  drop.tellCollision();
  if (row?.url) playEffect(world, resPaths.RES_DROP_COIN_PATH_URL + row.url, actor);
  // Until it has arrived, a thing that counts for the score is still to be seen.
  if (dropType !== SpecialGachaType.ScoreItem) drop.leave();
}

/** Somewhere on the actor's upper half. */
function playEffect({ sfxMgr }: Drop["world"], url: string, { x, y, fixWidth, fixHeight }: Actor) {
  const place = { x: x + randomBetween(-0.5, 0.5) * fixWidth, y: y - randomBetween(0.5, 1) * fixHeight };
  void sfxMgr.playOnceSFX_rotation(url, place, randomBetween(0, 360), 1, 1, 1);
}
