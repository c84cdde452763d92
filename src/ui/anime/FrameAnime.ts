/*
 * Plays the frames of an atlas as an animation. The atlas is loaded first; showing it creates the
 * player once, gives it the textures and sizes the view, and starting needs that player to exist.
 * The end of a run is passed on to finish of the base class.
 */
import type { Texture } from "pixi.js";
import { GG } from "../../common/GameGlobal.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { FrameAnimation } from "../../engine/controls/FrameAnimation.ts";
import { loader } from "../../engine/Loader.ts";
import type { Atlas } from "../../engine/pictures.ts";
import { BaseAnime } from "./BaseAnime.ts";

/** Plays the pictures of a sheet one after another. */
export class FrameAnime extends BaseAnime<FrameAnimation, Atlas> {
  protected async loadAnimeRes(url: string): Promise<Atlas | undefined> {
    const atlas = await ResourceMgr.coLoad<Atlas>(url, "atlas");
    // An atlas without frames counts as not loaded, because show takes the size from the first
    // frame.
    return atlas && Object.keys(atlas.frames).length > 0 ? atlas : undefined;
  }

  protected show({ frames }: Atlas) {
    const view = this.view!;
    if (!this._ani) {
      this._ani = view.addChild(new FrameAnimation());
      this._ani.interval = GG.Setting.Animation_Fream_Interval;
      this._ani.on("complete", this.finish, this);
    }
    const names = Object.keys(frames);
    this._ani.frames = names.map((name) => loader.get<Texture>(name)!);
    const { w, h } = frames[names[0]].sourceSize;
    view.size(w, h);
    // A frame of 40 by 20 with the anchor 0.5, 1 gets its pivot at 20, 20.
    view.pivot.set(w * this._anchorX, h * this._anchorY);
  }

  /** `idx` is the picture to begin with. */
  protected start(idx: number | string, isLoop: boolean) {
    // A name that is no number becomes NaN and so starts at 0.
    this._ani!.play(Number(idx) || 0, isLoop);
  }

  override stop() {
    this._ani?.stop();
    super.stop();
  }
  override paused() {
    this._ani?.stop();
  }
  override resume() {
    // Goes on from the frame where it was halted, not from the beginning.
    this._ani?.play(this._ani.frame, this._isLoop);
  }
}
