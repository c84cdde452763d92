/** Seconds in which music is gone. */
const FADE = 0.4;

/** One sound that is being played, from the call that asked for it until it ends. */
export class Channel {
  live = true;
  private _share = 1;
  private source?: AudioBufferSourceNode;
  private gain?: GainNode;

  constructor(
    readonly path: string,
    readonly isMusic: boolean,
    /** How often it is played; 0 is without end. */
    readonly plays: number,
    private _level: number,
    private readonly onEnd?: () => void,
    private readonly onOver?: (channel: Channel) => void,
  ) {}

  /** 0 is silence, 1 is as recorded. */
  get volume(): number {
    return Math.min(this._share * this._level, 1);
  }
  /** How loud it is beside others of its kind. */
  set share(share: number) {
    this._share = share;
    this.glide(this.volume);
  }
  /** How loud the player wants its kind. */
  set level(level: number) {
    this._level = level;
    this.glide(this.volume);
  }

  begin(output: AudioContext, buffer: AudioBuffer, to: AudioNode) {
    this.gain = output.createGain();
    this.gain.gain.value = this.isMusic ? 0 : this.volume;
    this.glide(this.volume);
    this.gain.connect(to);
    this.source = output.createBufferSource();
    this.source.buffer = buffer;
    this.source.loop = this.plays !== 1;
    this.source.connect(this.gain);
    this.source.onended = () => {
      this.gain?.disconnect();
      this.end();
    };
    this.source.start();
    if (this.plays > 1) this.source.stop(output.currentTime + buffer.duration * this.plays);
  }

  /** Breaks it off. Whoever waits for its end is not told. */
  stop() {
    if (!this.live) return;
    this.live = false;
    if (this.isMusic) this.glide(0);
    this.source?.stop(this.isMusic ? this.source.context.currentTime + FADE : 0);
    this.onOver?.(this);
  }

  /** Steps in loudness would be heard as clicks. */
  private glide(to: number) {
    this.gain?.gain.setTargetAtTime(to, this.gain.context.currentTime, FADE / 5);
  }

  /** It has been played to its end. */
  end() {
    if (!this.live) return;
    this.stop();
    this.onEnd?.();
  }
}
