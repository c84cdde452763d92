/*
 * Drives the named parts of an icon cell: frame, picture, texts, marks and glow. `setData` wipes
 * the cell through `initUI`, finds the record to show and keeps type, id and parameters, from
 * which `showTip` later decides what a tap does. Most marks are hidden by each fill, so callers
 * set them after `setData`. Parts may not be built yet, and hiding such a part leaves it unbuilt.
 * Glows load in the background and are dropped if the cell has been filled again meanwhile.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { getLabWidth, isNum, numFormat } from "../../common/StringUtil.ts";
import { DB, Lang } from "../../config/DB.ts";
import type { Box } from "../../engine/controls/Box.ts";
import type { HtmlText } from "../../engine/controls/HtmlText.ts";
import type { Image } from "../../engine/controls/Image.ts";
import type { Label } from "../../engine/controls/Label.ts";
import type { View } from "../../engine/controls/View.ts";
import { loader } from "../../engine/Loader.ts";
import type { Node } from "../../engine/Node.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import type { Touch } from "../../engine/Touch.ts";
import { EquipIdentify } from "../../model/equip/EquipIdentify.ts";
import { WingGem } from "../../model/equip/WingGem.ts";
import { TipEm } from "../tip/TipEm.ts";
import type { IconRecord } from "./iconRecord.ts";
import { iconRecord } from "./iconRecord.ts";

const { Em } = UI.Icon;

const PLATE_MARGIN = 10;
/**
 * Letter size and label height of the count at growth 1; `keepLegible` multiplies both.
 */
const COUNT_LETTERS = 21;
const COUNT_HEIGHT = 32;
const MOST_GROWTH = 1.6;
const NAME_MARGIN = 40;
/**
 * A frame of exactly this width gets the larger of the two glow scales.
 */
const BIG_FRAME = 110;
const HOLES = 5;

/** Glows of the qualities 4 to 7. */
const GLOWS: Record<number, string> = {
  4: "biankuang_hunag",
  5: "biankuang_cheng",
  6: "biankuang_hong",
  7: "biankuang_cai",
};
const GLOW_FOLDER = "dynamic/datas/effect/quality/";

/** Parts that an empty cell hides. */
const HIDDEN_WHEN_CLEAR = [
  "img_icon",
  "label_lv",
  "img_choose",
  "img_select",
  "lab_artifactsLv",
  "img_rankBg",
  "img_shield",
  "img_guild",
  "img_vocationBg",
  "img_arrowDown",
  "img_arrowUp",
  "img_identify",
  "img_noIdentify",
  "img_expired",
  "img_add",
  "img_mask",
  "img_redMask",
  "box_gemMosaic",
  "img_isNew",
];

type Callback = (this: any, ...args: any[]) => void;

/** Shows one thing that the player owns, wins, buys or meets, with its marks. Filled anew for every use. */
export class BaseIconCtrl {
  protected _type = Em.Item;
  protected _cid?: number | IconRecord;
  protected _params?: any;
  protected _dir = 1;
  /**
   * Undefined after an empty or failed fill, and then a tap opens no panel.
   */
  protected _iconData?: IconRecord;
  /** Container in which the information panel opens. */
  tipParent?: Node;
  /** How large the cell is shown by what it lies in. */
  shownAt = 1;
  /** Runs when a hero's head is tapped. */
  clickHandler?: () => void;

  private showsTip = true;
  /**
   * Both callbacks outlive a fill; they change only through `showBg` and `showAdd`.
   */
  private bgTap?: () => void;
  private addTap?: () => void;
  /** Counts the fills, so that a late glow finds out that it is too late. */
  private fills = 0;

  constructor(readonly view: View) {
    // Goes through the setter so that the frame takes taps too.
    this.isShowTip = true;
    this.part("img_qualityBg")?.on("click", this.showTip, this);
    view.on("removed", this.removeSelectEff, this);
  }

