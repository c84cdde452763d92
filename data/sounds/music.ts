/*
 * Writes the game's songs out as plain data. A verse pairs a string of chord numbers with a tune
 * whose bars stand between | signs, eight places to a bar and one chord to each bar. The form
 * lists rows in order, each with the name of a verse and its players, so one verse can come back
 * in other hands. The record at the end gives each song its outer name and derives one more song
 * from title.
 */
import type { Song } from "./band.ts";

/**
 * A line break stands in for a | here: three signs in each of two lines make 2 x 4 = 8 bars, or 64
 * places, for the 8 chords of a verse. An extra or missing token breaks that match.
 */
const harbour: Song = {
  tempo: 80,
  key: 3,
  verses: {
    home: {
      chords: "1 6 4 5 1 6 2 5",
      tune: `
        5 - 3 - 5 - 6 - | 1' - - 6 1' - - - | 6 - 5 6 1' - 6 - | 5 - - - - - . .
        5 - 3 - 5 - 6 - | 1' - - 2' 3' - - - | 2' - 1' 6 2' - 1' 6 | 5 - - - - - . .`,
    },
    horizon: {
      chords: "4 5 3 6 4 5 1 1",
      tune: `
        6 - - 1' 6 - 5 6 | 5 - - 6 2' - - - | 3' - 2' 3' 5 - - - | 6 - - - 1' - . .
        1' - 6 - 1' - 2' - | 2' - 1' 6 5 - 6 - | 1' - - - - - - - | - - - - . . . .`,
    },
    evening: {
      chords: "6 3 4 1 6 3 2 5",
      tune: `
        6 - 1' - 3' - - 2' | 3' - - - 5 - - - | 6 - 1' - 6 - 5 - | 3 - 5 - 3 - - -
        6 - 1' - 3' - - 2' | 3' - 2' 3' 5 - - - | 6 - 1' 6 2' - - 6 | 5 - - - - - . .`,
    },
  },
  form: [
    ["home", "flute slow choir"],
    ["home", "zither harp bass drum"],
    ["horizon", "fiddle harp bass choir drum"],
    ["evening", "flute slow choir glint"],
    ["horizon", "zither harp bass drum"],
  ],
};

/**
 * The record below spreads this song again with another tempo and key and with wind alone. The
 * spread is shallow, so both songs share one verses object: a changed note reaches both, and
 * renaming wind means changing both forms.
 */
const title: Song = {
  tempo: 66,
  key: -2,
  verses: {
    lantern: {
      chords: "1 5 6 3 4 1 2 5",
      tune: `
        5 - - - 3 - 5 - | 2' - - - - - 1' 2' | 3' - - 2' 1' - 6 - | 5 - - - - - . .
        6 - - 1' 6 - 5 - | 5 - - 3 5 - - - | 6 - - 1' 2' - 6 - | 5 - - - - - . .`,
    },
    wind: {
      chords: "6 3 4 1 4 5 1 1",
      tune: `
        1' - - - 3' - 2' 1' | 5 - - - 3 - 5 - | 6 - - - 1' - 2' - | 3' - - - 1' - - -
        1' - - 6 1' - 2' - | 2' - - - 5 - 6 - | 1' - - - - - - - | - - - - . . . .`,
    },
  },
  form: [
    ["lantern", "flute slow choir"],
    ["wind", "fiddle harp choir bass glint"],
  ],
};

/**
 * The last 1' of islands runs over the bar line, with seven dashes behind it and two more in the
 * next bar. A bar that begins with dashes belongs to the one before it, so the two must move
 * together.
 */
