/*
 * Holds the sound table against the noises and songs that can be built, and checks what the
 * synthesiser makes: the header and peak of a WAV file, and how evenly loud the noises are.
 */
import { expect, test } from "vitest";
import { music } from "../../data/sounds/music.ts";
import { noises } from "../../data/sounds/noises.ts";
import { level, loudness, mix, wav } from "../../data/sounds/synth.ts";
import { source } from "../../data/tables/index.ts";
import { EAR_MS, noiseOf } from "./sounds.ts";

test("every sound that the tables name is made", () => {
  const made = [
    ...Object.keys(noises).map((name) => `${name}.wav`),
    ...Object.keys(music).map((name) => `${name}.mp3`),
  ];
  const named = (source.sound ?? []).flatMap(({ url }) => url ?? []);
  expect(named.filter((file) => !made.includes(file))).toEqual([]);
});

test("a file says truly how long it is and never clips", () => {
  const file = wav(level(mix([{ wave: "sine", from: 440, ms: 100, volume: 40 }]), 1));
  // The last field of the 44-byte header counts the bytes of sound after it. Each sample there
  // takes two bytes, hence the halving below.
  expect(file.readUInt32LE(40)).toBe(file.length - 44);
  const loudest = Math.max(
    ...Array.from({ length: (file.length - 44) / 2 }, (_, i) => Math.abs(file.readInt16LE(44 + i * 2))),
  );
  expect(loudest).toBeGreaterThan(26000);
  expect(loudest).toBeLessThan(32767);
});

test("no noise is much louder than the others", () => {
  const levels = Object.entries(noises).map(([name, layers]): [name: string, decibel: number] => [
    name,
    20 * Math.log10(loudness(noiseOf(layers), EAR_MS)),
  ]);
  // With an even count this is the upper of the two middle values. A noise may lie 3 decibels to
  // either side, a factor of about 1.4 in amplitude.
  const middle = levels.map(([, level]) => level).sort((a, b) => a - b)[levels.length >> 1];
  expect(levels.filter(([, level]) => Math.abs(level - middle) > 3)).toEqual([]);
});
