import { Texture, VideoSource } from "pixi.js";
import { loader } from "../Loader.ts";
import { Node } from "../Node.ts";

/**
 * A film as a part of the display tree, stretched to the node's size. Notices: *ended*, and *error* when it can't be
 * shown; then there is nothing to wait for.
 */
export class Video extends Node {
  private readonly element = typeof document === "undefined" ? undefined : document.createElement("video");
  private texture?: Texture;

  constructor() {
    super();
    const { element } = this;
    if (!element) return;
    element.playsInline = true;
    element.muted = true;
    element.addEventListener("loadeddata", this.show);
    element.addEventListener("ended", () => this.tell("ended"));
    element.addEventListener("error", () => this.tell("error"));
  }

  get muted(): boolean {
    return this.element?.muted ?? true;
  }
  set muted(muted: boolean) {
    if (this.element) this.element.muted = muted;
  }

  get loop(): boolean {
    return this.element?.loop ?? false;
  }
  set loop(loop: boolean) {
    if (this.element) this.element.loop = loop;
  }

  /** Begins to fetch a film. It is shown as soon as its first picture is there. */
  load(path: string) {
    if (this.element) this.element.src = loader.address(path);
    else queueMicrotask(() => this.tell("error"));
  }

  play() {
    this.element?.play().catch((error: DOMException) => {
      // The browser refuses sound before the player's first press. What it can't read, it tells as an *error* of its own.
      if (error.name === "NotAllowedError") this.tell("error");
    });
  }

  pause() {
    this.element?.pause();
  }

  protected override onResize() {
    if (this.texture) this.draw.clear().texture(this.texture, 0, 0, this.width, this.height);
  }

  protected override measureWidth() {
    return this.element?.videoWidth ?? 0;
  }
  protected override measureHeight() {
    return this.element?.videoHeight ?? 0;
  }

  protected override onDestroy() {
    this.texture?.destroy(true);
    this.texture = undefined;
    const { element } = this;
    if (!element) return;
    element.pause();
    element.removeAttribute("src");
    // Without this the browser goes on fetching.
    element.load();
  }

  private tell(notice: string) {
    if (!this.destroyed) this.emit(notice);
  }

  private readonly show = () => {
    if (this.destroyed || this.texture) return;
    this.texture = new Texture({ source: new VideoSource({ resource: this.element!, autoPlay: false }) });
    this.sizeChanged();
  };
}
