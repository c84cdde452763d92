/*
 * Lets pictures of a cabin's output fall into columns on a floor node, and harvests the cabin when
 * one is tapped. `initDrops` works out the outputs, creates the first pictures and starts two
 * timers: one adds pictures as the waiting amounts grow, the other moves them each frame.
 * `clearDrops` ends both timers and removes the pictures, and must be called when the cabin goes
 * out of view. A harvest plays an effect at each picture and then starts afresh.
 */
import { E } from "../../common/E.ts";
import { randomBetween } from "../../common/MathUtil.ts";
import { Gacha } from "../../common/names/Gacha.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { DB } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import { Image } from "../../engine/controls/Image.ts";
import type { Node } from "../../engine/Node.ts";
import { harvestType } from "../../model/home/homeTypes.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { oneAtATime } from "../../ui/oneAtATime.ts";
import { ask } from "../../ui/refusal.ts";
import { CarrierMgr } from "./CarrierMgr.ts";
import type { CabinPair } from "./records.ts";

const PICTURE = 50;
/** They fall in columns, and each covers half of the one below. */
const COLUMN = 50;
const PILE_STEP = 25;
/** From the floor line. */
const FROM = -720;
/**
 * A picture's y is its upper edge and the floor line is 0, so one that lies on the floor has y
 * -50.
 */
const FLOOR = -PICTURE;

const FIRST_SPEED = 300;
const LOOSENED_SPEED = 100;
/** Pixels a second, each second. */
const GRAVITY = 1800;
/**
 * After a slow frame a picture moves on by at most this time, so it does not leap.
 */
const LONGEST_STEP = 1 / 30;

const FIRST_COINS = 90;
const DROPS_MAX = 120;
const KIND_DELAY_MS = 200;
const DROP_DELAY_MS = 20;
const CHECK_MS = 1000;

interface Drop {
  image: Image;
  speed: number;
  /** Before it falls, and when it lies. */
  isStill: boolean;
}

/** Something that a cabin brings forth, with how much of it is on the floor. */
interface Output {
  icon: string;
  /**
   * Counts units accounted for, not pictures: the first fill takes in the whole waiting amount,
   * even where fewer pictures are made.
   */
  shown: number;
  waiting(): number;
}

/** Coins and goods that a cabin has brought forth fall onto its floor and pile up there. A tap harvests them all. */
export class CarrierHomeDropCtrl {
  /**
   * In order of creation, so the first is the oldest; `dropOldest` relies on this.
   */
  private drops: Drop[] = [];
  private outputs: Output[] = [];
  private isShown = false;

  constructor(
    private pair: CabinPair | undefined,
    private readonly land: Node,
  ) {}

  /** What lies on the floor stays until the next start. */
  refreshCabin(pair: CabinPair) {
    this.pair = pair;
  }

  initDrops() {
    // Makes a repeated start harmless: old pictures and timers go before new ones are made.
    this.clearDrops();
    const cabin = this.pair?.cabin;
    const cfg = cabin?.getLevelCfg();
    if (!cabin || !cfg) return;
    this.isShown = true;
    const iconOf = (cid: number) => ResourceMgr.getIconUrl("item", DB.ItemJson.get(cid)?.icon ?? "");
    const goods = cfg.time[0] > 0 ? CarrierMgr.inst.getCabinLevelRewards(cabin) : [];
    this.outputs = [
      ...(cfg.moneyTime > 0
        ? [{ icon: iconOf(CurrencyType.Money), shown: 0, waiting: () => cabin.getMoneyTimes() }]
        : []),
      ...goods.map(({ cid }) => ({ icon: iconOf(cid), shown: 0, waiting: () => cabin.getTimes(0) })),
    ];
    for (const [kind, output] of this.outputs.entries()) {
      // With 130 waiting, `shown` becomes 130 but 90 pictures fall. The later check then adds
      // pictures just for what comes after the 130.
      output.shown = output.waiting();
      const count = Math.min(FIRST_COINS, output.shown);
      // Kinds and pictures start one after another: the third picture of the second kind waits 200
      // + 2 * 20 = 240 ms.
      for (let n = 0; n < count; n++) this.create(output.icon, KIND_DELAY_MS * kind + DROP_DELAY_MS * n);
    }
    clock.repeat(CHECK_MS, this, this.bringForth);
    clock.everyFrame(this, this.fall);
  }