  protected part<T extends Node = Image>(name: string): T | undefined {
    return this.view.node<T>(name);
  }

  // ---- filling

  /**
   * `cid` is a row's id or a record of the caller's own. `params`: of a hero `[sex]`, of an item or gear what its panel
   * is told, of a wing gem its panel's arguments. `showHaveNum`, for items, writes "owned/count".
   */
  setData(
    type: number,
    cid?: number | IconRecord | null,
    count?: number,
    params?: any,
    dir?: number,
    showHaveNum?: number,
  ) {
    // Forgotten before anything can return early, so an empty cell doesn't answer with the record
    // it had before. An id of 0 counts as empty, like null.
    this._iconData = undefined;
    this.initUI();
    if (!cid) return;
    this._type = type;
    this._cid = cid;
    // Has to be set before `getJsonData`, which hands it on to the lookup.
    this._params = params;
    this._dir = dir === -1 ? -1 : 1;
    // A caller's own record skips the lookup, so it brings no frame or glow and keeps the plain
    // frame from `initUI`.
    this._iconData = isNum(cid) ? this.getJsonData(type, cid) : (cid as IconRecord);
    if (!this._iconData) {
      console.warn("data invalid", type, cid);
      return;
    }
    // The record's own type wins, and the tap goes by it. The owned number below still goes by the
    // type passed in.
    if (this._iconData.type) this._type = this._iconData.type;
    this.setImgSkin("img_icon", this._iconData.icon, true);
    // On most cells the name has a plate, which `setName` shows with it.
    if (!this.view.isUnbuilt("img_nameBg")) this.setLabel("label_name", this._iconData.name);
    // A count of 0 or none leaves the count hidden, even if an owned number was given.
    if (!count) return;
    const owned = isNum(showHaveNum) && type === Em.Item ? `${numFormat(showHaveNum)}/` : "";
    this.setCount(owned + numFormat(count));
  }

  /** The record of a kind and id. Sets the frame and glow that go with it. */
  getJsonData(type: number, id: number): IconRecord | undefined {
    const found = iconRecord(type, id, this._params);
    if (!found) return undefined;
    if (found.frame) this.setImgSkin("img_qualityBg", found.frame, true);
    if (found.glow) this.addSelectEff(found.glow);
    return found.record;
  }

  initUI() {
    this.fills++;
    this.setName("");
    this.setCount("");
    this.setImgSkin("img_qualityBg", ResourceMgr.getQualityBg(UI.QualityBgEm.Item, 1), true);
    for (const name of HIDDEN_WHEN_CLEAR) this.setVisible(name, false);
    for (const name of ["img_bg", "img_qualityBg", "img_icon"]) this.setGray(name, false);
    const icon = this.part("img_icon");
    // The picture takes no taps itself; the listener sits on the frame.
    if (icon) icon.mouseEnabled = false;
    this.removeSelectEff();
  }

  clearUI() {
    const box = this.part<Box>("box_icon");
    for (let i = 0; i < (box?.childCount ?? 0); i++) box!.childAt(i)!.visible = false;
    // Comes after the loop, which may have hidden the ground with the rest. The record isn't
    // touched here.
    this.setVisible("img_bg", true);
  }

  // ---- texts

  setName(name?: string, color?: string) {
    const plate = this.setVisible<Image>("img_nameBg", !!name);
    if (!name) return;
    const label = this.part<Label>("label_name")!;
    const least = this.view.width - NAME_MARGIN;
    // The plate is at least as wide as the cell: in a cell of 120, a name 50 wide gives 80 + 40 =
    // 120, and one 100 wide gives 140.
    if (plate) plate.width = Math.max(least, getLabWidth(name, label.fontSize)) + NAME_MARGIN;
    this.setLabel("label_name", name, color);
  }

  setNameColor(color: string) {
    // Writes the record's name again, not one given through `setName`; without a record the label
    // is hidden.
    this.setLabel("label_name", this._iconData?.name, color);
  }

