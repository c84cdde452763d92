/*
 * A lookup from the kind of world to a screen's name, in which several kinds may share one: PK and
 * Training both give CombatCtrl. It is partial, so a kind without an entry reads as undefined.
 */
import { UI } from "../../common/names/UI.ts";
import { WorldType } from "../WorldType.ts";

const { IndexCtrl, CombatCtrl, GuildCityCtrl, CarrierHomeMainCtrl, LevelMapCtrl, ArkMainCtrl } = UI.UICtrlEnum;

/** The screen that belongs to each kind of world. */
export const worldScreens: Partial<Record<WorldType, string>> = {
  [WorldType.MainCity]: IndexCtrl,
  [WorldType.RezirevaroMainCity]: IndexCtrl,
  [WorldType.Rezirevaro]: CombatCtrl,
  [WorldType.Training]: CombatCtrl,
  [WorldType.worldBoss]: CombatCtrl,
  [WorldType.PK]: CombatCtrl,
  [WorldType.bossLevel]: CombatCtrl,
  [WorldType.Guild]: GuildCityCtrl,
  [WorldType.Carrier]: CarrierHomeMainCtrl,
  [WorldType.LevelMap]: LevelMapCtrl,
  [WorldType.SecretWorld]: LevelMapCtrl,
  [WorldType.Home]: ArkMainCtrl,
};
