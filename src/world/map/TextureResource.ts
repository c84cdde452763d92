import { Texture } from "pixi.js";
import { clock } from "../../engine/Clock.ts";
import { loader } from "../../engine/Loader.ts";
import { getBasename } from "./tiled.ts";

/** After a picture couldn't be had, before it is asked for again. */
const PAUSE_MS = 5000;

enum Status {
  None,
  Loading,
  Loaded,
}

/** The picture of a tile set. It is loaded when somebody asks for it and let go when nobody does. */
export class TextureResource {
  readonly basename: string;
  /** When somebody last asked for it, in milliseconds of the clock. */
  timestamp = 0;
  private status = Status.None;
  private picture?: Texture = undefined;

  constructor(
    readonly index: number,
    readonly url: string,
    /** In pixels of the map. The picture itself may be finer. */
    private readonly width: number,
  ) {
    this.basename = getBasename(url);
  }

  get isLoaded(): boolean {
    return this.status === Status.Loaded;
  }

  get texture(): Texture | undefined {
    this.timestamp = clock.time;
    return this.picture;
  }

  /** Starts the load if need be, and tells whether the picture is there. */
  load(): boolean {
    this.timestamp = clock.time;
    if (this.status === Status.None) {
      this.status = Status.Loading;
      console.log("[MapTexture] Request Load", this.url);
      loader.load<Texture>(this.url, (picture) => {
        if (!picture) return clock.once(PAUSE_MS, this, () => (this.status = Status.None));
        this.picture = this.fit(picture);
        this.status = Status.Loaded;
        this.timestamp = clock.time;
      });
    }
    return this.isLoaded;
  }

  private fit({ source }: Texture): Texture {
    source.resolution = source.pixelWidth / this.width;
    // In a smaller copy each tile would take on the colours of its neighbours.
    source.autoGenerateMipmaps = false;
    source.mipLevelCount = 1;
    source.style.update();
    return new Texture({ source });
  }

  unload() {
    if (!this.isLoaded) return;
    this.status = Status.None;
    this.picture = undefined;
    loader.release(this.url);
    console.log("[MapTexture] Unload", this.url);
  }
}
