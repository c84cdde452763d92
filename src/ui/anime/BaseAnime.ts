import { ClassPoolCtrl } from "../../common/ClassPoolCtrl.ts";
import { UI } from "../../common/names/UI.ts";
import type { Pooled } from "../../common/Pool.ts";
import { View } from "../../engine/controls/View.ts";
import type { Node } from "../../engine/Node.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";

/** The plain view that an animation is put into. */
export class AnimeView extends View {}

/**
 * Plays one animation file inside another view. Take it with `createAni`, load, play as often as needed, and give it
 * back with `recover`.
 */
@BaseUiCtrl.bindView(AnimeView, UI.UICtrlEnum.BaseAnime)
export abstract class BaseAnime<Player extends Node = Node, File = unknown>
  extends BaseUiCtrl<AnimeView>
  implements Pooled
{
  InPoolSign = "";
  protected _ani?: Player;
  protected _ready = false;
  protected _isLoop = false;
  protected _url = "";
  protected _anchorX = 0;
  protected _anchorY = 0;
  /** Ends the wait of the latest play. */
  private ended?: () => void;
  /** Counts the wishes, so that a file that comes late finds out. */
  private wishes = 0;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.create();
  }

  static createAni<A extends BaseAnime>(this: new () => A): A {
    return ClassPoolCtrl.ins.getClz(this);
  }

  /** Shares of the size, to be set before loading. */
  anchor(x: number, y: number) {
    this._anchorX = x;
    this._anchorY = y;
  }

  scale(scale: number) {
    this._ani?.scale.set(scale);
  }

  /** Answers whether the file could be had. */
  async loadRes(url: string): Promise<boolean> {
    this._ready = false;
    const wish = ++this.wishes;
    const file = await this.loadAnimeRes(url);
    if (wish !== this.wishes) return false;
    if (!file) {
      console.warn("BaseAnime loadRes error url invalid", url);
      return false;
    }
    this.show(file);
    this._url = url;
    this._ready = true;
    return true;
  }

  /** Answers nothing if the file can't be had. */
  protected abstract loadAnimeRes(url: string): Promise<File | undefined>;
  /** Puts the player for a file into the view. */
  protected abstract show(file: File): void;

  /** Ends when the animation has played, at once if there is none such, and rejects before loading. */
  playAni(idx: number | string = 0, isLoop = false): Promise<void> {
    if (!this._ready || !this._ani) {
      return Promise.reject(
        new Error(`${this.constructor.name} PlayAni error ani ${this._ready ? "invalid" : "not ready"}`),
      );
    }
    this._isLoop = isLoop;
    this.ended?.();
    return new Promise((resolve) => {
      this.ended = resolve;
      this.start(idx, isLoop);
    });
  }

  protected abstract start(idx: number | string, isLoop: boolean): void;

  protected finish() {
    const { ended } = this;
    this.ended = undefined;
    ended?.();
  }

  stop() {
    this.finish();
  }
  paused() {}
  resume() {}

  override clean() {
    super.clean();
    this.finish();
    this.wishes++;
    this._ready = false;
    this._url = "";
    this.anchor(0, 0);
    this._ani?.destroy();
    this._ani = undefined;
    this.resetView();
  }

  onPoolAdd() {
    this.clean();
  }
  onPoolOut() {
    if (!this.view) this.create();
  }

  recover() {
    this.view?.removeFromParent();
    ClassPoolCtrl.ins.recover(this.constructor.name, this);
  }
}
