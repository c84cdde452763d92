import { hiss, RATE } from "./synth.ts";

/** One note at full volume. */
type Note = (pitch: number, seconds: number) => Float32Array;

const turns = (count: number) => Math.sin(count * 2 * Math.PI);

/** Rises for so long, and falls for so long at the end. */
const swell = (time: number, seconds: number, rise: number, fall: number) =>
  Math.min(1, time / rise) * Math.min(1, (seconds - time) / fall);

function draw(seconds: number, sample: (time: number) => number): Float32Array {
  const samples = new Float32Array(Math.round(seconds * RATE));
  for (let i = 0; i < samples.length; i++) samples[i] = sample(i / RATE);
  return samples;
}

/** A string is a short loop that grows softer with every round. It is plucked at a fifth of its length. */
function pluck(pitch: number, seconds: number, softness: number): Float32Array {
  // The loop has whole samples only, so it is played a little faster or slower to be in tune.
  const length = Math.round(RATE / pitch);
  const speed = ((length + 0.5) * pitch) / RATE;
  const nail = hiss(Math.round(pitch));
  const string = Float32Array.from({ length }, (_, i) => (i < length / 5 ? 0.8 : -0.2) + nail() * 0.2);
  for (let round = 0; round < softness; round++)
    for (let i = 0; i < length; i++) string[i] = (string[i] + string[(i + 1) % length]) / 2;
  const middle = string.reduce((sum, value) => sum + value, 0) / length;
  // High strings fall silent sooner, and are plucked harder.
  const force = (pitch / 440) ** 0.4;
  for (let i = 0; i < length; i++) string[i] = (string[i] - middle) * force;
  let [at, played, before, now] = [0, 0, 0, 0];
  return draw(seconds, (time) => {
    for (const due = time * RATE * speed; played <= due; played++) {
      before = now;
      now = string[at];
      string[at] = (now + string[(at + 1) % length]) * 0.498;
      at = (at + 1) % length;
    }
    return (now + (before - now) * (played - time * RATE * speed)) * swell(time, seconds, 0.003, 0.17);
  });
}

/** A held tone of some overtones, which begins to tremble after a while. */
const held =
  (overtones: number[], rise: number, fall: number, tremble: number, breath: number): Note =>
  (pitch, seconds) => {
    const air = hiss(3);
    return draw(seconds + fall, (time) => {
      const turn = time * pitch + turns(time * 5.2) * tremble * pitch * Math.min(1, time);
      let tone = air() * breath;
      for (let i = 0; i < overtones.length; i++) tone += overtones[i] * turns(turn * (i + 1));
      return tone * swell(time, seconds + fall, rise, fall);
    });
  };

/** Many bows at once, none quite in tune. */
const choir: Note = (pitch, seconds) =>
  draw(seconds + 0.7, (time) => {
    const turn = time * pitch;
    const tone = turns(turn) + turns(turn * 0.9965) + turns(turn * 1.004) + 0.5 * turns(turn * 2.003);
    return (tone + 0.35 * turns(turn * 3)) * 0.3 * swell(time, seconds + 0.7, 0.5, 0.7);
  });

const bell: Note = (pitch) =>
  draw(2.4, (time) => {
    const fades = Math.exp(-time * 2.6) * Math.min(1, time * 400);
    return (turns(time * pitch) + 0.35 * turns(time * pitch * 2.76) * Math.exp(-time * 6)) * 0.7 * fades;
  });

const skin =
  (pitch: number, tone: number, noise: number): Note =>
  () => {
    const rattle = hiss(11);
    return draw(0.4, (time) => {
      // The skin gives way under the blow, and rises to its own pitch again.
      const turn = pitch * (time + 0.03 * (1 - Math.exp(-time * 30)));
      return turns(turn) * Math.exp(-time * tone) * 0.8 + rattle() * Math.exp(-time * noise) * 0.3;
    });
  };

const instruments = {
  zither: (pitch, seconds) => pluck(pitch, Math.max(1.5, seconds), 1),
  harp: (pitch) => pluck(pitch, 1.4, 3),
  bass: (pitch) => pluck(pitch, 1.6, 6),
  flute: held([1, 0.28, 0.1], 0.06, 0.12, 0.00027, 0.04),
  fiddle: held([0.7, 0.42, 0.3, 0.2, 0.12, 0.07], 0.09, 0.14, 0.00042, 0.02),
  horn: held([0.8, 0.5, 0.34, 0.16, 0.08], 0.035, 0.1, 0.0001, 0),
  choir,
  bell,
  deep: skin(62, 12, 60),
  light: skin(150, 22, 38),
  rattle: () => {
    const seeds = hiss(5);
    let before = 0;
    return draw(0.08, (time) => (-before + (before = seeds())) * Math.exp(-time * 70) * 0.5);
  },
} satisfies Record<string, Note>;

export type Instrument = keyof typeof instruments;

const notes = new Map<string, Float32Array>();

/** The same note is played often, but worked out only once. */
export function noteOf(instrument: Instrument, pitch = 0, seconds = 0): Float32Array {
  const key = `${instrument} ${pitch.toFixed(1)} ${seconds.toFixed(2)}`;
  let note = notes.get(key);
  if (!note) notes.set(key, (note = instruments[instrument](pitch, seconds)));
  return note;
}
