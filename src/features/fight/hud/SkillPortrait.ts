/*
 * Plays a skeleton once for a great skill, with the caster's picture put into one of its slots. A
 * new call replaces the portrait still flying, and the end of the motion is told by an event. If
 * the template isn't loaded, nothing is shown and no event follows.
 */
import type { Texture } from "pixi.js";
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { loader } from "../../../engine/Loader.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import type { SkeletonTemplate } from "../../../engine/skeleton/SkeletonTemplate.ts";
import { NetMgr } from "../../../net/NetMgr.ts";

/** Of the screen that shows it. */
export const PORTRAIT_FILE = resPaths.RES_COMMON_DAZHAO_LIHUI_DEFAULT;

const SWORDSMAN = 8;
const SLOT = "renwu";
/** Numbers of the pictures by vocation. The first has one for each sex. */
const NUMBERS: Partial<Record<number, number>> = { 1: 4, 2: 3, 3: 6, 5: 5, 9: 7 };

/** Flies across the screen when somebody casts a great skill. */
export class SkillPortrait {
  private shown?: Skeleton;

  constructor(private readonly place: Node) {}

  show(vocation?: number) {
    this.shown?.destroy();
    const band = loader.get<SkeletonTemplate>(PORTRAIT_FILE)?.build();
    if (!band) return;
    this.shown = this.place.addChild(band);
    // Vocation 8 takes the number from the sex of the player's main hero, the others from the
    // table: 3 gives renwu6.png. An unknown vocation leaves the slot empty.
    const number = vocation === SWORDSMAN ? NetMgr.inst.player.hero.main.sex : NUMBERS[vocation ?? 0];
    band.setSlotPicture(SLOT, null);
    if (number) {
      loader.load<Texture>(`${resPaths.RES_SKIN_PATH}1000/renwu${number}.png`, (picture) => {
        // The picture may arrive after the portrait has finished or been replaced, and a destroyed
        // skeleton must not be touched.
        if (picture && !band.destroyed) band.setSlotPicture(SLOT, picture);
      });
    }
    band.once("stopped", () => {
      band.destroy();
      E.event(Rezirevaro.Evt.TRIGGER_SKILL_SPINE_END, this);
    });
    band.play(0);
  }
}
