import { GG } from "../../common/GameGlobal.ts";
import { random } from "../../common/random.ts";
import type { Actor } from "../actor/Actor.ts";

type Bosses = [first?: Actor, second?: Actor];

/** The bosses of a fight that take turns, and the limbs of one that has several. */
export class BranchMonstersComp {
  private readonly bosses: Actor[] = [];
  private readonly limbs: Actor[] = [];
  /** Type ids of those who have had their turn. */
  private readonly picked = new Set<number>();

  addBossBlackboards(boss: Actor) {
    this.bosses.push(boss);
  }

  /** Two whose turn it is. Once nobody is left, all begin anew with the next question. */
  randomBossBlackboard(): Bosses {
    const bosses: Bosses = [this.next(), undefined];
    if (bosses[0]) bosses[1] = this.next();
    else this.picked.clear();
    return bosses;
  }

  randomBossBlackboard01(): Bosses {
    const boss = this.next();
    if (!boss) this.picked.clear();
    return [boss, undefined];
  }

  private next(): Actor | undefined {
    const waiting = this.bosses.filter((boss) => !boss.isRequestDestroy && !this.picked.has(boss.typeID));
    if (waiting.length === 0) return undefined;
    const { typeID } = waiting[Math.floor(random() * waiting.length)];
    this.picked.add(typeID);
    return this.getActorToID(typeID);
  }

  getActorToID(id: number): Actor | undefined {
    return this.bosses.find(({ typeID }) => typeID === id);
  }

  setStoreBossActorLowerData(limb: Actor) {
    if (!this.limbs.some(({ typeID }) => typeID === limb.typeID)) this.limbs.push(limb);
  }

  /** The limbs in the order of their bars, once all are there. */
  getBossActorLowerData(): (Actor | undefined)[] | undefined {
    const order = GG.Setting.SORT_ARR_PLATFORM_POINTS;
    if (this.limbs.length !== order.length) return undefined;
    return order.map((id) => this.limbs.find(({ typeID }) => typeID === id));
  }
}
