/*
 * Turns names found in table rows into pictures, keyed by the path under which they are stored.
 * `kinds` ties a folder and a drawing function to the columns that supply names, and
 * `tablePictures` walks through it before handling the cases that need several columns or other
 * paths. Rows are read through `rowsOf`, directly or by way of `names`, and what it hands out is
 * also noted in the shared `read`. `drawnCells` empties that note, runs everything once and
 * returns what was noted.
 */
import type { TableKey } from "../../src/config/rows.ts";
import { props } from "../maps/tiles/index.ts";
import { drawProp } from "../maps/tiles/props/Prop.ts";
import { bamboo, bronze, brass as lamp } from "../skeletons/humanoid/staffs.ts";
import type { Metal, WeaponKind } from "../skeletons/humanoid/weapons.ts";
import { steel, weapons } from "../skeletons/humanoid/weapons.ts";
import { source } from "../tables/index.ts";
import type { SourceRow } from "../tables/source.ts";
import { itemIcon, skillIcon } from "./byName.ts";
import type { EmblemName } from "./emblems/index.ts";
import { furniture } from "./furniture/index.ts";
import type { LandscapeName } from "./landscapes.ts";
import { landscape } from "./landscapes.ts";
import { cabinCard, icon, layers, like, medallion, signs, word } from "./make.ts";
import type { Picture, Pictures } from "./Picture.ts";
import { picture } from "./Picture.ts";
import { palette } from "./palette.ts";
import type { SitterName } from "./people.ts";
import { bust, portrait, standing } from "./people.ts";

// Tables name pictures by their file. Every name that stands in a row gets its picture here.

const { gold, cloud, red, leaf, violet, brass } = palette;

/** What the pictures have been made from. */
let read: unknown[] = [];

/** Some columns of a table. Nothing here looks at the tables in another way, so that `drawnCells` knows of it. */
function rowsOf<T extends TableKey, K extends keyof SourceRow<T>>(table: T, ...columns: K[]): Pick<SourceRow<T>, K>[] {
  // A table without rows in `source` counts as empty, so its columns simply ask for no pictures.
  const rows = (source[table] ?? []) as SourceRow<T>[];
  // Copies just the requested columns. A cell the row lacks becomes an undefined value under its
  // key, which callers have to expect.
  const cells = rows.map((row) => Object.fromEntries(columns.map((column) => [column, row[column]])));
  // Noted before anything is drawn. Reading `source` directly elsewhere would leave those cells
  // out of what `drawnCells` reports.
  read.push(cells);
  return cells as Pick<SourceRow<T>, K>[];
}

/** All texts that a column holds. */
function names(table: TableKey, column: string): string[] {
  // A cell may hold one text or a list of them; `flat` opens the list, so a cell with "a" and "b"
  // yields both names.
  const cells = rowsOf(table, column as never).flatMap((row) => Object.values(row).flat());
  // Numbers, missing cells and empty texts drop out, and a name used by many rows is kept once, in
  // the order of first appearance.
  return [...new Set(cells.filter((cell): cell is string => typeof cell === "string" && cell !== ""))];
}

/**
 * Several names may share a sitter. The keys ending in `_1` and `_2` also steer `bothSexes`:
 * "hero_8" expands to itself, "hero_8_1" and "hero_8_2", while "hero_1" stays alone because no
 * such keys exist for it.
 */
const people: Record<string, SitterName> = {
  hero_1: "lamplighter",
  hero_2: "cloudFisher",
  hero_3: "bellListener",
  hero_5: "windKeeper",
  hero_6: "kiteFolder",
  hero_8: "swordsman",
  hero_8_1: "swordsman",
  hero_8_2: "swordswoman",
  hero_9: "hammerman",
  hero_9_1: "hammerman",
  hero_9_2: "hammerwoman",
  boss_crab: "crab",
  foe_cloud: "cloudling",
  foe_crab: "crab",
  foe_imp: "imp",
  foe_guard: "guard",
  foe_teapot: "teapot",
  foe_frog: "frog",
  foe_echo: "echo",
  boss_keeper: "timekeeper",
  boss_whale: "whale",
  npc_30001: "captain",
  npc_30002: "keeper",
  npc_30003: "hammerman",
  npc_30004: "angler",
  npc_30021: "clerk",
  npc_30022: "steward",
  npc_30023: "scout",
  npc_30024: "umpire",
  npc_30025: "scholar",
};

/**
 * Fails loudly instead of leaving a picture out. A new name in a table therefore needs an entry in
 * `people` first.
 */
function personNamed(name: string): SitterName {
  const sitter = people[name];
  if (!sitter) throw new Error(`Nobody is drawn for the name "${name}"`);
  return sitter;
}