  /** What the cell reads, or would read if its name were shown. */
  get iconName(): string {
    const name = this.view.isUnbuilt("img_nameBg") ? this._iconData?.name : this.part<Label>("label_name")?.text;
    return name ?? "";
  }

  setLv(level?: string | number) {
    // Level 5 reads "+5"; 0 or an empty level hides the label.
    this.setLabel("label_lv", level ? `+${level}` : "");
  }

  setArtifactsLv(level?: string | number, color = GG.Setting.COLOR_WHITE) {
    this.setLabel("lab_artifactsLv", level ? `${level}${Lang("level")}` : "", color);
  }

  setCount(count?: string, color?: string) {
    const plate = this.setVisible<Image>("img_countBg", !!count);
    this.setLabel("label_count", count, color);
    const label = count && this.part<Label>("label_count");
    if (!label) return;
    // Has to run before the plate is measured, since it changes the letter size that the width
    // depends on.
    this.keepLegible(label, plate);
    if (plate) plate.width = Math.min(this.view.width, getLabWidth(count, label.fontSize) + PLATE_MARGIN);
  }

  /** In a cell that is shown smaller, the count keeps its letters as long as there is room. */
  private keepLegible(label: Label, plate?: Image) {
    const { scaleX, height } = this.view;
    // Shown at 0.8, the count grows by 1.25: letters of 26, height 40. At 0.5 it would need 2 but
    // stops at 1.6: letters of 34, height 51.2. Larger cells stay at 1, a mirrored cell counts by
    // its absolute scale, and a scale of 0 counts as 1.
    const growth = Math.min(MOST_GROWTH, Math.max(1, 1 / (Math.abs(scaleX || 1) * this.shownAt)));
    label.fontSize = Math.round(COUNT_LETTERS * growth);
    label.height = COUNT_HEIGHT * growth;
    // Grows upwards, so the lower edge stays on the bottom of the cell.
    label.y = height - label.height;
    if (!plate) return;
    plate.height = label.height;
    plate.y = label.y;
  }

  setCountBold(bold: boolean) {
    const label = this.part<Label>("label_count");
    if (label) label.bold = bold;
  }

  setLabel(name: string, text?: string, color?: string) {
    const label = this.setVisible<Label | HtmlText>(name, !!text);
    if (!label || !text) return;
    // Only plain labels take `color`; in an HtmlText it is ignored.
    if ("innerHTML" in label) label.innerHTML = text;
    else {
      label.text = text;
      if (color) label.color = color;
    }
  }

  // ---- marks

  setVocationIcon(vocation: number, rank: number) {
    // Vocations count from 1, so vocation 2 takes `icon[1]` of the rank's row. A 0 for either
    // hides the mark.
    const icon = vocation && rank ? DB.HeroAdvanceJson.get(rank)?.icon[vocation - 1] : undefined;
    this.setVisible("img_vocationBg", !!icon);
    if (icon) this.setImgSkin("img_vocation", `${ResourceMgr.RES_ICON_PATH}vocation/${icon}`);
  }

  setIdentfy(state: EquipIdentify) {
    this.setVisible("img_identify", state === EquipIdentify.Complete);
    this.setVisible("img_noIdentify", state === EquipIdentify.HaveNot);
    // With `CanNot` the mask is left as it is, while both marks above are hidden.
    if (state !== EquipIdentify.CanNot) this.setVisible("img_mask", state === EquipIdentify.HaveNot);
  }

