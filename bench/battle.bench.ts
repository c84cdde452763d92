/*
 * Measures how fast fights are simulated and whether a long one gathers memory or timers. A small
 * set of skill and buff tables is installed first, since the fighters' skills refer to it, and is
 * reset after the last fight. Each `EndlessFight` owns a field, advances it tick by tick and lets
 * its fighters strike in turn, replacing fallen monsters so that the load stays even. Speeds are
 * simulated seconds per real second, so higher is better, while heap and timers are compared
 * between two moments of the same fight.
 */
import { BattleField } from "../src/battle/BattleField.ts";
import type { BattleFieldNotify } from "../src/battle/BattleFieldNotify.ts";
import { BattleCamp } from "../src/battle/battleTypes.ts";
import { AuraType } from "../src/battle/buff/AuraType.ts";
import { AutoSkillEventType } from "../src/battle/skill/AutoSkillEventType.ts";
import { SkillEffectTarget } from "../src/battle/skill/SkillEffectTarget.ts";
import { SkillTypeEm } from "../src/battle/skill/SkillTypeEm.ts";
import { stubActor } from "../src/battle/testing/FightLog.ts";
import { inertHost } from "../src/battle/testing/fight.ts";
import { addFighter, addMonster } from "../src/battle/testing/fighters.ts";
import { resetTables, useTables } from "../src/battle/testing/tables.ts";
import type { Unit } from "../src/battle/unit/Unit.ts";
import { BuffEffectType } from "../src/config/BuffEffectType.ts";
import { SkillEffectType } from "../src/config/SkillEffectType.ts";
import { StatType } from "../src/config/StatType.ts";
import { timeOf, usedHeap } from "./measure.ts";

const STRIKE = 1;
const LEADERSHIP = 2;
const BLEEDING = 1000001;
const WEAKNESS = 1000002;
const COURAGE = 1000003;

/** A strike hits three enemies and gives each a bleeding and a weakness. Leaders raise the attack of their side. */
function loadTables() {
  // The three effects of a strike share this choice of targets. The spreads below add the type
  // and, for the two buffs, the id of the buff in `param1`.
  const strike = { target: SkillEffectTarget.ENEMY_ALL, targetNumLimit: 3, basePoint: [10000] };
  useTables({
    skill: [
      { id: STRIKE, skillType: SkillTypeEm.NormalAtk, autoEvent: AutoSkillEventType.Hit, hatredModValue: 1 },
      { id: LEADERSHIP, isPassive: true },
    ],
    skilleffect: {
      [STRIKE]: [
        { ...strike, type: SkillEffectType.DAMAGE_ATTACK_PCT },
        { ...strike, type: SkillEffectType.APPLY_AURA, param1: BLEEDING },
        { ...strike, type: SkillEffectType.APPLY_AURA, param1: WEAKNESS },
      ],
      [LEADERSHIP]: [{ type: SkillEffectType.APPLY_AURA, param1: COURAGE }],
    },
    buff: [{ id: BLEEDING, buffTime: 5000, stackMax: 3 }, { id: WEAKNESS, buffTime: 3000 }, { id: COURAGE }],
    buffEffect: {
      [BLEEDING]: [{ buffType: BuffEffectType.PERIODIC_DAMAGE_FIXED, period: 1000, basePoint: [5] }],
      [WEAKNESS]: [{ buffType: BuffEffectType.STAT_MOD_BASE_PCT, param1: StatType.DEF, basePoint: [-1000] }],
      [COURAGE]: [
        {
          buffType: BuffEffectType.STAT_MOD_BASE_PCT,
          param1: StatType.ATK,
          basePoint: [1000],
          auraType: AuraType.AuraAlly,
        },
      ],
    },
  });
}

/** Both sides strike every 0.8 s. Fallen monsters are replaced, heroes don't fall. */
class EndlessFight {
  readonly field = new BattleField(inertHost);
  private readonly fighters: Unit[] = [];

