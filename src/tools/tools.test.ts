/*
 * Checks how a tool is started, what the skeleton viewer shows, and how immediate drawing places
 * controls and takes clicks. The viewer's tests run on a headless host with one file in memory,
 * while the drawing tests build their DUI directly. Time and input are driven by hand through the
 * shared clock and input.
 */
import { describe, expect, test } from "vitest";
import { clock } from "../engine/Clock.ts";
import { HeadlessHost } from "../engine/HeadlessHost.ts";
import { setHost } from "../engine/Host.ts";
import { input } from "../engine/Input.ts";
import { Node } from "../engine/Node.ts";
import { stage } from "../engine/Stage.ts";
import { Skeleton } from "../engine/skeleton/Skeleton.ts";
import { DUI } from "./DUI.ts";
import { enterInGameTool } from "./enterInGameTool.ts";

const sk = {
  width: 10,
  height: 10,
  bones: [{ name: "root" }],
  slots: [],
  animations: ["idle", "run"].map((name) => ({ name, duration: 500 })),
};

function openWith(parameters: Record<string, string>): Promise<boolean> {
  const host = new HeadlessHost();
  host.parameters = parameters;
  host.files.set("a/b.sk", JSON.stringify(sk));
  // The host gets its parameters and file first and is installed before the tool starts, which
  // then finds both.
  setHost(host);
  return enterInGameTool();
}

const shown = () => stage.children.filter((node) => node instanceof Skeleton);

// "constructor" is inherited by every plain object, so a bare lookup by name would take it for a
// tool.
test.each([
  ["no parameter", {}, false],
  ["a name in capitals", { tool: "SK" }, false],
  ["a name that every object has", { tool: "constructor" }, false],
  ["the skeleton viewer", { tool: "sk" }, true],
])("a tool takes over only when the address names it: %s", async (_, parameters, expected) => {
  expect(await openWith(parameters as Record<string, string>)).toBe(expected);
});

describe("the skeleton viewer", () => {
  // Waits in real time, which lets pending promises settle; the clock is stepped separately.
  const arrived = () => new Promise((resolve) => setTimeout(resolve, 5));

  test("shows a file three times and plays what is clicked in the list", async () => {
    await openWith({ tool: "sk", url: "a/b.sk" });
    await arrived();
    clock.step(16);
    expect(shown().map(({ x, y }) => [x, y])).toEqual([
      [360, 480],
      [720, 480],
      [1080, 480],
    ]);
    input.down(20, 30);
    input.up(20, 30);
    // 600 is longer than the 500 of an animation, so the choice has to outlast one full run.
    clock.run(600);
    expect(shown().map((skeleton) => (skeleton as Skeleton).animation)).toEqual(["run", "run", "run"]);
  });

  // In turn: another host, the same without a scheme, a climb to the parent, a path from the root,
  // and a wrong ending.
  test.each(["https://elsewhere.org/a.sk", "//elsewhere.org/a.sk", "../a/b.sk", "/a/b.sk", "a/b.json"])(
    "fetches nothing from %s",
    async (url) => {
      await openWith({ tool: "sk", url });
      await arrived();
      expect(shown()).toEqual([]);
    },
  );
});

describe("immediate drawing", () => {
  const style = { width: 12, height: 12, color: "#ffffff" };

  test("controls stand in rows", () => {
    const dui = new DUI(new Node());
    dui.begin(10, 10, 2);
    dui.checker(false, style);
    // 10 + 12 + 2 = 24: start, width and gap.
    expect([dui.x, dui.y]).toEqual([24, 10]);
    dui.label("a text much wider than its place", { ...style, width: 100, height: 16 });
    dui.newLine();
    // The row is as high as its label, not its checker: 10 + 16 + 2 = 28.
    expect([dui.x, dui.y]).toEqual([10, 28]);
  });

  test("a click reaches one frame, where it is drawn after scrolling", () => {
    const canvas = stage.addChild(new Node().size(400, 400));
    const dui = new DUI(canvas);
    let offset = 0;
    const frame = () => {
      dui.begin(0, 0, 0);
      offset = dui.beginScroll(offset);
      const clicked = dui.button("go", { width: 50, height: 20, color: "#ffffff" });
      dui.endScroll();
      dui.end();
      return clicked;
    };
    input.wheel(5, 5, -20);
    frame();
    // The wheel's -20 becomes an offset of 60, which puts the button at 60 to 80, where the click
    // at 65 meets it.
    expect(offset).toBe(60);
    input.down(5, 65);
    input.up(5, 65);
    // The elements are evaluated in order, so the first frame uses up the click and the second
    // finds none.
    expect([frame(), frame()]).toEqual([true, false]);
  });
});
