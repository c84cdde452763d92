/*
 * Computes from the player's data, from redSources and from the server's mail whether each dot is
 * on, and sends the result by event to RedHitsMgr, which keeps the states. The first read of inst
 * runs nearly all rules once; after that a rule runs only when somebody calls it. Rules set the
 * lowest dots, and some then read a higher dot back to pass its state on, so the order inside them
 * matters. RedHitsMgr must be listening and the player must be there before inst is first read.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { LocalStorageKey } from "../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../common/LocalStorageMgr.ts";
import { FunOpen } from "../../common/names/FunOpen.ts";
import { Sign } from "../../common/names/Sign.ts";
import { DBC } from "../../config/DBC.ts";
import { dailyStageKind } from "../../model/chapters/StoryInstanceComp.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import { DayResetDictType } from "../../model/days/dayResetTypes.ts";
import { AddType } from "../../model/equip/AddType.ts";
import { compareEquipByHeroData } from "../../model/equip/betterGear.ts";
import { EquipIdentify } from "../../model/equip/EquipIdentify.ts";
import { EquipPos } from "../../model/equip/EquipPos.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { CabinType, HomeGetType } from "../../model/home/homeTypes.ts";
import { hasDishes } from "../../model/home/kitchen.ts";
import type { Item } from "../../model/item/Item.ts";
import { ItemUseType } from "../../model/item/ItemUseType.ts";
import type { GuideDatas } from "../../model/quest/questRecords.ts";
import { isDone } from "../../model/quest/questRecords.ts";
import { TaskState } from "../../model/quest/questTypes.ts";
import { now } from "../../model/util/TimeUtil.ts";
import { isHandled } from "../../net/mails.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { pushServices } from "../../net/STCMgr.ts";
import { EQUIP_POSITIONS, RedEm, redNamed } from "./RedEm.ts";
import { redSources } from "./redSources.ts";

/** Places of composed gear, as they are numbered. */
const COMPOSED = [
  EquipPos.Head,
  EquipPos.Chest,
  EquipPos.Hands,
  EquipPos.Waist,
  EquipPos.Feet,
  EquipPos.Neck,
  EquipPos.Wrist,
];

/**
 * Ids of game functions. While one is closed, the dots that depend on it are held off, or, for
 * TASKS, left as they are.
 */
const EXP_STORE = 40;
const HOME_SHIP = 45;
const IDENTIFY = 48;
const TASKS = 50;
const DAILY_MAPS = 51;
/**
 * Stages count from 1, their dots from 0: stage 1 lights task_Daily_item_0.
 */
const ACTIVITY_STAGES = [1, 2, 3, 4, 5];

/** Works out which red dots are on. Whoever changes something calls the rule that belongs to it. */
export class RedRefreshMgr {
  private static _inst?: RedRefreshMgr;

  static get inst(): RedRefreshMgr {
    if (!RedRefreshMgr._inst) {
      const inst = new RedRefreshMgr();
      // Kept before init() runs, so that a rule which reads inst on the way gets this object and
      // doesn't start a second one.
      RedRefreshMgr._inst = inst;
      inst.init();
      // Mail is asked for once now and again whenever the push service calls this. It stays out of
      // init() because it needs the server.
      pushServices.email = () => void inst.email();
      pushServices.email();
    }
    return RedRefreshMgr._inst;
  }

  /**
   * Read from NetMgr at each use and never stored, so the rules follow when the client gets
   * another player.
   */
  private get player() {
    return NetMgr.inst.player;
  }
  private get heroes(): Hero[] {
    return Object.values(this.player.hero.heros);
  }

  init() {
    this.heroLvUp();
    this.skill();
    this.sign();
    this.bag();
    this.pet();
    this.dailyMap();
    this.ship();
    this.task();
    this.friend();
  }

