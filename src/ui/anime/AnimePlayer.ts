/*
 * Puts an animation on the map as a unit and leaves the playing to an inner player chosen by the
 * file's ending. Loading makes that player and adds its view to this one; `playAni`, `stop`,
 * `paused` and `resume` then pass through to it. Both this unit and its player come from pools,
 * and `clean` gives the player back.
 */
import { ClassPoolCtrl } from "../../common/ClassPoolCtrl.ts";
import { UI } from "../../common/names/UI.ts";
import type { Pooled } from "../../common/Pool.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import { UnitCtrl } from "../UnitCtrl.ts";
import { AniAnime } from "./AniAnime.ts";
import type { BaseAnime } from "./BaseAnime.ts";
import { AnimeView } from "./BaseAnime.ts";
import { FrameAnime } from "./FrameAnime.ts";
import { SpineAnime } from "./SpineAnime.ts";

const PLAYERS: Record<string, { createAni(): BaseAnime }> = { atlas: FrameAnime, sk: SpineAnime, ani: AniAnime };

/** A thing in the game's space that plays an animation of any kind. */
@BaseUiCtrl.bindView(AnimeView, UI.UICtrlEnum.AnimePlayer)
export class AnimePlayer extends UnitCtrl<AnimeView> implements Pooled {
  InPoolSign = "";
  protected _ani?: BaseAnime;
  protected _playType?: string;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.create();
  }

  static createAni<A extends AnimePlayer>(this: new () => A): A {
    return ClassPoolCtrl.ins.getClz(this);
  }

  get ani(): BaseAnime | undefined {
    return this._ani;
  }

  scale(scale: number) {
    this._ani?.scale(scale);
  }

  /** Makes the player for a file by its ending. */
  protected makePlayer(url: string): BaseAnime | undefined {
    this._playType = ResourceMgr.fileType(url);
    // The player made first stays until `clean`. An ending not in the table leaves none, and
    // `loadRes` then answers `false`.
    this._ani ??= PLAYERS[this._playType ?? ""]?.createAni();
    if (!this._ani) return undefined;
    // The anchor must be known before loading, so call `setAnchor` before `loadRes`.
    this._ani.anchor(this._anchorX, this._anchorY);
    if (this._ani.view) this.view?.addChild(this._ani.view);
    return this._ani;
  }

  async loadRes(url: string): Promise<boolean> {
    return (await this.makePlayer(url)?.loadRes(url)) ?? false;
  }

  loadWithTemplet(temp: SkeletonTemplate): boolean {
    // The name only picks the player for "sk"; no such file is loaded, as the template is already
    // there.
    return (this.makePlayer("x.sk") as SpineAnime).loadTemplet(temp);
  }

  async playAni(idx: number | string = 0, isLoop = false): Promise<boolean> {
    if (!this._ani) {
      console.warn("AnimePlayer playAni error ani invalid");
      return false;
    }
    // Also ends when `stop` is called. While the file is still loading this rejects, unlike the
    // missing player above.
    await this._ani.playAni(idx, isLoop);
    return true;
  }

  stop() {
    this._ani?.stop();
  }
  paused() {
    this._ani?.paused();
  }
  resume() {
    this._ani?.resume();
  }

  override clean() {
    super.clean();
    this.resetView();
    // The player goes back to its own pool, so the reference must be dropped: another unit may get
    // it next.
    this._ani?.recover();
    this._ani = undefined;
    this._playType = undefined;
  }

  onPoolAdd() {
    this.clear();
    this.parent = null;
  }
  onPoolOut() {
    // A unit may come out of the pool without a view, which is then built anew.
    if (!this.view) this.create();
  }

  recover() {
    ClassPoolCtrl.ins.recover(this.constructor.name, this);
  }
}
