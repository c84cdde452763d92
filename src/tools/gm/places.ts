/*
 * Maps the names of buttons to what a press on them starts. Some open a screen, others switch the
 * world at once, and the duel first has to ask the server. The actions take no arguments and
 * choose their own chapter, map or hero.
 */
import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import { getFightHigherHero } from "../../model/hero/getFightHigherHero.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { ask } from "../../ui/refusal.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { PkType } from "../../world/SwitchWorldEvent.ts";
import { openGates } from "./gates.ts";

const { UICtrlEnum } = UI;

/** Fights the neighbour who comes closest to the player's strength. */
async function duel() {
  const { player, rpc } = NetMgr.inst;
  const distance = ({ fightScore }: { fightScore: number }) => Math.abs(fightScore - player.fightScore);
  // With a strength of 1000, neighbours of 700, 1100 and 1500 are 300, 100 and 500 away, so the
  // second is taken.
  const [{ id }] = DBC.neighbour.rows().sort((a, b) => distance(a) - distance(b));
  // Both questions go out together, and their answers are handed on in this order. Without them no
  // fight begins.
  const asked = await ask(Promise.all([rpc.worldBoss.getOtherPlayerInfo(0, id), rpc.worldBoss.pk(0, id)]));
  if (asked) WorldMgr.inst.switchToPk(PkType.BigWorld, getFightHigherHero(), ...asked.answer, []);
}

/** Where no way of the game leads, by the button that does. */
export const places: Record<string, () => unknown> = {
  btn_gates: openGates,
  btn_secretWorlds: () => openScreen(UICtrlEnum.BigWorldCtrl),
  // Takes the first row of the table, which therefore can't be empty.
  btn_ruins: () => WorldMgr.inst.switchToSecretWorld(DBC.secretWorld.rows()[0].id, 0),
  btn_artifactRing: () => openScreen(UICtrlEnum.ArtifactsRingCtrl),
  btn_training: () => WorldMgr.inst.switchToTraining(DBC.trainingMap.rows()[0].id, getFightHigherHero()),
  btn_duel: duel,
  btn_operation: () => openScreen(UICtrlEnum.HandGuideSelectCtrl),
  btn_barrageGames: () => openScreen(UICtrlEnum.BarrageGamesCtrl),
};
