/*
 * Shows the party during a fight and lets the player switch to another hero by tapping a small
 * head. `refresh` settles who stands where after a change, and `update` then draws the steered
 * hero's bars from his unit frame by frame. Both rely on `uids`, where index 0 is the steered hero
 * and the small heads start at 1. A switch starts a wait, which `update` counts down and passes on
 * to the heads, and `onListSelect` refuses taps until it is over.
 */
import { PowerType } from "../../../../battle/unit/PowerType.ts";
import type { Unit } from "../../../../battle/unit/Unit.ts";
import { E } from "../../../../common/E.ts";
import { Evt } from "../../../../common/Evt.ts";
import { GG } from "../../../../common/GameGlobal.ts";
import { Lang } from "../../../../config/DB.ts";
import { clock } from "../../../../engine/Clock.ts";
import type { Image } from "../../../../engine/controls/Image.ts";
import { getFightHigherHero } from "../../../../model/hero/getFightHigherHero.ts";
import { clientPlayer } from "../../../../model/player/rootPlayer.ts";
import type { HandControl85UI } from "../../../../ui/resui/Interface/handcontrol.ts";
import { ActorType } from "../../../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../../../world/actor/slots.ts";
import { current } from "../../../../world/current.ts";
import { BuffRow } from "../../../../world/signs/topBar/BuffRow.ts";
import { WorldType } from "../../../../world/WorldType.ts";
import { getHeroActorHeadIconUrl } from "../../../heroes/resourcePaths.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { HeroIconView } from "./HeroIconView.ts";
import { greatSkillOf, shareOf } from "./powers.ts";

export type HeadsView = Pick<
  HandControl85UI,
  | "box_hero_0"
  | "box_hero_1"
  | "box_hero_2"
  | "hpbar"
  | "bufferhpbar"
  | "lab_hpText"
  | "lab_lv"
  | "img_rage"
  | "img_rageBg"
  | "list_buffIcon"
  | "anim_hp"
>;

/**
 * In other worlds `refresh` hides the large head, and that alone makes `update` return early.
 */
const WORLDS = [WorldType.Rezirevaro, WorldType.bossLevel, WorldType.worldBoss];
const CLOSE_TO_DEATH = 0.1;
/** Share of the lost health that the pale bar gives up in a second. */
const FADE = 3;

/**
 * Undefined when the hero has no actor in this world or the actor has no unit. Sorting and tapping
 * both count that as dead.
 */
const unitOf = (uid: number): Unit | undefined =>
  current.world?.actors.find(({ type, typeID }) => type === ActorType.Hero && typeID === uid)?.getComp(BattleUnitSlot)
    ?.unit;

/** The heads of the party: the steered hero with all that he has, and those who can take his place. */
export class HandControlUIMgr {
  private readonly heads: HeroIconView[] = [];
  private readonly buffs: BuffRow;
  /** In the order of the heads. */
  private uids: readonly number[] = [];
  /**
   * Starts at 0, so the first `refresh` already takes the hero for a new one and starts the wait
   * as well.
   */
  private steered = 0;
  private unit?: Unit;
  /** Milliseconds until the player may lead another one. */
  private _curChangeHeroCD = 0;

  constructor(private readonly view: HeadsView) {
    this.buffs = new BuffRow(view.list_buffIcon, 0.8);
    for (const [i, box] of this.places.entries()) box.on("click", () => this.onListSelect(i + 1));
  }

  private get places() {
    return [this.view.box_hero_1, this.view.box_hero_2];
  }

  /** Somebody else is steered, or somebody has fallen or risen. */
  refresh() {
    const hero = current.world?.getMainHeroActor();
    this.view.box_hero_0.visible = !!hero && WORLDS.includes(current.type);
    if (!hero || !WORLDS.includes(current.type)) return;
    this.uids = this.sortHeroes(hero.typeID);
    this.unit = hero.getComp(BattleUnitSlot)?.unit;
    for (const [i, place] of this.places.entries()) {
      const uid = this.uids[i + 1];
      place.visible = uid !== undefined;
      if (!uid) continue;
      // A head is built the first time its place is needed and then reused, so later refreshes
      // only give it another hero.
      this.heads[i] ??= place.addChild(new HeroIconView());
      this.heads[i].control.setData(uid, unitOf(uid), PowerType.RAGE);
    }
    // Only a real change of hero may get through here. A refresh because somebody fell would
    // otherwise start the wait again.
    if (hero.typeID !== this.steered) this.showSteered(hero.typeID);
    this.showLevel();
  }

