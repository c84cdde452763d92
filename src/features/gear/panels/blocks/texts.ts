/*
 * Three text blocks that work alike: each sets its markup first, then reads the height of the
 * laid-out content to set its own. In the other order the height would belong to the previous
 * text.
 */
import { ArtifactsDescUI } from "../../../../ui/resui/Interface/artifacts/tip.ts";
import { ItemInfoDescUI, ItemInfoSellUI } from "../../../../ui/resui/Interface/bag.ts";

/**
 * Room below the text, so a text at 30 with a content height of 40 makes a block 80 high.
 */
const MARGIN = 10;

/** A short title with a text beside it. */
export class TipDesc extends ArtifactsDescUI {
  refreshView(title: string, markup: string) {
    this.label_title.text = title;
    this.label_desc.innerHTML = markup;
    this.height = this.label_desc.y + this.label_desc.contentHeight + MARGIN;
  }
}

export class ItemInfoDescView extends ItemInfoDescUI {
  refreshView(markup: string) {
    this.rich_desc.innerHTML = markup;
    this.height = this.rich_desc.y + this.rich_desc.contentHeight + MARGIN;
  }
}

export class ItemInfoSellView extends ItemInfoSellUI {
  refreshView(markup: string) {
    this.rich_sell.innerHTML = markup;
    this.height = this.rich_sell.y + this.rich_sell.contentHeight + MARGIN;
  }
}
