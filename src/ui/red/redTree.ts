/*
 * Lists which dots hang under which, as ids worked out from names. The helpers build one entry
 * each, either from names or from a run of consecutive ids, and RedRegister puts them together
 * when the module is loaded. A name that redNamed() doesn't know therefore throws on import and
 * not later in a screen.
 */
import { EQUIP_POSITIONS, redNamed } from "./RedEm.ts";

/** A dot and those below it. A dot is on while any below it is. */
export interface RegisterData {
  /**
   * Not unique in the list: main_exp and hero_bag1 have two entries each, so a reader has to join
   * the sons of equal parents.
   */
  parent: number;
  /**
   * Empty for dots such as main_pets, which a rule sets directly.
   */
  sons: number[];
}

/**
 * Also used to count the five boxes for signed days.
 */
const HEROES = [1, 2, 3, 4, 5];

/**
 * Checks names only. The ids that cells() counts up from its first one are not looked up: a first
 * id of 100 and a count of 5 give 100 to 104.
 */
const id = (name: string): number => {
  const found = redNamed(name);
  if (found === undefined) throw new Error(`No red dot is called "${name}"`);
  return found;
};

const below = (parent: string, ...sons: string[]): RegisterData => ({ parent: id(parent), sons: sons.map(id) });

/** Dots for the cells of a list, by consecutive ids. */
const cells = (parent: string, first: string, count: number): RegisterData => ({
  parent: id(parent),
  sons: Array.from({ length: count }, (_, i) => id(first) + i),
});

/**
 * One entry for each hero, to be spread into the list.
 */
const each = (make: (hero: number) => RegisterData): RegisterData[] => HEROES.map(make);

/** Which dots hang under which. */
export const RedRegister: readonly RegisterData[] = [
  cells("main_exp", "exp_lvUp", 5),
  cells("main_exp", "exp_rankUp", 5),
  below("main_email", "email_oneKey"),
  cells("main_email", "email_render", 666),
  below("main_sign", ...HEROES.map((day) => `sign_signDay${day}`)),
  cells("main_sign", "sign_render", 60),
  below("main_friend", "friend_application"),
  below("main_hero", ...HEROES.map((hero) => `hero_hero${hero}`)),
  ...each((hero) =>
    below(
      `hero_bag${hero}`,
      ...EQUIP_POSITIONS.map((position) => `hero_equip_pos_${hero}_${position}`),
      `hero_lvUp${hero}`,
      `hero_rank${hero}`,
      `hero_bag${hero}_equip`,
      `hero_bag${hero}_materials`,
      `hero_bag${hero}_item`,
    ),
  ),
  below("main_bag", ...HEROES.map((hero) => `hero_bag${hero}`)),
  below("main_skill", ...HEROES.map((hero) => `hero_skill${hero}`)),
  ...each((hero) => below(`hero_skill${hero}`, ...[0, 1, 2, 3, 4].map((slot) => `hero_skill_${hero}_${slot}`))),
  below("hero_bag1", "hero_equip_compose"),
  below("hero_equip_compose", ...[1, 2, 3, 4, 5, 6, 7].map((item) => `hero_equip_compose_item${item}`)),
  ...each((hero) => below("main_strength", `strength_hero${hero}`)),
  ...each((hero) => below(`strength_hero${hero}`, `strength_strength${hero}`, `strength_strengthEff${hero}`)),
  ...each((hero) => cells(`strength_strength${hero}`, `strength_strengthRender${hero}`, 20)),
  below("main_onlineRewards", "online_rewards_1"),
  below("main_pets"),
  below("main_dailyLeveMap"),
  below("main_Task", "task_Daily", "task_Novice", "task_Achieve"),
  below("task_Daily", ...[0, 1, 2, 3, 4].map((item) => `task_Daily_item_${item}`), "task_Daily_cell"),
  below("task_Novice", "novice_reward", "novice_cell"),
  below("task_Achieve", "achieve_cell"),
];