  /**
   * Ids that are undefined stop here, which lets callers pass on what redNamed() didn't find.
   */
  setRedState(em: number | undefined, visible: boolean) {
    if (em !== undefined) E.event(Evt.UI_RED_SET_STATE, this, [em, visible]);
  }

  /** By the name of a dot. Names that no dot has are left out: a sixth hero, a sixth box. */
  private show(name: string, visible: boolean) {
    this.setRedState(redNamed(name), visible);
  }
  /**
   * False for an unknown name too, and when nobody answers the event.
   */
  private isOn(name: string): boolean {
    return E.get(Evt.UI_RED_GET_STATE, this, [redNamed(name)]) ?? false;
  }
  /** Tells everybody above a dot once more. */
  private resend(name: string) {
    this.show(name, this.isOn(name));
  }

  // ---- heroes

  /** Both on the heroes' own pages and at the store of experience, which gives them levels too. */
  heroLvUp() {
    const isStoreOpen = this.player.functionOpen.isFunctionOpen(EXP_STORE);
    // The store's dots go by the hero's row in the list, counted from 0, while the dots on the
    // heroes' pages go by uid. The two need not agree.
    for (const [row, hero] of this.heroes.entries()) {
      const [canLevelUp] = hero.canLevelupFromExp();
      const [canRankUp] = hero.canRankup();
      this.show(`hero_lvUp${hero.uid}`, canLevelUp);
      this.show(`hero_rank${hero.uid}`, canRankUp);
      this.setRedState(RedEm.exp_lvUp + row, isStoreOpen && canLevelUp);
      this.setRedState(RedEm.exp_rankUp + row, isStoreOpen && canRankUp);
    }
  }

  skill() {
    for (const { uid, level, skill } of this.heroes) {
      for (const [slot, one] of Object.entries(skill.skills)) {
        // A skill not learned yet whose row hides the button must not light a dot, since there
        // would be nothing to press.
        const isHidden = one.level === 0 && one.getLevelCfg()?.isHideLvUpBtn;
        this.show(`hero_skill_${uid}_${slot}`, !isHidden && one.checkCanLevelup(level)[0]);
      }
      // Only after all slots are set, because hero_skill takes its state from them and bag_hero()
      // reads it.
      this.resend(`hero_skill${uid}`);
      this.resend(`hero_hero${uid}`);
      this.bag_hero(uid);
    }
  }

  bag() {
    for (const hero of this.heroes) {
      for (const position of EQUIP_POSITIONS) {
        const worn = hero.equip.getSlot(position).equip;
        // An empty slot has nothing to level up and counts as off.
        const canGrow = worn?.canLevelup(AddType.equipLevelup, hero.level)[0] ?? false;
        this.show(`hero_equip_pos_${hero.uid}_${position}`, canGrow);
      }
      this.bag_equip(hero);
      this.bag_Item(hero);
      // The dots below were set just above, so the state read here is the new one. bag_hero()
      // comes last because it reads hero_bag.
      this.resend(`hero_bag${hero.uid}`);
      this.resend(`hero_hero${hero.uid}`);
      this.bag_hero(hero.uid);
    }
  }

  bag_equip(hero: Hero) {
    const isBetter = redSources
      .equipment?.(hero)
      .some((item) => compareEquipByHeroData(hero, item.getEquipCfg()!.pos, item) && this.canComeToWear(hero, item));
    this.show(`hero_bag${hero.uid}_equip`, isBetter ?? false);
  }

  /** At once, or as soon as he has identified it. */
  private canComeToWear({ uid }: Hero, { uid: item, equip }: Item): boolean {
    // Whatever needs no identifying is judged by the ordinary check for putting it on. The rest
    // needs the function to be open and the first value of checkCanMakeEntrys() to be true.
    if (!equip || equip.identify !== EquipIdentify.HaveNot) return this.player.item.canPutOnEquip(uid, item)[0];
    return this.player.functionOpen.isFunctionOpen(IDENTIFY) && equip.checkCanMakeEntrys()[0];
  }

