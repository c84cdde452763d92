/*
 * Keeps score of the goals of a stage while it is fought and settles them at the end. Combos and
 * deaths arrive as events, boxes and items through calls, and check asks the quest service; what
 * is met lands in the shared map of reached stars. settle then judges survivors and time, which
 * are known only at the end, and returns the list that is reported. destroy has to be called to
 * stop the listening.
 */
import { PowerType } from "../../battle/unit/PowerType.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { StageType } from "../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { worldServices } from "../../world/services.ts";
import type { InstanceBattleComp } from "./InstanceBattleComp.ts";

/**
 * Destructuring yields just the runtime value, so the type of the same name needs its own alias
 * below.
 */
const { ChapterStar } = Rezirevaro;
type ChapterStar = Rezirevaro.ChapterStar;

/** Things of a kind that a star asks for. */
interface Count {
  /**
   * NaN or undefined when the stage doesn't ask for it; a comparison with either is false, so the
   * star stays out of reach.
   */
  wanted: number;
  have: number;
}

/** The stars of a stage: what it asks for, and what has been reached. */
export class StageStars {
  /** In the order in which they were reached, with the number that did it. */
  readonly reached = new Map<ChapterStar, number>();
  /**
   * Stars the stage asks for with their raw parameters; a star missing here can't be reached.
   */
  private readonly asked: [star: ChapterStar, param: string][];
  /** Monsters of the named group that still live. */
  private leftOfGroup: number[];
  private readonly boxes: Count;
  private readonly items: Count & { cid: number };
  private readonly isMainLine: boolean;
  /**
   * Guards against adding the finds of earlier runs a second time, as check may be called
   * repeatedly.
   */
  private isCounted = false;
  private readonly listening = new Listening(this);

  constructor(
    private readonly mode: InstanceBattleComp,
    { storyStar, starParams, type }: Row<"storyInstanceEasyChapter">,
  ) {
    this.isMainLine = type === StageType.trunk;
    // Zeros are dropped only after pairing by index, so parameters stay with their stars: [1, 0,
    // 3] with ["", "", "1"] gives [1, ""] and [3, "1"].
    this.asked = storyStar.flatMap((star, i) => (star ? [[star, starParams[i] ?? ""]] : []));
    // A copy, because onDeath removes entries and would otherwise change the config row itself.
    this.leftOfGroup = [...(DB.SeedGroupJson.get(Number(this.param(ChapterStar.KillSeedGroup)))?.typeids ?? [])];
    this.boxes = { wanted: Number(this.param(ChapterStar.OpenRewardBox)), have: 0 };
    // A parameter such as "12_3" means three of item 12.
    const [cid, wanted] = (this.param(ChapterStar.CollectItems) ?? "").split("_").map(Number);
    this.items = { cid, wanted, have: 0 };
    this.listening
      .on(Rezirevaro.Evt.UPDATE_COMBO_COUNT, this.onCombo)
      .on(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, this.onDeath);
  }

  destroy() {
    this.listening.end();
  }

  /**
   * Undefined means not asked for, while an empty string is a star without a parameter; reach
   * relies on that difference.
   */
  private param(star: ChapterStar): string | undefined {
    return this.asked.find(([asked]) => asked === star)?.[1];
  }

  private reach(star: ChapterStar, by: number) {
    if (this.isMainLine && this.param(star) !== undefined) this.reached.set(star, by);
  }

  private onCombo(count: number) {
    const wanted = Number(this.param(ChapterStar.ComboCount));
    // The first count that suffices is kept, so a longer combo later doesn't replace it.
    if (wanted && count >= wanted && !this.reached.has(ChapterStar.ComboCount)) {
      this.reach(ChapterStar.ComboCount, count);
    }
  }

