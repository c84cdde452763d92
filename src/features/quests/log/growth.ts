import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { ExperiencedTabEm } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { checkExperPointCanDraw } from "./track.ts";

const { RoleMainCtrl, ExperiencedMainCtrl } = UI.UICtrlEnum;
const SKILL_TAB = 1;

/**
 * Opens the page where the player can make his heroes what a stage asks for: more, or of a higher level. Answers false if
 * they are ready, or if nothing can be done there now.
 */
export function growFor(stage: number): boolean {
  const { heroNum, heroLevel } = DBC.storyInstanceEasyChapter.get(stage) ?? { heroNum: 0, heroLevel: 0 };
  const { heros } = clientPlayer()!.hero;
  const places = Array.from({ length: heroNum }, (_, place) => place);
  const place = places.find((place) => !(heros[place + 1]?.level >= heroLevel));
  if (place === undefined) return false;
  const hero = heros[place + 1];
  const canGrow = hero ? hero.canLevelupFromExp()[0] : checkExperPointCanDraw();
  if (!canGrow) return false;
  E.event(Evt.TIP_NOTICE, growFor, [Lang("need_hero_and_level", heroNum, heroLevel)]);
  if (hero) openScreen(RoleMainCtrl, [SKILL_TAB, place]);
  else openScreen(ExperiencedMainCtrl, [ExperiencedTabEm.AdventureTask]);
  return true;
}
