/*
 * Holds the monsters of a seed group back until a trigger fires or a hero finds them, then stages
 * their entrance and lets them fight. appearInitByTrigger() registers appearances, and offer()
 * matches actors with them and puts them to sleep. Both tirggerAppear() and update() only mark an
 * appearance as triggered; the staging itself is in appear(), which may be called at any time and
 * returns unless all is ready.
 */
import { BattleCamp } from "../../battle/battleTypes.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import { E } from "../../common/E.ts";
import { EventHandler } from "../../common/EventHandler.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { stage } from "../../engine/Stage.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { ActorSpawnType } from "../actor/ActorSpawnType.ts";
import { ActorType } from "../actor/ActorType.ts";
import { BattleUnitSlot, BrainSlot } from "../actor/slots.ts";
import { Patience } from "../flow/Patience.ts";
import type { Part } from "../Mode.ts";
import type { World } from "../World.ts";

const { BossAppearCtrl, StoryMovieViewCtrl } = UI.UICtrlEnum;
/** What opens the film bars. */
const MONSTER = 2;
const { INVINCIBLE, CANT_BE_TARGET } = StateType;

const EFFECTS = "dynamic/datas/effect/scene/";
/** No waking takes longer, in ms. */
const WAKE_MS = 3000;
const FILM_MS = 2000;

/** Those who have been forgotten are found by whoever comes so near. */
const NEAR = 360;
const BESIDE = 170;
const LOOK_SECONDS = 0.5;

/** Monsters of one group who wait until their trigger fires. */
interface Appearance {
  /** Trigger and map. */
  readonly key: string;
  readonly mapIndex: number;
  readonly seedGroupID: number;
  readonly row: Row<"monsterAppear">;
  /** Those who wait. */
  waiting: Actor[];
  /**
   * Stays true once set, so monsters who are created later appear without a second trigger.
   */
  isTriggered: boolean;
  /**
   * Keeps a second staging from starting while the first is awaited. Newcomers gather in `waiting`
   * meanwhile.
   */
  isRunning: boolean;
}

/**
 * Trigger 5 on map 0 gives "5_0". Several appearances may share one key and then start together.
 */
const keyOf = (triggerID: number, mapIndex: number) => `${triggerID}_${mapIndex}`;

/** Lets monsters wait, hidden or asleep, and stages how they appear. */
export class MonsterAppearMgr implements Part {
  private readonly appearances: Appearance[] = [];
  /**
   * Ends the wait for a monster in wakeUp(); entries exist only while that wait lasts.
   */
  private readonly wakeUps = new Map<Actor, () => void>();
  /**
   * Brings in actors made after the registration. Those who are there already are offered by
   * appearInitByTrigger().
   */
  private readonly listening = new Listening(this).on(Rezirevaro.Evt.ACTOR_CREATED, this.offer);
  private readonly nextLook = new PeriodTrigger(LOOK_SECONDS);

  constructor(private readonly world: World) {}

  // ---- before

  /** A trigger stages these, each as [spawner, seed group, appearance]. */
  appearInitByTrigger(triggerID: number, triples: readonly number[][], mapIndex: number) {
    // [1, 201, 2] lets seed group 201 appear by row 2; the spawner isn't looked at. A triple
    // without a row is skipped.
    for (const [, seedGroupID, appearID] of triples) {
      const row = DB.MonsterAppearJson.get(appearID);
      if (!row) continue;
      const key = keyOf(triggerID, mapIndex);
      this.appearances.push({ key, mapIndex, seedGroupID, row, waiting: [], isTriggered: false, isRunning: false });
    }
    for (const actor of this.world.actors) this.offer(actor);
  }

  /** Somebody new may belong to an appearance. */
  private offer(actor: Actor) {
    const unit = this.appearances.length > 0 ? actor.getComp(BattleUnitSlot)?.unit : undefined;
    const context = unit && this.world.mode?.battleShared?.getCreateContext(unit.tid);
    if (!context) return;
    for (const each of this.appearances) {
      if (each.seedGroupID !== context.seedGroupID || each.mapIndex !== context.spawner?.mapIndex) continue;
      // Whoever is Spawning already is left alone, so a monster held by another appearance or in
      // the midst of his staging isn't put to sleep again.
      if (!each.waiting.includes(actor) && actor.spawnType !== ActorSpawnType.Spawning) this.putToSleep(actor, each);
      void this.appear(each);
    }
  }

