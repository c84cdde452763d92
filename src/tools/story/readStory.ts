/*
 * Turns JSON text, or a value already parsed, into a story, or throws an error that describes the
 * first fault found. The checks go from the whole story to each list and each command, and only a
 * value that passes them all is treated as a `StoryTimeline` and has its frames adjusted.
 */
import type { StoryCommand, StoryTimeline } from "../../story/timeline/commands.ts";
import { StoryCMDTypeEnum } from "../../story/timeline/commands.ts";

/** Longer scenes than seven minutes are a slip of the finger. */
export const MOST_FRAMES = 10_000;

/**
 * Properties outside this set must be numbers, booleans or null, so an unknown name that holds a
 * text or an object is refused.
 */
const TEXTS = new Set(["Action", "ChatContent", "ChatContentBg", "EffectUrl", "Color", "StrParam"]);

/**
 * Arrays are ruled out by hand because their `typeof` is "object" too.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/**
 * Both ends count as inside. Texts, fractions and NaN fail, as none of them is an integer.
 */
const isWhole = (value: unknown, low: number, high: number): value is number =>
  Number.isInteger(value) && (value as number) >= low && (value as number) <= high;

/** Numbers and switches, which may be missing, and texts where the player reads texts. */
const isField = ([name, value]: [string, unknown]) =>
  value === null || (TEXTS.has(name) ? typeof value === "string" : ["number", "boolean"].includes(typeof value));

function faultOfCommand(command: unknown): string | undefined {
  if (!isRecord(command)) return "不是指令";
  const { CMDType, FrameIndex, Tid, ActorType } = command;
  if (!isWhole(CMDType, 0, StoryCMDTypeEnum.Max - 1)) return `CMDType无效：${CMDType}`;
  // Negative frames pass here and are raised by `checkStory` later: -5 becomes 0, whereas 10001 is
  // refused.
  if (!isWhole(FrameIndex, -MOST_FRAMES, MOST_FRAMES)) return `FrameIndex须为0到${MOST_FRAMES}的整数：${FrameIndex}`;
  // Needs its own check, because `isField` would let null through.
  if (typeof Tid !== "number" || typeof ActorType !== "number") return "缺少Tid或ActorType";
  const wrong = Object.entries(command).find((field) => !isField(field));
  return wrong && `${wrong[0]}的值无效`;
}

/** What keeps a value from being a story, in words for its writer. */
function faultOf(story: unknown): string | undefined {
  if (!isRecord(story) || !isRecord(story.Datas)) return "缺少Datas";
  const { FrameRate, Datas } = story;
  // The rate may be left out, but null, 0 and negative numbers are refused.
  if (FrameRate !== undefined && !(typeof FrameRate === "number" && FrameRate > 0)) return "FrameRate须为正数";
  for (const [key, commands] of Object.entries(Datas)) {
    if (!/^\d{1,10}$/.test(key)) return `Tid无效：${key}`;
    // Null is allowed for a whole list and for single entries; `commandsOf` skips both.
    if (commands === null) continue;
    if (!Array.isArray(commands)) return `Tid ${key}的内容不是列表`;
    for (const [i, command] of commands.entries()) {
      const fault = command === null ? undefined : faultOfCommand(command);
      if (fault) return `Tid ${key}第${i + 1}条：${fault}`;
    }
  }
  return undefined;
}

/** Takes whatever the player can play. Otherwise throws words for its writer. */
export function checkStory(value: unknown): StoryTimeline {
  const fault = faultOf(value);
  if (fault) throw new Error(fault);
  const story = value as StoryTimeline;
  // Writes into the value that was passed in, which is also what is returned.
  for (const command of commandsOf(story)) command.FrameIndex = Math.max(0, command.FrameIndex);
  return story;
}

export function readStory(text: string): StoryTimeline {
  let value: unknown;
  try {
    value = JSON.parse(text);
  } catch {
    throw new Error("不是有效的JSON文本");
  }
  return checkStory(value);
}

export const commandsOf = ({ Datas }: StoryTimeline): StoryCommand[] =>
  Object.values(Datas).flatMap((list) => list?.filter((command) => command !== null) ?? []);
