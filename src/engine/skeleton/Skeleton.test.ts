/*
 * Plays small skeletons on the shared stage and steps the clock by hand, noting labels and ends in
 * the order they are told. `play` itself tells nothing: a label at time 0 comes with the next
 * frame, which is why many tests begin with `clock.step(0)`. The later tests look at where slots
 * lie, which pictures they show, and what loading a broken file gives.
 */
import type { Sprite } from "pixi.js";
import { Texture } from "pixi.js";
import { describe, expect, test, vi } from "vitest";
import { clock } from "../Clock.ts";
import { HeadlessHost } from "../HeadlessHost.ts";
import { setHost } from "../Host.ts";
import { loader } from "../Loader.ts";
import { stage } from "../Stage.ts";
import type { Skeleton } from "./Skeleton.ts";
import type { Label, SkeletonFile } from "./SkeletonFile.ts";
import { SkeletonTemplate } from "./SkeletonTemplate.ts";
import "./skeletons.ts";

/**
 * At rest the arm lies at (10, -50), below a body at (0, -50), and the hand 20 further along it,
 * at (30, -50). The tests on slots count on these numbers.
 */
const file: SkeletonFile = {
  width: 40,
  height: 100,
  bones: [
    { name: "body", y: -50 },
    { name: "arm", parent: "body", x: 10 },
  ],
  slots: [
    { name: "hand", bone: "arm", x: 20 },
    { name: "mark", bone: "body" },
  ],
  animations: [
    { name: "idle", duration: 1000 },
    {
      name: "hit",
      duration: 100,
      bones: {
        arm: {
          rotation: [
            [0, 0],
            [100, 90],
          ],
        },
      },
      labels: [
        { name: "launch", time: 0 },
        { name: "hit", time: 50, stringValue: "wide" },
        { name: "backswing", time: 100 },
      ],
    },
  ],
};

const template = new SkeletonTemplate("test.sk", file);

/**
 * Listeners are added before `play`, and each call has its own `told`, so players left on the
 * stage by other tests don't mix into it.
 */
function playing(name: string, loop = false): { skeleton: Skeleton; told: string[] } {
  const skeleton = stage.addChild(template.build());
  const told: string[] = [];
  skeleton.on("label", ({ name }: Label) => told.push(name));
  skeleton.on("stopped", () => told.push("stopped"));
  skeleton.play(name, loop);
  return { skeleton, told };
}

describe("playing", () => {
  test("labels come in passing order, then the end, also when one frame passes them all", () => {
    for (const frame of [5, 1000]) {
      const { told } = playing("hit");
      // Tells "launch" at time 0. With frames of 1000 ms, the next one passes everything else at
      // once, and the order must still hold.
      clock.step(0);
      clock.run(1000, frame);
      expect(told).toEqual(["launch", "hit", "backswing", "stopped"]);
    }
  });

  test("a frame without time tells no label twice", () => {
    const { told } = playing("hit");
    for (let i = 0; i < 5; i++) clock.step(0);
    expect(told).toEqual(["launch"]);
  });

  test("a loop goes round with all its labels and reports its end only to `stop`", () => {
    const { skeleton, told } = playing("hit", true);
    clock.step(0);
    clock.step(250);
    // A round takes 100 ms, so "hit" is passed at 50, 150 and 250; the last falls exactly on the
    // end of the step and counts.
    expect(told.filter((name) => name === "hit")).toHaveLength(3);
    skeleton.stop();
    expect(told.at(-1)).toBe("stopped");
  });

  test("the playback rate brings labels sooner, pausing holds them", () => {
    const { skeleton, told } = playing("hit");
    skeleton.playbackRate = 2;
    clock.step(0);
    skeleton.pause();
    clock.step(500);
    expect(told).toEqual(["launch"]);
    skeleton.resume();
    // At double rate 25 ms are 50 ms of the animation, just enough for "hit". The 500 ms spent in
    // the pause must not count.
    clock.step(25);
    expect(told).toEqual(["launch", "hit"]);
  });

  test("an unknown animation takes no time and ends once a frame, even if its end asks for it again", () => {
    const { skeleton, told } = playing("no such");
    expect(skeleton.duration).toBe(0);
    // Playing again from within the end must wait for the next frame. If it ended at once, this
    // listener would call itself without end.
    skeleton.on("stopped", () => skeleton.play("no such"));
    for (let i = 0; i < 3; i++) clock.step(16);
    expect(told).toEqual(["stopped", "stopped", "stopped"]);
  });

  test("replacing an animation is no stop, and ends what was still to be told of the old one", () => {
    const { skeleton, told } = playing("hit");
    // The first label swaps the animation while the old one is still telling. After that neither
    // "hit" nor "backswing" may come, and no "stopped" either, as "idle" lasts 1000 ms and is only
    // half done.
    skeleton.once("label", () => skeleton.play("idle"));
    clock.step(0);
    clock.step(500);
    expect(told).toEqual(["launch"]);
    expect(skeleton.animation).toBe("idle");
  });

  test("without force a running animation goes on", () => {
    const { skeleton, told } = playing("hit");
    clock.step(0);
    clock.step(60);
    // The third argument is the force. Had this call started over, the next 60 ms would reach only
    // "hit" again; instead the run gets to 120 ms and ends.
    skeleton.play("hit", false, false);
    clock.step(60);
    expect(told).toEqual(["launch", "hit", "backswing", "stopped"]);
  });

  test("a range plays once and tells only its own labels", () => {
    const { skeleton, told } = playing("idle");
    // Of the labels at 0, 50 and 100 only the middle one lies between 40 and 60. The range ends
    // after one run although a loop is asked for.
    skeleton.play("hit", true, true, 40, 60);
    clock.step(0);
    clock.run(200);
    expect(told).toEqual(["hit", "stopped"]);
  });

  test("listeners may destroy the skeleton", () => {
    const { skeleton, told } = playing("hit");
    skeleton.on("label", () => skeleton.destroy());
    clock.step(0);
    clock.step(500);
    expect(told).toEqual(["launch"]);
  });

  test("every player hands out the same label record, and the stage hears them all", () => {
    const heard: Label[] = [];
    stage.on("label", (label: Label) => heard.push(label));
    playing("hit");
    playing("hit");
    clock.step(0);
    expect(heard).toHaveLength(2);
    // The same object, not an equal one: a listener that changed it would change it for all
    // players.
    expect(heard[0]).toBe(heard[1]);
  });
});

