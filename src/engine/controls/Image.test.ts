/*
 * Checks how controls size themselves by their skins and cut them into parts. Most tests put blank
 * textures of a chosen size into the loader under invented paths, as only sizes and frames are
 * compared. Two ask for paths that were never put there, to see what a failed load leaves behind.
 */
import { Texture, TextureSource } from "pixi.js";
import { afterEach, expect, test, vi } from "vitest";
import { loader } from "../Loader.ts";
import { Button } from "./Button.ts";
import { FontClip } from "./FontClip.ts";
import { Image } from "./Image.ts";
import { ProgressBar } from "./ProgressBar.ts";
import "../pictures.ts";

const held: string[] = [];

function picture(path: string, width: number, height: number) {
  loader.put(path, new Texture({ source: new TextureSource({ width, height }) }));
  held.push(path);
  return path;
}

afterEach(() => {
  // Splice empties the list as it hands it over, so no path is released again after a later test.
  for (const path of held.splice(0)) loader.release(path);
});

test("a picture has its own size until it is given another, which the next picture keeps", () => {
  const image = new Image();
  image.skin = picture("a.png", 40, 30);
  expect([image.width, image.height]).toEqual([40, 30]);
  image.width = 100;
  image.skin = picture("b.png", 20, 10);
  // Only the width was given, so the height still follows the picture and drops from 30 to 10.
  expect([image.width, image.height]).toEqual([100, 10]);
});

test("a missing picture leaves a plate of the node's size and one line that names it", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const images = [new Image(), new Image()];
  for (const image of images) {
    image.size(50, 50);
    image.skin = "nowhere/lost.png";
  }
  await vi.waitFor(() => expect(images[1].texture).toBeDefined());
  expect(images[0].children[0].getLocalBounds().rectangle).toMatchObject({ width: 1 });
  // The plate is 1 wide and stretched 50 times to fill the node.
  expect(images[0].children[0].scale.x).toBe(50);
  // Two nodes asked for the same path, yet the warning comes once.
  expect(warn).toHaveBeenCalledOnce();
  expect(warn.mock.calls[0].join(" ")).toContain("nowhere/lost.png");
  warn.mockRestore();
});

test("a picture that arrives late finds its node gone", async () => {
  const image = new Image();
  image.skin = "nowhere/late.png";
  image.destroy();
  const next = new Image();
  next.skin = "nowhere/late.png";
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  // The second image shows when the load has ended; before that, an empty first image would prove
  // nothing.
  await vi.waitFor(() => expect(next.texture).toBeDefined());
  expect(image.texture).toBeUndefined();
  warn.mockRestore();
});

test("a button shows the states that lie below each other in its skin", () => {
  const button = new Button();
  button.stateNum = 2;
  button.skin = picture("tab.png", 80, 100);
  // Two states share the height of 100, so each is 50 high and the selected one starts at y 50.
  expect([button.width, button.height]).toEqual([80, 50]);
  const shown = () => (button.children[0] as any).texture.frame.y;
  expect(shown()).toBe(0);
  button.selected = true;
  expect(shown()).toBe(50);
});

test("digits are cut from the cells of a sheet; signs that it lacks are left out", () => {
  const clip = new FontClip();
  clip.sheet = "01234 56789";
  clip.value = 1280;
  // The value is set but there is no picture yet, so no cells and no width.
  expect(clip.width).toBe(0);
  clip.skin = picture("digits.png", 100, 60);
  expect([clip.width, clip.height]).toEqual([80, 30]);
  clip.value = "7x";
  expect(clip.width).toBe(20);
  // The 7 is third in the second row: two cells of 20 across and one of 30 down.
  expect((clip.children[0] as any).texture.frame).toMatchObject({ x: 40, y: 30, width: 20, height: 30 });
  clip.spaceX = 5;
  clip.value = "77";
  // Two cells of 20 with one gap of 5 between them.
  expect(clip.width).toBe(45);
});

test("a progress bar fills its share", () => {
  const bar = new ProgressBar().size(200, 20) as ProgressBar;
  bar.barSkin = picture("bar.png", 10, 20);
  bar.value = 0.25;
  expect((bar.children[0] as any).width).toBe(50);
  bar.value = 7;
  // Values above 1 are cut down to a full bar.
  expect(bar.value).toBe(1);
});
