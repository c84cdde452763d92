import type { PointData, Renderer } from "pixi.js";
import { Container, GlLimitsSystem, WebGLRenderer } from "pixi.js";
import { clock } from "./Clock.ts";
import { Label } from "./controls/Label.ts";
import { fields } from "./controls/TextInput.ts";
import { setRenderer, setSharpness } from "./draw/renderer.ts";
import { host } from "./Host.ts";
import { input } from "./Input.ts";
import { keyboard } from "./keyboard.ts";
import { cacheAllAgain } from "./Node.ts";
import { Pace, STEP_MS } from "./pace.ts";
import { stage } from "./Stage.ts";
import { TextFields } from "./TextFields.ts";
// A renderer draws only what it knew of when it was made. Particles themselves are first needed after the login.
import "./particle/Particles.ts";
import "./text/textPipe.ts";
import { setLeastSize } from "./text/layoutLegibly.ts";
import { repaintAll } from "./text/TextView.ts";

/** What was drawn for another sharpness, or went with the graphics context, is drawn anew. */
export function drawAgain() {
  repaintAll();
  cacheAllAgain();
}

/** Where no graphics card helps, every point costs a look into all pictures of its batch, not only into its own. */
const PICTURES_IN_BATCH = 4;

const { contextChange } = GlLimitsSystem.prototype;
GlLimitsSystem.prototype.contextChange = function () {
  contextChange.call(this);
  this.maxBatchableTextures = Math.min(this.maxBatchableTextures, PICTURES_IN_BATCH);
};

/** How large the stage is in the window as it is now. */
export type StageShape = () => { width: number; height: number };

/** Smaller letters are hard to read, on whatever screen. */
const LEAST_LETTERS_PX = 11;

/** Graphics that are away for longer won't come back by themselves. */
const LOST_MS = 5000;

/** So far a finger rolls while it taps. */
const TAP_PX = 10;

/** What a thumb needs to meet a button. */
const THUMB_PX = 44;

/** Some browsers don't tell when the page takes another shape, so it is looked at now and then. */
const PICTURES_TO_FIT = 10;

const PIXELS_PER_WHEEL_UNIT = 100 / 3;
const LEFT = 0;
const RIGHT = 2;
/** More of them than this the eye can't tell apart. */
const MOST_PIXELS_PER_POINT = 3;

/**
 * The canvas in the page: it follows the window, draws the stage every frame and hands on what the player does.
 *
 * The game lies across: on a phone that is held upright it is shown turned by a quarter to the right.
 */
export class Display {
  /** Size of a stage unit in page pixels. */
  scale = 1;
  /** Holds the canvas and the fields that lie over it. Its own points are those of the stage, times `scale`. */
  readonly frame = document.createElement("div");
  private isTurned = false;
  /** What a window of another shape leaves free on either side, and above and below. */
  private margin = { x: 0, y: 0 };
  /** Of the page, as the canvas was last fitted to it. */
  private width = 0;
  private height = 0;
  private density = 0;
  private readonly root = new Container();
  /** Touch ids by the browser's pointer ids, counted from 0. */
  private readonly touches = new Map<number, number>();

  private constructor(
    readonly renderer: Renderer,
    private readonly shape: StageShape,
  ) {
    this.root.addChild(stage as unknown as Container);
  }

  /** Opens the stage at a size of its own, shown whole, in the middle, and as large as the window allows. */
  static async open(shape: StageShape): Promise<Display> {
    const renderer = new WebGLRenderer();
    await renderer.init({ backgroundColor: "#0b1a22", antialias: false, autoDensity: true });
    (renderer as any).events?.setTargetElement(null);
    setRenderer(renderer);
    renderer.runners.contextChange.add({ contextChange: drawAgain });
    const display = new Display(renderer, shape);
    display.frame.append(renderer.canvas);
    document.body.prepend(display.frame);
    display.listenToPointers(renderer.canvas);
    listenToKeys();
    letGoWhenAway();
    display.fit();
    display.run();
    fields.host = new TextFields(display);
    return display;
  }

  /** Where a point of the stage lies in the page. */
  toPage({ x, y }: PointData): PointData {
    const { scale, margin } = this;
    const across = { x: margin.x + x * scale, y: margin.y + y * scale };
    return this.isTurned ? { x: this.width - across.y, y: across.x } : across;
  }

  /** Follows the window when it is resized, turned, or moved to a screen of another density. */
  private fit() {
    const { clientWidth, clientHeight } = document.documentElement;
    if (clientWidth === this.width && clientHeight === this.height && devicePixelRatio === this.density) return;
    // The keyboard of some phones takes room from the page, but the game keeps its size behind it.
    const isTyping = this.frame.contains(document.activeElement);
    if (isTyping && host.device !== "desktop" && clientWidth === this.width) return;
    this.width = clientWidth;
    this.height = clientHeight;
    this.density = devicePixelRatio;

    const size = this.shape();
    stage.size(size.width, size.height);
    this.isTurned = host.device !== "desktop" && clientWidth < clientHeight;
    const width = this.isTurned ? clientHeight : clientWidth;
    const height = this.isTurned ? clientWidth : clientHeight;
    this.scale = Math.min(width / stage.width, height / stage.height);
    this.root.scale.set(this.scale);
    // In a window of another shape nothing beside the stage is to be seen.
    const [seenWidth, seenHeight] = [stage.width * this.scale, stage.height * this.scale];
    this.margin = { x: Math.round((width - seenWidth) / 2), y: Math.round((height - seenHeight) / 2) };
    const { x, y } = this.toPage({ x: 0, y: 0 });
    Object.assign(this.frame.style, {
      position: "absolute",
      inset: "0 auto auto 0",
      transformOrigin: "0 0",
      transform: `translate(${x}px, ${y}px) rotate(${this.isTurned ? 90 : 0}deg)`,
    });
    this.renderer.resize(seenWidth, seenHeight, Math.min(devicePixelRatio, MOST_PIXELS_PER_POINT));
    if (setLeastSize(Math.ceil(LEAST_LETTERS_PX / this.scale))) Label.layOutAgain(stage);
    input.slop = TAP_PX / this.scale;
    input.finger = host.device === "desktop" ? 0 : THUMB_PX / this.scale;
    setSharpness(this.scale * this.renderer.resolution);
    drawAgain();
  }

