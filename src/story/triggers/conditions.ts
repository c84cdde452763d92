/*
 * Answers for each kind of trigger whether it may fire now, from the records of the player, the
 * world or a world service. The hero matters only where a place is asked for. A kind that is
 * absent from the table yields undefined, so whoever looks one up must allow for that.
 */
import { DB } from "../../config/DB.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { worldServices } from "../../world/services.ts";
import type { TriggerData } from "./TriggerData.ts";
import type { TriggerPlayMgr } from "./TriggerPlayMgr.ts";
import { TriggerPlayTypeEnum } from "./triggerTypes.ts";

type Condition = (player: TriggerPlayMgr, trigger: TriggerData, hero: Actor) => boolean;

/**
 * Ids become numbers first, because includes compares strictly. An empty seedType counts as true;
 * a missing service counts as false.
 */
const every = (trigger: TriggerData, isTrue: (id: number) => unknown) =>
  trigger.triggerCFG.seedType.every((id) => isTrue(Number(id)));

/** When a trigger of each kind fires. The others are only fired by somebody. */
export const conditions: Partial<Record<TriggerPlayTypeEnum, Condition>> = {
  [TriggerPlayTypeEnum.MapCoord]: (player, trigger, hero) => player.isInTriggerArea(hero, trigger),
  // An empty list must not count as beaten, unlike in `every`.
  [TriggerPlayTypeEnum.ActorGroupDead]: ({ kills }, { triggerCFG: { seedType } }) =>
    seedType.length > 0 && !!kills?.areDead(seedType),
  [TriggerPlayTypeEnum.ActorDead]: ({ kills }, { triggerCFG }) => !!kills?.hasDied(triggerCFG.seedType),
  [TriggerPlayTypeEnum.EnterMap]: ({ world }, { mapIndex }, { x, y }) =>
    world?.level.getMapInstance(x, y)?.index === mapIndex,
  [TriggerPlayTypeEnum.TriggerFinish]: ({ curTriggerList }, trigger) =>
    every(trigger, (id) => curTriggerList.includes(id)),
  [TriggerPlayTypeEnum.GuideActive]: (_, trigger) =>
    every(trigger, (id) => worldServices.quests?.onCheckExperAccept?.(id)),
  [TriggerPlayTypeEnum.GuideFinish]: (_, trigger) =>
    every(trigger, (id) => worldServices.quests?.onCheckExperComplete(id)),
  [TriggerPlayTypeEnum.Chatted]: (_, trigger) =>
    every(trigger, (id) => worldServices.npcChat?.chattedIds?.includes(id)),
  // With seedType [9] and openUi "BagCtrl" in row 9, this holds while closedScreens contains
  // "BagCtrl".
  [TriggerPlayTypeEnum.CloseUI]: ({ closedScreens }, { triggerCFG: { seedType } }) =>
    closedScreens.includes(DB.FunctionJumpJson.get(seedType[0])?.openUi ?? ""),
  [TriggerPlayTypeEnum.AltarMutual]: ({ world }, { triggerCFG }) =>
    !!world?.rewardBoxMgr.isPickedUp(Number(triggerCFG.seedType[0])),
};