  /** Shows the holes of a piece of gear and the gems in them. */
  setGemHoles(item: { equip?: { holesCount: number; gemstone: Record<number, number> } | null }) {
    const { equip } = item;
    if (!equip) return;
    this.setVisible("box_gemMosaic", true);
    // Holes count from 1, both in the part names and as keys of `gemstone`. With a `holesCount` of
    // 3, holes 4 and 5 are hidden; an open hole without a gem gets an empty picture.
    for (let hole = 1; hole <= HOLES; hole++) {
      const place = this.part(`img_gemMosaic${hole}`);
      if (!place) continue;
      place.visible = hole <= equip.holesCount;
      const gem = place.visible ? DB.ItemJson.get(equip.gemstone[hole]) : undefined;
      const picture = place.childByName<Image>("img_gem");
      if (picture) picture.skin = gem ? `${ResourceMgr.RES_ITEM_PATH_URL}${gem.icon}.png` : "";
    }
  }

  setIsNew(on: boolean) {
    this.setVisible("img_isNew", on);
  }
  setRedMask(on: boolean) {
    this.setVisible("img_redMask", on);
  }
  showExpired(on: boolean) {
    this.setVisible("img_expired", on);
  }
  showShield(on: boolean) {
    this.setVisible("img_shield", on);
  }
  showGuild(on: boolean) {
    this.setVisible("img_guild", on);
  }
  setSelect(on: boolean) {
    this.setVisible("img_select", on);
  }
  get selected(): boolean {
    return this.isShown("img_select");
  }
  setChoose(on: boolean) {
    this.setVisible("img_choose", on);
  }
  get choose(): boolean {
    return this.isShown("img_choose");
  }
  showArrow(up: boolean) {
    this.setVisible("img_arrowDown", false);
    this.setVisible("img_arrowUp", up);
  }
  showGray() {
    for (const name of ["img_bg", "img_qualityBg", "img_icon"]) this.setGray(name, true);
  }

  private isShown(name: string): boolean {
    // Asks first whether the part is built, so that reading a mark doesn't reach for a part that
    // was never shown.
    return !this.view.isUnbuilt(name) && (this.part(name)?.visible ?? false);
  }

  setVisible<T extends Node = Node>(name: string, on: boolean): T | undefined {
    // Callers get undefined here and must cope with it. Showing goes on to ask the view for the
    // part.
    if (!on && this.view.isUnbuilt(name)) return undefined;
    const part = this.part<T>(name);
    if (part) part.visible = on;
    return part;
  }
  setGray(name: string, on: boolean): Node | undefined {
    const part = this.part<Node>(name);
    if (part) part.gray = on;
    return part;
  }

  // ---- pictures

  setBg(url: string, isWhole = false) {
    this.setImgSkin("img_bg", url, isWhole);
  }
  setBgSize(size: number) {
    this.part("img_bg")?.size(size, size);
  }
  setQualityBg(url: string) {
    this.setImgSkin("img_qualityBg", url);
  }
  setIcon(url: string) {
    this.setImgSkin("img_icon", url);
  }
  setSelectImg(url: string) {
    // Doesn't go through `setImgSkin`, which would show the part and so make `selected` true.
    const image = this.part("img_select");
    if (image) image.skin = `${url}.png`;
  }

  /** `isWhole` says that the address has its ending. An empty one hides the part. */
  setImgSkin(name: string, url?: string, isWhole = false) {
    const image = this.setVisible<Image>(name, !!url);
    if (image && url) image.skin = isWhole ? url : `${url}.png`;
  }

  // ---- glow

  addSelectEff(quality: number) {
    // Qualities without an entry in `GLOWS` give no name, and `glow` then does nothing.
    this.glow(GLOWS[quality], 1.1, 0.9);
  }
  addSelectEff_artifacts(quality: number) {
    // The `&&` keeps a missing quality undefined; otherwise the suffix would turn it into a name
    // that gets loaded.
    this.glow(GLOWS[quality] && `${GLOWS[quality]}_y`, 1, 0.77);
  }

