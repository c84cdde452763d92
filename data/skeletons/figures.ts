/*
 * Gathers all figures into one map from file path to figure. Each group is first given its sounds
 * where it needs them, then its folder is put before its names, so "tale/wake" becomes
 * "effect/tale/wake". The map is built anew on each call. Where groups are spread together, a
 * later one silently replaces an earlier figure of the same name, so names must be unique within a
 * folder.
 */
import { effects } from "./effects/effects.ts";
import { fightEffects } from "./effects/fight.ts";
import { heroTraps } from "./effects/heroTraps.ts";
import { moods } from "./effects/moods.ts";
import { nature } from "./effects/nature.ts";
import { shows } from "./effects/shows.ts";
import { taleEffects } from "./effects/tale.ts";
import type { Figure } from "./Figure.ts";
import { heroes } from "./humanoid/heroes.ts";
import { townsfolk } from "./humanoid/townsfolk.ts";
import { clockCrab } from "./monsters/clockCrab.ts";
import { cloudling } from "./monsters/cloudling.ts";
import { cloudWhale } from "./monsters/cloudWhale.ts";
import { echo } from "./monsters/echo.ts";
import { lanternImp } from "./monsters/lanternImp.ts";
import { springFrog } from "./monsters/springFrog.ts";
import { stoneGuard } from "./monsters/stoneGuard.ts";
import { teapotGunner } from "./monsters/teapotGunner.ts";
import { timekeeper } from "./monsters/timekeeper.ts";
import { things } from "./objects/altars.ts";
import { moneyTree } from "./objects/moneyTree.ts";
import { objects } from "./objects/objects.ts";
import { fallingShip, kite, liner } from "./objects/ships.ts";
import { traps } from "./objects/traps.ts";
import { mounts } from "./worn/mounts.ts";
import { wings } from "./worn/wings.ts";

/**
 * Names may hold slashes themselves: "7001/yingwuluohao" in "skin" gives "skin/7001/yingwuluohao".
 */
const inFolder = (folder: string, figures: Record<string, Figure>) =>
  Object.fromEntries(Object.entries(figures).map(([name, figure]) => [`${folder}/${name}`, figure]));

/** Lets movements be heard: sounds by the name of a clip. */
const heard = (sounds: Partial<Record<string, number>>, figures: Record<string, Figure>) =>
  Object.fromEntries(
    Object.entries(figures).map(([name, figure]) => {
      // Works on copies, because figures are shared: the spring frog is both a monster and a toy.
      // Labels written into the original would give the toy the monster's sound, and a second call
      // would add them twice.
      const clips = figure.clips.map((clip) => {
        const sound = sounds[clip.name];
        // Clips without an entry pass through unchanged, so a sound for a clip that a figure lacks
        // does no harm.
        if (!sound) return clip;
        // The sound starts with the clip, at time 0, and its number is passed as text. It stands
        // before the clip's own labels, which are kept.
        return { ...clip, labels: [{ name: "sound", time: 0, stringValue: `${sound}` }, ...(clip.labels ?? [])] };
      });
      return [name, { ...figure, clips }];
    }),
  );

/** Chests and altars that wake and open, gates, and what breaks. */
const useSounds = { waking: 10105, opening: 147, open: 141, close: 141, drop: 1304, burst: 1304 };

/**
 * The property names become file names, as in "skin/monster/clockCrab", so renaming one of these
 * constants here also renames its file.
 */
const monsters = {
  cloudling,
  clockCrab,
  lanternImp,
  stoneGuard,
  teapotGunner,
  springFrog,
  echo,
  timekeeper,
  cloudWhale,
};

/** A figure under the names that one screen has for its movements. */
const renamed = (figure: Figure, names: Record<string, string>): Figure => ({
  ...figure,
  clips: figure.clips.filter(({ name }) => name in names).map((clip) => ({ ...clip, name: names[clip.name] })),
});

/** What developers' tools play with. */
const toys: Record<string, Figure> = {
  "7001/yingwuluohao": liner,
  "7001/anhei_BOSS": renamed(cloudWhale, { idle: "fly_idle", attack_3: "fly_attack" }),
  "1/dz_yezijing1": springFrog,
  "1/dz_hansaierxiaodi": lanternImp,
  "3001/zhuankuai": teapotGunner,
};

/** All skeletons of the sample game by their file below "dynamic/datas", without the ending. */
export const figures = (): Record<string, Figure> => ({
  ...inFolder("effect", {
    ...effects,
    ...fightEffects,
    ...moods,
    ...nature,
    ...taleEffects,
    ...heard(useSounds, objects),
  }),
  ...inFolder("skin", {
    ...heard({ jump_1: 1021, jump_2: 1021, landing: 1022, dash: 1023, riding_dash: 1023, die: 1024 }, heroes),
    ...shows,
    ...wings,
    ...mounts,
    ...toys,
  }),
  ...inFolder("skin/npc", townsfolk),
  ...inFolder("skin/monster", heard({ die: 1202 }, monsters)),
  ...inFolder("skin/ship", { kite, fallingShip }),
  ...inFolder("skin/thing", heard({ die: 1304, shake: 1303, rich: 10103 }, { ...things, moneyTree })),
  ...inFolder("skin/trap", { ...traps, ...heroTraps }),
});
