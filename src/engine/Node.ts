import { AlphaMask, Container, Matrix, Point } from "pixi.js";
import { clock } from "./Clock.ts";
import type { Component } from "./Component.ts";
import { isGray, setGray } from "./draw/colorMatrix.ts";
import { Drawing } from "./draw/Drawing.ts";
import { sharpness } from "./draw/renderer.ts";
import { isPointerEvent } from "./pointerEvents.ts";

/** Distances to the parent's edges or centre. They stay in force when either side changes its size. */
interface Edges {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
}

type Edge = keyof Edges;

/** Where a side begins in the parent's room: by its distance from either end, or else from the middle. */
const startIn = (room: number, size: number, first?: number, last?: number, middle = 0): number =>
  first ?? (last === undefined ? (room - size) / 2 + middle : room - last - size);

const DEGREE = Math.PI / 180;

/** Of what a node draws itself. No child has a `zIndex` as low as this. */
const BELOW_CHILDREN = Number.MIN_SAFE_INTEGER;

const isView = ({ zIndex }: Container) => zIndex < BELOW_CHILDREN + 1000;

/** Ranks of what nodes draw themselves, from below: pictures, drawings, texts. */
export const Rank = { picture: 0, drawing: 10, text: 20 } as const;

let joined = 0;

/** Nodes that are shown as a picture of themselves. */
const cached = new Set<Node>();

/** For another sharpness, or when the pictures are gone with the graphics context. */
export function cacheAllAgain() {
  for (const node of cached) node.cacheAsTexture({ resolution: sharpness });
}

/**
 * The one kind of thing in the display tree.
 *
 * `width` and `height` are its layout size, never a scale. What it draws itself are plain PixiJS views (`addView`) that
 * lie below its child nodes and are not counted among them.
 *
 * Notices: *added*, *display*, *undisplay*, *removed*, *resize*, *destroyed*, all inside the call that causes them.
 */
export class Node extends Container {
  /** The controller that drives this node. Cleared first when the node is destroyed. */
  control: any = null;
  /** False takes the node and everything in it out of the pointer's reach. Unset, it is hit once it listens. */
  mouseEnabled?: boolean = undefined;
  /** True lets presses through where no child is hit. */
  mouseThrough = false;
  /** Whether the node hangs on the stage. */
  displayed = false;

  /** Place among siblings of equal `zIndex`: later joins lie above. */
  order = 0;

  private ownName = "";
  private ownWidth?: number;
  private ownHeight?: number;
  private anchor_X?: number;
  private anchor_Y?: number;
  private edges?: Edges;
  private components?: Component[];
  private views = 0;
  protected ownDrawing?: Drawing;
  private awoken = false;
  private dying = false;
  private listens = false;

  // ---- family

  override get name(): string {
    return this.ownName;
  }
  override set name(name: string) {
    this.ownName = name;
  }

  /** Number of child nodes. */
  get childCount(): number {
    return this.children.length - this.views;
  }

  childAt(index: number): Node | undefined {
    return index < 0 ? undefined : (this.children[this.views + index] as Node | undefined);
  }

  /** The direct child of this name. */
  childByName<T extends Node = Node>(name: string): T | undefined {
    for (let i = this.views; i < this.children.length; i++) {
      if ((this.children[i] as Node).ownName === name) return this.children[i] as T;
    }
    return undefined;
  }

  /** Whether `other` is this node or lies anywhere inside it. */
  contains(other: Container | null | undefined): boolean {
    for (let node = other; node; node = node.parent) if (node === this) return true;
    return false;
  }

  /** Whether the node hangs on the stage and neither it nor what it lies in is hidden. */
  get isSeen(): boolean {
    for (let node: Container | null = this; node; node = node.parent) if (!node.visible) return false;
    return this.displayed;
  }

  /** Adds something that this node draws itself, below its child nodes. Views of a higher rank lie above. */
  addView<T extends Container>(view: T, rank = 0): T {
    view.zIndex = BELOW_CHILDREN + rank;
    let at = this.views++;
    while (at > 0 && this.children[at - 1].zIndex > view.zIndex) at--;
    super.addChildAt(view, at);
    return view;
  }

  override addChild<U extends Container[]>(...children: U): U[0] {
    for (const child of children) this.insert(child as unknown as Node, this.children.length);
    return children[0];
  }

  /** `index` counts child nodes. */
  override addChildAt<U extends Container>(child: U, index: number): U {
    this.insert(child as unknown as Node, this.views + index);
    return child;
  }

  /** Adds a child right above another one, or below all. */
  addAbove(other: Node | undefined, child: Node): Node {
    this.insert(child, other ? this.children.indexOf(other) + 1 : this.views);
    return child;
  }

