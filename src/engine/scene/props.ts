/** Scene props that have another name in the engine. */
const ENGINE_NAMES: Record<string, string> = {
  zOrder: "zIndex",
  rotation: "angle",
  texture: "skin",
};

/** These tell the builder or an editor something, not the node. */
const NOT_FOR_NODES = new Set(["var", "runtime", "renderType", "presetID", "isPresetRoot"]);

/**
 * Not every order will do. Contents come last, because the ends of a slider or the kind of an input decide what they may
 * be. Sizes and borders come first, or pictures would be fitted again and again.
 */
const TURNS: Record<string, number> = {
  width: -1,
  height: -1,
  sizeGrid: -1,
  barGrid: -1,
  stateNum: -1,
  visible: -1,
  value: 1,
  text: 1,
};

const turnOf = (prop: string) => (Object.hasOwn(TURNS, prop) ? TURNS[prop] : 0);

export const engineName = (prop: string): string => (Object.hasOwn(ENGINE_NAMES, prop) ? ENGINE_NAMES[prop] : prop);

export interface Setting {
  name: string;
  value: unknown;
}

/** What a record sets on its node, in the engine's words. */
export function settingsOf(props: Record<string, unknown>): Setting[] {
  return Object.entries(props)
    .filter(([prop, value]) => value !== null && !NOT_FOR_NODES.has(prop))
    .sort(([a], [b]) => turnOf(a) - turnOf(b))
    .map(([prop, value]) => ({
      name: engineName(prop),
      value: prop === "blendMode" && String(value).startsWith("light") ? "add" : value,
    }));
}

/** A scene sets plain values, and never what the node is made of. */
const PLAIN = new Set(["undefined", "string", "number", "boolean"]);

/** By class and prop. */
const answers = new Map<unknown, Map<string, boolean>>();

/** Whether nodes of this class know such a member. One line for each that they don't. */
export function takes(node: object, name: string): boolean {
  let known = answers.get(node.constructor);
  if (!known) answers.set(node.constructor, (known = new Map()));
  let answer = known.get(name);
  if (answer === undefined) {
    answer = name in node && PLAIN.has(typeof (node as any)[name]);
    known.set(name, answer);
    if (!answer) console.debug(`Scenes set "${name}", which a ${node.constructor.name} does not know`);
  }
  return answer;
}
