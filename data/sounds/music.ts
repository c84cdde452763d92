import { hiss, RATE } from "./synth.ts";

/** Steps above the key-note, by the number of a note in the major scale. */
const major = [0, 2, 4, 5, 7, 9, 11];

interface Song {
  /** Quarter notes a minute. */
  tempo: number;
  /** Key-note as a number of half-tones above A at 220 Hz. */
  key: number;
  /** A chord a bar, by the number of its lowest note, or a dot for a bar in which all rings out: "1 6 4 5 .". */
  chords: string;
  /** Eighth notes: numbers of the scale, ' an octave higher, , one lower, - holds, . is silent. */
  melody: string;
  /** What carries the tune. */
  lead: "flute" | "strings";
  /** How busy the accompaniment is: notes a bar. */
  picking: 4 | 8;
  drums?: boolean;
}

const hertz = (key: number, halfTones: number) => 220 * 2 ** ((key + halfTones) / 12);

/** Half-tones above the key-note of a written note. */
function pitchOf(note: string): number {
  const step = Number(note[0]) - 1;
  return major[step] + 12 * (note.split("'").length - 1) - 12 * (note.split(",").length - 1);
}

/** Writes a sound into the song; what rings on past its end rings on at its beginning, so that it can be repeated. */
type Put = (start: number, seconds: number, sample: (time: number) => number) => void;

function pluck(put: Put, start: number, pitch: number, volume: number, seconds = 1.8) {
  // A string is a short loop of noise that grows softer with every round. The loop has whole samples only, so it is
  // played a little faster or slower to be in tune.
  const length = Math.round(RATE / pitch);
  const speed = ((length + 0.5) * pitch) / RATE;
  const next = hiss(Math.round(pitch));
  const string = Float32Array.from({ length }, () => next());
  let at = 0;
  let played = 0;
  let before = 0;
  let now = 0;
  put(start, seconds, (time) => {
    const due = time * RATE * speed;
    while (played <= due) {
      before = now;
      now = string[at];
      string[at] = (now + string[(at + 1) % length]) * 0.498;
      at = (at + 1) % length;
      played++;
    }
    return (now + (before - now) * (played - due)) * volume * Math.min(1, (seconds - time) * 8);
  });
}

function flute(put: Put, start: number, pitch: number, volume: number, seconds: number) {
  const breath = hiss(3);
  put(start, seconds + 0.12, (time) => {
    const swell = Math.min(1, time / 0.06) * Math.min(1, Math.max(0, (seconds + 0.12 - time) / 0.12));
    const turn = time * pitch + Math.sin(time * 33) * 0.0045 * pitch * Math.min(1, time * 2) * 0.06;
    const tone =
      Math.sin(turn * 2 * Math.PI) + 0.28 * Math.sin(turn * 4 * Math.PI) + 0.1 * Math.sin(turn * 6 * Math.PI);
    return (tone + breath() * 0.04) * volume * swell;
  });
}

function pad(put: Put, start: number, pitch: number, volume: number, seconds: number) {
  put(start, seconds + 0.6, (time) => {
    const swell = Math.min(1, time / 0.7) * Math.min(1, Math.max(0, (seconds + 0.6 - time) / 0.6));
    let tone = 0;
    for (const detune of [0.997, 1, 1.004])
      tone += Math.sin(time * pitch * detune * 2 * Math.PI) + 0.2 * Math.sin(time * pitch * detune * 6 * Math.PI);
    return tone * volume * swell;
  });
}

function drum(put: Put, start: number, deep: boolean) {
  const skin = hiss(11);
  put(start, 0.3, (time) => {
    const tone = Math.sin(2 * Math.PI * (deep ? 62 : 150) * time * (1 + 0.6 * Math.exp(-time * 30)));
    return tone * Math.exp(-time * (deep ? 13 : 22)) * 0.5 + skin() * Math.exp(-time * (deep ? 60 : 38)) * 0.2;
  });
}

