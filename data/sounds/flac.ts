import { RATE } from "./synth.ts";

// A lossless file of half the size of a plain one, which every browser reads and repeats without a gap.

/** Samples of a frame: 2 to this power. */
const FRAME_BITS = 12;
const FRAME = 2 ** FRAME_BITS;
/** Each part of a frame has a word length of its own: 2 to this power of them. */
const PART_BITS = 4;
/** The finest steps are left out. Nobody hears them under music. */
const SPARE_BITS = 4;
const SAMPLE_BITS = 16 - SPARE_BITS;

class BitWriter {
  readonly bytes: number[] = [];
  private rest = 0;
  private held = 0;

  /** At most 16 bits. */
  write(value: number, bits: number) {
    this.rest = (this.rest << bits) | (value & ((1 << bits) - 1));
    for (this.held += bits; this.held >= 8; ) {
      this.held -= 8;
      this.bytes.push((this.rest >> this.held) & 0xff);
    }
  }

  zeros(count: number) {
    for (let left = count; left > 0; left -= 16) this.write(0, Math.min(left, 16));
  }

  /** Zeros up to the end of the byte. */
  fill() {
    this.zeros((8 - this.held) % 8);
  }
}

const remainders = (bits: number, divisor: number) =>
  Array.from({ length: 256 }, (_, byte) => {
    let rest = byte << (bits - 8);
    for (let i = 0; i < 8; i++) rest = (rest << 1) ^ (rest >> (bits - 1) ? divisor : 0);
    return rest & (2 ** bits - 1);
  });
const short = remainders(8, 0x107);
const long = remainders(16, 0x18005);
const check8 = (bytes: number[]) => bytes.reduce((sum, byte) => short[sum ^ byte], 0);
const check16 = (bytes: number[]) => bytes.reduce((sum, byte) => ((sum << 8) & 0xff00) ^ long[(sum >> 8) ^ byte], 0);

function size(values: Int32Array): number {
  let sum = 0;
  for (const value of values) sum += Math.abs(value);
  return sum;
}

/** What is left of the samples when each is guessed from those before it, and how often that was repeated. */
function guess(samples: Int32Array): [left: Int32Array, order: number] {
  let left = samples;
  for (let order = 0; order < 4; order++) {
    const next = left.slice();
    for (let i = order + 1; i < next.length; i++) next[i] -= left[i - 1];
    if (size(next) >= size(left)) return [left, order];
    left = next;
  }
  return [left, 4];
}

function writeFrame(samples: Int32Array, index: number): number[] {
  const out = new BitWriter();
  const isWhole = samples.length === FRAME;
  out.write(0xfff8, 16);
  out.write(isWhole ? FRAME_BITS : 7, 4);
  // The rate and the depth stand in the file's head.
  out.write(0, 4);
  out.write(0, 8);
  for (const byte of new TextEncoder().encode(String.fromCodePoint(index))) out.write(byte, 8);
  if (!isWhole) out.write(samples.length - 1, 16);
  out.write(check8(out.bytes), 8);

  const [left, order] = guess(samples);
  out.write(8 + order, 7);
  out.write(1, 1);
  out.write(1, SPARE_BITS);
  for (let i = 0; i < order; i++) out.write(samples[i], SAMPLE_BITS);
  const partBits = isWhole ? PART_BITS : 0;
  out.write(partBits, 6);
  const part = samples.length / 2 ** partBits;
  for (let start = 0; start < samples.length; start += part) {
    const values = left.subarray(Math.max(order, start), start + part);
    const middle = size(values) / values.length;
    const bits = Math.max(0, Math.min(14, Math.round(Math.log2(middle + 0.01) + 0.5)));
    out.write(bits, 4);
    for (const value of values) {
      const folded = value < 0 ? -2 * value - 1 : 2 * value;
      out.zeros(folded >> bits);
      out.write((1 << bits) | (folded & ((1 << bits) - 1)), bits + 1);
    }
  }
  out.fill();
  out.write(check16(out.bytes), 16);
  return out.bytes;
}

/** A file of samples from -1 to 1. */
export function flac(samples: Float32Array): Buffer {
  const steps = new Int32Array(samples.map((value) => Math.round(value * (2 ** (SAMPLE_BITS - 1) - 1))));
  const head = new BitWriter();
  for (const byte of Buffer.from("fLaC")) head.write(byte, 8);
  head.write(0x80, 8);
  head.write(0, 8);
  head.write(34, 16);
  head.write(FRAME, 16);
  head.write(FRAME, 16);
  head.zeros(48);
  head.write(RATE >> 4, 16);
  head.write(RATE, 4);
  // One channel of 16 bits
  head.write(15, 8);
  head.write(0, 4);
  head.write(samples.length >> 16, 16);
  head.write(samples.length, 16);
  head.zeros(128);
  const files = [Buffer.from(head.bytes)];
  for (let i = 0; i * FRAME < steps.length; i++)
    files.push(Buffer.from(writeFrame(steps.subarray(i * FRAME, (i + 1) * FRAME), i)));
  return Buffer.concat(files);
}
