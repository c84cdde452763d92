/*
 * Implements the functions that JSX compiles to, but builds plain drafts of scene nodes instead of
 * rendering anything. Tags written as strings pass through make, which sorts out text, child
 * nodes, looks and press sounds; components are simply called with their props. Children may be
 * nested arrays to any depth, and flatten evens them out before use. Types in the JSX namespace
 * let the compiler check props per tag.
 */
import type { Looks } from "../../data/theme/looks.ts";
import { looks, pressSounds } from "../../data/theme/looks.ts";
import type { Kind, Kinds, Place } from "../../src/engine/scene/SceneFile.ts";

/** A node on its way into a scene file. */
export interface Draft {
  type: string;
  props: Record<string, unknown>;
  child: Draft[];
  /** What timelines call the node where it has neither `var` nor `name`. */
  id?: string;
}

/** Tags and the node kinds they stand for. */
const TAGS = {
  view: "View",
  box: "Box",
  sprite: "Sprite",
  vbox: "VBox",
  hbox: "HBox",
  image: "Image",
  label: "Label",
  text: "Text",
  html: "HTMLDivElement",
  clip: "FontClip",
  button: "Button",
  checkbox: "CheckBox",
  list: "List",
  panel: "Panel",
  tab: "Tab",
  radio: "RadioGroup",
  stack: "ViewStack",
  combo: "ComboBox",
  progress: "ProgressBar",
  hslider: "HSlider",
  vslider: "VSlider",
  input: "TextInput",
  rect: "Rect",
  circle: "Circle",
  pie: "Pie",
  lines: "Lines",
  poly: "Poly",
  script: "Script",
} as const satisfies Record<string, Kind>;

type Tag = keyof typeof TAGS;

/** The prop that takes the text between a tag's ends. */
const TEXT_PROP: Partial<Record<Kind, string>> = {
  Label: "text",
  Text: "text",
  Button: "label",
  CheckBox: "label",
  FontClip: "value",
  HTMLDivElement: "innerHTML",
};

export type Child = Draft | string | number | false | null | undefined | Child[];

type Own = { id?: string; children?: Child };

/** Another scene as a node. */
type Nested = Place & Own & { scene: string; [prop: string]: unknown };

/**
 * A tag without an entry in Looks gets `never` here, so giving it a look is a type error.
 */
type Tags = { [T in Tag]: Kinds[(typeof TAGS)[T]] & Own & { look?: T extends keyof Looks ? keyof Looks[T] : never } };

export namespace JSX {
  export type Element = Draft;
  export type ElementType = keyof IntrinsicElements | ((props: any) => Draft | Draft[]);
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export interface IntrinsicElements extends Tags {
    nested: Nested;
  }
}

const SOUND_SCRIPT = "game/common/prop/SoundScript.ts";

/**
 * Dropping undefined, null and false makes `condition && <box />` work as a child. Zero and empty
 * strings stay, as they are text.
 */
export const flatten = (children: unknown): (Draft | string | number)[] =>
  ([children] as unknown[])
    .flat(Number.POSITIVE_INFINITY)
    .filter((child) => child !== undefined && child !== null && child !== false) as (Draft | string | number)[];

export const drafts = (children: unknown): Draft[] =>
  flatten(children).map((child) => {
    if (typeof child === "object") return child;
    throw new Error(`"${child}" is text where a node is expected`);
  });

function make(tag: string, given: Record<string, unknown>): Draft {
  // These four steer the building and must not end up among the props of the node.
  const { children, look, id, scene, ...props } = given;
  const type = tag === "nested" ? (scene as string) : TAGS[tag as Tag];
  const textProp = TEXT_PROP[type as Kind];
  const inside = flatten(children);
  const texts = inside.filter((child) => typeof child !== "object");
  // Pieces are joined without a separator, so 3, "/" and 5 become "3/5". The result replaces a
  // prop of the same name given on the tag.
  if (texts.length > 0) {
    if (!textProp) throw new Error(`<${tag}> takes no text: "${texts.join("")}"`);
    props[textProp] = texts.join("");
  }
  const child = inside.filter((each) => typeof each === "object");
  const sound = tag === "button" ? pressSounds[look as string] : undefined;
  // A child that already sets clickSound keeps the sound of the look from being added.
  if (sound && !child.some(({ props: { clickSound } }) => clickSound !== undefined)) {
    child.push({ type: "Script", props: { runtime: SOUND_SCRIPT, clickSound: sound }, child: [] });
  }
  // The look is spread before the tag's own props, so a prop written on the tag wins over the
  // look.
  const looked = look ? (looks as Record<string, Record<string, object>>)[tag][look as string] : undefined;
  return {
    type,
    props: { ...looked, ...props },
    child,
    id: id as string | undefined,
  };
}

type Component = (props: Record<string, unknown>) => Draft | Draft[];

export const jsx = (tag: string | Component, props: Record<string, unknown>) =>
  typeof tag === "string" ? make(tag, props) : tag(props);
/**
 * One function serves single and multiple children alike, because flatten accepts both.
 */
export const jsxs = jsx;
export const jsxDEV = jsx;
/**
 * Returns a bare array that dissolves into the parent's children. Text directly inside a fragment
 * throws, since drafts accepts only nodes.
 */
export const Fragment = ({ children }: { children?: unknown }) => drafts(children);
