import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Label } from "../../../engine/skeleton/SkeletonFile.ts";
import type { MapPoint } from "../../map/records.ts";
import { HandObject } from "../HandObject.ts";
import { playToEnd } from "../playToEnd.ts";
import { stageOf } from "../stage.ts";

/** The animations of chests and altars, by number. */
export enum Clip {
  Closed = 0,
  Waking = 1,
  Ready = 2,
  Opening = 3,
  Opened = 4,
}

const { SHIELD_HAND_CTRL } = Rezirevaro.Evt;

/** A chest or an altar that the player opens. The hero watches it with his hands down. */
export abstract class OpeningObject<Point extends MapPoint = MapPoint> extends HandObject<Point> {
  private isOpening = false;
  private area: readonly number[] = [];
  private offset: readonly number[] = [];

  /** `area` is the size of its box, moved by `offset`. */
  protected async init(url: string, scale: number, area: readonly number[], offset: readonly number[]) {
    const skeleton = await this.load(url, scale);
    if (!skeleton) return;
    skeleton.on("label", ({ name }: Label) => name === "open" && this.onOpen());
    this.area = area;
    this.offset = offset;
    this.start();
  }

  /** Runs once it can be seen. */
  protected abstract start(): void;
  /** In the middle of its opening. */
  protected abstract onOpen(): void;
  /** How it stands there afterwards. */
  protected abstract readonly openedClip: Clip;

  /** Whether it can be opened. */
  async setCollision(isReady: boolean) {
    const { skeleton } = this;
    if (!skeleton || this.isOpening) return;
    this.offer(false);
    this.box = isReady ? this.boxOf(this.area, this.offset) : undefined;
    if (!isReady) skeleton.play(Clip.Closed, true);
    else if (await playToEnd(skeleton, Clip.Waking)) skeleton.play(Clip.Ready, true);
  }

  override update() {
    if (this.box && !this.isOpening && stageOf(this.world)?.Fighting) this.offer(this.isHeroHere);
  }

  /** The player presses the button. */
  async showTriggerEff() {
    if (!this.skeleton || !this.box || this.isOpening) return;
    this.isOpening = true;
    this.box = undefined;
    this.offer(false);
    this.onBegin();
    if (await playToEnd(this.skeleton, Clip.Opening)) this.skeleton.play(this.openedClip, true);
    clock.once(GG.Setting.TRIGGER_ALTAR_WAIT_TIME, this, this.endOpening);
  }

  protected onBegin() {
    E.eventParam(SHIELD_HAND_CTRL, this, false);
  }
  protected onEnd() {
    E.eventParam(SHIELD_HAND_CTRL, this, true);
  }

  private endOpening() {
    if (!this.isOpening) return;
    this.isOpening = false;
    this.onEnd();
  }

  override destroy() {
    clock.clear(this, this.endOpening);
    this.endOpening();
    super.destroy();
  }
}
