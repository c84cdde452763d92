/*
 * Runs a duel between the player's heroes and another player's team, whose result the request
 * already holds. Beginning it spawns both teams, works out the winners' health and holds the world
 * until the count-down is over. Each later step moves the simulation, then the pairs, then the
 * fate, and then looks for a team with nobody left. The first verdict shows its text and, after a
 * delay, leads to the boss's world or the main city.
 */
import { BattleCamp } from "../../battle/battleTypes.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { Lang } from "../../config/DB.ts";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import { clock } from "../../engine/Clock.ts";
import { Label } from "../../engine/controls/Label.ts";
import { stage } from "../../engine/Stage.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import { getFightHigherHero } from "../../model/hero/getFightHigherHero.ts";
import { openScreen } from "../../ui/openScreen.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { OtherHeroMgr } from "../../world/actor/OtherHeroMgr.ts";
import { BattleUnitSlot, BrainSlot, KinematicSlot, NavigationSlot } from "../../world/actor/slots.ts";
import { CameraType } from "../../world/CameraType.ts";
import { liftCover } from "../../world/flow/covers.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import type { Mode } from "../../world/Mode.ts";
import type { SwitchWorldEvent } from "../../world/SwitchWorldEvent.ts";
import { PkType } from "../../world/SwitchWorldEvent.ts";
import type { World } from "../../world/World.ts";
import { WorldBossMgr } from "../bosses/WorldBossMgr.ts";
import { BattleSharedComp } from "../link/BattleSharedComp.ts";
import { TeamArrival } from "../link/TeamArrival.ts";
import { DUEL_RIVAL_CAMP } from "../link/UnitSpawner.ts";
import { Fate } from "./Fate.ts";
import { Pairs } from "./Pairs.ts";

/** The middle of the ring. */
const MIDDLE = { x: 900, y: 650 };
const CAMERA_SPEED = 1;
const ZOOM_BEFORE = 0.8;
const ZOOM = 1.1;
/** Blows of the strongest in the ring that each of the winners can take. */
const WINNERS_BLOWS = 20;
const HOME_MS = 3000;
/** Rows of the sound table. */
const [WON, LOST] = [10103, 10104];
/** Then it ends as the server has decided. */
const LONGEST_S = 60;

/** Two teams fight by their own minds. The server has decided who wins, and the winners have the health for it. */
export class PkBattleComp implements Mode {
  readonly battleShared: BattleSharedComp;
  /**
   * Uids of those on each side whose death has not been seen yet; an empty list decides the duel.
   */
  private heroes: number[] = [];
  private others: number[] = [];
  private zoom = ZOOM_BEFORE;
  /**
   * Must be known before the first ACTOR_CREATED arrives, since the handler gives it to the
   * winning side.
   */
  private winnersHealth = 0;
  private fate: Fate;
  private pairs: Pairs;
  private isOver = false;
  private seconds = 0;
  private start?: () => void = undefined;
  private readonly outcome = new Label();
  private readonly listening = new Listening<PkBattleComp>(this);

  constructor(
    private readonly world: World,
    private readonly request: SwitchWorldEvent,
  ) {
    this.battleShared = new BattleSharedComp(world);
  }

  begin() {
    const { battleShared: link, world } = this;
    const { heroUids, otherPlayerInfo: other, isWin } = this.request;
    link.spawnPlayerHeros(heroUids);
    const port = link.getOtherHeroPort();
    // Without data or a port nobody is spawned, and the first judged step finds the other side
    // empty and counts as a win.
    if (other && port) link.spawnOtherHero(other, OtherHeroMgr.inst.getHerosByData(other), port, true);
    this.heroes = [...link.battleHeroUids];
    this.others = [...link.battleOtherHeroUids];
    // Pets are neither paired nor made champions, and their attack doesn't count for the winners'
    // health.
    const [own, rivals] = [BattleCamp.Hero, DUEL_RIVAL_CAMP].map((camp) =>
      link.bf.getUNneutralCampUnits(camp).filter(({ data }) => data?.type !== ActorType.Pet),
    );
    // With attacks of 100, 500 and 200 this is 20 * 500 = 10000. The leading 0 keeps the maximum
    // from being -Infinity when there are no units.
    this.winnersHealth = WINNERS_BLOWS * Math.max(0, ...[...own, ...rivals].map(({ stat }) => stat.get(StatType.ATK)));
    this.pairs = new Pairs(own, rivals, MIDDLE.x);
    // The first list is the side that shall win, whichever team that is.
    this.fate = isWin ? new Fate(own, rivals) : new Fate(rivals, own);
    // The world stays paused until the function returned here is called, which the end of the
    // count-down does.
    this.start = world.hold();
    this.listening.on(Rezirevaro.Evt.ACTOR_CREATED, this.onActorCreate);
    this.listening.on(Rezirevaro.Evt.TIME_COUNT_COMPLETE, this.start);
    world.part(
      new TeamArrival(link, () => {
        E.event(Rezirevaro.Evt.SHOW_COUNT_DOWN, this);
        liftCover();
      }),
    );
  }

