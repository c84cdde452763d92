/*
 * Drives the sound manager through its public calls and through stage labels, then reads the
 * result from the channels of the shared sound engine. Each test gets a new manager whose table is
 * the map `rows`, filled by `row` before playing. Time passes only through `clock.run` and chance
 * comes from `setRandomSource`, so rests and draws are exact. The engine and the event hub outlive
 * a test, so they are put back after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Row } from "../config/rows.ts";
import { clock } from "../engine/Clock.ts";
import { stage } from "../engine/Stage.ts";
import { sound } from "../engine/sound/sound.ts";
import { E } from "./E.ts";
import { Evt } from "./Evt.ts";
import { setRandomSource } from "./random.ts";
import { SoundMgr, SoundType } from "./SoundMgr.ts";

const rows = new Map<number, Row<"sound">>();
/**
 * The defaults stand for a plain noise: `maxLimitNum` 0 falls back to the manager's own limit, and
 * `loopModel` 0 takes the first file.
 */
const row = (id: number, change: Partial<Row<"sound">> = {}) =>
  rows.set(id, {
    id,
    type: SoundType.SOUND,
    url: [`${id}.wav`],
    loop: 1,
    volume: 1,
    maxLimitNum: 0,
    loopModel: 0,
    loopModelNum: [],
    ...change,
  } as Row<"sound">);

const playing = () => [...sound.channels].map(({ path }) => path.slice("dynamic/sounds/".length));
const latest = () => [...sound.channels].at(-1)!;

let sounds: SoundMgr;

beforeEach(() => {
  // The constructor is private and `ins` would hand every test the same manager, with its counts
  // and turns.
  sounds = new (SoundMgr as any)();
  sounds.table = () => rows;
});
afterEach(() => {
  // The constructor subscribed these three. Left in place, a manager of an earlier test would also
  // answer the events of a later one.
  E.off(Evt.SOUND_PLAY, sounds, sounds.onPlay);
  E.off(Evt.SOUND_STOP, sounds, sounds.onStop);
  E.off(Evt.SOUND_PLAY_BY_FILENAME, sounds, sounds.onPlayByFileName);
  sound.stopAll();
  sound.removeAllListeners();
  sound.muted = false;
  sound.musicVolume = sound.soundVolume = 1;
  setRandomSource();
  rows.clear();
});

test("nothing sounds before the tables are there, but files do", () => {
  sounds.table = undefined;
  expect(sounds.onPlay(1)).toEqual([]);
  expect(sound.muted).toBe(true);
  // Only the first two play: "click.WAV" has a dot but neither known ending, as these are compared
  // by case, and the last two have no dot.
  for (const name of ["click.wav", "theme.mp3", "click.WAV", "click", ""]) sounds.onPlayByFileName(name, 0.5);
  expect(playing()).toEqual(["click.wav", "theme.mp3"]);
  expect(latest().volume).toBe(0.5);
  expect(sound.muted).toBe(false);
});

test("a new music takes the place of the old, wherever that came from", () => {
  row(1, { type: SoundType.MUSIC, url: ["a.mp3"] });
  row(2, { type: SoundType.MUSIC, url: ["b.mp3"] });
  // Started by file name, this music has no entry in the manager's books. It is stopped because
  // `stopMusic` also goes through the engine's channels.
  sounds.onPlayByFileName("login.mp3", 1);
  for (const id of [1, 2, 2]) sounds.onPlay(id);
  expect(playing()).toEqual(["b.mp3"]);
});

test("a sound has no more channels than its row allows", () => {
  row(1, { maxLimitNum: 3 });
  // Id 0 is skipped and gives no entry; of the four requests for sound 1 the last finds three
  // channels and is refused.
  expect(sounds.onPlay(1, 0, 1, 1, 1)).toHaveLength(3);
  latest().end();
  expect(sounds.onPlay(1)).toHaveLength(1);
  // Each channel listens for the error of its path, so one event makes the manager forget all
  // three and there is room for three again.
  sound.emit("paErr:dynamic/sounds/1.wav");
  expect(sounds.onPlay(1, 1, 1, 1)).toHaveLength(3);
});

