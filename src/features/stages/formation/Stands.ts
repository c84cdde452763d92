/*
 * Shows the heroes of a line-up as animated figures and turns touches on one surface into taps and
 * swaps. The owner passes uids to show, which rebuilds only the stands whose uid has changed. A
 * press lifts a stand's place, moves carry it, and its release puts it back home and reports both
 * stands to onDrop. The line-up is never changed here: the owner swaps it and calls show again.
 */
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { getHeroSkinSpineUrlByUid } from "../../../world/look/skinUrls.ts";
import { holdWeapon, weaponOf } from "../../../world/look/weapon.ts";

const FIGURE_SCALE = 1.5;

interface Stand {
  place: Image;
  /** Whoever is shown there, or on his way. */
  uid: number;
  figure?: Skeleton;
  /**
   * Where the place rests, taken once at the start, so a carried place finds its way back.
   */
  homeX: number;
  homeY: number;
}

/** The heroes of a line-up in person. The player carries them from stand to stand. */
export class Stands {
  private readonly stands: Stand[];
  /**
   * The stand in hand and its distance from the finger; undefined while nothing is carried.
   */
  private carried?: { stand: Stand; byX: number; byY: number };

  /**
   * @param surface takes the presses on all stands
   * @param onDrop two stands that shall change places
   * @param onTap a stand that was tapped
   */
  constructor(
    private readonly surface: Image,
    places: readonly Image[],
    private readonly onDrop: (from: number, to: number) => void,
    onTap: (stand: number) => void,
  ) {
    // The uid 0 differs from EMPTY, which is -1.
    this.stands = places.map((place) => ({ place, uid: 0, homeX: place.x, homeY: place.y }));
    surface.on("down", this.lift, this);
    surface.on("move", this.carry, this);
    surface.on("up", this.drop, this);
    surface.on("out", this.drop, this);
    surface.on("click", (touch: Touch) => {
      const tapped = this.standAt(touch);
      if (tapped) onTap(this.stands.indexOf(tapped));
    });
  }

  show(uids: readonly number[]) {
    this.stands.forEach((stand, i) => {
      if (stand.uid !== uids[i]) this.place(stand, uids[i]);
    });
  }

  private place(stand: Stand, uid: number) {
    // Set before the load, so that a late figure can be told from the one wanted now.
    stand.uid = uid;
    stand.figure?.destroy();
    stand.figure = undefined;
    const hero = clientPlayer()?.hero.getHero(uid);
    if (!hero) return;
    // After a change from A to B and back to A, two loads for A may be under way; the first to
    // finish sets the figure and the second is dropped.
    ResourceMgr.loadSpine(getHeroSkinSpineUrlByUid(uid)).then(
      (template) => {
        // The player may have chosen somebody else by now, or left.
        if (stand.uid !== uid || stand.figure || stand.place.destroyed) return;
        const figure = template.build();
        figure.play("idle", true);
        figure.scale.set((DBC.heroVocation.get(hero.cid)?.scale || 1) * FIGURE_SCALE);
        // Puts the figure at the middle of the place's lower edge.
        figure.pos(stand.place.width / 2, stand.place.height);
        holdWeapon(figure, weaponOf(hero));
        stand.place.addChild(figure);
        stand.figure = figure;
      },
      (error) => console.error(`Hero ${uid} isn't shown:`, error),
    );
  }

  // ---- carrying

  private standAt({ stageX, stageY }: Touch, except?: Stand): Stand | undefined {
    return this.stands.find((stand) => {
      if (stand === except) return false;
      // Stage coordinates are turned into the place's own, so the test holds wherever the place
      // has been moved. The edges count as inside.
      const { x, y } = stand.place.fromStage(stageX, stageY);
      return x >= 0 && y >= 0 && x <= stand.place.width && y <= stand.place.height;
    });
  }

  private lift(touch: Touch) {
    const stand = this.standAt(touch);
    // A second press doesn't replace the stand already in hand.
    if (!stand || this.carried) return;
    const { x, y } = this.surface.fromStage(touch.stageX, touch.stageY);
    // With home at x 300 and a press at 340, byX is -40; a move to 500 puts the place at 460, so
    // it doesn't jump under the finger.
    this.carried = { stand, byX: stand.homeX - x, byY: stand.homeY - y };
    // Lifts the place above its neighbours until drop sets it back to 0.
    stand.place.zIndex = 1;
  }

  private carry({ stageX, stageY }: Touch) {
    if (!this.carried) return;
    const { stand, byX, byY } = this.carried;
    const { x, y } = this.surface.fromStage(stageX, stageY);
    stand.place.pos(x + byX, y + byY);
  }

  private drop(touch: Touch) {
    const stand = this.carried?.stand;
    if (!stand) return;
    // Cleared first: "up" and "out" both lead here, and the second must find nothing to drop.
    this.carried = undefined;
    stand.place.pos(stand.homeX, stand.homeY);
    stand.place.zIndex = 0;
    // The stand itself is left out, so a release over its own home swaps nothing.
    const target = this.standAt(touch, stand);
    if (target) this.onDrop(this.stands.indexOf(stand), this.stands.indexOf(target));
  }
}