  private glow(name: string | undefined, bigScale: number, scale: number) {
    if (!name) return;
    // Remembered for the callback: if fill 7 asks for a glow and the cell is at fill 8 when it
    // arrives, the glow is dropped.
    const fill = this.fills;
    loader.load<SkeletonTemplate>(`${GLOW_FOLDER}${name}.sk`, (template) => {
      const box = this.getSelectEffContainer();
      if (!template || !box || box.destroyed || fill !== this.fills) return;
      const glow = template.build();
      glow.name = "quality_Eff";
      glow.mouseEnabled = false;
      glow.scale.set(this.part("img_qualityBg")?.width === BIG_FRAME ? bigScale : scale);
      box.addChild(glow);
      glow.play(0, true);
    });
  }

  removeSelectEff() {
    this.getSelectEffContainer()?.destroyChildren();
  }
  getSelectEffContainer(): Box | undefined {
    return this.part<Box>("box_selectEff");
  }

  // ---- taps

  get isShowTip(): boolean {
    return this.showsTip;
  }
  set isShowTip(on: boolean) {
    this.showsTip = on;
    // Switching the panel off also stops taps on the frame, and with them the callbacks of
    // `showAdd` and `showBg`. Calling `setIconEnable(true)` afterwards lets those through without
    // the panel.
    this.setIconEnable(on);
  }

  /** Whether the cell takes taps, whatever it does with them. */
  setIconEnable(on: boolean) {
    const frame = this.part("img_qualityBg");
    if (frame) frame.mouseEnabled = on;
  }

  showBg(caller?: object, callback?: Callback, takesTaps = false) {
    // Without `takesTaps` the callback isn't kept, and an earlier one is dropped.
    this.bgTap = takesTaps ? callback?.bind(caller) : undefined;
  }

  showAdd(shown: boolean, caller?: object, callback?: Callback, better = false) {
    this.setVisible("img_add", shown);
    this.setVisible("img_addBetter", shown && better);
    // Kept even when the sign is hidden, but a tap reaches it only while `img_add` is shown. A
    // call without a callback drops the old one.
    this.addTap = callback?.bind(caller);
  }

  clickBg() {
    this.bgTap?.();
  }
  clickAdd() {
    this.addTap?.();
  }

  /** A tap on the cell. */
  showTip(touch?: Touch, externalCall = false) {
    // The order decides who gets the tap: first the add sign, then a visible ground with a picture
    // and a callback, and the panel last.
    if (this.isShown("img_add")) return this.clickAdd();
    const ground = this.part("img_bg");
    if (this.bgTap && ground?.visible && ground.skin) return this.clickBg();
    // `externalCall` opens the panel even where taps don't, but it doesn't get past the two cases
    // above.
    if (!this._iconData || (!this.showsTip && !externalCall)) return;

    const { _params: params, _cid: cid } = this;
    switch (this._type) {
      case Em.Item:
      case Em.Gem:
      case Em.Equip:
        touch?.stop();
        // The panel gets one argument, a list holding the parameters or, without them, just the
        // id.
        this.openTip(this._type === Em.Equip ? TipEm.EquipTip : TipEm.ItemTip, [[params ?? { cid }]]);
        E.event(UI.Evt.ICONITEM_CLICK_EVT, this, [this.view]);
        break;
      case Em.WingGem:
        touch?.stop();
        // Here `params` is already the whole argument list. Without it, a new gem that carries the
        // id is made for the panel.
        this.openTip(TipEm.WingGemTip, params ?? [Object.assign(new WingGem(), { cid }), false]);
        break;
      case Em.Hero:
        // Without a handler the touch isn't stopped.
        if (!this.clickHandler) break;
        touch?.stop();
        this.clickHandler();
        break;
      case Em.Skill:
        // No panel opens for a skill; parameters only decide whether the touch is stopped.
        if (params) touch?.stop();
        break;
    }
  }

  private openTip(kind: TipEm, args: unknown[]) {
    E.event(Evt.UI_TIP_SHOW, this, [kind, args, this._dir, this.tipParent]);
  }
}
