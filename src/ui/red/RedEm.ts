/** Where a dot hangs: its id, the dot above it, and how many more ids follow for the cells of a list. */
type Place = [id: number, above?: string, cells?: number];

const dots = {
  main_exp: [1000],
  exp_lvUp: [1100, "main_exp", 5],
  exp_rankUp: [1200, "main_exp", 5],
  main_email: [2000],
  email_oneKey: [2001, "main_email"],
  email_render: [2100, "main_email", 666],
  main_Task: [3000],
  task_Daily: [3100, "main_Task"],
  task_Daily_item_0: [3101, "task_Daily"],
  task_Daily_item_1: [3102, "task_Daily"],
  task_Daily_item_2: [3103, "task_Daily"],
  task_Daily_item_3: [3104, "task_Daily"],
  task_Daily_item_4: [3105, "task_Daily"],
  task_Daily_cell: [3150, "task_Daily"],
  task_Novice: [3200, "main_Task"],
  novice_reward: [3201, "task_Novice"],
  novice_cell: [3202, "task_Novice"],
  task_Hero: [3300, "main_Task"],
  task_Achieve: [3400, "main_Task"],
  achieve_cell: [3401, "task_Achieve"],
  task_Adventure: [3500, "main_Task"],
  task_CarrierHome: [3600, "main_Task"],
  main_sign: [4000],
  sign_signDay1: [4001, "main_sign"],
  sign_signDay2: [4002, "main_sign"],
  sign_signDay3: [4003, "main_sign"],
  sign_signDay4: [4004, "main_sign"],
  sign_signDay5: [4005, "main_sign"],
  sign_render: [4020, "main_sign", 60],
  main_friend: [5000],
  friend_application: [5001, "main_friend"],
  main_skill: [5998],
  main_bag: [5999],
  main_hero: [6000],
  hero_equip_compose: [6605, "hero_bag1"],
  hero_equip_compose_item1: [6610, "hero_equip_compose"],
  hero_equip_compose_item2: [6611, "hero_equip_compose"],
  hero_equip_compose_item3: [6612, "hero_equip_compose"],
  hero_equip_compose_item4: [6613, "hero_equip_compose"],
  hero_equip_compose_item5: [6614, "hero_equip_compose"],
  hero_equip_compose_item6: [6615, "hero_equip_compose"],
  hero_equip_compose_item7: [6616, "hero_equip_compose"],
  hero_equip_compose_btn: [6617],
  hero_equip_compose_render: [6620],
  main_strength: [7000],
  main_onlineRewards: [8000],
  online_rewards_1: [8001, "main_onlineRewards"],
  main_pets: [8002],
  main_dailyLeveMap: [8003],
  main_ship: [8004],
} satisfies Record<string, Place>;

/** Positions of gear, in the order of their dots: neck, feet, waist, wrist, head, chest, hands, weapon. */
export const EQUIP_POSITIONS = [3, 4, 5, 8, 10, 11, 12, 13] as const;

/** Dots that each hero has; "#" is his number. The second number leads from one hero's id to the next one's. */
const heroDots = {
  "hero_hero#": [6001, 1, "main_hero"],
  "hero_bag#": [6006, 1, "main_bag"],
  "hero_lvUp#": [6011, 1, "hero_bag#"],
  "hero_rank#": [6016, 1, "hero_bag#"],
  "hero_bag#_equip": [6021, 3, "hero_bag#"],
  "hero_bag#_item": [6022, 3, "hero_bag#"],
  "hero_bag#_materials": [6023, 3, "hero_bag#"],
  "hero_equip_pos_#_3": [6036, 8, "hero_bag#"],
  "hero_equip_pos_#_4": [6037, 8, "hero_bag#"],
  "hero_equip_pos_#_5": [6038, 8, "hero_bag#"],
  "hero_equip_pos_#_8": [6039, 8, "hero_bag#"],
  "hero_equip_pos_#_10": [6040, 8, "hero_bag#"],
  "hero_equip_pos_#_11": [6041, 8, "hero_bag#"],
  "hero_equip_pos_#_12": [6042, 8, "hero_bag#"],
  "hero_equip_pos_#_13": [6043, 8, "hero_bag#"],
  "hero_equip_replace_btn#": [6076, 1],
  "hero_skill#": [6100, 1, "main_skill"],
  "hero_skill_#_0": [6105, 5, "hero_skill#"],
  "hero_skill_#_1": [6106, 5, "hero_skill#"],
  "hero_skill_#_2": [6107, 5, "hero_skill#"],
  "hero_skill_#_3": [6108, 5, "hero_skill#"],
  "hero_skill_#_4": [6109, 5, "hero_skill#"],
  "strength_hero#": [7001, 1, "main_strength"],
  "strength_strength#": [7010, 1, "strength_hero#"],
  "strength_strengthEff#": [7020, 1, "strength_hero#"],
  "strength_strengthRender#": [7100, 20, "strength_strength#", 20],
} satisfies Record<string, [id: number, next: number, above?: string, cells?: number]>;

type HeroDot<Name> = Name extends `${infer Head}#${infer Tail}` ? `${Head}${1 | 2 | 3 | 4 | 5}${Tail}` : never;

export type RedName = keyof typeof dots | HeroDot<keyof typeof heroDots>;

const ofHero = (hero: number) =>
  Object.entries(heroDots).map(([name, [first, next, above, cells]]): [string, Place] => {
    const named = (text: string) => text.replace("#", String(hero));
    return [named(name), [first + next * (hero - 1), above && named(above), cells]];
  });

/** Every red dot by its name. A dot is on while any below it is. To add one, name it here. */
export const redDots = Object.fromEntries([
  ...Object.entries<Place>(dots),
  ...[1, 2, 3, 4, 5].flatMap(ofHero),
]) as Readonly<Record<RedName, Place>>;

/** Ids of the red dots. */
export const RedEm = Object.fromEntries([
  ["NONE", 0],
  ...Object.entries(redDots).map(([name, [id]]) => [name, id]),
]) as Readonly<Record<RedName | "NONE", number>>;

/** The id of a name put together at run time, if there is such a dot. */
export const redNamed = (name: string): number | undefined =>
  Object.hasOwn(RedEm, name) ? RedEm[name as RedName] : undefined;
