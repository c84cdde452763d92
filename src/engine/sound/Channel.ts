/** One sound that is being played, from the call that asked for it until it ends. */
export class Channel {
  live = true;
  private level = 1;
  private source?: AudioBufferSourceNode;
  private gain?: GainNode;

  constructor(
    readonly path: string,
    readonly isMusic: boolean,
    /** How often it is played; 0 is without end. */
    readonly plays: number,
    private readonly onEnd?: () => void,
    private readonly onOver?: (channel: Channel) => void,
  ) {}

  /** 0 is silence, 1 is as recorded. */
  get volume(): number {
    return this.level;
  }
  set volume(volume: number) {
    this.level = volume;
    if (this.gain) this.gain.gain.value = volume;
  }

  begin(output: AudioContext, buffer: AudioBuffer, to: AudioNode) {
    this.gain = output.createGain();
    this.gain.gain.value = this.level;
    this.gain.connect(to);
    this.source = output.createBufferSource();
    this.source.buffer = buffer;
    this.source.loop = this.plays !== 1;
    this.source.connect(this.gain);
    this.source.onended = () => this.end();
    this.source.start();
    if (this.plays > 1) this.source.stop(output.currentTime + buffer.duration * this.plays);
  }

  /** Breaks it off. Whoever waits for its end is not told. */
  stop() {
    if (!this.live) return;
    this.live = false;
    this.source?.stop();
    this.gain?.disconnect();
    this.onOver?.(this);
  }

  /** It has been played to its end. */
  end() {
    if (!this.live) return;
    this.stop();
    this.onEnd?.();
  }
}
