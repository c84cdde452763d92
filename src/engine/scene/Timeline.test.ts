/*
 * Drives a timeline of ten-frame runs through the shared `clock` and looks at the node's members,
 * the events told and whether it still plays. `play` shows its first frame at once, but labels and
 * *complete* come only from clock frames, so a test can add listeners after `play` and still hear
 * everything.
 */
import { expect, test, vi } from "vitest";
import { clock } from "../Clock.ts";
import { Node } from "../Node.ts";
import { stage } from "../Stage.ts";
import type { KeyFrame } from "./SceneFile.ts";
import { Timeline } from "./Timeline.ts";

/** Ten frames a second, so that a frame is 100 ms. */
function timelineOf(node: object, keyframes: Record<string, KeyFrame[]>) {
  // The lookup answers only for id 7, the one target used, so every track moves the same node.
  return new Timeline({ name: "ani1", id: 1, frameRate: 10, action: 0, nodes: [{ target: 7, keyframes }] }, (id) =>
    id === 7 ? node : undefined,
  );
}

const slide: KeyFrame[] = [
  { index: 0, value: 0 },
  { index: 10, value: 100 },
];

test("numbers move between keys, everything else holds until the next", () => {
  const node = Object.assign(new Node(), { skin: "" });
  const skin = [
    { index: 0, value: "up" },
    { index: 6, value: "down" },
  ];
  // `rotation` arrives as `angle`. After 500 ms frame 5 is reached, halfway along `slide`, so x is
  // 50. The text key at 6 counts from its own frame on, not after it.
  const timeline = timelineOf(node, { x: slide, rotation: [{ index: 0, value: 90 }], skin });
  timeline.play();
  clock.run(500, 100);
  expect([node.x, node.angle, node.skin]).toEqual([50, 90, "up"]);
  clock.run(100, 100);
  expect(node.skin).toBe("down");
});

test.each([
  ["a single run", slide, false, 1],
  ["every round of a loop", slide, true, 3],
  ["one without key frames", [], false, 1],
])("it tells of the end of %s", (_, x, loop, times) => {
  const done = vi.fn();
  const timeline = timelineOf(new Node(), { x });
  timeline.on("complete", done);
  timeline.play(0, loop);
  expect(done).not.toHaveBeenCalled();
  // 3050 ms are 30.5 frames, so a ten-frame loop passes its end three times. Without keys the
  // length is 0, and the first frame ends the run.
  clock.run(3050, 50);
  expect(done).toHaveBeenCalledTimes(times);
  expect(timeline.isPlaying).toBe(loop);
});

test("labels are told in order, in each round, to listeners and to the stage", () => {
  const heard: string[] = [];
  const onStage: string[] = [];
  const keys = [
    { index: 0, value: 0, label: "begin" },
    { index: 5, value: 0, label: "popNext" },
    { index: 10, value: 0, label: "end" },
  ];
  const timeline = timelineOf(new Node(), { x: keys });
  timeline.on("label", (label) => heard.push(label));
  stage.on("globalLabel", (label: string) => onStage.push(label));
  timeline.play(0, true);
  // One long frame passes all of them.
  clock.step(1250);
  // The long step reached 12.5: it told the first round up to 10, wrapped to 2.5 and told "begin"
  // again. These 300 ms lead to 5.5, past "popNext".
  clock.step(300);
  expect(heard).toEqual(["begin", "popNext", "end", "begin", "popNext"]);
  expect(onStage).toEqual(heard);
});

test("a label where the run begins is told once, however long time stands still", () => {
  const heard = vi.fn();
  const timeline = timelineOf(new Node(), { x: [slide[0], { index: 5, value: 50, label: "half" }, slide[1]] });
  timeline.on("label", heard);
  timeline.play(5);
  clock.scale = 0;
  clock.run(100);
  clock.scale = 1;
  clock.run(100);
  expect(heard).toHaveBeenCalledOnce();
});

// Both listeners act while `advance` is still running. It compares its `run` count after telling,
// so a `stop` at frame 5 keeps x at 50 and no *complete* follows.
test("who hears of the end may play it again, or stop it at a label", () => {
  const node = new Node();
  const timeline = timelineOf(node, { x: [slide[0], { index: 5, value: 50, label: "half" }, slide[1]] });
  timeline.once("complete", () => timeline.play());
  timeline.play();
  clock.run(1000, 100);
  expect([node.x, timeline.isPlaying]).toEqual([0, true]);
  const done = vi.fn();
  timeline.on("label", () => timeline.stop());
  timeline.on("complete", done);
  clock.run(2000, 100);
  expect([node.x, timeline.isPlaying]).toEqual([50, false]);
  expect(done).not.toHaveBeenCalled();
});
