import { afterEach, expect, test } from "vitest";
import { sound } from "./sound.ts";

afterEach(() => {
  sound.stopAll();
  sound.musicVolume = sound.soundVolume = 1;
});

test("a natural end is told once, breaking off is not", () => {
  const ended: string[] = [];
  const first = sound.playSound("a.wav", 1, () => ended.push("a"));
  const second = sound.playSound("b.wav", 1, () => ended.push("b"));
  first.end();
  first.end();
  second.stop();
  expect(ended).toEqual(["a"]);
  expect(sound.channels.size).toBe(0);
});

test.each([
  ["in proportion to what was set before", 0.5, 0.4, 1, 0.8],
  ["fully, if it was off before", 0, 0, 0.6, 0.6],
])("a new music volume reaches what plays, %s", (_, before, channelVolume, after, expected) => {
  sound.musicVolume = before;
  const music = sound.playMusic("theme.mp3");
  const noise = sound.playSound("step.wav");
  music.volume = channelVolume;
  sound.musicVolume = after;
  expect(music.volume).toBeCloseTo(expected);
  expect(noise.volume).toBe(1);
});
