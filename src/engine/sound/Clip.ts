import { host } from "../Host.ts";
import { loader } from "../Loader.ts";

/** A sound file. It is unpacked when it is first heard, since browsers have no sound output before the first press. */
export class Clip {
  private unpacked?: Promise<AudioBuffer | undefined>;

  constructor(
    private readonly path: string,
    private bytes?: ArrayBuffer,
  ) {}

  /** Gives nothing when the file is broken. */
  unpack(output: AudioContext): Promise<AudioBuffer | undefined> {
    this.unpacked ??= output
      .decodeAudioData(this.bytes!)
      .catch((error) => void console.warn(`Can't play ${this.path}:`, error.message));
    this.bytes = undefined;
    return this.unpacked;
  }
}

const clip = { read: async (path: string) => new Clip(path, await host.fetchBytes(loader.address(path))) };

for (const ending of ["mp3", "wav", "ogg", "sound"]) loader.addReader(ending, clip);