/** Heroes of both sexes are asked for with the sex behind the name. */
const bothSexes = (name: string): string[] =>
  [name, `${name}_1`, `${name}_2`].filter((own) => own === name || Object.hasOwn(people, own));

/**
 * Keyed by the vocation's number. The pair is spread into `icon` and `medallion` as their first
 * two arguments, so its order matters, and a number without an entry throws at the spread.
 */
const vocations: Record<string, [EmblemName, string]> = {
  1: ["lantern", "#ffb347"],
  2: ["anchor", cloud],
  3: ["bell", gold],
  4: ["star", "#8fa3a8"],
  5: ["wind", "#7fdcd2"],
  6: ["feather", "#ef9ab4"],
  7: ["star", "#8fa3a8"],
  8: ["sword", cloud],
  9: ["hammer", "#ff8a3c"],
};

/**
 * Has the same shape as `vocations` and is spread the same way, here by the name in
 * `buff.buffIcon`.
 */
const buffs: Record<string, [EmblemName, string]> = {
  attack_up: ["sword", red],
  defence_up: ["shield", cloud],
  speed_up: ["wings", "#7fdcd2"],
  heal: ["heart", leaf],
  burn: ["flame", "#ff8a3c"],
  slow: ["frost", cloud],
  stun: ["star", gold],
};

/** What rises over a unit that comes into a state. */
const states: Record<string, string> = {
  attack_up: "攻击提升",
  defence_up: "防御提升",
  speed_up: "加速",
  heal: "回复",
  burn: "灼烧",
  slow: "减速",
  stun: "眩晕",
  fontClip_break: "打断！",
};
const stateWord = (name: string): Picture => signs(states[name], 30, 40, "white");

/** How bosses are announced: who, and in small letters what kind. */
const posters: Record<string, string> = {
  crab_1: "整点",
  crab_2: "巨蟹",
  keeper_1: "司辰",
  keeper_2: "停摆的守时者",
  whale_1: "吞云",
  whale_2: "背着小庙的鲸",
  lamp_1: "长明",
  lamp_2: "不肯睡的灯",
};

const metals: Metal[] = [
  { blade: "#8fd0e8", trim: "#c3d3da", gem: "#4a7fd8" },
  { blade: "#ffe08a", trim: "#d9573f", gem: "#b06ae0" },
];

/** What the simplest of each kind is made of. */
const plain: Record<WeaponKind, Metal> = { sword: steel, hammer: steel, lantern: lamp, rod: bamboo, bell: bronze };

/** A weapon as it lies in the hand, by its kind and number. */
function weapon(name: string): Picture {
  // "sword_3" becomes the kind "sword" and the number "3". The cast checks nothing: the part
  // before the underscore must be a key of `weapons`.
  const [kind, number] = name.split("_") as [WeaponKind, string];
  const { box, draw } = weapons[kind];
  // The box gives the edges around the weapon's own origin, and edges may be negative. One from
  // -10, -40 to 10, 20 makes a picture 20 by 60, and the shift by 10 and 40 brings its upper left
  // corner to 0, 0.
  const [left, top, right, bottom] = box;
  const look = picture(right - left, bottom - top, (pen) => {
    pen.translate(-left, -top);
    // Number 1 is made of the plain material of its kind. Higher numbers take turns with the two
    // entries of `metals`: 2 gets the first, 3 the second, 4 the first again.
    draw(pen, number === "1" ? plain[kind] : metals[(Number(number) - 2) % metals.length]);
  });
  return { ...look, single: true };
}

/**
 * Takes the first run of digits in a name and falls back to 1 when there is none.
 */
const numberOf = (name: string) => Number(name.match(/\d+/)?.[0] ?? 1);
/** Pieces of artifacts, by the hero whose weapon they belong to and their place in it. */
const parts: Record<number, [color: string, ...signs: EmblemName[]]> = {
  80: ["#7fdcd2", "sword", "shield", "feather"],
  90: ["#e0894a", "staff", "hammer", "flame"],
  11: ["#f2c440", "staff", "lantern", "sun"],
  21: ["#4a9fd8", "bow", "gear", "anchor"],
  31: ["#b06ae0", "ring", "bell", "drop"],
};
function artifactPart(name: string): Picture {
  // The last digit is the place, counted from 1, and the digits before it choose the row. 802
  // gives row 80 and place 2, which is the shield. A number whose row is missing throws here, and
  // the loop over `kinds` reports it with its column.
  const [color, ...signs] = parts[Math.floor(numberOf(name) / 10)];
  return icon(signs[(numberOf(name) % 10) - 1], color, 80);
}
const cabins: Record<string, EmblemName> = { bridge: "compass", dormitory: "home", energy: "bolt", kitchen: "meat" };
/** As it stands on the home island. */
const cabinFront = (name: string): Picture =>
  picture(780, 300, (pen) => drawProp(pen, props[name as keyof typeof props]));
