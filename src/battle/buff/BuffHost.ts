import { assert } from "../../common/assert.ts";
import { BuffConfig } from "../rows/BuffConfig.ts";
import type { BuffEffectRow } from "../rows/BuffEffectConfig.ts";
import { BuffEffectConfig } from "../rows/BuffEffectConfig.ts";
import type { EffectModEntry } from "../rows/EffectMods.ts";
import { EffectMods } from "../rows/EffectMods.ts";
import type { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import type { Unit } from "../unit/Unit.ts";
import { Buff } from "./Buff.ts";
import type { BuffApp, BuffViewData } from "./BuffApp.ts";
import { BuffFlags, BuffRemoveMode } from "./BuffFlags.ts";
import type { BuffParam } from "./BuffParam.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { triggerGuard } from "./TriggerGuard.ts";

/** The buffs that a unit carries, and what acts on it: those buffs and the auras of others. */
export class BuffHost {
  /** What acts on the unit, in the order in which it began. */
  readonly appliedBuffApps = new Set<BuffApp>();

  private readonly buffs = new Set<Buff>();
  private appIDNext = 1;
  private readonly effectMods = new EffectMods(BuffEffectConfig);
  /** Events that something on the unit listens to. */
  private triggerFlags = 0;
  /** Tags of all buffs on the unit. */
  private tagValue = 0;

  constructor(private readonly owner: Unit) {}

  // ---- the buffs of the unit

  /** Takes the place of a buff of the same id and goes on counting its stacks. */
  addBuff(param: BuffParam): Buff | undefined {
    const { buffID } = param;
    if (this.owner.data?.isWood || this.owner.isDestroyed()) return undefined;
    if (!BuffConfig.findByID(buffID)) {
      console.warn(`buff ${buffID} has no row`);
      return undefined;
    }
    if (param.caster) param.casterID = param.caster.id;
    else if (param.casterID) param.caster = this.owner.bf.getUnit(param.casterID);
    const { buff, stackNum, left } = this.tryRefreshStackOrCreate(buffID, param.casterID, param.cantDispel);
    buff.initAndApply(param, stackNum);
    if (left) for (const unit of left) if (!buff.getApps().has(unit)) unit.updateStats();
    return buff;
  }

  /**
   * Removes the unit's buffs of the id, whoever gave them, and makes a new one that can go on from their stacks. The units
   * that they have left follow their stats once the new one acts, or a renewed maximum would cost them health.
   */
  tryRefreshStackOrCreate(buffID: number, casterID: number, cantDispel: boolean) {
    const isStackable = (BuffConfig.findByID(buffID)?.stackMax ?? 0) > 1;
    let stackNum = 0;
    let left: Unit[] | undefined;
    for (const buff of this.buffs) {
      if (buff.getBuffID() !== buffID || buff.isRemoved) continue;
      if (isStackable) stackNum += buff.getStackNum();
      left ??= [];
      for (const unit of buff.getApps().keys()) left.push(unit);
      this.removeOwnedBuff(buff, BuffRemoveMode.REPLACED);
    }
    const buff = new Buff(this.owner, buffID, casterID, cantDispel ? BuffFlags.CantDispel : BuffFlags.NONE);
    this.ownBuff(buff);
    return { buff, stackNum, left };
  }

  ownBuff(buff: Buff) {
    assert(buff.getOwner() === this.owner && !this.buffs.has(buff), `buff ${buff.getBuffID()} can't be owned`);
    this.buffs.add(buff);
  }

  unownBuff(buff: Buff) {
    assert(this.buffs.delete(buff), `buff ${buff.getBuffID()} is not owned`);
  }

  /** One whose end is what brought this about stays owned until that is over. */
  removeOwnedBuff(buff: Buff, mode = BuffRemoveMode.DEFAULT) {
    if (buff.isRemoved) return;
    buff.remove(mode);
    assert(!this.buffs.has(buff), `buff ${buff.getBuffID()} is still owned`);
  }

  getOwnedBuffsWithID(buffID: number): Buff[] {
    return this.find((buff) => buff.getBuffID() === buffID);
  }

  /** Removes random positive or negative buffs. */
  dispel(positive: boolean, num: number) {
    const buffs = this.find((buff) => buff.canDispel() && buff.isPositive() === positive);
    for (const buff of this.owner.bf.chance.shuffle(buffs).slice(0, num)) buff.remove();
  }

  modBuffTime(buffID: number, modTime: number) {
    for (const buff of this.getOwnedBuffsWithID(buffID)) buff.modDuration(modTime);
  }

  /** Gives random positive buffs back their whole time. */
  modAnyPositiveBuffTimeFull(num: number) {
    const buffs = this.find((buff) => buff.isPositive());
    for (const buff of this.owner.bf.chance.shuffle(buffs).slice(0, num)) buff.modDurationFull();
  }

  removeBuffsOnDeath() {
    for (const buff of this.find((buff) => buff.canDispel())) buff.remove(BuffRemoveMode.DEATH);
  }

  removeBuffWithID(buffID: number) {
    for (const buff of this.getOwnedBuffsWithID(buffID)) buff.remove();
  }

  removeAllBuff() {
    for (const buff of this.buffs) this.removeOwnedBuff(buff);
  }

  private find(matches: (buff: Buff) => boolean): Buff[] {
    return [...this.buffs].filter(matches);
  }

  // ---- what acts on the unit

  applyBuff(app: BuffApp, skillID = 0) {
    assert(app.getTarget() === this.owner && !this.appliedBuffApps.has(app), "a buff can't be applied here");
    app.id = this.appIDNext++;
    this.appliedBuffApps.add(app);
    this.updateMasks();
    app.apply(skillID);
    this.owner.updateStats();
  }

  unapplyBuff(app: BuffApp) {
    assert(this.appliedBuffApps.delete(app), "a buff that was not applied can't be taken back");
    this.updateMasks();
    app.unapply();
    if (!app.getBase().isReplaced) this.owner.updateStats();
  }

  getAppliedBuffAppsHasEffect(type: number): BuffApp[] {
    return [...this.appliedBuffApps].filter((app) => app.hasEffect(type));
  }

  /** Whether something on the unit carries one of the tags. */
  hasBuffTags(tags: readonly string[]): boolean {
    return this.tagValue !== 0 && (this.tagValue & BuffConfig.findTags(tags)) !== 0;
  }

  getViewData(): BuffViewData[] {
    return [...this.appliedBuffApps].map((app) => app.getViewData());
  }

  private updateMasks() {
    this.triggerFlags = 0;
    this.tagValue = 0;
    for (const app of this.appliedBuffApps) {
      const buff = app.getBase();
      this.triggerFlags |= buff.listensTo;
      this.tagValue |= buff.getCfg().tagValue;
    }
  }

  // ---- events and amounts

  /** Whether an event with one of these flags could set off anything. */
  isListening(flags: number): boolean {
    return (this.triggerFlags & flags) !== 0;
  }

  /** What begins to act during the walk gets the event as well. */
  handleTriggerEvent(evt: BuffTriggerEvent) {
    const { id } = this.owner;
    if (!this.isListening(evt.flag) || !triggerGuard.enter(id)) return;
    try {
      for (const app of this.appliedBuffApps) {
        if (!app.isTriggerOnEvent(evt)) continue;
        if (!triggerGuard.spend(id)) break;
        app.handleTriggerEffect(evt);
      }
    } finally {
      triggerGuard.leave();
    }
  }

  /** The amount after everything on the unit. `victimID` is the other party. */
  handleModDamageOrHeal(
    value: number,
    victimID: number,
    skillOrBuffID: number,
    isDone: boolean,
    isHeal: boolean,
    hitOutcome: SkillHitOutcome,
  ): number {
    let amount = value;
    for (const app of this.appliedBuffApps) {
      amount = app.handleModDamageOrHeal(amount, victimID, skillOrBuffID, isDone, isHeal, hitOutcome);
    }
    return amount;
  }

  handleDamageAbsorb(damage: number): number {
    let left = damage;
    for (const app of this.appliedBuffApps) left = app.handleAbsorbEffect(left);
    return left;
  }

  // ---- effects of the buffs that the unit gives

  /** Adds an effect to a buff that the unit gives. Taken away again, it stays in force. */
  modBuffEffect(buffID: number, buffEffectID: number, add: boolean) {
    this.effectMods.mod(buffID, buffEffectID, add);
  }

  getBuffEffects(buffID: number): readonly BuffEffectRow[] | undefined {
    return this.effectMods.effectsOf(buffID);
  }

  getBuffEffecModEntry(buffID: number): EffectModEntry<BuffEffectRow> | undefined {
    return this.effectMods.get(buffID);
  }
}
