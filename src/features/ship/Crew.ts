import { ResourceMgr } from "../../common/ResourceMgr.ts";
import type { Node } from "../../engine/Node.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { Walker } from "./Walker.ts";

/** Where the chosen hero stands above the floor line. */
const FORWARD = -100;

/** All heroes of the player, walking in the cabin that is on view. One of them can be chosen. */
export class Crew {
  /** By their vocation. */
  readonly walkers = new Map<number, Walker>();
  chosen?: Walker;

  constructor(private readonly ctrl: BaseUiCtrl) {}

  *enter(floor: Node): Generator<PromiseLike<unknown>, void, any> {
    for (const hero of Object.values(clientPlayer()?.hero.heros ?? {})) {
      const walker: Walker | undefined = yield Walker.make(hero);
      if (!walker) continue;
      this.walkers.set(hero.cid, walker);
      walker.enter(floor);
    }
  }

  moveTo(floor: Node) {
    for (const { box } of this.walkers.values()) floor.addChild(box);
  }

  /** Whoever was chosen takes the other's place on the floor. */
  choose(hero?: Hero) {
    const next = hero && this.walkers.get(hero.cid);
    const before = this.chosen;
    if (next && next === before) return;
    const floor = (next ?? before)?.box.parent as Node | undefined;
    const middle = (floor?.width ?? 0) / 2;
    before?.stepBack(next?.box.x ?? middle);
    next?.stepForward(middle, FORWARD);
    this.chosen = next;
  }

  /** Shows a new level. */
  refresh(hero: Hero) {
    this.walkers.get(hero.cid)?.showName();
  }

  cheer({ box }: Walker) {
    this.ctrl.playEffect(box.parent as Node, ResourceMgr.RES_ROLE_LVUP_URL, box.x, box.y);
  }

  leave() {
    for (const walker of this.walkers.values()) walker.destroy();
    this.walkers.clear();
    this.chosen = undefined;
  }
}
