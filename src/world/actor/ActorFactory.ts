/*
 * Puts actors together out of components, so that a hero, a monster or a ship differs by what was
 * added to it rather than by its class. Each small method builds one component on the actor and
 * returns the factory, and the presets are chains of these. Components of this layer are
 * constructed directly, while those of higher layers come from the `comps` registry and are left
 * out when nothing is registered for their slot. The order of calls does not set the order of
 * updates, which follows the slots, but `follow` reads the actor's habit, and the presets
 * therefore call `kinematic` before it.
 */
import type { Unit } from "../../battle/unit/Unit.ts";
import { FlyingKinematicComp } from "../kinematics/FlyingKinematicComp.ts";
import { LandKinematicComp } from "../kinematics/LandKinematicComp.ts";
import type { XY } from "../level/Ground.ts";
import { ActorShockComp } from "../look/ActorShockComp.ts";
import { AnimComp } from "../look/AnimComp.ts";
import { PetComp } from "../look/PetComp.ts";
import { RidingComp } from "../look/RidingComp.ts";
import { WingComp } from "../look/WingComp.ts";
import type { MonsterGroupPoint } from "../map/MonsterGroupPoint.ts";
import type { SpawnPoint } from "../map/records.ts";
import type { Rect } from "../Rect.ts";
import { comps } from "../registry.ts";
import type { World } from "../World.ts";
import { Actor } from "./Actor.ts";
import type { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";

import { ActorType, HabitType } from "./ActorType.ts";
import { AreaLimitComp } from "./AreaLimitComp.ts";
import { BattleUnitComp } from "./BattleUnitComp.ts";
import { DynamicPlatformComp } from "./DynamicPlatformComp.ts";
import { FlashComp } from "./FlashComp.ts";
import { FollowComp } from "./FollowComp.ts";
import type { InteractionType } from "./InteractableComp.ts";
import { InteractableComp } from "./InteractableComp.ts";
import { InteractorComp } from "./InteractorComp.ts";
import { LifeComp } from "./LifeComp.ts";
import type { LineMoveState } from "./LineMoveComp.ts";
import { LineMoveComp } from "./LineMoveComp.ts";
import { LookAtPlayerComp } from "./LookAtPlayerComp.ts";
import { MainHeroComp } from "./MainHeroComp.ts";
import { MouseCtrlComp } from "./MouseCtrlComp.ts";
import { BossComp, EliteComp, PetFollowComp, SummonerComp } from "./marks.ts";
import { NavigationComp } from "./NavigationComp.ts";
import { SightComp } from "./SightComp.ts";
import { SpecialbehaviorComp } from "./SpecialbehaviorComp.ts";

/**
 * Makes an actor and gives it its components: first by the preset of its kind, then one by one. Its maker places it,
 * calls `init` and loads its skin.
 */
export class ActorFactory {
  readonly actor: Actor;

  /** @param typeID uid of a hero, table id of all others */
  constructor(world: World, type: ActorType, typeID: number, width: number, height: number) {
    // The constructor of `Actor` enters it into the world, so it is there before it has any
    // component.
    this.actor = new Actor(world, type, typeID, width, height);
  }

  /**
   * The slot is read from the static `type` of the component's class. A subclass that declares
   * none inherits that of its parent and so takes the same slot.
   */
  private add(comp: ActorComp): this {
    this.actor.addComp((comp.constructor as typeof ActorComp).type, comp);
    return this;
  }

  /** Adds what a higher floor has built, if it has. */
  private offered(slot: ActorComps, ...args: unknown[]): this {
    // Both a missing builder and one that returns nothing leave the slot as it is, and the chain
    // goes on. The slot is passed in because the class is not known here.
    const comp = comps[slot]?.(this.actor, ...args);
    if (comp) this.actor.addComp(slot, comp);
    return this;
  }

  // ---- one by one

  animable() {
    return this.add(new AnimComp(this.actor));
  }
  flashable() {
    return this.add(new FlashComp(this.actor));
  }
  /**
   * A habit other than these two adds no component. Calls such as `setCanJump` or `toNoneState`
   * then do nothing on the actor.
   */
  kinematic(habit = HabitType.Land) {
    if (habit === HabitType.Land) this.add(new LandKinematicComp(this.actor));
    else if (habit === HabitType.Flying) this.add(new FlyingKinematicComp(this.actor));
    return this;
  }
  navigable() {
    return this.add(new NavigationComp(this.actor));
  }
  follow(target: Actor | undefined, arriveRadius: number) {
    const comp = new FollowComp(this.actor);
    comp.target = target;
    // With a radius of 80 both kinds get a `distance` of 80, but only a walker also gets an
    // `arriveRadius` of 80. A flyer keeps the small default of `Actor`.
    comp.distance = arriveRadius;
    // A pet flies on until it is there, or it would stop behind its hero whenever he turns.
    if (this.actor.habit === HabitType.Land) this.actor.arriveRadius = arriveRadius;
    return this.add(comp);
  }
  expression() {
    return this.offered(ActorComps.Expression);
  }
  actorTopBar() {
    return this.offered(ActorComps.TopBar);
  }
  actorShock() {
    return this.add(new ActorShockComp(this.actor));
  }
  ai() {
    // Where no builder is registered, the presets for fighters still work but yield an actor
    // without this component.
    return this.offered(ActorComps.AI);
  }
  lookAtPlayer() {
    return this.add(new LookAtPlayerComp(this.actor));
  }
  keyboardCtrl() {
    return this.offered(ActorComps.KeyboardCtrl);
  }
  mouseCtrl() {
    return this.add(new MouseCtrlComp(this.actor));
  }
  /** @param groupPoint counts the actor among its living, and `cost` to its sum */
  areaLimit(
    groupPoint: MonsterGroupPoint | undefined,
    cost: number,
    patrolAreaRect: Rect | undefined,
    spawner: SpawnPoint | undefined,
    pursueRect: Rect,
  ) {
    // The count rises here, while the actor is being put together, so a second call would count it
    // twice. Without a group nothing is counted, yet the component is still added for its
    // rectangles.
    groupPoint?.addMonster(cost);
    return this.add(Object.assign(new AreaLimitComp(this.actor), { groupPoint, patrolAreaRect, spawner, pursueRect }));
  }
  /**
   * From here on `speedAttr` comes from the unit's MOVE_SPEED instead of the actor's own speed,
   * except for actors of type Pet.
   */
  unit(unit: Unit, weaponType?: string) {
    return this.add(new BattleUnitComp(this.actor, unit, weaponType));
  }
  mainHero() {
    return this.add(new MainHeroComp(this.actor));
  }
  elite() {
    return this.add(new EliteComp(this.actor));
  }
  boss() {
    return this.add(new BossComp(this.actor));
  }
  sight(sightArea: readonly number[]) {
    return this.add(new SightComp(this.actor, sightArea));
  }
  specialBehavior() {
    return this.add(new SpecialbehaviorComp(this.actor));
  }
  /** @param life in milliseconds */
  life(life: number) {
    return this.add(new LifeComp(this.actor, life));
  }
  /** @param isSafeArea the pet that the hero wears comes at once */
  pet(isSafeArea: boolean) {
    const { actor } = this;
    const { world } = actor;
    // The component gets a function that makes the pet, so it needs no factory of its own. The new
    // pet follows this actor, and as its preset never calls `pet`, it gets no pet in turn.
    const comp = new PetComp(actor, ({ id, width, height }, distance) => {
      return new ActorFactory(world, ActorType.Pet, id, width, height).petSafeAreaDefault(actor, distance).actor;
    });
    // This runs before the component is added, so the actor cannot yet be asked for it.
    if (isSafeArea) comp.spawnSafeAreaPet();
    return this.add(comp);
  }
  petFollow(followActor: Actor) {
    return this.add(new PetFollowComp(this.actor, followActor));
  }
  summoner(summoner: Actor) {
    return this.add(new SummonerComp(this.actor, summoner));
  }
  wing() {
    return this.add(new WingComp(this.actor));
  }
  riding() {
    return this.add(new RidingComp(this.actor));
  }
  lineMove(points: readonly XY[], speed: number, way: LineMoveState, isCart: boolean) {
    return this.add(new LineMoveComp(this.actor, points, speed, way, isCart));
  }
  chatter() {
    return this.offered(ActorComps.Chatter);
  }
  dynamicPlatform(isBlock: boolean) {
    return this.add(new DynamicPlatformComp(this.actor, isBlock));
  }
  interactor() {
    return this.add(new InteractorComp(this.actor));
  }
  interactable(type: InteractionType) {
    return this.add(new InteractableComp(this.actor, type));
  }
  funcSign() {
    return this.offered(ActorComps.FuncSign);
  }

  // ---- who lives there

  npcDefault() {
    // Neither this preset nor the one for buildings has a kinematic component or a battle unit. An
    // NPC that fights is made by `battleNPCDefault`.
    return this.animable().lookAtPlayer();
  }
  buildingDefault() {
    return this.animable();
  }

  // ---- where nobody fights

  playerSafeAreaDefault() {
    this.animable().expression().flashable().kinematic().navigable().keyboardCtrl().mainHero();
    return this.pet(true).wing().riding().mouseCtrl().chatter();
  }
  heroSafeAreaDefault(followed: Actor, arriveRadius: number) {
    // Built like the player's hero, but `follow` stands in for keyboard, mouse and `mainHero`, and
    // there is no riding.
    this.animable().expression().flashable().kinematic().navigable();
    return this.pet(true).wing().follow(followed, arriveRadius).chatter();
  }
  heroCarrier() {
    return this.animable().expression().flashable().kinematic().navigable().pet(true).wing().riding();
  }
  petSafeAreaDefault(followed: Actor, arriveRadius: number) {
    // Flying has to be set before `follow`, which would otherwise not know that it must leave
    // `arriveRadius` alone.
    this.animable().flashable().kinematic(HabitType.Flying).navigable();
    return this.petFollow(followed).follow(followed, arriveRadius);
  }

  // ---- fighters

  breakable(unit: Unit) {
    return this.animable().flashable().unit(unit).actorTopBar().actorShock().chatter();
  }
  box(unit: Unit) {
    // What is breakable stays without a kinematic component; a box is the same thing with one for
    // land.
    return this.breakable(unit).kinematic();
  }
  monsterDefault(
    unit: Unit,
    groupPoint: MonsterGroupPoint | undefined,
    cost: number,
    sightArea: readonly number[],
    habit: HabitType,
    patrolAreaRect: Rect | undefined,
    spawner: SpawnPoint | undefined,
    pursueRect: Rect,
    useSKCollision = false,
  ) {
    this.singleMonsterDefault(unit, sightArea, habit, useSKCollision);
    // This is what sets it apart from a single monster, which belongs to no group and has no area
    // to keep to.
    return this.areaLimit(groupPoint, cost, patrolAreaRect, spawner, pursueRect).chatter();
  }
  singleMonsterDefault(unit: Unit, sightArea: readonly number[], habit: HabitType, useSKCollision = false) {
    // Only the flag is set here. The body is refitted in `update` once there is a skeleton, and
    // `initBodyFromSkeleton`, which builds it from one, does nothing before that.
    this.actor.useColliderFromSK = useSKCollision;
    this.animable().flashable().kinematic(habit).unit(unit).navigable();
    return this.sight(sightArea).actorTopBar().actorShock().ai();
  }
  secretMonster(unit: Unit) {
    return this.unit(unit).animable().actorShock().flashable();
  }
  trapDefault(unit: Unit) {
    return this.unit(unit);
  }

  /** What heroes have in common, whoever leads them. */
  private fightingHero(unit: Unit, weaponType: string | undefined, sightArea: readonly number[]) {
    this.animable().actorTopBar().actorShock().expression().flashable().kinematic();
    // With `false` the component is added but no pet is spawned yet. The area limit is left to the
    // callers, as its group and spawner differ.
    return this.unit(unit, weaponType).navigable().sight(sightArea).pet(false);
  }
  battleHeroDefault(unit: Unit, weaponType: string | undefined, sightArea: readonly number[], pursueRect: Rect) {
    this.fightingHero(unit, weaponType, sightArea).areaLimit(undefined, 0, undefined, undefined, pursueRect);
    // The hero gets an AI even if the player may lead him: `setLiveAndBrainState` keeps the brain
    // of the focused hero off and turns it on for a living hero who is not led.
    return this.specialBehavior().ai().mainHero().chatter();
  }
  battleRobotHero(
    unit: Unit,
    weaponType: string | undefined,
    sightArea: readonly number[],
    pursueRect: Rect,
    groupPoint?: MonsterGroupPoint,
    spawner?: SpawnPoint,
  ) {
    // With a group the robot counts among its living, but a cost of 0 leaves the group's sum
    // unchanged.
    this.fightingHero(unit, weaponType, sightArea).areaLimit(groupPoint, 0, undefined, spawner, pursueRect);
    return this.specialBehavior().ai().chatter();
  }
  battleOtherHeroDefault(unit: Unit, weaponType: string | undefined, sightArea: readonly number[], pursueRect: Rect) {
    this.fightingHero(unit, weaponType, sightArea).areaLimit(undefined, 0, undefined, undefined, pursueRect);
    return this.ai();
  }
  battleNPCDefault(unit: Unit, sightArea: readonly number[]) {
    this.animable().actorTopBar().actorShock().expression().flashable().kinematic();
    // It gets no area limit, so `setBodyByDefaultRect` finds no spawner and leaves its body as it
    // is.
    return this.unit(unit).navigable().sight(sightArea).ai().chatter();
  }
  battlePetDefault(unit: Unit, sightArea: readonly number[], pursueRect: Rect) {
    return this.flyer(unit, sightArea, pursueRect);
  }
  shipDefault(unit: Unit, pursueRect: Rect, sightArea: readonly number[]) {
    // The rectangle comes before the sight here, the other way round than in `battlePetDefault`.
    // The top bar is all that a ship has beyond a pet.
    return this.flyer(unit, sightArea, pursueRect).actorTopBar();
  }
  private flyer(unit: Unit, sightArea: readonly number[], pursueRect: Rect) {
    this.animable().flashable().kinematic(HabitType.Flying).unit(unit).sight(sightArea);
    // No group and a cost of 0: a flyer is counted nowhere and takes only the pursuit rectangle
    // from its area limit.
    return this.areaLimit(undefined, 0, undefined, undefined, pursueRect).navigable().ai();
  }
}
