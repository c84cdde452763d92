import type { StoryCommand } from "../../src/story/timeline/commands.ts";
import { StoryCMDTypeEnum } from "../../src/story/timeline/commands.ts";
import { ActorType } from "../../src/world/actor/ActorType.ts";
import { Facing } from "../../src/world/Consts.ts";

// Staged scenes, written as they are read: beat by beat.

const FRAME_RATE = 20;

/** Whom a command is about. */
type Who = Pick<StoryCommand, "Tid" | "ActorType" | "ActorId">;
type Doing = Pick<StoryCommand, "CMDType"> & Partial<StoryCommand>;
type Line = [who: Who, ...what: Doing[]];

interface Beat {
  /** Seconds until the next one. */
  lasts: number;
  lines: Line[];
}

export const hero: Who = { Tid: 999, ActorType: ActorType.Hero };
export const person = (id: number): Who => ({ Tid: 100_000 + id, ActorType: ActorType.NPC, ActorId: id });

export const beat = (lasts: number, ...lines: Line[]): Beat => ({ lasts, lines });

/** Time for a quiet reader. */
const readingTime = (text: string) => Math.max(1.8, 1 + text.length * 0.14);

/** Somebody speaks, and the others wait until it has been read. */
export function says(who: Who, text: string, ...meanwhile: Line[]): Beat {
  const lasts = readingTime(text);
  const words = { CMDType: StoryCMDTypeEnum.PopoChatter, ChatContent: text, ChatDuraTime: Math.round(lasts * 1000) };
  return beat(lasts + 0.3, [who, words], ...meanwhile);
}

export const act = (Action: string, BoolParam = true): Doing => ({
  CMDType: StoryCMDTypeEnum.Action,
  Action,
  BoolParam,
});
export const turn = (facing: "left" | "right"): Doing => ({
  CMDType: StoryCMDTypeEnum.TurnAround,
  Facing: facing === "left" ? Facing.Left : Facing.Right,
});
export const fade = (Alpha: number, seconds = 0): Doing => ({
  CMDType: StoryCMDTypeEnum.Visible,
  Alpha,
  Duration: seconds * 1000,
});
/** Without health and name. */
export const nameless: Doing = { CMDType: StoryCMDTypeEnum.HpBarNameVis, BoolParam: true, BoolParam2: true };
export const put = (TargetX: number, TargetY: number): Doing => ({
  CMDType: StoryCMDTypeEnum.Move,
  TargetX,
  TargetY,
  BoolParam: true,
});
/** Along a curve, bent towards a point. */
export const glide = (
  seconds: number,
  [StartX, StartY]: [number, number],
  [NumParam, NumParam2]: [number, number],
  [TargetX, TargetY]: [number, number],
  BoolParam3 = false,
): Doing => ({
  CMDType: StoryCMDTypeEnum.Move,
  BoolParam2: true,
  BoolParam3,
  Duration: seconds * 1000,
  StartX,
  StartY,
  NumParam,
  NumParam2,
  TargetX,
  TargetY,
});

/** Pixels that a townsman walks in a second. */
const PACE = 105;

/** Somebody who has no mind of his own walks on level ground, and stands still in the end. */
export function walks(who: Who, from: number, to: number, ground: number): { lasts: number; lines: Line[] }[] {
  const seconds = Math.abs(to - from) / PACE;
  const way = glide(seconds, [from, ground], [(from + to) / 2, ground], [to, ground]);
  return [beat(seconds, [who, turn(to > from ? "right" : "left"), way, act("walk")]), beat(0.1, [who, act("idle")])];
}

export const camera = (TargetX: number, TargetY: number, CameraScale: number, CameraSpeed = 0.6): Line => [
  hero,
  { CMDType: StoryCMDTypeEnum.CameraMove, TargetX, TargetY, CameraScale, CameraSpeed },
];
export const sound = (NumParam: number): Line => [hero, { CMDType: StoryCMDTypeEnum.PlaySound, NumParam }];
export const shake = (offset: number, seconds: number): Line => [
  hero,
  {
    CMDType: StoryCMDTypeEnum.ShakeScreen,
    ShakeOffX: offset,
    ShakeOffY: offset,
    ShakeShaky: 1,
    ShakeFadeSpeed: 1 / seconds,
    ShakeFrequency: 16,
  },
];
/** Covers everything with a colour that comes or goes, and stays for a while. */
export const veil = (Color: string, [Alpha, Alpha2]: [number, number], seconds: number, stay = 0): Line => [
  hero,
  { CMDType: StoryCMDTypeEnum.FlushScene, Color, Alpha, Alpha2, Duration: seconds * 1000, Duration2: stay * 1000 },
];
/** An effect that goes along a line and is gone at its end. */
export const pass = (
  file: string,
  seconds: number,
  [StartX, StartY]: [number, number],
  [TargetX, TargetY]: [number, number],
  Scale = 1,
): Line => [
  hero,
  {
    CMDType: StoryCMDTypeEnum.ShowEff,
    EffectUrl: `dynamic/datas/${file}.sk`,
    Duration: seconds * 1000,
    StartX,
    StartY,
    TargetX,
    TargetY,
    Scale,
    AutoDestroy: true,
  },
];

/** The text of a scene for the `animation` of a trigger. Beats that come as a list run beside the next one. */
export function scene(...beats: (Beat | Beat[])[]): string {
  const commands: StoryCommand[] = [];
  const write = (from: number, { lasts, lines }: Beat): number => {
    for (const [who, ...what] of lines) {
      // What is due at the same time runs from the last to the first.
      for (const doing of what.toReversed()) {
        commands.push({ ...who, ...doing, Oid: commands.length + 1, FrameIndex: Math.round(from * FRAME_RATE) });
      }
    }
    return from + lasts;
  };
  let now = 0;
  for (const each of beats) {
    if (Array.isArray(each)) each.reduce(write, now);
    else now = write(now, each);
  }
  commands.push({ ...hero, CMDType: StoryCMDTypeEnum.Empty, FrameIndex: Math.round(now * FRAME_RATE) });
  const Datas: Record<string, StoryCommand[]> = {};
  for (const command of commands.sort((a, b) => a.FrameIndex - b.FrameIndex)) (Datas[command.Tid] ??= []).push(command);
  return JSON.stringify({ FrameRate: FRAME_RATE, Datas });
}
