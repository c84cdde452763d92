import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { IconEntry } from "../../ui/icon/Icon.ts";
import { GainRewardItemUI } from "../../ui/resui/Common/gain.ts";

const { Em } = UI.Icon;

/** One thing that was gained. */
export class GainRewardItemView extends GainRewardItemUI {
  setData({ type, cid, num, uid }: IconEntry) {
    const icon = this.iconView.control;
    // Equipment explains itself with its own values. What has just come is the newest of its kind.
    const bag = clientPlayer()?.item;
    const item = uid ? bag?.get(uid) : bag?.getItemsWithCid(cid).findLast(({ equip }) => equip);
    icon.setData(type, cid, num, item ? { cid, item } : undefined);
    this.lab_name.text = icon.iconName;
    const quality = type === Em.Item ? DBC.item.get(cid)?.quality : undefined;
    this.lab_name.color = (quality && DBC.quality.get(quality)?.fontColor) || "#ffffff";
    icon.setName("");
    if (num <= 1) icon.setCount("");
  }
}