  bag_Item(hero: Hero) {
    const boxes: number[] = [ItemUseType.BoxSelectOne, ItemUseType.BoxRandomOne];
    // Without a source the result is undefined, which is sent as off.
    const hasBox = redSources.usables?.(hero).some((item) => boxes.includes(item.getCfg()!.useType));
    this.show(`hero_bag${hero.uid}_item`, hasBox ?? false);
  }

  bag_materials(hero: Hero) {
    this.show(`hero_bag${hero.uid}_materials`, false);
  }

  bag_hero(uid: number) {
    // RedRegister hangs hero_skill and hero_bag under main_skill and main_bag, not under
    // hero_hero, so their states are joined here by hand.
    this.show(`hero_hero${uid}`, this.isOn(`hero_skill${uid}`) || this.isOn(`hero_bag${uid}`));
  }

  /** What can be composed for a place, by the place's number. */
  getEquipCids(index: number): number[] {
    // A number outside the list becomes EquipPos.None, and the result is then the gear whose row
    // has that position.
    const position = COMPOSED[index] ?? EquipPos.None;
    return DBC.equipCompose.keys().filter((cid) => DBC.equip.get(cid)?.pos === position);
  }

  // ---- everything else

  /** The daily maps that can still be played today. */
  dailyMap() {
    const { functionOpen, dayReset, vip } = this.player;
    // Plays are summed over all kinds before they are compared: 2 allowed and 1 used in one kind,
    // 1 and 1 in another, make 3 > 2, so the dot is on.
    let allowed = 0;
    let used = 0;
    for (const kind of functionOpen.isFunctionOpen(DAILY_MAPS) ? GG.DailyLevelMapArr : []) {
      const weakest = redSources.dailyMaps?.(kind)[0];
      // The weakest map decides for its whole kind. If it has a map before it without a star, the
      // kind counts neither as allowed nor as used.
      if (!weakest || (weakest.prevID > 0 && this.getStar(LevelDifficulty.Easy, weakest.prevID) <= 0)) continue;
      const key = dailyStageKind(weakest.subType);
      // Keys start at 1 and the list at 0, so key 3 reads the third entry.
      allowed += vip.getCfg()?.dailyStageTimes[key - 1] ?? 0;
      used += dayReset.getDictValue(DayResetDictType.DailyStage, key);
    }
    this.setRedState(RedEm.main_dailyLeveMap, allowed > used);
  }

  /** Dishes that wait in the kitchens of the home ship. */
  ship() {
    const { functionOpen, home } = this.player;
    const kitchens = Object.values(home.getCabinAndSoltByType(CabinType.Kitchen, HomeGetType.PutOn));
    this.setRedState(RedEm.main_ship, functionOpen.isFunctionOpen(HOME_SHIP) && kitchens.some(hasDishes));
  }

  sign() {
    const { SIGN } = Sign.SignState;
    const { LIGHT } = Sign.BoxState;
    // Days are consecutive ids from sign_render on, boxes are names from 1 on. Without a source
    // nothing is sent and the dots keep their state.
    redSources.signDays?.().forEach((state, day) => void this.setRedState(RedEm.sign_render + day, state === SIGN));
    redSources.signBoxes?.().forEach((state, box) => void this.show(`sign_signDay${box + 1}`, state === LIGHT));
  }

  /** A new day has days of its own to sign. */
  update() {
    const { dayReset } = this.player;
    // Compared before dayReset.update(), so the check sees the reset time as it stood.
    if (now() >= dayReset.resetTime) this.sign();
    dayReset.update();
  }

  /** Whether the bag's food would make the fighting pet grow. */
  pet() {
    const { pets, usePet } = this.player.pet;
    // With no pet in use the need is 0, and the test below keeps the dot off however much food
    // there is.
    const needed = pets[usePet]?.levelUpNeedExp() ?? 0;
    let food = 0;
    for (const item of redSources.bag?.() ?? []) {
      const { useType, useParam } = item.getCfg()!;
      if (useType === ItemUseType.PetFood) food += useParam * item.num;
    }
    this.setRedState(RedEm.main_pets, needed > 0 && food > needed);
  }

