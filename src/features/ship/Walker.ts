/*
 * Keeps a hero's figure wandering over a floor, with a name plate above it. `make` loads the
 * figure and `enter` starts a cycle: `walk` tweens the box, the tween's end calls `rest`, and the
 * clock calls `walk` again after a pause. `stepForward` breaks that cycle and shows the experience
 * strip, `stepBack` hides the strip and starts the cycle anew, and `destroy` ends it for good.
 */
import { randomBetween } from "../../common/MathUtil.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { Box } from "../../engine/controls/Box.ts";
import { escapeMarkup } from "../../engine/controls/HtmlText.ts";
import { Image } from "../../engine/controls/Image.ts";
import type { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { stopTweens, tween } from "../../engine/Tween.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { getHeroSkinSpineUrlByCid } from "../heroes/resourcePaths.ts";
import { ExpStrip, heroLabel } from "./ExpStrip.ts";

const SCALE = 1.3;
/** Pixels a second. */
const SPEED = 100;
const SHORTEST_WALK = 100;
const PAUSES_MS = [1000, 5000] as const;
/** Slower than in a fight, and so are the steps. */
const PACE = 0.5;
/** Between the name and the strip, and above the hair. */
const GAP = 5;
const HAIR = 22;

/** A hero who walks to and fro on the ship, with the name over the head. */
export class Walker {
  readonly box = new Box();
  private readonly plate = new Image();
  private readonly label = heroLabel(false);
  private readonly strip = new ExpStrip();

  private constructor(
    readonly hero: Hero,
    private readonly spine: Skeleton,
  ) {
    this.box.mouseEnabled = false;
    spine.mouseEnabled = false;
    spine.scale.set(SCALE);
    this.plate.skin = "res/common2/bg_black_t.png";
    this.plate.name = "img_bg";
    this.strip.visible = false;
    this.box.addChild(spine);
    for (const part of [this.plate, this.label, this.strip]) this.box.addChild(part);
    this.showName();
  }

  /** Nobody comes whose figure can't be had. */
  static async make(hero: Hero): Promise<Walker | undefined> {
    // A failed load becomes undefined here, so callers must check the result but need not catch
    // this failure.
    const template = await ResourceMgr.loadSpine(getHeroSkinSpineUrlByCid(hero.cid, hero.sex)).catch(() => undefined);
    return template && new Walker(hero, template.build());
  }

  /**
   * Read from the present parent at each walk, so a box moved to another node keeps to the width
   * of its new floor.
   */
  private get floor(): number {
    return (this.box.parent as Node | null)?.width ?? 0;
  }

  enter(floor: Node) {
    this.box.pos(randomBetween(0, floor.width), 0);
    floor.addChild(this.box);
    // Comes after `addChild`, because `walk` measures its room through the box's parent.
    this.walk();
  }

  showName() {
    const { plate, label, hero } = this;
    label.innerHTML = `${escapeMarkup(hero.name)} Lv.${hero.level}`;
    const height = label.contentHeight;
    // The table holds the unscaled height. A height of 200 gives a head at 260, and a text 20 high
    // then puts the label at -260 - 22 - 20 = -302.
    const head = (DBC.heroVocation.get(hero.cid)?.height ?? 0) * SCALE;
    label.pos(-label.width / 2, -head - HAIR - height);
    plate.pos(-label.contentWidth / 2 - 15, label.y - 2);
    plate.size(label.contentWidth + 30, height + 4);
    // The strip hangs above the plate, so it has to be placed again when the plate moves.
    if (this.strip.visible) this.showStrip();
  }

  private showStrip() {
    this.strip.visible = true;
    this.strip.show(this.hero);
    // The strip's height is known only after its `show` has fitted it to the text.
    this.strip.y = this.plate.y - GAP - this.strip.height;
  }

  /** As far as there is room, to the left or to the right. */
  walk() {
    const { box, spine, floor } = this;
    const roomAt = (way: number) => (way > 0 ? floor - box.x : box.x);
    const drawn = randomBetween(0, 1) >= 0.5 ? 1 : -1;
    // Turns round when the drawn side is too short. At x 50 on a floor 600 wide, a draw to the
    // left has only 50, so the hero goes right by 100 to 550.
    const way = roomAt(drawn) >= SHORTEST_WALK ? drawn : -drawn;
    const distance = randomBetween(SHORTEST_WALK, roomAt(way));
    // A negative x scale mirrors the figure, so it faces the way it walks.
    spine.scale.x = way * SCALE;
    spine.playbackRate = PACE;
    spine.play("run", true);
    // Time follows distance to keep the speed even: 300 pixels take 3000 ms.
    tween(box, { x: box.x + way * distance }, (distance / SPEED) * 1000, { replace: true, done: () => this.rest() });
  }

  private stand() {
    // Undoes the slower rate that `walk` has set.
    this.spine.playbackRate = 1;
    this.spine.play("idle", true);
  }

  private rest() {
    this.stand();
    clock.once(randomBetween(...PAUSES_MS), this, this.walk);
  }

  private stop() {
    // Both are needed: a hero under way has a running tween, while a resting one has a `walk`
    // waiting in the clock.
    stopTweens(this.box);
    clock.clearAll(this);
  }

  /** Stands before the others and shows what the next level takes. */
  stepForward(x: number, y: number) {
    this.stop();
    this.stand();
    this.box.pos(x, y);
    this.showStrip();
  }

  stepBack(x: number) {
    this.strip.visible = false;
    this.box.pos(x, 0);
    this.walk();
  }

  destroy() {
    this.stop();
    this.box.destroy();
  }
}