  private putToSleep(actor: Actor, { row, waiting }: Appearance) {
    waiting.push(actor);
    actor.visible = row.visible;
    actor.isDormancy = row.dormancySwitch;
    actor.spawnType = ActorSpawnType.Spawning;
    actor.enableComp(BrainSlot, false);
    this.shield(actor, true);
    // Whoever has chosen him already would strike at him for ever.
    for (const other of this.world.actors) {
      const unit = other.getComp(BattleUnitSlot)?.unit;
      if (unit?.target?.data === actor) unit.setTarget(undefined);
    }
  }

  private shield(actor: Actor, on: boolean) {
    const state = actor.getComp(BattleUnitSlot)?.unit.state;
    // Lifting is skipped as a whole for monsters whose row says `invincible`, so they keep
    // CANT_BE_TARGET as well.
    if (!on && DB.MonsterJson.get(actor.typeID)?.invincible) return;
    state?.set(INVINCIBLE, on);
    state?.set(CANT_BE_TARGET, on);
  }

  /** Some are found before their trigger fires. */
  update(dt: number) {
    // tick() stands before the check for a pause, so its time goes on while the world is paused.
    if (!this.nextLook.tick(dt).isTriggered || this.world.pause) return;
    const hero = this.world.getMainHeroActor();
    // find() stops at the first match, so one look sets off one appearance at most.
    const found = hero && this.appearances.find((each) => !each.isTriggered && this.isFoundBy(hero, each));
    if (!found) return;
    found.isTriggered = true;
    void this.appear(found);
  }

  /**
   * Whoever sleeps before everybody's eyes wakes when a hero stands beside him, or blows would seem to fail. And no stage
   * is lost for a trigger that never fires: the last ones appear when a hero comes near.
   */
  private isFoundBy(hero: Actor, { row, waiting }: Appearance): boolean {
    const ways = waiting.filter(({ alive }) => alive).map(({ x, y }) => Math.hypot(x - hero.x, y - hero.y));
    // With nobody alive this is the minimum of nothing, Infinity, so an empty appearance is never
    // found.
    const way = Math.min(...ways);
    const isStaged = row.isShowPoster || row.showMovieUI;
    // A visible group without poster or film wakes at a distance of 160 in any case, but at 300
    // only if no other foes are left. Hidden or staged groups need the latter at either distance.
    return (row.visible && !isStaged && way < BESIDE) || (way < NEAR && !this.hasOtherFoes);
  }

  /**
   * Sleepers carry CANT_BE_TARGET from shield(), so groups that are still waiting don't keep each
   * other from being found.
   */
  private get hasOtherFoes(): boolean {
    const foes = this.world.mode?.battleShared?.bf.getUNneutralTargetUnits(BattleCamp.Hero) ?? [];
    return foes.some((unit) => !unit.isDead() && !unit.state.get(CANT_BE_TARGET) && unit.data?.type !== ActorType.Trap);
  }

  // ---- the appearance

  tirggerAppear(triggerID: number, mapIndex: number) {
    for (const each of this.appearances) {
      if (each.key !== keyOf(triggerID, mapIndex)) continue;
      each.isTriggered = true;
      void this.appear(each);
    }
  }

  /** Once all who wait can be seen. Whoever comes later appears after them. */
  private async appear(appearance: Appearance) {
    const { waiting, row } = appearance;
    if (!appearance.isTriggered || appearance.isRunning || waiting.length === 0) return;
    // One skeleton that is still missing holds the whole group back. A look that has failed counts
    // as ready, or the group would wait for ever.
    if (waiting.some(({ skeleton, look }) => !skeleton && !look.hasFailed)) return;
    appearance.isRunning = true;
    // Latecomers go into a new list, while the local `waiting` keeps those of this staging.
    appearance.waiting = [];
    const release = row.isShowPoster || row.showMovieUI ? this.world.hold() : undefined;
    const film = row.showMovieUI ? await this.beginFilm() : undefined;
    try {
      const monsters = waiting.filter(({ alive }) => alive);
      for (const monster of monsters) this.show(monster, row);
      if (row.wakeUpSwitch) await this.wakeUp(monsters);
      if (row.isShowPoster && monsters[0] && this.world.running) await this.showPoster(monsters[0], row);
    } finally {
      // This part runs even if waking or the poster throws; otherwise the monsters would stay
      // shielded and without a brain.
      film?.onClose();
      release?.();
      if (this.world.running) this.beginFight(waiting);
      appearance.isRunning = false;
    }
    // Takes up those who came during the staging. With an empty list the call returns at once.
    void this.appear(appearance);
  }