  async task() {
    // Any answer but true, also none at all, ends the rule and leaves the task dots as they were.
    if (E.get(FunOpen.Evt.FUNOPEN_CHECK_FUNC_IS_OPEN, this, [TASKS]) !== true) return;
    const { guide } = this.player;
    for (const stage of ACTIVITY_STAGES) {
      this.show(`task_Daily_item_${stage - 1}`, guide.canGetActivesReward(stage)[0]);
    }
    // The rule pauses here and at the achievements, so callers that don't await it go on before
    // the later dots are set.
    const daily = (await redSources.dailyTasks?.()) ?? [];
    // The player's own record must say Received as well. A task without a record doesn't count.
    const isReceived = ({ guideId }: GuideDatas) => guide.everyDayTask[guideId]?.state === TaskState.Received;
    this.setRedState(
      RedEm.task_Daily_cell,
      daily.some((task) => isReceived(task) && isDone(task)),
    );
    const achievements = (await redSources.achievements?.()) ?? [];
    this.setRedState(RedEm.task_Achieve, achievements.some(isDone));
    const isWaiting = (quests?: () => readonly GuideDatas[]) => quests?.().some(isDone) ?? false;
    // These two hold records with a state of their own, so they are compared with Complete and not
    // passed to isDone().
    const wishes = [guide.suitTask, guide.decrateTask].flatMap((tasks) => Object.values(tasks));
    this.setRedState(
      RedEm.task_CarrierHome,
      wishes.some(({ state }) => state === TaskState.Complete),
    );
    this.setRedState(RedEm.task_Novice, isWaiting(redSources.novices));
    this.setRedState(RedEm.task_Hero, isWaiting(redSources.heroTasks));
    this.setRedState(RedEm.task_Adventure, isWaiting(redSources.adventures) || (redSources.hasGift?.() ?? false));
  }

  /** Whether a letter waits to be read or emptied. The server keeps them. */
  async email() {
    // A failed call counts as an empty list, which switches the dot off and keeps the promise from
    // rejecting.
    const mails = await NetMgr.inst.rpc.mail.getInfo().catch(() => []);
    this.setRedState(RedEm.email_oneKey, !mails.every(isHandled));
  }

  mainOnlineRewards(on: boolean) {
    this.setRedState(RedEm.online_rewards_1, on);
  }

  /** Switches a hero's dot off and remembers what he has seen. */
  setRedByDataAndLocalStorage(uid: number, prefix: string, storageKey: string, data: unknown) {
    // A dot that is off is left alone, and nothing is written to storage.
    if (!this.isOn(prefix + uid)) return;
    this.show(prefix + uid, false);
    // The other heroes' entries are copied along: {1: a} becomes {1: a, 2: b} for uid 2.
    this.setLocalStorge(storageKey, { ...this.getLocalStorge(storageKey), [uid]: data });
  }

  getLocalStorge(key: string): Record<string, unknown> {
    return LocalStorageMgr.inst.getJSON(key) ?? {};
  }
  setLocalStorge(key: string, value: unknown) {
    LocalStorageMgr.inst.setJSON(key, value);
  }

  /** Somebody waits for an answer to his application. */
  friend() {
    // The player's id is part of the key, so players on one device don't see each other's
    // applications.
    const applications = LocalStorageMgr.inst.getItem(LocalStorageKey.FrientApply + this.player.pid);
    this.setRedState(RedEm.friend_application, !!applications);
  }

  // ---- told of every change like the others, though no dot depends on these yet

  hero() {}
  strength() {}
  equip() {}

  getStar(difficulty: LevelDifficulty, cid: number): number {
    return this.player.storyInstance.getStar(difficulty, cid);
  }
}
