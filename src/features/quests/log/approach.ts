import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { dialogs } from "../../../engine/controls/Dialog.ts";
import { stage } from "../../../engine/Stage.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { NavigationSlot } from "../../../world/actor/slots.ts";
import { current } from "../../../world/current.ts";

/** So far before somebody the hero stops. */
export const BESIDE = 60;

export const isNpcHere = (npc: number): boolean => current.world?.getActor(npc) !== undefined;

/** As if the player had tapped him: the hero goes there and they talk. */
export function tapNpc(id: number) {
  const npc = current.world?.getActor(id);
  if (npc) current.world!.clickEvent.ActorClick(npc.platform, npc.x, npc);
}

/** Sends the hero to somebody in his world. Answers whether both are there. */
export function walkToNpc(id: number, arrived?: () => void): boolean {
  const hero = current.world?.getMainHeroActor();
  const npc = current.world?.getActor(id);
  if (!hero || !npc) return false;
  hero.enableComp(NavigationSlot, true);
  hero.inputs.getInput(ActorInputType.Navigation).Navigation(npc.platform, npc.x - BESIDE, arrived);
  return true;
}

/** Sends the hero to somebody who talks about a giver's quest, unless the player has opened something on the way. */
export function walkToTalk(giver: number, person: number, quest: number, begins?: () => void): boolean {
  return walkToNpc(person, () => {
    if (!RV.UI.judgeNOOtherFullUI() || dialogs.open.length > 0) return;
    begins?.();
    // On the stage, since the layers of the other screens are hidden meanwhile.
    RV.UI.open(UI.UICtrlEnum.NpcTaskChatCtrl, stage, [giver, person, quest]);
  });
}
