/*
 * Draws an artifact in a cell: icon, quality, stars, level, vocation and a glow for high
 * qualities. setData blanks the cell, keeps the artifact and the options of the tap, and then
 * turns on the parts that apply. The glow is loaded and may arrive after the cell has been given
 * something else, so the stored artifact also serves to recognise late answers. A tap reads the
 * same stored fields to open the tip.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Role } from "../../common/names/Role.ts";
import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { Lang } from "../../config/DB.ts";
import { registerClass } from "../../engine/ClassRegistry.ts";
import type { Image } from "../../engine/controls/Image.ts";
import { loader } from "../../engine/Loader.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import type { Touch } from "../../engine/Touch.ts";
import type { Artifacts } from "../../model/artifacts/Artifacts.ts";
import { ArtifactsRingItemUI } from "../../ui/resui/Interface/artifacts.ts";
import { TipEm } from "../../ui/tip/TipEm.ts";

/** Glows around the qualities 4 to 7. */
const GLOWS: Record<number, string> = { 4: "hunag", 5: "cheng", 6: "hong", 7: "cai" };

const RIGHT = 2;
/** Stars come in threes, each three with a picture of its own. */
const ROW = 3;
const LAST_ROW = 4;

/** The cell of an artifact. */
export class ArtifactsRingItem extends ArtifactsRingItemUI {
  private artifact?: Artifacts;
  private showsTip = false;
  private slotIndex = 0;

  protected override onAwake() {
    super.onAwake();
    // Registered once for the life of the cell. What a tap does depends on the fields that setData
    // last stored.
    this.img_icon.on("click", this.showTip, this);
  }

  /** With `showTip` a tap explains the artifact. `slotIndex` is the hero's slot that the cell stands for. */
  setData(artifact?: Artifacts | null, showTip = false, _tipBtns?: UI.TipBtnsEm, slotIndex = 0) {
    // Blanking comes first, so that nothing of the former artifact stays when the new one is
    // missing or has no row in the tables.
    this.initUI();
    this.artifact = artifact ?? undefined;
    this.showsTip = showTip;
    this.slotIndex = slotIndex;
    const row = artifact?.getCfg();
    if (!artifact || !row) return;
    const { RES_ICON_PATH } = ResourceMgr;
    this.show(this.img_icon, ResourceMgr.getIconUrl(UI.Icon.PathEm.Artifacts, row.icon));
    this.show(this.img_qualityBoder, ResourceMgr.getQualityBg(UI.QualityBgEm.Artifacts, row.quality));
    this.show(this.img_bg, `${RES_ICON_PATH}bg/artifacts_${row.equalOrder}_${row.quality}.png`);
    this.setStar(artifact.star);
    this.lab_strengLv.visible = true;
    this.lab_strengLv.text = artifact.level + Lang("level");
    this.img_vocationBg.visible = row.vocation !== 0;
    // A vocation of 0 shows neither the picture nor its background.
    if (row.vocation) this.show(this.img_vocation, `${RES_ICON_PATH}vocation/vocation${row.vocation}_5.png`);
    this.glow(row.quality);
  }

  /** Leaves the cell blank. */
  initUI() {
    // Forgetting the artifact also makes a glow that is still loading for it unwelcome when it
    // arrives.
    this.artifact = undefined;
    this.box_selectEff.destroyChildren();
    this.img_icon.skin = "";
    for (const part of [
      this.img_qualityBoder,
      this.img_bg,
      this.img_lock,
      this.img_countBg,
      this.lab_count,
      this.lab_tip,
      this.box_star,
      this.img_add,
      this.img_select,
      this.img_vocationBg,
      this.img_vocation,
      this.lab_strengLv,
      this.box_choose,
      this.img_redPoint,
    ])
      part.visible = false;
  }

  /**
   * Five stars are row 2 with two lit (5 - 3); twelve are row 4 with three lit. From 13 on it
   * stays at row 5, so 14 light two there and anything above 15 still shows three. For 0 the box
   * is hidden and the pictures keep their skins, since the row would be 0.
   */
  setStar(star: number) {
    const row = Math.min(Math.floor((star - 1) / ROW) + 1, LAST_ROW + 1);
    const lit = star - (row - 1) * ROW;
    this.box_star.visible = star > 0;
    [this.img_star1, this.img_star2, this.img_star3].forEach((image, i) => {
      image.visible = i < lit;
      if (star > 0) image.skin = `res/artifacts/artifact_star${row}.png`;
    });
  }

  showSelect(on: boolean) {
    this.img_select.visible = on;
  }

  /** The mark of what is chosen from a list. */
  showReplaceSelect(on: boolean) {
    this.box_choose.visible = on;
  }

  private show(image: Image, skin: string) {
    image.visible = true;
    image.skin = skin;
  }

  private glow(quality: number) {
    if (!GLOWS[quality]) return;
    // Remembered for the callback, which compares it with what the cell shows by then.
    const { artifact } = this;
    loader.load<SkeletonTemplate>(`dynamic/datas/effect/quality/biankuang_${GLOWS[quality]}_y.sk`, (template) => {
      // The template can be missing, the cell destroyed or its artifact exchanged while the file
      // was loading.
      if (!template || this.destroyed || artifact !== this.artifact) return;
      // Two calls with the same artifact both pass the check above, so the earlier glow is removed
      // before the next is added.
      this.box_selectEff.destroyChildren();
      const glow = template.build();
      // The animation mustn't catch taps that are meant for the icon.
      glow.mouseEnabled = false;
      this.box_selectEff.addChild(glow).play(0, true);
    });
  }

  private showTip(touch: Touch) {
    // Without a tip to show, the touch isn't stopped and goes on to whatever lies around the cell.
    if (!this.showsTip || !this.artifact) return;
    touch.stop();
    // Sent before the tip is asked for, so that listeners know the slot by the time it opens.
    E.event(Evt.ARTIFACTS_SET_SELECT_SLOT_INDEX, this, [this.slotIndex]);
    const parent = E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, this);
    E.event(Evt.UI_NEW_TIP_SHOW, this, [TipEm.ArtifactsTip, [this.artifact, UI.TipBtnsEm.Instead], RIGHT, parent]);
  }
}

// The string is the key under which the class is registered. It doesn't follow the path of this
// file.
registerClass("game/interface/artifacts/view/ArtifactsRingItem.ts", ArtifactsRingItem);
