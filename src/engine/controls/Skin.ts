import { Sprite, Texture } from "pixi.js";
import { Triangles } from "../draw/Triangles.ts";
import type { Borders } from "../draw/tile.ts";
import { tile } from "../draw/tile.ts";
import type { LoadRequest } from "../Loader.ts";
import { loader } from "../Loader.ts";
import type { Node } from "../Node.ts";
import { Rank } from "../Node.ts";
import { partOf } from "./partOf.ts";

/** "top,right,bottom,left" and ",1" behind to repeat the middle instead of stretching it. */
function readGrid(grid: string): { borders: Borders; repeats: boolean } {
  const [top = 0, right = 0, bottom = 0, left = 0, repeats = 0] = grid.split(",").map(Number);
  return { borders: [top, right, bottom, left], repeats: repeats === 1 };
}

/** Shown where a picture can't be had: a quiet plate instead of a hole. */
const PLATE_ALPHA = 0.12;

/**
 * A picture on a control. It may hold several states below each other, and borders that keep their size. The control
 * hears by `contentChanged` when the natural size has become known, and places the picture by `place`.
 */
export class Skin {
  /** Size of one state; 0 until the picture is there. */
  naturalWidth = 0;
  naturalHeight = 0;

  private path = "";
  private whole?: Texture;
  private state = 0;
  private states = 1;
  private grid?: { borders: Borders; repeats: boolean };
  private view?: Sprite | Triangles;
  private request?: LoadRequest;
  private shown = true;
  private x = 0;
  private y = 0;
  private width = 0;
  private height = 0;

  /** Of several skins on one node, those of a higher `rank` lie above. */
  constructor(
    private readonly node: Node,
    private readonly rank: number = Rank.picture,
  ) {}

  get skin(): string {
    return this.path;
  }
  set skin(path: string) {
    if ((path === this.path && this.whole) || this.node.destroyed) return;
    this.path = path ?? "";
    const before = this.request;
    if (path) {
      const show = (texture?: Texture) => {
        this.texture = texture ?? Texture.WHITE;
      };
      this.request = loader.load<Texture>(path, show, { untilCancelled: true });
    } else this.texture = undefined;
    // After the new one has been asked for, since both may lie in one sheet.
    if (before) before.cancel();
    else if (path) this.node.once("destroyed", this.letGo, this);
  }

  private letGo() {
    this.request?.cancel();
  }

  get texture(): Texture | undefined {
    return this.whole;
  }
  set texture(texture: Texture | undefined) {
    this.whole = texture;
    this.build();
    this.node.contentChanged();
  }

  get sizeGrid(): string {
    return this.grid ? [...this.grid.borders, this.grid.repeats ? 1 : 0].join() : "";
  }
  set sizeGrid(grid: string) {
    this.grid = grid ? readGrid(grid) : undefined;
    this.build();
  }

  get stateNum(): number {
    return this.states;
  }
  set stateNum(states: number) {
    if (this.states === states) return;
    this.states = states;
    this.build();
    this.node.contentChanged();
  }

  /** Shows one of the states, the last one for all beyond it. */
  setState(state: number) {
    const next = Math.min(state, this.states - 1);
    if (next === this.state) return;
    this.state = next;
    this.build();
  }

  /** What is hidden takes no view before it is shown: most pictures of a screen are hidden at first. */
  set visible(visible: boolean) {
    this.shown = visible;
    if (this.view) this.view.visible = visible;
    else if (visible && this.whole) this.build();
  }

  place(x: number, y: number, width = this.naturalWidth, height = this.naturalHeight) {
    if (x === this.x && y === this.y && width === this.width && height === this.height) return;
    this.x = x;
    this.y = y;
    this.width = width;
    this.height = height;
    this.fit();
  }

  private build() {
    if (this.node.destroyed) return;
    const { whole, states } = this;
    const isPlate = whole === Texture.WHITE;
    this.naturalWidth = whole && !isPlate ? whole.width : 0;
    this.naturalHeight = whole && !isPlate ? whole.height / states : 0;
    if (!whole) {
      this.view?.destroy();
      this.view = undefined;
    }
    if (!whole || !(this.view || this.shown)) return;
    const height = this.naturalHeight;
    const texture = states > 1 && !isPlate ? partOf(whole, 0, height * this.state, whole.width, height) : whole;
    // Most changes are from one plain picture to another.
    if (this.view instanceof Sprite && !this.grid) this.view.texture = texture;
    else {
      this.view?.destroy();
      this.view = this.node.addView(this.makeView(texture), this.rank);
      this.view.visible = this.shown;
    }
    this.view.alpha = isPlate ? PLATE_ALPHA : 1;
    this.fit();
  }

  private makeView(texture: Texture): Sprite | Triangles {
    if (!this.grid || texture === Texture.WHITE) return new Sprite(texture);
    return Object.assign(new Triangles(9), { texture });
  }

  private fit() {
    const { view, width, height } = this;
    if (!view) return;
    view.position.set(this.x, this.y);
    if (view instanceof Sprite) {
      view.setSize(width, height);
      return;
    }
    const { borders, repeats } = this.grid!;
    const { points, uvs, indices } = tile(view.texture, borders, width, height, repeats);
    view.set(view.texture, points, uvs, indices);
  }
}
