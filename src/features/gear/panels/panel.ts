import type { View } from "../../../engine/controls/View.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import type { WingGem } from "../../../model/equip/WingGem.ts";
import type { Item } from "../../../model/item/Item.ts";
import type { TipEm } from "../../../ui/tip/TipEm.ts";

/** A button beside a panel. A click raises `evt` with what the entry carries. */
export interface PanelButton {
  /** Key of the caption in the language table, or the caption itself. */
  name: string;
  evt: string;
  item?: Item;
  artifact?: Artifacts;
  wingGem?: WingGem;
  isShowRed?: boolean;
  /** What the player most likely wants. */
  isMain?: boolean;
}

/** A sheet that explains one thing: its parts from top to bottom, each a stack of views by their heights. */
export interface Panel {
  title?: View;
  top?: (View | undefined)[];
  mid?: (View | undefined)[];
  bot?: (View | undefined)[];
  /** Where the middle part, which scrolls, begins. */
  midScrollValue?: number;
  /** From the foot of the column upwards. Without a list the panel has no column. */
  btns?: PanelButton[];
}

/** For the titled popup. */
export interface SmallPanel {
  title: string;
  params?: View[];
}

/** How a kind of panel is made from the arguments of its request: one or two panels side by side, or a small one. */
export type Builder = (...args: any[]) => Panel[] | SmallPanel;

/** Each kind is entered by the module that makes it. */
export const builders: Partial<Record<TipEm, Builder>> = {};
