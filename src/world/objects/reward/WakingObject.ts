import type { HandCtrlTriggerType } from "../../../common/names/Rezirevaro.ts";
import { DB } from "../../../config/DB.ts";
import type { MapPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import { HandObject } from "../HandObject.ts";
import { playToEnd } from "../playToEnd.ts";
import { stageOf } from "../stage.ts";

/** Its animations, by number. */
enum Clip {
  Asleep = 0,
  Waking = 1,
  Awake = 2,
  Used = 3,
}

/** What a kind of them is. */
export interface WakingKind {
  readonly kind: HandCtrlTriggerType;
  /** Of its skeleton. */
  readonly folder: string;
  /** Lets the player choose. */
  open(world: World): void;
}

/** Wakes up when the hero comes, and can be used once. */
export class WakingObject extends HandObject {
  protected override readonly kind: HandCtrlTriggerType;
  protected override readonly signHeight: number;
  private isAwake = false;
  private isWaking = false;
  /** Used, and still alight. */
  private isSpent = false;

  /** @param rowId of the table of relic altars */
  constructor(
    world: World,
    point: MapPoint,
    rowId: number,
    private readonly what: WakingKind,
  ) {
    super(world, point);
    this.kind = what.kind;
    const row = DB.RelicAltarJson.get(rowId);
    this.signHeight = (row?.triggerAreaSize[1] ?? 0) * (row?.scale || 1);
    if (!row) return;
    void this.load(what.folder + row.skin, row.scale || 1).then((skeleton) => {
      skeleton?.play(Clip.Asleep, true);
      if (skeleton) this.box = this.boxOf(row.triggerAreaSize, row.triggerPosOffset);
    });
  }

  override update() {
    // The choice lies over the world and holds it.
    if (this.isSpent && !this.world.pause) void this.goOut();
    if (!this.box || !stageOf(this.world)?.Fighting) return;
    const { isHeroHere } = this;
    if (isHeroHere && !this.isAwake) void this.wake();
    this.offer(isHeroHere && this.isAwake);
  }

  private async wake() {
    if (this.isWaking) return;
    this.isWaking = true;
    this.isAwake = await playToEnd(this.skeleton!, Clip.Waking);
    this.isWaking = false;
    if (this.isAwake) this.skeleton!.play(Clip.Awake, true);
  }

  /** The player presses the button. */
  handBtnTrigger() {
    if (!this.box) return;
    this.box = undefined;
    this.offer(false);
    this.isSpent = true;
    this.what.open(this.world);
  }

  /** Everybody sees that there is nothing more to be had. */
  private async goOut() {
    this.isSpent = false;
    if (await playToEnd(this.skeleton!, Clip.Used)) this.skeleton!.play(Clip.Asleep, true);
  }
}
