import type { Texture } from "pixi.js";
import { FrameAnimation } from "../../engine/controls/FrameAnimation.ts";
import { loader } from "../../engine/Loader.ts";
import type { Atlas } from "../../engine/pictures.ts";
import { GG } from "../../game/common/GameGlobal.ts";
import { ResourceMgr } from "../../game/common/ResourceMgr.ts";
import { BaseAnime } from "./BaseAnime.ts";

/** Plays the pictures of a sheet one after another. */
export class FrameAnime extends BaseAnime<FrameAnimation> {
  protected async loadAnimeRes(url: string): Promise<boolean> {
    const atlas = await ResourceMgr.coLoad<Atlas>(url, "atlas");
    const names = Object.keys(atlas?.frames ?? {});
    if (names.length === 0 || !this.view) {
      console.warn(`FrameAnime loadAnimeRes error url invalid ${url}`);
      return false;
    }
    this._ani ??= this.view.addChild(new FrameAnimation());
    this._ani.interval = GG.Setting.Animation_Fream_Interval;
    this._ani.on("complete" as never, this.finish, this);
    this._ani.frames = names.map((name) => loader.get<Texture>(name)!);
    const { w, h } = atlas!.frames[names[0]].sourceSize;
    this.view.size(w, h);
    this.view.pivot.set(w * this._anchorX, h * this._anchorY);
    return true;
  }

  /** `idx` is the picture to begin with. */
  protected start(idx: number | string, isLoop: boolean) {
    this._ani!.play(Number(idx) || 0, isLoop);
  }

  override stop() {
    this._ani?.stop();
  }
  override paused() {
    this._ani?.stop();
  }
  override resume() {
    this._ani?.play(this._ani.frame, this._isLoop);
  }
}
