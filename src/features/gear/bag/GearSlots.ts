/*
 * Fills the gear cells of the bag view for one hero and reports a tap together with the position
 * of the tapped cell. The constructor wires the cells once; `show` can then be called again for
 * any hero, because it rewrites the whole row, empty slots included.
 */
import { UI } from "../../../common/names/UI.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { EquipIdentify } from "../../../model/equip/EquipIdentify.ts";
import { EquipPos, gearPositions } from "../../../model/equip/EquipPos.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { showDot } from "../../../ui/red/showDot.ts";
import type { BagUI } from "../../../ui/resui/Interface/bag.ts";

const POSITIONS = [...gearPositions, EquipPos.Wing, EquipPos.Pet];

/** What the hero wears, around his figure. */
export class GearSlots {
  constructor(
    private readonly view: BagUI,
    onTap: (position: EquipPos, touch: Touch) => void,
  ) {
    for (const position of POSITIONS) {
      const cell = this.cellOf(position);
      cell.mouseEnabled = true;
      cell.control.isShowTip = false;
      cell.on("click", (touch: Touch) => onTap(position, touch));
    }
  }

  /**
   * The view has to hold a node for every entry of `POSITIONS`, since the constructor goes through
   * all of them at once.
   */
  cellOf(position: EquipPos): IconBigView {
    return this.view.node<IconBigView>(`equip_${position}`)!;
  }

  /** @param marked position of the piece that the player looks at in his bag */
  show(hero: Hero, marked?: EquipPos) {
    for (const position of POSITIONS) {
      const cell = this.cellOf(position);
      const { control } = cell;
      const item = hero.equip.getSlot(position).equip;
      control.setData(UI.Icon.Em.Equip, item?.cid);
      control.setName("");
      if (item) {
        // A piece without an identify state is drawn as `CanNot`.
        control.setIdentfy(item.equip?.identify ?? EquipIdentify.CanNot);
        control.setLv(item.level);
        control.setArtifactsLv(item.getEquipCfg()?.heroLevel);
      } else {
        control.setVisible("img_qualityBg", false);
        control.setImgSkin("img_icon", `res/equip/equip_${position}`);
      }
      // Without `marked` no position matches, so marks left from an earlier call are cleared.
      control.setSelect(position === marked);
      showDot(cell, `hero_equip_pos_${hero.uid}_${position}`);
    }
  }
}
