import { clock } from "../../../engine/Clock.ts";

const SIGN_MS = 25;
/** Nobody waits longer for a line. */
const LONGEST_MS = 1500;

/** Tags, and what shows as one sign. */
const TOKEN = /<[^>]*>|&[^;\s]+;|[\s\S]/gu;

/** Shows a text with markup sign by sign. */
export class Typewriter {
  private tokens: readonly string[] = [];
  private shown = 0;
  private signs = 0;

  constructor(
    private readonly show: (markup: string) => void,
    private readonly ended: () => void,
  ) {}

  get isTyping(): boolean {
    return clock.isWaiting(this, this.type);
  }

  start(markup: string) {
    this.tokens = markup.match(TOKEN) ?? [];
    this.shown = 0;
    this.signs = this.tokens.filter((token) => !token.startsWith("<")).length;
    clock.repeat(SIGN_MS, this, this.type);
    this.type();
  }

  /** Shows the rest at once. */
  finish() {
    if (!this.isTyping) return;
    this.stop();
    this.show(this.tokens.join(""));
    this.ended();
  }

  stop() {
    clock.clear(this, this.type);
  }

  private type() {
    this.shown++;
    if (this.shown >= this.signs || this.shown * SIGN_MS > LONGEST_MS) return this.finish();
    let left = this.shown;
    // Tags behind the last sign stay, so that each is closed.
    this.show(this.tokens.filter((token) => token.startsWith("<") || left-- > 0).join(""));
  }
}
