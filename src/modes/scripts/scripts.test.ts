import { afterEach, expect, test } from "vitest";
import { BuffEffectType } from "../../battle/buff/BuffEffectType.ts";
import { BuffParam } from "../../battle/buff/BuffParam.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { Errand } from "./Errand.ts";
import { openFight } from "./testing/openFight.ts";
import { TrapScript } from "./traps/TrapScript.ts";
import "./index.ts";

const CRAB = 100;
const HELPER = 20012;

let fight: ReturnType<typeof openFight>;
afterEach(() => fight.close());

const give = (unit: Unit, buffID: number) =>
  unit.buff.addBuff(Object.assign(BuffParam.create(), { buffID, caster: unit, level: 1 }));
const monsters = () => fight.fight.bf.getUNneutralCampUnits(666).length;

test("what a script waits for and hears ends with its fight", () => {
  const heard: string[] = [];
  @TrapScript.reg(503)
  class Patient extends TrapScript {
    override onInit() {
      new Errand(this, () => heard.push("put back"))
        .after(100, () => heard.push("waited"))
        .everyTicks(100, () => heard.push("tick"));
    }
  }
  fight = openFight({ trap: [{ id: 503 }] });
  fight.trap(503, 600);
  fight.world.destroy();
  fight.run(1);
  expect([Patient.name, ...heard]).toEqual(["Patient"]);
});

test("helpers come once for each share of health that is lost", () => {
  fight = openFight({
    monster: [{ id: CRAB }, { id: HELPER }],
    buff: [{ id: 1000305 }],
    buffEffect: { 1000305: [{ buffType: BuffEffectType.DUMMY, param4: ["0.7", "0.4", "0.1"] }] },
  });
  fight.spawnPoint(1, 900);
  const crab = fight.monster(CRAB, 600);
  give(crab, 1000305);
  const counts = [1000, 710, 350, 300, 90].map((health) => {
    crab.power.set(PowerType.HEALTH, health);
    fight.run(0.5);
    return monsters();
  });
  expect(counts).toEqual([1, 1, 3, 3, 4]);
});