/** Gives the song a room: four echoes of unequal distance, round and round. */
function room(dry: Float32Array): Float32Array {
  const wet = dry.slice();
  for (const [seconds, share] of [
    [0.0437, 0.42],
    [0.0613, 0.4],
    [0.0971, 0.36],
    [0.1733, 0.3],
  ]) {
    const distance = Math.round(seconds * RATE);
    const echo = new Float32Array(dry.length);
    for (let round = 0; round < 2; round++) {
      for (let i = 0; i < dry.length; i++) {
        const from = (i - distance + dry.length) % dry.length;
        echo[i] = dry[from] * share + echo[from] * share;
      }
    }
    for (let i = 0; i < dry.length; i++) wet[i] += echo[i] * 0.3;
  }
  return wet;
}

/** Plays a song into samples whose end leads back to their beginning. */
export function perform({ tempo, key, chords, melody, lead, picking, drums }: Song): Float32Array {
  const bar = (60 / tempo) * 4;
  const bars = chords.split(/\s+/);
  const samples = new Float32Array(Math.round(bar * bars.length * RATE));
  const put: Put = (start, seconds, sample) => {
    const first = Math.round(start * RATE);
    const count = Math.round(seconds * RATE);
    for (let n = 0; n < count; n++) samples[(first + n) % samples.length] += sample(n / RATE);
  };

  bars.forEach((chord, i) => {
    if (chord === ".") return;
    const root = Number(chord[0]) - 1;
    const tones = [0, 2, 4, 7].map((step) => major[(root + step) % 7] + 12 * Math.floor((root + step) / 7));
    pad(put, i * bar, hertz(key, tones[0] - 12), 0.05, bar);
    pad(put, i * bar, hertz(key, tones[2] - 12), 0.035, bar);
    pluck(put, i * bar, hertz(key, tones[0] - 24), 0.5, 2.4);
    const pattern = [0, 2, 3, 1, 2, 3, 1, 2];
    for (let n = 0; n < picking; n++) {
      pluck(put, (i + n / picking) * bar, hertz(key, tones[pattern[(n * 8) / picking]]), n % 2 ? 0.17 : 0.24);
    }
    if (!drums) return;
    for (const [beat, deep] of [
      [0, true],
      [1, false],
      [1.5, true],
      [2, true],
      [3, false],
      [3.5, false],
    ] as const) {
      drum(put, (i + beat / 4) * bar, deep);
    }
  });

  const notes = melody.replaceAll("|", " ").trim().split(/\s+/);
  const eighth = bar / 8;
  notes.forEach((note, i) => {
    if (note === "-" || note === ".") return;
    let length = 1;
    while (notes[i + length] === "-") length++;
    const pitch = hertz(key, pitchOf(note) + 12);
    if (lead === "flute") flute(put, i * eighth, pitch, 0.16, length * eighth * 0.94);
    else pluck(put, i * eighth, pitch, 0.55, 2.2);
  });
  return room(samples);
}

const harbour: Song = {
  tempo: 84,
  key: 5,
  picking: 8,
  lead: "flute",
  chords: "1 6 4 5 1 6 4 5 4 5 3 6 4 5 1 1",
  melody: `
    3 - 5 - 6 - 5 - | 3 - 2 - 3 - - - | 6 - 1' - 6 - 5 - | 5 - - - - - . .
    3 - 5 - 6 - 1' - | 2' - 1' - 6 - - - | 5 - 6 - 5 - 3 - | 2 - - - - - . .
    1' - - 6 1' - 2' - | 3' - 2' - 1' - - - | 6 - 5 - 3 - 5 - | 6 - - - - - . .
    6 - 5 - 3 - 2 - | 3 - 5 - 2 - - - | 1 - - - - - - - | . . . . . . . .`,
};

const title: Song = {
  tempo: 68,
  key: 0,
  picking: 4,
  lead: "flute",
  chords: "1 5 6 3 4 1 4 5 1 5 6 3 4 5 1 1",
  melody: `
    . . . . . . . . | 5 - - - 6 - 1' - | 6 - - - - - 5 - | 3 - - - - - . .
    6 - - - 5 - 3 - | 5 - - - - - - - | 2 - - 3 5 - 6 - | 5 - - - - - . .
    1' - - - 2' - 3' - | 2' - - - 1' - 6 - | 1' - - - 6 - 5 - | 3 - - - 5 - . .
    6 - - 5 3 - 2 - | 3 - - - 2 - - - | 1 - - - - - - - | - - - - . . . .`,
};

