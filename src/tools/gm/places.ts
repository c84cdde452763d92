import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import { getFightHigherHero } from "../../model/hero/getFightHigherHero.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { openGates } from "./gates.ts";

const { UICtrlEnum } = UI;

/** Where no way of the game leads, by the button that does. */
export const places: Record<string, () => void> = {
  btn_gates: openGates,
  btn_secretWorlds: () => openScreen(UICtrlEnum.BigWorldCtrl),
  btn_artifactRing: () => openScreen(UICtrlEnum.ArtifactsRingCtrl),
  btn_training: () => WorldMgr.inst.switchToTraining(DBC.trainingMap.rows()[0].id, getFightHigherHero()),
};
