/*
 * Turns the points in the world's records into living objects and hands them to the world as one
 * part. Relic altars and stamina lanterns share the class WakingObject and differ in their row id
 * and in the small record that gives the button, the folder and what opening does. Without a
 * stage, opening them does nothing.
 */
import { HandCtrlTriggerType } from "../../common/names/Rezirevaro.ts";
import { resPaths } from "../../common/resPaths.ts";
import type { World } from "../World.ts";
import { MapObjects } from "./MapObjects.ts";
import { AddHPAltar } from "./places/AddHPAltar.ts";
import { CheckMonsterArea } from "./places/CheckMonsterArea.ts";
import { LanternInteraction } from "./places/LanternInteraction.ts";
import { BackMainCity } from "./places/Portal.ts";
import type { WakingKind } from "./reward/WakingObject.ts";
import { WakingObject } from "./reward/WakingObject.ts";
import { stageOf } from "./stage.ts";

const relicAltar: WakingKind = {
  kind: HandCtrlTriggerType.RelicAltar,
  folder: resPaths.RES_UI_PATH,
  open: (world) => void stageOf(world)?.legacies.beginChooseLegacy(),
};
const staminaLantern: WakingKind = {
  kind: HandCtrlTriggerType.LanternStrength,
  folder: resPaths.RES_GATE_PATH,
  open: (world) => void stageOf(world)?.legacies.beginOpenPhysicalstrengthUI(),
};

/** Things on the map that nobody asks for by name. */
export function placeObjects(world: World) {
  const { records } = world;
  // Stays a function so that the records are read when MapObjects calls it. Points added between
  // this call and that one are still built.
  const build = () => [
    ...records.relicAltarPoints.map((point) => new WakingObject(world, point, point.relicAltarId, relicAltar)),
    ...records.lanternStrength.map((point) => new WakingObject(world, point, point.lanternStrengthID, staminaLantern)),
    ...records.addHPAltarPoints.map((point) => new AddHPAltar(world, point)),
    ...records.backMainCityPoints.map((point) => new BackMainCity(world, point)),
    ...records.lanternInteractionPoints.map((point) => new LanternInteraction(world, point)),
    ...Array.from(records.checkMonsterAreas.values(), (point) => new CheckMonsterArea(world, point)),
  ];
  world.part(new MapObjects(build));
}