  /** Each step has a turn of its own: what it asks for and is there already has come before the next one. */
  private run() {
    const pace = new Pace();
    const later = new MessageChannel();
    later.port1.onmessage = () => clock.step(STEP_MS);
    let last = performance.now();
    let seen = last;
    // Asking for the page's size makes the browser lay it out, so that isn't done for every picture.
    let isResized = false;
    let pictures = 0;
    addEventListener("resize", () => {
      isResized = true;
    });
    const frame = (now: number) => {
      requestAnimationFrame(frame);
      const steps = pace.steps(now - last);
      if (steps > 0) clock.step(STEP_MS);
      for (let i = 1; i < steps; i++) later.port2.postMessage(i);
      last = now;
      if (isResized || ++pictures % PICTURES_TO_FIT === 0) this.fit();
      isResized = false;
      // Programs made while the graphics card is away are empty, and stay so.
      if ((this.renderer as WebGLRenderer).context.isLost) {
        if (now - seen > LOST_MS) host.offerReload("画面丢失了，点这里重新打开");
        return;
      }
      if (now - seen > LOST_MS) host.hideLoadPage();
      seen = now;
      this.renderer.render(this.root);
    };
    requestAnimationFrame(frame);
  }

  private touchId(event: PointerEvent): number {
    if (event.pointerType === "mouse") return 0;
    let id = this.touches.get(event.pointerId);
    if (id === undefined) {
      const taken = new Set(this.touches.values());
      id = 0;
      while (taken.has(id)) id++;
      this.touches.set(event.pointerId, id);
    }
    return id;
  }

  private listenToPointers(canvas: HTMLCanvasElement) {
    canvas.style.touchAction = "none";
    const x = (event: MouseEvent) => ((this.isTurned ? event.pageY : event.pageX) - this.margin.x) / this.scale;
    const y = (event: MouseEvent) =>
      ((this.isTurned ? this.width - event.pageX : event.pageY) - this.margin.y) / this.scale;
    // Browsers tell one press and one release of a mouse, whatever other buttons come and go between them.
    let button = LEFT;
    const isRight = (event: PointerEvent) => event.pointerType === "mouse" && button === RIGHT;
    const isUnused = (event: PointerEvent) => event.pointerType === "mouse" && button !== LEFT && button !== RIGHT;

    canvas.addEventListener("pointerdown", (event) => {
      if (event.pointerType === "mouse") button = event.button;
      if (isUnused(event)) return;
      canvas.setPointerCapture(event.pointerId);
      input.down(x(event), y(event), this.touchId(event), isRight(event));
    });
    canvas.addEventListener("pointermove", (event) => input.move(x(event), y(event), this.touchId(event)));
    canvas.addEventListener("pointerup", (event) => {
      if (isUnused(event)) return;
      const id = this.touchId(event);
      input.up(x(event), y(event), id, isRight(event));
      // A lifted finger, unlike a mouse, is over nothing.
      if (event.pointerType !== "mouse") input.cancel(id);
      this.touches.delete(event.pointerId);
    });
    canvas.addEventListener("pointercancel", (event) => {
      input.cancel(this.touchId(event));
      this.touches.delete(event.pointerId);
    });
    canvas.addEventListener("pointerleave", (event) => {
      if (event.pointerType === "mouse") input.cancel();
    });
    canvas.addEventListener("contextmenu", (event) => event.preventDefault());
    canvas.addEventListener(
      "wheel",
      (event) => {
        event.preventDefault();
        const pixels = event.deltaMode === event.DOM_DELTA_LINE ? event.deltaY * 33 : event.deltaY;
        input.wheel(x(event), y(event), pixels / PIXELS_PER_WHEEL_UNIT);
      },
      { passive: false },
    );
  }
}

function listenToKeys() {
  const key = (event: KeyboardEvent) => ({
    code: event.keyCode,
    repeated: event.repeat,
    shift: event.shiftKey,
    ctrl: event.ctrlKey,
    alt: event.altKey,
  });
  // What is typed into a text field is no command to the game.
  const isTyping = (event: KeyboardEvent) =>
    event.target instanceof HTMLElement && event.target.matches("input, textarea");
  // Held beside a click they are, wherever the click before has left the focus.
  const isBesideClicks = ({ key }: KeyboardEvent) => key === "Alt" || key === "Control";
  window.addEventListener("keydown", (event) => {
    if (isBesideClicks(event) || !isTyping(event)) keyboard.press(key(event));
  });
  window.addEventListener("keyup", (event) => {
    keyboard.release(key(event));
    // Beside a held Command key the end of other keys isn't told. Those that are still held tell it by repeating.
    if (event.key === "Meta") keyboard.forget();
  });
}

/** Whoever looks elsewhere holds nothing any more: neither the window nor a call tells how keys and fingers go on. */
function letGoWhenAway() {
  const letGo = () => {
    keyboard.forget();
    input.cancelAll();
  };
  window.addEventListener("blur", letGo);
  document.addEventListener("visibilitychange", () => document.hidden && letGo());
}