/**
 * The ending is stripped because `cabins` is keyed without it, so "bridge" and "bridge.png" both
 * find the compass.
 */
const cabin = (name: string) => cabinCard(cabins[name.replace(".png", "")]);

/**
 * Ordered by grade, starting at 1: a name with the number 3 gets gold.
 */
const grades = [brass, "#c3d3da", gold, "#8fd9c8", violet];
const grade = (name: string): Picture => icon("medal", grades[numberOf(name) - 1], 110);
/** A title as it is worn. */
const titleRibbon = (title: string): Picture =>
  layers(220, 50, [like("ribbon", 220, 50)], [word(title, 22, "gold", 220), 0, 8]);

/** Folder below "dynamic/datas", what is drawn for a name, and the columns that hold such names. */
const kinds: [folder: string, draw: (name: string) => Picture, ...columns: `${TableKey}.${string}`[]][] = [
  ["icon/item", itemIcon, "item.icon", "equip.icon", "lootControl.icon", "artifacts.icon"],
  ["icon/equip", itemIcon, "equip.icon"],
  ["icon/ride", (name) => portrait(name as SitterName), "horse.icon"],
  ["ride", (name) => standing(name as SitterName, 460, 360, 2.2), "horse.pic"],
  ["icon/artifacts", itemIcon, "artifacts.icon"],
  ["icon/artifacts", artifactPart, "artifactsParts.icon"],
  ["icon/item", artifactPart, "artifactsParts.icon"],
  ["icon/skill", skillIcon, "skillClient.icon", "legacy.icon"],
  ["icon/buff", (name) => icon(...buffs[name], 40), "buff.buffIcon"],
  ["icon/buffStateChange", stateWord, "buff.inBattleIcon"],
  ["icon/func", (name) => medallion(name as EmblemName, gold, 96), "functionOpen.icon", "monster.funcIcon"],
  ["icon/pop", (name) => medallion(name as EmblemName, red, 72), "quicklyPop.icon"],
  ["icon/arena", grade, "arenaGrading.icon", "arenaReward.icon"],
  ["icon/headFrame", () => like("portrait", 110, 110), "headBorder.icon"],
  [
    "icon/vocation",
    (name) => {
      // The part before the first underscore is ignored. A name ending in "_8_2" gets the sword of
      // vocation 8 with brass as third argument, level 3 gets violet, and other levels pass
      // undefined.
      const [, vocation, level] = name.split("_");
      return medallion(...vocations[vocation], 64, { 2: brass, 3: violet }[level]);
    },
    "heroAdvance.icon",
  ],
  ["heroPic", (name) => bust(personNamed(name), 400, 440), "monster.pic", "npcChat.pic"],
  ["icon/head", (name) => portrait(personNamed(name)), "monster.bossIcon", "monster.pic", "npcChat.pic"],
  ["monsterPic", (name) => portrait(personNamed(name), 280), "monster.bossIcon"],
  ["icon/npcTaskHeadIcon", (name) => portrait(personNamed(name)), "monster.npcTaskHeadIcon"],
  ["show", (name) => word(posters[name], name.endsWith("_1") ? 120 : 64), "monsterAppear.posterName"],
  ["carrierRoom", furniture, "homeDecrate.activeIcon", "homeDecrate.unActiveIcon"],
  ["carrierRoom", cabin, "homeCabin.icon"],
  ["carrierRoom", cabinFront, "homeCabin.bgName"],
  ["news", (name) => landscape(placeOf(name), 640, 320), "news.img"],
];

/**
 * Cuts at the first dot, so the rest must be the name of a landscape. `kinds` refers to it from
 * further up, which works because its functions run when `tablePictures` is called, after the
 * module has loaded.
 */
const placeOf = (file: string) => file.split(".")[0] as LandscapeName;
/**
 * A name that already has an ending keeps it, others get ".png": "a.jpg" stays as it is and
 * "hero_8" becomes "hero_8.png".
 */
const fileName = (name: string) => (/\.\w+$/.test(name) ? name : `${name}.png`);

/** All that the pictures take from the tables. */
export function drawnCells(): unknown[] {
  // A fresh array keeps cells of earlier runs out. The returned array is the one in use, so a
  // later call of `tablePictures` goes on adding to it until `drawnCells` runs again.
  read = [];
  tablePictures();
  return read;
}

