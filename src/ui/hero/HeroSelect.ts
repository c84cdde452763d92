/*
 * Keeps a row of hero heads, found by numbered child names, in step with the player's heroes and
 * with the choice that travels on the bus. Choices count from 0, while the child names and the
 * hero lookup count from 1, hence each `+ 1` and `- 1`. Awakening or a tap announces a choice; one
 * heard from elsewhere is only taken over and not announced again, so listeners don't answer each
 * other in circles. Heads and levels are filled again at each enabling.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Role } from "../../common/names/Role.ts";
import { UI } from "../../common/names/UI.ts";
import { isNum } from "../../common/StringUtil.ts";
import { Lang } from "../../config/DB.ts";
import { registerClass } from "../../engine/ClassRegistry.ts";
import { Box } from "../../engine/controls/Box.ts";
import type { Image } from "../../engine/controls/Image.ts";
import type { Label } from "../../engine/controls/Label.ts";
import { stopTweens } from "../../engine/Tween.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { hear } from "../hear.ts";
import { uiServices } from "../services.ts";

const SLOTS = [1, 2, 3, 4, 5];
const PLATE_MARGIN = 10;

/** The strip of the player's five heroes, of whom one is chosen. It tells and answers by events. */
export class HeroSelect extends Box {
  /**
   * Counts from 0 and stays undefined until the first choice. A choice heard from outside may lie
   * beyond the strip, such as -1.
   */
  private chosen?: number;
  private firstChoice?: number;

  constructor() {
    super();
    hear(this, UI.Evt.SET_HEROSELECT_INDEX, this.setInitSelectIndex);
    hear(this, Role.Evt.HERO_LEVEL_UP_UPDATE, this.updateLv);
    hear(this, Evt.UI_HEROSELECT_INDEX, this.follow);
  }

  /** Names the slot to begin with. */
  setInitSelectIndex(slot: number) {
    // Read once, in `onAwake`, so it has to arrive before the strip awakes.
    this.firstChoice = slot;
  }
  getSelectIndex(): number | undefined {
    return this.chosen;
  }

  protected override onAwake() {
    // Only a strip that has been seen has a choice to tell.
    hear(this, Evt.UI_GET_HEROSELECT_INDEX, this.getSelectIndex);
    hear(this, UI.Evt.RANK_SUCCESS, this.refresh);
    for (const slot of SLOTS) {
      for (const name of [`img_hero${slot}`, `img_add${slot}`]) {
        this.childByName(name)?.on("click", () => this.onHeroClck(slot - 1));
      }
    }
    // Goes through the announcing path, so the first choice is told on the bus as well. Slot 0 is
    // taken when none was named.
    this.setSelectHeroBtn(isNum(this.firstChoice) ? this.firstChoice : 0);
  }

  protected override onEnable() {
    this.refresh();
  }

  protected override onDisable() {
    const marker = this.childByName("box_selectHero");
    if (marker) stopTweens(marker);
  }

  private refresh() {
    for (const slot of SLOTS) {
      const hero = clientPlayer()?.hero.getHero(slot);
      for (const part of ["heroBg", "img_hero", "img_lvBg", "lab_hero"]) {
        const node = this.childByName(`${part}${slot}`);
        if (node) node.visible = !!hero;
      }
      const add = this.childByName(`img_add${slot}`);
      if (add) add.visible = false;
      if (!hero) continue;
      const head = this.childByName<Image>(`img_hero${slot}`);
      if (head) head.skin = uiServices.hero?.getHeroActorHeadIconUrl(slot) ?? "";
      this.showLevel(slot, hero.level);
      const level = this.childByName<Label>(`lab_hero${slot}`);
      const plate = this.childByName(`img_lvBg${slot}`);
      // Measured after `showLevel` has written the text, as the plate follows the width of the
      // letters.
      if (level && plate) plate.width = level.textWidth + PLATE_MARGIN;
    }
  }

  private showLevel(slot: number, level: number) {
    const label = this.childByName<Label>(`lab_hero${slot}`);
    if (label) label.text = level + Lang("level");
  }

  private updateLv(_kind: number, uid: number) {
    const hero = clientPlayer()?.hero.getHero(uid);
    if (hero) this.showLevel(uid, hero.level);
  }

  private onHeroClck(slot: number) {
    if (clientPlayer()?.hero.getHero(slot + 1)) this.setSelectHeroBtn(slot);
    else E.event(Evt.TIP_NOTICE, this, [Lang("unOpen")]);
  }

  private setSelectHeroBtn(slot: number) {
    if (slot === this.chosen) return;
    // Set before the event goes out: this strip hears its own event, and `follow` then finds the
    // slot already chosen and returns.
    this.chosen = slot;
    E.event(Evt.UI_HEROSELECT_INDEX, this, [slot]);
    this.updateHeroBtnState(slot);
  }

  /** Somebody has told everybody of a choice. */
  private follow(slot: number) {
    if (slot === this.chosen) return;
    this.chosen = slot;
    this.updateHeroBtnState(slot);
  }

  /** A slot that the strip doesn't have hides the marker. */
  private updateHeroBtnState(slot: number) {
    for (const other of SLOTS) {
      const head = this.childByName(`img_hero${other}`);
      if (head) head.alpha = other === slot + 1 ? 1 : 0.6;
    }
    const marker = this.childByName("box_selectHero");
    // Slot 2 looks for `img_hero3`; -1 looks for `img_hero0`.
    const head = this.childByName(`img_hero${slot + 1}`);
    if (!marker) return;
    marker.visible = head !== undefined;
    // Centres the marker on the head: a marker 100 high over a head 80 high at y 30 goes to 30 -
    // 10 = 20.
    if (head) marker.y = head.y - (marker.height - head.height) / 2;
  }
}

registerClass("game/common/prop/HeroSelect.ts", HeroSelect);
