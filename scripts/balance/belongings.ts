import { DBC } from "../../src/config/DBC.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideType } from "../../src/model/quest/questTypes.ts";

/** By name, all that a player has reached, won and bought. What a day adds to it was worth the day. */
export function belongings(player: Player): string[] {
  const { storyInstance, hero, pet, horse, artifacts, functionOpen, guide } = player;
  const heroes = Object.values(hero.heros);
  const worn = heroes.flatMap(({ artifacts }) =>
    Object.values(artifacts.slots).flatMap((slot) => slot.artifacts ?? []),
  );
  const gear = heroes.flatMap(({ equip }) => Object.values(equip.slots).flatMap((slot) => slot.equip ?? []));
  return [
    ...Object.keys(storyInstance.star).map((id) => {
      const { prefixName, name } = DBC.storyInstanceEasyChapter.need(Number(id));
      return `${prefixName} ${name}`;
    }),
    ...heroes.map((one) => DBC.heroAdvance.need(one.getRank()).name[one.cid - 1]),
    ...Object.values(pet.pets).map(({ cid }) => DBC.pet.need(cid).name),
    ...DBC.horse.rows().flatMap(({ id, name }) => (horse.isActived(id) ? name : [])),
    ...[...worn, ...artifacts.bagDict.values()].map(({ cid }) => DBC.artifacts.need(cid).name),
    ...gear.map(({ cid }) => DBC.item.need(cid).name),
    ...DBC.functionOpen.rows().flatMap(({ id, name }) => (functionOpen.isFunctionOpen(id) ? name : [])),
    ...Object.keys(guide.completed).flatMap((id) => {
      const quest = DBC.guide.get(Number(id));
      // Of errands only the stage that they end is worth a word.
      return quest && (quest.type === GuideType.achievement || quest.group) ? quest.name : [];
    }),
  ];
}