test("in a crowd new channels are quieter, for a while", () => {
  for (let id = 1; id <= 6; id++) row(id, { volume: 0.8 });
  row(7, { volume: 1.5 });
  const channels = sounds.onPlay(1, 2, 3, 4, 5);
  // The fifth channel is counted before its volume is set, so it is itself the first quiet one:
  // 0.8 * 0.5 = 0.4.
  expect([...sound.channels].map(({ volume }) => volume)).toEqual([0.8, 0.8, 0.8, 0.8, 0.4]);
  channels.forEach((channel, i) => void sounds.onStop(i + 1, channel!));
  // All five are gone, but the factor is locked for 5000 ms after a crowd, so a lone sound is
  // still halved.
  sounds.onPlay(6);
  expect(latest().volume).toBe(0.4);
  clock.run(5000);
  sounds.onPlay(7);
  expect(latest().volume).toBe(1);
});

test("files come in turn, from the first again after a rest, whatever else plays", () => {
  row(1, { url: ["a", "b", "c"], loopModel: 1, loopModelNum: [2000] });
  row(2, { url: ["x", "y"], loopModel: 1, loopModelNum: [2000] });
  sounds.onPlay(1, 1, 1, 1, 1);
  clock.run(1500);
  sounds.onPlay(2);
  // 2100 ms have passed since sound 1 last played, beyond its rest of 2000, so it starts at "a"
  // and not at "c". Sound 2 has a turn of its own and doesn't disturb this.
  clock.run(600);
  sounds.onPlay(1);
  expect(playing()).toEqual(["a", "b", "c", "a", "b", "x", "a"]);
});

// A draw of 0.6 is 6000: less 5000 leaves 1000, and the second weight takes it below zero, so "b".
// With [3000], 9000 is never used up and falls to the first file. Without weights the files are
// equally likely: floor(0.9 * 2) = 1.
test.each([
  [[5000, 5000], 0.6, "b"],
  [[5000, 5000], 0.4, "a"],
  [[3000], 0.9, "a"],
  [[], 0.9, "b"],
])("files come by the weights %j", (loopModelNum, drawn, file) => {
  row(1, { url: ["a", "b"], loopModel: 2, loopModelNum });
  setRandomSource(() => drawn);
  sounds.onPlay(1);
  expect(playing()).toEqual([file]);
});

test("labels of frame animations play a sound by its number", () => {
  vi.spyOn(console, "log").mockReturnValue();
  row(12);
  // "sound0" and "soundx" give 0 and NaN, which count as no id, and the prefix must be in lower
  // case.
  for (const label of ["sound0", "soundx", "Sound12", "sound12"]) stage.emit("globalLabel", label);
  expect(playing()).toEqual(["12.wav"]);
  vi.restoreAllMocks();
});

test("volumes follow the player from device to device", async () => {
  const save = vi.fn(() => Promise.reject(new Error("offline")));
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  sounds.player = () => ({ music: 0.3, soundEffect: 0, save });
  sounds.refreshVolume();
  expect([sounds.musicVolume, sounds.soundVolume]).toEqual([0.3, 0]);
  sounds.musicVolume = 0.7;
  sounds.saveVolume();
  // The sound volume still equals the player's 0, so only the music is sent.
  expect(save.mock.calls).toEqual([["music", 0.7]]);
  await vi.waitFor(() => expect(warn).toHaveBeenCalled());

  // Off is not kept from one start to the next.
  sounds = new (SoundMgr as any)();
  // 0.7 went only to the player; this device still holds the 0.3 and 0 written by `refreshVolume`,
  // and a stored 0 is read as 1.
  expect([sounds.musicVolume, sounds.soundVolume]).toEqual([0.3, 1]);
  warn.mockRestore();
});
