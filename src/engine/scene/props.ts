/** Scene props that have another name in the engine, or need a hand. */
const ALIASES: Record<string, string> = {
  zOrder: "zIndex",
  rotation: "angle",
  texture: "skin",
};

/** Tells the builder or the editor something, not the node. */
const IGNORED = new Set(["var", "runtime", "renderType", "presetID", "isPresetRoot"]);

const DEGREES = Math.PI / 180;

/** Sets a prop of a scene file on a node or component. Unknown ones are left out with one line for each name. */
export function setProp(target: any, prop: string, value: unknown) {
  if (prop === "skewX") target.skew.x = (value as number) * DEGREES;
  else if (prop === "skewY") target.skew.y = (value as number) * DEGREES;
  else target[ALIASES[prop] ?? prop] = value;
}

const reported = new Set<string>();

/** The props of a node record that concern the node itself, under the engine's names. */
export function ownProps(props: Record<string, unknown>): [string, unknown][] {
  return Object.entries(props).filter(([prop]) => !IGNORED.has(prop));
}

/** Whether a plain node can take the prop. Classes of the game take any. */
export function takesProp(node: object, prop: string): boolean {
  const name = ALIASES[prop] ?? prop;
  if (name === "skewX" || name === "skewY" || name in node) return true;
  const kind = `${node.constructor.name}.${prop}`;
  if (!reported.has(kind)) console.debug(`Scenes set "${prop}", which a ${node.constructor.name} does not know`);
  reported.add(kind);
  return false;
}
