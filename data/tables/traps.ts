import { SkillEffectTarget } from "../../src/battle/skill/SkillEffectTarget.ts";
import { SkillEffectType } from "../../src/config/SkillEffectType.ts";
import { LineMoveState } from "../../src/world/actor/LineMoveComp.ts";
import type { Move } from "./moveTables.ts";
import { strike } from "./moveTables.ts";
import type { SourceRow } from "./source.ts";

/** Monsters and traps are on one side. */
const CAMP = 666;

const Shape = { Box: 1 };
const Trigger = { Timer: 0, Contact: 1, Event: 2, Script: 3, Use: 4 };
const Look = { spikes: 4401, plank: 4402, block: 4403, lantern: 4404, wall: 4405, vent: 4406, net: 4407 };

const blow = (id: number, name: string, share: number, sound: number): Move => ({
  id,
  name,
  looks: { castSoundId: [1001], behitSoundId: [sound], behitEffect: ["hit/claw.sk"], shockScreenId: 1 },
  effects: [strike(share, 0)],
});

/** Hurts every hero alike, however strong he has grown. */
const sting = (id: number, name: string, share: number, sound: number): Move => ({
  ...blow(id, name, 0, sound),
  effects: [{ type: SkillEffectType.DAMAGE_MAXHEALTH_PCT, target: SkillEffectTarget.ENEMY_ALL, base: share }],
});

const PRICK = 5301;
const BURST = 5302;
const HELP = 5303;
const THORN = 5304;
const FLARE = 5305;

export const trapMoves: Move[] = [
  blow(PRICK, "地刺", 11000, 1101),
  blow(BURST, "灯爆", 16000, 1102),
  blow(HELP, "助阵", 10000, 1101),
  sting(THORN, "地刺", 500, 1101),
  sting(FLARE, "灯爆", 800, 1102),
];

type Cells = Omit<SourceRow<"trap">, "id">;

// The interval of a trap has to be longer than it takes its attack to strike, or it begins anew before that.

/** They stir, strike whoever stands on them, and rest. */
const spikes: Cells = {
  ...{ triggerMode: Trigger.Timer, interval: [2.8], attackAnimName: "skill_1", eventName: "strike" },
  ...{ skin: Look.spikes, collisionWidth: 112, collisionHeight: 60, natkSkillID: PRICK },
};
/** Swells up under whoever comes near, and bursts. */
const lantern: Cells = {
  ...{ triggerMode: Trigger.Contact, interval: [1.2], attackAnimName: "skill_1", eventName: "strike" },
  ...{ skin: Look.lantern, collisionWidth: 130, collisionHeight: 120, natkSkillID: BURST, isSetTarget: true },
};
/** Bursts at once. */
const mine: Cells = {
  ...{ triggerMode: Trigger.Contact, interval: [1], isSetTarget: true, natkSkillID: BURST },
  ...{ skin: Look.lantern, collisionWidth: 60, collisionHeight: 90 },
};
const brittle: Cells = { canBeAttacked: true, popInfoPos: [0, 50] };
/** Three tiles long. */
const plank: Cells = {
  triggerMode: Trigger.Script,
  skin: Look.plank,
  collisionWidth: 178,
  collisionHeight: 40,
  isSetTarget: true,
};
/** Heads touch it from below. */
const block: Cells = {
  ...{ triggerMode: Trigger.Contact, interval: [0.5], isSetTarget: true, skin: Look.block },
  ...{ collisionWidth: 50, collisionHeight: 50, offsetY: 5 },
};
const wall: Cells = { triggerMode: Trigger.Event, skin: Look.wall, collisionWidth: 60, collisionHeight: 180 };

/** Another player beside whom one fights. He can't be hurt here. */
const neighbour = (skin: number, from: number, to: number): Cells => ({
  ...{ triggerMode: Trigger.Timer, interval: [from, to], attackAnimName: "attack_1", eventName: "hit" },
  ...{ skin, collisionWidth: 240, collisionHeight: 128, natkSkillID: HELP, camp: 0 },
});

