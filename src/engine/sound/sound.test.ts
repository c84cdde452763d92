/*
 * Checks how channels end and how volumes combine, without sound output, so the tests end channels
 * by hand.
 */
import { afterEach, expect, test } from "vitest";
import { sound } from "./sound.ts";

// All tests share one `sound`, so channels and volumes would leak into the next.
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

test("a new music volume reaches what plays, also after silence", () => {
  const music = sound.playMusic("theme.mp3");
  const noise = sound.playSound("step.wav");
  music.share = 0.7;
  const heard = [0.5, 0, 1].map((volume) => {
    sound.musicVolume = volume;
    return music.volume;
  });
  // Share and level are kept apart: 0.7 × 0.5 = 0.35, and silence doesn't lose the 0.7.
  expect(heard).toEqual([0.35, 0, 0.7]);
  expect(noise.volume).toBe(1);
});
