import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";

/** As whom everybody begins. */
export const firstHero = { vocation: 8, sex: HeroSexEnum.Male };
