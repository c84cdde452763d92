import { join } from "node:path";
import { createOggEncoder } from "wasm-media-encoders";
import { perform } from "../../data/sounds/band.ts";
import { music } from "../../data/sounds/music.ts";
import { noises } from "../../data/sounds/noises.ts";
import type { Layer } from "../../data/sounds/synth.ts";
import { level, mix, RATE, wav } from "../../data/sounds/synth.ts";
import { replaceFiles } from "../replaceFiles.ts";

/** The time in which the ear takes in a short noise. */
export const EAR_MS = 200;

/** All are equally loud. The sound table says how loud each is played. */
export const noiseOf = (layers: Layer[]) => level(mix(layers), 0.14, EAR_MS);

/** Works out all noises and songs. */
export async function buildSounds(outDir: string): Promise<void> {
  const files = new Map<string, Buffer>();
  for (const [name, layers] of Object.entries(noises)) files.set(`${name}.wav`, wav(noiseOf(layers)));
  // A song begins again without a gap, which an MP3 would have. Browsers look at the content, not at the name.
  const encoder = await createOggEncoder();
  for (const [name, song] of Object.entries(music)) {
    encoder.configure({ sampleRate: RATE, channels: 1, vbrQuality: 4 });
    // What the encoder gives lies in its own memory, until the next call.
    const begun = Buffer.from(encoder.encode([level(perform(song), 0.06)]));
    files.set(`${name}.mp3`, Buffer.concat([begun, encoder.finalize()]));
  }
  replaceFiles(join(outDir, "dynamic/sounds"), files);
}
