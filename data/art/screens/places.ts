/*
 * Fills `places`, a record from output path to picture, with the artwork for daily stage cards,
 * map buttons, the rooms of the ship, the guide and some wide backdrops. Small builders come
 * first: `dayView` makes the framed scene, `dayCard` pairs it with a caption card, and `foe` and
 * `thing` set figures and props on its ground. `goingOn` makes a backdrop that can stand beside
 * itself. The record at the end puts their results under folders with `inFolder` and borrows
 * common shapes through `like`. Everything is built once, when the module loads.
 */
import { createCanvas } from "@napi-rs/canvas";
import { props } from "../../maps/tiles/index.ts";
import { cabins } from "../cabins.ts";
import type { EmblemName } from "../emblems/index.ts";
import { furniture, furnitureKinds, liftFloor } from "../furniture/index.ts";
import type { LandscapeName } from "../landscapes.ts";
import { landscape } from "../landscapes.ts";
import { cabinCard, card, emblem, icon, inFolder, layers, like, medallion, numbered, word } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import type { Pen } from "../paint/brush.ts";
import { fill, inside, moved, spot, thin } from "../paint/brush.ts";
import { rim } from "../paint/materials.ts";
import { box, grow } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import type { SitterName } from "../people.ts";
import { standing } from "../people.ts";
import { clouds, lights } from "../scenery.ts";
import { taskSign, view } from "./shared.ts";

const { gold, red, cloud } = palette;

/**
 * The landscape is laid out at 520 by 420, twice the size of the picture, and shifted by -130 and
 * -174, so the picture shows its middle half across and the band from 174 to 384 down. `draw` runs
 * inside the same clip and works in the picture's own 260 by 210 coordinates, because the shift
 * ends with `moved`.
 */
const dayView = (place: LandscapeName, draw: (pen: Pen) => void) =>
  picture(260, 210, (pen) => {
    const frame = box(4, 4, 252, 202, 12);
    inside(pen, frame, () => {
      moved(pen, -130, -174, {}, () => landscape(place, 520, 420).draw(pen, 520, 420));
      draw(pen);
    });
    // Drawn after the clip has ended, and last, so that the edge lies over whatever `draw` put
    // near the border.
    rim(pen, grow(frame, -1.5), 3);
  });

/** Whom or what one meets in a daily stage, where it stands, and below it what there is to win. */
const dayCard = (place: LandscapeName, color: string, sign: EmblemName, caption: string, draw: (pen: Pen) => void) => ({
  top: dayView(place, draw),
  bottom: layers(
    260,
    210,
    [card(260, 210, color)],
    [icon(sign, gold, 84), 88, 18],
    [word(caption, 54, "gold", 260), 0, 108],
  ),
});
/**
 * `x` is the middle of the 260 wide picture of the figure, hence the shift by `x - 130`: 130
 * leaves it in place, 70 moves it 60 to the left.
 */
const foe = (pen: Pen, name: SitterName, x: number, size: number) =>
  moved(pen, x - 130, 0, {}, () => standing(name, 260, 210, size, { clip: "idle", ground: 34 }).draw(pen, 260, 210));
/**
 * The 176 is the height 210 less the 34 that `foe` passes as ground, so props and figures share
 * one ground line. Change both together.
 */
const thing = (pen: Pen, name: keyof typeof props, x: number, scale: number) =>
  moved(pen, x, 176, { scale }, () => props[name].draw(pen));
/**
 * The keys here and the keys `top` and `bottom` of a card become file names: `boss` yields
 * `boss_top` and `boss_bottom`.
 */
const dayCards = Object.entries({
  boss: dayCard("ruins", "#8c3a34", "skull", "首领", (pen) => foe(pen, "timekeeper", 130, 0.78)),
  collection: dayCard("grove", "#3f7d55", "leaf", "采集", (pen) => {
    thing(pen, "maple", 90, 0.5);
    thing(pen, "crystals", 190, 0.6);
  }),
  exp: dayCard("meadow", "#3a6fa0", "book", "经验", (pen) => {
    foe(pen, "cloudling", 70, 1.1);
    foe(pen, "frog", 180, 1.2);
  }),
  gold: dayCard("harbour", "#a8702a", "coins", "金币", (pen) => {
    foe(pen, "crab", 105, 1.4);
    emblem(pen, "coins", gold, 206, 150, 62);
  }),
});