/** Traps with rules of their own are known to the game by these numbers. */
const rows: Record<number, Cells> = {
  // In the stages
  501: { ...spikes, natkSkillID: THORN },
  502: { ...lantern, natkSkillID: FLARE },

  /** Come out of the ground once, wherever a boss wants them. */
  504: { ...spikes, natkSkillID: THORN, attackAnimName: "skill_2", interval: [0.95], skillCount: 1 },
  505: {
    ...lantern,
    natkSkillID: FLARE,
    triggerMode: Trigger.Timer,
    interval: [0.9],
    skillCount: 1,
    isSetTarget: false,
  },

  // Beside whom the boss of the world is fought
  511: neighbour(4203, 1.4, 2.2),
  512: neighbour(2001, 1.1, 1.9),
  513: neighbour(1001, 1.6, 2.4),

  // Called by skills
  36: { ...spikes, interval: [1.6], skillCount: 1 },
  93: { ...spikes, interval: [2] },
  111: { ...spikes, interval: [2] },
  112: { ...lantern, ...brittle, natkSkillID: 86, skillCount: 1 },
  113: { ...spikes, interval: [1.2], skillCount: 1 },
  116: { ...mine, skillCount: 1 },
  136: { ...spikes, interval: [1.2], skillCount: 1 },
  158: { ...mine, interval: [2] },
  159: { ...mine, interval: [2] },

  // Of the heroes: on their side, and as strong as they are
  902: {
    ...{ triggerMode: Trigger.Timer, interval: [0.8], attackAnimName: "erupt", eventName: "strike", skillCount: 3 },
    ...{ skin: Look.vent, collisionWidth: 110, collisionHeight: 170, natkSkillID: 9041 },
  },
  903: {
    ...{ triggerMode: Trigger.Contact, interval: [1], isSetTarget: true },
    ...{ skin: Look.net, collisionWidth: 120, collisionHeight: 40, natkSkillID: 2031 },
  },

  // Ground that comes and goes
  94: { ...plank, triggerMode: Trigger.Timer, interval: [2], isSetTarget: false },
  117: { ...plank, speed: 60, isLoopMove: LineMoveState.table_tennis },
  161: { ...block, triggerMode: Trigger.Event, scale: 2, collisionWidth: 118, collisionHeight: 120, offsetY: 0 },
  173: { ...plank, ...brittle, speed: 90, isCarMove: true, attribute: 901 },

  // Blocks
  119: block,
  120: block,
  121: block,
  157: { ...block, triggerMode: Trigger.Use, scale: 2, collisionWidth: 120, collisionHeight: 120, offsetY: 0 },

  // One sets off the others
  131: { ...spikes, triggerMode: Trigger.Event, param1: 7 },
  132: {
    ...brittle,
    triggerMode: Trigger.Script,
    skin: Look.lantern,
    collisionWidth: 60,
    collisionHeight: 90,
    param1: 7,
  },
  135: {
    ...block,
    triggerMode: Trigger.Event,
    platformType: 1,
    collisionWidth: 60,
    collisionHeight: 60,
    offsetY: 0,
    param1: 7,
  },
  156: wall,
  168: { ...wall, skin: 0 },

  // They go when they have done their work
  130: mine,
  147: spikes,
  149: { ...brittle, triggerMode: Trigger.Script, skin: Look.lantern, collisionWidth: 60, collisionHeight: 90 },
  153: mine,
  155: { ...mine, ...brittle, triggerMode: Trigger.Script },
  163: mine,
  164: mine,
};

export const trap: SourceRow<"trap">[] = Object.entries(rows).map(([id, cells]) => ({
  ...{ id: Number(id), shape: Shape.Box, attribute: 101, camp: CAMP, scale: 1, dropOffset: [0, 60] },
  ...{ initAnimName: "idle", canDestroy: true },
  ...cells,
}));
