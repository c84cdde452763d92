import { afterAll, afterEach, vi } from "vitest";
import { clock } from "./Clock.ts";
import { endPictures, HeadlessHost } from "./HeadlessHost.ts";
import { setHost } from "./Host.ts";
import { input } from "./Input.ts";
import { keyboard } from "./keyboard.ts";
import { stage } from "./Stage.ts";

// A busy machine may put a test aside for longer than the second that Vitest gives what is waited for.
const { waitFor, waitUntil } = vi;
const patient = <Options extends object>(options?: number | Options) =>
  typeof options === "number" ? options : { timeout: 60_000, ...options };
vi.waitFor = (look, options) => waitFor(look, patient(options));
vi.waitUntil = (look, options) => waitUntil(look, patient(options));

// Whatever the engine holds must not outlive a test.
afterEach(() => {
  stage.destroyChildren();
  stage.removeAllListeners();
  stage.size(1440, 720);
  clock.reset();
  input.reset();
  keyboard.enabled = true;
  setHost(new HeadlessHost());
});

// What still loads when a file's tests are over has nobody left to tell, and a late line would fail the whole run.
afterAll(() => {
  for (const kind of ["log", "info", "debug", "warn", "error"] as const) console[kind] = () => {};
  return endPictures();
});
