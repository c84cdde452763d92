export const RATE = 24000;

export type Wave = "sine" | "triangle" | "square" | "noise";

/** One voice of a noise. */
export interface Layer {
  wave: Wave;
  /** Pitch in Hz, from the beginning to the end. For noise it is the pitch that is let through. */
  from: number;
  to?: number;
  ms: number;
  /** When it begins. */
  at?: number;
  /** How soon it is at its loudest. */
  attack?: number;
  volume?: number;
}

const shapes: Record<Exclude<Wave, "noise">, (turn: number) => number> = {
  sine: (turn) => Math.sin(turn * Math.PI * 2),
  triangle: (turn) => 4 * Math.abs((turn % 1) - 0.5) - 1,
  square: (turn) => (turn % 1 < 0.5 ? 0.6 : -0.6),
};

/** Hiss that sounds the same in every build. */
export function hiss(seed: number): () => number {
  let state = seed * 2654435761 || 1;
  return () => {
    state = (state * 48271) % 2147483647;
    return (state / 2147483647) * 2 - 1;
  };
}

/** Mixes the layers into samples from -1 to 1. */
export function mix(layers: Layer[]): Float32Array {
  const end = Math.max(...layers.map(({ at = 0, ms }) => at + ms));
  const samples = new Float32Array(Math.ceil((end / 1000) * RATE) + 200);
  layers.forEach((layer, i) => {
    const { wave, from, to = from, ms, at = 0, attack = 4, volume = 0.5 } = layer;
    const start = Math.round((at / 1000) * RATE);
    const count = Math.round((ms / 1000) * RATE);
    const rise = Math.max(1, (attack / 1000) * RATE);
    const next = hiss(i + 7);
    let turn = 0;
    let low = 0;
    let band = 0;
    for (let n = 0; n < count; n++) {
      const share = n / count;
      const pitch = from * (to / from) ** share;
      let value: number;
      if (wave === "noise") {
        // What swings with the pitch stays, the rest dies away.
        const f = 2 * Math.sin((Math.PI * Math.min(pitch, RATE / 6)) / RATE);
        low += f * band;
        band += f * (next() - low - band * 0.45);
        value = band * 0.9;
      } else {
        turn += pitch / RATE;
        value = shapes[wave](turn);
      }
      samples[start + n] += value * volume * Math.min(1, n / rise) * (1 - share) ** 2.2;
    }
  });
  return samples;
}

/** Samples as the ear weighs them: the lowest count little, the high ones more. */
function heard(samples: Float32Array): Float32Array {
  let deep = 0;
  let dull = 0;
  return samples.map((value) => {
    deep += (value - deep) * 0.02;
    const body = value - deep;
    dull += (body - dull) * 0.36;
    return body + (body - dull) * 0.6;
  });
}

/** How loud samples are on average, or over the loudest stretch of so many ms, in which the ear hears a short noise. */
export function loudness(samples: Float32Array, stretchMs = 0): number {
  const length = stretchMs ? Math.round((stretchMs / 1000) * RATE) : samples.length;
  const weighed = heard(samples);
  let sum = 0;
  let most = 0;
  for (let i = 0; i < weighed.length; i++) {
    sum += weighed[i] ** 2;
    if (i >= length) sum -= weighed[i - length] ** 2;
    most = Math.max(most, sum);
  }
  return Math.sqrt(most / length);
}

/** Makes samples so loud, but for those that would have to go beyond the highest peak. */
export function level(samples: Float32Array, wanted: number, stretchMs?: number): Float32Array {
  const peak = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const factor = Math.min(wanted / loudness(samples, stretchMs), 0.9 / peak);
  return samples.map((value) => value * factor);
}

/** A plain file of samples from -1 to 1. */
export function wav(samples: Float32Array): Buffer {
  const file = Buffer.alloc(44 + samples.length * 2);
  file.write("RIFF", 0);
  file.writeUInt32LE(36 + samples.length * 2, 4);
  file.write("WAVEfmt ", 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write("data", 36);
  file.writeUInt32LE(samples.length * 2, 40);
  for (const [i, value] of samples.entries()) file.writeInt16LE(Math.round(value * 32767), 44 + i * 2);
  return file;
}
