/*
 * Draws one moving scene twice, with the engine's controls and with bare PixiJS, and compares the
 * time of a frame. `withEngine` and `withPixi` each build the scene under a root and return a step
 * that moves it to a given frame, and `time` calls that step and renders. Both take positions from
 * the same functions, so the pictures match. The stage is shared by all engine scenes, so its
 * children have to be destroyed before the next one is built.
 */
import type { Renderer, Texture } from "pixi.js";
import { autoDetectRenderer, Container, Matrix, Sprite, Text } from "pixi.js";
import { BrowserHost } from "../../src/engine/BrowserHost.ts";
import { clock } from "../../src/engine/Clock.ts";
import { Image } from "../../src/engine/controls/Image.ts";
import { Label } from "../../src/engine/controls/Label.ts";
import { setRenderer } from "../../src/engine/draw/renderer.ts";
import { setHost } from "../../src/engine/Host.ts";
import { loader } from "../../src/engine/Loader.ts";
import "../../src/engine/pictures.ts";
import { stage } from "../../src/engine/Stage.ts";
import { Pose } from "../../src/engine/skeleton/Pose.ts";
import type { SkeletonTemplate } from "../../src/engine/skeleton/SkeletonTemplate.ts";
import "../../src/engine/skeleton/skeletons.ts";
import "../../src/engine/text/textPipe.ts";

const PICTURES = 2000;
const LABELS = 200;
const SKELETONS = 40;
const FRAME_MS = 1000 / 60;
const SIZE = 28;

const ITEMS = "dynamic/datas/icon/item/";
const heroes = ["swordsman_1", "swordsman_2"];

/**
 * The loader reports through a callback. An empty result becomes an error that names the path, so
 * a missing picture ends the benchmark instead of making the scene cheaper.
 */
const get = <T>(path: string) =>
  new Promise<T>((resolve, reject) =>
    loader.load<T>(path, (value) => (value ? resolve(value) : reject(new Error(`no ${path}`)))),
  );

interface Assets {
  pictures: Texture[];
  templates: SkeletonTemplate[];
}

/** Every picture wanders on a circle of its own. */
const placeX = (i: number, frame: number) => ((i * 37) % 1400) + Math.cos(frame / 30 + i) * 20;
/**
 * The factors scatter the centres over the screen: picture 40 circles around 1480 % 1400 = 80 and
 * 2440 % 680 = 400, at a distance of 20.
 */
const placeY = (i: number, frame: number) => ((i * 61) % 680) + Math.sin(frame / 30 + i) * 20;
const heroX = (i: number) => 40 + (i % 10) * 142;
/**
 * Ten figures stand in a row: figure 13 is at 40 + 3 × 142 = 466 and 180 + 165 = 345.
 */
const heroY = (i: number) => 180 + Math.floor(i / 10) * 165;
const textOf = (i: number) => `生命 ${i * 37}`;

type Step = (frame: number) => void;

function withEngine(root: Container, { pictures, templates }: Assets): Step {
  root.addChild(stage as unknown as Container);
  const images = Array.from({ length: PICTURES }, (_, i) => {
    const image = stage.addChild(new Image());
    image.texture = pictures[i % pictures.length];
    image.size(SIZE, SIZE);
    return image;
  });
  // Twenty labels stand in a row: label 45 is at 350, 140. `withPixi` uses the same grid.
  for (let i = 0; i < LABELS; i++) stage.addChild(new Label(textOf(i))).pos((i % 20) * 70, Math.floor(i / 20) * 70);
  for (let i = 0; i < SKELETONS; i++) {
    const skeleton = stage.addChild(templates[i % templates.length].build());
    skeleton.pos(heroX(i), heroY(i));
    skeleton.play("run", true, true, i * 13);
  }
  return (frame) => {
    for (let i = 0; i < PICTURES; i++) images[i].pos(placeX(i, frame), placeY(i, frame));
    // The clock moves by a fixed frame however long the real one took, so every round does the
    // same amount of work.
    clock.step(FRAME_MS);
  };
}

