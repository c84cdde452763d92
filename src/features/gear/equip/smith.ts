import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { FontClip } from "../../../engine/controls/FontClip.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import { gearPositions } from "../../../model/equip/EquipPos.ts";
import type { Item } from "../../../model/item/Item.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { BaseIconCtrl } from "../../../ui/icon/BaseIconCtrl.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { getHeros } from "../../heroes/heroes.ts";

export const HIGH_COLOR = "#f28a1a";
export const GAIN_COLOR = "#72e187";

export const bagItems = (): Item[] => clientPlayer()?.item.bagDict.values() ?? [];

/** All gear of the player: what the heroes wear, then what lies in the bag. */
export function allGear(): Item[] {
  const worn = getHeros().flatMap(({ equip }) =>
    gearPositions.flatMap((position) => equip.getSlot(position).equip ?? []),
  );
  return [...worn, ...bagItems().filter((item) => item.equip && item.getCfg()?.type === ItemType.Equip)];
}

/** Fills a cell with something to choose. Gear has its level, its strengthening, and whether it is identified. */
export function showGear(cell: BaseIconCtrl, item: Item) {
  cell.isShowTip = false;
  cell.setData(UI.Icon.Em.Equip, item.cid);
  cell.setName("");
  if (item.equip) {
    cell.setIdentfy(item.equip.identify);
    cell.setArtifactsLv(item.getEquipCfg()?.heroLevel);
    cell.setLv(item.level);
  }
  if (!item.isExpired()) return;
  cell.showExpired(true);
  cell.showGray();
}

interface Head {
  icon: IconBigView;
  lab_name: Label;
  lab_identifyName: Label;
  lab_scoreName: Label;
  fontClip_score: FontClip;
}

/** The piece in work: what it is called and how strong it is. What identifying brings gives it a byname. */
export function showHead({ icon, lab_name, lab_identifyName, lab_scoreName, fontClip_score }: Head, item?: Item) {
  icon.control.isShowTip = !!item;
  icon.control.setData(UI.Icon.Em.Equip, item?.cid, undefined, item && { cid: item.cid, item });
  icon.control.setName("");
  lab_scoreName.visible = fontClip_score.visible = !!item;
  lab_name.text = lab_identifyName.text = "";
  const row = item?.getEquipCfg();
  if (!item?.equip || !row) return;
  fontClip_score.value = item.getFightScore();
  lab_name.text = row.name;
  lab_name.color = DBC.quality.get(row.quality)?.fontColor ?? lab_name.color;
  const isHigh = item.equip.entrys.some((id) => DBC.equipEntry.get(id)?.isHigh);
  lab_identifyName.text = Lang(isHigh ? row.highSuffix : row.commonSuffix);
  lab_identifyName.color = isHigh ? HIGH_COLOR : GAIN_COLOR;
}
