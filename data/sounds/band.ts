import type { Instrument } from "./instruments.ts";
import { noteOf } from "./instruments.ts";
import { hiss, RATE } from "./synth.ts";

/** Bars that are played at a stretch. */
export interface Verse {
  /** One for each bar, by the number of its lowest note: "1 6 4 5". */
  chords: string;
  /** Eighth notes: numbers of the scale, ' an octave higher, , one lower, - holds, . is silent. */
  tune: string;
}

export interface Song {
  /** Quarter notes a minute. */
  tempo: number;
  /** Key-note as a number of half-tones above A at 220 Hz. C, F and G are in tune with the bells of the noises. */
  key: number;
  verses: Record<string, Verse>;
  /** The verses in the order in which they are played, and who plays. */
  form: [verse: string, players: string][];
}

/** Half-tones above the key-note, by the number of a note in the major scale. */
const major = [0, 2, 4, 5, 7, 9, 11];

/** Whoever carries the tune: how loud, and how many half-tones above the accompaniment. */
const leads: Partial<Record<string, [instrument: Instrument, volume: number, above: number]>> = {
  flute: ["flute", 0.15, 12],
  zither: ["zither", 1.1, 12],
  fiddle: ["fiddle", 0.2, 0],
  horn: ["horn", 0.21, 0],
  bells: ["bell", 0.55, 12],
};

/** The others play the same in every bar. A place names tones of the chord, from the lowest; a dot is a rest. */
const others: Partial<Record<string, [instrument: Instrument, volume: number, above: number, bar: string][]>> = {
  harp: [["harp", 0.3, 0, "0 2 3 1 2 3 1 2"]],
  slow: [["harp", 0.36, 0, "0 . 2 . 3 . 1 ."]],
  chords: [["zither", 0.3, 0, ". . 123 . . . 123 ."]],
  bass: [["bass", 0.34, -24, "0 . . . . . 2 ."]],
  run: [["bass", 0.23, -24, "0 0 3 0 0 3 2 3"]],
  choir: [["choir", 0.1, -12, "02 . . . . . . ."]],
  glint: [["bell", 0.12, 12, ". . . 3 . . 1 ."]],
  drum: [["deep", 0.34, 0, "0 . . . 0 . . ."]],
  march: [
    ["deep", 0.42, 0, "0 . . 0 0 . . ."],
    ["light", 0.26, 0, ". . 0 . . . 0 0"],
    ["rattle", 0.22, 0, "0 0 0 0 0 0 0 0"],
  ],
  storm: [
    ["deep", 0.5, 0, "0 . . 0 . . 0 ."],
    ["light", 0.32, 0, ". . 0 . 0 . 0 0"],
    ["rattle", 0.26, 0, "0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0"],
  ],
};

const words = (text: string) => text.replaceAll("|", " ").trim().split(/\s+/);

/** Half-tones above the key-note. */
function pitchOf(note: string): number {
  return major[Number(note[0]) - 1] + 12 * (note.split("'").length - note.split(",").length);
}

function tonesOf(chord: string): number[] {
  return [0, 2, 4, 7].map((step) => {
    const place = Number(chord) - 1 + step;
    return major[place % 7] + 12 * Math.floor(place / 7);
  });
}

/** Adds what comes back from the walls of a hall, ever softer and duller. */
function hall(dry: Float32Array): Float32Array {
  const wet = dry.slice();
  for (const seconds of [0.0533, 0.0617, 0.0719, 0.0797]) {
    const onItsWay = new Float32Array(Math.round(seconds * RATE));
    let next = 0;
    let dull = 0;
    // From before the beginning, which hears the echo of the end.
    for (let i = -2 * RATE; i < dry.length; i++) {
      const at = i < 0 ? i + dry.length : i;
      dull += (onItsWay[next] - dull) * 0.55;
      onItsWay[next] = dry[at] + dull * 0.74;
      if (i >= 0) wet[at] += dull * 0.11;
      if (++next === onItsWay.length) next = 0;
    }
  }
  return wet;
}

/** Plays a song into samples whose end leads back to their beginning. */
export function perform({ tempo, key, verses, form }: Song): Float32Array {
  const bar = 240 / tempo;
  const bars = form.reduce((sum, [verse]) => sum + words(verses[verse].chords).length, 0);
  const samples = new Float32Array(Math.round(bar * bars * RATE));
  // Nobody is quite on time, nor always equally loud.
  const sway = hiss(1);
  const play = (instrument: Instrument, at: number, halfTones: number, volume: number, seconds = bar) => {
    const note = noteOf(instrument, 220 * 2 ** ((key + halfTones) / 12), seconds);
    const loud = volume * (1 + sway() * 0.12);
    let place = (Math.round((at + sway() * 0.005) * RATE) + samples.length) % samples.length;
    for (const sample of note) {
      samples[place] += sample * loud;
      if (++place === samples.length) place = 0;
    }
  };

  let start = 0;
  for (const [verse, players] of form) {
    const chords = words(verses[verse].chords);
    const tune = words(verses[verse].tune);
    for (const player of words(players)) {
      const lead = leads[player];
      if (lead) {
        const [instrument, volume, above] = lead;
        tune.forEach((note, i) => {
          if (note === "-" || note === ".") return;
          let length = 1;
          while (tune[i + length] === "-") length++;
          play(instrument, start + (i * bar) / 8, pitchOf(note) + above, volume, (length * bar * 0.94) / 8);
        });
      }
      for (const [instrument, volume, above, pattern] of others[player] ?? []) {
        const places = words(pattern);
        chords.forEach((chord, i) => {
          places.forEach((place, n) => {
            if (place === ".") return;
            for (const tone of place)
              play(
                instrument,
                start + (i + n / places.length) * bar,
                tonesOf(chord)[Number(tone)] + above,
                n ? volume * 0.8 : volume,
              );
          });
        });
      }
    }
    start += chords.length * bar;
  }
  return hall(samples);
}
