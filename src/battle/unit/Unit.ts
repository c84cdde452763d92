import { DB } from "../../config/DB.ts";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { BattleActor } from "../BattleActor.ts";
import { ActorKind } from "../BattleActor.ts";
import type { BattleField } from "../BattleField.ts";
import type { BattleNeutral, GroupPosType } from "../battleTypes.ts";
import { BattleCamp, UnitType } from "../battleTypes.ts";
import { BuffHost } from "../buff/BuffHost.ts";
import type { SkillRow } from "../rows/SkillConfig.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import type { SkillCast } from "../skill/SkillCast.ts";
import { SkillDamage } from "../skill/SkillDamage.ts";
import { SkillHost } from "../skill/SkillHost.ts";
import { SkillTarget } from "../skill/SkillTarget.ts";
import { SkillTypeEm } from "../skill/SkillTypeEm.ts";
import type { Timer } from "../Timer.ts";
import { Util } from "../Util.ts";
import { CastQueue } from "./CastQueue.ts";
import { HatredHost } from "./HatredHost.ts";
import { MotionHost } from "./MotionHost.ts";
import { NAtkCombo } from "./NAtkCombo.ts";
import { PowerHost } from "./PowerHost.ts";
import { PowerType } from "./PowerType.ts";
import { StateHost } from "./StateHost.ts";
import { StateType } from "./StateType.ts";
import { StatHost } from "./StatHost.ts";
import type { SkillDataEntry, UnitInitData, UnitSkillData } from "./UnitInitData.ts";
import { UnitStores } from "./UnitStores.ts";

const RAGE_MAX = 100;
/** How many triggered skills may wait for a backswing. */
const TRIGGERED_MAX = 3;

/**
 * One fighter. Its actor moves it, tells it when its animations launch, hit and end, and shows it.
 *
 * A dead unit can still be here: a hero waits to be revived, a broken statue stays. Then it is no longer `isAlive`, and
 * does nothing of itself: no cast begins, queued ones are forgotten, its buffs stop acting by the clock and its skills
 * stop hitting, nobody aims at it, hurts it or blinks to it. Time goes on for it, so cooldowns and buffs run out, and
 * buffs may still react to its very death. A revival takes up again what then still runs.
 */
export class Unit extends UnitStores {
  readonly tid: number;
  readonly type: UnitType;
  neutral: BattleNeutral;
  groupPos: GroupPosType;
  vocation: number;

  readonly stat: StatHost;
  readonly power: PowerHost;
  readonly state: StateHost;
  readonly skill: SkillHost;
  readonly buff: BuffHost;
  readonly hatred: HatredHost;
  readonly motion: MotionHost;

  /** Its actor, from `onUnitCreate` on. */
  data?: BattleActor;
  /** Position of its feet. */
  x = 0;
  y = 0;
  /** Size for tests of range. 0 x 0 is out of every range. */
  width = 0;
  height = 0;
  targetID = 0;
  /** While it is false the unit neither sees nor collides. */
  isOpenCollide = true;
  /** Fight score at the beginning, not rounded. */
  fight = 0;

  /** Damage by its projectiles of this kind, or all for 0, counts `projectileCoe` times. */
  isStrengthProjectile = false;
  projectileId = -1;
  projectileCoe = 1;
  /** Its running attack effect, for the world to pause and resume. */
  attackSFX?: Skeleton;

  isNAtkIntervalsInit = false;
  private readonly combo: NAtkCombo;
  private readonly castQueue = new CastQueue();
  private readonly manaTimer: Timer;
  private hasSpeedBonus = false;
  private destroyed = false;
  private side: number;

