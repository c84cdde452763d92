import type { Unit } from "../../../battle/unit/Unit.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { ActorZOrder } from "../../../world/actor/drawOrder.ts";
import { SummonerSlot } from "../../../world/actor/slots.ts";
import { Errand } from "../Errand.ts";
import { fightOf } from "../fightOf.ts";
import { spawnPointAt } from "../summons.ts";
import { TrapScript } from "./TrapScript.ts";

// Traps with an end, or a look, of their own.

const hasHero = (targets: readonly Unit[]) => targets.some(({ data }) => data?.type === ActorType.Hero);

/** Goes once it has caught a hero. */
@TrapScript.reg(130)
export class Trap_130 extends TrapScript {
  override onCastSkill(targets: readonly Unit[]) {
    if (hasHero(targets)) this.cast.actor.requestDestroy();
  }
}

/** The same, in front of everybody. */
@TrapScript.reg(163)
export class Trap_163 extends Trap_130 {
  override onInit() {
    this.cast.actor.setSpecialZOrder(ActorZOrder.Special);
  }
}

@TrapScript.reg(164)
export class Trap_164 extends Trap_163 {}

/** Dies of catching a hero. */
@TrapScript.reg(153)
export class Trap_153 extends TrapScript {
  override onCastSkill(targets: readonly Unit[]) {
    if (!hasHero(targets)) return;
    const { unit, actor } = this.cast;
    unit.onDead(unit);
    actor.requestDestroy();
  }
}

const FUSE_MS = 1000;

/** A blow sets it off, and a moment later it is gone. */
@TrapScript.reg(155)
export class Trap_155 extends TrapScript {
  private isLit = false;

  override onBeHit() {
    if (this.isLit) return;
    this.isLit = true;
    const { unit, actor, trapCFG } = this.cast;
    if (trapCFG.natkSkillID) unit.castSkill(trapCFG.natkSkillID, true, false);
    new Errand(this).after(FUSE_MS, () => {
      actor.requestDestroy();
      unit.onDead(unit);
    });
  }
}

const BROOD = 30009;

/** Monsters come out of it when it breaks. */
@TrapScript.reg(149)
export class Trap_149 extends TrapScript {
  override onInit() {
    this.cast.unit.setUnitWidthAndHeight(0, 0);
  }

  override onDead() {
    const fight = fightOf(this);
    const spawner = fight?.world.records.spawnPoints[0];
    const { actor } = this.cast;
    if (spawner) fight.spawnMonsters(spawnPointAt(actor, spawner), BROOD);
  }
}

/** Lies in front of everybody. */
@TrapScript.reg(147)
export class Trap_147 extends TrapScript {
  override onInit() {
    this.cast.actor.setSpecialZOrder(ActorZOrder.Special);
  }
}

/** Looks where its summoner looks. */
@TrapScript.reg(159)
export class Trap_159 extends TrapScript {
  override onInit() {
    const { actor } = this.cast;
    const summoner = actor.getComp(SummonerSlot)?.summoner;
    if (summoner) actor.setFacing(summoner.facing);
  }
}
