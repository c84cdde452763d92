/*
 * Fills the list beside a room on three levels: the kinds of the current area, the decorations
 * left of a chosen kind, and those of it that can be made. Area, kind and the making flag are the
 * whole state, and refresh rebuilds the list from them. Each entry carries its own choose
 * function, so a click either opens another level or hands an id to the callbacks, which change
 * the room elsewhere.
 */
import { DecorationAreaType } from "../../../common/names/Carrier.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Node } from "../../../engine/Node.ts";
import { sumOf } from "../../../model/util/Util.ts";
import type { CarrierHomeDormitoryUI } from "../../../ui/resui/Interface/carrier.ts";
import { CarrierMgr } from "../CarrierMgr.ts";
import { roomPicture } from "./FurnitureNode.ts";

const { Ground, Wall, Top } = DecorationAreaType;

/**
 * The position in a list gives the kind: entry i stands for kind i + 1, because 0 means that no
 * kind is open.
 */
const typeName: Record<DecorationAreaType, string[]> = {
  [Ground]: ["地板", "坐", "卧", "桌", "柜", "装饰", "植被", "地形", "器物"],
  [Wall]: ["壁纸", "窗户", "壁画"],
  [Top]: ["地板吊顶", "悬挂"],
};

const rootPath = "res/carrier/";
const EMPTY = "decoration0_0";
const MAKE = `${rootPath}make.png`;
const LEFT_OF_KINDS = 35;
const LEFT_OF_THINGS = 95;

/** A cell: a kind of decorations, one that the player has left, or one that he can have made. */
interface Offer {
  background: string;
  icon?: string;
  name: string;
  note: string;
  isFaint?: boolean;
  choose: () => void;
}

/** What the panel does to the room. */
interface Uses {
  countOf(id: number): number;
  place(id: number): void;
  make(id: number): void;
  turned(): void;
}

const noteOf = (count: number) => `数量：${count}`;

/** What the player can put into his room: areas, the kinds of each, and what he has of a kind or can have made. */
export class DecorationPanel {
  /**
   * Setting this field directly redraws nothing, so a call of open has to follow. turnTo does
   * both.
   */
  area = Ground;
  private kind = 0;
  private isMaking = false;

  constructor(
    private readonly view: CarrierHomeDormitoryUI,
    private readonly room: Uses,
  ) {
    const list = view.list_decoration;
    // Both handlers look up list.array when they run, so they follow each new array that refresh
    // assigns.
    list.renderHandler = (cell: Node, index) => this.showCell(cell, list.array[index]);
    list.pointerHandler = (touch, index) => touch.type === "click" && list.array[index].choose();
    view.btn_parentDirectory.on("click", () => this.open(0));
    const tabs = [view.btn_groundD, view.btn_wallD, view.btn_topD];
    for (const [i, tab] of tabs.entries()) {
      tab.on("click", () => {
        // The area changes before the callback runs, since the callback lights the furniture
        // according to the panel's area.
        this.turnTo(i + 1);
        room.turned();
      });
    }
  }

  turnTo(area: DecorationAreaType) {
    // Turning to the area already shown keeps the opened kind.
    if (area === this.area) return;
    this.area = area;
    this.open(0);
  }

  /** Shows the kinds of the area, or with a `kind` what there is of it. */
  open(kind: number, isMaking = false) {
    this.kind = kind;
    this.isMaking = isMaking;
    this.refresh();
    this.view.list_decoration.scrollToIndex(0);
  }

  /** Something new is there, and waits to be put up. */
  showMade() {
    // Opening the kind again without the flag leads from the list for making to the list of what
    // is left, where the new piece now counts.
    if (this.isMaking) this.open(this.kind);
  }

  refresh() {
    const { view, area, kind } = this;
    const tabs = [view.btn_groundL, view.btn_wallL, view.btn_topL];
    // Tabs 0, 1 and 2 stand for areas 1, 2 and 3, as in the click handlers.
    for (const [i, tab] of tabs.entries()) tab.visible = area === i + 1;
    view.btn_parentDirectory.visible = kind > 0;
    view.list_decoration.left = kind > 0 ? LEFT_OF_THINGS : LEFT_OF_KINDS;
    view.list_decoration.array = kind === 0 ? this.getKinds() : this.isMaking ? this.getMakeable() : this.getThings();
  }

  private rowsOf(kind: number) {
    return CarrierMgr.inst.getDecorationByType(this.area, kind) ?? [];
  }

  private getKinds(): Offer[] {
    const { area } = this;
    return typeName[area].map((name, i) => {
      // Adds up what is left over all decorations of the kind: counts of 2, 0 and 3 give 5.
      const count = sumOf(this.rowsOf(i + 1).map(({ id }) => this.room.countOf(id)));
      // A kind of which nothing is left opens directly on what can be made. The count is the one
      // from when the list was built, so the list needs a refresh after a change.
      const choose = () => this.open(i + 1, count === 0);
      return { background: `decoration${area}_${i + 1}`, name, note: noteOf(count), isFaint: count === 0, choose };
    });
  }

  private getThings(): Offer[] {
    const { kind, room } = this;
    const things = this.rowsOf(kind)
      .filter(({ id }) => room.countOf(id) > 0)
      .map(({ id, name, unActiveIcon }) => ({
        background: EMPTY,
        icon: roomPicture(unActiveIcon),
        name,
        note: noteOf(room.countOf(id)),
        choose: () => room.place(id),
      }));
    // This entry comes last even when nothing is left, so the way to making stays open.
    const more = { background: EMPTY, icon: MAKE, name: "添置", note: "看看样式", choose: () => this.open(kind, true) };
    return [...things, more];
  }

  private getMakeable(): Offer[] {
    return this.rowsOf(this.kind).map(({ id, name, unActiveIcon }) => ({
      background: EMPTY,
      icon: roomPicture(unActiveIcon),
      name,
      note: "制作",
      choose: () => this.room.make(id),
    }));
  }

  private showCell(cell: Node, { background, icon, name, note, isFaint }: Offer) {
    cell.childByName<Image>("img_bg")!.skin = `${rootPath}${background}.png`;
    cell.childByName<Image>("img_icon")!.skin = icon ?? "";
    cell.childByName<Label>("lab_name")!.text = name;
    cell.childByName<Label>("lab_num")!.text = note;
    // Full opacity is set explicitly, so a cell that was faint before does not stay so.
    cell.alpha = isFaint ? 0.5 : 1;
  }
}
