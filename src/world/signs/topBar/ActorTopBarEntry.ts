/*
 * Keeps the bar at one actor's feet in step with his name, health, rage and buffs. show() takes
 * his look from barLook and forgets the powers drawn so far; it runs at construction, on a change
 * of player name and when the main hero changes. update() places the bar and follows the powers
 * frame by frame, while fighting, buffs and level colour wait for a slower look. Health comes into
 * sight through showHealth, which starts a countdown that showWhileFighting runs down.
 */
import { BattleCamp } from "../../../battle/battleTypes.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { getHeroHpSkinPath, HpImageColourType, onGetHPImageResource } from "../../../common/hpImages.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { ease } from "../../../engine/ease.ts";
import { tween } from "../../../engine/Tween.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { hear } from "../../../ui/hear.ts";
import { NewTopBarUI } from "../../../ui/resui/Interface/combat.ts";
import type { Actor } from "../../actor/Actor.ts";
import { ActorSpawnType } from "../../actor/ActorSpawnType.ts";
import { ActorType } from "../../actor/ActorType.ts";
import { stageOf } from "../../objects/stage.ts";
import { worldServices } from "../../services.ts";
import { BuffRow } from "./BuffRow.ts";
import type { BarLook } from "./barLook.ts";
import { barLook, levelColor } from "./barLook.ts";

const SIZE = 0.8;
/** From the actor's feet to the bar's left edge. */
const LEFT = 40;
/** Share of health below which a bar blinks. */
const DANGER = 0.1;
const MELT_MS = 500;
const GLOW_SIZE = [0.6, 1] as const;
/** Who is there and what he suffers from is looked at as often as this, in frames. */
const LOOK_EVERY = 5;

/** In this map the main hero's health stays in sight once a boss has come. */
const DUEL_WITH_BOSS = 300101;

/** Places in the scene. */
const BUFFS_Y = 42;
const BUFFS_BELOW_RAGE_Y = 53;

/**
 * Used as zIndex, so where bars overlap the main hero's lies above those of friends, and theirs
 * above the rest.
 */
enum Depth {
  Others = 0,
  Friends = 100,
  MainHero = 9999,
}

/** Name, health, rage and buffs of one fighter, at his feet. */
export class ActorTopBarEntry extends NewTopBarUI {
  private look: BarLook;
  private isMainHero = false;
  private hasRage = false;
  /**
   * NaN differs from any number, so the next followPowers is sure to fill the bar, and setHealth
   * knows a first value by it.
   */
  private health = Number.NaN;
  private mostHealth = 0;
  private rage = Number.NaN;
  private isFullOfRage = false;
  private frames = 0;
  /** Seconds that the health still shows. */
  private healthTime = 0;
  private isBlinking = false;
  /** His health is shown whether he fights or not. */
  private isHeldOpen = false;
  private readonly buffs: BuffRow;
  /** As a staged story wants it. */
  private wished?: { health: boolean; name: boolean } = undefined;

  constructor(
    readonly actor: Actor,
    private readonly unit: Unit,
  ) {
    super();
    this.buffs = new BuffRow(this.list_buff);
    this.bufferhpbar.skin = onGetHPImageResource(HpImageColourType.hp_temp);
    this.img_barBg.visible = false;
    this.lab_hp.hasReadySigns = true;
    this.show();
    hear(this, Rezirevaro.Evt.SET_PLAYER_NAME, this.show);
    hear(this, Rezirevaro.Evt.OPEN_CHAPTER_BOSSHPUI, this.openBossHp);
  }

  // ---- who he is

  private show() {
    const { actor, unit } = this;
    this.isMainHero = actor.world.getMainHeroActor() === actor;
    this.look = barLook(actor, unit, this.isMainHero);
    const { name, color, isNameOnly, tag, level } = this.look;
    const isFriend = actor.type === ActorType.Hero || unit.camp === BattleCamp.Hero;
    this.zIndex = this.isMainHero ? Depth.MainHero : isFriend ? Depth.Friends : Depth.Others;
    this.lab_name.text = name ?? "";
    if (color) this.lab_name.color = color;
    this.img_name.visible = !!name && (this.wished?.name ?? true);
    this.box_com.visible = !isNameOnly;
    // A name without a bar has room to be read.
    const size = isNameOnly ? 1 : SIZE;
    this.box.scale.set(size);
    // The entry stands LEFT before the actor, so this puts the middle of the box back on him: a
    // width of 100 at 0.8 gives 40 - 50 * 0.8 = 0, and a middle at 40.
    this.box.x = LEFT - (this.box.width / 2) * size;
    this.img_monsterTag.visible = !!tag;
    if (tag) Object.assign(this.img_monsterTag, tag);
    this.img_lv.visible = !!level;
    this.lab_lv.text = `${level ?? ""}`;
    const hero = this.isMainHero ? clientPlayer()?.hero.getHero(actor.typeID) : undefined;
    this.hasRage = (hero?.artifacts.getStarTotal() ?? 0) > 0;
    this.img_rageBg.visible = false;
    this.isHeldOpen = false;
    this.list_buff.y = this.hasRage ? BUFFS_BELOW_RAGE_Y : BUFFS_Y;
    // The next frame then sets the bar outright, without melting and without bringing it into
    // sight.
    this.health = this.rage = Number.NaN;
  }

  private openBossHp() {
    // Holds until show() runs again, which clears it.
    this.isHeldOpen = this.isMainHero && stageOf(this.actor.world)?.instanceCFG.id === DUEL_WITH_BOSS;
  }