  private insert(child: Node, at: number) {
    if (this.destroyed) return;
    const stays = child.parent === this;
    if (!stays) child.removeFromParent();
    // Whoever heard it leave may have destroyed either.
    if (this.destroyed || child.destroyed) return;
    const last = at >= this.children.length - (stays ? 1 : 0);
    if (last) {
      child.order = ++joined;
      super.addChild(child);
    } else {
      super.addChildAt(child, at);
      if (child.zIndex !== 0) child.depthOfChildModified();
      for (let i = this.views; i < this.children.length; i++) (this.children[i] as Node).order = ++joined;
    }
    if (this.sortableChildren) this.sortDirty = true;
    if (stays || child.parent !== this) return;
    child.applyEdges?.();
    if (this.displayed && !child.displayed) child.enter?.();
  }

  override removeChild<U extends Container[]>(...children: U): U[0] {
    for (const child of children) {
      if (child.parent !== this) continue;
      if ((child as unknown as Node).displayed) (child as unknown as Node).leave();
      if (child.parent !== this) continue;
      if (isView(child)) this.views--;
      super.removeChild(child);
    }
    return children[0];
  }

  override removeChildren(from = 0, to = this.childCount): Container[] {
    const removed = this.children.slice(this.views + from, this.views + to);
    for (const child of removed) this.removeChild(child);
    return removed;
  }

  /** Destroys every child node and leaves the node itself. */
  destroyChildren() {
    for (const child of this.children.slice(this.views)) child.destroy();
  }

  private enter() {
    this.displayed = true;
    if (!this.awoken) {
      this.awoken = true;
      this.onAwake();
      for (const component of this.components ?? []) component.onAwake();
      // Waking up may have sent it away again.
      if (!this.displayed) return;
    }
    this.onEnable();
    for (const component of this.components ?? []) component.onEnable();
    this.emit("display");
    this.tellChildren("enter", true);
  }

  private leave() {
    this.displayed = false;
    this.tellChildren("leave", false);
    for (const component of this.components ?? []) component.onDisable();
    this.onDisable();
    this.emit("undisplay");
  }

  /** Children may come and go while they are told. */
  private tellChildren(notice: "enter" | "leave", displayed: boolean) {
    if (this.childCount === 0) return;
    for (const child of this.children.slice(this.views) as Node[]) {
      if (child.parent === this && this.displayed === displayed && child.displayed !== displayed) child[notice]?.();
    }
  }

  /** Runs when the node first enters the stage. */
  protected onAwake() {}
  /** Runs on every entry to the stage. */
  protected onEnable() {}
  /** Runs on every exit from the stage. */
  protected onDisable() {}

  addComponent<T extends Component>(component: T): T {
    component.owner = this;
    this.components ??= [];
    this.components.push(component);
    if (this.awoken) component.onAwake();
    if (this.displayed) component.onEnable();
    return component;
  }

  component<T extends Component>(kind: new (...args: any[]) => T): T | undefined {
    return this.components?.find((component) => component instanceof kind) as T | undefined;
  }

  override destroy(withChildren: boolean | object = true) {
    if (this.dying) return;
    this.dying = true;
    this.control = null;
    this.cacheAs = undefined;
    clock.clearAll(this);
    this.removeFromParent();
    for (const component of this.components ?? []) component.onDestroy();
    this.components = undefined;
    this.onDestroy();
    for (const view of this.children.slice(0, this.views)) view.destroy({ children: true, context: true });
    const { _position, _scale, _pivot, _skew, _origin } = this as any;
    // Never hand on `true` itself: PixiJS would destroy shared textures too.
    super.destroy({ children: withChildren !== false });
    // Late reads and writes on a destroyed node are harmless.
    Object.assign(this, { _position, _scale, _pivot, _skew, _origin, effects: [], ownDrawing: undefined });
    clock.clearAll(this);
  }

  /** Runs once, before the children go. */
  protected onDestroy() {}

  // ---- size and place

  override get width(): number {
    return this.ownWidth ?? this.measureWidth();
  }
  override set width(width: number) {
    if (this.ownWidth === width) return;
    this.ownWidth = Number.isFinite(width) ? width : undefined;
    this.sizeChanged();
  }

  override get height(): number {
    return this.ownHeight ?? this.measureHeight();
  }
  override set height(height: number) {
    if (this.ownHeight === height) return;
    this.ownHeight = Number.isFinite(height) ? height : undefined;
    this.sizeChanged();
  }

  /** Whether someone has set the width, rather than the content giving it. */
  get hasOwnWidth(): boolean {
    return this.ownWidth !== undefined;
  }
  get hasOwnHeight(): boolean {
    return this.ownHeight !== undefined;
  }