/**
 * Width of the strip that melts. The picture handed to `goingOn` has to be wider than the result
 * by at least this much, as with 1440 + 260 for `bg`.
 */
const MELT = 260;

/** A picture that can follow itself: what it has too much at its right melts into its left. */
const goingOn = (width: number, height: number, long: Picture): Picture =>
  picture(width, height, (pen) => {
    // Drawn at its full width, so what exceeds `width` falls off the right border. That surplus is
    // what the strip below brings back at the left.
    long.draw(pen, long.width, height);
    const end = createCanvas(MELT, height);
    const own = end.getContext("2d");
    // Shifted left by `width`, the strip begins with the first column that was cut off. For `bg`
    // column 1440 lands on 0, so the left border carries on where column 1439 ends at the right.
    moved(own, -width, 0, {}, () => long.draw(own, long.width, height));
    // Keeps what is already on the strip in proportion to the alpha painted next. It must be set
    // after the picture has been drawn, since on an empty canvas it would leave nothing. The black
    // of the gradient doesn't show; its alpha alone counts.
    own.globalCompositeOperation = "destination-in";
    const fade = own.createLinearGradient(0, 0, MELT, 0);
    fade.addColorStop(0, "#000000ff");
    fade.addColorStop(1, "#00000000");
    own.fillStyle = fade;
    own.fillRect(0, 0, MELT, height);
    pen.drawImage(end, 0, 0);
  });

/** What tells the secret worlds apart, in the order of their table. */
const secretWorlds = ["cloud", "horn", "leaf", "wind", "crystals", "fish", "lantern", "drop", "star", "gate"] as const;

/**
 * `numbered` counts from 1 here, so the lists are read at `n - 1`: `btn_1` gets the gate and
 * `btn_4` the compass. The spread of `furnitureKinds` and `cabins` adds their entries to the same
 * folder, where a later key replaces an equal earlier one.
 */
