/*
 * Steers a hero by the keyboard. `steer` reads the keys once a frame, passes movement to the
 * hero's inputs and hands a pressed cast key to `cast`, which picks target and skill. The key
 * objects belong to the module and are ticked in each call, so call it once per frame for one
 * hero.
 */
import type { Unit } from "../src/battle/unit/Unit.ts";
import { keyboard } from "../src/engine/keyboard.ts";
import type { Actor } from "../src/world/actor/Actor.ts";
import { ActorInputType } from "../src/world/actor/ActorInput.ts";
import { BattleUnitSlot, KinematicSlot, NavigationSlot } from "../src/world/actor/slots.ts";
import { Facing } from "../src/world/Consts.ts";
import { PressKey } from "../src/world/PressKey.ts";

const [jump, drop, dash] = [38, 40, 16].map((code) => new PressKey(code));
const casts = [74, 49, 50, 51, 52].map((code) => new PressKey(code));

/**
 * Distance counts along x alone. The filter makes a new array, so the sort leaves the
 * battlefield's own untouched.
 */
const nearestEnemy = ({ bf, camp, x }: Unit): Unit | undefined =>
  bf
    .getUNneutralTargetUnits(camp)
    .filter((enemy) => !enemy.isDead())
    .sort((a, b) => Math.abs(a.x - x) - Math.abs(b.x - x))[0];

function cast(hero: Actor, slot: number) {
  const { unit } = hero.getComp(BattleUnitSlot)!;
  const target = nearestEnemy(unit);
  unit.setTarget(target);
  if (target) hero.faceToPosition(target.x);
  const { normalSkillDatas = [], ultimateSkillDatas = [], resonanceSkillDatas = [] } = unit.allSkillData;
  const skills = [unit.getNAtkSkillData(), ...normalSkillDatas, ...ultimateSkillDatas, ...resonanceSkillDatas];
  // Slot 0 is the normal attack, and the others run on through the joined lists: with two normal
  // skills, slot 3 is the first ultimate one. A slot past the end casts nothing.
  const skill = skills[slot];
  if (skill) unit.castNormalSkill(skill, hero.getComp(KinematicSlot)!.jumping);
}

/**
 * To be called each frame: the arrow keys move a hero, up jumps, down drops, Shift dashes, J strikes, 1 to 4 cast his
 * skills.
 */
export function steer(hero: Actor) {
  const ask = (type: ActorInputType) => hero.inputs.getInput(type);
  const way = Number(keyboard.isDown(39)) - Number(keyboard.isDown(37));
  if (way !== 0) {
    hero.getComp(NavigationSlot)!.stop();
    ask(ActorInputType.Move).Move(way > 0 ? Facing.Right : Facing.Left);
  }
  if (jump.tick().isPress) ask(ActorInputType.Jump).Jump();
  if (drop.tick().isPress) ask(ActorInputType.Fall).Fall();
  if (dash.tick().isPress) {
    ask(ActorInputType.Dash).Dash(hero.facing, hero.x + 300 * hero.facing, hero.y, 1600, true, false, true);
  }
  for (const [slot, key] of casts.entries()) if (key.tick().isPress) cast(hero, slot);
}