const voyage: Song = {
  tempo: 92,
  key: -2,
  verses: {
    sails: {
      chords: "1 4 1 5 6 4 2 5",
      tune: `
        5 - 1' - 3' - - 1' | 6 - - 1' 6 - - - | 5 - 3 - 5 - 1' - | 2' - - - - - . .
        3' - - 2' 3' - 1' - | 6 - - 5 6 - 1' - | 2' - 1' - 6 - 1' - | 5 - - - - - . .`,
    },
    islands: {
      chords: "4 5 3 6 4 5 1 1",
      tune: `
        1' - 6 - 1' - 2' - | 2' - - - 5 - - - | 3' - 2' - 3' - 5 - | 6 - - - - - 5 6
        1' - - 6 1' - 2' - | 2' - - 3' 2' - 6 - | 1' - - - - - - - | - - . . . . . .`,
    },
  },
  form: [
    ["sails", "flute harp choir"],
    ["islands", "zither harp bass drum"],
    ["sails", "fiddle harp choir bass drum"],
    ["islands", "flute slow choir bass glint"],
  ],
};

/**
 * clouds ends on 3 5, an upbeat to the chase that follows it in the form. It also keeps each chord
 * for two bars, yet writes it once for every bar.
 */
const meadow: Song = {
  tempo: 112,
  key: 8,
  verses: {
    chase: {
      chords: "1 1 4 5 1 6 2 5",
      tune: `
        5 . 5 6 1' - 6 5 | 3 - 5 3 1 - . . | 6 . 6 1' 6 - 5 6 | 5 - - - 2 - 3 5
        5 . 5 6 1' - 2' 1' | 6 - 1' 6 3 - . . | 2' . 2' 1' 6 - 1' 6 | 5 - - - - . . .`,
    },
    leap: {
      chords: "6 4 1 5 6 4 5 1",
      tune: `
        3' . 3' 2' 1' - 6 - | 1' - 6 5 6 - . . | 5 . 5 6 1' - 3' - | 2' - - - 5 - . .
        3' . 3' 2' 1' - 6 1' | 6 - 1' - 6 - 5 6 | 2' . 1' 2' 5 - 6 - | 1' - - - - - . .`,
    },
    clouds: {
      chords: "4 4 1 1 2 2 5 5",
      tune: `
        6 - - - 1' - - - | 6 - - 5 6 - . . | 5 - - - 3 - - - | 5 - - 6 5 - . .
        6 - - 1' 2' - - - | 2' - 1' - 6 - - - | 5 - 6 - 2' - - - | 5 - - - - - 3 5`,
    },
  },
  form: [
    ["chase", "zither harp bass march"],
    ["chase", "flute chords bass march choir"],
    ["leap", "zither harp run march choir"],
    ["clouds", "flute slow choir bass drum"],
    ["chase", "horn harp run march"],
    ["leap", "flute chords run march choir"],
  ],
};

/**
 * Seven of the eight bars in dust open with two dots, so the tune comes in after the chord. Step 7
 * is used here, while harbour, title, voyage and meadow keep to 1, 2, 3, 5 and 6.
 */
const ruins: Song = {
  tempo: 92,
  key: 3,
  verses: {
    dust: {
      chords: "6 6 4 4 1 5 3 3",
      tune: `
        . . 3' - - - 1' - | . . 1' - - - 6 - | . . 1' - - - 6 - | . . 6 - - - - -
        . . 5 - - - 3' - | . . 2' - - - 5 - | . . 7 - - - 5 - | 3' - - - - - . .`,
    },
    steps: {
      chords: "6 4 1 5 6 4 3 6",
      tune: `
        6 - 1' - 3' - - 2' | 1' - - - 6 - - - | 5 - 6 - 5 - 3 - | 2 - - - 5 - . .
        6 - 1' - 3' - 2' 1' | 6 - - - 1' - 6 - | 7 - 5 - 3 - 5 - | 6 - - - - - . .`,
    },
    clockwork: {
      chords: "2 6 4 5 2 6 3 6",
      tune: `
        2' - - 1' 6 - - - | 1' - - 7 6 - 3 - | 6 - - 5 6 - 1' - | 7 - - - 2' - - -
        2' - - 3' 2' - 1' - | 3' - - 1' 6 - - - | 7 - 1' 7 5 - 3 - | 6 - - - - - . .`,
    },
  },
  form: [
    ["dust", "bells slow choir drum"],
    ["steps", "flute harp bass drum"],
    ["clockwork", "fiddle harp choir bass march"],
    ["steps", "zither chords choir run march"],
    ["clockwork", "horn harp choir run march"],
  ],
};