export function tablePictures(): Pictures {
  // Starts with a word that is wanted whether or not a row names it. From here on the order
  // counts, since a later assignment to the same path replaces the earlier picture. Two lines of
  // `kinds` share "icon/item", for instance, and there `artifactPart` would win over `itemIcon`.
  const pictures: Pictures = {
    "dynamic/datas/icon/buffStateChange/fontClip_break.png": stateWord("fontClip_break"),
  };
  for (const [folder, draw, ...columns] of kinds) {
    for (const column of columns) {
      // Splits an entry such as "item.icon" into table and column.
      const [table, own] = column.split(".") as [TableKey, string];
      for (const name of names(table, own)) {
        try {
          pictures[`dynamic/datas/${folder}/${fileName(name)}`] = draw(name);
        } catch (cause) {
          // Says which column and name are at fault and keeps the first error as the cause. The
          // loops further down call the drawing functions without this wrapping, so their errors
          // arrive bare.
          throw new Error(`${column} names the picture "${name}", which can't be drawn`, { cause });
        }
      }
    }
  }
  for (const base of [...names("heroVocation", "icon"), ...names("head", "iconMale"), ...names("head", "iconFemale")]) {
    // Looks up the sitter for the expanded name, so the two sexes can get different faces, as
    // "hero_9_1" and "hero_9_2" do.
    for (const name of bothSexes(base)) pictures[`dynamic/datas/icon/head/${name}.png`] = portrait(personNamed(name));
  }
  for (const base of names("heroVocation", "pic")) {
    for (const name of bothSexes(base)) {
      const sitter = personNamed(name);
      pictures[`dynamic/datas/heroPic/${name}.png`] = standing(sitter, 420, 560, 3.4);
      pictures[`dynamic/datas/heroPic/half_${name}.png`] = bust(sitter, 400, 440);
    }
  }
  // Reads whole rows instead of `names`, because the file is called after one column and the
  // ribbon shows the text of another.
  for (const { icon, name } of rowsOf("title", "icon", "name"))
    pictures[`dynamic/datas/icon/title/${icon}.png`] = titleRibbon(name!);
  // The row's text is the whole file name here, whatever its ending.
  for (const name of names("map", "loadingPic")) {
    pictures[`dynamic/datas/chapterloading/${name}`] = landscape(placeOf(name), 1440, 720);
  }
  // A column used in the loop has to be listed here as well; `rowsOf` returns no others.
  const heroes = rowsOf("heroVocation", "id", "name", "nickName", "namePic", "atkBtn");
  for (const { id, name, nickName, namePic, atkBtn } of heroes) {
    // The first sign stands large before the rest
    if (nickName) pictures[`res/acquireHero/heroName_${id}.png`] = word(nickName[0], 74);
    // Needs both cells, the text to write and the file to write it to.
    if (name && namePic) pictures[`res/character/new/${namePic}.png`] = word(name, 52);
    // Has no condition, so every row of this table needs an id that `vocations` knows.
    pictures[`res/acquireHero/heroVocation_${id}.png`] = icon(...vocations[id], 72);
    if (atkBtn) pictures[`res/handCtrl/${atkBtn}.png`] = icon(...vocations[id], 96);
  }
  // `pos` becomes a folder, which is why the pair has to stay together. Rows without `slotSkin`
  // add nothing, and equal names at one position write the same path again.
  for (const { pos, slotSkin } of rowsOf("equip", "pos", "slotSkin")) {
    for (const name of slotSkin ?? []) pictures[`dynamic/datas/equip/${pos}/${name}.png`] = weapon(name);
  }
  // Many artifacts may share a vocation, and the set draws it once. Rows with an empty or zero
  // vocation are passed over.
  for (const vocation of new Set(rowsOf("artifacts", "vocation").map((row) => row.vocation)))
    if (vocation)
      pictures[`dynamic/datas/icon/vocation/vocation${vocation}_5.png`] = medallion(...vocations[vocation], 64);
  // These names also occur in `kinds`; here the portraits are stored a second time, under another
  // folder.
  for (const name of names("monster", "npcTaskHeadIcon"))
    pictures[`res/npcTask/${name}.png`] = portrait(personNamed(name));
  for (const name of names("legacy", "icon")) pictures[`dynamic/datas/icon/legacy/${name}.png`] = skillIcon(name);
  for (const name of names("legacy", "typeIcon")) {
    // A type not listed here falls back to the star.
    const signs: Record<string, EmblemName> = { attack: "crossed", life: "heart", skill: "book" };
    pictures[`res/rezirevaro/legacy/${name}.png`] = icon(signs[name] ?? "star", gold, 48);
  }
  return pictures;
}
