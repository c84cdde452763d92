import { UI } from "../../../common/names/UI.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { clock } from "../../../engine/Clock.ts";
import { Label } from "../../../engine/controls/Label.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { NewsUI } from "../../../ui/resui/Interface/map.ts";

const PICTURES = "dynamic/datas/news/";
/** Pixels a frame. */
const SPEED = 2;
/** From this width on a text is cut, since one picture can't hold it. */
const LONGEST = 2048;

export class NewsView extends NewsUI {}

/** A board on the map that tells one piece of news after the other. */
@BaseUiCtrl.bindView(NewsView, UI.UICtrlEnum.NewsCtrl)
export class NewsCtrl extends BaseUiCtrl<NewsView> {
  private rows: Row<"news">[] = [];
  private at = 0;
  /** What runs through the window, from left to right. */
  private texts: Label[] = [];

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/map/News.json");
    this.addUrl("res/atlas/res/map.atlas");
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.rows = [];
    DB.NewsJson.foreach((row) => this.rows.push(row) > 0);
    this.at = 0;
    this.view!.visible = this.rows.length > 0;
    if (this.rows.length === 0) return;
    // Talks and films bring the camera so near that the board would hang half in the picture.
    this.hear(UI.Evt.MAIN_UI_SET_VISIBLE, (isVisible) => void (this.view!.visible = isVisible));
    this.show();
    clock.everyFrame(this, this.run);
  }

  private show() {
    const { img_bg, lab_name, lab_content, panel } = this.view!;
    const { img, title, content } = this.rows[this.at];
    const [text = ""] = content;
    img_bg.skin = PICTURES + img;
    lab_name.text = title[0] ?? "";
    lab_content.text = text;
    lab_content.x = panel.width / 2;
    const isLong = text.length * lab_content.fontSize >= LONGEST;
    lab_content.visible = !isLong;
    this.texts = isLong ? this.cut(text) : [lab_content];
  }

  private cut(text: string): Label[] {
    const { panel, lab_content } = this.view!;
    const { fontSize, bold, color, y } = lab_content;
    const signs = Math.max(1, Math.floor(panel.width / fontSize));
    return Array.from({ length: Math.ceil(text.length / signs) }, (_, i) => {
      const part = panel.addChild(new Label());
      Object.assign(part, { fontSize, bold, color, y, text: text.slice(i * signs, (i + 1) * signs) });
      part.x = i * panel.width + panel.width / 2;
      return part;
    });
  }

  /** The next piece begins when the end of this one has reached the middle. */
  private run() {
    const { panel } = this.view!;
    const last = this.texts.at(-1)!;
    if (last.x + last.width > panel.width / 2) {
      for (const text of this.texts) text.x -= SPEED;
      return;
    }
    this.dropCut();
    this.at = (this.at + 1) % this.rows.length;
    this.show();
  }

  private dropCut() {
    for (const text of this.texts) if (text !== this.view?.lab_content) text.destroy();
    this.texts = [];
  }

  override onViewRemove() {
    clock.clearAll(this);
    this.dropCut();
    super.onViewRemove();
  }
}
