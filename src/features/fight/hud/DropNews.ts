/*
 * Turns picked-up items and artifacts into coloured lines in the drop panel. `tell` drops empty
 * entries, has `describe` find the text and quality, joins the new lines to those still shown and
 * scrolls down to the latest. A timer then clears the panel, and `destroy` has to stop that timer
 * when the view goes.
 */
import { Icon } from "../../../common/names/Icon.ts";
import { replace } from "../../../common/StringUtil.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import type { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";

const SHOWN_MS = 3000;
const MOST_LINES = 30;
/** Of a great haul only the last lines are told, and nothing else. */
const MOST_AT_ONCE = 6;

/** Something that has just been picked up. */
export interface DropEntry {
  type?: number;
  cid: number;
  num: number;
  uid?: number;
}

function describe({ type, cid, num }: DropEntry): { text: string; quality: number } | undefined {
  if (type === Icon.Em.Artifact) {
    const row = DB.ArtifactsJson.get(cid);
    // An artifact is told as a single piece, whatever `num` says.
    return row && { text: `获得${row.name} x1`, quality: row.quality };
  }
  const row = DB.ItemJson.get(cid);
  // An id that is not in the table adds no line, and the other entries are still told.
  if (!row) return undefined;
  const { name, quality } = row;
  // Gold items are told by their worth: three with a `useParam` of 100 read as 300 gold.
  if (row.useType === ItemUseType.GoldItem) return { text: `获得金币 x${Number(row.useParam) * num}`, quality };
  const isGear = row.type === ItemType.Equip || row.type === ItemType.GemStone;
  return { text: `获得${isGear ? `[${name}]` : name} x${num}`, quality };
}

/** Tells line by line what the heroes find. */
export class DropNews {
  private lines: string[] = [];

  constructor(private readonly view: CombatUI) {
    view.panel_popInfo.mouseEnabled = false;
  }

  tell(entries: readonly DropEntry[]) {
    const told = entries.filter(({ cid, num }) => cid && num > 0).slice(-MOST_AT_ONCE);
    const lines = told.flatMap((entry) => {
      const found = describe(entry);
      if (!found) return [];
      const color = DB.QualityJson.get(found.quality)?.fontColor || "#ffffff";
      return replace("<font color='{0}'>{1}</font>", color, found.text);
    });
    if (lines.length === 0) return;
    // Of eight valid entries the last six are told and the older lines go. Exactly six do the
    // same, while five are added to what is there.
    const before = told.length < MOST_AT_ONCE ? this.lines : [];
    this.lines = [...before, ...lines].slice(-MOST_LINES);
    const { rich_htmlInfo, img_richTextBg, panel_popInfo } = this.view;
    rich_htmlInfo.innerHTML = this.lines.join("<br/>");
    img_richTextBg.visible = true;
    // Only after the text is set, since the height to scroll to is that of the new lines.
    panel_popInfo.scrollTo(0, rich_htmlInfo.height);
    clock.once(SHOWN_MS, this, this.clear);
  }

  clear() {
    this.lines = [];
    this.view.rich_htmlInfo.innerHTML = "";
    this.view.img_richTextBg.visible = false;
  }

  destroy() {
    clock.clearAll(this);
  }
}
