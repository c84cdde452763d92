import { host } from "../Host.ts";
import { loader } from "../Loader.ts";

/** A sound file. It is unpacked when it is first heard, since browsers have no sound output before the first press. */
export class Clip {
  private unpacked?: Promise<AudioBuffer>;

  constructor(private bytes?: ArrayBuffer) {}

  unpack(output: AudioContext): Promise<AudioBuffer> {
    this.unpacked ??= output.decodeAudioData(this.bytes!);
    this.bytes = undefined;
    return this.unpacked;
  }
}

const clip = { read: async (path: string) => new Clip(await host.fetchBytes(loader.address(path))) };

for (const ending of ["mp3", "wav", "ogg", "sound"]) loader.addReader(ending, clip);