  /** The steered one leads, also on the next map, and the fallen come last. */
  private sortHeroes(steered: number): readonly number[] {
    // This is the array of the shared battle data itself, and the sort below reorders it in place.
    // That is how the order outlasts this map.
    const ofFight = current.world?.mode?.battleShared?.battleHeroUids ?? [];
    const uids = current.type === WorldType.worldBoss ? getFightHigherHero() : ofFight;
    // The sort is stable, so heroes of equal rank keep their order: [1, 2, 3] with 2 steered
    // becomes [2, 1, 3], and if 1 has fallen, [2, 3, 1].
    const rank = (uid: number) => (uid === steered ? 0 : (unitOf(uid)?.isDead() ?? true) ? 2 : 1);
    return uids.sort((a, b) => rank(a) - rank(b));
  }

  private showSteered(uid: number) {
    const { box_hero_0, bufferhpbar } = this.view;
    this.steered = uid;
    box_hero_0.childByName<Image>("img_icon")!.skin = getHeroActorHeadIconUrl(uid);
    // With the pale bar at 0 the next frame finds no lost health and sets it straight to the new
    // hero's share. Otherwise it would fade down from the health of the one before.
    bufferhpbar.scaleX = 0;
    this._curChangeHeroCD = GG.Setting.SWITCH_MAIN_HERO_TIME;
  }

  showLevel() {
    this.view.lab_lv.text = `${clientPlayer()?.hero.getHero(this.steered)?.level ?? 1}级`;
  }

  // ---- each frame

  /** @param isRunning whether time passes in the world */
  update(isRunning: boolean) {
    const { view, unit } = this;
    if (!view.box_hero_0.visible || !unit) return;
    this.showHealth(unit);
    view.img_rage.scaleX = shareOf(unit, PowerType.RAGE);
    view.img_rageBg.visible = greatSkillOf(unit) !== undefined;
    this.buffs.show(unit);
    // The frame that reaches 0 still tells the heads, and only later frames return here. While the
    // world stands still the wait does too.
    if (this._curChangeHeroCD === 0 || !isRunning) return;
    this._curChangeHeroCD = Math.max(0, this._curChangeHeroCD - clock.delta);
    for (const head of this.heads) head.control.curChangeHeroCD = this._curChangeHeroCD;
  }

  private showHealth({ power }: Unit) {
    const { lab_hpText, hpbar, bufferhpbar, anim_hp } = this.view;
    const [health, max] = [power.get(PowerType.HEALTH), power.max(PowerType.HEALTH)];
    const share = health / (max || 1);
    lab_hpText.text = `${Math.ceil(health)} / ${Math.ceil(max)}`;
    hpbar.skin = GG.getHeroHpSkinPath(share);
    hpbar.scaleX = share;
    const lost = bufferhpbar.scaleX - share;
    // The bar loses a part of the remaining gap, so it slows down as it closes in. From a gap of
    // 0.4, a frame of 16 ms takes 0.0192 and leaves 0.3808. `Math.max` keeps a frame longer than a
    // third of a second from pushing it below the true share, and lets it jump up at once after
    // healing.
    bufferhpbar.scaleX = share + Math.max(0, lost - (lost * FADE * clock.delta) / 1000);
    const isDying = share > 0 && share < CLOSE_TO_DEATH;
    // Played only when it isn't running yet, as a call in each frame would keep it at its start. A
    // share of exactly 0.1 doesn't pulse, nor does 0.
    if (isDying && !anim_hp.isPlaying) anim_hp.play(0, true);
    else if (!isDying && anim_hp.isPlaying) anim_hp.gotoFrame(0);
  }

  // ---- another hero

  /** @param index of the head; 0 is the steered hero */
  onListSelect(index: number) {
    const hand = HandCtrlMgr.inst;
    const uid = this.uids[index];
    // These refusals are silent; only a tap that comes too early gets a notice.
    if (!uid || !hand.isEnableMove || !hand.isCanHandler || (unitOf(uid)?.isDead() ?? true)) return;
    if (this._curChangeHeroCD > 0) E.eventParam(Evt.TIP_NOTICE, this, Lang("click_frequently"));
    else hand.changeHandleHeroAndReplace(uid);
  }
}