  constructor(heroes: number, monsters: number) {
    const news = {
      onUnitCreate: (unit: Unit) => unit.setData(stubActor()),
      onUnitDestroy: (unit: Unit) => this.replace(unit),
    };
    // Notifications that `news` doesn't handle fall through to `ignore`, so the field can call
    // them without each being listed here. This has to be set before the first fighter is added,
    // because `onUnitCreate` gives every new unit its actor.
    this.field.notify = new Proxy(news as BattleFieldNotify, { get: (all, name) => Reflect.get(all, name) ?? ignore });
    for (let i = 0; i < heroes; i++) {
      const stats = { ATK: 300, DEF: 50, HEALTH_MAX: 1e9 };
      // Only the first hero and the first monster know the leadership skill, so each side has a
      // single source of the attack aura.
      this.fighters.push(addFighter(this.field, { knows: i === 0 ? [STRIKE, LEADERSHIP] : [STRIKE], stats }));
    }
    for (let i = 0; i < monsters; i++) this.fighters.push(this.spawn(i === 0));
  }

  run(seconds: number) {
    // Field time is in milliseconds: a run of 20 seconds ends 20,000 after the current time.
    // Calling `run` again continues the same fight.
    const end = this.field.time + seconds * 1000;
    while (this.field.time < end) {
      this.field.tick();
      // Fighters are spread over eight ticks by their index. When `curTick % 8` is 3, those at 3,
      // 11, 19 and so on strike, which keeps the work of the ticks about equal.
      const turn = this.field.curTick % 8;
      for (let i = turn; i < this.fighters.length; i += 8) this.strike(this.fighters[i]);
    }
  }

  private strike(unit: Unit) {
    const cast = unit.castSkill(STRIKE, false, false);
    // A cast can fail and return nothing. For one that succeeds the back swing is reported at
    // once, as nothing else in this class does it.
    if (cast) unit.onBackSwing(cast.castID);
    // An actor does this every frame.
    for (const id of unit.hatred.hatredTargets) if (!this.field.getUnit(id)) unit.hatred.remove(id);
  }

  private spawn(isLeader: boolean): Unit {
    // The leader gets a health that the fight won't use up, so its aura lasts. The other monsters
    // have 5000 and are meant to fall.
    const stats = { ATK: 60, DEF: 50, HEALTH_MAX: isLeader ? 1e9 : 5000 };
    return addMonster(this.field, { knows: isLeader ? [STRIKE, LEADERSHIP] : [STRIKE], stats });
  }

  private replace(unit: Unit) {
    // The newcomer takes the index of the fallen one, so the list keeps its length and the rhythm
    // of strikes is unchanged. It is never a leader.
    if (unit.camp !== BattleCamp.Hero) this.fighters[this.fighters.indexOf(unit)] = this.spawn(false);
  }
}

/**
 * Declared after the class, but read only when a notification arrives, and by then the module has
 * been evaluated.
 */
const ignore = () => {};

function speedOf(fight: EndlessFight, seconds: number): number {
  // A tenth of the time is run unmeasured, so that the code is warm and buffs are already in
  // place. If the 600 seconds after it take 300 ms, the result is 600,000 / 300 = 2000.
  fight.run(seconds / 10);
  return (seconds * 1000) / timeOf(() => fight.run(seconds));
}

export default async function battle() {
  loadTables();
  const small = speedOf(new EndlessFight(5, 30), 600);
  const large = speedOf(new EndlessFight(500, 500), 20);

  const long = new EndlessFight(5, 30);
  // The first reading is taken after 300 seconds, when the fight has settled. Another 1500 seconds
  // bring it to 1800, which is minute 30.
  long.run(300);
  const heapBefore = usedHeap();
  const timersBefore = long.field.timer.count;
  long.run(1500);
  const heapGrowth = usedHeap() - heapBefore;
  // Reading the timers after the second heap figure also keeps the fight reachable until then, so
  // its memory is counted in both readings.
  const timers = long.field.timer.count;
  resetTables();
  return [
    { name: "5 heroes against 30 monsters", value: small, unit: "simulated s/s" },
    { name: "1000 units", value: large, unit: "simulated s/s" },
    { name: "heap gained from minute 5 to 30 of a fight", value: heapGrowth, unit: "KB" },
    { name: "timers at minute 30, beside those at minute 5", value: timers, unit: "timers", baseline: timersBefore },
  ];
}