  size(width: number, height: number): this {
    if (this.ownWidth === width && this.ownHeight === height) return this;
    this.ownWidth = width;
    this.ownHeight = height;
    this.sizeChanged();
    return this;
  }

  pos(x: number, y: number): this {
    this.position.set(x, y);
    return this;
  }

  /** The width of the content, for a node without a width of its own. */
  protected measureWidth(): number {
    return 0;
  }
  protected measureHeight(): number {
    return 0;
  }

  /** To be called whenever `width` or `height` read differently than before. */
  protected sizeChanged() {
    if (this.destroyed) return;
    this.applyAnchor();
    this.applyEdges();
    this.onResize();
    for (let i = this.views; i < this.children.length; i++) (this.children[i] as Node).applyEdges?.();
    this.emit("resize");
  }

  /** To be called when the content measures differently than before. A size of the node's own stays. */
  contentChanged() {
    if (this.hasOwnWidth && this.hasOwnHeight) this.onResize();
    else this.sizeChanged();
  }

  /** Runs after the size has changed, before the children follow. */
  protected onResize() {}

  get scaleX(): number {
    return this.scale.x;
  }
  set scaleX(value: number) {
    this.scale.x = value;
  }
  get scaleY(): number {
    return this.scale.y;
  }
  set scaleY(value: number) {
    this.scale.y = value;
  }

  /** Degrees. */
  get skewX(): number {
    return this.skew.x / DEGREE;
  }
  set skewX(angle: number) {
    this.skew.x = angle * DEGREE;
  }
  get skewY(): number {
    return this.skew.y / DEGREE;
  }
  set skewY(angle: number) {
    this.skew.y = angle * DEGREE;
  }

  get pivotX(): number {
    return this.pivot.x;
  }
  set pivotX(value: number) {
    this.anchor_X = undefined;
    this.pivot.x = value;
  }
  get pivotY(): number {
    return this.pivot.y;
  }
  set pivotY(value: number) {
    this.anchor_Y = undefined;
    this.pivot.y = value;
  }

  /** Pivot as a share of the size, unset while the pivot is a fixed point. */
  get anchorX(): number | undefined {
    return this.anchor_X;
  }
  set anchorX(value: number | undefined) {
    this.anchor_X = value;
    this.applyAnchor();
    this.applyEdges();
  }
  get anchorY(): number | undefined {
    return this.anchor_Y;
  }
  set anchorY(value: number | undefined) {
    this.anchor_Y = value;
    this.applyAnchor();
    this.applyEdges();
  }

  private applyAnchor() {
    if (this.anchor_X !== undefined) this.pivot.x = this.anchor_X * this.width;
    if (this.anchor_Y !== undefined) this.pivot.y = this.anchor_Y * this.height;
  }

  get left(): number | undefined {
    return this.edges?.left;
  }
  set left(value: number | undefined) {
    this.setEdge("left", value);
  }
  get right(): number | undefined {
    return this.edges?.right;
  }
  set right(value: number | undefined) {
    this.setEdge("right", value);
  }
  get top(): number | undefined {
    return this.edges?.top;
  }
  set top(value: number | undefined) {
    this.setEdge("top", value);
  }
  get bottom(): number | undefined {
    return this.edges?.bottom;
  }
  set bottom(value: number | undefined) {
    this.setEdge("bottom", value);
  }
  get centerX(): number | undefined {
    return this.edges?.centerX;
  }
  set centerX(value: number | undefined) {
    this.setEdge("centerX", value);
  }
  get centerY(): number | undefined {
    return this.edges?.centerY;
  }
  set centerY(value: number | undefined) {
    this.setEdge("centerY", value);
  }

  /** Whether the width comes from the parent's. */
  get fillsWidth(): boolean {
    return this.edges?.left !== undefined && this.edges.right !== undefined;
  }
  get fillsHeight(): boolean {
    return this.edges?.top !== undefined && this.edges.bottom !== undefined;
  }

  private setEdge(edge: Edge, value: number | undefined) {
    this.edges ??= {};
    this.edges[edge] = value;
    this.applyEdges();
  }

  /** Places and stretches the node by its edge distances. */
  private applyEdges() {
    const { edges, parent } = this;
    if (!edges || !parent) return;
    const { left, right, top, bottom, centerX, centerY } = edges;
    if (left !== undefined || right !== undefined || centerX !== undefined) {
      const room = parent.width;
      const scale = Math.abs(this.scale.x) || 1;
      if (left !== undefined && right !== undefined) this.width = Math.max(0, room - left - right) / scale;
      const pivot = (this.scale.x < 0 ? this.width - this.pivot.x : this.pivot.x) * scale;
      this.x = startIn(room, this.width * scale, left, right, centerX) + pivot;
    }
    if (top !== undefined || bottom !== undefined || centerY !== undefined) {
      const room = parent.height;
      const scale = Math.abs(this.scale.y) || 1;
      if (top !== undefined && bottom !== undefined) this.height = Math.max(0, room - top - bottom) / scale;
      const pivot = (this.scale.y < 0 ? this.height - this.pivot.y : this.pivot.y) * scale;
      this.y = startIn(room, this.height * scale, top, bottom, centerY) + pivot;
    }
  }

