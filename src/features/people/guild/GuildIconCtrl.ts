/*
 * Lets the player pick one picture for each of three layers and hands the three indexes to the
 * callback it was opened with. The array chosen is the shared state: the select handlers write it,
 * the cell renderers read it to mark the picked cell, and confirm refuses while a part is unset. A
 * pick also changes the preview at once, but nothing leaves the screen before confirm.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { List } from "../../../engine/controls/List.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { GuildIconItemUI, GuildIconUI } from "../../../ui/resui/Interface/guild.ts";
import { showEmblem } from "../heads.ts";

export class GuildIconItemCtrl extends CellCtrl<GuildIconItemView> {
  setData(path: string) {
    this.view!.img_icon.skin = path;
    // Clears the mark of the picture shown before; the renderer calls setSelect afterwards, and
    // the order matters.
    this.setSelect(false);
  }

  setSelect(isChosen: boolean) {
    this.view!.img_qualityBg.skin = `res/guild/${isChosen ? "xuanzhong" : "tubiaobeijing"}.png`;
  }
}

/** One picture that an emblem can have. */
export class GuildIconItemView extends GuildIconItemUI {
  override control = new GuildIconItemCtrl(this);
}

export class GuildIconView extends GuildIconUI {}

/**
 * Puts a guild's emblem together. Opened with a callback that takes the places of ground, frame and sign, and with
 * whether a new emblem costs something.
 */
@BaseUiCtrl.bindView(GuildIconView, UI.UICtrlEnum.GuildIconCtrl)
export class GuildIconCtrl extends BaseUiCtrl<GuildIconView, "GuildIconCtrl"> {
  /** Ground, frame and sign; -1 for none yet. */
  private chosen = [-1, -1, -1];

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.LEFT;
    for (const scene of ["GuildIcon", "GuildIconItem"]) this.addUrl(`resui/Interface/guild/${scene}.json`);
  }

  override create() {
    super.create();
    const view = this.view!;
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
    view.btn_ok.on("click", this.confirm, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    // The control can be shown again, so an earlier choice is dropped and the preview is drawn
    // from the empty one.
    this.chosen = [-1, -1, -1];
    showEmblem(this.view!, this.chosen);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const view = this.view!;
    // A missing second parameter counts as free and hides all three price boxes.
    const isPaid = !!this.params?.[1];
    for (const box of [view.box_spendDiamond, view.box_iconSpend, view.box_frameSpend]) box.visible = isPaid;
    const { GUILD_ICON_BG, GUILD_ICON_FRAME, GUILD_ICON } = GG.Setting;
    this.offer(0, view.list_bg, GUILD_ICON_BG, view.img_bg);
    this.offer(1, view.list_frame, GUILD_ICON_FRAME, view.img_frame);
    this.offer(2, view.list_icon, GUILD_ICON, view.img_icon);
  }

  /**
   * The part is the index into chosen. Picking the fifth frame turns [-1, -1, -1] into [-1, 4,
   * -1].
   */
  private offer(part: number, list: List, paths: readonly string[], preview: Image) {
    list.itemRender = GuildIconItemView;
    list.renderHandler = ({ control }: GuildIconItemView, index) => {
      control.setData(paths[index]);
      control.setSelect(index === this.chosen[part]);
    };
    list.selectHandler = (index) => {
      this.chosen[part] = index;
      preview.skin = paths[index];
      // Comes after chosen has changed, since the renderer compares with it; this moves the mark
      // from the old cell to the new.
      list.refresh();
    };
    // The data comes last, when the renderer and the select handler are already in place.
    list.array = paths;
  }

  private confirm() {
    // One unset part is enough to refuse: [2, -1, 0] keeps the screen open.
    if (this.chosen.includes(-1)) return tellRefusal("plz_select_guild_icon");
    // The callback gets a copy, so it can't change the choice held here.
    this.params![0]([...this.chosen]);
    this.playUIBackAni();
  }
}