  constructor(
    readonly bf: BattleField,
    readonly id: number,
    readonly unitInitData: UnitInitData,
  ) {
    super();
    const { type, neutral, camp, pos, vocation, tid, width, height, propertys } = unitInitData;
    this.tid = tid;
    this.type = type;
    this.neutral = neutral;
    this.side = camp;
    this.groupPos = pos;
    this.vocation = vocation;
    this.stat = new StatHost(this);
    this.power = new PowerHost(this);
    this.state = new StateHost(this);
    this.skill = new SkillHost(this);
    this.buff = new BuffHost(this);
    this.hatred = new HatredHost(this, unitInitData.initHatred, unitInitData.initHatredFix || 1);
    this.motion = new MotionHost();
    this.combo = new NAtkCombo(unitInitData);
    if (type !== UnitType.Trap) this.setUnitWidthAndHeight(width, height);

    this.initSkills();
    if (propertys) this.stat.load(propertys);
    this.skill.initPassiveSkill();
    for (const [power, max] of [
      [PowerType.HEALTH, this.stat.get(StatType.HEALTH_MAX)],
      [PowerType.MANA, this.stat.get(StatType.MANA_MAX)],
    ]) {
      this.power.setMax(power, max);
      this.power.set(power, max);
    }
    this.power.setMax(PowerType.RAGE, RAGE_MAX);
    this.power.set(PowerType.MANA, 0);
    this.manaTimer = this.timerRepeat(1000, () => this.recoverMPPerSecond());
    this.getFightScore();
  }

  // ---- who it is

  /** A unit that changes sides stays in the lists of the first one. */
  get camp(): number {
    return this.side;
  }

  set camp(camp: number) {
    this.side = camp;
    this.bf.openCamp(this.neutral, camp);
    this.bf.roster++;
  }

  setGroupPos(pos: GroupPosType) {
    this.groupPos = pos;
  }

  setVocation(vocation: number) {
    this.vocation = vocation;
  }

  /** Numbers of the collision groups of its own side and of those it hits. */
  get selfCollTag(): number {
    return this.camp === BattleCamp.Hero ? 1 : 2;
  }

  get targetCollTag(): number {
    return this.camp === BattleCamp.Hero ? 2 : 1;
  }

  get isInBattle(): boolean {
    return this.hatred.count > 0;
  }

  setData(actor: BattleActor) {
    this.data = actor;
  }

  /** Works out all stats, so that later reports name only those that have changed since. */
  getFightScore(): number {
    const stats = this.stat.getAll();
    const { ATK, DEF, HEALTH_MAX } = StatType;
    this.fight = stats.get(ATK)! * 6 + stats.get(DEF)! * 6.5 + stats.get(HEALTH_MAX)! / 10;
    return Math.floor(this.fight);
  }

  getViewData() {
    const { id, camp, tid, power, buff } = this;
    const propertys = [PowerType.HEALTH, PowerType.MANA, PowerType.RAGE].flatMap((type) => [
      power.get(type),
      power.max(type),
    ]);
    return { id, camp, tid, propertys, buffs: buff.getViewData() };
  }

  // ---- clock

  get time(): number {
    return this.bf.time;
  }

  timerDelay(ms: number, func: () => void): Timer {
    return this.bf.timerDelay(ms, func);
  }

  timerRepeat(ms: number, func: () => void): Timer {
    return this.bf.timerRepeat(ms, func);
  }

  // ---- skills

  get allSkillData(): UnitSkillData {
    return this.unitInitData.skills;
  }

  /** Learns the skills of its data. Runs again when those have been replaced. */
  initSkills() {
    const { natkSkillDatas, normalSkillDatas, ultimateSkillDatas, resonanceSkillDatas, effSkillDatas } =
      this.allSkillData;
    for (const entries of [natkSkillDatas, normalSkillDatas, ultimateSkillDatas, resonanceSkillDatas, effSkillDatas]) {
      for (const { id, level } of entries ?? []) this.skill.addSkill(id, level);
    }
  }

  /** Goes on with other skills. */
  renewSkills(skills: UnitSkillData) {
    this.unitInitData.skills = skills;
    this.initSkills();
    this.isNAtkIntervalsInit = false;
  }

  get hasCastQueue(): boolean {
    return this.castQueue.length > 0;
  }

  /** Nothing when the skill can't be cast. A level of 0 stands for the unit's own. */
  castSkill(
    skillID: number,
    triggered: boolean,
    inTheAir: boolean,
    level = 0,
    startX?: number,
    startY?: number,
  ): SkillCast | undefined {
    const cast = this.skill.cast(skillID, triggered, inTheAir, level, startX, startY);
    if (cast && !triggered) this.checkAndSwitchNAtkSkill(skillID);
    return cast;
  }

