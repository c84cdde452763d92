const HEROES = [1, 2, 3, 4, 5];
/** Positions of gear, in the order of their dots: neck, feet, waist, wrist, head, chest, hands, weapon. */
export const EQUIP_POSITIONS = [3, 4, 5, 8, 10, 11, 12, 13];
const SKILL_SLOTS = [0, 1, 2, 3, 4];

/** `numbered("hero_lvUp", 5, 6011)` are hero_lvUp1 to hero_lvUp5, 6011 to 6015. */
const numbered = (name: string, count: number, first: number, from = 1): Record<string, number> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${name}${i + from}`, first + i]));

const bags = Object.fromEntries(
  HEROES.flatMap((hero) =>
    ["equip", "item", "materials"].map((kind, i) => [`hero_bag${hero}_${kind}`, 6021 + 3 * (hero - 1) + i]),
  ),
);
const gear = Object.fromEntries(
  HEROES.flatMap((hero) =>
    EQUIP_POSITIONS.map((position, i) => [`hero_equip_pos_${hero}_${position}`, 6036 + 8 * (hero - 1) + i]),
  ),
);
const skills = Object.fromEntries(
  HEROES.flatMap((hero) => SKILL_SLOTS.map((slot) => [`hero_skill_${hero}_${slot}`, 6105 + 5 * (hero - 1) + slot])),
);
const strengthRows = Object.fromEntries(
  HEROES.map((hero) => [`strength_strengthRender${hero}`, 7100 + 20 * (hero - 1)]),
);

const named = {
  NONE: 0,
  main_exp: 1000,
  exp_lvUp: 1100,
  exp_rankUp: 1200,
  main_email: 2000,
  email_oneKey: 2001,
  email_render: 2100,
  main_Task: 3000,
  task_Daily: 3100,
  task_Daily_cell: 3150,
  task_Novice: 3200,
  novice_reward: 3201,
  novice_cell: 3202,
  task_Hero: 3300,
  task_Achieve: 3400,
  achieve_cell: 3401,
  task_Adventure: 3500,
  task_CarrierHome: 3600,
  main_sign: 4000,
  sign_render: 4020,
  main_friend: 5000,
  friend_application: 5001,
  main_skill: 5998,
  main_bag: 5999,
  main_hero: 6000,
  hero_equip_compose: 6605,
  hero_equip_compose_btn: 6617,
  hero_equip_compose_render: 6620,
  main_strength: 7000,
  main_onlineRewards: 8000,
  online_rewards_1: 8001,
  main_pets: 8002,
  main_dailyLeveMap: 8003,
} as const;

/** Ids of the red dots. Those of single heroes, slots and rows are looked up by composed names. */
export const RedEm: typeof named & Readonly<Record<string, number | undefined>> = {
  ...named,
  ...numbered("task_Daily_item_", 5, 3101, 0),
  ...numbered("sign_signDay", 5, 4001),
  ...numbered("hero_hero", 5, 6001),
  ...numbered("hero_bag", 5, 6006),
  ...numbered("hero_lvUp", 5, 6011),
  ...numbered("hero_rank", 5, 6016),
  ...bags,
  ...gear,
  ...numbered("hero_equip_replace_btn", 5, 6076),
  ...numbered("hero_skill", 5, 6100),
  ...skills,
  ...numbered("hero_equip_compose_item", 7, 6610),
  ...numbered("strength_hero", 5, 7001),
  ...numbered("strength_strength", 5, 7010),
  ...numbered("strength_strengthEff", 5, 7020),
  ...strengthRows,
};

/** The id of a composed name, if there is such a dot. */
export const redNamed = (name: string): number | undefined => (Object.hasOwn(RedEm, name) ? RedEm[name] : undefined);
