import { Container, NineSliceSprite, Rectangle, Sprite, Texture } from "pixi.js";
import { Triangles } from "../draw/Triangles.ts";
import type { Borders } from "../draw/tile.ts";
import { tile } from "../draw/tile.ts";
import type { LoadRequest } from "../Loader.ts";
import { loader } from "../Loader.ts";
import "../pictures.ts";

/** "top,right,bottom,left" and ",1" behind to repeat the middle instead of stretching it. */
function readGrid(grid: string): { borders: Borders; repeats: boolean } {
  const [top = 0, right = 0, bottom = 0, left = 0, repeats = 0] = grid.split(",").map(Number);
  return { borders: [top, right, bottom, left], repeats: repeats === 1 };
}

/** Shown where a picture can't be had: a quiet plate instead of a hole. */
const PLATE_ALPHA = 0.12;

/**
 * The picture of a control. It may hold several states below each other, and borders that keep their size.
 * `changed` hears when the natural size has become known.
 */
export class Skin extends Container {
  /** Size of one state; 0 until the picture is there. */
  naturalWidth = 0;
  naturalHeight = 0;

  private path = "";
  private whole?: Texture;
  private state = 0;
  private states = 1;
  private grid?: { borders: Borders; repeats: boolean };
  private view?: Sprite | NineSliceSprite | Triangles;
  private request?: LoadRequest;
  private wide = 0;
  private high = 0;

  constructor(private readonly changed: () => void) {
    super();
  }

  get skin(): string {
    return this.path;
  }
  set skin(path: string) {
    if (path === this.path && this.whole) return;
    this.path = path ?? "";
    this.request?.cancel();
    if (!path) this.texture = undefined;
    else {
      this.request = loader.load<Texture>(path, (texture) => {
        if (this.destroyed) return;
        this.alpha = texture ? 1 : PLATE_ALPHA;
        this.texture = texture ?? Texture.WHITE;
      });
    }
  }

  get texture(): Texture | undefined {
    return this.whole;
  }
  set texture(texture: Texture | undefined) {
    this.whole = texture;
    this.rebuild();
    this.changed();
  }

  set sizeGrid(grid: string) {
    this.grid = grid ? readGrid(grid) : undefined;
    this.rebuild();
  }

  set stateNum(states: number) {
    if (this.states === states) return;
    this.states = states;
    this.rebuild();
    this.changed();
  }

  /** Shows one of the states, the last one for all beyond it. */
  setState(state: number) {
    const next = Math.min(state, this.states - 1);
    if (next === this.state) return;
    this.state = next;
    this.rebuild();
  }

  resize(width: number, height: number) {
    if (this.wide === width && this.high === height) return;
    this.wide = width;
    this.high = height;
    this.fit();
  }

  override destroy() {
    this.request?.cancel();
    super.destroy({ children: true });
  }

  private rebuild() {
    this.view?.destroy();
    this.view = undefined;
    const { whole, states, grid } = this;
    if (!whole) {
      this.naturalWidth = this.naturalHeight = 0;
      return;
    }
    const isPlate = whole === Texture.WHITE;
    this.naturalWidth = isPlate ? 0 : whole.width;
    this.naturalHeight = isPlate ? 0 : whole.height / states;
    const texture = states > 1 && !isPlate ? stateOf(whole, this.state, states) : whole;
    if (grid?.repeats) this.view = new Triangles();
    else if (grid && !isPlate) {
      const [topHeight, rightWidth, bottomHeight, leftWidth] = grid.borders;
      this.view = new NineSliceSprite({ texture, topHeight, rightWidth, bottomHeight, leftWidth });
    } else this.view = new Sprite(texture);
    this.addChild(this.view);
    this.fit();
  }

  private fit() {
    const { view, grid, wide, high } = this;
    if (!view) return;
    if (view instanceof Triangles) {
      const { points, uvs, indices } = tile(this.whole!, grid!.borders, wide, high);
      view.set(this.whole!, points, uvs, indices);
    } else if (view instanceof NineSliceSprite) {
      view.width = wide;
      view.height = high;
    } else view.setSize(wide, high);
  }
}

/** One state of a picture that holds several below each other. */
function stateOf(whole: Texture, state: number, states: number): Texture {
  const { x, y, width } = whole.frame;
  const height = whole.height / states;
  return new Texture({ source: whole.source, frame: new Rectangle(x, y + height * state, width, height) });
}
