import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { music, perform } from "../../data/sounds/music.ts";
import { noises } from "../../data/sounds/noises.ts";
import { mix, wav } from "../../data/sounds/synth.ts";

export const sources = ["data/sounds"];

/** Works out all noises and songs. */
export async function buildSounds(outDir: string): Promise<void> {
  const folder = join(outDir, "dynamic/sounds");
  mkdirSync(folder, { recursive: true });
  for (const [name, layers] of Object.entries(noises)) writeFileSync(join(folder, `${name}.wav`), wav(mix(layers)));
  for (const [name, song] of Object.entries(music)) writeFileSync(join(folder, `${name}.mp3`), wav(perform(song), 0.7));
}
