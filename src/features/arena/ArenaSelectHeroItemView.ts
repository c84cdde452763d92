/*
 * Draws the card of one hero in the list for setting up a team. The view holds its parts twice,
 * under names that end in 1 or 2, and the index of the card decides which set is shown and filled.
 * refreshView has to run before setSelect, which lights the set picked last.
 */
import type { Image } from "../../engine/controls/Image.ts";
import type { Label } from "../../engine/controls/Label.ts";
import type { Node } from "../../engine/Node.ts";
import { CellCtrl } from "../../ui/CellCtrl.ts";
import { ArenaSelectHeroItemUI } from "../../ui/resui/Interface/arena.ts";
import { heroOf } from "../heroes/heroes.ts";
import { getHeroActorHeadIconUrl } from "../heroes/resourcePaths.ts";
import { levelText } from "./grade.ts";

const LAYOUTS = [1, 2];
const LIGHTS = ["img_lightLeft", "img_lightRight"];

/** A hero who may go into the team. Neighbouring cards lean towards each other. */
export class ArenaSelectHeroItemCtrl extends CellCtrl<ArenaSelectHeroItemView> {
  private layout = 2;

  /**
   * The number completes the name: "lab_lv" in layout 1 is the node "lab_lv1".
   */
  private part<T extends Node>(name: string, layout = this.layout): T {
    return this.view!.node<T>(name + layout)!;
  }

  refreshView(uid: number, index: number) {
    // Cards 0, 1, 2 get the layouts 2, 1, 2.
    this.layout = index % 2 ? 1 : 2;
    const hero = heroOf(uid);
    if (!hero) return;
    for (const layout of LAYOUTS) this.part("box_", layout).visible = layout === this.layout;
    // Spreading goes by code points, so a first character made of two UTF-16 units isn't torn
    // apart. An empty name leaves both labels empty.
    const [first = "", ...rest] = hero.name;
    this.part<Label>("lab_first").text = first;
    this.part<Label>("lab_name").text = rest.join("");
    this.part<Label>("lab_lv").text = levelText(hero.level);
    this.part<Label>("lab_fight").text = String(Math.floor(hero.getFightScore()));
    this.part<Image>("img_hero").skin = getHeroActorHeadIconUrl(uid, true);
  }

  setSelect(isOn: boolean) {
    for (const light of LIGHTS) this.part(light).visible = isOn;
  }
}

export class ArenaSelectHeroItemView extends ArenaSelectHeroItemUI {
  override control = new ArenaSelectHeroItemCtrl(this);
}