  private onActorCreate(actor: Actor) {
    if (actor.type === ActorType.Hero) {
      // The player's heroes get their own mind, movement and path finding switched on here, as
      // nobody steers them in a duel.
      for (const slot of [BrainSlot, KinematicSlot, NavigationSlot]) actor.enableComp(slot, true);
    }
    if (actor.type !== (this.request.isWin ? ActorType.Hero : ActorType.OtherHero)) return;
    const { stat, power } = actor.getComp(BattleUnitSlot)!.unit!;
    // Stat, maximum and current value are all set, so that the hero starts with full health. Fate
    // takes its quarter from this maximum: 2500 of 10000.
    stat.mod(StatType.HEALTH_MAX, StatModType.CreateValue, this.winnersHealth);
    power.setMax(PowerType.HEALTH, this.winnersHealth);
    power.set(PowerType.HEALTH, this.winnersHealth);
  }

  update(dt: number) {
    const { world } = this;
    // Set before the pause is looked at, so that the ring is already in view during the
    // count-down.
    world.cameraMgr.setNoFocusData(MIDDLE.x, MIDDLE.y, CAMERA_SPEED, this.zoom);
    world.camera.cameraType = CameraType.NoFocus;
    if (world.pause) return;
    this.zoom = ZOOM;
    this.battleShared.tickBattle(dt);
    this.pairs.update(dt);
    // After the verdict the simulation and the pairs go on behind the text, but nothing is judged
    // again, so the end comes once.
    if (this.isOver) return;
    this.seconds += dt;
    this.fate.help(dt);
    this.judge();
  }

  private judge() {
    const { dieEvents } = this.battleShared;
    // The type is compared along with the uid, so that a dead actor of another kind with the same
    // number strikes nobody off.
    const isUp = (type: ActorType) => (uid: number) =>
      !dieEvents.some((actor) => actor.type === type && actor.typeID === uid);
    this.heroes = this.heroes.filter(isUp(ActorType.Hero));
    this.others = this.others.filter(isUp(ActorType.OtherHero));
    // The two lists already remember who fell, so the events can go after each step.
    this.battleShared.clearDieEvents();
    // The own side is looked at first: if both fall in the same step, it is a defeat.
    if (this.heroes.length === 0) this.end(false);
    else if (this.others.length === 0) this.end(true);
    else if (this.seconds >= LONGEST_S) this.end(this.request.isWin);
  }

  private end(isWon: boolean) {
    this.isOver = true;
    const { outcome } = this;
    Object.assign(outcome, { text: Lang(isWon ? "win" : "lose"), fontSize: 50, color: GG.Setting.COLOR_WHITE });
    Object.assign(outcome, { centerX: 0, centerY: -200, bold: true, stroke: 8, strokeColor: "#10303a" });
    stage.addChild(outcome);
    E.eventParam(Evt.SOUND_PLAY, this, isWon ? WON : LOST);
    // Bound to this mode, so that destroying it also cancels the way home.
    clock.once(HOME_MS, this, this.leave, isWon);
  }

  /** Back to where the duel came from. */
  private leave(isWon: boolean) {
    const { pkType, isWin, params } = this.request;
    // The fight can still end otherwise than decided; what follows goes by the fight, not by the
    // request.
    if (isWon !== isWin) console.log("pk result", isWon, isWin);
    const { inst } = WorldMgr;
    const [origin] = params;
    if (pkType === PkType.WorldBoss && origin) {
      inst.switchToWorldBosssScene(origin, LevelDifficulty.Easy, false, getFightHigherHero());
      WorldBossMgr.ins.setWorldBossHeroDead(origin, !isWon);
      return;
    }
    inst.switchToMainCity();
    const { BigWorldCtrl, ArenaMainCtrl } = UI.UICtrlEnum;
    // Arena duels lead back to the arena screen, and big world duels to theirs if they have an
    // origin. Others open no screen.
    const screen = pkType === PkType.Arena ? ArenaMainCtrl : pkType === PkType.BigWorld && origin && BigWorldCtrl;
    // Worlds that change places close all screens.
    if (screen) E.once(Evt.UI_WORLD_LOADED, undefined, () => openScreen(screen));
  }

  destroy() {
    this.listening.end();
    clock.clearAll(this);
    this.outcome.destroy();
  }
}
