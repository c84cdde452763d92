import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { Player } from "../player/Player.ts";
import { ExperienceRewardType } from "./questTypes.ts";

const { UnlockHero, UnlockHeroByUI } = ExperienceRewardType;

/** Whether a stage of the experience track still has somebody to bring. Companions come by other ways too. */
export function bringsCompanion({ hero }: Player, { type, typeParam }: ExtRow<"experiencePoints">): boolean {
  const canCome = (vocation: number) => !hero.getHeroByCid(vocation) && hero.canCreateHero(vocation)[0];
  if (type === UnlockHero) return canCome(typeParam);
  return type === UnlockHeroByUI && DBC.heroVocation.rows().some(({ id, canCreate }) => canCreate && canCome(id));
}
