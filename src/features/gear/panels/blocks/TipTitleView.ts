/*
 * Draws the title over a panel and turns clicks on its two buttons into events for closing and
 * comparing. `titled` is the short way for builders: it makes the view and fills it in one step.
 */
import { E } from "../../../../common/E.ts";
import { Evt } from "../../../../common/Evt.ts";
import { TipTitleDataType } from "../../../../common/names/Artifact.ts";
import type { Touch } from "../../../../engine/Touch.ts";
import { TipTitleUI } from "../../../../ui/resui/Common/Tip/objects.ts";

/** What stands over a panel. */
export interface PanelTitle {
  title: string;
  /**
   * Sent along with the compare event, so that its listener can tell which kind of title was
   * clicked.
   */
  type?: TipTitleDataType;
  isShowCloseBtn?: boolean;
  isShowCompareBtn?: boolean;
}

/** The title of a panel, with ways to close it and to compare what it shows. */
export class TipTitleView extends TipTitleUI {
  setData({ title, type = TipTitleDataType.none, isShowCloseBtn = false, isShowCompareBtn = false }: PanelTitle) {
    const { lab_name, btn_close, btn_compare } = this;
    lab_name.text = title;
    btn_close.visible = isShowCloseBtn;
    btn_compare.visible = isShowCompareBtn;
    btn_close.on("click", (touch: Touch) => {
      // The click ends here and does not also reach the nodes around the button.
      touch.stop();
      E.event(Evt.UI_NEW_TIP0_CLOSE, this);
    });
    btn_compare.on("click", (touch: Touch) => {
      touch.stop();
      E.event(Evt.UI_NEW_TIP_COMPARE_CLICK, this, [type]);
    });
  }
}

export function titled(data?: PanelTitle): TipTitleView | undefined {
  // Builders may pass on an optional title unchecked; without one the panel simply has no title
  // block.
  if (!data) return undefined;
  const block = new TipTitleView();
  block.setData(data);
  return block;
}
