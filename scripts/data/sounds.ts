import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { music, perform } from "../../data/sounds/music.ts";
import { noises } from "../../data/sounds/noises.ts";
import { evenPeak, mix, wav } from "../../data/sounds/synth.ts";

export const sources = ["data/sounds"];

/** Noises are compared by their loudest tenth of a second. */
export const noisePeak = (samples: Float32Array) => evenPeak(samples, 0.21, 0.9, 100);

/** Works out all noises and songs. */
export async function buildSounds(outDir: string): Promise<void> {
  const folder = join(outDir, "dynamic/sounds");
  mkdirSync(folder, { recursive: true });
  const write = (file: string, samples: Float32Array, peak: number) =>
    writeFileSync(join(folder, file), wav(samples, peak));
  for (const [name, layers] of Object.entries(noises)) {
    const samples = mix(layers);
    write(`${name}.wav`, samples, noisePeak(samples));
  }
  for (const [name, song] of Object.entries(music)) {
    const samples = perform(song);
    write(`${name}.mp3`, samples, evenPeak(samples, 0.09, 0.7));
  }
}
