/*
 * Lists recommended artifacts by name and makes the block exactly as high as its rows need. Each
 * cell takes its row by index from the array that was passed in.
 */
import { GG } from "../../../../common/GameGlobal.ts";
import type { ExtRow } from "../../../../config/rows.ts";
import { ArtifactsRecommendItemUI, ArtifactsRecommendUI } from "../../../../ui/resui/Interface/artifacts/tip.ts";
import { getArtifactIsOnBody_new } from "../../artifacts/worn.ts";

const CELL_HEIGHT = 60;
const MARGIN = 18;

class ArtifactsRecommendItem extends ArtifactsRecommendItemUI {
  setData({ id, name }: ExtRow<"artifacts">) {
    const { COLOR_GREEN, COLOR_GRAY } = GG.Setting;
    this.label_name.text = name;
    this.label_name.color = getArtifactIsOnBody_new(id) ? COLOR_GREEN : COLOR_GRAY;
  }
}

/** What goes well with an artifact; what somebody wears already is green. */
export class ArtifactsRecommend extends ArtifactsRecommendUI {
  setData(rows: readonly ExtRow<"artifacts">[]) {
    const list = this.list_recommend;
    list.itemRender = ArtifactsRecommendItem;
    // Renderer and handler are set before the array, so they are in place once the list has rows
    // to draw.
    list.renderHandler = (cell: ArtifactsRecommendItem, i) => cell.setData(rows[i]);
    list.height = rows.length * CELL_HEIGHT;
    list.array = rows;
    // Three rows make the list 180 high, and the block ends 18 below it.
    this.height = list.y + list.height + MARGIN;
  }
}