const meadow: Song = {
  tempo: 112,
  key: 7,
  picking: 8,
  lead: "strings",
  drums: true,
  chords: "1 1 4 5 1 6 4 5 6 4 1 5 6 4 5 1",
  melody: `
    1' . 6 5 6 - 5 3 | 5 - 3 2 3 - . . | 6 . 6 5 6 - 1' - | 2' - 1' 6 5 - . .
    1' . 6 5 6 - 5 3 | 6 - 5 3 6 - . . | 1' 6 5 6 1' - 6 - | 5 - - - 2' - . .
    3' . 3' 2' 1' - 6 - | 1' - 6 5 6 - . . | 5 6 1' 6 5 - 3 - | 2 - 3 5 2 - . .
    3' . 2' 1' 6 - 1' - | 6 5 3 5 6 - . . | 5 - 6 5 3 - 2 - | 1 - - - . . . .`,
};

const ruins: Song = {
  tempo: 96,
  key: 4,
  picking: 8,
  lead: "flute",
  drums: true,
  chords: "6 4 1 5 6 4 5 6 2 6 4 5 2 6 3 6",
  melody: `
    3 - 6 - 7 - 1' - | 6 - - - 4 - 6 - | 5 - 3 - 5 - - - | 2 - - 3 5 - . .
    3 - 6 - 7 - 1' - | 2' - 1' - 6 - - - | 7 - 5 - 7 - 2' - | 1' - - - 6 - . .
    4 - 6 - 2' - 1' - | 1' - 7 - 6 - - - | 6 - 4 - 6 - 1' - | 7 - - - 5 - . .
    2' - 1' - 6 - 4 - | 3 - 6 - 1' - - - | 7 - 5 - 3 - 5 - | 6 - - - - - . .`,
};

const boss: Song = {
  tempo: 132,
  key: 2,
  picking: 8,
  lead: "strings",
  drums: true,
  chords: "6 6 4 5 6 6 2 3 6 4 2 3 6 5 4 3",
  melody: `
    6 . 6 6 1' 6 5 6 | 3 - . 3 5 3 2 3 | 4 . 4 6 1' - 6 - | 5 - 7 - 2' - . .
    6 . 6 6 1' 6 5 6 | 3' - 2' 1' 6 - . . | 2' . 2' 1' 6 4 2 4 | 3 - 5 - 7 - . .
    1' 7 6 - 1' 7 6 - | 6 5 4 - 6 5 4 - | 4 - 6 - 2' - 1' - | 7 - - - 3' - . .
    6' - 3' - 1' - 6 - | 7 - 5 - 2' - . . | 1' - 6 - 4 - 6 - | 7 - - - 5 - 3 -`,
};

const victory: Song = {
  tempo: 138,
  key: 5,
  picking: 8,
  lead: "strings",
  drums: true,
  chords: "1 4 5 1 .",
  melody: `
    5 . 5 5 1' - 3' - | 2' . 1' 2' 4' - 1' - | 7 . 1' 2' 5' - 2' - | 3' 2' 1' 5 1'' - - - | . . . . . . . .`,
};

const defeat: Song = {
  tempo: 88,
  key: 0,
  picking: 4,
  lead: "flute",
  chords: "6 4 .",
  melody: "3' - 2' - 1' - 6 - | 4 - 5 - 6 - - - | - . . . . . . .",
};

/** Songs by their file name. */
export const music: Record<string, Song> = {
  harbour,
  meadow,
  ruins,
  boss,
  victory,
  defeat,
  login: title,
  loginbgm: title,
  sexSelection4: { ...title, tempo: 76, key: 3, lead: "strings" },
  beginAnmation: { ...harbour, tempo: 72, key: -2 },
};