  castNormalSkill({ id, level }: SkillDataEntry, inTheAir: boolean): SkillCast | undefined {
    return this.castSkill(id, false, inTheAir, level);
  }

  /**
   * Passive skills are cast at once, all others when it is their turn at a backswing. Whoever doesn't strike for a while
   * must not have to work off all that his buffs have set off since, so few triggered ones wait.
   */
  queueSkill(skillID: number, triggered: boolean, level = 0, startX?: number, startY?: number) {
    const row = SkillConfig.findByID(skillID);
    if (!row || row.isPassive) {
      this.castSkill(skillID, triggered, false, level, startX, startY);
      return;
    }
    const isRefused = !this.isAlive || (triggered && this.castQueue.length >= TRIGGERED_MAX);
    if (!isRefused) this.castQueue.push(skillID, triggered, level, startX, startY);
  }

  /** For what comes again and again: a skill that still waits isn't queued a second time. */
  queueSkillOnce(skillID: number) {
    if (!this.castQueue.has(skillID)) this.queueSkill(skillID, true);
  }

  /** The animation of a cast has come to its end: the next one in the queue begins. */
  onBackSwing(castID: number) {
    const cast = this.skill.getCastingSkill();
    if (cast?.castID === castID) cast.finish();
    if (!this.isAlive) return;
    if (cast?.cfg.linkSkill) this.castQueue.pushFront(cast.cfg.linkSkill, false, cast.level);
    this.castQueue.take(({ skillID, triggered, level, startX, startY }) =>
      this.castSkill(skillID, triggered, false, level, startX, startY),
    );
  }

  get currNAtkIndex(): number {
    return this.combo.index;
  }

  getNAtkSkillData(): SkillDataEntry | undefined {
    return this.combo.next(this.time);
  }

  /** -1 for a unit without normal attacks. */
  getNAtkSkillID(): number {
    return this.getNAtkSkillData()?.id ?? -1;
  }

  checkAndSwitchNAtkSkill(skillID: number) {
    if (SkillConfig.findByID(skillID)?.skillType === SkillTypeEm.NormalAtk) this.combo.advance(this.time);
  }

  resetNAtkSkill() {
    this.combo.index = 0;
  }

  setNAtkIntervalsInit() {
    this.isNAtkIntervalsInit = true;
  }

  /** Appends the normal skills that are ready. */
  getValidSkillDatas(out: SkillDataEntry[]) {
    for (const entry of this.allSkillData.normalSkillDatas ?? []) {
      if (entry.id !== 0 && this.skill.isSkillCDReady(entry.id)) out.push(entry);
    }
  }

  getNoramlSkillDataByCid(skillID: number): SkillDataEntry | undefined {
    return this.allSkillData.normalSkillDatas?.find(({ id }) => id === skillID);
  }

  findSkillMapSkillCDReady(): number {
    return this.skill.findSkillMapSkillCDReady();
  }

  foreachSkillConfig(visit: (row: SkillRow) => void) {
    for (const id of this.skill.getSkillMap().keys()) {
      const row = SkillConfig.findByID(id);
      if (row) visit(row);
    }
  }

  // ---- life

  isDead(): boolean {
    return this.state.get(StateType.DEAD);
  }

  /** Neither dead nor gone. Whatever a unit does or suffers asks this. */
  get isAlive(): boolean {
    return !this.destroyed && !this.isDead();
  }

  isCanResurgence(): boolean {
    return this.state.get(StateType.WAITING_RESURGENCE);
  }

  isDestroyed(): boolean {
    return this.destroyed;
  }

  /** @param send whether the battle tells of it */
  onDead(murder?: Unit, send = true) {
    if (this.isDead()) return;
    this.state.set(StateType.DEAD, true);
    this.castQueue.clear();
    if (this.isCanResurgence()) {
      this.data?.setLiveAndBrainState(false);
      return;
    }
    this.skill.cancelCast();
    this.buff.removeBuffsOnDeath();
    if (send) this.bf.onUnitDead(this, murder);
    if (!this.state.get(StateType.NO_DEAD)) this.destroy();
  }

