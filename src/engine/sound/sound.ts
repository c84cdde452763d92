import { EventEmitter } from "pixi.js";
import { loader } from "../Loader.ts";
import { Channel } from "./Channel.ts";
import type { Clip } from "./Clip.ts";
import "./Clip.ts";

/** A noise that arrives later than this after what caused it is left out. */
const LATEST_MS = 500;
/** Holds the files of music, which are large, until the music is over. */
const MUSIC = "(music)";
const GESTURES = ["pointerdown", "pointerup", "touchend", "keydown"];

/** Many noises at once would go beyond what the output can play, which crackles. */
const limiterOf = (output: AudioContext) =>
  new DynamicsCompressorNode(output, { threshold: -3, knee: 0, ratio: 20, attack: 0.001, release: 0.1 });

/**
 * Plays music and noises, each play on a channel of its own.
 *
 * Browsers give no sound before the player's first press. The music and the endless noises that are due at that moment
 * begin then; everything else that was asked for earlier is left out. Under Node a channel only lasts until somebody
 * ends it.
 *
 * A file that can't be had raises "paErr:" with its path.
 */
class Sound extends EventEmitter {
  readonly channels = new Set<Channel>();
  private output?: AudioContext;
  private master?: GainNode;
  /** Done when the browser lets sound through. */
  private opened?: Promise<void>;
  private silent = false;
  private held = false;
  private levels = { music: 1, sound: 1 };

  constructor() {
    super();
    if (!this.hasOutput) return;
    for (const gesture of GESTURES) window.addEventListener(gesture, this.open, { capture: true });
    document.addEventListener("visibilitychange", () => this.flow());
  }

  /** Holds all that sounds, which goes on from there afterwards. */
  get paused(): boolean {
    return this.held;
  }
  set paused(paused: boolean) {
    this.held = paused;
    this.flow();
  }

  private flow() {
    if (!this.hasOutput) return;
    if (document.hidden || this.held) this.output?.suspend();
    else this.output?.resume();
  }

  get muted(): boolean {
    return this.silent;
  }
  set muted(muted: boolean) {
    this.silent = muted;
    if (this.master) this.master.gain.value = muted ? 0 : 1;
  }

  /** What the player has chosen, 0 to 1, also for what plays already. */
  get musicVolume(): number {
    return this.levels.music;
  }
  set musicVolume(volume: number) {
    this.setLevel("music", volume);
  }
  get soundVolume(): number {
    return this.levels.sound;
  }
  set soundVolume(volume: number) {
    this.setLevel("sound", volume);
  }

  /** `plays` 0 repeats it without end. */
  playMusic(path: string, plays = 0, onEnd?: () => void): Channel {
    return this.play(path, true, plays, onEnd);
  }

  playSound(path: string, plays = 1, onEnd?: () => void): Channel {
    return this.play(path, false, plays, onEnd);
  }

  stopAll() {
    for (const channel of this.channels) channel.stop();
  }

  private get hasOutput(): boolean {
    return typeof AudioContext !== "undefined";
  }

  private setLevel(kind: "music" | "sound", volume: number) {
    this.levels[kind] = volume;
    for (const channel of this.channels) if (channel.isMusic === (kind === "music")) channel.level = volume;
  }

  private play(path: string, isMusic: boolean, plays: number, onEnd?: () => void): Channel {
    const channel = new Channel(path, isMusic, plays, this.levels[isMusic ? "music" : "sound"], onEnd, () => {
      this.channels.delete(channel);
      if (isMusic) loader.releaseGroup(MUSIC);
    });
    this.channels.add(channel);
    const isUnheard = this.hasOutput && (!this.output || document.hidden);
    if (isUnheard && !isMusic && plays > 0) queueMicrotask(() => channel.end());
    else if (this.output) this.begin(channel, this.output);
    // It is there when the first press lets it sound.
    else if (this.hasOutput) loader.load(path, undefined, { group: isMusic ? MUSIC : undefined });
    return channel;
  }

  private begin(channel: Channel, output: AudioContext) {
    const asked = performance.now();
    const waits = channel.isMusic || channel.plays === 0;
    const begin = async (clip: Clip | undefined) => {
      const buffer = await clip?.unpack(output);
      if (!buffer) return this.fail(channel);
      await this.opened;
      if (!channel.live) return;
      if (waits || performance.now() - asked < LATEST_MS) channel.begin(output, buffer, this.master!);
      else channel.end();
    };
    loader.load(channel.path, begin, { group: channel.isMusic ? MUSIC : undefined });
  }

  private fail(channel: Channel) {
    channel.stop();
    this.emit(`paErr:${channel.path}`);
  }

  /** Runs inside every press of the player. Browsers may close the output at any time, as for a phone call. */
  private readonly open = () => {
    if (this.output) {
      if (this.output.state !== "running") this.flow();
      return;
    }
    this.output = new AudioContext();
    this.master = this.output.createGain();
    this.master.connect(limiterOf(this.output)).connect(this.output.destination);
    this.muted = this.silent;
    this.opened = this.output.resume();
    for (const channel of this.channels) this.begin(channel, this.output);
  };
}

export const sound = new Sound();
