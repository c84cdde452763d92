/*
 * Loads the sheet and then the scene of an animation, builds the scene in a child view and plays
 * one of its timelines at a time. A timeline's "complete" event calls `finish`, which ends the
 * wait of `playAni`.
 */
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { View } from "../../engine/controls/View.ts";
import type { SceneFile } from "../../engine/scene/SceneFile.ts";
import type { Timeline } from "../../engine/scene/Timeline.ts";
import { BaseAnime } from "./BaseAnime.ts";

/** A ".ani" file: a scene whose timelines are played by name. */
class AniPlayer extends View {
  show(scene: SceneFile) {
    this.createView(scene);
  }
}

const FIRST = "ani1";

/** Plays the timelines of an animation file. Its pictures lie in a sheet of the same name. */
export class AniAnime extends BaseAnime<AniPlayer, SceneFile> {
  private current?: Timeline;

  protected async loadAnimeRes(url: string): Promise<SceneFile | undefined> {
    // "dynamic/datas/a/b.ani" becomes "res/atlas/res/a/b.atlas". Without the sheet the scene isn't
    // even asked for.
    const atlas = url.replace("dynamic/datas", "res/atlas/res").replace(".ani", ".atlas");
    if (await ResourceMgr.coLoad(atlas, "atlas")) return ResourceMgr.coLoad<SceneFile>(url, "json");
    console.warn(`AniAnime loadAnimeRes error url invalid ${atlas}`);
    return undefined;
  }

  protected show(scene: SceneFile) {
    this._ani?.destroy();
    this._ani = this.view!.addChild(new AniPlayer());
    this._ani.show(scene);
  }

  protected start(idx: number | string, isLoop: boolean) {
    this.current?.stop();
    // 0 and "" mean the first timeline, "ani1"; 2 looks for a node called "2".
    this.current = this._ani!.node<Timeline>(String(idx || FIRST));
    if (!this.current) return this.finish();
    // Timelines are used again, so the listener of an earlier play must go first.
    this.current.offAll().on("complete", this.finish, this);
    this.current.play(0, isLoop);
  }

  override stop() {
    this.current?.stop();
    super.stop();
  }
  override paused() {
    this.current?.stop();
  }
  override resume() {
    // Goes on from the frame where `paused` stopped it.
    this.current?.play(this.current.frame, this._isLoop);
  }

  override clean() {
    this.current = undefined;
    super.clean();
  }
}
