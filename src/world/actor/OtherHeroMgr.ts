import type { Unit } from "../../battle/unit/Unit.ts";
import type { SkillDataEntry } from "../../battle/unit/UnitInitData.ts";
import { DBC } from "../../config/DBC.ts";
import type { Row } from "../../config/rows.ts";
import { GuestHero, makeGuestEquip } from "../../model/hero/GuestHero.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { HeroComp } from "../../model/hero/HeroComp.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import { checkAndInitModel } from "../../model/schema/check.ts";
import { PlayerModelInfo } from "../../model/schema/PlayerModelInfo.ts";
import type { OtherPlayer } from "../../net/answers.ts";

/** Robots are numbered from here on; other players' heroes have so much added to their own number. */
const FIRST_UID = 1000;
const MOST_HEROES = 3;
/** Robots borrow the set-up of this vocation. */
const ROBOT_VOCATION = 1;
const OFFER_SECONDS = 3;

/** The offer of a skill that another player's hero may cast. */
export interface GuestSkillOffer {
  caster: Unit;
  skillID: number;
  showTime: number;
}

/** The heroes in a world who aren't the player's: robots and other players' heroes. */
export class OtherHeroMgr {
  static readonly inst = new OtherHeroMgr();

  private robotUID = FIRST_UID;
  private readonly robots = new Map<number, Hero>();
  private readonly others = new Map<number, Hero>();
  otherHeroTgSkillInfos: GuestSkillOffer[] = [];

  private constructor() {}

  /** The hero of a robot's row. */
  getOneHeroRobotDateByCFG({ id, level, sex, nickName, weaponId, skillIds, equips }: Row<"robot">): Hero {
    const hero = GuestHero.make({
      uid: this.robotUID++,
      vocation: ROBOT_VOCATION,
      level,
      sex: sex ? HeroSexEnum.Male : HeroSexEnum.None,
      name: nickName,
      att: DBC.robot.need(id).att,
      equip: Object.fromEntries(equips.map((cid, position) => [position, makeGuestEquip(Number(cid))])),
      skills: skillIds.map(([cid, skillLevel]) => ({ cid, level: skillLevel })),
      weapon: weaponId,
    });
    hero.cid = id;
    this.robots.set(hero.uid, hero);
    return hero;
  }

  /** The strongest of another player's heroes, as the server tells of him. */
  getHerosByData(other: Pick<OtherPlayer, "hero">): Hero[] {
    if (!(other.hero instanceof HeroComp)) checkAndInitModel(other, PlayerModelInfo);
    const { heros } = other.hero;
    const strongest = Object.values(heros).sort((a, b) => b.fight - a.fight);
    return strongest.slice(0, MOST_HEROES).map(({ uid, cid, level, sex, name, equip: { slots } }) => {
      const worn = Object.entries(slots).flatMap(([position, { equip }]) => (equip ? [[position, equip]] : []));
      const hero = GuestHero.make({
        uid: FIRST_UID + uid,
        vocation: cid,
        level,
        sex,
        name,
        att: DBC.heroVocation.need(cid).att,
        equip: Object.fromEntries(worn),
      });
      this.others.set(hero.uid, hero);
      return hero;
    });
  }

  getRobotByUID(uid: number): Hero | undefined {
    return this.robots.get(uid);
  }
  getOtherHeroByUID(uid: number): Hero | undefined {
    return this.others.get(uid);
  }

  /** Offers the resonance skills of these units. A skill that is offered already is offered for longer. */
  checkOtherHeroTriggerSkill(units: readonly Unit[]) {
    for (const caster of units) {
      if (caster.isDead()) continue;
      for (const { id } of caster.allSkillData.resonanceSkillDatas ?? ([] as SkillDataEntry[])) {
        const known = this.otherHeroTgSkillInfos.find(({ skillID }) => skillID === id);
        if (known) known.showTime = OFFER_SECONDS;
        else this.otherHeroTgSkillInfos.push({ caster, skillID: id, showTime: OFFER_SECONDS });
      }
    }
  }

  /** Forgets the guests of a world. */
  destroy() {
    this.robots.clear();
    this.others.clear();
    this.otherHeroTgSkillInfos = [];
  }
}