  private onDeath(actor: Actor) {
    const group = Number(this.param(ChapterStar.KillSeedGroup));
    const tid = actor.getComp(BattleUnitSlot)?.unit?.tid ?? -1;
    if (!group || this.mode.battleShared.getCreateContext(tid)?.seedGroupID !== group) return;
    const at = this.leftOfGroup.indexOf(actor.typeID);
    // One entry goes per death, so a type listed twice has to fall twice: [100, 100, 101] needs
    // three kills.
    if (at >= 0) this.leftOfGroup.splice(at, 1);
    // Testing at again keeps a monster outside the list from completing a list that is already
    // empty.
    if (at >= 0 && this.leftOfGroup.length === 0) this.reach(ChapterStar.KillSeedGroup, group);
  }

  /** Boxes and coins of a stage are found once, not once in each run: those of earlier runs count. */
  private countEarlierFinds() {
    if (this.isCounted) return;
    this.isCounted = true;
    this.addOpenedBox(this.mode.world.rewardBoxMgr.getOpenRewardBoxNum());
    const { cid } = this.items;
    const isCoin = cid === CurrencyType.Honor || cid === CurrencyType.Diamond;
    // Just these two currencies bring a count from earlier runs; other items start at zero.
    if (isCoin) this.addItem(cid, worldServices.items?.getCurrentRecordNum?.() ?? 0);
  }

  addOpenedBox(num = 1) {
    this.boxes.have += num;
    // Further boxes call reach again, which updates the number but keeps the star's place in the
    // map.
    if (this.boxes.have >= this.boxes.wanted) this.reach(ChapterStar.OpenRewardBox, this.boxes.have);
  }

  addItem(cid: number, num: number) {
    if (cid !== this.items.cid) return;
    this.items.have += num;
    if (this.items.have >= this.items.wanted) this.reach(ChapterStar.CollectItems, this.items.have);
  }

  /** What the display of the goals counts. */
  get counts(): Readonly<{ boxes: Count; items: Count & { cid: number } }> {
    return { boxes: this.boxes, items: this.items };
  }

  get aliveHeroNum(): number {
    // An actor without a unit counts as fallen.
    const isAlive = (actor: Actor) => (actor.getComp(BattleUnitSlot)?.unit?.power.get(PowerType.HEALTH) ?? 0) > 0;
    return this.mode.world.actors.filter((actor) => actor.type === ActorType.Hero && isAlive(actor)).length;
  }

  /** Those that other parts of the game know of. */
  check() {
    this.countEarlierFinds();
    const quest = Number(this.param(ChapterStar.CompleteGuide));
    if (quest && !this.reached.has(ChapterStar.CompleteGuide) && worldServices.quests?.onCheckExperComplete(quest)) {
      this.reach(ChapterStar.CompleteGuide, quest);
    }
  }

  /** The final count. `seconds` is what the fight took. */
  settle(seconds: number): { starNum: number; completeStar: number[] } {
    const alive = this.aliveHeroNum;
    const team = this.mode.battleShared.battleHeroUids.length;
    for (const [star, param] of this.asked) {
      // Built anew for each star because two of the conditions read its own parameter. With a team
      // of two and a parameter of 1, one survivor is enough for DeadNum but not for AllAlive.
      const held: Partial<Record<ChapterStar, [boolean, number]>> = {
        [ChapterStar.Clearance]: [true, 0],
        [ChapterStar.AllAlive]: [alive === team, alive],
        [ChapterStar.DeadNum]: [alive >= team - Number(param), alive],
        [ChapterStar.ClearanceTime]: [seconds <= Number(param), seconds],
      };
      // Stars not in this table keep the result they earned during the fight.
      const [isHeld, by] = held[star] ?? [this.reached.has(star), this.reached.get(star) ?? 0];
      // Setting and deleting overwrite an older verdict, so settle can run again when StageReport
      // repeats a failed report.
      if (isHeld) this.reached.set(star, by);
      else this.reached.delete(star);
    }
    return { starNum: this.reached.size, completeStar: [...this.reached.keys()] };
  }
}