  /**
   * Health comes first here, though the actor's isNameHpVis has the name first; the manager swaps
   * them. The wish is stored because show() and the slower look set visibility anew and would undo
   * it.
   */
  setNameAndHpParam(health: boolean, name: boolean) {
    this.wished = { health, name };
    this.box.visible = this.img_barBg.visible = health;
    this.img_name.visible = name && !!this.look.name;
  }

  // ---- a frame

  /** @param isCrowded there is no room for numbers */
  update(dt: number, isCrowded = false) {
    const { actor } = this;
    this.visible = actor.visible;
    // Buffs take their place.
    this.lab_hp.visible = !!this.look.hasNumbers && !isCrowded && !this.list_buff.visible;
    this.pos(actor.x - LEFT, actor.y);
    // Scenery breaks without a bar.
    if (actor.isWood) return;
    if (!this.look.isNameOnly) this.followPowers();
    // The count is read before it grows, so calls 0, 5 and 10 pass, and a new bar gets its full
    // look in its first update.
    if (this.frames++ % LOOK_EVERY > 0) return;
    if ((actor.world.getMainHeroActor() === actor) !== this.isMainHero) this.show();
    this.box.visible = actor.spawnType !== ActorSpawnType.Spawning && (this.wished?.health ?? true);
    if (this.look.isNameOnly) return;
    // The countdown moves only on these looks, so one frame's dt stands for five: 0.016 counts as
    // 0.08 seconds.
    this.showWhileFighting(dt * LOOK_EVERY);
    this.buffs.show(this.unit);
    if (this.look.level) this.lab_lv.color = levelColor(this.unit);
    this.box_com.visible = !worldServices.story?.isPlay;
  }

  private showWhileFighting(dt: number) {
    const { actor, unit, isMainHero } = this;
    const isFighting = isMainHero ? unit.hatred.count > 0 : !!unit.target;
    const isLockedIn = !!actor.level.fixRect && actor.type === ActorType.Hero;
    if (isFighting || isLockedIn || this.isHeldOpen) this.showHealth();
    else this.healthTime -= dt;
    this.img_barBg.visible = this.healthTime > 0 && (this.wished?.health ?? true);
    this.img_rageBg.visible = this.img_barBg.visible && this.hasRage;
  }

  private showHealth() {
    this.healthTime = GG.Setting.ACTOR_NEWTOPBAR_HP_HIDE_TIME / 1000;
    this.img_barBg.visible = true;
  }

  private followPowers() {
    const { power } = this.unit;
    const health = power.get(PowerType.HEALTH);
    const most = power.max(PowerType.HEALTH);
    if (health !== this.health || most !== this.mostHealth) this.setHealth(health, most);
    const rage = power.get(PowerType.RAGE);
    if (this.hasRage && rage !== this.rage) {
      this.rage = rage;
      // A divisor of at least 1 keeps a maximum of 0 from dividing by zero. The cap makes overfull
      // rage exactly 1, which is what glow() is asked for: 120 of 100 gives 1.
      const share = Math.min(1, rage / Math.max(1, power.max(PowerType.RAGE)));
      this.img_rage.scaleX = share;
      void this.glow(share === 1);
    }
  }

  /**
   * Acts only when fullness flips. The flag is set before the wait, so that once the light is
   * loaded the check can tell whether the rage was spent or the box destroyed meanwhile; then
   * nothing is added. When rage is no longer full, the old light goes and nothing is loaded.
   */
  private async glow(isFull: boolean) {
    if (isFull === this.isFullOfRage) return;
    this.isFullOfRage = isFull;
    const box = this.img_rage.childByName("btn_effBox");
    box?.destroyChildren();
    const template = isFull && (await this.actor.world.templetCache.load(resPaths.RES_TOPBAR_RAGR_EFF));
    if (!box || !template || !this.isFullOfRage || box.destroyed) return;
    const light = box.addChild(template.build());
    light.scale.set(...GLOW_SIZE);
    light.play(0, true);
  }

  private setHealth(health: number, most: number) {
    // Has to be read before this.health is overwritten below.
    const isFirst = Number.isNaN(this.health);
    // 30 of 120 gives 0.25, 150 of 120 gives 1, and a maximum of 0 gives an empty bar.
    const share = most > 0 ? Math.min(1, Math.max(0, health / most)) : 0;
    this.health = health;
    this.mostHealth = most;
    this.hpbar.scaleX = share;
    this.hpbar.skin = this.isFriend ? getHeroHpSkinPath(share) : onGetHPImageResource(HpImageColourType.monsterHp);
    // Rounded up, so somebody with 0.4 left reads 1 and not 0.
    this.lab_hp.text = `${Math.ceil(health)} / ${most}`;
    if (isFirst) this.bufferhpbar.scaleX = share;
    else {
      // What was lost melts away behind.
      tween(this.bufferhpbar, { scaleX: share }, MELT_MS, { ease: ease.circInOut, replace: true });
      // Healing or a new maximum brings the bar into sight just as a blow does.
      this.showHealth();
    }
    // 5 of 100 blinks, 10 of 100 does not, and at 0 the blinking ends.
    this.blink(share < DANGER && health > 0);
  }

  /**
   * Wider than the test in show(): an NPC outside the hero camp has the friendly skin here, but
   * the depth of Others.
   */
  private get isFriend(): boolean {
    const { type } = this.actor;
    return type !== ActorType.Monster || this.unit.camp === BattleCamp.Hero;
  }

  private blink(on: boolean) {
    // setHealth calls this at each change of health, and play(0) would start the animations over
    // every time.
    if (on === this.isBlinking) return;
    this.isBlinking = on;
    for (const animation of [this.ani1, this.ani2]) {
      if (on) animation.play(0, true);
      else animation.stop();
    }
  }
}
