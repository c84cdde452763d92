import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import { EquipPos } from "../equip/EquipPos.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { SavedStats } from "../stat/StatHost.ts";
import { StatHost } from "../stat/StatHost.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { Hero, HeroNumMax, MainHeroManVocation, MainHeroWoManVocation } from "./Hero.ts";

interface HeroInfo {
  level: string;
  fightScore: string;
  joblevel: string;
  jobType: string;
}

/** The player's heroes, numbered from 1 in the order of their creation. */
export class HeroComp {
  heros: Record<number, Hero> = {};
  /** Only grows: a number is never given out again. */
  idNext = 1;

  get main(): Hero {
    return assert(this.heros[1], "no main hero");
  }

  get totalCount(): number {
    return this.list().length;
  }

  get totalLv(): number {
    return this.list().reduce((sum, { level }) => sum + level, 0);
  }

  get getMaxLevel(): number {
    return Math.max(0, ...this.list().map(({ level }) => level));
  }

  get getMaxFightScore(): number {
    return Math.max(0, ...this.list().map(({ fight }) => fight));
  }

  getHero(uid: number): Hero | undefined {
    return this.heros[uid];
  }

  getHeroByCid(cid: number): Hero | undefined {
    return this.list().find((hero) => hero.cid === cid);
  }

  getHerosUids(): number[] {
    return Object.keys(this.heros).map(Number);
  }

  getHeroLevelNum(level: number): number {
    return this.list().filter((hero) => hero.level >= level).length;
  }

  getArtifactsStarTotal(): number {
    return this.list().reduce((sum, { artifacts }) => sum + artifacts.getStarTotal(), 0);
  }

  getArtifactsLevelTotal(): number {
    return this.list().reduce((sum, { artifacts }) => sum + artifacts.getLevelTotal(), 0);
  }

  getEquipedPetNum(): number {
    return this.list().filter(({ equip }) => equip.getSlot(EquipPos.Pet).equip).length;
  }

  /** One entry for each hero that a player can have, of empty texts where there is none. */
  getHerosInfo(): HeroInfo[] {
    return Array.from({ length: HeroNumMax }, (_, i) => {
      const hero = this.heros[i + 1];
      if (!hero) return { level: "", fightScore: "", joblevel: "", jobType: "" };
      return {
        level: `${hero.level}`,
        fightScore: `${hero.fight}`,
        joblevel: `${hero.getRank()}`,
        jobType: `${hero.cid}`,
      };
    });
  }

  /** Asks the first `num` heroes; `checkHeroNumLevel` asks any. */
  checkHeroReqWithError(num: number, level: number): Check {
    for (let uid = 1; uid <= num; uid++) {
      const hero = this.heros[uid];
      if (!hero) return refused("hero_num_limit");
      if (hero.level < level) return refused("hero_level_limit");
    }
    return allowed;
  }

  checkHeroReq(num: number, level: number): boolean {
    return this.checkHeroReqWithError(num, level)[0];
  }

  checkHeroNumLevel(num: number, level: number): boolean {
    return this.getHeroLevelNum(level) >= num;
  }

  /** The main hero's vocations count as owned, and 0 stands for any. */
  isHaveVocation(vocation: number): boolean {
    return [0, MainHeroManVocation, MainHeroWoManVocation].includes(vocation) || !!this.getHeroByCid(vocation);
  }

  getIsPutOn(heroUid: number, artifactCid: number, star: number, level: number, onBodyNum = 0): boolean {
    return this.heros[heroUid]?.artifacts.isPutOn(artifactCid, star, level, onBodyNum) ?? false;
  }

  /** Whether enough worn equipment for this hero level holds enough gems; position 0 looks at all. */
  checkEquipSetGemstoneGuide(position: EquipPos, level: number, needStoneNum: number, needEquipNum: number): boolean {
    const worn = this.list().flatMap(({ equip }) =>
      position === EquipPos.None ? Object.values(equip.slots) : equip.getSlot(position),
    );
    const fitting = worn.filter(({ equip: item }) => {
      if (!item?.equip) return false;
      if (assert(item.equip.getEquipCfg(), `equip ${item.cid}`).heroLevel < level) return false;
      return Object.values(item.equip.gemstone).filter((gem) => gem > 0).length >= needStoneNum;
    });
    return fitting.length >= needEquipNum;
  }

  canCreateHero(vocation: number): Check {
    if (this.idNext > HeroNumMax) return refused("hero_num_max");
    return DBC.heroVocation.get(vocation) ? allowed : refused("invalid_vocation");
  }

  /** The new hero's uid, or 0 for an unknown vocation. A hero that can't be set up leaves nothing behind. */
  addHero(cid: number, level: number, sex: number): number {
    if (!DBC.heroVocation.get(cid)) return 0;
    const uid = this.idNext;
    this.heros[uid] = new Hero();
    try {
      this.heros[uid].init(uid, cid, level, sex);
      this.giveFirstWeapon(this.heros[uid]);
    } catch (error) {
      delete this.heros[uid];
      throw error;
    }
    this.idNext += 1;
    getRootPlayer(this).npc.addNpc(cid);
    return uid;
  }

  /** What the player gives to this hero: the ship, the mounts, the meals, the titles and the pet. */
  getSharedStats(uid: number): SavedStats {
    const stat = new StatHost();
    const { home, horse, cooking, title, pet } = getRootPlayer(this);
    home.applyStat(stat, uid);
    horse.applyStat(stat);
    cooking.applyStat(stat);
    title.applyStat(stat);
    pet.pets[pet.usePet]?.applyStat2(stat);
    return stat.save();
  }

  delHero(uid: number) {
    delete this.heros[uid];
  }

  /** It comes out of the player's bag, so it has a uid like any other. */
  private giveFirstWeapon({ cid, equip }: Hero) {
    const { item } = getRootPlayer(this);
    const weapon = item.create(DBC.heroVocation.need(cid).weaponIdTest, 1);
    equip.getSlot(EquipPos.Weapon, true).equip = weapon.clone();
    item.bagDict.delete(weapon.uid);
  }

  private list(): Hero[] {
    return Object.values(this.heros);
  }
}
