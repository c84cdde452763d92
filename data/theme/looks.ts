import type { ButtonLook, TextLook } from "../../src/engine/scene/SceneFile.ts";
import type { SkinName } from "./kit.ts";
import { kit, skin, skinPath } from "./kit.ts";

export const color = {
  /** On ivory. */
  ink: "#3a2e22",
  faded: "#8a7558",
  /** On teal and over the world. */
  ivory: "#fbf3df",
  mist: "#b9d3d6",
  gold: "#f3c65f",
  /** Warnings, gains, links. */
  red: "#eb3b46",
  /** The red of warnings on teal. */
  rose: "#ff9d92",
  green: "#72e187",
  blue: "#8fd4ea",
  /** Outline of light text over pictures. */
  night: "#0d2932",
  /** On gold. */
  umber: "#5a3413",
} as const;

const outlined = { stroke: 3, strokeColor: color.night } as const;
const caption = { labelSize: 26, labelBold: true } as const;

const label = {
  /** Title on a ribbon or in the top bar. */
  title: { fontSize: 28, color: color.ivory, bold: true, ...outlined },
  heading: { fontSize: 24, color: color.ink, bold: true },
  headingLight: { fontSize: 24, color: color.gold, bold: true },
  text: { fontSize: 20, color: color.ink },
  light: { fontSize: 20, color: color.ivory },
  small: { fontSize: 17, color: color.faded },
  smallLight: { fontSize: 17, color: color.mist },
  /** A name or amount over a picture. */
  over: { fontSize: 18, color: color.ivory, ...outlined },
  number: { fontSize: 22, color: color.gold, bold: true, ...outlined },
  gain: { fontSize: 20, color: color.green },
  warning: { fontSize: 20, color: color.rose },
  link: { fontSize: 20, color: color.green, underline: true },
  /** The caption of a gold button that holds more than its caption. */
  onGold: { fontSize: 26, bold: true, color: color.umber },
  /** Several lines with room between them. */
  story: { fontSize: 20, color: color.ink, leading: 8, wordWrap: true },
  storyLight: { fontSize: 20, color: color.ivory, leading: 8, wordWrap: true },
} satisfies Record<string, TextLook>;

const button = {
  gold: { ...skin("gold"), ...caption, labelColors: color.umber },
  teal: { ...skin("teal"), ...caption, labelColors: color.ivory },
  red: { ...skin("red"), ...caption, labelColors: color.ivory },
  plain: { ...skin("plain"), labelSize: 20, labelColors: color.ink },
  tab: { ...skin("tab"), labelSize: 22, labelColors: "#b9d3d6,#b9d3d6,#3a2e22,#6d8085", toggle: true },
  sideTab: { ...skin("sideTab"), labelSize: 22, labelColors: "#b9d3d6,#b9d3d6,#3a2e22,#6d8085", toggle: true },
} satisfies Record<string, ButtonLook>;

/** How the buttons of a look sound when they are pressed, where a scene gives them no sound of their own. */
export const pressSounds: Partial<Record<string, string>> = {
  gold: "1",
  teal: "1",
  red: "1",
  tab: "12",
  sideTab: "12",
} satisfies Partial<Record<keyof typeof button, string>>;

const bar = (fill: SkinName & `bar${string}`) => ({
  ...skin("bar"),
  barSkin: skinPath(fill),
  barGrid: kit[fill].grid.join(","),
  height: 20,
});

/** Named appearances: `<label look="title">`, `<button look="gold">`. */
export const looks = {
  label,
  text: label,
  html: label,
  button,
  tab: { tab: button.tab, side: button.sideTab },
  checkbox: {
    check: { ...skin("check"), labelSize: 20, labelColors: color.ink },
    radio: { ...skin("radio"), labelSize: 20, labelColors: color.ink },
  },
  input: {
    field: { ...skin("input"), fontSize: 22, color: color.ink, promptColor: color.faded, padding: "8,14,8,14" },
  },
  combo: { drop: { ...skin("combo"), labelSize: 20, labelColors: color.ink } },
  progress: { green: bar("barGreen"), gold: bar("barGold"), red: bar("barRed"), blue: bar("barBlue") },
  hslider: { brass: { ...skin("slider"), barSkin: skinPath("barGold"), knobSkin: skinPath("knob"), height: 16 } },
} as const;

export type Looks = typeof looks;