export const places: Pictures = {
  ...inFolder("res/DailyAction", {
    ...Object.fromEntries(
      dayCards.flatMap(([kind, halves]) => Object.entries(halves).map(([half, own]) => [`${kind}_${half}`, own])),
    ),
    /** Where nothing has been found yet. */
    unknown: dayView("night", (pen) => {
      // The dark veil goes over the landscape first, then the mist, then the sign, which thus
      // stays clear of both.
      fill(pen, box(0, 0, 260, 210), thin("#16303c", 0.6));
      for (const [x, y, size] of [
        [60, 160, 110],
        [190, 180, 130],
        [130, 60, 90],
      ])
        spot(pen, x, y, size, thin("#a9c4cc", 0.45));
      emblem(pen, "question", gold, 130, 100, 96);
    }),
    no_open_l: like("shade", 130, 210),
    no_open_r: like("shade", 130, 210),
    no_select_l: like("shade", 130, 210),
    no_select_r: like("shade", 130, 210),
  }),
  ...inFolder("res/EnterMap", {
    ...numbered("btn_#", 1, 4, (n) => medallion((["gate", "ship", "map", "compass"] as const)[n - 1], cloud, 110)),
    ...numbered("world_#", 1, secretWorlds.length, (n) => medallion(secretWorlds[n - 1], cloud, 110)),
  }),
  ...inFolder("res/carrier", {
    carrier_1: picture(60, 128, (pen) => {
      fill(pen, box(0, 0, 60, 128), ["#3f5a66", "#2a4450"]);
      // Rails 6 wide around 8 and 52 cover 5 to 11 and 49 to 55, which leaves 5 free at either
      // side of the 60.
      for (const x of [8, 52]) fill(pen, box(x - 3, 0, 6, 128), ["#f0c05c", "#a8702a"]);
    }),
    carrier_2: picture(60, 128, (pen) => fill(pen, box(0, 0, 60, 128), ["#a86d3f", "#7a4a2a"])),
    carrier_3: picture(128, 60, (pen) => {
      fill(pen, box(0, 0, 128, 60), ["#c08a56", "#7a4a2a"]);
      fill(pen, box(0, 0, 128, 10), gold);
    }),
    carrier_4: picture(256, 160, (pen) => fill(pen, box(0, 0, 256, 160), ["#20343f", "#16262f"])),
    decoration0_0: like("slot", 136, 176),
    make: icon("hammer", gold, 84),
    /** Repeats over what can be furnished. */
    grid: picture(80, 80, (pen) => {
      fill(pen, box(0, 0, 80, 80), thin("#ffffff", 0.04));
      // Lines run along the top and the left alone. In a repeated tile the neighbours close the
      // right and the bottom, and lines there as well would double the thickness.
      fill(pen, box(0, 0, 80, 2), thin("#ffffff", 0.35));
      // Begins at 2, below the upper line, so that the half-transparent white doesn't lie twice in
      // the corner and make it brighter.
      fill(pen, box(0, 2, 2, 78), thin("#ffffff", 0.35));
    }),
    ...furnitureKinds,
    ...cabins,
    huangwen: taskSign("question", gold),
    tan: taskSign("quest", gold),
    huiwen: taskSign("question", "#8fa3a8"),
    exp: like("bar", 100, 28),
    exp$bar: like("barBlue", 90, 18),
    flask: icon("flask", cloud, 56),
    steam: picture(90, 90, (pen) => spot(pen, 45, 45, 44, thin("#ffffff", 0.75))),
    ...numbered("roomBg_#", 1, 6, (n) => view(1440, 720, [0.25, 0.5, 0, 0.3, 0.75, 0.55][n - 1], n + 20)),
    ...numbered("title_#", 1, 8, (n) =>
      word(["舰桥", "能量舱", "厨房", "船员舱", "工坊", "仓库", "训练舱", "花圃"][n - 1], 26, "white", 130),
    ),
    D010002: furniture("2010001.png"),
    D100002: furniture("2020001.png"),
  }),
  ...inFolder("dynamic/datas/carrierRoom", {
    dianti: liftFloor,
    kongzhicang: cabinCard("gear"),
    room_7: cabinCard("home", "#5b6c74"),
    room_8: cabinCard("hammer", "#3d4a51"),
  }),
  ...inFolder("res/guide", {
    btn_0000: like("gold", 168, 64),
    btn_0002: like("teal", 168, 64),
    txt_0000: word("任务", 28, "white"),
    txt_0006: word("奖励", 28, "white"),
    txt_0012: word("新功能", 28, "white"),
  }),
  ...inFolder("res/guide/open", {
    bag: medallion("bag", "#b9743c", 160),
    skill: medallion("strike", cloud, 160),
    ship: medallion("ship", red, 160),
  }),
  ...inFolder("res/uiGames", {
    bg: goingOn(1440, 720, view(1440 + MELT, 720, 0.72, 15)),
    cloud_1: picture(1440, 240, (pen) => clouds(pen, lights.midnight, 3, 3, [190, 200, 1060, 20], [300, 380])),
    cloud_2: picture(1440, 200, (pen) => clouds(pen, lights.midnight, 8, 4, [130, 150, 1180, 30], [170, 240], 0.4)),
  }),
  // For the developers' room to furnish
  ...inFolder("dynamic/datas/deco", {
    floor1: furniture("2010002.png"),
    floor2: furniture("2010011.png"),
    floor3: furniture("2010016.png"),
    wall1: furniture("2020001.png"),
    wall2: furniture("2020002.png"),
    wall3: furniture("2020004.png"),
    ceil1: furniture("2030001.png"),
    ceil2: furniture("2030002.png"),
    ceil3: furniture("2030003.png"),
  }),
  "dynamic/datas/icon/item/item_10601.png": medallion("question", gold, 120),
  "res/worldBoss/reward_double.png": word("双倍", 34, "red"),
};