  // ---- points

  /** The stage's point of a point in this node. Right at once, also before anything was drawn. */
  toStage(x: number, y: number, out = new Point()): Point {
    out.set(x, y);
    for (let node: Container | null = this; node && !(node as Node).isStage; node = node.parent) {
      node.updateLocalTransform();
      node.localTransform.apply(out, out);
    }
    return out;
  }

  /** The point in this node of a point on the stage. */
  fromStage(x: number, y: number, out = new Point()): Point {
    if (this.isStage) return out.set(x, y);
    if (this.parent) (this.parent as Node).fromStage(x, y, out);
    else out.set(x, y);
    this.updateLocalTransform();
    return this.localTransform.applyInverse(out, out);
  }

  /** Maps this node's points to those of `ancestor`, or of the stage. */
  matrixTo(ancestor: Container | null = null, out = new Matrix()): Matrix {
    out.identity();
    for (let node: Container | null = this; node && node !== ancestor && !(node as Node).isStage; node = node.parent) {
      node.updateLocalTransform();
      out.prepend(node.localTransform);
    }
    return out;
  }

  /** True for the root of the tree alone. */
  get isStage(): boolean {
    return false;
  }

  /** Whether children can be reached at this point: a node that clips its content says no outside its size. */
  isOpenAt(_x: number, _y: number): boolean {
    return true;
  }

  /** Whether a press at this point of the node, hitting no child, is the node's own. */
  isHit(x: number, y: number): boolean {
    if (this.mouseThrough || !(this.mouseEnabled ?? this.listens)) return false;
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  // ---- look

  /** What the node draws itself below its children: lines, shapes, pictures. Made at the first use. */
  get draw(): Drawing {
    return (this.ownDrawing ??= this.addView(new Drawing(), Rank.drawing));
  }

  /** Without colours. It still takes presses. */
  get gray(): boolean {
    return isGray(this);
  }
  set gray(gray: boolean) {
    setGray(this, gray);
  }

  /** "bitmap" draws the subtree once and shows the picture until `updateCacheTexture` is called. */
  get cacheAs(): "bitmap" | undefined {
    return this.isCachedAsTexture ? "bitmap" : undefined;
  }
  set cacheAs(mode: "bitmap" | undefined) {
    if (mode === this.cacheAs || this.destroyed) return;
    this.cacheAsTexture(mode === "bitmap" && { resolution: sharpness });
    if (mode) cached.add(this);
    else cached.delete(this);
  }

  /** As a mask it lets through what lies behind its opaque points, rather than all within its outline. */
  get masksByAlpha(): boolean {
    return false;
  }

  // ---- listeners

  override on(event: any, listener: (...args: any[]) => void, context?: any): this {
    if (isPointerEvent(event)) this.listens = true;
    return super.on(event, listener, context);
  }

  override once(event: any, listener: (...args: any[]) => void, context?: any): this {
    if (isPointerEvent(event)) this.listens = true;
    return super.once(event, listener, context);
  }
}

// PixiJS types these as properties, so they can't be overridden inside the class.

/** Ties in `zIndex` go by the order of joining, and a node's own views stay below its children. */
Node.prototype.sortChildren = function (this: Node) {
  if (!this.sortDirty) return;
  this.sortDirty = false;
  this.children.sort((a, b) => a.zIndex - b.zIndex || ((a as Node).order ?? 0) - ((b as Node).order ?? 0));
};

const pixiMask = Object.getOwnPropertyDescriptor(Container.prototype, "mask")!;

function dropMask(this: Node) {
  this.mask = null;
}

/** A mask that is destroyed while in use takes itself off. */
Object.defineProperty(Node.prototype, "mask", {
  configurable: true,
  get(this: Node) {
    return pixiMask.get!.call(this);
  },
  set(this: Node, mask: Container | null) {
    const before = this.mask as Container | null;
    if (this.destroyed || before === mask) return;
    before?.off("destroyed", dropMask, this);
    if ((mask as Node | null)?.masksByAlpha) {
      (this as any)._maskOptions = { channel: "alpha", inverse: false };
      pixiMask.set!.call(this, new AlphaMask({ mask: mask! }));
    } else pixiMask.set!.call(this, mask);
    mask?.once("destroyed", dropMask, this);
  },
});