/** The same picture from sprites and texts alone. What the figures do was worked out beforehand. */
function withPixi(root: Container, { pictures, templates }: Assets): Step {
  const sprites = Array.from({ length: PICTURES }, (_, i) => {
    const sprite = new Sprite(pictures[i % pictures.length]);
    sprite.setSize(SIZE, SIZE);
    return root.addChild(sprite);
  });
  for (let i = 0; i < LABELS; i++) {
    const text = root.addChild(new Text({ text: textOf(i), style: { fontSize: 20 } }));
    text.position.set((i % 20) * 70, Math.floor(i / 20) * 70);
  }
  // The poses are worked out once for each template and shared by its figures, so a step only has
  // to copy matrices.
  const plays = templates.map(movesOf);
  const figures = Array.from({ length: SKELETONS }, (_, i) => {
    const figure = root.addChild(new Container());
    figure.position.set(heroX(i), heroY(i));
    const { slots } = templates[i % templates.length];
    return slots.flatMap((slot, part) => {
      // Slots without a picture get no sprite. `part` remains the index of the slot, so
      // `pose[part]` still finds the right matrix when slots before it were left out.
      if (!slot.picture) return [];
      const sprite = figure.addChild(new Sprite({ texture: slot.picture, anchor: 0.5 }));
      if (slot.additive) sprite.blendMode = "add";
      return { sprite, part };
    });
  });
  return (frame) => {
    for (let i = 0; i < PICTURES; i++) sprites[i].position.set(placeX(i, frame), placeY(i, frame));
    for (let i = 0; i < SKELETONS; i++) {
      const play = plays[i % plays.length];
      // Each figure is `i` frames ahead, so they don't move in step. With 48 poses, figure 3 shows
      // pose 50 % 48 = 2 in frame 47.
      const pose = play[(frame + i) % play.length];
      for (const { sprite, part } of figures[i]) sprite.setFromMatrix(pose[part]);
    }
  };
}

function movesOf(template: SkeletonTemplate): Matrix[][] {
  const pose = new Pose(template);
  const run = template.animation("run");
  // An animation of 800 ms gives 48 poses, one for each frame of a 60th of a second.
  return Array.from({ length: Math.round(run.duration / FRAME_MS) }, (_, frame) => {
    pose.apply(run, frame * FRAME_MS);
    // The matrices are copied because the next `apply` works on the same pose, and stored frames
    // must not change with it.
    return pose.matrices.map((matrix) => new Matrix().copyFrom(matrix));
  });
}

/** Main-thread milliseconds of a frame. */
function time(renderer: Renderer, root: Container, step: Step, frames: number): number {
  const start = performance.now();
  for (let frame = 0; frame < frames; frame++) {
    step(frame);
    renderer.render(root);
  }
  return (performance.now() - start) / frames;
}

/**
 * Both are set by `prepare`, and nothing below works before it has finished.
 */
let renderer: Renderer;
let assets: Assets;

export async function prepare() {
  setHost(new BrowserHost());
  renderer = await autoDetectRenderer({ preference: "webgl", width: 1440, height: 720 });
  setRenderer(renderer);
  loader.atlases = await (await fetch("/fileconfig.json")).json();
  // The item pictures are found by the paths in the atlas list, so the list has to be loaded
  // before this.
  const items = Object.keys(loader.atlases).filter((path) => path.startsWith(ITEMS));
  assets = {
    pictures: await Promise.all(items.slice(0, 5).map((path) => get<Texture>(path))),
    templates: await Promise.all(
      heroes.map((name) => get<SkeletonTemplate>(`dynamic/datas/skin/swordsman/${name}.sk`)),
    ),
  };
}

/** Measures both in turns, so that a busy machine slows both alike. */
export function compareFrames() {
  const [engineRoot, pixiRoot] = [new Container(), new Container()];
  const engine = withEngine(engineRoot, assets);
  const pixi = withPixi(pixiRoot, assets);
  const rounds: [number[], number[]] = [[], []];
  for (let round = 0; round < 24; round++) {
    // A round is 20 frames of each kind, and both start again at frame 0, so they always draw the
    // same positions.
    rounds[0].push(time(renderer, engineRoot, engine, 20));
    rounds[1].push(time(renderer, pixiRoot, pixi, 20));
  }
  // This empties the shared stage, so that `openAndClose` doesn't start with the pictures of this
  // comparison.
  stage.destroyChildren();
  pixiRoot.destroy({ children: true });
  // The fastest round is the one that other programs disturbed least.
  return { engine: Math.min(...rounds[0]), pixi: Math.min(...rounds[1]) };
}

/** Opens and closes a full screen again and again, and counts the textures that the renderer holds. */
export function openAndClose(times: number): number {
  const root = new Container();
  for (let i = 0; i < times; i++) {
    const step = withEngine(root, assets);
    step(i);
    renderer.render(root);
    stage.destroyChildren();
    // Rendering once more without the screen means that the count below is taken after a frame
    // that no longer uses its textures.
    renderer.render(root);
  }
  // The cast gives access to a list that the declared type doesn't offer in this form.
  return (renderer.texture as unknown as { managedTextures: unknown[] }).managedTextures.length;
}