  kill(murder?: Unit, send = true) {
    this.power.set(PowerType.HEALTH, 0);
    this.onDead(murder, send);
  }

  destroy() {
    if (this.destroyed) return;
    this.destroyed = true;
    this.manaTimer.cancel();
    this.skill.cancelCast();
    this.buff.removeAllBuff();
    this.hatred.clear();
    this.bf.onUnitDestroy(this);
    this.clearStores();
    this.skill.skillSummon.clear();
  }

  resurgenceUnit() {
    if (this.destroyed) return;
    this.state.set(StateType.DEAD, false);
    this.updateStats();
    this.power.set(PowerType.HEALTH, this.stat.get(StatType.HEALTH_MAX));
    this.data?.resurgence();
  }

  /** Reports changed stats and lets the maxima of health and mana follow. */
  updateStats() {
    this.stat.update();
    this.followStat(PowerType.HEALTH, StatType.HEALTH_MAX);
    this.followStat(PowerType.MANA, StatType.MANA_MAX);
  }

  private followStat(power: PowerType, stat: StatType) {
    const max = this.stat.get(stat);
    if (this.power.max(power) !== max) this.power.setMax(power, max);
  }

  regainHealth() {
    const pct = this.stat.get(StatType.HEALTH_PCT_REGAIN);
    if (pct <= 0) return;
    SkillDamage.takeHeal(this, Math.floor(Util.calcPct(this.power.max(PowerType.HEALTH), pct)));
  }

  recoverMPPerSecond() {
    this.power.mod(PowerType.MANA, this.stat.get(StatType.MANA_RECOVER));
  }

  /** Whether a buff with one of the tags acts on it. */
  checkUnitHasBuffTags(tags: readonly string[]): boolean {
    return this.buff.hasBuffTags(tags);
  }

  // ---- place and target

  /** Nothing when it has left the battle. */
  get target(): Unit | undefined {
    return this.bf.getUnit(this.targetID);
  }

  /** Monsters may be faster while they have a target. */
  setTarget(target?: Unit) {
    this.targetID = target?.id ?? 0;
    const isValid = SkillTarget.isTargetValid(target);
    if (isValid === this.hasSpeedBonus) return;
    this.hasSpeedBonus = isValid;
    const bonus = this.moveSpeedBasePct;
    this.stat.mod(StatType.MOVE_SPEED, StatModType.BasePct, isValid ? bonus : -bonus);
  }

  cleanUpTarget() {
    this.targetID = 0;
  }

  isTargetValid(): boolean {
    return SkillTarget.isTargetValid(this.target);
  }

  get moveSpeedBasePct(): number {
    return this.monsterRow?.moveSpeedBasePct ?? 0;
  }

  /** False while the running cast holds the unit in its place. */
  get canMove(): boolean {
    return this.skill.getCastingSkill()?.cfg.canMove ?? true;
  }

  setPosition(x: number, y: number) {
    this.x = x;
    this.y = y;
  }

  setX(x: number) {
    this.x = x;
  }

  setY(y: number) {
    this.y = y;
  }

  setUnitWidthAndHeight(width: number, height: number) {
    this.width = width;
    this.height = height;
  }

  /** For units in a part of the map that is closed. Whoever is invincible, always or until he appears, is no target anyway. */
  setFixRectAffectUnitSightAndCollision(on: boolean) {
    this.isOpenCollide = on;
    if (this.monsterRow?.invincible || this.state.get(StateType.INVINCIBLE)) return;
    this.state.set(StateType.CANT_BE_TARGET, !(on && this.data?.visible));
  }

  playEffects_dash() {
    this.data?.playEffect("dash_ready.sk", 0, -125);
  }

  private get monsterRow() {
    const { data } = this;
    return data?.type === ActorKind.Monster ? DB.MonsterJson.get(data.typeID) : undefined;
  }
}