describe("slots", () => {
  test("follow their bones, in the skeleton's coordinates", () => {
    const { skeleton } = playing("hit");
    // The player's own scale must not show in `slotMatrix`.
    skeleton.scale.set(3);
    const place = () => {
      const { tx, ty } = skeleton.slotMatrix("hand")!;
      return [Math.round(tx), Math.round(ty)];
    };
    expect(place()).toEqual([30, -50]);
    clock.step(0);
    clock.step(100);
    // A quarter turn swings the hand's offset from (20, 0) to (0, 20), so it lies at (10, -50 +
    // 20).
    expect(place()).toEqual([10, -30]);
    expect(skeleton.slotMatrix("no such")).toBeUndefined();
  });

  test("a picture is replaced for one player alone and lies in the order of the slots", () => {
    const [one, other] = [playing("idle").skeleton, playing("idle").skeleton];
    // Set in reverse on purpose: the result must follow the slot list, where "hand" comes before
    // "mark". An unknown slot is passed over.
    one.setSlotPicture("mark", Texture.WHITE);
    one.setSlotPicture("hand", Texture.WHITE);
    one.setSlotPicture("no such", Texture.WHITE);
    clock.step(16);
    const pictures = ({ children }: Skeleton) =>
      children[0].children.map((sprite) => Math.round(sprite.localTransform.tx));
    one.updateTransform({});
    // PixiJS works out local transforms when it renders. Nothing renders here, so they are brought
    // up to date by hand before they are read.
    for (const sprite of one.children[0].children) sprite.updateLocalTransform();
    expect(pictures(one)).toEqual([30, 0]);
    expect(pictures(other)).toEqual([]);
  });

  test("change their picture and alpha with the animation, and show their own again after it", () => {
    const frames = { open: new Texture(), shut: new Texture() };
    const eye = {
      picture: [
        [0, "open"],
        [50, "shut"],
      ],
      alpha: [
        [0, 1],
        [100, 0],
      ],
    } satisfies NonNullable<SkeletonFile["animations"][0]["slots"]>[string];
    const slots = [
      { name: "mark", bone: "body" },
      { name: "eye", bone: "body", picture: "open" },
    ];
    const animations = [
      { name: "blink", duration: 100, slots: { eye } },
      { name: "idle", duration: 100 },
    ];
    const skeleton = stage.addChild(new SkeletonTemplate("eye.sk", { ...file, slots, animations }, frames).build());
    skeleton.play("blink");
    clock.step(0);
    clock.step(75);
    const [sprite] = skeleton.children[0].children as Sprite[];
    // At 75 ms the picture has held "shut" since 50, while alpha has moved three quarters of the
    // way from 1 to 0.
    expect([sprite.texture === frames.shut, sprite.alpha]).toEqual([true, 0.25]);
    skeleton.play("idle");
    clock.step(0);
    // "idle" says nothing about this slot, so the same sprite must return to its own picture and
    // full alpha, not keep what "blink" left.
    expect([sprite.texture === frames.open, sprite.alpha]).toEqual([true, 1]);
  });
});

test("a broken file is reported with its name and gives nothing", async () => {
  const host = new HeadlessHost();
  setHost(host);
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  // No bone has this name, so the file can be read but no template made of it.
  const slots = [{ name: "hand", bone: "tail" }];
  host.files.set("broken.sk", JSON.stringify({ ...file, slots }));
  // A failed load still answers, with undefined, so this promise can't hang.
  const got = await new Promise((answer) => loader.load("broken.sk", answer));
  expect(got).toBeUndefined();
  expect(warn.mock.calls.flat().join(" ")).toMatch(/broken\.sk.*no bone "tail"/);
  warn.mockRestore();
});