/**
 * In these tunes step 4 falls only on the chords 2 (2 4 6) and 4 (4 6 1), and step 7 only on 3 (3
 * 5 7) and 5 (5 7 2). Changing a chord alone can make its bar clash.
 */
const boss: Song = {
  tempo: 132,
  key: 3,
  verses: {
    shadow: {
      chords: "6 6 4 4 2 2 3 3",
      tune: `
        6, - 1 - 3 - 1 - | 6, - 1 - 6 - 3 - | 4 - 6 - 1' - 6 - | 4 - 1 - 6, - 1 -
        2 - 4 - 6 - 4 - | 2' - 1' - 6 - 4 - | 3 - 5 - 7 - 5 - | 3' - - - 7 - - -`,
    },
    charge: {
      chords: "6 6 4 5 6 6 2 3",
      tune: `
        6 . 6 6 1' 6 5 6 | 3 - . 3 6 - 1' - | 4 . 4 6 1' - 6 - | 5 - 7 - 2' - . .
        6 . 6 6 1' 6 5 6 | 3' - 2' 1' 6 - . . | 2' . 2' 1' 6 4 2 4 | 3 - 5 - 7 - . .`,
    },
    stand: {
      chords: "4 5 6 6 4 5 3 3",
      tune: `
        1' - - 6 1' - 2' - | 2' - - 7 2' - 3' - | 3' - - 1' 3' - - - | - - 2' - 1' - 6 -
        1' - - 6 1' - 2' - | 2' - - 7 5 - 7 - | 7 - - - - - 5 7 | 3' - - - - - . .`,
    },
  },
  form: [
    ["shadow", "horn run storm"],
    ["charge", "zither chords run storm"],
    ["charge", "horn harp run storm choir"],
    ["stand", "fiddle harp choir run march"],
    ["shadow", "zither horn choir bass drum"],
    ["stand", "horn chords choir run storm"],
  ],
};

/**
 * Verses need not be equally long: fanfare has four chords and four bars, rest has eight of each,
 * so the form comes to 4 + 8 + 8 = 20 bars.
 */
const victory: Song = {
  tempo: 120,
  key: 3,
  verses: {
    fanfare: {
      chords: "1 4 5 1",
      tune: "5 . 5 5 1' - 3' - | 6 . 1' 1' 4' - 1' - | 2' . 2' 2' 5' - 2' - | 3' - - - 1' - - -",
    },
    rest: {
      chords: "6 4 1 5 6 4 5 1",
      tune: `
        3' - 2' - 1' - 6 - | 1' - - - 6 - - - | 5 - 6 - 1' - 3' - | 2' - - - - - . .
        3' - 2' - 1' - 6 - | 1' - - 2' 6 - 1' - | 2' - 1' - 2' - 5 - | 1' - - - - - - -`,
    },
  },
  form: [
    ["fanfare", "horn zither chords bass march"],
    ["rest", "flute harp choir bass drum"],
    ["rest", "zither harp choir bass glint"],
  ],
};

const defeat: Song = {
  tempo: 72,
  key: -2,
  verses: {
    fall: {
      chords: "6 4 2 3 6 4 5 1",
      tune: `
        3' - 2' - 1' - 6 - | 6 - - - 1' - 6 - | 4 - - - 6 - - - | 3 - - - - - . .
        1' - 2' - 3' - - - | 1' - - - 6 - - - | 5 - 6 - 2' - - - | 1' - - - - - . .`,
    },
  },
  form: [["fall", "fiddle slow choir"]],
};

/** Songs by their file name. */
export const music: Record<string, Song> = {
  harbour,
  meadow,
  ruins,
  boss,
  victory,
  defeat,
  loginbgm: title,
  sexSelection4: { ...title, tempo: 76, key: 3, form: [["wind", "zither harp choir"]] },
  beginAnmation: voyage,
};