  clearDrops() {
    this.isShown = false;
    // This ends the two timers of the cabin. The start delays belong to the single drops and end
    // in `remove`.
    clock.clearAll(this);
    for (const drop of this.drops.splice(0)) this.remove(drop);
  }

  /** One more for each period that has passed meanwhile. */
  private bringForth() {
    for (const output of this.outputs) {
      const waiting = output.waiting();
      for (; output.shown < waiting; output.shown++) this.create(output.icon, 0);
    }
  }

  private create(icon: string, delay: number) {
    const image = new Image();
    image.name = "img";
    image.size(PICTURE, PICTURE);
    image.skin = icon;
    // Snaps x to a multiple of 50: a random 137 gives 100. Equal x is what puts two pictures in
    // the same column.
    image.pos(COLUMN * Math.floor(randomBetween(0, this.land.width) / COLUMN), FROM);
    image.mouseEnabled = true;
    image.on("click", this.clickDropItem, this);
    this.land.addChild(image);
    const drop: Drop = { image, speed: FIRST_SPEED, isStill: true };
    this.drops.push(drop);
    // Until the delay is over the picture hangs at `FROM` and counts as still, so `fall` passes it
    // by.
    clock.once(delay, drop, () => {
      drop.isStill = false;
    });
  }

  private remove(drop: Drop) {
    clock.clearAll(drop);
    drop.image.destroy();
  }

  private fall() {
    const seconds = Math.min(LONGEST_STEP, clock.delta / 1000);
    // Goes through a copy, because `dropOldest` takes entries out of `drops` during the loop. A
    // drop removed that way is still in the copy, hence the check for `destroyed`.
    for (const drop of [...this.drops]) {
      if (drop.isStill || drop.image.destroyed) continue;
      const lowest = this.groundBelow(drop);
      // At speed 300 a frame of 1/60 s moves it 5 pixels, and the speed then rises by 30. The
      // minimum stops it on the ground instead of below it.
      drop.image.y = Math.min(lowest, drop.image.y + drop.speed * seconds);
      drop.speed += GRAVITY * seconds;
      if (drop.image.y < lowest) continue;
      drop.isStill = true;
      if (this.drops.length > DROPS_MAX) this.dropOldest();
    }
  }

  private inColumnOf = (drop: Drop) => this.drops.filter((other) => other !== drop && other.image.x === drop.image.x);

  /** The floor, or the pile in its column. */
  private groundBelow(drop: Drop): number {
    // A greater y is lower down. With pictures still at -50 and -75 the next one stops at -100; in
    // an empty column it stops at -50.
    const pile = this.inColumnOf(drop).filter(({ image, isStill }) => isStill && image.y > drop.image.y);
    return Math.min(FLOOR, ...pile.map(({ image }) => image.y - PILE_STEP));
  }

  /** What lay on it falls down. */
  private dropOldest() {
    const oldest = this.drops.shift()!;
    for (const other of this.inColumnOf(oldest)) {
      // One at `FROM` is waiting for its own delay and must not be set off early.
      if (!other.isStill || other.image.y === FROM) continue;
      Object.assign(other, { isStill: false, speed: LOOSENED_SPEED });
    }
    this.remove(oldest);
  }

  @oneAtATime
  async clickDropItem() {
    if (!this.pair) return;
    // Without a harvest the pictures stay as they are.
    const harvest = await ask(NetMgr.inst.rpc.home.harvest(harvestType.cabin, this.pair.pos));
    if (!harvest) return;
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [harvest.answer]);
    // The floor may have been cleared during the request. The reward is shown all the same, but
    // the drops must not start again out of view.
    if (!this.isShown) return;
    // The positions are passed as numbers, since `initDrops` destroys the pictures while the
    // effects may still be loading.
    for (const { image } of this.drops) void this.playPickUp(image.x + PICTURE / 2, image.y + PICTURE / 2);
    this.initDrops();
  }

  private async playPickUp(x: number, y: number) {
    const template = await ResourceMgr.loadSpine(ResourceMgr.RES_ACTOR_PICKUP_JINBI_URL).catch(() => undefined);
    // If the effect can't be loaded, or the floor is gone by then, the pick-up goes without it.
    if (!template || this.land.destroyed) return;
    const effect = this.land.addChild(template.build());
    effect.pos(x, y);
    effect.once("stopped", () => effect.destroy());
    effect.play(0);
  }
}
