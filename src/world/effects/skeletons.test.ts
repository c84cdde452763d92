/*
 * Tests how skeletons are loaded, pooled and heard, with a headless host that holds a single file,
 * a.sk. Host, cache and pool are new for each test, so reads and pooled players are counted from
 * nothing. Several tests leave an alloc() unawaited on purpose, to clear its holder or pool while
 * it is still on the way.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { clock } from "../../engine/Clock.ts";
import { HeadlessHost } from "../../engine/HeadlessHost.ts";
import { setHost } from "../../engine/Host.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { SimpleSkeletonPool } from "./SimpleSkeletonPool.ts";
import { SkeletonAsyncSet } from "./SkeletonAsyncSet.ts";
import { SpineEventMgr } from "./SpineEventMgr.ts";
import type { ShakeLabel } from "./shakeLabels.ts";
import { TempletCache } from "./TempletCache.ts";

const FILE = JSON.stringify({
  width: 10,
  height: 10,
  bones: [{ name: "root" }],
  slots: [],
  animations: [
    {
      name: "burst",
      duration: 100,
      labels: [
        { name: "hit", time: 20 },
        { name: "sound_boom", time: 40, stringValue: "1203" },
      ],
    },
  ],
});

let host: HeadlessHost;
let cache: TempletCache;
let pool: SimpleSkeletonPool;

beforeEach(() => {
  host = new HeadlessHost();
  host.files.set("a.sk", FILE);
  setHost(host);
  cache = new TempletCache();
  pool = new SimpleSkeletonPool(cache, stage.addChild(new Node()));
});

test("a file is read once; freed players serve again, the last first, without their listeners", async () => {
  const read = vi.spyOn(host, "fetchText");
  const [first, second] = await Promise.all([pool.alloc("a.sk"), pool.alloc("a.sk")]);
  expect(first).not.toBe(second);
  expect(read).toHaveBeenCalledTimes(1);
  const heard = vi.fn();
  first!.on("played", heard);
  pool.free(second);
  pool.free(first);
  // Freed twice, it must still lie in the pool once. Otherwise the second alloc() below would hand
  // out first again instead of second.
  pool.free(first);
  expect(first!.visible).toBe(false);
  const again = await pool.alloc("a.sk");
  again!.play(0);
  expect([again, heard.mock.calls.length, again!.visible]).toEqual([first, 0, true]);
  expect(await pool.alloc("a.sk")).toBe(second);
});

test("what arrives for a holder that is gone returns to its pool; after the pool's end it is not even built", async () => {
  const holder = new SkeletonAsyncSet(pool);
  const coming = holder.alloc("a.sk");
  holder.clear();
  expect(await coming).toBeUndefined();
  // The player was built although its holder had gone, and waits hidden under the pool's root for
  // the next alloc().
  expect(pool.root.childAt(0)!.visible).toBe(false);
  // The file is known by now, yet alloc() still answers later, so clear() comes first.
  const late = pool.alloc("a.sk");
  pool.clear();
  expect(await late).toBeUndefined();
  expect(pool.root.childCount).toBe(0);
});

test("a file that can't be had gives nothing, and nobody asks for it again", async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  const read = vi.spyOn(host, "fetchText");
  // The second call starts after the first has failed, so it is the failure itself that must be
  // remembered, not just a read under way.
  expect([await pool.alloc("gone.sk"), await pool.alloc("gone.sk")]).toEqual([undefined, undefined]);
  expect(read).toHaveBeenCalledTimes(1);
});

test("labels make their sounds, and a new world forgets the shakes of the last", async () => {
  const sounds: number[] = [];
  const hear = (id: number) => void sounds.push(id);
  E.on(Evt.SOUND_PLAY, hear, hear);
  const skeleton = (await pool.alloc("a.sk"))!;
  const manager = SpineEventMgr.inst;
  stage.on("label", manager.onSpineEventHandler, manager);
  // Shakes go by place, sing 0, launch 1, hit 2, so "hit" gets the 15.
  manager.onSkillPlayShowShock(skeleton, [0, 0, 15]);
  const [hit] = skeleton.template.animations[0].labels as ShakeLabel[];
  expect(hit.shockScreenId).toBe(15);
  skeleton.play(0);
  // 60 passes both labels, at 20 and 40, but not the end at 100.
  clock.run(60);
  E.off(Evt.SOUND_PLAY, hear, hear);
  expect(sounds).toContain(1203);
  // The label is the same object that the first cache gave out, so a load through a new cache has
  // to wipe its shake.
  await new TempletCache().load("a.sk");
  expect(hit.shockScreenId).toBe(0);
});
