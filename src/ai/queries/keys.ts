import type { Blackboard } from "../tree/Blackboard.ts";

interface Fallback {
  readonly lead: number;
  readonly key?: string;
}

/** Texts of outlines, taken apart once. */
const fallbacks = new Map<string, Fallback>();

function fallbackOf(text: string): Fallback {
  let fallback = fallbacks.get(text);
  if (!fallback) {
    const [lead, key] = text.split("@");
    fallback = { lead: Number(lead), key };
    fallbacks.set(text, fallback);
  }
  return fallback;
}

/** When neither the blackboard nor the outline gives a number. */
const USUAL = 3;

/** A number, or a text such as "2@cd": what the blackboard holds as "cd", else 2. */
export function getBlackboardKeys(value: number | string | undefined, bb: Blackboard): number {
  if (typeof value === "number" && !Number.isNaN(value)) return value;
  const { lead, key } = fallbackOf(`${value ?? ""}`);
  const held = key && bb.get(key);
  if (held) return held;
  return lead <= 0 ? USUAL : lead;
}
