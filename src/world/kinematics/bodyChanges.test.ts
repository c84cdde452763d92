/*
 * Plays inputs on a plain actor with a land kinematic and checks what transformations and bound
 * skills leave behind. The actor, its component and a stubbed unit live in shared variables that
 * are built anew before each test. The tests then set an input, let frames pass and read what was
 * recorded: loaded skins, casts, finished phases and removed buffs.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { MotionType } from "../../battle/unit/MotionType.ts";
import { StatType } from "../../config/StatType.ts";
import { ActorInputType } from "../actor/ActorInput.ts";
import { ActorType } from "../actor/ActorType.ts";

import { BattleUnitSlot } from "../actor/slots.ts";
import { groundOf } from "../testing/ground.ts";
import { PlainActor } from "../testing/PlainActor.ts";
import type { UnitParts } from "../testing/plainUnit.ts";
import { plainUnit } from "../testing/plainUnit.ts";
import { useRows } from "../testing/rows.ts";
import { KinematicComp } from "./KinematicComp.ts";
import { LandKinematicComp } from "./LandKinematicComp.ts";
import { MoveAttrMode } from "./states.ts";

const DT = 1 / 60;

let actor: PlainActor;
let kinematic: LandKinematicComp;

function stand(unit: UnitParts) {
  actor = new PlainActor(groundOf(`...... ${"...... ".repeat(9)} ######`), 100, 600);
  kinematic = actor.add(KinematicComp, new LandKinematicComp(actor));
  actor.add(BattleUnitSlot, { unit: plainUnit(unit) });
}

describe("a transformed hero", () => {
  let clearRows: () => void;
  beforeEach(() => {
    clearRows = useRows({
      transform: [{ id: 1, transformId: 50, isMonster: true, artifactsIds: [] }],
      monster: [{ id: 50, skin: 7, width: 30, height: 40 }],
    });
    // At 1/60 s a frame takes about 16.7 ms, so six countdowns bring 99 to about -1. The skin
    // comes back in the update after that.
    stand({ stat: { get: (type) => (type === StatType.TRANSFORM_TIME ? 99 : 0) } });
    actor.type = ActorType.Hero;
    actor.skeleton = {} as never;
    actor.skinCFG = { id: 3 } as never;
    const { loadSkin } = actor;
    // Keeps skinCFG in step with the loaded skin. If it stayed at 3, the way back would find the
    // old look already worn and load nothing.
    actor.loadSkin = (id) => {
      actor.skinCFG = { id } as never;
      loadSkin.call(actor, id);
    };
  });
  afterEach(() => clearRows());

  const transform = () => actor.inputs.getInput(ActorInputType.Transform).Transform();
  const frames = (count: number) => {
    for (let i = 0; i < count; i++) actor.update(DT);
  };

  test("takes the other's size, and its own look back when the time is over", () => {
    const { tag } = actor.body;
    transform();
    frames(1);
    expect(kinematic.transformed).toBe(true);
    expect(actor.body).toMatchObject({ tag, data: actor });
    // 30 by 40 with the anchor at the middle of the lower edge: x from -15 to 15, y from -40 to 0.
    expect([...(actor.body as any).getPoints()]).toEqual([-15, -40, 15, -40, 15, 0, -15, 0]);
    frames(8);
    expect(actor.effects).toEqual(["skin 7", "skin 3"]);
  });

  test("who transforms again in the frame in which the time is over keeps his own look in mind", () => {
    transform();
    frames(1);
    frames(5);
    expect(kinematic.transformed).toBe(true);
    // The look to return to is set only while none is remembered, so it remains 3 and does not
    // become 7.
    transform();
    frames(20);
    expect(actor.effects).toEqual(["skin 7", "skin 7", "skin 3"]);
  });
});

describe("skills bound to moves", () => {
  const cast: number[] = [];
  const finished: MotionType[] = [];
  let uses: Map<number, number> | undefined;
  let removedBuffs: number[];

  beforeEach(() => {
    cast.length = finished.length = 0;
    removedBuffs = [];
    uses = undefined;
    const skills: Partial<Record<MotionType, number[]>> = {
      [MotionType.JumpUpFirst]: [1, 2],
      [MotionType.Land]: [3],
      [MotionType.Run]: [4],
    };
    stand({
      skill: { isCastingSkill: () => false, cancelCast: () => {}, castMotionSkill: (id) => cast.push(id) },
      stat: { get: (type) => ({ [StatType.JUMP_HEIGHT]: 100, [StatType.JUMP_TIME]: 200 })[type as number] ?? 0 },
      motion: {
        modMotionSkill: () => {},
        getMotionSkills: (type) => skills[type as MotionType],
        addMotionCast: () => {},
        finishMotionCast: (type) => finished.push(type),
      },
      getMotionSkill: (type) => (type === MotionType.JumpUpFirst ? uses : undefined),
      // Zero removes the entry, so the map holds only skills with uses left.
      setMotionSKill: (_, id, count) => (count ? uses!.set(id, count) : uses!.delete(id)),
      getBuffIDWhickEnableMotionSkill: () => 90,
      buff: { removeBuffWithID: (id) => removedBuffs.push(id) },
    });
    actor.moveAttrMode = MoveAttrMode.FromUnit;
  });

  const jump = () => {
    actor.inputs.getInput(ActorInputType.Jump).Jump();
    for (let i = 0; i < 60; i++) actor.update(DT);
  };

  test("are cast as their phase begins and ended with it, but what a landing casts runs on", () => {
    jump();
    expect(cast).toEqual([1, 2, 3]);
    // Three frames of running are one phase, so skill 4 is cast once.
    for (let i = 0; i < 3; i++) {
      actor.inputs.getInput(ActorInputType.Move).Move(1);
      actor.update(DT);
    }
    actor.update(DT);
    expect(cast).toEqual([1, 2, 3, 4]);
    // Fall has no bound skills and a landing is left to run, so neither shows up here.
    expect(finished).toEqual([MotionType.JumpUpFirst, MotionType.Run]);
  });

  test("may be counted; the last use takes the buff away", () => {
    uses = new Map([[2, 2]]);
    jump();
    // Skill 1 has no entry and is skipped; skill 2 goes from 2 uses to 1, so its buff stays.
    expect([cast, removedBuffs]).toEqual([[2, 3], []]);
    jump();
    expect([cast, removedBuffs]).toEqual([[2, 3, 2, 3], [90]]);
  });
});
