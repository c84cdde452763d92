import { Sprite } from "pixi.js";
import { clock } from "../../../engine/Clock.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { RenderTarget } from "../../../engine/draw/RenderTarget.ts";
import { renderer } from "../../../engine/draw/renderer.ts";
import { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import { TempletCache } from "../TempletCache.ts";

/** Red, green, blue from 0 to 1. */
export type Color3f = readonly [r: number, g: number, b: number];

/** A light. Its place is read each frame. */
export interface LightInfo {
  /** A skeleton or a picture. */
  readonly url: string;
  /** World pixels. Not a number keeps it dark. */
  readonly x: number;
  readonly y: number;
  readonly scaleX: number;
  readonly scaleY: number;
  /** Degrees. */
  readonly rotation: number;
  /** Of a skeleton. */
  readonly speed: number;
  /** White without one. */
  readonly color3f?: Color3f;
  readonly alpha: number;
}

interface Light {
  info: LightInfo;
  isAsked: boolean;
  shown?: Node;
}

/** Lights have soft edges, so few points do. */
const SHARPNESS = 0.5;

const byte = (share: number) => Math.round(Math.min(Math.max(share, 0), 1) * 255);
const toPaint = ([r, g, b]: Color3f) =>
  `#${[r, g, b].map((part) => byte(part).toString(16).padStart(2, "0")).join("")}`;

/**
 * Parent of everything that makes up the picture of a world. Where the map is dark, lights stand out.
 *
 * Each frame the lights are drawn over the colour of the night, and the result darkens the picture like a filter.
 */
export class LightSprite extends Node {
  /** Colour of what no light reaches. */
  ambient: Color3f = [1, 1, 1];
  /** Shows the world as if it were day. */
  disable = false;
  /** Its place on the screen is the lights' too. */
  mapRoot?: Node = undefined;

  private readonly lights: Light[] = [];
  private readonly templets = new TempletCache();
  /** Keeps the lights on the stage, where skeletons move, and out of the picture. */
  private readonly hidden = this.addChild(new Node());
  private readonly lamps = this.hidden.addChild(new Node());
  /** Lies in the map's root over all that is to be dark, and under what is to be read. */
  readonly shade = new Node();
  private readonly filter = this.shade.addView(new Sprite());
  private target?: RenderTarget = undefined;

  constructor() {
    super();
    this.hidden.visible = false;
    this.lamps.blendMode = "add";
    this.shade.blendMode = "multiply";
    this.shade.visible = false;
  }

  pushLight(info: LightInfo) {
    this.lights.push({ info, isAsked: false });
  }

  clearLights() {
    for (const light of this.lights) light.shown?.destroy();
    this.lights.length = 0;
  }

  protected override onEnable() {
    clock.motions.add(this, this.light);
  }
  protected override onDisable() {
    clock.motions.remove(this);
  }

  private get isDark(): boolean {
    return !this.disable && this.ambient.some((part) => part < 1);
  }

  private light() {
    this.shade.visible = this.isDark && renderer !== undefined;
    if (!this.isDark || !this.mapRoot) return;
    for (const light of this.lights) this.place(light);
    if (!renderer) return;
    const { width, height } = stage;
    this.target ??= new RenderTarget(width, height, SHARPNESS);
    if (this.target.texture.width !== width || this.target.texture.height !== height) this.target.resize(width, height);
    this.filter.texture = this.target.texture;
    this.mapRoot.updateLocalTransform();
    this.shade.setFromMatrix(this.mapRoot.localTransform.clone().invert());
    this.target.draw(this.lamps, this.mapRoot.localTransform, toPaint(this.ambient));
  }

  private place(light: Light) {
    const { info, shown } = light;
    if (!light.isAsked) this.load(light);
    if (!shown) return;
    shown.visible = Number.isFinite(info.x) && Number.isFinite(info.y);
    if (shown.visible) shown.pos(info.x, info.y);
  }

  private async load(light: Light) {
    light.isAsked = true;
    const { info } = light;
    const shown = info.url.endsWith(".sk") ? await this.makeSkeleton(info) : this.makePicture(info);
    if (!shown) return;
    // Somebody may have cleared the lights meanwhile.
    if (this.destroyed || !this.lights.includes(light)) {
      shown.destroy();
      return;
    }
    shown.scale.set(info.scaleX, info.scaleY);
    shown.angle = info.rotation;
    shown.alpha = info.alpha;
    if (info.color3f) shown.tint = toPaint(info.color3f);
    light.shown = this.lamps.addChild(shown);
  }

  private async makeSkeleton({ url, speed }: LightInfo): Promise<Node | undefined> {
    const skeleton = (await this.templets.load(url))?.build();
    if (!skeleton) return undefined;
    skeleton.playbackRate = speed;
    skeleton.play(0, true);
    return skeleton;
  }

  private makePicture({ url }: LightInfo): Node {
    return Object.assign(new Image(), { skin: url, anchorX: 0.5, anchorY: 0.5 });
  }

  protected override onDestroy() {
    this.lights.length = 0;
    this.templets.clear();
    this.target?.destroy();
  }
}
