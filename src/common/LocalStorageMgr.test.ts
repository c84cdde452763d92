/*
 * Checks the device storage manager against a fresh in-memory host, comparing what callers read
 * back with the raw text under the prefixed names. One shared manager serves the whole run, so the
 * setup before each test swaps the host and then clears the player and the values held in memory.
 * The cases go from single keys to the player's object, then to broken stores and a device that
 * throws.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { HeadlessHost } from "../engine/HeadlessHost.ts";
import { setHost } from "../engine/Host.ts";
import { LocalStorageKey } from "./LocalStorageKey.ts";
import { LocalStorageMgr } from "./LocalStorageMgr.ts";

const { ChapterDifficult, LastLoginAccount, ServerIndex } = LocalStorageKey;
const storage = LocalStorageMgr.inst;
let device: HeadlessHost;

beforeEach(() => {
  device = new HeadlessHost();
  setHost(device);
  storage.reset();
});

test("before login each value lies under its own key, after it all lie with the player", () => {
  storage.setItem(LastLoginAccount, "abc");
  storage.setJSON(ServerIndex, 2);
  expect(device.storage.get("ZMPALastLoginAccount")).toBe("abc");
  expect(storage.getJSON(ServerIndex)).toBe(2);

  // The setter loads the player's object at once and, finding none, writes an empty one.
  storage.storageRootKey = "1001abc";
  expect(device.storage.get("ZMPA1001abc")).toBe("{}");
  storage.setJSON(ChapterDifficult, true);
  expect(device.storage.get("ZMPA1001abc")).toBe('{"ChapterDifficult":true}');
  // The value saved before login still lies on the device, but reads now look only in the player's
  // object.
  expect(storage.getJSON(ServerIndex)).toBeUndefined();

  storage.removeItem(ChapterDifficult);
  storage.removeItem("never stored");
  expect(device.storage.get("ZMPA1001abc")).toBe("{}");
});

test("a list that was read and changed stays changed, and is saved with the next write", () => {
  storage.storageRootKey = "1001abc";
  storage.setJSON("list", [1]);
  // The list is the stored object's own array, so the push changes it without a save; the next
  // write carries it along.
  storage.getJSON("list").push(2);
  storage.setItem("name", "云");
  expect(JSON.parse(device.storage.get("ZMPA1001abc")!)).toEqual({ list: [1, 2], name: "云" });
});

// The first text fails to parse, while the others parse but aren't plain objects.
test.each(["{broken", "[1]", "null", '"text"'])("a player whose store holds %s starts anew", (text) => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  device.storage.set("ZMPA1001abc", text);
  storage.storageRootKey = "1001abc";
  storage.setJSON("a", 1);
  expect(device.storage.get("ZMPA1001abc")).toBe('{"a":1}');
  warn.mockRestore();
});

test("a device that bars its storage is remembered for, and warned about", () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  device.read =
    device.write =
    device.remove =
      () => {
        throw new Error("barred");
      };
  expect(storage.getJSON(ServerIndex)).toBeUndefined();
  // The write throws, so the text is kept in memory and the next read finds it there before asking
  // the device.
  storage.setJSON(ServerIndex, 3);
  expect(storage.getJSON(ServerIndex)).toBe(3);
  storage.removeItem(ServerIndex);
  expect(storage.getJSON(ServerIndex)).toBeUndefined();
  expect(warn).toHaveBeenCalled();
  warn.mockRestore();
});
