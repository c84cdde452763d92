/** A picture of the interface kit: its size, the borders that keep their size, and how many states lie in it. */
interface Skin {
  width: number;
  height: number;
  /** Top, right, bottom, left. */
  grid?: [number, number, number, number];
  /** States below each other, each `height` high: up and selected. */
  states?: 2;
}

/** What every screen is made of. The art build draws one picture for each, as `res/kit/<name>.png`. */
export const kit = {
  // Grounds
  panel: { width: 120, height: 120, grid: [40, 40, 40, 40] }, // popup: warm ivory paper, gilded rim, soft shadow
  panelDark: { width: 96, height: 96, grid: [32, 32, 32, 32] }, // night-teal glass with a thin brass line
  inset: { width: 64, height: 64, grid: [20, 20, 20, 20] }, // lower lying field on ivory
  insetDark: { width: 64, height: 64, grid: [20, 20, 20, 20] }, // lower lying field on teal
  card: { width: 96, height: 96, grid: [28, 28, 28, 28] }, // list entry on teal, slightly raised
  cardLight: { width: 96, height: 96, grid: [28, 28, 28, 28] }, // list entry on ivory
  cardOn: { width: 96, height: 96, grid: [28, 28, 28, 28] }, // glowing rim around the chosen entry, hollow
  strip: { width: 160, height: 40, grid: [10, 70, 10, 70] }, // dark band that fades out at both ends
  shade: { width: 64, height: 64, grid: [20, 20, 20, 20] }, // soft black with round corners, half transparent
  tip: { width: 72, height: 72, grid: [24, 24, 24, 24] }, // information bubble
  vignette: { width: 360, height: 180 }, // dark corners over a full-screen picture
  // Titles
  ribbon: { width: 300, height: 64, grid: [0, 120, 0, 120] }, // title of a popup: cloud-blue cloth with brass ends
  topBar: { width: 200, height: 72, grid: [0, 80, 0, 80] }, // bar along the top of a full screen
  heading: { width: 160, height: 36, grid: [0, 60, 0, 60] }, // small heading inside a screen
  divider: { width: 200, height: 6, grid: [0, 80, 0, 80] },
  // Buttons
  gold: { width: 168, height: 64, grid: [24, 30, 28, 30] }, // the one thing to do here
  teal: { width: 168, height: 64, grid: [24, 30, 28, 30] }, // the other choice
  red: { width: 168, height: 64, grid: [24, 30, 28, 30] }, // give up, delete
  plain: { width: 120, height: 48, grid: [18, 22, 20, 22] }, // small, quiet
  round: { width: 64, height: 64 },
  close: { width: 56, height: 56 },
  back: { width: 72, height: 64 },
  home: { width: 64, height: 64 },
  help: { width: 44, height: 44 },
  plus: { width: 44, height: 44 },
  minus: { width: 44, height: 44 },
  arrowLeft: { width: 48, height: 64 },
  arrowRight: { width: 48, height: 64 },
  arrowDown: { width: 28, height: 20 },
  arrowUp: { width: 28, height: 20 },
  // Choices
  tab: { width: 150, height: 56, grid: [20, 30, 16, 30], states: 2 }, // above a panel
  sideTab: { width: 150, height: 64, grid: [20, 30, 20, 40], states: 2 }, // beside a panel, below each other
  check: { width: 36, height: 36, states: 2 },
  radio: { width: 36, height: 36, states: 2 },
  input: { width: 80, height: 48, grid: [18, 24, 18, 24] },
  combo: { width: 120, height: 44, grid: [16, 44, 16, 20] },
  // Bars
  bar: { width: 60, height: 20, grid: [8, 12, 8, 12] }, // the empty bar
  barGreen: { width: 60, height: 20, grid: [8, 12, 8, 12] },
  barGold: { width: 60, height: 20, grid: [8, 12, 8, 12] },
  barRed: { width: 60, height: 20, grid: [8, 12, 8, 12] },
  barBlue: { width: 60, height: 20, grid: [8, 12, 8, 12] },
  slider: { width: 60, height: 16, grid: [6, 10, 6, 10] },
  knob: { width: 36, height: 36 },
  // Small things
  slot: { width: 96, height: 96, grid: [16, 16, 16, 16] }, // empty place for an icon
  portrait: { width: 96, height: 96, grid: [16, 16, 16, 16] }, // frame around a face, hollow
  disc: { width: 96, height: 96 }, // round plate with a brass rim
  ring: { width: 96, height: 96 }, // hollow brass ring
  glow: { width: 128, height: 128 }, // soft white light, for additive use
  rays: { width: 256, height: 256 }, // turning rays behind rewards
  star: { width: 36, height: 36, states: 2 }, // dark, lit
  lock: { width: 40, height: 44 },
  done: { width: 110, height: 70 }, // stamp 已完成-like wreath without text
  badge: { width: 28, height: 28 }, // red disc for a number
  arrow: { width: 40, height: 40 }, // points right, from old to new value
  swirl: { width: 64, height: 64 }, // turning wheel while something loads
} satisfies Record<string, Skin>;

export type SkinName = keyof typeof kit;

export const skinPath = (name: SkinName) => `res/kit/${name}.png`;

/** Picture and borders as props of an image or button. */
export const skin = (name: SkinName) => {
  const { grid, states }: Skin = kit[name];
  return {
    skin: skinPath(name),
    ...(grid && { sizeGrid: grid.join(",") }),
    ...(states && { stateNum: states }),
  };
};