  /** Goes on once the bars are in. */
  private async beginFilm(): Promise<{ onClose(): void } | undefined> {
    // Without the view's class, or with a film already open, there are no bars to wait for and
    // none for the caller to close.
    if (!RV.UI.getClassByName(StoryMovieViewCtrl) || RV.UI.get(StoryMovieViewCtrl)?.isOpen) return undefined;
    let film: { onClose(): void } | undefined;
    const isIn = new Promise<void>((resolve) => {
      // A promise runs its executor at once, so `film` is set before the wait below begins.
      film = RV.UI.open(StoryMovieViewCtrl, stage, [MONSTER, false, resolve]) as unknown as typeof film;
    });
    await new Patience(FILM_MS).wait(isIn).catch(() => {});
    return film;
  }

  private show(actor: Actor, { showEffect }: Row<"monsterAppear">) {
    // Only a hidden monster is turned; one who was in sight keeps his facing.
    if (!actor.visible && actor.spawner) actor.setFacing(actor.spawner.facing);
    actor.visible = true;
    actor.isDormancy = false;
    if (showEffect) this.world.sfxMgr.playOnceSFX(EFFECTS + showEffect, actor, actor.facing, 1, actor.sfxZOrder);
  }

  /** The camera comes close while they rise. */
  private async wakeUp(monsters: readonly Actor[]) {
    const { world } = this;
    if (monsters.length === 0) return;
    const hero = world.focusActor;
    world.setFocusActor(monsters[0]);
    world.scale = GG.Setting.CAMERA_MONSTER_APPEAR_SCALE;
    const awake = monsters.map((monster) => {
      monster.addNextFrameEvent(ActorEvents.WakeUp);
      // Registered in the same pass as the event for the next frame, so the resolver is there
      // before the animation can report its end.
      return new Promise<void>((resolve) => this.wakeUps.set(monster, resolve));
    });
    await new Patience(WAKE_MS).wait(Promise.all(awake)).catch(() => {});
    for (const monster of monsters) this.wakeUps.delete(monster);
    if (!world.running) return;
    // The focus goes back only if nobody else has taken it during the wait.
    if (world.focusActor === monsters[0]) world.setFocusActor(hero);
    world.resetScale();
  }

  /** For the monster's own animation. */
  onPlayWakeUpEnd(actor: Actor) {
    // Does nothing for an actor who isn't awaited, such as one whose animation ends after wakeUp()
    // has given up.
    this.wakeUps.get(actor)?.();
  }

  private showPoster(boss: Actor, row: Row<"monsterAppear">): Promise<void> {
    // Without the view nobody would ever call back, so the staging goes on at once.
    if (!RV.UI.getClassByName(BossAppearCtrl)) return Promise.resolve();
    return new Promise((resolve) => {
      RV.UI.open(BossAppearCtrl, stage, [boss, row, EventHandler.create(undefined, () => resolve(), true)]);
    });
  }

  private beginFight(monsters: readonly Actor[]) {
    for (const monster of monsters) {
      if (!monster.alive || monster.isDestroyed) continue;
      const { bigHP, hpQuantity } = DB.MonsterJson.get(monster.typeID) ?? {};
      // bigHP 1 is enough for the boss bar, while bigHP 3 needs an hpQuantity other than 0 as
      // well.
      if (bigHP === 1 || (bigHP === 3 && hpQuantity)) {
        E.eventParam(Rezirevaro.Evt.OPEN_CHAPTER_BOSSHPUI, this, monster);
      }
      monster.spawnType = ActorSpawnType.Spawned;
      monster.enableComp(BrainSlot, true);
      this.shield(monster, false);
    }
  }

  destroy() {
    this.listening.end();
    if (RV.UI.getClassByName(BossAppearCtrl)) RV.UI.close(BossAppearCtrl);
  }
}
